#include "goalcalendar.h"

using Status = GoalStage::StageStatus;

bool GoalStage::isCollectable(bool plusEnabled) const
{
    return internalCollectable || (collectedRewardsFree ? !collectedRewardsPlus && plusEnabled : progressInt == 100);
}

GoalLeaf::Form GoalLeaf::formOf(const GoalStage &stage, bool plusEnabled)
{
    if (stage.isGift())
        return Form::Gift;
    if (stage.type != QStringLiteral("default") || stage.status == Status::Unknown)
        return Form::None;
    if (stage.isRunning())
        return Form::Today;
    if (stage.status == Status::Locked)
        return Form::Locked;
    return stage.isCollectable(plusEnabled) || stage.collectedRewardsFree || stage.collectedRewardsPlus
        ? Form::PreviousCollect
        : Form::Previous;
}

GoalLeaf GoalLeaf::of(const GoalStage &stage, bool plusEnabled)
{
    const bool gift = stage.isGift(), locked = stage.status == Status::Locked;
    const bool collectable = stage.isCollectable(plusEnabled), open = collectable && !locked;
    return {.form = formOf(stage, plusEnabled),
            .number = stage.number,
            .free = stage.rewardsFree,
            .plus = stage.rewardsPlus,
            .freeTaken = stage.collectedRewardsFree,
            .plusTaken = stage.collectedRewardsPlus,
            .freeLocked = !open && !stage.collectedRewardsFree,
            .plusLocked = open ? !plusEnabled : !stage.collectedRewardsPlus || !plusEnabled,
            .collects = collectable && (!locked || gift),
            .jokerPrice = gift ? 0 : stage.jokerPrice,
            .progress = stage.progress(),
            .end = stage.expireAbsolute,
            .running = stage.isRunning(),
            .waits = gift && locked && !collectable};
}

void GoalCalendar::resolveTimes(const QDateTime &now)
{
    boosterExpireAbsolute = now.addSecs(boosterExpireDiff);
    for (auto &stage : stages)
        stage.expireAbsolute = now.addSecs(stage.expireDiff);
}

QDateTime GoalCalendar::nextChange(const QDateTime &now) const
{
    QList<QDateTime> moments{QDateTime::fromSecsSinceEpoch(expireLastGoal), boosterExpireAbsolute};
    if (const auto *current = currentStage())
        moments += current->expireAbsolute;
    moments.removeIf([&](const QDateTime &moment) { return moment <= now; });
    return moments.isEmpty() ? QDateTime() : *std::ranges::min_element(moments);
}

static const GoalStage *first(const QList<GoalStage> &stages, const auto &test)
{
    const auto found = std::ranges::find_if(stages, test);
    return found == stages.end() ? nullptr : &*found;
}

const GoalStage *GoalCalendar::stage(int number) const
{
    return first(stages, [number](const GoalStage &stage) { return stage.number == number; });
}

GoalStage *GoalCalendar::stage(int number)
{
    const auto found = std::ranges::find(stages, number, &GoalStage::number);
    return found == stages.end() ? nullptr : &*found;
}

const GoalStage *GoalCalendar::currentStage() const
{
    return first(stages, [](const GoalStage &stage) { return stage.isRunning(); });
}

const GoalStage *GoalCalendar::runningGift() const
{
    return first(stages, [](const GoalStage &stage) { return stage.isGift() && stage.isRunning(); });
}

const GoalStage *GoalCalendar::missedStage() const
{
    const auto *current = currentStage();
    if (!plusEnabled || !current)
        return nullptr;
    return first(stages, [current](const GoalStage &stage) {
        return stage.number <= current->number && stage.collectedRewardsFree && !stage.collectedRewardsPlus;
    });
}

bool GoalCalendar::hasCollectable() const
{
    return std::ranges::any_of(stages, [this](const GoalStage &stage) { return isCollectable(stage); });
}

QList<SerializedReward> GoalCalendar::collectableRewards() const
{
    QList<SerializedReward> kinds;
    for (const auto &stage : stages) {
        if (!isCollectable(stage))
            continue;
        const auto free = stage.collectedRewardsFree ? QList<SerializedReward>() : stage.rewardsFree;
        const auto plus = stage.collectedRewardsPlus || !plusEnabled ? QList<SerializedReward>() : stage.rewardsPlus;
        for (const auto &reward : free + plus) {
            if (std::ranges::find(kinds, reward.type, &SerializedReward::type) == kinds.end())
                kinds += reward;
        }
    }
    return kinds;
}

QList<GoalLeaf> GoalCalendar::leaves() const
{
    QList<GoalLeaf> leaves;
    for (const auto &stage : stages) {
        if (const auto leaf = GoalLeaf::of(stage, plusEnabled); leaf.form != GoalLeaf::Form::None)
            leaves += leaf;
    }
    return leaves;
}

int GoalCalendar::giftsDone() const
{
    return std::min(int(std::ranges::count_if(stages, &GoalStage::collectedRewardsFree)), giftsTotal());
}

bool GoalCalendar::unlocksAll(const QDateTime &now) const
{
    const auto *gift = runningGift(); // its price is that of all
    return isLastGoalOver(now) && gift && gift->jokerPrice > 0;
}

bool GoalCalendar::collectsAll(const QDateTime &now) const
{
    return isLastGoalOver(now) && !unlocksAll(now) && std::ranges::any_of(stages, [this](const GoalStage &stage) {
               return isCollectable(stage) && !stage.collectedRewardsFree;
           });
}

QList<PassBox> GoalCalendar::passes(const PassRules &rules) const
{
    QList<PassBox> boxes;
    const bool one = plusShopItems.size() < 2;
    for (int i = 0; i < std::min(2, int(plusShopItems.size())); ++i) {
        auto box = passBox(plusShopItems[i], rules);
        const bool owned = plusEnabled && (one || plusChipsMultiplier == (i == 1));
        box.bought = owned;
        box.disabled = plusEnabled && !owned;
        box.best = i == 1 || one;
        boxes += box;
    }
    return boxes;
}
