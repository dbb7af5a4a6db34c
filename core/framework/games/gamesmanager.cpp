#include "gamesmanager.h"

#include "app/api.h"
#include "app/coreparsers.h"
#include "foundation/log.h"
#include "foundation/preferences.h"

using namespace Qt::StringLiterals;

static constexpr qsizetype historyLength = 6;

GamesManager::GamesManager(App &app) : m_app(app)
{
    const auto &parsers = app.get<CoreParsers>();
    connect(&parsers, &CoreParsers::winReceived, this, &GamesManager::gameWinReceived);
    connect(&parsers, &CoreParsers::betReceived, this, &GamesManager::setBetSize);
    connect(&parsers, &CoreParsers::jackpotAmountReceived, this, &GamesManager::setJackpotAmount);
}

QCoro::Task<> GamesManager::load()
{
    const auto answer = co_await m_app.get<ApiManager>().send({"games/getAllGames"});
    if (!answer)
        throw std::runtime_error("Gamelist could not be loaded");
    setGames(Records::readList<Game>(answer.json["getAllGames"], u"games/getAllGames"_s));
}

void GamesManager::setGames(QList<Game> games)
{
    m_games.clear();
    m_bySlug.clear();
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
    game->jackpots = jackpots;
    for (const auto &jackpot : jackpots)
        Q_EMIT jackpotChanged(gameSlug, jackpot.slug);
}

void GamesManager::setJokerJackpot(const JackpotJoker &joker)
{
    auto *game = find(joker.game);
    if (!game)
        return;
    const auto jackpot = std::ranges::find(game->jackpots, u"joker"_s, &Jackpot::type);
    if (jackpot == game->jackpots.end())
        return;
    jackpot->joker = joker;
    Q_EMIT jackpotChanged(joker.game, jackpot->slug);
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
    Log::print(u"BetSize change to: %1"_s.arg(bet), "mainsocket");
    Q_EMIT gameRoundBetReceived(bet);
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
    return m_games.isEmpty() ? nullptr : &m_games.first();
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
