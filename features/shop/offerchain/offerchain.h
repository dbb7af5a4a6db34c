#pragma once

#include "chaindata.h"
#include "framework/features/feature.h"

/// Free and paid steps that are taken one after the other, towards the prize of a bar. Several chains can run at once.
class OfferChain : public BaseFeature
{
    Q_OBJECT
    APP_SINGLETON(OfferChain)
    Q_PROPERTY(OfferChainState state MEMBER m_state NOTIFY updated)
    Q_PROPERTY(Action *collecting MEMBER m_collecting CONSTANT)

public:
    explicit OfferChain(App &app);

    /// With a chain's id; else the first that can be played.
    void openMainScene(const QStringList &parameters = {}) override;
    Q_INVOKABLE void openScene(int chainId) { m_opening->open(&OfferChain::loadAndOpen, this, chainId); }
    /// One tile stands for all chains: with several the player chooses.
    Q_INVOKABLE void openFromBar();
    /// A free step. The request names none, so nothing is sent unless it is still the open one.
    Q_INVOKABLE void collect(int chainId, int order)
    {
        m_collecting->run(&OfferChain::sendCollectRequest, this, chainId, order);
    }
    /// Where steps stand on a screen of 1280 x 720: the middle of each foot.
    Q_INVOKABLE QList<QPointF> places(bool small) const;

Q_SIGNALS:
    /// A step is done, and there are others.
    void collectUpdate(int chainId);
    /// The last step is done.
    void eventEmptyUpdate(int chainId);
    /// The bar is full: its prize comes before the steps move on.
    void onlyProgressBarUpdate(int chainId);

protected:
    QCoro::Task<bool> initialize() override;
    QList<Teaser> teasers() const override;
    bool hasUserNotification() const override { return m_state.waiting() > 0; }

private:
    QCoro::Task<bool> reload();
    QCoro::Task<Outcome> loadAndOpen(int chainId);
    QCoro::Task<Outcome> sendCollectRequest(int chainId, int order);
    QCoro::Task<> followPush(int chainId);
    QCoro::Task<> followPurchase();
    QCoro::Task<> showBarReward(OfferChainData before);
    /// With the chain as it was before the step.
    void finishStep(const OfferChainData &before);
    void followClock();
    void wake();

    OfferChainState m_state;
    QDateTime m_lastWake;
    Action *const m_collecting = newAction();
    Action *const m_opening = newAction();
};
