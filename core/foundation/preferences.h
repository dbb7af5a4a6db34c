#pragma once

#include "records.h"

#include <QDateTime>

#include <optional>
#include <utility>

/// Small values that outlive the process, each kept as JSON text under its key and written at once.
///
/// Types are strict: what was stored as a flag doesn't read as a number. What is missing or of another type reads as
/// the fallback. Serves flags, numbers, enumerations, texts, dates, records, Json, and lists and sets of them.
namespace Preferences {

/// The stored text as it stands; empty when there is none.
QString storedText(const QString &key);
bool storeText(const QString &key, const QString &text);
bool hasKey(const QString &key);
void remove(const QString &key);
void removeAll();

template <class Value>
Json toJson(const Value &value)
{
    if constexpr (Records::Gadget<Value>) {
        return Records::write(value);
    } else if constexpr (std::is_enum_v<Value>) {
        return Json(qToUnderlying(value));
    } else if constexpr (std::same_as<Value, QDateTime>) {
        return value.toOffsetFromUtc(value.offsetFromUtc()).toString(Qt::ISODateWithMs);
    } else if constexpr (std::constructible_from<Json, const Value &>) {
        return Json(value);
    } else {
        QList<Json> elements;
        for (const auto &element : value)
            elements += toJson(element);
        return Json::array(elements);
    }
}

template <class Value>
std::optional<Value> fromJson(const Json &json)
{
    if constexpr (std::same_as<Value, Json>) {
        return json ? std::optional(json) : std::nullopt;
    } else if constexpr (std::same_as<Value, bool>) {
        return json.type() == Json::Type::Bool ? std::optional(json.toBool()) : std::nullopt;
    } else if constexpr (std::is_enum_v<Value>) {
        const auto number = fromJson<std::underlying_type_t<Value>>(json);
        return number ? std::optional(Value(*number)) : std::nullopt;
    } else if constexpr (std::integral<Value>) {
        const bool fits = json.type() == Json::Type::Integer && std::in_range<Value>(json.toInteger());
        return fits ? std::optional(Value(json.toInteger())) : std::nullopt;
    } else if constexpr (std::floating_point<Value>) {
        return json.isNumber() ? std::optional(Value(json.toReal())) : std::nullopt;
    } else if constexpr (std::same_as<Value, QString>) {
        return json.isText() ? std::optional(json.toText()) : std::nullopt;
    } else if constexpr (std::same_as<Value, QDateTime>) {
        const auto time = json.isText() ? QDateTime::fromString(json.toText(), Qt::ISODateWithMs) : QDateTime();
        return time.isValid() ? std::optional(time.toLocalTime()) : std::nullopt;
    } else if constexpr (Records::Gadget<Value>) {
        return json.isObject() ? std::optional(Records::read<Value>(json)) : std::nullopt;
    } else {
        if (!json.isArray())
            return {};
        Value values;
        for (const auto &element : json) {
            auto value = fromJson<typename Value::value_type>(element);
            if (!value)
                return {};
            values.insert(values.end(), std::move(*value));
        }
        return values;
    }
}

template <class Value>
std::optional<Value> find(const QString &key)
{
    return fromJson<Value>(Json::parse(storedText(key).toUtf8()));
}

template <class Value>
Value get(const QString &key, const Value &fallback = {})
{
    return find<Value>(key).value_or(fallback);
}

/// False, with a log line, when it couldn't be written.
template <class Value>
bool set(const QString &key, const Value &value)
{
    return storeText(key, QString::fromUtf8(toJson(value).toJson()));
}

} // namespace Preferences
