#include "wheelgeometry.h"

#include <algorithm>
#include <cmath>

static qreal withinCircle(qreal degrees)
{
    const qreal rest = std::fmod(degrees, 360);
    return rest < 0 ? std::fmod(rest + 360, 360) : rest;
}

WheelGeometry WheelGeometry::equal(int count, Next next)
{
    auto geometry = weighted(QList<qreal>(qMax(0, count), 1), next);
    geometry.m_origin = count > 0 ? 180.0 / count : 0;
    return geometry;
}

WheelGeometry WheelGeometry::weighted(const QList<qreal> &weights, Next next)
{
    WheelGeometry geometry;
    geometry.m_sense = next == Next::Clockwise ? 1 : -1;
    qreal sum = 0;
    for (const qreal weight : weights)
        geometry.m_ends += sum += std::isfinite(weight) ? qMax(0.0, weight) : 0;
    if (sum <= 0)
        return {};
    for (auto &end : geometry.m_ends)
        end = end == sum ? 360 : end * 360 / sum;
    return geometry;
}

int WheelGeometry::fieldAt(qreal rotation) const
{
    if (m_ends.isEmpty() || !std::isfinite(rotation))
        return -1;
    return int(std::upper_bound(m_ends.begin(), m_ends.end(), withinCircle(placeAt(rotation))) - m_ends.begin());
}

QList<int> WheelGeometry::fieldsPassed(qreal from, qreal to) const
{
    if (fieldAt(from) < 0 || fieldAt(to) < 0)
        return {};
    const auto number = [this](qreal rotation) {
        const qreal place = placeAt(rotation);
        return qRound((place - withinCircle(place)) / 360) * count() + fieldAt(rotation);
    };
    QList<int> passed;
    const int last = number(to);
    for (int at = number(from); at != last;) {
        at += last > at ? 1 : -1;
        if (const int field = (at % count() + count()) % count(); has(field))
            passed += field;
    }
    return passed;
}

qreal WheelGeometry::rotationOf(int field, qreal offset) const
{
    constexpr qreal nearEdge = .998;
    return has(field) ? rotationAt(begin(field) + span(field) * (1 + qBound(-nearEdge, offset, nearEdge)) / 2) : 0;
}

qreal WheelGeometry::rotationOfShare(qreal share) const
{
    // The whole circle is the end of the last field, not the beginning of the first.
    return rotationAt(qBound(1e-6, share * 360, 360 - 1e-6));
}

qreal WheelGeometry::way(qreal from, qreal to, bool clockwise, int turns)
{
    const qreal sign = clockwise ? 1 : -1;
    return sign * (withinCircle(sign * (to - from)) + 360.0 * turns);
}

qreal WheelGeometry::shortestWay(qreal from, qreal to)
{
    return std::remainder(to - from, 360);
}
