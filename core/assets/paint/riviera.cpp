/*
 * Paints a sunny coast and the striped awnings and waves that frame it. Room and outdoors share
 * paintCoast, which works from back to front: sky, rays, clouds, hills, village, sea and beach.
 * That order matters, because later parts hide the loose lower edges of earlier ones. The helpers
 * set only brushes and rely on paintCoast having removed the pen. Bars and awning are separate
 * pictures, built from overlapping shapes with their shadows beneath.
 */
#include "riviera.h"

#include "light.h"

#include <QPainter>
#include <QPainterPath>

#include <cmath>

using namespace Paint;

namespace {

/// Where sky, sea and sand meet, as shares of the height.
struct Coast {
    qreal horizon;
    qreal beach;
};

void drawCloud(QPainter &painter, QPointF place, qreal size)
{
    QPainterPath cloud;
    for (const auto &[x, y, radius] :
         {std::tuple(-.62, .12, .26), {-.3, -.06, .36}, {.08, -.16, .44}, {.46, .02, .34}, {.72, .16, .22}})
        cloud.addEllipse(place + QPointF(x, y) * size, radius * size, radius * size);
    cloud.addRoundedRect(QRectF(place.x() - .86 * size, place.y() + .06 * size, 1.78 * size, .34 * size), .17 * size,
                         .17 * size);
    // The circles and the base overlap; the default odd-even rule would punch holes where two of
    // them meet.
    cloud.setFillRule(Qt::WindingFill);
    painter.setBrush(QColor(196, 236, 238, 170));
    // The tinted copy lies a little lower, so only a rim of it shows as the shaded underside: 6.7
    // units for a cloud of size 96.
    painter.drawPath(cloud.translated(0, size * .07));
    painter.setBrush(QColor(255, 255, 255, 235));
    painter.drawPath(cloud);
}

void drawHill(QPainter &painter, QSizeF size, qreal horizon, const QColor &color, qreal from, qreal height, bool right)
{
    // The hill is highest at this edge of the picture and runs down to the horizon at from.
    const qreal near = right ? size.width() : 0;
    QPainterPath hill(QPointF(near, horizon));
    hill.lineTo(near, horizon - height);
    hill.cubicTo(near + (from - near) * .4, horizon - height * .95, near + (from - near) * .6, horizon - height * .2,
                 from, horizon);
    painter.setBrush(color);
    painter.drawPath(hill);
}

/// Little houses that climb the hill at the right.
void drawVillage(QPainter &painter, QSizeF size, qreal horizon)
{
    constexpr std::array<QRgb, 6> walls = {0xFFF7A08E, 0xFFFBE3B4, 0xFFF2937F, 0xFFFFF1D6, 0xFFF8B9A8, 0xFFF6D88E};
    Dice dice(19);
    // Goes from the top row to the bottom one so that lower houses cover higher ones. Row 4 stands
    // 120 units above the horizon and begins 122 from the right edge, row 0 begins 370 from it.
    for (int row = 4; row >= 0; --row) {
        const qreal begin = size.width() - 370 + row * 62;
        for (qreal x = begin; x < size.width() + 10;) {
            const qreal width = dice(26, 46), height = dice(30, 54), foot = horizon - row * 30 + dice(-4, 6);
            // Walls go 34 units below their foot to close the gap to the next row, 30 units down.
            // What hangs below the horizon in row 0 is covered by the sea, which is painted later.
            const QRectF wall(x, foot - height, width, height + 34);
            painter.setBrush(QColor(walls[size_t(dice.number(6))]));
            painter.drawRect(wall);
            painter.setBrush(QColor(120, 40, 30, 22));
            painter.drawRect(QRectF(wall.right() - width * .22, wall.top(), width * .22, wall.height()));
            painter.setBrush(QColor(0xFFD9553F));
            painter.drawPolygon(QPolygonF{{x - 3, wall.top()},
                                          {x + 4, wall.top() - 9},
                                          {x + width - 4, wall.top() - 9},
                                          {x + width + 3, wall.top()}});
            painter.setBrush(QColor(0xFF0E7682));
            // Windows come every 12 units and stop short of the right wall: a house 30 wide gets
            // two, at 6 and 18.
            for (qreal window = x + 6; window < x + width - 8; window += 12)
                painter.drawRect(QRectF(window, wall.top() + 9, 5, 8));
            x += width + dice(0, 7);
        }
    }
}

void drawSea(QPainter &painter, QSizeF size, const Coast &coast)
{
    // The water goes 30 units past the beach line because the shore curve dips below that line;
    // its lowest control point is 26 under it.
    const qreal top = size.height() * coast.horizon, bottom = size.height() * coast.beach + 30;
    QLinearGradient water(0, top, 0, bottom);
    water.setStops({{0, 0xFF2CC5CC}, {.5, 0xFF12A5B5}, {1, 0xFF0A8B9D}});
    painter.setBrush(water);
    painter.drawRect(QRectF(0, top, size.width(), bottom - top));
    Dice dice(5);
    for (int i = 0; i < 34; ++i) {
        // One draw sets place and size together, so glints grow towards the viewer: 14 by 2 at the
        // horizon, 48 by 3.6 at the near end.
        const qreal depth = dice();
        painter.setBrush(QColor(255, 255, 255, int(dice(36, 84))));
        painter.drawRoundedRect(
            QRectF(dice(0, size.width()), top + 6 + depth * (bottom - top - 30), 14 + depth * 34, 2 + depth * 1.6), 2,
            2);
    }
}

/// Foam and wet sand first, then the beach itself.
void drawBeach(QPainter &painter, QSizeF size, qreal beach)
{
    // Gives everything below the shore curve, with the curve raised by the given units. Painted at
    // 20, 11 and 0, each shape hides the one before except for a strip, which leaves 9 units of
    // turquoise and 11 of white.
    const auto shore = [&](qreal up) {
        QPainterPath path(QPointF(0, size.height()));
        path.lineTo(0, size.height() * beach - up + 4);
        path.cubicTo(size.width() * .22, size.height() * beach - 26 - up, size.width() * .4,
                     size.height() * beach + 26 - up, size.width() * .62, size.height() * beach + 12 - up);
        path.cubicTo(size.width() * .8, size.height() * beach + 2 - up, size.width() * .9,
                     size.height() * beach - 22 - up, size.width(), size.height() * beach - 16 - up);
        path.lineTo(size.width(), size.height());
        return path;
    };
    painter.fillPath(shore(20), QColor(0xFF5FE0DC));
    painter.fillPath(shore(11), QColor(0xFFFFFFFF));
    QLinearGradient sand(0, size.height() * beach, 0, size.height());
    sand.setStops({{0, 0xFFF2C98A}, {.12, 0xFFFBE0B0}, {1, 0xFFF6CE92}});
    painter.fillPath(shore(0), sand);
    Dice dice(9);
    painter.setBrush(QColor(200, 140, 70, 46));
    // Grains begin 34 units below the beach line, clear of the lowest dip of the curve, so that
    // none lands on foam or water.
    for (int i = 0; i < 60; ++i)
        painter.drawEllipse(QPointF(dice(0, size.width()), dice(size.height() * beach + 34, size.height())), 1.6, 1.1);
}

// The horizon also serves as a gradient stop, so it must lie between 0 and 1. At a height of 1000
// the room has its horizon at 460 and its beach at 700, outdoors 556 and 755.
QImage paintCoast(QSizeF size, qreal density, const Coast &coast, bool village)
{
    const qreal horizon = size.height() * coast.horizon;
    auto image = litGradient(
        size, density,
        {{0, 0xFF17B4CF}, {coast.horizon * .62, 0xFF7FE0E2}, {coast.horizon, 0xFFFFF1CF}, {1, 0xFFFFF1CF}},
        {{QColor(255, 250, 225, 240), {150, 70}, {420, 330}}});
    drawOn(image, [&](QPainter &painter) {
        painter.setPen(Qt::NoPen);
        // This square is centred on 150, 70, the middle of the light above; the two have to move
        // together.
        painter.drawImage(QRectF(150 - 900, 70 - 900, 1800, 1800),
                          rays({.color = QColor(255, 255, 240), .beams = 22, .opacity = .42, .sharpness = .2}, 800));
        drawCloud(painter, {size.width() - 110, horizon * .3}, 96);
        drawCloud(painter, {64, horizon * .8}, 70);
        drawCloud(painter, {size.width() * .38, horizon * .8}, 52);
        drawHill(painter, size, horizon, 0xFF7FD0CC, size.width() * .42, horizon * .26, false);
        drawHill(painter, size, horizon, 0xFF58B5AF, size.width() * .58, horizon * .48, true);
        if (village)
            drawVillage(painter, size, horizon);
        drawSea(painter, size, coast);
        drawBeach(painter, size, coast.beach);
    });
    return image;
}

constexpr qreal stripe = 40; // of the awning
// How far a scallop hangs below the edge, which is half the height of its ellipse.
constexpr qreal scallop = 15;
constexpr qreal clothHeight = 64;

} // namespace

