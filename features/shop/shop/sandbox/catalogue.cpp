#include "sandbox/games/catalogue.h"
#include "sandbox/texts.h"

#include "shelves.h"

using namespace Qt::StringLiterals;

namespace Backend::ShopPart {

namespace {

enum View { Small = 1, Medium = 2, Big = 4 };

struct Pack {
    Name id;
    View view = Small;
    int tier = 0;
    Rewards goods; // the main one first
    Members more = {};
};

Reward levelBooster(qint64 spins)
{
    return Reward{"xp-booster", spins}.with("multiplier", "2");
}

QList<Pack> hotDeals()
{
    return {{"special-offer-1",
             Big,
             999,
             {bought("chips", 999, 200), {"jackpotJoker", 60}, {"goldenslot", 3}, freeSpins(20, "moon-owl", 5000)},
             {{"subType", "offer"}, {"wasAmount", plainAmount(u"chips"_s, 999)}}},
            {"weekend-chips", Small, 299, {bought("chips", 299, 100), {"jackpotJoker", 5}}, {{"isNew", true}}},
            {"joker-offer",
             Medium,
             499,
             {bought("jackpotJoker", 499, 100), {"goldenslot", 3}},
             {{"subType", "offer"},
              {"wasAmount", plainAmount(u"jackpotJoker"_s, 499)},
              {"iconSlug", "mask"},
              {"bgSlug", "carnival"}}},
            {"treasure-trove",
             Big,
             4999,
             {bought("chips", 4999, 200),
              {"jackpotJoker", 150},
              {"goldenslot", 3},
              levelBooster(100),
              freeSpins(25, "moon-owl", 10'000),
              freeSpins(15, "honey-heist", 20'000),
              {"loyaltyPoints", 2'500},
              {"fortunas-wheel-token", 2, "r2"},
              {"sticker-pack", 1, "tier-3"},
              Reward{"piggy-bank-booster", 40}.with("multiplier", "2")},
             {{"subType", "offer"}, {"bestOffer", true}, {"iconSlug", "money-bag"}, {"bgSlug", "emerald"}}},
            {"hot-deal",
             Medium,
             199,
             {bought("chips", 199, 100)},
             {{"subType", "offer"}, {"isOfferLayer", true}, {"bgSlug", "party"}}}};
}

QList<Pack> chipPacks()
{
    return {{"chips-6", Small, 7999, {bought("chips", 7999), {"jackpotJoker", 40}}, {{"bestOffer", true}}},
            {"chips-3", Small, 999, {bought("chips", 999)}, {{"mostPopular", true}}},
            {"chips-5", Small, 3999, {bought("chips", 3999)}},
            {"chips-2", Small, 499, {bought("chips", 499)}},
            {"chips-4", Small, 1999, {bought("chips", 1999)}},
            {"chips-1", Small, 199, {bought("chips", 199)}}};
}

QList<Pack> jokerPacks()
{
    return {{"jokers-4",
             Medium,
             1999,
             {bought("jackpotJoker", 1999, 20), {"chips", 1'000'000}, {"goldenslot", 3}, levelBooster(30)},
             {{"wasAmount", plainAmount(u"jackpotJoker"_s, 1999)}, {"bestOffer", true}}},
            {"jokers-3", Small, 999, {bought("jackpotJoker", 999)}, {{"mostPopular", true}}},
            {"jokers-2", Small, 499, {bought("jackpotJoker", 499)}},
            {"jokers-1", Small, 199, {bought("jackpotJoker", 199)}}};
}

QList<Pack> spinsPacks()
{
    return {{"spins-3", Medium, 999, {freeSpins(100, "moon-owl", 50'000), {"jackpotJoker", 10}}, {{"isNew", true}}},
            {"spins-2", Medium, 499, {freeSpins(50, "honey-heist", 45'000)}, {{"iconSlug", "special-spins"}}},
            {"spins-1", Small, 199, {freeSpins(20, "dino-derby", 40'000)}}};
}

/// A cart that is still unused is handed out again: a player keeps only so many.
QString cartFor(Server &server, Player &player, const Name &slug, int tier, const Rewards &goods)
{
    const auto wanted = toJson(goods);
    for (const auto &cart : std::as_const(player.state<TillAccount>().carts)) {
        if (cart.slug == slug && cart.tier == tier && cart.data == wanted)
            return cart.cartId;
    }
    return server.till.cart(player, {.slug = slug, .tier = tier, .kind = "shop", .data = wanted});
}

Json withMembers(Json object, const Members &members)
{
    for (const auto &[name, value] : members)
        object = object.with(name, value);
    return object;
}

Json asSent(Server &server, Player &player, const Pack &pack)
{
    const auto &main = pack.goods.first();
    const int tier = dropped(pack.tier, server.ask(player, "price drop").toInteger());
    Members members{
        {"id", pack.id},
        {"itemSlug", pack.id},
        {"priceMobile", tier},
        {"wasPriceMobile", tier < pack.tier ? Json(pack.tier) : Json(nullptr)},
        {"price", tier / 100.0},
        {pack.view == Small ? "cartId" : "shoppingCartId", cartFor(server, player, pack.id, tier, pack.goods)},
        {"type", main.type},
        {"amount", main.amount},
        {"amountText", QString::number(main.amount)},
        {"title", u"%1 %2"_s.arg(main.amount).arg(main.type)},
        {"extras", toJson(pack.goods.sliced(1))},
        {"subType", "regular"},
        {"view", int(pack.view)}};
    if (main.type == u"freespins") {
        const auto meta = main.more["meta"];
        const auto *game = Catalogue::get().bySlug(meta["targetValue"].toText());
        const auto name = Title{"Free spins", "Freispiele", "Darmowe spiny"}.in(player.locale);
        members.emplaceBack(
            "meta",
            meta.with("targetType", "game").with("targetTitle", game ? game->titleIn(player.locale) : QString()));
        return withMembers(Json::object(members),
                           Members{{"title", u"%1 %2"_s.arg(main.amount).arg(name)}, {"subType", "spins"}} + pack.more);
    }
    return withMembers(Json::object(members), pack.more);
}

/// Its price and its cart stand in an offer, not in the pack.
Json highrollerPack(Server &server, Player &player)
{
    const bool isOne = server.ask(player, "highroller").toBool();
    const Name id = isOne ? "highroller_chips" : "highroller_loyaltypoints";
    constexpr int plainTier = 9999;
    const Rewards goods{bought("chips", plainTier, isOne ? 100 : 50), {"jackpotJoker", isOne ? 200 : 100}};
    const int tier = dropped(plainTier, server.ask(player, "price drop").toInteger());
    const auto point = Json::object(
        {{"shoppingCartId", cartFor(server, player, id, tier, goods)},
         {"uniqueOfferId", id},
         {"priceMobile", tier},
         {"primary",
          Json::object(
              {{"type", "Chips"}, {"amount", goods[0].amount}, {"amountWas", plainAmount(u"chips"_s, plainTier)}})},
         {"secondaries", toJson(goods.sliced(1))}});
    return Json::object({{"id", id},
                         {"itemSlug", id},
                         {"priceMobile", nullptr},
                         {"wasPriceMobile", tier < plainTier ? plainTier : 0},
                         {"subType", "highroller"},
                         {"view", int(Medium)},
                         {"data", Json::object({{"offerName", "highroller"}, {"pricePoints", Json::array({point})}})}});
}

Json section(Server &server, const Name &name, QList<Json> packs)
{
    packs.removeIf([](const Json &pack) { return !pack; });
    if (server.switches.is("shop.empty", name) || server.switches.is("shop.empty", "all"))
        packs.clear();
    for (int order = 0; auto &pack : packs)
        pack = pack.with("order", ++order);
    std::ranges::reverse(packs); // "order" alone tells the order
    return Json::array(packs);
}

Json catalogueOf(Server &server, Player &player)
{
    const auto sent = [&](const QList<Pack> &packs) {
        QList<Json> all;
        for (const auto &pack : packs)
            all += asSent(server, player, pack);
        return all;
    };
    auto deals = sent(hotDeals());
    deals.insert(1, giftPack(u"chips"_s));
    deals += highrollerPack(server, player);
    for (const auto &id : Names{"payment-box", "plus-pass", "plus-pass-dbc", "plus-pass-pc2", "unknown"}) {
        if (server.ask(player, u"shop card "_s + id).toBool() || server.switches.is("shop.information", id))
            deals += Json::object({{"id", id}, {"subType", "emitter"}, {"view", int(Medium)}});
    }
    auto chips = sent(chipPacks()) << subscriptionPack(player, "dlb-chips");
    for (int round = 0; round < 6 && server.switches.isOn("shop.crowded"); ++round)
        chips += sent(chipPacks());
    const auto jokers = sent(jokerPacks()) << giftPack(u"jokers"_s) << subscriptionPack(player, "dlb-joker");
    const auto spins = sent(spinsPacks()) << giftPack(u"spins"_s);
    return Json::object({{"hotdeals", section(server, "hotdeals", deals)},
                         {"chips", section(server, "chips", chips)},
                         {"jokers", section(server, "jokers", jokers)},
                         {"spins", section(server, "spins", spins)},
                         {"paymentBar", paymentBarOf(server, player)},
                         {"bonus", Json::object({{"bonuses", giftsOf(server, player)}})}});
}

} // namespace

Reward freeSpins(qint64 count, const Name &game, qint64 bet)
{
    return Reward{"freespins", count}
        .with("extra", QString::number(count * bet))
        .with("meta", Json::object({{"targetValue", game}, {"betAmount", bet}}))
        .with("data", u"targetValue=%1|betAmount=%2"_s.arg(game).arg(bet));
}

void addCatalogue(Server &server)
{
    server.answer("shop/v2/initData", [&](Player &player, const Json &) { return catalogueOf(server, player); });
    server.till.onOpen("shop", [&](Player &player, Order &order) {
        order.promised = server.till.withBonuses(player, rewardsFrom(order.data));
    });
    server.till.onBook("shop", [&](Player &player, Order &order) {
        order.goods = server.till.withBonuses(player, rewardsFrom(order.data));
    });
    server.switches.choice("shop.empty", "An empty section", {"none", "hotdeals", "chips", "jokers", "spins", "all"});
    server.switches.choice("shop.information", "An information card", {"none", "payment-box", "unknown"});
    server.switches.toggle("shop.refuses", "Gifts and bonuses can't be collected", false);
    server.switches.toggle("shop.crowded", "Sixty cards", false);
}

} // namespace Backend::ShopPart

void Backend::Features::shop(Server &server)
{
    using namespace ShopPart;
    server.events.addFeature("shopv2", 0, 0);
    addCatalogue(server);
    addGifts(server);
    addPaymentBar(server);
    addSales(server);
    addSubscriptions(server);
    addTiles(server);
}
