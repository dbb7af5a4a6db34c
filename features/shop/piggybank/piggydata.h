#pragma once

#include "foundation/json.h"

#include <QDateTime>
#include <QtQml/qqmlregistration.h>

/// What one of the four stages costs, and the chips in it.
struct PiggyStage {
    Q_GADGET
    QML_VALUE_TYPE(piggyStage)
    Q_PROPERTY(int tier MEMBER tier)
    Q_PROPERTY(int wasTier MEMBER wasTier)
    Q_PROPERTY(double reward READ rewardForCounting)
    Q_PROPERTY(QString rewardText READ rewardText)
public:
    int tier = 0;
    int wasTier = 0; // before a discount; 0: there is none
    qint64 reward = 0;
    bool operator==(const PiggyStage &) const = default;

    double rewardForCounting() const { return double(reward); }
    QString rewardText() const;
};

/// The pig as the backend keeps it.
struct PiggyData {
    Q_GADGET
    QML_VALUE_TYPE(piggyData)
    Q_PROPERTY(int stage MEMBER stage)
    Q_PROPERTY(double progress MEMBER progress)
    Q_PROPERTY(int highest READ highest)
    Q_PROPERTY(double fill READ fill)
    Q_PROPERTY(int level MEMBER level)
    Q_PROPERTY(int stamps MEMBER stamps)
    Q_PROPERTY(bool free MEMBER free)
    Q_PROPERTY(int hammers MEMBER hammers)
    Q_PROPERTY(int share MEMBER share)
    Q_PROPERTY(int multiplier READ multiplier)
    Q_PROPERTY(QString theme READ currentTheme)
    Q_PROPERTY(QDateTime saleEnd READ saleEnd)
public:
    enum class State { None, Running, Collectable, Collected };
    enum class Sale { None, Reward, Payment };

    int stage = 0; // that is being filled, 1 to 4
    double progress = 0; // of that stage, in percent
    State state = State::None;
    int level = 0;
    int stamps = 0;
    bool free = false; // the next crack costs nothing
    int hammers = 0;
    int share = 0;
    QString theme;
    QList<PiggyStage> stages;
    Sale sale = Sale::None;
    double saleFactor = 0;
    qint64 saleExpires = 0; // Unix milliseconds; 0 without a sale
    bool operator==(const PiggyData &) const = default;

    static PiggyData read(const Json &data);

    /// Stages up to this one are full and can be cracked; 0 when none is.
    int highest() const;
    /// Of the whole pig, from 0 to 1.
    double fill() const;
    /// Of the chips, in a sale.
    int multiplier() const;
    /// A sale has a theme of its own.
    QString currentTheme() const;
    QDateTime saleEnd() const
    {
        return saleExpires > 0 ? QDateTime::fromSecsSinceEpoch(saleExpires / 1000) : QDateTime();
    }
    Q_INVOKABLE PiggyStage at(int stage) const { return stages.value(stage - 1); }
};

struct PiggyCart {
    Q_GADGET
    Q_PROPERTY(QString shoppingCartId MEMBER shoppingCartId)
public:
    QString shoppingCartId;
    bool operator==(const PiggyCart &) const = default;
};
