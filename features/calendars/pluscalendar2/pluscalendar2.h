#pragma once

#include "features/status/boosters/boosters.h"
#include "seasoncalendar.h"

/// Seasons with a goal a day. Several can run at once; each is a SeasonCalendar, found by the slug of its event.
class PlusCalendar2 : public BaseEvent
{
    Q_OBJECT
    APP_SINGLETON(PlusCalendar2)
    /// All that the player collects or pays here: one thing at a time.
    Q_PROPERTY(Action *acting MEMBER m_acting CONSTANT)
    Q_PROPERTY(QDateTime dayEnd READ dayEnd NOTIFY updated)
    Q_PROPERTY(bool boosted READ isBoosted NOTIFY updated)
    /// The booster of the seasons, with the spins that are left.
    Q_PROPERTY(BoosterData booster READ booster NOTIFY updated)
    /// The season that the bar's tile shows and the shop's card sells. Never null.
    Q_PROPERTY(SeasonCalendar *latest READ latest NOTIFY updated)

public:
    explicit PlusCalendar2(App &app);

    /// Never null: one that doesn't exist has no data. Without a slug it is the latest.
    Q_INVOKABLE SeasonCalendar *calendar(const QString &slug) const;
    SeasonCalendar *latest() const;
    QDateTime dayEnd() const;
    BoosterData booster() const;
    bool isBoosted() const;

    /// The slug of a season, its theme, and which of its screens: "mainscene", "plusscene" or "overchargescene".
    void openMainScene(const QStringList &parameters) override;
    /// Any screen of a season, by the end of its address. One that is open isn't opened again.
    Q_INVOKABLE void show(const QString &scene, const QString &slug, QVariantMap parameter = {});
    /// Asks for the offer that belongs to the season.
    Q_INVOKABLE void triggerOffer(const QString &slug);

    Q_INVOKABLE void collectStage(const QString &slug, int number)
    {
        m_acting->run(&PlusCalendar2::takeStage, this, slug, number);
    }
    Q_INVOKABLE void collectAll(const QString &slug)
    {
        m_acting->run(&PlusCalendar2::takeAll, this, slug, Endpoint{"plus-calendar2/rewards/collect"},
                      QList<Json::Member>());
    }
    Q_INVOKABLE void unlockAndCollectAll(const QString &slug)
    {
        m_acting->run(&PlusCalendar2::buyAndTakeAll, this, slug);
    }
    Q_INVOKABLE void jokerFinish(const QString &slug, int number)
    {
        m_acting->run(&PlusCalendar2::buyStage, this, slug, number);
    }
    Q_INVOKABLE void collectChest(const QString &slug) { m_acting->run(&PlusCalendar2::takeChest, this, slug); }
    /// For jokers, at the season's own price; asks first.
    Q_INVOKABLE void buyBoosters(const QString &slug) { m_acting->run(&PlusCalendar2::buySeasonBooster, this, slug); }
    /// From the booster inventory.
    Q_INVOKABLE void buyBooster();
    /// Reads the season anew.
    Q_INVOKABLE void statusUpdate(const QString &slug)
    {
        const Unasked unasked;
        start(reload(slug));
    }
    Q_INVOKABLE void finishCollectAll(const QString &slug)
    {
        const Unasked unasked;
        start(reloadAfterCollectAll(slug));
    }

    /// A screen that sells or rewards has opened: no offer interrupts it.
    Q_INVOKABLE void blockOffers();
    Q_INVOKABLE void unblockOffers();
    Q_INVOKABLE void refreshPlayer();
    /// Closes all screens of the seasons.
    Q_INVOKABLE void closeEvent() { Q_EMIT closeEventRequest(); }
    /// The help was seen once: the next visit begins at today.
    Q_INVOKABLE bool isFirstVisit() const;
    Q_INVOKABLE void endFirstVisit();
    /// The store's tier for a price; iPhones know none above 9999.
    Q_INVOKABLE int tierOf(int mobileUsdPrice) const;
    Q_INVOKABLE bool sellsBoth(const PlusShopItem &complete) const;
    static int priceTier(int mobileUsdPrice, bool iPhone)
    {
        return iPhone ? std::min(mobileUsdPrice, 9999) : mobileUsdPrice;
    }

    void handleReward(QString &key, SerializedReward &reward) const override;
    RewardLook rewardLook(const SerializedReward &reward) const override;

Q_SIGNALS:
    void closeEventRequest();
    void childrenSceneOpened();
    void childrenSceneClosed();
    /// A tier is the player's now.
    void purchaseUpdate();
    void collectedAll();

protected:
    bool isEvent(const EventConfigResponseData &config) const override { return config.eventType == u"plus-calendar2"; }
    QCoro::Task<bool> activate() override;
    void deactivate() override;
    void started() override;
    void onHeartbeat(const Heartbeat &) override { watchDay(); }
    QList<Teaser> teasers() const override;
    QList<PlacedView> views() const override;

private:
    SeasonCalendar *newCalendar(const QString &slug);
    SeasonCalendar *find(const QString &slug) const;
    SeasonCalendar *findOrAdd(const QString &slug);
    QString offerOf(const QString &slug) const;
    void parseMessage(const Json &payload);
    void watchDay();

    QCoro::Task<bool> requestData(QString slug);
    QCoro::Task<> renew(QString slug);
    QCoro::Task<> reload(QString slug) { co_await requestData(slug); }
    QCoro::Task<> reloadAfterPurchase(QString slug);
    QCoro::Task<> reloadAfterCollectAll(QString slug);
    QCoro::Task<> greet(EventConfigResponseData config);
    QCoro::Task<Outcome> enter(QString slug, QString theme, QString scene);
    void presentGifts(const PlayersPlace &askedAt, const QString &scene, const QString &slug, const QVariant &response);
    QCoro::Task<Outcome> takeStage(QString slug, int number);
    QCoro::Task<Outcome> takeAll(QString slug, Endpoint endpoint, QList<Json::Member> fields);
    QCoro::Task<Outcome> buyAndTakeAll(QString slug);
    QCoro::Task<Outcome> buyStage(QString slug, int number);
    QCoro::Task<Outcome> takeChest(QString slug);
    QCoro::Task<Outcome> buySeasonBooster(QString slug);

    QList<SeasonCalendar *> m_calendars; // in the order in which they came
    SeasonCalendar *const m_none;
    QDate m_day; // of the data
    bool m_plusShown = false;
    Action *const m_entering = newAction();
    Action *const m_acting = newAction();
};
