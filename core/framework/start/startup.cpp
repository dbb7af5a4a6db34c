#include "startup.h"

#include "app/push/casinosocket.h"
#include "app/start/config.h"
#include "app/start/device.h"
#include "app/start/remoteconfig.h"
#include "app/start/splittests.h"
#include "assets/content/dlcmanager.h"
#include "assets/content/packagestore.h"
#include "foundation/log.h"
#include "foundation/nativebridge.h"
#include "foundation/preferences.h"
#include "framework/content/remoteassets.h"
#include "framework/features/featurelist.h"
#include "framework/features/offers.h"
#include "framework/games/clusters.h"
#include "framework/games/gamesmanager.h"
#include "framework/payment/paymentmanager.h"
#include "framework/scenes/basescenes.h"
#include "framework/scenes/playerprofile.h"
#include "framework/scenes/scenesmanager.h"
#include "framework/texts/localization.h"
#include "presenter.h"
#include "services/frameworkmanager.h"

using namespace Qt::StringLiterals;
using namespace std::chrono_literals;

static constexpr char startupTag[] = "startup";
static const qint64 processStart = QDateTime::currentMSecsSinceEpoch();
static const QString startsKey = u"TotalAppStartsSinceInstall"_s;
/// 1 from the first start that came to its end.
static const QString tracedKey = u"firebase-perf.app-startup.firsttime"_s;
static constexpr int maintenance = 406;

static double seconds(const QElapsedTimer &since)
{
    return double(since.elapsed()) / 1000;
}

static void printTime(const QString &what, const QElapsedTimer &since)
{
    Log::print(u"%1 took: %2s"_s.arg(what).arg(seconds(since)), startupTag);
}

StartUp::StartUp(App &app) : m_app(app) { }

int StartUp::totalAppStartsSinceInstall()
{
    return Preferences::get(startsKey, 0);
}

QCoro::Task<> StartUp::run(bool withLobby)
{
    const bool firstStart = Preferences::get(tracedKey, 0) == 0;
    const auto trace = firstStart ? u"app_startup_firsttime"_s : u"app_startup"_s;
    QElapsedTimer total;
    total.start();
    m_phase.start();
    QString failure;
    try {
        if (std::exchange(m_running, true))
            throw std::runtime_error("Startup.Start called twice");
        m_app.get<PerformanceMonitor>().startTrace(trace);
        trackStart();
        if (!co_await loadConfiguration() || !co_await signIn())
            co_return;
        co_await loadData();
        co_await startFeatures();
        if (withLobby)
            openLobby();
        else
            report(1, u"Complete"_s);
        m_started = true;
        m_app.get<Session>().startSessionReloadInterval();
        Preferences::set(tracedKey, 1);
        m_app.get<PerformanceMonitor>().stopTrace(trace);
        printTime(u"Startup"_s, total);
        Q_EMIT finished();
        // Later, for some wait for this signal to queue what comes first, such as a newcomer's greeting.
        auto &scenes = m_app.get<ScenesManager>();
        QMetaObject::invokeMethod(&scenes, &ScenesManager::startQueue, Qt::QueuedConnection);
        co_return;
    } catch (const Cancelled &) {
        throw;
    } catch (const std::exception &error) {
        failure = QString::fromUtf8(error.what());
    }
    report(1, failure);
    Log::error(u"Error while app startup: "_s + failure, startupTag);
    co_await m_app.get<Presenter>().show(
        {.textKeys = {u"login.server_error_init"_s}, .code = failure, .reloadReason = u"StartUp Error: "_s + failure});
}

