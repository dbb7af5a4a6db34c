#include "worldscenecontroller.h"

#include "app/player/userdata.h"
#include "assets/content/dlcmanager.h"
#include "endings/journeyendings.h"
#include "foundation/enums.h"
#include "foundation/preferences.h"
#include "framework/scenes/notifications.h"
#include "framework/scenes/sceneparameter.h"
#include "journeyscenes.h"
#include "journeyworlds.h"
#include "tutorials/journeyguide.h"

using namespace Qt::StringLiterals;
using namespace std::chrono_literals;

static constexpr char tag[] = "journey-worlds";
/// Holds only the day of the month, so on the same day of another month no introduction plays.
static const auto lastIntroKey = u"journey-worlds.lastIntro"_s;

/// The one that the answer's chapters lie in: it may not be the one that was asked for any more.
static QString worldOf(const WorldAnswer &answer, const QString &asked)
{
    return answer.worldDetail.worldSlug.isEmpty() ? asked : answer.worldDetail.worldSlug;
}

App &WorldSceneController::app() const
{
    return App::of(qmlEngine(this));
}

JourneyWorlds &WorldSceneController::journey() const
{
    return app().get<JourneyWorlds>();
}

QVariantList WorldSceneController::maps() const
{
    QVariantList maps;
    for (const auto &map : m_maps)
        maps += QVariant::fromValue(map.get());
    return maps;
}

QSizeF WorldSceneController::seaSize() const
{
    QSizeF size(4500, 1540);
    for (const auto &map : m_maps)
        size = size.expandedTo({map->bounds().right(), map->bounds().bottom()});
    return size;
}

WorldMap *WorldSceneController::mapOf(const QString &slug) const
{
    const auto map = std::ranges::find_if(m_maps, [&slug](const auto &one) { return one->world().worldSlug == slug; });
    return map == m_maps.end() ? nullptr : map->get();
}

WorldMap *WorldSceneController::activeMap() const
{
    return m_active.isEmpty() ? nullptr : mapOf(m_active);
}

const WorldData *WorldSceneController::world(const QString &slug) const
{
    const auto world = std::ranges::find(m_worlds, slug, &WorldData::worldSlug);
    return world == m_worlds.end() ? nullptr : &*world;
}

void WorldSceneController::set(View view)
{
    m_view = view;
    Q_EMIT changed();
}

void WorldSceneController::say(const QString &textKey)
{
    app().get<Notifications>().showFailure(textKey);
}

void WorldSceneController::componentComplete()
{
    connect(&journey(), &JourneyWorlds::restartWanted, this, &WorldSceneController::closeWanted);
    connect(&journey().status(), &JourneyStatus::journeyReplay, this, [this] { comeBack(u"overview"_s); });
    connect(&journey(), &JourneyWorlds::seasonChanged, this, [this] { comeBack(u"overview"_s); });
    connect(&app().get<UserData>(), &UserData::localeChanged, this, [this] { // the backend names the worlds
        comeBack(m_view == View::Overview ? u"overview"_s : m_view == View::World ? m_focusedWorld : QString());
    });
    start(m_eventWorld.isValid() ? beginEvent() : begin(true), tag);
}

void WorldSceneController::tryAgain()
{
    set(View::Loading);
    start(m_eventWorld.isValid() ? beginEvent() : begin(false), tag);
}

/// True when one plays.
bool WorldSceneController::beginIntro()
{
    const int today = QDate::currentDate().day();
    const bool first = journey().isFirstFeatureStart();
    if (!first && Preferences::get(lastIntroKey, -1) == today)
        return false;
    Preferences::set(lastIntroKey, today);
    Q_EMIT introWanted(first);
    return true;
}

QCoro::Task<> WorldSceneController::begin(bool withIntro)
{
    const Later<> parted(m_scope);
    QObject listener;
    connect(this, &WorldSceneController::introOver, &listener, [parted] { parted.set(); });
    if (!withIntro || !beginIntro())
        parted.set();
    if (journey().isStatusDue() || !journey().season().start.isValid()) // as home it is there below its level, too
        co_await m_scope.wait(journey().api().status());
    const auto answer = co_await m_scope.wait(journey().api().worlds());
    if (!answer) {
        co_await parted;
        set(View::Failed);
        co_return;
    }
    m_worlds = answer.value;
    co_await loadMaps();
    co_await parted;
    Q_EMIT cloudsPart();
    const auto &active = journey().activeWorld();
    if (!journey().status().isEventWorld(active) && isStoryDue())
        open(active.worldSlug);
    else
        go(std::exchange(m_goTo, {}));
    journey().setFeatureStarted();
}

