#include "devtools.h"

#include "assets/content/packfolder.h"
#include "foundation/localstorage.h"
#include "foundation/log.h"
#include "foundation/preferences.h"
#include "framework/links/deeplinks.h"
#include "framework/scenes/scenesmanager.h"
#include "framework/scenes/stage.h"
#include "services/local/paymentsheet.h"
#include "services/local/telemetryjournal.h"

#include <QMutex>
#include <QQmlComponent>
#include <QQuickWindow>

#include <malloc.h>

using namespace Qt::StringLiterals;

static const QString devPage = u"devpage/scenes/devpage"_s;

namespace {

/// Lines come from any thread, and before a page is open.
struct Console {
    static constexpr qsizetype longest = 100'000;
    static constexpr qsizetype kept = 70'000;

    QMutex mutex;
    QString text;
    QtMessageHandler next = nullptr;
    int readers = 0; // the first one lets it listen: a second time, and it would hear itself

    void add(const QString &line)
    {
        const QMutexLocker lock(&mutex);
        text.prepend(line + u'\n');
        if (text.size() > longest)
            text.truncate(kept);
    }
    QString read()
    {
        const QMutexLocker lock(&mutex);
        return text;
    }
};

Console &console()
{
    static Console console;
    return console;
}

void capture(QtMsgType type, const QMessageLogContext &context, const QString &message)
{
    ::console().add(message);
    ::console().next(type, context, message);
}

} // namespace

DevTools::DevTools(App &app, QQuickWindow &window)
    : m_app(app), m_telemetry(dynamic_cast<TelemetryJournal *>(app.find<ITelemetry>()))
{
    if (::console().readers++ == 0)
        ::console().next = qInstallMessageHandler(capture);
    window.installEventFilter(this);
    m_frame.start();
    connect(&window, &QQuickWindow::afterAnimating, this, [this] {
        m_frameTime += (double(m_frame.nsecsElapsed()) / 1e6 - m_frameTime) * 0.1;
        m_frame.restart();
        if (++m_frameCount % 30 == 0 && (showsPerformance() || m_app.get<ScenesManager>().isSceneOpen(devPage)))
            Q_EMIT performanceChanged();
    });
    connect(&app.get<ScenesManager>(), &ScenesManager::coverageChanged, this, &DevTools::scenesChanged);
    if (m_telemetry)
        connect(m_telemetry, &TelemetryJournal::written, this, &DevTools::telemetryChanged);
}

DevTools::~DevTools()
{
    if (--::console().readers == 0)
        qInstallMessageHandler(::console().next);
}

QString DevTools::console() const
{
    return ::console().read();
}

QString DevTools::scenes() const
{
    QStringList lines;
    for (const auto *scene : m_app.get<ScenesManager>().scenes())
        lines += u"%1 – %2"_s.arg(scene->z()).arg(scene->address());
    return lines.join(u'\n');
}

QString DevTools::performance() const
{
    constexpr size_t megabyte = 1'000'000;
    const auto memory = mallinfo2();
    return u"%1 ms (%2 fps)\nMem: %3/%4 MB"_s.arg(m_frameTime, 0, 'f', 1)
        .arg(qRound(1000 / qMax(m_frameTime, 1.0)))
        .arg((memory.uordblks + memory.hblkhd) / megabyte)
        .arg((memory.arena + memory.hblkhd) / megabyte);
}

/// Above all scenes, and it stays when the page closes.
void DevTools::showPerformance(bool show)
{
    delete m_display;
    const auto *page = m_app.get<ScenesManager>().scene(devPage);
    if (show && page) {
        QQmlComponent component(qmlEngine(page), QUrl(u"qrc:/qt/qml/Casino/DevPage/PerformanceDisplay.qml"_s));
        m_display
            = component.createWithInitialProperties({{u"parent"_s, QVariant::fromValue(m_app.get<Stage>().item())}});
    }
    Q_EMIT performanceChanged();
}

