#include "sandboxtest.h"

namespace Backend {

class PricesTest : public QObject
{
    Q_OBJECT

    /// What the first good of a pack is worth: free spins are chips to play with.
    static double perCent(const Json &pack)
    {
        const auto amount
            = (pack["meta"]["betAmount"] ? pack["meta"]["betAmount"].toInteger() : 1) * pack["amount"].toInteger();
        return double(amount) / double(pack["priceMobile"].toInteger());
    }

private Q_SLOTS:
    void largerPacks_areBetterValue_andTheirFlagsAreTrue()
    {
        Visitor visitor;
        visitor.signIn();
        const auto catalogue = visitor.post(u"shop/v2/initData"_s);
        for (const auto *section : {"hotdeals", "chips", "jokers", "spins"}) {
            QHash<QString, QMap<qint64, Json>> byKind; // and price
            for (const auto &pack : catalogue[section]) {
                if (pack["priceMobile"].toInteger() > 0 && !pack["subscription"])
                    byKind[pack["type"].toText()][pack["priceMobile"].toInteger()] = pack;
            }
            QVERIFY2(!byKind.isEmpty(), section);
            for (const auto &packs : std::as_const(byKind)) {
                const auto best = std::ranges::max(packs, {}, perCent);
                for (const auto &pack : packs) {
                    const auto name = pack["id"].toText().toUtf8();
                    QVERIFY2(!pack["bestOffer"].toBool() || pack == best, name);
                    QVERIFY2(!pack["mostPopular"].toBool() || (pack != packs.first() && pack != packs.last()), name);
                }
                if (QByteArrayView(section) != "hotdeals")
                    QVERIFY2(std::ranges::is_sorted(packs, {}, perCent), section);
            }
        }
    }

    /// The till itself complains of an order that brings less than the shop does.
    void everythingThatIsSold_isWorthAtLeastWhatTheShopSells_data()
    {
        QTest::addColumn<QStringList>("switches");
        QTest::newRow("always") << QStringList();
        QTest::newRow("in a sale") << QStringList{u"shop.sale.chips"_s, u"shop.sale.jokers"_s};
    }

    void everythingThatIsSold_isWorthAtLeastWhatTheShopSells()
    {
        QFETCH(QStringList, switches);
        Visitor visitor;
        visitor.signIn();
        QStringList faults;
        QList<Order> sold;
        visitor.sandbox.run([&](Server &server) {
            server.fault = [&](const QString &mistake) { faults += mistake; };
            for (const auto &name : switches)
                server.switches.turn(name, u"on"_s);
            server.switches.turn(u"bailout.step"_s, u"3"_s);
        });
        for (const auto *offers : {"shop/v2/initData", "highroller/offers", "offer-chain/v2/status"})
            QVERIFY(!visitor.post(QString::fromLatin1(offers))["Error"]);
        visitor.sandbox.run([&](Server &server) {
            for (const auto &offer : server.switches.find("offers.push")->choices)
                server.switches.turn("offers.push", offer);
            sold = server.till.items() + server.players.latest()->state<TillAccount>().carts;
        });
        QVERIFY(sold.size() > 50);
        for (const auto &order : std::as_const(sold)) {
            const auto product
                = order.productId.isEmpty() ? Name(u"offer_%1_playstore"_s.arg(order.tier)) : order.productId;
            QList<Json::Member> wanted{{"product_id", product}, {"price", order.tier}, {"shop_item_slug", order.slug}};
            if (!order.cartId.isEmpty())
                wanted.emplaceBack("shopping_cart_id", order.cartId);
            QVERIFY2(visitor.post(u"purchase/playstore/open"_s, wanted)["order"], qPrintable(order.slug));
        }
        QCOMPARE(faults.join(u'\n'), QString());
    }
};

} // namespace Backend

using Backend::PricesTest;
HOUSE_TEST(PricesTest)
#include "tst_prices.moc"
