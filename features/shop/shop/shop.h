#pragma once

#include "framework/features/feature.h"
#include "paymentprogress.h"
#include "shopsales.h"

#include <QDeadlineTimer>

/// Owns the catalogue and the running sales, and collects what the shop gives away.
class Shop : public BaseFeature
{
    Q_OBJECT
    APP_SINGLETON(Shop)
    Q_PROPERTY(Loading *loading MEMBER m_loading CONSTANT)
    Q_PROPERTY(PaymentProgress paymentBar READ paymentBar NOTIFY updated)
    /// The running sales and the price drop, among which the shop's button takes turns.
    Q_PROPERTY(QList<ShopSale> news READ news NOTIFY updated)
    Q_PROPERTY(bool canRedeemCoupon READ canRedeemCoupon NOTIFY updated)
    Q_PROPERTY(Action *collectingGift MEMBER m_collectingGift CONSTANT)
    Q_PROPERTY(Action *collectingBonus MEMBER m_collectingBonus CONSTANT)
    Q_PROPERTY(Action *redeeming MEMBER m_redeeming CONSTANT)

public:
    explicit Shop(App &app);

    /// None until the first has come.
    const std::optional<ShopInitDataResponse> &data() const { return m_data; }
    void loadShopData();
    const ShopSales &sales() const { return m_sales; }
    ShopSales news() const;
    PaymentProgress paymentBar() const { return m_data ? progressOf(m_data->paymentBar) : PaymentProgress(); }
    bool canRedeemCoupon() const;

    /// With a section's word, or with "coupon" and a code.
    void openMainScene(const QStringList &parameters = {}) override;
    Q_INVOKABLE void openShop(ShopCategory::Value section = ShopCategory::None, bool inBetween = false);
    Q_INVOKABLE void openCouponScene(const QString &code = {});
    /// Shows what the payment bar has brought, unless it is being collected already: at once, or in its turn.
    Q_INVOKABLE void showBonus(bool inTurn = false);

    Q_INVOKABLE void collectGift(const QString &itemSlug)
    {
        m_collectingGift->run(&Shop::sendCollectBonus, this, itemSlug);
    }
    Q_INVOKABLE void collectBonus(const QVariant &rewards);
    Q_INVOKABLE void redeem(const QString &code);
    Q_INVOKABLE void triggerOffer(const QString &slug);

    Q_INVOKABLE PurchaseSummary summaryOf(const QVariantMap &purchaseResponse) const;
    /// "250K Chips", "1 joker"
    Q_INVOKABLE QString describe(const SerializedReward &reward) const;

    /// A picture that the backend didn't have isn't asked for again in this run.
    Q_INVOKABLE void noteMissing(const QString &picture) { m_missingPictures += picture; }
    Q_INVOKABLE QString firstPicture(const QStringList &pictures) const;

Q_SIGNALS:
    /// A catalogue has come. It is current when nothing was collected from the payment bar since it was asked for.
    void shopDataLoaded(bool isCurrent);
    /// Something was bought, or the prices have changed: the catalogue is being asked for again.
    void reloading();
    /// Tells the open shop to turn to a section.
    void sectionWanted(ShopCategory::Value section);
    void spinsCollected(const QString &itemSlug, int count);
    void couponRedeemed(const QVariantList &goods);
    void couponRefused(const QString &textKey);

protected:
    QCoro::Task<bool> initialize() override;
    void onHeartbeat(const Heartbeat &heartbeat) override;
    QList<PlacedView> views() const override;

private:
    void reload();
    QCoro::Task<bool> fetchCatalogue();
    void followSales();
    void showBonusOutside();
    QCoro::Task<Outcome> sendCollectBonus(QString itemSlug);
    QCoro::Task<Outcome> collectBarRewards(QVariantList rewards);
    QCoro::Task<Outcome> sendCoupon(QString code);

    std::optional<ShopInitDataResponse> m_data;
    int m_asked = 0; // catalogues, counted
    int m_taken = 0;
    int m_askedWhileCollecting = 0;
    QDeadlineTimer m_thanked; // runs for a moment after the player has read the thanks for a purchase
    Heartbeat m_heartbeat;
    ShopSales m_sales;
    bool m_hasDiscount = false;
    QSet<QString> m_missingPictures;
    Loading *const m_loading = newLoading();
    Action *const m_collectingGift = newAction();
    Action *const m_collectingBonus = newAction();
    Action *const m_redeeming = newAction();
};
