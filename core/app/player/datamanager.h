#pragma once

#include "userdata.h"

struct InitResponse;
class ITelemetry;
class RemoteConfig;

/// Holds what the backend tells: applies every heartbeat to the player's data, keeps the last one and passes it on.
class DataManager : public QObject
{
    Q_OBJECT
public:
    explicit DataManager(App &app);

    /// The first request of every start. The argument is the device's id in an earlier generation of the app, if any.
    QCoro::Task<RequestError> loadInitialAndRemoteConfig(QString solarUniqueId = {});
    /// Of the map of content versions; empty until the first answer.
    QString contentChecksum() const { return m_contentChecksum; }

    /// The backend's clock, with which all its times are compared.
    QDateTime serverTime() const;

    void apply(const Heartbeat &heartbeat);
    /// None until the first has come.
    const Heartbeat &currentHeartbeat() const { return m_heartbeat; }
    /// Tells everybody again, for those who came late.
    void triggerHeartbeatReceived();

    /// One feature introduces itself in each run. True for the first that asks.
    bool takeIntro() { return !std::exchange(m_isIntroLayerShown, true); }
    bool isIntroLayerShown() const { return m_isIntroLayerShown; }

Q_SIGNALS:
    /// The player's data is up to date by then.
    void heartbeatReceived(const Heartbeat &heartbeat);
    void signUpReminder(qint64 extraChips);
    /// There is a newer version of the app. No reward: 0. One that can't be closed is the last screen of an old app.
    void updateReminder(qint64 reward, bool closeable);

private:
    void applyInit(const InitResponse &answer);
    void checkForUpdateReminder(const Json &status);

    App &m_app;
    Config &m_config;
    ServerClock &m_clock;
    RemoteConfig &m_remoteConfig;
    UserData &m_user;
    InventoryData &m_inventory;
    ITelemetry &m_telemetry;
    Heartbeat m_heartbeat;
    QString m_contentChecksum;
    bool m_isIntroLayerShown = false;
};
