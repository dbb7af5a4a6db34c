#include "chapterscenecontroller.h"

#include "features/slots/goldenslot/goldenslot.h"
#include "features/slots/play/playscene.h"
#include "framework/games/gamesmanager.h"
#include "framework/rewards/rewards.h"
#include "framework/scenes/notifications.h"
#include "framework/scenes/sceneparameter.h"
#include "journeyscenes.h"
#include "journeyworlds.h"
#include "tutorials/journeyguide.h"

using namespace Qt::StringLiterals;
using namespace std::chrono_literals;
using Journey::NodeType;

static constexpr char chapterTag[] = "journey-worlds";
static constexpr int firstStage = 3; // the totem's story of it

App &ChapterSceneController::app() const
{
    return App::of(qmlEngine(this));
}

JourneyWorlds &ChapterSceneController::journey() const
{
    return app().get<JourneyWorlds>();
}

bool ChapterSceneController::isActiveChapter() const
{
    return journey().status().isHere(m_world, m_chapter);
}

void ChapterSceneController::componentComplete()
{
    start(begin(), chapterTag);
}

void ChapterSceneController::dim(double dimming)
{
    m_dimming = dimming;
    Q_EMIT changed();
}

QCoro::Task<> ChapterSceneController::begin()
{
    if (!m_givenWorld.isValid() || !m_givenChapter.isValid() || !m_givenNodes.isValid()) {
        Log::error(u"'world' , 'chapter' or 'nodes' parameter was missing!"_s, chapterTag);
        Q_EMIT closeWanted(true);
        co_return;
    }
    m_world = recordIn<WorldData>(m_givenWorld);
    m_chapter = recordIn<ChapterData>(m_givenChapter);
    auto nodes = recordsIn<ChapterNodeData>(m_givenNodes);
    // When the map comes back after another screen, it is given what it was first opened with.
    if (m_givenAsCurrent && isActiveChapter()) {
        m_chapter = journey().activeChapter();
        nodes = journey().activeChapterNodes();
    }
    Q_EMIT changed();
    m_map = co_await m_scope.wait(ChapterMap::load(app(), m_world.worldSlug, m_chapter, nodes, isActiveChapter()));
    if (!m_map) {
        Log::error(u"Chapter %1 couldn't be loaded."_s.arg(m_chapter.index), chapterTag);
        app().get<Notifications>().showFailure(u"div.not_loaded"_s);
        co_await m_scope.delay(500ms);
        Q_EMIT closeWanted(true);
        co_return;
    }
    const auto issues = m_map->issues(journey().activeChapter().index);
    m_invalid = !issues.isEmpty();
    if (m_invalid)
        Log::trace(u"Journey Worlds: Chapter Issue"_s,
                   u"Chapter Validation failed for Chapter %1:\n%2\n"_s.arg(m_chapter.index).arg(issues.join(u'\n')),
                   chapterTag);
    connect(m_map.get(), &ChapterMap::nodeChanged, this, [this](int, const NodeChange &change) {
        if (change.chestEarned && !m_presenting)
            start(presentChest(), chapterTag);
    });
    connect(m_map.get(), &ChapterMap::stopsChanged, this, &ChapterSceneController::changed);
    connect(&app().get<JourneyGuide>(), &JourneyGuide::brokenOff, this, [this](int story) {
        if (story == firstStage && journey().freshlyCollectedStars() > 0 && m_map->isFollowed() && !m_presenting)
            start(presentStars(), chapterTag);
    });
    Q_EMIT mapChanged();
    co_await startChapter();
}

QCoro::Task<> ChapterSceneController::startChapter()
{
    const auto active = m_map->activeNode();
    Q_EMIT jumpWanted(m_map->placeOf(active.type == NodeType::Undefined ? 0 : active.index));
    dim(0);
    if (active.type == NodeType::Undefined)
        co_return;
    if (active.type == NodeType::StartPoint && m_chapter.starAmountCollected == 0)
        co_await preview();
    select(active.index);
    // The totem explains what a finished task is before its stars fly for the first time.
    const bool toldFirst
        = active.type == NodeType::Task && active.isFinished() && app().get<JourneyGuide>().willTell(firstStage);
    if (!toldFirst && journey().freshlyCollectedStars() > 0 && m_map->isFollowed())
        co_await presentStars();
    Q_EMIT journey().chapterStarted();
}

/// The chest at the end first, then the long way to it.
QCoro::Task<> ChapterSceneController::preview()
{
    const auto chest = m_map->endpoint();
    if (chest.type != NodeType::Endpoint)
        co_return;
    m_touchable = false;
    Q_EMIT changed();
    Q_EMIT jumpWanted(m_map->placeOf(chest.index));
    Q_EMIT chestHops();
    co_await m_scope.delay(2500ms);
    Q_EMIT flightWanted(m_map->placeOf(m_map->activeNode().index), 2000);
    co_await m_scope.delay(2s);
    m_touchable = true;
    Q_EMIT changed();
}

