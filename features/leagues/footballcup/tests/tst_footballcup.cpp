#include "app/player/userdata.h"
#include "features/leagues/footballcup/footballcup.h"
#include "sandbox/server.h"
#include "tests/housetest.h"
#include "tests/support/road.h"

using namespace Qt::StringLiterals;

static const auto collectScene = u"worldcup/scenes/collectscene"_s;

class FootballCupTest : public QObject
{
    Q_OBJECT

private Q_SLOTS:
    void nextMatch_isTheOpenOneOfTheOwnCountry()
    {
        const CupData data{.matches = {{.firstTeam = u"FR"_s, .secondTeam = u"BR"_s, .status = u"open"_s},
                                       {.firstTeam = u"FR"_s, .secondTeam = u"DE"_s, .status = u"done"_s},
                                       {.firstTeam = u"PL"_s, .secondTeam = u"DE"_s, .status = u"open"_s}},
                           .countriesIso3 = {{u"DE"_s, u"GER"_s}}};
        const auto *match = FootballRules::openMatch(data, u"DE"_s);
        QCOMPARE(match, &data.matches[2]);
        QCOMPARE(FootballRules::openMatch(data, {}), nullptr);
        const auto view = FootballRules::viewOf(*match, {}, u"DE"_s, data);
        QCOMPARE(view.left.caption, u"GER"_s);
        QCOMPARE(view.right.caption, u"PL"_s);
    }

    void records_keepTheirOrder_andTakeTheNewestNews()
    {
        QList<CupRecord> records;
        const auto record = [](int id, const QString &status) {
            return CupRecord{CupMatch{.status = u"done"_s}, CupStake{.id = id, .status = status}};
        };
        for (const auto &news : {record(7, u"collectable"_s), record(3, u"loose"_s), CupRecord{{}, CupStake{.id = 1}},
                                 record(7, u"collected"_s)})
            FootballRules::store(records, news);
        QCOMPARE(records.size(), 2);
        QCOMPARE(FootballRules::nextResult(records)->stake.id, 3);
    }

    void twoResults_comeOneAfterTheOther_andPayOnce()
    {
        Road road({.switches = {"event.world-cup=on"}});
        road.get<FootballCup>().dice = [](int, int) { return 0; };
        road.waitForScene("worldcup/scenes/mainscene");
        road.tap("div.close");
        road.waitForClosed("worldcup/scenes/mainscene");
        const auto before = road.get<UserData>().walletChips();
        road.turn("cup.two");
        road.waitForScene(collectScene);
        road.see("1:0");
        road.picture("won");
        road.script("world-cup/collect", R"({"status":500})");
        road.tap("worldcup.collect");
        road.see("0:1");
        road.picture("lost");
        road.tap("worldcup.ok");
        road.waitForClosed(collectScene);
        road.settle();
        QCOMPARE(road.get<UserData>().walletChips(), before + 100'000);
        QCOMPARE(road.requests("world-cup/collect"), 2);
    }

    /// A late answer that still calls it collectable doesn't bring a collected cup back either.
    void closedResult_comesBackOnlyWithNews()
    {
        Road road({.switches = {"event.world-cup=on"}});
        road.get<FootballCup>().dice = [](int, int) { return 0; };
        road.waitForScene("worldcup/scenes/mainscene");
        road.tap("div.close");
        road.turn("cup.two");
        road.waitForScene(collectScene);
        road.see("1:0");
        road.tap("div.close");
        road.see("0:1");
        road.inSandbox([](Backend::Server &server) {
            server.journeys[u"world-cup/collectables/get"_s] = {.delay = std::chrono::milliseconds(500)};
            server.push("suite_user_world-cup-loose", Json::object({}));
        });
        road.waitUntil("the question", [&] { return road.requests("world-cup/collectables/get") == 2; });
        road.tap("worldcup.ok");
        road.see("1:0");
        road.tap("worldcup.collect");
        road.waitForClosed(collectScene);
        road.settle();
        QVERIFY(!road.get<ScenesManager>().isSceneOpen(collectScene));
        QCOMPARE(road.requests("world-cup/collect"), 2);
    }

    void kickOff_takesTheTileAway()
    {
        Road road({.switches = {"event.world-cup=on", "cup.kickOff"}});
        road.get<FootballCup>().dice = [](int, int) { return 0; };
        road.waitForScene("worldcup/scenes/mainscene");
        road.waitUntil("the kick-off", [&] { return !road.get<FootballCup>().hasMatch(); });
        road.see("worldcup.kicked_off");
        road.tap("div.close");
        road.seeNo("worldcup.title");
    }

    void countryWithoutATeam_hasNoMatch()
    {
        Road road({.switches = {"profile.country=AQ", "event.world-cup=on"}});
        road.settle();
        QVERIFY(road.get<FootballCup>().isActive());
        QVERIFY(!road.get<FootballCup>().hasMatch());
        QVERIFY(!road.get<ScenesManager>().isSceneOpen(u"worldcup/scenes/mainscene"_s));
    }
};

HOUSE_TEST(FootballCupTest)
#include "tst_footballcup.moc"
