#include "assets/content/packagestore.h"
#include "framework/features/places.h"
#include "framework/games/gamesmanager.h"
#include "tests/housetest.h"
#include "tests/support/road.h"

using namespace Qt::StringLiterals;
using namespace std::chrono_literals;

class SamplesTest : public QObject
{
    Q_OBJECT

    static QString gameWith(const Road &road, const std::function<bool(const Game &)> &fits)
    {
        const auto &games = road.get<GamesManager>().games();
        const auto game = std::ranges::find_if(games, fits);
        return game == games.end() ? QString() : game->slug;
    }

private Q_SLOTS:
    void panelWhoseArtFails_givesItsPlaceBack()
    {
        Road road({.switches = {"samples=on", "samples.slow=on"}});
        road.play("dino-derby");
        road.script("app_production/assets/stickers.rcc", R"({"status":404,"times":9})");
        const auto &job = road.get<PackageStore>().job();
        road.tap("Sample dig");
        QVERIFY(road.runUntil([&] { return job.hasFailed(); }, 30s));
        for (const auto &complaint : road.takeComplaints())
            QVERIFY2(complaint.contains(u"stickers"), qPrintable(complaint));
        road.see("div.action_failed");
        road.turn("samples.slow=off");
        road.tap("Sample race");
        road.see("Over to the dig");
    }

    void threeJackpots_takeTurns()
    {
        Road road({.switches = {"account.setLevel=100"}});
        road.play(gameWith(road, [](const Game &game) { return game.jackpots.size() == 3; }));
        for (const auto *tier : {"jackpot.super", "jackpot.turbo", "jackpot.mega"})
            road.see(tier);
    }

    void featuresOwnRow_takesThePlaceOfTheSign()
    {
        Road road;
        road.play("moon-owl");
        road.see("jackpot.minbet");
        road.get<Places>().set(u"test"_s,
                               {{.place = u"jackpot row"_s,
                                 .view = u"livertp/sign"_s,
                                 .parameters = {{u"rtp"_s, 77}},
                                 .id = u"Jackpot"_s}});
        road.see("77%");
        road.seeNo("jackpot.minbet");
    }
};

HOUSE_TEST(SamplesTest)
#include "tst_samples.moc"
