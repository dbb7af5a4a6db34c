#include "viewpage.h"

ViewPage::ViewPage()
{
    setVisible(false);
    m_way.setEasingCurve(QEasingCurve::OutCubic);
    connect(&m_way, &QVariantAnimation::valueChanged, this,
            [this](const QVariant &value) { setPresence(value.toReal()); });
    connect(&m_way, &QVariantAnimation::finished, this, [this] {
        setPresence(m_way.endValue().toReal());
        if (m_state == Entering)
            finishEntry();
        else
            finishExit(false);
    });
}

void ViewPage::activate(bool instant)
{
    if (isActive())
        return;
    if (m_state == Leaving)
        finishExit(false);
    setVisible(true);
    m_state = Entering;
    Q_EMIT activeChanged();
    Q_EMIT activated(instant);
    if (m_state != Entering) // a listener sent it away
        return;
    if (instant) {
        setPresence(1);
        finishEntry();
    } else if (isVisible()) {
        moveTo(1);
    }
}

void ViewPage::deactivate(bool instant)
{
    if (!isActive())
        return;
    if (m_state == Entering)
        finishEntry();
    m_state = Leaving;
    Q_EMIT activeChanged();
    Q_EMIT exitAnimationStarted();
    if (m_state != Leaving)
        return;
    if (instant)
        finishExit(true);
    else
        moveTo(0);
}

void ViewPage::itemChange(ItemChange change, const ItemChangeData &data)
{
    QQuickItem::itemChange(change, data);
    // what it stands in has been hidden until now
    if (change == ItemVisibleHasChanged && data.boolValue && m_state == Entering && m_presence < 1
        && m_way.state() != QAbstractAnimation::Running)
        moveTo(1);
}

/// From where it stands, so that a change of mind on the way makes no jump.
void ViewPage::moveTo(qreal presence)
{
    m_way.stop();
    m_way.setStartValue(m_presence);
    m_way.setEndValue(presence);
    m_way.setDuration(m_duration);
    m_way.start();
}

void ViewPage::setPresence(qreal presence)
{
    if (std::exchange(m_presence, presence) != presence)
        Q_EMIT presenceChanged();
}

void ViewPage::finishEntry()
{
    m_way.stop();
    m_state = There;
    Q_EMIT entryAnimationFinished();
}

void ViewPage::finishExit(bool instant)
{
    m_way.stop();
    if (instant)
        setPresence(0);
    m_state = Away;
    setVisible(false);
    Q_EMIT deactivated(instant);
}
