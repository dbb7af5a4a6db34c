#pragma once

#include "racemessage.h"

namespace Race {

/// What a message means for the views, in the order in which it does.
enum class News {
    Unknown, // the player is in no race
    OptIn,
    Paid,
    Matching,
    Running,
    Pending, // a result waits to be collected
    Claim,
    Preparing, // the start is announced
    Updated,
    Finished,
    Canceled
};

/// A start that is further away isn't announced yet.
inline constexpr std::chrono::seconds countdownLead{4000};

/// The race as the server has told it so far.
struct Model {
    QList<RacePlayer> players; // in the order in which they came
    qint64 wager = 0;
    std::optional<RaceResult> result;
    QList<RaceStep> resultSteps;
    QList<RaceStep> steps;
    QList<Coin> coins;
    QString game; // its id
    QDateTime start;
    QDateTime end;
    bool operator==(const Model &) const = default;

    QList<News> apply(const Message &message, const QString &ownId, const QDateTime &now);
    /// Null while the player isn't among them.
    const RacePlayer *own() const;

private:
    QList<News> follow(const Status &status);
    QList<News> follow(const Game &message, const QString &ownId, const QDateTime &now);
};

} // namespace Race
