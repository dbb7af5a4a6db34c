#pragma once

#include <QList>
#include <QPointF>
#include <QSizeF>
#include <QtQml/qqmlregistration.h>

/// The cells on which the steps of a chain stand, in the order of its way. The middle of the grid is 0, 0, and y grows
/// upwards.
struct ChainGrid {
    enum Corner { UpperLeft, UpperRight, LowerLeft, LowerRight };
    enum Axis { Horizontal, Vertical };

    int columns = 1;
    int rows = 1;
    Corner startCorner = UpperLeft;
    Axis startAxis = Horizontal;
    /// Every second column runs the other way. Only for columns that begin at the upper left.
    bool snaking = false;
    QSizeF cell{100, 100};
    QSizeF spacing{0, 0};

    QList<QPointF> cells() const;
};
