#include "records.h"

#include "jsondocument.h"
#include "log.h"

#include <QAssociativeIterable>
#include <QDateTime>
#include <QMetaProperty>
#include <QMutex>
#include <QSequentialIterable>

#include <deque>
#include <unordered_map>

using namespace Qt::StringLiterals;

namespace {

struct RecordTable;

/// How values of one C++ type are read and written.
struct ValueType {
    enum class Kind {
        Bool,
        Int,
        Int64,
        Float,
        Double,
        Text,
        Texts,
        DateTime,
        Raw,
        Enum,
        Record,
        List,
        Map,
        Custom,
        None
    };
    Kind kind = Kind::None;
    QMetaType type;
    QMetaEnum values; // Enum
    const RecordTable *record = nullptr; // Record
    QMetaSequence sequence; // List
    QMetaAssociation map; // Map
    const ValueType *element = nullptr; // List and Map
    const Records::Converter *converter = nullptr; // Custom
};

struct Member {
    QByteArray name;
    const ValueType *value = nullptr;
    const QMetaObject *owner = nullptr;
    int index = 0; // among the owner's own properties
    bool quiet = false;
    bool tolerant = false;

    void call(QMetaObject::Call call, void *record, void *value) const
    {
        int status = -1;
        int flags = 0;
        void *arguments[] = {value, nullptr, &status, &flags};
        owner->d.static_metacall(reinterpret_cast<QObject *>(record), call, index, arguments);
    }
};

struct RecordTable {
    std::vector<Member> members;

    /// Answers name their members in the order in which records declare them, so the search starts behind the last.
    const Member *find(QUtf8StringView name, size_t &next) const
    {
        const auto count = members.size();
        for (size_t i = 0; i < count; ++i) {
            const auto &member = members[(next + i) % count];
            if (member.name.size() == name.size()
                && memcmp(member.name.data(), name.data(), size_t(name.size())) == 0) {
                next = (next + i + 1) % count;
                return &member;
            }
        }
        for (const auto &member : members) {
            if (member.name.size() == name.size() && qstrnicmp(member.name, name.data(), size_t(name.size())) == 0)
                return &member;
        }
        return nullptr;
    }
};

/// Every type is looked at once in the life of the process; the sandbox reads on a thread of its own.
class Types
{
public:
    const RecordTable *record(const QMetaObject &type)
    {
        const QMutexLocker lock(&m_mutex);
        return recordLocked(type);
    }

