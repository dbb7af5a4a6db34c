/*
 * Loads the road of milestones, collects their rewards and leads from a milestone to the feature
 * it opens. The road and the milestone count come from loadRoad, which runs at the start, on
 * entering the road and on leaving it at its end. What the screens read is worked out from these,
 * the player's level and the state of other features, so each change has to be announced with
 * setDirty. Collecting changes the held road in place when it succeeds and passes through settle
 * when it fails.
 */
#include "levelroadmap.h"

#include "app/player/userdata.h"
#include "features/daily/logincalendar/dailyloginbonusv2.h"
#include "features/daily/magicwheel/magicbonuswheel.h"
#include "foundation/delayed.h"
#include "foundation/preferences.h"
#include "framework/features/featurelist.h"
#include "framework/features/settle.h"
#include "framework/games/clusters.h"
#include "framework/links/appcommands.h"
#include "framework/scenes/basescenes.h"
#include "services/kpimanager.h"

using namespace Qt::StringLiterals;
using namespace std::chrono_literals;

static const auto lastShown = u"RoadmapLastLevelShown"_s;
static const auto roadScene = u"levelroadmap/scenes/levelroadmap"_s;

// The level, the opening times and the closed milestones depend on these three, so their changes
// must refresh the road's properties too.
LevelRoadmap::LevelRoadmap(App &app) : BaseFeature(app, u"level-roadmap"_s)
{
    connect(&app.get<UserData>(), &UserData::levelChanged, this, &LevelRoadmap::setDirty);
    connect(&app.get<MagicBonusWheel>(), &MagicBonusWheel::updated, this, &LevelRoadmap::setDirty);
    connect(&app.get<DailyLoginBonusV2>(), &DailyLoginBonusV2::updated, this, &LevelRoadmap::setDirty);
}

QCoro::Task<bool> LevelRoadmap::initialize()
{
    m_loading->run(&LevelRoadmap::loadRoad, this); // nobody waits for the answer
    co_return true;
}

// A failed answer leaves the held road as it was.
QCoro::Task<bool> LevelRoadmap::loadRoad()
{
    const auto answer = co_await read<RoadmapData>({"road-to-vegas/get"});
    if (!answer)
        co_return false;
    m_milestones = answer->countMilestones;
    // The count is always taken over, but the road is replaced only by an answer that brings a
    // list of milestones; otherwise the known one stays.
    if (answer.json["data"]["milestones"].isArray())
        m_road = LevelRoad(answer->milestones);
    setDirty();
    co_return true;
}

QCoro::Task<QList<RoadmapMilestone>> LevelRoadmap::fetchMilestones()
{
    const auto answer = co_await ask<RoadmapData>({"road-to-vegas/fetch"});
    co_return answer->milestones;
}

QCoro::Task<Outcome> LevelRoadmap::collectMilestone(int level)
{
    // Looks the milestone up anew at each call, because a reload may have replaced the road in the
    // meantime.
    const auto held = [=, this] { return m_road.milestone(m_road.milestoneFrom(m_road.placeOf(level))); };
    // Taken before asking, as after a reload the milestone may no longer show what it paid.
    const auto rewards = held().rewards();
    const auto answer = co_await ask<RoadmapData>({"road-to-vegas/collect"}, {{"milestoneLevel", level}});
    // Settling gets the means to load the road again and to see whether the milestone still pays.
    if (!answer)
        co_return co_await settle(answer, [this] { return loadRoad(); }, [=] { return !held().pays(); }, rewards);
    // When the answer names no milestone, the level that was asked for is marked instead.
    const auto collected = answer->milestones.value(0, {.level = level});
    m_road.setCollected(collected.level);
    setDirty();
    co_return collected.rewards();
}

QList<Teaser> LevelRoadmap::teasers() const
{
    if (m_milestones <= 0)
        return {};
    return {{.type = Teaser::Type::Feature, .view = u"levelroadmap/teaser/feature teaser"_s}};
}

int LevelRoadmap::level() const
{
    return std::min(app().get<UserData>().level(), m_road.lastMilestone());
}

RoadmapMilestone LevelRoadmap::next() const
{
    // Starts one place past the player's, so a milestone he stands on is not the next one. The
    // level isn't capped here, unlike in level().
    return m_road.milestone(m_road.milestoneFrom(m_road.placeOf(app().get<UserData>().level()) + 1));
}

void LevelRoadmap::openMainScene(const QStringList &)
{
    scenes().showOverlayScene(roadScene);
}

void LevelRoadmap::openFromTile()
{
    app().get<KpiManager>().track(KpiManager::RoadToVegasButtonFirstClick);
    openMainScene();
}

