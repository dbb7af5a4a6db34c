#pragma once

#include "foundation/scope.h"
#include "mapgraph.h"

#include <QVariantAnimation>
#include <QtQml/qqmlregistration.h>

/// The piece that stands for the player on a map. It walks from stop to stop along the ways.
class PlayerMarker : public QObject
{
    Q_OBJECT
    QML_ELEMENT
    QML_UNCREATABLE("A map has it.")
    Q_PROPERTY(QPointF place READ place NOTIFY placeChanged)
    Q_PROPERTY(bool moving READ isMoving NOTIFY movingChanged)
    /// The stop that it stands on or walks to next; -1 before it stands on any.
    Q_PROPERTY(int stop READ stop NOTIFY placeChanged)

public:
    explicit PlayerMarker(QObject *parent = nullptr);

    void setGraph(const MapGraph &graph, MapGraph::Allowed allowed);
    QPointF place() const { return m_place; }
    bool isMoving() const { return m_moving; }
    int stop() const { return m_stop; }

    void teleportToNode(int number);
    /// False when no way leads there: then it stays. Walking already, it finishes its step first.
    bool moveToNode(int number);
    /// Waits until it stands.
    QCoro::Task<> arrival(Scope &scope);

Q_SIGNALS:
    void placeChanged();
    void movingChanged();
    void departed(int stop);
    void passed(int stop);
    void arrived(int stop);

private:
    QCoro::Task<> walk(Scope &way, QList<int> path);
    void setMoving(bool moving);
    void setPlace(QPointF place);

    MapGraph m_graph;
    MapGraph::Allowed m_allowed;
    QPointF m_place;
    int m_stop = -1;
    bool m_moving = false;
    BezierCurve m_leg;
    QVariantAnimation m_step; // from 0 to 1 along the leg
    std::unique_ptr<Scope> m_way; // last: what waits in it uses the rest
};
