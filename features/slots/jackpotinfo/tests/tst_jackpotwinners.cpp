#include "framework/games/gamesmanager.h"
#include "tests/housetest.h"
#include "tests/support/road.h"

using namespace Qt::StringLiterals;

class JackpotWinnersTest : public QObject
{
    Q_OBJECT

private Q_SLOTS:
    void signOfThreeJackpots_leadsToAllOfThem()
    {
        Road road({.switches = {"account.setLevel=100"}});
        const auto &games = road.get<GamesManager>().games();
        const auto game = std::ranges::find_if(games, [](const Game &game) { return game.jackpots.size() == 3; });
        QVERIFY(game != games.end());
        road.play(game->slug);
        road.tap("jackpotinfo.title");
        road.waitForScene("jackpotinfo/scenes/jackpotinfo");
        for (const auto *name : {"jackpot.mega", "jackpot.super", "jackpot.turbo", "jackpotinfo.last"})
            road.see(name);
        road.picture("three");
    }

    void ownWin_standsFirstAmongTheWinners()
    {
        Road road;
        road.turn("jackpot-wheel.win=jumbo");
        road.waitForScene("jackpotwheel/jumbo/scenes/jumbojackpotwheel");
        road.tap("jackpotwheel.collect");
        road.waitForClosed("jackpotwheel/jumbo/scenes/jumbojackpotwheel");
        const auto &games = road.get<GamesManager>().games();
        const auto game = std::ranges::find_if(games, [](const Game &game) {
            return game.jackpots.size() == 1 && game.jackpots.first().type == u"jumbo";
        });
        road.open("jackpotinfo/scenes/jackpotinfo", uR"({"game":"%1"})"_s.arg(game->slug));
        road.see("jackpotinfo.last");
    }
};

HOUSE_TEST(JackpotWinnersTest)
#include "tst_jackpotwinners.moc"
