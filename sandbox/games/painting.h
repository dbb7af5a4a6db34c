#pragma once

#include "assets/paint/canvas.h"
#include "catalogue.h"

#include <QBrush>

#include <span>

/// What all pictures of games are put together from.
namespace Backend::Painting {

struct Palette {
    const char *name;
    QRgb top;
    QRgb middle;
    QRgb bottom;
    QRgb light;
    const char *letters;
};
std::span<const Palette> palettes();
const Palette &paletteOf(const Recipe &recipe);
/// The steps of a letter's face: "gold", "lilac", "ice" or "pink".
QGradientStops lettersNamed(const QString &name);

/// A picture of the art kit by its code point.
QImage kitPicture(const QString &code);

/// Where a picture stands: its middle and its width in shares of the whole width, and how it is turned.
struct Place {
    qreal x = 0;
    qreal y = 0;
    qreal size = 0;
    qreal turn = 0;
};
void drawPlaced(QPainter &painter, const QString &code, const Place &place, qreal width);

/// Closer to black, and less opaque.
QColor darkened(QRgb color, qreal share, qreal opacity = 1);

/// Cuts a painted area to round corners.
QImage rounded(const QImage &picture, qreal radius, const std::function<void(QPainter &)> &drawOver = {});

} // namespace Backend::Painting

namespace Backend::Art {

// The tile of the lobby, 156 x 186 units with round corners, and room for the jackpot below where there is one.
QImage midnightTile(const Recipe &recipe);
QImage rivieraTile(const Recipe &recipe);

/// The same in a wide shape, for lists: 256 x 140.
QImage wideTile(const Recipe &recipe);
/// A look at its reels, in a happy moment.
QImage preview(const Recipe &recipe);
/// What stands around the game's page and covers the way to it, 1280 x 720.
QImage midnightBackground(const Recipe &recipe);
QImage rivieraBackground(const Recipe &recipe);
/// Two layers that move against each other.
QImage towerFront(const Recipe &recipe);
QImage towerBack(const Recipe &recipe);

} // namespace Backend::Art
