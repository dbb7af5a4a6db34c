#pragma once

#include "foundation/json.h"
#include "records/reward.h"

#include <QtQml/qqmlregistration.h>

#include <optional>

/// What one level asks for and brings. Shares run from 0 to 1.
struct LoyaltyLevelDetails {
    Q_GADGET
    Q_PROPERTY(QString name MEMBER name)
    Q_PROPERTY(qint64 points MEMBER points)
    Q_PROPERTY(double bonusLevelHourly MEMBER bonusLevelHourly)
    Q_PROPERTY(double bonusPurchase MEMBER bonusPurchase)
    Q_PROPERTY(double bonusLoyaltyPoints MEMBER bonusLoyaltyPoints)
    Q_PROPERTY(bool specialSlots MEMBER specialSlots)
    Q_PROPERTY(bool phoneService MEMBER phoneService)
    Q_PROPERTY(bool monthlySurprise MEMBER monthlySurprise)
    Q_CLASSINFO("json:bonusLevelHourly", "bonus_level_hourly_dlb")
    Q_CLASSINFO("json:bonusPurchase", "bonus_purchase")
    Q_CLASSINFO("json:bonusLoyaltyPoints", "bonus_loyalty_points")
    Q_CLASSINFO("json:specialSlots", "special_slots")
    Q_CLASSINFO("json:phoneService", "phone_service")
    Q_CLASSINFO("json:monthlySurprise", "monthly_surprise")
public:
    QString name;
    qint64 points = 0; // needed to reach it
    double bonusLevelHourly = 0;
    double bonusPurchase = 0;
    double bonusLoyaltyPoints = 0;
    bool specialSlots = false;
    bool phoneService = false;
    bool monthlySurprise = false;
    bool operator==(const LoyaltyLevelDetails &) const = default;
};

/// The player's own standing, as the heartbeat tells it: "points" are those of the level, "currentPoints" the player's.
struct LoyaltyResponseData : LoyaltyLevelDetails {
    Q_GADGET
    Q_PROPERTY(qint64 currentPoints MEMBER currentPoints)
    Q_PROPERTY(qint64 monthlyPoints MEMBER monthlyPoints)
    Q_PROPERTY(qint64 monthlyGoalPoints MEMBER monthlyGoalPoints)
    Q_PROPERTY(bool monthlyGoalShow MEMBER monthlyGoalShow)
public:
    qint64 currentPoints = 0;
    qint64 monthlyPoints = 0;
    qint64 monthlyGoalPoints = 0;
    bool monthlyGoalShow = false;
    bool operator==(const LoyaltyResponseData &) const = default;
};

/// One thing that a level brings, in a row of its own.
struct LoyaltyBenefit {
    Q_GADGET
    QML_VALUE_TYPE(loyaltyBenefit)
    /// "extrachips": its name is the text "loyalty.extrachips", its picture "loyalty/ico_status_extrachips".
    Q_PROPERTY(QString type MEMBER type)
    /// Empty for what one has or hasn't.
    Q_PROPERTY(QString percent READ percentText)
    Q_PROPERTY(bool granted READ isGranted)
public:
    QString type;
    std::optional<int> percent;
    bool has = false;
    bool operator==(const LoyaltyBenefit &) const = default;

    QString percentText() const { return percent ? QString::number(*percent) + u'%' : QString(); }
    bool isGranted() const { return has || percent.value_or(0) > 0; }
};

/// Chips and points for money. One without rewards isn't there.
struct LoyaltyOffer {
    Q_GADGET
    QML_VALUE_TYPE(loyaltyOffer)
    /// Part of its texts and of its picture's address: "monthly", "lastchance", "holdstate" or "dropped".
    Q_PROPERTY(QString kind READ kind)
    Q_PROPERTY(QString offerSlug MEMBER offerSlug)
    Q_PROPERTY(QList<SerializedReward> rewards MEMBER rewards)
    /// The gem's name is the text behind this key.
    Q_PROPERTY(QString currentGem READ currentGem)
    Q_PROPERTY(int newLevel MEMBER newLevel)
    Q_PROPERTY(int priceTier MEMBER priceTier)
    Q_PROPERTY(QString missingPoints READ missingText)
public:
    enum OfferType { Default, LastChance, HoldState, StateDown };

    OfferType offerType = Default;
    QString offerSlug;
    QList<SerializedReward> rewards;
    qint64 missingPoints = 0;
    int currentLevel = 0;
    qint64 collectedPoints = 0;
    int newLevel = 0;
    int priceTier = 0;
    bool operator==(const LoyaltyOffer &) const = default;

    bool isThere() const { return !rewards.isEmpty(); }
    QString kind() const;
    QString missingText() const;
    QString currentGem() const;
};

/// What the backend wants to lay before the player.
struct LoyaltyLayers {
    QList<LoyaltyOffer> offers;
    QList<SerializedReward> gift;
    bool operator==(const LoyaltyLayers &) const = default;
};

namespace LoyaltyRules {

constexpr int highestLevel = 8;

/// Of the personal jackpot, by level. This table holds, whatever the backend says.
double personalJackpotBenefit(int level);
QList<LoyaltyBenefit> benefits(const LoyaltyLevelDetails &details, int level);

/// Cut, never rounded: nobody reads more than there is.
QString shopBonus(double fraction);

LoyaltyOffer offer(const Json &loyaltyOffer);
/// Nothing for an empty list: what was told before still holds.
std::optional<LoyaltyLayers> layers(const Json &loyaltyLayers);

} // namespace LoyaltyRules
