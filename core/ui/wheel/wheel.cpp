#include "wheel.h"

#include <QRandomGenerator>

Wheel::Wheel(QQuickItem *parent) : QQuickItem(parent)
{
    connect(this, &Wheel::fieldsChanged, this, &Wheel::layOut);
    connect(this, &QQuickItem::rotationChanged, this, &Wheel::noticeField);
    connect(&m_animation, &QVariantAnimation::valueChanged, this, [this](const QVariant &value) {
        if (m_animation.state() == QAbstractAnimation::Running)
            step(value.toReal());
    });
    connect(&m_animation, &QVariantAnimation::finished, this, &Wheel::arrive);
}

void Wheel::layOut()
{
    const auto next = m_reversed != m_needle ? WheelGeometry::Next::Clockwise : WheelGeometry::Next::Anticlockwise;
    m_geometry
        = m_weights.isEmpty() ? WheelGeometry::equal(m_fieldCount, next) : WheelGeometry::weighted(m_weights, next);
    noticeField();
}

bool Wheel::spinTo(int field)
{
    if (!m_geometry.has(field))
        return false;
    const qreal offset = m_jitter * (QRandomGenerator::global()->bounded(2.0) - 1);
    spin(m_geometry.rotationOf(field, offset), m_geometry.rotationOf(field, m_snapDuration > 0 ? 0 : offset));
    return true;
}

void Wheel::spinToShare(qreal share)
{
    const qreal to = m_geometry.rotationOfShare(std::isfinite(share) ? share : 0);
    spin(to, to);
}

void Wheel::spin(qreal to, qreal rest)
{
    const bool wasSpinning = isSpinning();
    m_rest = rest;
    move(Motion::Spin, WheelGeometry::way(rotation(), to, m_clockwise, m_turns), m_duration, m_easing);
    if (!wasSpinning)
        Q_EMIT spinningChanged();
}

void Wheel::finish()
{
    constexpr int atOnce = 50;
    if (m_rest)
        move(Motion::Snap, WheelGeometry::shortestWay(rotation(), *m_rest), atOnce, QEasingCurve::Linear);
}

void Wheel::idle(int turnDuration)
{
    halt();
    move(Motion::Idle, m_clockwise ? 360 : -360, turnDuration, QEasingCurve::Linear);
}

void Wheel::halt()
{
    m_animation.stop();
    m_motion = Motion::None;
    if (std::exchange(m_rest, {}))
        Q_EMIT spinningChanged();
}

void Wheel::placeAt(int field, qreal degrees)
{
    halt();
    setRotation(m_geometry.rotationOf(field) + degrees);
}

qreal Wheel::angleOf(int field) const
{
    return m_geometry.rotationOf(field) * (m_needle ? 1 : -1);
}

void Wheel::move(Motion motion, qreal degrees, int duration, const QEasingCurve &easing)
{
    m_animation.stop();
    m_motion = motion;
    setRotation(std::fmod(rotation(), 360));
    m_animation.setStartValue(rotation());
    m_animation.setEndValue(rotation() + degrees);
    m_animation.setDuration(qMax(1, duration));
    m_animation.setEasingCurve(easing);
    m_animation.start();
}

void Wheel::step(qreal to)
{
    const auto fields = m_motion == Motion::Snap ? QList<int>() : m_geometry.fieldsPassed(rotation(), to);
    setRotation(to);
    for (const int field : fields)
        Q_EMIT passed(field);
}

void Wheel::arrive()
{
    if (m_motion == Motion::Idle) {
        idle(m_animation.duration());
    } else if (m_rest && m_motion == Motion::Spin && m_snapDuration > 0) {
        move(Motion::Snap, WheelGeometry::shortestWay(rotation(), *m_rest), m_snapDuration, QEasingCurve::InOutQuad);
    } else if (m_rest) {
        setRotation(*m_rest);
        const int field = m_currentField;
        halt();
        Q_EMIT stopped(field);
    }
}

void Wheel::noticeField()
{
    if (const int field = m_geometry.fieldAt(rotation()); std::exchange(m_currentField, field) != field)
        Q_EMIT currentFieldChanged();
}
