#include "playscene.h"

#include "app/backend/serverclock.h"
#include "app/player/format.h"
#include "app/push/coreparsers.h"
#include "app/start/config.h"
#include "foundation/log.h"
#include "foundation/preferences.h"
#include "framework/features/featurelist.h"
#include "framework/features/teaseractions.h"
#include "framework/games/gamesmanager.h"
#include "framework/scenes/confirmation.h"
#include "framework/scenes/notifications.h"
#include "framework/scenes/scenesmanager.h"
#include "framework/scenes/stage.h"
#include "framework/texts/localization.h"
#include "services/kpimanager.h"

using namespace Qt::StringLiterals;
using namespace std::chrono_literals;

/// The panel opens so long after the page has come.
static constexpr auto panelDelay = 1s;

/// So long a page counts up a great win, which is this many times the bet.
static constexpr auto feastTime = 8000ms;
static constexpr int greatWin = 12;

static constexpr auto firstRoundTime = 10s;

static const auto besideScene = u"play/scenes/beside"_s;

/// A player who stays longer in the lobby isn't on his way to another game.
static constexpr auto wayOnTime = 10s;

/// How many games the player has started on that day.
static int countPlayedGame(const QDateTime &serverTime)
{
    const auto today = serverTime.toString(u"MM/dd/yyyy"_s);
    const auto countKey = u"indexer-played-game-count"_s;
    const auto dateKey = u"indexer-last-played-date"_s;
    const int before = Preferences::get<QString>(dateKey) == today ? Preferences::get<int>(countKey) : 0;
    Preferences::set(dateKey, today);
    Preferences::set(countKey, before + 1);
    return before + 1;
}

static void reportBrokenPanel(const Teaser &panel)
{
    Log::error(u"GameViewTeaser couldn't be loaded.\nException: "_s + panel.view, "teasersystem");
}

PlayScene::PlayScene(App &app) : m_app(app), m_scenes(app.get<BaseScenes>())
{
    connect(&m_scenes, &BaseScenes::changed, this, &PlayScene::follow);
    connect(&app.get<GamesManager>(), &GamesManager::jackpotChanged, this, &PlayScene::follow);
    connect(&app.get<GamesManager>(), &GamesManager::gameRoundBetReceived, this, &PlayScene::setBet);
    connect(&app.get<CoreParsers>(), &CoreParsers::winReceived, this, [this](qint64 win) { m_win = win; });
    connect(&app.get<CoreParsers>(), &CoreParsers::betReceived, this, &PlayScene::followRound);
    connect(&m_scenes, &BaseScenes::playSceneActivated, this, &PlayScene::begin);
    connect(&app.get<ScenesManager>(), &ScenesManager::coverageChanged, this, &PlayScene::followScenes);
    app.lend<IPlayScene>(*this);
    for (const auto &name : {u"start_last_game_with_event"_s, u"start_last_game_width_event"_s})
        app.get<TeaserActions>().add(name, [this](const QStringList &parameters) {
            m_app.get<FeatureList>().explainClosed(parameters[0]); // the game opens all the same
            playWith(parameters[0]);
        });
    app.get<Notifications>().addOwnMoment([this] { return isRacing(); });
    m_panelWaits.setSingleShot(true);
    m_panelWaits.setInterval(panelDelay);
    connect(&m_panelWaits, &QTimer::timeout, this, [this] {
        const auto wanted = m_scenes.parameter()[u"event"_s].toString();
        if (m_panel.feature.isEmpty())
            openPanel(wanted.isEmpty() ? liveFeature() : wanted);
    });
    connect(&app.get<TeaserManager>(), &TeaserManager::changed, this, &PlayScene::followTeasers);
}

QString PlayScene::background() const
{
    return m_game.slug.isEmpty() ? QString() : m_game.art(Game::Art::Background);
}

QString PlayScene::thumbnail() const
{
    return m_game.slug.isEmpty() ? QString() : m_game.art(Game::Art::Thumbnail);
}

QString PlayScene::jackpotKind() const
{
    if (m_game.jackpots.size() != 1)
        return u"none"_s;
    const auto kinds = QMetaEnum::fromType<Jackpot::JackpotType>();
    return QString::fromLatin1(kinds.valueToKey(int(m_game.jackpots.first().kind())));
}

