#include "gemtrack.h"

#include <cmath>

using namespace Qt::StringLiterals;
using namespace std::chrono_literals;

static constexpr double speed = 230; // units a second
static constexpr double touchDistance = 20; // how near is a touch
static constexpr qint64 returnsAfter = 2'000; // its time is up

/// Whole seconds from now until a time in milliseconds.
static qint64 secondsUntil(qint64 time, qint64 now)
{
    return (time / 1000 * 1000 - now) / 1000;
}

static double distance(QPointF from, QPointF to)
{
    return std::hypot(to.x() - from.x(), to.y() - from.y());
}

void TrackGem::set(bool nowShown, bool nowMarked)
{
    if (shown == nowShown && marked == nowMarked)
        return;
    shown = nowShown;
    marked = nowMarked;
    Q_EMIT changed();
}

void TrackGem::update(qint64 seconds, bool isOwn, qint64 now)
{
    if (returns > 0)
        return;
    if (seconds < 1) {
        set(true, false);
    } else if (!shown || reached) {
        const bool seen = shown;
        returns = now + seconds * 1000 + returnsAfter;
        set(false, false);
        if (seen)
            Q_EMIT collected();
    } else if (isOwn) {
        set(true, true);
    }
}

void TrackGem::returnWhenDue(qint64 now)
{
    if (returns == 0 || now < returns)
        return;
    returns = 0;
    set(true, false);
}

void TrackGem::clear()
{
    returns = 0;
    reached = false;
    set(false, false);
}

GemRunner::GemRunner(const RacePlayer &player, QObject *parent)
    : QObject(parent), player(player), index(GemMaze::indexAt(player.share())), place(GemMaze::spots()[index].place)
{
}

int GemRunner::levelOf(int coins)
{
    return coins < 3 ? 0 : coins < 10 ? 1 : coins < 30 ? 2 : coins < 100 ? 3 : 4;
}

void GemRunner::setFrozen(qint64 until)
{
    const bool was = isFrozen();
    frozenUntil = until;
    if (was != isFrozen())
        Q_EMIT frozenChanged();
}

GemTrack::GemTrack(Clock clock, QObject *parent) : QAbstractListModel(parent), m_clock(std::move(clock))
{
    for (int index = 0; index < GemMaze::spots().size(); ++index) {
        auto *gem = m_gems.emplaceBack(new TrackGem(index, this));
        connect(gem, &TrackGem::collected, this, [this, gem] { Q_EMIT gemCollected(gem->reached); });
    }
    m_timer.setInterval(250ms);
    connect(&m_timer, &QTimer::timeout, this, &GemTrack::follow);
}

QVariantList GemTrack::gems() const
{
    QVariantList gems;
    for (auto *gem : m_gems)
        gems += QVariant::fromValue(gem);
    return gems;
}

QVariant GemTrack::data(const QModelIndex &index, int role) const
{
    return role == Qt::UserRole && checkIndex(index, CheckIndexOption::IndexIsValid)
        ? QVariant::fromValue(m_runners[index.row()])
        : QVariant();
}

void GemTrack::tell(const Race::Model &race)
{
    const auto isGone = [&race](const GemRunner *runner) {
        return std::ranges::find(race.players, runner->userId(), &RacePlayer::userId) == race.players.end();
    };
    if (std::ranges::any_of(m_runners, isGone)) // another race has begun, unheard
        clear();
    m_coins = race.coins;
    m_start = race.start.isValid() ? race.start.toMSecsSinceEpoch() : 0;
    for (const auto &player : race.players)
        tell(player);
    for (int gem = 0; !m_coins.isEmpty() && gem < m_gems.size(); ++gem)
        update(gem);
    if (!m_timer.isActive()) // a busy race would put it off with every message
        m_timer.start();
}

