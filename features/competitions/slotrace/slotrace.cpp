#include "slotrace.h"

#include "app/player/format.h"
#include "app/player/inventory.h"
#include "app/player/userdata.h"
#include "foundation/delayed.h"
#include "framework/features/settle.h"

#include <algorithm>

using namespace Qt::StringLiterals;
using namespace std::chrono_literals;

static constexpr RacePace pace{.laps = 5, .acceleration = 0.0001 * 60, .maxSpeed = 0.07, .colors = 5};
static const auto finishTimer = u"finish"_s;

SlotRace::SlotRace(App &app) : RaceEvent(app, u"slotrace"_s, "event_slotrace"), m_field(pace, this)
{
    connect(&app.get<InventoryData>(), &InventoryData::updated, this, [this] { countFlags(); });
    connect(&m_field, &RaceField::ownArrived, this, [this] {
        if (m_finishDue)
            finish();
    });
}

qint64 SlotRace::flags() const
{
    return app().get<InventoryData>().getAvailable(u"slot-race"_s).toInteger();
}

bool SlotRace::hasUnpaid() const
{
    return std::ranges::any_of(m_levels, [this, have = flags()](const RaceLevel &level) {
        return level.isCollectable() || (!level.isReached() && level.flags > m_told && level.flags <= have);
    });
}

/// New flags may have reached a step, but only the server knows the steps.
void SlotRace::countFlags()
{
    setDirty();
    const auto have = flags();
    const auto before = std::exchange(m_counted, have);
    const auto isReachedNow
        = [=](const RaceLevel &level) { return !level.isReached() && level.flags > before && level.flags <= have; };
    if (std::ranges::any_of(m_levels, isReachedNow))
        start(fetchLadder());
}

QString SlotRace::flagsText() const
{
    return Format::toChipString(flags());
}

QList<RaceLevel> SlotRace::ladder() const
{
    auto levels = m_levels;
    std::ranges::stable_sort(levels, std::greater(), &RaceLevel::level);
    return levels;
}

QList<SerializedReward> SlotRace::greatest() const
{
    QList<SerializedReward> rewards;
    for (const auto &level : ladder().first(std::min<qsizetype>(3, m_levels.size())))
        rewards += level.reward;
    return rewards;
}

int SlotRace::reached() const
{
    const auto levels = ladder();
    const auto reached = std::ranges::find_if(levels, &RaceLevel::isReached);
    return reached == levels.end() ? -1 : int(reached - levels.begin());
}

QList<RaceLevel> SlotRace::due() const
{
    QList<RaceLevel> due;
    std::ranges::copy_if(m_levels, std::back_inserter(due), &RaceLevel::isCollectable);
    std::ranges::stable_sort(due, {}, &RaceLevel::flags);
    return due;
}

RaceLevel SlotRace::next() const
{
    const auto next
        = std::ranges::find_if(m_levels, [have = flags()](const RaceLevel &level) { return level.flags > have; });
    return next == m_levels.end() ? RaceLevel() : *next;
}

double SlotRace::nextShare() const
{
    const auto wanted = next().flags;
    return wanted > 0 ? double(flags()) / double(wanted) : 0;
}

QList<Teaser> SlotRace::teasers() const
{
    const auto at = [this](const QString &teaser) { return QString(world() + u"/teaser/"_s + teaser); };
    return teasersAt(at(u"gameviewteaser"_s), at(u"tab teaser"_s), at(u"eventfeature teaser"_s), at(u"big teaser"_s),
                     at(u"eventbar teaser"_s));
}

void SlotRace::started()
{
    if (isInvited() && !app().get<PlayScene>().hasLive())
        showIntro(world() + u"/intro"_s, app().get<UserData>().ownKey(world() + u"-intro-last-shown-"_s));
}

