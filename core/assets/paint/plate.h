#pragma once

#include "canvas.h"

#include <QBrush>

namespace Paint {

/// A number of units, or a share of a height.
struct Length {
    qreal units = 0;
    qreal share = 0;

    qreal of(qreal height) const { return units + share * height; }
};

/// What panels, wells, buttons and badges are made of: rounded layers, one over the other, from below.
struct Plate {
    struct Layer {
        Length side; // how far it stays behind the plate; below 0 it stands out
        Length top;
        Length bottom;
        std::optional<Length> height; // instead of the distance from below
        QGradientStops fill;
        qreal soft = 0;
    };
    QList<Layer> layers;
    qreal radius = 0; // at the most
    qreal roundness = .5; // the radius as a share of the height, at the most

    qreal radiusAt(qreal height) const { return qMin(radius, roundness * height); }
};

/// A painted plate. Wide ones are painted narrow: all between the two caps is one column, to be stretched.
struct PlatePicture {
    QImage image;
    QMarginsF overhang; // what stands out around the plate, in units
    qreal cap = 0; // width of a cap with its overhang, in units; 0: nothing to stretch
};
PlatePicture plate(const Plate &plate, QSizeF size, qreal density = 1);

} // namespace Paint
