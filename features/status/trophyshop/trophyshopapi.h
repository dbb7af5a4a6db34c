#pragma once

#include "records/reward.h"

#include <QDateTime>
#include <QtQml/qqmlregistration.h>

#include <array>

/// What an item asks for beside its price.
struct TrophyItemRequirements {
    Q_GADGET
    Q_PROPERTY(int achievementRank MEMBER achievementRank)
public:
    int achievementRank = 0;
    bool operator==(const TrophyItemRequirements &) const = default;
};

/// Also the items that are sold for gems.
struct TrophyItem {
    Q_GADGET
    QML_VALUE_TYPE(trophyItem)
    Q_PROPERTY(int id MEMBER id)
    Q_PROPERTY(QString description MEMBER description)
    Q_PROPERTY(qint64 prize MEMBER prize)
    Q_PROPERTY(QList<SerializedReward> rewards MEMBER rewards)
    Q_PROPERTY(int amountAvailable MEMBER amountAvailable)
    Q_PROPERTY(int amountBought MEMBER amountBought)
    Q_PROPERTY(TrophyItemRequirements requirements MEMBER requirements)
    Q_PROPERTY(int neededRank READ neededRank)
    Q_PROPERTY(QString priceText READ priceText)
    Q_PROPERTY(int amountLeft READ amountLeft)
    Q_PROPERTY(bool isSoldOut READ isSoldOut)
    Q_PROPERTY(bool isTooDear READ isTooDear)
    Q_PROPERTY(bool isRankTooLow READ isRankTooLow)
    Q_CLASSINFO("json:amountAvailable", "maximum")
    Q_CLASSINFO("json:amountBought", "bought")
public:
    int id = 0;
    QString description;
    qint64 prize = -1; // its price
    QList<SerializedReward> rewards; // the first stands for all
    int amountAvailable = 0; // 0 or less: no limit
    int amountBought = 0;
    TrophyItemRequirements requirements;
    bool tooDear = false; // for the wallet; not on the wire
    bool rankTooLow = false; // the player's, for it; not on the wire
    bool operator==(const TrophyItem &) const = default;

    /// What can't be read, and what gives nothing, is left out.
    static QList<TrophyItem> readList(const Json &items);

    QString priceText() const;
    /// 0 also for an item without a limit.
    int amountLeft() const { return int(std::max<qint64>(0, qint64(amountAvailable) - std::max(0, amountBought))); }
    bool isSoldOut() const { return amountAvailable > 0 && amountLeft() == 0; }
    bool isTooDear() const { return tooDear; }
    bool isRankTooLow() const { return rankTooLow; }
    int neededRank() const { return requirements.achievementRank; }
};

/// The gems in a wallet of the backend; missing when it doesn't tell.
Json gemsIn(const Json &wallet);

/// What is on offer until the backend changes it.
struct TrophyAssortment {
    /// The upper has the backend's even places, the lower the odd ones; each begins with its cheapest.
    std::array<QList<TrophyItem>, 2> shelves;
    QDateTime end;

    /// What can't be read, and what gives nothing, is left out.
    static TrophyAssortment read(const Json &payload);
    TrophyItem *find(int id);
};
