#pragma once

#include "app/session.h"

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
    QCoro::Task<bool> loadConfiguration();
    QCoro::Task<bool> signIn();
    QCoro::Task<> loadData();
    void openLobby();

    /// Shows why the client can't go on, then starts it anew.
    QCoro::Task<> showError(QStringList textKeys, QString code, QString reloadReason);
    QCoro::Task<> loadDeviceTexts();
    void report(double progress, const QString &message);
    void track(int kpiEvent, qint64 took); // milliseconds

    App &m_app;
    QElapsedTimer m_phase;
    double m_progress = 0;
    QString m_message;
    bool m_running = false;
    bool m_started = false;
    bool m_signInOpen = false; // the player signs in, or reads that they are banned: nothing may cover that
};
