#include "app/player/userdata.h"
#include "features/leagues/jackpotleaderboard/jackpotleaderboard.h"
#include "tests/housetest.h"
#include "tests/support/road.h"
#include "tests/support/sight.h"

using namespace Qt::StringLiterals;
using namespace std::chrono_literals;

class JackpotLeaderboardTest : public QObject
{
    Q_OBJECT

private Q_SLOTS:
    void window_isCutAroundTheOwnRow_data()
    {
        QTest::addColumn<int>("count");
        QTest::addColumn<int>("own");
        QTest::addColumn<QString>("shown");
        QTest::newRow("middle") << 20 << 10 << u"7-13"_s;
        QTest::newRow("second") << 20 << 2 << u"1-7"_s;
        QTest::newRow("fourth") << 20 << 4 << u"1-7"_s;
        QTest::newRow("with three behind") << 20 << 17 << u"14-20"_s;
        QTest::newRow("with two behind") << 20 << 18 << u"15-20"_s;
        QTest::newRow("last") << 20 << 20 << u"15-20"_s;
        QTest::newRow("short") << 4 << 4 << u"1-4"_s;
        QTest::newRow("not among them") << 20 << 0 << u"1-20"_s;
    }
    void window_isCutAroundTheOwnRow()
    {
        QFETCH(int, count);
        QFETCH(int, own);
        QList<LeaderboardRow> rows;
        for (int rank = 1; rank <= count; ++rank)
            rows += {.own = rank == own, .rank = rank};
        const auto window = Leaderboard::windowOf(rows);
        QTEST(u"%1-%2"_s.arg(window.first().rank).arg(window.last().rank), "shown");
    }

    void goals_standAboveTheirAmountUntilTheyAreBooked()
    {
        const QList users{LeaderboardUser{.id = u"a"_s, .rank = 1, .amount = 1000}};
        BookingGoal goal{.level = 2, .goal = {.amount = 1000}, .state = u"collectable"_s};
        QVERIFY(Leaderboard::createEntries({goal}, users, {}).first().isGoal);
        goal.state = u"finished"_s;
        QVERIFY(!Leaderboard::createEntries({goal}, users, {}).first().isGoal);
    }

    void rowsThatComeIn_areSoonSeenWhole_howeverQuickTheNextNewsAre()
    {
        Road road({.switches = {"jackpotleague.fresh=on"}, .speed = 1});
        road.play("moon-owl");
        road.tap("personaljackpotleague.title");
        road.settle();
        for (int rival = 0; rival < 4; ++rival)
            road.turn("jackpotleague.overtake=a rival");
        const auto areWhole = [&] {
            return std::ranges::all_of(Sight::texts(road.window()), [](const Sight::Control &text) {
                return !text.item->property("shownRank").isValid() || text.item->opacity() == 1;
            });
        };
        QVERIFY(road.runUntil(areWhole, 3s));
    }

    void roundsThatWait_areAllPaid_withOnePopup()
    {
        Road road({.switches = {"jackpotleague.waiting"}});
        road.waitForScene(u"personaljackpotleague/scenes/roundwin"_s);
        QCOMPARE(road.requests("league2/leaderboard/reward/collect"), 2);
        road.tap("personaljackpotleague.collect");
        road.waitForClosed(u"personaljackpotleague/scenes/roundwin"_s);
        road.settle();
        QCOMPARE(road.requests("league2/leaderboard/reward/collect"), 3);
        QVERIFY(!road.get<ScenesManager>().isSceneOpen(u"personaljackpotleague/scenes/roundwin"_s));
    }

    /// He may leave before the round is over, and that takes with it what nobody has booked.
    void reachedGoals_arePaidAtOnce_andToldInOneWindow_data()
    {
        QTest::addColumn<bool>("isLastMinute");
        QTest::addColumn<bool>("leaves");
        QTest::newRow("beside any game") << false << false;
        QTest::newRow("after the finish, to who looks elsewhere") << true << false;
        QTest::newRow("at the next start") << true << true;
    }
    void reachedGoals_arePaidAtOnce_andToldInOneWindow()
    {
        QFETCH(bool, isLastMinute);
        QFETCH(bool, leaves);
        Road road({.switches = {"jackpotleague.fresh=on"}});
        road.play("moon-owl");
        if (isLastMinute) {
            road.tap("personaljackpotleague.title");
            road.script("league2/leaderboard/user/get", R"({"change":{"data":{"roundEnd":40}},"times":20})");
        }
        const auto before = road.get<UserData>().walletChips();
        road.turn("jackpotleague.goals");
        road.waitUntil("both are paid", [&] { return road.get<UserData>().walletChips() == before + 25'000; });
        road.settle();
        const auto goalWin = u"personaljackpotleague/scenes/goal win"_s;
        if (isLastMinute)
            QVERIFY(!road.get<ScenesManager>().isSceneOpen(goalWin)); // it would cover the finish
        if (leaves)
            road.restart();
        else if (isLastMinute)
            road.tap("personaljackpotleague.info");
        road.waitForScene(goalWin);
        road.see("25 000");
    }

    void goal_isBookedOnce_howeverLateTheReadingsAre()
    {
        Road road({.switches = {"jackpotleague.fresh=on"}});
        road.play("moon-owl");
        road.script("league2/leaderboard/user/get",
                    R"({"change":{"data":{"userRewardStatus":"reward-open","bookingGoals":[
            {"level":1,"state":"collectable","rewards":[{"type":"chips","amount":"5000"}]},
            {"level":2,"state":"collectable","rewards":[{"type":"chips","amount":"20000"}]}]}},"times":9})");
        road.script("league2/leaderboard/milestone/collect", R"({"answer":{},"times":9})");
        road.turn("jackpotleague.goals");
        road.waitForScene(u"personaljackpotleague/scenes/goal win"_s);
        road.see("25 000");
        QCOMPARE(road.requests("league2/leaderboard/milestone/collect"), 2);
    }

    void refusedGoal_staysAndIsTriedAfterTheNextLoad()
    {
        Road road({.switches = {"jackpotleague.fresh=on"}});
        road.script("league2/leaderboard/milestone/collect", R"({"status":500})");
        road.play("moon-owl");
        road.tap("personaljackpotleague.title");
        road.turn("jackpotleague.goals");
        road.waitUntil("the refusal", [&] { return road.requests("league2/leaderboard/milestone/collect") >= 1; });
        road.get<JackpotLeaderboard>().refresh();
        road.waitForScene(u"personaljackpotleague/scenes/goal win"_s);
    }
};

HOUSE_TEST(JackpotLeaderboardTest)
#include "tst_jackpotleaderboard.moc"
