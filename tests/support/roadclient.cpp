#include "roadclient.h"

#include "app/push/casinosocket.h"
#include "foundation/localstorage.h"
#include "framework/features/featurelist.h"
#include "framework/games/gamepage.h"
#include "framework/start/startup.h"
#include "sandbox/server.h"
#include "sight.h"
#include "ui/painted/picturestore.h"

#include <QDir>
#include <QEventLoop>
#include <QNetworkReply>
#include <QRegularExpression>
#include <QStandardPaths>
#include <QVariantAnimation>

#define emit // this header of Qt's own uses the keyword
#include <private/qabstractanimation_p.h>
#undef emit

using namespace Qt::StringLiterals;
using namespace std::chrono_literals;

/// Every animation still runs from its beginning to its end, in fewer frames. Each frame moves it on by the same
/// step, so that a busy machine sees all that an idle one does.
static void hurryAnimations(int speed)
{
    auto &timer = *QUnifiedTimer::instance();
    timer.setTimingInterval(speed > 1 ? 20 : 16);
    timer.setConsistentTiming(speed > 1);
    timer.setSlowdownFactor(1. / speed);
    timer.setSlowModeEnabled(speed > 1);
}

std::chrono::milliseconds RoadClient::patience()
{
#if __has_feature(address_sanitizer)
    constexpr int usual = 90;
#else
    constexpr int usual = 30;
#endif
    const int seconds = qEnvironmentVariableIntValue("CASINO_PATIENCE");
    return std::chrono::seconds(seconds > 0 ? seconds : usual);
}

/// The switches that every road begins with, whatever it says itself: CASINO_SWITCHES="network.hand=other dice.seed=7"
static QStringList switchesForAll()
{
    static const QRegularExpression next(uR"(\s+(?=[\w-]+\.))"_s); // a value may hold blanks
    return qEnvironmentVariable("CASINO_SWITCHES").trimmed().split(next, Qt::SkipEmptyParts);
}

RoadClient::RoadClient(const RoadOptions &options)
    : m_options(options), m_sandbox({.folder = sandboxFolder(), .lively = false, .saved = false})
{
    QDir(LocalStorage::root()).removeRecursively();
    QCoreApplication::setApplicationVersion(u"" CASINO_VERSION ""_s); // bundles are made for versions
    hurryAnimations(options.speed);
    GamePage::setStandIn(options.realPages ? QUrl() : QUrl(u"qrc:/testsupport/StandInPage.qml"_s));
    m_sandbox.start();
}

RoadClient::~RoadClient()
{
    stop();
    GamePage::setStandIn({});
    hurryAnimations(1);
}

/// Its players are new each time. The art of the games is painted once for all roads.
QString RoadClient::sandboxFolder() const
{
    const auto art = QStandardPaths::writableLocation(QStandardPaths::GenericCacheLocation) + u"/casino-roads"_s;
    if (QDir().mkpath(art))
        QFile::link(art, m_folder.filePath(u"pictures"_s));
    return m_folder.path();
}

QString RoadClient::start(const QList<Words> &switches)
{
    auto settings = switchesForAll();
    for (const auto &setting : switches)
        settings += setting.text;
    const auto mistake = m_sandbox.turnAtStart(settings);
    const QSize usual = m_options.pictures.isEmpty() ? QSize(640, 360) : QSize(1280, 720);
    m_main = std::make_unique<Main>(
        Options{.size = m_options.size.isValid() ? m_options.size : usual,
                .lobby = m_options.lobby,
                .skin = m_options.skin.text,
                .config = {.server = m_server.isEmpty() ? m_sandbox.url() : m_server,
                           .platform = m_options.platform.text,
                           .edition = m_options.edition.text,
                           .locale = m_options.locale.text,
                           .store = m_options.platform.text == u"amazon" ? u"amazon"_s : QString()}});
    app().get<CasinoSocket>().pauses.longest = 10s; // the other hand breaks the line more often than a road can wait
    window();
    return runUntil([this] { return isReady() && m_sandbox.deliverPushes(); }) ? mistake
                                                                               : u"The client doesn't start"_s;
}

bool RoadClient::isReady()
{
    if (app().isReloading() || !app().get<StartUp>().isStarted() || app().get<FeatureList>().isAnyStarting()
        || app().get<CasinoSocket>().socketState() != SocketIo::State::Open)
        return false;
    if (!m_server.isEmpty())
        return true;
    bool connected = false;
    m_sandbox.run([&](Backend::Server &server) { connected = !server.sockets.empty(); });
    return connected;
}

bool RoadClient::turn(const QString &setting)
{
    if (!m_server.isEmpty()) {
        QNetworkAccessManager web;
        const std::unique_ptr<QNetworkReply> answer(web.get(QNetworkRequest(QUrl(m_server + u"/~/set?"_s + setting))));
        return runUntil([&] { return answer->isFinished(); }) && answer->error() == QNetworkReply::NoError;
    }
    // What a switch makes happen would be lost with the line that the other hand has broken.
    const auto isLineWhole = [this] {
        bool isWhole = false;
        m_sandbox.run([&](Backend::Server &server) { isWhole = !server.isLineBroken(); });
        return isWhole;
    };
    runUntil(isLineWhole, 20s);
    bool turned = false;
    m_sandbox.run([&](Backend::Server &server) {
        turned = server.switches.turn(setting.section(u'=', 0, 0), setting.section(u'=', 1));
    });
    return turned;
}

/// True also when the backend refuses it: that may be what the switch was turned for.
bool RoadClient::heartbeat()
{
    const auto isIdle = [this] { return !app().get<ApiManager>().isWaiting(); };
    runUntil(isIdle, 2s); // one that is under way tells of the time before
    app().get<Session>().reload(true);
    return runUntil(isIdle);
}

bool RoadClient::runUntil(const std::function<bool()> &condition, std::chrono::milliseconds longest)
{
    const QDeadlineTimer deadline(longest);
    // On a busy machine seconds pass in which the client can do nothing: a look counts for a tenth of one at most.
    for (auto seen = 0ms; !condition(); seen += 100ms) {
        if (deadline.hasExpired() && seen >= longest)
            return false;
        // Looking takes time too, which a road at the player's pace must leave to the frames.
        QEventLoop loop;
        QTimer::singleShot(m_options.speed > 1 ? 60ms / m_options.speed : 50ms, &loop, &QEventLoop::quit);
        loop.exec();
        QCoreApplication::sendPostedEvents(nullptr, QEvent::DeferredDelete);
    }
    return true;
}

bool RoadClient::settle(int quiet, bool withPictures, bool withRequests)
{
    QVariantAnimation time;
    time.setStartValue(0);
    time.setEndValue(1);
    time.setDuration(quiet);
    time.start();
    return runUntil([&] {
        const bool paints = withPictures && (PictureStore::isBusy() || !Sight::hasAllPictures(window()));
        if (paints || (withRequests && app().get<ApiManager>().isWaiting())) {
            time.stop();
            time.start();
        }
        return time.state() == QAbstractAnimation::Stopped;
    });
}
