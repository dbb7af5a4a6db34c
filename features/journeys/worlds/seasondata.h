#pragma once

#include "records/reward.h"

#include <QDateTime>
#include <QtQml/qqmlregistration.h>

struct TreasureMap {
    Q_GADGET
    QML_VALUE_TYPE(treasureMap)
    Q_PROPERTY(int totalPieces MEMBER totalPieces)
    Q_PROPERTY(int collectedPieces MEMBER collectedPieces)
    Q_CLASSINFO("json:totalPieces", "pieceAmountTotal")
    Q_CLASSINFO("json:collectedPieces", "pieceAmountCollected")
public:
    int totalPieces = 0;
    int collectedPieces = 0;
    bool operator==(const TreasureMap &) const = default;
};

/// A plus pass in the shop.
struct JourneyPlusShopItem {
    Q_GADGET
    QML_VALUE_TYPE(journeyPlusShopItem)
    Q_PROPERTY(QString slug MEMBER slug)
    Q_PROPERTY(double price MEMBER price)
    Q_PROPERTY(std::optional<double> priceWas MEMBER priceWas)
    Q_PROPERTY(QString priceFormat MEMBER priceFormat)
    Q_PROPERTY(QString currency MEMBER currency)
    Q_PROPERTY(QString currencyIso MEMBER currencyIso)
    Q_PROPERTY(int mobileUsdPrice MEMBER mobileUsdPrice)
    Q_PROPERTY(QList<SerializedReward> goods MEMBER goods)
public:
    QString slug;
    double price = 0;
    std::optional<double> priceWas;
    QString priceFormat;
    QString currency;
    QString currencyIso;
    int mobileUsdPrice = 0; // the tier
    QList<SerializedReward> goods;
    bool operator==(const JourneyPlusShopItem &) const = default;
};

/// A pack of keys in the shop.
struct PlusKeyShopItem {
    Q_GADGET
    QML_VALUE_TYPE(plusKeyShopItem)
    Q_PROPERTY(QString slug MEMBER slug)
    Q_PROPERTY(std::optional<double> price MEMBER price)
    Q_PROPERTY(std::optional<double> priceWas MEMBER priceWas)
    Q_PROPERTY(QString priceFormat MEMBER priceFormat)
    Q_PROPERTY(QString currency MEMBER currency)
    Q_PROPERTY(QString currencyIso MEMBER currencyIso)
    Q_PROPERTY(int mobileUsdPrice MEMBER mobileUsdPrice)
    Q_PROPERTY(QList<SerializedReward> goods MEMBER goods)
public:
    QString slug;
    std::optional<double> price;
    std::optional<double> priceWas;
    QString priceFormat;
    QString currency;
    QString currencyIso;
    int mobileUsdPrice = 0;
    QList<SerializedReward> goods;
    bool operator==(const PlusKeyShopItem &) const = default;
};

/// Makes keys while time passes, up to what it can hold.
struct PlusKeyFactory {
    Q_GADGET
    QML_VALUE_TYPE(plusKeyFactory)
    Q_PROPERTY(int collectableAmount MEMBER collectableAmount)
    Q_PROPERTY(int storageSpace MEMBER storageSpace)
    Q_PROPERTY(int productionPerDay MEMBER productionPerDay)
    Q_PROPERTY(QDateTime nextBooking MEMBER nextBooking)
    Q_PROPERTY(int productionPerHour READ productionPerHour)
    Q_PROPERTY(bool full READ isFull)
    Q_PROPERTY(QString storage READ storage)
    Q_CLASSINFO("json:collectableAmount", "amount")
    Q_CLASSINFO("json:storageSpace", "storage")
public:
    int collectableAmount = 0;
    int storageSpace = 0;
    int productionPerDay = 0;
    QDateTime nextBooking;
    bool operator==(const PlusKeyFactory &) const = default;

    int productionPerHour() const { return productionPerDay / 24; }
    bool isFull() const { return storageSpace > 0 && collectableAmount >= storageSpace; }
    QString storage() const { return QStringLiteral("%1/%2").arg(collectableAmount).arg(storageSpace); }
    /// The factory books on the hour: the first time that is still to come.
    QDateTime bookingAfter(const QDateTime &now) const;
    /// Of the hour that runs until then.
    double progress(const QDateTime &now) const;
};

