#pragma once

#include "boxdata.h"
#include "framework/features/feature.h"

/// Purchases fill a box; a full one opens to its rewards, and the next one fills.
class PaymentBox : public BaseFeature
{
    Q_OBJECT
    APP_SINGLETON(PaymentBox)
    Q_PROPERTY(PaymentBoxData data MEMBER m_data NOTIFY updated)
    Q_PROPERTY(Loading *loading MEMBER m_loading CONSTANT)
    Q_PROPERTY(Action *collecting MEMBER m_collecting CONSTANT)

public:
    explicit PaymentBox(App &app);

    void openMainScene(const QStringList &parameters = {}) override;
    Q_INVOKABLE void load() { m_loading->run(&PaymentBox::sendGetDataRequest, this); }
    /// Only a full one opens.
    Q_INVOKABLE void showOpenPaymentBoxLayer(const BoxData &box);
    /// For the scene that opens it.
    Q_INVOKABLE BoxData read(const QVariantMap &box) const;
    Q_INVOKABLE void collect(const BoxData &box) { m_collecting->run(&PaymentBox::sendCollectRequest, this, box); }
    Q_INVOKABLE void openShopInfoLayer();
    Q_INVOKABLE void openShop();

    void handleReward(QString &key, SerializedReward &reward) const override;

protected:
    QCoro::Task<bool> initialize() override;
    QList<Teaser> teasers() const override;
    QList<PlacedView> views() const override;
    bool hasUserNotification() const override;

private:
    QCoro::Task<bool> sendGetDataRequest();
    QCoro::Task<Outcome> sendCollectRequest(BoxData box);
    void parseMessage(const Json &payload);

    PaymentBoxData m_data;
    int m_lastProgress = 0; // that a message told, also while no box was active
    Loading *const m_loading = newLoading();
    Action *const m_collecting = newAction();
};
