#include "commands.h"
#include "tests/support/roadfile.h"

#include <QElapsedTimer>
#include <QFile>
#include <QMutex>
#include <QQuickWindow>

using namespace Qt::StringLiterals;

namespace {

/// Keeps a window drawing, so that every pause between two frames is one that a player would see.
class FrameWatch : public QObject
{
public:
    FrameWatch(QQuickWindow &window, QString name) : m_name(std::move(name))
    {
        const auto count = [frames = m_frames] {
            const QMutexLocker lock(&frames->lock);
            if (frames->sinceLast.isValid())
                frames->pauses += double(frames->sinceLast.nsecsElapsed()) / 1e6;
            frames->sinceLast.start();
        };
        connect(&window, &QQuickWindow::frameSwapped, this, count, Qt::DirectConnection);
        connect(&window, &QQuickWindow::frameSwapped, this, [&window] { window.update(); });
        window.update();
    }

    /// False when there was no frame to judge.
    bool printRow() const
    {
        constexpr double late = 25;
        const QMutexLocker lock(&m_frames->lock);
        auto pauses = m_frames->pauses;
        if (pauses.isEmpty())
            return Driver::refuse(m_name + u": no frames"_s) == 0;
        std::ranges::sort(pauses);
        const auto lateOnes = std::ranges::count_if(pauses, [](double pause) { return pause > late; });
        std::printf("%-44s %5.1f %% of %4lld frames later than 25 ms; middle %.1f ms, longest %.0f ms\n",
                    qUtf8Printable(m_name), 100 * double(lateOnes) / double(pauses.size()), pauses.size(),
                    pauses[pauses.size() / 2], pauses.last());
        return true;
    }

private:
    struct Frames {
        QMutex lock; // they are counted on the thread that draws
        QElapsedTimer sinceLast;
        QList<double> pauses;
    };
    const QString m_name;
    const std::shared_ptr<Frames> m_frames = std::make_shared<Frames>();
};

} // namespace

int Driver::walk(const QStringList &steps, const QString &pictures)
{
    QStringList lines;
    QString path = u"step"_s;
    for (const auto &step : steps) {
        if (!step.endsWith(u".road")) {
            lines += step;
            continue;
        }
        QFile file(path = step);
        if (!file.open(QFile::ReadOnly))
            return refuse(step + u" can't be read"_s);
        lines += QString::fromUtf8(file.readAll()).split(u'\n');
    }
    const RoadFile file(lines, path);
    Road road(file.options({.pictures = pictures}), file.place());
    if (!file.walk(road) || !road.picture("end"))
        return refuse(road.failure());
    std::puts(qUtf8Printable(road.describe()));
    return 0;
}

int Driver::measureFrames(const QStringList &files)
{
    int failures = 0;
    for (const auto &path : files) {
        const auto file = RoadFile::read(path);
        Road road(file.options({.size = {844, 390}, .speed = 1, .pictures = {}}), file.place());
        std::optional<FrameWatch> watch;
        int rows = 0;
        const auto measure = [&](const QString &name) {
            if (watch && road.failure().isEmpty())
                rows += watch->printRow();
            watch.reset();
            if (!name.isEmpty())
                watch.emplace(road.window(), name);
        };
        const bool walked = file.walk(road, measure);
        measure({});
        if (!walked || rows == 0)
            failures += refuse(walked ? path + u" measures nothing"_s : road.failure());
    }
    return qMin(failures, 1);
}
