#pragma once

#include "records/reward.h"

#include <QtQml/qqmlregistration.h>

#include <array>
#include <optional>

namespace Fishing {
constexpr int kinds = 10;
/// How many of each kind, from shrimp to treasure chest.
using Catch = std::array<int, kinds>;

int sizeOf(const Catch &fish);
/// More of each kind than before, or fewer where it is negative.
Catch difference(const Catch &before, const Catch &now);
/// From 0 to 8: which fish live there, and how it looks.
int zoneOf(double depth);
} // namespace Fishing

/// The one round button of the panel.
namespace FishingButton {
Q_NAMESPACE
QML_ELEMENT
enum Button { None, Cast, ReelIn, Collect, Again };
Q_ENUM_NS(Button)
} // namespace FishingButton

/// Of a rod, for the player.
namespace RodStanding {
Q_NAMESPACE
QML_ELEMENT
enum Standing { Owned, Current, Next, Later };
Q_ENUM_NS(Standing)
} // namespace RodStanding

/// What a rod is good for: ratings from one to five, and a limit.
struct FishingRodOptions {
    Q_GADGET
    Q_PROPERTY(int fishLimit MEMBER fishLimit)
    Q_PROPERTY(std::optional<int> fishLimitUI MEMBER fishLimitUI)
    Q_PROPERTY(int higherReward MEMBER higherReward)
    Q_PROPERTY(int reducedEnemiesSuccess MEMBER reducedEnemiesSuccess)
    Q_PROPERTY(int speed MEMBER speed)
public:
    int fishLimit = 0; // the only one that is no rating
    std::optional<int> fishLimitUI;
    int higherReward = 0;
    int reducedEnemiesSuccess = 0;
    int speed = 0;
    bool operator==(const FishingRodOptions &) const = default;
};

struct FishingRod {
    Q_GADGET
    Q_PROPERTY(int rodId MEMBER rodId)
    Q_PROPERTY(std::optional<int> priceFish MEMBER priceFish)
    Q_PROPERTY(std::optional<int> priceJokers MEMBER priceJokers)
    Q_PROPERTY(FishingRodOptions options MEMBER options)
public:
    int rodId = 0; // its level; they follow each other without gaps
    std::optional<int> priceFish;
    std::optional<int> priceJokers;
    FishingRodOptions options;
    bool operator==(const FishingRod &) const = default;
};

/// Some fish of one kind, and what they earn together.
struct HookedFish {
    int kind = 0; // from 0
    int amount = 0;
    int rewardId = 0; // the place of their reward
    bool operator==(const HookedFish &) const = default;
};

/// A kind of fish on the way to the player's purse.
struct CatchCard {
    Q_GADGET
    QML_VALUE_TYPE(catchCard)
    Q_PROPERTY(int kind MEMBER kind)
    Q_PROPERTY(int amount MEMBER amount)
    Q_PROPERTY(QList<SerializedReward> rewards MEMBER rewards)
public:
    int kind = 0;
    int amount = 0; // 0: none was caught
    QList<SerializedReward> rewards;
    bool operator==(const CatchCard &) const = default;
};

/// A rod in the shop, as it stands for the player.
struct RodCard {
    Q_GADGET
    QML_VALUE_TYPE(rodCard)
    Q_PROPERTY(int level MEMBER level)
    Q_PROPERTY(RodStanding::Standing standing MEMBER standing)
    Q_PROPERTY(bool affordable MEMBER affordable)
    Q_PROPERTY(QString priceFish MEMBER priceFish)
    Q_PROPERTY(QString priceJokers MEMBER priceJokers)
    Q_PROPERTY(QList<int> ratings MEMBER ratings)
public:
    int level = 0;
    RodStanding::Standing standing = RodStanding::Later;
    bool affordable = false; // with fish
    QString priceFish; // empty: it isn't sold for them
    QString priceJokers;
    QList<int> ratings; // reward, speed, limit and defence; -1: not told
    bool operator==(const RodCard &) const = default;
};

/// What the backend has told of the player's fishing. What is absent isn't 0.
struct FishingData {
    Q_GADGET
    Q_PROPERTY(QString status MEMBER status)
    Q_PROPERTY(int rodId MEMBER rodId)
    Q_PROPERTY(std::optional<bool> isReelIn MEMBER isReelIn)
    Q_PROPERTY(QList<FishingRod> rods MEMBER rods)
    Q_PROPERTY(std::optional<int> fishRoundTotal MEMBER fishRoundTotal)
    Q_PROPERTY(std::optional<int> fishTotal MEMBER fishTotal)
    Q_PROPERTY(std::optional<int> progress MEMBER progress)
public:
    QString status; // "pending", "running", "collectable" or "closed"
    int rodId = 0;
    std::optional<bool> isReelIn;
    QList<FishingRod> rods;
    std::optional<int> fishRoundTotal;
    std::optional<int> fishTotal;
    std::optional<int> progress; // the depth of the hook
    std::optional<QList<HookedFish>> fish;
    std::optional<QList<SerializedReward>> rewards;
    bool operator==(const FishingData &) const = default;

    static FishingData read(const Json &json);
    /// Takes over what a push brings. It never changes the rods.
    void merge(const FishingData &push);

    bool isRoundOver() const { return status == u"pending" || status == u"closed"; }
    /// Where the hook belongs: between two rounds it hangs at the boat.
    int depth() const { return isRoundOver() ? 0 : progress.value_or(0); }
    Fishing::Catch caught() const;
    const FishingRod *rod(int level) const;
    /// The most fish that the player's rod holds; 0 when that isn't known.
    int fishLimit() const;
    QList<CatchCard> catchCards() const;
    QList<RodCard> rodCards() const;
    /// The level of the next rod if it is worth a word that the player has the fish for it.
    std::optional<int> affordableRod() const;

    FishingButton::Button button() const;
    /// The push that was merged last has a say: an old "isReelIn" doesn't hide what it shows.
    FishingButton::Button buttonAfter(const FishingData &push, FishingButton::Button before) const;
};
