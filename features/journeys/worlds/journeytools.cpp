#include "journeytools.h"

#include "app/player/format.h"
#include "foundation/enums.h"
#include "foundation/numbers.h"

using namespace Qt::StringLiterals;

int JourneyTools::goalOf(const ChapterNodeData &endpoint, int chest)
{
    return int(endpoint.stageConfigs.value(chest).goalAmount.value_or(0));
}

double JourneyTools::progressOf(const ChapterNodeData &node, int stage)
{
    const auto *running = node.activeStage();
    const auto config = node.stageConfigs.value(stage);
    if (config.isAchieved())
        return 1;
    return running && running->stageNumber == config.stageNumber ? node.progress() : 0;
}

QString JourneyTools::progressText(const ChapterNodeData &node, int stage)
{
    const auto goal = node.stageConfigs.value(stage).goalAmount.value_or(0);
    // The backend tells whole percents, cut off or rounded: two spins of three are 66 or 67.
    const auto done = Numbers::whole<qint64>(std::round(double(goal) * progressOf(node, stage)));
    return u"%1 / %2"_s.arg(Format::toChipString(done, Format::Short), Format::toChipString(goal, Format::Short));
}

int JourneyTools::jokersFor(const ChapterNodeData &node, int stage)
{
    const auto &stages = node.stageConfigs;
    if (stage < 0 || stage >= stages.size() || (stage > 0 && !stages[stage - 1].isCollected()))
        return 0;
    return stages[stage].isAchieved() ? 0 : stages[stage].jokers();
}

QString JourneyTools::rewardImage(const QString &key, const QString &image, const ChapterNodeData &node)
{
    if (key != u"journey4nodeunlock")
        return image;
    return image + (node.plusNode ? u"-plus"_s : u'-' + Enums::name(node.difficulty));
}
