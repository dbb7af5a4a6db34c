#include "features/competitions/racing/racefield.h"
#include "tests/housetest.h"

#include <QAbstractItemModelTester>

using namespace Qt::StringLiterals;

class RaceFieldTest : public QObject
{
    Q_OBJECT

    static constexpr RacePace pace{.laps = 5, .acceleration = 0.006, .maxSpeed = 0.07};

    static RacePlayer at(const QString &id, qint64 progress, bool own = false)
    {
        return {.userId = id, .progress = progress, .own = own};
    }
    static double after(int frames, int perSecond)
    {
        RaceField field(pace, nullptr);
        field.tell({at(u"a"_s, 0, true)});
        field.tell({at(u"a"_s, 60, true)});
        for (int frame = 0; frame < frames; ++frame)
            field.advance(1. / perSecond);
        return field.own()->progress();
    }

private Q_SLOTS:
    void speed_isTheSameOnEveryDisplay()
    {
        const double slow = after(30 * 6, 30);
        QVERIFY(slow > 0.08 && slow < 0.2);
        QVERIFY(qAbs(slow - after(120 * 6, 120)) < 0.001);
    }

    void figure_arrivesOnceAndNeverRunsBackwards()
    {
        RaceField field(pace, nullptr);
        const QAbstractItemModelTester tester(&field);
        QSignalSpy arrived(&field, &RaceField::ownArrived);
        field.tell({at(u"a"_s, 57, true)});
        QCOMPARE(field.own()->lap(), 3);
        QCOMPARE(field.own()->progress(), 0.57); // it is there at once
        field.tell({at(u"a"_s, 100, true)});
        double before = 0;
        for (int frame = 0; frame < 60 * 60 && arrived.isEmpty(); ++frame) {
            field.advance(1. / 60);
            QVERIFY(field.own()->progress() >= before);
            before = field.own()->progress();
        }
        QCOMPARE(arrived.size(), 1);
        QCOMPARE(field.own()->lap(), 5);
        QVERIFY(field.isSomebodyAtFinish() && !field.isRunning());
        field.tell({at(u"a"_s, 40, true)});
        field.advance(1);
        QCOMPARE(field.own()->progress(), before);
    }

    void places_followTheShownWay_andTiesKeepTheirOrder()
    {
        RaceField field(pace, nullptr);
        field.tell({at(u"a"_s, 10), at(u"b"_s, 10), at(u"c"_s, 30, true), at(u"d"_s, 10), at(u"e"_s, 5)});
        QStringList order;
        for (int frame = 0; frame < 3; ++frame) {
            field.advance(0.1);
            for (const auto *figure : field.ranking())
                order += figure->userId();
        }
        QCOMPARE(order.join(u""_s), u"cabdecabdecabde"_s);
        QList<int> colors;
        for (const auto *figure : field.ranking())
            colors += figure->color;
        QCOMPARE(colors, (QList{0, 1, 2, 3, 0}));
        field.tell({at(u"c"_s, 0, true), at(u"f"_s, 0)}); // the next race
        QCOMPARE(field.rowCount(), 2);
    }

    void rewards_belongToThePlaces_alsoWhileTheFiguresCatchUp()
    {
        RaceField field(pace, nullptr);
        field.tell({{.userId = u"a"_s, .progress = 30, .reward = 6}, {.userId = u"b"_s, .progress = 10, .reward = 30}});
        QCOMPARE(field.ranking().first()->userId(), u"a"_s);
        QCOMPARE(field.rewardTextAt(1), u"30"_s);
        QCOMPARE(field.rewardTextAt(2), u"6"_s);
        QCOMPARE(field.rewardTextAt(3), QString());
    }
};

HOUSE_TEST(RaceFieldTest)
#include "tst_racefield.moc"
