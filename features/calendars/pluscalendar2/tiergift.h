#pragma once

#include "seasondata.h"

/// What one tier of a day pays, as it comes up after a collect.
struct TierGift {
    Q_GADGET
    QML_VALUE_TYPE(tierGift)
    Q_PROPERTY(TierGift::Tier tier MEMBER tier)
    Q_PROPERTY(SerializedReward reward MEMBER reward)
    Q_PROPERTY(bool owned MEMBER owned)
    Q_PROPERTY(bool takenBefore MEMBER takenBefore)
public:
    enum class Tier { Free, Plus, Ultimate };
    Q_ENUM(Tier)

    Tier tier = Tier::Free;
    SerializedReward reward;
    bool owned = false;
    bool takenBefore = false; // its tick is there at once
    bool operator==(const TierGift &) const = default;

    /// In the order in which they come up. Tiers without a reward are left out.
    static QList<TierGift> afterCollect(const PlusCalendarData &season, const PlusStageData &collected);
    static QList<TierGift> ofChest(const PlusCalendarData &season);
};
