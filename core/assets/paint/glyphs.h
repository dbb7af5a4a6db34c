#pragma once

#include "canvas.h"

namespace Paint {

/// Signs of a few thick strokes: "close", "back", "next", "up", "down", "menu", "plus", "minus", "tick", "clock",
/// "eye", "eye closed", "alert", "info" and "lock".
void drawGlyph(QPainter &painter, const QRectF &area, const QString &name, const QColor &color, qreal thickness = .13);

} // namespace Paint
