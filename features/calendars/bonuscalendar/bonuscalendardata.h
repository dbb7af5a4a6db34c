#pragma once

#include "bonuscalendartypes.h"
#include "factory/talents.h"
#include "features/calendars/common/passoffer.h"
#include "framework/rewards/rewards.h"
#include "records/avatardata.h"

#include <QDateTime>

/// A gift that may hold several.
struct PlusSerializedReward : SerializedReward {
    Q_GADGET
    Q_PROPERTY(QList<SerializedReward> rewards MEMBER rewards)
public:
    QList<SerializedReward> rewards;
    bool operator==(const PlusSerializedReward &) const = default;

    /// What it brings: itself, unless it is a bundle.
    QList<SerializedReward> contents() const;
};

/// What stands behind a door for those who own the plus pass.
struct BonusPlusReward {
    Q_GADGET
    Q_PROPERTY(bool active MEMBER active)
    Q_PROPERTY(bool bought MEMBER bought)
    Q_PROPERTY(PlusSerializedReward reward MEMBER reward)
    Q_PROPERTY(QString title MEMBER title)
public:
    bool active = false;
    bool bought = false;
    PlusSerializedReward reward;
    QString title;
    bool operator==(const BonusPlusReward &) const = default;
};

/// A door of the calendar. Days count from 0.
struct BonusDoor {
    Q_GADGET
    QML_VALUE_TYPE(bonusDoor)
    Q_PROPERTY(int day MEMBER day)
    Q_PROPERTY(bool active MEMBER active)
    Q_PROPERTY(bool bought MEMBER bought)
    Q_PROPERTY(SerializedReward reward MEMBER reward)
    Q_PROPERTY(BonusPlusReward plusReward MEMBER plusReward)
    Q_PROPERTY(bool milestone MEMBER milestone)
    Q_PROPERTY(int milestoneMultiplier MEMBER milestoneMultiplier)
    Q_PROPERTY(qint64 prize MEMBER prize)
    Q_PROPERTY(int number READ number)
    Q_PROPERTY(BonusCalendar::RewardState status READ status)
    Q_PROPERTY(BonusCalendar::RewardState plusRewardStatus READ plusRewardStatus)
    Q_PROPERTY(QString price READ price)
    Q_PROPERTY(QString badge READ badge)
    Q_PROPERTY(bool hasPlus READ hasPlus)
    Q_PROPERTY(bool beckons READ beckons)
    Q_PROPERTY(QList<SerializedReward> plusContents READ plusContents)
public:
    int day = 0;
    bool active = false;
    bool bought = false;
    SerializedReward reward;
    BonusPlusReward plusReward;
    bool milestone = false;
    int milestoneMultiplier = 0;
    qint64 prize = 0; // its price
    bool operator==(const BonusDoor &) const = default;

    int number() const { return day + 1; }
    BonusCalendar::RewardState status() const;
    BonusCalendar::RewardState plusRewardStatus() const;
    bool isTicketReward() const { return reward.type.compare(u"raffle", Qt::CaseInsensitive) == 0; }
    QString price() const;
    /// "x3" on the door of a milestone.
    QString badge() const;
    bool hasPlus() const { return !plusReward.reward.type.isEmpty() || !plusReward.reward.rewards.isEmpty(); }
    /// The plus gift can be taken now.
    bool beckons() const;
    QList<SerializedReward> plusContents() const { return plusReward.reward.contents(); }
};

struct BonusDays {
    Q_GADGET
    Q_PROPERTY(QDateTime end MEMBER end)
    Q_PROPERTY(QList<BonusDoor> rewards MEMBER rewards)
    Q_PROPERTY(int currentDay MEMBER currentDay)
public:
    QDateTime end;
    QList<BonusDoor> rewards;
    int currentDay = 0;
    bool operator==(const BonusDays &) const = default;