qreal PlayScene::aspectRatio() const
{
    const bool phone = m_app.get<Stage>().isPhoneAspectRatio();
    const bool onWindows = m_app.get<Config>().platform() == Config::Platform::Windows;
    return onWindows ? m_game.windowsAspectRatio(phone) : m_game.aspectRatio(phone);
}

QUrl PlayScene::panel() const
{
    return m_panel.view.isEmpty() ? QUrl() : ScenesManager::viewAt(m_panel.view);
}

Teaser PlayScene::panelOf(const QString &feature) const
{
    return m_app.get<TeaserManager>().teaserFromFeature(Teaser::Type::Game, feature).value(0);
}

Teaser PlayScene::boothOf(const QString &feature) const
{
    return m_app.get<TeaserManager>().teaserFromFeature(Teaser::Type::Feature, feature).value(0);
}

QString PlayScene::titleKeyBeside(const QString &feature) const
{
    const auto *beside = panelOf(feature).view.isEmpty() ? nullptr : m_app.get<FeatureList>().find(feature);
    return beside ? beside->titleKey() : QString();
}

void PlayScene::setPanel(const Teaser &panel)
{
    if (std::exchange(m_panel, panel) != panel)
        Q_EMIT panelChanged();
}

/// A panel goes with its event, and so does the way to it. Whoever had them before him reads why.
void PlayScene::followTeasers()
{
    for (const auto &feature : {m_panel.feature, m_asked}) {
        if (!feature.isEmpty() && panelOf(feature).view.isEmpty()) // later, for the client itself may be ending
            QMetaObject::invokeMethod(this, [this, feature] { tellEnd(feature); }, Qt::QueuedConnection);
    }
    if (!m_panel.feature.isEmpty())
        setPanel(panelOf(m_panel.feature));
}

void PlayScene::tellEnd(const QString &feature)
{
    const auto *event = m_app.get<FeatureList>().find(feature);
    if (event && event->isActive())
        return;
    if (m_asked == feature)
        m_app.get<ScenesManager>().closeScene(besideScene);
    m_app.get<Notifications>().showFailure(u"div.event_over"_s);
}

void PlayScene::showGameTeaser(const QString &feature)
{
    m_app.get<ScenesManager>().closeFeatureBarScene();
    openPanel(feature);
}

void PlayScene::openPanel(const QString &feature)
{
    const auto panel = panelOf(feature);
    if (m_panelMoves || panel.view.isEmpty())
        return;
    if (ScenesManager::viewAt(panel.view).isEmpty()) {
        reportBrokenPanel(panel);
        return;
    }
    if (auto *shown = m_app.get<FeatureList>().find(feature))
        shown->noteVisit();
    setPanel(panel);
}

QCoro::Task<> PlayScene::goTo(QString feature)
{
    auto *wanted = m_app.get<FeatureList>().find(feature);
    if (!feature.isEmpty() && !wanted)
        co_return;
    if (wanted)
        wanted->noteVisit();
    auto &scenes = m_app.get<ScenesManager>();
    const bool fromBooth = scenes.isSceneOpen(u"featurebar/scenes/featurebarscene"_s) && !scenes.isPopUpVisible();
    const bool isKnown = m_explained.contains(feature) || isLive(feature);
    if (!m_active && fromBooth && !boothOf(feature).view.isEmpty() && !isKnown) {
        m_asked = feature;
        const auto answer = co_await scenes.ask(besideScene, {{u"feature"_s, feature}});
        m_asked.clear();
        if (!answer.toBool())
            co_return;
        m_explained += feature;
    }
    scenes.closeFeatureBarScene();
    if (m_active && !feature.isEmpty())
        openPanel(feature);
    else
        m_app.get<GamesManager>().playLastGame(feature.isEmpty() ? QVariantMap() : QVariantMap{{u"event"_s, feature}});
}

