#include "sandbox/server.h"

namespace Backend::GoldenSlotPart {

constexpr int tier = 299;
constexpr int boughtDays = 7;
constexpr int givenDays = 3;

struct Times {
    qint64 started = 0;
    qint64 expired = 0;
    SAVED(started, expired)

    Json toJson() const { return Json::object({{"started", started}, {"expired", expired}}); }
};

struct Golden {
    QMap<QString, Times> games;
    QList<qint64> freeDays; // of each free item
    SAVED_AS("golden slots", games, freeDays)
};

Times makeGolden(const Server &server, Player &player, const QString &game, qint64 days)
{
    return player.state<Golden>().games[game] = {server.clock.now(), server.clock.in(std::chrono::days(days))};
}

/// A reward of so many days makes its game golden at once. Without a game the player chooses one later.
void book(Server &server, Player &player, const Reward &reward)
{
    const auto game = reward.more["slug"].toText(reward.more["data"].toText());
    if (game.isEmpty()) {
        player.state<Golden>().freeDays += reward.amount;
        return;
    }
    const auto booked = Json::object({{game.toUtf8(), makeGolden(server, player, game, reward.amount).toJson()}});
    server.push(player, "suite_user_user-golden-slots", Json::object({{"booked", booked}}));
}

Json stateOf(const Server &server, const Golden &golden)
{
    Members running;
    for (const auto &[game, times] : golden.games.asKeyValueRange()) {
        if (times.expired > server.clock.now())
            running.emplaceBack(game.toUtf8(), times.toJson());
    }
    return inData({{"slots", Json::object(running)},
                   {"amount", 1},
                   {"unlockedDays", boughtDays},
                   {"mobilePriceId", tier},
                   {"freeUnlockItemAmount", golden.freeDays.size()},
                   {"currentFreeUnlockItem", Json::object({{"durationDays", golden.freeDays.value(0, givenDays)}})}});
}

} // namespace Backend::GoldenSlotPart

void Backend::Features::goldenslot(Server &server)
{
    using namespace GoldenSlotPart;
    server.events.addFeature("golden-slot", 5, 10);
    server.answer("golden-slots/get",
                  [&](Player &player, const Json &) { return stateOf(server, player.state<Golden>()); });
    server.answer("golden-slots/buy", [&](Player &player, const Json &request) {
        const auto days = Reward{"goldenslot", boughtDays}.with("slug", request["slotSlug"]);
        return inData({{"shoppingCartId", server.till.cart(player, {.tier = tier, .goods = {days}})}});
    });
    server.answer("golden-slots/useItem", [&](Player &player, const Json &request) {
        auto &golden = player.state<Golden>();
        if (golden.freeDays.isEmpty())
            throw Refusal{40, "There is no free item"};
        makeGolden(server, player, request["slotSlug"].toText(), golden.freeDays.takeFirst());
        return Json();
    });

    server.book("goldenslot", [&](Player &player, const Reward &reward) { book(server, player, reward); });
    server.provide("is golden", [&](Player &player, const Json &game) {
        return player.state<Golden>().games.value(game.toText()).expired > server.clock.now();
    });

    server.button("golden-slot.item", "Give an item that makes a game golden",
                  [&](Player &player) { server.grant(player, {{"goldenslot", givenDays}}); });
    server.button("golden-slot.push", "Make Honey Heist golden at once", [&](Player &player) {
        server.grant(player, {Reward{"goldenslot", givenDays}.with("slug", "honey-heist")});
    });
}
