#include "ini.h"

QHash<QString, QString> Ini::read(QStringView text)
{
    QHash<QString, QString> values;
    QString section;
    for (const auto &piece : text.tokenize(u'\n', Qt::SkipEmptyParts)) {
        const auto line = piece.trimmed();
        if (line.isEmpty() || line.startsWith(u';') || line.startsWith(u'#'))
            continue;
        if (line.startsWith(u'[')) {
            if (line.size() > 1)
                section = line.sliced(1).chopped(1).toString() + u'.';
            continue;
        }
        const auto equals = line.indexOf(u'=');
        if (equals < 0)
            continue;
        const auto name = section + line.first(equals).trimmed().toString();
        if (!values.contains(name))
            values[name] = line.sliced(equals + 1).trimmed().toString();
    }
    return values;
}
