#include "features/slots/goldenslot/goldenslot.h"
#include "framework/games/gamesmanager.h"
#include "tests/testclient.h"

class GoldenSlotTest : public QObject
{
    Q_OBJECT

    TestClient m_client;

    /// Whole days that the game stays golden; none: -1.
    qint64 daysOf(const QString &game) const
    {
        const auto until = m_client.get<GoldenSlot>().goldenUntil(game);
        return until.isValid() ? qRound(double(QDateTime::currentDateTime().secsTo(until)) / 86400) : -1;
    }
    void unlock(const QString &game) const
    {
        auto &feature = m_client.get<GoldenSlot>();
        feature.unlock(game);
        QTRY_VERIFY(!feature.property("unlocking").value<Action *>()->isBusy());
    }
    bool shines(const QString &slug) const
    {
        const auto badges = m_client.get<GameBadges>().badgesOf(*m_client.get<GamesManager>().game(slug), {});
        return std::ranges::any_of(badges, [](const GameBadge &badge) { return badge.look == u"golden tile"; });
    }

private Q_SLOTS:
    void initTestCase()
    {
        m_client.start();
        m_client.answerSheets(u"paid"_s);
    }
    void cleanupTestCase() { m_client.stop(); }

    void boughtGame_shinesForAWeek()
    {
        QCOMPARE(daysOf(u"wild-tiger"_s), -1);
        unlock(u"wild-tiger"_s);
        QTRY_COMPARE(daysOf(u"wild-tiger"_s), 7);
        QVERIFY(shines(u"wild-tiger"_s) && !shines(u"robo-riches"_s));
    }

    void freeItem_isUsedBeforeAnythingIsBought()
    {
        m_client.turn(u"golden-slot.item"_s);
        unlock(u"moon-owl"_s); // nobody has told the client of the item yet
        QTRY_COMPARE(daysOf(u"moon-owl"_s), 7);
        QTRY_VERIFY(m_client.get<GoldenSlot>().property("state").value<GoldenSlotState>().isFree());
        unlock(u"robo-riches"_s);
        QTRY_COMPARE(daysOf(u"robo-riches"_s), 3);
        QCOMPARE(m_client.requests(u"golden-slots/buy"_s), 2);
    }

    void pushedGame_isAddedToTheOthers()
    {
        m_client.turn(u"golden-slot.push"_s);
        QTRY_COMPARE(daysOf(u"honey-heist"_s), 3);
        QCOMPARE(daysOf(u"wild-tiger"_s), 7);
    }

    void rubbishInPlaceOfTheAnswer_keepsWhatIsKnown()
    {
        m_client.script("golden-slots/get", R"({"text":"<html>Please sign in to the hotel</html>"})");
        const auto before = m_client.requests(u"golden-slots/get"_s);
        unlock(u"jade-dragon"_s);
        QTRY_VERIFY(m_client.requests(u"golden-slots/get"_s) > before);
        QTest::qWait(50);
        QCOMPARE(daysOf(u"wild-tiger"_s), 7);
        QVERIFY(m_client.get<GoldenSlot>().isActive());
    }
};

HOUSE_TEST(GoldenSlotTest)
#include "tst_goldenslot.moc"
