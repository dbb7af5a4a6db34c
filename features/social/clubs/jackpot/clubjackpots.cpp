#include "clubjackpots.h"

#include "app/player/format.h"
#include "framework/games/gamesmanager.h"

using namespace Qt::StringLiterals;

static const auto winScene = u"clubs/scenes/jackpotwin"_s;

ClubJackpots::ClubJackpots(App &app)
    : m_app(app), m_clubs(app.get<Clubs>()), m_history(new Loading(this)), m_collecting(new Action(app, this))
{
    connect(&m_clubs, &Clubs::updated, this, &ClubJackpots::changed);
    connect(&m_clubs, &Clubs::updated, this, &ClubJackpots::dropOldWins);
}

/// Tells two wins apart.
static QVariantMap newsOf(const ClubJackpotWin &win)
{
    return {{u"winner"_s, win.winner}, {u"chips"_s, chipsIn(win.rewards)}};
}

void ClubJackpots::tellOfWin() const
{
    m_app.get<ScenesManager>().queuePopupScene(winScene, Occasion::News, newsOf(jackpot().openWin));
}

/// What waits to tell of a share that has been collected, or that another one has taken the place of.
void ClubJackpots::dropOldWins() const
{
    const auto &win = jackpot().openWin;
    m_app.get<ScenesManager>().dropQueued(
        winScene, [&win](const QVariantMap &told) { return !win.exists() || told != newsOf(win); });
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
    const auto answer
        = co_await m_clubs.read<ClubJackpot>({"clubs/club/jackpot/history/get"}, {{"historyPosition", 1}});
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
    auto answer = co_await m_clubs.ask<ClubJackpot>({.path = "clubs/user/jackpot/collect", .at = "data/jackpot"});
    m_clubs.takeState(answer, [&] { m_clubs.setJackpot(*answer); });
    co_return co_await m_clubs.settled(answer, [=, this] { return jackpot().openWin != win; }, win.rewards);
}
