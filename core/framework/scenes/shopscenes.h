#pragma once

#include "app/app.h"
#include "foundation/json.h"

#include <QSet>
#include <QVariant>

class BaseFeature;

/// The way to the shop, and what it shows after something was bought.
class ShopScenes : public QObject
{
    Q_OBJECT
public:
    explicit ShopScenes(App &app) : m_app(app) { }

    /// Null in a client without one.
    const BaseFeature *shop() const;
    /// There is one, and the player has reached it.
    bool isOpen() const;

    /// At a section: "chips", "joker", "spins" or "hotdeals"; else where it begins.
    void showShop(const QString &section = {}) const;
    /// For who can't pay for something: closing the shop brings back the screen that sells it.
    void showShopInBetween(const QString &section) const;
    /// What the purchase has brought, from the backend's last answer to it. The note is the key of a line below "Thank
    /// you!". A transaction is told once, however often the store reports it.
    void showShopPurchaseResult(const Json &response, const QString &note = {}, const QString &transaction = {});
    /// For a player who isn't signed in now, and reads it at his next start.
    void keepPurchaseResult(const QString &player, const Json &response, const QString &note = {},
                            const QString &transaction = {}) const;
    /// It was told in another way.
    void forgetPurchaseResult(const QString &transaction) const;
    bool isPurchaseResultOpen() const;
    /// What the player hasn't closed before the last run ended comes again.
    void showUnreadPurchaseResults();
    void showPaymentBarBonusReward(const QVariantList &rewards, bool inTurn = false) const;

Q_SIGNALS:
    void purchasedLayerDisplayed();
    void subscriptionPurchasedLayerDisplayed();
    /// The player has closed the thanks for a purchase, of goods or of a subscription.
    void purchaseResultRead();

private:
    void forgetWhenRead(const QString &address);
    bool showInTurn(const QString &address, const QVariantMap &parameter = {}) const;

    App &m_app;
    QSet<QString> m_told; // transactions
};
