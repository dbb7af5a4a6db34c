#include "journeydata.h"

#include "app/player/format.h"
#include "foundation/enums.h"
#include "foundation/records.h"

using namespace Qt::StringLiterals;
using Journey::NodeSubType;
using Journey::NodeType;

QString Journey::taskKey(NodeSubType subType)
{
    switch (subType) {
    case NodeSubType::SpinCount:
        return u"journey-worlds.task_spin-count"_s;
    case NodeSubType::BetSum:
        return u"journey-worlds.task_bet-sum"_s;
    case NodeSubType::WinSum:
        return u"journey-worlds.task_win-sum"_s;
    case NodeSubType::SpinMinBetCount:
        return u"journey-worlds.task_spin-minbet-count"_s;
    case NodeSubType::WinSingleCount:
        return u"journey-worlds.task_win-single-count"_s;
    case NodeSubType::WinStreakMinBetCount:
        return u"journey-worlds.task_win-streak-minbet-count"_s;
    case NodeSubType::WinStreakCount:
        return u"journey-worlds.task_win-streak-count"_s;
    case NodeSubType::WinSpecialCount:
        return u"journey-worlds.task_win-special-count"_s;
    default:
        return u"journey-worlds.task_unknown"_s;
    }
}

QString Journey::stageKey(NodeSubType subType, qint64 goal)
{
    const bool one = goal < 2;
    switch (subType) {
    case NodeSubType::SpinCount:
        return u"journey-worlds.task_stage_spins"_s;
    case NodeSubType::BetSum:
    case NodeSubType::WinSum:
        return u"journey-worlds.task_stage_chips"_s;
    case NodeSubType::SpinMinBetCount:
        return u"journey-worlds.task_stage_spin-minbet-count"_s;
    case NodeSubType::WinSingleCount:
        return one ? u"journey-worlds.task_stage_win-amount"_s : u"journey-worlds.task_stage_wins-amount"_s;
    case NodeSubType::WinStreakMinBetCount:
        return one ? u"journey-worlds.task_stage_win-streak-minbet"_s
                   : u"journey-worlds.task_stage_wins-streak-minbet"_s;
    case NodeSubType::WinStreakCount:
        return one ? u"journey-worlds.task_stage_win"_s : u"journey-worlds.task_stage_wins"_s;
    case NodeSubType::WinSpecialCount:
        return u"journey-worlds.task_stage_win-special-count"_s;
    default:
        return u"journey-worlds.stage_unknown"_s;
    }
}

int WorldData::percent() const
{
    return int(std::nearbyint(qBound(0.0, progress(), 1.0) * 100));
}

QString ChapterData::kind() const
{
    return plusChapter ? u"plus"_s : treasureMapChapter ? u"vault"_s : u"chapter"_s;
}

static JourneyStageConfig firstStage(const ChangedTask &task)
{
    return Records::readList<JourneyStageConfig>(task.stageConfigs).value(0);
}

QString ChangedTask::stageKey() const
{
    return Journey::stageKey(subType, firstStage(*this).goalAmount.value_or(0));
}

QVariantMap ChangedTask::stageWords() const
{
    return firstStage(*this).words();
}

bool JourneyStageConfig::isSameAs(const JourneyStageConfig &other) const
{
    const auto told = [](const JourneyStageConfig &stage) {
        return std::tie(stage.taskSeconds, stage.deadline, stage.achieved, stage.collected, stage.stageNumber,
                        stage.goalAmount, stage.minBetAmount, stage.singleWinAmount, stage.walletOffset,
                        stage.randomEventType, stage.specialWinType);
    };
    return told(*this) == told(other);
}

Journey::TimeTask JourneyStageConfig::timeTask(const QDateTime &now) const
{
    using Journey::TimeTask;
    if (isCollected())
        return TimeTask::Collected;
    if (isAchieved())
        return TimeTask::Won;
    if (!deadline.isValid())
        return TimeTask::NotStarted;
    return now < deadline ? TimeTask::Running : TimeTask::Lost;
}

QString JourneyStageConfig::eventName() const
{
    return Enums::name(randomEventType);
}

QString JourneyStageConfig::oldDifficulty() const
{
    return Enums::toLowerString(changeDifficultyOld);
}

QString JourneyStageConfig::newDifficulty() const
{
    return Enums::toLowerString(changeDifficultyNew);
}

QVariantMap JourneyStageConfig::words() const
{
    return {{u"goal"_s, Format::toChipString(goalAmount.value_or(0))},
            {u"minBet"_s, Format::toChipString(minBetAmount)},
            {u"winAmount"_s, Format::toChipString(singleWinAmount)},
            {u"specialWin"_s, specialWinType}};
}

bool ChapterNodeData::isSameAs(const ChapterNodeData &other) const
{
    const auto told = [](const ChapterNodeData &node) {
        return std::tie(node.started, node.finished, node.completed, node.gameSlug, node.index, node.status, node.type,
                        node.subType, node.difficulty, node.stageAmountAchieved, node.stageAmountCollected,
                        node.starAmountTotal, node.starAmountCollected, node.plusNode, node.plusKeyPrice);
    };
    return told(*this) == told(other) && progress() == other.progress()
        && visibleConnections() == other.visibleConnections()
        && std::ranges::equal(stageConfigs, other.stageConfigs, &JourneyStageConfig::isSameAs);
}