/// Before the chapters of the world are shown, the totem may have a story to tell.
bool WorldSceneController::isStoryDue() const
{
    const auto &guide = app().get<JourneyGuide>();
    return (guide.willTell(1) && journey().activeChapter().index == 1) || guide.willTell(8);
}

QCoro::Task<> WorldSceneController::beginEvent()
{
    const auto world = recordIn<WorldData>(m_eventWorld);
    if (world.worldSlug.isEmpty() || !m_eventChapters.isValid()) {
        Log::error(world.worldSlug.isEmpty() ? u"No 'world' provided for JourneyEventWorldScene"_s
                                             : u"No 'chapters' provided for JourneyEventWorldScene"_s,
                   tag);
        Q_EMIT closeWanted();
        co_return;
    }
    auto chapters = recordsIn<ChapterData>(m_eventChapters);
    if (chapters.isEmpty()) { // the way back from a chapter names none
        const auto answer = co_await m_scope.wait(journey().api().chapters());
        if (answer && !journey().status().isEventWorld(answer->worldDetail)) { // the event has ended
            journey().openMainScene({u"overview"_s});
            co_return;
        }
        if (!answer) {
            set(View::Failed);
            co_return;
        }
        chapters = answer->worldChapters;
    }
    m_worlds = {world};
    co_await loadMaps();
    Q_EMIT cloudsPart();
    if (auto *map = mapOf(world.worldSlug))
        settle(*map, chapters, journey().activeChapter().index);
    else
        set(View::Failed);
}

QCoro::Task<> WorldSceneController::loadMap(WorldData world, Maps &loaded)
{
    const auto bundle
        = co_await m_scope.wait(app().get<DlcManager>().load(u"journeyworlds/worlds/"_s + world.worldSlug));
    if (auto map = WorldMap::from(bundle, world))
        loaded.push_back(std::move(map));
}

/// Islands that are there stay, and one that couldn't be had before is asked for again.
QCoro::Task<> WorldSceneController::loadMaps()
{
    Maps loaded;
    std::vector<QCoro::Task<>> loads;
    for (const auto &world : std::as_const(m_worlds)) {
        if (!mapOf(world.worldSlug))
            loads.push_back(loadMap(world, loaded));
    }
    co_await whenAll(std::move(loads));
    if (m_view == View::Chapters && !world(m_active))
        showOverview(); // his world has gone with its season
    const auto before = maps();
    Maps gone;
    for (auto &map : m_maps) {
        if (!world(map->world().worldSlug))
            gone.push_back(std::move(map));
    }
    std::erase(m_maps, nullptr);
    for (auto &map : loaded) {
        const auto slug = map->world().worldSlug;
        if (world(slug) && !mapOf(slug)) // it may have come twice
            m_maps.push_back(std::move(map));
    }
    std::ranges::sort(m_maps, {}, [](const auto &map) { return map->bounds().y(); }); // the nearer ones in front
    if (maps() != before)
        Q_EMIT mapsChanged();
    for (auto &map : gone)
        map.release()->deleteLater(); // after its view
}

void WorldSceneController::go(const QString &goTo)
{
    const auto &active = journey().activeWorld();
    if (goTo == u"overview" || (goTo.isEmpty() && journey().status().isEventWorld(active))) {
        m_focusedWorld = active.worldSlug;
        showOverview();
    } else if (world(goTo)) {
        showWorld(goTo);
    } else {
        if (!goTo.isEmpty())
            Log::error(u"JourneyWorldScene 'goto' destination '%1' does not exist."_s.arg(goTo), tag);
        open(active.worldSlug);
    }
}

void WorldSceneController::showOverview()
{
    noteMove();
    journey().leaveWorld();
    m_cardShown = false;
    for (const auto &map : m_maps)
        map->setActive(false);
    if (!world(m_focusedWorld) && !m_worlds.isEmpty())
        m_focusedWorld = m_worlds.first().worldSlug;
    set(View::Overview);
    Q_EMIT overviewWanted();
}

void WorldSceneController::showWorld(const QString &slug)
{
    noteMove();
    journey().leaveWorld();
    m_cardShown = false;
    m_focusedWorld = slug;
    for (const auto &map : m_maps)
        map->setActive(false);
    set(View::World);
    if (auto *map = mapOf(slug))
        Q_EMIT worldWanted(map);
    else
        Log::error(u"World '%1' not found."_s.arg(slug), tag);
}

void WorldSceneController::focusWorld(const QString &slug)
{
    if (slug != m_focusedWorld && (m_view == View::Overview || m_view == View::World))
        showWorld(slug);
}

void WorldSceneController::enterWorld(const QString &slug)
{
    if (!m_busy)
        open(slug);
}

/// What he was to be led to doesn't count any more.
void WorldSceneController::noteMove()
{
    ++m_moves;
    m_goTo.clear();
}

