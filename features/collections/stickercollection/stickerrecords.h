#pragma once

#include "records/reward.h"

#include <QDateTime>
#include <QtQml/qqmlregistration.h>

#include <algorithm>

/// One sticker, owned or not.
struct StickerObject {
    Q_GADGET
    QML_VALUE_TYPE(stickerObject)
    Q_PROPERTY(QString slug MEMBER slug)
    Q_PROPERTY(QString stickerTheme MEMBER stickerTheme)
    Q_PROPERTY(QString setTheme MEMBER setTheme)
    Q_PROPERTY(QString setStyle MEMBER setStyle)
    Q_PROPERTY(QString title MEMBER title)
    Q_PROPERTY(StickerObject::CardRarity rarity MEMBER rarity)
    Q_PROPERTY(int duplicates MEMBER duplicates)
    Q_PROPERTY(bool isCollected MEMBER isCollected)
    Q_PROPERTY(bool isNew MEMBER isNew)
    Q_PROPERTY(bool isExchangeable MEMBER isExchangeable)
    Q_PROPERTY(int stars READ stars)
    Q_PROPERTY(bool isLegendary READ isLegendary)
    Q_PROPERTY(QString backgroundAddress READ backgroundAddress)
    Q_PROPERTY(QString symbolAddress READ symbolAddress)
    Q_CLASSINFO("json tolerant", "rarity")
public:
    enum class CardRarity { Undefined, Common, Uncommon, Rare, Epic, Legendary };
    Q_ENUM(CardRarity)

    QString slug;
    QString stickerTheme;
    QString setTheme;
    QString setStyle;
    QString title;
    CardRarity rarity = CardRarity::Undefined;
    int duplicates = 0; // beyond the first
    bool isCollected = false;
    bool isNew = false; // owned, and not yet looked at
    bool isExchangeable = false; // gold stickers aren't
    bool operator==(const StickerObject &) const = default;

    int stars() const { return int(rarity); }
    bool isLegendary() const { return rarity == CardRarity::Legendary; }
    bool isDuplicate() const { return duplicates > 0; }
    QString backgroundAddress() const;
    QString symbolAddress() const;
    void markAsSeen() { isNew = false; }
};

/// A set as the collection lists it.
struct SetMinimalObject {
    Q_GADGET
    QML_VALUE_TYPE(setMinimalObject)
    Q_PROPERTY(QString slug MEMBER slug)
    Q_PROPERTY(SetMinimalObject::SetStatus status MEMBER status)
    Q_PROPERTY(QString title MEMBER title)
    Q_PROPERTY(QString setTheme MEMBER setTheme)
    Q_PROPERTY(QString setStyle MEMBER setStyle)
    Q_PROPERTY(int total MEMBER total)
    Q_PROPERTY(int owned MEMBER owned)
    Q_PROPERTY(bool newSticker MEMBER newSticker)
    Q_PROPERTY(bool finished READ finished)
    Q_PROPERTY(QString count READ count)
    Q_PROPERTY(double progress READ progress)
    Q_PROPERTY(QString setIconAddress READ setIconAddress)
    Q_PROPERTY(QString infoBoxAddress READ infoBoxAddress)
    Q_CLASSINFO("json:total", "stickersTotal")
    Q_CLASSINFO("json:owned", "stickersOwned")
    Q_CLASSINFO("json tolerant", "status")
public:
    enum class SetStatus { Active, Collectable, Collected };
    Q_ENUM(SetStatus)

    QString slug;
    SetStatus status = SetStatus::Active;
    QString title;
    QString setTheme;
    QString setStyle;
    int total = 0;
    int owned = 0;
    bool newSticker = false;
    bool operator==(const SetMinimalObject &) const = default;

    int stickersTotal() const { return total; }
    int stickersOwned() const { return owned; }
    bool hasNewStickers() const { return newSticker; }
    bool finished() const { return owned == total; }
    void markAsSeen() { newSticker = false; }
    void markAsCollected() { status = SetStatus::Collected; }
    QString count() const { return QStringLiteral("%1/%2").arg(owned).arg(total); }
    double progress() const { return total > 0 ? double(owned) / total : 1; }
    QString setIconAddress() const;
    QString infoBoxAddress() const;
};

