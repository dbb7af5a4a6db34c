#include "stickerlook.h"

#include "assets/assetmanager.h"
#include "framework/rewards/rewards.h"
#include "stickerart.h"

using namespace Qt::StringLiterals;

// The returned function refers to the asset manager itself, not to a copy, so it must not outlive
// it.
static StickerArt::Exists existsIn(const App &app)
{
    return [&assets = app.get<AssetManager>()](const QString &address) { return assets.doesAddressableExist(address); };
}

QString StickerLook::seasonOf(const QString &theme) const
{
    return StickerArt::seasonOf(theme, existsIn(m_app));
}

QString StickerLook::art(const QString &address) const
{
    const auto standIn = [this](const QString &folder, const QString &name) {
        return m_app.get<AssetManager>().standIn(folder, name);
    };
    return address.isEmpty() ? address : StickerArt::known(address, existsIn(m_app), standIn);
}

QString StickerLook::styleArt(const QString &style, const QString &kind) const
{
    return art(StickerArt::styleLocation + u'/' + style + u'/' + kind);
}

QVariantList StickerLook::examplePacks() const
{
    // Each pair is a tier and its sticker count, kept as text because the reward's fields take
    // text: {"tier-4", "4"} becomes subType "tier-4" with data "4".
    static const QList<std::pair<const char *, const char *>> packs{{"tier-1", "2"}, {"tier-2", "3"}, {"tier-3", "3"},
                                                                    {"tier-4", "4"}, {"tier-5", "6"}, {"galaxy", "6"}};
    QList<SerializedReward> rewards;
    for (const auto &[tier, stickers] : packs)
        rewards += {.multiplier = u"1"_s,
                    .type = u"sticker-pack"_s,
                    .data = QString::fromLatin1(stickers),
                    .amount = u"1"_s,
                    .subType = QString::fromLatin1(tier)};
    return m_app.get<RewardHelper>().toRewards(rewards);
}

QVariantMap StickerLook::describePack(const StickerPackObject &pack)
{
    // Counts the stickers actually in the pack, whereas packDetailsIn() has only the number
    // written in the reward's data.
    const auto words = packDescription(pack.tier, int(pack.stickers.size()), pack.specialAmount);
    return {{u"key"_s, words.key}, {u"values"_s, words.values}, {u"stars"_s, starsOfTier(pack.tier)}};
}

QVariantMap StickerLook::packDetailsIn(const QVariant &stickerPackReward) const
{
    const auto rewards = m_app.get<RewardHelper>().of(stickerPackReward);
    // Without a reward, or with one of another type, a default Reward is described, so the map
    // still has all its keys.
    const auto reward = rewards.isEmpty() ? Reward() : rewards.first().value<Reward>();
    // toInt() yields 0 for text that isn't a number.
    const auto words = packDetails(reward.kind(), reward.data.toInt(), reward.source.multiplier.toInt());
    return {{u"tier"_s, reward.kind()},
            {u"stickers"_s, reward.data},
            {u"key"_s, words.key},
            {u"values"_s, words.values},
            {u"stars"_s, starsOfTier(reward.kind())}};
}
