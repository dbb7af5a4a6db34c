#include "texts.h"

#include "foundation/text.h"

#include <QFile>
#include <QHash>

using namespace Qt::StringLiterals;

namespace Backend {

namespace {

using Dictionary = QHash<QString, QString>;

QStringList linesOf(const QString &name)
{
    QFile file(u":/texts/"_s + name);
    return file.open(QFile::ReadOnly) ? QString::fromUtf8(file.readAll()).split(u'\n') : QStringList();
}

Dictionary readMapping()
{
    Dictionary texts;
    QString section;
    for (const auto &line : linesOf(u"textmapping.ini"_s)) {
        if (line.startsWith(u'['))
            section = line.mid(1, line.indexOf(u']') - 1);
        else if (const auto equals = line.indexOf(u'='); equals > 0 && !line.startsWith(u';'))
            texts.insert(section + u'.' + line.left(equals), line.mid(equals + 1));
    }
    return texts;
}

Dictionary readTranslation(const QString &locale)
{
    Dictionary texts;
    QString source;
    for (const auto &line : linesOf(u"translations/%1.po"_s.arg(locale))) {
        const auto quoted = line.mid(line.indexOf(u'"') + 1).chopped(line.isEmpty() ? 0 : 1);
        if (line.startsWith(u"msgid "_s))
            source = quoted;
        else if (line.startsWith(u"msgstr "_s))
            texts.insert(source, quoted);
    }
    return texts;
}

const Dictionary &mapping()
{
    static const auto texts = readMapping();
    return texts;
}

} // namespace

QString textOf(const QString &slug, const QString &locale)
{
    static const QHash<QString, Dictionary> translations{{u"de_DE"_s, readTranslation(u"de_DE"_s)},
                                                         {u"pl_PL"_s, readTranslation(u"pl_PL"_s)}};
    const auto text = mapping().value(slug, slug);
    return Text::withForms(translations.value(locale).value(text, text));
}

QByteArray englishTranslation()
{
    QStringList entries;
    for (auto text : mapping()) {
        text.replace(u'"', u"\\\""_s);
        entries += u"msgid \"%1\"\nmsgstr \"%1\"\n"_s.arg(text);
    }
    entries.removeDuplicates();
    return entries.join(u'\n').toUtf8();
}

} // namespace Backend
