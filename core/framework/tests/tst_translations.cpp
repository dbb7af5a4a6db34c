#include "framework/texts/translations.h"
#include "tests/housetest.h"

using namespace Qt::StringLiterals;

class TranslationsTest : public QObject
{
    Q_OBJECT
private Q_SLOTS:
    void parsePo_readsEntriesHoweverTheyAreWritten()
    {
        QFile file(QStringLiteral(TEST_DATA "/entries.po"));
        QVERIFY(file.open(QIODevice::ReadOnly));
        const auto texts = parsePo(QString::fromUtf8(file.readAll()));
        QCOMPARE(texts.size(), 3);
        QCOMPARE(texts[u"day"_s], u"Tag"_s);
        QCOMPARE(texts[u"Say \"hello\""_s], u"Sag \"hallo\""_s);
        QCOMPARE(texts[u"a long text"_s], u"ein langer Text"_s);
    }

    void escapes_becomeWhatTheyStandFor()
    {
        QCOMPARE(withoutEscapes(u"one\\ntwo\\t\\\"three\\\" C:\\\\new \\"_s), u"one\ntwo\t\"three\" C:\\new \\"_s);
        QCOMPARE(withoutEscapes(u"5\\u00a0\\x41\\101\\.\\u12"_s), u"5\u00a0AA.u12"_s);
    }

    void singleLetters_stayWithTheNextWord()
    {
        QCOMPARE(withBoundLetters(u"Idź w las i z psem, 5 % {{ i }} (w {a} o"_s),
                 u"Idź w\u00a0las i\u00a0z\u00a0psem, 5\u00a0% {{ i }} (w\u00a0{a} o"_s);
    }

    void replacements_areFoundInEverySpelling()
    {
        const auto text = u"{{ AMOUNT }} {{amount}} { amount } {Amount} {\u200c{amount}\u200c} {other}"_s;
        QCOMPARE(withReplacements(text, {{u"amount"_s, 5}}), u"5 5 5 5 5 {other}"_s);
        QCOMPARE(withReplacements(u"Noch {time}. Los!"_s, {{u"time"_s, u"14 Std."_s}}), u"Noch 14 Std. Los!"_s);
    }

    void word_takesTheFormThatGoesWithItsNumber()
    {
        const auto text = u"{amount} {Amount|joker|jokery|jokerów}"_s;
        for (const auto &[number, shown] : {std::pair{u"1"_s, u"1 joker"_s},
                                            {u"3"_s, u"3 jokery"_s},
                                            {u"12"_s, u"12 jokerów"_s},
                                            {u"1 022"_s, u"1 022 jokery"_s},
                                            {u"2 mln"_s, u"2 mln jokerów"_s}})
            QCOMPARE(withReplacements(text, {{u"amount"_s, number}}), shown);
        QCOMPARE(withReplacements(u"{amount|joker|jokery|jokerów}"_s, {}), u"Jokery"_s);
    }

    void locale_isOneThatTheBackendSupports()
    {
        const QStringList supported{u"de_DE"_s, u"en_GB"_s};
        QCOMPARE(chooseLocale(u"fr_FR"_s, u"de_DE"_s, supported), u"en_GB"_s);
        QCOMPARE(chooseLocale({}, u"de_DE"_s, supported), u"de_DE"_s);
        QCOMPARE(toIso2(u"pt_br"_s), u"pt-br"_s);
        QCOMPARE(toIso2(u"pt_BR"_s), u"pt"_s);
        QCOMPARE(toIso4(u"de"_s), u"de_DE"_s);
    }
};

HOUSE_TEST(TranslationsTest)
#include "tst_translations.moc"
