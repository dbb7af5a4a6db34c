#pragma once

#include "foundation/json.h"

#include <QCoroTask>
#include <QObject>

/// What the device's store sells. Some is used up and can be bought again, some is paid for again and again.
struct StoreProduct {
    Q_GADGET
    Q_PROPERTY(QString id MEMBER id)
    Q_PROPERTY(bool isSubscription MEMBER isSubscription)
    Q_PROPERTY(qint64 priceMicros MEMBER priceMicros)
    Q_PROPERTY(QString currency MEMBER currency)
    Q_PROPERTY(QString priceText MEMBER priceText)
    Q_PROPERTY(QString title MEMBER title)
    Q_PROPERTY(QString transactionId MEMBER transactionId)
    Q_PROPERTY(QString receipt MEMBER receipt)
public:
    QString id;
    bool isSubscription = false;
    qint64 priceMicros = 0; // millionths of the currency's unit
    QString currency;
    QString priceText; // as the player reads it
    QString title;
    QString transactionId; // set while a purchase waits for its confirmation
    QString receipt; // JSON that proves the purchase to the backend
    bool isMockBilling = false; // the store only pretends to charge

    double price() const { return double(priceMicros) / 1'000'000; }
    bool operator==(const StoreProduct &) const = default;
};

/// The device's store. A purchase is reported until it is confirmed, also after the next connectStore().
class IStore : public QObject
{
    Q_OBJECT
public:
    enum class Error { None, Unavailable, UnknownProduct };
    enum class Refusal { Cancelled, Declined };
    struct Definition {
        QString id;
        bool isSubscription = false;
    };

    virtual QCoro::Task<Error> connectStore(QList<Definition> products) = 0;
    /// Learns more products. Those that the store doesn't sell stay unknown.
    virtual QCoro::Task<Error> fetch(QList<Definition> products) = 0;
    virtual std::optional<StoreProduct> product(const QString &id) const = 0;
    /// Asks the player for the money. One of the signals tells how it ended, if it ends.
    /// A store that is only played knows no names: it shows the title and the goods of the backend's order.
    virtual void buy(const QString &id, const Json &order = {}) = 0;
    /// The backend knows of the purchase.
    virtual void confirm(const QString &transactionId) = 0;

Q_SIGNALS:
    void purchased(const StoreProduct &product);
    void purchaseFailed(const StoreProduct &product, IStore::Refusal reason);
    void disconnected();
};
