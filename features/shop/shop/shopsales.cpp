#include "shopsales.h"

#include "app/player/format.h"

using namespace Qt::StringLiterals;

ShopSales runningSales(const HeartbeatResponse &heartbeat, const QDateTime &now)
{
    ShopSales sales;
    for (const auto &[section, multiplier, goods] :
         {std::tuple(ShopCategory::Chips, heartbeat.paymentMulti, u"chips"_s),
          {ShopCategory::Joker, heartbeat.jokerMulti, u"jokers"_s},
          {ShopCategory::Spins, heartbeat.freespinsMulti, u"spins"_s}}) {
        if (multiplier.isActive(now))
            sales += ShopSale{section, u'x' + Format::number(multiplier.value), u"shop/button/booster_icon_"_s + goods,
                              multiplier.expireDate()};
    }
    return sales;
}

ShopSale saleOf(const ShopSales &sales, ShopCategory::Value section)
{
    if (section == ShopCategory::HotDeals)
        return sales.value(0);
    const auto sale = std::ranges::find(sales, section, &ShopSale::section);
    return sale == sales.end() ? ShopSale() : *sale;
}

std::pair<QString, Multiplier> happyHourOf(const HeartbeatResponse &heartbeat, const QDateTime &now)
{
    if (heartbeat.paymentMulti.isActive(now) && heartbeat.paymentMulti.hasChipsBoosterActive)
        return {u"shop/scenes/happyhourchips"_s, heartbeat.paymentMulti};
    const bool isJokerSale
        = std::ranges::count(heartbeat.events, u"joker-sale"_s, &EventConfigResponseData::eventType) > 0;
    if (isJokerSale && heartbeat.jokerMulti.isActive(now))
        return {u"shop/scenes/happyhourjoker"_s, heartbeat.jokerMulti};
    return {};
}