/// A set with its stickers, which count for themselves.
struct SetObject : SetMinimalObject {
    Q_GADGET
    QML_VALUE_TYPE(setObject)
    Q_PROPERTY(QList<StickerObject> stickers MEMBER stickers)
    Q_PROPERTY(QList<SerializedReward> rewards MEMBER rewards)
public:
    QList<StickerObject> stickers;
    QList<SerializedReward> rewards;
    bool operator==(const SetObject &) const = default;

    int stickersTotal() const { return int(stickers.size()); }
    int stickersOwned() const { return int(std::ranges::count(stickers, true, &StickerObject::isCollected)); }
    bool hasNewStickers() const { return std::ranges::any_of(stickers, &StickerObject::isNew); }
    bool finished() const { return std::ranges::all_of(stickers, &StickerObject::isCollected); }
    void markAsSeen() { std::ranges::for_each(stickers, &StickerObject::markAsSeen); }
};

/// A pack as the backend has filled it.
struct StickerPackObject {
    Q_GADGET
    QML_VALUE_TYPE(stickerPackObject)
    Q_PROPERTY(int id MEMBER id)
    Q_PROPERTY(QString tier MEMBER tier)
    Q_PROPERTY(int specialAmount MEMBER specialAmount)
    Q_PROPERTY(QList<StickerObject> stickers MEMBER stickers)
    Q_CLASSINFO("json:specialAmount", "multiplier")
public:
    int id = 0;
    QString tier; // "tier-1" to "tier-5", or "galaxy"
    int specialAmount = 0; // how many of them keep the pack's promise
    QList<StickerObject> stickers;
    bool operator==(const StickerPackObject &) const = default;

    /// Takes over what a set says of its stickers now.
    void refresh(const SetObject &set);
};

struct OfferObject {
    Q_GADGET
    QML_VALUE_TYPE(stickerOffer)
    Q_PROPERTY(QString slug MEMBER slug)
    Q_PROPERTY(QString theme MEMBER theme)
    Q_CLASSINFO("json:slug", "offerSlug")
    Q_CLASSINFO("json:theme", "tier")
public:
    QString slug;
    QString theme;
    bool operator==(const OfferObject &) const = default;
};

/// What the player is still to be told.
struct TutorialsObject {
    Q_GADGET
    Q_PROPERTY(bool showWelcomeLayer MEMBER showWelcomeLayer)
    Q_PROPERTY(bool showBoosterInfo MEMBER showBoosterInfo)
public:
    bool showWelcomeLayer = false;
    bool showBoosterInfo = false;
    bool operator==(const TutorialsObject &) const = default;
};

struct UserCollectionEndStatsObject {
    Q_GADGET
    QML_VALUE_TYPE(stickerSeasonStats)
    Q_PROPERTY(int stars MEMBER stars)
    Q_PROPERTY(int setsTotal MEMBER setsTotal)
    Q_PROPERTY(int setsCollected MEMBER setsCollected)
    Q_PROPERTY(int stickersTotal MEMBER stickersTotal)
    Q_PROPERTY(int stickersCollected MEMBER stickersCollected)
public:
    int stars = 0;
    int setsTotal = 0;
    int setsCollected = 0;
    int stickersTotal = 0;
    int stickersCollected = 0;
    bool operator==(const UserCollectionEndStatsObject &) const = default;
};

/// The season that ended last.
struct UserCollectionEndObject {
    Q_GADGET
    QML_VALUE_TYPE(stickerSeasonEnd)
    Q_PROPERTY(QString slug MEMBER slug)
    Q_PROPERTY(QString theme MEMBER theme)
    Q_PROPERTY(QString title MEMBER title)
    Q_PROPERTY(UserCollectionEndStatsObject endStatsObject MEMBER endStatsObject)
    Q_CLASSINFO("json:endStatsObject", "stats")
public:
    QString slug;
    QString theme;
    QString title;
    UserCollectionEndStatsObject endStatsObject;
    bool operator==(const UserCollectionEndObject &) const = default;
};

