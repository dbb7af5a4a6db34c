#pragma once

#include <QList>

/// Where the fields of a wheel lie, and how far it has to turn. A rotation is that of whatever turns, in degrees
/// clockwise.
class WheelGeometry
{
public:
    /// Which way the turning part goes to come from one field to the next.
    enum class Next { Clockwise, Anticlockwise };

    /// At rotation 0 the pointer is in the middle of field 0.
    static WheelGeometry equal(int count, Next next);
    /// Each as wide as its weight says; at rotation 0 the pointer is at the beginning of field 0.
    static WheelGeometry weighted(const QList<qreal> &weights, Next next);

    int count() const { return int(m_ends.size()); }
    bool has(int field) const { return field >= 0 && field < count() && span(field) > 0; }
    qreal span(int field) const { return m_ends[field] - begin(field); }

    /// -1 on a wheel without fields.
    int fieldAt(qreal rotation) const;
    /// The fields that come under the pointer on that way, in their order.
    QList<int> fieldsPassed(qreal from, qreal to) const;

    /// With an offset from -1 to 1 the pointer is that far from the middle towards an edge, but never on it.
    qreal rotationOf(int field, qreal offset = 0) const;
    /// A share of the circle, from the beginning of field 0.
    qreal rotationOfShare(qreal share) const;

    /// How far it is from one rotation to another in that direction, with whole turns on top.
    static qreal way(qreal from, qreal to, bool clockwise, int turns = 0);
    static qreal shortestWay(qreal from, qreal to);

private:
    qreal begin(int field) const { return field > 0 ? m_ends[field - 1] : 0; }
    qreal placeAt(qreal rotation) const { return rotation * m_sense + m_origin; }
    qreal rotationAt(qreal place) const { return (place - m_origin) * m_sense; }

    QList<qreal> m_ends; // in degrees from the beginning of field 0
    qreal m_origin = 0;
    qreal m_sense = 1;
};
