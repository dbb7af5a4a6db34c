#pragma once

#include "records/reward.h"

#include <QDateTime>
#include <QtQml/qqmlregistration.h>

/// The words of the backend about journeys. Where the wire has another word for a member, that stands behind it with
/// the same value.
namespace Journey {
Q_NAMESPACE

enum class WorldStatus { Active, Inactive, Finished, Completed, Locked };
Q_ENUM_NS(WorldStatus)
/// Chapters up to Hidden can't be entered.
enum class ChapterStatus { Pending, Locked, Hidden, Inactive, Active, Finished, Completed };
Q_ENUM_NS(ChapterStatus)
enum class NodeStatus { Hidden, Failed, Pending, Active, Inactive, Locked, Completed };
Q_ENUM_NS(NodeStatus)
enum class NodeType { Undefined, StartPoint, Task, Reward, Special, Endpoint };
Q_ENUM_NS(NodeType)
enum class NodeSubType {
    Undefined,
    SpinCount,
    BetSum,
    WinSum,
    SpinMinBetCount,
    WinSingleCount,
    WinStreakMinBetCount,
    WinStreakCount,
    SpecialTimeTaskMultiplier,
    SpecialTimeTaskShortcut,
    RandomEvent,
    WinSpecialCount,
    TaskSpinCount = SpinCount,
    TaskBetSum = BetSum,
    TaskWinSum = WinSum,
    TaskSpinMinBetCount = SpinMinBetCount,
    TaskWinSingleCount = WinSingleCount,
    TaskWinStreakMinBetCount = WinStreakMinBetCount,
    TaskWinStreakCount = WinStreakCount,
    SpecialRandomEvent = RandomEvent,
    TaskWinSpecialCount = WinSpecialCount
};
Q_ENUM_NS(NodeSubType)
enum class RandomEventType {
    Undefined,
    TreasureMapPiece,
    Reward,
    NextChangeSubtype,
    HiddenPath,
    NextChangeDifficulty,
    HiddenNodes,
    NextChangeMultiplier = NextChangeDifficulty
};
Q_ENUM_NS(RandomEventType)
enum class Difficulty { Easy, Medium, Hard };
Q_ENUM_NS(Difficulty)
/// How a task against the clock stands.
enum class TimeTask { NotStarted, Running, Won, Lost, Collected };
Q_ENUM_NS(TimeTask)

/// The texts of a kind of task: what to do, and the same with a stage's numbers.
QString taskKey(NodeSubType subType);
QString stageKey(NodeSubType subType, qint64 goal);
} // namespace Journey

/// One world of a season.
struct WorldData {
    Q_GADGET
    QML_VALUE_TYPE(worldData)
    Q_PROPERTY(QString worldSlug MEMBER worldSlug)
    Q_PROPERTY(QString worldName MEMBER worldName)
    Q_PROPERTY(Journey::WorldStatus status MEMBER status)
    Q_PROPERTY(int starAmountTotal MEMBER starAmountTotal)
    Q_PROPERTY(int starAmountCollected MEMBER starAmountCollected)
    Q_PROPERTY(int chapterAmountTotal MEMBER chapterAmountTotal)
    Q_PROPERTY(QDateTime expired MEMBER expired)
    Q_PROPERTY(bool locked MEMBER locked)
    Q_PROPERTY(bool waits READ waits)
    Q_PROPERTY(bool complete READ isComplete)
    Q_PROPERTY(QString stars READ stars)
    Q_PROPERTY(int percent READ percent)
public:
    QString worldSlug;
    QString worldName;
    Journey::WorldStatus status = Journey::WorldStatus::Active;
    int starAmountTotal = 0;
    int starAmountCollected = 0;
    int chapterAmountTotal = 0;
    QDateTime expired;
    bool locked = false; // of a later season

    bool operator==(const WorldData &) const = default;
    /// Compares only what views are told of: the stars may differ.
    bool isSameAs(const WorldData &other) const
    {
        return worldName == other.worldName && worldSlug == other.worldSlug && locked == other.locked;
    }
    QString stars() const { return QStringLiteral("%1 / %2").arg(starAmountCollected).arg(starAmountTotal); }
    double progress() const { return starAmountTotal > 0 ? double(starAmountCollected) / starAmountTotal : 0; }
    int percent() const;
    /// For the world before it.
    bool waits() const { return status == Journey::WorldStatus::Locked; }
    bool isComplete() const { return status == Journey::WorldStatus::Completed; }
};

