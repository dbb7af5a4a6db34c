#pragma once

#include "framework/rewards/rewards.h"

/// One card of the chain.
struct BonusDay {
    Q_GADGET
    QML_VALUE_TYPE(bonusDay)
    Q_PROPERTY(int day MEMBER day)
    /// Of its card in the row, from 1.
    Q_PROPERTY(int place READ place)
    /// "locked", "unlocked", "collected" or "missed".
    Q_PROPERTY(QString state MEMBER state)
    Q_PROPERTY(bool today MEMBER today)
    Q_PROPERTY(QString chipsText READ chipsText)
    /// What a subscriber gets on top.
    Q_PROPERTY(QList<SerializedReward> extras MEMBER extras)
public:
    int day = 0;
    QString state;
    bool today = false;
    bool collectable = false;
    qint64 chips = 0;
    QList<SerializedReward> extras;
    bool operator==(const BonusDay &) const = default;

    int place() const { return (day - 1) % 7 + 1; }
    QString chipsText() const;
    Q_INVOKABLE SerializedReward reward() const;
};

/// The chain of days on which the player came, as the backend tells it.
struct LoginChain {
    Q_GADGET
    Q_PROPERTY(int currentDay MEMBER currentDay)
    Q_PROPERTY(QDateTime nextLoginTimestamp MEMBER nextLoginTimestamp)
    Q_PROPERTY(Json rewards MEMBER rewards)
    Q_PROPERTY(Json subscriptionRewards MEMBER subscriptionRewards)
    Q_PROPERTY(std::optional<int> jokerUnlockCosts MEMBER jokerUnlockCosts)
    Q_PROPERTY(bool dayMissed MEMBER dayMissed)
    Q_PROPERTY(bool brokenChain MEMBER brokenChain)
public:
    static constexpr int length = 7;

    int currentDay = 0;
    QDateTime nextLoginTimestamp;
    Json rewards;
    Json subscriptionRewards;
    std::optional<int> jokerUnlockCosts;
    bool dayMissed = false;
    bool brokenChain = false;
    bool operator==(const LoginChain &) const = default;

    /// Whole weeks. A day's number is its place in the answer, whatever its key says.
    QList<BonusDay> allDays() const;
    /// The seven among which something is to be done, or was done last.
    QList<BonusDay> days() const;
    bool hasCollectableReward() const;
};
