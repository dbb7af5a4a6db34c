#pragma once

#include "framework/rewards/rewards.h"

#include <optional>

/// One day of a season, or its special reward at the end.
struct PlusStageData {
    Q_GADGET
    QML_VALUE_TYPE(plusStageData)
    Q_PROPERTY(int number MEMBER number)
    Q_PROPERTY(PlusStageData::Status status MEMBER status)
    Q_PROPERTY(QString type MEMBER type)
    Q_PROPERTY(int progress MEMBER progress)
    Q_PROPERTY(bool collectable MEMBER collectable)
    Q_PROPERTY(bool hasCollectable MEMBER hasCollectable)
    Q_PROPERTY(bool collectedRewardsFree MEMBER collectedRewardsFree)
    Q_PROPERTY(bool collectedRewardsPlus MEMBER collectedRewardsPlus)
    Q_PROPERTY(bool collectedRewardsUltimate MEMBER collectedRewardsUltimate)
    Q_PROPERTY(QList<SerializedReward> rewardsFree MEMBER rewardsFree)
    Q_PROPERTY(QList<SerializedReward> rewardsPlus MEMBER rewardsPlus)
    Q_PROPERTY(QList<SerializedReward> rewardsUltimate MEMBER rewardsUltimate)
    Q_PROPERTY(qint64 expireDiff MEMBER expireDiff)
    Q_PROPERTY(int jokerPrice MEMBER jokerPrice)
    Q_CLASSINFO("json tolerant", "status")
public:
    enum class Status { Locked, Running, Missed, Failed, Finished };
    Q_ENUM(Status)

    int number = 0;
    Status status = Status::Locked;
    QString type;
    int progress = 0; // in percent
    bool collectable = false; // rewards still wait to be taken
    bool hasCollectable = false; // they can be taken now
    bool collectedRewardsFree = false;
    bool collectedRewardsPlus = false;
    bool collectedRewardsUltimate = false;
    QList<SerializedReward> rewardsFree;
    QList<SerializedReward> rewardsPlus;
    QList<SerializedReward> rewardsUltimate;
    qint64 expireDiff = 0;
    int jokerPrice = 0; // to finish a missed day; of the special reward: to finish the season
    bool operator==(const PlusStageData &) const = default;

    bool isSpecial() const { return type == QStringLiteral("special-reward"); }
    double progress01() const { return progress / 100.0; }
    QList<SerializedReward> allRewards() const { return rewardsFree + rewardsUltimate + rewardsPlus; }
};

/// Fills from further play once the day's free reward is collected.
struct OverchargeChest {
    Q_GADGET
    QML_VALUE_TYPE(overchargeChest)
    Q_PROPERTY(int progress MEMBER progress)
    Q_PROPERTY(OverchargeChest::Status status MEMBER status)
    Q_PROPERTY(QList<SerializedReward> rewards MEMBER rewards)
    Q_CLASSINFO("json tolerant", "status")
public:
    enum class Status { Active, Collectable, Collected };
    Q_ENUM(Status)

    int progress = 0;
    Status status = Status::Active;
    QList<SerializedReward> rewards;
    bool operator==(const OverchargeChest &) const = default;
};

/// A tier of the season as the store sells it.
struct PlusShopItem {
    Q_GADGET
    QML_VALUE_TYPE(plusShopItem)
    Q_PROPERTY(QString slug MEMBER slug)
    Q_PROPERTY(double price MEMBER price)
    Q_PROPERTY(Json priceWas MEMBER priceWas)
    Q_PROPERTY(int mobileUsdPrice MEMBER mobileUsdPrice)
    Q_PROPERTY(int mobileUsdWasPrice MEMBER mobileUsdWasPrice)
    Q_PROPERTY(QList<SerializedReward> details MEMBER details)
    Q_PROPERTY(int tier MEMBER tier)
    Q_PROPERTY(qint64 chipsTotal MEMBER chipsTotal)
    Q_PROPERTY(QString totalChips READ totalChips)
public:
    QString slug;
    double price = 0;
    Json priceWas;
    int mobileUsdPrice = 0;
    int mobileUsdWasPrice = 0;
    QList<SerializedReward> details;
    int tier = 0;
    qint64 chipsTotal = 0;
    bool operator==(const PlusShopItem &) const = default;

    QString totalChips() const;
};

