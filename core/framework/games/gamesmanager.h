#pragma once

#include "app/app.h"
#include "playsession.h"

class PlayersPlace;

/// The slot games of the backend, what the player played and likes, and the round that is running.
class GamesManager : public QObject
{
    Q_OBJECT
    APP_SINGLETON(GamesManager)
    /// The game that the player tapped and the backend hasn't opened yet; empty otherwise.
    Q_PROPERTY(QString startingGame READ startingGame NOTIFY startingGameChanged)

public:
    explicit GamesManager(App &app);

    /// The way into a game, from wherever it is started. Asks for a bet where there is a choice. One start at a time:
    /// others are ignored meanwhile, and so is an unknown game. The parameter may name the "category" that the game was
    /// tapped in, and in "event" the feature that started it.
    Q_INVOKABLE void playGame(const QString &slug, const QVariantMap &parameter = {});
    void playLastGame(const QVariantMap &parameter = {});
    QString startingGame() const { return m_startingGame; }
    /// None when the backend refuses or can't be reached. An answer that its scope doesn't live to see is for whoever
    /// asks again.
    QCoro::Task<std::optional<PlaySession>> createGameSession(Scope &scope, QString slug, qint64 bet);

    /// Throws when there is no list: without games nothing can start.
    QCoro::Task<> load();
    void setGames(QList<Game> games);
    const QList<Game> &games() const { return m_games; }
    /// Null when there is no such game.
    const Game *game(const QString &slug) const;
    const Game *gameById(const QString &id) const;
    /// Address of its wide picture.
    Q_INVOKABLE QString artwork(const QString &slug) const { return Game::artOf(slug, Game::Art::Artwork); }

    void setJackpotAmount(const QString &jackpotSlug, qint64 amount);
    void setJackpots(const QString &gameSlug, const QList<Jackpot> &jackpots);
    /// Spins that jokers bought for a game.
    void setJokerJackpot(const JackpotJoker &joker);
    /// Spins from the store. What sells them is known from the play session only, and stays.
    void setJumboJackpot(const JackpotJumbo &jumbo);
    void setRtp(const QString &gameSlug, int rtp);

    /// Of the round that is running; 0 before the first.
    qint64 betSize() const { return m_betSize; }
    void setBetSize(qint64 bet);
    /// What the player chose or played with last in this game, or else in any, also before this start; 0 when there
    /// is none.
    qint64 lastBet(const QString &game) const;
    void rememberBet(const QString &game, qint64 bet);
    void gameWinReceived(qint64 win) { Q_EMIT gameRoundWinReceived(win); }

    /// Slugs, the last one first.
    QStringList playedGamesHistory() const;
    void addToPlayedHistory(const QString &slug);
    /// The one to go on with; null when there are no games at all.
    const Game *lastPlayedGame() const;
    QStringList localFavorites() const;

Q_SIGNALS:
    void gamesChanged();
    void startingGameChanged();
    void startFailed(const QString &slug);
    void gameSessionCreated(const PlaySession &session);
    void jackpotChanged(const QString &gameSlug, const QString &jackpotSlug);
    void gameRoundBetReceived(qint64 bet);
    void gameRoundWinReceived(qint64 win);

private:
    using SessionAnswer = std::optional<PlaySession>;

    QCoro::Task<std::optional<QList<Game>>> fetchGames();
    QCoro::Task<> renameGames();
    QCoro::Task<> openGame(QString slug, QVariantMap parameter);
    QCoro::Task<SessionAnswer> firstSession(QString slug, PlayersPlace place);
    bool startsDirectly(const Game &game) const;
    void setStartingGame(const QString &slug);
    QCoro::Task<> requestSession(QString request, QString gameId, qint64 bet);
    Game *find(const QString &slug);
    void changeJackpot(const QString &slug, QStringView type, const std::function<void(Jackpot &)> &change);
    QStringList existing(const QStringList &slugs) const;

    App &m_app;
    QList<Game> m_games;
    QHash<QString, qsizetype> m_bySlug;
    bool m_renaming = false;
    qint64 m_betSize = 0;
    QString m_startingGame;
    QHash<QString, QList<Later<SessionAnswer>>> m_sessionRequests; // with everyone who waits for one
};