/// One chapter of a world.
struct ChapterData {
    Q_GADGET
    QML_VALUE_TYPE(chapterData)
    Q_PROPERTY(int index MEMBER index)
    Q_PROPERTY(QString assetSlug MEMBER assetSlug)
    Q_PROPERTY(Journey::ChapterStatus status MEMBER status)
    Q_PROPERTY(bool plusChapter MEMBER plusChapter)
    Q_PROPERTY(bool treasureMapChapter MEMBER treasureMapChapter)
    Q_PROPERTY(int nodeAmountTotal MEMBER nodeAmountTotal)
    Q_PROPERTY(int nodeAmountUnlock MEMBER nodeAmountUnlock)
    Q_PROPERTY(int starAmountTotal MEMBER starAmountTotal)
    Q_PROPERTY(int starAmountCollected MEMBER starAmountCollected)
    Q_PROPERTY(int rewardAmountTotal MEMBER rewardAmountTotal)
    Q_PROPERTY(int rewardAmountCollected MEMBER rewardAmountCollected)
    Q_PROPERTY(int secretAmountTotal MEMBER secretAmountTotal)
    Q_PROPERTY(int secretAmountCollected MEMBER secretAmountCollected)
    Q_PROPERTY(int chestsUnlocked MEMBER chestsUnlocked)
    Q_PROPERTY(int includedPlusBonus MEMBER includedPlusBonus)
    Q_PROPERTY(bool hasCollectables MEMBER hasCollectables)
    Q_PROPERTY(QDateTime created MEMBER created)
    Q_PROPERTY(QDateTime finished MEMBER finished)
    Q_PROPERTY(QDateTime completed MEMBER completed)
    Q_PROPERTY(int nextChapter MEMBER nextChapter)
    Q_PROPERTY(bool hidden READ isHidden)
    Q_PROPERTY(bool closed READ isClosed)
    Q_PROPERTY(bool pending READ isPending)
    Q_PROPERTY(bool active READ isActive)
    Q_PROPERTY(bool done READ isDone)
    Q_PROPERTY(bool inactive READ isInactive)
    Q_PROPERTY(bool complete READ isComplete)
    /// "plus", "vault" or "chapter".
    Q_PROPERTY(QString kind READ kind)
    Q_CLASSINFO("json:index", "chapterNumber")
    Q_CLASSINFO("json:chestsUnlocked", "chapterProgress")
public:
    int index = 0;
    QString assetSlug;
    Journey::ChapterStatus status = Journey::ChapterStatus::Pending;
    bool plusChapter = false;
    bool treasureMapChapter = false;
    int nodeAmountTotal = 0;
    int nodeAmountUnlock = 0;
    int starAmountTotal = 0;
    int starAmountCollected = 0;
    int rewardAmountTotal = 0;
    int rewardAmountCollected = 0;
    int secretAmountTotal = 0;
    int secretAmountCollected = 0;
    int chestsUnlocked = 0;
    int includedPlusBonus = 0; // percent on top of the last chest
    bool hasCollectables = false;
    QDateTime created;
    QDateTime finished;
    QDateTime completed;
    int nextChapter = 0;

    bool operator==(const ChapterData &) const = default;
    /// Not worth an announcement; its stars may differ.
    bool isSameAs(const ChapterData &other) const
    {
        return index == other.index && status == other.status && assetSlug == other.assetSlug;
    }
    double progress() const { return starAmountTotal > 0 ? double(starAmountCollected) / starAmountTotal : 0; }
    bool isHidden() const { return status == Journey::ChapterStatus::Hidden; }
    bool isClosed() const { return status == Journey::ChapterStatus::Pending || isLocked(); }
    bool isPending() const { return status == Journey::ChapterStatus::Pending; }
    bool isLocked() const { return status == Journey::ChapterStatus::Locked; }
    bool isActive() const { return status == Journey::ChapterStatus::Active; }
    bool isDone() const { return status >= Journey::ChapterStatus::Finished; }
    bool isInactive() const { return status == Journey::ChapterStatus::Inactive; }
    bool isComplete() const { return status == Journey::ChapterStatus::Completed; }
    bool canBeEntered() const { return status > Journey::ChapterStatus::Hidden; }
    QString kind() const;
};

