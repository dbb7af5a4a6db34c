#include "jackpotwinners.h"

#include "app/backend/api.h"
#include "app/player/format.h"
#include "framework/games/gamesmanager.h"

QString JackpotWinnerScore::amount() const
{
    return Format::toChipString(winAmount);
}

QString JackpotWinnerScore::date() const
{
    return Format::date(QDateTime::fromSecsSinceEpoch(winTimestamp));
}

const Game *JackpotWinners::known() const
{
    const auto *engine = qmlEngine(this);
    return engine ? App::of(engine).get<GamesManager>().game(m_game) : nullptr;
}

int JackpotWinners::jackpots() const
{
    const auto *game = known();
    return game ? int(game->jackpots.size()) : 0;
}

bool JackpotWinners::isForJokers() const
{
    const auto *game = known();
    return game && game->hasJokerJackpot();
}

void JackpotWinners::componentComplete()
{
    Q_EMIT gameChanged();
    load();
}

void JackpotWinners::load()
{
    if (const auto *game = known())
        start(load(App::of(qmlEngine(this)), this, game->id), "jackpot");
}

QCoro::Task<> JackpotWinners::load(App &app, QPointer<JackpotWinners> self, QString gameId)
{
    // The answer for a screen that was closed meanwhile is lost to the next one.
    const auto answer
        = co_await app.get<ApiManager>().send({.path = "jackpot/score", .force = true}, {{"gameId", gameId}});
    if (!answer || !self)
        co_return;
    const auto scores = answer.json["gameSession"]["scores"];
    self->m_scores = Records::readList<JackpotWinnerScore>(scores, QStringLiteral("jackpot/score"));
    self->m_known = true;
    Q_EMIT self->changed();
}
