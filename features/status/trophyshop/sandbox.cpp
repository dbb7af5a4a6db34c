#include "sandbox/server.h"

using namespace Qt::StringLiterals;

namespace Backend::TrophyPart {

constexpr qint64 assortmentLasts = 3 * Clock::secondsADay;

struct Cabinet {
    qint64 trophies = 600;
    qint64 gems = 0;
    qint64 ahead = 0; // seconds by which this player's assortments end earlier
    qint64 boughtIn = 0; // the number of the assortment
    QMap<QString, int> bought; // by item
    SAVED_AS("premiumshop", trophies, gems, ahead, boughtIn, bought)
};

struct Ware {
    Reward reward;
    qint64 price = 0;
    int maximum = 0;
    Name description;
    int id = 0;
};

Reward booster(const Name &type, const char *multiplier, qint64 spins)
{
    return Reward{type, spins}.with("multiplier", multiplier);
}

qint64 assortmentNumber(const Server &server, Player &player)
{
    return (server.clock.now() + player.state<Cabinet>().ahead) / assortmentLasts;
}

qint64 assortmentEnd(const Server &server, Player &player)
{
    return (assortmentNumber(server, player) + 1) * assortmentLasts - player.state<Cabinet>().ahead;
}

/// Eight that are always there, and four that change.
QList<Ware> waresOf(Server &server, Player &player)
{
    QList<Ware> wares{
        {{"chips", 250'000}, 400, 0, "A fine pile of chips, straight into your wallet."},
        {{"joker", 5}, 120, 3, "Five jokers, for boosters and second chances."},
        {{"chips", 50'000}, 100, 0, "A handful of chips for the next few spins."},
        {booster("xp-booster", "3", 40), 150, 1, "Three times the experience, for 40 spins."},
        {booster("piggy-bank-booster", "2", 60), 180, 2, "Your piggy bank fills twice as fast, for 60 spins."},
        {{"goldenslot", 3}, 550, 1, "Turns a game of your choice golden for three days."},
        {{"chips", 1'500'000}, 1800, 0, "A mountain of chips for a true champion."},
        {booster("jackpot-booster", "5", 25), 900, 2, "Five times the chance of a jackpot, for 25 spins."}};
    const QList<Ware> changing{
        {{"joker", 25}, 520, 2, "A whole hand of jokers."},
        {{"joker", 60}, 1100, 1, "Jokers enough for a long night."},
        {{"sticker-pack", 1, "tier-3"}, 320, 5, "A pack with at least one sticker of three stars."},
        {booster("clubs-level-booster", "2", 100), 260, 0, "Twice the points for your club, for 100 spins."},
        {booster("fish-n-chips-booster", "2", 50), 220, 3, "Twice the bait, for 50 spins."},
        {booster("symbols-booster", "2", 80), 340, 0, "Twice the chance of cards, for 80 spins."},
        {booster("personal-jackpot-booster", "3", 50), 700, 2, "Your own jackpot grows three times as fast."}};
    const auto number = assortmentNumber(server, player);
    const int more = server.switches.isOn("premiumshop.many") ? 16 : 4;
    for (int i = 0; i < more; ++i)
        wares += changing[(number * 3 + i) % changing.size()];

    int id = int(number % 10'000) * 100;
    for (auto &ware : wares) {
        ware.id = ++id;
        const auto bookable = server.bookable({ware.reward}, ware.price * 600).first();
        if (bookable.type != ware.reward.type)
            ware.description = "Chips for your wallet.";
        ware.reward = bookable;
    }
    if (auto &cabinet = player.state<Cabinet>(); std::exchange(cabinet.boughtIn, number) != number)
        cabinet.bought.clear();
    return wares;
}

Json itemOf(const Ware &ware, const Cabinet &cabinet)
{
    return Json::object({{"Id", ware.id},
                         {"Title", ware.reward.type},
                         {"Description", ware.description},
                         {"Prize", ware.price},
                         {"Rewards", toJson({ware.reward})},
                         {"maximum", ware.maximum},
                         {"bought", cabinet.bought.value(QString::number(ware.id))}});
}

Json::Member walletOf(Player &player)
{
    const auto &cabinet = player.state<Cabinet>();
    const auto gems = Json::object({{"currency", "achievement-gems"}, {"amount", cabinet.gems}});
    return {"wallet",
            Json::object({{"userId", player.id}, {"amount", cabinet.trophies}, {"currencies", Json::array({gems})}})};
}

Json inPayload(const Members &members)
{
    return Json::object({{"payload", Json::object(members)}});
}

Json bookItem(Server &server, Player &player, const Json &request)
{
    const auto wares = waresOf(server, player);
    const auto ware = std::ranges::find(wares, request["itemId"].toInteger(), &Ware::id);
    if (ware == wares.end())
        throw Refusal{40, "This assortment has ended"};
    auto &cabinet = player.state<Cabinet>();
    auto &bought = cabinet.bought[QString::number(ware->id)];
    if (ware->maximum > 0 && bought >= ware->maximum)
        throw Refusal{41, "Sold out"};
    if (ware->price > cabinet.trophies)
        throw Refusal{42, "Not enough trophies"};
    ++bought;
    cabinet.trophies -= ware->price;
    server.grant(player, {ware->reward});
    return inPayload({{"boughtItem", itemOf(*ware, cabinet)}, walletOf(player)});
}

} // namespace Backend::TrophyPart

void Backend::Features::trophyshop(Server &server)
{
    using namespace TrophyPart;
    server.events.addFeature("premiumshop", 5, 5);
    server.answer("premiumshop/userinit", [](Player &player, const Json &) { return inPayload({walletOf(player)}); });
    server.answer("premiumshop/items", [&](Player &player, const Json &) {
        const auto items
            = arrayOf(waresOf(server, player), [&](const Ware &ware) { return itemOf(ware, player.state<Cabinet>()); });
        return inPayload({{"items", items}, {"compositionEnd", assortmentEnd(server, player) * 1000}});
    });
    server.answer("premiumshop/bookItem",
                  [&](Player &player, const Json &request) { return bookItem(server, player, request); });

    const auto pushWallet
        = [&server](Player &player) { server.push(player, "_user_premiumshop", Json::object({walletOf(player)})); };
    for (const auto &kind : Names{"premiumshopcurrency", "secondarycurrency", "achievement-gems"}) {
        const auto balance = kind == u"achievement-gems" ? &Cabinet::gems : &Cabinet::trophies;
        server.book(kind, [=](Player &player, const Reward &reward) {
            player.state<Cabinet>().*balance += reward.amount;
            pushWallet(player);
        });
    }
    server.provide("trophy wallet", [](Player &player, const Json &) { return walletOf(player).second; });

    server
        .choice("premiumshop.trophies", "Trophies", {"600", "0", "12345"},
                [=](Player &player, const QString &amount) {
                    player.state<Cabinet>().trophies = std::max(0LL, amount.toLongLong());
                    pushWallet(player);
                })
        .free
        = true;
    server.button("premiumshop.end", "The assortment ends in 20 s", [&](Player &player) {
        player.state<Cabinet>().ahead += assortmentEnd(server, player) - server.clock.now() - 20;
    });
    server.switches.toggle(
        "premiumshop.bar", "Its icon comes first in the bar, from the next start", false,
        [&](bool on) { server.contents.set("features/premiumshop/slot-lobby-priority", on ? -50 : -1); });
    server.switches.toggle("premiumshop.many", "Twice as many items", false);
}