/// The last way counts.
Scope &WorldSceneController::newWay()
{
    noteMove();
    m_way = std::make_unique<Scope>();
    return *m_way;
}

void WorldSceneController::open(const QString &slug)
{
    start(open(newWay(), slug), tag);
}

QCoro::Task<> WorldSceneController::open(Scope &way, QString slug)
{
    const PlayersPlace place(app());
    m_busy = true;
    Q_EMIT changed();
    const bool isNew = slug != journey().activeWorld().worldSlug;
    const auto answer = co_await way.wait(isNew ? journey().api().switchWorld(slug) : journey().api().chapters());
    const bool isEvent = answer && journey().status().isEventWorld(answer->worldDetail);
    slug = worldOf(answer.value, slug);
    if (answer && !isEvent && !mapOf(slug))
        co_await way.wait(loadMaps());
    m_busy = false;
    if (!answer) {
        Log::error(u"World Get Exception: "_s + answer.error.message, tag);
        say();
        showWorld(slug);
        co_return;
    }
    if (isEvent) {
        m_dark = !place.isLeft();
        Q_EMIT changed();
        co_await way.delay(1s);
        if (!place.isLeft())
            co_return app().get<JourneyScenes>().openEventWorld(answer->worldDetail, answer->worldChapters);
        brighten();
        showWorld(slug);
        co_return;
    }
    if (auto *map = mapOf(slug)) {
        settle(*map, answer->worldChapters, journey().activeChapter().index);
    } else {
        Log::error(u"Couldn't find ActiveWorld!"_s, tag);
        say();
        showOverview();
    }
}

void WorldSceneController::settle(WorldMap &map, const QList<ChapterData> &chapters, int chapter)
{
    const auto slug = map.world().worldSlug;
    if (const auto issues = map.setup(chapters); !issues.isEmpty())
        Log::trace(u"Journey Worlds: World Issue"_s,
                   u"World Validation failed for World %1:\n%2"_s.arg(slug, issues.join(u'\n')), tag);
    m_active = m_focusedWorld = slug;
    for (const auto &other : m_maps)
        other->setActive(other.get() == &map);
    set(View::Chapters);
    if (!selectChapter(chapter) && !m_starting) { // his chapter isn't in this world
        m_cardShown = false;
        Q_EMIT changed();
        Q_EMIT worldWanted(&map);
    }
    if (m_clear)
        enterWorld();
}

void WorldSceneController::cloudsParted()
{
    m_clear = true;
    enterWorld();
}

void WorldSceneController::enterWorld()
{
    const auto *map = activeMap();
    if (map && m_view == View::Chapters && !m_eventWorld.isValid())
        journey().enterWorld(map->chaptersAfter(1));
}

bool WorldSceneController::selectChapter(int number)
{
    auto *map = activeMap();
    if (!map || m_starting)
        return false;
    const auto &chapters = map->chapters();
    const auto chapter = std::ranges::find(chapters, number, &ChapterData::index);
    if (chapter == chapters.end() || chapter->isHidden())
        return false;
    noteMove();
    m_chapter = *chapter;
    m_cardShown = true;
    map->marker()->moveToNode(number);
    Q_EMIT changed();
    Q_EMIT chapterWanted(map->placeOf(number));
    return true;
}

bool WorldSceneController::back()
{
    if (m_starting || m_busy)
        return true;
    if (m_eventWorld.isValid()) {
        journey().openMainScene({u"overview"_s});
        return true;
    }
    if (m_view == View::Chapters)
        showWorld(m_active);
    else if (m_view == View::World)
        showOverview();
    else
        return false;
    return true;
}

void WorldSceneController::comeBack(const QString &goTo)
{
    if (!goTo.isEmpty())
        m_goTo = goTo;
    const bool isOnHisWay = m_starting || m_busy;
    if (m_view == View::Loading || m_view == View::Failed || (isOnHisWay && goTo.isEmpty()))
        return;
    m_way.reset();
    m_busy = false;
    brighten();
    m_refreshing.start([this] { return refresh(); });
}

