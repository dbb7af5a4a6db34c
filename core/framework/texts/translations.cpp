#include "translations.h"

#include "foundation/text.h"

#include <QRegularExpression>

using namespace Qt::StringLiterals;

static constexpr QStringView english = u"en_GB";

Translations parsePo(const QString &text)
{
    Translations translations;
    QString source;
    QString translation;
    QString *part = nullptr; // what a line of nothing but a quoted text goes on with
    const auto store = [&] {
        if (!source.isEmpty() && !translations.contains(source))
            translations.insert(source, translation);
        source.clear();
        translation.clear();
    };
    for (QStringView line : QStringView(text).tokenize(u'\n')) {
        line = line.trimmed();
        const auto keyword = line.left(line.indexOf(u'"')).trimmed();
        if (!line.startsWith(u'"')) {
            if (keyword == u"msgid")
                store();
            part = keyword == u"msgid"                            ? &source
                : keyword == u"msgstr" || keyword == u"msgstr[0]" ? &translation
                                                                  : nullptr;
        }
        const auto first = line.indexOf(u'"');
        const auto last = line.lastIndexOf(u'"');
        if (part && first >= 0 && last > first)
            *part += line.mid(first + 1, last - first - 1).toString().replace(u"\\\""_s, u"\""_s);
    }
    store();
    return translations;
}

QString withoutEscapes(const QString &text)
{
    static const QHash<QChar, QChar> meanings{{u'n', u'\n'}, {u't', u'\t'}, {u'r', u'\r'}, {u'f', u'\f'},
                                              {u'v', u'\v'}, {u'a', u'\a'}, {u'b', u'\b'}, {u'e', u'\x1b'}};
    static const QRegularExpression escape(uR"(\\(?:u([[:xdigit:]]{4})|x([[:xdigit:]]{2})|([0-7]{1,3})|(.)))"_s,
                                           QRegularExpression::DotMatchesEverythingOption);
    if (!text.contains(u'\\'))
        return text;
    QString plain;
    qsizetype behind = 0;
    for (const auto &match : escape.globalMatch(text)) {
        plain += text.sliced(behind, match.capturedStart() - behind);
        behind = match.capturedEnd();
        const auto kind = match.lastCapturedIndex();
        const auto written = match.captured(kind);
        if (kind < 4)
            plain += QChar(written.toUShort(nullptr, kind == 3 ? 8 : 16));
        else
            plain += meanings.contains(written[0]) ? QString(meanings[written[0]]) : written;
    }
    return plain + text.sliced(behind);
}

QString withBoundLetters(QString text)
{
    // "{{ i }}" is a placeholder.
    static const QRegularExpression loose(u"(?<![^\\s(>„])[aiouwz]\\K (?!\\}|$)| (?=%)"_s,
                                          QRegularExpression::CaseInsensitiveOption);
    return text.contains(u' ') ? text.replace(loose, QString(QChar::Nbsp)) : text;
}

QString withReplacements(QString text, const QVariantMap &replacements)
{
    if (text.contains(u'|'))
        text = Text::withForms(text, replacements);
    static constexpr QStringView spellings[] = {u"{\u200c{%1}\u200c}", u"{{ %1 }}", u"{{%1}}", u"{ %1 }", u"{%1}"};
    for (auto it = replacements.begin(); it != replacements.end(); ++it) {
        const auto value = it.value().toString();
        for (const auto spelling : spellings) {
            const auto place = spelling.toString().arg(it.key());
            if (value.endsWith(u'.')) // "14 Std." also ends a sentence
                text.replace(place + u'.', value, Qt::CaseInsensitive);
            text.replace(place, value, Qt::CaseInsensitive);
        }
    }
    return text;
}

QString chooseLocale(const QString &player, const QString &device, const QStringList &supported)
{
    const auto &wanted = player.isEmpty() ? device : player;
    return supported.contains(wanted) ? wanted : english.toString();
}

QString toIso2(const QString &localeLong)
{
    return localeLong.isEmpty() ? u"en"_s : localeLong == u"pt_br" ? u"pt-br"_s : localeLong.left(2);
}

QString toIso4(const QString &locale)
{
    if (locale.isEmpty() || locale == u"en")
        return english.toString();
    return locale == u"pt-br" ? u"pt_BR"_s : locale + u'_' + locale.toUpper();
}
