#pragma once

#include "app/player/format.h"
#include "records/reward.h"

#include <QDateTime>
#include <QtQml/qqmlregistration.h>

#include <optional>

/// The colour of a chapter and of its cards.
namespace CardThemes {
Q_NAMESPACE
enum class Theme { Green, Orange, Violet };
Q_ENUM_NS(Theme)

QString nameOf(Theme theme);
} // namespace CardThemes

/// A card of a chapter, or one that a spin has found.
struct CollectionCard {
    Q_GADGET
    QML_VALUE_TYPE(collectionCard)
    Q_PROPERTY(QString slug MEMBER slug)
    Q_PROPERTY(QString assetSlug MEMBER assetSlug)
    Q_PROPERTY(QString gameSlug MEMBER gameSlug)
    Q_PROPERTY(int orderBy MEMBER orderBy)
    Q_PROPERTY(int rarity MEMBER rarity)
    Q_PROPERTY(CardThemes::Theme theme MEMBER theme)
    Q_PROPERTY(bool isNew MEMBER isNew)
    Q_PROPERTY(bool isHighBetSize MEMBER isHighBetSize)
    Q_PROPERTY(bool isCollected MEMBER isCollected)
    Q_PROPERTY(std::optional<qint64> betSize MEMBER betSize)
    Q_PROPERTY(std::optional<int> userCard MEMBER userCard)
    Q_PROPERTY(CollectionCard::CardType type MEMBER type)
    Q_PROPERTY(QString themeName READ themeName)
    Q_PROPERTY(QString symbolUrl READ symbolUrl)
    Q_PROPERTY(QString betText READ betText)
    Q_PROPERTY(bool isOwned READ isOwned)
    Q_PROPERTY(bool isQuickWin READ isQuickWin)
    Q_PROPERTY(bool goesToBook READ goesToBook)
    Q_CLASSINFO("json:theme", "chapterTheme")
    Q_CLASSINFO("json tolerant", "type")
public:
    enum class CardType { CollectionCard, QuickWinCard };
    Q_ENUM(CardType)
    /// What becomes of it when it is collected, in the order in which found cards lie.
    enum class Group { New, BetSize, Duplicated };

    QString slug;
    QString assetSlug;
    QString gameSlug;
    int orderBy = 0;
    int rarity = 0;
    CardThemes::Theme theme = CardThemes::Theme::Green;
    bool isNew = false;
    bool isHighBetSize = false; // a better copy than the player's own
    bool isCollected = false;
    std::optional<qint64> betSize;
    std::optional<int> userCard; // the player's own copy
    CardType type = CardType::CollectionCard;
    bool operator==(const CollectionCard &) const = default;

    QString themeName() const { return CardThemes::nameOf(theme); }
    QString symbolUrl() const;
    QString betText() const { return betSize ? Format::toChipString(*betSize) : QStringLiteral("–"); }
    bool isOwned() const { return userCard.has_value(); }
    bool isQuickWin() const { return type == CardType::QuickWinCard; }
    Group group() const;
    /// New and better cards fly into the book, spare ones and quick wins to their counter.
    bool goesToBook() const { return !isQuickWin() && group() != Group::Duplicated; }
};

struct CardChapter {
    Q_GADGET
    QML_VALUE_TYPE(cardChapter)
    Q_PROPERTY(QString slug MEMBER slug)
    Q_PROPERTY(QString title MEMBER title)
    Q_PROPERTY(CardThemes::Theme theme MEMBER theme)
    Q_PROPERTY(int orderBy MEMBER orderBy)
    Q_PROPERTY(qint64 completionReward MEMBER completionReward)
    Q_PROPERTY(int cardsTotal MEMBER cardsTotal)
    Q_PROPERTY(int cardsCollected MEMBER cardsCollected)
    Q_PROPERTY(int userChapterId MEMBER userChapterId)
    Q_PROPERTY(bool isCompleted MEMBER isCompleted)
    Q_PROPERTY(bool isCollected MEMBER isCollected)
    Q_PROPERTY(bool hasNewCards MEMBER hasNewCards)
    Q_PROPERTY(bool hasHighBetSizeCards MEMBER hasHighBetSizeCards)
    Q_PROPERTY(QList<CollectionCard> cards MEMBER cards)
    Q_PROPERTY(QString themeName READ themeName)
    Q_PROPERTY(QString logoUrl READ logoUrl)
    Q_PROPERTY(QString rewardText READ rewardText)
    Q_PROPERTY(QString countText READ countText)
    Q_CLASSINFO("json:cardsTotal", "cardTotalAmount")
    Q_CLASSINFO("json:cardsCollected", "cardCollectedAmount")
    Q_CLASSINFO("json:userChapterId", "userChapter")
public:
    QString slug;
    QString title;
    CardThemes::Theme theme = CardThemes::Theme::Green;
    int orderBy = 0;
    qint64 completionReward = 0; // chips
    int cardsTotal = 0;
    int cardsCollected = 0;
    int userChapterId = 0;
    bool isCompleted = false;
    bool isCollected = false; // its reward is paid
    bool hasNewCards = false;
    bool hasHighBetSizeCards = false;
    QList<CollectionCard> cards;
    bool operator==(const CardChapter &) const = default;

