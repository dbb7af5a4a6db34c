#pragma once

#include "framework/features/feature.h"
#include "spinbotapi.h"
#include "spinbotchoice.h"

/// Spins a slot for the player, who chooses a bet, how often, and when to stop. The backend plays on while the client
/// is away.
class SpinBot : public BaseFeature
{
    Q_OBJECT
    APP_SINGLETON(SpinBot)
    Q_PROPERTY(SpinBotStatus status MEMBER m_status NOTIFY updated)
    Q_PROPERTY(SpinBotStats stats MEMBER m_stats NOTIFY updated)
    /// What each spin of the latest run has cost; 0 when nobody knows any more.
    Q_PROPERTY(double stake READ stake NOTIFY updated)
    /// A run that this client has started, and whose summary the player hasn't seen.
    Q_PROPERTY(bool showSummary MEMBER m_showSummary NOTIFY updated)
    Q_PROPERTY(SpinBotChoice *bet READ bet CONSTANT)
    Q_PROPERTY(SpinBotChoice *spins READ spins CONSTANT)
    Q_PROPERTY(SpinBotChoice *wallet READ wallet CONSTANT)
    Q_PROPERTY(bool useBoosters MEMBER m_useBoosters NOTIFY updated)
    Q_PROPERTY(Loading *loading MEMBER m_loading CONSTANT)
    /// To start and to stop: only one of them, until it is answered.
    Q_PROPERTY(Action *switching MEMBER m_switching CONSTANT)
    /// To fetch what the summary shows.
    Q_PROPERTY(Action *summing MEMBER m_summing CONSTANT)

public:
    explicit SpinBot(App &app);

    SpinBotChoice *bet() { return &m_bet; }
    SpinBotChoice *spins() { return &m_spins; }
    SpinBotChoice *wallet() { return &m_wallet; }

    double stake() const { return double(m_status.bet > 0 ? m_status.bet : m_lastBet); }

    /// "settings", "help" or "history"; anything else starts the last game.
    void openMainScene(const QStringList &parameters) override;
    Q_INVOKABLE void openWorkshop();
    Q_INVOKABLE void showSettings();
    Q_INVOKABLE void showHelp();
    Q_INVOKABLE void showHistory() { m_summing->run(&SpinBot::openHistory, this); }

    /// For the workshop, which has opened: shows the summary of a run that ended unseen.
    Q_INVOKABLE void enter() { start(arrive()); }
    /// For the settings, which have opened: they begin anew.
    Q_INVOKABLE void prepare() { m_loading->run(&SpinBot::loadConfig, this); }
    Q_INVOKABLE void startSpinBot() { m_switching->run(&SpinBot::startRun, this); }
    Q_INVOKABLE void stopSpinBot() { m_switching->run(&SpinBot::stopRun, this); }

Q_SIGNALS:
    /// Since the last that is known of the run; ready text.
    void won(const QString &amount);

protected:
    QCoro::Task<bool> initialize() override;
    QList<Teaser> teasers() const override;

private:
    void setShowSummary(bool show);
    void hear(const Json &payload);
    void offerChoices();
    QCoro::Task<> fetchConfig();
    QCoro::Task<bool> loadState();
    QCoro::Task<> catchUp();
    QCoro::Task<> arrive();
    QCoro::Task<bool> loadConfig();
    QCoro::Task<Outcome> openHistory();
    QCoro::Task<Outcome> startRun();
    QCoro::Task<Outcome> stopRun();

    SpinBotConfig m_config;
    SpinBotStatus m_status;
    SpinBotStats m_stats;
    bool m_showSummary = false; // kept on the device
    qint64 m_lastBet = 0; // too: the backend forgets it when the run has ended
    SpinBotChoice m_bet;
    SpinBotChoice m_spins;
    SpinBotChoice m_wallet;
    bool m_useBoosters = false;
    bool m_stopped = false; // by the player: what was pushed before that may still arrive
    Loading *const m_loading = newLoading([this] { return m_config.bets.isEmpty() || m_config.spins.isEmpty(); });
    Action *const m_switching = newAction();
    Action *const m_summing = newAction();
};
