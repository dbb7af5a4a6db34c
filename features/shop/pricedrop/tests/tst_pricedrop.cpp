#include "features/shop/pricedrop/pricedrop.h"
#include "tests/housetest.h"

class PriceDropTest : public QObject
{
    Q_OBJECT

private Q_SLOTS:
    void percentage_isWhatTheFactorTakesOff_data()
    {
        QTest::addColumn<double>("factor");
        QTest::addColumn<int>("percent");
        QTest::newRow("a quarter") << 0.75 << 25;
        QTest::newRow("no exact double") << 0.8 << 20;
        QTest::newRow("sent as a float") << double(0.6F) << 40;
        QTest::newRow("never more than it is") << 0.666 << 33;
        QTest::newRow("the same price") << 1.0 << 0;
        QTest::newRow("dearer") << 1.5 << 0;
        QTest::newRow("none") << 0.0 << 0;
        QTest::newRow("negative") << -1.0 << 0;
    }
    void percentage_isWhatTheFactorTakesOff()
    {
        QFETCH(double, factor);
        QTEST(PriceDrop::percentageOf(factor), "percent");
    }
};

HOUSE_TEST(PriceDropTest)
#include "tst_pricedrop.moc"
