/*
 * Paints the night backgrounds: a room, a town under the moon, and shades for the upper and lower
 * bars. Room, town and lower bar start from litGradient() and are drawn over, while the upper bar
 * is a shade that fades out. The town is built from back to front, so the order of its calls
 * decides what covers what. Its helpers for stars, moon and houses set brushes but no pen, and
 * count on the caller to have switched it off.
 */
#include "night.h"

#include "light.h"
#include "pattern.h"

#include <QPainter>
#include <QPainterPath>

using namespace Paint;

namespace {

/// A row of houses under one sky: domes, roofs and towers, with some windows lit.
struct HouseRow {
    // Walls rise from here by their height and also reach down to the bottom of the picture.
    qreal ground;
    qreal scale;
    QColor top;
    QColor bottom;
    // Share of the windows that are lit; at 0 the row stays dark.
    qreal litWindows;
    quint32 seed;
};

// The kind, from 0 to 1, picks the roof: a dome with a spire below .34, a gable below .56, a round
// top below .7, else a flat one. It is filled with the brush of the wall, which hides the lower
// half of the round top.
void drawRoof(QPainter &painter, qreal x, qreal y, qreal width, qreal scale, qreal kind)
{
    QPainterPath roof(QPointF(x - 2 * scale, y));
    if (kind < .34) {
        roof.cubicTo(x - 4 * scale, y - width * .55, x + width * .38, y - width * .6, x + width / 2, y - width * .98);
        roof.cubicTo(x + width * .62, y - width * .6, x + width + 4 * scale, y - width * .55, x + width + 2 * scale, y);
        roof.addRect(x + width / 2 - scale, y - width * 1.2, 2 * scale, width * .3);
        roof.addEllipse(QPointF(x + width / 2, y - width * 1.22), 2.6 * scale, 2.6 * scale);
    } else if (kind < .56) {
        roof.lineTo(x + width / 2, y - width * .9);
        roof.lineTo(x + width + 2 * scale, y);
    } else if (kind < .7) {
        roof.addEllipse(QPointF(x + width / 2, y), width / 2, width / 2);
    }
    // The spire reaches into the dome, and the overlap would otherwise be a hole.
    roof.setFillRule(Qt::WindingFill);
    painter.drawPath(roof);
}

// Goes through a grid of 9 by 13 scales. At scale 1, a house 50 wide has columns at 7, 16, 25, 34
// and 43. The dice are shared with drawHouses(), so one throw more or less here changes the houses
// that follow.
void drawWindows(QPainter &painter, const QRectF &wall, const HouseRow &row, Dice &dice)
{
    for (qreal x = wall.left() + 7 * row.scale; x < wall.right() - 7 * row.scale; x += 9 * row.scale) {
        for (qreal y = wall.top() + 9 * row.scale; y < row.ground + 40; y += 13 * row.scale) {
            if (dice() >= row.litWindows)
                continue;
            painter.setBrush(QColor::fromRgbF(1, float(dice(.76, .9)), .36f, float(dice(.35, .9))));
            painter.drawRect(QRectF(x, y, 3.4 * row.scale, 5.4 * row.scale));
        }
    }
}

void drawHouses(QPainter &painter, QSizeF size, const HouseRow &row)
{
    Dice dice(row.seed);
    QLinearGradient dusk(0, row.ground - 130 * row.scale, 0, row.ground + 30);
    dusk.setColorAt(0, row.top);
    dusk.setColorAt(1, row.bottom);
    // Starts and ends outside the picture, so that houses are cut off at its sides. The scale must
    // be above 0, or x would not move on.
    for (qreal x = -20; x < size.width() + 40;) {
        const qreal width = dice(26, 72) * row.scale, height = dice(24, 94) * row.scale;
        // One unit wider than the step to the next house, so that no seam of sky shows between
        // neighbours.
        const QRectF wall(x, row.ground - height, width + 1, size.height() - row.ground + height);
        // Set anew for each house, since drawWindows() leaves its own brush behind.
        painter.setBrush(dusk);
        painter.drawRect(wall);
        drawRoof(painter, x, wall.top(), width, row.scale, dice());
        drawWindows(painter, wall, row, dice);
        x += width + (dice() < .3 ? dice(0, 20) * row.scale : 0);
    }
}

void drawMoon(QPainter &painter, QPointF middle, qreal radius)
{
    // The focal point lies up and to the left, which puts the brightest spot there.
    QRadialGradient face(middle, radius * 1.05, middle - QPointF(radius * .35, radius * .4));
    face.setStops({{0, 0xFFFFFFFF}, {.45, 0xFFFFF3D6}, {.8, 0xFFF7CFA8}, {1, 0xFFD99AB0}});
    painter.setBrush(face);
    painter.drawEllipse(middle, radius, radius);
    struct Crater {
        qreal x, y, radius;
    };
    // Places and sizes are shares of the moon's radius. Nothing clips the craters, so the distance
    // from the middle plus the size has to stay below 1.
    for (const auto &[x, y, share] :
         {Crater{-.5, -.15, .16}, {.42, -.5, .12}, {.62, .05, .18}, {-.12, -.66, .1}, {-.3, .42, .2}, {.28, .5, .14}}) {
        const auto place = middle + QPointF(x, y) * radius;
        const qreal size = share * radius;
        painter.setBrush(QColor(214, 150, 160, 70));
        painter.drawEllipse(place, size, size);
        painter.setBrush(QColor(255, 250, 235, 90));
        // The smaller, lighter disc is moved down and to the right and leaves a dark crescent at
        // the upper left.
        painter.drawEllipse(place + QPointF(size, size) * .14, size * .84, size * .84);
    }
}

/// Warm lamps on a slack line.
void drawGarland(QPainter &painter, QPointF from, QPointF to, qreal sag, int lamps)
{
    // A parabola that is 0 at both ends and hangs by the full sag in the middle: with a sag of 70,
    // a quarter of the way hangs by 52.5.
    const auto at = [&](qreal share) { return from + (to - from) * share + QPointF(0, sag * 4 * share * (1 - share)); };
    QPolygonF line;
    for (int i = 0; i <= 40; ++i)
        line << at(i / 40.0);
    painter.setBrush(Qt::NoBrush);
    painter.setPen(QPen(QColor(0xFF140A3C), 3));
    painter.drawPolyline(line);
    painter.setPen(Qt::NoPen);
    constexpr qreal radius = 7;
    for (int i = 0; i < lamps; ++i) {
        // The half step keeps lamps off the ends: nine lamps stand at 1/18, 3/18 and so on to
        // 17/18.
        const auto place = at((i + .5) / lamps) + QPointF(0, radius * 1.4);
        painter.drawImage(QRectF(place - QPointF(40, 40), QSizeF(80, 80)), glow(QColor(255, 190, 80, 190), 80));
        painter.setBrush(QColor(0xFF140A3C));
        painter.drawRect(QRectF(place - QPointF(3, 11), QSizeF(6, 6)));
        QRadialGradient bulb(place - QPointF(2, 2), radius);
        bulb.setStops({{0, 0xFFFFFFFF}, {.5, 0xFFFFE9A0}, {1, 0xFFFFB52E}});
        painter.setBrush(bulb);
        painter.drawEllipse(place, radius, radius);
    }
}

void drawStarsAbove(QPainter &painter, QSizeF size)
{
    Dice dice(7);
    for (int i = 0; i < int(size.width() / 8); ++i) {
        const QPointF place(dice(0, size.width()), dice(0, size.height() * .6));
        // The product of two throws makes small stars more frequent than large ones, between .5
        // and 2.
        const qreal radius = .5 + dice() * dice(0, 1.5);
        painter.setBrush(QColor::fromRgbF(1, .93f, .82f, float(dice(.18, .78))));
        painter.drawEllipse(place, radius, radius);
    }
}

} // namespace

