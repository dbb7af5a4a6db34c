#include "../pluscalendar2.h"
#include "tests/housetest.h"
#include "tests/support/road.h"

using namespace Qt::StringLiterals;

static const auto reef = u"plus-calendar2-reef"_s;

class PlusCalendar2Test : public QObject
{
    Q_OBJECT

private Q_SLOTS:
    void refusedCollect_showsNoPrize_andPaysOnce()
    {
        Road road({.switches = {"plus-season.refuse=on"}});
        auto &calendars = road.get<PlusCalendar2>();
        calendars.collectStage(reef, 8);
        calendars.collectStage(reef, 8);
        road.see(u"That didn't work"_s);
        QCOMPARE(road.requests("plus-calendar2/reward/collect"), 1);
        QVERIFY(!road.get<ScenesManager>().isSceneOpen(u"pluscalendar2/scenes/collectrewardscene"_s));
        calendars.collectStage(reef, 8);
        road.waitForScene(u"pluscalendar2/scenes/collectrewardscene"_s);
    }

    void lostAnswer_isNoFailure_data()
    {
        QTest::addColumn<QString>("season");
        QTest::addColumn<QByteArray>("request");
        QTest::addColumn<std::function<void(PlusCalendar2 &)>>("act");
        QTest::addColumn<QString>("confirm");
        QTest::addColumn<QString>("scene");
        const auto row = [](const char *name, const QString &season, const QByteArray &request,
                            const std::function<void(PlusCalendar2 &)> &act, const QString &confirm = {},
                            const QString &scene = {}) {
            QTest::newRow(name) << season << QByteArray("plus-calendar2/" + request) << act << confirm << scene;
        };
        row("a day", {}, "reward/collect", [](auto &it) { it.collectStage(reef, 8); }, {}, u"collectrewardscene"_s);
        row(
            "all days", u"over"_s, "rewards/collect", [](auto &it) { it.collectAll(reef); }, {},
            u"collectallrewardsscene"_s);
        row(
            "the rest", u"over-missed"_s, "rewards/buy-collect", [](auto &it) { it.unlockAndCollectAll(reef); },
            u"15"_s, u"collectallrewardsscene"_s);
        row(
            "the chest", u"chest"_s, "overcharge-chest/collect", [](auto &it) { it.collectChest(reef); }, {},
            u"overchargecollectrewardscene"_s);
        row("a missed day", {}, "reward/buy", [](auto &it) { it.jokerFinish(reef, 7); }, u"5"_s);
        row("a booster", {}, "booster/buy", [](auto &it) { it.buyBoosters(reef); }, u"* jokers"_s);
    }
    void lostAnswer_isNoFailure()
    {
        QFETCH(QString, season);
        QFETCH(QByteArray, request);
        QFETCH(std::function<void(PlusCalendar2 &)>, act);
        QFETCH(QString, confirm);
        QFETCH(QString, scene);
        Road road({.switches = {"plus-season.passes"}});
        auto &calendars = road.get<PlusCalendar2>();
        road.waitUntil("the season", [&] { return calendars.calendar(reef)->exists(); });
        if (!season.isEmpty())
            road.turn(u"plus-season."_s + season);
        road.settle();
        bool done = false;
        connect(calendars.property("acting").value<Action *>(), &Action::succeeded, this, [&] { done = true; });
        road.script(QString::fromLatin1(request), R"({"status":500})");
        act(calendars);
        if (!confirm.isEmpty())
            road.tap(confirm);
        road.waitUntil("it is done", [&] { return done; });
        if (!scene.isEmpty())
            road.waitForScene(u"pluscalendar2/scenes/"_s + scene);
    }

    void endedSeason_closesItsScreens_andLeavesTheOthers()
    {
        Road road({.switches = {"event.plus-calendar2-mountdoom=on"}});
        auto &calendars = road.get<PlusCalendar2>();
        road.waitUntil("both seasons", [&] { return calendars.calendar(u"plus-calendar2-mountdoom"_s)->exists(); });
        QCOMPARE(calendars.calendar(u"plus-calendar2-mountdoom"_s)->theme(), u"volcano"_s);
        QCOMPARE(calendars.calendar(reef)->theme(), u"reef"_s);
        calendars.show(QStringLiteral("seasonbonusscene2"), reef);
        road.waitForScene(u"pluscalendar2/scenes/seasonbonusscene2"_s);
        road.turn("event.plus-calendar2-reef=off");
        road.waitForClosed(u"pluscalendar2/scenes/seasonbonusscene2"_s);
        QVERIFY(!calendars.calendar(reef)->exists());
        QVERIFY(calendars.calendar(u"plus-calendar2-mountdoom"_s)->exists());
    }

    void openMainScene_needsASlugAndATheme()
    {
        Road road;
        auto &calendars = road.get<PlusCalendar2>();
        const auto before = road.requests("plus-calendar2/status");
        calendars.openMainScene({reef});
        calendars.openMainScene({u""_s, u"reef"_s, u""_s});
        QCOMPARE(road.requests("plus-calendar2/status"), before);
        calendars.openMainScene({reef, u"reef"_s, u"overchargescene"_s});
        road.waitForScene(u"pluscalendar2/scenes/overchargescene2"_s);
    }
};

HOUSE_TEST(PlusCalendar2Test)
#include "tst_pluscalendar2.moc"
