// Plays sessions, each in a process of its own: start, scroll, a popup, a game, home, quit. None may crash or hang.
#include "app/main.h"
#include "framework/basescenes.h"
#include "framework/games/gamepage.h"
#include "framework/games/gamesmanager.h"
#include "framework/scenesmanager.h"
#include "framework/stage.h"
#include "framework/startup.h"

#include <QElapsedTimer>
#include <QGuiApplication>
#include <QProcess>
#include <QRandomGenerator>
#include <QTemporaryDir>
#include <QTest>

#include <cstdio>

using namespace Qt::StringLiterals;
using namespace std::chrono_literals;

namespace {

constexpr auto patience = 20'000; // milliseconds, for each step

/// What one session does. The first step that doesn't come to its end is its result.
class Visit
{
public:
    explicit Visit(const QString &server) : m_main(Options{.config = {.server = server}}) { }

    const char *play()
    {
        const auto &scenes = get<ScenesManager>();
        if (!until([&] { return get<StartUp>().isStarted() && !scenes.isSceneOpen(u"common/scenes/loading"_s); }))
            return "start";
        for (int i = chance(1, 4); i > 0; --i)
            drag();
        get<ScenesManager>().closeAllPopupScenes(); // a finger may have tapped something
        if (!openAndClosePopup())
            return "popup";
        if (!get<GamePage>().isPossible())
            return nullptr;
        auto &base = get<BaseScenes>();
        base.goToPlayScene(anyOpenGame());
        if (!until([&] { return base.state() == BaseScenes::State::Playing; }))
            return "game";
        QTest::qWait(chance(0, 1500));
        if (chance(0, 4) == 0)
            return nullptr; // out of the middle of a game
        base.goToLobbyScene();
        return until([&] { return base.state() == BaseScenes::State::Lobby; }) ? nullptr : "home";
    }

private:
    template <class Service>
    Service &get() const
    {
        return m_main.app().get<Service>();
    }
    static int chance(int from, int to) { return QRandomGenerator::global()->bounded(from, to); }
    static bool until(const std::function<bool()> &done) { return QTest::qWaitFor(done, patience); }

    QString anyOpenGame() const
    {
        const auto &games = get<GamesManager>().games();
        for (;;) {
            const auto &game = games[chance(0, int(games.size()))];
            if (game.unlockLevel <= get<UserData>().level())
                return game.slug;
        }
    }

    void drag() const
    {
        auto *window = get<Stage>().item()->window();
        QPoint finger(chance(400, 900), chance(300, 500));
        const QPoint step(chance(20, 60) * (chance(0, 2) ? 1 : -1), chance(-40, 40));
        QTest::mousePress(window, Qt::LeftButton, {}, finger);
        for (int i = 0; i < 8; ++i)
            QTest::mouseMove(window, finger += step, 16);
        QTest::mouseRelease(window, Qt::LeftButton, {}, finger);
        QTest::qWait(chance(0, 600));
    }

    bool openAndClosePopup() const
    {
        auto &scenes = get<ScenesManager>();
        const auto address = u"outside/chat"_s;
        auto *popup = scenes.showPopupScene(address);
        if (!popup)
            return false;
        QTest::qWait(chance(0, 500));
        popup->closeScene();
        return until([&] { return !scenes.isPopUpVisible(); });
    }

    Main m_main;
};

int playOne(int argc, char *argv[])
{
    QCoreApplication::setAttribute(Qt::AA_ShareOpenGLContexts);
    const QGuiApplication app(argc, argv);
    const char *failed = Visit(QString::fromLocal8Bit(argv[2])).play();
    if (failed)
        std::printf("stuck at the step: %s\n", failed);
    return failed ? 1 : 0;
}

} // namespace

int main(int argc, char *argv[])
{
    if (argc > 2 && qstrcmp(argv[1], "play") == 0)
        return playOne(argc, argv);

    const QGuiApplication app(argc, argv); // the sandbox paints letters
    const int count = argc > 1 ? atoi(argv[1]) : 300;
    const QTemporaryDir home;
    qputenv("XDG_DATA_HOME", home.path().toUtf8());
    Sandbox sandbox({});
    sandbox.start();
    int failures = 0;
    QElapsedTimer time;
    time.start();
    for (int i = 1; i <= count; ++i) {
        QProcess session;
        session.start(app.applicationFilePath(), {u"play"_s, sandbox.url()});
        const bool ended = session.waitForFinished(5 * patience);
        if (ended && session.exitStatus() == QProcess::NormalExit && session.exitCode() == 0)
            continue;
        ++failures;
        std::printf("session %d %s\n%s%s\n", i, ended ? "failed" : "hung", session.readAllStandardOutput().constData(),
                    session.readAllStandardError().right(2000).constData());
        session.kill();
        session.waitForFinished();
    }
    std::printf("%d sessions: %d failed; %.1f s each\n", count, failures, double(time.elapsed()) / 1000 / count);
    return failures == 0 ? 0 : 1;
}
