/*
 * Moves values between JSON and the properties of records, guided by the tables of RecordTypes.
 * For reading, Reader walks the nodes of an object, builds each value aside and hands its address
 * to a callback, which writes a property, appends to a list or sets a key in a map. Writing goes
 * the other way: each property is copied into a Temporary and turned into Json. Nested records,
 * lists and maps recurse in both directions. A member or element that can't be read is left out by
 * itself, and the rest is still read.
 */
#include "records.h"

#include "jsondocument.h"
#include "log.h"
#include "recordtypes.h"

#include <QDateTime>

#include <limits>

using namespace Qt::StringLiterals;

namespace {

using RecordTypes::Member;
using RecordTypes::RecordTable;
using RecordTypes::ValueType;

/// A value of any type, on the stack when it is small.
class Temporary
{
public:
    // The value is default-constructed, so the type must allow that; reading then starts from the
    // defaults of the type.
    explicit Temporary(QMetaType type) : m_type(type)
    {
        // A type of up to 512 bytes is built in m_room, a larger one on the heap.
        m_data = type.sizeOf() <= qsizetype(sizeof m_room) ? type.construct(m_room) : type.create();
    }
    // The address tells which way it was made: destruct() only ends the value, destroy() frees its
    // memory too.
    ~Temporary() { m_data == m_room ? m_type.destruct(m_data) : m_type.destroy(m_data); }
    // A copy would point into the room of the other object.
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

// A number is taken as it is, whether or not an enumerator has it. Text is first compared with the
// names, both sides without separators and case, and only then tried as a number, so "12" gives 12
// when no name matches.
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

QDateTime timeOf(const Json &json, bool milliseconds)
{
    const auto number = json.toInteger();
    // Text that holds no number gives back the fallback, so its result changes with the fallback.
    // Text that gives the same number both times is therefore a count like a plain number, and the
    // rest is parsed as an ISO date, which is invalid when that fails.
    if (!json.isNumber() && !(json.isText() && number == json.toInteger(1)))
        return QDateTime::fromString(json.toText(), Qt::ISODateWithMs);
    return milliseconds ? QDateTime::fromMSecsSinceEpoch(number) : QDateTime::fromSecsSinceEpoch(number);
}

// Lives for one call of Records::read(), since it keeps only references to the document and the
// context. Each method returns whether the JSON had a usable shape, not whether all within it
// could be read.
class Reader
{
public:
    Reader(const Json &json, const QString &context) : m_json(json), m_context(context) { }

    bool read(const RecordTable &table, void *to) const { return record(JsonDocument::borrow(m_json), table, to); }

private:
    bool record(const Json &json, const RecordTable &table, void *to) const
    {
        // An empty list counts as an object without members: the record stays as it is and the
        // read succeeds.
        if (!json.isObject())
            return json.isArray() && json.isEmpty();
        const auto &nodes = JsonDocument::of(json)->nodes;
        const auto first = JsonDocument::indexOf(json);
        size_t next = 0;
        // A name and its value follow one another, and the end of a value is the index after all
        // it contains. With a name at 1 and its value filling 2 to 5, the end is 6, where the next
        // name stands; nested nodes are thus never taken for members.
        for (auto index = first + 1; index < nodes[first].end; index = nodes[index + 1].end) {
            const auto name = JsonDocument::of(json)->text(nodes[index]);
            const auto *member = table.find(name, next);
            // Unknown names and nulls leave the member untouched, so an optional also keeps what
            // it had.
            if (!member || nodes[index + 1].type == Json::Type::Null)
                continue;
            const auto value = JsonDocument::at(json, index + 1);
            const auto write = [&](void *from) { member->call(QMetaObject::WriteProperty, to, from); };
            // The order matters: a failed read first gets its chance as a tolerant enumeration,
            // which writes 0, and only what is left is logged, unless the member is marked quiet.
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
        // For types known here: the value lives on the stack, so the callback must copy it before
        // it returns.
        const auto give = [&](bool readable, auto value) {
            if (readable)
                take(&value);
            return readable;
        };
        // For types known only at run time. The value is filled aside and handed on only on
        // success, so a failed read can't leave a half-filled member behind.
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
            // The cast back and forth catches what doesn't fit: 3000000000 would change as an int
            // and is refused.
            return give(number == json.toInteger(1) && number == int(number), int(number));
        }
        case Kind::Int64:
            return give(json.toInteger(0) == json.toInteger(1), RecordTypes::boundedInteger(json));
        case Kind::Float:
            return give(json.toReal(0) == json.toReal(1), float(json.toReal()));
        case Kind::Double:
            return give(json.toReal(0) == json.toReal(1), json.toReal());
        case Kind::Text:
            // Only lists and objects are refused; other kinds are taken as toText() gives them.
            return !json.isArray() && !json.isObject() && give(true, json.toText());
        case Kind::Texts:
            return give(json.isArray() || (json.isObject() && json.isEmpty()), json.toTexts());
        case Kind::DateTime: {
            const auto time = timeOf(json, type.milliseconds);
            return give(time.isValid(), time);
        }
        case Kind::Raw:
            // A Json member stays in the record after the reading, so it must not be the borrowed
            // one.
            return give(true, owned(json));
        case Kind::Enum: {
            const auto number = enumValue(type.values, json);
            return number && fill([&](void *to) { return storeEnum(*number, type.type, to); });
        }
        case Kind::Record:
            // A nested record starts from the defaults of its own type and replaces the member
            // whole. What the outer record had put into that member is lost, even for names the
            // JSON leaves out.
            return fill([&](void *to) { return record(json, *type.record, to); });
        case Kind::List:
            return fill([&](void *to) { return list(json, type, to); });
        case Kind::Map:
            return fill([&](void *to) { return map(json, type, to); });
        case Kind::Custom:
            // The converter may keep the Json it gets, hence the owned one.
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
        // An element that can't be read is logged and dropped, so the list may come out shorter
        // than its JSON and later elements move up.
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
            // The key goes in as an untyped pointer, so it must have exactly the key type of the
            // map.
            if (!value(element, *type.element, [&](void *from) { type.map.setMappedAtKey(to, &name, from); }))
                complain(name, element);
        }
        return true;
    }

