#include "features/shop/offerdata/offerdata.h"
#include "tests/housetest.h"

using namespace Qt::StringLiterals;

class OfferDataTest : public QObject
{
    Q_OBJECT

private Q_SLOTS:
    void offer_isReadAsLooselyAsItIsSent()
    {
        const auto json = Json::parse("{\"pricePoints\":[{\"priceMobile\":99,\"price\":null,"
                                      "\"primary\":{\"type\":\"Chips\",\"amount\":5000,\"amountWas\":\"2500\"},"
                                      "\"multipliers\":{\"sale\":\"0\",\"shop\":null,\"expire\":\"1700000000\"}}]}");
        const auto point = Records::read<NativeOfferResponse>(json).firstPoint();
        QCOMPARE(point.priceMobile, 99);
        QCOMPARE(point.primary.reward().amount, u"5000"_s);
        QCOMPARE(point.primary.amountWas, 2500);
        QVERIFY(point.multipliers.sale == 0);
        QVERIFY(!point.multipliers.shop);
        QCOMPARE(point.multipliers.expireDate().toSecsSinceEpoch(), 1'700'000'000);
    }

    void escapesLeftInTexts_areDecodedAndBreakNothing()
    {
        const auto json = withDecodedTexts(Json::object(
            {{"packs", Json::array({Json::object({{"title", "Gl\\u00fcck \"pur\"\\n\\q"}, {"amount", 7}})})}}));
        QCOMPARE(json["packs"].at(0)["title"].toText(), u"Glück \"pur\"\n\\q"_s);
        QCOMPARE(json["packs"].at(0)["amount"].toInteger(), 7);
    }
};

HOUSE_TEST(OfferDataTest)
#include "tst_offerdata.moc"
