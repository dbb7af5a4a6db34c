#include "features/slots/jackpotwheel/jackpotwin.h"
#include "tests/housetest.h"

#include <QRandomGenerator>

using namespace Qt::StringLiterals;

class JackpotWinTest : public QObject
{
    Q_OBJECT

private Q_SLOTS:
    void wheel_stopsWhereTheWonAmountStands_data()
    {
        QTest::addColumn<QList<qint64>>("values");
        QTest::addColumn<qint64>("amount");
        QTest::addColumn<QList<int>>("winners");
        const QList<qint64> twelve{900, 10, 20, 30, 10, 50, 60, 70, 10, 90, 100, 110};
        QTest::newRow("once") << twelve << 50LL << QList{5};
        QTest::newRow("the jackpot") << twelve << 900LL << QList{0};
        QTest::newRow("on three fields") << twelve << 10LL << QList{1, 4, 8};
        QTest::newRow("on none, so never in the jackpot's place")
            << twelve << 7LL << QList{1, 2, 3, 4, 5, 6, 7, 8, 9, 10, 11};
        QTest::newRow("five values") << twelve.first(5) << 30LL << QList{3, 8};
        QTest::newRow("too many values") << twelve + QList<qint64>{5} << 5LL
                                         << QList{1, 2, 3, 4, 5, 6, 7, 8, 9, 10, 11};
    }
    void wheel_stopsWhereTheWonAmountStands()
    {
        QFETCH(QList<qint64>, values);
        QFETCH(qint64, amount);
        QRandomGenerator chance(7);
        QSet<int> seen;
        for (int i = 0; i < 300; ++i) {
            const auto fields = JackpotFields::of({.amount = amount, .wheelValues = values}, chance);
            QCOMPARE(fields.values.size(), JackpotFields::count);
            QCOMPARE(fields.values[fields.winning], amount);
            QCOMPARE(fields.values.first(), values.first());
            seen += fields.winning;
        }
        auto winners = seen.values();
        std::ranges::sort(winners);
        QTEST(winners, "winners");
    }

    void longAmounts_areShortOnTheirField()
    {
        const auto shown = JackpotFields{.values = {999'999'999, 1'000'000'000}}.texts();
        QCOMPARE(shown.first().count(u'9'), 9);
        QVERIFY(shown.last().count(u'0') < 9);
    }
};

HOUSE_TEST(JackpotWinTest)
#include "tst_jackpotwin.moc"
