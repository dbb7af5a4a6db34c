#pragma once

#include "log.h"

#include <QMetaEnum>
#include <QRandomGenerator>

#include <algorithm>

/// For enumerations that Qt knows through Q_ENUM.
namespace Enums {

/// In ascending order.
template <class Enum>
QList<Enum> values()
{
    const auto type = QMetaEnum::fromType<Enum>();
    QList<Enum> values;
    for (int i = 0; i < type.keyCount(); ++i)
        values += Enum(type.value(i));
    std::ranges::sort(values);
    return values;
}

/// The value behind this one, and the one before it, round and round.
template <class Enum>
Enum next(Enum value)
{
    const auto all = values<Enum>();
    return all[(all.indexOf(value) + 1) % all.size()];
}
template <class Enum>
Enum previous(Enum value)
{
    const auto all = values<Enum>();
    return all[(all.indexOf(value) + all.size() - 1) % all.size()];
}

template <class Enum>
Enum random()
{
    const auto all = values<Enum>();
    return all[QRandomGenerator::global()->bounded(all.size())];
}

template <class Enum>
QString name(Enum value)
{
    return QString::fromLatin1(QMetaEnum::fromType<Enum>().valueToKey(int(value)));
}

template <class Enum>
QString toLowerString(Enum value)
{
    return name(value).toLower();
}

template <class Enum>
QStringList lowerNames()
{
    QStringList names;
    for (const auto value : values<Enum>())
        names += toLowerString(value);
    return names;
}

/// The value of exactly that name, else 0, with a log line unless the text is empty.
template <class Enum>
Enum fromName(const QString &name)
{
    bool found = false;
    const auto value = QMetaEnum::fromType<Enum>().keyToValue(name.toLatin1(), &found);
    if (!found && !name.isEmpty())
        Log::error(QStringLiteral("KavuUtils GetValueFromEnumMember (after for each) not found: ") + name);
    return found ? Enum(value) : Enum{};
}

} // namespace Enums