    /// For values that may outlive the reading.
    Json owned(const Json &json) const { return JsonDocument::at(m_json, JsonDocument::indexOf(json)); }

    // Writes as many bytes as the enumeration has, as its type is known only at run time. The bits
    // are kept: 200 in one byte is stored as -56 and reads as 200 again if the enumeration is
    // unsigned. Other sizes, such as 8 bytes, are refused and the value counts as unreadable.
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
        // False sends the caller on to its log line; true means that 0 was written in place of the
        // unknown value, even if no enumerator is 0.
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

// Declared ahead because writeRecord() and writeValue() call each other.
Json writeValue(const ValueType &type, const void *from);

Json writeRecord(const RecordTable &table, const void *record)
{
    QList<Json::Member> members;
    for (const auto &member : table.members) {
        const Temporary value(member.value->type);
        // The meta call takes a mutable pointer for reading as well. It assigns to the value,
        // which must therefore be constructed already.
        member.call(QMetaObject::ReadProperty, const_cast<void *>(record), value.get());
        // The name is the one used in JSON, and members come in the order of the table. Skipped
        // and read-only properties aren't in the table and so aren't written.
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
        // A null text becomes null and an empty one "". Read again, the null is passed over and
        // the member keeps its default.
        return text.isNull() ? Json(nullptr) : Json(text);
    }
    case Kind::Texts:
        return *static_cast<const QStringList *>(from);
    case Kind::DateTime:
        // Written as text even for a member marked as milliseconds; timeOf() reads such text for
        // either kind.
        return static_cast<const QDateTime *>(from)->toUTC().toString(Qt::ISODateWithMs);
    case Kind::Raw:
        return *static_cast<const Json *>(from);
    case Kind::Enum: {
        int number = 0;
        // The conversion deals with enumerations of different sizes. The number is written, not
        // the name, and enumValue() takes it back unchanged.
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
            // The key is written through an untyped pointer, so the keys of the map must be of
            // type QString.
            QString name;
            const Temporary value(type.element->type);
            type.map.keyAtConstIterator(it, &name);
            type.map.mappedAtConstIterator(it, value.get());
            members.emplaceBack(name.toUtf8(), writeValue(*type.element, value.get()));
        }
        // The meta container allocates its iterators, so both must be freed by hand, the end as
        // well.
        type.map.destroyConstIterator(it);
        type.map.destroyConstIterator(end);
        return Json::object(members);
    }
    case Kind::Custom:
        return type.converter->write(from);
    case Kind::None:
        break;
    }
    // Reached by a type without a known way to write it; its member still appears, as null.
    return nullptr;
}

} // namespace

bool Records::read(const Json &json, const QMetaObject &type, void *record, const QString &context)
{
    return Reader(json, context).read(RecordTypes::of(type), record);
}

Json Records::write(const QMetaObject &type, const void *record)
{
    return writeRecord(RecordTypes::of(type), record);
}

void Records::addConverter(QMetaType type, Converter converter)
{
    RecordTypes::addConverter(type, std::move(converter));
}