QCoro::Task<bool> StartUp::loadConfiguration()
{
    report(0.1, u"Loading Config"_s);
    const auto &config = m_app.get<Config>();
    auto &data = m_app.get<DataManager>();
    const auto error = co_await data.loadInitialAndRemoteConfig(NativeLibraryBridge().deviceId(config.appBundleId()));
    if (!error) {
        m_contents = loadContents();
        co_return true;
    }
    const auto reason = u"StartUp: LoadInitialAndRemoteConfigAsync. Error message: "_s + error.message;
    auto &presenter = m_app.get<Presenter>();
    if (error.code == maintenance)
        co_await presenter.show(
            {.textKeys = {u"login.maintenance_desc"_s}, .reloadReason = u"StartUp, Server Maintenance (406)"_s});
    else if (config.usesFallback())
        co_await presenter.show({.textKeys = {u"connection.service_not_available"_s, u"connection.check_connection"_s},
                                 .reloadReason = reason});
    else
        Q_EMIT fallbackNeeded(reason);
    co_return false;
}

QCoro::Task<> StartUp::loadContents()
{
    report(0.15, u"Getting Content Versions"_s);
    auto &assets = m_app.get<RemoteAssets>();
    m_app.get<PerformanceMonitor>().startTrace(u"download_cv_json"_s);
    co_await assets.loadContentVersions(m_app.get<Config>().cdnUrl(), m_app.get<DataManager>().contentChecksum());
    m_app.get<PerformanceMonitor>().stopTrace(u"download_cv_json"_s);
    report(0.5, u"Init Asset Pipeline"_s);
    std::vector<QCoro::Task<>> parts;
    parts.push_back(m_app.get<DlcManager>().checkForUpdates(assets.versions()));
    parts.push_back(loadPackages());
    co_await whenAll(std::move(parts));
}

QCoro::Task<> StartUp::loadPackages()
{
    const auto trace = u"init_asset-manager"_s;
    m_app.get<PerformanceMonitor>().startTrace(trace);
    co_await m_app.get<PackageStore>().initialize(m_app.get<RemoteAssets>().versions());
    m_app.get<PerformanceMonitor>().stopTrace(trace);
}

QCoro::Task<bool> StartUp::signIn()
{
    using Type = Session::SessionResultType;
    auto &session = m_app.get<Session>();
    auto &presenter = m_app.get<Presenter>();
    report(0.6, u"Validating Session"_s);
    auto result = co_await session.loadInitialSessionData({4, 6, 115});
    if (result.type == Type::Expired) {
        report(0.65, u"Creating new session"_s);
        result = co_await session.createSession();
    }
    printIds();
    switch (result.type) {
    case Type::Loaded:
        break;
    case Type::UserLogin:
    case Type::Deleted:
        co_await presenter.askToSignIn();
        break;
    case Type::Banned:
        start(presenter.show(
                  {.textKeys = {u"login.error_banned_title"_s}, .reloadReason = u"User Banned."_s, .isLast = true}),
              startupTag);
        break;
    default:
        report(0.7, u"Error while login"_s);
        const auto name = QString::fromLatin1(QMetaEnum::fromType<Type>().valueToKey(int(result.type)));
        co_await presenter.show({.textKeys = {u"login.server_error_init"_s},
                                 .code = result.error.message,
                                 .reloadReason = u"Error while login. Result: "_s + name});
        co_return false;
    }
    track(KpiManager::StartupSessionLoaded, m_phase);
    printTime(u"Login"_s, m_phase);
    const auto userId = m_app.get<UserData>().id();
    m_app.get<ITelemetry>().setUser(TelemetryRecord::CrashLog, userId);
    m_app.get<KpiManager>().track(KpiManager::StartupUserSwitched,
                                  {.analytics = {{"user_id_after_switch", userId}}, .backend = {userId}});
    co_return true;
}

QCoro::Task<> StartUp::loadData()
{
    m_phase.start();
    report(0.75, u"Initializing Assets"_s);
    co_await m_contents;
    report(0.8, u"Loading Data"_s);
    auto &texts = m_app.get<LocalizationManager>();
    const auto locale = chooseLocale(m_app.get<UserData>().localeLong(), m_app.get<Device>().localeLong(),
                                     m_app.get<RemoteConfig>().supportedLanguages());
    std::vector<QCoro::Task<>> parts;
    parts.push_back(measured(KpiManager::StartupDataLoadedLoca, texts.load(m_app.get<Config>().storageUrl(), locale)));
    parts.push_back(measured(KpiManager::StartupDataLoadedContentControl, m_app.get<Clusters>().reload()));
    parts.push_back(measured(KpiManager::StartupDataLoadedGames, m_app.get<GamesManager>().load()));
    co_await whenAll(std::move(parts));
    printTime(u"Processing parallelTasks"_s, m_phase);
}

