#pragma once

#include "canvas.h"

namespace Paint {

/// Soft round light, brightest in the middle. It is meant to be stretched: 128 pixels do for any size.
QImage glow(const QColor &color, int pixels = 128);

/// Beams from the middle, gone before they reach the edge.
struct Rays {
    QColor color{0xFFFFD27A};
    int beams = 18;
    qreal opacity = .85;
    qreal sharpness = .34; // 0: one soft wave; near 1: thin beams
    qreal weaker = .72; // strength of every second beam
};
QImage rays(const Rays &rays, int pixels);

} // namespace Paint
