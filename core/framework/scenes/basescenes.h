#pragma once

#include "app/app.h"

#include <QPointer>
#include <QVariantMap>

class Scene;

/// The lobby and the game that is played, and the way between them.
///
/// Every start of a game is one task. Going home or starting another game ends it, and with it all that would still
/// come of it: answers, pages and timers.
class BaseScenes : public QObject
{
    Q_OBJECT
    APP_SINGLETON(BaseScenes)
    Q_PROPERTY(BaseScenes::State state READ state NOTIFY changed)
    /// The game on the way or on the screen. It stays until its art has made room for the lobby.
    Q_PROPERTY(QString game READ game NOTIFY changed)
    /// The game's art lies over the screen.
    Q_PROPERTY(bool covered READ isCovered NOTIFY changed)
    /// The game is there already, but not to be seen: its page draws while the cover still comes in.
    Q_PROPERTY(bool ahead READ isAhead NOTIFY changed)
    /// The page can't be shown: the player may try again or go home.
    Q_PROPERTY(bool failed READ hasFailed NOTIFY changed)
    /// The page has ended by itself, and the game is opened anew.
    Q_PROPERTY(bool interrupted READ isInterrupted NOTIFY changed)
    /// In milliseconds: the art comes over the lobby, the bars come or go around the page, the art makes room for the
    /// lobby.
    Q_PROPERTY(int coverTime MEMBER coverTime CONSTANT)
    Q_PROPERTY(int barTime MEMBER barTime CONSTANT)
    Q_PROPERTY(int uncoverTime MEMBER uncoverTime CONSTANT)

public:
    enum class State { Lobby, Leaving, Loading, Playing, Returning };
    Q_ENUM(State)

    /// Its name among those who hold offers back.
    static inline const QString offerHolder = QStringLiteral("game");

    explicit BaseScenes(App &app);

    /// Opens the lobby, or at once the game of that slug.
    void load(const QString &directSlot = {});

    /// Leaves the lobby or another game for this one. A bet of 0 leaves the choice to the backend.
    void goToPlayScene(const QString &slug, qint64 bet = 0, const QVariantMap &parameter = {});
    /// The parameter may name the "view" of the lobby: "lobby" or "highroller".
    Q_INVOKABLE void goToLobbyScene(const QVariantMap &parameter = {});
    /// After a page that couldn't be shown.
    Q_INVOKABLE void tryAgain();
    /// Once the player reads the question that comes before a game: nothing moves then, and nobody taps yet.
    QCoro::Task<> wakeWebEngine();

    State state() const { return m_state; }
    /// Once the start has come so far.
    bool hasLobby() const { return !m_lobby.isNull(); }
    /// From the moment the lobby is back, while the game's art still makes room for it.
    bool isLobbyActive() const;
    QString game() const { return m_visit.game; }
    /// What a page that comes back asks for: the bet chosen before the game, then the one last played in it.
    qint64 bet() const { return m_visit.bet; }
    void setBet(qint64 bet) { m_visit.bet = bet; }
    QVariantMap parameter() const { return m_visit.parameter; }
    bool isCovered() const { return m_covered; }
    bool isAhead() const { return m_ahead; }
    /// The page was opened before there were free spins for its game: it may not offer them.
    bool lacksSpins() const { return !m_visit.hasSpins && hasSpins(); }
    bool hasFailed() const { return m_failed; }
    bool isInterrupted() const { return m_interrupted; }

Q_SIGNALS:
    void changed();
    /// The game takes the place of the lobby; its page may still be on the way.
    void playSceneActivated();
    void lobbySceneActivated();
    /// Somebody leads the player there, who may be there already.
    void lobbyWanted(const QVariantMap &parameter);

private:
    struct Visit {
        QString game;
        qint64 bet = 0;
        QVariantMap parameter;
        bool hasSpins = false;
    };
    enum class Page { Shown, Refused, Broken };

    Scope &newWay();
    QCoro::Task<> play(Scope &way, Visit visit);
    QCoro::Task<Page> openPage(Scope &way);
    bool hasSpins() const;
    QCoro::Task<> leave(Scope &way);
    QCoro::Task<> getReady(Scope &way);
    QCoro::Task<> readWebEngine(Scope &way);
    QCoro::Task<> quietMoment(Scope &way);
    void renewPage();
    void openPlayScene();
    void openCover();
    void show(Scene *scene);
    void set(State state, bool covered);

    const int coverTime = 300;
    const int barTime = 500;
    const int uncoverTime = 1000;

    App &m_app;
    QPointer<Scene> m_lobby;
    QPointer<Scene> m_play;
    State m_state = State::Lobby;
    Visit m_visit;
    bool m_covered = false;
    bool m_ahead = false;
    bool m_failed = false;
    bool m_interrupted = false;
    bool m_renews = false;
    std::unique_ptr<Scope> m_way; // last: what waits in it uses the rest
};
