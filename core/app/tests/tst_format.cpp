#include "app/player/format.h"
#include "foundation/richtext.h"
#include "tests/housetest.h"

using namespace Qt::StringLiterals;

class FormatTest : public QObject
{
    Q_OBJECT

    /// No-break spaces are hard to see in a table.
    static QString plain(QString text) { return text.replace(QChar::Nbsp, u' '); }

private Q_SLOTS:
    void initTestCase()
    {
        Format::setLanguage(QLocale(u"en_GB"_s), [](const QString &key) {
            static const QHash<QString, QString> texts{
                {u"numbers.K"_s, u"K"_s},         {u"numbers.M"_s, u"MIO"_s},     {u"numbers.G"_s, u"BIL"_s},
                {u"numbers.T"_s, u"TRIL"_s},      {u"numbers.P"_s, u"QUAD"_s},    {u"numbers.E"_s, u"QUIN"_s},
                {u"div.hoursshort"_s, u"h"_s},    {u"div.day"_s, u"day"_s},       {u"div.days"_s, u"days"_s},
                {u"div.hour"_s, u"hour"_s},       {u"div.hours"_s, u"hours"_s},   {u"div.minute"_s, u"minute"_s},
                {u"div.minutes"_s, u"minutes"_s}, {u"div.second"_s, u"second"_s}, {u"div.seconds"_s, u"seconds"_s}};
            return texts.value(key, key);
        });
    }

    void chips_data()
    {
        QTest::addColumn<qint64>("amount");
        QTest::addColumn<QString>("full");
        QTest::addColumn<QString>("shortened");
        QTest::addColumn<QString>("whole");
        const auto row = [](qint64 amount, const QString &full, const QString &shortened, const QString &whole) {
            QTest::addRow("%lld", amount) << amount << full << shortened << whole;
        };
        row(-5, u"0"_s, u"0"_s, u"0"_s);
        row(0, u"0"_s, u"0"_s, u"0"_s);
        row(989, u"989"_s, u"989"_s, u"989"_s);
        row(1000, u"1000"_s, u"1 K"_s, u"1 K"_s);
        row(9000, u"9000"_s, u"9 K"_s, u"9 K"_s);
        row(10000, u"10 000"_s, u"10 K"_s, u"10 K"_s);
        row(999999, u"999 999"_s, u"999.99 K"_s, u"999 K"_s);
        row(1050000, u"1 050 000"_s, u"1.05 MIO"_s, u"1 MIO"_s);
        row(9999999, u"9 999 999"_s, u"9.99 MIO"_s, u"9 MIO"_s);
        row(1234567890, u"1 234 567 890"_s, u"1.23 BIL"_s, u"1 BIL"_s);
        row(4100000000, u"4 100 000 000"_s, u"4.1 BIL"_s, u"4 BIL"_s);
        row(544000231678, u"544 000 231 678"_s, u"544 BIL"_s, u"544 BIL"_s);
        row(189999999231678, u"189 999 999 231 678"_s, u"189.99 TRIL"_s, u"189 TRIL"_s);
        row(87849999999231678, u"87 849 999 999 231 678"_s, u"87.84 QUAD"_s, u"87 QUAD"_s);
        row(9223372036854775807, u"9 223 372 036 854 775 807"_s, u"9.22 QUIN"_s, u"9 QUIN"_s);
    }

    void chips()
    {
        QFETCH(qint64, amount);
        QTEST(plain(Format::toChipString(amount)), "full");
        QTEST(plain(Format::toChipString(amount, Format::Short)), "shortened");
        QTEST(plain(Format::toChipString(amount, Format::Short | Format::HideDecimals)), "whole");
    }

    void chipIcon_standsBehindAmountsOnly()
    {
        QVERIFY(RichText::markupOf(Format::toChipString(5, Format::WithIcon)).startsWith(u"5\u00A0<sprite="_s));
        QCOMPARE(Format::toChipString(-5, Format::WithIcon), u"0"_s);
    }

    void durations_data()
    {
        QTest::addColumn<QString>("text");
        QTest::addColumn<QString>("expected");
        const auto row = [](const QString &text, const char *expected) {
            QTest::newRow(expected) << plain(text) << QString::fromLatin1(expected);
        };
        const qint64 hour = 3600;
        const qint64 day = 24 * hour;
        const auto all = Format::Hours | Format::Minutes | Format::Seconds;
        row(Format::readable(day + 2 * hour + 180, 2, all), "1 day 2 hours");
        row(Format::readable(2 * day + 180, 4, all), "2 days");
        row(Format::readable(hour + 61, 4, all), "1 hour 1 minute 1 second");
        row(Format::readable(5 * hour + 120 + 2, 1, all), "5 hours");
        row(Format::readable(120, 2, Format::Hours | Format::Seconds), "");
        row(Format::formatted(2 * day), "2 days");
        row(Format::formatted(day + 5 * hour), "1 day 5 h");
        row(Format::formatted(day + 5 * hour, Format::Comma), "1 day, 5 hours");
        row(Format::formatted(65), "01:05");
        row(Format::formatted(2 * hour + 65), "02:01:05");
        row(Format::formatted(2 * hour + 60), "02:01");
        row(Format::formatted(3 * hour + 65, Format::Minutes), "03:01");
        row(Format::formatted(4 * hour, {}), "04");
        row(Format::formatted(-9), "00:00");
        row(Format::remaining(3 * hour), "03:00:00");
        row(Format::remaining(179), "02:59");
        row(Format::clock(day + hour + 2), "01:00:02");
        row(Format::days(hour) + u"|"_s + Format::days(9 * day), "|9 days");
        row(Format::dayCount(0) + u"|"_s + Format::dayCount(1) + u"|"_s + Format::dayCount(2), "0 day|1 day|2 days");
    }

    void durations()
    {
        QFETCH(QString, text);
        QTEST(text, "expected");
    }

    void decimalsAndDates_followTheLanguage()
    {
        const auto english = QDateTime({2024, 3, 9}, {17, 5});
        QCOMPARE(Format::date(english), u"09/03/2024"_s);
        Format::setLanguage(QLocale(u"de_DE"_s), [](const QString &key) { return key; });
        QCOMPARE(plain(Format::toChipString(1500000, Format::Short)), u"1,5 numbers.M"_s);
        QCOMPARE(Format::number(1.5), u"1,5"_s);
        QCOMPARE(Format::percent(12.5), u"12,50%"_s);
        QCOMPARE(Format::dateTime(english), u"09.03.24 17:05"_s);
    }
};

HOUSE_TEST(FormatTest)
#include "tst_format.moc"
