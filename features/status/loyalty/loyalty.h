#pragma once

#include "framework/features/feature.h"
#include "loyaltystanding.h"

/// The player's status: points lead from gem to gem, and each gem brings more.
class Loyalty : public BaseFeature
{
    Q_OBJECT
    APP_SINGLETON(Loyalty)
    Q_PROPERTY(LoyaltyStanding standing READ standing NOTIFY updated)
    Q_PROPERTY(QList<LoyaltyBenefit> benefits READ benefits NOTIFY updated)
    /// What a purchase brings on top, "25%".
    Q_PROPERTY(QString shopBonus READ shopBonus NOTIFY updated)
    /// The levels from 1 to 8, once they are known. Special slots have no row among them.
    Q_PROPERTY(QList<LoyaltyColumn> columns READ columns NOTIFY updated)
    Q_PROPERTY(Loading *levels MEMBER m_levels CONSTANT)
    /// What is for sale now, the plain offer first.
    Q_PROPERTY(QList<LoyaltyOffer> offers READ offers NOTIFY updated)
    Q_PROPERTY(QList<SerializedReward> gift READ gift NOTIFY updated)
    Q_PROPERTY(Action *claiming MEMBER m_claiming CONSTANT)
    /// When the monthly points begin anew.
    Q_PROPERTY(QDateTime monthEnd READ monthEnd NOTIFY updated)

public:
    explicit Loyalty(App &app);

    LoyaltyStanding standing() const;
    QList<LoyaltyBenefit> benefits() const;
    QString shopBonus() const;
    QList<LoyaltyColumn> columns() const;
    QList<LoyaltyOffer> offers() const;
    const QList<SerializedReward> &gift() const { return m_layers.gift; }
    QDateTime monthEnd() const;

    Q_INVOKABLE void openMainScene(const QStringList &parameters = {}) override;
    void handleReward(QString &key, SerializedReward &) const override;

    /// For the feature's own screens.
    Q_INVOKABLE void beginVisit();
    /// The first one without a slug.
    Q_INVOKABLE LoyaltyOffer offerOf(const QString &slug, const QString &kind) const;
    Q_INVOKABLE void openOfferLayer(const QString &slug = {}, const QString &kind = {});
    Q_INVOKABLE void claimGift() { m_claiming->run(&Loyalty::claimSurprise, this); }
    /// The new level's benefits come with the next heartbeat.
    Q_INVOKABLE void refreshStatus();
    Q_INVOKABLE void reportMissingGift();

protected:
    QCoro::Task<bool> initialize() override;
    void started() override { showGift(); }
    QList<PlacedView> views() const override;

private:
    int level() const;
    void setLoyaltyData(const Json &heartbeat);
    void showGift();
    void forgetOffer(const QString &slug);
    QCoro::Task<bool> loadLevels();
    QCoro::Task<Outcome> claimSurprise();
    bool isGiftWaiting() const;

    LoyaltyResponseData m_status;
    LoyaltyOffer m_offer;
    LoyaltyLayers m_layers;
    bool m_soldUnnamed = false; // it may have been one of the offers
    QList<LoyaltyLevelDetails> m_table; // by level
    Loading *const m_levels = newLoading();
    Action *const m_claiming = newAction();
};
