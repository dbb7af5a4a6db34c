#pragma once

#include "foundation/json.h"

namespace Backend {

/// A number that follows from a text, the same on every machine.
uint seedOf(const QString &text);

/// A jackpot that grows by the second until somebody wins it. Nothing of it is stored: its amount, and who won it
/// when, follow from its name and the time.
struct Jackpot {
    enum class Kind { Normal, Mega, Highroller, Joker, Club, Jumbo };

    QString slug;
    Kind kind = Kind::Normal;
    qint64 start = 0; // what it starts with again
    qint64 perSecond = 1;
    qint64 lasts = 86'400; // seconds between two wins
    qint64 minBet = 0;
    bool rests = false; // nobody can win it just now

    /// Someone's own win, if it was since then, starts it again.
    qint64 amountAt(qint64 time, qint64 wonAt = 0) const;
    /// The pot never grows higher.
    qint64 most() const { return start + lasts * perSecond * 6 / 5; }

    struct Win {
        qint64 time;
        qint64 amount;
    };
    /// The last wins, the newest first.
    QList<Win> winsUntil(qint64 time, int count) const;

    /// Only spins that the player has bought for it can win it.
    bool needsSpins() const { return kind == Kind::Joker || kind == Kind::Jumbo; }
    static constexpr int jokersForSpins = 5;
    static constexpr int spinsForJokers = 10;
    static constexpr int spinsInStore = 20;
    /// How many of them are left, and what more cost.
    Json ticket(const QString &game, int spins) const;

    Json toJson(const QString &game, qint64 amount, int spins = 0) const;

private:
    qint64 roundStart(qint64 time) const;
    qint64 grownIn(qint64 round, qint64 seconds) const;
};

} // namespace Backend