    const BonusDoor *door(int day) const;
    bool isCurrentDayCollected() const;
    /// When a door of a coming day opens.
    QDateTime getCalendarDayDate(int day, const QDateTime &now) const { return now.addDays(day - currentDay); }
    /// The last opened door in the list; 0 without any.
    int lastOpenDayIndex() const;
    /// Where the street begins: at the first open door, else the first locked one, else the last. -1 without doors.
    int firstRow() const;
};

struct BonusPlus {
    Q_GADGET
    Q_PROPERTY(bool bought MEMBER bought)
    Q_PROPERTY(QString boughtVariant MEMBER boughtVariant)
    Q_PROPERTY(QList<PassItem> shopItems MEMBER shopItems)
public:
    bool bought = false;
    QString boughtVariant; // "single", "first" or "double"
    QList<PassItem> shopItems;
    bool operator==(const BonusPlus &) const = default;
};

struct BonusCollectables {
    Q_GADGET
    Q_PROPERTY(qint64 amount MEMBER amount)
    Q_PROPERTY(double levelProgress MEMBER levelProgress)
public:
    qint64 amount = 0;
    double levelProgress = 0;
    bool operator==(const BonusCollectables &) const = default;

    /// Nothing for what isn't one.
    static std::optional<BonusCollectables> from(const Json &json);
};

/// What the factory makes by itself.
struct BonusSecondary {
    Q_GADGET
    Q_PROPERTY(int storageMaxAmount MEMBER storageMaxAmount)
    Q_PROPERTY(int storageExpansionAmount MEMBER storageExpansionAmount)
    Q_PROPERTY(float amountPerSecond MEMBER amountPerSecond)
    Q_PROPERTY(float amountPerHour MEMBER amountPerHour)
    Q_PROPERTY(QDateTime collectionBaseAt MEMBER collectionBaseAt)
public:
    int storageMaxAmount = 0;
    int storageExpansionAmount = 0;
    float amountPerSecond = 0;
    float amountPerHour = 0;
    QDateTime collectionBaseAt; // the last collection
    bool operator==(const BonusSecondary &) const = default;
};

/// Calendar currency for jokers.
struct BonusPack {
    Q_GADGET
    QML_VALUE_TYPE(bonusPack)
    Q_PROPERTY(int joker MEMBER joker)
    Q_PROPERTY(qint64 amount MEMBER amount)
    Q_PROPERTY(QString amountText READ amountText)
    Q_PROPERTY(QString price READ price)
public:
    int joker = 0;
    qint64 amount = 0;
    bool operator==(const BonusPack &) const = default;
    QString amountText() const;
    QString price() const;
};

struct BonusBooster {
    Q_GADGET
    QML_VALUE_TYPE(bonusBooster)
    Q_PROPERTY(QString name MEMBER name)
    Q_PROPERTY(int jokers MEMBER jokers)
    Q_PROPERTY(qint64 spins MEMBER spins)
    Q_PROPERTY(QString price READ price)
    Q_PROPERTY(QString spinsText READ spinsText)
public:
    QString name;
    int jokers = 0;
    qint64 spins = 0;
    bool operator==(const BonusBooster &) const = default;
    QString price() const;
    QString spinsText() const;
};

struct BonusRafflePrize {
    Q_GADGET
    Q_PROPERTY(QString slug MEMBER slug)
    Q_PROPERTY(qint64 amount MEMBER amount)
    Q_PROPERTY(qint64 altChips MEMBER altChips)
    Q_PROPERTY(QString title MEMBER title)
public:
    QString slug;
    qint64 amount = 0;
    qint64 altChips = 0;
    QString title;
    bool operator==(const BonusRafflePrize &) const = default;
};

struct BonusRaffleConfig {
    Q_GADGET
    Q_PROPERTY(qint64 prize MEMBER prize)
    Q_PROPERTY(QList<BonusRafflePrize> prizes MEMBER prizes)
public:
    qint64 prize = 0; // the price of a ticket
    QList<BonusRafflePrize> prizes;
    bool operator==(const BonusRaffleConfig &) const = default;
};

