#pragma once

#include "wire.h"

#include <QMap>

#include <map>
#include <tuple>

/// Names the members of a plain struct that outlive the sandbox: flags, numbers, enumerations, texts, Json, rewards,
/// other such structs, and QLists and QMaps (by text or number) of these.
#define SAVED(...)                                                                                                     \
    [[maybe_unused]] static const char *savedNames()                                                                   \
    {                                                                                                                  \
        return #__VA_ARGS__;                                                                                           \
    }                                                                                                                  \
    [[maybe_unused]] auto savedMembers()                                                                               \
    {                                                                                                                  \
        return std::tie(__VA_ARGS__);                                                                                  \
    }                                                                                                                  \
    [[maybe_unused]] auto savedMembers() const                                                                         \
    {                                                                                                                  \
        return std::tie(__VA_ARGS__);                                                                                  \
    }

/// The same for what `player.state<T>()` and `server.state<T>()` hand out. No two have the same name.
#define SAVED_AS(name, ...)                                                                                            \
    static const char *savedAs()                                                                                       \
    {                                                                                                                  \
        return name;                                                                                                   \
    }                                                                                                                  \
    SAVED(__VA_ARGS__)

namespace Backend {

namespace Saved {

QList<QByteArray> namesIn(const char *list);

template <class Value>
Json write(const Value &value)
{
    if constexpr (requires { value.savedMembers(); }) {
        static const auto names = namesIn(Value::savedNames());
        Members members;
        std::apply([&](const auto &...member) { (members.emplaceBack(names[members.size()], write(member)), ...); },
                   value.savedMembers());
        return Json::object(members);
    } else if constexpr (std::is_enum_v<Value>) {
        return qint64(value);
    } else if constexpr (std::is_same_v<Value, Reward>) {
        return value.toJson();
    } else if constexpr (std::is_convertible_v<Value, Json>) {
        return value;
    } else if constexpr (requires { value.firstKey(); }) {
        Members members;
        for (auto entry = value.begin(); entry != value.end(); ++entry)
            members.emplaceBack(write(entry.key()).toText().toUtf8(), write(entry.value()));
        return Json::object(members);
    } else {
        return arrayOf(value, [](const auto &element) { return write(element); });
    }
}

/// What wasn't saved keeps its default.
template <class Value>
void read(const Json &json, Value &value)
{
    if (!json)
        return;
    if constexpr (requires { value.savedMembers(); }) {
        static const auto names = namesIn(Value::savedNames());
        auto name = names.begin();
        std::apply([&](auto &...member) { (read(json[(name++)->constData()], member), ...); }, value.savedMembers());
    } else if constexpr (std::is_same_v<Value, Json>) {
        value = json;
    } else if constexpr (std::is_same_v<Value, Reward>) {
        value = Reward::from(json);
    } else if constexpr (std::is_floating_point_v<Value>) {
        value = json.toReal();
    } else if constexpr (std::is_integral_v<Value> || std::is_enum_v<Value>) {
        value = Value(json.toInteger());
    } else if constexpr (std::is_base_of_v<QString, Value>) {
        value = json.toText();
    } else if constexpr (requires { value.firstKey(); }) {
        value.clear();
        for (const auto &[name, element] : json.members()) {
            typename Value::key_type key{};
            read(name, key);
            read(element, value[key]);
        }
    } else {
        value.clear();
        for (const auto &element : json)
            read(element, value.emplaceBack());
    }
}

} // namespace Saved

/// The states of all parts, of one player or of the house. Each is read when it is first asked for and then stays
/// in its place, so a reference to it may be held.
class Shelf
{
public:
    template <class State>
    State &get() const
    {
        auto &entry = m_entries[State::savedAs()];
        if (!entry.state) {
            entry.state = std::make_shared<State>();
            entry.write = &written<State>;
            Saved::read(std::exchange(entry.stored, {}), *static_cast<State *>(entry.state.get()));
        }
        if (entry.write != &written<State>)
            qFatal("Two states are saved as \"%s\"", State::savedAs());
        entry.text.clear(); // it may be changed now
        return *static_cast<State *>(entry.state.get());
    }

    void load(const Json &stored);
    /// An object in JSON. What nobody has asked for since the last time is taken as it was then, unless all is wanted:
    /// whoever holds a reference may have changed it.
    QByteArray toText(bool all) const;

private:
    template <class State>
    static Json written(const void *state)
    {
        return Saved::write(*static_cast<const State *>(state));
    }

    struct Entry {
        std::shared_ptr<void> state;
        Json (*write)(const void *) = nullptr;
        Json stored; // until it is asked for
        QByteArray text; // as it was written last
    };
    mutable std::map<QByteArray, Entry> m_entries;
};

} // namespace Backend
