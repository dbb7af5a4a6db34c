#pragma once

#include <QQuickItem>

/// What a player reads on an item. It takes nothing but Qt, so the program itself can be read from outside as well.
namespace Written {

/// As Qt shows it, so without its markup. Empty for all that is no text.
QString on(const QQuickItem &item);
/// A text in which he reads a tag or the key of a translation.
QString rawOn(const QQuickItem &item);

QRectF areaInWindow(const QQuickItem &item);
/// Empty when it lies outside the window, or is cut off by what it stands in.
QRectF partInView(const QQuickItem &item);

} // namespace Written