bool ChapterNodeData::isTimeEvent() const
{
    return subType == NodeSubType::SpecialTimeTaskMultiplier || subType == NodeSubType::SpecialTimeTaskShortcut;
}

int ChapterNodeData::shownStage() const
{
    const auto collectable = std::ranges::find_if(stageConfigs, &JourneyStageConfig::isCollectable);
    if (collectable != stageConfigs.end())
        return int(collectable - stageConfigs.begin());
    return std::max(0, std::min({stageAmountAchieved, 2, int(stageConfigs.size()) - 1}));
}

const JourneyStageConfig *ChapterNodeData::activeStage() const
{
    if (stageConfigs.isEmpty())
        return nullptr;
    return &stageConfigs[std::clamp(stageAmountAchieved, 0, int(std::min<qsizetype>(3, stageConfigs.size())) - 1)];
}

const JourneyStageConfig *ChapterNodeData::collectableOrActiveStage() const
{
    return stageConfigs.isEmpty() ? nullptr : &stageConfigs[shownStage()];
}

bool ChapterNodeData::hasCollectables() const
{
    return std::ranges::any_of(stageConfigs, &JourneyStageConfig::isCollectable);
}

QList<int> ChapterNodeData::nextConnections() const
{
    QList<int> numbers;
    for (const auto &connection : connections)
        numbers += connection.linkedTo;
    return numbers;
}

QList<int> ChapterNodeData::visibleConnections() const
{
    QList<int> numbers;
    for (const auto &connection : connections) {
        if (connection.visible)
            numbers += connection.linkedTo;
    }
    return numbers;
}

std::optional<int> ChapterNodeData::achievedChestType() const
{
    const bool isChest = type == NodeType::Endpoint && stageAmountAchieved >= 1 && stageAmountAchieved <= 3;
    return isChest ? std::optional(stageAmountAchieved - 1) : std::nullopt;
}

QString ChapterNodeData::taskKey() const
{
    return type == NodeType::Task ? Journey::taskKey(subType) : QString();
}

QString ChapterNodeData::stageKey(int stage) const
{
    return Journey::stageKey(subType, stageConfigs.value(stage).goalAmount.value_or(0));
}

QVariantMap ChapterNodeData::stageWords(int stage) const
{
    return stageConfigs.value(stage).words();
}

QString ChapterNodeData::kind() const
{
    switch (type) {
    case NodeType::StartPoint:
        return u"start"_s;
    case NodeType::Task:
        return plusNode ? u"plus"_s : u"task"_s;
    case NodeType::Reward:
        return u"reward"_s;
    case NodeType::Endpoint:
        return u"endpoint"_s;
    case NodeType::Special:
        return subType == NodeSubType::SpecialTimeTaskMultiplier ? u"multiplier"_s
            : subType == NodeSubType::SpecialTimeTaskShortcut    ? u"shortcut"_s
            : subType == NodeSubType::RandomEvent                ? u"event"_s
                                                                 : u"plain"_s;
    default:
        return u"plain"_s;
    }
}

QString ChapterNodeData::stone() const
{
    return plusNode || type == NodeType::Task ? tone() : u"plain"_s;
}

QString ChapterNodeData::tone() const
{
    return plusNode ? u"plus"_s : Enums::toLowerString(difficulty);
}

QString ChapterNodeData::difficultyKey() const
{
    return u"journey-worlds."_s + Enums::toLowerString(difficulty);
}

NodeChange NodeChange::between(const ChapterNodeData &before, const ChapterNodeData &after)
{
    const auto known = before.visibleConnections();
    auto fresh = after.visibleConnections();
    fresh.removeIf([&known](int number) { return known.contains(number); });
    const bool canLock = after.type != NodeType::StartPoint && after.type != NodeType::Endpoint;
    return {.appears = before.isHidden() && !after.isHidden(),
            .unlocks = canLock && before.isClosed() && !after.isClosed() && !after.isHidden(),
            .opens = after.type == NodeType::Reward && !before.isFinished() && after.isFinished(),
            .starWon = after.type == NodeType::Task && before.starAmountCollected < after.starAmountCollected,
            .chestEarned = after.type == NodeType::Endpoint && before.stageAmountAchieved < after.stageAmountAchieved,
            .newPaths = fresh};
}

std::optional<int> nextChest(const ChapterNodeData &endpoint, int stars)
{
    const auto &chests = endpoint.stageConfigs;
    for (qsizetype i = chests.size() - 1; i >= 0; --i) {
        if (chests[i].goalAmount && *chests[i].goalAmount <= stars)
            return i < 2 ? std::optional(int(i) + 1) : std::nullopt;
    }
    return 0;
}

ChestView ChestView::of(const ChapterNodeData &endpoint)
{
    const auto &chests = endpoint.stageConfigs;
    if (chests.isEmpty())
        return {};
    auto shown = std::ranges::find_if(chests, &JourneyStageConfig::isCollectable);
    if (shown == chests.end())
        shown = std::ranges::find_if_not(chests, &JourneyStageConfig::isAchieved);
    if (shown == chests.end())
        shown = std::prev(chests.end());
    return {std::clamp(shown->stageNumber - 1, 0, 2),
            shown->isCollected()      ? u"opened"_s
                : shown->isAchieved() ? u"unchained"_s
                                      : u"chained"_s};
}