QCoro::Task<> StartUp::startFeatures()
{
    m_phase.start();
    m_app.get<CasinoSocket>().connect();
    Preferences::set(startsKey, totalAppStartsSinceInstall() + 1);
    m_app.get<FrameworkManager>().postStartUpInit(m_app.get<RemoteConfig>().consentEnabled(),
                                                  m_app.get<Config>().platform() != Config::Platform::IOS);
    start(introducePlayer(m_app), startupTag);
    report(0.9, u"Initializing Features"_s);
    co_await m_app.get<FeatureList>().initialize();
    const auto expectNews = [](App &app) -> QCoro::Task<> { // a moment later it is no reason to ask all anew
        co_await app.scope().delay(3s);
        app.get<CasinoSocket>().beginToMiss();
    };
    start(expectNews(m_app), startupTag);
    track(KpiManager::StartupFeaturesLoaded, m_phase);
    printTime(u"Initializing features"_s, m_phase);
    m_app.get<DataManager>().triggerHeartbeatReceived();
}

void StartUp::openLobby()
{
    auto &offers = m_app.get<OfferManager>();
    const auto test = m_app.get<SplitTests>().get(u"directly-open-slot"_s);
    const auto slot = test && test->active && test->groupName != u"none" ? test->groupName : QString();
    if (!slot.isEmpty()) {
        Log::print(u"blocking native offers"_s, startupTag);
        offers.blockOffersWithTimer(BaseScenes::offerHolder, 320s);
    }
    report(1, u"Complete"_s);
    m_app.get<BaseScenes>().load(slot);

    const auto offerSoon = [](App &app) -> QCoro::Task<> {
        auto &store = app.get<PaymentManager>().catalogue();
        if (!store.isInitialized())
            co_await app.scope().signal(&store, &StoreCatalogue::initialized);
        co_await app.scope().delay(10s);
        app.get<OfferManager>().trigger({.zone = u"app-start"_s, .action = u"finish"_s});
    };
    start(offerSoon(m_app), startupTag);
}

void StartUp::report(double progress, const QString &message)
{
    const auto &config = m_app.get<Config>();
    m_progress = qMax(m_progress, progress); // some steps run side by side
    m_message = u"%1 %2 (%3) %4"_s.arg(config.apiServer(), config.appVersionText(), config.buildNumber(), message);
    Log::print(message, startupTag);
    Q_EMIT progressed();
}

void StartUp::printIds() const
{
    Log::print(u"Device ID   : "_s + Log::tail(m_app.get<ApiManager>().context().deviceId), startupTag);
    Log::print(u"Session ID  : "_s + Log::tail(m_app.get<Session>().lastSession().secrets.sessionId), startupTag);
    Log::print(u"User ID     : "_s + m_app.get<UserData>().id(), startupTag);
}

void StartUp::trackStart()
{
    const int starts = totalAppStartsSinceInstall();
    if (starts == 0)
        m_app.get<KpiManager>().track(KpiManager::AppStartedFirstTime);
    else
        m_app.get<KpiManager>().track(KpiManager::AppStarted, {.attribution = QString::number(starts)});
}

void StartUp::track(KpiManager::KpiEvent event, const QElapsedTimer &since)
{
    const double took = seconds(since);
    const double total = double(QDateTime::currentMSecsSinceEpoch() - processStart) / 1000;
    m_app.get<KpiManager>().track(
        event,
        {.analytics = {{"loading_took_seconds", took}, {"realtime_since_app_startup_seconds", total}},
         .backend = {QString::number(took), QString::number(total)}});
}

QCoro::Task<> StartUp::measured(KpiManager::KpiEvent event, QCoro::Task<> part)
{
    QElapsedTimer time;
    time.start();
    co_await part;
    track(event, time);
}
