#include "framework/payment/purchaseapi.h"
#include "framework/payment/storehelper.h"
#include "tests/housetest.h"

using namespace Qt::StringLiterals;

class PurchaseRulesTest : public QObject
{
    Q_OBJECT

    static StoreProduct withPayload(const QString &payload)
    {
        return {.id = u"p"_s, .receipt = Json::object({{"Payload", payload}}).toText()};
    }

private Q_SLOTS:
    void tier_namesAProduct_andIsReadBack_data()
    {
        QTest::addColumn<QString>("platform");
        QTest::addColumn<QString>("edition");
        QTest::addColumn<bool>("isOffer");
        QTest::addColumn<QString>("product");
        const auto row = [](const char *platform, const char *edition, bool isOffer, const char *product) {
            QTest::newRow(product) << platform << edition << isOffer << product;
        };
        row("android", "DravoAndroid", true, "offer_299_playstore");
        row("android", "DravoAndroid", false, "299_playstore");
        row("amazon", "DravoAmazon", true, "example.dravo.casino.offer_299_amazon_appstore");
        row("amazon", "DravoAmazon", false, "example.dravo.casino.299_amazon_appstore");
        row("huawei", "DravoHuawei", false, "299_huawei");
        row("windows", "DravoWindows", true, "offer_299_windows");
        row("ios", "DravoIos", true, "offer_299_2_appstore_casino");
        row("ios", "PartnerPavexIos", true, "offer_299_appstore_casino");
        row("ios", "RivieraIos", false, "299_appstore_riv");
    }
    void tier_namesAProduct_andIsReadBack()
    {
        QFETCH(QString, platform);
        QFETCH(QString, edition);
        QFETCH(bool, isOffer);
        QFETCH(QString, product);
        App app;
        const StoreHelper names(app.add<Config>(ConfigOptions{.platform = platform, .edition = edition}));
        QCOMPARE(names.productIdentifier({299, isOffer}), product);
        QCOMPARE(names.priceTier(product, isOffer), 299);
        QCOMPARE(names.priceTier(u"daily_login_bonus"_s, isOffer), 0);
        QCOMPARE(names.productIdentifier({0, isOffer}), QString());
    }

    void order_tellsThePriceInTheWayOfItsStore()
    {
        using namespace PurchaseApi;
        const auto body = [](Store store, const StoreProduct &product, const QString &slug, const QString &cart) {
            return Json::object(openFields(store, product, slug, cart)).toJson();
        };
        const StoreProduct product{.id = u"p"_s, .priceMicros = 2'990'000, .currency = u"PLN"_s};
        QCOMPARE(body(Store::Play, product, u"s"_s, u"c"_s),
                 R"({"product_id":"p","price":299,"currency":"PLN","shopping_cart_id":"c","shop_item_slug":"s"})");
        QCOMPARE(body(Store::Play, {.id = u"p"_s}, {}, {}), R"({"product_id":"p","price":1099,"currency":"EUR"})");
        for (const auto store : {storeNamed({}), storeNamed(u"huawei"_s), Store::Apple})
            QCOMPARE(body(store, product, {}, {}), R"({"product_id":"p","price":2.99,"currency":"PLN"})");
        QCOMPARE(body(Store::Windows, product, u"s"_s, {}), R"({"product_id":"p","shop_item_slug":"s"})");
    }

    void receipt_isUnpackedInTheWayOfItsStore()
    {
        using namespace PurchaseApi;
        const auto body = [](Store store, const QString &payload) {
            const auto proof = dialectOf(store).proof(withPayload(payload));
            return proof ? Json::object(*proof).toJson() : "unreadable";
        };
        const auto waiting = u"{\"json\":\"{\\\"purchaseState\\\":4}\",\"signature\":\"S\"}"_s;
        QCOMPARE(body(Store::Play, waiting), "{\"receipt\":\"{\\\"purchaseState\\\":4}\",\"signature\":\"S\"}");
        QCOMPARE(body(Store::Amazon, uR"({"receiptId":"R","isSandbox":true,"userId":"U"})"_s),
                 "{\"receipt\":\"{\\\"receiptId\\\":\\\"R\\\",\\\"sku\\\":\\\"p\\\",\\\"testTransaction_xxx\\\":true}"
                 "\",\"amazon_user_id\":\"U\"}");
        QCOMPARE(body(Store::Apple, u"abc"_s), R"({"receipt":"abc"})");
        QCOMPARE(body(Store::Windows, u"abc"_s), R"({"receipt":"abc","sandbox":false})");
        QCOMPARE(body(Store::Play, u"abc"_s), "unreadable");
        QCOMPARE(body(Store::Amazon, u"{}"_s), "unreadable");
        QVERIFY(isMoneyOnItsWay(withPayload(waiting)));
        QVERIFY(!isMoneyOnItsWay(withPayload(u"{\"json\":\"{\\\"purchaseState\\\":40}\"}"_s)));
    }

    void onlyTheBackendsOwnWord_isFinal_data()
    {
        QTest::addColumn<int>("http");
        QTest::addColumn<QString>("body");
        QTest::addColumn<int>("refusal");
        QTest::newRow("its code") << 200 << R"({"status":400,"Error":{"Code":421}})" << 421;
        QTest::newRow("the first of its list") << 200 << R"({"status":500,"Errors":[{"Code":999},{"Code":1}]})" << 999;
        QTest::newRow("its status alone") << 200 << R"({"status":400})" << 400;
        QTest::newRow("its code under an HTTP error") << 400 << R"({"status":400,"Error":{"Code":436}})" << 436;
        QTest::newRow("a gateway's code") << 400 << R"({"error":{"code":400,"message":"Bad Request"}})" << 0;
        QTest::newRow("a gateway's code under HTTP 200") << 200 << R"({"error":{"code":400,"message":"Bad"}})" << 0;
        QTest::newRow("another code") << 200 << R"({"status":400,"Error":{"Code":500}})" << 0;
        QTest::newRow("a proxy's page") << 400 << "<h1>Bad Request</h1>" << 0;
        QTest::newRow("a proxy's JSON") << 422 << R"({"status":422,"error":"Unprocessable"})" << 0;
        QTest::newRow("a proxy's status") << 400 << R"({"status":400})" << 0;
        QTest::newRow("no answer") << -1 << "" << 0;
    }
    void onlyTheBackendsOwnWord_isFinal()
    {
        QFETCH(int, http);
        QFETCH(QString, body);
        QTEST(PurchaseApi::finalRefusal({Json::parse(body.toUtf8()), {http, {}, http}}).value_or(0), "refusal");
    }

    void closeAnswer_bringsThePaymentBar()
    {
        const auto bar
            = Records::read<ClosePurchaseResponse>(
                  Json::parse(
                      R"({"PaymentBar":{"Enabled":true,"EndTime":100,)"
                      R"("Thresholds":[{"progressBefore":20,"diff":"4,99","Reward":{"type":"chips","amount":"5"}},{"Amount":9}]}})"))
                  .paymentBar;
        QVERIFY(bar.enabled);
        QCOMPARE(bar.timeLeft(QDateTime::fromSecsSinceEpoch(130)).count(), -30);
        QCOMPARE(bar.thresholds.size(), 2);
        QCOMPARE(bar.thresholds[0].previousProgress, 20);
        QCOMPARE(bar.thresholds[0].difference, u"4,99"_s);
        QCOMPARE(bar.thresholds[0].reward.amount, u"5"_s);
        QCOMPARE(bar.thresholds[1].difference, u"0"_s);
    }
};

HOUSE_TEST(PurchaseRulesTest)
#include "tst_purchaserules.moc"
