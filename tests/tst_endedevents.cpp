#include "tests/housetest.h"
#include "tests/support/roadfile.h"

using namespace Qt::StringLiterals;

namespace {

struct Prize {
    const char *event;
    const char *way; // steps to what the player has won or staked
    const char *end; // and those that take it
    const char *request = nullptr; // that goes out for it
};

const Prize prizes[]{
    {"highroller-duel",
     "with highroller.status=on, with account.chips=2000000, play moon-owl, tap highrollerduel.title, "
     "tap Stake 50 000, turn duel.match, see place 1, turn duel.win, scene highrollerduel/scenes/winscene",
     "tap highrollerduel.collect, see Chips 2 050 000"},
    {"suitcases",
     "with suitcases.all, open richspoils/scenes/gamescene, turn suitcases.jump=offer, see richspoils.take",
     "tap richspoils.take, tap richspoils.claim, closed richspoils/scenes/gamescene", "cashcase/claim"},
    {"treasure-quest",
     "with treasurequest.roll=gift and chest, open treasurequest/scenes/gamescene, tap treasurequest.roll, "
     "scene treasurequest/scenes/rewardlayer",
     "tap treasurequest.collect, scene treasurequest/scenes/finalrewardlayer, tap treasurequest.collect, "
     "closed treasurequest/scenes/finalrewardlayer",
     "board-game2/game/collect"},
    {"treasure-quest", // ends while the throw is under way
     "with treasurequest.roll=chest, open treasurequest/scenes/gamescene, see Field 0, settle, hurry, "
     "script board-game2/game/dice/roll | {\"delayMs\":3000}, tap treasurequest.roll, watch 300",
     "scene treasurequest/scenes/finalrewardlayer, tap treasurequest.collect, "
     "closed treasurequest/scenes/finalrewardlayer",
     "board-game2/game/collect"},
    {"bingo-nights", "with bingo.finish, open blitzbingo/scenes/bingo, see blitzbingo.won", "tap blitzbingo.collect",
     "bingo2/game/collect"},
    {"beetle-tomb", "open zudezuziv/scenes/zudezuziv, tap zudezuziv.risk_play, tap zudezuziv.confirm_bet, tap Place 3",
     "tap Place 5, tap Place 8, tap zudezuziv.drop, tap zudezuziv.continue", "pegdrop/playRiskMode"},
    {"fish-n-chips",
     "with fishing.waiting, with event.slot-race=off, play moon-owl, tap fishnchips.title, tap fishnchips.collect, "
     "scene fishnchips/scenes/collectscene",
     "tap fishnchips.show_rewards, tap fishnchips.collect, see fishnchips.back_to_sea",
     "fish-n-chips/game/rewards/collect"},
    {"penthouse-nights",
     "play moon-owl, tap penthouseparty.title, see 20 spins to go, turn penthouse.win, see penthouseparty.next_floor",
     "tap penthouseparty.collect, gone penthouseparty.next_floor", "penthouse-party/collect"},
    {"tear-off-calendar",
     "with event.tear-off-calendar=on, play moon-owl, scroll Tear-off calendar*, tap Tear-off calendar*, "
     "tap Collect day 5, scene pluscalendardefault/scenes/collectrewardscene",
     "tap Collect, closed pluscalendardefault/scenes/collectrewardscene", "plus-calendar/calendar/reward/collect"},
    {"plus-calendar2-reef",
     "tap Events, scroll Coral calendar*, tap Coral calendar*, tap Collect day 8, "
     "scene pluscalendar2/scenes/collectrewardscene",
     "tap Great!, closed pluscalendar2/scenes/collectrewardscene"},
    {"pot-wheel",
     "with event.pot-wheel=on, with potwheel.alone=on, with potwheel.draw=won, play moon-owl, tap bet-roulette.title, "
     "scene betroulette/scenes/helpscene, back, tap bet-roulette.start, tap bet-roulette.bet, see Players: 1/20",
     "turn potwheel.countdown, see bet-roulette.you_won_pot"},
    {"personal-jackpots-leaderboard", "with event.personal-jackpots-leaderboard=on, settle",
     "turn jackpotleague.end=3, see Place 3, tap personaljackpotleague.collect", "league2/leaderboard/reward/collect"},
};

struct WayIn {
    const char *event;
    const char *steps; // to what leads into the event, or belongs to it alone
    const char *scene = nullptr; // that closes with it
};

const WayIn waysIn[]{
    {"fish-n-chips", "play moon-owl, tap fishnchips.title, settle"}, // its panel
    {"biggest-winner2", "tap Events, scroll Chip ladder*, tap Chip ladder*", "play/scenes/beside"},
    {"biggest-winner2", "open chipolymp/scenes/leaderboard_layer", "chipolymp/scenes/leaderboard_layer"},
    {"derby", "open derby/scenes/helpscene", "derby/scenes/helpscene"},
    {"fossil-dig", "open dinodigger/scenes/infolayer", "dinodigger/scenes/infolayer"},
    {"penthouse-nights", "open penthouseparty/scenes/infolayer", "penthouseparty/scenes/infolayer"},
    {"personal-jackpots-leaderboard",
     "with event.personal-jackpots-leaderboard=on, open personaljackpotleague/scenes/info",
     "personaljackpotleague/scenes/info"},
    {"community-event", "open communityevent/scenes/mainscene", "communityevent/scenes/mainscene"},
    {"world-cup", "with event.world-cup=on, open worldcup/scenes/mainscene", "worldcup/scenes/mainscene"},
    {"christmas-raffle", "with event.christmas-raffle=on, tap Events, scroll Christmas raffle*, tap Christmas raffle*",
     "xmaslottery/scenes/mainscene"},
};

} // namespace

/// An event ends while something of the player's lies in it.
class EndedEventsTest : public QObject
{
    Q_OBJECT

    static RoadFile road(const char *steps) { return {QString::fromUtf8(steps).split(u", "_s), u"" __FILE__ ""_s}; }

private Q_SLOTS:
    void whatIsWonOrStaked_staysUntilItIsTaken_data()
    {
        QTest::addColumn<int>("row");
        for (int row = 0; row < int(std::size(prizes)); ++row)
            QTest::newRow(prizes[row].event) << row;
    }
    void whatIsWonOrStaked_staysUntilItIsTaken()
    {
        QFETCH(const int, row);
        const auto &[event, way, end, request] = prizes[row];
        Road player(road(way).options());
        road(way).walk(player);
        player.turn(u"event.%1=off"_s.arg(QLatin1StringView(event)));
        player.settle();
        road(end).walk(player);
        if (request)
            QCOMPARE(player.requests(request), 1);
    }

    void whatLeadsIntoAnEvent_closesWithIt_andSaysWhy_data()
    {
        QTest::addColumn<int>("row");
        for (int row = 0; row < int(std::size(waysIn)); ++row)
            QTest::addRow("%s, %s", waysIn[row].event, waysIn[row].scene ? waysIn[row].scene : "its panel") << row;
    }
    void whatLeadsIntoAnEvent_closesWithIt_andSaysWhy()
    {
        QFETCH(const int, row);
        const auto &[event, steps, scene] = waysIn[row];
        Road player(road(steps).options());
        road(steps).walk(player);
        if (scene)
            player.waitForScene(scene);
        player.turn(u"event.%1=off"_s.arg(QLatin1StringView(event)));
        player.see("div.event_over");
        if (scene)
            player.waitForClosed(scene);
    }
};

HOUSE_TEST(EndedEventsTest)
#include "tst_endedevents.moc"
