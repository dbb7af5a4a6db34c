#pragma once

#include "app/app.h"
#include "game.h"

/// The slot games of the backend, what the player played and likes, and the round that is running.
class GamesManager : public QObject
{
    Q_OBJECT
    APP_SINGLETON(GamesManager)

public:
    explicit GamesManager(App &app);

    /// Throws when there is no list: without games nothing can start.
    QCoro::Task<> load();
    void setGames(QList<Game> games);
    const QList<Game> &games() const { return m_games; }
    /// Null when there is no such game.
    const Game *game(const QString &slug) const;
    const Game *gameById(const QString &id) const;

    void setJackpotAmount(const QString &jackpotSlug, qint64 amount);
    void setJackpots(const QString &gameSlug, const QList<Jackpot> &jackpots);
    /// Spins that jokers bought for a game.
    void setJokerJackpot(const JackpotJoker &joker);
    void setRtp(const QString &gameSlug, int rtp);

    /// Of the round that is running; 0 before the first.
    qint64 betSize() const { return m_betSize; }
    void setBetSize(qint64 bet);
    void gameWinReceived(qint64 win) { Q_EMIT gameRoundWinReceived(win); }

    /// Slugs, the last one first.
    QStringList playedGamesHistory() const;
    void addToPlayedHistory(const QString &slug);
    /// The one to go on with; null when there are no games at all.
    const Game *lastPlayedGame() const;
    QStringList localFavorites() const;

Q_SIGNALS:
    void gamesChanged();
    void jackpotChanged(const QString &gameSlug, const QString &jackpotSlug);
    void gameRoundBetReceived(qint64 bet);
    void gameRoundWinReceived(qint64 win);

private:
    Game *find(const QString &slug);
    QStringList existing(const QStringList &slugs) const;

    App &m_app;
    QList<Game> m_games;
    QHash<QString, qsizetype> m_bySlug;
    qint64 m_betSize = 0;
};
