#include "sandbox/server.h"

#include <QTimer>

namespace Backend::SpinBotPart {

constexpr auto channel = "_user_idle-slot";
constexpr auto game = "moon-owl";

struct Wins {
    qint64 legendary = 0;
    qint64 mega = 0;
    qint64 big = 0;
    qint64 normal = 0;
    SAVED(legendary, mega, big, normal)
};

struct Run {
    bool active = false;
    qint64 bet = 0;
    qint64 won = 0;
    qint64 spins = 0;
    qint64 left = 0;
    qint64 wallet = -1; // it ends when the balance has fallen to this
    qint64 played = 0; // until then, on the backend's clock
    bool boosters = false; // may be used
    Wins wins;
    SAVED_AS("spin bot", active, bet, won, spins, left, wallet, played, boosters, wins)
};

/// While it plays a round.
struct Turn {
    bool plays = false;
    bool boostersRest = false;
};

Json toJson(const Wins &wins)
{
    return Json::object(
        {{"legendary", wins.legendary}, {"mega", wins.mega}, {"big", wins.big}, {"normal", wins.normal}});
}

Json statusOf(const Run &run)
{
    return Json::object({{"id", "run"},
                         {"status", run.active ? "active" : "stopped"},
                         {"bet", run.bet},
                         {"chipsWon", run.won},
                         {"spins", run.spins},
                         {"spinsRemaining", run.left}});
}

Json statsOf(const Run &run)
{
    return Json::object({{"won", run.won}, {"spins", run.spins}, {"wins", toJson(run.wins)}});
}

void tell(Server &server, const Player &player, const Run &run)
{
    server.push(player, channel,
                Json::object({{"event", "stats"},
                              {"data",
                               Json::object({{"won", run.won},
                                             {"spins", run.spins},
                                             {"status", run.active ? "active" : "stopped"},
                                             {"wins", toJson(run.wins)},
                                             {"spinsRemaining", run.left}})}}));
}

bool goesOn(const Player &player, const Run &run)
{
    return run.left > 0 && run.bet <= player.chips && player.chips > run.wallet;
}

void playOne(Server &server, Player &player, Run &run)
{
    auto &turn = server.shared<Turn>();
    turn = {.plays = true, .boostersRest = !run.boosters};
    const auto end = qScopeGuard([&turn] { turn = {}; });
    const auto win = server.playRound(player, game, run.bet).win;
    ++run.spins;
    --run.left;
    run.won += win;
    const auto factor = win / run.bet;
    if (win > 0)
        ++(factor >= 15       ? run.wins.legendary
               : factor >= 10 ? run.wins.mega
               : factor >= 5  ? run.wins.big
                              : run.wins.normal);
}

/// A round for each second that has passed, also for those that the player was away.
void catchUp(Server &server, Player &player)
{
    auto &run = player.state<Run>();
    if (!run.active || run.played >= server.clock.now())
        return;
    while (run.played < server.clock.now() && goesOn(player, run)) {
        ++run.played;
        playOne(server, player, run);
    }
    run.active = goesOn(player, run);
    tell(server, player, run);
}

} // namespace Backend::SpinBotPart

void Backend::Features::spinbot(Server &server)
{
    using namespace SpinBotPart;
    server.events.addFeature("idle-slot", 5, 10);
    server.provide("boosters rest", [&](Player &, const Json &) { return Json(server.shared<Turn>().boostersRest); });
    server.provide("bot plays", [&](Player &, const Json &) { return Json(server.shared<Turn>().plays); });
    server.answer("idleslot/config", [](Player &, const Json &) {
        return inData({{"bets", Json::array({100, 500, 1'000, 5'000, 10'000, 50'000, 100'000})},
                       {"defaultBet", 1'000},
                       {"spins", Json::array({10, 25, 50, 100, 250, 500})},
                       {"defaultSpin", 50}});
    });
    server.answer("idleslot/get", [&](Player &player, const Json &) {
        catchUp(server, player);
        const auto &run = player.state<Run>();
        Members state{{"stats", statsOf(run)}};
        if (run.active)
            state.emplaceBack("slot", statusOf(run));
        return inData(state);
    });
    server.answer("idleslot/start", [&](Player &player, const Json &request) {
        auto &run = player.state<Run>();
        const auto bet = request["bet"].toInteger(), spins = request["spins"].toInteger(100);
        if (run.active)
            throw Refusal{41, "The bot is playing already"};
        if (bet <= 0 || spins <= 0)
            throw Refusal{42, "The bot can't play that"};
        if (bet > player.chips)
            throw Refusal{20, "Not enough chips"};
        run = {.active = true,
               .bet = bet,
               .left = spins,
               .wallet = request["wallet"].toInteger(-1),
               .played = server.clock.now(),
               .boosters = request["useBoosters"].toBool()};
        return Json::object({{"data", statusOf(run)}});
    });
    server.answer("idleslot/stop", [&](Player &player, const Json &) {
        catchUp(server, player);
        auto &run = player.state<Run>();
        run.active = false;
        return Json::object({{"data", statusOf(run)}});
    });
    server.answer("idleslot/stats",
                  [](Player &player, const Json &) { return Json::object({{"data", statsOf(player.state<Run>())}}); });
    server.switches.toggle("spinbot.busy", "Twenty messages a second", false);
    server.everySecond([&](Player &player) {
        catchUp(server, player);
        if (!player.state<Run>().active || !server.switches.isOn("spinbot.busy"))
            return;
        for (int more = 1; more < 20; ++more) {
            QTimer::singleShot(50 * more, &server, [&server, id = player.id] {
                if (auto *player = server.players.byId(id)) {
                    auto &run = player->state<Run>();
                    run.won += run.bet;
                    tell(server, *player, run);
                }
            });
        }
    });
    server.button("spinbot.win", "The next win is legendary", [&](Player &player) {
        auto &run = player.state<Run>();
        if (!run.active || !goesOn(player, run))
            return;
        const auto before = server.switches.value("play.round");
        server.switches.turn("play.round", "great win");
        playOne(server, player, run);
        server.switches.turn("play.round", before);
        run.active = goesOn(player, run);
        tell(server, player, run);
    });
    server.button("spinbot.end", "End the run", [&](Player &player) {
        auto &run = player.state<Run>();
        run.active = false;
        tell(server, player, run);
    });
}
