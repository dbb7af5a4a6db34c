#pragma once

#include "canvas.h"

namespace Paint {

/// Bits of paper in an ellipse, none of them in its middle.
struct Confetti {
    QList<QColor> colors;
    int count = 80;
    qreal hole = .56; // as a share of the ellipse
    quint32 seed = 5;
};
QImage confetti(const Confetti &confetti, QSizeF size, qreal density = 1);

} // namespace Paint
