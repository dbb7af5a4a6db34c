#pragma once

#include "canvas.h"

#include <QBrush>

namespace Paint {

/// Letters for titles and great wins: a face in steps, a thick rounded edge, and thickness below it.
///
/// All but the size and the box is told in shares of the size.
struct Lettering {
    QString text; // lines end with a line break
    QString font;
    qreal size = 50;
    QGradientStops face{{0, 0xFFFFF9DA}, {.45, 0xFFFFDD62}, {.55, 0xFFFFB726}, {1, 0xFFF08A12}};
    QColor edge{0xFF4A1296};
    QColor deep; // the thickness; a darker edge when it isn't set
    qreal edgeWidth = .15;
    qreal depth = .09;
    qreal arc = 0; // how much the middle of a line rises
    qreal shadow = .45; // its opacity
    qreal spacing = 0; // between letters
    Qt::Alignment align = Qt::AlignHCenter;

    /// Every line grows to the width of this box, up to the size, and all shrink until they fit in.
    QSizeF box;
};

/// As large as the letters with their edge, depth and shadow, or as the box.
QImage lettering(const Lettering &letters, qreal density = 1);

/// The room that the letters themselves take.
QSizeF letteringSize(const Lettering &letters);

/// What stands out around the capitals, as edge and shadow: to align them with other things.
QMarginsF overhang(const Lettering &letters);

} // namespace Paint
