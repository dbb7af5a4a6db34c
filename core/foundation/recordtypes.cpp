/*
 * Works out once for each record type which properties JSON can fill and how each value is read
 * and written, and keeps the result. record() takes the lock and recordLocked() builds the table,
 * asking value() for each property; describe() sorts the type into a kind and goes on to nested
 * records and elements. Tables and descriptions refer to each other by address, so the containers
 * that hold them only grow. Callers use a finished table without the lock.
 */
#include "recordtypes.h"

#include <QAssociativeIterable>
#include <QDateTime>
#include <QMutex>
#include <QSequentialIterable>

#include <deque>
#include <unordered_map>
#include <utility>

namespace RecordTypes {

namespace {

/// What reads the same whatever the fallback is can be read.
template <class Value>
std::optional<Value> plainValue(const Json &json)
{
    const auto unless
        = [](bool unreadable, auto value) { return unreadable ? std::nullopt : std::optional(Value(value)); };
    // The order matters: bool and qint64 are integral too and would otherwise end in the general
    // branch, which refuses what is out of range.
    if constexpr (std::same_as<Value, bool>)
        return unless(json.toBool(true) != json.toBool(false), json.toBool());
    else if constexpr (std::same_as<Value, qint64>)
        return unless(json.toInteger(0) != json.toInteger(1), boundedInteger(json));
    else if constexpr (std::integral<Value>)
        return unless(json.toInteger(0) != json.toInteger(1) || !std::in_range<Value>(json.toInteger()),
                      json.toInteger());
    else if constexpr (std::floating_point<Value>)
        return unless(json.toReal(0) != json.toReal(1), json.toReal());
    else
        return unless(json.isArray() || json.isObject(), json.toText());
}

template <class Value>
std::pair<const int, Records::Converter> optionalOf()
{
    using Optional = std::optional<Value>;
    const auto read = [](const Json &json, void *to) {
        // The target is emptied even when the read fails. Reader passes in a temporary and drops
        // it on failure, so the member itself keeps its value.
        return (*static_cast<Optional *>(to) = plainValue<Value>(json)).has_value();
    };
    const auto write = [](const void *from) {
        const auto &value = *static_cast<const Optional *>(from);
        return value ? Json(*value) : Json(nullptr);
    };
    return {QMetaType::fromType<Optional>().id(), {read, write}};
}

/// Every type is looked at once in the life of the process; the sandbox reads on a thread of its own.
class Types
{
public:
    // The pointer stays good after the lock is released: an unordered_map doesn't move its
    // entries, and none is removed.
    const RecordTable *record(const QMetaObject &type)
    {
        const QMutexLocker lock(&m_mutex);
        return recordLocked(type);
    }

    void addConverter(QMetaType type, Records::Converter converter)
    {
        const QMutexLocker lock(&m_mutex);
        // Has to come before the first record with a member of this type is looked at. describe()
        // runs once for a type, so one already described as something else stays that way.
        m_converters.insert_or_assign(type.id(), std::move(converter));
    }

private:
    // The caller must hold the lock.
    const RecordTable *recordLocked(const QMetaObject &type)
    {
        if (const auto known = m_records.find(&type); known != m_records.end())
            return &known->second;
        // The entry exists before it is filled, so a record that holds a list of its own type
        // finds this address instead of recursing without end. Building other tables meanwhile may
        // rehash the map, but the reference stays valid.
        auto &table = m_records[&type];
        const auto mark = [&](const QByteArray &name) {
            const int index = type.indexOfClassInfo(name);
            // Without the mark this is empty, and splitting it gives one empty name that no
            // property has. The search goes from the derived class to its bases, so a mark in the
            // derived class hides one of the same name in a base.
            return index < 0 ? QByteArray() : QByteArray(type.classInfo(index).value());
        };
        const auto skipped = mark("json skip").split(' ');
        const auto quiet = mark("json quiet").split(' ');
        const auto tolerant = mark("json tolerant").split(' ');
        const auto milliseconds = mark("json milliseconds").split(' ');
        // Counting from 0 takes in the properties of the base classes too.
        for (int i = 0; i < type.propertyCount(); ++i) {
            const auto property = type.property(i);
            const QByteArray name = property.name();
            // A read-only property is left out altogether, so it isn't written to JSON either.
            if (skipped.contains(name) || !property.isWritable())
                continue;
            const auto *owner = property.enclosingMetaObject();
            const auto wire = mark("json:" + name);
            // The marks go by the property's name, not by its name in JSON. The index counts
            // within the class that declares the property: when the bases have 3 properties, the
            // first one of the derived class has i = 3, offset 3 and index 0.
            table.members.push_back({.name = wire.isEmpty() ? name : wire,
                                     .value = milliseconds.contains(name) ? &m_milliseconds : value(property),
                                     .owner = owner,
                                     .index = i - owner->propertyOffset(),
                                     .quiet = quiet.contains(name),
                                     .tolerant = tolerant.contains(name)});
        }
        return &table;
    }

