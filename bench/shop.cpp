// Taps the shop's button over the lobby and tells when the first frame with its cards is drawn: within 300 ms, also the
// first time. xvfb-run -a -s "-screen 0 1280x720x24" bench_shop
#include "app/main.h"
#include "framework/scenes/scenesmanager.h"
#include "framework/start/startup.h"
#include "tests/hand.h"

#include <QElapsedTimer>
#include <QGuiApplication>
#include <QQuickWindow>
#include <QTest>

#include <cstdio>
#include <ctime>

using namespace Qt::StringLiterals;

static const auto shopAddress = u"shop/v2/scenes/shopv2"_s;

/// The first item of that QML type that can be seen.
static QQuickItem *inSight(QQuickItem *item, const char *type)
{
    if (!item || !item->isVisible() || item->opacity() < 0.1)
        return nullptr;
    if (QByteArrayView(item->metaObject()->className()).startsWith(type))
        return item;
    for (auto *child : item->childItems()) {
        if (auto *found = inSight(child, type))
            return found;
    }
    return nullptr;
}

/// In milliseconds; none when no card comes.
static std::optional<double> tapToCards(ScenesManager &scenes, QQuickItem &button)
{
    auto &window = *button.window();
    struct Watch {
        QElapsedTimer time;
        std::atomic<bool> hasCards = false;
        std::atomic<qint64> drawn = 0;
    };
    const auto watch = std::make_shared<Watch>(); // frames end on the thread that draws
    const auto look
        = [watch, &scenes] { watch->hasCards = watch->hasCards || inSight(scenes.scene(shopAddress), "PackFace_"); };
    const auto stop = [watch] {
        if (watch->hasCards && watch->drawn == 0)
            watch->drawn = watch->time.nsecsElapsed();
    };
    QObject context;
    QObject::connect(&window, &QQuickWindow::afterSynchronizing, &context, look, Qt::DirectConnection);
    QObject::connect(&window, &QQuickWindow::frameSwapped, &context, stop, Qt::DirectConnection);
    watch->time.start();
    Hand::tap(window, button.mapToScene(button.boundingRect().center()).toPoint());
    if (!QTest::qWaitFor([&] { return watch->drawn > 0; }, 10'000))
        return {};
    return double(watch->drawn) / 1e6;
}

int main(int argc, char *argv[])
{
    QCoreApplication::setAttribute(Qt::AA_ShareOpenGLContexts);
    QGuiApplication application(argc, argv);
    Main client({.size = {1280, 720}});
    const auto &app = client.app();
    if (!QTest::qWaitFor([&] { return app.get<StartUp>().isStarted(); }, 30'000))
        return 1;
    QTest::qWait(4000); // the catalogue, and the art of the games
    auto &scenes = app.get<ScenesManager>();

    QList<double> times;
    while (times.size() < 8) {
        do { // the shop, and whatever greets a player
            scenes.closeAllPopupScenes();
            scenes.closeCurrentOverlayScene(false);
            QTest::qWait(700);
        } while (scenes.isPopUpVisible() || scenes.isOverlayVisible());
        auto *button = inSight(scenes.scenes().first()->window()->contentItem(), "ShopButton_");
        const auto before = std::clock();
        const auto time = button ? tapToCards(scenes, *button) : std::nullopt;
        if (!time) {
            std::puts(button ? "The shop shows no cards" : "There is no shop button");
            return 1;
        }
        times += *time;
        std::printf("%.0f ms, in which all threads worked %.0f ms\n", *time,
                    1e3 * double(std::clock() - before) / CLOCKS_PER_SEC);
        QTest::qWait(700);
    }
    const double first = times.takeFirst();
    std::ranges::sort(times);
    const double half = times[times.size() / 2];
    std::printf("the shop's cards: %.0f ms after the first tap; later %.0f ms for half the taps, %.0f ms at the most; "
                "allowed 300 ms\n",
                first, half, times.last());
    return qMax(first, half) <= 300 ? 0 : 1;
}
