#include "datamanager.h"

#include "app/backend/serverclock.h"
#include "app/start/config.h"
#include "app/start/initapi.h"
#include "app/start/remoteconfig.h"
#include "foundation/log.h"
#include "inventory.h"
#include "services/itelemetry.h"

using namespace Qt::StringLiterals;

DataManager::DataManager(App &app)
    : m_app(app), m_config(app.get<Config>()), m_clock(app.get<ServerClock>()), m_remoteConfig(app.get<RemoteConfig>()),
      m_user(app.get<UserData>()), m_inventory(app.get<InventoryData>()), m_telemetry(app.get<ITelemetry>())
{
}

QCoro::Task<RequestError> DataManager::loadInitialAndRemoteConfig(QString solarUniqueId)
{
    const auto answer = co_await InitApi::send(m_app, std::move(solarUniqueId));
    if (answer)
        applyInit(*answer);
    co_return answer.error;
}

void DataManager::applyInit(const InitResponse &answer)
{
    m_config.setCdn(answer.cv["cdn"].toText());
    m_contentChecksum = answer.cv["checksum"].toText();
    m_remoteConfig.set(int(answer.config["revision"].toInteger()), answer.config["unityRemoteSettings"]);
    if (answer.time > 0)
        m_clock.set(answer.time);
    m_app.get<ApiManager>().context().deviceId = answer.deviceId;
}

QDateTime DataManager::serverTime() const
{
    return m_clock.now();
}

void DataManager::apply(const Heartbeat &heartbeat)
{
    const Unasked unasked;
    // A record that didn't come means that nothing has changed.
    const auto &json = heartbeat->json;
    m_heartbeat = heartbeat;
    m_user.set(heartbeat->user);
    if (json["userCosmetics"])
        m_user.setCosmetics(heartbeat->userCosmetics);
    if (json["dailyShopBonus"])
        m_user.setDailyChipsBonus(heartbeat->dailyShopBonus.amount, heartbeat->dailyShopBonus.nextBook);
    if (const auto inventory = json["user"]["inventory"])
        m_inventory.set(inventory);
    if (json["highroller"])
        m_user.setHighroller(heartbeat->highroller.active);
    if (const auto chips = json["subscriptions"]["dlb-chips"])
        m_user.setChipsSubscription(Records::read<SubscriptionData>(chips, u"heartbeat"_s));
    if (const auto jokers = json["subscriptions"]["dlb-joker"])
        m_user.setJokersSubscription(Records::read<SubscriptionData>(jokers, u"heartbeat"_s));
    if (const auto reminder = json["signUpReminder"]; !reminder.isEmpty())
        Q_EMIT signUpReminder(reminder["chips"].toInteger());
    if (const auto update = json["update"]; !update.isEmpty())
        checkForUpdateReminder(update);
    m_telemetry.setUser(TelemetryRecord::CrashReporter, m_user.id(), m_user.userName());
    triggerHeartbeatReceived();
}

void DataManager::triggerHeartbeatReceived()
{
    const Unasked unasked;
    if (m_heartbeat)
        Q_EMIT heartbeatReceived(m_heartbeat);
}

void DataManager::checkForUpdateReminder(const Json &status)
{
    // The backend writes 2.5.0 as 2_5_0.
    const auto parts = status["currentVersion"].toText().split(u'_');
    const QVersionNumber newest(parts.value(0).toInt(), parts.value(1).toInt(), parts.value(2).toInt());
    const bool force = status["force"].toBool();
    if (force || newest > m_config.appVersion())
        Q_EMIT updateReminder(status["versionUpgrade"]["reward"]["chips"].toInteger(), !force);
}
