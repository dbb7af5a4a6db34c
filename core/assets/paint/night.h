#pragma once

#include "scenery.h"

/// A fair in a violet night.
namespace Paint::Night {

QImage room(QSizeF size, qreal density);
QImage outdoors(QSizeF size, qreal density);
QImage topBar(QSizeF size, qreal density);
QImage bottomBar(QSizeF size, qreal density);

} // namespace Paint::Night