/// The player has asked for the game that he plays already. So he gets the panel that was promised with it, or else a
/// line that he is there.
void PlayScene::stay(const QString &event)
{
    if (!panelOf(event).view.isEmpty() && m_panel.feature != event)
        return openPanel(event);
    const auto hangsOnBet = [](const Jackpot &jackpot) {
        using enum Jackpot::JackpotType;
        return jackpot.active && jackpot.minBetAmount > 0 && jackpot.kind() != JokerJackpot
            && jackpot.kind() != JumboJackpot;
    };
    auto jackpots = m_game.jackpots;
    jackpots.removeIf(std::not_fn(hangsOnBet));
    const auto least = std::ranges::min_element(jackpots, {}, &Jackpot::minBetAmount);
    m_app.get<Notifications>().showInstead(
        {.view = u"play/here"_s,
         .data = {{u"game"_s, m_game.title},
                  {u"bet"_s, jackpots.isEmpty() ? u""_s : Format::toChipString(least->minBetAmount)}}});
}

void PlayScene::closeGameTeaser()
{
    setPanel({});
}

void PlayScene::goBack()
{
    const auto &scenes = m_app.get<ScenesManager>();
    if (scenes.isPopUpVisible() || scenes.isOverlayVisible())
        return;
    if (m_panel.feature.isEmpty())
        leave();
    else
        closeGameTeaser();
}

void PlayScene::addLive(const QString &feature, std::function<std::optional<LiveGame>()> live)
{
    m_live[feature] = std::move(live);
}

bool PlayScene::hasLive() const
{
    return std::ranges::any_of(m_live, [](const auto &live) { return live().has_value(); });
}

QString PlayScene::liveFeature() const
{
    for (const auto &[feature, live] : m_live.asKeyValueRange()) {
        if (!panelOf(feature).view.isEmpty() && live())
            return feature;
    }
    return {};
}

bool PlayScene::isRacing() const
{
    const auto runs = [this](const auto &told) {
        const std::optional<LiveGame> live = told();
        return live && live->runs && !(live->end.isValid() && live->end <= m_app.get<ServerClock>().now());
    };
    const auto isNear = [](const auto &finish) { return finish(); };
    const bool isAway = m_scenes.state() == BaseScenes::State::Lobby && m_wayOn.hasExpired();
    return (!isAway && std::ranges::any_of(m_live, runs)) || (m_active && std::ranges::any_of(m_finishes, isNear));
}

QCoro::Task<> PlayScene::raceOver()
{
    co_await m_app.scope().delay(0ms); // the message that brings the news may also tell that a race begins
    if (!isRacing())
        co_return co_await roundOver();
    while (isRacing())
        co_await m_app.scope().delay(1s);
    if (m_active)
        co_await m_app.scope().delay(8s); // the result of the race comes first
    while (m_active && !m_uncovered)
        co_await m_app.scope().delay(1s);
}

/// A player who has just opened a game wants to play: news wait for the end of his first round, or until he plays no
/// round for a while.
bool PlayScene::isOpening() const
{
    using enum BaseScenes::State;
    return m_scenes.state() == Leaving || m_scenes.state() == Loading || (m_active && !m_firstRound.hasExpired());
}

QCoro::Task<> PlayScene::newsMoment()
{
    while (isOpening())
        co_await m_app.scope().delay(500ms);
    co_await raceOver();
}

/// True while nothing may cover the game. A player who has left the game or opened something above it isn't disturbed.
bool PlayScene::makeWait(Occasion occasion)
{
    const bool isWanted = occasion == Occasion::Wanted;
    auto &wait = isWanted ? m_wantedWaits : m_newsWaits;
    if (!(m_active || isOpening()) || !m_uncovered || wait == Wait::Over)
        return false;
    const bool isDisturbing = !m_round.hasExpired() || (!isWanted && (isOpening() || isRacing()));
    if (wait == Wait::None && isDisturbing) {
        wait = Wait::On;
        start(letIn(wait, isWanted ? roundOver() : newsMoment()));
    }
    return wait == Wait::On;
}

QCoro::Task<> PlayScene::roundOver()
{
    co_await m_app.scope().delay(0ms); // the message that brings the news may also tell of the round
    if (m_active && !m_round.hasExpired())
        co_await m_app.scope().delay(std::chrono::milliseconds(m_round.remainingTime()));
}

