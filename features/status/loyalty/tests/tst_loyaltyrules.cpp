#include "features/status/loyalty/loyaltystanding.h"
#include "tests/housetest.h"

using namespace Qt::StringLiterals;

class LoyaltyRulesTest : public QObject
{
    Q_OBJECT

private Q_SLOTS:
    void emptyLayers_leaveWhatWasThere()
    {
        QVERIFY(!LoyaltyRules::layers(Json()));
        QVERIFY(!LoyaltyRules::layers(Json::array({})));
    }

    void layers_tellOffersAndTheLastGift()
    {
        const auto layers = LoyaltyRules::layers(Json::parse(R"([
            {"type":"level-dropped","data":{"slug":"loyalty-499.2","missingPoints":1500,"currentLevel":3,
                                            "goods":[{"type":"chips","amount":"5"}]}},
            {"type":"monthly-surprise","data":{"details":{"items":[{"type":"joker"}]}}},
            {"type":"something-new","data":{"specialOffer":{"slug":"no price","goods":[{"type":"chips"}]}}},
            {"type":"regulation-drop","data":{"specialOffer":{"slug":"empty","goods":[]}}},
            {"type":"monthly-surprise","data":{"details":{"items":[{"type":"chips"},{"type":"xp"}]}}}])"));
        QVERIFY(layers);
        QCOMPARE(layers->gift.size(), 2);
        QCOMPARE(layers->offers.size(), 2);
        const auto &dropped = layers->offers.first();
        QCOMPARE(dropped.offerType, LoyaltyOffer::StateDown);
        QCOMPARE(dropped.priceTier, 499);
        QCOMPARE(dropped.missingPoints, 1500);
        QCOMPARE(layers->offers.last().offerType, LoyaltyOffer::Default);
        QCOMPARE(layers->offers.last().priceTier, 0);
    }

    void benefits_areRoundedToTheEvenPercent_andTheJackpotFollowsItsTable()
    {
        const auto benefits
            = LoyaltyRules::benefits({.bonusLevelHourly = .125, .bonusPurchase = .375, .phoneService = true}, 6);
        QStringList told;
        for (const auto &benefit : benefits)
            told += benefit.percentText() + (benefit.isGranted() ? u"+"_s : u"-"_s);
        QCOMPARE(told.join(u' '), u"12%+ 38%+ 0%- - 60%+ - +"_s);
    }

    void shopBonus_isCut_howeverLarge()
    {
        QCOMPARE(LoyaltyRules::shopBonus(.29), u"29%"_s);
        QCOMPARE(LoyaltyRules::shopBonus(.375), u"37%"_s);
        QCOMPARE(LoyaltyRules::shopBonus(1e9), u"100000000000%"_s);
    }

    void standing_holdsForAnyLevelAndTable_data()
    {
        QTest::addColumn<int>("level");
        QTest::addColumn<int>("levels"); // in the table, each a hundred points after the last
        QTest::addColumn<QString>("gem");
        QTest::addColumn<QString>("way");
        QTest::addColumn<double>("progress");
        QTest::newRow("no status") << 0 << 9 << u"none"_s << u"50 / 100"_s << .5;
        QTest::newRow("on the way") << 2 << 9 << u"amber"_s << u"50 / 300"_s << 50. / 300;
        QTest::newRow("at the top") << 8 << 9 << u"diamond"_s << u"50"_s << 1.;
        QTest::newRow("no table") << 3 << 0 << u"opal"_s << u"50"_s << 0.;
        QTest::newRow("a short table") << 3 << 2 << u"opal"_s << u"50 / 100"_s << .5;
        QTest::newRow("beyond all") << 99 << 9 << u"diamond"_s << u"50"_s << 1.;
        QTest::newRow("below all") << -4 << 9 << u"none"_s << u"50 / 100"_s << .5;
    }
    void standing_holdsForAnyLevelAndTable()
    {
        QFETCH(int, level);
        QFETCH(int, levels);
        QList<LoyaltyLevelDetails> table(levels);
        for (int i = 0; i < levels; ++i)
            table[i].points = 100 * i;
        LoyaltyResponseData status;
        status.currentPoints = 50;
        const auto standing = LoyaltyStanding::of(level, status, table);
        QTEST(standing.gem(), "gem");
        QTEST(standing.wayText().replace(QChar::Nbsp, u' '), "way");
        QTEST(standing.progress(), "progress");
        QCOMPARE(standing.goalProgress(), 0);
    }
};

HOUSE_TEST(LoyaltyRulesTest)
#include "tst_loyaltyrules.moc"
