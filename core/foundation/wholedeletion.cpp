#include "wholedeletion.h"

#include <QCoreApplication>
#include <QEvent>

WholeDeletion::WholeDeletion()
{
    qApp->installEventFilter(this);
}

bool WholeDeletion::eventFilter(QObject *object, QEvent *event)
{
    if (event->type() != QEvent::DeferredDelete)
        return false;
    object->event(event); // deletes it
    // Each of those comes by here in its turn.
    QCoreApplication::sendPostedEvents(nullptr, QEvent::DeferredDelete);
    return true;
}
