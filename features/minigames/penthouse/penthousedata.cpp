#include "penthousedata.h"

#include "app/player/format.h"

PenthouseData PenthouseData::after(ModifiedBy news, const PenthouseData &told) const
{
    auto next = *this;
    next.modifiedBy = news;
    next.attempts = told.attempts;
    next.absoluteChipsWonOverAllAttempts = told.absoluteChipsWonOverAllAttempts;
    next.relativeChipsWonOverAllAttempts = told.relativeChipsWonOverAllAttempts;
    if (news == ModifiedBy::Progress)
        return next; // a late one doesn't take back that the floor is won
    next.status = told.status;
    if (news != ModifiedBy::Collect)
        next.nextTargetReward = told.nextTargetReward;
    if (news == ModifiedBy::LevelSuccess)
        return next;
    next.level = told.level;
    next.maxAttempts = told.maxAttempts;
    next.target = told.target;
    next.targetReward = told.targetReward;
    if (news == ModifiedBy::LevelFailed)
        next.failedAtLevel = told.failedAtLevel;
    else if (news == ModifiedBy::Collect)
        next.collectedAtLevel = level;
    next.lost = news == ModifiedBy::LevelFailed ? atRisk : 0;
    const bool isSameFloor = news == ModifiedBy::Init && told.level == level;
    next.atRisk = news == ModifiedBy::Proceed ? targetReward : isSameFloor ? atRisk : 0;
    return next;
}

bool PenthouseData::isWon() const
{
    return status == u"next-level-play-request";
}

QString PenthouseData::targetText() const
{
    return Format::toChipString(target);
}

QString PenthouseData::rewardText() const
{
    return Format::toChipString(targetReward);
}

QString PenthouseData::nextRewardText() const
{
    return Format::toChipString(nextTargetReward);
}

QString PenthouseData::wonText() const
{
    return Format::toChipString(absoluteChipsWonOverAllAttempts);
}

QString PenthouseData::lostText() const
{
    return lost > 0 ? Format::toChipString(lost) : QString();
}

PenthouseData PenthouseData::demonstration(int step)
{
    struct Win {
        int step; // from this one on
        qint64 chips;
    };
    static constexpr Win wins[]{{28, 10'000'000}, {24, 9'400'000}, {22, 8'500'000}, {19, 7'500'000}, {17, 6'000'000},
                                {15, 4'800'000},  {13, 3'500'000}, {11, 2'900'000}, {6, 2'400'000},  {5, 1'900'000},
                                {4, 1'400'000},   {3, 1'000'000},  {2, 600'000},    {0, 0}};
    PenthouseData data;
    data.modifiedBy = ModifiedBy::Progress;
    data.level = 5;
    data.maxAttempts = 100;
    data.attempts = std::clamp(step, 0, 28);
    data.target = 10'000'000;
    data.targetReward = 2'000'000;
    data.absoluteChipsWonOverAllAttempts
        = std::ranges::find_if(wins, [&](const Win &win) { return win.step <= data.attempts; })->chips;
    data.relativeChipsWonOverAllAttempts = int(data.absoluteChipsWonOverAllAttempts * 100 / data.target);
    return data;
}
