#include "racefield.h"

#include <algorithm>

/// Steps of one length, so that a race looks alike on every display.
static constexpr double stepTime = 1. / 240;
/// From here on a figure brakes.
static constexpr double brakingWay = 0.03;

RaceFigure::RaceFigure(const RacePlayer &player, const RacePace &pace, QObject *parent)
    : QObject(parent), m_player(player), m_pace(pace), m_progress(std::clamp(player.share(), 0., 1.)),
      m_lap(lapAt(m_progress))
{
}

void RaceFigure::setPlace(int place)
{
    if (std::exchange(m_place, place) != place)
        Q_EMIT placeChanged();
}

void RaceFigure::step(double seconds)
{
    const double left = std::min(m_player.share(), 1.) - m_progress;
    if (left <= 0.001) {
        m_speed = 0;
        return;
    }
    m_speed = std::min(m_speed + m_pace.acceleration * seconds, m_pace.maxSpeed);
    const bool brakes = left <= brakingWay && m_speed > m_pace.acceleration / 60;
    m_progress += seconds * (brakes ? m_speed * left / brakingWay : m_speed);
}

void RaceFigure::show()
{
    const bool runs = hasWay();
    const int lap = lapAt(m_progress);
    const bool newLap = std::exchange(m_lap, lap) != lap;
    Q_EMIT moved();
    if (newLap)
        Q_EMIT lapChanged();
    if (std::exchange(m_running, runs) != runs)
        Q_EMIT runningChanged();
}

RaceFigure *RaceField::own() const
{
    const auto found = std::ranges::find_if(m_figures, &RaceFigure::isOwn);
    return found == m_figures.end() ? nullptr : *found;
}

QVariant RaceField::data(const QModelIndex &index, int role) const
{
    return role == Qt::UserRole && checkIndex(index, CheckIndexOption::IndexIsValid)
        ? QVariant::fromValue(m_figures[index.row()])
        : QVariant();
}

int RaceField::freeColor() const
{
    for (int color = 1; color <= m_pace.colors; ++color) {
        if (std::ranges::find(m_figures, color, [](const RaceFigure *figure) { return figure->color; })
            == m_figures.end())
            return color;
    }
    return 0;
}

void RaceField::tell(const QList<RacePlayer> &players)
{
    const auto isGone = [&players](const RaceFigure *figure) {
        return std::ranges::find(players, figure->userId(), &RacePlayer::userId) == players.end();
    };
    if (std::ranges::any_of(m_figures, isGone)) // another race has begun, unheard
        clear();
    if (players.isEmpty())
        return;
    bool more = false;
    for (const auto &player : players) {
        const auto known = std::ranges::find(m_figures, player.userId, &RaceFigure::userId);
        if (known != m_figures.end()) {
            (*known)->tell(player);
            continue;
        }
        const int row = int(m_figures.size());
        auto *figure = new RaceFigure(player, m_pace, this);
        figure->color = player.own ? 0 : freeColor();
        beginInsertRows({}, row, row);
        m_figures += figure;
        m_ranking += figure;
        endInsertRows();
        more = true;
    }
    rank();
    if (more)
        Q_EMIT countChanged();
    setRunning(std::ranges::any_of(m_figures, &RaceFigure::hasWay));
}

void RaceField::clear()
{
    if (m_figures.isEmpty())
        return;
    beginResetModel();
    for (auto *figure : std::exchange(m_figures, {}))
        figure->deleteLater();
    m_ranking.clear();
    endResetModel();
    m_rest = 0;
    setRunning(false);
    Q_EMIT countChanged();
}

/// Racers who are level keep their order.
void RaceField::rank()
{
    std::ranges::stable_sort(m_ranking, std::greater(), &RaceFigure::progress);
    for (int i = 0; i < m_ranking.size(); ++i)
        m_ranking[i]->setPlace(i + 1);
}

QString RaceField::rewardTextAt(int place) const
{
    auto figures = m_figures;
    std::ranges::stable_sort(figures, std::greater(), &RaceFigure::reward);
    return place > 0 && place <= figures.size() ? figures[place - 1]->rewardText() : QString();
}

void RaceField::setRunning(bool running)
{
    if (std::exchange(m_running, running) != running)
        Q_EMIT runningChanged();
}

void RaceField::advance(double seconds)
{
    constexpr double longest = 0.25; // after a pause nobody leaps
    if (m_figures.isEmpty())
        return;
    const bool ownRan = isOwnRunning();
    const bool atFinish = isSomebodyAtFinish();
    for (m_rest += std::clamp(seconds, 0., longest); m_rest >= stepTime; m_rest -= stepTime) {
        for (auto *figure : m_figures)
            figure->step(stepTime);
    }
    for (auto *figure : m_figures)
        figure->show();
    rank();
    setRunning(std::ranges::any_of(m_figures, &RaceFigure::hasWay));
    Q_EMIT advanced();
    if (ownRan && !isOwnRunning())
        Q_EMIT ownArrived();
    if (!atFinish && isSomebodyAtFinish())
        Q_EMIT finishReached();
}
