#include "main.h"

#include "assets/skin/skin.h"
#include "foundation/log.h"
#include "framework/scenesmanager.h"
#include "framework/stage.h"
#include "ui/painted/artprovider.h"

#include <QGuiApplication>

using namespace Qt::StringLiterals;
using namespace std::chrono_literals;

/// One run and the QML engine that shows it. Views go first, then their engine, then what they bind to.
struct Run {
    App app;
    QQmlEngine engine;

    ~Run()
    {
        app.scope().cancel();
        if (auto *scenes = app.find<ScenesManager>())
            scenes->unloadAllScenes();
    }
};

Main::Main(Options options) : m_options(std::move(options))
{
    SkinManager::choose(m_options.skin);
    m_window.setColor(SkinManager::skin().color(u"window"_s));
    m_window.setTitle(QCoreApplication::applicationName());
    m_window.setMinimumSize({480, 270});
    m_window.resize(m_options.size);
    m_window.show();
    startRun();
}

Main::~Main() = default;

void Main::startRun()
{
    m_run.reset();
    m_run = std::make_unique<Run>();
    auto &app = m_run->app;
    app.serve(&m_run->engine);
    ArtProvider::install(m_run->engine, app.add<AssetManager>());
    auto &stage = app.add<Stage>(m_window.contentItem(), m_options.notch);
    auto &scenes = app.add<ScenesManager>();
    scenes.setStage(&m_run->engine, stage.item());
    connect(&app, &App::reloadRequested, this, &Main::startRun, Qt::QueuedConnection);
    if (!m_options.scene.isEmpty())
        showScene();
}

void Main::showScene()
{
    auto &scenes = m_run->app.get<ScenesManager>();
    scenes.startQueue();
    const auto *scene = scenes.showPopupScene(m_options.scene, m_options.parameter);
    if (!m_options.grab.isEmpty())
        QTimer::singleShot(scene ? m_options.settle : 0, this, &Main::grab);
}

void Main::grab()
{
    const bool shown = m_run->app.get<ScenesManager>().isSceneOpen(m_options.scene);
    const bool saved = shown && m_window.grabWindow().save(m_options.grab);
    if (!saved)
        Log::error(u"There is no picture of "_s + m_options.scene);
    QCoreApplication::exit(saved ? 0 : 1);
}
