#pragma once

#include <QQuickItem>

/// How much of an item the screen shows, by its corners.
class OnScreen : public QObject
{
    Q_OBJECT
    QML_ELEMENT
    QML_SINGLETON

public:
    Q_INVOKABLE static int countCornersVisible(const QQuickItem *item);
    Q_INVOKABLE static bool isFullyVisible(const QQuickItem *item) { return countCornersVisible(item) == 4; }
    /// The item stands out over one edge.
    Q_INVOKABLE static bool isPartiallyVisible(const QQuickItem *item) { return countCornersVisible(item) == 2; }
    Q_INVOKABLE static bool isVisible(const QQuickItem *item) { return countCornersVisible(item) > 0; }
};
