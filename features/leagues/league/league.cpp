#include "league.h"

#include "app/player/datamanager.h"
#include "app/player/format.h"
#include "app/player/userdata.h"
#include "foundation/log.h"
#include "foundation/preferences.h"
#include "framework/features/settle.h"
#include "framework/games/gamesmanager.h"
#include "framework/links/appcommands.h"
#include "framework/scenes/basescenes.h"

using namespace Qt::StringLiterals;

static const auto finaleScene = u"league/scenes/leagueseasonfinale"_s;
/// This level keeps administrators out, who don't compete.
static constexpr int neverLevel = 9'999'999;

League::League(App &app) : BaseFeature(app, u"league"_s)
{
    app.get<AppCommands>().add(u"open_league"_s, [this](const QString &) { openLeague(); });
    connect(&app.get<DataManager>(), &DataManager::heartbeatReceived, this, &League::setLeagueData);
}

int League::activateLevel() const
{
    return app().get<UserData>().isAdmin() ? neverLevel : BaseFeature::activateLevel();
}

int League::unlockLevel() const
{
    return app().get<UserData>().isAdmin() ? neverLevel : BaseFeature::unlockLevel();
}

/// Without a league in the heartbeat all stays as it was, and so does the last season when it names none.
void League::setLeagueData(const Heartbeat &heartbeat)
{
    const auto league = heartbeat ? heartbeat->json["league2"] : Json();
    if (league.isEmpty() || !knowsDeeds(heartbeat))
        return;
    m_now = Records::read<LeagueStandings>(league);
    if (const auto previous = league["seasonPrevious"]; !previous.isEmpty())
        m_previous = Records::read<LeagueInfo>(previous);
    const auto season = m_now.seasonCurrent.started;
    if (m_previous.reward <= 0 && season.isValid() && Preferences::get<QDateTime>(closedKey()) == season)
        m_previous.collected = true; // whatever the backend says: it may refuse to pay nothing
    app().get<UserData>().setDivision(division());
    setDirty();
    showFinale();
}

/// Holds the season that began when the last one without a reward ended, once the player has seen that.
QString League::closedKey() const
{
    return app().get<UserData>().ownKey(u"league-closed-"_s);
}

bool League::isFinaleDue() const
{
    return isActive() && !m_previous.collected && !m_collecting->isBusy();
}

void League::showFinale()
{
    if (isFinaleDue())
        scenes().queueOverlayScene(finaleScene, Occasion::Missed);
}

QString League::rankText() const
{
    return Format::toChipString(m_now.user.rank);
}

QString League::leaguePointsText() const
{
    return Format::toChipString(m_now.user.score);
}

League::Progression League::divisionProgression() const
{
    return Progression(Leagues::divisionProgression(m_previous.division, division()));
}

League::Progression League::rankingProgression() const
{
    return Progression(Leagues::rankingProgression(m_previous, m_now.user));
}

int League::ownRow() const
{
    const auto own = std::ranges::find(m_rows, true, &LeagueRow::own);
    return own == m_rows.end() ? -1 : int(own - m_rows.begin());
}

void League::openLeague()
{
    if (!isEnabled())
        return;
    if (app().get<UserData>().level() < activateLevel()) {
        scenes().showPopupScene(u"league/scenes/leaguelocked"_s);
        return;
    }
    scenes().showOverlayScene(u"league/scenes/league"_s);
    if (isFinaleDue())
        scenes().showOverlayScene(finaleScene); // how the last season ended comes before the new one
}

void League::openMainScene(const QStringList &)
{
    if (app().get<UserData>().level() >= activateLevel())
        openLeague();
}

void League::play()
{
    // else the way back from the game would lead to the list that has sent him
    scenes().closeCurrentOverlayScene(false);
    if (app().get<BaseScenes>().isLobbyActive())
        app().get<GamesManager>().playLastGame();
}

QCoro::Task<bool> League::loadDivisions()
{
    const auto answer
        = co_await read<QList<LeagueDivision>>({.path = "league2/division/get/path", .at = "data/divisions"});
    if (!answer)
        co_return false;
    const auto id = app().get<UserData>().id();
    m_rows = Leagues::rowsOf(answer.value, id);
    Q_EMIT rowsChanged();
    // The list is newer than the last heartbeat, so the player's own card takes its numbers from it.
    for (const auto &division : answer.value) {
        const auto &users = division.rankingUsers;
        const auto own = std::ranges::find(users, id, &LeagueRankedUser::userId);
        if (own == users.end())
            continue;
        m_now.user.rank = own->rank;
        m_now.user.score = own->score;
        setDirty();
    }
    co_return true;
}

QCoro::Task<Outcome> League::collectReward()
{
    if (m_previous.collected) {
        Log::warning(u"The reward of the last season is collected already."_s);
        co_return true;
    }
    const auto reward = m_previous.reward;
    const auto won = reward > 0 ? QList{SerializedReward::of(u"chips"_s, reward)} : QList<SerializedReward>();
    if (reward <= 0)
        Preferences::set(closedKey(), m_now.seasonCurrent.started);
    auto &user = app().get<UserData>();
    const int balance = user.walletRevision();
    const auto answer = co_await ask<Json>({.path = "league2/season/reward/collect", .at = ""});
    if (!answer) {
        Log::error(u"Could not collect League Final Reward.\n"_s + answer.error.message);
        if (reward > 0) // without a reward the player misses nothing
            co_return co_await settle(
                answer, [this] { return reloadPlayer(app()); }, [this] { return m_previous.collected; }, won);
    }
    m_previous.collected = true;
    user.takeBalance(answer.value["data"]["balance"], balance);
    setDirty();
    co_return won;
}

QList<Teaser> League::teasers() const
{
    if (isUnlocked() && m_now == LeagueStandings())
        return {};
    return {{.type = Teaser::Type::Feature, .view = u"league/teaser/feature teaser"_s, .endTime = seasonEnd()}};
}

QList<PlacedView> League::views() const
{
    return {{.place = u"profile tiles"_s, .view = u"league/profile tile"_s, .order = 20},
            {.place = u"wardrobe tiles"_s, .view = u"league/wardrobe tile"_s, .order = 20},
            {.place = u"profile avatar"_s, .view = u"league/avatar name"_s}};
}
