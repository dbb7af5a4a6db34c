#include "chaindata.h"

#include "foundation/records.h"
#include "foundation/text.h"

#include <QRegularExpression>

using namespace Qt::StringLiterals;

static constexpr int smallTiles = 6;
static constexpr int bigTiles = 4;

static bool isKind(const SerializedReward &reward, QStringView kind)
{
    return reward.type.compare(kind, Qt::CaseInsensitive) == 0;
}

std::optional<OfferChainPrice> OfferChainTile::price() const
{
    for (const auto &reward : rewards) {
        if (isKind(reward, u"offer") && reward.pricePoints)
            return Records::read<OfferChainPrice>(reward.pricePoints, u"offer chain price"_s);
    }
    return {};
}

QList<SerializedReward> OfferChainTile::goods() const
{
    QList<SerializedReward> goods;
    if (const auto paid = price()) {
        SerializedReward main;
        main.type = paid->type;
        main.amount = paid->amount;
        goods += main;
        goods += paid->extras;
    }
    for (const auto &reward : rewards) {
        if (!isKind(reward, u"offer") && !isKind(reward, u"progressbar"))
            goods += reward;
    }
    return goods;
}

int OfferChainTile::points() const
{
    for (const auto &reward : rewards) {
        if (isKind(reward, u"progressbar"))
            return int(std::clamp<qint64>(Text::toLong(reward.amount), 0, 1'000'000));
    }
    return 0;
}

SerializedReward OfferChainBar::reward() const
{
    return SerializedReward::of(rewardType, rewardAmount);
}

QDateTime OfferChainData::unlockTime() const
{
    return lockedUntil > 0 ? QDateTime::fromSecsSinceEpoch(lockedUntil / 1000) : QDateTime();
}

int OfferChainData::stepsLeft() const
{
    return int(std::ranges::count_if(tiles, &OfferChainTile::isToDo));
}

QList<OfferChainTile> OfferChainData::shownTiles() const
{
    QList<OfferChainTile> shown;
    for (const auto &tile : tiles) {
        if (tile.isToDo() && shown.size() < (isSmall() ? smallTiles : bigTiles))
            shown += tile;
    }
    return shown;
}

QString OfferChainData::folder() const
{
    static const QRegularExpression name(u"^[\\w-]+$"_s);
    return name.match(theme).hasMatch() ? u"offer-chain/%1/"_s.arg(theme) : QString();
}

OfferChainData OfferChainState::chain(int chainId) const
{
    const auto found = std::ranges::find(chains, chainId, &OfferChainData::chainId);
    return found == chains.end() ? OfferChainData{.chainId = -1} : *found;
}

QList<OfferChainData> OfferChainState::offered() const
{
    auto offered = chains;
    offered.removeIf([](const OfferChainData &chain) { return chain.isActive() && chain.stepsLeft() == 0; });
    return offered;
}

QList<OfferChainData> OfferChainState::playable() const
{
    auto playable = offered();
    playable.removeIf([](const OfferChainData &chain) { return !chain.isActive(); });
    return playable;
}

int OfferChainState::waiting() const
{
    int sum = 0;
    for (const auto &chain : playable())
        sum += chain.collectableRewardsCnt;
    return sum;
}

void OfferChainState::update(const OfferChainData &chain)
{
    const auto known = std::ranges::find(chains, chain.chainId, &OfferChainData::chainId);
    if (known == chains.end())
        chains += chain;
    else
        *known = chain;
}

void OfferChainState::remove(int chainId)
{
    chains.removeIf([=](const OfferChainData &chain) { return chain.chainId == chainId; });
}

void OfferChainState::updateAll(const QList<OfferChainData> &listed, const QDateTime &now)
{
    const auto isGone = [&](const OfferChainData &chain) {
        return std::ranges::find(listed, chain.chainId, &OfferChainData::chainId) == listed.end();
    };
    chains.removeIf(isGone);
    for (const auto &chain : listed) {
        if (chain.end.isValid() && chain.end <= now)
            remove(chain.chainId);
        else
            update(chain);
    }
}
