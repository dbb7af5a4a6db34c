#include "shelves.h"

using namespace Qt::StringLiterals;

namespace Backend::ShopPart {

namespace {

constexpr int monthlyTier = 499;

struct Plan {
    Name type;
    Name product;
    Reward daily;
};

Plan planOf(const QString &type)
{
    if (type == u"dlb-joker")
        return {type, "daily_login_bonus_joker_medium", {"jackpotJoker", 3}};
    return {type, "daily_login_bonus_chips_medium", {"chips", 200'000}};
}

Json packOf(const Plan &plan)
{
    const auto terms = Json::object({{"payIntervalUnit", "month"},
                                     {"payIntervalAmount", 1},
                                     {"bookIntervalUnit", "day"},
                                     {"bookIntervalAmount", 1},
                                     {"type", plan.type}});
    return Json::object({{"id", plan.product},
                         {"itemSlug", plan.type},
                         {"priceMobile", monthlyTier},
                         {"subType", "subscription"},
                         {"view", 2},
                         {"subscription", terms},
                         {"meta", Json::object({{"total", 30 * plan.daily.amount}, {"perDay", plan.daily.amount}})}});
}

/// A cancelled one pays until its month is over.
void payDay(Server &server, Player &player, const QString &type, qint64 due)
{
    auto &all = player.state<TillAccount>().subscriptions;
    const auto status = all.value(type)["status"].toText();
    if (status == u"stopped" && all[type]["book_expire"].toInteger() <= due) {
        all[type] = all[type].with("status", "inactive");
    } else if (status == u"active" || status == u"stopped") {
        all[type] = all[type].with("book_next", due + day);
        server.setAlarm(player, u"subscription#"_s + type, due + day, type);
        server.grant(player, {planOf(type).daily});
    }
}

} // namespace

Json subscriptionPack(Player &player, const Name &type)
{
    const bool runs = player.state<TillAccount>().subscriptions.value(type)["status"].toText() == u"active";
    return runs ? Json() : packOf(planOf(type));
}

void addSubscriptions(Server &server)
{
    const Names types{"dlb-chips", "dlb-joker"};
    for (const auto &type : types)
        server.till.addItem(
            {.slug = type, .tier = monthlyTier, .subscription = type, .productId = planOf(type).product});
    server.till.onPurchase([&](Player &player, const Order &order, Members &) {
        if (order.slug == order.subscription && !order.slug.isEmpty())
            payDay(server, player, order.subscription, server.clock.now());
    });
    server.onAlarm("subscription",
                   [&](Player &player, const Alarm &alarm) { payDay(server, player, alarm.data.toText(), alarm.due); });
    server.choice("shop.subscriptions", "Both subscriptions", {"inactive", "active", "stopped"},
                  [&server, types](Player &player, const QString &status) {
                      const auto now = server.clock.now();
                      for (const auto &type : types) {
                          player.state<TillAccount>().subscriptions[type]
                              = Json::object({{"shop_item", type},
                                              {"type", type},
                                              {"status", status},
                                              {"user_price", "4.99"},
                                              {"user_currency", "USD"},
                                              {"book_next", now + day},
                                              {"book_expire", now + 30 * day}});
                          server.setAlarm(player, u"subscription#"_s + type, now + day, type);
                      }
                  });
}

} // namespace Backend::ShopPart
