#pragma once

#include "records.h"

#include <QMetaProperty>

#include <algorithm>
#include <limits>
#include <vector>

/// What reading and writing need to know of a type, looked up once in the life of the process.
namespace RecordTypes {

/// Two of the most absurd ones can still be added.
inline qint64 boundedInteger(const Json &json)
{
    constexpr auto largest = std::numeric_limits<qint64>::max() / 2;
    return std::clamp(json.toInteger(), -largest, largest);
}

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
    bool milliseconds = false; // DateTime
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

const RecordTable &of(const QMetaObject &type);
void addConverter(QMetaType type, Records::Converter converter);

} // namespace RecordTypes
