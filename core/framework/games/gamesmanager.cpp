#include "gamesmanager.h"

#include "app/backend/api.h"
#include "app/player/userdata.h"
#include "app/push/coreparsers.h"
#include "app/start/remoteconfig.h"
#include "clusters.h"
#include "foundation/log.h"
#include "foundation/preferences.h"
#include "framework/scenes/basescenes.h"
#include "framework/scenes/iplayscene.h"
#include "framework/scenes/playersplace.h"
#include "gamelock.h"

#include <QtConcurrentRun>

using namespace Qt::StringLiterals;
using namespace std::chrono_literals;

static constexpr qsizetype historyLength = 6;
static const auto lastBetKey = u"last_chosen_bet"_s;

static QString lastBetIn(const QString &game)
{
    return lastBetKey + u'/' + game;
}

/// After this time a popup tells the player that his game takes longer.
static constexpr auto sessionPatience = 5s;

GamesManager::GamesManager(App &app) : m_app(app)
{
    const auto &parsers = app.get<CoreParsers>();
    connect(&parsers, &CoreParsers::winReceived, this, &GamesManager::gameWinReceived);
    connect(&parsers, &CoreParsers::betReceived, this, &GamesManager::setBetSize);
    connect(&parsers, &CoreParsers::jackpotAmountReceived, this, &GamesManager::setJackpotAmount);
    app.get<ScenesManager>().holdBack(u"a game is starting"_s, [this] { return !m_startingGame.isEmpty(); });
    // A game whose answer is long in coming is given up.
    connect(&app.get<ScenesManager>(), &ScenesManager::stepped, this, [this] { setStartingGame({}); });
    connect(&app.get<UserData>(), &UserData::localeChanged, this, [this] {
        if (!m_games.isEmpty() && !std::exchange(m_renaming, true))
            start(renameGames(), "games");
    });
}

QCoro::Task<> GamesManager::load()
{
    const auto games = co_await fetchGames();
    if (!games)
        throw std::runtime_error("Gamelist could not be loaded");
    setGames(*games);
}

QCoro::Task<std::optional<QList<Game>>> GamesManager::fetchGames()
{
    const auto answer = co_await m_app.get<ApiManager>().send({"games/getAllGames"});
    if (!answer || !answer.json["getAllGames"].isArray())
        co_return {};
    const auto read
        = [json = answer.json["getAllGames"]] { return Records::readList<Game>(json, u"games/getAllGames"_s); };
    co_return co_await m_app.scope().wait(QtConcurrent::run(read));
}

/// The backend names them in the player's language.
QCoro::Task<> GamesManager::renameGames()
{
    const auto &user = m_app.get<UserData>();
    for (QString language; language != user.localeLong();) {
        language = user.localeLong();
        const auto games = co_await fetchGames();
        for (const auto &named : games.value_or(QList<Game>())) {
            if (auto *game = find(named.slug))
                game->title = named.title;
        }
    }
    m_renaming = false;
    Q_EMIT gamesChanged();
}

void GamesManager::setGames(QList<Game> games)
{
    m_games.clear();
    m_bySlug.clear();
    m_games.reserve(games.size());
    m_bySlug.reserve(games.size());
    for (auto &game : games) {
        if (game.slug.isEmpty() || m_bySlug.contains(game.slug)) {
            Log::warning(u"The games list names '%1' twice"_s.arg(game.slug));
            continue;
        }
        m_bySlug[game.slug] = m_games.size();
        m_games += std::move(game);
    }
    Q_EMIT gamesChanged();
}

const Game *GamesManager::game(const QString &slug) const
{
    const auto index = m_bySlug.constFind(slug);
    return index == m_bySlug.constEnd() ? nullptr : &m_games[*index];
}

const Game *GamesManager::gameById(const QString &id) const
{
    const auto game = std::ranges::find(m_games, id, &Game::id);
    return game == m_games.end() ? nullptr : &*game;
}

Game *GamesManager::find(const QString &slug)
{
    const auto index = m_bySlug.constFind(slug);
    return index == m_bySlug.constEnd() ? nullptr : &m_games[*index];
}

void GamesManager::playGame(const QString &slug, const QVariantMap &parameter)
{
    start(openGame(slug, parameter), "games");
}

void GamesManager::playLastGame(const QVariantMap &parameter)
{
    if (const auto *game = lastPlayedGame())
        playGame(game->slug, parameter);
}