/// The season of one player.
struct CollectionObject {
    Q_GADGET
    QML_VALUE_TYPE(stickerCollectionObject)
    Q_PROPERTY(QString slug MEMBER slug)
    Q_PROPERTY(QString theme MEMBER theme)
    Q_PROPERTY(QString title MEMBER title)
    Q_PROPERTY(CollectionObject::CollectionStatus collectionStatus MEMBER collectionStatus)
    Q_PROPERTY(QList<SetMinimalObject> setOverviews MEMBER setOverviews)
    Q_PROPERTY(QList<SerializedReward> rewards MEMBER rewards)
    Q_PROPERTY(int stars MEMBER stars)
    Q_PROPERTY(int collectableStickerPacks MEMBER collectableStickerPacks)
    Q_PROPERTY(TutorialsObject tutorials MEMBER tutorials)
    Q_PROPERTY(QDateTime end MEMBER end)
    Q_PROPERTY(UserCollectionEndObject collectionEndStats MEMBER collectionEndStats)
    Q_PROPERTY(bool isPrestige MEMBER isPrestige)
    Q_PROPERTY(OfferObject offer MEMBER offer)
    Q_PROPERTY(bool isFinished READ isFinished)
    Q_PROPERTY(bool hasNewStickers READ hasNewStickers)
    Q_PROPERTY(QList<SetMinimalObject> nearlyFullSets READ nearlyFullSets)
    Q_PROPERTY(int totalSets READ totalSets)
    Q_PROPERTY(QString run READ run)
    Q_PROPERTY(QString setsText READ setsText)
    Q_PROPERTY(QString stickersText READ stickersText)
    Q_PROPERTY(double progress READ progress)
    Q_CLASSINFO("json:collectionStatus", "status")
    Q_CLASSINFO("json:setOverviews", "sets")
    Q_CLASSINFO("json tolerant", "collectionStatus")
public:
    enum class CollectionStatus { Active, Collectable, Collected, Expired };
    Q_ENUM(CollectionStatus)

    QString slug;
    QString theme;
    QString title;
    CollectionStatus collectionStatus = CollectionStatus::Active;
    QList<SetMinimalObject> setOverviews;
    QList<SerializedReward> rewards;
    int stars = 0;
    int collectableStickerPacks = 0;
    TutorialsObject tutorials;
    QDateTime end;
    UserCollectionEndObject collectionEndStats;
    bool isPrestige = false; // the second run through a full album
    OfferObject offer;
    bool operator==(const CollectionObject &) const = default;

    bool isFinished() const { return collectionStatus == CollectionStatus::Collected; }
    bool hasNewStickers() const { return std::ranges::any_of(setOverviews, &SetMinimalObject::newSticker); }
    int totalSets() const { return int(setOverviews.size()); }
    int totalSetsFinished() const { return int(std::ranges::count_if(setOverviews, &SetMinimalObject::finished)); }
    int totalStickers() const;
    int totalStickersOwned() const;
    /// The three that miss the fewest stickers.
    QList<SetMinimalObject> nearlyFullSets() const;
    QString setsText() const { return QStringLiteral("%1 / %2").arg(totalSetsFinished()).arg(totalSets()); }
    QString stickersText() const { return QStringLiteral("%1 / %2").arg(totalStickersOwned()).arg(totalStickers()); }
    double progress() const { return totalSets() > 0 ? double(totalSetsFinished()) / totalSets() : 0; }

    SetMinimalObject *set(const QString &slug);
    Q_INVOKABLE int indexOf(const QString &slug) const;
    /// Names the season and the round through it.
    QString run() const { return isPrestige ? slug + QStringLiteral(" again") : slug; }
};