void SlotRace::take(const RaceInvitation &invitation)
{
    const bool hadDue = !due().isEmpty();
    m_levels = invitation.config.rewards;
    m_told = flags();
    setDirty();
    // All has been collected, here or elsewhere. The server tells how to go on.
    if (view() == Rewards && hadDue && due().isEmpty() && service())
        service()->sendInfoCommand();
}

void SlotRace::openLadder()
{
    scenes().showOverlayScene(world() + u"/flag bonus"_s);
}

SlotRace::View SlotRace::after(Race::News news, View view)
{
    switch (news) {
    case Race::News::OptIn:
        return Joined;
    case Race::News::Matching:
        return Matching;
    case Race::News::Preparing:
        return Countdown;
    case Race::News::Running:
        return view == Countdown ? view : Track; // "Go!" stays for a second
    case Race::News::Claim:
        return Announcement;
    case Race::News::Updated:
        return view == Connecting ? Track : view;
    default:
        return view;
    }
}

void SlotRace::hear(Race::News news)
{
    if (news != Race::News::Updated && news != Race::News::Finished)
        ++m_chapter;
    const auto before = View(view());
    const auto next = after(news, before);
    switch (news) {
    case Race::News::Unknown:
        if (before != Announcement)
            start(choose());
        break;
    case Race::News::OptIn:
    case Race::News::Matching:
        forget();
        break;
    case Race::News::Preparing:
        if (before != Countdown)
            m_field.clear();
        m_field.tell(players());
        moveOn(Countdown, Track, std::chrono::milliseconds(untilStart()) + 1s); // "Go!" stays for a second
        break;
    case Race::News::Updated:
        m_field.tell(players());
        break;
    case Race::News::Pending:
        planFinish();
        break;
    default:
        break;
    }
    if (next != before)
        show(next);
}

void SlotRace::forget()
{
    clearDelayedActionWithId(this, finishTimer);
    m_finishDue = false;
    m_field.clear();
}

/// The result waits until the player has seen the last metres. After the race it is told at once.
void SlotRace::planFinish()
{
    delayActionWithId(
        this, finishTimer,
        [this] {
            m_finishDue = m_field.isOwnRunning();
            if (!m_finishDue)
                finish();
        },
        m_field.isRunning() ? 5s : 1s);
}

void SlotRace::finish()
{
    m_finishDue = false;
    show(Finish);
}

void SlotRace::goOn()
{
    switch (view()) {
    case Finish:
        if (collect())
            forget(); // also a finish that was told again when the line came back
        break;
    case Announcement:
    case Failed:
        start(choose());
        break;
    default:
        break;
    }
}

QCoro::Task<bool> SlotRace::fetchLadder()
{
    const auto answer = co_await read<Json>({.path = "competitions2/initial", .at = ""});
    if (answer)
        take(RaceInvitation::in(answer.json));
    co_return bool(answer);
}

/// Rewards that wait come before the next race.
QCoro::Task<> SlotRace::choose()
{
    const auto chapter = m_chapter;
    const bool known = co_await fetchLadder();
    if (chapter != m_chapter || !isPanelOpen())
        co_return;
    forget();
    show(!known ? Failed : due().isEmpty() ? Invitation : Rewards);
}

QCoro::Task<Outcome> SlotRace::bookLevel(int level)
{
    const auto wanted = std::ranges::find(m_levels, level, &RaceLevel::level);
    if (wanted == m_levels.end())
        co_return false;
    const QList rewards{wanted->reward};
    const auto *path
        = isGoldRush() ? "competitions2/bookSingleGoldRushReward" : "competitions2/bookSingleSlotRaceReward";
    auto answer = co_await ask<Json>({.path = path, .at = ""}, {{"level", level}});
    takeState(answer, [&] { take(RaceInvitation::in(answer.value)); });
    const auto isPaid = [=, this] {
        const auto held = std::ranges::find(m_levels, level, &RaceLevel::level);
        return held != m_levels.end() && held->isReached() && !held->isCollectable();
    };
    co_return co_await settle(answer, [this] { return fetchLadder(); }, isPaid, rewards);
}
