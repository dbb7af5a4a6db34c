#include "journeyguide.h"

#include "features/journeys/worlds/journeyscenes.h"
#include "features/journeys/worlds/journeyworlds.h"
#include "foundation/log.h"
#include "foundation/preferences.h"
#include "framework/games/gamesmanager.h"
#include "framework/scenes/basescenes.h"
#include "framework/texts/localization.h"

using namespace Qt::StringLiterals;
using namespace std::chrono_literals;
using Stories::Moment;
using Stories::Step;

static constexpr char guideTag[] = "journey-worlds";
static const auto storyKey = u"journey-worlds.tutorial-story-%1"_s;
static const auto skippedKey = u"journey-worlds.tutorial-skipped"_s;
static const auto storyScene = u"journeyworlds/scenes/tutorials/story"_s;
static const auto home = u"journeyworlds/scenes/journeyworldlobby"_s;

JourneyGuide::JourneyGuide(App &app) : m_app(app), m_journey(app.get<JourneyWorlds>())
{
    const auto follow
        = [this](auto signal, Moment moment) { connect(&m_journey, signal, this, [this, moment] { reach(moment); }); };
    follow(&JourneyWorlds::worldEntered, Moment::WorldEntered);
    follow(&JourneyWorlds::chapterStarted, Moment::ChapterStarted);
    connect(&m_journey, &JourneyWorlds::chestsClosed, this, [this] {
        if (!m_app.get<ScenesManager>().isSceneOpen(u"journeyworlds/scenes/journeyworldchapterfinishedscene"_s))
            reach(Moment::ChestsClosed); // else that screen shows the way on
    });
    follow(&JourneyWorlds::compassClosed, Moment::CompassClosed);
    follow(&JourneyWorlds::mapPieceCollected, Moment::MapPieceFound);
    connect(&m_journey, &JourneyWorlds::worldLeft, this, &JourneyGuide::leavePlace);
    const auto &status = m_journey.status();
    connect(&status, &JourneyStatus::overchargeProgressed, this, [this] { reach(Moment::OverchargeGrown); });
    connect(&status, &JourneyStatus::chapterNodeChanged, this, [this] {
        if (m_app.get<ScenesManager>().isSceneOpen(u"journeyworlds/scenes/journeychapterscene"_s))
            reach(Moment::NodeChanged);
    });
}

bool JourneyGuide::isPending(int story)
{
    return Preferences::get(storyKey.arg(story), int(Stories::isPendingAtFirst(story))) == 1;
}

void JourneyGuide::setPending(int story, bool pending)
{
    Preferences::set(storyKey.arg(story), int(pending));
}

bool JourneyGuide::tellsStories() const
{
    return m_journey.isUnlocked() && m_journey.hasTutorial() && !Preferences::get<bool>(skippedKey);
}

bool JourneyGuide::willTell(int story) const
{
    return tellsStories() && isPending(story);
}

Stories::State JourneyGuide::state() const
{
    const auto node = m_journey.activeNode();
    return {.chapter = m_journey.activeChapter().index,
            .activeType = node.type,
            .activeFinished = node.isFinished(),
            .keys = m_journey.plusKeyAmount(),
            .allComplete = m_journey.journeyFinished().isAllComplete(),
            .overcharge = m_journey.overchargeChest().progress};
}

/// While a story is told no other begins. It begins when its moment comes again.
/// One that still waits for its screen makes room when the player has gone on to another one of the journey.
void JourneyGuide::reach(Moment moment)
{
    if (!tellsStories())
        return;
    const auto due = Stories::due(moment, state(), isPending);
    if (due.story != 0 && isTelling()) {
        const auto *next = screenOf(*Stories::story(due.story));
        const bool isLeft = !m_screen || m_screen->isClosing() || !next || next->z() > m_screen->z();
        if (!m_resting || !isLeft) {
            Log::print(u"Story %1 waits for another"_s.arg(due.story), guideTag);
            return;
        }
        leavePlace();
    }
    for (const int told : due.told)
        setPending(told, false);
    for (const int pending : due.pending)
        setPending(pending, true);
    if (due.story != 0)
        tell(due.story);
}

void JourneyGuide::tell(int number, bool explaining)
{
    const auto *story = Stories::story(number);
    if (!story)
        return;
    if (isTelling()) {
        Log::warning(u"Cannot start a new tutorial while another is active"_s, guideTag);
        return;
    }
    m_story = story;
    m_explaining = explaining;
    m_screen = screenOf(*story);
    m_scope = std::make_unique<Scope>();
    start(run(story), guideTag);
}

