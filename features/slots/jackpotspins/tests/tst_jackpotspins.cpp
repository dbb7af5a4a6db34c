#include "features/slots/jackpotspins/jackpotspins.h"
#include "framework/games/gamesmanager.h"
#include "tests/testclient.h"

class JackpotSpinsTest : public QObject
{
    Q_OBJECT

    TestClient m_client;

    bool isBuying() const { return m_client.get<JackpotSpins>().property("buying").value<Action *>()->isBusy(); }
    QString gameWith(Jackpot::JackpotType kind) const
    {
        for (const auto &game : m_client.get<GamesManager>().games()) {
            if (game.jackpots.size() == 1 && game.jackpots.first().kind() == kind)
                return game.slug;
        }
        return {};
    }

private Q_SLOTS:
    void initTestCase()
    {
        m_client.start();
        m_client.answerSheets(u"paid"_s);
    }
    void cleanupTestCase() { m_client.stop(); }

    void everyBetPopup_hasAGameThatOpensIt()
    {
        QSet<QString> popups;
        for (const auto &game : m_client.get<GamesManager>().games()) {
            PlaySession session;
            session.jackpots = game.jackpots;
            session.suggestedBetSizes = {100, 200};
            popups += betPopup(game, session);
        }
        const QSet<QString> all{u""_s,
                                u"jackpotbet/scenes/betselect"_s,
                                u"jackpotbet/scenes/jackpotbetselect"_s,
                                u"jackpotbet/scenes/triplejackpotbetselect"_s,
                                u"jackpotbet-joker/scenes/jokerjackpotbetselect"_s,
                                u"clubs/scenes/clubjackpotbetselect"_s,
                                u"megajackpot/scenes/megajackpotbetselect"_s,
                                u"jumbojackpot/scenes/jumbojackpotbetselect"_s};
        QCOMPARE(popups, all);
    }

    void spins_areBoughtWithJokersOrInTheStore_data()
    {
        QTest::addColumn<Jackpot::JackpotType>("kind");
        QTest::addColumn<int>("spins");
        QTest::addColumn<int>("jokersLeft");
        QTest::newRow("joker") << Jackpot::JackpotType::JokerJackpot << 10 << 15;
        QTest::newRow("jumbo") << Jackpot::JackpotType::JumboJackpot << 20 << 15;
    }
    void spins_areBoughtWithJokersOrInTheStore()
    {
        QFETCH(Jackpot::JackpotType, kind);
        QFETCH(int, jokersLeft);
        auto &spins = m_client.get<JackpotSpins>();
        const auto game = gameWith(kind);
        QVERIFY(spins.offer(game).open);
        QTEST(spins.offer(game).spins, "spins");
        QTRY_VERIFY(!isBuying()); // the push of an earlier purchase comes before its answer
        spins.buy(game);
        QTRY_VERIFY(!spins.offer(game).open);
        QTRY_COMPARE(m_client.get<UserData>().walletJoker(), jokersLeft);
    }

    void tooFewJokers_buyNothing()
    {
        auto &spins = m_client.get<JackpotSpins>();
        QTRY_VERIFY(!isBuying());
        m_client.get<UserData>().setWalletJoker(4);
        const auto before = m_client.requests(u"playJokerJackpot"_s);
        QStringList others;
        for (const auto &game : m_client.get<GamesManager>().games()) {
            if (game.hasJokerJackpot() && spins.offer(game.slug).open)
                others += game.slug;
        }
        spins.buy(others.value(0));
        QVERIFY(!others.isEmpty() && !isBuying());
        QCOMPARE(m_client.requests(u"playJokerJackpot"_s), before);
    }
};

HOUSE_TEST(JackpotSpinsTest)
#include "tst_jackpotspins.moc"
