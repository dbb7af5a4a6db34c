#pragma once

#include "records/reward.h"

#include <QDateTime>
#include <QtQml/qqmlregistration.h>

/// The words of the backend about the jackpot journey. They come as names or as numbers; where the wire has another
/// word for a member, that stands behind it with the same value.
namespace JackpotChart {
Q_NAMESPACE

enum class JourneyStatus { Failed, Locked, Running, Collectable, Finished };
Q_ENUM_NS(JourneyStatus)
/// Restricted: it needs more stars.
enum class NodeStatus { Locked, Restricted, Running, Finished };
Q_ENUM_NS(NodeStatus)
enum class NodeType { Undefined, Game, Video, RewardMilestone, RewardFinal, TaskGame = Game, TaskVideo = Video };
Q_ENUM_NS(NodeType)
enum class TaskStatus { Running, Achieved, Collected };
Q_ENUM_NS(TaskStatus)
enum class TaskType {
    Undefined,
    SpinCount,
    SpinCountMinBet,
    BetAmountSum,
    WinAmountSum,
    WinAmountSingle,
    WinSpecial,
    WinStreak,
    VideoWatch
};
Q_ENUM_NS(TaskType)
enum class MapStatus { Playable, Buyable, Current, Blocked };
Q_ENUM_NS(MapStatus)
} // namespace JackpotChart

struct JackpotRequirements {
    Q_GADGET
    Q_PROPERTY(int starsMin MEMBER starsMin)
public:
    int starsMin = 0;
    bool operator==(const JackpotRequirements &) const = default;
};

/// A stop of the chart: a game or a video with tasks, or a reward.
struct JackpotNode {
    Q_GADGET
    QML_VALUE_TYPE(jackpotNode)
    Q_PROPERTY(int index MEMBER index)
    Q_PROPERTY(JackpotChart::NodeStatus status MEMBER status)
    Q_PROPERTY(JackpotChart::NodeType type MEMBER type)
    Q_PROPERTY(int starsTotal MEMBER starsTotal)
    Q_PROPERTY(int starsCollectable MEMBER starsCollectable)
    Q_PROPERTY(int starsCollected MEMBER starsCollected)
    Q_PROPERTY(QString gameSlug MEMBER gameSlug)
    Q_PROPERTY(QList<SerializedReward> rewards MEMBER rewards)
    Q_PROPERTY(JackpotRequirements requirements MEMBER requirements)
    Q_PROPERTY(int starsMin READ starsMin)
    Q_PROPERTY(QString kind READ kind)
    Q_PROPERTY(bool running READ isRunning)
    Q_PROPERTY(bool restricted READ isRestricted)
    Q_PROPERTY(bool locked READ isLocked)
    Q_PROPERTY(bool finished READ isFinished)
    Q_PROPERTY(bool tasksFinished READ tasksFinished)
    Q_CLASSINFO("json:index", "slug")
    Q_CLASSINFO("json:starsCollectable", "starsAchieved")
    Q_CLASSINFO("json:gameSlug", "game")
    Q_CLASSINFO("json tolerant", "type")
public:
    int index = 0; // its number on the chart, "slug" on the wire
    JackpotChart::NodeStatus status = JackpotChart::NodeStatus::Locked;
    JackpotChart::NodeType type
        = JackpotChart::NodeType::Undefined; // "task-game", "task-video", "reward-milestone", "reward-final"
    int starsTotal = 0;
    int starsCollectable = 0;
    int starsCollected = 0;
    QString gameSlug;
    QList<SerializedReward> rewards;
    JackpotRequirements requirements;
    bool operator==(const JackpotNode &) const = default;

    int starsMin() const { return requirements.starsMin; }
    /// "game", "video", "milestone", "treasure", or empty.
    QString kind() const;
    bool isRunning() const { return status == JackpotChart::NodeStatus::Running; }
    bool isRestricted() const { return status == JackpotChart::NodeStatus::Restricted; }
    bool isLocked() const { return status == JackpotChart::NodeStatus::Locked; }
    bool isFinished() const { return status == JackpotChart::NodeStatus::Finished; }
    bool tasksFinished() const { return starsCollectable + starsCollected == starsTotal; }
};

/// One of a stop's tasks.
struct JackpotTask {
    Q_GADGET
    QML_VALUE_TYPE(jackpotTask)
    Q_PROPERTY(int id MEMBER id)
    Q_PROPERTY(JackpotChart::TaskStatus status MEMBER status)
    Q_PROPERTY(JackpotChart::TaskType type MEMBER type)
    Q_PROPERTY(qint64 goal MEMBER goal)
    Q_PROPERTY(int progress MEMBER progress)
    Q_PROPERTY(QList<SerializedReward> rewards MEMBER rewards)
    Q_PROPERTY(bool isGoldenSlotUsable MEMBER isGoldenSlotUsable)
    Q_PROPERTY(QString taskDescription MEMBER taskDescription)
    Q_PROPERTY(double share READ share)
    Q_PROPERTY(bool running READ isRunning)
    Q_PROPERTY(bool achieved READ isAchieved)
    Q_PROPERTY(bool collected READ isCollected)
    Q_PROPERTY(QList<SerializedReward> shownRewards READ shownRewards)
    Q_CLASSINFO("json:taskDescription", "i18nTitle")
    Q_CLASSINFO("json tolerant", "type")
public:
    int id = 0;
    JackpotChart::TaskStatus status = JackpotChart::TaskStatus::Running;
    JackpotChart::TaskType type = JackpotChart::TaskType::Undefined;
    qint64 goal = 0;
    int progress = 0; // in percent
    QList<SerializedReward> rewards;
    bool isGoldenSlotUsable = false;
    QString taskDescription;
    bool operator==(const JackpotTask &) const = default;

