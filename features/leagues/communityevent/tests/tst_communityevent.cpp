#include "app/player/userdata.h"
#include "features/calendars/bonuscalendar/dailybonuscalendar.h"
#include "features/leagues/communityevent/communityevent.h"
#include "sandbox/server.h"
#include "tests/housetest.h"
#include "tests/support/road.h"

using namespace Qt::StringLiterals;

static const auto collectPopup = u"communityevent/scenes/collectpopup"_s;

class CommunityEventTest : public QObject
{
    Q_OBJECT

private Q_SLOTS:
    void cards_showTheGoalsAroundTheRunningOne_data()
    {
        QTest::addColumn<int>("active");
        QTest::addColumn<QString>("cards");
        QTest::newRow("first") << 1 << u" 1running 2locked"_s;
        QTest::newRow("second") << 2 << u"1missed 2running 3locked"_s;
        QTest::newRow("last") << 5 << u"4collected 5running "_s;
        QTest::newRow("after the last") << 6 << u"4collected 5missed "_s;
    }
    void cards_showTheGoalsAroundTheRunningOne()
    {
        QFETCH(int, active);
        CommunityData data;
        for (int goal = 1; goal <= 5; ++goal)
            data.eventData.milestones += {.milestone = goal};
        data.eventData.activeMilestone = active;
        data.userRewards = {{4, 1, u"collectable"_s}, {4, 1, u"collected"_s}};
        QStringList cards;
        for (const auto &card : data.goals())
            cards += card.goal > 0 ? QString::number(card.goal) + card.status : QString();
        QTEST(cards.join(u' '), "cards");
    }

    void ownShare_countsOnlyForTheRunningGoal()
    {
        CommunityData data{.user = {.milestone = 2, .paidIn = 150}};
        data.eventData.activeMilestone = 3;
        QCOMPARE(data.paidIn(), 0);
        data.eventData.activeMilestone = 2;
        QCOMPARE(data.paidIn(), 150);
    }

    void payIn_staysWithinTheBalance()
    {
        QCOMPARE(raisedPayIn(50, 50, 120), 100);
        QCOMPARE(raisedPayIn(100, 50, 120), 100);
        QCOMPARE(loweredPayIn(100, 50), 50);
        QCOMPARE(loweredPayIn(50, 50), 50);
    }

    /// A stage that the event doesn't know keeps its goal: it has to be collected all the same.
    void collectable_isTheLastOne_alsoWithoutAReward()
    {
        const CommunityData data{.userRewards = {{1, 2, u"collectable"_s}, {2, 7, u"collectable"_s}}};
        QCOMPARE(data.collectableReward(), (CommunityPrize{2, 7, {}}));
        QCOMPARE(data.collectableReward(1).milestone, 1);
    }

    void reachedGoal_isPaidOnce_alsoWhenTheAnswerIsLost()
    {
        Road road({.switches = {"fair.currency"}});
        road.get<CommunityEvent>().dice = [](int, int) { return 0; };
        road.tap("Events");
        road.scrollTo("Community fair, *");
        road.tap("Community fair, *");
        road.tap("communityevent.join_in");
        road.tap("communityevent.more");
        road.tap("communityevent.contribute");
        road.see("You will get 50 000");
        const auto before = road.get<UserData>().walletChips();
        road.turn("fair.finish");
        road.waitForScene(collectPopup);
        road.picture("collect");
        road.script("community-event/event/reward/collect", R"({"status":500})");
        road.tap("communityevent.collect");
        road.waitForClosed(collectPopup);
        road.waitUntil("the chips", [&] { return road.get<UserData>().walletChips() == before + 50'000; });
        road.see("Goal 4");
    }

    void lateAnswers_dontUndoAPayIn()
    {
        Road road;
        auto &fair = road.get<CommunityEvent>();
        fair.dice = [](int, int) { return 0; };
        road.tap("Events");
        road.scrollTo("Community fair, *");
        road.tap("Community fair, *");
        road.tap("communityevent.join_in");
        road.settle();
        const int known = road.requests("community-event/event/get");
        road.inSandbox([](Backend::Server &server) {
            for (const auto &path : {u"community-event/event/get"_s, u"daily-bonus-calendar2/user/initial"_s})
                server.journeys[path] = {.delay = std::chrono::milliseconds(700)};
            server.push("_broadcast_community-event", Json::object({{"event", "milestone-finished"}}));
        });
        road.get<DailyBonusCalendar>().reload();
        road.waitUntil("the question", [&] { return road.requests("community-event/event/get") > known; });
        road.tap("communityevent.contribute");
        road.waitUntil("the pay-in", [&] { return fair.paidIn() == 50; });
        road.settle();
        QCOMPARE(fair.paidIn(), 50);
        QCOMPARE(fair.balanceText(), u"210"_s);
    }

    void lastGoal_endsJoiningIn()
    {
        Road road({.switches = {"fair.goal=5"}});
        road.get<CommunityEvent>().dice = [](int, int) { return 0; };
        road.tap("Events");
        road.scrollTo("Community fair, *");
        road.tap("Community fair, *");
        road.see("communityevent.join_in");
        road.turn("fair.medal");
        road.waitForScene(collectPopup);
        road.script("community-event/event/reward/collect", R"({"change":{"data":{}}})"); // done, and no list
        road.tap("communityevent.collect");
        road.waitForClosed(collectPopup);
        road.see("communityevent.all_reached");
        QCOMPARE(road.get<CommunityEvent>().runningGoal().status, u"collected"_s);
    }

    void secondPrize_isOfferedAfterTheFirst()
    {
        Road road({.switches = {"fair.goal=2"}});
        road.get<CommunityEvent>().dice = [](int, int) { return 0; };
        road.turn("fair.medal");
        road.see("Goal 2");
        road.turn("fair.medal");
        road.waitUntil("the second prize", [&] { return road.get<CommunityEvent>().prize().milestone == 3; });
        road.tap("communityevent.collect");
        road.see("Goal 3");
        road.tap("communityevent.collect");
        road.waitForClosed(collectPopup);
    }

    void lostPayIn_isReadAgain_andTheEndStopsJoiningIn()
    {
        Road road;
        road.tap("Events");
        road.scrollTo("Community fair, *");
        road.tap("Community fair, *");
        road.tap("communityevent.join_in");
        road.script("community-event/event/participate", R"({"status":500})");
        road.tap("communityevent.contribute");
        road.waitUntil("the pay-in", [&] { return road.get<CommunityEvent>().paidIn() == 50; });
        road.see("You have 210");
        road.turn("event.community-event.end");
        road.see("communityevent.event_over");
        road.tap("communityevent.back");
        road.see("communityevent.missed_reward");
        road.tap("div.close");
        road.waitForClosed("communityevent/scenes/mainscene");
    }
};

HOUSE_TEST(CommunityEventTest)
#include "tst_communityevent.moc"
