#include "framework/features/places.h"
#include "framework/games/gamesmanager.h"
#include "tests/housetest.h"
#include "tests/support/road.h"

using namespace Qt::StringLiterals;

/// The signs above a game.
class GameStripTest : public QObject
{
    Q_OBJECT

private Q_SLOTS:
    void threeJackpots_takeTurns()
    {
        Road road({.switches = {"account.setLevel=100"}});
        const auto &games = road.get<GamesManager>().games();
        const auto game = std::ranges::find_if(games, [](const Game &game) { return game.jackpots.size() == 3; });
        QVERIFY(game != games.end());
        road.play(game->slug);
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

HOUSE_TEST(GameStripTest)
#include "tst_gamestrip.moc"
