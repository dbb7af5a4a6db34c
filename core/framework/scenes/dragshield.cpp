#include "dragshield.h"

#include <QQuickWindow>

/// That a finger drags, if it does.
static const QQuickItem *draggedList(const QTouchEvent &event)
{
    for (const auto &point : event.points()) {
        const auto *list = qobject_cast<QQuickItem *>(event.exclusiveGrabber(point));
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
    if (event->type() == QEvent::TouchBegin || event->type() == QEvent::TouchCancel)
        m_unheard.clear();
    if (event->type() != QEvent::TouchUpdate && event->type() != QEvent::TouchEnd)
        return false;
    const auto &touch = *static_cast<QTouchEvent *>(event);
    const auto *list = draggedList(touch);
    auto heard = touch.points();
    heard.removeIf([&](const QEventPoint &point) {
        if (point.state() == QEventPoint::State::Pressed && list
            && list->contains(list->mapFromScene(point.scenePosition())))
            m_unheard += point.id();
        return point.state() == QEventPoint::State::Released ? m_unheard.remove(point.id())
                                                             : m_unheard.contains(point.id());
    });
    if (heard.size() == touch.pointCount())
        return false;
    if (!heard.isEmpty()) {
        QTouchEvent rest(event->type(), touch.pointingDevice(), touch.modifiers(), heard);
        rest.setTimestamp(touch.timestamp());
        QCoreApplication::sendEvent(window, &rest);
    }
    return true;
}
