#pragma once

#include "json.h"

#include <QList>
#include <QMetaObject>

#include <optional>

/// Fills records from JSON and writes them again, from the one declaration that QML binds to as well.
///
/// A record is a Q_GADGET whose members are properties. Members are found by their name, then by their name in any
/// case; what JSON doesn't name keeps its default, and so does a member whose value can't be read, with a log line.
/// An empty list and an empty object are the same emptiness. Marks beside the properties:
///
///     Q_CLASSINFO("json:casino", "casinoActive")   // another name in JSON
///     Q_CLASSINFO("json skip", "events user")      // filled by hand
///     Q_CLASSINFO("json quiet", "supportBlock")    // no log line when it can't be read
///     Q_CLASSINFO("json tolerant", "template")     // an enumeration whose unknown values read as 0
///     Q_CLASSINFO("json milliseconds", "start end") // a QDateTime whose number doesn't count seconds
///
/// A std::optional of bool, int, qint64, double or QString tells a member that is absent or null from one that is 0.
namespace Records {

/// The context names the document in log lines, such as the endpoint it came from. False: not an object.
bool read(const Json &json, const QMetaObject &type, void *record, const QString &context);
Json write(const QMetaObject &type, const void *record);

/// Reads and writes members of a type that QMetaType alone doesn't tell how to fill.
struct Converter {
    std::function<bool(const Json &, void *)> read;
    std::function<Json(const void *)> write;
};
void addConverter(QMetaType type, Converter converter);

template <class Record>
concept Gadget = requires { Record::staticMetaObject; };

template <Gadget Record>
Record read(const Json &json, const QString &context = {})
{
    Record record;
    read(json, Record::staticMetaObject, &record, context);
    return record;
}

template <Gadget Record>
QList<Record> readList(const Json &json, const QString &context = {})
{
    QList<Record> records;
    records.reserve(json.size());
    for (const auto &element : json) {
        Record record;
        if (read(element, Record::staticMetaObject, &record, context))
            records.append(std::move(record));
    }
    return records;
}

/// For a record, a list of them or plain Json alike. False: there is nothing of that kind. No list is an empty one.
template <class Value>
bool readInto(Value &value, const Json &json, const QString &context = {})
{
    if constexpr (std::same_as<Value, Json>) {
        value = json;
        return bool(json);
    } else if constexpr (Gadget<Value>) {
        return read(json, Value::staticMetaObject, &value, context);
    } else {
        value = readList<typename Value::value_type>(json, context);
        return json.isArray() || (json.isEmpty() && !json.isText());
    }
}

template <Gadget Record>
Json write(const Record &record)
{
    return write(Record::staticMetaObject, &record);
}

} // namespace Records