    QString themeName() const { return CardThemes::nameOf(theme); }
    QString logoUrl() const;
    QString rewardText() const { return Format::toChipString(completionReward); }
    QString countText() const { return QStringLiteral("%1/%2").arg(cardsCollected).arg(cardsTotal); }
    /// The player's copies that nobody has looked at yet.
    QList<int> unseenCards() const;
};

struct CardBook {
    Q_GADGET
    QML_VALUE_TYPE(cardBook)
    Q_PROPERTY(QString slug MEMBER slug)
    Q_PROPERTY(QString title MEMBER title)
    Q_PROPERTY(QString theme MEMBER theme)
    Q_PROPERTY(QString flagTitle MEMBER flagTitle)
    Q_PROPERTY(CardBook::BookStatus status MEMBER status)
    Q_PROPERTY(bool hasBoosterPacks MEMBER hasBoosterPacks)
    Q_PROPERTY(QString boosterOfferSlug MEMBER boosterOfferSlug)
    Q_PROPERTY(std::optional<int> userBookId MEMBER userBookId)
    Q_PROPERTY(bool isCompleted MEMBER isCompleted)
    Q_PROPERTY(bool isCollected MEMBER isCollected)
    Q_PROPERTY(bool hasNewCards MEMBER hasNewCards)
    Q_PROPERTY(bool hasHighBetSizeCards MEMBER hasHighBetSizeCards)
    Q_PROPERTY(qint64 completionReward MEMBER completionReward)
    Q_PROPERTY(int cardsTotal MEMBER cardsTotal)
    Q_PROPERTY(int cardsCollected MEMBER cardsCollected)
    Q_PROPERTY(QList<CardChapter> chapters MEMBER chapters)
    Q_PROPERTY(QDateTime start MEMBER start)
    Q_PROPERTY(QDateTime end MEMBER end)
    Q_PROPERTY(QDateTime closeAt MEMBER closeAt)
    Q_PROPERTY(bool isUpcoming READ isUpcoming)
    Q_PROPERTY(bool isActive READ isActive)
    Q_PROPERTY(bool isExpired READ isExpired)
    Q_PROPERTY(bool isClosed READ isClosed)
    Q_PROPERTY(bool sellsPacks READ sellsPacks)
    Q_PROPERTY(QDateTime until READ until)
    Q_PROPERTY(QString coverUrl READ coverUrl)
    Q_PROPERTY(QString rewardText READ rewardText)
    Q_PROPERTY(QString countText READ countText)
    Q_CLASSINFO("json:boosterOfferSlug", "boosterPackOfferSlug")
    Q_CLASSINFO("json:userBookId", "userBook")
    Q_CLASSINFO("json:cardsTotal", "cardTotalAmount")
    Q_CLASSINFO("json:cardsCollected", "cardCollectedAmount")
    Q_CLASSINFO("json milliseconds", "start end closeAt")
public:
    enum class BookStatus {
        Upcoming,
        Active, // spins find its cards
        Expired, // only packs still fill it
        Closed
    };
    Q_ENUM(BookStatus)

    QString slug;
    QString title;
    QString theme; // names its pictures
    QString flagTitle;
    BookStatus status = BookStatus::Upcoming;
    bool hasBoosterPacks = false;
    QString boosterOfferSlug; // takes the place of the packs for jokers
    std::optional<int> userBookId;
    bool isCompleted = false;
    bool isCollected = false; // its reward is paid
    bool hasNewCards = false;
    bool hasHighBetSizeCards = false;
    qint64 completionReward = 0; // chips
    int cardsTotal = 0;
    int cardsCollected = 0;
    QList<CardChapter> chapters;
    QDateTime start;
    QDateTime end;
    QDateTime closeAt; // none: it stays open
    bool operator==(const CardBook &) const = default;