int DevTools::storeCondition() const
{
    const auto *store = qobject_cast<PaymentSheet *>(m_app.find<IStore>());
    return store ? int(store->condition()) : 0;
}

void DevTools::setStoreCondition(int condition)
{
    if (auto *store = qobject_cast<PaymentSheet *>(m_app.find<IStore>()))
        store->setCondition(PaymentSheet::Condition(condition));
    Q_EMIT storeConditionChanged();
}

QString DevTools::telemetry() const
{
    const auto lines = m_telemetry ? m_telemetry->recent() : QStringList();
    return lines.filter(uR"("service":")"_s + m_telemetryOf).join(u'\n');
}

void DevTools::clearConsole()
{
    {
        const QMutexLocker lock(&::console().mutex);
        ::console().text.clear();
    }
    Q_EMIT consoleChanged();
}

void DevTools::reload()
{
    m_app.reload(u"Dev Bar Scene"_s);
}

void DevTools::closeOverlay()
{
    m_app.get<ScenesManager>().closeCurrentOverlayScene();
}

/// Not the page itself, which is a popup too.
void DevTools::closePopup()
{
    const auto all = m_app.get<ScenesManager>().scenes();
    for (auto scene = all.rbegin(); scene != all.rend(); ++scene) {
        if ((*scene)->kind() == Scene::Kind::Popup && (*scene)->address() != devPage) {
            (*scene)->closeScene();
            return;
        }
    }
}

void DevTools::removePictures()
{
    LocalStorage::removeImages();
}

void DevTools::removePackages()
{
    for (const auto &name : {u"Packages"_s, u"Bundles"_s})
        PackFolder(m_app.scope(), m_app.get<Downloads>(), name).keepOnly({});
    reload();
}

void DevTools::removePreferences()
{
    Preferences::removeAll();
    reload();
}

void DevTools::openLink(const QString &url)
{
    m_app.get<DeepLinkManager>().open(url);
}

void DevTools::failForTest()
{
    Log::breadcrumb(u"Test Breadcrumb > Exeption"_s, Json::object({{"sample", 1}}));
    Log::error(u"ThrowTestExeption > No Panic, meta-joke inside ;)"_s);
    Log::trace(u"DevPage"_s, u"A test error"_s);
    Q_EMIT consoleChanged();
}

bool DevTools::eventFilter(QObject *, QEvent *event)
{
    switch (event->type()) {
    case QEvent::KeyPress:
        m_keys += static_cast<QKeyEvent *>(event)->key();
        if (m_keys.contains(Qt::Key_Alt) && m_keys.contains(Qt::Key_F) && m_keys.contains(Qt::Key_4)) {
            m_keys.clear();
            toggle();
        }
        break;
    case QEvent::KeyRelease:
        m_keys -= static_cast<QKeyEvent *>(event)->key();
        break;
    case QEvent::TouchBegin:
    case QEvent::TouchUpdate:
    case QEvent::TouchEnd: {
        QList<QPointF> fingers;
        bool ended = false;
        for (const auto &point : static_cast<QTouchEvent *>(event)->points()) {
            fingers += point.position();
            ended |= point.state() == QEventPoint::Released;
        }
        if (ended)
            follow(fingers);
        else if (fingers.size() == 4 && m_fingers.isEmpty())
            m_fingers = fingers;
        break;
    }
    default:
        break;
    }
    return false;
}

void DevTools::toggle()
{
    auto &scenes = m_app.get<ScenesManager>();
    if (scenes.isSceneOpen(devPage))
        scenes.closeScene(devPage);
    else
        scenes.showPopupScene(devPage);
}

void DevTools::follow(const QList<QPointF> &fingers)
{
    const auto began = std::exchange(m_fingers, {});
    if (began.size() != 4 || fingers.size() != 4)
        return;
    for (qsizetype i = 0; i < 4; ++i) {
        if (fingers[i].y() > began[i].y())
            return;
    }
    toggle();
}
