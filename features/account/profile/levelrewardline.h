#pragma once

#include "app/player/format.h"
#include "records/reward.h"

/// One of the things that a level brings, as a LevelReward shows it.
struct LevelRewardLine {
    Q_GADGET
    QML_VALUE_TYPE(levelRewardLine)
    Q_PROPERTY(QString slug MEMBER slug)
    Q_PROPERTY(bool isFeature MEMBER isFeature)
    Q_PROPERTY(QString amount MEMBER amount)
    Q_PROPERTY(QString difference MEMBER difference)
public:
    QString slug;
    bool isFeature = false;
    QString amount;
    QString difference; // to the level before; empty when it isn't more
    bool operator==(const LevelRewardLine &) const = default;

    static LevelRewardLine of(const LevelUpReward &reward)
    {
        return {reward.slug, reward.type == LevelUpReward::Type::Feature, Format::toChipString(reward.amount),
                reward.difference > 0 ? Format::toChipString(reward.difference) : QString()};
    }
};
