#pragma once

#include "app/app.h"
#include "foundation/json.h"
#include "records/reward.h"

#include <QDateTime>
#include <QtQml/qqmlregistration.h>

/// What a paid step costs and brings.
struct OfferChainPrice {
    Q_GADGET
    Q_PROPERTY(int priceMobile MEMBER priceMobile)
    Q_PROPERTY(QString slug MEMBER slug)
    Q_PROPERTY(QString cartId MEMBER cartId)
    Q_PROPERTY(QString type MEMBER type)
    Q_PROPERTY(QString amount MEMBER amount)
    Q_PROPERTY(QList<SerializedReward> extras MEMBER extras)
public:
    int priceMobile = 0; // the tier
    QString slug;
    QString cartId;
    QString type;
    QString amount;
    QList<SerializedReward> extras;
    bool operator==(const OfferChainPrice &) const = default;
};

/// A step of a chain. Only the first that isn't collected is open.
struct OfferChainTile {
    Q_GADGET
    QML_VALUE_TYPE(offerChainTile)
    Q_PROPERTY(int order MEMBER order)
    Q_PROPERTY(QString status MEMBER status)
    Q_PROPERTY(QList<SerializedReward> rewards MEMBER rewards)
    Q_PROPERTY(bool locked READ isLocked)
    Q_PROPERTY(int tier READ tier)
    Q_PROPERTY(QString itemSlug READ itemSlug)
    Q_PROPERTY(QString cartId READ cartId)
    Q_PROPERTY(QList<SerializedReward> goods READ goods)
    Q_PROPERTY(int points READ points)
public:
    int order = 0;
    QString status; // "locked", "unlocked", "collected"
    QList<SerializedReward> rewards;
    bool operator==(const OfferChainTile &) const = default;

    bool isLocked() const { return status == QLatin1String("locked"); }
    bool isToDo() const { return isLocked() || status == QLatin1String("unlocked"); }
    std::optional<OfferChainPrice> price() const;
    int tier() const { return price().value_or(OfferChainPrice()).priceMobile; } // 0 for a free one
    QString itemSlug() const { return price().value_or(OfferChainPrice()).slug; }
    QString cartId() const { return price().value_or(OfferChainPrice()).cartId; }
    /// What it shows: the goods of a purchase first, then what comes with them.
    QList<SerializedReward> goods() const;
    /// For the chain's bar.
    int points() const;
};

struct OfferChainBar {
    Q_GADGET
    QML_VALUE_TYPE(offerChainBar)
    Q_PROPERTY(int collected MEMBER collected)
    Q_PROPERTY(int required MEMBER required)
    Q_PROPERTY(QString rewardType MEMBER rewardType)
    Q_PROPERTY(qint64 rewardAmount MEMBER rewardAmount)
    Q_PROPERTY(SerializedReward reward READ reward)
public:
    int collected = 0;
    int required = 0; // 0: the chain has no bar
    QString rewardType;
    qint64 rewardAmount = 0;
    bool operator==(const OfferChainBar &) const = default;

    bool isFull() const { return required > 0 && collected >= required; }
    SerializedReward reward() const;
};

struct OfferChainData {
    Q_GADGET
    QML_VALUE_TYPE(offerChainData)
    Q_PROPERTY(int chainId MEMBER chainId)
    Q_PROPERTY(QString status MEMBER status)
    Q_PROPERTY(QList<OfferChainTile> tiles MEMBER tiles)
    Q_PROPERTY(QDateTime end MEMBER end)
    Q_PROPERTY(QString theme MEMBER theme)
    Q_PROPERTY(QString tilesType MEMBER tilesType)
    Q_PROPERTY(OfferChainBar progressBar MEMBER progressBar)
    Q_PROPERTY(int collectableRewardsCnt MEMBER collectableRewardsCnt)
    Q_PROPERTY(qint64 lockedUntil MEMBER lockedUntil)
    Q_PROPERTY(bool cooling READ isCooling)
    Q_PROPERTY(QDateTime unlockTime READ unlockTime)
    Q_PROPERTY(QList<OfferChainTile> shownTiles READ shownTiles)
    Q_PROPERTY(int stepsLeft READ stepsLeft)
    Q_PROPERTY(bool small READ isSmall)
    Q_PROPERTY(QString folder READ folder)
public:
    int chainId = 0;
    QString status; // "active", "cooldown"
    QList<OfferChainTile> tiles;
    QDateTime end;
    QString theme;
    QString tilesType;
    OfferChainBar progressBar;
    int collectableRewardsCnt = 0;
    qint64 lockedUntil = -1; // Unix milliseconds
    bool operator==(const OfferChainData &) const = default;

    bool isActive() const { return status == QLatin1String("active"); }
    bool isCooling() const { return status == QLatin1String("cooldown"); }
    /// Invalid when nobody knows.
    QDateTime unlockTime() const;
    bool isSmall() const { return tilesType == QLatin1String("small"); }
    int stepsLeft() const;
    /// The next steps, as many as there is room for.
    QList<OfferChainTile> shownTiles() const;
    /// Where the content network keeps its pictures. No theme leads out of there.
    QString folder() const;
};

/// All chains, in the order in which the backend first told of them.
struct OfferChainState {
    Q_GADGET
    QML_VALUE_TYPE(offerChainState)
    Q_PROPERTY(QList<OfferChainData> chains MEMBER chains)
    Q_PROPERTY(QList<OfferChainData> offered READ offered)
    Q_PROPERTY(QList<OfferChainData> playable READ playable)
    Q_PROPERTY(int waiting READ waiting)
public:
    QList<OfferChainData> chains;
    bool operator==(const OfferChainState &) const = default;

    Q_INVOKABLE OfferChainData chain(int chainId) const;
    bool has(int chainId) const { return chainId >= 0 && chain(chainId).chainId == chainId; }
    /// One may stay listed although all its steps are done: it leads nowhere until it rests or begins anew.
    QList<OfferChainData> offered() const;
    QList<OfferChainData> playable() const;
    /// Rewards that can be collected now, in all of them.
    int waiting() const;

    void update(const OfferChainData &chain);
    void remove(int chainId);
    /// Chains that aren't listed any more, or have ended, go.
    void updateAll(const QList<OfferChainData> &listed, const QDateTime &now);
};
