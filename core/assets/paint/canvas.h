#pragma once

#include <QColor>
#include <QImage>
#include <QMarginsF>

#include <functional>
#include <random>

class QPainter;

/// Everything the client draws itself: pure functions from a recipe to a picture, for any thread.
///
/// Sizes are in units (the screen is 720 units high); the density says how many pixels a unit has. Colours come in
/// with the recipe, so that each skin paints with its own.
namespace Paint {

/// A picture of that many units, transparent but for what the function draws. The painter counts in units.
QImage picture(QSizeF units, qreal density, const std::function<void(QPainter &)> &draw);

/// Draws on a picture, in its units.
void drawOn(QImage &image, const std::function<void(QPainter &)> &draw);

/// The shape of a picture in one colour.
QImage silhouette(const QImage &picture, const QColor &color);

/// As if seen through glass of that colour: white becomes the colour, black stays black.
QImage tinted(const QImage &picture, const QColor &color);

/// Without its colours.
QImage grey(const QImage &picture);

/// The shape of a picture in one colour, grown by the softness on each side and faded over it.
QImage softShadow(const QImage &picture, qreal softness, const QColor &color);

/// Between two colours, the alpha as well.
QColor mixed(const QColor &from, const QColor &to, qreal share);
QColor faded(const QColor &color, qreal opacity);

/// Chance that falls the same way on every machine.
class Dice
{
public:
    explicit Dice(quint32 seed) : m_engine(seed % 2147483646 + 1) { }
    /// At least from, less than to.
    qreal operator()(qreal from = 0, qreal to = 1) { return from + (to - from) * (m_engine() - 1) / 2147483646.0; }
    int number(int below) { return int((*this)(0, below)); }

private:
    std::minstd_rand0 m_engine;
};

} // namespace Paint
