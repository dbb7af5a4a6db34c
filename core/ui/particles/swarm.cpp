#include "swarm.h"

#include <QVarLengthArray>
#include <QtMath>

/// The value of a curve that its neighbours draw: lines between lines, until one value is left.
template <class Value>
static Value valueOn(const QList<Value> &curve, qreal t, const Value &fallback)
{
    QVarLengthArray<Value, 4> between(curve.begin(), curve.end());
    for (auto count = between.size() - 1; count > 0; --count) {
        for (qsizetype i = 0; i < count; ++i)
            between[i] += (between[i + 1] - between[i]) * t;
    }
    return between.isEmpty() ? fallback : between.first();
}

Swarm::Pose Swarm::pose(const Particle &particle) const
{
    // Everything starts gently: the share of the time counts twice.
    const qreal share = qMin(1.0, particle.elapsed / particle.duration);
    const qreal t = qBound(0.0, share * m_plan.easing.valueForProgress(share), 1.0);
    const bool tumbles = m_plan.turns.isEmpty();
    return {.position = valueOn(particle.way, t, {}),
            .turn = valueOn(m_plan.turns, t, particle.turn),
            .scale = valueOn(m_plan.scales, t, 1.0),
            .facing = tumbles ? qCos(qDegreesToRadians(particle.turning * particle.elapsed)) : 1,
            .opacity = qBound(0.0, valueOn(m_plan.opacities, t, 1.0), 1.0)};
}

void Swarm::start(const Plan &plan)
{
    clear();
    m_plan = plan;
}

void Swarm::clear()
{
    m_particles.clear();
    m_landed.clear();
    m_released = 0;
    m_wait = 0;
    m_plan.count = 0;
}

void Swarm::moveGoal(QPointF by)
{
    if (m_plan.points.isEmpty())
        return;
    m_plan.points.last() += by;
    for (auto &particle : m_particles)
        particle.way.last() += by;
}

int Swarm::advance(qreal seconds)
{
    for (auto &particle : m_particles) {
        particle.elapsed += seconds;
        if (m_plan.stays && particle.elapsed >= particle.duration)
            m_landed += particle;
    }
    const auto flying = m_particles.size();
    m_particles.removeIf([](const Particle &particle) { return particle.elapsed >= particle.duration; });
    const auto arrived = flying - m_particles.size();

    m_wait -= seconds;
    while (m_released < m_plan.count && m_wait <= 0) {
        m_particles += release();
        if (m_plan.interval <= 0)
            break;
        m_wait += m_plan.interval;
    }
    return int(arrived);
}

Swarm::Particle Swarm::release()
{
    return {.number = m_released++,
            .way = wayOfOne(),
            .duration = random(m_plan.shortest, m_plan.longest),
            .turn = random(0, 360),
            .turning = random(120, 360),
            .fps = int(random(m_plan.leastFps, m_plan.mostFps))};
}

QList<QPointF> Swarm::wayOfOne()
{
    const auto &area = m_plan.area;
    const auto moved = [this](QPointF point, qreal by) { return point + QPointF(random(-by, by), random(-by, by)); };
    if (m_plan.way == Way::Falling) {
        const qreal x = random(0, area.width());
        const QPointF top(x, -1.5 * m_plan.size), bottom(x, area.height() + 1.5 * m_plan.size);
        return {top, moved((top + bottom) / 2, m_plan.noise), bottom};
    }
    auto way = m_plan.points;
    if (way.isEmpty())
        return way;
    way.first() = moved(way.first(), m_plan.spread);
    if (m_plan.way == Way::Fountain) {
        const auto from = way.first();
        const qreal aside = random(-m_plan.reach.width() / 2, m_plan.reach.width() / 2);
        const qreal end = aside < 0 ? random(0, from.x()) : random(from.x(), area.width());
        return {from, {from.x() + aside, from.y() - m_plan.reach.height()}, {end, area.height() + m_plan.size}};
    }
    for (qsizetype i = 1; i + 1 < way.size(); ++i)
        way[i] = moved(way[i], m_plan.noise);
    return way;
}
