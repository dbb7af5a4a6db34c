#include "startup.h"

#include "app/casinosocket.h"
#include "app/config.h"
#include "app/device.h"
#include "app/remoteconfig.h"
#include "app/splittests.h"
#include "basescenes.h"
#include "featurelist.h"
#include "foundation/log.h"
#include "foundation/preferences.h"
#include "games/clusters.h"
#include "games/gamesmanager.h"
#include "localization.h"
#include "offers.h"
#include "remoteassets.h"
#include "scenesmanager.h"
#include "services/kpimanager.h"
#include "services/paymentmanager.h"

using namespace Qt::StringLiterals;
using namespace std::chrono_literals;

static constexpr char startupTag[] = "startup";
static const qint64 processStart = QDateTime::currentMSecsSinceEpoch();
static const QString startsKey = u"TotalAppStartsSinceInstall"_s;

StartUp::StartUp(App &app) : m_app(app) { }

int StartUp::totalAppStartsSinceInstall()
{
    return Preferences::get(startsKey, 0);
}

QCoro::Task<> StartUp::run(bool withLobby)
{
    QElapsedTimer total;
    total.start();
    m_phase.start();
    QString failure;
    try {
        if (std::exchange(m_running, true))
            throw std::runtime_error("Startup.Start called twice");
        if (!co_await loadConfiguration() || !co_await signIn())
            co_return;
        co_await loadData();
        if (withLobby)
            openLobby();
        m_started = true;
        m_app.get<ScenesManager>().startQueue();
        m_app.get<Session>().startSessionReloadInterval();
        Log::print(u"Startup took: %1s"_s.arg(double(total.elapsed()) / 1000), startupTag);
        Q_EMIT finished();
    } catch (const Cancelled &) {
        throw;
    } catch (const std::exception &error) {
        failure = QString::fromUtf8(error.what());
    }
    if (failure.isEmpty())
        co_return;
    report(1, failure);
    Log::error(u"Error while app startup: "_s + failure, startupTag);
    if (!m_signInOpen)
        co_await showError({u"login.server_error_init"_s}, failure, u"StartUp Error: "_s + failure);
}

QCoro::Task<bool> StartUp::loadConfiguration()
{
    report(0.1, u"Loading Config"_s);
    auto &config = m_app.get<Config>();
    const auto error = co_await m_app.get<DataManager>().loadInitialAndRemoteConfig();
    if (!error) {
        report(0.15, u"Getting Content Versions"_s);
        co_await m_app.get<RemoteAssets>().loadContentVersions(config.cdnUrl(),
                                                               m_app.get<DataManager>().contentChecksum());
        report(0.5, u"Init Asset Pipeline"_s);
        co_return true;
    }
    const auto reason = u"StartUp: LoadInitialAndRemoteConfigAsync. Error message: "_s + error.message;
    if (error.code == 406)
        co_await showError({u"login.maintenance_desc"_s}, {}, u"StartUp, Server Maintenance (406)"_s);
    else if (config.usesFallback())
        co_await showError({u"connection.service_not_available"_s, u"connection.check_connection"_s}, {}, reason);
    else
        Q_EMIT fallbackNeeded(reason);
    co_return false;
}

QCoro::Task<bool> StartUp::signIn()
{
    using Type = Session::SessionResultType;
    auto &session = m_app.get<Session>();
    report(0.6, u"Validating Session"_s);
    auto result = co_await session.loadInitialSessionData({4, 6, 115});
    if (result.type == Type::Expired) {
        report(0.65, u"Creating new session"_s);
        result = co_await session.createSession();
    }
    Log::print(u"User ID     : "_s + m_app.get<UserData>().id(), startupTag);

    auto &scenes = m_app.get<ScenesManager>();
    switch (result.type) {
    case Type::Loaded:
        break;
    case Type::UserLogin:
    case Type::Deleted:
        co_await loadDeviceTexts();
        m_signInOpen = true;
        scenes.showPopupScene(u"login/loginscene"_s, {{u"ReloadOnClose"_s, true}, {u"ShowGuestButton"_s, true}});
        break;
    case Type::Banned:
        m_signInOpen = true;
        start(showError({u"login.error_banned_title"_s}, {}, u"User Banned."_s), startupTag);
        break;
    default:
        report(0.7, u"Error while login"_s);
        const auto name = QString::fromLatin1(QMetaEnum::fromType<Type>().valueToKey(int(result.type)));
        co_await showError({u"login.server_error_init"_s}, result.error.message,
                           u"Error while login. Result: "_s + name);
        co_return false;
    }
    track(KpiManager::StartupSessionLoaded, m_phase.restart());
    co_return true;
}

