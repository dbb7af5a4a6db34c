#pragma once

#include <QLineF>
#include <QPolygonF>

#include <optional>

/// Straight cuts through a convex outline. What is left of it is convex again.
namespace Cut {

struct Halves {
    QPolygonF one;
    QPolygonF other;
};

qreal area(const QPolygonF &outline);
/// The part of a way that lies inside, from where it enters to where it leaves.
std::optional<QLineF> crossing(const QPolygonF &outline, const QLineF &way);
/// The line goes on beyond its ends. A half is empty when the line passes by.
Halves split(const QPolygonF &outline, const QLineF &line);

} // namespace Cut
