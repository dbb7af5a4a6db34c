#include "shelves.h"

using namespace Qt::StringLiterals;

namespace Backend::ShopPart {

namespace {

struct SaleEnds {
    QHash<QString, qint64> byGoods; // in lower case
};

struct Sale {
    const char *name;
    const char *goods;
    const char *member; // of the heartbeat
    int factor;
};

constexpr Sale saleTable[]{{"chips", "chips", "paymentMulti", 2},
                           {"jokers", "jackpotjoker", "jokerMulti", 2},
                           {"spins", "freespins", "freespinsMulti", 3}};

qint64 &endOf(Server &server, const Sale &sale)
{
    return server.shared<SaleEnds>().byGoods[Name(sale.goods)];
}

/// By how much a running sale multiplies goods of that type.
qint64 saleFactor(Server &server, const QString &type)
{
    const auto goods = type.toLower() == u"joker" ? u"jackpotjoker"_s : type.toLower(); // it has two names
    for (const auto &sale : saleTable) {
        if (goods == Name(sale.goods) && endOf(server, sale) > server.clock.now())
            return sale.factor;
    }
    return 1;
}

} // namespace

void addSales(Server &server)
{
    server.events.add({.slug = "joker-sale", .type = "joker-sale", .on = false});
    for (const auto &sale : saleTable) {
        const Name name = sale.name;
        server.switches.field(u"shop.sale."_s + name, u"A sale of %1: on, or its seconds"_s.arg(name),
                              {"off", "on", "20"}, [&server, sale, name](const QString &choice) {
                                  const int seconds = choice == u"on" ? 3 * 24 * 3600 : choice.toInt();
                                  endOf(server, sale) = server.clock.now() + seconds;
                                  if (name == u"jokers")
                                      server.switches.turn("event.joker-sale", seconds > 0 ? "on" : "off");
                              });
    }
    for (const auto *kind : {"paymentbonus", "paymentbonus50"}) {
        server.book(kind,
                    [&](Player &, const Reward &) { endOf(server, saleTable[0]) = server.clock.now() + 2 * 3600; });
    }
    server.provide("shop sale", [&](Player &, const Json &goods) { return saleFactor(server, goods.toText()); });
    server.addToHeartbeat([&](Player &, Members &heartbeat, Members &) {
        for (const auto &sale : saleTable) {
            const auto factor = saleFactor(server, Name(sale.goods));
            heartbeat.emplaceBack(
                sale.member,
                Json::object(
                    {{"value", factor}, {"expire", endOf(server, sale)}, {"hasChipsBoosterActive", factor > 1}}));
        }
    });
}

} // namespace Backend::ShopPart
