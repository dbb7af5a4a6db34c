#include "../fortunareel.h"
#include "../fortunaswheel.h"
#include "../swipe.h"
#include "tests/hand.h"
#include "tests/housetest.h"
#include "tests/support/road.h"
#include "ui/buttons/tapplate.h"
#include "ui/wheel/wheelgeometry.h"

using namespace Qt::StringLiterals;

class FortunasWheelTest : public QObject
{
    Q_OBJECT

    static constexpr auto inventory = "fortunaswheel/scenes/mainscene";
    static constexpr auto drum = "fortunaswheel/scenes/wheelscene";
    static constexpr auto prize = "fortunaswheel/scenes/rewardscene";

    static void goToTheDrum(Road &road)
    {
        road.tap("fortunas-wheel.inventory_spin_now");
        road.waitForScene(drum);
    }

private Q_SLOTS:
    void swipe_isTheSameAtEveryFrameRate()
    {
        for (const int rate : {30, 60, 120}) {
            // Down at first, then up by seven screens a second.
            Swipe swipe;
            for (int frame = 0; frame <= rate / 5; ++frame)
                swipe.add(1000.0 * frame / rate, 7 * qAbs(qreal(frame) / rate - 4.0 / 30));
            QVERIFY2(qAbs(swipe.velocity() - 7.0 / 30 * 5000 / 30) < 1e-6, QByteArray::number(rate));
            swipe.add(400, 7 * qAbs(qreal(rate / 5) / rate - 4.0 / 30));
            QCOMPARE(swipe.velocity(), 0);
        }
    }

    void strongSwipe_endsInTheAnnouncedField()
    {
        QCOMPARE(SpinPlan::of(.01, 0, 0).kind, SpinPlan::Kind::None);
        QCOMPARE(SpinPlan::of(-4.99, 0, 0).rotation, -359.28);
        QCOMPARE(SpinPlan::of(-5, 30, 0).rotation, -390);
        QCOMPARE(SpinPlan::of(45, 0, 0).rotation, 2160);
        QCOMPARE(SpinPlan::of(45, 0, 0).seconds, 21.6 * .36);
        const auto fields = WheelGeometry::equal(8, WheelGeometry::Next::Clockwise);
        for (int field = 0; field < 8; ++field) {
            for (const auto &[velocity, jitter] : {std::pair(5., -.9), {-5., .9}, {17., .9}, {-99., -.9}})
                QCOMPARE(fields.fieldAt(-411 + SpinPlan::of(velocity, -411, fields.rotationOf(field, jitter)).rotation),
                         field);
        }
    }

    void heldDrum_turnsBack_whenACallTakesTheFinger()
    {
        QQuickWindow window;
        FortunaReel reel(window.contentItem());
        reel.setSize({400, 400});
        window.resize(400, 400);
        window.show();
        reel.enter();
        QTRY_VERIFY(reel.isEnabled() && reel.front() == 0);
        auto finger = QTest::touchEvent(&window, Hand::glass(), false);
        finger.press(0, {200, 100}).commit();
        finger.move(0, {200, 200}).commit();
        QTRY_VERIFY(qAbs(reel.front()) > .1);
        QTouchEvent call(QEvent::TouchCancel, Hand::glass());
        QCoreApplication::sendEvent(&window, &call);
        QTRY_VERIFY(qAbs(reel.front()) < .01);
    }

    void drum_hasAFieldForEveryEntry_andForTheUnexpectedPrize()
    {
        const Reward main{.key = u"chips"_s, .amount = 9}, twice{.key = u"joker"_s, .amount = 1};
        const Reward odd{.key = u"joker"_s, .amount = 1, .image = u"another"_s};
        QCOMPARE(DrumFields::of({main, twice, main, twice}, twice).prizes.size(), 4);
        const auto fields = DrumFields::of({main, twice, twice}, odd);
        QCOMPARE(fields.prizes.first(), main);
        QCOMPARE(fields.prizes[fields.winning].image, odd.image);
        QCOMPARE(DrumFields::of({}, odd).winning, 0);
    }

    void tenthSpin_isCollected_andEarnsABetterToken()
    {
        Road road({.switches = {"fortunas-wheel.nine-uses"}});
        auto &wheel = road.get<FortunasWheel>();
        wheel.openMainScene();
        road.tap("div.got_it");
        road.tap("fortunas-wheel.prizes");
        road.back();
        goToTheDrum(road);
        road.drag("fortunas-wheel.drum", {0, 60});
        road.settle();
        const auto *reel = road.get<ScenesManager>().scene(QLatin1StringView(drum))->findChild<FortunaReel *>();
        QVERIFY(reel->front() != 0);
        road.waitUntil("the drum is back", [&] { return qAbs(reel->front()) < .01; });
        QCOMPARE(road.requests("fortunas-wheel/use"), 0);
        road.drag("fortunas-wheel.drum", {0, -700});
        road.script("fortunas-wheel/collect", R"({"answer":{"data":null}})");
        road.tap("fortunas-wheel.collect");
        road.see("10/10");
        const int silver = wheel.tokens().value(1).amount;
        road.tap("fortunas-wheel.inventory_bonus_info");
        road.waitUntil("the free token", [&] { return wheel.tokens().value(1).amount == silver + 1; });
        QCOMPARE(wheel.selected().usageCount, 0);
        QCOMPARE(road.requests("fortunas-wheel/use"), 1);
        road.back();
        road.waitUntil("the lobby", [&] { return !road.get<ScenesManager>().isOverlayVisible(); });
    }

    void spinWithoutAnswer_isWonAllTheSame_andItsPrizeOutlivesTheRun()
    {
        Road road;
        road.tap("Events");
        road.tap("Fortuna's wheel*");
        road.tap("div.got_it");
        road.tap("fortunas-wheel.sound_off");
        auto &wheel = road.get<FortunasWheel>();
        QVERIFY(wheel.audio()->isMuted());
        QCOMPARE(road.get<ScenesManager>().scene(QLatin1StringView(inventory))->soundFeature(), wheel.name());
        road.tap("Bronze ticket, 1");
        road.script("fortunas-wheel/use", R"({"answer":{"data":null}})");
        goToTheDrum(road);
        road.drag("fortunas-wheel.drum", {0, 700});
        road.waitForScene(prize); // it was booked all the same

        road.restart();
        road.tap("Events");
        road.tap("Fortuna's wheel*");
        road.tap("fortunas-wheel.collect");
        road.see("fortunas-wheel.sound_on");
        road.turn("fortunas-wheel.give");
        road.see("Rainbow token, 3");
    }
};

HOUSE_TEST(FortunasWheelTest)
#include "tst_fortunaswheel.moc"
