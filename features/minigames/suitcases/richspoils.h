#pragma once

#include "framework/features/feature.h"
#include "richspoilsdata.h"

/// Slot play drops suitcases. With all of them collected the player keeps one, opens the others round by round, and
/// takes or rejects what a banker offers for it.
class RichSpoils : public BaseEvent
{
    Q_OBJECT
    APP_SINGLETON(RichSpoils)
    Q_PROPERTY(RichSpoilsData data MEMBER m_data NOTIFY updated)
    /// Locking, picking, and the answer to an offer: one at a time.
    Q_PROPERTY(Action *moving MEMBER m_moving CONSTANT)
    Q_PROPERTY(Action *opening MEMBER m_opening CONSTANT)
    Q_PROPERTY(Action *claiming MEMBER m_claiming CONSTANT)
    Q_PROPERTY(Action *renewing MEMBER m_renewing CONSTANT)

public:
    explicit RichSpoils(App &app);

    const RichSpoilsData &data() const { return m_data; }

    Q_INVOKABLE void openGameScene() { m_opening->open(&RichSpoils::openGame, this); }
    Q_INVOKABLE void openInfoScene();
    Q_INVOKABLE void playLastGame();

    Q_INVOKABLE void setLocked(int index) { m_moving->run(&RichSpoils::move, this, "cashcase/setLocked", index); }
    Q_INVOKABLE void setPicked(int index) { m_moving->run(&RichSpoils::move, this, "cashcase/setPicked", index); }
    Q_INVOKABLE void takeOffer() { m_moving->run(&RichSpoils::move, this, "cashcase/takeOffer", -1); }
    Q_INVOKABLE void rejectOffer() { m_moving->run(&RichSpoils::move, this, "cashcase/rejectOffer", -1); }
    Q_INVOKABLE void claim() { m_claiming->run(&RichSpoils::sendClaim, this); }
    /// Asks how the game stands.
    Q_INVOKABLE void renew() { m_renewing->run(&RichSpoils::sendUserInit, this); }

    /// The suitcases from 0, in an order that is another one each time.
    Q_INVOKABLE static QList<int> shuffled(int count);
    /// The banker has a new one for each offer, and keeps it when the player leaves and comes back.
    Q_INVOKABLE QString nickname() const;
    /// The banner for the suitcase that has just come.
    Q_INVOKABLE void tellOfSuitcase();

protected:
    bool isEvent(const EventConfigResponseData &config) const override { return config.eventType == u"CASHCASE"; }
    QCoro::Task<bool> activate() override;
    bool isHeld() const override;
    QList<Teaser> teasers() const override;
    bool hasUserNotification() const override { return m_data.isComplete(); }

private:
    QCoro::Task<Outcome> openGame();
    QCoro::Task<bool> loadGame();
    QCoro::Task<Outcome> sendUserInit() { co_return co_await loadGame(); }
    QCoro::Task<Outcome> move(const char *path, int index);
    QCoro::Task<Outcome> sendClaim();

    RichSpoilsData m_data;
    Action *const m_moving = newAction();
    Action *const m_opening = newAction();
    Action *const m_claiming = newAction();
    Action *const m_renewing = newAction();
};
