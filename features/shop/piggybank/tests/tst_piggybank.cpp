#include "features/shop/piggybank/piggybank.h"
#include "features/shop/piggybank/piggythemes.h"
#include "tests/housetest.h"
#include "tests/support/road.h"

using namespace Qt::StringLiterals;

class PiggyBankTest : public QObject
{
    Q_OBJECT

private Q_SLOTS:
    void fullStages_data()
    {
        QTest::addColumn<int>("stage");
        QTest::addColumn<double>("progress");
        QTest::addColumn<int>("highest");
        QTest::newRow("first, nearly full") << 1 << 99.0 << 0;
        QTest::newRow("third") << 3 << 0.0 << 2;
        QTest::newRow("last, not quite full") << 4 << 99.9 << 3;
        QTest::newRow("all") << 4 << 100.0 << 4;
    }
    void fullStages()
    {
        QFETCH(int, stage);
        QFETCH(double, progress);
        QTEST((PiggyData{.stage = stage, .progress = progress}.highest()), "highest");
    }

    void sale_decidesOnThemeAndChips()
    {
        const auto pigIn = [](const QByteArray &sale) {
            return PiggyData::read(Json::parse(R"({"config":{"theme":"spring"},"activeSale":)" + sale + '}'));
        };
        QCOMPARE(pigIn(R"({"type":"reward-sale","multiplier":2.5})").currentTheme(), u"sale-double"_s);
        QCOMPARE(pigIn(R"({"type":"reward-sale","multiplier":"3"})").multiplier(), 3);
        QCOMPARE(pigIn(R"({"type":"payment-sale","multiplier":3})").multiplier(), 1);
        QCOMPARE(pigIn(R"({"type":"moon-sale","multiplier":3})").currentTheme(), u"spring"_s);
        QCOMPARE(PiggyTheme::of(u"../elsewhere"_s).scenePath(), u"piggybank/scenes/piggybank"_s);
    }

    void otherPurchase_leavesThePigWhole()
    {
        Road road({.switches = {"piggy.stage=2"}});
        road.open("piggybank/scenes/piggybank");
        road.tap("*3.99*");
        road.back();
        road.get<PiggyBank>().beginVisit();
        road.settle();
        QCOMPARE(road.requests("piggy-bank/crack"), 0);
        QVERIFY(road.get<PiggyBank>().property("phase").value<PiggyBank::Phase>() == PiggyBank::Phase::Choosing);
    }
};

HOUSE_TEST(PiggyBankTest)
#include "tst_piggybank.moc"
