#include "swipe.h"

#include "ui/wheel/wheelgeometry.h"

#include <cmath>

void Swipe::add(qreal milliseconds, qreal height)
{
    if (!m_points.isEmpty() && milliseconds <= m_points.last().time) {
        m_points.last().height = height;
        return;
    }
    // A finger that lifts is seen once more where it was: that is no rest.
    constexpr qreal moment = 40;
    if (!m_points.isEmpty() && height == m_points.last().height && milliseconds - m_points.last().time < moment)
        return;
    m_points += {milliseconds, height};
    while (m_points.size() > 2 && m_points[1].time < milliseconds - 100)
        m_points.removeFirst();
}

qreal Swipe::heightAt(qreal time) const
{
    const auto after = std::ranges::lower_bound(m_points, time, {}, &Point::time);
    if (after == m_points.begin())
        return after->height;
    if (after == m_points.end())
        return m_points.last().height;
    const auto before = after - 1;
    return std::lerp(before->height, after->height, (time - before->time) / (after->time - before->time));
}

qreal Swipe::velocity() const
{
    constexpr qreal frame = 1000.0 / 60;
    qreal sum = 0;
    int count = 0;
    for (int ago = 0; ago < 5 && !m_points.isEmpty(); ++ago) {
        const qreal end = m_points.last().time - ago * frame;
        const qreal sample = (heightAt(end) - heightAt(end - frame)) * degreesAScreen;
        if (qAbs(sample) < 1e-6)
            continue;
        if (sample * sum < 0)
            break;
        sum += sample;
        ++count;
    }
    return count > 0 ? 2 * sum / count : 0;
}

SpinPlan SpinPlan::of(qreal velocity, qreal from, qreal target)
{
    constexpr qreal minSpinVelocity = .02, maxSpinVelocity = 30, speedPerRotation = 5, degreesASecond = 100;
    const qreal speed = qMin(qAbs(velocity), maxSpinVelocity);
    if (speed < minSpinVelocity)
        return {};
    const qreal turns = speed / speedPerRotation;
    const bool forPrize = speed >= minStartVelocity;
    const qreal rotation
        = forPrize ? WheelGeometry::way(from, target, velocity > 0, int(turns)) : std::copysign(turns * 360, velocity);
    const qreal haste = .8 * speed / maxSpinVelocity;
    return {forPrize ? Kind::Prize : Kind::Free, rotation, qAbs(rotation) / degreesASecond * (1 - haste * haste)};
}
