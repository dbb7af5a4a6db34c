#include "app/player/userdata.h"
#include "framework/features/places.h"
#include "framework/games/gamesmanager.h"
#include "framework/scenes/basescenes.h"
#include "framework/scenes/scenesmanager.h"
#include "tests/housetest.h"
#include "tests/support/road.h"

using namespace Qt::StringLiterals;

/// What lies around the page of a game.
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

    void sameGameAnew_countsTheBetThatItOpensWith()
    {
        Road road;
        const auto &base = road.get<BaseScenes>();
        road.get<BaseScenes>().goToPlayScene(u"moon-owl"_s, 1'000'000);
        road.waitUntil("the game is there", [&] { return base.state() == BaseScenes::State::Playing; });
        road.play("moon-owl"); // without a bet
        road.see("jackpot.minbet");
    }

    void pageThatComesBack_asksForTheBetLastPlayed()
    {
        Road road;
        const auto &base = road.get<BaseScenes>();
        road.get<BaseScenes>().goToPlayScene(u"moon-owl"_s, 2000);
        const auto isPlaying = [&] { return base.state() == BaseScenes::State::Playing; };
        road.waitUntil("the game is there", isPlaying);
        road.turn("play.bet=500");
        road.turn("play.rounds=1");
        road.waitUntil("the round has come", [&] { return road.get<GamesManager>().betSize() == 500; });
        Q_EMIT road.get<UserData>().localeChanged();
        road.waitUntil("the page is asked for", [&] { return road.requests("play") == 2; });
        QVERIFY(road.requestsWithBodies("play").last().contains(u"\"minBet\":500,"_s));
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

    /// A page hands on the keys that it has no use for a moment after the press.
    void backKeyOfThePage_comesTooLateOncePopupsAreOpen()
    {
        Road road;
        road.play("moon-owl");
        const auto press = [&] {
            QKeyEvent key(QEvent::KeyPress, Qt::Key_Escape, Qt::NoModifier);
            QCoreApplication::sendEvent(road.get<ScenesManager>().scene(u"play/scenes/play"_s), &key);
            return road.get<BaseScenes>().state();
        };
        road.open("confirmation/confirmation", R"({"layout":{"description":"Well?","confirm":"Yes"}})");
        QCOMPARE(press(), BaseScenes::State::Playing);
        road.tap("Yes");
        road.waitUntil("the popup has gone", [&] { return !road.get<ScenesManager>().isPopUpVisible(); });
        QCOMPARE(press(), BaseScenes::State::Returning);
    }
};

HOUSE_TEST(GameStripTest)
#include "tst_gamestrip.moc"