    double share() const { return qBound(0, progress, 100) / 100.0; }
    bool isRunning() const { return status == JackpotChart::TaskStatus::Running; }
    bool isAchieved() const { return status == JackpotChart::TaskStatus::Achieved; }
    bool isCollected() const { return status == JackpotChart::TaskStatus::Collected; }
    /// A video without rewards brings its star.
    QList<SerializedReward> shownRewards() const;
};

struct JackpotJokerPrices {
    Q_GADGET
    Q_PROPERTY(int taskFinish MEMBER taskFinish)
public:
    int taskFinish = 0;
    bool operator==(const JackpotJokerPrices &) const = default;
};

/// The journey as the backend tells it.
struct JackpotState {
    Q_GADGET
    Q_PROPERTY(JackpotChart::JourneyStatus status MEMBER status)
    Q_PROPERTY(QString map MEMBER map)
    Q_PROPERTY(int starsTotal MEMBER starsTotal)
    Q_PROPERTY(int starsAchieved MEMBER starsAchieved)
    Q_PROPERTY(int starsCollected MEMBER starsCollected)
    Q_PROPERTY(QDateTime expired MEMBER expired)
    Q_PROPERTY(QList<JackpotNode> nodes MEMBER nodes)
    Q_PROPERTY(JackpotJokerPrices jokerPrices MEMBER jokerPrices)
public:
    JackpotChart::JourneyStatus status = JackpotChart::JourneyStatus::Failed;
    QString map;
    int starsTotal = 0;
    int starsAchieved = 0;
    int starsCollected = 0;
    QDateTime expired;
    QList<JackpotNode> nodes;
    JackpotJokerPrices jokerPrices;
    bool operator==(const JackpotState &) const = default;

    bool hasAllStars() const { return starsTotal > 0 && starsTotal == starsCollected; }
    /// With all stars of a map its treasure waits, whatever the backend calls that.
    JackpotChart::JourneyStatus shownStatus() const;
    bool isUnderWay() const;
    /// The game to go on with: that of the last task that runs, else of the last stop; empty without games.
    QString latestGameTask() const;
};

struct JackpotMapItem {
    Q_GADGET
    QML_VALUE_TYPE(jackpotMapItem)
    Q_PROPERTY(QString slug MEMBER slug)
    Q_PROPERTY(int mobileUsdPrice MEMBER mobileUsdPrice)
public:
    QString slug;
    int mobileUsdPrice = 0; // the tier
    bool operator==(const JackpotMapItem &) const = default;
};

/// A chart that can be travelled.
struct JackpotMapOffer {
    Q_GADGET
    QML_VALUE_TYPE(jackpotMapOffer)
    Q_PROPERTY(JackpotChart::MapStatus status MEMBER status)
    Q_PROPERTY(QString slug MEMBER slug)
    Q_PROPERTY(QString name MEMBER name)
    Q_PROPERTY(int duration MEMBER duration)
    Q_PROPERTY(int jokerPrice MEMBER jokerPrice)
    Q_PROPERTY(int difficultyLevel MEMBER difficultyLevel)
    Q_PROPERTY(int rewardLevel MEMBER rewardLevel)
    Q_PROPERTY(bool newMap MEMBER newMap)
    Q_PROPERTY(bool timeLimited MEMBER timeLimited)
    Q_PROPERTY(JackpotMapItem shopItem MEMBER shopItem)
    Q_PROPERTY(bool buyable READ isBuyable)
    Q_PROPERTY(bool blocked READ isBlocked)
    Q_PROPERTY(bool sold READ isSold)
public:
    JackpotChart::MapStatus status = JackpotChart::MapStatus::Playable;
    QString slug;
    QString name;
    int duration = 0; // in seconds
    int jokerPrice = 0;
    int difficultyLevel = 0;
    int rewardLevel = 0;
    bool newMap = false;
    bool timeLimited = false;
    JackpotMapItem shopItem; // without a slug it isn't sold in the store
    bool operator==(const JackpotMapOffer &) const = default;

    bool isBuyable() const { return status == JackpotChart::MapStatus::Buyable; }
    bool isBlocked() const { return status == JackpotChart::MapStatus::Blocked; }
    /// For money.
    bool isSold() const { return isBuyable() && (!shopItem.slug.isEmpty() || shopItem.mobileUsdPrice > 0); }
};

struct JackpotCart {
    Q_GADGET
    Q_PROPERTY(QString shoppingCartId MEMBER shoppingCartId)
public:
    QString shoppingCartId;
    bool operator==(const JackpotCart &) const = default;
};
