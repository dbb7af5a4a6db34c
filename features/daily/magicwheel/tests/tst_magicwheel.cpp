#include "../magicbonuswheel.h"
#include "app/player/userdata.h"
#include "framework/links/appcommands.h"
#include "sandbox/server.h"
#include "tests/housetest.h"
#include "tests/support/road.h"

using namespace Qt::StringLiterals;
using namespace std::chrono_literals;

class MagicWheelTest : public QObject
{
    Q_OBJECT

    static constexpr auto scene = "magicbonuswheel/scenes/magicbonuswheel";

private Q_SLOTS:
    void record_isReadByFieldNumber()
    {
        const auto read = [](int winner) {
            const auto json = Json::parse(R"({"allFields":{"3":5000000000,"1":7,"21":9},
                "detail":{"bonusMagicwheel_amount":2.5,"bonusMagicwheel_amount_premium":3000000000}})");
            return MagicPrize::from(Records::read<MagicWheelBonusResponseData>(json.with("winnerField", winner)));
        };
        QVERIFY(!read(0) && !read(21));
        const auto prize = read(20).value();
        QCOMPARE(prize.winningFieldIndex, 19);
        QCOMPARE(prize.allFields.size(), 20);
        QCOMPARE(prize.allFields.first(3), QList<qint64>({7, 0, 5'000'000'000}));
        QCOMPARE(prize.sum(), 3'000'000'002);
    }

    void feedback_isAskedForAtTheFirstAndEveryInterval()
    {
        QList<int> due;
        for (int starts = 1; starts <= 10; ++starts) {
            if (MagicBonusWheel::isFeedbackDue(starts, 3, 5) || MagicBonusWheel::isFeedbackDue(starts, 0, 0))
                due += starts;
        }
        QCOMPARE(due, QList({3, 5, 10}));
    }

    void closedInMidSpin_withoutAVideo_paysThePlainWinOnce()
    {
        Road road({.switches = {"adverts.video=off"}});
        auto &wheel = road.get<MagicBonusWheel>();
        const auto expected = road.get<UserData>().walletChips() + wheel.prize().sum();
        wheel.openMainScene();
        road.tap("magicwheel.turn");
        road.tap("div.close");
        road.tap("magicwheel.double_it");
        road.tap("div.ok");
        road.tap("Collect *");
        road.waitForClosed(scene);
        road.settle();
        QCOMPARE(road.get<UserData>().walletChips(), expected);
        QCOMPARE(road.requests("bonus"), 1);
        QVERIFY(road.requests("offers/trigger") > 0);
        QVERIFY(wheel.timeUntilCollect() > 2h);

        wheel.openMainScene();
        road.see("magicwheel.next_spin");
        road.turn("magic-wheel.ready");
        road.tap("magicwheel.turn");
        road.see("magicwheel.watch_and_get");
    }

    void clockThatLeaps_wakesTheWheel()
    {
        Road road({.switches = {"magic-wheel.wait"}});
        road.see("02:59:");
        road.script("heartbeat", R"({"status":500,"times":100})"); // else that would tell
        road.inSandbox([](Backend::Server &server) { server.clock.moveOn(24h); });
        road.tap("Shop");
        road.settle();
        road.back();
        road.tap("Magic wheel, Your free spin is ready");
        road.waitForScene(scene);
    }

    void doublingVideo_thatEndsBadly_data()
    {
        QTest::addColumn<bool>("fails");
        QTest::newRow("cancelled: the plain win") << false;
        QTest::newRow("failed: twice the win") << true;
    }

    void doublingVideo_thatEndsBadly()
    {
        QFETCH(bool, fails);
        Road road;
        auto &wheel = road.get<MagicBonusWheel>();
        const auto expected = road.get<UserData>().walletChips() + (fails ? 2 : 1) * wheel.prize().sum();
        wheel.openMainScene();
        road.tap("magicwheel.turn");
        road.see("magicwheel.watch_and_get");
        if (fails)
            road.script("video/bookable", R"({"answer":{"data":null}})");
        road.tap("magicwheel.double_it");
        if (!fails) {
            road.waitForScene("outside/advert");
            road.back();
        }
        road.waitForClosed(scene);
        QCOMPARE(road.get<UserData>().walletChips(), expected);
        QCOMPARE(road.requests("bonus"), 1);
    }

    void doubledWin_whoseAnswerIsLost_isPaidOnce()
    {
        Road road;
        const auto expected = road.get<UserData>().walletChips() + 2 * road.get<MagicBonusWheel>().prize().sum();
        road.get<AppCommands>().run(u"collect_magicbonus"_s, {});
        road.tap("magicwheel.turn");
        road.see("magicwheel.premium_bonus");
        road.script("bonus", R"({"answer":{"magicwheelBonus":{}}})");
        road.tap("magicwheel.double_it");
        road.see("outside.advert_reward");
        road.back();
        road.waitForClosed(scene);
        QCOMPARE(road.get<UserData>().walletChips(), expected);
    }
};

HOUSE_TEST(MagicWheelTest)
#include "tst_magicwheel.moc"