QCoro::Task<> PlayScene::letIn(Wait &wait, QCoro::Task<> end)
{
    co_await end;
    wait = Wait::Over; // let the news in now, although the next round may have begun
    m_app.get<ScenesManager>().showWhatWaits();
    wait = Wait::None;
}

void PlayScene::followRound(qint64 bet)
{
    m_firstRound = {};
    const bool isFeast = std::exchange(m_win, 0) >= greatWin * bet;
    m_round.setRemainingTime(isFeast ? feastTime : m_app.get<CoreParsers>().delays.wallet);
}

QCoro::Task<> PlayScene::askAndLeave()
{
    const auto feature = liveFeature();
    const auto live = feature.isEmpty() ? LiveGame() : *m_live[feature]();
    const bool isOver = live.end.isValid() && live.end <= m_app.get<ServerClock>().now();
    if (m_active && !feature.isEmpty() && !isOver) {
        const auto &texts = m_app.get<LocalizationManager>();
        const auto key = live.place > 0 ? u"play.live_place"_s : u"play.live_text"_s;
        const auto answer
            = co_await Confirmation::ask(m_app,
                                         {.icon = live.picture,
                                          .headline = texts.translated(u"play.live"_s, {{u"title"_s, live.title}}),
                                          .description = texts.translated(key, {{u"place"_s, live.place}}),
                                          .confirmButton = texts.translated(u"play.stay"_s),
                                          .cancelButton = texts.translated(u"play.to_lobby"_s),
                                          .cancelLoses = true});
        if (answer != Confirmation::Button::Cancel)
            co_return;
    }
    m_app.get<BaseScenes>().goToLobbyScene();
}

void PlayScene::giveUpGameTeaser()
{
    reportBrokenPanel(m_panel);
    closeGameTeaser();
    m_app.get<Notifications>().showFailure();
}

void PlayScene::setBet(qint64 bet)
{
    if (std::exchange(m_bet, bet) != bet)
        Q_EMIT betChanged();
}

void PlayScene::followScenes()
{
    const auto covers = [](const Scene *scene) {
        return scene->kind() != Scene::Kind::Base && !scene->isClosing()
            && !scene->address().contains(u"notification"_s);
    };
    const bool uncovered = std::ranges::none_of(m_app.get<ScenesManager>().scenes(), covers);
    if (std::exchange(m_uncovered, uncovered) != uncovered)
        Q_EMIT uncoveredChanged();
}

void PlayScene::follow()
{
    const auto *game = m_app.get<GamesManager>().game(m_scenes.game());
    if (auto now = game ? *game : Game(); now != m_game) {
        m_game = std::move(now);
        Q_EMIT gameChanged();
    }
    if (m_scenes.state() != BaseScenes::State::Lobby)
        m_wayOn.setRemainingTime(wayOnTime);
    const bool active = m_scenes.state() == BaseScenes::State::Playing;
    if (std::exchange(m_active, active) == active)
        return;
    if (active && (m_scenes.parameter().contains(u"event"_s) || !liveFeature().isEmpty()))
        m_panelWaits.start();
    else
        m_panelWaits.stop();
    if (active)
        m_firstRound.setRemainingTime(firstRoundTime);
    else
        closeGameTeaser();
    Q_EMIT activeChanged();
}

void PlayScene::begin()
{
    setBet(m_scenes.bet());
    Log::breadcrumb(u"StartGame"_s,
                    Json::object({{"gameId", m_game.id},
                                  {"gameName", m_game.title},
                                  {"gameSlug", m_game.slug},
                                  {"hasJackpot", !m_game.jackpots.isEmpty()},
                                  {"hasJokerJackpot", m_game.hasJokerJackpot()},
                                  {"publisher", m_game.publisher}}));
    m_app.get<GamesManager>().addToPlayedHistory(m_game.slug);
    m_app.get<KpiManager>().track(KpiManager::SlotOpened, {.backend = {m_game.slug}});
    Q_EMIT gameCounted(countPlayedGame(m_app.get<ServerClock>().now()));
}
