#include "journeyendings.h"

#include "features/journeys/worlds/journeyscenes.h"
#include "features/journeys/worlds/journeyworlds.h"
#include "features/journeys/worlds/tutorials/journeyguide.h"
#include "foundation/log.h"
#include "framework/features/settle.h"
#include "framework/rewards/rewards.h"

using namespace Qt::StringLiterals;
using namespace std::chrono_literals;

// Stories of the totem. firstChest has no views: it marks that wayBack is still to be told at the first chest.
static constexpr int firstChest = 77, wayBack = 7;

JourneyEndings::JourneyEndings(App &app)
    : m_app(app), m_journey(app.get<JourneyWorlds>()), m_score(new Loading(this)), m_opening(new Action(app, this)),
      m_collecting(new Action(app, this)), m_leaving(new Action(app, this)), m_converting(new Action(app, this))
{
    connect(&m_journey, &BaseFeature::updated, this, &JourneyEndings::changed);
    connect(&app.get<JourneyGuide>(), &JourneyGuide::brokenOff, this, [this](int story) {
        if (const int chest = story == wayBack ? std::exchange(m_untold, 0) : 0; chest != 0)
            openChapterFinished(chest == 3);
    });
}

bool JourneyEndings::isSeasonOver() const
{
    return m_journey.season().end.isValid() && m_journey.season().end < m_journey.serverNow();
}

ChapterNodeData JourneyEndings::endpoint() const
{
    return m_journey.status().currentEndpoint();
}

int JourneyEndings::chestToOpen() const
{
    const auto chests = m_journey.status().currentEndpoint().stageConfigs;
    const auto open = std::ranges::find_if(chests, &JourneyStageConfig::isCollectable);
    if (open != chests.end())
        return int(open - chests.begin());
    Log::error(u"The Endpoint node has no collectables! Closing."_s, "journey-worlds");
    return -1;
}

QCoro::Task<bool> JourneyEndings::loadScore()
{
    auto answer = co_await m_journey.api().stats();
    if (!answer)
        co_return false;
    m_stats = std::move(answer.value);
    Q_EMIT changed();
    co_return true;
}

// The end of a chapter

QCoro::Task<Outcome> JourneyEndings::collect(int node, int stage)
{
    const PlayersPlace place(m_app);
    const auto collected = co_await m_journey.api().collectStage(node, stage);
    // A player who has gone on finds the next chapter on the map, and is told only of the journey's end.
    if (isDone(collected) && !place.isLeft())
        showWayOn(stage);
    else if (isDone(collected) && stage == 2 && isJourneyDone())
        m_app.get<JourneyScenes>().queue(JourneyScenes::Finished, Occasion::News);
    co_return collected;
}

bool JourneyEndings::isJourneyDone() const
{
    return m_journey.activeChapter().nextChapter == 0 && m_journey.journeyFinished().finished;
}

void JourneyEndings::showWayOn(int stage)
{
    if (stage == 2) { // the silver chest only ends the journey, in its last chapter
        if (isJourneyDone())
            m_app.get<JourneyScenes>().open(JourneyScenes::Finished);
        return;
    }
    if (m_app.get<JourneyGuide>().willTell(firstChest)) {
        JourneyGuide::setPending(firstChest, false);
        JourneyGuide::setPending(wayBack, true);
        // The totem tells of the way on when the chests have closed, but not in the middle of a task.
        if (m_journey.activeNode().isFinished()
            && m_app.get<ScenesManager>().isSceneOpen(u"journeyworlds/scenes/journeychaptercollectscene"_s)) {
            m_untold = stage;
            return;
        }
    }
    openChapterFinished(stage == 3);
}

void JourneyEndings::openChapterFinished(bool completed)
{
    if (const auto &chapter = m_journey.activeChapter(); chapter.nextChapter != 0)
        m_app.get<JourneyScenes>().openChapterFinished(completed, chapter.nextChapter, chapter.hasCollectables);
}

