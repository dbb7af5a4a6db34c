#pragma once

#include "beziercurve.h"

#include <functional>

/// A way that leaves a stop. Each end is bent by a point of its own; without one it is straight there.
struct MapLink {
    int to = 0;
    QPointF leaving;
    QPointF arriving;
};

struct MapStop {
    int number = 0;
    QPointF place;
    QList<MapLink> next;
};

/// The stops of a map and the ways between them, which can be walked in both directions.
class MapGraph
{
public:
    /// Links that lead nowhere are dropped. Of two stops with one number the first counts.
    void setStops(QList<MapStop> stops);
    const QList<MapStop> &stops() const { return m_stops; }
    const MapStop *stop(int number) const;
    QList<int> next(int number) const;

    /// The same points in both directions. Empty, with a line in the log, when no way joins the two.
    BezierCurve curve(int from, int to, int resolution = 15) const;

    /// Whether a walk may take that step. Where it begins is never asked.
    using Allowed = std::function<bool(int from, int to)>;
    /// The shortest way by its length, with both ends; empty when there is none.
    QList<int> findPath(int from, int to, const Allowed &allowed) const;

private:
    QList<int> neighbours(int number) const;

    QList<MapStop> m_stops;
};
