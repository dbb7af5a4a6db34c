#pragma once

#include "flashwinapi.h"
#include "framework/features/feature.h"

/// Locked games that the player opens with jokers: one for a day or a week, or all at once.
class FlashWin : public BaseEvent
{
    Q_OBJECT
    APP_SINGLETON(FlashWin)
    Q_PROPERTY(FlashWinState state MEMBER m_state NOTIFY updated)
    Q_PROPERTY(QStringList games READ games NOTIFY updated)
    Q_PROPERTY(Action *unlocking MEMBER m_unlocking CONSTANT)

public:
    explicit FlashWin(App &app);

    QStringList games() const { return m_state.availableSlots.keys(); }
    bool hasUnlocked(const QString &game) const;
    /// For a "day" or a "week", or with all others as a "bundle". The game starts when that worked.
    Q_INVOKABLE void unlock(const QString &game, const QString &period)
    {
        m_unlocking->run(&FlashWin::buy, this, game, period);
    }
    /// Offers the first game that is still locked.
    void openMainScene(const QStringList &) override;

protected:
    bool isEvent(const EventConfigResponseData &config) const override { return config.eventType == u"mega-flash-win"; }
    QCoro::Task<bool> activate() override { return load(m_state, {"flash-wins/event/get"}); }
    void deactivate() override;
    QList<Teaser> teasers() const override;

private:
    QCoro::Task<Outcome> buy(QString game, QString period);

    FlashWinState m_state;
    Action *const m_unlocking = newAction();
};