/// A task as a compass changes it.
struct ChangedTask {
    Q_GADGET
    QML_VALUE_TYPE(changedTask)
    Q_PROPERTY(Journey::NodeSubType subType MEMBER subType)
    Q_PROPERTY(Json stageConfigs MEMBER stageConfigs)
    Q_PROPERTY(QString gameSlug MEMBER gameSlug)
    Q_PROPERTY(QString taskKey READ taskKey)
    Q_PROPERTY(QString stageKey READ stageKey)
    Q_PROPERTY(QVariantMap stageWords READ stageWords)
    Q_CLASSINFO("json tolerant", "subType")
public:
    Journey::NodeSubType subType = Journey::NodeSubType::Undefined;
    Json stageConfigs;
    QString gameSlug;
    bool operator==(const ChangedTask &) const = default;

    QString taskKey() const { return Journey::taskKey(subType); }
    QString stageKey() const;
    QVariantMap stageWords() const;
};

/// One stage of a node: a goal, and what it brings.
struct JourneyStageConfig {
    Q_GADGET
    QML_VALUE_TYPE(journeyStageConfig)
    Q_PROPERTY(int stageNumber MEMBER stageNumber)
    Q_PROPERTY(QDateTime achieved MEMBER achieved)
    Q_PROPERTY(QDateTime collected MEMBER collected)
    Q_PROPERTY(QList<SerializedReward> rewards MEMBER rewards)
    Q_PROPERTY(Journey::RandomEventType randomEventType MEMBER randomEventType)
    Q_PROPERTY(QString specialWinType MEMBER specialWinType)
    Q_PROPERTY(std::optional<qint64> goalAmount MEMBER goalAmount)
    Q_PROPERTY(qint64 minBetAmount MEMBER minBetAmount)
    Q_PROPERTY(qint64 singleWinAmount MEMBER singleWinAmount)
    Q_PROPERTY(int randomEventTargetNode MEMBER randomEventTargetNode)
    Q_PROPERTY(std::optional<int> jokerUnlockPrice MEMBER jokerUnlockPrice)
    Q_PROPERTY(int changeRevertPrice MEMBER changeRevertPrice)
    Q_PROPERTY(Journey::Difficulty changeDifficultyNew MEMBER changeDifficultyNew)
    Q_PROPERTY(Journey::Difficulty changeDifficultyOld MEMBER changeDifficultyOld)
    Q_PROPERTY(ChangedTask changeTaskNew MEMBER changeTaskNew)
    Q_PROPERTY(ChangedTask changeTaskOld MEMBER changeTaskOld)
    Q_PROPERTY(std::optional<int> taskSeconds MEMBER taskSeconds)
    Q_PROPERTY(QDateTime deadline MEMBER deadline)
    Q_PROPERTY(qint64 walletOffset MEMBER walletOffset)
    Q_PROPERTY(bool isCollectable READ isCollectable)
    Q_PROPERTY(bool isAchieved READ isAchieved)
    Q_PROPERTY(bool isCollected READ isCollected)
    Q_PROPERTY(int jokers READ jokers)
    Q_PROPERTY(QString eventName READ eventName)
    Q_PROPERTY(QString revertPrice READ revertPrice)
    Q_PROPERTY(bool becomesHarder READ becomesHarder)
    Q_PROPERTY(QString oldDifficulty READ oldDifficulty)
    Q_PROPERTY(QString newDifficulty READ newDifficulty)
    Q_CLASSINFO("json tolerant", "randomEventType")
    Q_CLASSINFO("json:changeDifficultyNew", "changeMultiplierNew")
    Q_CLASSINFO("json:changeDifficultyOld", "changeMultiplierOld")
    Q_CLASSINFO("json:taskSeconds", "timeOffset")
    Q_CLASSINFO("json:deadline", "timeExpired")
public:
    int stageNumber = 0; // from 1
    QDateTime achieved;
    QDateTime collected;
    QList<SerializedReward> rewards;
    Journey::RandomEventType randomEventType = Journey::RandomEventType::Undefined;
    QString specialWinType;
    std::optional<qint64> goalAmount;
    qint64 minBetAmount = 0;
    qint64 singleWinAmount = 0;
    int randomEventTargetNode = 0;
    std::optional<int> jokerUnlockPrice;
    int changeRevertPrice = 0; // in keys
    Journey::Difficulty changeDifficultyNew = Journey::Difficulty::Easy;
    Journey::Difficulty changeDifficultyOld = Journey::Difficulty::Easy;
    ChangedTask changeTaskNew;
    ChangedTask changeTaskOld;
    std::optional<int> taskSeconds;
    QDateTime deadline;
    qint64 walletOffset = 0; // a wallet task without a goal wants so much more than there is