QCoro::Task<> GamesManager::openGame(QString slug, QVariantMap parameter)
{
    const auto *known = game(slug);
    if (!known) {
        Log::warning(u"There is no game '%1' to play"_s.arg(slug), "games");
        if (!slug.isEmpty())
            Q_EMIT startFailed(slug);
        co_return;
    }
    const Game game = *known;
    auto &scenes = m_app.get<ScenesManager>();
    scenes.countStep(); // the last tap counts
    const PlayersPlace place(m_app);
    auto *playScene = m_app.find<IPlayScene>();
    const auto &base = m_app.get<BaseScenes>();
    const bool isPlayed = base.state() == BaseScenes::State::Playing && base.game() == slug;
    if (playScene && isPlayed && !base.lacksSpins()) {
        scenes.closeAllPopupScenes();
        scenes.closeCurrentOverlayScene(false);
        playScene->stay(parameter[u"event"_s].toString());
        co_return;
    }
    qint64 bet = 0;
    const bool isAwaited = playScene && playScene->isLive(parameter[u"event"_s].toString());
    if (!isAwaited && !startsDirectly(game)) {
        setStartingGame(slug);
        const auto session = co_await firstSession(slug, place);
        if (m_startingGame == slug) // another game may be tapped as soon as the popup is open
            setStartingGame({});
        if (!session || place.isLeft())
            co_return;
        if (const auto popup = betPopup(game, *session); !popup.isEmpty()) {
            start(m_app.get<BaseScenes>().wakeWebEngine(), "games");
            const auto answer = co_await scenes.ask(popup,
                                                    {{u"game"_s, slug},
                                                     {u"session"_s, QVariant::fromValue(*session)},
                                                     {u"event"_s, parameter.value(u"event"_s)}});
            if (!answer.isValid())
                co_return;
            bet = answer.toLongLong();
        }
    }
    scenes.closeAllPopupScenes();
    scenes.closeCurrentOverlayScene(false);
    m_app.get<BaseScenes>().goToPlayScene(slug, bet, parameter);
}

/// While the player is still where the game was tapped. When it takes long, a popup says so and offers the way back.
QCoro::Task<GamesManager::SessionAnswer> GamesManager::firstSession(QString slug, PlayersPlace place)
{
    const auto request
        = [](GamesManager &self, QString slug, PlayersPlace place, Later<SessionAnswer> end) -> QCoro::Task<> {
        const auto session = co_await self.createGameSession(self.m_app.scope(), slug, 0);
        if (!session && !end.isSet() && !place.isLeft())
            Q_EMIT self.startFailed(slug);
        end.set(session);
    };
    const Later<SessionAnswer> end(m_app.scope());
    start(request(*this, slug, place, end), "games");

    QPointer<Scene> hint;
    QTimer patience;
    patience.setSingleShot(true);
    connect(&patience, &QTimer::timeout, &patience, [&] {
        if (place.isLeft())
            return;
        auto &scenes = m_app.get<ScenesManager>();
        if (scenes.isSceneOpen(u"common/scenes/error"_s)) // it tells more, such as that the session has ended
            return patience.start(1s);
        hint = scenes.showPopupScene(u"play/scenes/stillopening"_s);
        if (hint)
            connect(hint, &Scene::closing, &patience, [end] { end.set(); });
    });
    patience.start(sessionPatience);
    const auto session = co_await end;
    if (hint)
        hint->closeScene();
    co_return session;
}

bool GamesManager::startsDirectly(const Game &game) const
{
    return m_app.get<Clusters>().isGameInCluster(u"freespins"_s, game.slug)
        || (!game.hasJokerJackpot() && m_app.get<RemoteConfig>().blockBetLayer(game.publisher));
}

void GamesManager::setStartingGame(const QString &slug)
{
    if (std::exchange(m_startingGame, slug) == slug)
        return;
    Q_EMIT startingGameChanged();
    // Queued, for the question about the bet comes first.
    if (slug.isEmpty())
        QMetaObject::invokeMethod(&m_app.get<ScenesManager>(), &ScenesManager::showWhatWaits, Qt::QueuedConnection);
}

QCoro::Task<std::optional<PlaySession>> GamesManager::createGameSession(Scope &scope, QString slug, qint64 bet)
{
    const auto *game = this->game(slug);
    if (!game)
        co_return {};
    const Later<SessionAnswer> answer(scope);
    const auto request = u"%1 %2"_s.arg(game->id).arg(bet);
    const bool isRunning = m_sessionRequests.contains(request);
    m_sessionRequests[request] += answer;
    if (!isRunning)
        start(requestSession(request, game->id, bet), "games");

    const auto session = co_await answer;
    const auto *opened = session ? gameById(session->gameId) : nullptr;
    if (!opened)
        co_return {};
    setJackpots(opened->slug, session->jackpots);
    Q_EMIT gameSessionCreated(*session);
    setBetSize(0);
    co_return session;
}

