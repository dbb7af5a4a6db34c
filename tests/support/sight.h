#pragma once

#include <QPointer>
#include <QQuickItem>

#include <optional>

class Scene;

/// What a player sees in a window, and what his finger would meet there.
namespace Sight {

struct Control {
    QPointer<QQuickItem> item;
    QString name;
};

/// All that answer to a finger, in the order of reading. They may be covered, or scrolled out of view.
QList<Control> controls(QQuickWindow &window);
/// A place in the window where a finger meets this item and no other.
std::optional<QPoint> placeOf(QQuickItem &control);
/// The controls that have such a place.
QList<Control> reachable(QQuickWindow &window);
/// Who gets a press there: the topmost that takes it.
QQuickItem *receiverAt(QQuickWindow &window, QPointF place);
/// What of an item neither the window nor a list cuts off, in the window.
QRectF partInView(const QQuickItem &item);

/// What is written in the window, and what its parts are called.
QList<Control> texts(QQuickWindow &window);
/// Texts in which a player reads a tag or the key of a translation.
QStringList rawTexts(QQuickWindow &window);
/// Nothing in view waits for its picture.
bool hasAllPictures(QQuickWindow &window);

/// A finger can move what is in it.
bool isList(const QQuickItem &item);
QList<QQuickItem *> lists(QQuickWindow &window);
/// By a share of what it shows, as far as it goes. False when it stood at that end already.
bool scroll(QQuickItem &list, qreal share);
/// Moves the lists that it stands in.
void bringIntoView(QQuickItem &item);

Scene *sceneOf(QQuickItem *item);

} // namespace Sight