/// Fills with all that is won beyond the journey.
struct JourneyOverchargeChest {
    Q_GADGET
    QML_VALUE_TYPE(journeyOverchargeChest)
    Q_PROPERTY(int level MEMBER level)
    Q_PROPERTY(double progress MEMBER progress)
    Q_PROPERTY(QString status MEMBER status)
    Q_PROPERTY(int goal MEMBER goal)
    Q_PROPERTY(int points MEMBER points)
    Q_PROPERTY(QList<SerializedReward> rewards MEMBER rewards)
public:
    int level = 0;
    double progress = 0; // 1 or more: full
    QString status;
    int goal = 0;
    int points = 0;
    QList<SerializedReward> rewards;
    bool operator==(const JourneyOverchargeChest &) const = default;
};

struct JourneyFinished {
    Q_GADGET
    QML_VALUE_TYPE(journeyFinished)
    Q_PROPERTY(bool finished MEMBER finished)
    Q_PROPERTY(bool completedRegularChapters MEMBER completedRegularChapters)
    Q_PROPERTY(bool completedPlusChapters MEMBER completedPlusChapters)
    Q_PROPERTY(bool completedBonusChapters MEMBER completedBonusChapters)
    Q_PROPERTY(bool displaySeasonResetLayer MEMBER displaySeasonResetLayer)
public:
    bool finished = false;
    bool completedRegularChapters = false;
    bool completedPlusChapters = false;
    bool completedBonusChapters = false;
    bool displaySeasonResetLayer = false;
    bool operator==(const JourneyFinished &) const = default;

    Q_INVOKABLE bool isAllComplete() const
    {
        return completedRegularChapters && completedPlusChapters && completedBonusChapters;
    }
};

struct JourneySeason {
    Q_GADGET
    QML_VALUE_TYPE(journeySeason)
    Q_PROPERTY(int seasonNumber MEMBER seasonNumber)
    Q_PROPERTY(QDateTime start MEMBER start)
    Q_PROPERTY(QDateTime end MEMBER end)
public:
    int seasonNumber = 0;
    QDateTime start;
    QDateTime end;
    bool operator==(const JourneySeason &) const = default;

    bool isRunning(const QDateTime &now) const { return start.isValid() && start < now && now < end; }
    /// To count down to: its end while it runs, else its start.
    QDateTime turningPoint(const QDateTime &now) const { return isRunning(now) ? end : start; }
};

struct JourneyStatsOverview {
    Q_GADGET
    QML_VALUE_TYPE(journeyStatsOverview)
    Q_PROPERTY(int starsCollected MEMBER starsCollected)
    Q_PROPERTY(int starsTotal MEMBER starsTotal)
    Q_PROPERTY(int nodesUnlocked MEMBER nodesUnlocked)
    Q_PROPERTY(int nodesTotal MEMBER nodesTotal)
    Q_PROPERTY(int rewardsCollected MEMBER rewardsCollected)
    Q_PROPERTY(int rewardsTotal MEMBER rewardsTotal)
    Q_PROPERTY(int secretsCollected MEMBER secretsCollected)
    Q_PROPERTY(int secretsTotal MEMBER secretsTotal)
    Q_PROPERTY(int replays MEMBER replays)
    Q_PROPERTY(double replayBooster MEMBER replayBooster)
    Q_PROPERTY(double replayBoosterMax MEMBER replayBoosterMax)
    Q_PROPERTY(double starShare READ starShare)
    Q_PROPERTY(QString percentText READ percentText)
public:
    int starsCollected = 0, starsTotal = 0, nodesUnlocked = 0, nodesTotal = 0, rewardsCollected = 0, rewardsTotal = 0,
        secretsCollected = 0, secretsTotal = 0, replays = 0;
    double replayBooster = 0, replayBoosterMax = 0;
    bool operator==(const JourneyStatsOverview &) const = default;

    double starShare() const { return starsTotal > 0 ? double(starsCollected) / starsTotal : 0; }
    QString percentText() const { return QStringLiteral("%1%").arg(qRound(starShare() * 100)); }
};
