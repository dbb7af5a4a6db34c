#include "features/competitions/betroulette/betarea.h"
#include "features/competitions/betroulette/roulettegame.h"
#include "features/competitions/betroulette/sandbox/colorgenerator.h"
#include "tests/housetest.h"

using namespace Qt::StringLiterals;

class RouletteGameTest : public QObject
{
    Q_OBJECT

    static Json gameWith(const char *pot) { return Json::object({{"users", 12}, {"pot", Json::parse(pot)}}); }
    static void setUp(BetArea &area, qint64 wallet, double step = 0.05, double most = 0.25)
    {
        area.setUp(BetArea::tenThousandths(step), BetArea::tenThousandths(most));
        area.setWallet(wallet);
        area.open();
    }

private Q_SLOTS:
    void state_isReadOrRefusedAsAWhole_data()
    {
        QTest::addColumn<QByteArray>("pot");
        QTest::addColumn<int>("state");
        using Roulette::GameState;
        QTest::newRow("open") << QByteArray(R"({"status":"open","bets":[]})") << int(GameState::Waiting);
        QTest::newRow("running") << QByteArray(R"({"status":"running"})") << int(GameState::Countdown);
        QTest::newRow("finishing") << QByteArray(R"({"status":"finishing","winner":{"_id":"a","needlePos":0.5}})")
                                   << int(GameState::Drawing);
        QTest::newRow("inactive") << QByteArray(R"({"status":"Inactive"})") << int(GameState::Inactive);
        QTest::newRow("an unknown phase") << QByteArray(R"({"status":"Open"})") << -1;
        QTest::newRow("no phase") << QByteArray(R"({"betSum":5})") << -1;
        QTest::newRow("shares that add up to a trace more")
            << QByteArray(R"({"status":"open","bets":[{"userId":"a","from":0.7,"to":1.0000000000000002}]})")
            << int(GameState::Waiting);
        QTest::newRow("a slice beyond the wheel")
            << QByteArray(R"({"status":"open","bets":[{"userId":"a","from":0.5,"to":7}]})") << -1;
        QTest::newRow("a needle nowhere") << QByteArray(R"({"status":"finishing","winner":{"needlePos":-3}})") << -1;
    }
    void state_isReadOrRefusedAsAWhole()
    {
        QFETCH(QByteArray, pot);
        const auto game = Roulette::readGame(gameWith(pot.constData()));
        QTEST(game ? int(game->pot.state) : -1, "state");
    }

    void draw_endsASecondBeforeTheServerGoesOn()
    {
        const auto bet
            = Json::object({{"userId", "u7"}, {"color", "#19E653"}, {"from", 0}, {"to", 1}, {"bet", 9007199254740993}});
        const auto winner = Json::object({{"_id", "u7"}, {"name", "Eve"}, {"needlePos", 0.25}});
        const auto pot = Json::object(
            {{"status", "finishing"}, {"nextStep", 1700000010}, {"winner", winner}, {"bets", Json::array({bet})}});
        const auto game = Roulette::readGame(Json::object({{"pot", pot}}));
        QVERIFY(game);
        QCOMPARE(game->pot.drawEnd().toSecsSinceEpoch(), 1700000009);
        QCOMPARE(game->pot.winner.id, u"u7"_s);
        QCOMPARE(game->pot.bets.first().amount, 9007199254740993);
        QCOMPARE(game->pot.bets.first().color(), QColor(0x19, 0xE6, 0x53));
        QCOMPARE((Roulette::Bet{.colorText = u"#00FF0080"_s}.color()), QColor(0, 255, 0, 128));
    }

    void hugeSlice_isNoneThatStandsAlone()
    {
        QVERIFY((Roulette::Bet{.from = 0.1, .to = 0.95}.isHuge()));
        QVERIFY((!Roulette::Bet{.from = 0, .to = 1}.isHuge()));
        QVERIFY((!Roulette::Bet{.from = 0.5, .to = 0.9}.isHuge()));
    }

