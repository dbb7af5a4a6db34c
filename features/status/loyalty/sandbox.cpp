#include "sandbox/server.h"

#include <QDateTime>

using namespace std::chrono_literals;

namespace Backend::LoyaltyPart {

struct Gem {
    const char *name;
    qint64 points;
    double chips, purchase, status, jackpot; // shares that come on top
};

constexpr std::array<Gem, 9> gems{{{"none", 0, 0, 0, 0, 0},
                                   {"quartz", 100, .05, .02, 0, .05},
                                   {"amber", 1'000, .1, .05, .05, .15},
                                   {"opal", 5'000, .2, .1, .1, .25},
                                   {"jade", 10'000, .35, .15, .15, .35},
                                   {"sapphire", 20'000, .5, .25, .2, .45},
                                   {"ruby", 35'000, .75, .4, .3, .6},
                                   {"emerald", 50'000, .9, .6, .4, .75},
                                   {"diamond", 100'000, 1, 1, .5, 1}}};
constexpr auto giftAlarm = "loyalty gift";
constexpr int giftFrom = 2, slotsFrom = 4, phoneFrom = 6;
constexpr qint64 monthlyGoal = 3'000;
constexpr qint64 chipsAPoint = 50'000; // of bets, beside the one for each spin
constexpr qint64 centsAPoint = 5;

struct Status {
    int level = 2;
    qint64 points = 2'400;
    qint64 monthly = 1'800;
    qint64 bets = 0; // that have not become a point yet
    qint64 month = 0; // that the monthly points belong to
    int gifts = 0; // rewards in the box that waits
    int packedAt = 2; // the level whose gift is in it
    QStringList offers{QStringLiteral("monthly")};
    SAVED_AS("loyalty", level, points, monthly, bets, month, gifts, packedAt, offers)
};

struct Deal {
    Name kind;
    Name layer; // its type in the list of layers; the plain offer stands on its own
    int tier;
    Rewards goods;

    Name slug() const { return QStringLiteral("loyalty-%1").arg(tier); }
};

const QList<Deal> &deals()
{
    static const QList<Deal> all{
        {"monthly", "", 499, {bought("chips", 499, 50), {"loyaltypoints", 2'000}}},
        {"last-chance", "regulation-offer", 299, {bought("chips", 299, 100), {"loyaltypoints", 1'200}}},
        {"hold", "regulation-drop", 999, {bought("chips", 999, 100), {"loyaltypoints", 5'000}}},
        {"dropped", "level-dropped", 1999, {bought("chips", 1999, 100), {"loyaltypoints", 12'000}}}};
    return all;
}

Json detailsOf(int level)
{
    const auto &gem = gems[size_t(level)];
    return Json::object({{"Name", gem.name},
                         {"Points", gem.points},
                         {"bonus_level_hourly_dlb", gem.chips},
                         {"bonus_purchase", gem.purchase},
                         {"bonus_loyalty_points", gem.status},
                         {"bonus_personal_jackpot", 0.99},
                         {"special_slots", level >= slotsFrom},
                         {"special_jackpots", level >= slotsFrom},
                         {"phone_service", level >= phoneFrom},
                         {"monthly_surprise", level >= giftFrom},
                         {"status_drop", level > 1},
                         {"status_drop_threshold", gem.points / 2}});
}

Json statusOf(const Status &status)
{
    auto json = detailsOf(status.level);
    for (const auto &[name, value] : Members{{"CurrentPoints", status.points},
                                             {"monthlyPoints", status.monthly},
                                             {"Level", status.level},
                                             {"MonthlyGoalReached", status.monthly >= monthlyGoal},
                                             {"monthlyGoalPoints", monthlyGoal},
                                             {"MonthlyGoalPosition", 1},
                                             {"monthlyGoalShow", true}})
        json = json.with(name, value);
    return json;
}

void pack(Status &status, int gifts)
{
    status.gifts = gifts;
    status.packedAt = status.level;
}

Rewards giftOf(const Status &status)
{
    const Rewards all{
        {"chips", 250'000 * qint64(status.packedAt + 1)}, {"joker", 5 + status.packedAt}, {"loyaltypoints", 250}};
    return all.first(std::clamp<qsizetype>(status.gifts, 0, all.size()));
}

Json layerOf(const Deal &deal, const Rewards &goods, const Status &status)
{
    const int next = std::min(status.level + 1, int(gems.size()) - 1);
    Members data{{"missingPoints", std::max<qint64>(200, gems[size_t(next)].points - status.points)},
                 {"collectedPoints", status.points},
                 {"currentLevel", status.level},
                 {"newLevel", next}};
    const Members offer{{"slug", deal.slug()}, {"goods", toJson(goods)}};
    if (deal.kind == u"hold") // some come wrapped
        data.emplaceBack("specialOffer", Json::object(offer));
    else
        data += offer;
    return Json::object({{"type", deal.layer}, {"data", Json::object(data)}});
}

void turnMonth(Server &server, Player &player)
{
    auto &status = player.state<Status>();
    const auto today = QDateTime::fromSecsSinceEpoch(server.clock.now(), Qt::UTC).date();
    const qint64 month = today.year() * 12 + today.month();
    if (const auto before = std::exchange(status.month, month); before > 0 && before < month) {
        status.monthly = 0;
        server.setAlarm(player, giftAlarm, server.clock.in(10min)); // enough opens by itself at a start
    }
}

void tellHeartbeat(Server &server, Player &player, Members &heartbeat)
{
    const auto &status = player.state<Status>();
    QList<Json> layers;
    Json plain = nullptr;
    for (const auto &deal : deals()) {
        if (!status.offers.contains(deal.kind))
            continue;
        const auto goods = server.till.asInShop(player, deal.tier, deal.goods);
        if (!deal.layer.isEmpty())
            layers += layerOf(deal, goods, status);
        else
            plain = Json::object({{"slug", deal.slug()},
                                  {"price", deal.tier / 100.},
                                  {"currency", "EUR"},
                                  {"priceFormat", "%s €"},
                                  {"goods", toJson(goods)}});
    }
    if (status.gifts > 0) {
        const auto details = Json::object({{"items", toJson(giftOf(status))}});
        layers += Json::object(
            {{"type", "monthly-surprise"}, {"data", Json::object({{"level", status.packedAt}, {"details", details}})}});
    }
    heartbeat += {{"loyalty", statusOf(status)},
                  {"loyaltyLevelUp", 50},
                  {"loyaltyOffer", plain},
                  {"loyaltyLayers", Json::array(layers)}};
}

void setLevel(Server &server, Player &player, int level)
{
    player.state<Status>().level = level;
    server.push(player, "suite_user_loyalty", Json::object({{"level", level}}));
}

/// What he earns himself, with the share of his gem on top.
qint64 withBonus(const Status &status, qint64 points)
{
    return points + qRound64(double(points) * gems[size_t(status.level)].status);
}

void addPoints(Server &server, Player &player, qint64 points)
{
    if (points <= 0)
        return;
    auto &status = player.state<Status>();
    status.points += points;
    if (status.monthly < monthlyGoal && status.monthly + points >= monthlyGoal)
        server.setAlarm(player, giftAlarm, server.clock.in(20s)); // what brought the points is looked at first
    status.monthly += points;
    server.tell(player, "loyalty points", points);
    int level = status.level;
    while (level + 1 < int(gems.size()) && status.points >= gems[size_t(level) + 1].points)
        ++level;
    if (level > status.level)
        setLevel(server, player, level);
}

} // namespace Backend::LoyaltyPart

void Backend::Features::loyalty(Server &server)
{
    using namespace LoyaltyPart;
    server.events.addFeature("loyalty", 1, 1);
    server.addToHeartbeat([&](Player &player, Members &heartbeat, Members &) {
        turnMonth(server, player);
        tellHeartbeat(server, player, heartbeat);
    });
    server.onAlarm(giftAlarm, [](Player &player, const Alarm &) {
        auto &status = player.state<Status>();
        pack(status, status.level >= giftFrom ? 2 : 0);
    });
    server.answer("loyalty/allDetails", [](Player &, const Json &) {
        QList<Json> levels;
        for (int level = 0; level < int(gems.size()); ++level)
            levels += detailsOf(level);
        return Json::object({{"LoyaltyData", Json::array(levels)}});
    });
    server.answer("loyalty/claimSurprise", [&](Player &player, const Json &) {
        auto &status = player.state<Status>();
        const auto rewards = giftOf(status);
        if (rewards.isEmpty())
            throw Refusal{40, "There is no gift"};
        status.gifts = 0;
        server.grant(player, rewards);
        return Json::object({});
    });

    // In percent: what the player's gem adds to goods of the "shop", to free "chips" or to his own "jackpot".
    server.provide("loyalty share", [](Player &player, const Json &of) {
        const auto &gem = gems[size_t(player.state<Status>().level)];
        const auto word = of.toText();
        return qRound(100 * (word == u"shop" ? gem.purchase : word == u"jackpot" ? gem.jackpot : gem.chips));
    });
    server.book("loyaltypoints",
                [&](Player &player, const Reward &reward) { addPoints(server, player, reward.amount); });
    server.onRound([&](Player &player, const Round &round) {
        auto &bets = player.state<Status>().bets;
        bets += round.bet;
        addPoints(server, player,
                  withBonus(player.state<Status>(), 1 + std::exchange(bets, bets % chipsAPoint) / chipsAPoint));
    });
    server.onDeed("newcomer", [](Player &player, const Deed &) {
        player.state<Status>() = {.level = 0, .points = 0, .monthly = 0};
    });
    server.onDeed("purchase", [&](Player &player, const Deed &deed) {
        addPoints(server, player, withBonus(player.state<Status>(), deed.amount / centsAPoint));
    });
    for (const auto &deal : deals())
        server.till.addItem({.slug = deal.slug(), .tier = deal.tier, .goods = deal.goods, .kind = "loyalty offer"});
    server.till.onOpen("loyalty offer", [&](Player &player, Order &order) {
        order.goods = server.till.asInShop(player, order.tier, order.goods);
    });
    server.till.onPurchase([](Player &player, const Order &order, Members &) {
        for (const auto &deal : deals()) {
            if (deal.slug() == order.slug)
                player.state<Status>().offers.removeAll(deal.kind);
        }
    });

    Names levels;
    for (int level = 0; level < int(gems.size()); ++level)
        levels += QString::number(level);
    server.choice("loyalty.level", "Loyalty level", levels, [](Player &player, const QString &level) {
        auto &status = player.state<Status>();
        status.level = level.toInt();
        status.points = gems[size_t(status.level)].points * 14 / 10;
    });
    server.button("loyalty.up", "A level up", [&](Player &player) {
        const auto &status = player.state<Status>();
        const int next = std::min(status.level + 1, int(gems.size()) - 1);
        addPoints(server, player, std::max<qint64>(1, gems[size_t(next)].points - status.points));
    });
    server.button("loyalty.same", "Its level is told again",
                  [&](Player &player) { setLevel(server, player, player.state<Status>().level); });
    server
        .choice("loyalty.points", "Points more", {"500", "3000"},
                [&](Player &player, const QString &points) { addPoints(server, player, points.toLongLong()); })
        .free
        = true;
    server.choice("loyalty.gift", "The monthly gift", {"2", "1", "3", "0"},
                  [](Player &player, const QString &rewards) { pack(player.state<Status>(), rewards.toInt()); });
    server.choice("loyalty.offer", "Offer", {"monthly", "last-chance", "hold", "dropped", "all", "none"},
                  [](Player &player, const QString &kind) {
                      auto &offers = player.state<Status>().offers;
                      offers.clear();
                      for (const auto &deal : deals()) {
                          if (kind == u"all" || deal.kind == kind)
                              offers += deal.kind;
                      }
                  });
}
