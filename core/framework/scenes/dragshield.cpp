#include "dragshield.h"

#include <QQuickWindow>

/// That a finger drags, if it does.
static QQuickItem *draggedList(const QTouchEvent &event)
{
    for (const auto &point : event.points()) {
        auto *list = qobject_cast<QQuickItem *>(event.exclusiveGrabber(point));
        if (list && list->inherits("QQuickFlickable") && list->property("dragging").toBool())
            return list;
    }
    return nullptr;
}

DragShield::DragShield(App &, QQuickWindow &window)
{
    window.installEventFilter(this);
}

bool DragShield::eventFilter(QObject *window, QEvent *event)
{
    const auto type = event->type();
    const bool isTouch = type == QEvent::TouchBegin || type == QEvent::TouchUpdate || type == QEvent::TouchEnd;
    if (m_isSending || !(isTouch || type == QEvent::TouchCancel))
        return false;
    const auto &touch = *static_cast<QTouchEvent *>(event);
    auto *list = isTouch ? draggedList(touch) : nullptr;
    if (m_dragged && m_dragged != list && m_dragged->property("dragging").toBool()) {
        // A call or another scene has taken the finger away. Qt doesn't tell the list, which would stay where it was
        // drawn, and count as moving.
        m_dragged->setProperty("interactive", false);
        m_dragged->setProperty("interactive", true);
    }
    m_dragged = list;
    if (type == QEvent::TouchBegin || type == QEvent::TouchCancel) {
        m_unheard.clear();
        return false;
    }
    bool hasNew = false;
    auto heard = touch.points();
    heard.removeIf([&](const QEventPoint &point) {
        if (point.state() == QEventPoint::State::Pressed) {
            if (m_dragged && m_dragged->contains(m_dragged->mapFromScene(point.scenePosition())))
                m_unheard += point.id();
            else
                hasNew = true;
        }
        return point.state() == QEventPoint::State::Released ? m_unheard.remove(point.id())
                                                             : m_unheard.contains(point.id());
    });
    // Together with a finger that drags, a new one elsewhere would be taken for the list's, too.
    if (hasNew && m_dragged)
        heard.removeIf([&](const QEventPoint &point) {
            return point.state() != QEventPoint::State::Released && touch.exclusiveGrabber(point) == m_dragged;
        });
    if (heard.size() == touch.pointCount())
        return false;
    if (!heard.isEmpty()) {
        QTouchEvent rest(event->type(), touch.pointingDevice(), touch.modifiers(), heard);
        rest.setTimestamp(touch.timestamp());
        m_isSending = true;
        QCoreApplication::sendEvent(window, &rest);
        m_isSending = false;
    }
    return true;
}
