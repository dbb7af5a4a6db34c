#include "sandbox/server.h"

namespace Backend::PenthousePart {

constexpr auto event = "penthouse-nights";
constexpr auto channel = "suite_user_penthouse-party";
constexpr int spins = 20;

struct Lift {
    int floor = 1;
    int used = 0;
    qint64 won = 0;
    bool waits = false; // the target is won, and the player has not chosen
    SAVED_AS("penthouse", floor, used, won, waits)

    qint64 doubled(qint64 chips, int steps = 0) const { return chips << std::min(floor - 1 + steps, 30); }
    qint64 target() const { return doubled(10'000); }
    qint64 reward(int steps = 0) const { return doubled(2'000, steps); }
    int progress() const { return int(std::min<qint64>(100, won * 100 / target())); }
};

Members floorOf(const Lift &lift)
{
    return {{"level", lift.floor},          {"spinBase", spins},
            {"spinCurrent", lift.used},     {"winTarget", lift.target()},
            {"rewardChips", lift.reward()}, {"nextRewardChips", lift.reward(1)},
            {"winCurrent", lift.won},       {"progress", lift.progress()}};
}

/// A won floor waits for the player, however much he plays meanwhile.
void count(Server &server, Player &player, int used, qint64 win)
{
    auto &lift = player.state<Lift>();
    if (lift.waits || !server.events.isRunning(event))
        return;
    lift.used += used;
    lift.won += win;
    lift.waits = lift.won >= lift.target();
    if (lift.waits || lift.used < spins) {
        Members news{{"status", lift.waits ? "next-level-play-request" : "progress"},
                     {"spinCurrent", lift.used},
                     {"winCurrent", lift.won},
                     {"progress", lift.progress()}};
        if (lift.waits)
            news.emplaceBack("nextRewardChips", lift.reward(1));
        server.push(player, channel, Json::object(news));
        return;
    }
    const int failed = std::exchange(lift, {}).floor;
    auto news = floorOf(lift);
    news.emplaceBack("status", "level-failed");
    news.emplaceBack("failedLevel", failed);
    server.push(player, channel, Json::object(news));
}

Lift &wonFloor(Player &player)
{
    auto &lift = player.state<Lift>();
    if (!lift.waits)
        throw Refusal{40, "This floor isn't won"};
    return lift;
}

} // namespace Backend::PenthousePart

void Backend::Features::penthouse(Server &server)
{
    using namespace PenthousePart;
    server.events.addFeature("penthouseparty", 5, 8);
    server.events.add({.slug = event, .type = "penthouse-party", .ended = [](Player &player) {
                           if (!player.state<Lift>().waits) // a prize can still be collected in the next run
                               player.state<Lift>() = {};
                       }});
    server.answer("penthouse-party/userData", [](Player &player, const Json &) {
        const auto &lift = player.state<Lift>();
        auto state = floorOf(lift);
        state.emplaceBack("status", lift.waits ? "next-level-play-request" : "progress");
        return inData(state);
    });
    server.answer("penthouse-party/playOn", [](Player &player, const Json &) {
        auto &lift = wonFloor(player);
        lift = {.floor = lift.floor + 1};
        return inData(floorOf(lift));
    });
    server.answer("penthouse-party/collect", [&](Player &player, const Json &) {
        auto &lift = wonFloor(player);
        const auto reward = std::exchange(lift, {}).reward();
        server.grant(player, {{"chips", reward}});
        return inData(floorOf(lift));
    });
    server.onRound([&](Player &player, const Round &round) { count(server, player, 1, round.win); });
    server.button("penthouse.win", "Win the floor",
                  [&](Player &player) { count(server, player, 1, player.state<Lift>().target()); });
    server.button("penthouse.fail", "Fail the floor", [&](Player &player) {
        player.state<Lift>().waits = false;
        player.state<Lift>().won = 0;
        count(server, player, spins, 0);
    });
    server.choice("penthouse.floor", "Go to floor", {"5", "2", "1"}, [&](Player &player, const QString &floor) {
        player.state<Lift>() = {.floor = std::max(1, floor.toInt())};
        count(server, player, 0, 0);
    });
}