QCoro::Task<> WorldSceneController::refresh()
{
    const int moves = m_moves;
    auto worlds = m_scope.wait(journey().api().worlds());
    auto chapters = m_scope.wait(journey().api().chapters());
    const auto newWorlds = co_await worlds;
    const auto newChapters = co_await chapters;
    if (newWorlds)
        m_worlds = newWorlds.value;
    for (const auto &map : m_maps) {
        if (const auto *newest = world(map->world().worldSlug))
            map->setWorld(*newest);
    }
    Q_EMIT changed();
    const auto slug = newChapters ? worldOf(newChapters.value, journey().activeWorld().worldSlug) : QString();
    const bool isMissing = !mapOf(slug);
    if (isMissing)
        co_await loadMaps();
    auto *map = mapOf(slug);
    const auto goTo = std::exchange(m_goTo, {});
    if (m_moves != moves) { // the player has gone on, and stays where he is
        if (map && map == activeMap() && m_view == View::Chapters && !m_starting && !m_busy)
            settle(*map, newChapters->worldChapters, m_chapter.index);
    } else if (!goTo.isEmpty() || !map || journey().status().isEventWorld(newChapters->worldDetail)) {
        go(goTo.isEmpty() ? u"overview"_s : goTo);
    } else {
        settle(*map, newChapters->worldChapters, journey().activeChapter().index);
    }
    if (!isMissing)
        start(loadMaps(), tag); // the view doesn't wait for another island
}

// Into a chapter

void WorldSceneController::play()
{
    if (m_starting || m_busy)
        return;
    if (!journey().isSeasonRunning()) // as home the map outlives it: no task counts any more
        return journey().openMainScene();
    auto &screens = app().get<JourneyScenes>();
    if (m_chapter.plusChapter && m_chapter.isLocked())
        screens.open(JourneyScenes::PlusShop);
    else
        start(startChapter(newWay(), m_chapter), tag);
}

/// What came while the player was on his way has waited for this.
void WorldSceneController::endWay()
{
    if (std::exchange(m_starting, false))
        QMetaObject::invokeMethod(&app().get<ScenesManager>(), &ScenesManager::showWhatWaits, Qt::QueuedConnection);
    Q_EMIT changed();
}

void WorldSceneController::brighten()
{
    m_dark = m_following = false;
    endWay();
}

/// He isn't led into the chapter.
void WorldSceneController::stay(int chapter)
{
    brighten();
    selectChapter(chapter);
}

/// False when the player still has to collect something.
QCoro::Task<bool> WorldSceneController::collectWhatWaits(Scope &way, ChapterData wanted)
{
    if (wanted.index == journey().activeChapter().index || !journey().activeChapter().hasCollectables)
        co_return true;
    const auto collected = co_await way.wait(app().get<JourneyEndings>().collectWhatWaits());
    if (collected.end == Outcome::End::Failed)
        say();
    co_return collected.end == Outcome::End::Done;
}

QCoro::Task<> WorldSceneController::startChapter(Scope &way, ChapterData wanted)
{
    if (!wanted.canBeEntered()) {
        Log::error(
            u"Chapter start requested with the status '%1', this is not possible!"_s.arg(Enums::name(wanted.status)),
            tag);
        co_return;
    }
    const PlayersPlace place(app());
    m_starting = true;
    journey().leaveWorld();
    if (!co_await collectWhatWaits(way, wanted)) {
        brighten();
        co_return;
    }
    m_cardShown = false;
    if (auto *map = activeMap(); map && map->marker()->isMoving()) {
        m_following = true;
        Q_EMIT changed();
        co_await map->marker()->arrival(way);
        m_following = false;
    }
    Q_EMIT changed();
    if (wanted.status == Journey::ChapterStatus::Completed)
        co_await viewChapter(way, place, wanted);
    else
        co_await playChapter(way, place, wanted);
}

QCoro::Task<> WorldSceneController::dive(Scope &way, int chapter)
{
    m_dark = true;
    Q_EMIT changed();
    if (auto *map = activeMap())
        Q_EMIT diveWanted(map->placeOf(chapter));
    co_await way.delay(1500ms);
}

QCoro::Task<> WorldSceneController::playChapter(Scope &way, PlayersPlace place, ChapterData wanted)
{
    const bool isNew = wanted.index != journey().activeChapter().index;
    std::optional<QCoro::Task<Outcome>> change;
    if (isNew)
        change.emplace(way.wait(journey().api().switchChapter(wanted.index)));
    co_await dive(way, wanted.index);
    if (change) {
        const auto outcome = co_await *change;
        if (outcome.end != Outcome::End::Done) {
            say(outcome.textKey);
            co_return stay(wanted.index);
        }
    }
    if (place.isLeft())
        co_return stay(wanted.index);
    endWay();
    app().get<JourneyScenes>().openChapter();
}

QCoro::Task<> WorldSceneController::viewChapter(Scope &way, PlayersPlace place, ChapterData wanted)
{
    auto view = way.wait(journey().api().viewChapter(wanted.index));
    co_await dive(way, wanted.index);
    const auto answer = co_await view;
    if (!answer)
        say();
    if (!answer || place.isLeft())
        co_return stay(wanted.index);
    endWay();
    app().get<JourneyScenes>().openChapter(answer->world, answer->worldChapter, answer->chapterNodes);
}
