#include "tapplate.h"

#include "ui/audio/sounds.h"
#include "ui/theme/theme.h"

static const ThemeMotion &plateMotion()
{
    static const auto motion = SkinManager::skin().section<ThemeMotion>("motion");
    return motion;
}

TapPlate::TapPlate(QQuickItem *parent) : PlateItem(parent)
{
    setAcceptedMouseButtons(Qt::LeftButton);
}

void TapPlate::setInteractable(bool interactable)
{
    if (m_interactable == interactable)
        return;
    m_interactable = interactable;
    if (!interactable)
        cancel();
    Q_EMIT interactableChanged();
}

void TapPlate::setHidden(bool hidden)
{
    if (m_hidden == hidden)
        return;
    m_hidden = hidden;
    cancel();
    if (!isComponentComplete()) {
        setVisible(!hidden);
    } else if (hidden) {
        springTo(0, plateMotion().hide, QEasingCurve::InBack);
    } else {
        if (!m_spring || m_spring->state() != QAbstractAnimation::Running)
            setScale(0);
        setVisible(true);
        springTo(1, plateMotion().hide, QEasingCurve::OutBack);
    }
    Q_EMIT hiddenChanged();
}

bool TapPlate::contains(const QPointF &point) const
{
    const qreal side = qMax(0.0, (m_touch - width()) / 2), above = qMax(0.0, (m_touch - height()) / 2);
    return boundingRect().adjusted(-side, -above, side, above).contains(point);
}

void TapPlate::mousePressEvent(QMouseEvent *event)
{
    event->setAccepted(m_interactable && !m_hidden);
    if (!event->isAccepted())
        return;
    m_gate.forgetHold();
    if (m_holdThreshold > 0)
        m_patience.start(int(m_holdThreshold * 1000), this);
    press(true);
    Q_EMIT touched();
}

void TapPlate::mouseMoveEvent(QMouseEvent *event)
{
    if (isPressed() && !contains(event->position()))
        cancel();
}

void TapPlate::mouseReleaseEvent(QMouseEvent *)
{
    if (!isPressed())
        return;
    press(false);
    Q_EMIT released();
    click();
}

void TapPlate::mouseUngrabEvent()
{
    cancel();
}

void TapPlate::timerEvent(QTimerEvent *event)
{
    if (event->timerId() != m_patience.timerId())
        return PlateItem::timerEvent(event);
    m_patience.stop();
    m_gate.hold();
    Q_EMIT holdDown();
}

void TapPlate::click()
{
    using Seconds = std::chrono::duration<qreal>;
    const auto pause = std::chrono::duration_cast<ClickGate::Span>(Seconds(m_minTimeBetweenClicks));
    if (!m_gate.accepts(std::chrono::steady_clock::now(), pause, m_interactable && !m_hidden))
        return;
    if (m_triggerOnce)
        setInteractable(false);
    // Whoever hears of the click may delete the button.
    const QPointer<TapPlate> self(this);
    auto *sounds = m_clickSound ? App::of(qmlEngine(this)).find<Sounds>() : nullptr;
    const auto sound = m_clickSoundAddress;
    Q_EMIT tapped();
    if (sounds)
        sounds->playOneShot(sound, AudioChannels::SFX, .5);
    if (self && m_hideOnClick)
        setHidden(true);
}

void TapPlate::cancel()
{
    if (!isPressed())
        return;
    press(false);
    m_gate.forgetHold();
    Q_EMIT canceled();
}

void TapPlate::press(bool pressed)
{
    if (!pressed)
        m_patience.stop();
    setPressed(pressed);
    if (!m_animate)
        return;
    const auto &motion = plateMotion();
    if (pressed)
        springTo(motion.pressScale, motion.press, QEasingCurve::OutQuad);
    else
        springTo(1, motion.release, QEasingCurve::OutBack);
}

/// To a share of the size that it has at rest.
void TapPlate::springTo(qreal share, int duration, QEasingCurve::Type curve)
{
    if (!m_spring) {
        m_spring = std::make_unique<QPropertyAnimation>(this, "scale");
        connect(m_spring.get(), &QAbstractAnimation::finished, this, [this] {
            if (m_hidden)
                setVisible(false);
        });
    }
    if (share != 1 && m_spring->state() != QAbstractAnimation::Running)
        m_restingScale = scale();
    m_spring->stop();
    m_spring->setDuration(duration);
    m_spring->setEasingCurve(curve);
    m_spring->setEndValue(m_restingScale * share);
    m_spring->start();
}