struct BonusRaffleTicket {
    Q_GADGET
    Q_PROPERTY(QList<int> config MEMBER config)
    Q_PROPERTY(QList<int> matches MEMBER matches)
    Q_PROPERTY(QString broadcastSlug MEMBER broadcastSlug)
    Q_CLASSINFO("json:broadcastSlug", "broadcast")
public:
    QList<int> config; // its symbols
    QList<int> matches; // only how many there are counts
    QString broadcastSlug;
    bool operator==(const BonusRaffleTicket &) const = default;
};

struct BonusRaffleOutput {
    Q_GADGET
    Q_PROPERTY(QStringList drawn MEMBER drawn)
public:
    QStringList drawn;
    bool operator==(const BonusRaffleOutput &) const = default;
};

/// One draw of the raffle.
struct BonusBroadcast {
    Q_GADGET
    Q_PROPERTY(QString slug MEMBER slug)
    Q_PROPERTY(QString status MEMBER status)
    Q_PROPERTY(QDateTime start MEMBER start)
    Q_PROPERTY(QDateTime end MEMBER end)
    Q_PROPERTY(QString streamUrl MEMBER streamUrl)
    Q_PROPERTY(BonusRaffleOutput output MEMBER output)
    Q_CLASSINFO("json:status", "session_status")
    Q_CLASSINFO("json:streamUrl", "stream_url")
public:
    QString slug;
    QString status;
    QDateTime start;
    QDateTime end;
    QString streamUrl;
    BonusRaffleOutput output;
    bool operator==(const BonusBroadcast &) const = default;

    /// The symbols that were drawn: the digits of its first text.
    QList<int> drawn() const;
};

struct BonusWinner {
    Q_GADGET
    QML_VALUE_TYPE(bonusWinner)
    Q_PROPERTY(AvatarData avatarData MEMBER avatarData)
    Q_PROPERTY(QVariant player READ player)
    Q_PROPERTY(QString name READ name)
public:
    AvatarData avatarData;
    bool operator==(const BonusWinner &) const = default;

    QVariant player() const { return QVariant::fromValue(avatarData); }
    QString name() const { return avatarData.name; }
};

/// All that the backend knows of the player's calendar. Each answer replaces it whole.
struct BonusCalendarData {
    Q_GADGET
    Q_PROPERTY(BonusSecondary secondary MEMBER secondary)
    Q_PROPERTY(QMap<QString, BonusRaffleConfig> raffleConfigs MEMBER raffleConfigs)
    Q_PROPERTY(Json winners MEMBER winners)
    Q_PROPERTY(QList<BonusRaffleTicket> raffles MEMBER raffles)
    Q_PROPERTY(BonusCollectables collectables MEMBER collectables)
    Q_PROPERTY(BonusDays calendar MEMBER calendar)
    Q_PROPERTY(QList<BonusPack> jokerExchange MEMBER jokerExchange)
    Q_PROPERTY(QList<BonusBooster> boosters MEMBER boosters)
    Q_PROPERTY(QList<BonusBroadcast> broadcasts MEMBER broadcasts)
    Q_PROPERTY(BonusPlus plus MEMBER plus)
    Q_CLASSINFO("json:raffleConfigs", "raffleConfig")
public:
    BonusSecondary secondary;
    QMap<QString, BonusRaffleConfig> raffleConfigs; // by draw
    Json winners; // lists by draw
    QList<BonusRaffleTicket> raffles;
    BonusCollectables collectables;
    BonusDays calendar;
    QList<BonusPack> jokerExchange;
    QList<BonusBooster> boosters;
    QList<BonusBroadcast> broadcasts;
    BonusPlus plus;
    Talents talents; // read by hand: their order counts

    static BonusCalendarData read(const Json &json);
};