QImage Riviera::room(QSizeF size, qreal density)
{
    return paintCoast(size, density, {.46, .7}, false);
}

QImage Riviera::outdoors(QSizeF size, qreal density)
{
    return paintCoast(size, density, {.556, .755}, true);
}

// A pale cloth with a fringe of striped scallops. They end at 79 and their shadow at 85, so a
// lower bar cuts them off.
QImage Riviera::topBar(QSizeF size, qreal density)
{
    return picture(size, density, [&](QPainter &painter) {
        constexpr qreal edge = clothHeight;
        QPainterPath scallops;
        for (qreal x = 0; x < size.width(); x += stripe)
            scallops.addEllipse(QRectF(x, edge - scallop, stripe, 2 * scallop));
        painter.setPen(Qt::NoPen);
        painter.fillPath(scallops.translated(0, 6), QColor(6, 50, 61, 38));
        // Hides the upper halves of the ellipses, which would otherwise stand behind the cloth.
        // The shadow is painted before, unclipped.
        painter.setClipRect(QRectF(0, edge - 4, size.width(), 60));
        for (int i = 0; i * stripe < size.width(); ++i) {
            painter.setBrush(i % 2 ? QColor(0xFFFFF6E3) : QColor(0xFFFF7A63));
            painter.drawEllipse(QRectF(i * stripe, edge - scallop, stripe, 2 * scallop));
            // Ellipses narrow above their middle; this strip fills the corners left between them.
            painter.drawRect(QRectF(i * stripe, edge - 4, stripe, 4));
        }
        painter.setClipping(false);
        QLinearGradient cloth(0, 0, 0, edge - 3);
        cloth.setStops({{0, 0xFFFFFDF6}, {1, 0xFFFBE5BC}});
        // Ends one unit below the top of the strips, so no gap can show between cloth and fringe.
        painter.fillRect(QRectF(0, 0, size.width(), edge - 3), cloth);
    });
}