    const ValueType *value(const QMetaProperty &property)
    {
        if (!property.isEnumType())
            return value(property.metaType());
        // Not kept by type, because the enumerator is taken from the property; two properties of
        // one enumeration have a description each.
        auto &result = m_values.emplace_back();
        result.kind = ValueType::Kind::Enum;
        result.type = property.metaType();
        result.values = property.enumerator();
        return &result;
    }

    const ValueType *value(QMetaType type)
    {
        if (const auto known = m_valueOfType.find(type.id()); known != m_valueOfType.end())
            return known->second;
        auto &result = m_values.emplace_back();
        // Known before it is described, so that a type that contains itself ends at this entry.
        m_valueOfType[type.id()] = &result;
        result.type = type;
        describe(result);
        return &result;
    }

    void describe(ValueType &value)
    {
        using Kind = ValueType::Kind;
        const auto type = value.type;
        // Asked first, so a converter wins over the built-in handling of the same type. The
        // std::optional types are read this way.
        if (const auto custom = m_converters.find(type.id()); custom != m_converters.end()) {
            value.kind = Kind::Custom;
            value.converter = &custom->second;
            return;
        }
        switch (type.id()) {
        case QMetaType::Bool:
            value.kind = Kind::Bool;
            return;
        case QMetaType::Int:
            value.kind = Kind::Int;
            return;
        case QMetaType::LongLong:
            value.kind = Kind::Int64;
            return;
        case QMetaType::Float:
            value.kind = Kind::Float;
            return;
        case QMetaType::Double:
            value.kind = Kind::Double;
            return;
        case QMetaType::QString:
            value.kind = Kind::Text;
            return;
        case QMetaType::QStringList:
            value.kind = Kind::Texts;
            return;
        case QMetaType::QDateTime:
            value.kind = Kind::DateTime;
            return;
        default:
            break;
        }
        if (type == QMetaType::fromType<Json>()) {
            value.kind = Kind::Raw;
        } else if (type.flags() & QMetaType::IsGadget) {
            value.kind = Kind::Record;
            // The lock is held already. For a type still being built this gives the address of its
            // unfinished table, which is complete before the lock is released.
            value.record = recordLocked(*type.metaObject());
        } else if (type.flags() & QMetaType::IsEnumeration && type.metaObject()) {
            value.kind = Kind::Enum;
            // The name of the type carries its scope, but the enumerator is looked up without it:
            // "Scope::Color" splits into "Scope", "" and "Color", and the last is used.
            const auto name = QByteArray(type.name()).split(':').last();
            value.values = type.metaObject()->enumerator(type.metaObject()->indexOfEnumerator(name));
        } else if (QMetaType::canView(type, QMetaType::fromType<QSequentialIterable>())) {
            // A view needs a container to look at, so an empty one is made for it. Only the meta
            // container is kept, which describes the type and not this object, so the object may
            // go at the end of the branch.
            const auto container = create(type);
            QSequentialIterable view;
            QMetaType::view(type, container.get(), QMetaType::fromType<QSequentialIterable>(), &view);
            value.kind = Kind::List;
            value.sequence = view.metaContainer();
            // The element is described in the same way, so lists of lists and lists of records
            // work at any depth.
            value.element = this->value(value.sequence.valueMetaType());
        } else if (QMetaType::canView(type, QMetaType::fromType<QAssociativeIterable>())) {
            const auto container = create(type);
            QAssociativeIterable view;
            QMetaType::view(type, container.get(), QMetaType::fromType<QAssociativeIterable>(), &view);
            value.kind = Kind::Map;
            value.map = view.metaContainer();
            value.element = this->value(value.map.mappedMetaType());
        }
    }

    // A void pointer doesn't know how to destroy what it points to, so the deleter carries the
    // type along.
    static std::unique_ptr<void, std::function<void(void *)>> create(QMetaType type)
    {
        return {type.create(), [type](void *data) { type.destroy(data); }};
    }

    QRecursiveMutex m_mutex;
    std::unordered_map<const QMetaObject *, RecordTable> m_records;
    std::unordered_map<int, const ValueType *> m_valueOfType;
    std::unordered_map<int, Records::Converter> m_converters{
        optionalOf<bool>(), optionalOf<int>(), optionalOf<qint64>(), optionalOf<double>(), optionalOf<QString>()};
    // Shared by all members marked as milliseconds, since the mark belongs to the property while
    // m_valueOfType knows only one QDateTime.
    const ValueType m_milliseconds{
        .kind = ValueType::Kind::DateTime, .type = QMetaType::fromType<QDateTime>(), .milliseconds = true};
    // A deque, because appending to it leaves the addresses of earlier elements valid; a vector
    // would move them and break the pointers in the tables.
    std::deque<ValueType> m_values;
};

Types &types()
{
    // Made on first use, so a converter can be added even while other static objects are being
    // initialized.
    static Types types;
    return types;
}

} // namespace

const RecordTable &of(const QMetaObject &type)
{
    return *types().record(type);
}

void addConverter(QMetaType type, Records::Converter converter)
{
    types().addConverter(type, std::move(converter));
}

} // namespace RecordTypes