QCoro::Task<> JourneyGuide::run(const Stories::Story *told)
{
    const auto &story = *told; // outlives the coroutine: all stories are constants
    m_resting = true;
    co_await m_scope->delay(0ms); // its screen may still be opening
    m_screen = screenOf(story);
    do {
        if (!co_await screenSeen()) { // the story begins when the player comes back
            stop();
            co_return;
        }
        co_await m_scope->delay(std::chrono::milliseconds(story.delay));
    } while (!isScreenInFront());
    m_resting = false;
    if (*story.before && seek(nameOf(story.before)))
        press(story.before);
    for (int i = 0; i < int(story.steps.size()); ++i) {
        const auto &step = story.steps[i];
        if (!co_await show(story.number, step, i + 1))
            break;
        const bool elsewhere = step.way == Step::EndsElsewhere && m_journey.activeChapter().index != 1;
        const bool isLast = i + 1 == int(story.steps.size()) || elsewhere;
        if (step.pending != 0)
            setPending(step.pending, true);
        if (isLast) {
            if (story.number == 2)
                setPending(2, false);
            // The last button may open a screen with a story of its own, so this one ends before it is pressed.
            co_await leaveView();
            const auto *last = step.press;
            stop();
            press(last);
            if (i + 1 < int(story.steps.size()))
                Q_EMIT brokenOff(story.number);
            co_return;
        }
        if (step.way == Step::Unlocks) {
            if (!co_await unlock())
                break;
        } else {
            press(step.press);
        }
    }
    co_await leaveView();
    stop();
    Q_EMIT brokenOff(story.number);
}

/// When the player leaves the screen that a story explains before it has begun, it is told when he is back.
void JourneyGuide::leavePlace()
{
    if (!m_resting)
        return;
    stop();
    m_scope->cancel();
}

/// Null while it isn't open. The worlds may be the player's home.
Scene *JourneyGuide::screenOf(const Stories::Story &story) const
{
    const auto &scenes = m_app.get<ScenesManager>();
    auto *screen = scenes.scene(JourneyScenes::addressOf(story.screen));
    return screen || story.screen != JourneyScenes::World ? screen : scenes.scene(home);
}

/// Nothing lies over it that the totem would cover, such as a prize, and the player isn't on his way to a game.
bool JourneyGuide::isScreenInFront() const
{
    const auto covers
        = [this](const Scene *open) { return open->kind() != Scene::Kind::Base && open->z() > m_screen->z(); };
    if (!m_screen || std::ranges::any_of(m_app.get<ScenesManager>().scenes(), covers))
        return false;
    const bool isHome = m_screen->kind() == Scene::Kind::Base;
    return (!isHome || (m_app.get<BaseScenes>().state() == BaseScenes::State::Lobby && !m_homeCovered))
        && m_app.get<GamesManager>().startingGame().isEmpty();
}

/// False when it has gone.
QCoro::Task<bool> JourneyGuide::screenSeen()
{
    while (m_screen && !m_screen->isClosing() && !isScreenInFront())
        co_await m_scope->delay(250ms);
    co_return m_screen && !m_screen->isClosing();
}

/// False when there is nothing to show.
QCoro::Task<bool> JourneyGuide::show(int story, Step step, int number)
{
    auto &scenes = m_app.get<ScenesManager>();
    if (!scenes.isSceneOpen(storyScene) && !co_await screenSeen())
        co_return false;
    QQuickItem *target = nullptr;
    if (*step.target) {
        target = co_await find(nameOf(step.target));
        if (!target) {
            Log::error(QString::fromLatin1(step.missing), story == 3 ? guideTag : nullptr);
            co_return false;
        }
    }
    m_target = target;
    m_view = number;
    if (!scenes.isSceneOpen(storyScene) && !scenes.showPopupScene(storyScene))
        co_return false;
    if (number == 1 && story != 2) // that one is told again until the player has seen its end
        setPending(story, false);
    Q_EMIT changed();
    co_await m_scope->signal(this, &JourneyGuide::answered);
    co_return true;
}

/// The player is asked for the keys, and may say no.
QCoro::Task<bool> JourneyGuide::unlock()
{
    co_await leaveView();
    bool unlocked = false;
    const QObject listener;
    connect(&m_journey, &JourneyWorlds::plusNodeUnlocked, &listener, [&unlocked] { unlocked = true; });
    press("unlock-btn");
    while (m_journey.acting().isBusy())
        co_await m_scope->signal(&m_journey.acting(), &Action::changed);
    co_return unlocked;
}

QCoro::Task<> JourneyGuide::leaveView()
{
    m_view = 0;
    m_target = nullptr;
    Q_EMIT changed();
    Q_EMIT over();
    while (m_app.get<ScenesManager>().isSceneOpen(storyScene))
        co_await m_scope->delay(20ms);
}

void JourneyGuide::stop()
{
    m_story = nullptr;
    m_view = 0;
    m_target = nullptr;
    m_screen = nullptr;
    m_explaining = m_resting = false;
    Q_EMIT changed();
}

void JourneyGuide::answer()
{
    if (m_view > 0)
        Q_EMIT answered();
}

/// Whether a tap beside what is lit leads on.
bool JourneyGuide::canBeSkipped() const
{
    if (!m_story || m_view <= 0 || m_view > int(m_story->steps.size()))
        return false;
    const auto way = m_story->steps[m_view - 1].way;
    return way == Step::Skips || way == Step::EndsElsewhere;
}

