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
    Q_PROPERTY(QStringList lockedGames READ lockedGames NOTIFY updated)
    Q_PROPERTY(Action *unlocking MEMBER m_unlocking CONSTANT)
    Q_PROPERTY(Loading *prices MEMBER m_prices CONSTANT)

public:
    explicit FlashWin(App &app);

    /// The games that the player's level opens: nobody buys what stays locked.
    QStringList games() const;
    /// The games that he hasn't unlocked yet.
    QStringList lockedGames() const;
    bool hasUnlocked(const QString &game) const;
    /// For a "day" or a "week", or with all others as a "bundle". The game starts when that worked.
    Q_INVOKABLE void unlock(const QString &game, const QString &period)
    {
        m_unlocking->run(&FlashWin::buy, this, game, period);
    }
    /// For an offer: the event's data may not have come yet, nor the answer to a purchase.
    Q_INVOKABLE void fetchPrices() { m_prices->run(&FlashWin::loadPrices, this); }
    /// Offers the first game that is still locked, or else leads to all of them.
    void openMainScene(const QStringList &) override;

protected:
    bool isEvent(const EventConfigResponseData &config) const override { return config.eventType == u"mega-flash-win"; }
    QCoro::Task<bool> activate() override;
    QList<Teaser> teasers() const override;

private:
    bool isLocked(const Game &game) const;
    QCoro::Task<bool> loadState();
    QCoro::Task<> askAgain();
    QCoro::Task<bool> loadPrices();
    QCoro::Task<Outcome> buy(QString game, QString period);

    FlashWinState m_state;
    Action *const m_unlocking = newAction();
    Loading *const m_prices = newLoading();
};
