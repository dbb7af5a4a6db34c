#include "main.h"

#include "app/backend/serverclock.h"
#include "app/core.h"
#include "app/start/remoteconfig.h"
#include "assets/content/dlcmanager.h"
#include "assets/content/packagestore.h"
#include "assets/paint/fonts.h"
#include "assets/skin/skin.h"
#ifdef HOUSE_DEVPAGE
#include "features/common/devpage/devtools.h"
#endif
#include "features/features.h"
#include "foundation/log.h"
#include "foundation/wholedeletion.h"
#include "framework/content/avatarcache.h"
#include "framework/content/remoteassets.h"
#include "framework/features/featurelist.h"
#include "framework/features/offers.h"
#include "framework/features/teaseractions.h"
#include "framework/games/clusters.h"
#include "framework/games/gamebadges.h"
#include "framework/games/gamepage.h"
#include "framework/games/gamesmanager.h"
#include "framework/games/loyaltylevel.h"
#include "framework/links/appcommands.h"
#include "framework/links/mailboxcommands.h"
#include "framework/payment/paymentmanager.h"
#include "framework/rewards/rewards.h"
#include "framework/rewards/videoads.h"
#include "framework/scenes/basescenes.h"
#include "framework/scenes/dragshield.h"
#include "framework/scenes/notifications.h"
#include "framework/scenes/scenesmanager.h"
#include "framework/scenes/shopscenes.h"
#include "framework/scenes/stage.h"
#include "framework/start/presenter.h"
#include "framework/start/runstatus.h"
#include "framework/start/startup.h"
#include "framework/texts/localization.h"
#include "services/crashreporter.h"
#include "ui/audio/sounds.h"
#include "ui/painted/artprovider.h"
#include "ui/rewards/rewardflights.h"
#include "ui/store/purchasenotices.h"

#include <QGuiApplication>
#include <QQmlComponent>
#include <QThreadPool>

#include <malloc.h>

#include <list>

using namespace Qt::StringLiterals;
using namespace std::chrono_literals;

static const QString loadingScene = u"common/scenes/loading"_s;
static QtMessageHandler nextListener = nullptr;

/// One run and the QML engine that shows it. Views go first, then their engine, then what they bind to.
struct Run {
    const WholeDeletion wholeDeletion;
    App app;
    QQmlEngine engine;
    std::list<QQmlComponent> scenesAhead;

    /// Has its files read beside the main thread, so that it opens sooner.
    void readAhead(const QString &scene)
    {
        scenesAhead.emplace_back(&engine, ScenesManager::viewAt(scene), QQmlComponent::Asynchronous);
    }

    ~Run()
    {
        app.scope().cancel();
        app.get<ScenesManager>().unloadAllScenes();
        const auto *stage = app.get<Stage>().item();
        while (!stage->childItems().isEmpty())
            delete stage->childItems().constFirst();
        // Deletes now what was to be deleted later, else a countdown would tick once more after its clock has gone.
        QCoreApplication::sendPostedEvents(nullptr, QEvent::DeferredDelete);
    }
};

/// What QML tells by console.error() belongs into the crash log, too.
static void hear(QtMsgType type, const QMessageLogContext &context, const QString &message)
{
    nextListener(type, context, message);
    if (type == QtCriticalMsg && QByteArrayView(context.category) == "qml" && Log::hooks().crashLog)
        Log::hooks().crashLog(message, message);
}

void Main::prepareProcess()
{
    nextListener = qInstallMessageHandler(hear);
    QCoreApplication::setApplicationName(u"Casino"_s);
    QCoreApplication::setOrganizationName(u"Casino"_s);
    mallopt(M_ARENA_MAX, 4); // else each of some forty threads keeps memory of its own
    // Left to itself, the allocator raises both limits with the first large picture, and then gives little back.
    mallopt(M_MMAP_THRESHOLD, 1024 * 1024);
    mallopt(M_TRIM_THRESHOLD, 256 * 1024);
    mallopt(M_TOP_PAD, 4 * 1024 * 1024); // room for some large pages at a time, which ./run asks for
    // By default Qt compiles a function of QML at its third call, and all threads stand still for a moment each time: a
    // tenth of a start. Now only those that are called often are compiled.
    if (!qEnvironmentVariableIsSet("QV4_JIT_CALL_THRESHOLD"))
        qputenv("QV4_JIT_CALL_THRESHOLD", "1000");
    // Qt lets up to 5 ms pass before each frame, now more and now less: movements would stumble.
    qputenv("QT_QPA_UPDATE_IDLE_TIME", "1");
    // Libraries read the environment on threads of their own, and a new name may move all of it. So those that the
    // window sets have their place before the first thread starts.
    for (const char *name : Window::environment)
        qputenv(name, qgetenv(name));
    // Two fingers would zoom a game until its buttons lie off the screen.
    qputenv("QTWEBENGINE_CHROMIUM_FLAGS", qgetenv("QTWEBENGINE_CHROMIUM_FLAGS") + " --disable-pinch");
    // While Qt looks for its display
    QThreadPool::globalInstance()->start([] { AssetCatalog::builtIn(); });
}

