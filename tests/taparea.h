#pragma once

#include <QQuickItem>

/// An area without a look belongs to the control that it fills, or to the list whose ground it is.
class TapArea
{
public:
    static bool is(const QQuickItem &item)
    {
        return item.inherits("QQuickMouseArea") || QByteArrayView(item.metaObject()->className()).startsWith("TapArea");
    }
    /// It keeps the finger for the list, and needs no name.
    static bool isGround(const QQuickItem &item)
    {
        const auto *contents = item.parentItem();
        return is(item) && contents && contents->parentItem() && contents->parentItem()->inherits("QQuickFlickable");
    }
};
