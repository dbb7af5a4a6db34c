#include "playermarker.h"

PlayerMarker::PlayerMarker(QObject *parent) : QObject(parent)
{
    connect(&m_step, &QVariantAnimation::valueChanged, this,
            [this](const QVariant &share) { setPlace(m_leg.evenPoint(share.toReal())); });
}

void PlayerMarker::setGraph(const MapGraph &graph, MapGraph::Allowed allowed)
{
    m_graph = graph;
    m_allowed = std::move(allowed);
}

void PlayerMarker::setPlace(QPointF place)
{
    m_place = place;
    Q_EMIT placeChanged();
}

void PlayerMarker::setMoving(bool moving)
{
    if (std::exchange(m_moving, moving) != moving)
        Q_EMIT movingChanged();
}

void PlayerMarker::teleportToNode(int number)
{
    const auto *stop = m_graph.stop(number);
    if (!stop)
        return;
    m_way.reset();
    m_step.stop();
    m_stop = number;
    setPlace(stop->place);
    setMoving(false);
}

bool PlayerMarker::moveToNode(int number)
{
    if (m_stop < 0) {
        teleportToNode(number);
        return m_stop >= 0;
    }
    if (m_stop == number && !m_moving)
        return true;
    const auto path = m_graph.findPath(m_stop, number, m_allowed);
    if (path.isEmpty())
        return false;
    m_way = std::make_unique<Scope>();
    start(walk(*m_way, path), "journey-worlds");
    return true;
}

QCoro::Task<> PlayerMarker::arrival(Scope &scope)
{
    while (m_moving)
        co_await scope.signal(this, &PlayerMarker::movingChanged);
}

QCoro::Task<> PlayerMarker::walk(Scope &way, QList<int> path)
{
    const auto go = [this](qreal from, qreal seconds, QEasingCurve::Type easing) {
        m_step.stop();
        m_step.setStartValue(from);
        m_step.setEndValue(1.0);
        m_step.setDuration(std::max(1, int(seconds * 1000)));
        m_step.setEasingCurve(easing);
        m_step.start();
    };
    setMoving(true);
    if (m_step.state() == QAbstractAnimation::Running) {
        go(m_step.currentValue().toReal(), .5, QEasingCurve::OutSine);
        co_await way.signal(&m_step, &QVariantAnimation::finished);
    }
    QList<BezierCurve> legs;
    QList<qreal> lengths;
    for (qsizetype i = 1; i < path.size(); ++i) {
        legs += m_graph.curve(path[i - 1], path[i]);
        lengths += legs.last().length();
    }
    const auto times = legTimes(lengths);
    Q_EMIT departed(path.first());
    for (qsizetype i = 0; i < legs.size(); ++i) {
        m_stop = path[i + 1];
        m_leg = legs[i];
        go(0, times[i], QEasingCurve::InOutSine);
        co_await way.signal(&m_step, &QVariantAnimation::finished);
        if (i + 1 < legs.size())
            Q_EMIT passed(m_stop);
    }
    Q_EMIT arrived(m_stop);
    setMoving(false);
}
