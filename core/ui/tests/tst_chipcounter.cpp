#include "tests/housetest.h"
#include "ui/topbar/chipcounter.h"

#include <QSignalSpy>

using namespace Qt::StringLiterals;

namespace {

class Purse : public QObject
{
    Q_OBJECT
    Q_PROPERTY(qint64 chips MEMBER chips NOTIFY changed)
public:
    qint64 chips = 0;
    void hold(qint64 amount)
    {
        chips = amount;
        Q_EMIT changed();
    }
Q_SIGNALS:
    void changed();
};

} // namespace

class ChipCounterTest : public QObject
{
    Q_OBJECT

    /// All that the player reads until the counter rests.
    static QList<qint64> readings(ChipCounter &counter, Purse &purse, qint64 amount)
    {
        QList<qint64> read;
        QObject context;
        connect(&counter, &ChipCounter::textChanged, &context,
                [&] { read += counter.text().remove(QChar::Nbsp).toLongLong(); });
        purse.hold(amount);
        [&] { QTRY_COMPARE(read.value(read.size() - 1), amount); }();
        return read;
    }

private Q_SLOTS:
    void amounts_countWithoutAStepBackAndEndExactly()
    {
        const qint64 quintillion = 9'007'199'254'740'993'001; // no double holds it
        Purse purse;
        purse.hold(5);
        ChipCounter counter;
        counter.setProperty("duration", 400);
        counter.setEasing(QEasingCurve::OutBack); // it swings past its end
        counter.setTarget(&purse);
        counter.setPropertyName(u"chips"_s);
        QCOMPARE(counter.text(), u"5"_s);

        const auto up = readings(counter, purse, quintillion);
        QVERIFY(up.size() > 2 && std::ranges::is_sorted(up));
        const auto down = readings(counter, purse, 7);
        QVERIFY(std::ranges::is_sorted(down, std::greater()));
    }

    void secondWinWhileCounting_goesOnFromWhatIsRead()
    {
        Purse purse;
        ChipCounter counter;
        counter.setProperty("duration", 20'000); // even a busy machine sees it count
        counter.setTarget(&purse);
        counter.setPropertyName(u"chips"_s);
        purse.hold(1'000'000);
        QTRY_VERIFY(counter.text() != u"0");
        const auto read = counter.text().remove(QChar::Nbsp).toLongLong();
        QVERIFY(read < 1'000'000);
        counter.setProperty("duration", 50);
        QVERIFY(readings(counter, purse, 2'000'000).first() >= read);
    }
};

HOUSE_TEST(ChipCounterTest)
#include "tst_chipcounter.moc"
