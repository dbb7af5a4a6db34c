#include "app/main.h"
#include "app/player/userdata.h"
#include "framework/rewards/rewards.h"
#include "framework/scenes/scenesmanager.h"
#include "framework/start/startup.h"
#include "ui/particles/particleflight.h"

#include <QElapsedTimer>
#include <QEventLoop>
#include <QGuiApplication>
#include <QQmlComponent>
#include <QTest>
#include <QTimer>

#include <cstdio>

using namespace Qt::StringLiterals;

/// A balance counts up while 60 coins fly over the lobby of a phone: no frame may take longer than 25 ms.
int main(int argc, char *argv[])
{
    const double allowed = 25; // milliseconds
    constexpr int rounds = 20; // until one isn't disturbed by other programs

    QGuiApplication application(argc, argv);
    Main client({.size = {844, 390}});
    auto &app = client.app();
    if (!QTest::qWaitFor([&] { return app.get<StartUp>().isStarted(); }, 30'000))
        return 1;
    QTest::qWait(4000); // the art of the games
    auto *lobby = app.get<ScenesManager>().scene(u"lobby/scenes/lobby"_s);
    auto *window = lobby->window();
    QQmlComponent component(qmlEngine(lobby));
    component.setData("import Casino.Ui\nParticleFlight { mode: ParticleFlight.Fountain; spawnCount: 60;"
                      "pictures: ['icons/chips']; points: [Qt.point(700, 600)] }",
                      {});
    auto *flight = qobject_cast<ParticleFlight *>(component.create());
    flight->setParentItem(lobby);
    flight->setSize(lobby->size());
    QTest::qWait(200);

    double best = 1e9;
    for (int round = 0; round < rounds && best > allowed; ++round) {
        QElapsedTimer clock;
        QList<double> frames;
        QObject context;
        clock.start();
        QObject::connect(
            window, &QQuickWindow::frameSwapped, &context,
            [&] { frames += double(clock.nsecsElapsed()) / 1e6, clock.restart(); }, Qt::DirectConnection);
        app.get<UserData>().setWalletChips(app.get<UserData>().walletChips() + 123'456'789);
        // A loop of its own, for QTest's waiting sleeps between the frames.
        QEventLoop flying;
        QObject::connect(flight, &ParticleFlight::completed, &flying, &QEventLoop::quit);
        QTimer::singleShot(10'000, &flying, [&flying] { flying.exit(1); });
        flight->play();
        if (flying.exec() != 0)
            return 1;
        frames.removeFirst();
        std::ranges::sort(frames);
        const double longest = frames.last();
        best = qMin(best, longest);
        std::printf("%lld frames, half of them in %.1f ms, all in %.1f ms\n", (long long)frames.size(),
                    frames[frames.size() / 2], longest);
    }
    delete flight;
    std::printf("longest frame of the best round: %.1f ms, allowed %.0f ms\n", best, allowed);
    return best <= allowed ? 0 : 1;
}