    bool operator==(const JourneyStageConfig &) const = default;
    /// Compares only what views are told of: rewards, prices and what a compass changes may differ.
    bool isSameAs(const JourneyStageConfig &other) const;
    bool isAchieved() const { return achieved.isValid(); }
    bool isCollected() const { return collected.isValid(); }
    bool isCollectable() const { return isAchieved() && !isCollected(); }
    int jokers() const { return jokerUnlockPrice.value_or(0); }
    Journey::TimeTask timeTask(const QDateTime &now) const;
    /// The balance to reach.
    qint64 walletGoal(qint64 wallet) const { return goalAmount.value_or(wallet + walletOffset); }
    QString eventName() const;
    QString revertPrice() const { return QString::number(changeRevertPrice); }
    bool becomesHarder() const { return changeDifficultyOld < changeDifficultyNew; }
    QString oldDifficulty() const;
    QString newDifficulty() const;
    /// What the texts of its goal are filled with.
    QVariantMap words() const;
};

struct NodeConnection {
    Q_GADGET
    Q_PROPERTY(int linkedTo MEMBER linkedTo)
    Q_PROPERTY(bool visible MEMBER visible)
public:
    int linkedTo = 0;
    bool visible = false;
    bool operator==(const NodeConnection &) const = default;
};

/// One stop on a chapter's map.
struct ChapterNodeData {
    Q_GADGET
    QML_VALUE_TYPE(chapterNodeData)
    Q_PROPERTY(int index MEMBER index)
    Q_PROPERTY(Journey::NodeStatus status MEMBER status)
    Q_PROPERTY(Journey::NodeType type MEMBER type)
    Q_PROPERTY(Journey::NodeSubType subType MEMBER subType)
    Q_PROPERTY(Journey::Difficulty difficulty MEMBER difficulty)
    Q_PROPERTY(int stagePercent MEMBER stagePercent)
    Q_PROPERTY(QList<JourneyStageConfig> stageConfigs MEMBER stageConfigs)
    Q_PROPERTY(int stageAmountAchieved MEMBER stageAmountAchieved)
    Q_PROPERTY(int stageAmountCollected MEMBER stageAmountCollected)
    Q_PROPERTY(int starAmountTotal MEMBER starAmountTotal)
    Q_PROPERTY(int starAmountCollected MEMBER starAmountCollected)
    Q_PROPERTY(bool plusNode MEMBER plusNode)
    Q_PROPERTY(std::optional<int> plusKeyPrice MEMBER plusKeyPrice)
    Q_PROPERTY(bool isGoldenSlotTask MEMBER isGoldenSlotTask)
    Q_PROPERTY(QList<NodeConnection> connections MEMBER connections)
    Q_PROPERTY(QDateTime started MEMBER started)
    Q_PROPERTY(QDateTime finished MEMBER finished)
    Q_PROPERTY(QDateTime completed MEMBER completed)
    Q_PROPERTY(QString gameSlug MEMBER gameSlug)
    Q_PROPERTY(QString kind READ kind)
    Q_PROPERTY(QString stone READ stone)
    Q_PROPERTY(QString tone READ tone)
    Q_PROPERTY(QString difficultyKey READ difficultyKey)
    Q_PROPERTY(bool hidden READ isHidden)
    Q_PROPERTY(bool closed READ isClosed)
    Q_PROPERTY(bool pending READ isPending)
    Q_PROPERTY(bool locked READ isLocked)
    Q_PROPERTY(bool active READ isActive)
    Q_PROPERTY(bool done READ isDone)
    Q_PROPERTY(bool failed READ isFailed)
    Q_PROPERTY(bool hasCollectables READ hasCollectables)
    Q_PROPERTY(bool isFinished READ isFinished)
    Q_PROPERTY(int keys READ keys)
    Q_PROPERTY(QString taskKey READ taskKey)
    Q_PROPERTY(double progress READ progress)
    Q_PROPERTY(int shownStage READ shownStage)
    Q_CLASSINFO("json:index", "nodeNumber")
    Q_CLASSINFO("json:stagePercent", "stageProgress")
    Q_CLASSINFO("json tolerant", "type subType")
public:
    int index = 0;
    Journey::NodeStatus status = Journey::NodeStatus::Hidden;
    Journey::NodeType type = Journey::NodeType::Undefined;
    Journey::NodeSubType subType = Journey::NodeSubType::Undefined;
    Journey::Difficulty difficulty = Journey::Difficulty::Easy;
    int stagePercent = 0; // of the running stage
    QList<JourneyStageConfig> stageConfigs;
    int stageAmountAchieved = 0;
    int stageAmountCollected = 0;
    int starAmountTotal = 0;
    int starAmountCollected = 0;
    bool plusNode = false;
    std::optional<int> plusKeyPrice;
    bool isGoldenSlotTask = false;
    QList<NodeConnection> connections;
    QDateTime started;
    QDateTime finished;
    QDateTime completed;
    QString gameSlug; // empty: any game

