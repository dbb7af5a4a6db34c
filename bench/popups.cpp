// Taps a button over the lobby of a phone that opens a popup, and tells how long its first frame takes: for half the
// taps no longer than two refreshes of the screen.
#include "app/main.h"
#include "framework/scenes/scenesmanager.h"
#include "framework/scenes/stage.h"
#include "framework/start/startup.h"
#include "sandbox/sandbox.h"
#include "tests/hand.h"
#include "ui/buttons/tapplate.h"

#include <QElapsedTimer>
#include <QGuiApplication>
#include <QQmlComponent>
#include <QTest>

#include <cstdio>

using namespace Qt::StringLiterals;

static constexpr int tapsEach = 10;

/// Milliseconds from the tap to the end of the first frame that shows what it has changed.
static double firstFrame(QQuickWindow &window, QPoint place)
{
    QElapsedTimer time;
    std::atomic<bool> changed = false;
    std::atomic<qint64> shown = 0;
    QObject context;
    QObject::connect(
        &window, &QQuickWindow::afterSynchronizing, &context, [&] { changed = true; }, Qt::DirectConnection);
    QObject::connect(
        &window, &QQuickWindow::frameSwapped, &context,
        [&] {
            if (changed && shown == 0)
                shown = time.nsecsElapsed();
        },
        Qt::DirectConnection);
    time.start();
    Hand::tap(window, place);
    changed = false; // a frame that was on its way shows the screen as it was
    shown = 0;
    return QTest::qWaitFor([&] { return shown > 0; }, 5000) ? double(shown) / 1e6 : 5000;
}

int main(int argc, char *argv[])
{
    qputenv("QSG_ATLAS_WIDTH", "2048");
    qputenv("QSG_ATLAS_HEIGHT", "2048");
    QCoreApplication::setAttribute(Qt::AA_ShareOpenGLContexts);
    QGuiApplication application(argc, argv);
    Sandbox sandbox({.lively = false}); // no gift of the day lies over the lobby
    sandbox.start();
    Main client({.size = {844, 390}, .config = {.server = sandbox.url()}});
    const auto &app = client.app();
    if (!QTest::qWaitFor([&] { return app.get<StartUp>().isStarted(); }, 30'000))
        return 1;
    QTest::qWait(4000); // the art of the games
    auto &scenes = app.get<ScenesManager>();
    auto *lobby = scenes.scene(u"lobby/scenes/lobby"_s);
    QQmlComponent component(qmlEngine(lobby));
    component.setData("import Casino.Ui\nDefaultButton { text: 'Open'; width: 200 }", {});
    auto *button = qobject_cast<TapPlate *>(component.create());
    button->setParentItem(lobby);
    const auto place = button->mapToScene(button->boundingRect().center()).toPoint();

    const QVariantMap question{{u"headline"_s, u"Leave?"_s}, {u"confirm"_s, u"Yes"_s}, {u"cancel"_s, u"No"_s}};
    QList<double> all;
    for (const auto &[address, parameter] :
         {std::pair(u"gallery/scenes/popup"_s, QVariantMap()),
          {u"confirmation/confirmation"_s, QVariantMap{{u"layout"_s, question}}},
          {u"lobby/scenes/levellocked"_s, QVariantMap{{u"game"_s, u"dino-derby"_s}, {u"minLevel"_s, 20}}}}) {
        QObject tap;
        QObject::connect(button, &TapPlate::tapped, &tap, [&] { scenes.showPopupScene(address, parameter); });
        QList<double> times;
        for (int i = 0; i < tapsEach; ++i) {
            times += firstFrame(*lobby->window(), place);
            if (!scenes.isSceneOpen(address))
                return 1;
            QTest::qWait(400);
            scenes.closeScene(address);
            QTest::qWait(400);
        }
        all += times;
        std::ranges::sort(times);
        std::printf("%s: %.1f ms for half the taps, %.1f ms at the most\n", qPrintable(address),
                    times[times.size() / 2], times.last());
    }
    delete button;
    std::ranges::sort(all);
    const double half = all[all.size() / 2];
    const double twoRefreshes = 2 * 1000.0 / 60;
    std::printf("first frame of a popup: %.1f ms for half the taps, allowed %.1f ms\n", half, twoRefreshes);
    return half <= twoRefreshes ? 0 : 1;
}
