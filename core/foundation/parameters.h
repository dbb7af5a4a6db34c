/*
 * Looks a name up in a map and turns the loose value into the type asked for. get() calls find(),
 * which calls convert(); a value that is missing or null ends in find() without a word, while one
 * that convert() refuses is logged there. Both end as the fallback in get().
 */
#pragma once

#include "log.h"

#include <QVariantMap>

#include <cmath>
#include <concepts>
#include <optional>
#include <utility>

/// Typed reads from a map of loose values. What a screen is opened with is read by recordIn() of
/// framework/scenes/sceneparameter.h.
///
/// Numbers change their type on the way through QML, so any number serves that fits without loss. For another type
/// there is a warning and the fallback.
namespace Parameters {

// All three types fit into a qint64, which convert() relies on when it calls toLongLong().
inline bool isWhole(const QVariant &value)
{
    const auto type = value.metaType().id();
    return type == QMetaType::Int || type == QMetaType::LongLong || type == QMetaType::UInt;
}

inline bool isReal(const QVariant &value)
{
    return value.metaType().id() == QMetaType::Double || value.metaType().id() == QMetaType::Float;
}

template <class Value>
std::optional<Value> convert(const QVariant &value)
{
    if constexpr (std::is_enum_v<Value>) {
        // A number goes through the integer rules, so 2.0 serves as 2. It isn't compared with the
        // enumerators.
        const auto number = convert<qint64>(value);
        return number ? std::optional(Value(*number)) : std::nullopt;
    } else if constexpr (std::floating_point<Value>) {
        return isWhole(value) || isReal(value) ? std::optional(Value(value.toDouble())) : std::nullopt;
    } else if constexpr (std::integral<Value> && !std::same_as<Value, bool>) {
        const auto real = isReal(value) ? value.toDouble() : 0;
        // The bound keeps the cast to qint64 defined and, as a comparison with NaN is false, keeps
        // NaN out too. 3.0 passes, 3.5 doesn't.
        const bool exact = isWhole(value) || (isReal(value) && std::abs(real) < 0x1p63 && real == std::trunc(real));
        const auto number = isWhole(value) ? value.toLongLong() : exact ? qint64(real) : 0;
        // The range is checked before narrowing: 300 is refused for a quint8 instead of becoming
        // 44.
        return exact && std::in_range<Value>(number) ? std::optional(Value(number)) : std::nullopt;
    } else if constexpr (std::same_as<Value, QStringList>) {
        const bool list = value.metaType().id() == QMetaType::QVariantList;
        return list || value.metaType().id() == QMetaType::QStringList ? std::optional(value.toStringList())
                                                                       : std::nullopt;
    } else if constexpr (std::convertible_to<Value, const QObject *>) {
        // A null pointer counts as no value, so find() warns about it.
        auto *object = qvariant_cast<Value>(value);
        return object ? std::optional(object) : std::nullopt;
    } else {
        // The types must be identical; QVariant's own conversions, such as from text to bool, are
        // not used.
        return value.metaType() == QMetaType::fromType<Value>() ? std::optional(value.value<Value>()) : std::nullopt;
    }
}

template <class Value>
std::optional<Value> find(const QVariantMap &parameters, const QString &name)
{
    const auto value = parameters.value(name);
    if (!value.isValid() || value.metaType().id() == QMetaType::Nullptr)
        return {};
    const auto converted = convert<Value>(value);
    if (!converted)
        Log::warning(
            QStringLiteral("GetValue failed: value from type '%1' not from type '%2'!")
                .arg(QLatin1StringView(value.typeName()), QLatin1StringView(QMetaType::fromType<Value>().name())));
    return converted;
}

template <class Value>
Value get(const QVariantMap &parameters, const QString &name, const Value &fallback = {})
{
    return find<Value>(parameters, name).value_or(fallback);
}

} // namespace Parameters
