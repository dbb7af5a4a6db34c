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

void JackpotWinners::load()
{
    auto &app = App::of(qmlEngine(this));
    if (const auto *game = app.get<GamesManager>().game(m_game))
        start(load(app, this, game->id), "jackpot");
}

QCoro::Task<> JackpotWinners::load(App &app, QPointer<JackpotWinners> self, QString gameId)
{
    const auto answer = co_await app.get<ApiManager>().send({"jackpot/score"}, {{"gameId", gameId}});
    if (!answer || !self)
        co_return;
    const auto scores = answer.json["gameSession"]["scores"];
    self->m_scores = Records::readList<JackpotWinnerScore>(scores, QStringLiteral("jackpot/score"));
    self->m_known = true;
    Q_EMIT self->changed();
}