void LevelRoadmap::onLevelUpCheck(int first)
{
    const int level = app().get<UserData>().level();
    // With a first of 8 and a level of 10 it looks at 8, 9 and 10; without a first, or with one
    // beyond the level, at the current level alone.
    for (int reached = first > 0 ? std::min(first, level) : level; reached <= level; ++reached) {
        if (m_road.isMilestone(reached)) // the next news wait until the player has left the road
            return scenes().queueOverlayScene(roadScene, Occasion::News);
    }
}

int LevelRoadmap::takeStart()
{
    // The stored level must be read before the next line overwrites it, or the marker would have
    // no way to walk. Each call therefore uses up the walk.
    const int start = LevelRoad::startOf(level(), Preferences::find<int>(lastShown));
    Preferences::set(lastShown, level());
    return std::max(1, start);
}

void LevelRoadmap::enterRoad()
{
    m_loading->run(&LevelRoadmap::loadRoad, this);
    // opensAt leaves the daily bonus out until it is initialized.
    if (auto &daily = app().get<DailyLoginBonusV2>(); daily.isActive())
        daily.loadOnce();
}

void LevelRoadmap::leaveRoad()
{
    // At its end the backend may have a new road.
    if (app().get<UserData>().level() >= m_road.lastMilestone())
        m_loading->run(&LevelRoadmap::loadRoad, this);
}

QVariantMap LevelRoadmap::opensAt() const
{
    QVariantMap times;
    // Turns the remaining wait into a moment in time; a wheel that can be collected now gets no
    // entry.
    if (const auto &wheel = app().get<MagicBonusWheel>(); !wheel.isCollectAble())
        times[u"magic-wheel"_s] = now().addSecs(wheel.timeUntilCollect().count());
    if (const auto &daily = app().get<DailyLoginBonusV2>(); daily.isInitialized() && !daily.hasCollectableReward())
        times[u"dailyloginbonusv2"_s] = daily.nextCollect();
    return times;
}

QVariantMap LevelRoadmap::closed() const
{
    QVariantMap levels;
    // A milestone without a level marks the end of the road.
    for (int number = 0; m_road.milestone(number).level > 0; ++number) {
        const auto slug = m_road.milestone(number).slug();
        const auto link = FeatureSettings::links()["roadmap"][slug];
        if (link["lobbyRow"])
            continue;
        // A link may be a list that begins with the feature's name, an object that may name it, or
        // missing, in which case the slug is the name.
        const auto name = link.isArray() ? link.toTexts().value(0) : link["feature"].toText(slug);
        const auto *feature = app().get<FeatureList>().find(name);
        // For a feature that opens at 20, a player at 12 gets 20, and one at 25 gets 0 while it
        // isn't active. An unknown or disabled feature is 0 at any level.
        if (!feature || !feature->isEnabled())
            levels[slug] = 0;
        else if (!link["command"] && !feature->isActive() && !feature->isStarting()) // an event may not be on
            levels[slug] = app().get<UserData>().level() < feature->activateLevel() ? feature->activateLevel() : 0;
    }
    return levels;
}

// The first fitting form wins: a lobby row, a command, a list, then the bare slug. An object with
// neither row nor command opens nothing.
void LevelRoadmap::openFeature(const QString &slug)
{
    const auto link = FeatureSettings::links()["roadmap"][slug];
    if (const auto row = link["lobbyRow"].toText(); !row.isEmpty()) {
        showLobbyRow(row);
    } else if (const auto command = link["command"].toText(); !command.isEmpty()) {
        app().get<AppCommands>().run(command, {}); // it has something to say below its feature's level, too
    } else if (link.isArray()) {
        // The first word is the feature and the others are its parameters.
        const auto words = link.toTexts();
        app().get<FeatureList>().open(words.first(), words.mid(1));
    } else if (!slug.isEmpty() && !link.isObject()) {
        app().get<FeatureList>().open(slug);
    }
}

void LevelRoadmap::showLobbyRow(const QString &name)
{
    auto &base = app().get<BaseScenes>();
    auto &clusters = app().get<Clusters>();
    // Asked before the overlay closes, so that the answer describes where the player was.
    const bool inLobby = base.isLobbyActive();
    scenes().closeCurrentOverlayScene(false);
    if (inLobby) {
        clusters.showCategory(name);
    } else {
        base.goToLobbyScene();
        // The lobby gets a second to appear before the row is shown. The name is copied, since the
        // reference won't last that long.
        delayAction(this, [&clusters, name] { clusters.showCategory(name); }, 1s);
    }
}