Main::Main(Options options) : m_options(std::move(options)), m_presence(m_links, m_options.patience)
{
    QThreadPool::globalInstance()->start(Fonts::load);
    if (!m_options.link.isEmpty())
        m_links.open(m_options.link);
    if (m_options.config.server.isEmpty()) {
        m_backend = OwnBackend::start(m_options.switches);
        if (m_backend) // else config/client.json names the server
            m_options.config.server = m_backend->url();
    }
    m_frameworks = std::make_unique<FrameworkManager>(m_options.config.store);
    m_options.config.store = m_frameworks->storeName();
    startRun();
    // Only now that the run has its threads, for none can start while the driver is being loaded.
    connect(&m_driver, &QFutureWatcher<void>::finished, this, [this] { window(); });
    m_driver.setFuture(Window::loadDriver());
}

Main::~Main()
{
    QThreadPool::globalInstance()->waitForDone(); // fonts and driver need the application while they load
}

App &Main::app() const
{
    return m_run->app;
}

Window &Main::window()
{
    if (m_window)
        return *m_window;
    m_driver.waitForFinished();
    m_window = std::make_unique<Window>(m_options.size);
    if (app().get<Config>().platform() == Config::Platform::Windows)
        m_shape = std::make_unique<WindowShape>(*m_window);
    enterWindow();
    return *m_window;
}

void Main::startRun()
{
    m_run = std::make_unique<Run>();
    auto &app = m_run->app;
    app.serve(&m_run->engine);
    m_run->readAhead(loadingScene);
    m_run->readAhead(u"lobby/scenes/lobby"_s);
    fillRun(app);
    connect(&app, &App::reloadRequested, this, &Main::reload, Qt::QueuedConnection);
    m_presence.follow(app);
    connect(&app.get<StartUp>(), &StartUp::finished, this, [this] {
        QTimer::singleShot(1s, &window(), &Window::endFirstFrames);
        showWhatWasAskedFor();
    });
    start(app.get<StartUp>().run(wantsLobby()), "startup");
}

void Main::reload()
{
    m_run.reset();
    startRun();
    if (m_window)
        enterWindow();
}

void Main::enterWindow()
{
    ArtProvider::keepPicturesOnThisThread(m_run->engine); // by now QtQuick has been read ahead
    m_window->setColor(SkinManager::skin().color(u"window"_s));
    auto &stage = app().get<Stage>();
    app().add<DragShield>(*m_window);
    stage.showIn(*m_window);
    app().get<Notifications>().showOn(m_run->engine, *stage.item());
    // On a fast line the start-up may be over before the window opens. Then nothing has to be waited for.
    if (!wantsLobby() || !app().get<StartUp>().isStarted())
        app().get<ScenesManager>().showBaseScene(loadingScene);
#ifdef HOUSE_DEVPAGE
    app().add<DevTools>(*m_window);
#endif
}