QCoro::Task<> ChapterSceneController::presentStars()
{
    const int fresh = journey().freshlyCollectedStars();
    const auto chest = m_map->endpoint();
    const auto active = m_map->activeNode();
    journey().setFreshlyCollectedStars(0);
    if (chest.type == NodeType::Endpoint) {
        m_presenting = true;
        hideCard();
        dim(.9);
        const int stars = m_map->chapter().starAmountCollected;
        const int before = nextChest(chest, stars - fresh).value_or(-1);
        Q_EMIT starsWanted(fresh, active.index, before,
                           chest.isFinished() ? nextChest(chest, stars).value_or(-1) : before);
        co_await m_scope.signal(this, &ChapterSceneController::presented);
        m_presenting = false;
        dim(0);
    }
    const auto next = m_map->nextNode(active.index);
    if (next.type == NodeType::Undefined)
        co_return;
    if (next.type != NodeType::Endpoint && !next.started.isValid() && next.stageAmountAchieved == 0) {
        Q_EMIT unlockWanted(next.index);
        co_await m_scope.delay(1s);
    }
    select(next.index);
}

QCoro::Task<> ChapterSceneController::presentChest()
{
    if (m_chestInSight) {
        Q_EMIT chestUnlocks();
        co_return;
    }
    m_presenting = true;
    m_touchable = false;
    const auto card = m_card; // it would stand before the chest
    hideCard();
    Q_EMIT jumpWanted(m_map->placeOf(m_map->endpoint().index));
    Q_EMIT chestUnlocks();
    co_await m_scope.delay(3333ms);
    m_card = card;
    Q_EMIT changed();
    Q_EMIT flightWanted(m_map->placeOf(m_map->activeNode().index), 2000);
    co_await m_scope.delay(2s);
    m_presenting = false;
    m_touchable = true;
    Q_EMIT changed();
}

void ChapterSceneController::hideCard()
{
    m_card.clear();
    Q_EMIT changed();
}

void ChapterSceneController::select(int number)
{
    const auto node = m_map ? m_map->node(number) : ChapterNodeData();
    if (m_starting || node.type == NodeType::Undefined || node.isHidden())
        return;
    m_selected = number;
    const auto kind = node.kind();
    const bool collects = kind == u"endpoint" && node.hasCollectables() && m_map->isFollowed();
    m_card = kind == u"start" || kind == u"plain" || collects ? QString() : kind;
    Q_EMIT changed();
    Q_EMIT flightWanted(m_map->placeOf(number), 1000);
    if (m_map->activeNode().type != NodeType::Undefined)
        m_map->marker()->moveToNode(number);
    if (collects)
        openEndpoint(node);
}

void ChapterSceneController::openEndpoint(const ChapterNodeData &endpoint)
{
    auto &screens = app().get<JourneyScenes>();
    const bool plusLeft
        = !journey().status().isActiveChapterAllPlusNodesCompleted() && endpoint.achievedChestType() == 2;
    screens.open(plusLeft ? JourneyScenes::GoldLayer : JourneyScenes::ChapterCollect);
}

void ChapterSceneController::play()
{
    const auto node = selected();
    if (m_starting || !m_map || !m_map->isFollowed())
        return;
    if (node.subType == Journey::NodeSubType::RandomEvent) {
        app().get<JourneyScenes>().openCompass(node);
        hideCard();
    } else if (node.type == NodeType::Task || node.isTimeEvent()) {
        start(playTask(node), chapterTag);
    }
}

QCoro::Task<> ChapterSceneController::playTask(ChapterNodeData node)
{
    m_starting = true;
    Q_EMIT changed();
    if (node.type == NodeType::Task)
        hideCard();
    if (m_map->marker()->isMoving()) {
        m_following = true;
        Q_EMIT changed();
        co_await m_map->marker()->arrival(m_scope);
        m_following = false;
    }
    // Rounds count for the active stop: the game waits until this is the one.
    if (journey().activeNode().index != node.index) {
        const auto outcome = co_await m_scope.wait(journey().api().switchNode(node.index));
        if (outcome.end != Outcome::End::Done) {
            m_starting = false;
            app().get<Notifications>().showFailure(outcome.textKey);
            select(node.index);
            co_return;
        }
    }
    m_starting = false;
    Q_EMIT changed();
    playGame(node);
}

bool ChapterSceneController::isPlaying(const ChapterNodeData &node) const
{
    const auto &play = app().get<PlayScene>();
    if (!play.isActive())
        return false;
    if (node.isGoldenSlotTask && app().get<GoldenSlot>().goldenUntil(play.game()).isValid())
        return true;
    return node.gameSlug == play.game() || (node.gameSlug.isEmpty() && !node.isGoldenSlotTask);
}

void ChapterSceneController::playGame(const ChapterNodeData &node)
{
    if (isPlaying(node)) {
        Q_EMIT closeWanted(false);
        app().get<PlayScene>().showGameTeaser(journey().name()); // it tells how the task goes
        return;
    }
    auto &games = app().get<GamesManager>();
    const QVariantMap parameter{{u"event"_s, journey().name()}};
    if (node.gameSlug.isEmpty())
        games.playLastGame(parameter);
    else
        games.playGame(node.gameSlug, parameter); // it tells when there is no such game
}
