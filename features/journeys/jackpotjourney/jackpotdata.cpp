#include "jackpotdata.h"

using namespace Qt::StringLiterals;
using JackpotChart::JourneyStatus;
using JackpotChart::NodeType;

QString JackpotNode::kind() const
{
    switch (type) {
    case NodeType::Game:
        return u"game"_s;
    case NodeType::Video:
        return u"video"_s;
    case NodeType::RewardMilestone:
        return u"milestone"_s;
    case NodeType::RewardFinal:
        return u"treasure"_s;
    default:
        return {};
    }
}

QList<SerializedReward> JackpotTask::shownRewards() const
{
    if (rewards.isEmpty() && type == JackpotChart::TaskType::VideoWatch)
        return {{.type = u"star"_s, .amount = u"1"_s}};
    return rewards;
}

JourneyStatus JackpotState::shownStatus() const
{
    return status != JourneyStatus::Finished && hasAllStars() ? JourneyStatus::Collectable : status;
}

bool JackpotState::isUnderWay() const
{
    const auto shown = shownStatus();
    return shown == JourneyStatus::Running || shown == JourneyStatus::Collectable;
}

QString JackpotState::latestGameTask() const
{
    const JackpotNode *latest = nullptr;
    for (const bool anyGame : {false, true}) {
        for (const auto &node : nodes) {
            const bool counts = node.type == NodeType::Game && (anyGame || (node.isRunning() && !node.tasksFinished()));
            if (counts && (!latest || node.index > latest->index))
                latest = &node;
        }
        if (latest)
            return latest->gameSlug;
    }
    return {};
}
