#pragma once

#include "bonuscalendardata.h"
#include "framework/features/feature.h"
#include "themes/bonustheme.h"

/// A street with a door for each day. Slot play earns the season's own currency, which opens them.
///
/// Beside it runs a factory of trophies (BonusFactory) and a raffle (BonusRaffle). Each season has its own world: the
/// addresses of its screens and pictures begin with its name.
class DailyBonusCalendar : public BaseEvent
{
    Q_OBJECT
    APP_SINGLETON(DailyBonusCalendar)
    Q_PROPERTY(BonusTheme theme READ theme NOTIFY updated)
    Q_PROPERTY(QList<BonusDoor> doors READ doors NOTIFY updated)
    Q_PROPERTY(int firstRow READ firstRow NOTIFY updated)
    Q_PROPERTY(QString currency READ currency NOTIFY updated)
    Q_PROPERTY(double balance READ balance NOTIFY updated)
    Q_PROPERTY(double levelProgress READ levelProgress NOTIFY updated)
    Q_PROPERTY(QDateTime end READ end NOTIFY updated)
    Q_PROPERTY(bool plusBought READ isPlusBought NOTIFY updated)
    Q_PROPERTY(bool plusOffered READ isPlusOffered NOTIFY updated)
    Q_PROPERTY(QList<PassBox> passes READ passes NOTIFY updated)
    Q_PROPERTY(QList<BonusPack> packs READ packs NOTIFY updated)
    Q_PROPERTY(QList<BonusBooster> boosters READ boosters NOTIFY updated)
    /// The day whose popup is open: its door holds still meanwhile. -1: none.
    Q_PROPERTY(int heldDay MEMBER m_heldDay NOTIFY heldDayChanged)
    Q_PROPERTY(Action *opening MEMBER m_opening CONSTANT)
    Q_PROPERTY(Action *collecting MEMBER m_collecting CONSTANT)
    Q_PROPERTY(Action *trading MEMBER m_trading CONSTANT)

public:
    explicit DailyBonusCalendar(App &app);

    /// False until the first answer.
    bool isLoaded() const { return m_data.has_value(); }
    const BonusCalendarData &data() const;
    QString variant() const { return m_variant; }
    QString titleKey() const override;
    const BonusTheme &theme() const { return BonusTheme::of(m_variant); }
    QList<BonusDoor> doors() const { return data().calendar.rewards; }
    int firstRow() const { return data().calendar.firstRow(); }
    QString currency() const;
    double balance() const { return double(data().collectables.amount); }
    double levelProgress() const { return data().collectables.levelProgress; }
    QDateTime end() const { return data().calendar.end; }
    bool isPlusBought() const { return data().plus.bought; }
    bool isPlusOffered() const { return !isPlusBought() && !data().plus.shopItems.isEmpty(); }
    QList<PassBox> passes() const;
    QList<BonusPack> packs() const { return data().jokerExchange; }
    QList<BonusBooster> boosters() const { return data().boosters.first(qMin<qsizetype>(1, data().boosters.size())); }

    /// For what the player buys in its factory.
    /// Sends a request that is answered with the whole calendar, and takes that over. When the answer was lost,
    /// isDone() reads in the calendar whether it was booked.
    QCoro::Task<Outcome> book(Endpoint endpoint, QList<Json::Member> fields, std::function<bool()> isDone);
    Q_INVOKABLE void reload() { start(requestInitData()); }
    QCoro::Task<bool> requestInitData();
    /// An upgrade was bought: the backend tells only its new state. The balance may be newer than the request.
    void takeTalent(const QString &name, const Json &state, qint64 cost, int balanceBefore);
    /// Grows with each balance of the currency that the backend tells.
    int balanceRevision() const { return m_balanceRevision; }

