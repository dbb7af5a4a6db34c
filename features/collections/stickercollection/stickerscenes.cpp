#include "app/player/format.h"
#include "assets/assetmanager.h"
#include "framework/rewards/rewards.h"
#include "framework/scenes/sceneparameter.h"
#include "framework/start/startup.h"
#include "stickerart.h"
#include "stickercollection.h"
#include "ui/audio/sounds.h"

using namespace Qt::StringLiterals;

// The album's scenes, its art and its words.

void StickerCollection::open(const char *scene, const QVariantMap &parameter, bool withSound)
{
    if (withSound)
        playOpenSound();
    const auto address = u"stickercollection/scenes/"_s + QLatin1StringView(scene);
    if (app().get<StartUp>().isStarted())
        scenes().showPopupScene(address, parameter);
    else
        scenes().queuePopupScene(address, parameter);
}

void StickerCollection::openMainScene(const QStringList &)
{
    if (!isActive())
        return;
    scenes().showOverlayScene(u"stickercollection/scenes/mainscene"_s);
    m_presenter.renewAll();
    m_presenter.introducePrestige();
}

QCoro::Task<QVariant> StickerCollection::openIntroScene()
{
    return scenes().askInTurn(u"stickercollection/scenes/introscene"_s);
}

void StickerCollection::openBoosterScene(const StickerPackObject &pack)
{
    const auto address = u"stickercollection/scenes/boosteropenscene"_s;
    const QVariantMap parameter{{u"stickerPack"_s, QVariant::fromValue(pack)}};
    // In the album it was asked for. A queue that still holds an opened one takes no other.
    if (scenes().isPopUpVisible() || scenes().isOverlayVisible() || !m_openedAhead.isEmpty()) {
        const bool waits = pack.id == m_waitingPack;
        open("boosteropenscene", parameter, false);
        if (waits)
            m_openedAhead += pack.id;
        return;
    }
    scenes().queuePopupScene(address, parameter);
    if (!scenes().isSceneOpen(address))
        m_waitingPack = pack.id;
}

void StickerCollection::openCollectGiftScene(const StickerPackObject &pack)
{
    open("collectgiftscene", {{u"stickerPack"_s, QVariant::fromValue(pack)}}, false);
}

void StickerCollection::openStickerOverviewScene(const StickerObject &sticker)
{
    auto seen = sticker;
    seen.markAsSeen();
    open("stickeroverviewscene", {{u"stickerObject"_s, QVariant::fromValue(seen)}});
}

void StickerCollection::openStickerPackDetailsScene(const QVariant &stickerPackReward)
{
    const auto rewards = app().get<RewardHelper>().of(stickerPackReward);
    if (!rewards.isEmpty() && rewards.first().value<Reward>().key == u"sticker-pack")
        open("stickerpackdetailsscene", {{u"stickerPackReward"_s, rewards.first()}}, false); // it is heard by itself
    else
        playOpenSound();
}

void StickerCollection::openRewardScene(const SetObject &set)
{
    open("rewardscene", {{u"set"_s, QVariant::fromValue(set)}});
}

void StickerCollection::openStarShopRewardScene(const VaultObject &vault)
{
    open("starshoprewardscene", {{u"vault"_s, QVariant::fromValue(vault)}});
}

void StickerCollection::openSetFinishedScene(const SetObject &set)
{
    open("setfinishedscene", {{u"set"_s, QVariant::fromValue(set)}});
}

void StickerCollection::openWonWildSticker(int count)
{
    open("wonwildstickerscene", {{u"count"_s, count}});
}

void StickerCollection::openWildStickerConfirmScene(const StickerObject &sticker, const QString &setSlug)
{
    open("wildstickerconfirmscene", {{u"sticker"_s, QVariant::fromValue(sticker)}, {u"setSlug"_s, setSlug}});
}

void StickerCollection::openWildStickerCollectScene(const StickerObject &sticker)
{
    open("collectwildstickersscene", {{u"stickerObject"_s, QVariant::fromValue(sticker)}});
}

void StickerCollection::playOpenSound() const
{
    app().get<Sounds>().playOneShot(u"stickercollection/sounds/cf-appear"_s, AudioChannels::SFX, 1, 1, name());
}

void StickerCollection::playCloseSound() const
{
    app().get<Sounds>().playOneShot(u"stickercollection/sounds/cf-whoosh"_s, AudioChannels::SFX, 1, 1, name());
}

static StickerArt::Exists existsIn(const App &app)
{
    return [&assets = app.get<AssetManager>()](const QString &address) { return assets.doesAddressableExist(address); };
}

QString StickerCollection::seasonOf(const QString &theme) const
{
    return StickerArt::seasonOf(theme, existsIn(app()));
}

QString StickerCollection::art(const QString &address) const
{
    return address.isEmpty() ? address : StickerArt::known(address, existsIn(app()));
}

QString StickerCollection::styleArt(const QString &style, const QString &kind) const
{
    return art(StickerArt::styleLocation + u'/' + style + u'/' + kind);
}

QVariantMap StickerCollection::colorsOf(const QString &season) const
{
    return app().get<AssetManager>().palette(StickerArt::contentBaseAddress + u"/collections/"_s + season);
}

QString StickerCollection::starsText() const
{
    return Format::toChipString(m_collection.stars);
}

StickerObject StickerCollection::wildSticker() const
{
    return {.stickerTheme = u"wild"_s,
            .setStyle = u"plum"_s,
            .title = text(u"sticker.wild"_s),
            .rarity = StickerObject::CardRarity::Legendary,
            .isCollected = true};
}

QVariantList StickerCollection::examplePacks() const
{
    static const QList<std::pair<const char *, const char *>> packs{{"tier-1", "2"}, {"tier-2", "3"}, {"tier-3", "3"},
                                                                    {"tier-4", "4"}, {"tier-5", "6"}, {"galaxy", "6"}};
    QList<SerializedReward> rewards;
    for (const auto &[tier, stickers] : packs)
        rewards += {.multiplier = u"1"_s,
                    .type = u"sticker-pack"_s,
                    .data = QString::fromLatin1(stickers),
                    .amount = u"1"_s,
                    .subType = QString::fromLatin1(tier)};
    return app().get<RewardHelper>().toRewards(rewards);
}

QVariantMap StickerCollection::describePack(const StickerPackObject &pack)
{
    const auto words = packDescription(pack.tier, int(pack.stickers.size()), pack.specialAmount);
    return {{u"key"_s, words.key}, {u"values"_s, words.values}};
}

QVariantMap StickerCollection::packDetailsIn(const QVariant &stickerPackReward) const
{
    const auto rewards = app().get<RewardHelper>().of(stickerPackReward);
    const auto reward = rewards.isEmpty() ? Reward() : rewards.first().value<Reward>();
    const auto words = packDetails(reward.kind(), reward.data.toInt(), reward.source.multiplier.toInt());
    return {{u"tier"_s, reward.kind()},
            {u"stickers"_s, reward.data},
            {u"key"_s, words.key},
            {u"values"_s, words.values},
            {u"stars"_s, starsOfTier(reward.kind())}};
}

StickerObject StickerCollection::stickerIn(const QVariant &value)
{
    return recordIn<StickerObject>(value);
}

SetObject StickerCollection::setIn(const QVariant &value)
{
    return recordIn<SetObject>(value);
}

StickerPackObject StickerCollection::packIn(const QVariant &value)
{
    return recordIn<StickerPackObject>(value);
}

VaultObject StickerCollection::vaultIn(const QVariant &value)
{
    return recordIn<VaultObject>(value);
}
