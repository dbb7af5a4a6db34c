#include "framework/games/clusters.h"
#include "framework/games/gamesmanager.h"
#include "tests/housetest.h"
#include "tests/support/road.h"

using namespace Qt::StringLiterals;

class MegaJackpotTest : public QObject
{
    Q_OBJECT

private Q_SLOTS:
    void row_comesAndGoesWithItsEvent_andItsGamesAskForTheBet()
    {
        Road road({.switches = {"account.setLevel=100"}});
        auto &clusters = road.get<Clusters>();
        const auto isThere = [&] {
            const auto rows = clusters.categories();
            return std::ranges::find(rows, u"mega-jackpot"_s, &GamesCategory::name) != rows.end();
        };
        road.waitUntil("the row is there", isThere);
        clusters.showCategory(u"mega-jackpot"_s);
        road.see("lobby.category_mega-jackpot");
        road.picture("row");
        road.turn("event.mega-jackpot=off");
        road.waitUntil("the row is gone", [&] { return !isThere(); });
        road.turn("event.mega-jackpot=on");
        road.waitUntil("the row is back", isThere);
        clusters.showCategory(u"mega-jackpot"_s);
        road.tap(road.get<GamesManager>().game(clusters.games(u"mega-jackpot"_s).first())->title);
        road.waitForScene("megajackpot/scenes/megajackpotbetselect");
    }
};

HOUSE_TEST(MegaJackpotTest)
#include "tst_megajackpot.moc"
