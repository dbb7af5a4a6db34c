#include "seasonday.h"

using Status = PlusStageData::Status;

SeasonDay::Tile SeasonDays::tileOf(const PlusStageData &stage)
{
    if (stage.status == Status::Running)
        return SeasonDay::Tile::Running;
    if (stage.hasCollectable || stage.collectedRewardsFree || stage.status == Status::Finished)
        return SeasonDay::Tile::Finished;
    return stage.status == Status::Locked ? SeasonDay::Tile::Locked : SeasonDay::Tile::Missed;
}

SeasonDay::OverviewType SeasonDays::overviewOf(const PlusStageData &stage)
{
    using enum SeasonDay::OverviewType;
    if (stage.hasCollectable)
        return Collectable;
    switch (stage.status) {
    case Status::Finished:
        return Collected;
    case Status::Running:
        return Running;
    case Status::Missed:
    case Status::Failed:
        return Missed;
    default:
        return Inactive;
    }
}

SeasonDay::Act SeasonDays::actOf(const PlusCalendarData &season, const PlusStageData &stage, const QDateTime &now)
{
    using enum SeasonDay::Act;
    if (stage.status == Status::Locked)
        return None;
    if (stage.hasCollectable)
        return Collect;
    if (stage.status != Status::Running)
        return stage.jokerPrice >= 1 ? Finish : None;
    return season.isOverchargeChestCollectable(now) ? CollectChest : Play;
}

SeasonDay SeasonDays::of(const PlusCalendarData &season, const PlusStageData &stage, const QDateTime &now)
{
    return {.kind = stage.isSpecial() ? SeasonDay::Kind::End : SeasonDay::Kind::Day,
            .key = stage.isSpecial() ? QStringLiteral("end") : QString::number(stage.number),
            .number = stage.number,
            .free = stage.rewardsFree.value(0),
            .plus = stage.rewardsPlus.value(0),
            .ultimate = stage.rewardsUltimate.value(0),
            .hasPlus = !stage.rewardsPlus.isEmpty(),
            .freeTaken = stage.collectedRewardsFree,
            .plusTaken = stage.collectedRewardsPlus,
            .ultimateTaken = stage.collectedRewardsUltimate,
            .plusLocked = !season.plusEnabled,
            .ultimateLocked = !season.ultimateEnabled,
            .running = stage.status == Status::Running,
            .next = season.isNextStage(stage),
            .act = actOf(season, stage, now),
            .collectable = stage.hasCollectable,
            .rewardsWait = stage.collectable,
            .jokerPrice = stage.jokerPrice,
            .tile = tileOf(stage),
            .overview = overviewOf(stage),
            .progress = std::clamp(stage.progress01(), 0.0, 1.0)};
}

QList<SeasonDay> SeasonDays::all(const PlusCalendarData &season, const QDateTime &now)
{
    QList<SeasonDay> days;
    std::optional<SeasonDay> end;
    for (const auto &stage : season.stages) {
        if (!stage.isSpecial())
            days += of(season, stage, now);
        else if (!end)
            end = of(season, stage, now);
    }
    if (end) {
        auto first = *end;
        first.kind = SeasonDay::Kind::First;
        first.key = QStringLiteral("first");
        days.prepend(first);
        days += *end;
    }
    if (season.overchargeChest)
        days += SeasonDay{.kind = SeasonDay::Kind::Chest, .key = QStringLiteral("chest")};
    return days;
}