/// Whole stripes from edge to edge, each ending in a scallop.
QImage Riviera::awning(QSizeF size, qreal density)
{
    return picture(size, density, [&](QPainter &painter) {
        // Takes the odd number of stripes whose width comes near 40, so that both ends have the
        // same colour: 500 units give 13 stripes of about 38.5.
        const int stripes = 2 * qRound((size.width() / stripe - 1) / 2) + 1;
        // Leaves 22 units under the edge, 15 for the scallops and the rest for the shadow, which
        // lies 6 lower.
        const qreal width = size.width() / stripes, edge = size.height() - scallop - 7;
        QPainterPath cloth;
        cloth.addRoundedRect(QRectF(0, 0, size.width(), edge), 14, 14);
        // Squares off the lower corners, as only the upper ones should stay round. The parts
        // overlap, hence the winding rule below.
        cloth.addRect(QRectF(0, edge / 2, size.width(), edge / 2));
        for (int i = 0; i < stripes; ++i)
            cloth.addEllipse(QRectF(i * width, edge - scallop, width, 2 * scallop));
        cloth.setFillRule(Qt::WindingFill);
        painter.fillPath(cloth.translated(0, 6), QColor(6, 50, 61, 44));
        // Set after the shadow, which lies partly outside the cloth. From here on plain rectangles
        // are enough, and the clip shapes stripes and folds alike.
        painter.setClipPath(cloth);
        for (int i = 0; i < stripes; ++i)
            painter.fillRect(QRectF(i * width, 0, width, size.height()),
                             i % 2 ? QColor(0xFFFFF6E3) : QColor(0xFFFF7A63));
        QLinearGradient folds(0, 0, 0, edge + scallop);
        folds.setStops({{0, QColor(255, 255, 255, 70)},
                        {.3, QColor(255, 255, 255, 0)},
                        {.75, QColor(130, 40, 20, 0)},
                        {1, QColor(130, 40, 20, 40)}});
        painter.fillRect(QRectF({}, size), folds);
    });
}

QImage Riviera::bottomBar(QSizeF size, qreal density)
{
    return picture(size, density, [&](QPainter &painter) {
        // A sine 80 units long and 3 high, sampled every 4 units and carried past the right edge
        // so that no gap opens there. The shift keeps the crests of the three waves apart.
        const auto wave = [&](qreal top, qreal shift) {
            QPolygonF water{{0, size.height()}};
            for (qreal x = 0; x <= size.width() + 4; x += 4)
                water << QPointF(x, top + 3 * std::sin((x + shift) * 2 * 3.14159265 / 80));
            water << QPointF(size.width() + 4, size.height());
            return water;
        };
        painter.setPen(Qt::NoPen);
        painter.setBrush(QColor(0xFFA8F1EA));
        // From the highest and lightest wave to the lowest and darkest, each covering the one
        // before up to a strip. The first crest reaches 1, just inside the picture.
        painter.drawPolygon(wave(4, 0));
        painter.setBrush(QColor(0xFF17A9B3));
        painter.drawPolygon(wave(9, 26));
        // Begins at 12, the height of the crests of the wave at 15.
        QLinearGradient deep(0, 12, 0, size.height());
        deep.setStops({{0, 0xFF0A6B79}, {1, 0xFF07424F}});
        painter.setBrush(deep);
        painter.drawPolygon(wave(15, 54));
    });
}
