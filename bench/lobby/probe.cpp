#include "app/main.h"
#include "framework/scenes/stage.h"
#include "ui/images/remoteimage.h"

#include <QElapsedTimer>
#include <QGuiApplication>
#include <QMutex>
#include <QPropertyAnimation>
#include <QSocketNotifier>

using namespace Qt::StringLiterals;

/// bench_lobby <server> <width>x<height>
///
/// Runs the client as it is, tells when the lobby's pictures are drawn, and takes orders from the standard input:
/// "scroll <seconds> <units a second>" is answered with the time of each frame, "frames" with their number.
class Probe : public QObject
{
public:
    explicit Probe(QQuickWindow *window) : m_window(window)
    {
        connect(window, &QQuickWindow::frameSwapped, this, &Probe::note, Qt::DirectConnection);
        connect(window, &QQuickWindow::beforeSynchronizing, this, &Probe::look, Qt::DirectConnection);
        connect(&m_input, &QSocketNotifier::activated, this, &Probe::obey);
        connect(&m_scroll, &QPropertyAnimation::finished, this, &Probe::finishScroll);
        m_clock.start();
    }

private:
    static void tell(const QByteArray &line)
    {
        puts(line.constData());
        fflush(stdout);
    }

    static void collect(QQuickItem *item, const char *type, QList<QQuickItem *> &found)
    {
        if (!item->isVisible())
            return;
        if (item->inherits(type))
            found += item;
        for (auto *child : item->childItems())
            collect(child, type, found);
    }
    QList<QQuickItem *> items(const char *type) const
    {
        QList<QQuickItem *> found;
        collect(m_window->contentItem(), type, found);
        return found;
    }

    /// On the render thread.
    void note()
    {
        if (m_complete && !std::exchange(m_told, true))
            tell(R"({"event": "drawn"})");
        const QMutexLocker lock(&m_lock);
        m_times += m_clock.nsecsElapsed();
    }

    /// At least a screen of pictures, and all of them there.
    bool isLobbyComplete() const
    {
        const QRectF screen({0, 0}, QSizeF(m_window->size()));
        int inView = 0;
        for (const auto *image : items("RemoteImage")) {
            if (!screen.intersects(image->mapRectToScene(image->boundingRect())))
                continue;
            const bool isWanted
                = !image->property("url").toString().isEmpty() && !image->property("hasFailed").toBool();
            if (isWanted && !image->property("ready").toBool())
                return false;
            ++inView;
        }
        return inView >= 8 && m_window->contentItem()->opacity() == 1;
    }

    /// On the render thread, while the main one waits: this is what the frame will show.
    void look() { m_complete = m_complete || isLobbyComplete(); }

    void obey()
    {
        char line[200];
        if (!fgets(line, sizeof line, stdin)) {
            QCoreApplication::quit();
            return;
        }
        const auto words = QString::fromLatin1(line).trimmed().split(u' ');
        if (words.first() == u"scroll")
            scroll(words.value(1).toDouble(), words.value(2).toDouble());
        else
            tell(R"({"frames": )" + QByteArray::number(takeTimes(false).size()) + '}');
    }

    void scroll(double seconds, double speed)
    {
        auto *view = items("QQuickFlickable").first();
        const bool sideways = view->property("sideways").toBool();
        const char *position = sideways ? "contentX" : "contentY";
        const double length = sideways ? view->property("contentWidth").toDouble() - view->width()
                                       : view->property("contentHeight").toDouble() - view->height();
        const double start = view->property(position).toDouble();
        takeTimes(true);
        m_scroll.setTargetObject(view);
        m_scroll.setPropertyName(position);
        m_scroll.setStartValue(start);
        m_scroll.setEndValue(start < length / 2 ? qMin(length, start + speed * seconds)
                                                : qMax(0.0, start - speed * seconds));
        m_scroll.setDuration(int(seconds * 1000));
        m_scroll.start();
    }

    void finishScroll()
    {
        const auto times = takeTimes(true);
        QByteArrayList frames;
        for (qsizetype i = 1; i < times.size(); ++i)
            frames += QByteArray::number(double(times[i] - times[i - 1]) / 1e6, 'f', 1);
        tell(R"({"event": "scrolled", "frames": [)" + frames.join(", ") + "]}");
    }

    QList<qint64> takeTimes(bool forget)
    {
        const QMutexLocker lock(&m_lock);
        return forget ? std::exchange(m_times, {}) : m_times;
    }

    QQuickWindow *m_window;
    QSocketNotifier m_input{0, QSocketNotifier::Read};
    QPropertyAnimation m_scroll;
    QElapsedTimer m_clock;
    QMutex m_lock;
    QList<qint64> m_times;
    bool m_complete = false;
    bool m_told = false;
};

int main(int argc, char *argv[])
{
    Main::prepareProcess();
    QGuiApplication app(argc, argv);
    const auto sides = QString::fromLatin1(argv[2]).split(u'x');
    Main main({.size = {sides[0].toInt(), sides[1].toInt()}, .config = {.server = QString::fromLocal8Bit(argv[1])}});
    std::optional<Probe> probe;
    QObject::connect(main.app().get<Stage>().item(), &QQuickItem::windowChanged, [&probe](QQuickWindow *window) {
        if (window)
            probe.emplace(window);
    });
    return QGuiApplication::exec();
}
