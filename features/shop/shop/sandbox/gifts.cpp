#include "shelves.h"

using namespace Qt::StringLiterals;

namespace Backend::ShopPart {

namespace {

struct Gifts {
    QMap<QString, qint64> next; // when each may be collected again
    QList<QString> coupons; // used ones
    SAVED_AS("shop gifts", next, coupons)
};

const auto giftSlug = u"regular-shop-bonus-"_s;

Reward giftOf(const QString &goods)
{
    return goods == u"chips" ? Reward{"chips", 105'000}
        : goods == u"jokers" ? Reward{"jackpotJoker", 2}
                             : freeSpins(10, "moon-owl", 1000);
}

Json collectGift(Server &server, Player &player, const QString &slug)
{
    const auto goods = slug.mid(giftSlug.size());
    if (!slug.startsWith(giftSlug) || !giftsOf(server, player)[goods])
        throw Refusal{50, "There is no such gift"};
    auto &next = player.state<Gifts>().next[goods];
    if (server.switches.isOn("shop.refuses") || next > server.clock.now())
        throw Refusal{51, "The gift isn't ready"};
    next = server.clock.now() + day;
    server.grant(player, {giftOf(goods)});
    return Json::object(
        {{"bonus",
          Json::object({{"bonuses", giftsOf(server, player)}, {"balance", player.chips}, {"jokers", player.jokers}})}});
}

Json redeem(Server &server, Player &player, const QString &code)
{
    auto &used = player.state<Gifts>().coupons;
    if (code == u"OLD" || used.contains(code))
        return Json::object({{"result", code == u"OLD" ? "inactive" : "used"}});
    if (code != u"WELCOME")
        return Json::array({});
    used += code;
    const Rewards goods{{"chips", 250'000}, {"jackpotJoker", 5}, {"goldenslot", 3}};
    server.grant(player, goods);
    return Json::object({{"result", "redeemed"}, {"type", "items"}, {"amount", 0}, {"items", toJson(goods)}});
}

} // namespace

Json giftsOf(const Server &server, Player &player)
{
    Members gifts;
    for (const auto &goods : Names{"chips", "jokers", "spins"}) {
        const auto gift = giftOf(goods);
        const auto next = player.state<Gifts>().next.value(goods);
        gifts.emplaceBack(goods.toUtf8(),
                          Json::object({{"slug", QString(giftSlug + goods)},
                                        {"targetValue", gift.more["meta"]["targetValue"].toText()},
                                        {"amount", gift.amount},
                                        {"nextBookTime", next},
                                        {"nextBook", std::max<qint64>(0, next - server.clock.now())}}));
    }
    return Json::object(gifts);
}

Json giftPack(const QString &goods)
{
    const auto gift = giftOf(goods);
    const QString slug = giftSlug + goods;
    return Json::object({{"id", slug},
                         {"itemSlug", slug},
                         {"type", gift.type},
                         {"amount", gift.amount},
                         {"subType", "bonus"},
                         {"view", 1}});
}

void addGifts(Server &server)
{
    server.answer("bonuses/v2/triggerDailyShopBonus", [&](Player &player, const Json &request) {
        return collectGift(server, player, request["itemSlug"].toText());
    });
    server.addToHeartbeat([&](Player &player, Members &heartbeat, Members &) {
        const auto chips = giftsOf(server, player)["chips"];
        heartbeat.emplaceBack(
            "dailyShopBonus",
            Json::object({{"nextStepAmountOverall", chips["amount"]}, {"nextBook", chips["nextBook"]}}));
    });
    server
        .choice("shop.gifts", "Seconds until the gifts are ready", {"0", "10"},
                [&](Player &player, const QString &seconds) {
                    for (const auto &goods : Names{"chips", "jokers", "spins"})
                        player.state<Gifts>().next[goods] = server.clock.now() + seconds.toInt();
                })
        .free
        = true;

    server.answer("payment/redeemCoupon", [&](Player &player, const Json &request) {
        return Json::object({{"coupon", redeem(server, player, request["code"].toText().toUpper())}});
    });
    const auto allowCoupons = [&](bool on) { server.contents.set("features/shop/allow-coupon-redeem", on); };
    server.switches.toggle("shop.coupon", "The coupon button, from the next start", true, allowCoupons);
    allowCoupons(true);
}

} // namespace Backend::ShopPart
