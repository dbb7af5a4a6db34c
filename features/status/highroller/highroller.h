#pragma once

#include "foundation/oneatatime.h"
#include "framework/features/feature.h"
#include "highrollerapi.h"

/// The status of those with the most points, and what it opens: a lounge with games, a gift, offers and a duel.
class Highroller : public BaseFeature
{
    Q_OBJECT
    APP_SINGLETON(Highroller)
    Q_PROPERTY(bool isPlayerHighroller READ isPlayerHighroller NOTIFY updated)
    Q_PROPERTY(QDateTime until READ until NOTIFY updated)
    /// From 0 to 1.
    Q_PROPERTY(double progress READ progress NOTIFY updated)
    /// "2,400 / 3,000"; on its tiles never more than it takes.
    Q_PROPERTY(QString points READ pointsText NOTIFY updated)
    Q_PROPERTY(QString tilePoints READ tilePointsText NOTIFY updated)
    Q_PROPERTY(QString requiredPoints READ requiredText NOTIFY updated)
    /// Slugs of the games that are kept for them.
    Q_PROPERTY(QStringList games READ games NOTIFY gamesChanged)
    /// When the gift can be collected; invalid while nobody knows.
    Q_PROPERTY(QDateTime giftTime READ giftTime NOTIFY updated)
    Q_PROPERTY(Action *collecting MEMBER m_collecting CONSTANT)
    Q_PROPERTY(QList<HighrollerNativeOfferResponse> offers MEMBER m_offers NOTIFY updated)
    Q_PROPERTY(Loading *loadingOffers MEMBER m_loadingOffers CONSTANT)

public:
    explicit Highroller(App &app);

    bool isPlayerHighroller() const { return m_status.active; }
    QDateTime until() const;
    double progress() const;
    QString pointsText() const;
    QString tilePointsText() const;
    QString requiredText() const;
    QStringList games() const;
    QDateTime giftTime() const { return m_gift.collectableAt; }

    /// To the lounge, or to what it takes to get there.
    Q_INVOKABLE void openMainScene(const QStringList &parameters = {}) override;
    Q_INVOKABLE void openInfoLayer();
    Q_INVOKABLE void openOfferSelection();
    Q_INVOKABLE void openHighrollerDuel();
    Q_INVOKABLE void collectGift() { m_collecting->run(&Highroller::collect, this); }
    /// For the feature's own screens.
    Q_INVOKABLE void loadOffers() { m_loadingOffers->run(&Highroller::fetchOffers, this); }
    Q_INVOKABLE void openOffer(const HighrollerNativeOfferResponse &offer);
    Q_INVOKABLE void reloadApp();
    /// The status has ended, and the player learns of it now.
    Q_INVOKABLE bool hearOfEnd();
    Q_INVOKABLE void reportMissingReward();

Q_SIGNALS:
    void gamesChanged();

protected:
    QCoro::Task<bool> initialize() override;
    void onHeartbeat(const Heartbeat &heartbeat) override;
    void started() override;
    QList<Teaser> teasers() const override;
    QList<PlacedView> views() const override;
    bool hasUserNotification() const override { return isPlayerHighroller() && m_gift.isCollectable(now()); }

private:
    const HighrollerStatus &status() const;
    void welcome();
    bool hasEnded() const;
    void countGain(int gain);
    QCoro::Task<bool> fetchOffers();
    QCoro::Task<bool> fetchGift();
    QCoro::Task<> renewGift();
    QCoro::Task<Outcome> collect();

    HighrollerStatus m_status;
    bool m_first = true; // no heartbeat has told of the status yet
    int m_countedPoints = 0;
    GiftInfo m_gift;
    OneAtATime m_renewing{"highroller"}; // heartbeats may follow each other quickly
    QList<HighrollerNativeOfferResponse> m_offers; // one a tile, once they are known
    Loading *const m_loadingOffers = newLoading();
    Action *const m_collecting = newAction();
};
