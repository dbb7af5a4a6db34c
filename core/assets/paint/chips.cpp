#include "chips.h"

#include <QPainter>
#include <QPainterPath>

#include <cmath>
#include <numbers>

using namespace Paint;

namespace {

constexpr int stripeCount = 8;
constexpr qreal degree = std::numbers::pi / 180;

QLinearGradient slope(QPointF from, QPointF to, const QGradientStops &stops)
{
    QLinearGradient gradient(from, to);
    gradient.setStops(stops);
    return gradient;
}

/// Around 0, 0 with the given radii, inner and outer, between two angles in degrees.
QPainterPath ringPart(qreal inner, qreal outer, qreal from, qreal span)
{
    QPainterPath path;
    path.arcMoveTo(QRectF(-outer, -outer, 2 * outer, 2 * outer), from);
    path.arcTo(QRectF(-outer, -outer, 2 * outer, 2 * outer), from, span);
    path.arcTo(QRectF(-inner, -inner, 2 * inner, 2 * inner), from + span, -span);
    path.closeSubpath();
    return path;
}

QPainterPath stampShape(Chip::Stamp stamp, qreal radius)
{
    const int points = stamp == Chip::Stamp::Star ? 5 : 12;
    const qreal inner = stamp == Chip::Stamp::Star ? .5 : .74;
    QPolygonF polygon;
    for (int i = 0; i < 2 * points; ++i) {
        const qreal angle = (-90 + i * 180.0 / points) * degree;
        polygon << QPointF(std::cos(angle), std::sin(angle)) * radius * (i % 2 ? inner : 1);
    }
    QPainterPath path;
    path.addPolygon(polygon);
    path.closeSubpath();
    return path;
}

/// The top of a chip around 0, 0, without its thickness.
void drawTop(QPainter &painter, const Chip &chip, qreal radius, qreal turn)
{
    const auto disc = [&](qreal share, const QBrush &brush, qreal down = 0) {
        painter.setBrush(brush);
        painter.drawEllipse(QPointF(0, down * radius), radius * share, radius * share);
    };
    const QPointF corner(radius * .7, radius * .7);
    disc(1, slope(-corner, corner, {{0, chip.light.lighter(125)}, {1, mixed(chip.light, chip.dark, .6)}}));
    painter.setBrush(slope(-corner, corner, {{0, chip.stripes}, {1, chip.stripes.darker(112)}}));
    for (int i = 0; i < stripeCount; ++i)
        painter.drawPath(ringPart(radius * .75, radius, turn + i * 360.0 / stripeCount, 20));
    disc(.73, chip.dark.darker(125), .02);
    disc(.66, slope(-corner * .9, corner * .9, {{0, 0xFFFFF3B8}, {.48, 0xFFFFC43A}, {1, 0xFFD0740C}}));
    disc(.575, slope(-corner * .8, corner * .8, {{0, 0xFFE8960F}, {1, 0xFFFFE08A}}));
    disc(.54, slope(-corner * .8, corner * .8, {{0, 0xFFFFDD70}, {.5, 0xFFFFBC30}, {1, 0xFFEE9514}}));
}

void drawStamp(QPainter &painter, const Chip &chip, qreal radius)
{
    const auto shape = stampShape(chip.stamp, radius * (chip.stamp == Chip::Stamp::Star ? .43 : .4));
    const auto draw = [&](const QColor &color, qreal down) {
        painter.setPen(QPen(color, radius * .05, Qt::SolidLine, Qt::RoundCap, Qt::RoundJoin));
        painter.setBrush(color);
        painter.drawPath(shape.translated(0, down * radius));
    };
    draw(QColor(0xFFB95A06), .035);
    draw(QColor(0xFFFFF6CF), -.015);
    painter.setPen(Qt::NoPen);
    if (chip.stamp == Chip::Stamp::Sun) {
        painter.setBrush(QColor(0xFFF09A1C));
        painter.drawEllipse(QPointF(0, -.015 * radius), radius * .22, radius * .22);
    }
}

} // namespace

