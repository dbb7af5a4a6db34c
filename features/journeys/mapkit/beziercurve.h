#pragma once

#include <QList>
#include <QPointF>

/// A way between two stops, bent by two control points. A curve's own parameter runs faster where it is bent less, so
/// whoever walks along it or lays things on it asks for shares of its length.
class BezierCurve
{
public:
    /// No way at all.
    BezierCurve() = default;
    /// Its length is measured in that many steps.
    BezierCurve(QPointF start, QPointF control1, QPointF control2, QPointF end, int resolution);

    QPointF point(qreal t) const;
    /// In degrees from 0 to 360; 0 where it has no direction.
    qreal tangent(qreal t) const;
    qreal length() const { return m_length; }

    /// The parameter at which that share of the length is reached.
    qreal mapEven(qreal share) const;
    QPointF evenPoint(qreal share) const { return point(mapEven(share)); }
    qreal evenTangent(qreal share) const { return tangent(mapEven(share)); }

private:
    QPointF m_start, m_control1, m_control2, m_end;
    qreal m_length = 0;
    QList<qreal> m_steps; // the length of each
};

/// How long each leg of a walk takes, in seconds. The pace is even, and higher on a way that would take too long.
QList<qreal> legTimes(const QList<qreal> &lengths, qreal speed = 100, qreal longest = 5);