    void openMainScene(const QStringList &parameters = {}) override;
    Q_INVOKABLE void showCalendar(bool currentDay = false);
    Q_INVOKABLE void showHelpLayer(int page = 0);
    Q_INVOKABLE void showPlusLayer();
    Q_INVOKABLE void showBuyDayConfirm(int day, bool showRewardInstantly = false);
    Q_INVOKABLE void showLockedDayInfo(int day);
    Q_INVOKABLE void showTalentUpgrades(BonusCalendar::TalentType type);
    Q_INVOKABLE void showBuyTalentConfirm(const QString &name);
    Q_INVOKABLE void showBuyTicketConfirm(const QString &slug);
    Q_INVOKABLE void showCurrencyBailout();
    Q_INVOKABLE void showCurrencyShop();
    Q_INVOKABLE void tryShowLastWeekReminder();

    /// For the feature's own screens.
    Q_INVOKABLE BonusDoor door(int day) const;
    Q_INVOKABLE int rowOf(int day) const;
    Q_INVOKABLE bool canOpen(int day) const;
    Q_INVOKABLE void buyDay(int day) { m_opening->run(&DailyBonusCalendar::openDoor, this, day); }
    /// The player has left before he saw what stood behind a door of his.
    Q_INVOKABLE void tellOfDay(int day);
    Q_INVOKABLE void collectDay(int day) { Q_EMIT dayCollected(day); }
    Q_INVOKABLE void tapReward(int day);
    /// When a coming door opens; empty for one that was left out.
    Q_INVOKABLE QString opensAt(int day) const;
    Q_INVOKABLE void buyPack(int joker) { m_trading->run(&DailyBonusCalendar::exchangeJokers, this, joker, false); }
    Q_INVOKABLE void buyBooster(int jokers) { m_trading->run(&DailyBonusCalendar::exchangeJokers, this, jokers, true); }
    Q_INVOKABLE void holdOffers();
    Q_INVOKABLE void releaseOffers();
    Q_INVOKABLE bool isLastWeek() const;

    void beginVisit();
    void endVisit();

    void handleReward(QString &key, SerializedReward &reward) const override;
    RewardLook rewardLook(const SerializedReward &reward) const override;

Q_SIGNALS:
    /// The backend has opened the door, and its reward is booked.
    void dayPurchased(int day);
    /// The player takes the reward of an opened door.
    void dayCollected(int day);
    void jokerBailout();
    void heldDayChanged();
    void visitBegan();
    /// The calendar has closed: the moment to show a prize that waits to be claimed.
    void visitEnded();

protected:
    bool isEvent(const EventConfigResponseData &config) const override
    {
        return config.eventType == u"daily-bonus-calendar2";
    }
    QCoro::Task<bool> activate() override;
    void deactivate() override;
    /// He looks at what a door has brought.
    bool isHeld() const override;
    void onHeartbeat(const Heartbeat &) override;
    QList<Teaser> teasers() const override;
    QList<PlacedView> views() const override;
    /// Today's door can be opened.
    bool hasUserNotification() const override;

private:
    QCoro::Task<Answer<Json>> askForCalendar(Endpoint endpoint, QList<Json::Member> fields = {});
    void setData(BonusCalendarData data);
    void setCollectables(const BonusCollectables &collectables);
    void parseMessage(const Json &payload);
    void onPayment();
    void offerPlusByItself();
    bool showPopup(const QString &sceneName, const QVariantMap &parameter = {});
    QCoro::Task<Outcome> openDoor(int day);
    QCoro::Task<Outcome> openPlusReward(int day);
    QCoro::Task<Outcome> exchangeJokers(int cost, bool booster);

    QString m_variant;
    std::optional<BonusCalendarData> m_data;
    bool m_forcePlusLayer = false;
    bool m_showPlusOfferTeaser = true;
    bool m_plusLayerAutoStarted = false;
    int m_balanceRevision = 0;
    int m_heldDay = -1;
    qint64 m_hour = 0; // in which the calendar was last taken over
    int m_visits = 0;
    Action *const m_opening = newAction();
    Action *const m_collecting = newAction();
    Action *const m_trading = newAction();
};
