#pragma once

#include "scenery.h"

/// A coast at noon, seen from under an awning.
namespace Paint::Riviera {

QImage room(QSizeF size, qreal density);
QImage outdoors(QSizeF size, qreal density);
QImage topBar(QSizeF size, qreal density);
QImage bottomBar(QSizeF size, qreal density);
QImage awning(QSizeF size, qreal density);

} // namespace Paint::Riviera
