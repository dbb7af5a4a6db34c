#pragma once

#include "foundation/records.h"
#include "records/avatardata.h"
#include "records/reward.h"

#include <QtQml/qqmlregistration.h>

struct BookingGoalTarget {
    Q_GADGET
    Q_PROPERTY(qint64 amount MEMBER amount)
    Q_PROPERTY(QString amountText MEMBER amountText)
public:
    qint64 amount = 0;
    QString amountText;
    bool operator==(const BookingGoalTarget &) const = default;
};

/// A milestone on the way up: whoever reaches it gets chips.
struct BookingGoal {
    Q_GADGET
    QML_VALUE_TYPE(bookingGoal)
    Q_PROPERTY(int level MEMBER level)
    Q_PROPERTY(BookingGoalTarget goal MEMBER goal)
    Q_PROPERTY(QList<SerializedReward> rewards MEMBER rewards)
    Q_PROPERTY(QString state MEMBER state)
    Q_PROPERTY(int progress MEMBER progress)
    Q_PROPERTY(QString amountText READ amountText)
    /// Its chips alone.
    Q_PROPERTY(QList<SerializedReward> chips READ chips)
public:
    int level = 0; // by which it is known again
    BookingGoalTarget goal;
    QList<SerializedReward> rewards;
    QString state;
    int progress = 0; // in percent
    bool operator==(const BookingGoal &) const = default;

    bool isCollectable() const { return state == u"collectable"; }
    bool isFinished() const { return state == u"finished"; }
    QString amountText() const { return goal.amountText; }
    QList<SerializedReward> chips() const;
};

struct LeaderboardUser {
    Q_GADGET
    Q_PROPERTY(QString id MEMBER id)
    Q_PROPERTY(int rank MEMBER rank)
    Q_PROPERTY(qint64 amount MEMBER amount)
    Q_PROPERTY(QString amountText MEMBER amountText)
    Q_PROPERTY(AvatarData avatarData MEMBER avatarData)
public:
    QString id;
    int rank = 0;
    qint64 amount = 0;
    QString amountText;
    AvatarData avatarData;
    bool operator==(const LeaderboardUser &) const = default;
};

/// What a round has brought: league points and one thing more.
struct RoundReward {
    Q_GADGET
    QML_VALUE_TYPE(roundReward)
    Q_PROPERTY(int rank MEMBER rank)
    Q_PROPERTY(QList<SerializedReward> items MEMBER items)
public:
    int rank = 0;
    QList<SerializedReward> items;
    bool operator==(const RoundReward &) const = default;

    bool exists() const { return rank > 0 || !items.isEmpty(); }
};

struct LeaderboardData {
    Q_GADGET
    Q_PROPERTY(qint64 roundEnd MEMBER roundEnd)
    Q_PROPERTY(QList<BookingGoal> bookingGoals MEMBER bookingGoals)
    Q_PROPERTY(QList<LeaderboardUser> users MEMBER users)
    Q_PROPERTY(RoundReward roundReward MEMBER roundReward)
    Q_PROPERTY(QString userRewardStatus MEMBER userRewardStatus)
public:
    qint64 roundEnd = 0; // in seconds from now
    QList<BookingGoal> bookingGoals;
    QList<LeaderboardUser> users;
    RoundReward roundReward; // waits to be collected, if it exists
    QString userRewardStatus;
    bool operator==(const LeaderboardData &) const = default;
};

/// What the places from one to another are paid.
struct PlaceReward {
    Q_GADGET
    QML_VALUE_TYPE(placeReward)
    Q_PROPERTY(int from MEMBER from)
    Q_PROPERTY(std::optional<int> to MEMBER to)
    Q_PROPERTY(int last READ last)
    Q_PROPERTY(QList<SerializedReward> rewards MEMBER rewards)
public:
    int from = 0;
    std::optional<int> to;
    QList<SerializedReward> rewards;
    bool operator==(const PlaceReward &) const = default;

    int last() const { return to.value_or(from); }
};