QImage Night::room(QSizeF size, qreal density)
{
    const qreal width = size.width();
    // Lights move and stretch with the width, but their heights are fixed units from the top.
    auto image = litGradient(size, density, {{0, 0xFF34209A}, {.3, 0xFF3E24A0}, {.7, 0xFF4A259C}, {1, 0xFF2A1670}},
                             {{QColor(192, 75, 214, 107), {width * .16, 340}, {width * .52, 460}},
                              {QColor(91, 107, 255, 87), {width * .8, 90}, {width * .46, 420}},
                              {QColor(255, 127, 160, 66), {width * .93, 660}, {width * .4, 360}}});
    drawOn(image, [&](QPainter &painter) {
        drawPattern(painter, QRectF({}, size), Pattern::Diamonds, QColor(255, 255, 255, 5));
    });
    return image;
}

QImage Night::outdoors(QSizeF size, qreal density)
{
    const qreal horizon = size.height() * .74, middle = size.width() / 2;
    auto image = litGradient(size, density,
                             {{0, 0xFF0D0830}, {.34, 0xFF1F1260}, {.62, 0xFF43208F}, {.8, 0xFF7A2FA6}, {1, 0xFF2B1470}},
                             {{QColor(224, 88, 154, 230), {middle, horizon - 20}, {750, 310}},
                              {QColor(255, 185, 90, 235), {middle, horizon}, {450, 150}},
                              {QColor(201, 138, 255, 150), {middle, 240}, {600, 500}}});
    drawOn(image, [&](QPainter &painter) {
        painter.setPen(Qt::NoPen);
        drawStarsAbove(painter, size);
        // Drawn before the moon, which covers the middle of the beams. They are soft enough to be
        // stretched from 900 pixels.
        painter.drawImage(QRectF(middle - 950, 230 - 950, 1900, 1900),
                          rays({.color = QColor(255, 224, 176), .beams = 20, .opacity = .6}, 900));
        drawMoon(painter, {middle, 208}, 194);
        // From far to near: each row stands lower, larger and darker than the one before and
        // covers its walls.
        for (const auto &row : {HouseRow{horizon, .8, 0xFF8A3BB5, 0xFF5A2599, .16, 11},
                                {horizon + 46, 1.15, 0xFF43208C, 0xFF2A1468, .34, 29},
                                {horizon + 120, 1.7, 0xFF1E1058, 0xFF110938, 0, 53}})
            drawHouses(painter, size, row);
        // The two lines mirror each other, with their ends outside the picture and a gap of 320
        // above the moon.
        drawGarland(painter, {-20, 6}, {middle - 160, -14}, 70, 9);
        drawGarland(painter, {middle + 160, -14}, {size.width() + 20, 6}, 70, 9);
        // Fades in over the lowest 260 units and swallows the feet of the houses.
        QLinearGradient ground(0, size.height() - 260, 0, size.height());
        ground.setStops({{0, QColor(16, 8, 56, 0)}, {.5, QColor(16, 8, 56, 230)}, {1, QColor(12, 6, 48)}});
        painter.setBrush(ground);
        painter.drawRect(QRectF(0, size.height() - 260, size.width(), 260));
    });
    return image;
}

QImage Night::topBar(QSizeF size, qreal density)
{
    return picture(size, density, [&](QPainter &painter) {
        QLinearGradient shade(0, 0, 0, size.height());
        // Ends at opacity 0, so the bar has no visible lower border.
        shade.setStops({{0, QColor(15, 7, 64, 110)}, {.5, QColor(15, 7, 64, 70)}, {1, QColor(15, 7, 64, 0)}});
        painter.fillRect(QRectF({}, size), shade);
    });
}

QImage Night::bottomBar(QSizeF size, qreal density)
{
    auto image = litGradient(size, density, {{0, 0xFF2B1C78}, {1, 0xFF120A3E}}, {});
    drawOn(image, [&](QPainter &painter) {
        QLinearGradient edge(0, 0, size.width(), 0);
        edge.setStops(
            {{0, QColor(142, 120, 240, 50)}, {.5, QColor(196, 184, 250, 180)}, {1, QColor(142, 120, 240, 50)}});
        painter.fillRect(QRectF(0, 0, size.width(), 1.5), edge);
    });
    return image;
}
