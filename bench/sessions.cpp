// Plays sessions, each in a process and with a home of its own: start, scroll, a popup, a game, home, quit. None may
// crash or hang.
//
//     bench_sessions [how many] [how many at once]
//     bench_sessions play <server> <number of the session, which decides what it does>
#include "app/main.h"
#include "framework/games/gamepage.h"
#include "framework/games/gamesmanager.h"
#include "framework/scenes/basescenes.h"
#include "framework/scenes/scenesmanager.h"
#include "framework/scenes/stage.h"
#include "framework/start/startup.h"
#include "sandbox/sandbox.h"
#include "tests/hand.h"

#include <QElapsedTimer>
#include <QGuiApplication>
#include <QProcess>
#include <QRandomGenerator>
#include <QTemporaryDir>
#include <QTest>

#include <atomic>
#include <cstdio>
#include <thread>

using namespace Qt::StringLiterals;
using namespace std::chrono_literals;

namespace {

constexpr auto patience = 60'000; // milliseconds, for each step

/// What one session does. The first step that doesn't come to its end is its result.
class Visit
{
public:
    Visit(const QString &server, int number)
        : m_main(Options{.config = {.server = server}}), m_dice(quint32(number)) { }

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
        const auto playsOnceGreeted = [&] {
            get<ScenesManager>().closeAllPopupScenes();
            get<ScenesManager>().closeCurrentOverlayScene(false); // the day's gift, and whatever waits behind it
            return base.state() == BaseScenes::State::Playing;
        };
        if (!until(playsOnceGreeted))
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
    int chance(int from, int to) { return m_dice.bounded(from, to); }
    static bool until(const std::function<bool()> &done) { return QTest::qWaitFor(done, patience); }

    QString anyOpenGame()
    {
        const auto &games = get<GamesManager>().games();
        for (;;) {
            const auto &game = games[chance(0, int(games.size()))];
            if (game.unlockLevel <= get<UserData>().level())
                return game.slug;
        }
    }

    void drag()
    {
        auto *window = get<Stage>().item()->window();
        QPoint finger(chance(400, 900), chance(300, 500));
        const QPoint step(chance(20, 60) * (chance(0, 2) ? 1 : -1), chance(-40, 40));
        Hand::press(*window, finger);
        for (int i = 0; i < 8; ++i)
            Hand::move(*window, finger += step, 16);
        Hand::release(*window, finger);
        QTest::qWait(chance(0, 600));
    }

    bool openAndClosePopup()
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
    QRandomGenerator m_dice;
};

int playOne(int argc, char *argv[])
{
    const QGuiApplication app(argc, argv);
    const char *failed = Visit(QString::fromLocal8Bit(argv[2]), atoi(argv[3])).play();
    if (failed)
        std::printf("stuck at the step: %s\n", failed);
    return failed ? 1 : 0;
}

/// False: its folder stays, with what it wrote and said.
bool succeeds(const QString &server, int number, const QDir &folder)
{
    const auto home = folder.filePath(QString::number(number));
    QDir().mkpath(home);
    auto environment = QProcessEnvironment::systemEnvironment();
    environment.insert(u"XDG_DATA_HOME"_s, home);
    environment.insert(u"XDG_CONFIG_HOME"_s, home);
    const auto log = home + u"/log"_s;
    QProcess session;
    session.setProcessEnvironment(environment);
    session.setProcessChannelMode(QProcess::MergedChannels);
    session.setStandardOutputFile(log);
    session.start(QCoreApplication::applicationFilePath(), {u"play"_s, server, QString::number(number)});
    const bool ended = session.waitForFinished(5 * patience);
    if (ended && session.exitStatus() == QProcess::NormalExit && session.exitCode() == 0)
        return QDir(home).removeRecursively();
    session.kill();
    session.waitForFinished();
    QFile text(log);
    const auto said = text.open(QFile::ReadOnly) ? text.readAll().right(2000) : QByteArray();
    std::printf("session %d %s, its log is %s\n%s\n", number,
                !ended                                            ? "hung"
                    : session.exitStatus() == QProcess::CrashExit ? "crashed"
                                                                  : "failed",
                qPrintable(log), said.constData());
    return false;
}

} // namespace

int main(int argc, char *argv[])
{
    if (argc > 3 && qstrcmp(argv[1], "play") == 0)
        return playOne(argc, argv);

    const QGuiApplication app(argc, argv); // the sandbox paints letters
    const int count = argc > 1 ? atoi(argv[1]) : 300;
    const int atOnce = argc > 2 ? atoi(argv[2]) : 1;
    QTemporaryDir folder;
    qputenv("XDG_DATA_HOME", folder.path().toUtf8());
    Sandbox sandbox({});
    sandbox.start();
    QElapsedTimer time;
    time.start();
    std::atomic_int next = 1;
    std::atomic_int failures = 0;
    std::vector<std::jthread> players;
    for (int i = 0; i < atOnce; ++i)
        players.emplace_back([&] {
            for (int number = next++; number <= count; number = next++)
                failures += succeeds(sandbox.url(), number, QDir(folder.path())) ? 0 : 1;
        });
    players.clear(); // when all have played
    folder.setAutoRemove(failures == 0);
    std::printf("%d sessions, %d at once: %d failed; %.1f s each\n", count, atOnce, int(failures),
                double(time.elapsed()) / 1000 * atOnce / count);
    return failures == 0 ? 0 : 1;
}
