#pragma once

#include "foundation/json.h"

#include <QObject>

/// A reward as the backend sends it, in one loose form for everything that can be won, granted or bought.
struct SerializedReward {
    Q_GADGET
    Q_PROPERTY(QString slug MEMBER slug)
    Q_PROPERTY(QString extra MEMBER extra)
    Q_PROPERTY(QString multiplier MEMBER multiplier)
    Q_PROPERTY(int duration MEMBER duration)
    Q_PROPERTY(QString type MEMBER type)
    Q_PROPERTY(QString offerSlug MEMBER offerSlug)
    Q_PROPERTY(Json pricePoints MEMBER pricePoints)
    Q_PROPERTY(Json meta MEMBER meta)
    Q_PROPERTY(QString data MEMBER data)
    Q_PROPERTY(QString amount MEMBER amount)
    Q_PROPERTY(QString amountText MEMBER amountText)
    Q_PROPERTY(QString subType MEMBER subType)
    Q_PROPERTY(QString value MEMBER value)
    Q_PROPERTY(QString inventoryItem MEMBER inventoryItem)
    Q_PROPERTY(QString currency MEMBER currency)
    Q_PROPERTY(int lifetime MEMBER lifetime)
    Q_PROPERTY(qint64 spins MEMBER spins)
    Q_PROPERTY(QString theme MEMBER theme)
    Q_PROPERTY(QString path MEMBER path)
public:
    QString slug;
    QString extra; // of spins: the bet of each
    QString multiplier; // "2", "x1.5"
    int duration = 0;
    QString type;
    QString offerSlug;
    Json pricePoints; // of what was bought
    Json meta;
    QString data;
    QString amount;
    QString amountText;
    QString subType;
    QString value;
    QString inventoryItem;
    QString currency;
    int lifetime = 0;
    qint64 spins = 0;
    QString theme;
    QString path;

    /// So many of one thing: most rewards are no more than that.
    static SerializedReward of(const QString &type, qint64 amount)
    {
        return {.type = type, .amount = QString::number(amount)};
    }

    bool operator==(const SerializedReward &) const = default;
};

/// One line of what a new level brings.
struct LevelUpReward {
    Q_GADGET
    Q_PROPERTY(LevelUpReward::Type type MEMBER type)
    Q_PROPERTY(QString slug MEMBER slug)
    Q_PROPERTY(qint64 amount MEMBER amount)
    Q_PROPERTY(qint64 difference MEMBER difference)
    Q_PROPERTY(int diffPercentage MEMBER diffPercentage)
    Q_CLASSINFO("json:difference", "diffAbs")
    Q_CLASSINFO("json:diffPercentage", "diffPct")
    Q_CLASSINFO("json tolerant", "type")
public:
    enum class Type { Reward, Feature };
    Q_ENUM(Type)

    Type type = Type::Reward;
    QString slug;
    qint64 amount = 0;
    qint64 difference = 0;
    int diffPercentage = 0;
    bool operator==(const LevelUpReward &) const = default;
};
