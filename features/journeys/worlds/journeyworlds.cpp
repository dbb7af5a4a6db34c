#include "journeyworlds.h"

#include "features/slots/play/playscene.h"
#include "foundation/delayed.h"
#include "foundation/log.h"
#include "foundation/text.h"
#include "framework/features/linereturned.h"
#include "framework/features/settle.h"
#include "framework/scenes/basescenes.h"
#include "framework/scenes/confirmation.h"
#include "framework/scenes/notifications.h"
#include "journeyscenes.h"

using namespace Qt::StringLiterals;
using namespace std::chrono_literals;

static constexpr char tag[] = "journey-worlds";
static const auto everStartedKey = u"journey-worlds.featureEverStarted"_s;
static const auto announcedKey = u"journey-worlds.timesAnnouncementShown"_s;
static const auto endSeasonKey = u"journey-worlds.end-season_%1"_s;
static const auto resetId = u"reset"_s;
static const auto channel = u"_user_journey4"_s;
static constexpr int endIsTold = 1, endIsDue = 2;

JourneyWorlds::JourneyWorlds(App &app) : BaseFeature(app, u"journey4"_s), m_api(app, *this)
{
    onLineReturned(app, this, [this] { start(renew(), tag); });
    connect(&m_status, &JourneyStatus::changed, this, &JourneyWorlds::setDirty);
    connect(&m_status, &JourneyStatus::plusPassPurchased, this, &JourneyWorlds::plusPassPurchased);
    connect(&scenes(), &ScenesManager::sceneActivated, this, &JourneyWorlds::noteShown);
    // News wait for the end of a task that runs against the clock, if that isn't far off.
    app.get<PlayScene>().addFinish([this] {
        const auto task = activeNode().stageConfigs.value(0);
        return isActive() && task.timeTask(now()) == Journey::TimeTask::Running && task.deadline <= now().addSecs(300);
    });
    m_ducking.setDuration(500);
    m_ducking.setEasingCurve(QEasingCurve::OutQuad);
    connect(&m_ducking, &QVariantAnimation::valueChanged, this,
            [this](const QVariant &volume) { audio()->setMusicVolume(volume.toDouble()); });
}

/// As the lobby the journey is there below its level, too: what is bought there must arrive.
QCoro::Task<> JourneyWorlds::refresh(Heartbeat heartbeat)
{
    if (isJourneyLobby())
        onAlways(channel, [this](const Json &payload) { m_status.parse(payload); });
    return BaseFeature::refresh(std::move(heartbeat));
}

QCoro::Task<bool> JourneyWorlds::initialize()
{
    if (!isJourneyLobby())
        on(channel, [this](const Json &payload) { m_status.parse(payload); });
    m_lastAsked = now();
    m_statusLost = !co_await m_api.status(); // then it is asked for again
    co_return true;
}

void JourneyWorlds::started()
{
    watchSeason();
    if (isJourneyLobby() || !isSeasonRunning() || !isFirstFeatureStart() || Preferences::get(announcedKey, 0) > 2
        || !remoteSetting(true, "announcement", "greets"))
        return;
    app().get<JourneyScenes>().queue(JourneyScenes::Announcement, Occasion::Intro,
                                     {{u"videoName"_s, u"launch-trailer"_s},
                                      {u"action"_s, u"open_feature"_s},
                                      {u"startDate"_s, season().start},
                                      {u"endDate"_s, season().end}});
}

/// A popup that is queued may wait for the lobby, so it counts as shown only when it opens.
void JourneyWorlds::noteShown(const QString &address)
{
    if (address == JourneyScenes::addressOf(JourneyScenes::Announcement))
        Preferences::set(announcedKey, Preferences::get(announcedKey, 0) + 1);
    else if (address == JourneyScenes::addressOf(JourneyScenes::FinishedScore) && !isSeasonRunning())
        Preferences::set(endSeasonKey.arg(season().seasonNumber), endIsTold);
    else if (address == JourneyScenes::addressOf(JourneyScenes::World)
             || address == JourneyScenes::addressOf(JourneyScenes::Chapter))
        withdrawNews();
}

