#include "sandbox/server.h"

using namespace std::chrono_literals;

namespace Backend::HighrollerPart {

constexpr qint64 requiredPoints = 50'000;
constexpr auto statusLasts = 30 * 24h;
constexpr auto giftComesAfter = 8h;

struct Standing {
    qint64 points = 40'000;
    qint64 until = 0; // the status
    qint64 gift = 1; // its number
    qint64 giftAt = 0;
    SAVED_AS("highroller", points, until, gift, giftAt)
};

bool isOne(const Server &server, Player &player)
{
    auto &rank = player.state<Standing>();
    if (rank.until > 0 && rank.until <= server.clock.now())
        rank = {.points = 0, .gift = rank.gift};
    return rank.until > 0;
}

void raise(const Server &server, Standing &rank)
{
    rank.points = std::max(rank.points, requiredPoints);
    rank.until = server.clock.in(statusLasts);
    rank.giftAt = server.clock.now();
}

Json rankOf(const Server &server, Player &player)
{
    const bool active = isOne(server, player);
    const auto &rank = player.state<Standing>();
    Members members{{"active", active},
                    {"points", rank.points},
                    {"requiredPoints", requiredPoints},
                    {"percentage", std::min<qint64>(100, rank.points * 100 / requiredPoints)},
                    {"canSeeLayer", true},
                    {"showInLobby", active},
                    {"showWelcome", false}};
    if (active)
        members.emplaceBack("until", rank.until);
    return Json::object(members);
}

Json giftOf(const Standing &rank)
{
    return Json::object({{"giftId", rank.gift}, {"collectableAt", rank.giftAt}});
}

struct Deal {
    Name type; // as the client is told: some in capitals, some with hyphens
    int tier;
    Reward main;
    int more = 100; // than without the offer, in percent
    bool enabled = true;
};

Json offerOf(Server &server, Player &player, const Deal &deal)
{
    const Name slug = QStringLiteral("highroller-") + deal.type.toLower();
    const auto extra = deal.main.type == u"chips" ? Reward{"joker", 20} : Reward{"chips", 1'000'000};
    const auto goods = server.till.asInShop(player, deal.tier, {deal.main, extra});
    const auto cart = server.till.cart(player, {.slug = slug, .tier = deal.tier, .goods = goods});
    const auto primary = goods[0].toJson().with("amountWas", goods[0].amount * 100 / (100 + deal.more));
    const auto point = Json::object({{"shoppingCartId", cart},
                                     {"uniqueOfferId", slug},
                                     {"position", 1},
                                     {"priceMobile", deal.tier},
                                     {"price", deal.tier / 100.},
                                     {"currency", "EUR"},
                                     {"primary", primary},
                                     {"secondaries", toJson(goods.sliced(1))},
                                     {"multipliers", Json::object({{"total", deal.more}})}});
    const auto offer = Json::object({{"offerName", slug},
                                     {"uniqueOfferSetId", cart},
                                     {"priceFormat", "%s €"},
                                     {"templateSlug", "default-single"},
                                     {"templateTheme", deal.main.type == u"joker" ? "jokers" : "big-win"},
                                     {"pricePoints", Json::array({point})}});
    return Json::object({{"data", offer}, {"type", deal.type}, {"offerSlug", slug}, {"enabled", deal.enabled}});
}

Json offersOf(Server &server, Player &player)
{
    const QList<Deal> deals{{"Chips", 1999, bought("chips", 1999, 200), 200},
                            {"Joker", 999, bought("joker", 999, 100)},
                            {"loyalty-points", 999, {"loyaltypoints", 6'000}},
                            {"FreeSpins", 499, bought("joker", 499, 100), 100, false},
                            {"booster-pack", 499, Reward{"xp-booster", 100}.with("multiplier", "3")},
                            {"limited-offer", 4999, bought("chips", 4999, 250), 250}};
    return Json::object({{"data", arrayOf(deals, [&](const Deal &deal) { return offerOf(server, player, deal); })}});
}

Json collect(Server &server, Player &player, const Json &request)
{
    auto &rank = player.state<Standing>();
    if (!isOne(server, player) || request["giftId"].toInteger() != rank.gift || rank.giftAt > server.clock.now())
        throw Refusal{40, "This gift isn't there"};
    const Rewards rewards{rank.gift % 2 ? Reward{"chips", 3'000'000} : Reward{"joker", 25}};
    ++rank.gift;
    rank.giftAt = server.clock.in(giftComesAfter);
    server.grant(player, rewards);
    return inData({{"gift", giftOf(rank)}, {"reward", rewards[0].toJson()}});
}

} // namespace Backend::HighrollerPart

void Backend::Features::highroller(Server &server)
{
    using namespace HighrollerPart;
    server.events.addFeature("highroller", 10, 10);
    server.addToHeartbeat([&](Player &player, Members &heartbeat, Members &) {
        heartbeat.emplaceBack("highroller", rankOf(server, player));
    });
    server.provide("highroller", [&](Player &player, const Json &) { return Json(isOne(server, player)); });
    server.answer("highroller/gifts", [&](Player &player, const Json &) {
        return Json::object({{"data", giftOf(player.state<Standing>())}});
    });
    server.answer("highroller/collect",
                  [&](Player &player, const Json &request) { return collect(server, player, request); });
    server.answer("highroller/offers", [&](Player &player, const Json &) { return offersOf(server, player); });
    server.onDeed("newcomer", [](Player &player, const Deed &) { player.state<Standing>().points = 0; });
    server.onDeed("loyalty points", [&](Player &player, const Deed &deed) {
        auto &rank = player.state<Standing>();
        rank.points += deed.amount;
        if (rank.points >= requiredPoints && !isOne(server, player))
            raise(server, rank);
    });

    server.choice("highroller.status", "Highroller", {"off", "on"}, [&](Player &player, const QString &status) {
        auto &rank = player.state<Standing>();
        rank = {};
        if (status == u"on")
            raise(server, rank);
    });
    server
        .choice(
            "highroller.points", "Points towards the status", {"1000", "3000", "10000"},
            [&](Player &player, const QString &points) { server.tell(player, "loyalty points", points.toLongLong()); })
        .free
        = true;
    server.button("highroller.gift", "The lounge's gift is ready",
                  [&](Player &player) { player.state<Standing>().giftAt = server.clock.now(); });
    server.switches.toggle(
        "highroller.bar", "Its tile comes first in the bar, from the next start", false,
        [&](bool on) { server.contents.set("features/highroller/slot-lobby-priority", on ? -50 : -1); });
}
