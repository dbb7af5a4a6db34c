#include "foundation/text.h"
#include "tests/housetest.h"

using namespace Qt::StringLiterals;

class TextTest : public QObject
{
    Q_OBJECT
private Q_SLOTS:
    void numbers_areReadFromAnything()
    {
        const std::tuple<QString, qint64, double> cases[]
            = {{u"1,234"_s, 1, 1234},      {u"-5"_s, 5, 5},
               {u"12.9"_s, 12, 12.9},      {u"3 000"_s, 3000, 3000},
               {u"abc"_s, 0, 0},           {QString(), 0, 0},
               {u"1.2.3"_s, 1, 0},         {u"9007199254740993"_s, 9007199254740993, 9007199254740992},
               {u"12.5\n7"_s, 127, 12.57}, {u"99999999999999999999"_s, 0, 1e20}};
        for (const auto &[text, whole, real] : cases) {
            QCOMPARE(Text::toLong(text), whole);
            QCOMPARE(Text::toFloat(text), real);
        }
    }

    void writtenNumbers_haveNoExponent()
    {
        QStringList written;
        for (const double number : {0.0, 25.0, 12.5, 0.99, 2'000'000.0})
            written += Text::toStringInvariant(number);
        QCOMPARE(written.join(u' '), u"0 25 12.5 0.99 2000000"_s);
    }

    void places_areEnglishOrPlain()
    {
        const QList<qint64> numbers{1, 2, 3, 4, 11, 12, 13, 21, 32, 101, 111, 113, 1002};
        QStringList places;
        for (const auto number : numbers)
            places += Text::toPlace(number, u"en");
        QCOMPARE(places.join(u' '), u"1st 2nd 3rd 4th 11th 12th 13th 21st 32nd 101st 111th 113th 1002nd"_s);
        QCOMPARE(Text::toPlace(3, u"de"), u"3."_s);
    }

    void romanNumerals_endWhereRomansDid()
    {
        QStringList numerals;
        for (const int number : {4, 1994, 3999, 0, 4000, -3})
            numerals += Text::toRoman(number);
        QCOMPARE(numerals.join(u' '), u"IV MCMXCIV MMMCMXCIX 0 4000 -3"_s);
    }

    void search_findsWhatIsWrittenWithoutSigns()
    {
        QCOMPARE(Text::removeSpecialCharacters(u"Pharaoh's Gold: 3-D!"_s), u"Pharaoh Gold 3D"_s);
    }

    void embeddedVideo_staysOnItsPage()
    {
        QCOMPARE(Text::embeddedVideo(u"video.example"_s, u"a_B-9/../?x=1&autoplay=1#"_s, false, true, true, 30),
                 QUrl(u"https://video.example/embed/a_B-9x1autoplay1?modestbranding=1&playsinline=0&autoplay=0"
                      "&start=30&controls=1"_s));
    }
};

HOUSE_TEST(TextTest)
#include "tst_text.moc"
