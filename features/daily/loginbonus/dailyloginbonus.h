#pragma once

#include "framework/features/feature.h"
#include "loginchain.h"

/// Chips for seven days in a row. A missed day can be bought back with jokers, or the chain begins anew.
class DailyLoginBonus : public BaseFeature
{
    Q_OBJECT
    APP_SINGLETON(DailyLoginBonus)
    Q_PROPERTY(QList<BonusDay> days READ days NOTIFY updated)
    Q_PROPERTY(bool hasCollectableReward READ hasCollectableReward NOTIFY updated)
    Q_PROPERTY(bool dayMissed READ isDayMissed NOTIFY updated)
    Q_PROPERTY(QString unlockCosts READ unlockCosts NOTIFY updated)
    /// The backend has named a price for the missed day.
    Q_PROPERTY(bool canBuyBack READ canBuyBack NOTIFY updated)
    Q_PROPERTY(QString subtitleKey READ subtitleKey NOTIFY updated)
    /// Whatever the player decides: one thing at a time.
    Q_PROPERTY(Action *deciding MEMBER m_deciding CONSTANT)

public:
    explicit DailyLoginBonus(App &app);

    bool hasCollectableReward() const { return m_chain.hasCollectableReward(); }
    QDateTime nextCollect() const { return m_chain.nextLoginTimestamp; }
    std::chrono::seconds timeUntilNextCollect() const;
    void openMainScene(const QStringList &parameters = {}) override;

    QList<BonusDay> days() const { return m_chain.days(); }
    bool isDayMissed() const { return m_chain.dayMissed; }
    QString unlockCosts() const;
    bool canBuyBack() const { return m_chain.jokerUnlockCosts.has_value(); }
    QString subtitleKey() const;

    Q_INVOKABLE void layerOpened() { start(welcome()); }
    /// Without a day, the first that is collectable.
    Q_INVOKABLE void collect(int day = 0) { m_deciding->run(&DailyLoginBonus::collectDay, this, day); }
    Q_INVOKABLE void unlock() { m_deciding->run(&DailyLoginBonus::unlockDay, this); }
    Q_INVOKABLE void refuse() { m_deciding->run(&DailyLoginBonus::askToRefuse, this); }
    /// Nothing that waits is left behind: it is collected or asked about first, unless that has just failed.
    Q_INVOKABLE void leave();

Q_SIGNALS:
    void collected(const BonusDay &day);
    /// The missed day stays as it is.
    void unlockWithdrawn();

protected:
    QCoro::Task<bool> initialize() override;

private:
    QCoro::Task<Reply> request(Endpoint endpoint);
    QCoro::Task<bool> look();
    QCoro::Task<Outcome> book(Endpoint endpoint, std::function<bool()> isBooked);
    QCoro::Task<> greet();
    QCoro::Task<> welcome();
    QCoro::Task<Outcome> collectDay(int day);
    QCoro::Task<Outcome> unlockDay();
    QCoro::Task<Outcome> askToRefuse();

    LoginChain m_chain;
    bool m_known = false;
    bool m_hasFailed = false;
    Action *const m_deciding = newAction();
};
