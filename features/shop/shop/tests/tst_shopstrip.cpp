#include "features/shop/shop/paymentprogress.h"
#include "features/shop/shop/shopstrip.h"
#include "tests/housetest.h"

using namespace Qt::StringLiterals;

class ShopStripTest : public QObject
{
    Q_OBJECT

    /// Written with single quotation marks.
    template <class Record>
    static Record read(QByteArray json)
    {
        return Records::read<Record>(Json::parse(json.replace("'", "\"")));
    }

    static ShopStrip::Cards stripOf(const QByteArray &catalogue, Shopper shopper = {})
    {
        shopper.text = [](const QString &key, const QVariantMap &) { return key; };
        shopper.rewardName = shopper.rewardPicture = [](const SerializedReward &reward) { return reward.type; };
        auto cards = ShopStrip::layOut(read<ShopInitDataResponse>(catalogue), shopper);
        cards.removeIf([](const ShopCardFace &card) { return card.kind == ShopCardKind::Divider; });
        return cards;
    }

    static QString columnsOf(const ShopStrip::Cards &cards)
    {
        QMap<int, QString> columns;
        for (const auto &card : cards)
            columns[card.x] += (card.lower ? u"/"_s : u""_s) + card.packId;
        return columns.values().join(u' ');
    }

private Q_SLOTS:
    void smallCards_shareColumnsWithinTheirSection_andBrokenPacksAreLeftOut()
    {
        const QByteArray catalogue = "{'chips':[{'id':'d','order':4,'view':1,'subType':'regular'},"
                                     "{'id':'a','order':1,'view':1,'subType':'regular'},"
                                     "{'id':'b','order':2,'view':2,'subType':'regular'},"
                                     "{'id':'no size','view':3,'subType':'regular'},"
                                     "{'id':'no kind','view':1,'subType':'odd'}, 7,"
                                     "{'id':'c','order':2,'view':'Small','subType':3}],"
                                     "'spins':[{'id':'e','view':1}]}";
        QCOMPARE(columnsOf(stripOf(catalogue)), u"a/c b d e"_s);
        QCOMPARE(ShopStrip::faultsOf(read<ShopInitDataResponse>(catalogue)).filter(u"Skipped card"_s).size(), 2);
    }

    void packs_areShownToWhomTheyAreFor()
    {
        const QByteArray catalogue = "{'hotdeals':[{'id':'do-it-yourself','view':2,'subType':'regular'},"
                                     "{'id':'android','view':2,'subType':'regular','iosAbsence':true},"
                                     "{'id':'daily','view':2,'subType':'subscription','subscription':{'type':'dlb-"
                                     "chips'},'meta':{'perDay':1}},"
                                     "{'id':'high','view':2,'subType':'highroller'},"
                                     "{'id':'highroller_loyaltypoints','view':2,'subType':'highroller'}]}";
        QCOMPARE(columnsOf(stripOf(catalogue)), u"android daily highroller_loyaltypoints"_s);
        QCOMPARE(columnsOf(stripOf(catalogue, {.isHighroller = true, .onIos = true})),
                 u"high highroller_loyaltypoints"_s);
    }

    void informationWithoutPictureOrFeature_isLeftOut()
    {
        const QByteArray catalogue = "{'hotdeals':[{'id':'pass','view':2,'subType':'emitter'},"
                                     "{'id':'painted','view':2,'subType':'emitter','bgSlug':'reef'}]}";
        QCOMPARE(columnsOf(stripOf(catalogue)), u"painted"_s);
        QCOMPARE(columnsOf(stripOf(catalogue, {.packsWithFace = {u"pass"_s}})), u"pass painted"_s);
    }