void Paint::drawChip(QPainter &painter, const QRectF &area, const Chip &chip)
{
    const qreal radius = qMin(area.width(), area.height()) / 2 * .94;
    painter.save();
    painter.translate(area.center().x(), area.center().y() - radius * .035);
    painter.setPen(Qt::NoPen);
    painter.setBrush(chip.dark.darker(190));
    painter.drawEllipse(QPointF(0, radius * .075), radius, radius);
    drawTop(painter, chip, radius, 12);
    drawStamp(painter, chip, radius);
    const qreal shine = radius * .93;
    painter.setBrush(Qt::NoBrush);
    painter.setPen(QPen(QColor(255, 255, 255, 140), radius * .055, Qt::SolidLine, Qt::RoundCap));
    painter.drawArc(QRectF(-shine, -shine, 2 * shine, 2 * shine), 100 * 16, 65 * 16);
    painter.restore();
}

namespace {

constexpr qreal tilt = .5; // how flat a lying chip looks
constexpr qreal thickness = .25; // shares of its radius

/// A part of the front side of a lying chip, between two angles in degrees: 0 is right, 90 in front.
QPolygonF sidePart(qreal radius, qreal from, qreal to)
{
    constexpr int steps = 12;
    QPolygonF part;
    const auto point = [&](int step, qreal down) {
        const qreal angle = (from + (to - from) * step / steps) * degree;
        return QPointF(std::cos(angle) * radius, std::sin(angle) * radius * tilt + down);
    };
    for (int i = 0; i <= steps; ++i)
        part << point(i, 0);
    for (int i = steps; i >= 0; --i)
        part << point(i, radius * thickness);
    return part;
}

void drawSide(QPainter &painter, const Chip &chip, qreal radius, qreal turn)
{
    painter.setBrush(slope({-radius, 0}, {radius, 0},
                           {{0, mixed(chip.light, chip.dark, .35)},
                            {.28, chip.light.lighter(118)},
                            {.6, mixed(chip.light, chip.dark, .2)},
                            {1, chip.dark}}));
    painter.drawPolygon(sidePart(radius, 0, 180));
    for (int i = -1; i < 5; ++i) {
        const qreal from = qMax(0.0, i * 45 + turn), to = qMin(180.0, i * 45 + turn + 20);
        if (from >= to)
            continue;
        // Darkest at the right, where the light doesn't reach.
        const qreal side = std::cos((from + to) / 2 * degree);
        painter.setBrush(mixed(chip.stripes, chip.dark, .06 + .3 * qMax(0.0, side) + .12 * std::abs(side)));
        painter.drawPolygon(sidePart(radius, from, to));
    }
    painter.setBrush(Qt::NoBrush);
    painter.setPen(QPen(faded(chip.dark.darker(260), .5), radius * .028));
    painter.drawArc(QRectF(-radius, (thickness - tilt) * radius, 2 * radius, 2 * tilt * radius), 180 * 16, 180 * 16);
    painter.setPen(Qt::NoPen);
}

void drawStack(QPainter &painter, const Stack &stack, qreal radius)
{
    Dice dice(quint32(qRound64(stack.position.x() * 31 + stack.position.y() * 7)));
    for (int i = 0; i < stack.count; ++i) {
        const qreal turn = dice(0, 45);
        painter.save();
        painter.translate(stack.position + QPointF(dice(-.045, .045), -(i + 1) * thickness) * radius);
        drawSide(painter, stack.chip, radius, turn);
        if (i == stack.count - 1) {
            painter.scale(1, tilt);
            drawTop(painter, stack.chip, radius, turn);
            drawStamp(painter, stack.chip, radius);
        }
        painter.restore();
    }
}

} // namespace

void Paint::drawStacks(QPainter &painter, const QList<Stack> &stacks, qreal radius, const QColor &shadow)
{
    painter.save();
    painter.setPen(Qt::NoPen);
    for (const auto &stack : stacks) {
        painter.save();
        painter.translate(stack.position + QPointF(.18, .1) * radius);
        painter.scale(1, tilt);
        QRadialGradient ground({0, 0}, radius * 1.4);
        ground.setStops({{0, shadow}, {.6, faded(shadow, .75)}, {1, faded(shadow, 0)}});
        painter.setBrush(ground);
        painter.drawEllipse(QPointF(0, 0), radius * 1.4, radius * 1.4);
        painter.restore();
        drawStack(painter, stack, radius);
    }
    painter.restore();
}
