#pragma once

#include "foundation/json.h"

#include <QStringList>

namespace Backend {

/// A text that may be written as a plain literal: the name of a path, a channel, a switch, a kind.
struct Name : QString {
    Name() = default;
    Name(const char *text) : QString(fromUtf8(text)) { }
    Name(const QString &text) : QString(text) { }
    Name(QLatin1StringView text) : QString(text) { }
};

struct Names : QStringList {
    Names() = default;
    Names(std::initializer_list<Name> names) : QStringList(names.begin(), names.end()) { }
    Names(const QStringList &names) : QStringList(names) { }
};

using Members = QList<Json::Member>;

/// Where most answers stand: {"data": {…}}.
Json inData(const Members &members);

/// An amount as the player reads it: "250 000".
QString grouped(qint64 amount);

/// A list of what `make` gives for each element.
template <class Range, class Make>
Json arrayOf(const Range &range, Make make)
{
    QList<Json> elements;
    for (const auto &element : range)
        elements += make(element);
    return Json::array(elements);
}

/// Thrown while answering: the client gets it as the error of its request.
struct Refusal {
    int code = 0;
    Name message;
    int status = 400;
};

/// Something that can be won, granted or bought: {"chips", 5000}, {"sticker-pack", 1, "tier-2"}.
struct Reward {
    Name type;
    qint64 amount = 1;
    Name subType = {};
    Json more = {}; // its other members on the wire

    static Reward cosmetic(const Name &slug);
    static Reward freeSpins(qint64 amount, const Name &game, qint64 bet, const Name &variant = "spins");
    /// Counted in the player's inventory.
    static Reward item(const Name &key, qint64 amount = 1);
    static Reward from(const Json &wire);

    Reward with(const char *member, const Json &value) const;
    /// The amount is a text there.
    Json toJson() const;
};
using Rewards = QList<Reward>;

Json toJson(const Rewards &rewards);
Rewards rewardsFrom(const Json &wire);

} // namespace Backend