    void slices_keepTheirPlaces_whereSomethingIsFree()
    {
        const QColor free(Qt::black);
        const auto slices = Roulette::slicesOf(
            {{.colorText = u"#FF0000"_s, .from = 0.25, .to = 0.5}, {.colorText = u"<b>"_s, .from = 0.5, .to = 0.75}},
            free);
        QCOMPARE(slices.weights, (QList<qreal>{0.25, 0.25, 0, 0.25, 0.25}));
        QCOMPARE(slices.colors[1].value<QColor>(), QColor(Qt::red));
        QCOMPARE(slices.colors[3].value<QColor>().alpha(), 0);
    }

    void amount_isAShareInWholePercents_data()
    {
        QTest::addColumn<qint64>("wallet");
        QTest::addColumn<double>("share");
        QTest::addColumn<qint64>("amount");
        QTest::newRow("rounded down") << 999ll << 0.05 << 49ll;
        QTest::newRow("parts of a percent don't count") << 1000ll << 0.057 << 50ll;
        QTest::newRow("no 28 percent") << 100ll << 0.29 << 29ll;
        QTest::newRow("the largest wallet")
            << std::numeric_limits<qint64>::max() << 1. << std::numeric_limits<qint64>::max();
        QTest::newRow("more than all") << 100ll << 7. << 100ll;
    }
    void amount_isAShareInWholePercents()
    {
        QFETCH(qint64, wallet);
        QFETCH(double, share);
        QTEST(BetArea::amountOf(wallet, BetArea::tenThousandths(share)), "amount");
    }

    void stake_growsToTheLimit_andShrinksToNothing()
    {
        BetArea area;
        setUp(area, 10000);
        QCOMPARE(area.display(), BetArea::Ready);
        area.start();
        QCOMPARE(area.display(), BetArea::Betting);
        QCOMPARE(area.currentAmount(), 500);
        for (int step = 0; step < 4; ++step)
            QVERIFY(area.add());
        QCOMPARE(area.currentAmount(), 2500);
        QVERIFY(!area.add());
        QVERIFY(!area.canAdd());
        for (int step = 0; step < 5; ++step)
            area.subtract();
        QCOMPARE(area.display(), BetArea::Ready);
        QVERIFY(area.canAdd());
    }

    void nextRound_showsTheHighestShare_beforeItCanBeBet()
    {
        BetArea area;
        setUp(area, 10000, 0.05, 0.05);
        area.start();
        area.close();
        QCOMPARE(area.display(), BetArea::BetsClosed);
        area.start();
        QCOMPARE(area.display(), BetArea::BetsClosed);
        area.setWallet(20000);
        area.open();
        area.start();
        QCOMPARE(area.display(), BetArea::Betting);
        QCOMPARE(area.currentAmount(), 1000);
    }

    void emptyWallet_staysAtTheStart_untilItHoldsSomething()
    {
        BetArea area;
        setUp(area, 0);
        for (int tap = 0; tap < 6; ++tap)
            area.start();
        QCOMPARE(area.display(), BetArea::Ready);
        area.setWallet(10000);
        area.start();
        QCOMPARE(area.currentAmount(), 500);
    }

    void wallet_thatFallsBelowTheStake_makesItSmaller()
    {
        BetArea area;
        setUp(area, 10000);
        area.start();
        area.setWallet(9500);
        QCOMPARE(area.currentAmount(), 500);
        area.setWallet(400);
        QCOMPARE(area.currentAmount(), 20);
        area.setExpiring(true);
        QCOMPARE(area.display(), BetArea::BetsClosed);
    }

    void colors_ofNeighboursDiffer()
    {
        Backend::BetRoulettePart::ColorGenerator colors;
        QCOMPARE(colors.nextColor(), u"#E61919"_s);
        QCOMPARE(colors.nextColor(), u"#19E653"_s);
        QCOMPARE(colors.nextColor(), u"#8D19E6"_s);
        QSet<QString> all{u"#E61919"_s, u"#19E653"_s, u"#8D19E6"_s};
        for (int i = 3; i < 5400; ++i)
            all += colors.nextColor();
        QCOMPARE(colors.nextColor(), u"#E61919"_s);
        QVERIFY(all.size() > 4000);
    }
};

HOUSE_TEST(RouletteGameTest)
#include "tst_roulettegame.moc"
