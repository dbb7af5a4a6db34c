#include "sandboxtest.h"

#include <QRegularExpression>

class TextsTest : public QObject
{
    Q_OBJECT

    static QString read(const QString &name)
    {
        QFile file(u":/texts/"_s + name);
        return file.open(QFile::ReadOnly) ? QString::fromUtf8(file.readAll()) : QString();
    }
    static QStringList placeholders(const QString &text)
    {
        static const QRegularExpression pattern(u"\\{+ *(\\w+) *\\}+"_s);
        QStringList names;
        for (const auto &match : pattern.globalMatch(text))
            names += match.captured(1).toLower();
        names.sort();
        return names;
    }

private Q_SLOTS:
    void everyText_isTranslated_data()
    {
        QTest::addColumn<QString>("locale");
        for (const char *locale : {"de_DE", "pl_PL"})
            QTest::newRow(locale) << QString::fromLatin1(locale);
    }
    void everyText_isTranslated()
    {
        QFETCH(QString, locale);
        QHash<QString, QString> translations;
        static const QRegularExpression entry(u"^msgid \"(.*)\"\\nmsgstr \"(.+)\"$"_s,
                                              QRegularExpression::MultilineOption);
        for (const auto &match : entry.globalMatch(read(u"translations/%1.po"_s.arg(locale))))
            translations.insert(match.captured(1).replace(u"\\\""_s, u"\""_s), match.captured(2));

        QStringList missing;
        QString section;
        for (const auto &line : read(u"textmapping.ini"_s).split(u'\n')) {
            if (line.startsWith(u'['))
                section = line;
            const auto text = line.section(u'=', 1);
            if (text.isEmpty() || line.startsWith(u';') || section == u"[appnames]"_s)
                continue;
            if (!translations.contains(text))
                missing += text;
            else
                QVERIFY2(placeholders(text) == placeholders(translations[text]), qPrintable(text));
        }
        missing.removeDuplicates();
        QVERIFY2(missing.isEmpty(), qPrintable(u"Please translate: "_s + missing.join(u" | "_s)));
    }
};

HOUSE_TEST(TextsTest)
#include "tst_texts.moc"
