#include "features/leagues/league/league.h"
#include "framework/links/appcommands.h"
#include "tests/housetest.h"
#include "tests/support/road.h"

using namespace Qt::StringLiterals;

class LeagueTest : public QObject
{
    Q_OBJECT

private Q_SLOTS:
    void lockedLeague_tellsItsLevelToLinksAlone()
    {
        const auto locked = u"league/scenes/leaguelocked"_s;
        Road road({.switches = {"account.setLevel=3"}});
        road.get<League>().openMainScene({});
        QVERIFY(!road.get<ScenesManager>().isSceneOpen(locked));
        road.get<AppCommands>().run(u"open_league"_s, {});
        road.waitForScene(locked);
    }

    /// The backend has paid, but its answer didn't arrive: nobody is left with a button that can only fail.
    void rewardWhoseAnswerIsLost_isPaidOnce()
    {
        Road road;
        road.script("league2/season/reward/collect", R"({"status":500})");
        road.turn("league.end=promoted");
        road.tap("league.collect");
        road.waitForClosed(u"league/scenes/leagueseasonfinale"_s);
        QCOMPARE(road.requests("league2/season/reward/collect"), 1);
        QVERIFY(road.get<League>().isRewardCollected());
    }
};

HOUSE_TEST(LeagueTest)
#include "tst_league.moc"
