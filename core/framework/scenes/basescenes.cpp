#include "basescenes.h"

#include "app/player/audiochannels.h"
#include "app/player/userdata.h"
#include "app/start/remoteconfig.h"
#include "foundation/log.h"
#include "framework/features/featuresettings.h"
#include "framework/features/offers.h"
#include "framework/games/clusters.h"
#include "framework/games/gamepage.h"
#include "framework/games/gamesmanager.h"
#include "framework/rewards/videoads.h"
#include "scenesmanager.h"
#include "stage.h"

#include <QElapsedTimer>
#include <QLibrary>
#include <QtConcurrentRun>

using namespace Qt::StringLiterals;
using namespace std::chrono_literals;

static constexpr char wayTag[] = "overlay";
/// Without a touch, before the client takes a moment for itself.
static constexpr auto quietTime = 2500ms;
/// So long a popup takes to open; then the player reads it.
static constexpr auto readingTime = 400ms;
/// A page draws its first picture a little after it says that it is there, and some take their time.
static constexpr auto drawing = 100ms;
static constexpr auto lateDrawing = 2000ms;
/// A page that ends sooner isn't opened anew by itself: it would end again.
static constexpr auto steadyTime = 10000ms;

BaseScenes::BaseScenes(App &app) : m_app(app)
{
    connect(&app.get<UserData>(), &UserData::localeChanged, this, &BaseScenes::renewPage);
}

void BaseScenes::load(const QString &directSlot)
{
    auto &scenes = m_app.get<ScenesManager>();
    const auto special = FeatureSettings::lobby(m_app.get<RemoteConfig>().lobbyScene());
    m_lobby = scenes.showBaseScene(scenes.doesSceneExist(special) ? special : u"lobby/scenes/lobby"_s);
    if (!m_lobby)
        throw std::runtime_error("The lobby can't be opened");
    if (m_app.get<GamesManager>().game(directSlot))
        goToPlayScene(directSlot);
    else
        start(getReady(newWay()), wayTag);
    scenes.closeScene(u"common/scenes/loading"_s);
}

bool BaseScenes::isLobbyActive() const
{
    return m_state == State::Lobby || (m_state == State::Returning && m_lobby && m_lobby->isShown());
}

/// The first game would wait for the scene it is played in. So that is made beforehand, at a moment when the player
/// does nothing else. The web engine takes a quarter of a second to wake up: a lobby must never stand still for so
/// long.
QCoro::Task<> BaseScenes::getReady(Scope &way)
{
    if (m_app.get<GamePage>().number() > 0) {
        m_app.get<GamePage>().prepare();
        co_return;
    }
    co_await quietMoment(way);
    openPlayScene();
    co_await way.delay(100ms); // one after the other: each takes a few frames
    openCover();
    co_await readWebEngine(way);
}

QCoro::Task<> BaseScenes::wakeWebEngine()
{
    co_await m_app.scope().delay(readingTime);
    co_await readWebEngine(m_app.scope());
    m_app.get<GamePage>().prepare();
}

/// Its library is so large that it is better read beside the main thread.
QCoro::Task<> BaseScenes::readWebEngine(Scope &way)
{
    auto &page = m_app.get<GamePage>();
    if (page.isPossible() && page.number() == 0 && GamePage::standIn().isEmpty() && co_await page.admitEngine(way))
        co_await way.wait(QtConcurrent::run([] { QLibrary(u"Qt6WebEngineQuick"_s, 6).load(); }));
}

/// Waits until the player hasn't touched anything for a while.
QCoro::Task<> BaseScenes::quietMoment(Scope &way)
{
    const Later<> quiet(way);
    QTimer timer;
    connect(&timer, &QTimer::timeout, &timer, [quiet] { quiet.set(); });
    connect(&m_app.get<Stage>(), &Stage::touched, &timer, [&timer] { timer.start(); });
    timer.start(quietTime);
    co_await quiet;
}

/// Above the lobby.
void BaseScenes::openPlayScene()
{
    if (m_play)
        return;
    auto &scenes = m_app.get<ScenesManager>();
    const bool isHighroller = m_app.get<UserData>().isHighroller(); // if that changes, the scene stays as it is
    m_play = scenes.showBaseScene(u"play/scenes/play"_s, {{u"highroller"_s, isHighroller}});
    show(m_lobby);
}

/// The cover lies above the lobby and the game.
void BaseScenes::openCover()
{
    auto &scenes = m_app.get<ScenesManager>();
    if (!scenes.isSceneOpen(u"play/scenes/cover"_s))
        scenes.showBaseScene(u"play/scenes/cover"_s);
}

void BaseScenes::goToPlayScene(const QString &slug, qint64 bet, const QVariantMap &parameter)
{
    if (m_app.get<GamesManager>().game(slug))
        start(play(newWay(), {slug, bet, parameter}), wayTag);
}

