#include "swarm.h"

/// The point of a curve that its neighbours draw: lines between lines, until one point is left.
static QPointF pointOn(QList<QPointF> points, qreal t)
{
    for (; points.size() > 1; points.removeLast()) {
        for (qsizetype i = 0; i + 1 < points.size(); ++i)
            points[i] += (points[i + 1] - points[i]) * t;
    }
    return points.value(0);
}

/// Everything starts gently: the share of the time counts twice.
qreal Swarm::Particle::progress(const QEasingCurve &easing) const
{
    const qreal share = qMin(1.0, elapsed / duration);
    return qBound(0.0, share * easing.valueForProgress(share), 1.0);
}

QPointF Swarm::Particle::position(const QEasingCurve &easing) const
{
    return pointOn(way, progress(easing));
}

void Swarm::start(const Plan &plan)
{
    clear();
    m_plan = plan;
}

void Swarm::clear()
{
    m_particles.clear();
    m_released = 0;
    m_wait = 0;
    m_plan.count = 0;
}

int Swarm::advance(qreal seconds)
{
    for (auto &particle : m_particles)
        particle.elapsed += seconds;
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
            .turning = random(120, 360)};
}

QList<QPointF> Swarm::wayOfOne()
{
    const auto &[way, points, area, reach, spread, noise, size, count, interval, shortest, longest, easing] = m_plan;
    const auto moved = [this](QPointF point, qreal by) { return point + QPointF(random(-by, by), random(-by, by)); };
    if (way == Way::Falling) {
        const qreal x = random(0, area.width());
        const QPointF top(x, -1.5 * size), bottom(x, area.height() + 1.5 * size);
        return {top, moved((top + bottom) / 2, noise), bottom};
    }
    const auto from = moved(points.value(0), spread);
    if (way == Way::Fountain) {
        const qreal aside = random(-reach.width() / 2, reach.width() / 2);
        const qreal end = aside < 0 ? random(0, from.x()) : random(from.x(), area.width());
        return {from, {from.x() + aside, from.y() - reach.height()}, {end, area.height() + size}};
    }
    QList<QPointF> own{from};
    for (qsizetype i = 1; i < points.size(); ++i)
        own += i + 1 < points.size() ? moved(points[i], noise) : points[i];
    return own;
}