/// The order in which a run is put together: each service finds those that it needs.
void Main::fillRun(App &app)
{
    app.lend(*m_frameworks);
    app.lend(m_frameworks->telemetry());
    app.lend(m_frameworks->crashReporter());
    app.lend(m_frameworks->performance());
    app.lend(m_frameworks->signIn());
    app.lend(m_frameworks->store());
    app.lend(m_frameworks->ads());
    app.lend(m_frameworks->consent());
    app.lend(m_frameworks->supportChat());
    addCore(app, m_options.config);
    const auto &config = app.get<Config>();
    auto &downloads = app.add<Downloads>(app.scope());
    downloads.requireTls(config.isLive());
    downloads.connectTo(QUrl(config.storageUrl()));
    app.add<RemoteAssets>();
    SkinManager::choose(m_options.skin.isEmpty() ? app.get<Config>().edition().skin : m_options.skin);
    ArtProvider::install(m_run->engine, app.add<AssetManager>());
    app.add<PackageStore>(app.scope(), downloads, app.get<AssetManager>());
    app.add<DlcManager>(app.scope(), downloads,
                        DlcManager::Device{config.appVersion(), DlcManager::folderOf(config.platformWord())});
    app.add<Sounds>();
    auto &stage = app.add<Stage>(m_options.notch);
    stage.fit(m_options.size);
    app.lend(m_links);
    auto &scenes = app.add<ScenesManager>();
    scenes.setStage(&m_run->engine, stage.item());
    m_frameworks->prompts().setAsk(
        [&scenes](const QString &kind, const QVariantMap &data) { return scenes.ask(u"outside/"_s + kind, data); });
    connect(&stage, &Stage::handRested, &scenes, &ScenesManager::showWhatWaits);
    scenes.setClock([&clock = app.get<ServerClock>()] { return clock.now(); });
    app.add<AvatarCache>();
    const auto &texts = app.add<LocalizationManager>();
    connect(&texts, &LocalizationManager::changed, &app,
            [&texts, &assets = app.get<AssetManager>()] { assets.setLocale(QLocale(texts.localeLong())); });
    app.add<GamesManager>();
    app.add<GameBadges>();
    app.add<LoyaltyLevel>();
    app.add<TeaserManager>();
    app.add<Places>();
    app.add<FeatureList>();
    app.add<ShopScenes>();
    app.add<Clusters>();
    app.add<OfferManager>();
    app.add<RewardHelper>();
    app.add<RewardFlights>().setEngine(m_run->engine);
    app.add<TeaserActions>();
    const auto &commands = app.add<AppCommands>();
    connect(&m_links, &DeepLinkManager::deepLinkActivated, &commands, [this, &commands](auto &key, auto &value) {
        if (key == u"app_cmd")
            commands.run(value, m_links.value(u"app_cmd_param"_s));
    });
    app.add<MailboxCommands>();
    app.add<VideoAds>();
    app.add<GamePage>();
    app.add<BaseScenes>();
    app.add<Presenter>();
    app.add<Notifications>();
    app.add<PaymentManager>();
    app.add<PurchaseNotices>();
    app.add<RunStatus>();
    addFeatures(app);
    if (m_backend)
        m_backend->listLinksWithoutFeature(linksWithoutFeature(app));
    auto &startUp = app.add<StartUp>();
    connect(&startUp, &StartUp::finished, &app.get<ShopScenes>(), &ShopScenes::showUnreadPurchaseResults);
    connect(&startUp, &StartUp::fallbackNeeded, this, [this, &app](const QString &reason) {
        m_options.config.useFallback = true;
        app.reload(reason);
    });
}

void Main::showWhatWasAskedFor()
{
    if (!m_options.switches.isEmpty()) {
        // What the switches have pushed comes first, and gets a moment to arrive.
        if (m_backend->deliverPushes())
            m_options.switches.clear();
        QTimer::singleShot(200ms, &app(), [this] { showWhatWasAskedFor(); });
    } else if (app().get<FeatureList>().isAnyStarting()) {
        QTimer::singleShot(20ms, &app(), [this] { showWhatWasAskedFor(); });
    } else if (!m_options.scene.isEmpty()) {
        showScene();
    } else if (!m_options.grab.isEmpty()) {
        QTimer::singleShot(m_options.settle, this, &Main::grab);
    }
}

void Main::showScene()
{
    auto &scenes = m_run->app.get<ScenesManager>();
    const auto *scene = scenes.showPopupScene(m_options.scene, m_options.parameter);
    if (!m_options.grab.isEmpty())
        QTimer::singleShot(scene ? m_options.settle : 0, this, &Main::grab);
}

void Main::grab()
{
    const bool shown = m_options.scene.isEmpty() || m_run->app.get<ScenesManager>().isSceneOpen(m_options.scene);
    const bool saved = shown && m_window->grabWindow().save(m_options.grab);
    if (!saved)
        Log::error(u"There is no picture of "_s + m_options.scene);
    QCoreApplication::exit(saved ? 0 : 1);
}
