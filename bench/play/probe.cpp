#include "app/main.h"
#include "app/player/userdata.h"
#include "features/slots/play/playscene.h"
#include "framework/games/gamesmanager.h"
#include "framework/scenes/basescenes.h"
#include "framework/scenes/scenesmanager.h"
#include "tests/hand.h"

#include <QBasicTimer>
#include <QElapsedTimer>
#include <QGuiApplication>
#include <QJSEngine>
#include <QMetaEnum>
#include <QSocketNotifier>
#include <QTimer>

using namespace Qt::StringLiterals;

/// Runs the client as it is and takes orders from the standard input: "play <slug>", "open <slug>" without the
/// question for a bet, "home", "popup <address>", "panel <feature>" beside the game, "close" for popups, "tap <x> <y>",
/// "balance", "picture <file>", "page <script>", "frames <seconds>": the milliseconds of each while all of them are
/// drawn, and "held": for how long the client was busy at the most since it was asked last. What happens is told in a
/// line of JSON each, with the time in milliseconds.
class Probe : public QObject
{
    Q_OBJECT
public:
    explicit Probe(QQuickWindow *window) : m_window(window)
    {
        connect(&m_input, &QSocketNotifier::activated, this, &Probe::obey);
        connect(window, &QQuickWindow::frameSwapped, this, &Probe::findClient, Qt::QueuedConnection);
    }

    Q_INVOKABLE void tell(const QString &event, const QVariant &value = {}) const
    {
        const auto line = Json::object(
            {{"event", event}, {"value", value.toString()}, {"time", QDateTime::currentMSecsSinceEpoch()}});
        puts(line.toJson().constData());
        fflush(stdout);
    }

private:
    template <class Item>
    static Item *find(QQuickItem *parent, const char *type)
    {
        for (auto *child : parent->childItems()) {
            if (child->inherits(type))
                return static_cast<Item *>(child);
            if (auto *found = find<Item>(child, type))
                return found;
        }
        return nullptr;
    }

    /// The lobby stands.
    void findClient()
    {
        const auto *scene = find<Scene>(m_window->contentItem(), "Scene");
        if (m_client || !scene || !scene->address().startsWith(u"lobby"))
            return;
        m_client = &App::of(qmlEngine(scene));
        const auto &scenes = m_client->get<BaseScenes>();
        tell(u"lobby"_s);
        connect(&scenes, &BaseScenes::changed, this, [this, &scenes] {
            const auto state = QMetaEnum::fromType<BaseScenes::State>().valueToKey(int(scenes.state()));
            const auto now = QString::fromLatin1(state) + (scenes.hasFailed() ? u" failed"_s : QString());
            if (std::exchange(m_state, now) != now)
                tell(now);
        });
    }

    void obey()
    {
        char line[2000];
        if (!fgets(line, sizeof line, stdin))
            return QCoreApplication::quit();
        const auto order = QString::fromUtf8(line).trimmed();
        const auto what = order.section(u' ', 1);
        const auto verb = order.section(u' ', 0, 0);
        if (verb == u"play") {
            tell(u"tap"_s);
            m_client->get<GamesManager>().playGame(what);
        } else if (verb == u"open") {
            tell(u"tap"_s);
            m_client->get<BaseScenes>().goToPlayScene(what);
        } else if (verb == u"home") {
            m_client->get<BaseScenes>().goToLobbyScene();
        } else if (verb == u"popup") {
            m_client->get<ScenesManager>().showPopupScene(what);
        } else if (verb == u"panel") {
            m_client->get<PlayScene>().showGameTeaser(what);
        } else if (verb == u"frames") {
            countFrames(std::chrono::seconds(what.toInt()));
        } else if (verb == u"close") {
            m_client->get<ScenesManager>().closeAllPopupScenes();
        } else if (verb == u"tap") {
            Hand::tap(*m_window, {what.section(u' ', 0, 0).toInt(), what.section(u' ', 1).toInt()});
        } else if (verb == u"balance") {
            tell(u"balance"_s, m_client->get<UserData>().walletChips());
        } else if (verb == u"picture") {
            tell(m_window->grabWindow().save(what) ? u"picture"_s : u"no picture"_s);
        } else if (verb == u"held") {
            tell(u"held"_s, m_held);
            m_held = 0;
            m_watch.start(2, Qt::PreciseTimer, this);
        } else if (verb == u"page") {
            askPage(what);
        }
    }

    void timerEvent(QTimerEvent *) override
    {
        if (m_lastTurn.isValid())
            m_held = qMax(m_held, m_lastTurn.elapsed());
        m_lastTurn.start();
    }

    void countFrames(std::chrono::milliseconds time)
    {
        struct Frames {
            QElapsedTimer sinceLast;
            QStringList pauses;
        };
        const auto frames = std::make_shared<Frames>(); // counted by the thread that draws
        auto *watch = new QObject(this);
        const auto note = [frames] {
            if (frames->sinceLast.isValid())
                frames->pauses += QString::number(double(frames->sinceLast.nsecsElapsed()) / 1e6, 'f', 1);
            frames->sinceLast.start();
        };
        connect(m_window, &QQuickWindow::frameSwapped, watch, note, Qt::DirectConnection);
        connect(m_window, &QQuickWindow::frameSwapped, watch, [this] { m_window->update(); });
        m_window->update();
        QTimer::singleShot(time, watch, [this, watch, frames] {
            m_window->disconnect(watch);
            watch->deleteLater();
            QTimer::singleShot(100, this, [this, frames] { tell(u"frames"_s, frames->pauses.join(u' ')); });
        });
    }

    void askPage(const QString &script)
    {
        auto *page = find<QQuickItem>(m_window->contentItem(), "QQuickWebEngineView");
        if (!page)
            return tell(u"no page"_s);
        auto *engine = qmlEngine(page);
        auto ask = engine->evaluate(
            u"((page, script, probe) => page.runJavaScript(script, value => probe.tell('page', value)))"_s);
        QJSEngine::setObjectOwnership(this, QJSEngine::CppOwnership);
        ask.call({engine->newQObject(page), script, engine->newQObject(this)});
    }

    QQuickWindow *m_window;
    QSocketNotifier m_input{0, QSocketNotifier::Read};
    App *m_client = nullptr;
    QString m_state;
    QBasicTimer m_watch;
    QElapsedTimer m_lastTurn;
    qint64 m_held = 0;
};

int main(int argc, char *argv[])
{
    setvbuf(stdin, nullptr, _IONBF, 0); // an order that came with another one would wait in the buffer, unannounced
    Main::prepareProcess();
    QGuiApplication app(argc, argv);
    const auto sides = qEnvironmentVariable("SIZE", u"1280x720"_s).split(u'x');
    Main main({.size = {sides[0].toInt(), sides[1].toInt()},
               .skin = qEnvironmentVariable("SKIN"),
               .config = {.server = QString::fromLocal8Bit(argv[1]), .locale = qEnvironmentVariable("LOCALE")}});
    const Probe probe(&main.window());
    return QGuiApplication::exec();
}

#include "probe.moc"
