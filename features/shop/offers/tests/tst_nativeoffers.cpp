#include "assets/content/dlcmanager.h"
#include "features/shop/offers/nativeoffers.h"
#include "features/shop/offers/offerrules.h"
#include "framework/features/offers.h"
#include "tests/housetest.h"
#include "tests/support/road.h"

using namespace Qt::StringLiterals;
using namespace std::chrono_literals;

static NativeOfferResponse offerOf(const QByteArray &pricePoints, const QString &layout = u"default-single"_s)
{
    return {.offerName = u"deal"_s,
            .uniqueOfferSetId = u"set"_s,
            .priceFormat = u"{{price}}"_s,
            .templateSlug = layout,
            .templateTheme = u"big-win"_s,
            .pricePoints = Records::readList<PricePointData>(Json::parse(pricePoints))};
}

class NativeOffersTest : public QObject
{
    Q_OBJECT

private Q_SLOTS:
    void offerWithoutAPart_isIncomplete()
    {
        const auto whole = offerOf(R"([{"primary":{"type":"Chips"}}])");
        QVERIFY(OfferRules::isComplete(whole));
        auto nameless = whole;
        nameless.offerName = u"null"_s;
        QVERIFY(!OfferRules::isComplete(nameless));
        QVERIFY(!OfferRules::isComplete(offerOf("[]")));
        QVERIFY(!OfferRules::isComplete(offerOf(R"([{"primary":{"type":"Chips"}},{}])")));
    }

    void expiryAndBonus_areFoundAmongThePrices()
    {
        const auto offer = offerOf(R"([{"multipliers":{"total":20}},
            {"multipliers":{"expire":"1700000500","total":90,"shop":"90"}},
            {"multipliers":{"expire":1700000000,"total":90}}])");
        QCOMPARE(OfferRules::expiry(offer).toSecsSinceEpoch(), 1'700'000'500);
        QVERIFY(OfferRules::bonus(offer).shop == 90);
        QVERIFY(!OfferRules::expiry(offerOf("[{}]")).isValid());
    }

    void prices_standInTheirOrder()
    {
        const auto amounts = [](const QList<PricePointData> &points) {
            QStringList all;
            for (const auto &point : points)
                all += point.primary.amount;
            return all.join(u' ');
        };
        const auto offer
            = offerOf(R"([{"position":2,"primary":{"amount":1490000}},{"position":1,"primary":{"amount":450000}},
            {"position":1,"primary":{"amount":7}}])");
        QCOMPARE(amounts(OfferRules::sideBySide(offer.pricePoints.first(2))), u"450000 1490000"_s);
        QCOMPARE(amounts(OfferRules::cardsInOrder(offer.pricePoints)), u"450000 7 1490000"_s);
    }

    void pictures_dependOnLayoutAndGood()
    {
        QCOMPARE(OfferRules::bundles(offerOf("[{}]")), QStringList{u"nativeoffers/default-single_big-win"_s});
        const auto cards = offerOf(
            R"([{"theme":"plain","primary":{"subType":"galaxy"}},{"theme":"plain","primary":{"subType":"r3"}}])",
            u"Multi-Cards"_s);
        QCOMPARE(
            OfferRules::bundles(cards),
            (QStringList{u"nativeoffers/offer-cards/big-win/galaxy"_s, u"nativeoffers/offer-cards/big-win/plain"_s}));
    }

    void amountUnderAThousand_hasNoUnit()
    {
        using Parts = std::pair<QString, QString>;
        QCOMPARE(OfferRules::numberAndUnit(u"1.49\u00a0M"_s), Parts(u"1.49"_s, u"M"_s));
        QCOMPARE(OfferRules::numberAndUnit(u"900"_s), Parts(u"900"_s, QString()));
    }

    void brokenOffers_areLeftOut()
    {
        Road road;
        for (const auto &slug : {"broken", "without-its-pictures"}) {
            road.turn((QByteArray("offers.push=") + slug).constData());
        }
        road.settle();
        QVERIFY(!road.get<ScenesManager>().isPopUpVisible());
        QCOMPARE(road.requests("offers/impression"), 0);
    }

    void closedOffers_holdNoBundle()
    {
        Road road;
        road.play("moon-owl");
        for (int i = 0; i < 5; ++i) {
            road.turn("offers.push=jokers");
            road.waitForScene("nativeoffers/offerscene");
            road.see("Wild jokers");
            road.back();
            road.waitForClosed("nativeoffers/offerscene");
        }
        const auto ours = QCoro::waitFor(road.get<DlcManager>().load(u"nativeoffers/default-single_jokers"_s));
        QVERIFY(ours);
        road.waitUntil("nobody else holds it", [&] { return ours.use_count() == 1; });
    }

    void offers_waitForTheLastWhoHoldsThemBack()
    {
        Road road;
        auto &offers = road.get<OfferManager>();
        offers.blockOffers(u"form"_s);
        offers.blockOffersWithTimer(u"shop"_s, 1h);
        offers.unblockOffers(u"shop"_s);
        QVERIFY(offers.isBlocked());
        offers.blockOffersWithTimer(u"form"_s, 0ms);
        QVERIFY(!offers.isBlocked());
    }
};

HOUSE_TEST(NativeOffersTest)
#include "tst_nativeoffers.moc"
