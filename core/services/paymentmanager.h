#pragma once

#include <QCoroTask>
#include <QObject>

/// The store of the device. What is sold there is known by its price tier: 299 is an offer for about 2.99.
class PaymentManager : public QObject
{
    Q_OBJECT
public:
    virtual bool isInitialized() const = 0;
    /// In the player's currency, as the store writes it. Empty when it doesn't answer.
    virtual QCoro::Task<QString> price(int tier) = 0;
    /// Charges the player for what the backend has put into the cart. True when that is paid.
    virtual QCoro::Task<bool> purchase(int tier, QString shoppingCartId) = 0;

Q_SIGNALS:
    void initialized();
};
