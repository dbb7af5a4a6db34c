#pragma once

#include "app/start/config.h"
#include "framework/links/deeplinks.h"
#include "ownbackend.h"
#include "presence.h"
#include "services/frameworkmanager.h"
#include "wakelock.h"
#include "window.h"
#include "windowshape.h"

#include <QFutureWatcher>
#include <QVariantMap>

struct Run;

/// What the command line asks for.
struct Options {
    QSize size{1280, 720};
    bool lobby = true; // where every start ends
    QString scene; // opens this scene alone
    QVariantMap parameter;
    QString grab; // takes a picture of it, or of the lobby, then quits
    QString link; // that the client is opened with
    int settle = 900; // milliseconds before the picture
    QString skin; // empty: the edition's
    bool notch = false;
    QStringList switches; // of its own sandbox, "name=value" each
    std::chrono::milliseconds patience = std::chrono::minutes(10); // with a player who is away
    ConfigOptions config; // without a server the client takes its own
};

/// The process: the window, and one run of the app after the other in it.
class Main : public QObject
{
    Q_OBJECT
public:
    /// Before there is an application object.
    static void prepareProcess();

    explicit Main(Options options);
    ~Main() override;

    App &app() const;
    /// The window opens by itself as soon as the graphics driver is there. Who asks earlier waits for that.
    Window &window();

private:
    void startRun();
    void fillRun(App &app);
    void reload();
    void enterWindow();
    bool wantsLobby() const { return m_options.lobby && m_options.scene.isEmpty(); }
    void showWhatWasAskedFor();
    void showScene();
    void grab();

    Options m_options;
    std::unique_ptr<OwnBackend> m_backend;
    std::unique_ptr<FrameworkManager> m_frameworks;
    DeepLinkManager m_links{qApp};
    Presence m_presence;
    const WakeLock m_wakeLock;
    QFutureWatcher<void> m_driver;
    std::unique_ptr<Window> m_window;
    std::unique_ptr<WindowShape> m_shape;
    std::unique_ptr<Run> m_run;
};
