/*
 * Fills a rectangle with one of ten faint textures, looked up by name or by enum value.
 * drawPattern moves the painter to the corner of the area, bundles it with size, colour and dice
 * into a Texture, and calls the draw function that the table holds for the pattern. Those
 * functions work in coordinates from 0, 0 and may paint past the edges, since the clip cuts off
 * the rest. They leave pen, brush or rotation changed, which the final restore undoes.
 */
#include "pattern.h"

#include <QPainter>
#include <QPainterPath>

#include <cmath>
#include <numbers>

using namespace Qt::StringLiterals;
using namespace Paint;

namespace {

constexpr qreal pi = std::numbers::pi;

/// The tools of one pattern: the area begins at 0, 0.
struct Texture {
    QPainter &painter;
    qreal width;
    qreal height;
    QColor color;
    Dice dice;

    QColor tone(qreal strength) const { return faded(color, strength); }
    void disc(qreal x, qreal y, qreal radius, qreal strength)
    {
        painter.setBrush(tone(strength));
        painter.drawEllipse(QPointF(x, y), radius, radius);
    }
    void shape(const QPolygonF &points, qreal strength)
    {
        painter.setBrush(tone(strength));
        painter.drawPolygon(points);
    }
    // Switches from filled shapes to outlines. The filling helpers rely on the absent pen that
    // drawPattern sets, so a pattern that calls this draws lines from then on.
    void line(qreal strength, qreal thickness)
    {
        painter.setPen(QPen(tone(strength), thickness));
        painter.setBrush(Qt::NoBrush);
    }
};

void drawBeams(Texture &texture)
{
    // The farthest corner is at most about .77 of the longer side from the middle, so beams of 1.1
    // end outside the area.
    const qreal reach = qMax(texture.width, texture.height) * 1.1;
    const QPointF middle(texture.width * .5, texture.height * .42);
    QRadialGradient light(middle, reach * .8);
    light.setColorAt(0, texture.tone(2.2));
    light.setColorAt(1, texture.tone(.3));
    texture.painter.setBrush(light);
    for (int i = 0; i < 12; ++i) {
        // Beams start every 30 degrees (.52 radians) and are .26 wide, so beam and gap are about
        // equal.
        const qreal from = i * pi / 6 + .12;
        const auto end = [&](qreal angle) { return middle + QPointF(std::cos(angle), std::sin(angle)) * reach; };
        texture.painter.drawPolygon(QPolygonF{middle, end(from), end(from + .26)});
    }
}

void drawStars(Texture &texture)
{
    for (int i = 0; i < 46; ++i) {
        const qreal x = texture.dice(0, texture.width), y = texture.dice(0, texture.height * .8);
        texture.disc(x, y, texture.dice(.5, 2.1), texture.dice(1, 5));
    }
}

void drawScales(Texture &texture)
{
    const qreal size = texture.width / 7;
    texture.line(1.3, 1.6);
    for (int row = 0; row * size * .5 < texture.height + size; ++row) {
        // Starting one scale left of the area leaves no gap there when odd rows move right by half
        // a scale.
        for (int i = -1; i < 8; ++i) {
            const QRectF scale(i * size + (row % 2 ? size / 2 : 0), row * size * .5 - size / 2, size, size);
            // Qt counts sixteenths of a degree anticlockwise from three o'clock, so this is the
            // lower half of the circle.
            texture.painter.drawArc(scale, 180 * 16, 180 * 16);
        }
    }
}

void drawDots(Texture &texture)
{
    const qreal size = texture.width / 9;
    // Dots lose 3 percent of their first radius per row: at a width of 90 it is 2 in row 0 and 1.4
    // in row 10. From row 34 on the factor is negative, hence the bound at 0.
    for (int row = 0; row * size * .86 < texture.height + size; ++row) {
        for (int i = -1; i < 10; ++i)
            texture.disc(i * size + (row % 2 ? size / 2 : 0), row * size * .86, qMax(0.0, size * .2 * (1 - row * .03)),
                         1.2);
    }
}

void drawBubbles(Texture &texture)
{
    for (int i = 0; i < 20; ++i) {
        const qreal radius = 2 + texture.dice() * texture.dice(0, 15);
        const qreal x = texture.dice(0, texture.width), y = texture.dice(0, texture.height);
        texture.disc(x, y, radius, .7);
        // The glint sits up and to the left: for a radius of 10 it is 3.5 away on both axes and
        // 2.4 in radius.
        texture.disc(x - radius * .35, y - radius * .35, radius * .24, 2.4);
    }
}

void drawPeaks(Texture &texture)
{
    for (int range = 0; range < 2; ++range) {
        const qreal valley = texture.height * (.72 + range * .08);
        QPolygonF peaks{{-10, texture.height}, {-10, valley}};
        // Steps by random shares of the width until past the right edge, so the width must be
        // above 0 for the loop to end. The second range is lower and stronger, and covers the foot
        // of the first.
        for (qreal x = -10; x < texture.width + 30;) {
            const qreal span = texture.width * texture.dice(.2, .42);
            peaks << QPointF(x + span / 2, texture.height * (.28 + range * .16 + texture.dice(0, .12)));
            x += span;
            peaks << QPointF(x, valley);
        }
        peaks << QPointF(peaks.last().x(), texture.height);
        texture.shape(peaks, 1.1 + range * .7);
    }
}

void drawHills(Texture &texture)
{
    for (int hill = 0; hill < 3; ++hill) {
        const qreal top = texture.height * (.42 + hill * .13);
        QPolygonF outline{{0, texture.height}};
        for (int i = 0; i <= 40; ++i) {
            // The two waves together stay within .11 of the height, and the hill number shifts
            // their phase so that the three outlines differ.
            const qreal wave = std::sin(i * .25 + hill * 2.2) * .06 + std::cos(i * .115 + hill) * .05;
            outline << QPointF(i * texture.width / 40, top + wave * texture.height);
        }
        outline << QPointF(texture.width, texture.height);
        texture.shape(outline, 1.6 - hill * .3);
    }
}

void drawStripes(Texture &texture)
{
    // Turns about the corner of the area, which is why the bars begin far to the left and above
    // it.
    texture.painter.rotate(-28.6);
    texture.painter.setBrush(texture.tone(1));
    for (int i = -8; i < 16; ++i)
        texture.painter.drawRect(
            QRectF(i * texture.width / 6, -texture.height, texture.width / 12, texture.height * 3));
}

void drawDiamonds(Texture &texture)
{
    const qreal size = texture.width / 6;
    for (int row = -1; row * size * .7 < texture.height + size; ++row) {
        for (int i = -1; i < 7; ++i) {
            // In row -1 the remainder is -1, which still counts as true, so that row is shifted
            // like the other odd ones.
            const QPointF middle(i * size + (row % 2 ? size / 2 : 0), row * size * .7);
            texture.shape({middle - QPointF(0, size * .33), middle + QPointF(size * .25, 0),
                           middle + QPointF(0, size * .33), middle - QPointF(size * .25, 0)},
                          row % 2 ? .6 : 1);
        }
    }
}

void drawGrid(Texture &texture)
{
    texture.line(2.2, 1.2);
    const qreal horizon = texture.height * .55;
    for (int i = -8; i <= 8; ++i) {
        texture.painter.drawLine(QPointF(texture.width * (.5 + i * .04), horizon),
                                 QPointF(texture.width * (.5 + i * .34), texture.height));
    }
    for (int i = 0; i < 7; ++i) {
        const qreal y = horizon + std::pow(i / 6.0, 2) * (texture.height - horizon);
        texture.painter.drawLine(QPointF(0, y), QPointF(texture.width, y));
    }
}

struct PatternEntry {
    QLatin1StringView name;
    void (*draw)(Texture &);
};

// The order must be that of the enum, because patternNamed turns an index into a Pattern and
// drawPattern does the reverse. A missing entry would still compile and leave a null function at
// the end.
constexpr PatternEntry patterns[patternCount] = {
    {"rays"_L1, drawBeams},        {"stars"_L1, drawStars}, {"scales"_L1, drawScales}, {"dots"_L1, drawDots},
    {"bubbles"_L1, drawBubbles},   {"peaks"_L1, drawPeaks}, {"hills"_L1, drawHills},   {"stripes"_L1, drawStripes},
    {"diamonds"_L1, drawDiamonds}, {"grid"_L1, drawGrid},
};

} // namespace

// Compares exactly, capitals included; an unknown name gives an empty optional.
std::optional<Pattern> Paint::patternNamed(const QString &name)
{
    for (int i = 0; i < patternCount; ++i) {
        if (patterns[i].name == name)
            return Pattern(i);
    }
    return {};
}

void Paint::drawPattern(QPainter &painter, const QRectF &area, Pattern pattern, const QColor &color)
{
    painter.save();
    // Clips before the move, as the area is in the caller's coordinates, and intersects so that a
    // clip of the caller stays in force.
    painter.setClipRect(area, Qt::IntersectClip);
    painter.translate(area.topLeft());
    painter.setPen(Qt::NoPen);
    // The number for the dice depends on the pattern alone, such as 38 for Stars, and not on area
    // or colour.
    Texture texture{painter, area.width(), area.height(), color, Dice(31 + quint32(pattern) * 7)};
    patterns[int(pattern)].draw(texture);
    painter.restore();
}
