#include "clubjackpots.h"

#include "app/player/format.h"
#include "framework/games/gamesmanager.h"

using namespace Qt::StringLiterals;

ClubJackpots::ClubJackpots(App &app)
    : m_app(app), m_clubs(app.get<Clubs>()), m_history(new Loading(this)), m_collecting(new Action(app, this))
{
    connect(&m_clubs, &Clubs::updated, this, &ClubJackpots::changed);
}

QString ClubJackpots::ownShare() const
{
    return Format::toChipString(jackpot().shareOf(m_clubs.userId()));
}

QString ClubJackpots::gameTitle() const
{
    const auto *game = m_app.get<GamesManager>().game(jackpot().game);
    return game ? game->title : QString();
}

void ClubJackpots::playJackpot() const
{
    m_app.get<GamesManager>().playGame(jackpot().game, {{u"event"_s, m_clubs.name()}});
}

QCoro::Task<bool> ClubJackpots::loadHistory()
{
    const auto answer = co_await m_app.get<ApiManager>().ask<ClubJackpot>({"clubs/club/jackpot/history/get"},
                                                                          {{"historyPosition", 1}});
    if (!answer)
        co_return false;
    m_last = *answer;
    m_last.payout.userShares = ClubRules::ordered(m_last.payout.userShares);
    Q_EMIT lastChanged();
    co_return true;
}

QCoro::Task<Outcome> ClubJackpots::collectWin()
{
    const auto win = jackpot().openWin; // another may follow
    const auto answer = co_await m_clubs.ask<ClubJackpot>({.path = "clubs/user/jackpot/collect", .at = "data/jackpot"});
    if (answer)
        m_clubs.setJackpot(*answer);
    co_return co_await m_clubs.settled(answer, [=, this] { return jackpot().openWin != win; }, win.rewards);
}
