#pragma once

#include "foundation/json.h"
#include "records/reward.h"

#include <QtQml/qqmlregistration.h>

/// A box that purchases fill. Those that the backend describes wrongly are left out.
struct BoxData {
    Q_GADGET
    QML_VALUE_TYPE(boxData)
    Q_PROPERTY(int order MEMBER order)
    Q_PROPERTY(QString name MEMBER name)
    Q_PROPERTY(QString type MEMBER type)
    Q_PROPERTY(int progress MEMBER progress)
    Q_PROPERTY(QList<SerializedReward> rewards MEMBER rewards)
    Q_PROPERTY(Json info MEMBER info)
    Q_PROPERTY(QString status MEMBER status)
    Q_PROPERTY(QStringList lines READ lines)
    Q_PROPERTY(bool locked READ isLocked)
    Q_PROPERTY(bool filling READ isFilling)
    Q_PROPERTY(bool collectable READ isCollectable)
    Q_PROPERTY(bool christmas READ isXMasBox)
    Q_PROPERTY(QString look READ look)
    Q_PROPERTY(QString key READ key)
public:
    int order = 0;
    QString name;
    QString type; // "paymentBox_3"
    int progress = 0; // percent
    QList<SerializedReward> rewards;
    Json info; // a list of lists, whose first texts are lines
    QString status; // "open", "active", "collectable", "collected", "closed"
    bool operator==(const BoxData &) const = default;

    bool isLocked() const { return status == QLatin1String("open"); }
    bool isFilling() const { return status == QLatin1String("active"); }
    bool isCollectable() const { return status == QLatin1String("collectable"); }
    /// Its number among the types; none when the type isn't one.
    std::optional<int> index() const;
    bool isXMasBox() const { return index().value_or(0) > 4; }
    bool isValid() const;
    QStringList lines() const;
    /// What its pictures are called.
    QString look() const
    {
        return isXMasBox() ? QStringLiteral("christmas") : QString::number(std::max(1, index().value_or(1)));
    }
    QString key() const { return QString::number(order) + type; }
};

struct PaymentBoxData {
    Q_GADGET
    QML_VALUE_TYPE(paymentBoxData)
    Q_PROPERTY(bool isFeatureEnabled MEMBER isFeatureEnabled)
    Q_PROPERTY(QList<BoxData> active MEMBER active)
    Q_PROPERTY(QList<BoxData> open MEMBER open)
    Q_PROPERTY(QList<BoxData> boxes READ boxes)
    Q_PROPERTY(BoxData activeBox READ activeBox)
    Q_PROPERTY(bool hasActiveBox READ hasActiveBox)
public:
    bool isFeatureEnabled = true;
    QList<BoxData> active; // the first one fills
    QList<BoxData> open; // they wait
    bool operator==(const PaymentBoxData &) const = default;

    /// In order, and without those that can't be shown.
    PaymentBoxData sorted() const;
    bool hasActiveBox() const { return !active.isEmpty(); }
    BoxData activeBox() const { return active.value(0); }
    /// As they are listed: those for Christmas first among the waiting. None at all while none is active.
    QList<BoxData> boxes() const;
};
