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

    void lostAnswer_ofABoughtDay_isNoFailure()
    {
        Road road;
        auto &calendars = road.get<PlusCalendar2>();
        road.waitUntil("the season", [&] { return calendars.calendar(reef)->exists(); });
        bool bought = false;
        connect(calendars.property("acting").value<Action *>(), &Action::succeeded, this, [&] { bought = true; });
        road.script("plus-calendar2/reward/buy", R"({"status":500})");
        calendars.jokerFinish(reef, 7);
        road.tap("5");
        road.waitUntil("the day is bought", [&] { return bought; });
    }

    void endedSeason_closesItsScreens_andLeavesTheOthers()
    {
        Road road({.switches = {"event.plus-calendar2-mountdoom=on"}});
        auto &calendars = road.get<PlusCalendar2>();
        road.waitUntil("both seasons", [&] { return calendars.calendar(u"plus-calendar2-mountdoom"_s)->exists(); });
        QCOMPARE(calendars.calendar(u"plus-calendar2-mountdoom"_s)->theme(), u"volcano"_s);
        QCOMPARE(calendars.calendar(reef)->theme(), u"reef"_s);
        calendars.openSeasonBonusScene(reef);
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
