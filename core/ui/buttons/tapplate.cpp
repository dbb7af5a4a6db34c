#include "tapplate.h"

#include "ui/theme/theme.h"

static constexpr qreal leastTouch = 44;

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

bool TapPlate::contains(const QPointF &point) const
{
    const qreal side = qMax(0.0, (leastTouch - width()) / 2), above = qMax(0.0, (leastTouch - height()) / 2);
    return boundingRect().adjusted(-side, -above, side, above).contains(point);
}

void TapPlate::mousePressEvent(QMouseEvent *event)
{
    event->setAccepted(m_interactable);
    if (!m_interactable)
        return;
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
    Q_EMIT tapped();
}

void TapPlate::mouseUngrabEvent()
{
    cancel();
}

void TapPlate::cancel()
{
    if (!isPressed())
        return;
    press(false);
    Q_EMIT canceled();
}

void TapPlate::press(bool pressed)
{
    setPressed(pressed);
    if (!m_animate)
        return;
    static const auto motion = SkinManager::skin().section<ThemeMotion>("motion");
    if (!m_spring)
        m_spring = std::make_unique<QPropertyAnimation>(this, "scale");
    if (pressed && m_spring->state() != QAbstractAnimation::Running)
        m_restingScale = scale();
    m_spring->stop();
    m_spring->setDuration(pressed ? motion.press : motion.release);
    m_spring->setEasingCurve(pressed ? QEasingCurve::OutQuad : QEasingCurve::OutBack);
    m_spring->setEndValue(m_restingScale * (pressed ? motion.pressScale : 1));
    m_spring->start();
}
