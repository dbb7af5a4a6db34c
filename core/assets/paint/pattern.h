#pragma once

#include "canvas.h"

namespace Paint {

/// Quiet textures for whatever lies behind a picture.
enum class Pattern { Rays, Stars, Scales, Dots, Bubbles, Peaks, Hills, Stripes, Diamonds, Grid };
constexpr int patternCount = 10;

/// The names are those of the theme: "rays", "stars".
std::optional<Pattern> patternNamed(const QString &name);

/// Fills the area. The colour's own opacity is the strength: 13 to 16 percent of white look right on game tiles.
void drawPattern(QPainter &painter, const QRectF &area, Pattern pattern, const QColor &color);

} // namespace Paint
