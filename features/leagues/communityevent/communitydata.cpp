#include "communitydata.h"

using namespace Qt::StringLiterals;

static constexpr int goldStage = 3;

int CommunityData::goal() const
{
    const auto &all = eventData.milestones;
    const auto last = std::ranges::max_element(all, {}, &CommunityMilestone::milestone);
    return last == all.end() ? eventData.activeMilestone : std::min(eventData.activeMilestone, last->milestone);
}

int CommunityData::paidIn() const
{
    return user.milestone == eventData.activeMilestone ? user.paidIn : 0;
}

const CommunityMilestone *CommunityData::milestone(int number) const
{
    const auto found = std::ranges::find(eventData.milestones, number, &CommunityMilestone::milestone);
    return found == eventData.milestones.end() ? nullptr : &*found;
}

const CommunityStage *CommunityData::rewardStage(int milestone, int stage) const
{
    const auto *goal = this->milestone(milestone);
    if (!goal)
        return nullptr;
    const auto found = std::ranges::find(goal->rewardStages, stage, &CommunityStage::stage);
    return found == goal->rewardStages.end() ? nullptr : &*found;
}

const CommunityStage *CommunityData::currentRewardStage() const
{
    return rewardStage(eventData.activeMilestone, eventData.userRewardStage);
}

QString CommunityData::rewardStatus(int milestone) const
{
    const auto last = std::find_if(userRewards.rbegin(), userRewards.rend(),
                                   [&](const CommunityUserReward &reward) { return reward.milestone == milestone; });
    return last == userRewards.rend() ? u"missed"_s : last->rewardStatus;
}

bool CommunityData::isComplete() const
{
    const int active = eventData.activeMilestone;
    const bool isSettled = std::ranges::find(userRewards, active, &CommunityUserReward::milestone) != userRewards.end();
    return active > goal() || (!milestone(active + 1) && isSettled);
}

static bool isCollectable(const CommunityUserReward &reward)
{
    return reward.rewardStatus == u"collectable";
}

bool CommunityData::hasCollectableReward() const
{
    return std::ranges::any_of(userRewards, isCollectable);
}

CommunityPrize CommunityData::collectableReward(int milestone) const
{
    const auto last = std::find_if(userRewards.rbegin(), userRewards.rend(), [&](const CommunityUserReward &reward) {
        return isCollectable(reward) && (milestone == 0 || reward.milestone == milestone);
    });
    if (last == userRewards.rend())
        return {};
    const auto *stage = rewardStage(last->milestone, last->rewardStage);
    return {last->milestone, last->rewardStage, stage ? stage->rewards() : QList<SerializedReward>()};
}

std::array<CommunityGoal, 3> CommunityData::goals() const
{
    const int active = goal();
    const auto card = [&](int number, const QString &status) -> CommunityGoal {
        if (!milestone(number))
            return {};
        const auto *gold = rewardStage(number, goldStage);
        return {number, status, gold ? gold->rewards() : QList<SerializedReward>()};
    };
    return {card(active - 1, rewardStatus(active - 1)),
            card(active, isComplete() ? rewardStatus(active) : u"running"_s), card(active + 1, u"locked"_s)};
}

int raisedPayIn(int payIn, int step, qint64 balance)
{
    return balance >= qint64(payIn) + step ? payIn + step : payIn;
}

int loweredPayIn(int payIn, int step)
{
    return payIn - step >= step ? payIn - step : payIn;
}
