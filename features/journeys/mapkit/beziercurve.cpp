#include "beziercurve.h"

#include <QLineF>

#include <cmath>
#include <numbers>
#include <numeric>

BezierCurve::BezierCurve(QPointF start, QPointF control1, QPointF control2, QPointF end, int resolution)
    : m_start(start), m_control1(control1), m_control2(control2), m_end(end)
{
    auto last = start;
    for (int i = 1; i <= resolution; ++i) {
        const auto next = point(qreal(i) / resolution);
        m_steps += QLineF(last, next).length();
        m_length += m_steps.last();
        last = next;
    }
}

QPointF BezierCurve::point(qreal t) const
{
    const qreal u = 1 - t;
    return u * u * u * m_start + 3 * u * u * t * m_control1 + 3 * u * t * t * m_control2 + t * t * t * m_end;
}

qreal BezierCurve::tangent(qreal t) const
{
    const qreal u = 1 - t;
    const auto direction
        = 3 * u * u * (m_control1 - m_start) + 6 * u * t * (m_control2 - m_control1) + 3 * t * t * (m_end - m_control2);
    if (std::hypot(direction.x(), direction.y()) <= .00001)
        return 0;
    const qreal degrees = std::atan2(direction.y(), direction.x()) * 180 / std::numbers::pi;
    return degrees < 0 ? degrees + 360 : degrees;
}

qreal BezierCurve::mapEven(qreal share) const
{
    qreal left = m_length * share;
    for (qsizetype i = 0; i < m_steps.size(); ++i) {
        if (m_steps[i] > left)
            return (i + left / m_steps[i]) / m_steps.size();
        left -= m_steps[i];
    }
    return share > 0 ? 1 : 0;
}

QList<qreal> legTimes(const QList<qreal> &lengths, qreal speed, qreal longest)
{
    const qreal length = std::accumulate(lengths.begin(), lengths.end(), 0.0);
    if (length <= 0)
        return QList<qreal>(lengths.size(), 0);
    const qreal time = std::min(length / speed, longest);
    auto times = lengths;
    for (auto &leg : times)
        leg *= time / length;
    return times;
}
