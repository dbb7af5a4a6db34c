#pragma once

#include "framework/features/feature.h"
#include "penthousedata.h"

/// A lift beside the slot. It rises one floor for each target that is won in time, and the player collects or plays on.
class PenthouseParty : public BaseEvent
{
    Q_OBJECT
    APP_SINGLETON(PenthouseParty)
    Q_PROPERTY(Loading *loading MEMBER m_loading CONSTANT)
    /// To collect or to play on: only one of them, until it is answered.
    Q_PROPERTY(Action *choosing MEMBER m_choosing CONSTANT)

public:
    explicit PenthouseParty(App &app);

    /// The first data of a panel that has opened: it shows nothing before they come.
    Q_INVOKABLE void sendInitRequest() { m_loading->replace(&PenthouseParty::fetch, this); }
    Q_INVOKABLE void sendProceedRequest() { m_choosing->run(&PenthouseParty::proceed, this); }
    Q_INVOKABLE void sendCollectRequest() { m_choosing->run(&PenthouseParty::collect, this); }

    /// Explains the game.
    Q_INVOKABLE void openInfo();
    /// Beside the game that is played, or beside the last one.
    Q_INVOKABLE void openPanel();
    /// A tile explains the game in the lobby. It opens it beside a slot, and for a floor that is won.
    Q_INVOKABLE void openFromTile();
    Q_INVOKABLE PenthouseData demonstration(int step) const { return PenthouseData::demonstration(step); }

Q_SIGNALS:
    /// One thing after the other, where updated() tells only of the last.
    void happened(const PenthouseData &data);

protected:
    bool isEvent(const EventConfigResponseData &config) const override
    {
        return config.eventType == u"penthouse-party";
    }
    /// A floor that is won waits for the player's choice.
    bool hasUserNotification() const override { return m_data.isWon(); }
    bool isHeld() const override { return m_data.isWon(); }
    QCoro::Task<bool> activate() override;
    QList<Teaser> teasers() const override;

private:
    void hear(const Json &payload);
    void take(PenthouseNews::ModifiedBy news, const PenthouseData &told);
    QCoro::Task<bool> look(PenthouseData &floor);
    QCoro::Task<bool> fetch();
    QCoro::Task<bool> lookForChoice();
    QCoro::Task<Outcome> choose(const char *path, PenthouseNews::ModifiedBy news);
    QCoro::Task<Outcome> proceed();
    QCoro::Task<Outcome> collect();

    PenthouseData m_data;
    PenthouseData m_told; // by the last answer to a choice
    int m_chosen = 0; // when he last did
    Loading *const m_loading = newLoading();
    Action *const m_choosing = newAction();
};