/// A season as the backend tells it. "Enabled" means owned, "is enabled" means offered.
struct PlusCalendarData {
    Q_GADGET
    Q_PROPERTY(bool plusEnabled MEMBER plusEnabled)
    Q_PROPERTY(bool ultimateEnabled MEMBER ultimateEnabled)
    Q_PROPERTY(bool hasOpenStages MEMBER hasOpenStages)
    Q_PROPERTY(bool isPlusEnabled MEMBER isPlusEnabled)
    Q_PROPERTY(bool isUltimateEnabled MEMBER isUltimateEnabled)
    Q_PROPERTY(qint64 expireCalendar MEMBER expireCalendar)
    Q_PROPERTY(qint64 expireLastGoal MEMBER expireLastGoal)
    Q_PROPERTY(std::optional<qint64> overchargeChestExpiration MEMBER overchargeChestExpiration)
    Q_PROPERTY(QList<PlusStageData> stages MEMBER stages)
    Q_PROPERTY(Json overchargeChest MEMBER chestAsSent)
    Q_PROPERTY(QList<PlusShopItem> plusShopItems MEMBER plusShopItems)
    Q_PROPERTY(QList<PlusShopItem> ultimateShopItems MEMBER ultimateShopItems)
    Q_PROPERTY(QList<PlusShopItem> completeShopItems MEMBER completeShopItems)
    Q_PROPERTY(double discountRate MEMBER discountRate)
    Q_PROPERTY(int boosterExpireDiff MEMBER boosterExpireDiff)
    Q_PROPERTY(int boosterJokerPrice MEMBER boosterJokerPrice)
    Q_PROPERTY(bool collectableStatus MEMBER collectableStatus)
public:
    bool plusEnabled = false;
    bool ultimateEnabled = false;
    bool hasOpenStages = false;
    bool isPlusEnabled = false;
    bool isUltimateEnabled = false;
    qint64 expireCalendar = 0; // Unix seconds
    qint64 expireLastGoal = 0;
    std::optional<qint64> overchargeChestExpiration; // of a chest that is lent for a while, in Unix milliseconds
    QList<PlusStageData> stages;
    Json chestAsSent; // missing or null: the season has none
    std::optional<OverchargeChest> overchargeChest;
    QList<PlusShopItem> plusShopItems; // the first of each is sold
    QList<PlusShopItem> ultimateShopItems;
    QList<PlusShopItem> completeShopItems;
    double discountRate = 1;
    int boosterExpireDiff = 0;
    int boosterJokerPrice = 0;
    bool collectableStatus = false; // the season is over, and everything left can be taken
    bool operator==(const PlusCalendarData &) const = default;

    static PlusCalendarData from(const Json &data);

    const PlusStageData *runningStage() const;
    const PlusStageData *specialStage() const;
    const PlusStageData *stage(int number) const;
    PlusStageData *stage(int number);
    /// The one that follows the running one.
    bool isNextStage(const PlusStageData &stage) const;
    bool isPlusUltiBought() const { return ultimateEnabled && (plusEnabled || !isPlusEnabled); }

    bool isTempChestActive(const QDateTime &now) const;
    QDateTime tempChestEnd() const;
    bool isOverchargeChestUnlocked(const QDateTime &now) const;
    /// It is full, and the player's: he can collect it on any day.
    bool isOverchargeChestCollectable(const QDateTime &now) const;
    bool isOverchargeChestActive(const QDateTime &now) const;
    /// The day is done and full: further play goes into the chest.
    bool isOverchargeInProgress() const;
    double overchargeChestProgress() const { return overchargeChest ? overchargeChest->progress / 100.0 : 0; }
    /// Of the chest while that fills, else of the day.
    double stageProgress(const QDateTime &now) const;
    bool hasCollectables() const;

    /// The last day is reached: the rest of the season can be finished for jokers, or collected at once.
    bool isInEndPhase() const;
    bool isUnlockAllAndCollectButtonEnabled() const;
    bool isCollectAllButtonEnabled() const;
    int unlockAllPrice() const;

    /// The days that have paid since, each with what it paid. Of the three lists only those that were paid.
    QList<PlusStageData> paidSince(const PlusCalendarData &before) const;

    int totalDays() const;
    int collectedDays() const;
};

/// What collecting a day brought: of the three lists only those that were just paid.
struct PlusCollectData {
    Q_GADGET
    Q_PROPERTY(bool plusEnabled MEMBER plusEnabled)
    Q_PROPERTY(bool ultimateEnabled MEMBER ultimateEnabled)
    Q_PROPERTY(Json stage MEMBER stage)
public:
    bool plusEnabled = false;
    bool ultimateEnabled = false;
    Json stage;
    bool operator==(const PlusCollectData &) const = default;
};
