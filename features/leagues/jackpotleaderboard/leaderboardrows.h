#pragma once

#include "leaderboardapi.h"

/// A row of the list beside the slot: a player, or a goal at its amount.
struct LeaderboardRow {
    Q_GADGET
    QML_VALUE_TYPE(leaderboardRow)
    Q_PROPERTY(QString key READ key)
    Q_PROPERTY(bool isGoal MEMBER isGoal)
    Q_PROPERTY(bool own MEMBER own)
    Q_PROPERTY(QString userId MEMBER userId)
    Q_PROPERTY(int rank MEMBER rank)
    Q_PROPERTY(QString amountText MEMBER amountText)
    /// Of a goal: from 0 to 1, and the chips that it pays.
    Q_PROPERTY(double progress MEMBER progress)
    Q_PROPERTY(QString reward MEMBER reward)
    Q_PROPERTY(bool finished MEMBER finished)
public:
    bool isGoal = false;
    bool own = false;
    int level = 0; // of a goal
    QString userId;
    int rank = 0;
    qint64 amount = 0; // by which the rows are sorted
    QString amountText;
    double progress = 0;
    QString reward;
    bool finished = false;
    bool operator==(const LeaderboardRow &) const = default;

    QString key() const { return isGoal ? QString::number(level) : userId; }
};

namespace Leaderboard {

/// An open goal stands above the players who have exactly its amount, a finished one below them.
QList<LeaderboardRow> createEntries(const QList<BookingGoal> &goals, const QList<LeaderboardUser> &users,
                                    const QString &ownId);
/// The rows around the player's own; all of them when he isn't among them.
QList<LeaderboardRow> windowOf(const QList<LeaderboardRow> &rows);

} // namespace Leaderboard
