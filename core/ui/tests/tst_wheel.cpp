#include "tests/housetest.h"
#include "ui/wheel/wheel.h"

#include <QSignalSpy>

class WheelTest : public QObject
{
    Q_OBJECT

    using Next = WheelGeometry::Next;

private Q_SLOTS:
    void everySpin_endsInsideItsField_data()
    {
        QTest::addColumn<int>("count");
        QTest::addColumn<QList<qreal>>("weights");
        for (const int count : {1, 5, 8, 10, 12, 20})
            QTest::addRow("%d equal", count) << count << QList<qreal>();
        QTest::newRow("unequal") << 0 << QList<qreal>{.1, 700, 33, 1, 250};
    }

    void everySpin_endsInsideItsField()
    {
        QFETCH(int, count);
        QFETCH(QList<qreal>, weights);
        for (const auto next : {Next::Clockwise, Next::Anticlockwise}) {
            const auto wheel = count ? WheelGeometry::equal(count, next) : WheelGeometry::weighted(weights, next);
            for (int field = 0; field < wheel.count(); ++field) {
                for (const qreal offset : {-1., -.9, 0., .37, 1.}) {
                    for (const auto &[from, clockwise] : {std::pair(0., true), {-713.5, true}, {9., false}}) {
                        const qreal way = WheelGeometry::way(from, wheel.rotationOf(field, offset), clockwise, 3);
                        QCOMPARE(wheel.fieldAt(from + way), field);
                        QCOMPARE(way > 0, clockwise);
                        QVERIFY(qAbs(way) >= 1080 && qAbs(way) <= 1440);
                    }
                }
            }
        }
    }

    void fields_lieWhereTheyAreDrawn()
    {
        const auto twenty = WheelGeometry::equal(20, Next::Anticlockwise);
        QCOMPARE(twenty.fieldAt(351.1), 0);
        QCOMPARE(twenty.fieldAt(8.9), 0);
        QCOMPARE(twenty.fieldAt(342), 1);
        QCOMPARE(twenty.fieldsPassed(20, -40), QList({0, 1, 2}));

        const auto slices = WheelGeometry::weighted({1, 0, 3}, Next::Clockwise);
        QCOMPARE(slices.fieldAt(slices.rotationOfShare(.24)), 0);
        QCOMPARE(slices.fieldAt(slices.rotationOfShare(.26)), 2);
        QCOMPARE(slices.fieldAt(slices.rotationOfShare(1)), 2);
        QCOMPARE(slices.fieldsPassed(10, 370), QList({2, 0}));
        QCOMPARE(WheelGeometry::weighted({0, 0}, Next::Clockwise).fieldAt(10), -1);
    }

    void spin_tellsEveryFieldAndStopsOnce()
    {
        Wheel wheel;
        wheel.setProperty("fieldCount", 20);
        wheel.setProperty("duration", 80);
        wheel.setProperty("jitter", 1);
        wheel.setProperty("snapDuration", 20);
        QSignalSpy passed(&wheel, &Wheel::passed);
        QSignalSpy stopped(&wheel, &Wheel::stopped);
        QVERIFY(!wheel.spinTo(20));

        QVERIFY(wheel.spinTo(15));
        QTRY_VERIFY(!wheel.isSpinning());
        QCOMPARE(passed.count(), 3 * 20 + 5);
        QCOMPARE(wheel.rotation(), -wheel.angleOf(15));

        wheel.setProperty("duration", 600'000);
        wheel.spinTo(3);
        wheel.finish();
        wheel.finish();
        QTRY_VERIFY(!wheel.isSpinning());
        wheel.finish();
        QVERIFY(!wheel.isSpinning());
        QCOMPARE(QList<QVariantList>(stopped), QList<QVariantList>({{15}, {3}}));
    }
};

HOUSE_TEST(WheelTest)
#include "tst_wheel.moc"
