#pragma once

#include "features/calendars/common/passoffer.h"

/// A day of the calendar, or the gift at its end.
struct GoalStage {
    Q_GADGET
    Q_PROPERTY(int number MEMBER number)
    Q_PROPERTY(GoalStage::StageStatus status MEMBER status)
    Q_PROPERTY(QString type MEMBER type)
    Q_PROPERTY(QString goal MEMBER goal)
    Q_PROPERTY(int progressInt MEMBER progressInt)
    Q_PROPERTY(bool internalCollectable MEMBER internalCollectable)
    Q_PROPERTY(bool collectedRewardsFree MEMBER collectedRewardsFree)
    Q_PROPERTY(bool collectedRewardsPlus MEMBER collectedRewardsPlus)
    Q_PROPERTY(QList<SerializedReward> rewardsFree MEMBER rewardsFree)
    Q_PROPERTY(QList<SerializedReward> rewardsPlus MEMBER rewardsPlus)
    Q_PROPERTY(qint64 expireDiff MEMBER expireDiff)
    Q_PROPERTY(int jokerPrice MEMBER jokerPrice)
    Q_CLASSINFO("json:progressInt", "progress")
    Q_CLASSINFO("json:internalCollectable", "collectable")
public:
    enum class StageStatus { Running, Missed, Failed, Locked, Finished, Unknown };
    Q_ENUM(StageStatus)

    int number = 0;
    StageStatus status = StageStatus::Unknown;
    QString type;
    QString goal;
    int progressInt = 0;
    bool internalCollectable = false;
    bool collectedRewardsFree = false;
    bool collectedRewardsPlus = false;
    QList<SerializedReward> rewardsFree;
    QList<SerializedReward> rewardsPlus;
    qint64 expireDiff = 0; // seconds from the answer on
    int jokerPrice = 0;
    QDateTime expireAbsolute; // worked out when the answer came
    bool operator==(const GoalStage &) const = default;

    bool isGift() const { return type == QStringLiteral("special-reward"); }
    bool isRunning() const { return status == StageStatus::Running; }
    double progress() const { return std::clamp(progressInt, 0, 100) / 100.0; }
    bool isCollectable(bool plusEnabled) const;
};

/// How a leaf of the calendar looks.
namespace GoalForm {
Q_NAMESPACE
QML_ELEMENT
enum class Type { None, Today, Previous, PreviousCollect, Locked, Gift };
Q_ENUM_NS(Type)
} // namespace GoalForm

/// A leaf of the calendar, with all that there is to see on it.
struct GoalLeaf {
    Q_GADGET
    QML_VALUE_TYPE(goalLeaf)
    Q_PROPERTY(GoalForm::Type form MEMBER form)
    Q_PROPERTY(int number MEMBER number)
    Q_PROPERTY(QList<SerializedReward> free MEMBER free)
    Q_PROPERTY(QList<SerializedReward> plus MEMBER plus)
    Q_PROPERTY(bool freeTaken MEMBER freeTaken)
    Q_PROPERTY(bool plusTaken MEMBER plusTaken)
    Q_PROPERTY(bool freeLocked MEMBER freeLocked)
    Q_PROPERTY(bool plusLocked MEMBER plusLocked)
    Q_PROPERTY(bool collects MEMBER collects)
    Q_PROPERTY(int jokerPrice MEMBER jokerPrice)
    Q_PROPERTY(double progress MEMBER progress)
    Q_PROPERTY(QDateTime end MEMBER end)
    Q_PROPERTY(bool running MEMBER running)
    Q_PROPERTY(bool waits MEMBER waits)
public:
    using Form = GoalForm::Type;

    Form form = Form::None;
    int number = 0;
    QList<SerializedReward> free;
    QList<SerializedReward> plus;
    bool freeTaken = false;
    bool plusTaken = false;
    bool freeLocked = false;
    bool plusLocked = false;
    bool collects = false; // it has a button for that
    int jokerPrice = 0;
    double progress = 0;
    QDateTime end;
    bool running = false;
    bool waits = false; // the gift, until the last goal is over
    bool operator==(const GoalLeaf &) const = default;

    static Form formOf(const GoalStage &stage, bool plusEnabled);
    static GoalLeaf of(const GoalStage &stage, bool plusEnabled);
};

/// The calendar as the backend tells it.
struct GoalCalendar {
    Q_GADGET
    Q_PROPERTY(qint64 expireLastGoal MEMBER expireLastGoal)
    Q_PROPERTY(qint64 expireCalendar MEMBER expireCalendar)
    Q_PROPERTY(QString stageUnit MEMBER stageUnit)
    Q_PROPERTY(int stageAmount MEMBER stageAmount)
    Q_PROPERTY(bool plusEnabled MEMBER plusEnabled)
    Q_PROPERTY(bool plusChipsMultiplier MEMBER plusChipsMultiplier)
    Q_PROPERTY(bool rewardOpen MEMBER rewardOpen)
    Q_PROPERTY(bool rewardPlusOpen MEMBER rewardPlusOpen)
    Q_PROPERTY(int specialRewardDuration MEMBER specialRewardDuration)
    Q_PROPERTY(int specialRewardDays MEMBER specialRewardDays)
    Q_PROPERTY(QList<GoalStage> stages MEMBER stages)
    Q_PROPERTY(QList<PassItem> plusShopItems MEMBER plusShopItems)
    Q_PROPERTY(qint64 boosterExpireDiff MEMBER boosterExpireDiff)
    Q_PROPERTY(int boosterJokerPrice MEMBER boosterJokerPrice)
public:
    qint64 expireLastGoal = 0; // Unix seconds
    qint64 expireCalendar = 0;
    QString stageUnit;
    int stageAmount = 0;
    bool plusEnabled = false; // the player owns the pass
    bool plusChipsMultiplier = false; // the second one of two
    bool rewardOpen = false;
    bool rewardPlusOpen = false;
    int specialRewardDuration = 0;
    int specialRewardDays = 0;
    QList<GoalStage> stages;
    QList<PassItem> plusShopItems;
    qint64 boosterExpireDiff = 0;
    int boosterJokerPrice = 0;
    QDateTime boosterExpireAbsolute;
    bool operator==(const GoalCalendar &) const = default;

    /// Ends that were told as seconds from now become moments.
    void resolveTimes(const QDateTime &now);
    /// When a day, the last goal or a booster ends, and the backend has news; invalid when nothing does.
    QDateTime nextChange(const QDateTime &now) const;
    const GoalStage *stage(int number) const;
    GoalStage *stage(int number);
    const GoalStage *currentStage() const;
    const GoalStage *runningGift() const;
    /// Its free rewards are collected, those of the pass are left.
    const GoalStage *missedStage() const;
    bool isCollectable(const GoalStage &stage) const { return stage.isCollectable(plusEnabled); }
    bool hasCollectable() const;
    /// One of each kind that collecting everything brings.
    QList<SerializedReward> collectableRewards() const;
    QList<GoalLeaf> leaves() const;
    /// The free rewards that count towards the gift, and how many there are.
    int giftsDone() const;
    int giftsTotal() const { return std::max(0, int(stages.size()) - 1); }

    bool isLastGoalOver(const QDateTime &now) const { return QDateTime::fromSecsSinceEpoch(expireLastGoal) < now; }
    bool unlocksAll(const QDateTime &now) const;
    bool collectsAll(const QDateTime &now) const;
    QList<PassBox> passes(const PassRules &rules) const;
};
