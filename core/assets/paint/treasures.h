#pragma once

#include "canvas.h"

#include <QBrush>

namespace Paint {

/// The chest that every collected prize lies in: painted wood with bands of metal, lit from above.
struct Chest {
    QGradientStops wood{{0, 0xFFB45CF5}, {.5, 0xFF7A2BC8}, {1, 0xFF43127F}};
    QGradientStops bands{{0, 0xFFFFF6C9}, {.5, 0xFFFFC43A}, {1, 0xFFC96A08}};
    QColor dark{0xFF8A4304};
    bool open = false;
};
void drawChest(QPainter &painter, const QRectF &area, const Chest &chest);

/// A shield with a metal rim, for whatever stone or animal is put on it.
struct Shield {
    QGradientStops face{{0, 0xFF7A56F0}, {.5, 0xFF4A2BC0}, {1, 0xFF1F1168}};
    QGradientStops rim{{0, 0xFFFFF6C9}, {.4, 0xFFFFC43A}, {1, 0xFFC96A08}};
    QColor dark{0xFF8A4304};
};
void drawShield(QPainter &painter, const QRectF &area, const Shield &shield);

} // namespace Paint
