#pragma once

#include "foundation/records.h"
#include "records/avatardata.h"
#include "records/reward.h"

#include <QDateTime>
#include <QtQml/qqmlregistration.h>

/// What a player earns who has paid that much into the goal.
struct CommunityStage {
    Q_GADGET
    QML_VALUE_TYPE(communityStage)
    Q_PROPERTY(int stage MEMBER stage)
    Q_PROPERTY(int paidInAmount MEMBER paidInAmount)
    Q_PROPERTY(SerializedReward reward MEMBER reward)
    /// None or one.
    Q_PROPERTY(QList<SerializedReward> rewards READ rewards)
public:
    int stage = 0; // 1 bronze, 2 silver, 3 gold
    int paidInAmount = 0;
    SerializedReward reward;
    bool operator==(const CommunityStage &) const = default;

    QList<SerializedReward> rewards() const
    {
        return reward == SerializedReward() ? QList<SerializedReward>() : QList<SerializedReward>{reward};
    }
};

struct CommunityMilestone {
    Q_GADGET
    Q_PROPERTY(int milestone MEMBER milestone)
    Q_PROPERTY(QList<CommunityStage> rewardStages MEMBER rewardStages)
public:
    int milestone = 0; // from 1
    QList<CommunityStage> rewardStages;
    bool operator==(const CommunityMilestone &) const = default;
};

struct CommunityCurrency {
    Q_GADGET
    Q_PROPERTY(QString type MEMBER type)
public:
    QString type;
    bool operator==(const CommunityCurrency &) const = default;
};

struct CommunityPlayer {
    Q_GADGET
    Q_PROPERTY(AvatarData avatarData MEMBER avatarData)
public:
    AvatarData avatarData;
    bool operator==(const CommunityPlayer &) const = default;

    bool exists() const { return avatarData != AvatarData(); }
};

/// The most diligent players.
struct CommunityUsers {
    Q_GADGET
    Q_PROPERTY(CommunityPlayer diligentYesterday MEMBER diligentYesterday)
    Q_PROPERTY(CommunityPlayer diligentLastHour MEMBER diligentLastHour)
    Q_PROPERTY(CommunityPlayer diligentToday MEMBER diligentToday)
public:
    CommunityPlayer diligentYesterday;
    CommunityPlayer diligentLastHour;
    CommunityPlayer diligentToday;
    bool operator==(const CommunityUsers &) const = default;
};

struct CommunityStatistics {
    Q_GADGET
    Q_PROPERTY(CommunityUsers users MEMBER users)
public:
    CommunityUsers users;
    bool operator==(const CommunityStatistics &) const = default;
};

/// What all players share.
struct CommunityEventData {
    Q_GADGET
    Q_PROPERTY(QList<CommunityMilestone> milestones MEMBER milestones)
    Q_PROPERTY(int userRewardStage MEMBER userRewardStage)
    Q_PROPERTY(int activeMilestone MEMBER activeMilestone)
    Q_PROPERTY(CommunityCurrency currency MEMBER currency)
    Q_PROPERTY(int paySteps MEMBER paySteps)
    Q_PROPERTY(QDateTime end MEMBER end)
    Q_PROPERTY(CommunityStatistics statistics MEMBER statistics)
    Q_PROPERTY(int amountParticipants MEMBER amountParticipants)
    Q_PROPERTY(int milestoneProgress MEMBER milestoneProgress)
public:
    QList<CommunityMilestone> milestones;
    int userRewardStage = 0; // reached by the player in the active milestone
    int activeMilestone = 0;
    CommunityCurrency currency;
    int paySteps = 0;
    QDateTime end;
    CommunityStatistics statistics;
    int amountParticipants = 0;
    int milestoneProgress = 0; // in percent
    bool operator==(const CommunityEventData &) const = default;
};

struct CommunityShare {
    Q_GADGET
    Q_PROPERTY(int milestone MEMBER milestone)
    Q_PROPERTY(int paidIn MEMBER paidIn)
public:
    int milestone = 0;
    int paidIn = 0;
    bool operator==(const CommunityShare &) const = default;
};

/// How a goal of the past has ended for the player.
struct CommunityUserReward {
    Q_GADGET
    Q_PROPERTY(int milestone MEMBER milestone)
    Q_PROPERTY(int rewardStage MEMBER rewardStage)
    Q_PROPERTY(QString rewardStatus MEMBER rewardStatus)
public:
    int milestone = 0;
    int rewardStage = 0;
    QString rewardStatus; // "collectable", "collected" or "missed"
    bool operator==(const CommunityUserReward &) const = default;
};

/// A reward that waits. Its stage may be one that this event doesn't have.
struct CommunityPrize {
    Q_GADGET
    QML_VALUE_TYPE(communityPrize)
    Q_PROPERTY(int milestone MEMBER milestone)
    Q_PROPERTY(int stage MEMBER stage)
    Q_PROPERTY(QList<SerializedReward> rewards MEMBER rewards)
public:
    int milestone = 0; // 0: there is none
    int stage = 0;
    QList<SerializedReward> rewards;
    bool operator==(const CommunityPrize &) const = default;
};

/// One of the three goals that are shown.
struct CommunityGoal {
    Q_GADGET
    QML_VALUE_TYPE(communityGoal)
    Q_PROPERTY(int goal MEMBER goal)
    Q_PROPERTY(QString status MEMBER status)
    Q_PROPERTY(QList<SerializedReward> rewards MEMBER rewards)
public:
    int goal = 0; // 0: its card is hidden
    QString status; // as of a reward, or "running" or "locked"
    QList<SerializedReward> rewards;
    bool operator==(const CommunityGoal &) const = default;
};

/// The whole answer, and what can be read out of it.
struct CommunityData {
    Q_GADGET
    Q_PROPERTY(CommunityEventData eventData MEMBER eventData)
    Q_PROPERTY(CommunityShare user MEMBER user)
    Q_PROPERTY(QList<CommunityUserReward> userRewards MEMBER userRewards)
public:
    CommunityEventData eventData;
    CommunityShare user;
    QList<CommunityUserReward> userRewards;
    bool operator==(const CommunityData &) const = default;

    /// The running one, or the last: some backends count on after that.
    int goal() const;
    /// Into the goal that is running.
    int paidIn() const;
    /// Null when there is none.
    const CommunityMilestone *milestone(int number) const;
    const CommunityStage *rewardStage(int milestone, int stage) const;
    const CommunityStage *currentRewardStage() const;
    QString rewardStatus(int milestone) const;
    bool hasCollectableReward() const;
    /// The last goal has ended.
    bool isComplete() const;
    /// The last one that waits, or that of one milestone.
    CommunityPrize collectableReward(int milestone = 0) const;
    /// The goal before the running one, that one, and the next.
    std::array<CommunityGoal, 3> goals() const;
};

/// The amount to pay in, one step up or down: it stays within the balance and never falls below one step.
int raisedPayIn(int payIn, int step, qint64 balance);
int loweredPayIn(int payIn, int step);
