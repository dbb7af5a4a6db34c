#pragma once

#include "mapgraph.h"

#include <QColor>
#include <QQuickItem>

/// A way between two stops, ready to be drawn.
struct MapPath {
    Q_GADGET
    QML_VALUE_TYPE(mapPath)
    Q_PROPERTY(QString key READ key)
    Q_PROPERTY(int from MEMBER from)
    Q_PROPERTY(int to MEMBER to)
    Q_PROPERTY(QList<QPointF> points MEMBER points)
    /// Places at equal distances, and the direction of each in degrees.
    Q_PROPERTY(QList<QPointF> dashes MEMBER dashes)
    Q_PROPERTY(QList<qreal> turns MEMBER turns)
    /// The player has been there.
    Q_PROPERTY(bool done MEMBER done)
    /// The path has just been found, and grows dash by dash.
    Q_PROPERTY(bool fresh MEMBER fresh)
public:
    int from = 0;
    int to = 0;
    QList<QPointF> points;
    QList<QPointF> dashes;
    QList<qreal> turns;
    bool done = false;
    bool fresh = false;
    bool operator==(const MapPath &) const = default;

    QString key() const { return QStringLiteral("%1-%2").arg(from).arg(to); }
    /// With so many dashes on 100 units.
    static MapPath along(const MapGraph &graph, int from, int to, qreal density = 4);
};

/// The trodden ground below a way.
class MapTrail : public QQuickItem
{
    Q_OBJECT
    QML_ELEMENT
    Q_PROPERTY(QList<QPointF> points READ points WRITE setPoints NOTIFY changed)
    Q_PROPERTY(QColor color READ color WRITE setColor NOTIFY changed)
    Q_PROPERTY(QColor rim READ rim WRITE setRim NOTIFY changed)
    Q_PROPERTY(qreal thickness READ thickness WRITE setThickness NOTIFY changed)

public:
    explicit MapTrail(QQuickItem *parent = nullptr);

    QList<QPointF> points() const { return m_points; }
    void setPoints(const QList<QPointF> &points) { change(m_points, points); }
    QColor color() const { return m_color; }
    void setColor(const QColor &color) { change(m_color, color); }
    QColor rim() const { return m_rim; }
    void setRim(const QColor &rim) { change(m_rim, rim); }
    qreal thickness() const { return m_thickness; }
    void setThickness(qreal thickness) { change(m_thickness, thickness); }

Q_SIGNALS:
    void changed();

protected:
    QSGNode *updatePaintNode(QSGNode *old, UpdatePaintNodeData *) override;

private:
    template <class Value>
    void change(Value &member, const Value &value)
    {
        if (member == value)
            return;
        member = value;
        update();
        Q_EMIT changed();
    }

    QList<QPointF> m_points;
    QColor m_color;
    QColor m_rim;
    qreal m_thickness = 34;
};
