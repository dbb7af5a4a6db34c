#pragma once

#include "framework/features/teasers.h"
#include "framework/games/game.h"
#include "framework/scenes/basescenes.h"
#include "framework/scenes/iplayscene.h"

#include <QDeadlineTimer>

/// Something that goes on beside the games, also while the player is elsewhere.
struct LiveGame {
    QString title;
    QString picture;
    int place = 0; // of the player; 0 while it isn't known, or when he can't lose it
    QDateTime end = {}; // after that only the result is left to see
    bool runs = false; // the player has signed up, and news would cost him his place
};

/// The game on the screen, as the scene around its page shows it.
class PlayScene : public QObject, public IPlayScene
{
    Q_OBJECT
    APP_SINGLETON(PlayScene)
    Q_PROPERTY(QString game READ game NOTIFY gameChanged)
    Q_PROPERTY(QString title READ title NOTIFY gameChanged)
    /// Addresses of its art.
    Q_PROPERTY(QString background READ background NOTIFY gameChanged)
    Q_PROPERTY(QString thumbnail READ thumbnail NOTIFY gameChanged)
    Q_PROPERTY(int jackpots READ jackpots NOTIFY gameChanged)
    /// Of a game with one jackpot, such as "JokerJackpot"; else "none".
    Q_PROPERTY(QString jackpotKind READ jackpotKind NOTIFY gameChanged)
    /// The bet of the last round, or before the first one the bet that the player has chosen.
    Q_PROPERTY(double bet READ bet NOTIFY betChanged)
    /// Width by height of the game's page; 0 when it takes any.
    Q_PROPERTY(qreal aspectRatio READ aspectRatio NOTIFY gameChanged)
    Q_PROPERTY(bool active READ isActive NOTIFY activeChanged)
    /// No popup and no screen lies over the game. Notifications may.
    Q_PROPERTY(bool uncovered READ isUncovered NOTIFY uncoveredChanged)
    /// What a feature shows beside the page while the player plays on.
    Q_PROPERTY(QUrl panel READ panel NOTIFY panelChanged)
    Q_PROPERTY(Teaser panelTeaser READ panelTeaser NOTIFY panelChanged)
    /// Written by the scene while a panel is loading or closing.
    Q_PROPERTY(bool panelMoves MEMBER m_panelMoves NOTIFY panelMovesChanged)

public:
    explicit PlayScene(App &app);

    QString game() const { return m_game.slug; }
    QString title() const { return m_game.title; }
    QString background() const;
    QString thumbnail() const;
    int jackpots() const { return int(m_game.jackpots.size()); }
    QString jackpotKind() const;
    double bet() const { return double(m_bet); }
    qreal aspectRatio() const;
    bool isActive() const { return m_active; }
    bool isUncovered() const { return m_uncovered; }
    QUrl panel() const;
    Teaser panelTeaser() const { return m_panel; }

    /// Opens the panel of a feature, in the place of another one, and leaves the screen with all features that may lie
    /// over the game. Not while a panel is loading or closing.
    Q_INVOKABLE void showGameTeaser(const QString &feature);
    /// Shows a feature beside the game, or beside the last one when none is played.
    void playWith(const QString &feature) { start(goTo(feature)); }
    /// The feature's tile in Events; without a view when it has none there.
    Q_INVOKABLE Teaser boothOf(const QString &feature) const;
    /// The title of a feature that can stand beside a game; else empty.
    Q_INVOKABLE QString titleKeyBeside(const QString &feature) const;
    Q_INVOKABLE void closeGameTeaser();
    /// Tells when a feature has something live: the way out of a game asks first then, and the next game opens with the
    /// feature's panel.
    void addLive(const QString &feature, std::function<std::optional<LiveGame>()> live);
    /// The function is true in the last moments of a round that goes on when the player leaves the game, and during
    /// free spins: news wait meanwhile.
    void addFinish(std::function<bool()> isNear) { m_finishes += std::move(isNear); }
    /// The player races against others or waits for the start, also on his way to the next game, or has free spins:
    /// what covers the game would cost him his place or stop the spins. Who has gone to the lobby has time for news.
    Q_INVOKABLE bool isRacing() const;
    /// For news that have to wait for the end of a race, or at least until the page has shown the round that brought
    /// them. Queued popups do so by themselves.
    QCoro::Task<> raceOver();
    /// Whoever has a race under way isn't invited to another.
    bool hasLive() const;
    bool isLive(const QString &feature) const override { return m_live.contains(feature) && m_live[feature](); }
    bool makeWait(Occasion occasion) override;
    void stay(const QString &event) override;
    /// The player wants to leave the game. Asks him first when something goes on beside it.
    Q_INVOKABLE void leave() { start(askAndLeave()); }
    /// The back key closes the panel, and then the game. A page hands the key on a moment late: if a popup has opened
    /// or is leaving by then, nothing happens.
    Q_INVOKABLE void goBack();
    /// The panel's view can't be shown.
    Q_INVOKABLE void giveUpGameTeaser();

Q_SIGNALS:
    void gameChanged();
    void activeChanged();
    void uncoveredChanged();
    void betChanged();
    void panelChanged();
    void panelMovesChanged();
    /// The games that were started on this day of the backend, with this one.
    void gameCounted(int today);

private:
    void follow();
    void begin();
    void followScenes();
    void setBet(qint64 bet);
    QCoro::Task<> goTo(QString feature);
    QCoro::Task<> askAndLeave();
    enum class Wait { None, On, Over };
    QCoro::Task<> letIn(Wait &wait, QCoro::Task<> end);
    QCoro::Task<> roundOver();
    bool isOpening() const;
    QCoro::Task<> newsMoment();
    void followRound(qint64 bet);
    QString liveFeature() const;
    Teaser panelOf(const QString &feature) const;
    void followTeasers();
    void tellEnd(const QString &feature);
    void openPanel(const QString &feature);
    void setPanel(const Teaser &panel);

    App &m_app;
    const BaseScenes &m_scenes;
    Game m_game;
    qint64 m_bet = 0;
    Teaser m_panel;
    QMap<QString, std::function<std::optional<LiveGame>()>> m_live;
    QList<std::function<bool()>> m_finishes;
    Wait m_wantedWaits = Wait::None;
    Wait m_newsWaits = Wait::None;
    QDeadlineTimer m_round; // runs until the page has shown the last round
    QDeadlineTimer m_firstRound; // runs while a player who has opened a game is left to begin it
    QDeadlineTimer m_wayOn; // runs while a player in the lobby may be on his way to the next game
    qint64 m_win = 0; // of a round whose bet comes with the next message
    bool m_panelMoves = false;
    QTimer m_panelWaits; // so that the player sees the game first
    QString m_asked; // the feature that the player is being told of as living beside a game
    QSet<QString> m_explained; // features that were introduced in this run as living beside a game
    bool m_active = false;
    bool m_uncovered = true;
};
