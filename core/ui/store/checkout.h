#pragma once

#include "framework/payment/purchase.h"
#include "storeprice.h"

/// What a buy button sells: its price, and the purchase from the tap to its end.
class Checkout : public StorePrice
{
    Q_OBJECT
    QML_ELEMENT
    Q_PROPERTY(QString itemSlug MEMBER m_itemSlug NOTIFY itemSlugChanged)
    Q_PROPERTY(QString cartId MEMBER m_cartId NOTIFY cartIdChanged)
    /// The product that is bought, while the tier only tells its price.
    Q_PROPERTY(QString subscriptionId MEMBER m_subscriptionId NOTIFY subscriptionIdChanged)
    Q_PROPERTY(bool showSummary MEMBER m_showSummary NOTIFY showSummaryChanged)
    Q_PROPERTY(bool busy READ isBusy NOTIFY busyChanged)

public:
    using StorePrice::StorePrice;

    bool isBusy() const { return m_busy; }
    /// Also before the price is known: the store's sheet names it.
    Q_INVOKABLE void buy();

Q_SIGNALS:
    void itemSlugChanged();
    void cartIdChanged();
    void subscriptionIdChanged();
    void showSummaryChanged();
    void busyChanged();
    /// The goods are ready to be shown, or to fly; also when they come only after the purchase has ended as pending.
    void bought(const QVariantList &rewards);
    void finished(PurchaseOutcome::Value outcome);

private:
    static QCoro::Task<> run(App &app, QPointer<Checkout> self, PurchaseRequest request);
    void tellBought(App &app, const Purchase &purchase);

    QString m_itemSlug;
    QString m_cartId;
    QString m_subscriptionId;
    bool m_showSummary = true;
    bool m_busy = false;
};