QCoro::Task<Outcome> JourneyEndings::collectWhatWaits()
{
    const PlayersPlace place(m_app);
    const auto waiting = co_await m_journey.api().collectables();
    if (!waiting)
        co_return false;
    if (waiting->isEmpty()) { // there is nothing to show, so the player isn't held up
        co_await m_journey.api().collectAll();
        co_return true;
    }
    if (place.isLeft())
        co_return Outcome::cancelled();
    const auto rewards = m_app.get<RewardHelper>().toRewards(waiting.value);
    const auto done = co_await m_app.get<ScenesManager>().ask(u"journeyworlds/scenes/journeycollectallscene"_s,
                                                              {{u"rewards"_s, rewards}});
    co_return done.toBool() ? Outcome(true) : Outcome::cancelled();
}

QCoro::Task<Outcome> JourneyEndings::nextChapter(int chapter, bool collectFirst)
{
    if (collectFirst) {
        const auto collected = co_await collectWhatWaits();
        if (!isDone(collected))
            co_return collected;
    }
    if (const auto outcome = co_await m_journey.api().switchChapter(chapter); !isDone(outcome))
        co_return outcome;
    auto &scenes = m_app.get<ScenesManager>();
    if (!scenes.isSceneOpen(u"journeyworlds/scenes/journeychapterscene"_s))
        co_return true; // the player has gone elsewhere meanwhile
    scenes.closeCurrentOverlayScene(false);
    co_await m_app.scope().delay(500ms);
    m_app.get<JourneyScenes>().openChapter();
    co_return true;
}

QCoro::Task<Outcome> JourneyEndings::collectEverything()
{
    const auto reply = co_await m_journey.api().collectAll();
    co_return co_await m_journey.api().settled(reply, [this] { return !m_journey.activeChapter().hasCollectables; });
}

QCoro::Task<Outcome> JourneyEndings::emptyOvercharge()
{
    const auto rewards = m_journey.overchargeChest().rewards;
    const auto reply = co_await m_journey.api().collectOverchargeChest();
    if (reply.isNews()) { // else a push may have told of the next one
        auto chest = m_journey.overchargeChest();
        chest.progress = chest.points = 0;
        m_journey.status().setOverchargeChest(chest);
    }
    const auto isEmpty = [this] { return m_journey.overchargeChest().progress < 1; };
    co_return co_await m_journey.api().settled(reply, isEmpty, rewards);
}

// The end of the journey and of the season

QCoro::Task<Outcome> JourneyEndings::restart()
{
    const PlayersPlace place(m_app);
    const bool wasFinished = m_journey.journeyFinished().finished;
    const auto reply = co_await m_journey.api().restart();
    const auto outcome = co_await m_journey.api().settled(
        reply, [=, this] { return wasFinished && !m_journey.journeyFinished().finished; });
    const auto map = JourneyScenes::addressOf(JourneyScenes::World);
    if (isDone(outcome) && (!place.isLeft() || m_app.get<ScenesManager>().isSceneOpen(map)))
        m_journey.startOver();
    co_return outcome;
}

QCoro::Task<Outcome> JourneyEndings::offerConversion()
{
    const PlayersPlace place(m_app);
    const auto info = co_await m_journey.api().keysConvertInfo();
    if (isLost(info))
        co_return false;
    if (!place.isLeft() && info && info->plusKeyAmount > 0)
        m_app.get<JourneyScenes>().open(JourneyScenes::KeyConversion,
                                        {{u"plusKeyAmount"_s, info->plusKeyAmount}, {u"chips"_s, info->chips}});
    co_return true;
}

QCoro::Task<Outcome> JourneyEndings::convert()
{
    const auto reply = co_await m_journey.api().convertKeys();
    co_return co_await m_journey.api().settled(reply, [this] { return m_journey.plusKeyAmount() == 0; });
}