    void discountedHighrollerPack_sellsWhatItsOfferSays()
    {
        const auto card = stripOf("{'hotdeals':[{'id':'highroller_loyaltypoints','view':2,'subType':'highroller',"
                                  "'wasPriceMobile':999,'cartId':'','data':{'pricePoints':[{'priceMobile':799,"
                                  "'shoppingCartId':'c-1','primary':{'type':'Loyalty-Points','amount':70}}]}}]}",
                                  {.discount = u"-20%"_s})
                              .value(0);
        QCOMPARE(card.tier, 799);
        QCOMPARE(card.cartId, u"c-1"_s);
        QCOMPARE(card.discount, u"-20%"_s);
        QCOMPARE(card.amount + u' ' + card.title, u"70 loyalty-points"_s);
        QVERIFY(!card.infoScene.isEmpty());
    }

    void hotDeal_carriesTheMultiplierOfItsOwnGoods_data()
    {
        QTest::addColumn<QByteArray>("pack");
        QTest::addColumn<QString>("multiplier");
        QTest::newRow("jokers") << "'type':'jackpotJoker'"_ba << u"x1.5"_s;
        QTest::newRow("chips first") << "'type':'jackpotJoker','extras':[{'type':'chips'}]"_ba << u"x2"_s;
        QTest::newRow("other goods") << "'type':'goldenslot'"_ba << QString();
        QTest::newRow("a sale that is over") << "'type':'freespins'"_ba << QString();
        QTest::newRow("asks for its offer") << "'type':'chips','isOfferLayer':true"_ba << QString();
    }
    void hotDeal_carriesTheMultiplierOfItsOwnGoods()
    {
        QFETCH(QByteArray, pack);
        const HeartbeatResponse heartbeat{
            .paymentMulti = {2, 101}, .jokerMulti = {1.5, 101}, .freespinsMulti = {3, 100}};
        const Shopper shopper{.sales = runningSales(heartbeat, QDateTime::fromSecsSinceEpoch(100))};
        QTEST(stripOf("{'hotdeals':[{'view':2,'subType':'offer'," + pack + "}]}", shopper).at(0).multiplier,
              "multiplier");
    }

    void spinsTitle_losesItsNumberButNeverItsOnlyWord()
    {
        const auto cards = stripOf("{'spins':[{'view':2,'type':'freespins','title':'10 Free Spins'},"
                                   "{'view':2,'type':'freespins','title':'Freispiele'}]}");
        QCOMPARE(cards.at(0).title, u"Free Spins"_s);
        QCOMPARE(cards.at(1).title, u"Freispiele"_s);
    }

    void menu_followsTheSectionWithMostWholeCardsInView()
    {
        const auto cards = stripOf("{'chips':[{'view':2,'subType':3}],'spins':[{'view':2},{'view':2}]}");
        const auto end = [&](int card) { return cards.at(card).x + cards.at(card).width; };
        QCOMPARE(ShopStrip::sectionInView(cards, 0, end(2) - 1), ShopCategory::Chips);
        QCOMPARE(ShopStrip::sectionInView(cards, 0, end(2)), ShopCategory::Spins);
        QCOMPARE(ShopStrip::sectionInView(cards, 0, end(0) - 1), ShopCategory::None);
    }

    void paymentBar_fillsUpToItsNextStep()
    {
        const auto bar = progressOf(read<PaymentBarStatus>(
            "{'enabled':true,'priceFormat':'{{price}} {{currency}}','thresholds':[{'progress':100,'progressBefore':40},"
            "{'progress':40,'diff':'6,00','currencySymbol':'zl','reward':{'type':'JackpotJoker'}},{'diff':'9'},{}]}"));
        QCOMPARE(bar.fillBefore, 0.1);
        QCOMPARE(bar.fill, 0.35);
        QCOMPARE(bar.missing, u"6,00 zl"_s);
        QCOMPARE(bar.next.type, u"JackpotJoker"_s);
        QVERIFY(!bar.complete);
        QVERIFY(progressOf(read<PaymentBarStatus>("{'enabled':true,'thresholds':[{'progress':100}]}")).complete);
    }
};

HOUSE_TEST(ShopStripTest)
#include "tst_shopstrip.moc"
