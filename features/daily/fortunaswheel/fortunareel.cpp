#include "fortunareel.h"

#include <QRandomGenerator>

#include <cmath>

FortunaReel::FortunaReel(QQuickItem *parent) : QQuickItem(parent)
{
    setAcceptedMouseButtons(Qt::LeftButton);
    setAcceptTouchEvents(true);
    setKeepMouseGrab(true);
    setKeepTouchGrab(true);
    connect(&m_spin, &QVariantAnimation::valueChanged, this, [this](const QVariant &angle) {
        if (m_spin.state() == QAbstractAnimation::Running)
            turnTo(angle.toReal());
    });
    connect(&m_spin, &QVariantAnimation::finished, this, &FortunaReel::comeToRest);
    // A finger that rests sends no events: the hum dies away all the same, and the arrows let go.
    m_rest.setInterval(100);
    connect(&m_rest, &QTimer::timeout, this, [this] {
        turnTo(m_angle);
        engage(false);
        if (m_volume < .01)
            m_rest.stop();
    });
    m_frame.start();
    setEnabled(false);
}

void FortunaReel::enter()
{
    if (m_phase == Phase::Entering)
        run(-m_angle, 1.5, QEasingCurve::OutBack);
}

void FortunaReel::fling(qreal velocity)
{
    if (m_phase != Phase::Open)
        return;
    m_rest.stop();
    const qreal jitter = QRandomGenerator::global()->bounded(1.8) - .9;
    const auto plan = SpinPlan::of(velocity, m_angle, geometry().rotationOf(m_winningField, jitter));
    if (plan.kind == SpinPlan::Kind::None) {
        comeToRest();
        return;
    }
    engage(plan.kind == SpinPlan::Kind::Prize);
    run(plan.rotation, plan.seconds, QEasingCurve::OutCubic);
    if (plan.kind == SpinPlan::Kind::Prize) {
        m_phase = Phase::Spun;
        Q_EMIT wheelStarted(m_spin.duration());
    }
}

bool FortunaReel::hold(QPointF place, quint64 time)
{
    m_isHeld = m_phase == Phase::Open;
    if (!m_isHeld)
        return false;
    m_spin.stop();
    m_swipe = {};
    m_fingerHeight = -place.y() / height();
    turnWith(place, time);
    return true;
}

void FortunaReel::follow(QPointF place, quint64 time)
{
    if (!m_isHeld || m_phase != Phase::Open)
        return;
    turnWith(place, time);
    engage(qAbs(m_swipe.velocity()) >= SpinPlan::minStartVelocity);
}

void FortunaReel::letGo(QPointF place, quint64 time)
{
    if (!std::exchange(m_isHeld, false) || m_phase != Phase::Open)
        return;
    turnWith(place, time);
    fling(place.x() >= 0 && place.x() <= width() ? m_swipe.velocity() : 0);
}

void FortunaReel::drop()
{
    if (std::exchange(m_isHeld, false))
        fling(0);
}

void FortunaReel::mousePressEvent(QMouseEvent *event)
{
    event->setAccepted(hold(event->position(), event->timestamp()));
}

void FortunaReel::mouseMoveEvent(QMouseEvent *event)
{
    follow(event->position(), event->timestamp());
}

void FortunaReel::mouseReleaseEvent(QMouseEvent *event)
{
    letGo(event->position(), event->timestamp());
}

/// As a mouse, which Qt makes of a touch otherwise, no finger would be heard beside a thumb that rests.
void FortunaReel::touchEvent(QTouchEvent *event)
{
    if (event->type() == QEvent::TouchCancel) // its points still say that they are pressed
        return drop();
    bool takes = true;
    for (const auto &point : event->points()) {
        if (point.state() == QEventPoint::State::Pressed) {
            takes = hold(point.position(), event->timestamp());
            m_finger = point.id();
        } else if (point.id() == m_finger && point.state() == QEventPoint::State::Updated) {
            follow(point.position(), event->timestamp());
        } else if (point.id() == m_finger && point.state() == QEventPoint::State::Released) {
            letGo(point.position(), event->timestamp());
        }
    }
    event->setAccepted(takes);
}

void FortunaReel::turnWith(QPointF place, quint64 time)
{
    const qreal now = -place.y() / height();
    m_swipe.add(qreal(time), now);
    turnTo(m_angle + (now - std::exchange(m_fingerHeight, now)) * Swipe::degreesAScreen);
    m_rest.start();
}

void FortunaReel::run(qreal rotation, qreal seconds, const QEasingCurve &easing)
{
    m_spin.stop();
    m_spin.setStartValue(m_angle);
    m_spin.setEndValue(m_angle + rotation);
    m_spin.setDuration(qMax(1, qRound(seconds * 1000)));
    m_spin.setEasingCurve(easing);
    m_spin.start();
}

void FortunaReel::turnTo(qreal angle)
{
    const qreal seconds = qBound(.004, qreal(m_frame.restart()) / 1000, .1);
    const qreal speed = (angle - m_angle) / seconds / 60;
    const qreal share = qAbs(speed) / 5;
    const qreal smoothing = 1 - std::exp(-6 * seconds);
    m_volume = std::lerp(m_volume, qMin(share, 1.0), smoothing);
    m_pitch = std::lerp(m_pitch, share <= 1 ? share : qMin(1.5, 1 + (share - 1) / 6), smoothing);

    const auto fields = geometry();
    const bool passed = fields.fieldAt(angle) != fields.fieldAt(m_angle);
    m_angle = angle;
    Q_EMIT turned();
    if (passed)
        Q_EMIT fieldPassed(speed);
}

void FortunaReel::comeToRest()
{
    m_volume = 0;
    Q_EMIT turned();
    if (m_phase == Phase::Spun) {
        Q_EMIT wheelFinished();
        return;
    }
    m_phase = Phase::Open;
    setEnabled(true);
    engage(false);
    if (const qreal way = std::fmod(m_angle, 360); qAbs(way) > .01) {
        run(-way, .4 + qAbs(way) / 400, QEasingCurve::InOutCubic);
        Q_EMIT rolledBack();
    }
}

void FortunaReel::engage(bool engaged)
{
    if (std::exchange(m_engaged, engaged) != engaged)
        Q_EMIT engagedChanged();
}