    bool operator==(const ChapterNodeData &) const = default;
    /// Compares only what views are told of. They read the newest stop in any case.
    bool isSameAs(const ChapterNodeData &other) const;

    double progress() const { return qBound(0, stagePercent, 100) / 100.0; }
    bool isTimeEvent() const;
    /// Null when it has no stages at all.
    const JourneyStageConfig *activeStage() const;
    const JourneyStageConfig *collectableOrActiveStage() const;
    /// The place of that one in the list.
    int shownStage() const;
    bool hasCollectables() const;
    QList<int> nextConnections() const;
    QList<int> visibleConnections() const;
    /// 0 iron, 1 silver, 2 gold; none before the first chest, nor for other stops than the endpoint.
    std::optional<int> achievedChestType() const;

    bool isHidden() const { return status == Journey::NodeStatus::Hidden; }
    bool isPending() const { return status == Journey::NodeStatus::Pending; }
    bool isLocked() const { return status == Journey::NodeStatus::Locked; }
    bool isClosed() const { return isPending() || isLocked(); }
    bool isActive() const { return status == Journey::NodeStatus::Active; }
    bool isFailed() const { return status == Journey::NodeStatus::Failed; }
    bool isDone() const { return completed.isValid() || status == Journey::NodeStatus::Completed; }
    bool isFinished() const { return finished.isValid(); }
    int keys() const { return plusKeyPrice.value_or(0); }
    QString taskKey() const;
    Q_INVOKABLE QString stageKey(int stage) const;
    Q_INVOKABLE QVariantMap stageWords(int stage) const;
    /// "start", "task", "plus", "reward", "multiplier", "shortcut", "compass", "endpoint" or "plain".
    QString kind() const;
    /// The picture it stands on: "easy", "medium", "hard", "plus" or "plain".
    QString stone() const;
    /// Of its chest and its card: "easy", "medium", "hard" or "plus".
    QString tone() const;
    QString difficultyKey() const;
};

/// What a change of a node is shown with.
struct NodeChange {
    Q_GADGET
    QML_VALUE_TYPE(nodeChange)
    Q_PROPERTY(bool appears MEMBER appears)
    Q_PROPERTY(bool unlocks MEMBER unlocks)
    Q_PROPERTY(bool opens MEMBER opens)
    Q_PROPERTY(bool starWon MEMBER starWon)
    Q_PROPERTY(bool chestEarned MEMBER chestEarned)
public:
    bool appears = false; // it was hidden
    bool unlocks = false; // its padlock springs open
    bool opens = false; // the chest of a reward
    bool starWon = false; // the mascot carries it to the great chest
    bool chestEarned = false; // the next one of the great chest
    QList<int> newPaths;
    bool operator==(const NodeChange &) const = default;

    static NodeChange between(const ChapterNodeData &before, const ChapterNodeData &after);
};

/// Which chest the chapter works toward with so many stars: 0 iron, 1 silver, 2 gold; none when all are earned.
std::optional<int> nextChest(const ChapterNodeData &endpoint, int stars);
/// The chest that the endpoint shows: its place, and "chained", "unchained" or "opened".
struct ChestView {
    Q_GADGET
    QML_VALUE_TYPE(chestView)
    Q_PROPERTY(int type MEMBER type)
    Q_PROPERTY(QString state MEMBER state)
public:
    int type = 0;
    QString state = QStringLiteral("chained");
    bool operator==(const ChestView &) const = default;

    static ChestView of(const ChapterNodeData &endpoint);
};
