#include "fishingdata.h"

#include "foundation/records.h"

#include <QtNumeric>

#include <algorithm>
#include <numeric>

using namespace Qt::StringLiterals;

static constexpr qint64 mostOfAKind = 99'999; // whatever the backend says
static constexpr double zoneHeight = 10'000;

int Fishing::sizeOf(const Catch &fish)
{
    return std::accumulate(fish.begin(), fish.end(), 0);
}

Fishing::Catch Fishing::difference(const Catch &before, const Catch &now)
{
    Catch more;
    std::ranges::transform(now, before, more.begin(), std::minus());
    return more;
}

int Fishing::zoneOf(double depth)
{
    return int(std::clamp(depth / zoneHeight, 0., 8.));
}

/// The place of an entry is that of its reward, also when nothing else of it can be used.
static QList<HookedFish> readFish(const Json &entries)
{
    QList<HookedFish> fish;
    int place = 0;
    for (const auto &entry : entries) {
        const auto kind = entry["ID"].toInteger() - 1;
        const auto amount = std::min(entry["Amount"].toInteger(), mostOfAKind);
        if (kind >= 0 && kind < Fishing::kinds && amount > 0)
            fish += {int(kind), int(amount), place};
        ++place;
    }
    return fish;
}

FishingData FishingData::read(const Json &json)
{
    auto data = Records::read<FishingData>(json);
    if (json["fish"])
        data.fish = readFish(json["fish"]);
    if (json["rewards"]) {
        QList<SerializedReward> rewards; // one that can't be read keeps its place
        for (const auto &reward : json["rewards"])
            rewards += Records::read<SerializedReward>(reward);
        data.rewards = rewards;
    }
    return data;
}

void FishingData::merge(const FishingData &push)
{
    const auto take = [](auto &member, const auto &pushed) {
        if (pushed)
            member = pushed;
    };
    if (!push.status.isEmpty())
        status = push.status;
    take(isReelIn, push.isReelIn);
    take(fish, push.fish);
    take(progress, push.progress);
    take(rewards, push.rewards);
    take(fishTotal, push.fishTotal);
    take(fishRoundTotal, push.fishRoundTotal);
}

Fishing::Catch FishingData::caught() const
{
    Fishing::Catch caught{};
    for (const auto &some : fish.value_or(QList<HookedFish>()))
        caught[some.kind] = std::min(caught[some.kind] + some.amount, int(mostOfAKind));
    return caught;
}

const FishingRod *FishingData::rod(int level) const
{
    const auto found = std::ranges::find(rods, level, &FishingRod::rodId);
    return found == rods.end() ? nullptr : &*found;
}

int FishingData::fishLimit() const
{
    const auto *own = rod(rodId);
    return own ? own->options.fishLimit : 0;
}

/// Rewards of one sort become one.
static void add(QList<SerializedReward> &rewards, SerializedReward reward)
{
    for (auto &known : rewards) {
        auto same = reward;
        same.amount = known.amount;
        if (same == known) {
            qint64 sum = 0;
            if (!qAddOverflow(known.amount.toLongLong(), reward.amount.toLongLong(), &sum))
                known.amount = QString::number(sum);
            return;
        }
    }
    rewards += std::move(reward);
}

QList<CatchCard> FishingData::catchCards() const
{
    const auto caught = this->caught();
    const auto earned = rewards.value_or(QList<SerializedReward>());
    QList<CatchCard> cards;
    for (int kind = 0; kind < Fishing::kinds; ++kind)
        cards += {kind, caught[kind], {}};
    for (const auto &some : fish.value_or(QList<HookedFish>())) {
        if (some.rewardId < earned.size() && !earned[some.rewardId].type.isEmpty())
            add(cards[some.kind].rewards, earned[some.rewardId]);
    }
    return cards;
}

QList<RodCard> FishingData::rodCards() const
{
    const auto text = [](std::optional<int> price) { return price ? QString::number(*price) : QString(); };
    QList<RodCard> cards;
    for (const auto &rod : rods) {
        const auto &options = rod.options;
        const auto standing = rod.rodId == rodId ? RodStanding::Current
            : rod.rodId < rodId                  ? RodStanding::Owned
            : rod.rodId == rodId + 1             ? RodStanding::Next
                                                 : RodStanding::Later;
        cards += {.level = rod.rodId,
                  .standing = standing,
                  .affordable = standing == RodStanding::Next && fishTotal.value_or(0) >= rod.priceFish.value_or(0),
                  .priceFish = text(rod.priceFish),
                  .priceJokers = text(rod.priceJokers),
                  .ratings = {options.higherReward, options.speed, options.fishLimitUI.value_or(-1),
                              options.reducedEnemiesSuccess}};
    }
    return cards;
}

std::optional<int> FishingData::affordableRod() const
{
    const auto *next = rod(rodId + 1);
    if (rodId >= rods.size() || !next || !fishTotal || !next->priceFish || *fishTotal < *next->priceFish)
        return {};
    return next->rodId;
}

FishingButton::Button FishingData::button() const
{
    if (isRoundOver())
        return FishingButton::Cast;
    if (status == u"collectable")
        return FishingButton::Collect;
    return status == u"running" && !isReelIn.value_or(false) ? FishingButton::ReelIn : FishingButton::None;
}

FishingButton::Button FishingData::buttonAfter(const FishingData &push, FishingButton::Button before) const
{
    if (push.isReelIn.value_or(false))
        return FishingButton::None;
    return push.status.isEmpty() && !push.isReelIn ? before : button();
}
