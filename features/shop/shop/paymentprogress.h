#pragma once

#include "framework/rewards/rewards.h"
#include "records/paymentbar.h"

/// A reward on the payment bar.
struct PaymentStation {
    Q_GADGET
    QML_VALUE_TYPE(paymentStation)
    Q_PROPERTY(QString price MEMBER price)
    Q_PROPERTY(SerializedReward reward MEMBER reward)
    Q_PROPERTY(double place MEMBER place)
    Q_PROPERTY(bool reached MEMBER reached)
public:
    QString price;
    SerializedReward reward;
    double place = 0; // along the bar, up to 1
    bool reached = false;
    bool operator==(const PaymentStation &) const = default;
};

/// The payment bar as it is shown.
struct PaymentProgress {
    Q_GADGET
    QML_VALUE_TYPE(paymentProgress)
    Q_PROPERTY(bool enabled MEMBER enabled)
    Q_PROPERTY(QList<PaymentStation> stations MEMBER stations)
    Q_PROPERTY(double fill MEMBER fill)
    Q_PROPERTY(double fillBefore MEMBER fillBefore)
    Q_PROPERTY(bool complete MEMBER complete)
    Q_PROPERTY(QString missing MEMBER missing)
    Q_PROPERTY(SerializedReward next MEMBER next)
    Q_PROPERTY(QDateTime end MEMBER end)
    Q_PROPERTY(bool hasRewards MEMBER hasRewards)
public:
    bool enabled = false;
    QList<PaymentStation> stations;
    double fill = 0;
    double fillBefore = 0; // the last purchase
    bool complete = false;
    QString missing; // to pay for the next reward
    SerializedReward next;
    QDateTime end;
    bool hasRewards = false; // they wait to be collected
    bool operator==(const PaymentProgress &) const = default;
};

/// What a purchase has brought.
struct PurchaseSummary {
    Q_GADGET
    QML_VALUE_TYPE(purchaseSummary)
    Q_PROPERTY(QList<SerializedReward> goods MEMBER goods)
    Q_PROPERTY(PaymentProgress bar MEMBER bar)
public:
    QList<SerializedReward> goods;
    PaymentProgress bar;
    bool operator==(const PurchaseSummary &) const = default;
};

PaymentProgress progressOf(const PaymentBarStatus &status);
