#include "mapgraph.h"

#include "foundation/log.h"

#include <QElapsedTimer>
#include <QHash>
#include <QSet>

#include <algorithm>

using namespace Qt::StringLiterals;

void MapGraph::setStops(QList<MapStop> stops)
{
    m_stops = std::move(stops);
    for (auto &stop : m_stops)
        stop.next.removeIf([this](const MapLink &link) { return !this->stop(link.to); });
}

const MapStop *MapGraph::stop(int number) const
{
    const auto found = std::ranges::find(m_stops, number, &MapStop::number);
    return found == m_stops.end() ? nullptr : &*found;
}

QList<int> MapGraph::next(int number) const
{
    QList<int> numbers;
    if (const auto *from = stop(number)) {
        for (const auto &link : from->next)
            numbers += link.to;
    }
    return numbers;
}

QList<int> MapGraph::neighbours(int number) const
{
    auto numbers = next(number);
    for (const auto &stop : m_stops) {
        if (std::ranges::find(stop.next, number, &MapLink::to) != stop.next.end())
            numbers += stop.number;
    }
    return numbers;
}

BezierCurve MapGraph::curve(int from, int to, int resolution) const
{
    const auto *start = stop(from), *end = stop(to);
    if (start && end) {
        const auto forward = std::ranges::find(start->next, to, &MapLink::to);
        if (forward != start->next.end())
            return {start->place, forward->leaving, forward->arriving, end->place, resolution};
        const auto backward = std::ranges::find(end->next, from, &MapLink::to);
        if (backward != end->next.end())
            return {start->place, backward->arriving, backward->leaving, end->place, resolution};
    }
    Log::error(u"Can only construct paths to directly connected Nodes!"_s, "journey-worlds");
    return {};
}

QList<int> MapGraph::findPath(int from, int to, const Allowed &allowed) const
{
    struct Reached {
        int number;
        int before;
        qreal distance;
    };
    QList<Reached> open{{from, from, 0}};
    QHash<int, int> before; // of all stops whose shortest way is known
    QElapsedTimer timer;
    timer.start();
    while (!open.isEmpty()) {
        const auto nearest = std::ranges::min_element(open, {}, &Reached::distance); // of equal ones the first
        const auto here = *nearest;
        open.erase(nearest);
        if (before.contains(here.number))
            continue;
        before.insert(here.number, here.before);
        if (here.number == to)
            break;
        for (const int next : neighbours(here.number)) {
            if (!before.contains(next) && allowed(here.number, next))
                open += {next, here.number, here.distance + curve(here.number, next, 5).length()};
        }
    }
    if (!stop(from) || !before.contains(to)) {
        Log::print(u"Pathfinding took: %1ms with %2 iterations."_s.arg(timer.elapsed()).arg(before.size()),
                   "journey-worlds");
        return {};
    }
    QList<int> path{to};
    while (path.first() != from)
        path.prepend(before.value(path.first()));
    return path;
}
