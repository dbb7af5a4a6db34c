#include "seasondata.h"

#include "app/player/format.h"

QString PlusShopItem::totalChips() const
{
    return Format::toChipString(chipsTotal);
}

static bool isRunning(const PlusStageData &stage)
{
    return stage.status == PlusStageData::Status::Running;
}

static const PlusStageData *first(const QList<PlusStageData> &stages, const auto &test)
{
    const auto found = std::ranges::find_if(stages, test);
    return found == stages.end() ? nullptr : &*found;
}

PlusCalendarData PlusCalendarData::from(const Json &json)
{
    auto data = Records::read<PlusCalendarData>(json);
    if (data.chestAsSent.isObject())
        data.overchargeChest = Records::read<OverchargeChest>(data.chestAsSent);
    return data;
}

const PlusStageData *PlusCalendarData::runningStage() const
{
    return first(stages, isRunning);
}

const PlusStageData *PlusCalendarData::specialStage() const
{
    return first(stages, [](const auto &stage) { return stage.isSpecial(); });
}

const PlusStageData *PlusCalendarData::stage(int number) const
{
    return first(stages, [number](const auto &stage) { return stage.number == number; });
}

PlusStageData *PlusCalendarData::stage(int number)
{
    const auto found = std::ranges::find(stages, number, &PlusStageData::number);
    return found == stages.end() ? nullptr : &*found;
}

bool PlusCalendarData::isNextStage(const PlusStageData &stage) const
{
    const auto running = std::ranges::find_if(stages, isRunning);
    return running != stages.end() && std::next(running) != stages.end() && std::next(running)->number == stage.number;
}

QDateTime PlusCalendarData::tempChestEnd() const
{
    return overchargeChestExpiration ? QDateTime::fromSecsSinceEpoch(*overchargeChestExpiration / 1000) : QDateTime();
}

bool PlusCalendarData::isTempChestActive(const QDateTime &now) const
{
    return overchargeChestExpiration && tempChestEnd() > now;
}

bool PlusCalendarData::isOverchargeChestUnlocked(const QDateTime &now) const
{
    return overchargeChest && (ultimateEnabled || isTempChestActive(now));
}

bool PlusCalendarData::isOverchargeChestCollectable(const QDateTime &now) const
{
    return runningStage() && isOverchargeChestUnlocked(now)
        && overchargeChest->status == OverchargeChest::Status::Collectable;
}

bool PlusCalendarData::isOverchargeChestActive(const QDateTime &now) const
{
    const auto *running = runningStage();
    return running && running->collectedRewardsFree && isOverchargeChestUnlocked(now);
}

bool PlusCalendarData::isOverchargeInProgress() const
{
    const auto *running = runningStage();
    return running && running->collectedRewardsFree && running->progress == 100;
}

double PlusCalendarData::stageProgress(const QDateTime &now) const
{
    if (isOverchargeChestActive(now))
        return overchargeChestProgress();
    const auto *running = runningStage();
    return running ? running->progress01() : 0;
}

bool PlusCalendarData::hasCollectables() const
{
    return (overchargeChest && overchargeChest->status == OverchargeChest::Status::Collectable)
        || std::ranges::any_of(stages, &PlusStageData::hasCollectable);
}

bool PlusCalendarData::isInEndPhase() const
{
    if (stages.isEmpty() || !stages.last().isSpecial())
        return false;
    const auto *running = runningStage();
    if (!running)
        return false;
    const bool secondLast = stages.size() > 1 && running == &stages[stages.size() - 2];
    return running->isSpecial() || (secondLast && running->progress == 100);
}

bool PlusCalendarData::isUnlockAllAndCollectButtonEnabled() const
{
    return isInEndPhase() && unlockAllPrice() > 0;
}

bool PlusCalendarData::isCollectAllButtonEnabled() const
{
    return isInEndPhase() && unlockAllPrice() == 0 && std::ranges::any_of(stages, &PlusStageData::hasCollectable);
}

int PlusCalendarData::unlockAllPrice() const
{
    const auto *special = specialStage();
    return special ? special->jokerPrice : 0;
}

QList<PlusStageData> PlusCalendarData::paidSince(const PlusCalendarData &before) const
{
    QList<PlusStageData> paid;
    for (const auto &day : stages) {
        const auto *old = before.stage(day.number);
        if (!old)
            continue;
        PlusStageData now{.number = day.number};
        if (day.collectedRewardsFree && !old->collectedRewardsFree)
            now.rewardsFree = day.rewardsFree;
        if (day.collectedRewardsPlus && !old->collectedRewardsPlus)
            now.rewardsPlus = day.rewardsPlus;
        if (day.collectedRewardsUltimate && !old->collectedRewardsUltimate)
            now.rewardsUltimate = day.rewardsUltimate;
        if (!now.allRewards().isEmpty())
            paid += now;
    }
    return paid;
}

int PlusCalendarData::totalDays() const
{
    return int(std::ranges::count_if(stages, [](const auto &stage) { return !stage.isSpecial(); }));
}

int PlusCalendarData::collectedDays() const
{
    return int(std::ranges::count_if(
        stages, [](const auto &stage) { return !stage.isSpecial() && stage.collectedRewardsFree; }));
}
