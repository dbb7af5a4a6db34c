#pragma once

#include "features/social/clubs/clubs.h"
#include "ui/motion/numberticker.h"

/// The club's own pot: who gets what of it, and the last one that was won.
class ClubJackpots : public QObject
{
    Q_OBJECT
    APP_SINGLETON(ClubJackpots)
    Q_PROPERTY(bool exists READ exists NOTIFY changed)
    Q_PROPERTY(ClubJackpot jackpot READ jackpot NOTIFY changed)
    /// For a ChipCounter.
    Q_PROPERTY(qint64 amount READ amount NOTIFY changed)
    /// Who has won it, while the player hasn't collected his share.
    Q_PROPERTY(QString winner READ winner NOTIFY changed)
    Q_PROPERTY(QString ownShare READ ownShare NOTIFY changed)
    Q_PROPERTY(QString gameTitle READ gameTitle NOTIFY changed)
    /// Nobody can win it until then.
    Q_PROPERTY(bool blocked READ isBlocked NOTIFY changed)
    Q_PROPERTY(ClubJackpot last MEMBER m_last NOTIFY lastChanged)
    Q_PROPERTY(Loading *history MEMBER m_history CONSTANT)
    Q_PROPERTY(Action *collecting MEMBER m_collecting CONSTANT)

public:
    explicit ClubJackpots(App &app);

    const ClubJackpot &jackpot() const { return m_clubs.jackpot(); }
    bool exists() const { return jackpot().exists(); }
    qint64 amount() const { return jackpot().amount; }
    QString winner() const { return jackpot().openWin.winner; }
    QString ownShare() const;
    QString gameTitle() const;
    bool isBlocked() const { return jackpot().blockedUntil > m_clubs.serverTime(); }

    /// Lets it run up to what the player gets.
    Q_INVOKABLE void countWin(NumberTicker *counter) const { counter->run(0, chipsIn(jackpot().openWin.rewards)); }
    /// When there is room for it, the player can collect his share.
    void tellOfWin() const;
    Q_INVOKABLE void playJackpot() const;
    Q_INVOKABLE void loadLast() { m_history->run(&ClubJackpots::loadHistory, this); }
    Q_INVOKABLE void collect() { m_collecting->run(&ClubJackpots::collectWin, this); }

Q_SIGNALS:
    void changed();
    void lastChanged();

private:
    void dropOldWins() const;
    QCoro::Task<bool> loadHistory();
    QCoro::Task<Outcome> collectWin();

    App &m_app;
    Clubs &m_clubs;
    ClubJackpot m_last;
    Loading *const m_history;
    Action *const m_collecting;
};
