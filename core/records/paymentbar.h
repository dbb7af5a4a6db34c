#pragma once

#include "reward.h"

#include <QDateTime>

struct PaymentBarReward {
    Q_GADGET
    Q_PROPERTY(QString currency MEMBER currency)
    Q_PROPERTY(qint64 amount MEMBER amount)
    Q_PROPERTY(SerializedReward reward MEMBER reward)
public:
    QString currency;
    qint64 amount = 0;
    SerializedReward reward;
    bool operator==(const PaymentBarReward &) const = default;
};

/// One step of the payment bar.
struct StatusThreshold {
    Q_GADGET
    Q_PROPERTY(int amount MEMBER amount)
    Q_PROPERTY(QString currencySymbol MEMBER currencySymbol)
    Q_PROPERTY(int progress MEMBER progress)
    Q_PROPERTY(int previousProgress MEMBER previousProgress)
    Q_PROPERTY(QString difference MEMBER difference)
    Q_PROPERTY(SerializedReward reward MEMBER reward)
    Q_PROPERTY(qint64 endTime MEMBER endTime)
    Q_PROPERTY(QDateTime endDate READ endDate)
    Q_CLASSINFO("json:previousProgress", "progressBefore")
    Q_CLASSINFO("json:difference", "diff")
public:
    int amount = 0;
    QString currencySymbol;
    int progress = 0;
    int previousProgress = 0;
    QString difference = QStringLiteral("0"); // what is still to pay, as the player reads it
    SerializedReward reward;
    qint64 endTime = 0;

    QDateTime endDate() const { return QDateTime::fromSecsSinceEpoch(endTime); }
    bool operator==(const StatusThreshold &) const = default;
};

/// How far the player's purchases have come towards their bonuses.
struct PaymentBarStatus {
    Q_GADGET
    Q_PROPERTY(bool enabled MEMBER enabled)
    Q_PROPERTY(qint64 startTime MEMBER startTime)
    Q_PROPERTY(qint64 endTime MEMBER endTime)
    Q_PROPERTY(QString priceFormat MEMBER priceFormat)
    Q_PROPERTY(QList<PaymentBarReward> rewards MEMBER rewards)
    Q_PROPERTY(QList<StatusThreshold> thresholds MEMBER thresholds)
    Q_PROPERTY(QDateTime startDate READ startDate)
    Q_PROPERTY(QDateTime endDate READ endDate)
public:
    bool enabled = false;
    qint64 startTime = 0;
    qint64 endTime = 0;
    QString priceFormat; // with {{price}} and {{currency}}
    QList<PaymentBarReward> rewards;
    QList<StatusThreshold> thresholds;

    QDateTime startDate() const { return QDateTime::fromSecsSinceEpoch(startTime); }
    QDateTime endDate() const { return QDateTime::fromSecsSinceEpoch(endTime); }
    /// Negative after the end.
    std::chrono::seconds timeLeft(const QDateTime &serverTime) const
    {
        return std::chrono::seconds(endTime - serverTime.toSecsSinceEpoch());
    }
    bool operator==(const PaymentBarStatus &) const = default;
};

struct PurchaseError {
    Q_GADGET
    Q_PROPERTY(int code MEMBER code)
    Q_PROPERTY(QString message MEMBER message)
public:
    int code = 0;
    QString message;
    bool operator==(const PurchaseError &) const = default;
};

/// What the backend says to the receipt of a purchase.
struct ClosePurchaseResponse {
    Q_GADGET
    Q_PROPERTY(QList<PurchaseError> errors MEMBER errors)
    Q_PROPERTY(Json user MEMBER user)
    Q_PROPERTY(QString transactionId MEMBER transactionId)
    Q_PROPERTY(QList<SerializedReward> goods MEMBER goods)
    Q_PROPERTY(PaymentBarStatus paymentBar MEMBER paymentBar)
public:
    QList<PurchaseError> errors;
    Json user; // its "Wallet" isn't applied: the heartbeat that follows brings it
    QString transactionId; // the backend's
    QList<SerializedReward> goods;
    PaymentBarStatus paymentBar;
    bool operator==(const ClosePurchaseResponse &) const = default;
};
