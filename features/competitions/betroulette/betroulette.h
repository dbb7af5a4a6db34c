#pragma once

#include "betarea.h"
#include "features/competitions/racing/liveline.h"
#include "features/slots/play/openpanels.h"
#include "framework/features/feature.h"
#include "roulettegame.h"

/// A pot for several players beside the slot. Each stake is a slice of a wheel, and one of them takes it all. The
/// server runs the game, and is heard only while the panel is open.
class BetRoulette : public BaseEvent
{
    Q_OBJECT
    APP_SINGLETON(BetRoulette)
    /// 0 while no state is known.
    Q_PROPERTY(int view READ view NOTIFY changed)
    Q_PROPERTY(bool online READ isOnline NOTIFY changed)
    Q_PROPERTY(LiveLine *line READ line CONSTANT)
    Q_PROPERTY(BetArea *betArea READ betArea CONSTANT)
    Q_PROPERTY(Action *betting MEMBER m_betting CONSTANT)
    /// Until a state is known these are an example, for the help.
    Q_PROPERTY(int viewers READ viewers NOTIFY changed)
    Q_PROPERTY(int currentPlayers READ currentPlayers NOTIFY changed)
    Q_PROPERTY(int maxPlayers READ maxPlayers NOTIFY changed)
    /// Percent, as text.
    Q_PROPERTY(QString bankShare READ bankShare NOTIFY changed)

    Q_PROPERTY(qint64 potSize READ potSize NOTIFY changed)
    Q_PROPERTY(QList<qreal> weights READ weights NOTIFY changed)
    Q_PROPERTY(QVariantList colors READ colors NOTIFY changed)
    /// The first of the player's own among the wheel's slices; -1 for none.
    Q_PROPERTY(int ownSlice READ ownSlice NOTIFY changed)
    /// Of each of them: who bets again may get another one.
    Q_PROPERTY(QList<qreal> ownMiddles READ ownMiddles NOTIFY changed)
    /// What the player has staked in this round; empty for nothing.
    Q_PROPERTY(QString ownStake READ ownStake NOTIFY changed)
    /// Transparent without a stake.
    Q_PROPERTY(QColor ownColor READ ownColor NOTIFY changed)
    Q_PROPERTY(bool waitingForBets READ isWaitingForBets NOTIFY changed)
    Q_PROPERTY(bool counting READ isCounting NOTIFY changed)
    /// Of the countdown or the draw, for those who watch.
    Q_PROPERTY(QDateTime drawEnd READ drawEnd NOTIFY changed)

public:
    explicit BetRoulette(App &app);

    int view() const { return m_game ? 1 : 0; }
    bool isOnline() const { return m_line.isOnline(); }
    LiveLine *line() { return &m_line; }
    BetArea *betArea() { return &m_betArea; }
    int viewers() const { return shown().users; }
    int currentPlayers() const { return shown().pot.currentPlayers; }
    int maxPlayers() const { return shown().pot.maxPlayers; }
    QString bankShare() const;
    qint64 potSize() const { return m_game ? m_game->pot.betSum : 0; }
    QList<qreal> weights() const { return slices().weights; }
    QVariantList colors() const { return slices().colors; }
    int ownSlice() const;
    QList<qreal> ownMiddles() const;
    QString ownStake() const;
    QColor ownColor() const;
    bool isWaitingForBets() const;
    bool isCounting() const { return state() == Roulette::GameState::Countdown && m_game->pot.nextStep.isValid(); }
    QDateTime drawEnd() const { return m_game ? m_game->pot.drawEnd() : QDateTime(); }

    /// For the panel: it has opened, or gone.
    Q_INVOKABLE void enter();
    Q_INVOKABLE void leave();
    /// Places the stake that is shown.
    Q_INVOKABLE void bet() { m_betting->run(&BetRoulette::placeBet, this, m_betArea.currentAmount()); }
    Q_INVOKABLE void openPanel();
    Q_INVOKABLE void openHelp();
    /// For the help: it has opened, or goes. Its numbers are heard also where no panel is open.
    Q_INVOKABLE void readRules(bool reads);
    void openMainScene(const QStringList &) override { openPanel(); }

Q_SIGNALS:
    void changed();
    /// A new round: the wheel is empty.
    void opened();
    /// The needle has whole seconds to reach its place; with none it stands there at once.
    void drawn(int seconds, double needlePos, const QVariant &winner, bool own, bool tookPart);
    void betCame(bool huge);
    void viewerCame();

protected:
    bool isEvent(const EventConfigResponseData &config) const override
    {
        return config.eventType == u"competitions4" && config.subType == u"bet-roulette";
    }
    QCoro::Task<bool> activate() override;
    void deactivate() override;
    /// He has a stake in the pot, or hasn't seen yet what has become of it.
    bool isHeld() const override;
    void started() override;
    QList<Teaser> teasers() const override;

private:
    const Roulette::GameData &shown() const;
    Roulette::GameState state() const { return m_game ? m_game->pot.state : Roulette::GameState::Unknown; }
    const Roulette::Bet *ownBet() const;
    QList<Roulette::Bet> ownBets() const;
    qint64 staked() const;
    Roulette::Slices slices() const;
    void receive(const QList<QByteArray> &parts);
    void setGame(const std::optional<Roulette::GameData> &game);
    void follow(Roulette::GameState before, Roulette::GameState state);
    void noticeEnd();
    void tellOfWin(const Json &payload);
    QCoro::Task<> goToPanel();
    static bool takeFirstOpen();
    QCoro::Task<> join();
    void hangUp();
    QCoro::Task<Outcome> placeBet(qint64 amount);

    LiveLine m_line;
    BetArea m_betArea;
    std::optional<Roulette::GameData> m_game;
    OpenPanels m_panels;
    int m_visit = 0;
    bool m_joined = false;
    bool m_seatLost = false; // nobody has answered the wish to join
    bool m_winShown = false; // on the wheel; nobody has told it elsewhere yet
    QDateTime m_resultRead; // when the player, who has a stake in it, has seen how the draw ended
    Action *const m_betting = newAction();
};
