#include "features/status/highrollerduel/duelrules.h"
#include "tests/housetest.h"

using namespace Qt::StringLiterals;

class DuelRulesTest : public QObject
{
    Q_OBJECT

private Q_SLOTS:
    void hours_areThoseOfNowOrTheNext_data()
    {
        QTest::addColumn<QString>("now"); // on the 10th
        QTest::addColumn<QString>("start");
        QTest::addColumn<QString>("end");
        QTest::addColumn<QString>("hours");
        QTest::addColumn<bool>("open");
        QTest::newRow("before") << u"17:59"_s << u"18:00"_s << u"22:00"_s << u"10 18:00 - 10 22:00"_s << false;
        QTest::newRow("at the start") << u"18:00"_s << u"18:00"_s << u"22:00"_s << u"10 18:00 - 10 22:00"_s << false;
        QTest::newRow("within") << u"19:00"_s << u"18:00"_s << u"22:00"_s << u"10 18:00 - 10 22:00"_s << true;
        QTest::newRow("after") << u"22:00"_s << u"18:00"_s << u"22:00"_s << u"11 18:00 - 11 22:00"_s << false;
        QTest::newRow("before midnight") << u"23:00"_s << u"22:00"_s << u"02:00"_s << u"10 22:00 - 11 02:00"_s << true;
        QTest::newRow("after midnight") << u"01:00"_s << u"22:00"_s << u"02:00"_s << u"09 22:00 - 10 02:00"_s << true;
        QTest::newRow("all day") << u"12:00"_s << u"00:00"_s << u"00:00"_s << u"10 00:00 - 11 00:00"_s << true;
        QTest::newRow("no such hour") << u"12:00"_s << u"08:00"_s << u"24:30"_s << u" - "_s << false;
        QTest::newRow("nothing") << u"12:00"_s << QString() << u"22"_s << u" - "_s << false;
    }
    void hours_areThoseOfNowOrTheNext()
    {
        QFETCH(QString, now);
        QFETCH(QString, start);
        QFETCH(QString, end);
        const QDateTime time(QDate(2026, 3, 10), QTime::fromString(now));
        const auto hours = Duel::hoursAt(time, start, end);
        QTEST(u"%1 - %2"_s.arg(hours.start.toString(u"dd HH:mm"_s), hours.end.toString(u"dd HH:mm"_s)), "hours");
        QTEST(hours.areOpen(time), "open");
    }

    void stacks_haveOneChipToTwentyThree()
    {
        QString chips;
        for (const int progress : {-3, 0, 2, 3, 9, 100, 900})
            chips += QString::number(Duel::chipsFor(progress)) + u' ';
        QCOMPARE(chips, u"1 1 1 2 3 23 23 "_s);
    }

    void lights_countWholeHours()
    {
        QString lights;
        for (const int left : {3630, 120, 119, 60, 59, 1, 0})
            lights += QString::number(int(Duel::lightsFor(left)));
        QCOMPARE(lights, u"0011220"_s);
    }
};

HOUSE_TEST(DuelRulesTest)
#include "tst_duelrules.moc"
