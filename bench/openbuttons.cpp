// Opens a scene with 400 buttons and tells how long the main thread works on it: 50 ms at the most.
#include "app/main.h"
#include "framework/scenes/scenesmanager.h"
#include "framework/start/startup.h"
#include "framework/texts/localization.h"

#include <QGuiApplication>
#include <QTest>

#include <cstdio>
#include <ctime>

using namespace Qt::StringLiterals;

/// Milliseconds that this thread has worked: what else the machine does isn't counted.
static double workedMilliseconds()
{
    timespec time{};
    clock_gettime(CLOCK_THREAD_CPUTIME_ID, &time);
    return double(time.tv_sec) * 1e3 + double(time.tv_nsec) / 1e6;
}

int main(int argc, char *argv[])
{
    QGuiApplication gui(argc, argv);
    Main client({.lobby = false});
    auto &scenes = client.app().get<ScenesManager>();
    if (!QTest::qWaitFor([&] { return client.app().get<StartUp>().isStarted(); }, 30'000))
        return 1;
    auto &window = *scenes.scenes().first()->window();

    // Nobody's first screen has 400 buttons.
    scenes.showPopupScene(u"gallery/scenes/popup"_s);
    window.grabWindow();
    scenes.closeScene(u"gallery/scenes/popup"_s);

    double first = 0, later = 1e9;
    for (int i = 0; i < 12; ++i) {
        const double before = workedMilliseconds();
        const auto *scene = scenes.showPopupScene(u"gallery/scenes/manybuttons"_s);
        const double milliseconds = workedMilliseconds() - before;
        if (!scene)
            return 1;
        window.grabWindow();
        const double shown = workedMilliseconds() - before;
        if (i == 0)
            first = milliseconds;
        else
            later = qMin(later, milliseconds);
        std::printf("created in %.1f ms, shown in %.1f ms\n", milliseconds, shown);
        scenes.closeScene(u"gallery/scenes/manybuttons"_s);
        QTest::qWait(50);
    }
    std::printf("400 buttons: %.1f ms the first time, %.1f ms afterwards, allowed 50 ms\n", first, later);
    return later < 50 ? 0 : 1;
}
