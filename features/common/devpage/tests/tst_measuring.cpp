#include "app/start/config.h"
#include "foundation/nativebridge.h"
#include "framework/scenes/scenesmanager.h"
#include "outsideroad.h"
#include "sandbox/phone.h"
#include "ui/topbar/playerlinks.h"

#include <QScopeGuard>

using namespace Qt::StringLiterals;

class MeasuringTest : public QObject
{
    Q_OBJECT

    static void waitForSteps(Road &road, int count)
    {
        road.waitUntil(u"%1 steps of the funnel"_s.arg(count),
                       [&] { return road.requests("trackings/funnel") == count; });
    }

private Q_SLOTS:
    void starts_reportTheirStepsOnce_andAfterANoOnlyTheFunnelHears()
    {
        OutsideRoad road;
        waitForSteps(road, 6); // five of the start, and the lobby
        QCOMPARE(road.told("Attribution", "af_complete_registration").size(), 1);
        QVERIFY(road.told("Engagement").value(0)["params"]["registered"].toText().endsWith(u"+00:00"));
        road.turn("account.setLevel=20");
        road.waitUntil("the milestone", [&] { return road.told("Attribution", "level20").size() == 1; });
        road.reloadBy([&] { road.restart(); });
        QCOMPARE(road.told("Analytics", "startup_features_loaded").size(), 2);
        QCOMPARE(road.told("Analytics", "level20").size(), 1);
        QCOMPARE(road.told("Attribution", "appStarted").size(), 1);
        QCOMPARE(road.requests("trackings/funnel"), 6);
        road.tap("Telemetry");
        road.tap("Attribution");
        road.seeNo("startup_features_loaded");
        road.picture("telemetry");
        road.tap("Outside");
        road.picture("outside");

        road.tap("Tracking");
        const auto measured
            = [&] { return (road.told("Analytics") + road.told("Attribution") + road.told("Engagement")).size(); };
        const auto before = measured();
        road.turn("funnel=refuses");
        road.restart();
        road.play("moon-owl");
        waitForSteps(road, 7);
        road.turn("account.setLevel=30");
        road.waitForClosed("common/scenes/error");
        QCOMPARE(measured(), before);
        road.waitUntil("the error's report", [&] { return road.journal().contains("The funnel is closed"); });
    }

    void report_tellsHowTheRunStood_inOurOwnEditionsOnly_data()
    {
        QTest::addColumn<QString>("edition");
        QTest::newRow("ours") << QString();
        QTest::newRow("a partner's") << u"PartnerNorth"_s;
    }
    void report_tellsHowTheRunStood_inOurOwnEditionsOnly()
    {
        QFETCH(QString, edition);
        Road road({.edition = edition});
        road.open("devpage/scenes/devpage");
        road.tap("Gallery");
        road.get<ScenesManager>().closeScene(u"devpage/scenes/devpage"_s);
        road.waitForClosed("devpage/scenes/devpage");
        road.open("highroller/scenes/highrollerinfo");
        road.open("devpage/scenes/devpage");
        road.tap("Test error");
        const auto reports = OutsideRoad::told("CrashReporter", "A test error");
        QCOMPARE(reports.size(), edition.isEmpty() ? 1 : 0);
        QCOMPARE(OutsideRoad::told("CrashLog", "DevPage").size(), 1 - reports.size());
        for (const auto &report : reports) {
            const auto status = report["params"]["Status"];
            QCOMPARE(status["openOverlayScene"].toText(), u"gallery/scenes/gallery"_s);
            QCOMPARE(status["openPopupScenes"].toText(), u"highroller/scenes/highrollerinfo, devpage/scenes/devpage"_s);
            QCOMPARE(status["loginType"].toText(), u"Device"_s);
        }
    }

    void supportAnswer_lightsTheDot_andTheChatHasItAll()
    {
        const auto unplug = qScopeGuard([] { NativeObject::setFactory({}); });
        Road road;
        installPhone(road.get<Config>().apiUrl());
        road.restart();
        const auto *links = qmlEngine(road.get<ScenesManager>().scenes().constFirst())
                                ->singletonInstance<PlayerLinks *>(qmlTypeId("Casino.Ui", 1, 0, "PlayerLinks"));
        QVERIFY(links && !links->hasSupportMessage());
        road.open("outside/chat");
        road.type("outside.write", "My owl is asleep");
        road.tap("outside.send");
        road.see("outside.support_hello");
        road.waitUntil("the message", [&] { return road.requests("support-chat/write") == 1; });
        road.back();
        road.waitForClosed("outside/chat");
        road.turn("time.hour");
        road.waitUntil("the dot", [&] { return links->hasSupportMessage(); });
        road.tap("topbar.profile");
        road.see("My owl is asleep");
        road.see("outside.support_answer");
        road.picture("chat");
    }
};

HOUSE_TEST(MeasuringTest)
#include "tst_measuring.moc"
