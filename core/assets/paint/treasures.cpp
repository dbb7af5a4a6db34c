/*
 * Draws a treasure chest, open or shut, and a shield with a shiny face. An Easel first maps a
 * square of 100 by 100 onto the middle of the area, so the numbers below are in that square.
 * Shapes are stacked from below: a dark copy set lower as the edge, the metal, then a smaller
 * inner shape that leaves the metal as a rim. The painter's state returns to the caller's when the
 * Easel goes out of scope.
 */
#include "treasures.h"

#include "chips.h"

#include <QPainter>
#include <QPainterPath>

#include <cmath>
#include <numbers>

using namespace Paint;

namespace {

/// Draws in a square of 100 by 100, whatever the area.
class Easel
{
public:
    // Fits the largest centred square: an area of 200 by 120 gets a scale of 1.2 and 40 free units
    // left and right. The painter is only borrowed and must outlive the Easel.
    Easel(QPainter &painter, const QRectF &area) : m_painter(painter)
    {
        const qreal side = qMin(area.width(), area.height());
        m_painter.save();
        m_painter.translate(area.center() - QPointF(side, side) / 2);
        m_painter.scale(side / 100, side / 100);
        m_painter.setPen(Qt::NoPen);
    }
    ~Easel() { m_painter.restore(); }
    Q_DISABLE_COPY(Easel)

    /// From top to bottom of the shape, or between the given heights.
    void fill(const QPainterPath &shape, const QGradientStops &stops)
    {
        const auto bounds = shape.boundingRect();
        QLinearGradient gradient(0, bounds.top(), 0, bounds.bottom());
        gradient.setStops(stops);
        m_painter.fillPath(shape, gradient);
    }
    void fill(const QPainterPath &shape, const QColor &color) { m_painter.fillPath(shape, color); }
    // Replaces the clip in force instead of narrowing it, so drawLid can go from the inner shape
    // to the outer one directly.
    void clip(const QPainterPath &shape) { m_painter.setClipPath(shape); }
    void unclip() { m_painter.setClipping(false); }

private:
    QPainter &m_painter;
};

QPainterPath box(qreal x, qreal y, qreal width, qreal height, qreal radius = 0)
{
    QPainterPath path;
    path.addRoundedRect(x, y, width, height, radius, radius);
    return path;
}

QPainterPath disc(qreal x, qreal y, qreal radius)
{
    QPainterPath path;
    path.addEllipse(QPointF(x, y), radius, radius);
    return path;
}

constexpr qreal bandWidth = 13;
// Left edges of the two bands, mirrored about 50: the first leaves 20 units at the left, the
// second ends at 80. Lid and body share them so that the bands line up.
constexpr std::array bandPlaces = {20.0, 67.0};
constexpr QColor shade(20, 0, 60, 60);

// The inset moves the sides and the top but not the bottom at 52, which the rim of the body
// covers.
QPainterPath lidShape(qreal inset)
{
    QPainterPath path(QPointF(8 + inset, 52));
    path.lineTo(8 + inset, 34 + inset);
    path.cubicTo(9 + inset, 17 + inset, 20 + inset, 14 + inset, 34, 14 + inset);
    path.lineTo(66, 14 + inset);
    path.cubicTo(80 - inset, 14 + inset, 91 - inset, 17 + inset, 92 - inset, 34 + inset);
    path.lineTo(92 - inset, 52);
    path.closeSubpath();
    return path;
}

void drawLid(Easel &easel, const Chest &chest)
{
    easel.fill(lidShape(0), chest.bands);
    easel.fill(lidShape(3.6), chest.wood);
    easel.clip(lidShape(3.6));
    easel.fill(box(10, 20, 80, 6, 3), QColor(255, 255, 255, 64));
    easel.fill(box(0, 35, 100, 1.6), shade);
    // Widens the clip from the wood to the whole lid, since the bands run over the metal rim too.
    easel.clip(lidShape(0));
    for (const qreal x : bandPlaces) {
        easel.fill(box(x, 14, bandWidth, 40), chest.bands);
        easel.fill(box(x, 18.5, bandWidth, 2.6), QColor(255, 255, 255, 120));
    }
    easel.unclip();
}

/// The lid stands up behind, and light comes out.
void drawOpenLid(Easel &easel, QPainter &painter, const Chest &chest)
{
    easel.fill(box(8, 6, 84, 38, 12), chest.bands);
    easel.fill(box(12, 10, 76, 36, 8), chest.wood.last().second.darker(140));
    for (const qreal x : bandPlaces)
        easel.fill(box(x, 8, bandWidth, 34), chest.bands.last().second);
    QRadialGradient light(50, 48, 44);
    light.setStops({{0, 0xFFFFF6C9}, {.45, QColor(255, 214, 90, 210)}, {1, QColor(255, 183, 38, 0)}});
    painter.setBrush(light);
    painter.drawEllipse(QPointF(50, 48), 44, 30);
    // Nine chips in a shallow arc: the outer ones at about 45, the middle one 7 higher, each moved
    // by up to 1. Flattened to .62 they look tilted.
    Dice dice(3);
    for (int i = 0; i < 9; ++i) {
        const qreal x = 16 + i * 8.4;
        painter.save();
        painter.translate(x, 45 - 7 * std::sin(i * std::numbers::pi / 8) + dice(-1, 1));
        painter.scale(1, .62);
        // drawChip needs the painter itself, which still carries the scale of the Easel, so these
        // sizes are in the square of 100 as well.
        drawChip(painter, {-8, -8, 16, 16}, {});
        painter.restore();
    }
}

void drawBody(Easel &easel, const Chest &chest)
{
    constexpr qreal top = 50, height = 43;
    easel.fill(box(5, top + 3, 90, height, 7), chest.dark);
    easel.fill(box(5, top, 90, height, 7), chest.bands);
    easel.fill(box(9, top + 4, 82, height - 8, 4), chest.wood);
    easel.fill(box(9, top + 4, 82, 5), shade);
    easel.fill(box(9, 73, 82, 1.6), shade);
    for (const qreal x : bandPlaces) {
        easel.fill(box(x, top + 2, bandWidth, height - 4), chest.bands);
        easel.fill(disc(x + bandWidth / 2, 83, 2.1), faded(chest.dark, .7));
    }
    // The rim spans 47 to 55.5 and is wider than the body, so it hides the seam where the lid
    // ends.
    easel.fill(box(3, top - 3, 94, 8.5, 3), chest.bands);
    easel.fill(box(5, top + 5.5, 90, 1.8), faded(chest.dark, .45));

    easel.fill(box(39.5, 45, 21, 25, 6), chest.dark);
    easel.fill(box(39.5, 43, 21, 25, 6), chest.bands);
    const QColor hole = chest.dark.darker(190);
    easel.fill(disc(50, 53, 3.3), hole);
    // The slot is centred on 50 under the round hole and starts at its middle, so the two join
    // into one keyhole.
    easel.fill(box(48.2, 53, 3.6, 8.5, 1), hole);
}

// Runs clockwise from the middle of the top edge, with the right side mirrored from the left. The
// foot moves faster than the inset because it is pointed: 5.5 lifts it by about 6.9, while the top
// sinks by about 5.
QPainterPath shieldShape(qreal inset)
{
    const qreal left = 4 + inset, right = 100 - left, top = 12 + inset * .9, foot = 96 - inset * 1.25;
    QPainterPath path(QPointF(50, top - 6));
    path.cubicTo(62, top + 3, 80, top + 3.5, right - 3, top);
    path.cubicTo(right + 1.5, top + 30, right, top + 54, 50, foot);
    path.cubicTo(left, top + 54, left - 1.5, top + 30, left + 3, top);
    path.cubicTo(20, top + 3.5, 38, top + 3, 50, top - 6);
    return path;
}

} // namespace

