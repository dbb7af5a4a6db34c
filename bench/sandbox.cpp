// How long every test and every road waits until its sandbox has started, and until it has ended.
#include "sandbox/sandbox.h"

#include <QElapsedTimer>
#include <QGuiApplication>

#include <cstdio>

int main(int argc, char *argv[])
{
    qputenv("QT_QPA_PLATFORM", "offscreen");
    const QGuiApplication application(argc, argv);
    constexpr qint64 limit = 50;
    qint64 best = std::numeric_limits<qint64>::max();
    for (int i = 0; i < 10; ++i) {
        QElapsedTimer timer;
        timer.start();
        Sandbox sandbox({});
        sandbox.start();
        sandbox.stop();
        best = std::min(best, timer.elapsed());
    }
    std::printf("sandbox, start and end: %lld ms, allowed are %lld\n", best, limit);
    return best <= limit ? 0 : 1;
}
