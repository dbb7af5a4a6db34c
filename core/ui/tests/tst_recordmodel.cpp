#include "tests/housetest.h"
#include "ui/pages/recordmodel.h"

#include <QAbstractItemModelTester>
#include <QSignalSpy>

using namespace Qt::StringLiterals;

struct Rider {
    Q_GADGET
    Q_PROPERTY(QString name MEMBER name)
public:
    QString name;
    int lap = 0;
    bool operator==(const Rider &) const = default;
};

class RecordModelTest : public QObject
{
    Q_OBJECT

    /// A letter a rider; a capital one is a lap ahead.
    static QVariant riders(const QString &letters)
    {
        QList<Rider> riders;
        for (const auto letter : letters)
            riders += Rider{letter.toLower(), letter.isUpper()};
        return QVariant::fromValue(riders);
    }

private Q_SLOTS:
    void rows_stayWhileTheirRecordsDo_data()
    {
        QTest::addColumn<QString>("after");
        QTest::addColumn<int>("rowOfB"); // where its delegate stands then
        QTest::addColumn<int>("changes");
        QTest::newRow("the same") << "abcd" << 1 << 0;
        QTest::newRow("one changes") << "aBcd" << 1 << 1;
        QTest::newRow("an older page") << "xyabcd" << 3 << 0;
        QTest::newRow("others go") << "b" << 0 << 0;
        QTest::newRow("all at once") << "dxCby" << 3 << 1;
        QTest::newRow("twins") << "aabb" << 2 << 0;
        QTest::newRow("none") << "" << -1 << 0;
    }
    void rows_stayWhileTheirRecordsDo()
    {
        QFETCH(QString, after);
        RecordModel model;
        const QAbstractItemModelTester tester(&model);
        model.setKey(u"name"_s);
        model.setRecords(riders(u"abcd"_s));
        const QPersistentModelIndex b = model.index(1);
        const QSignalSpy changed(&model, &RecordModel::dataChanged);
        model.setRecords(riders(after));
        QCOMPARE(model.records().toList(), riders(after).value<QVariantList>());
        QCOMPARE(model.rowCount(), after.size());
        QTEST(b.row(), "rowOfB");
        QTEST(int(changed.size()), "changes");
    }
};

HOUSE_TEST(RecordModelTest)
#include "tst_recordmodel.moc"