    bool isUpcoming() const { return status == BookStatus::Upcoming; }
    bool isActive() const { return status == BookStatus::Active; }
    bool isExpired() const { return status == BookStatus::Expired; }
    bool isClosed() const { return status == BookStatus::Closed; }
    bool sellsPacks() const { return hasBoosterPacks && !isCompleted && (isActive() || isExpired()); }
    /// When it starts, ends or closes, whichever comes next; invalid when nothing does.
    QDateTime until() const;
    QString coverUrl() const;
    QString rewardText() const { return Format::toChipString(completionReward); }
    QString countText() const { return QStringLiteral("%1/%2").arg(cardsCollected).arg(cardsTotal); }
    const CardChapter *chapter(const QString &chapterSlug) const;
    Q_INVOKABLE int placeOf(const QString &chapterSlug) const;
};

/// A prize of the little slot.
struct QuickWin {
    Q_GADGET
    Q_PROPERTY(int id MEMBER id)
    Q_PROPERTY(QuickWin::QWStatus status MEMBER status)
    Q_PROPERTY(qint64 betSize MEMBER betSize)
    Q_PROPERTY(QString source MEMBER source)
    Q_PROPERTY(SerializedReward reward MEMBER reward)
    Q_PROPERTY(QDateTime created MEMBER created)
    Q_CLASSINFO("json tolerant", "status")
    Q_CLASSINFO("json milliseconds", "created")
public:
    enum class QWStatus {
        PreOpen, // lies among the found cards
        Open,
        Collectable, // drawn, and waits to be collected
        Collected
    };
    Q_ENUM(QWStatus)

    int id = 0;
    QWStatus status = QWStatus::PreOpen;
    qint64 betSize = 0;
    QString source;
    SerializedReward reward;
    QDateTime created;
    bool operator==(const QuickWin &) const = default;
};

/// A pack that the player owns. Without an id there is none.
struct BoosterPackData {
    Q_GADGET
    QML_VALUE_TYPE(boosterPackData)
    Q_PROPERTY(int id MEMBER id)
    Q_PROPERTY(BoosterPackData::BoosterStatus status MEMBER status)
    Q_PROPERTY(QString bookSlug MEMBER bookSlug)
    Q_PROPERTY(QString bookTheme MEMBER bookTheme)
    Q_PROPERTY(int packageAmount MEMBER packageAmount)
    Q_PROPERTY(QDateTime created MEMBER created)
    Q_PROPERTY(QList<CollectionCard> cards MEMBER cards)
    Q_PROPERTY(bool isSealed READ isSealed)
    Q_PROPERTY(bool isOpen READ isOpen)
    Q_CLASSINFO("json milliseconds", "created")
public:
    enum class BoosterStatus { Open, Collectable, Collected };
    Q_ENUM(BoosterStatus)

    int id = 0;
    BoosterStatus status = BoosterStatus::Open;
    QString bookSlug;
    QString bookTheme;
    int packageAmount = 0;
    QDateTime created;
    QList<CollectionCard> cards; // once it has been opened
    bool operator==(const BoosterPackData &) const = default;

    bool exists() const { return id != 0; }
    bool isSealed() const { return exists() && status == BoosterStatus::Open; }
    bool isOpen() const { return exists() && status == BoosterStatus::Collectable; }
};

/// More room for found cards, for some days.
struct CardExtensionSlots {
    Q_GADGET
    QML_VALUE_TYPE(cardExtensionSlots)
    Q_PROPERTY(bool active MEMBER active)
    Q_PROPERTY(int price MEMBER price)
    Q_PROPERTY(qint64 lifetime MEMBER lifetime)
    Q_PROPERTY(QDateTime end MEMBER end)
    Q_PROPERTY(int days READ days)
    Q_PROPERTY(bool exists READ exists)
public:
    static constexpr int places = 3; // that it opens

    bool active = false;
    int price = 0; // jokers
    qint64 lifetime = 0; // seconds
    QDateTime end;
    bool operator==(const CardExtensionSlots &) const = default;

    bool exists() const { return *this != CardExtensionSlots(); } // no status has come yet
    int days() const { return int(lifetime / (24 * 60 * 60)); }
};