/// A box of the star shop.
struct VaultObject {
    Q_GADGET
    QML_VALUE_TYPE(vaultObject)
    Q_PROPERTY(int id MEMBER id)
    Q_PROPERTY(VaultObject::VaultTheme vaultTheme MEMBER vaultTheme)
    Q_PROPERTY(int requiredStars MEMBER requiredStars)
    Q_PROPERTY(QList<SerializedReward> rewards MEMBER rewards)
    Q_PROPERTY(bool locked MEMBER locked)
    Q_PROPERTY(QString price READ price)
    Q_PROPERTY(QString boxAddress READ boxAddress)
    Q_CLASSINFO("json:vaultTheme", "theme")
    Q_CLASSINFO("json tolerant", "vaultTheme")
public:
    /// The backend still calls them by the colours of the first boxes.
    enum class VaultTheme { Unknown, Orange, Blue, Gold, Green = Orange, Yellow = Blue, Pink = Gold };
    Q_ENUM(VaultTheme)

    int id = 0;
    VaultTheme vaultTheme = VaultTheme::Unknown;
    int requiredStars = 0;
    QList<SerializedReward> rewards;
    bool locked = false;
    bool operator==(const VaultObject &) const = default;

    QString price() const;
    QString boxAddress() const;
};

/// Where a sticker came from.
struct StickerSourceObject {
    Q_GADGET
    Q_PROPERTY(StickerSourceObject::SourceType type MEMBER type)
    Q_CLASSINFO("json tolerant", "type")
public:
    enum class SourceType { Undefined, StickerPack, Trade, Gift, Exchange = Trade };
    Q_ENUM(SourceType)

    SourceType type = SourceType::Undefined;
    bool operator==(const StickerSourceObject &) const = default;
};

struct HistoryObject {
    Q_GADGET
    QML_VALUE_TYPE(stickerHistoryObject)
    Q_PROPERTY(QString slug MEMBER slug)
    Q_PROPERTY(StickerObject sticker MEMBER sticker)
    Q_PROPERTY(StickerSourceObject source MEMBER source)
    Q_PROPERTY(QString sign READ sign)
public:
    QString slug;
    StickerObject sticker;
    StickerSourceObject source;
    bool operator==(const HistoryObject &) const = default;

    /// Address of the picture that tells the source; empty when it isn't known.
    QString sign() const;
};

/// A set in which a wild sticker can be spent.
struct WildStickerExchangeableObject {
    Q_GADGET
    QML_VALUE_TYPE(wildSetObject)
    Q_PROPERTY(QString setSlug MEMBER setSlug)
    Q_PROPERTY(QString setTitle MEMBER setTitle)
    Q_PROPERTY(QString setTheme MEMBER setTheme)
    Q_PROPERTY(QString setStyle MEMBER setStyle)
    Q_PROPERTY(QList<StickerObject> stickers MEMBER stickers)
    Q_CLASSINFO("json:setSlug", "slug")
    Q_CLASSINFO("json:setTitle", "title")
public:
    QString setSlug;
    QString setTitle;
    QString setTheme;
    QString setStyle;
    QList<StickerObject> stickers;
    bool operator==(const WildStickerExchangeableObject &) const = default;
};

struct StickerDropRate {
    Q_GADGET
    QML_VALUE_TYPE(stickerDropRate)
    Q_PROPERTY(StickerObject::CardRarity rarity MEMBER rarity)
    Q_PROPERTY(double dropRate MEMBER dropRate)
    Q_PROPERTY(int stars READ stars)
    Q_PROPERTY(QString text READ text)
    Q_CLASSINFO("json tolerant", "rarity")
public:
    StickerObject::CardRarity rarity = StickerObject::CardRarity::Undefined;
    double dropRate = 0; // in percent
    bool operator==(const StickerDropRate &) const = default;

    int stars() const { return int(rarity); }
    QString text() const;
};

/// The chances of a pack.
struct StickerDropRates {
    Q_GADGET
    QML_VALUE_TYPE(stickerDropRates)
    Q_PROPERTY(QList<StickerDropRate> ordinary MEMBER ordinary)
    Q_PROPERTY(QList<StickerDropRate> golden MEMBER golden)
    Q_CLASSINFO("json:ordinary", "defaultDropRates")
    Q_CLASSINFO("json:golden", "goldenDropRates")
public:
    QList<StickerDropRate> ordinary;
    QList<StickerDropRate> golden;
    bool operator==(const StickerDropRates &) const = default;
};
