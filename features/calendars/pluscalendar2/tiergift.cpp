#include "tiergift.h"

QList<TierGift> TierGift::afterCollect(const PlusCalendarData &season, const PlusStageData &collected)
{
    const auto *known = season.stage(collected.number);
    const auto gift
        = [](Tier tier, const QList<SerializedReward> &paid, const QList<SerializedReward> &all, bool owned) {
              return TierGift{tier, paid.isEmpty() ? all.value(0) : paid.first(), owned, paid.isEmpty()};
          };
    const PlusStageData day = known ? *known : PlusStageData();
    QList<TierGift> gifts{gift(Tier::Free, collected.rewardsFree, day.rewardsFree, true),
                          gift(Tier::Ultimate, collected.rewardsUltimate, day.rewardsUltimate, season.ultimateEnabled),
                          gift(Tier::Plus, collected.rewardsPlus, day.rewardsPlus, season.plusEnabled)};
    gifts.removeIf([](const TierGift &gift) { return gift.reward.type.isEmpty(); });
    return gifts;
}

QList<TierGift> TierGift::ofChest(const PlusCalendarData &season)
{
    const auto *day = season.runningStage();
    if (!day)
        return {};
    QList<TierGift> gifts{
        {Tier::Free, day->rewardsFree.value(0), true, false},
        {Tier::Ultimate, day->rewardsUltimate.value(0), season.ultimateEnabled, day->collectedRewardsUltimate},
        {Tier::Plus, day->rewardsPlus.value(0), season.plusEnabled, day->collectedRewardsPlus}};
    gifts.removeIf([](const TierGift &gift) { return gift.reward.type.isEmpty(); });
    return gifts;
}
