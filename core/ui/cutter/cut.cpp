#include "cut.h"

static qreal cross(const QPointF &a, const QPointF &b)
{
    return a.x() * b.y() - a.y() * b.x();
}

static qreal signedArea(const QPolygonF &outline)
{
    qreal sum = 0;
    for (qsizetype i = 0; i < outline.size(); ++i)
        sum += cross(outline[i], outline[(i + 1) % outline.size()]);
    return sum / 2;
}

qreal Cut::area(const QPolygonF &outline)
{
    return std::abs(signedArea(outline));
}

std::optional<QLineF> Cut::crossing(const QPolygonF &outline, const QLineF &way)
{
    if (outline.size() < 3)
        return {};
    const auto inwards = signedArea(outline) > 0 ? 1 : -1;
    const auto direction = way.p2() - way.p1();
    qreal enters = 0, leaves = 1;
    for (qsizetype i = 0; i < outline.size(); ++i) {
        const auto edge = outline[(i + 1) % outline.size()] - outline[i];
        const auto inside = inwards * cross(edge, way.p1() - outline[i]); // of the way's beginning
        const auto change = inwards * cross(edge, direction);
        if (qFuzzyIsNull(change)) {
            if (inside < 0)
                return {};
        } else if (change > 0) {
            enters = std::max(enters, -inside / change);
        } else {
            leaves = std::min(leaves, -inside / change);
        }
    }
    if (enters >= leaves)
        return {};
    return QLineF(way.pointAt(enters), way.pointAt(leaves));
}

Cut::Halves Cut::split(const QPolygonF &outline, const QLineF &line)
{
    const auto direction = line.p2() - line.p1();
    if (direction.isNull())
        return {outline, {}};
    Halves halves;
    for (qsizetype i = 0; i < outline.size(); ++i) {
        const auto point = outline[i], next = outline[(i + 1) % outline.size()];
        const auto side = cross(direction, point - line.p1()), nextSide = cross(direction, next - line.p1());
        if (side >= 0)
            halves.one += point;
        if (side <= 0)
            halves.other += point;
        if (side * nextSide < 0) {
            const auto between = point + (next - point) * (side / (side - nextSide));
            halves.one += between;
            halves.other += between;
        }
    }
    for (auto *half : {&halves.one, &halves.other}) {
        if (half->size() < 3)
            half->clear();
    }
    return halves;
}
