#include "sandbox/server.h"

using namespace std::chrono_literals;

namespace Backend::DropSlotPart {

constexpr auto event = "drop-slot";
const Name eventSlot = "honey-heist";

struct Drop {
    QString id;
    QString game;
    qint64 bet = 0;
    Rewards rewards; // one, or none
    bool collected = false;
    SAVED(id, game, bet, rewards, collected)

    Json toJson() const
    {
        return Json::object({{"id", id},
                             {"status", collected ? "collected" : "collectable"},
                             {"bet_size", QString::number(bet)},
                             {"slot_slug", game},
                             {"reward", rewards.isEmpty() ? Json(nullptr) : rewards.first().toJson()}});
    }
};

struct Drops {
    QList<Drop> all;
    int count = 0;
    SAVED_AS("drop slots", all, count)
};

void drop(Server &server, Player &player, qint64 bet, const Rewards &rewards)
{
    auto &drops = player.state<Drops>();
    const Drop fresh{
        .id = QStringLiteral("drop-%1").arg(++drops.count), .game = eventSlot, .bet = bet, .rewards = rewards};
    drops.all += fresh;
    server.push(player, "suite_user_drop-slot-win", fresh.toJson());
}

Rewards prize(Server &server, qint64 bet)
{
    switch (server.dice.weighted({60, 30, 10})) {
    case 0:
        return {{"chips", bet * 10 * server.dice.between(1, 8)}};
    case 1:
        return {{"joker", server.dice.between(1, 4)}};
    default:
        return {Reward::freeSpins(5, "honey-heist", 1000)};
    }
}

} // namespace Backend::DropSlotPart

void Backend::Features::dropslot(Server &server)
{
    using namespace DropSlotPart;
    server.events.add({.slug = event,
                       .type = "drop-slot",
                       .runs = 48h,
                       .outputData = [](Player &) { return Json::object({{"slot", eventSlot}}); },
                       .ended = [](Player &player) { // what fell and wasn't collected waits for him
                           player.state<Drops>().all.removeIf([](const Drop &drop) { return drop.collected; });
                       }});
    server.answer("drop-slot/get/all", [](Player &player, const Json &) {
        const auto drops = arrayOf(player.state<Drops>().all, [](const Drop &drop) { return drop.toJson(); });
        return inData({{"dropSlots", drops}, {"eventSlots", QStringList(eventSlot)}});
    });
    server.answer("drop-slot/collect", [&](Player &player, const Json &request) {
        auto &all = player.state<Drops>().all;
        const auto drop = std::ranges::find(all, request["dropSlotId"].toText(), &Drop::id);
        if (drop == all.end() || drop->collected || server.switches.isOn("drop-slot.refuse"))
            throw Refusal{40, "There is no such drop"};
        drop->collected = true;
        const auto collected = *drop;
        server.grant(player, collected.rewards);
        return Json::object({{"data", collected.toJson()}});
    });
    server.onRound([&](Player &player, const Round &round) {
        if (server.events.isRunning(event) && round.game == eventSlot && server.dice.oneIn(25))
            drop(server, player, round.bet, prize(server, round.bet));
    });
    server.switches.toggle("drop-slot.refuse", "Refuse to pay", false);
    server.choice("drop-slot.drop", "Drop a bag", {"one", "three", "one without a reward"},
                  [&](Player &player, const QString &what) {
                      for (int i = 0; i < (what == u"three" ? 3 : 1); ++i)
                          drop(server, player, 1000,
                               what == u"one without a reward" ? Rewards() : Rewards{{"joker", i + 2}});
                  });
}