void Paint::drawChest(QPainter &painter, const QRectF &area, const Chest &chest)
{
    Easel easel(painter, area);
    if (chest.open)
        drawOpenLid(easel, painter, chest);
    else
        drawLid(easel, chest);
    // Comes last in both cases, to cover the lower edge of the lid and the feet of the outer
    // chips.
    drawBody(easel, chest);
}

void Paint::drawShield(QPainter &painter, const QRectF &area, const Shield &shield)
{
    Easel easel(painter, area);
    easel.fill(shieldShape(0).translated(0, 3), shield.dark);
    easel.fill(shieldShape(0), shield.rim);
    easel.fill(shieldShape(5.5), shield.dark.darker(115));
    // The face starts 1.5 further in than the dark shape before it, which stays visible as a line
    // inside the rim. The clip also trims beams and shine.
    easel.clip(shieldShape(7));
    easel.fill(shieldShape(7), shield.face);
    for (int i = 0; i < 8; ++i) {
        // Beams start every 45 degrees and are .39 radians wide, about 22 degrees, so they fill
        // half the circle. At a length of 90 they end outside the shield.
        const qreal angle = (i * 45 + 6) * std::numbers::pi / 180;
        const auto end = [](qreal angle) { return QPointF(50 + 90 * std::cos(angle), 50 + 90 * std::sin(angle)); };
        QPainterPath beam(QPointF(50, 50));
        beam.lineTo(end(angle));
        beam.lineTo(end(angle + .39));
        easel.fill(beam, QColor(255, 225, 190, 30));
    }
    QPainterPath shine(QPointF(0, 0));
    shine.lineTo(100, 0);
    shine.lineTo(100, 32);
    // The control point at 48 pulls the lower edge of the shine down to 40 in the middle, from 32
    // at the sides.
    shine.quadTo(50, 48, 0, 32);
    easel.fill(shine, QColor(255, 255, 255, 36));
    easel.unclip();
}