QCoro::Task<> GamesManager::requestSession(QString request, QString gameId, qint64 bet)
{
    const auto chosen = bet > 0 ? Json(bet) : Json();
    const auto answer = co_await m_app.get<ApiManager>().send(
        {"play"}, {{"gameId", gameId}, {"minBet", chosen}, {"defaultBet", chosen}});
    SessionAnswer session;
    if (answer)
        session = Records::read<PlaySession>(answer.json["gameSession"], u"play"_s);
    for (const auto &waiting : m_sessionRequests.take(request))
        waiting.set(session);
}

void GamesManager::setJackpotAmount(const QString &jackpotSlug, qint64 amount)
{
    for (auto &game : m_games) {
        const auto jackpot = std::ranges::find(game.jackpots, jackpotSlug, &Jackpot::slug);
        if (jackpot == game.jackpots.end() || jackpot->amount == amount)
            continue;
        jackpot->amount = amount;
        Q_EMIT jackpotChanged(game.slug, jackpotSlug);
    }
}

void GamesManager::setJackpots(const QString &gameSlug, const QList<Jackpot> &jackpots)
{
    auto *game = find(gameSlug);
    if (!game)
        return;
    const auto before = std::exchange(game->jackpots, jackpots);
    // the icon also changes when its last jackpot has gone
    for (const auto &jackpot : jackpots.isEmpty() ? before : jackpots)
        Q_EMIT jackpotChanged(gameSlug, jackpot.slug);
}

void GamesManager::changeJackpot(const QString &slug, QStringView type, const std::function<void(Jackpot &)> &change)
{
    auto *game = find(slug);
    if (!game)
        return;
    const auto jackpot = std::ranges::find(game->jackpots, type, &Jackpot::type);
    if (jackpot == game->jackpots.end())
        return;
    change(*jackpot);
    Q_EMIT jackpotChanged(slug, jackpot->slug);
}

void GamesManager::setJokerJackpot(const JackpotJoker &joker)
{
    changeJackpot(joker.game, u"joker", [&](Jackpot &jackpot) { jackpot.joker = joker; });
}

void GamesManager::setJumboJackpot(const JackpotJumbo &jumbo)
{
    changeJackpot(jumbo.game, u"jumbo", [&](Jackpot &jackpot) {
        const auto sold = jackpot.jumbo.config.shopItem;
        jackpot.jumbo = jumbo;
        jackpot.jumbo.config.shopItem = sold;
    });
}

void GamesManager::setRtp(const QString &gameSlug, int rtp)
{
    if (auto *game = find(gameSlug))
        game->rtp = rtp;
}

void GamesManager::setBetSize(qint64 bet)
{
    if (std::exchange(m_betSize, bet) == bet || bet == 0)
        return;
    auto &scenes = m_app.get<BaseScenes>();
    const bool plays = scenes.state() == BaseScenes::State::Playing;
    if (plays && !m_app.get<Clusters>().isGameInCluster(u"freespins"_s, scenes.game())) {
        rememberBet(scenes.game(), bet); // a free spin's isn't the player's choice
        scenes.setBet(bet);
    }
    Log::print(u"BetSize change to: %1"_s.arg(bet), "mainsocket");
    Q_EMIT gameRoundBetReceived(bet);
}

qint64 GamesManager::lastBet(const QString &game) const
{
    return Preferences::get<qint64>(lastBetIn(game), Preferences::get<qint64>(lastBetKey));
}

void GamesManager::rememberBet(const QString &game, qint64 bet)
{
    for (const auto &key : {lastBetIn(game), lastBetKey}) {
        if (Preferences::get<qint64>(key) != bet)
            Preferences::set(key, bet);
    }
}

QStringList GamesManager::playedGamesHistory() const
{
    return existing(Preferences::get<QStringList>(u"played_games_history"_s));
}

void GamesManager::addToPlayedHistory(const QString &slug)
{
    auto history = Preferences::get<QStringList>(u"played_games_history"_s);
    history.removeAll(slug);
    history.prepend(slug);
    Preferences::set(u"played_games_history"_s, history.mid(0, historyLength));
}

const Game *GamesManager::lastPlayedGame() const
{
    const auto history = playedGamesHistory();
    if (!history.isEmpty())
        return game(history.first());
    // Who hasn't played yet begins with a game that isn't locked for him.
    const auto open = std::ranges::find_if(m_games, [this](const Game &game) { return !GameLock::of(m_app, game); });
    return open != m_games.end() ? &*open : m_games.isEmpty() ? nullptr : &m_games.first();
}

QStringList GamesManager::localFavorites() const
{
    return existing(Preferences::get<QStringList>(u"played_games_favorites"_s));
}

QStringList GamesManager::existing(const QStringList &slugs) const
{
    auto found = slugs;
    found.removeIf([this](const QString &slug) { return !m_bySlug.contains(slug); });
    return found;
}
