#include "app/player/userdata.h"
#include "features/leagues/chipolymp/chipolymp.h"
#include "sandbox/server.h"
#include "tests/housetest.h"
#include "tests/support/road.h"

using namespace Qt::StringLiterals;
using namespace std::chrono_literals;

static const auto levelUpLayer = u"chipolymp/scenes/level_up_layer"_s;

class ChipOlympTest : public QObject
{
    Q_OBJECT

private Q_SLOTS:
    void section_keepsTheOwnStepInSight_data()
    {
        QTest::addColumn<int>("count");
        QTest::addColumn<int>("own");
        QTest::addColumn<QString>("shown");
        QTest::newRow("as many as fit") << 10 << 4 << u"1-10"_s;
        QTest::newRow("few") << 3 << 2 << u"1-3"_s;
        QTest::newRow("at the foot") << 30 << 1 << u"1-10"_s;
        QTest::newRow("half way") << 30 << 15 << u"12-21"_s;
        QTest::newRow("at the top") << 30 << 30 << u"21-30"_s;
        QTest::newRow("all won") << 30 << 31 << u"21-30"_s;
    }
    void section_keepsTheOwnStepInSight()
    {
        QFETCH(int, count);
        QFETCH(int, own);
        QList<LadderStep> steps;
        for (int number = count; number > 0; --number)
            steps += {.number = number, .state = number == own ? LadderStep::State::Active : LadderStep::State::Next};
        const auto shown = ChipLadder::sectionOf(steps, 10);
        QTEST(u"%1-%2"_s.arg(shown.last().number).arg(shown.first().number), "shown");
    }

    void stepsUpInTheLobby_waitForThePanel_andComeInOne()
    {
        Road road({.switches = {"ladder.stand=2"}});
        road.turn("ladder.up");
        road.turn("ladder.up");
        road.settle();
        QVERIFY(!road.get<ScenesManager>().isSceneOpen(levelUpLayer));
        QVERIFY(road.get<ChipOlymp>().hasNotification());
        road.restart();
        QVERIFY(road.get<ChipOlymp>().hasNotification());
        const auto before = road.get<UserData>().walletChips();
        road.play("moon-owl");
        road.tap("chipolymp.title");
        road.waitForScene(levelUpLayer);
        road.tap("chipolymp.collect");
        road.waitUntil("the chips", [&] { return road.get<UserData>().walletChips() == before + 6'000; });
        QVERIFY(!road.get<ScenesManager>().isSceneOpen(levelUpLayer));
        QCOMPARE(road.requests("events/claimBiggestWin2"), 2);
    }

    void stepOfAnEndedEvent_isPaidAtTheNextStart()
    {
        Road road({.switches = {"ladder.stand=2"}});
        road.turn("ladder.up");
        road.settle();
        const auto before = road.get<UserData>().walletChips();
        road.restart("event.biggest-winner2=off");
        road.waitUntil("the chips", [&] { return road.get<UserData>().walletChips() == before + 2'000; });
    }

    void refusedClaim_comesBackWithThePanel()
    {
        Road road({.switches = {"ladder.stand=2"}});
        road.play("moon-owl");
        road.tap("chipolymp.title");
        road.see("10 000");
        road.inSandbox([](Backend::Server &server) { // it has no such step
            server.push("suite_user_newBiggestWin2", Json::object({{"winAmount", 10'000}, {"rewardAmount", 77}}));
        });
        road.waitForScene(levelUpLayer);
        road.back();
        road.waitForClosed(levelUpLayer);
        road.see("That didn't work");
        road.tap("div.close");
        road.tap("chipolymp.title");
        road.waitForScene(levelUpLayer);
    }

    void lostAnswer_isNoFailure_onceTheChipsAreThere()
    {
        Road road({.switches = {"ladder.stand=2"}});
        road.play("moon-owl");
        road.tap("chipolymp.title");
        road.see("10 000");
        road.script("events/claimBiggestWin2", R"({"drop":true})");
        const auto before = road.get<UserData>().walletChips();
        road.turn("ladder.up");
        road.waitForScene(levelUpLayer);
        road.back();
        road.waitUntil("the chips", [&] { return road.get<UserData>().walletChips() == before + 2'000; });
        road.waitUntil("the step is paid", [&] { return !road.get<ChipOlymp>().hasNotification(); });
    }

    void theSameMessageTwice_opensOneLayer()
    {
        Road road({.switches = {"ladder.stand=2"}});
        road.play("moon-owl");
        road.tap("chipolymp.title");
        road.see("10 000");
        road.turn("ladder.up");
        road.waitForScene(levelUpLayer);
        road.inSandbox([](Backend::Server &server) {
            server.push("suite_user_newBiggestWin2",
                        Json::object({{"winAmount", 10'000}, {"nextWinAmount", 20'000}, {"rewardAmount", 2'000}}));
        });
        road.settle();
        road.back();
        road.waitForClosed(levelUpLayer);
        road.settle();
        QVERIFY(!road.get<ScenesManager>().isSceneOpen(levelUpLayer));
        QCOMPARE(road.requests("events/claimBiggestWin2"), 1);
    }

    void stepOfARoundInWhichTheEventChanges_isToldOnce()
    {
        Road road({.switches = {"ladder.stand=2"}});
        road.play("moon-owl");
        road.tap("chipolymp.title");
        road.see("10 000");
        road.inSandbox([](Backend::Server &server) { server.events.endIn("biggest-winner2", 48h); });
        road.turn("ladder.up"); // the heartbeat after it comes before the round has been shown
        road.waitForScene(levelUpLayer);
        road.back();
        road.waitForClosed(levelUpLayer);
        road.settle();
        QCOMPARE(road.requests("events/claimBiggestWin2"), 1);
    }
};

HOUSE_TEST(ChipOlympTest)
#include "tst_chipolymp.moc"
