#pragma once

#include "app/session/session.h"
#include "services/kpimanager.h"

#include <QElapsedTimer>

/// Brings a fresh run from nothing to the lobby: settings, versions, session, data, features, in this order.
///
/// Whatever fails on the way ends in a popup that says so and a new run, or is unimportant enough to go on without.
class StartUp : public QObject
{
    Q_OBJECT
    APP_SINGLETON(StartUp)
    Q_PROPERTY(double progress READ progress NOTIFY progressed)
    Q_PROPERTY(QString message READ message NOTIFY progressed)

public:
    explicit StartUp(App &app);

    /// Without the lobby the client stands ready and shows nothing: for a scene that is to be seen alone.
    QCoro::Task<> run(bool withLobby = true);
    bool isStarted() const { return m_started; }

    double progress() const { return m_progress; }
    QString message() const { return m_message; }

    static int totalAppStartsSinceInstall();

Q_SIGNALS:
    void progressed();
    void finished();
    /// The backend doesn't answer: try its other address.
    void fallbackNeeded(const QString &reason);

private:
    /// False: the run ends here.
    QCoro::Task<bool> loadConfiguration();
    QCoro::Task<bool> signIn();
    QCoro::Task<> loadData();
    QCoro::Task<> startFeatures();
    void openLobby();

    void report(double progress, const QString &message);
    void printIds() const;
    void trackStart();
    void track(KpiManager::KpiEvent event, const QElapsedTimer &since);
    QCoro::Task<> measured(KpiManager::KpiEvent event, QCoro::Task<> part);
    QCoro::Task<> loadContents();
    QCoro::Task<> loadPackages();

    App &m_app;
    QElapsedTimer m_phase;
    QCoro::Task<> m_contents; // under way while the player is being signed in
    double m_progress = 0;
    QString m_message;
    bool m_running = false;
    bool m_started = false;
};
