#include "sandbox/server.h"

#include <QFile>

using namespace Qt::StringLiterals;
using namespace std::chrono_literals;

namespace Backend::OffersPart {

struct Price {
    int tier = 0;
    Reward good; // the main one
    qint64 was = 0;
    Rewards extras;
    Name card = "chips"; // its pictures, in an offer of cards
    Members more = {};
    Members multipliers = {};
    int shop = 0, sale = 0; // shares that come on top of what there was
};

struct Offer {
    Name slug;
    Name layout;
    Name theme;
    QList<Price> prices;
    std::chrono::seconds runs = 45min;
    Json hidden = {};
};

struct Visits {
    qint64 lastOffer = 0;
    QMap<QString, qint64> ends; // an offer that comes again doesn't run anew
    QList<QString> bought;
    int unasked = 0;
    SAVED_AS("offers", lastOffer, ends, bought, unasked)
};

/// What the plain shop sells, and what the shop, a sale and the player's own loyalty add to it.
Price price(int tier, const Name &kind, const Rewards &extras, int shop, int sale)
{
    const auto good = bought(kind, tier);
    return {.tier = tier, .good = good, .was = good.amount, .extras = extras, .shop = shop, .sale = sale};
}

Price plainPrice(int tier, const Reward &good, const Rewards &extras)
{
    return {.tier = tier, .good = good, .extras = extras};
}

/// Rare tokens turn a richer wheel, and cost more. The wheel itself knows what it can bring.
QList<Price> wheelPrices(Server &server, Player &player, const QString &rarity)
{
    constexpr std::array<std::array<int, 3>, 7> tiers{{{99, 399, 699},
                                                       {199, 799, 1499},
                                                       {299, 999, 1799},
                                                       {499, 1999, 3499},
                                                       {699, 2999, 4999},
                                                       {999, 3999, 6999},
                                                       {1499, 5999, 9999}}};
    const int step = std::clamp(rarity.mid(1).toInt(), 1, int(tiers.size()));
    const auto payout = server.ask(player, "fortunas top prize", Json(rarity)).toInteger(5'000'000);
    QList<Price> prices;
    for (size_t i = 0; i < 3; ++i) {
        constexpr std::array<qint64, 3> tokens{1, 5, 10};
        prices += Price{.tier = tiers[size_t(step) - 1][i],
                        .good = {"fortunas-wheel-token", tokens[i], rarity},
                        .card = u"wheel-"_s + rarity,
                        .more = {{"highestPayout", payout}, {"isBestOffer", i == 2}}};
    }
    return prices;
}

QList<Offer> allOffers()
{
    const Reward spins = Reward{"xp-booster", 25}.with("multiplier", "2");
    const Rewards extras{{"jackpotJoker", 60}, spins, {"goldenslot", 3}};
    const Rewards many = extras + Rewards{{"sticker-pack", 1, "tier-3"}, {"loyaltyPoints", 2500}, {"chips", 750'000}};
    const auto pack
        = [](const Name &kind) { return Reward{"sticker-pack", 1, kind}.with("data", "5").with("multiplier", "2"); };
    const QList<Price> royal{price(999, "chips", extras, 100, 100)};
    return {
        {"royal-deal", "default-single", "big-win", royal},
        {"two-prices",
         "default-double",
         "big-win",
         {price(1999, "chips", {{"jackpotJoker", 150}, {"goldenslot", 3}}, 50, 100),
          price(499, "chips", {{"jackpotJoker", 20}}, 50, 0)}},
        {"jokers", "default-single", "jokers", {price(499, "jackpotJoker", {{"chips", 2'000'000}}, 0, 100)}},
        {"loyalty",
         "default-single",
         "big-win",
         {{.tier = 499, .good = {"loyaltyPoints", 4500}, .was = 4500, .extras = {{"chips", 2'000'000}}, .sale = 100}}},
        // What the shop's card of the day promises, and the calendar's for its whole season.
        {"hot-deal", "default-single", "party", {{.tier = 199, .good = bought("chips", 199, 100)}}},
        {"season-deal", "default-single", "season", royal, 7 * 24h},
        {"mailbox-special", "default-single", "big-win", royal, 54h}, // as long as its letter
        {"autumn", "default-single", "stickers_autumn_2", royal},
        {"sticker-pack", "default-single", "stickers_autumn", {plainPrice(299, pack("tier-3"), {{"chips", 500'000}})}},
        {"seaside-pack", "default-single", "stickers_seaside", {plainPrice(299, pack("tier-3"), {{"chips", 500'000}})}},
        {"galaxy-pack", "default-single", "stickers_autumn", {plainPrice(999, pack("galaxy"), {{"chips", 900'000}})}},
        {"world-cup", "default-single", "big-win", royal, 45min,
         Json::array({Json::object({{"type", "worldCup"}, {"data", "0.25"}})})},
        {"cards",
         "multi-cards",
         "carnival",
         {{1999,
           bought("chips", 1999, 200),
           plainAmount(u"chips"_s, 1999),
           extras,
           "treasure",
           {{"isBestOffer", true}, {"showPriceWas", true}},
           {{"primary", "3"}}},
          {499, bought("jackpotJoker", 499, 100), 0, {{"chips", 1'000'000}}, "jokers", {}, {{"priceDrop", 50}}},
          {299,
           bought("chips", 299, 100),
           plainAmount(u"chips"_s, 299),
           {{"jackpotJoker", 5}},
           "chips",
           {{"showPriceWas", true}},
           {}}}},
        {"many-goods", "default-single", "big-win", {plainPrice(999, {"chips", 45'000'000}, many)}},
        {"many-goods-twice",
         "default-double",
         "big-win",
         {plainPrice(1999, {"chips", 149'000'000}, many), plainPrice(499, {"chips", 12'000'000}, many)}},
        {"three-prices",
         "default-triple",
         "big-win",
         {price(1999, "chips", extras, 50, 100), price(999, "chips", {{"jackpotJoker", 60}}, 50, 0),
          price(499, "chips", {{"jackpotJoker", 20}}, 50, 0)}},
        {"many-cards",
         "multi-cards",
         "carnival",
         {{1999, {"chips", 120'000'000}, 0, many, "treasure", {{"isBestOffer", true}}},
          {499, {"jackpotJoker", 60}, 0, many, "jokers"}}},
        {"fortuna-token", "multi-wheel", "carnival", {}},
        {"ends-soon", "default-single", "jokers", royal, 15s},
        {"without-its-pictures", "default-single", "never-made", royal},
        {"broken", "default-single", "", royal},
    };
}

Json toJson(Server &server, Player &player, const Offer &offer, const Price &price, qsizetype position, qint64 ends)
{
    const int tier = dropped(price.tier, server.ask(player, "price drop").toInteger());
    const QString item = offer.slug + u'-' + QString::number(tier);
    const auto loyalty = price.shop > 0 ? server.ask(player, "loyalty share", "shop").toInteger() : 0;
    const auto total = price.shop + loyalty + price.sale;
    // While the shop itself has a sale, it is that price the offer compares itself with.
    const auto shopSale = server.ask(player, "shop sale", price.good.type).toInteger(1);
    const auto was = price.was * shopSale;
    auto main = price.good;
    main.amount = main.amount * shopSale + was * total / 100;
    const auto cart = server.till.cart(
        player, {.slug = item, .tier = tier, .goods = Rewards{main} + price.extras, .expires = ends});
    const auto share = [](qint64 percent) { return percent > 0 ? Json(percent) : Json(nullptr); };
    const auto multipliers = price.multipliers
        + Members{
            {"shop", price.shop > 0 ? Json(QString::number(price.shop)) : Json(nullptr)}, // this one comes as text
            {"loyalty", share(loyalty)},
            {"sale", share(price.sale)},
            {"total", total},
            {"expire", QString::number(ends)}};
    auto good = main.toJson();
    if (was > 0)
        good = good.with("amountWas", was);
    Members point{{"shoppingCartId", cart},
                  {"uniqueOfferId", item},
                  {"priceMobile", tier},
                  {"price", tier / 100.0},
                  {"priceWas", nullptr},
                  {"currency", "USD"},
                  {"currencySymbol", "$"},
                  // they arrive in any order
                  {"position", offer.prices.size() - position},
                  {"theme", price.card},
                  {"primary", good},
                  {"secondaries", Backend::toJson(price.extras)},
                  {"secondariesHidden", offer.hidden ? offer.hidden : Json::array({})},
                  {"multipliers", Json::object(multipliers)}};
    if (tier < price.tier)
        point.emplaceBack("wasPriceMobile", price.tier);
    return Json::object(point + price.more);
}

void pushOffer(Server &server, Player &player, const QString &slug)
{
    const auto offers = allOffers();
    auto offer = std::ranges::find_if(offers, [&](const Offer &one) { return slug == one.slug; });
    if (offer == offers.end()) // a name may end with what it is about, such as the rarity of a token
        offer = std::ranges::find_if(offers, [&](const Offer &one) { return slug.startsWith(one.slug); });
    if (offer == offers.end())
        offer = offers.begin();
    auto sent = *offer;
    if (sent.slug == u"fortuna-token") {
        const auto rarity = slug.section(u"fortuna-token-"_s, 1);
        sent.prices = wheelPrices(server, player, rarity.isEmpty() ? u"r4"_s : rarity);
    }
    auto &visits = player.state<Visits>();
    visits.lastOffer = server.clock.now();
    auto &ends = visits.ends[sent.slug];
    if (ends <= server.clock.now())
        ends = server.clock.in(sent.runs);
    QList<Json> points;
    for (const auto &price : sent.prices)
        points.prepend(toJson(server, player, sent, price, points.size(), ends));
    server.push(player, "suite_user_offer",
                Json::object({{"offerName", sent.slug},
                              {"uniqueOfferSetId", QString(sent.slug + u'-' + QString::number(server.clock.now()))},
                              {"priceFormat", "{{price}} {{currency}}"},
                              {"templateSlug", sent.layout},
                              {"templateTheme", sent.theme},
                              {"pricePoints", Json::array(points)},
                              {"additionalParams", Json::object({{"addMobileDelay", false}, {"type", "offer"}})}}));
}

/// One after the other, but none that the player has bought.
QString nextUnasked(Player &player)
{
    auto &visits = player.state<Visits>();
    static const QStringList slugs{u"royal-deal"_s, u"cards"_s, u"jokers"_s, u"two-prices"_s, u"loyalty"_s};
    for (qsizetype tried = 0; tried < slugs.size(); ++tried) {
        const auto &slug = slugs[visits.unasked++ % slugs.size()];
        if (!visits.bought.contains(slug))
            return slug;
    }
    return {};
}

/// Pictures of the templates are drawn with the house's own tools.
BundleFiles bundle(const QString &picture, const Members &description)
{
    QFile drawing(u":/drawings/nativeoffers/templates/%1.webp"_s.arg(picture));
    if (!drawing.open(QFile::ReadOnly))
        return {};
    auto members = description;
    members.emplaceBack("hero", "hero.webp");
    return {{u"hero.webp"_s, drawing.readAll()}, {u"bundle.json"_s, Json::object(members).toJson()}};
}

Json words(const char *english, const char *german, const char *polish)
{
    return Json::object({{"en", english}, {"de", german}, {"pl", polish}});
}

Json light(const char *far, const char *near, const char *light)
{
    return Json::object({{"far", far}, {"near", near}, {"light", light}});
}

void addBundles(Server &server)
{
    const auto add = [&](const Name &address, const QString &picture, const Members &description) {
        server.addBundle(QString(u"nativeoffers/"_s + address), [=] { return bundle(picture, description); });
    };
    const auto royal = words("Royal deal", "Königsdeal", "Królewska oferta");
    const auto gold = light("#A02FD6", "#FF7A2A", "#FFD84A");
    add("default-single_big-win", u"big-win"_s,
        {{"headline", royal}, {"prices", 1}, {"colors", gold}, {"labels", Json::array({"worldCup"})}});
    add("default-double_big-win", u"big-win"_s, {{"headline", royal}, {"prices", 2}, {"colors", gold}});
    add("default-triple_big-win", u"big-win"_s, {{"headline", royal}, {"prices", 3}, {"colors", gold}});
    add("default-single_jokers", u"jokers"_s,
        {{"headline", words("Wild jokers", "Wilde Joker", "Dzikie jokery")},
         {"prices", 1},
         {"colors", light("#6A1FD0", "#E02A9A", "#FF9AE0")}});
    const auto blue = light("#1F4FD6", "#C02A9A", "#FFB0E0");
    add("default-single_party", u"party"_s,
        {{"headline", words("Just for you", "Nur für dich", "Tylko dla ciebie")}, {"prices", 1}, {"colors", blue}});
    add("default-single_season", u"party"_s,
        {{"headline", words("Season deal", "Saisondeal", "Okazja sezonu")}, {"prices", 1}, {"colors", blue}});
    add("default-single_stickers_autumn", u"autumn"_s,
        {{"headline", words("Autumn treasures", "Herbstschätze", "Skarby jesieni")},
         {"prices", 1},
         {"colors", light("#7A1E2A", "#E0621A", "#FFC24A")}});
    add("default-single_stickers_seaside", u"party"_s,
        {{"headline", words("Seaside treasures", "Meeresschätze", "Skarby morza")},
         {"prices", 1},
         {"colors", light("#083A66", "#1479C9", "#8AF0E8")}});
    QStringList cards{u"chips"_s, u"treasure"_s, u"jokers"_s, u"wheel"_s};
    for (int rarity = 1; rarity <= 7; ++rarity)
        cards += u"wheel-r%1"_s.arg(rarity);
    for (const auto &card : std::as_const(cards))
        add(QString(u"offer-cards/carnival/"_s + card), QString(u"card "_s + card), {});
}

} // namespace Backend::OffersPart

void Backend::Features::offers(Server &server)
{
    using namespace OffersPart;
    addBundles(server);
    server.answer("offers/impression", [](Player &, const Json &) { return Json(); });
    server.switches.toggle("offers.unasked", "An offer after a game, every ten minutes at most", server.options.lively);
    server.switches.choice("offers.asked", "An offer that the player asks for", {"comes", "refused", "lost"});
    server.answer("offers/trigger", [&](Player &player, const Json &request) {
        auto slug = request["slug"].toText();
        const bool back = request["triggerZone"].toText() == u"lobby" && server.switches.isOn("offers.unasked")
            && server.clock.now() >= player.state<Visits>().lastOffer + 600;
        if (back && slug.isEmpty())
            slug = nextUnasked(player);
        const bool isAsked = !request["globalDelay"].toBool(true);
        if (isAsked && server.switches.is("offers.asked", "refused"))
            throw Refusal{5, u"Offer not available"_s};
        if (isAsked ? !server.switches.is("offers.asked", "lost") : !slug.isEmpty())
            pushOffer(server, player, slug);
        return Json();
    });
    server.till.onPurchase([](Player &player, const Order &order, Members &) {
        if (const QString tier = u'-' + QString::number(order.tier); order.slug.endsWith(tier))
            player.state<Visits>().bought += order.slug.chopped(tier.size());
    });
    Names slugs;
    for (const auto &offer : allOffers())
        slugs += offer.slug;
    server.choice("offers.push", "Push an offer", slugs,
                  [&](Player &player, const QString &slug) { pushOffer(server, player, slug); });
    server.switches.toggle("offers.hot-deal", "A hot deal in the bar", false, [&](bool on) {
        server.contents.set("hot-deal", Json::object({{"show-hot-deal-btn", on}, {"target-offer-slug", "royal-deal"}}));
        server.contents.set("features/native-offers/priority", on ? -2 : -1); // before all others
    });
}
