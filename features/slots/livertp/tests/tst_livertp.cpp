#include "framework/games/clusters.h"
#include "framework/games/gamesmanager.h"
#include "sandbox/server.h"
#include "tests/housetest.h"
#include "tests/support/road.h"

using namespace Qt::StringLiterals;

class LiveRtpTest : public QObject
{
    Q_OBJECT

private Q_SLOTS:
    void row_isSortedByTheReturns_whichAreOnItsIcons()
    {
        Road road({.switches = {"account.setLevel=100"}});
        auto &clusters = road.get<Clusters>();
        auto &games = road.get<GamesManager>();
        const auto rowOf = [&] {
            const auto rows = clusters.categories();
            const auto row = std::ranges::find(rows, u"live-rtp"_s, &GamesCategory::name);
            return row == rows.end() ? QStringList() : row->games;
        };
        road.waitUntil("the row is there", [&] { return !rowOf().isEmpty(); });
        const auto last = rowOf().last();
        clusters.showCategory(u"live-rtp"_s);
        road.see("lobby.category_live-rtp");
        road.inSandbox([&](Backend::Server &server) {
            const auto entry = Json::object({{"slug", last}, {"rtp", 112}});
            const auto unknown = Json::object({{"slug", "no-such-game"}, {"rtp", 200}});
            server.push("suite_broadcast_live-rtp-update", Json::object({{"a", entry}, {"b", unknown}}));
        });
        road.waitUntil("the best stands first", [&] { return rowOf().first() == last; });
        road.see("112%");
        road.picture("row");
        QCOMPARE(games.game(last)->rtp, 112);
    }

    void sign_followsTheBroadcast_whileTheEventRuns()
    {
        Road road({.switches = {"event.live-rtp=on", "account.setLevel=100"}});
        road.play(road.get<Clusters>().games(u"live-rtp"_s).value(0));
        road.see("Live return");
        road.turn("live-rtp.value=104");
        road.see("104%");
        road.picture("sign");
        road.turn("live-rtp.value=0");
        road.seeNo("Live return");
        road.turn("live-rtp.value=99");
        road.see("99%");
        road.turn("event.live-rtp=off");
        road.seeNo("Live return");
    }
};

HOUSE_TEST(LiveRtpTest)
#include "tst_livertp.moc"