/// Who has come by himself needs no invitation any more.
void JourneyWorlds::withdrawNews()
{
    clearDelayedActionWithId(this, resetId);
    for (const auto screen : {JourneyScenes::Announcement, JourneyScenes::Reset})
        scenes().dropQueued(JourneyScenes::addressOf(screen));
}

QList<Teaser> JourneyWorlds::teasers() const
{
    if (m_statusLost)
        return {};
    QList<Teaser> teasers{
        {.type = Teaser::Type::Feature, .view = u"journeyworlds/teaser/feature/feature teaser"_s},
        {.type = Teaser::Type::Bar, .view = u"journeyworlds/teaser/bar/barteaser"_s},
    };
    if (isSeasonRunning()) {
        teasers += {.type = Teaser::Type::Tab, .view = u"journeyworlds/teaser/tab/tab teaser"_s};
        teasers += {.type = Teaser::Type::Game, .view = u"journeyworlds/prefabs/teaser/journeyworlds gameteaser"_s};
    }
    return teasers;
}

/// Looks once a minute, and at the very moment when the season begins or ends.
void JourneyWorlds::watchSeason()
{
    const bool runs = isSeasonRunning();
    const auto key = endSeasonKey.arg(season().seasonNumber);
    const bool hasEnded = m_seasonRan && !runs && season().start < now(); // season() may be the next one by now
    if (hasEnded && Preferences::get(key, 0) != endIsTold)
        Preferences::set(key, endIsDue);
    if (!runs && Preferences::get(key, 0) == endIsDue && !isStatusDue()) // the next one may run already
        tellSeasonEnd();
    if (std::exchange(m_seasonRan, runs) != runs) {
        if (runs) // it would show the score of the new season
            scenes().dropQueued(JourneyScenes::addressOf(JourneyScenes::FinishedScore));
        setDirty();
    }
    if (const bool hasKeys = hasFactoryBooked(); hasKeys || isStatusDue() || isNextSeasonDue())
        start(renew(), tag);
    const auto turn = seasonTurn().isValid() ? now().msecsTo(seasonTurn()) + 200 : 0;
    const auto pause = turn > 0 ? std::min<qint64>(turn, 60'000) : 60'000;
    delayActionWithId(this, u"season"_s, [this] { watchSeason(); }, std::chrono::milliseconds(pause));
}

void JourneyWorlds::tellSeasonEnd()
{
    const auto *open = scenes().currentOverlay();
    const bool isOnMap = open && open->address().startsWith(u"journeyworlds/"); // that has ended
    app().get<JourneyScenes>().queue(JourneyScenes::FinishedScore, isOnMap ? Occasion::News : Occasion::Missed);
}

/// No message tells of new keys in the factory. So the backend is asked after each hour in which it has made some.
bool JourneyWorlds::hasFactoryBooked()
{
    const auto &factory = plusKeyFactory();
    if (factory.productionPerDay < 1 || factory.isFull() || !isSeasonRunning())
        return false;
    const auto next = factory.bookingAfter(now());
    return next != factory.nextBooking && std::exchange(m_nextBooking, next) != next;
}

/// Between two seasons the backend may not have told yet when the next one begins. All clients wait for it then.
bool JourneyWorlds::isNextSeasonDue() const
{
    return season().end.isValid() && season().end <= now() && m_lastAsked.addSecs(15 * 60) <= now();
}

void JourneyWorlds::openMainScene(const QStringList &parameters)
{
    if (m_toldInSeason && isSeasonRunning())
        enter(parameters);
    else
        m_opening->open(&JourneyWorlds::askAgain, this, parameters);
}

RewardLook JourneyWorlds::rewardLook(const SerializedReward &reward) const
{
    const auto amount = Text::toLong(reward.amount);
    const auto keys = amount > 1 ? u"rewards.journey4pluskeys"_s : u"rewards.journey4pluskey"_s;
    if (reward.type == u"journey4pluskeys")
        return {.nameKey = keys};
    if (reward.type == u"journey4pluskeysstorage")
        return {.amount = u"+%1 %2"_s.arg(amount).arg(text(keys, {{u"count"_s, amount}})),
                .shortAmount = u"+%1"_s.arg(amount),
                .nameKey = keys};
    if (reward.type != u"journey4pluskeyproduction")
        return {};
    const QVariantMap value{{u"value"_s, amount / 24}};
    return {.amount = text(u"journey-worlds.keys_per_hour"_s, value),
            .shortAmount = text(u"journey-worlds.keys_per_hour_short"_s, value)};
}

void JourneyWorlds::enter(const QStringList &parameters)
{
    auto &screens = app().get<JourneyScenes>();
    if (!isSeasonRunning()) {
        const auto *open = scenes().currentOverlay();
        if (open && open->address().startsWith(u"journeyworlds/")) // from a map of the season that is over
            scenes().closeCurrentOverlayScene(false);
        if (season().start < now())
            screens.open(JourneyScenes::FinishedScore);
        else
            app().get<Notifications>().showFailure(u"journey-worlds.tile_soon"_s);
        return;
    }
    auto goTo = parameters.value(0);
    if (goTo.isEmpty() && (isFirstFeatureStart() || !hasJourneyStarted()))
        goTo = u"overview"_s;
    const auto parameter = goTo.isEmpty() ? QVariantMap() : QVariantMap{{u"goto"_s, goTo}};
    if (!isJourneyLobby()) {
        screens.open(JourneyScenes::World, parameter);
        return;
    }
    app().get<BaseScenes>().goToLobbyScene(parameter);
    scenes().closeCurrentOverlayScene(false);
    scenes().closeAllPopupScenes();
}

/// A season may have begun or ended since the journey was told last.
QCoro::Task<Outcome> JourneyWorlds::askAgain(QStringList parameters)
{
    const PlayersPlace place(app());
    const auto reply = co_await m_api.status();
    if (place.isLeft())
        co_return Outcome::cancelled();
    if (!reply || !season().start.isValid())
        co_return false;
    watchSeason();
    enter(parameters);
    co_return true;
}

/// A failure isn't told to the player: watchSeason() tries again after a while.
QCoro::Task<> JourneyWorlds::renew()
{
    if (std::exchange(m_renewing, true))
        co_return;
    m_lastAsked = now();
    const auto reply = co_await m_api.status();
    m_renewing = false;
    if (reply && season().start.isValid())
        watchSeason(); // the times of the season are known now
}

void JourneyWorlds::leaveChapter()
{
    if (m_status.isEventWorld(activeWorld()))
        app().get<JourneyScenes>().openEventWorld(activeWorld());
    else
        openMainScene();
}

void JourneyWorlds::startOver()
{
    Q_EMIT restartWanted();
    delayActionWithId(this, u"restart-journey-world"_s, [this] { openMainScene(); }, 250ms);
}

bool JourneyWorlds::isJourneyLobby() const
{
    return app().get<RemoteConfig>().lobbyScene() == u"journey-worlds";
}

bool JourneyWorlds::isFirstFeatureStart() const
{
    return Preferences::get(everStartedKey, 0) == 0;
}

void JourneyWorlds::setFeatureStarted()
{
    Preferences::set(everStartedKey, 1);
}

void JourneyWorlds::enterWorld(const QList<ChapterData> &afterFirst)
{
    m_afterFirst = afterFirst;
    Q_EMIT worldEntered();
}

void JourneyWorlds::setDuckMusic(bool duck)
{
    if (std::exchange(m_duckMusic, duck) == duck)
        return;
    m_ducking.stop();
    m_ducking.setStartValue(audio()->musicVolume());
    m_ducking.setEndValue(duck ? .2 : 1.0);
    m_ducking.start();
    Q_EMIT duckMusicChanged();
}

void JourneyWorlds::applyStatus(const Json &data)
{
    const auto before = season();
    m_status.apply(data);
    m_statusLost = false;
    m_toldInSeason = isSeasonRunning();
    announceReset(data);
    if (!before.start.isValid() || before == season())
        return;
    watchSeason(); // the season has new times
    if (before.seasonNumber != season().seasonNumber)
        Q_EMIT seasonChanged();
}

void JourneyWorlds::announceReset(const Json &data)
{
    if (!data["journeyFinished"]["displaySeasonResetLayer"].toBool() || std::exchange(m_resetAnnounced, true))
        return;
    const auto tell = [this] {
        if (!scenes().isSceneOpen(JourneyScenes::addressOf(JourneyScenes::World))) // there he has just been told
            app().get<JourneyScenes>().queue(JourneyScenes::Reset, Occasion::Missed);
    };
    delayActionWithId(this, resetId, tell, 10s);
}

bool JourneyWorlds::tryCrystalKeysBailout(int keys)
{
    if (plusKeyAmount() >= keys)
        return false;
    app().get<JourneyScenes>().open(JourneyScenes::OutOfKeys);
    return true;
}

// What the player does

QCoro::Task<Outcome> JourneyWorlds::collect(int node, int stage)
{
    co_return co_await m_api.collectStage(node, stage);
}

QCoro::Task<Outcome> JourneyWorlds::payJokers(int node, int stage, int price)
{
    if (!co_await Confirmation::askForJokers(app(), price))
        co_return Outcome::cancelled();
    const auto reply = co_await m_api.finishStageWithJokers(node, stage);
    co_return co_await m_api.settled(
        reply, [=, this] { return activeChapterNodes().value(node).stageConfigs.value(stage - 1).isAchieved(); });
}

QCoro::Task<Outcome> JourneyWorlds::payKeys(int node, int price)
{
    if (tryCrystalKeysBailout(price))
        co_return Outcome::cancelled();
    const auto keys = price < 2 ? u"journey-worlds.crystal_key"_s : u"journey-worlds.crystal_keys"_s;
    const auto answer
        = co_await Confirmation::ask(app(),
                                     {.icon = u"journeyworlds/key-factory/visual-crystal-keys"_s,
                                      .headline = text(u"journey-worlds.task_unlock_now_plus"_s),
                                      .confirmButton = u"%1 %2"_s.arg(price).arg(text(keys, {{u"count"_s, price}})),
                                      .cancelButton = text(u"div.no_button"_s)});
    if (answer != Confirmation::Button::Confirm)
        co_return Outcome::cancelled();
    const auto reply = co_await m_api.unlockPlusNode(node);
    const auto outcome
        = co_await m_api.settled(reply, [=, this] { return !activeChapterNodes().value(node).isClosed(); });
    if (isDone(outcome))
        Q_EMIT plusNodeUnlocked(node);
    co_return outcome;
}

QCoro::Task<Outcome> JourneyWorlds::beginEvent(int node)
{
    const auto reply = co_await m_api.startEvent(node);
    co_return co_await m_api.settled(
        reply, [=, this] { return activeChapterNodes().value(node).stageConfigs.value(0).deadline.isValid(); });
}

QCoro::Task<Outcome> JourneyWorlds::revertChange(int node, int stage, int price)
{
    if (tryCrystalKeysBailout(price))
        co_return Outcome::cancelled();
    const auto reply = co_await m_api.revertAndCollect(node, stage);
    co_return co_await m_api.settled(
        reply, [=, this] { return activeChapterNodes().value(node).stageConfigs.value(stage - 1).isCollected(); });
}
