#pragma once

#include "canvas.h"

#include <QBrush>

namespace Paint {

/// What lies behind the screens, as large as the stage. Each skin has its own world.
enum class World { Night, Riviera };

/// The calm room behind quiet screens.
QImage room(World world, QSizeF size, qreal density);
/// The world outside: a town at night, or the coast at noon.
QImage outdoors(World world, QSizeF size, qreal density);

/// The ground of the bar above a screen: shade that fades, or an awning.
QImage topBar(World world, QSizeF size, qreal density);
/// The ground of the bar below a screen.
QImage bottomBar(World world, QSizeF size, qreal density);
/// What hangs over the upper edge of a popup; nothing at night.
QImage popupTop(World world, QSizeF size, qreal density);

/// A gradient from above with round lights in it, in finer steps than a screen has.
struct Light {
    QColor color;
    QPointF middle;
    QSizeF radius;
};
QImage litGradient(QSizeF size, qreal density, const QGradientStops &stops, const QList<Light> &lights);

} // namespace Paint
