#pragma once

#include "wire.h"

#include <atomic>

class QImage;

namespace Backend {

/// How a backend written by others says the same: as correct as what the sandbox's parts write, only unlike it.
///
/// A seed decides what it does with each place, so a client meets the same at every start. May be asked on any thread.
class OtherHand
{
public:
    std::atomic<bool> writes = false;
    std::atomic<quint64> seed = 0;

    /// What a part pays or counts: a client mustn't know its numbers by heart.
    template <class Value>
    Value either(Value usual, Value other) const
    {
        return writes ? other : usual;
    }
    /// An answer or a push message in its writing. The place is the path or the channel that it is sent to.
    Json written(const Json &content, const QString &place) const;
    /// Whether the content network hasn't this file, "games-live/moon-owl/bg.png", which clients can do without.
    bool lacks(const QByteArray &file) const;

    /// Other people's pictures have other shapes: a background that fits long phones, a square tile without a hole.
    static QImage longer(const QImage &background);
    static QImage square(const QImage &tile);

    /// JSON as it leaves the house. Whole numbers that are meant to be real ones keep their point here.
    static QByteArray toText(const Json &json);

private:
    quint64 chance(QByteArrayView place) const;
    Json value(const Json &value, const QByteArray &place) const;
    Json number(const Json &usual, const QByteArray &place) const;
    Json text(const Json &text, const QByteArray &place) const;
    Json members(const Json &object, const QByteArray &place) const;
};

} // namespace Backend
