#pragma once

#include "framework/rewards/rewards.h"

/// One day of the calendar.
struct DailyReward {
    Q_GADGET
    QML_VALUE_TYPE(dailyReward)
    Q_PROPERTY(SerializedReward reward MEMBER reward)
    Q_PROPERTY(DailyReward::RewardStatus status MEMBER status)
    Q_PROPERTY(int index MEMBER index)
    Q_PROPERTY(bool collectable READ isCollectable)
    Q_PROPERTY(bool collected READ isCollected)
public:
    enum class RewardStatus { Collectable, Collected, Locked };
    Q_ENUM(RewardStatus)

    SerializedReward reward;
    RewardStatus status = RewardStatus::Locked;
    int index = 0; // its number
    bool operator==(const DailyReward &) const = default;

    bool isCollectable() const { return status == RewardStatus::Collectable; }
    bool isCollected() const { return status == RewardStatus::Collected; }
};

/// The calendar of login rewards as the backend tells it.
struct LoginCalendar {
    Q_GADGET
    QML_VALUE_TYPE(loginCalendar)
    Q_PROPERTY(int currentDay MEMBER currentDay)
    Q_PROPERTY(bool multiplierPossible MEMBER multiplierPossible)
    Q_PROPERTY(int requiredLoginsForMultiplier MEMBER requiredLoginsForMultiplier)
    Q_PROPERTY(Json currentMultiplier MEMBER currentMultiplier)
    Q_PROPERTY(bool grown READ isGrown)
    Q_PROPERTY(QDateTime nextLogin MEMBER nextLogin)
    Q_PROPERTY(Json rewards MEMBER rewards)
    Q_PROPERTY(LoginCalendar::TeaserKind teaser MEMBER teaser)
    Q_PROPERTY(QList<DailyReward> days READ days)
    /// Places among the days, or -1: the one to collect, and the one that comes next.
    Q_PROPERTY(int today READ today)
    Q_PROPERTY(int next READ next)
    Q_PROPERTY(QString teaserName READ teaserName)
    Q_PROPERTY(int scrollTime READ scrollTime)
public:
    enum class TeaserKind { NextReward, Multiplier, Preview };
    Q_ENUM(TeaserKind)

    int currentDay = 0;
    bool multiplierPossible = false;
    int requiredLoginsForMultiplier = 0;
    Json currentMultiplier; // of today's reward, where the backend says so in a number
    QDateTime nextLogin;
    Json rewards;
    TeaserKind teaser = TeaserKind::NextReward;
    bool operator==(const LoginCalendar &) const = default;

    /// In the order in which they came.
    QList<DailyReward> days() const;
    int today() const;
    int next() const;
    bool hasCollectableReward() const { return today() >= 0; }
    bool isGrown() const { return currentMultiplier.toReal() > 1; }
    QString teaserName() const;
    /// Milliseconds from the end of the calendar to today.
    int scrollTime() const;

    using Translate = std::function<QString(const QString &key, const QVariantMap &replacements)>;
    QString headerText(const Translate &text) const;
};
