#include "sandboxtest.h"

#include <QCryptographicHash>

class TillTest : public QObject
{
    Q_OBJECT

    static qint64 open(Visitor &visitor, const char *product, int price, const char *member, const QString &value)
    {
        return visitor
            .post(u"purchase/playstore/open"_s,
                  {{"product_id", product}, {"price", price}, {member, value}})["Error"]["Code"]
            .toInteger();
    }
    static Json close(Visitor &visitor, const char *transaction, bool forged = false)
    {
        const auto receipt = Json::object({{"orderId", transaction}, {"productId", "offer_299_playstore"}}).toJson();
        const auto signature = QCryptographicHash::hash(forged ? "x" : receipt, QCryptographicHash::Sha256).toHex();
        return visitor.post(u"purchase/playstore/close"_s,
                            {{"receipt", QString::fromUtf8(receipt)}, {"signature", QString::fromUtf8(signature)}});
    }

private Q_SLOTS:
    void cart_isBookedOnce_forWhoOrderedIt_andOnlyAtItsPrice()
    {
        Visitor visitor;
        const auto before = visitor.signIn()["user"]["wallet"]["chips"].toInteger();
        QString cart;
        QString ended;
        visitor.sandbox.run([&](Backend::Server &server) {
            auto &player = *server.players.latest();
            cart = server.till.cart(
                player, {.tier = 299, .goods = {{"chips", 5'000'000}}, .kind = "sale", .data = 2, .title = "A sale"});
            ended = server.till.cart(player, {.tier = 299, .expires = 1});
            server.till.onBook("sale", [](auto &, auto &order) { order.goods[0].amount *= order.data.toInteger(); });
            server.till.onPurchase(
                [](auto &, auto &order, auto &answer) { answer.emplaceBack("PaymentBar", order.tier); });
        });
        QCOMPARE(open(visitor, "offer_299_playstore", 299, "shop_item_slug", u"nothing"_s), 431);
        QCOMPARE(open(visitor, "offer_299_playstore", 299, "shopping_cart_id", ended), 433);
        QCOMPARE(open(visitor, "offer_99_playstore", 99, "shopping_cart_id", cart), 434);
        QCOMPARE(open(visitor, "offer_299_playstore", 3, "shopping_cart_id", cart), 434);
        QCOMPARE(close(visitor, "t1")["Error"]["Code"].toInteger(), 436);
        const auto opened
            = visitor.post(u"purchase/playstore/open"_s,
                           {{"product_id", "offer_299_playstore"}, {"price", 299}, {"shopping_cart_id", cart}});
        QCOMPARE(opened["order"]["title"].toText(), u"A sale"_s);
        QCOMPARE(opened["order"]["goods"].at(0)["type"].toText(), u"chips"_s);

        auto buyer = visitor.session;
        visitor.sandbox.run(
            [&](Backend::Server &server) { visitor.session = server.players.openSession(server.players.add({})); });
        QCOMPARE(close(visitor, "t1", true)["Error"]["Code"].toInteger(), 422);
        const auto answer = close(visitor, "t1");
        QCOMPARE(answer["Goods"].at(0)["amount"].toInteger(), 10'000'000);
        QCOMPARE(answer["PaymentBar"].toInteger(), 299);
        QCOMPARE(close(visitor, "t1"), answer);
        QCOMPARE(close(visitor, "t2")["Error"]["Code"].toInteger(), 436);

        visitor.session = buyer;
        QCOMPARE(open(visitor, "offer_299_playstore", 299, "shopping_cart_id", cart), 432);
        const auto heartbeat = visitor.post(u"heartbeat"_s);
        QCOMPARE(heartbeat["user"]["wallet"]["chips"].toInteger(), before + 10'000'000);
        QCOMPARE(heartbeat["user"]["payments"].toInteger(), 1);
        QVERIFY(heartbeat["advertisements"]["isPayUser"].toBool());
    }
};

HOUSE_TEST(TillTest)
#include "tst_till.moc"