void JourneyGuide::tappedBeside()
{
    if (canBeSkipped())
        answer();
}

void JourneyGuide::understood()
{
    const bool isOffer = m_story && m_view > 0 && m_story->steps[m_view - 1].way == Step::Offers;
    if (isOffer || (m_explaining && !canBeSkipped()))
        Q_EMIT over(); // he has only asked for an explanation
    else
        answer();
}

void JourneyGuide::skipAll()
{
    Preferences::set(skippedKey, true);
}

void JourneyGuide::left()
{
    if (m_view == 0)
        return; // before its first view a story covers nothing
    const int story = m_story->number;
    stop();
    m_scope->cancel();
    Q_EMIT brokenOff(story);
}

QStringList JourneyGuide::texts() const
{
    if (!m_story || m_view == 0)
        return {};
    const auto first = u"journey-worlds.story_%1_%2"_s.arg(m_story->number).arg(m_view);
    const auto second = first + u"_more"_s;
    return m_app.get<LocalizationManager>().keyExists(second) ? QStringList{first, second} : QStringList{first};
}

// What it points at

QString JourneyGuide::nameOf(const char *target) const
{
    const QLatin1StringView name(target);
    const auto &nodes = m_journey.activeChapterNodes();
    const auto nodeName = [&](auto node) { return node == nodes.end() ? QString() : u"node %1"_s.arg(node->index); };
    const auto isTask
        = [](const ChapterNodeData &node) { return node.type == Journey::NodeType::Task && !node.plusNode; };
    const auto chapterName = [](int number) { return number > 0 ? u"chapter %1"_s.arg(number) : QString(); };
    if (name == "first task"_L1)
        return nodeName(std::ranges::find_if(nodes, isTask));
    if (name == "first plus"_L1)
        return nodeName(std::ranges::find_if(nodes, &ChapterNodeData::plusNode));
    if (name == "next node"_L1) {
        const auto first = std::ranges::find_if(nodes, isTask);
        const auto next = first == nodes.end() ? QList<int>() : first->visibleConnections();
        return next.isEmpty() ? QString() : u"node %1"_s.arg(next.first());
    }
    if (name == "first chapter"_L1)
        return chapterName(1);
    if (name == "next chapter"_L1)
        return chapterName(m_journey.afterFirstChapter().value(0).index);
    if (name == "plus chapter"_L1) {
        const auto &next = m_journey.afterFirstChapter();
        const auto plus = std::ranges::find_if(next, &ChapterData::plusChapter);
        return plus == next.end() ? QString() : chapterName(plus->index);
    }
    return name;
}

static QQuickItem *seekIn(QQuickItem &item, const QString &name)
{
    if (!item.isVisible() || item.opacity() < .1)
        return nullptr;
    if (item.objectName() == name)
        return &item;
    for (auto *child : item.childItems()) {
        if (auto *found = seekIn(*child, name))
            return found;
    }
    return nullptr;
}

QQuickItem *JourneyGuide::button() const
{
    if (!m_target || !m_story || m_view == 0)
        return m_target;
    const auto name = nameOf(m_story->steps[m_view - 1].press);
    auto *found = name.isEmpty() ? nullptr : seekIn(*m_target, name);
    return found ? found : m_target.get();
}

QQuickItem *JourneyGuide::cross() const
{
    auto *found = m_target ? seekIn(*m_target, u"card-close"_s) : nullptr;
    return found == button() ? nullptr : found;
}

bool JourneyGuide::closesCard() const
{
    return m_story && m_view > 0 && QLatin1StringView(m_story->steps[m_view - 1].press) == "card-close"_L1;
}

/// The item of that name in the topmost screen that has one.
QQuickItem *JourneyGuide::seek(const QString &name) const
{
    auto scenes = m_app.get<ScenesManager>().scenes();
    std::ranges::stable_sort(scenes, std::greater(), &QQuickItem::z);
    for (auto *scene : std::as_const(scenes)) {
        if (name.isEmpty() || scene->address() == storyScene || scene->isClosing())
            continue;
        if (auto *found = seekIn(*scene, name))
            return found;
    }
    return nullptr;
}

/// Waits for some seconds, because a card may still be on its way.
QCoro::Task<QQuickItem *> JourneyGuide::find(QString name)
{
    for (int tries = 0; !name.isEmpty() && tries < 40; ++tries) {
        if (auto *found = seek(name))
            co_return found;
        co_await m_scope->delay(100ms);
    }
    co_return nullptr;
}

void JourneyGuide::press(const char *name)
{
    if (QLatin1StringView(name) == "factory"_L1)
        m_app.get<JourneyScenes>().openKeyFactory(true);
    else if (auto *item = *name ? seek(nameOf(name)) : nullptr)
        QMetaObject::invokeMethod(item, "click");
}