QCoro::Task<> StartUp::loadData()
{
    auto &texts = m_app.get<LocalizationManager>();
    const auto locale = chooseLocale(m_app.get<UserData>().localeLong(), m_app.get<Device>().localeLong(),
                                     m_app.get<RemoteConfig>().supportedLanguages());
    report(0.8, u"Loading Data"_s);
    const auto timed = [](StartUp &self, QCoro::Task<> part, int kpiEvent) -> QCoro::Task<> {
        QElapsedTimer time;
        time.start();
        co_await part;
        self.track(kpiEvent, time.elapsed());
    };
    std::vector<QCoro::Task<>> parts;
    parts.push_back(
        timed(*this, texts.load(m_app.get<Config>().storageUrl(), locale), KpiManager::StartupDataLoadedLoca));
    parts.push_back(timed(*this, m_app.get<Clusters>().reload(), KpiManager::StartupDataLoadedContentControl));
    parts.push_back(timed(*this, m_app.get<GamesManager>().load(), KpiManager::StartupDataLoadedGames));
    co_await whenAll(std::move(parts));
    Preferences::set(startsKey, totalAppStartsSinceInstall() + 1);
    m_app.get<CasinoSocket>().connect();

    report(0.9, u"Initializing Features"_s);
    co_await m_app.get<FeatureList>().initialize();
    track(KpiManager::StartupFeaturesLoaded, m_phase.restart());
    m_app.get<DataManager>().triggerHeartbeatReceived();
}

void StartUp::openLobby()
{
    auto &offers = m_app.get<OfferManager>();
    const auto test = m_app.get<SplitTests>().get(u"directly-open-slot"_s);
    const auto slot = test && test->active && test->groupName != u"none" ? test->groupName : QString();
    if (!slot.isEmpty()) {
        Log::print(u"blocking native offers"_s, startupTag);
        offers.blockOffersWithTimer(320s);
    }
    report(1, u"Complete"_s);
    m_app.get<BaseScenes>().load(slot);

    const auto offerSoon = [](App &app) -> QCoro::Task<> {
        auto &payment = app.get<PaymentManager>();
        if (!payment.isInitialized())
            co_await app.scope().signal(&payment, &PaymentManager::initialized);
        co_await app.scope().delay(10s);
        app.get<OfferManager>().trigger({.zone = u"app-start"_s, .action = u"finish"_s});
    };
    start(offerSoon(m_app), startupTag);
}

QCoro::Task<> StartUp::showError(QStringList textKeys, QString code, QString reloadReason)
{
    co_await loadDeviceTexts();
    const auto &texts = m_app.get<LocalizationManager>();
    for (auto &text : textKeys)
        text = texts.translated(text);
    co_await m_app.get<ScenesManager>().ask(u"common/scenes/Error"_s,
                                            {{u"ErrorMessage"_s, textKeys.join(u'\n')}, {u"ErrorMessageCode"_s, code}});
    m_app.reload(reloadReason);
}

QCoro::Task<> StartUp::loadDeviceTexts()
{
    auto &texts = m_app.get<LocalizationManager>();
    if (texts.localeLong().isEmpty())
        co_await texts.load(m_app.get<Config>().storageUrl(), m_app.get<Device>().localeLong());
}

void StartUp::report(double progress, const QString &message)
{
    const auto &config = m_app.get<Config>();
    m_progress = progress;
    m_message = u"%1 %2 (%3) %4"_s.arg(config.apiServer(), config.appVersionText(), config.buildNumber(), message);
    Log::print(message, startupTag);
    Q_EMIT progressed();
}

void StartUp::track(int kpiEvent, qint64 took)
{
    const double phase = double(took) / 1000;
    const double total = double(QDateTime::currentMSecsSinceEpoch() - processStart) / 1000;
    m_app.get<KpiManager>().track(
        KpiManager::KpiEvent(kpiEvent),
        {.analytics = {{"loading_took_seconds", phase}, {"realtime_since_app_startup_seconds", total}},
         .backend = {QString::number(phase), QString::number(total)}});
}
