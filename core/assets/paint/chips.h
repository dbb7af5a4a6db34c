#pragma once

#include "canvas.h"

namespace Paint {

/// A chip of the house: its edge, the stripes on it, and what is stamped into the gold.
struct Chip {
    enum class Stamp { Star, Sun };

    QColor light{0xFF8B47F5};
    QColor dark{0xFF4A17B0};
    QColor stripes{0xFFFFF3D0};
    Stamp stamp = Stamp::Star;
};

/// Seen from the front, lit from the top left.
void drawChip(QPainter &painter, const QRectF &area, const Chip &chip);

/// Chips that lie on each other. The position is the middle of the ground they stand on.
struct Stack {
    QPointF position;
    int count = 5;
    Chip chip;
};
void drawStacks(QPainter &painter, const QList<Stack> &stacks, qreal radius,
                const QColor &shadow = QColor(5, 0, 26, 140));

} // namespace Paint