    void addConverter(QMetaType type, Records::Converter converter)
    {
        const QMutexLocker lock(&m_mutex);
        m_converters.insert_or_assign(type.id(), std::move(converter));
    }

private:
    const RecordTable *recordLocked(const QMetaObject &type)
    {
        if (const auto known = m_records.find(&type); known != m_records.end())
            return &known->second;
        auto &table = m_records[&type];
        const auto mark = [&](const QByteArray &name) {
            const int index = type.indexOfClassInfo(name);
            return index < 0 ? QByteArray() : QByteArray(type.classInfo(index).value());
        };
        const auto skipped = mark("json skip").split(' ');
        const auto quiet = mark("json quiet").split(' ');
        const auto tolerant = mark("json tolerant").split(' ');
        for (int i = 0; i < type.propertyCount(); ++i) {
            const auto property = type.property(i);
            const QByteArray name = property.name();
            if (skipped.contains(name) || !property.isWritable())
                continue;
            const auto *owner = property.enclosingMetaObject();
            const auto wire = mark("json:" + name);
            table.members.push_back({.name = wire.isEmpty() ? name : wire,
                                     .value = value(property),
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
        m_valueOfType[type.id()] = &result;
        result.type = type;
        describe(result);
        return &result;
    }

    void describe(ValueType &value)
    {
        using Kind = ValueType::Kind;
        const auto type = value.type;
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
            value.record = recordLocked(*type.metaObject());
        } else if (type.flags() & QMetaType::IsEnumeration && type.metaObject()) {
            value.kind = Kind::Enum;
            const auto name = QByteArray(type.name()).split(':').last();
            value.values = type.metaObject()->enumerator(type.metaObject()->indexOfEnumerator(name));
        } else if (QMetaType::canView(type, QMetaType::fromType<QSequentialIterable>())) {
            const auto container = create(type);
            QSequentialIterable view;
            QMetaType::view(type, container.get(), QMetaType::fromType<QSequentialIterable>(), &view);
            value.kind = Kind::List;
            value.sequence = view.metaContainer();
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

    static std::unique_ptr<void, std::function<void(void *)>> create(QMetaType type)
    {
        return {type.create(), [type](void *data) { type.destroy(data); }};
    }

    QRecursiveMutex m_mutex;
    std::unordered_map<const QMetaObject *, RecordTable> m_records;
    std::unordered_map<int, const ValueType *> m_valueOfType;
    std::unordered_map<int, Records::Converter> m_converters;
    std::deque<ValueType> m_values;
};

Types &types()
{
    static Types types;
    return types;
}

/// A value of any type, on the stack when it is small.
class Temporary
{
public:
    explicit Temporary(QMetaType type) : m_type(type)
    {
        m_data = type.sizeOf() <= qsizetype(sizeof m_room) ? type.construct(m_room) : type.create();
    }
    ~Temporary() { m_data == m_room ? m_type.destruct(m_data) : m_type.destroy(m_data); }
    Q_DISABLE_COPY(Temporary)
    void *get() const { return m_data; }

private:
    QMetaType m_type;
    alignas(std::max_align_t) std::byte m_room[512];
    void *m_data;
};

/// "pre-open" is PreOpen.
QByteArray plainName(QByteArray name)
{
    name.removeIf([](char c) { return c == '-' || c == '_' || c == ' '; });
    return name.toLower();
}

std::optional<int> enumValue(const QMetaEnum &values, const Json &json)
{
    if (json.isNumber())
        return int(json.toInteger());
    const auto wanted = plainName(QByteArray(json.utf8().data(), json.utf8().size()));
    for (int i = 0; i < values.keyCount(); ++i) {
        if (plainName(values.key(i)) == wanted)
            return values.value(i);
    }
    bool number = false;
    const int value = wanted.toInt(&number);
    return number ? std::optional(value) : std::nullopt;
}

class Reader
{
public:
    Reader(const Json &json, const QString &context) : m_json(json), m_context(context) { }

    bool read(const RecordTable &table, void *to) const { return record(JsonDocument::borrow(m_json), table, to); }

private:
    bool record(const Json &json, const RecordTable &table, void *to) const
    {
        if (!json.isObject())
            return json.isArray() && json.isEmpty();
        const auto &nodes = JsonDocument::of(json)->nodes;
        const auto first = JsonDocument::indexOf(json);
        size_t next = 0;
        for (auto index = first + 1; index < nodes[first].end; index = nodes[index + 1].end) {
            const auto name = JsonDocument::of(json)->text(nodes[index]);
            const auto *member = table.find(name, next);
            if (!member || nodes[index + 1].type == Json::Type::Null)
                continue;
            const auto value = JsonDocument::at(json, index + 1);
            const auto write = [&](void *from) { member->call(QMetaObject::WriteProperty, to, from); };
            if (!this->value(value, *member->value, write) && !unknownEnum(*member, value, write) && !member->quiet)
                complain(name.toString(), value);
        }
        return true;
    }

    /// Hands a pointer to the value on, or tells that there is none of that type.
    template <class Take>
    bool value(const Json &json, const ValueType &type, const Take &take) const
    {
        using Kind = ValueType::Kind;
        const auto give = [&](bool readable, auto value) {
            if (readable)
                take(&value);
            return readable;
        };
        const auto fill = [&](auto read) {
            const Temporary value(type.type);
            const bool readable = read(value.get());
            if (readable)
                take(value.get());
            return readable;
        };
        // What reads the same whatever the fallback is can be read.
        switch (type.kind) {
        case Kind::Bool:
            return give(json.toBool(true) == json.toBool(false), json.toBool());
        case Kind::Int: {
            const auto number = json.toInteger();
            return give(number == json.toInteger(1) && number == int(number), int(number));
        }
        case Kind::Int64:
            return give(json.toInteger(0) == json.toInteger(1), json.toInteger());
        case Kind::Float:
            return give(json.toReal(0) == json.toReal(1), float(json.toReal()));
        case Kind::Double:
            return give(json.toReal(0) == json.toReal(1), json.toReal());
        case Kind::Text:
            return !json.isArray() && !json.isObject() && give(true, json.toText());
        case Kind::Texts:
            return give(json.isArray() || (json.isObject() && json.isEmpty()), json.toTexts());
        case Kind::DateTime: {
            const auto time = json.isNumber() ? QDateTime::fromSecsSinceEpoch(json.toInteger())
                                              : QDateTime::fromString(json.toText(), Qt::ISODateWithMs);
            return give(time.isValid(), time);
        }
        case Kind::Raw:
            return give(true, owned(json));
        case Kind::Enum: {
            const auto number = enumValue(type.values, json);
            return number && fill([&](void *to) { return storeEnum(*number, type.type, to); });
        }
        case Kind::Record:
            return fill([&](void *to) { return record(json, *type.record, to); });
        case Kind::List:
            return fill([&](void *to) { return list(json, type, to); });
        case Kind::Map:
            return fill([&](void *to) { return map(json, type, to); });
        case Kind::Custom:
            return fill([&](void *to) { return type.converter->read(owned(json), to); });
        case Kind::None:
            break;
        }
        return false;
    }

    bool list(const Json &json, const ValueType &type, void *to) const
    {
        if (!json.isArray())
            return json.isObject() && json.isEmpty();
        for (const auto &element : json) {
            if (!value(element, *type.element, [&](void *from) { type.sequence.addValueAtEnd(to, from); }))
                complain(QString::fromLatin1(type.type.name()), element);
        }
        return true;
    }

    bool map(const Json &json, const ValueType &type, void *to) const
    {
        if (!json.isObject())
            return json.isArray() && json.isEmpty();
        for (const auto &[name, element] : json.members()) {
            if (!value(element, *type.element, [&](void *from) { type.map.setMappedAtKey(to, &name, from); }))
                complain(name, element);
        }
        return true;
    }

    /// For values that may outlive the reading.
    Json owned(const Json &json) const { return JsonDocument::at(m_json, JsonDocument::indexOf(json)); }

    static bool storeEnum(int number, QMetaType type, void *to)
    {
        switch (type.sizeOf()) {
        case 1:
            *static_cast<qint8 *>(to) = qint8(number);
            return true;
        case 2:
            *static_cast<qint16 *>(to) = qint16(number);
            return true;
        case 4:
            *static_cast<int *>(to) = number;
            return true;
        default:
            return false;
        }
    }

    template <class Take>
    bool unknownEnum(const Member &member, const Json &json, const Take &take) const
    {
        if (member.value->kind != ValueType::Kind::Enum || !member.tolerant)
            return false;
        const Temporary value(member.value->type);
        storeEnum(0, member.value->type, value.get());
        take(value.get());
        Log::trace(u"StringEnum conversion error"_s,
                   u"Can't deserialize Enum value: '%1' for Enum Type: %2\nUsing enum value 0 as a fallback."_s.arg(
                       json.toText(), QString::fromLatin1(member.value->values.name())),
                   "mapi");
        return true;
    }

    void complain(const QString &name, const Json &value) const
    {
        Log::error(u"Can't read %1 from a value of the wrong kind (%2 bytes)"_s.arg(name).arg(value.toJson().size()));
        Log::trace(u"Error deserializing property"_s, u"Property '%1' in '%2'"_s.arg(name, m_context), "mapi");
    }

    const Json &m_json;
    const QString &m_context;
};

Json writeValue(const ValueType &type, const void *from);

Json writeRecord(const RecordTable &table, const void *record)
{
    QList<Json::Member> members;
    for (const auto &member : table.members) {
        const Temporary value(member.value->type);
        member.call(QMetaObject::ReadProperty, const_cast<void *>(record), value.get());
        members.emplaceBack(member.name, writeValue(*member.value, value.get()));
    }
    return Json::object(members);
}

Json writeValue(const ValueType &type, const void *from)
{
    using Kind = ValueType::Kind;
    switch (type.kind) {
    case Kind::Bool:
        return *static_cast<const bool *>(from);
    case Kind::Int:
        return *static_cast<const int *>(from);
    case Kind::Int64:
        return *static_cast<const qint64 *>(from);
    case Kind::Float:
        return double(*static_cast<const float *>(from));
    case Kind::Double:
        return *static_cast<const double *>(from);
    case Kind::Text: {
        const auto &text = *static_cast<const QString *>(from);
        return text.isNull() ? Json(nullptr) : Json(text);
    }
    case Kind::Texts:
        return *static_cast<const QStringList *>(from);
    case Kind::DateTime:
        return static_cast<const QDateTime *>(from)->toUTC().toString(Qt::ISODateWithMs);
    case Kind::Raw:
        return *static_cast<const Json *>(from);
    case Kind::Enum: {
        int number = 0;
        QMetaType::convert(type.type, from, QMetaType::fromType<int>(), &number);
        return number;
    }
    case Kind::Record:
        return writeRecord(*type.record, from);
    case Kind::List: {
        QList<Json> elements;
        for (qsizetype i = 0; i < type.sequence.size(from); ++i) {
            const Temporary value(type.element->type);
            type.sequence.valueAtIndex(from, i, value.get());
            elements += writeValue(*type.element, value.get());
        }
        return Json::array(elements);
    }
    case Kind::Map: {
        QList<Json::Member> members;
        auto *const end = type.map.constEnd(from);
        auto *it = type.map.constBegin(from);
        for (; !type.map.compareConstIterator(it, end); type.map.advanceConstIterator(it, 1)) {
            QString name;
            const Temporary value(type.element->type);
            type.map.keyAtConstIterator(it, &name);
            type.map.mappedAtConstIterator(it, value.get());
            members.emplaceBack(name.toUtf8(), writeValue(*type.element, value.get()));
        }
        type.map.destroyConstIterator(it);
        type.map.destroyConstIterator(end);
        return Json::object(members);
    }
    case Kind::Custom:
        return type.converter->write(from);
    case Kind::None:
        break;
    }
    return nullptr;
}

} // namespace

bool Records::read(const Json &json, const QMetaObject &type, void *record, const QString &context)
{
    return Reader(json, context).read(*types().record(type), record);
}

Json Records::write(const QMetaObject &type, const void *record)
{
    return writeRecord(*types().record(type), record);
}

void Records::addConverter(QMetaType type, Converter converter)
{
    types().addConverter(type, std::move(converter));
}