void BaseScenes::goToLobbyScene(const QVariantMap &parameter)
{
    Q_EMIT lobbyWanted(parameter);
    if (m_state == State::Lobby || m_state == State::Returning)
        return;
    Log::breadcrumb(u"Back To Lobby"_s);
    start(leave(newWay()), wayTag);
}

void BaseScenes::tryAgain()
{
    if (m_failed)
        start(play(newWay(), m_visit), wayTag);
}

Scope &BaseScenes::newWay()
{
    m_way = std::make_unique<Scope>();
    return *m_way;
}

QCoro::Task<> BaseScenes::play(Scope &way, Visit visit)
{
    m_app.get<ScenesManager>().countStep();
    m_app.get<ScenesManager>().setAtHome(false);
    openPlayScene();
    openCover();
    if (!m_app.get<GamePage>().address().isEmpty())
        m_app.get<GamePage>().close();
    m_visit = std::move(visit);
    m_failed = m_interrupted = false;
    m_ahead = !m_play->isShown();
    set(State::Leaving, true);
    m_play->setShown(true);
    auto page = openPage(way);
    co_await way.delay(std::chrono::milliseconds(coverTime));
    show(m_play);
    set(State::Loading, true);
    m_app.get<OfferManager>().blockOffers(offerHolder);
    Q_EMIT playSceneActivated();
    for (QElapsedTimer shown;;) {
        auto end = co_await page;
        if (end == Page::Refused) {
            Q_EMIT m_app.get<GamesManager>().startFailed(m_visit.game);
            goToLobbyScene();
            co_return;
        }
        if (end == Page::Shown) {
            m_interrupted = false;
            set(State::Playing, false);
            shown.start();
            co_await way.signal(&m_app.get<GamePage>(), &GamePage::lost);
            const bool renews = std::exchange(m_renews, false);
            m_interrupted = !renews && !m_app.get<GamePage>().isBroken();
            set(State::Loading, true);
            if (renews) {
                page = openPage(way);
                continue;
            }
            if (!m_interrupted)
                end = Page::Broken;
        }
        if (end == Page::Broken || !shown.hasExpired(steadyTime.count())) {
            m_failed = true;
            Q_EMIT changed();
            co_return;
        }
        page = openPage(way);
    }
}

/// A page keeps the language that it was opened in.
void BaseScenes::renewPage()
{
    if (m_state != State::Playing)
        return;
    m_renews = true;
    Q_EMIT m_app.get<GamePage>().lost();
}

bool BaseScenes::hasSpins() const
{
    return m_app.get<Clusters>().isGameInCluster(u"freespins"_s, m_visit.game);
}

QCoro::Task<BaseScenes::Page> BaseScenes::openPage(Scope &way)
{
    m_visit.hasSpins = hasSpins();
    const auto session = co_await m_app.get<GamesManager>().createGameSession(way, m_visit.game, m_visit.bet);
    // an advert mutes the client only for its own time: a page that loads behind it has its sound
    const auto *ads = m_app.find<VideoAds>();
    const bool withSound = !m_app.get<AudioChannels>().isMuted() || (ads && ads->hasSilenced());
    const auto address = session ? session->page(withSound) : QUrl();
    if (address.isEmpty())
        co_return Page::Refused;
    co_await readWebEngine(way);
    auto &page = m_app.get<GamePage>();
    const bool shown = co_await page.open(way, address);
    const auto *game = m_app.get<GamesManager>().game(m_visit.game);
    if (shown)
        co_await way.delay(game && game->drawsLate() ? lateDrawing : drawing);
    co_return shown && !page.isLost() ? Page::Shown : page.isPossible() ? Page::Broken : Page::Refused;
}

QCoro::Task<> BaseScenes::leave(Scope &way)
{
    m_app.get<ScenesManager>().countStep();
    const bool played = m_state == State::Playing;
    m_app.get<GamePage>().close();
    m_failed = m_interrupted = false;
    set(State::Returning, m_covered);
    m_app.get<OfferManager>().unblockOffers(offerHolder);
    start(m_app.get<Clusters>().reload(), wayTag);
    if (played)
        co_await way.delay(std::chrono::milliseconds(barTime));
    set(State::Returning, true);
    show(m_lobby);
    set(State::Returning, false);
    Q_EMIT lobbySceneActivated();
    co_await way.delay(std::chrono::milliseconds(uncoverTime));
    m_visit = {};
    set(State::Lobby, false);
    m_app.get<ScenesManager>().setAtHome(true);
    co_await way.delay(500ms);
    m_app.get<OfferManager>().trigger({.zone = u"lobby"_s, .action = u"open"_s});
    co_await getReady(way);
}

void BaseScenes::show(Scene *scene)
{
    m_ahead = false;
    for (auto *one : {m_lobby.get(), m_play.get()}) {
        if (one)
            one->setShown(one == scene);
    }
}

void BaseScenes::set(State state, bool covered)
{
    m_state = state;
    m_covered = covered;
    Q_EMIT changed();
}