void GemTrack::tell(const RacePlayer &player)
{
    const auto known = std::ranges::find(m_runners, player.userId, &GemRunner::userId);
    if (known == m_runners.end()) {
        const int row = int(m_runners.size());
        beginInsertRows({}, row, row);
        m_runners += new GemRunner(player, this);
        endInsertRows();
        return;
    }
    auto &runner = **known;
    const bool newer = runner.player != player;
    runner.player = player;
    if (newer)
        Q_EMIT runner.told();
    const int target = GemMaze::indexAt(player.share());
    if (target == (runner.way.isEmpty() ? runner.index : runner.way.last()))
        return;
    // A way that isn't finished ends at once, and nothing is left lying on it.
    if (!runner.way.isEmpty()) {
        for (const int gem : runner.way.mid(runner.next))
            reach(runner, gem);
        runner.index = runner.way.last();
        runner.place = GemMaze::spots()[runner.index].place;
        Q_EMIT runner.moved();
    }
    runner.way = GemMaze::path(runner.index, target);
    runner.next = 0;
    if (runner.way.isEmpty())
        return;
    runner.setFrozen(0);
    setRunning(true);
}

/// The slot tells for how long it is taken, and by whom.
void GemTrack::update(int gem)
{
    const auto now = m_clock();
    const auto &coin = coinOf(gem);
    const auto own = std::ranges::find_if(m_runners, &GemRunner::isOwn);
    const bool isOwn = own != m_runners.end() && coin.userIndex == QString::number((*own)->player.index);
    // One that is free from the start on lies there before.
    m_gems[gem]->update(coin.endTime <= m_start ? 0 : secondsUntil(coin.endTime, now), isOwn, now);
}

void GemTrack::clear()
{
    beginResetModel();
    for (auto *runner : std::exchange(m_runners, {}))
        runner->deleteLater();
    endResetModel();
    for (auto *gem : m_gems)
        gem->clear();
    m_coins.clear();
    m_timer.stop();
    setRunning(false);
}

void GemTrack::setRunning(bool running)
{
    if (std::exchange(m_running, running) != running)
        Q_EMIT runningChanged();
}

void GemTrack::advance(double seconds)
{
    bool running = false;
    for (auto *runner : m_runners) {
        if (runner->way.isEmpty())
            continue;
        move(*runner, std::clamp(seconds, 0., 0.25));
        running |= !runner->way.isEmpty();
    }
    setRunning(running);
}

void GemTrack::move(GemRunner &runner, double seconds)
{
    double left = speed * seconds;
    while (!runner.way.isEmpty()) {
        const int gem = runner.way[runner.next];
        const auto &[to, isEntry] = GemMaze::spots()[gem];
        const double far = isEntry ? 0 : distance(runner.place, to);
        if (far > left) {
            runner.place += (to - runner.place) * left / far;
            break;
        }
        left -= far;
        runner.place = to;
        runner.index = gem;
        reach(runner, gem);
        if (++runner.next == runner.way.size())
            runner.way.clear();
    }
    Q_EMIT runner.moved();
    touch(runner);
}

void GemTrack::reach(GemRunner &runner, int gem)
{
    if (gem == runner.lastReached)
        return;
    if (runner.lastReached >= 0)
        m_gems[runner.lastReached]->reached = false;
    runner.lastReached = gem;
    m_gems[gem]->reached = true;
    if (gem == m_lastReached)
        return;
    m_lastReached = gem;
    if (!m_coins.isEmpty() && coinOf(gem).userIndex == QString::number(runner.player.index))
        update(gem);
}

/// One touch counts once, until the two part again.
void GemTrack::touch(GemRunner &runner)
{
    for (auto *other : m_runners) {
        if (other == &runner)
            continue;
        if (distance(runner.place, other->place) > touchDistance) {
            runner.touched.removeOne(other->userId());
        } else if (!runner.touched.contains(other->userId())) {
            runner.touched += other->userId();
            if (other->player.frozenBy == runner.player.index)
                freeze(*other);
        }
    }
}

void GemTrack::freeze(GemRunner &runner)
{
    const auto now = m_clock();
    const auto seconds = secondsUntil(runner.player.endTime, now);
    runner.setFrozen(seconds < 1 || runner.isFrozen() ? 0 : now + seconds * 1000); // a second touch wakes
}

void GemTrack::follow()
{
    const auto now = m_clock();
    for (auto *gem : m_gems)
        gem->returnWhenDue(now);
    for (auto *runner : m_runners) {
        if (runner->isFrozen() && now >= runner->frozenUntil)
            runner->setFrozen(0);
    }
}
