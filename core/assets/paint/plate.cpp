/*
 * Paints a stack of rounded layers into an image that is only as wide as it must be. The overhang
 * is measured first, as it sets both the image size and the origin of the plate in it. Shares
 * resolve against the height, which stays the same when the width is cut, so the narrow picture
 * has the same corners as the full one.
 */
#include "plate.h"

#include <QPainter>

#include <cmath>

using namespace Paint;

namespace {

// A side of -2 begins 2 units left of the plate and is 4 wider. Where a height is given, bottom is
// ignored.
QRectF areaOf(const Plate::Layer &layer, QSizeF size)
{
    const qreal side = layer.side.of(size.height()), top = layer.top.of(size.height());
    const qreal height
        = layer.height ? layer.height->of(size.height()) : size.height() - top - layer.bottom.of(size.height());
    return {side, top, size.width() - 2 * side, height};
}

/// Whole pixels, so that the plate itself lies on the grid.
QMarginsF overhangOf(const Plate &plate, QSizeF size, qreal density)
{
    // Starting from the plate itself keeps layers that lie inside it from making the overhang
    // negative.
    QRectF area({}, size);
    for (const auto &layer : plate.layers) {
        const auto layerArea = areaOf(layer, size);
        area |= layerArea.adjusted(-layer.soft, -layer.soft, layer.soft, layer.soft);
    }
    // The .01 absorbs rounding errors: at density 2, 1.5 units stay 3 pixels, while 1.6 become 4.
    const auto whole = [density](qreal units) { return std::ceil(units * density - .01) / density; };
    return {whole(-area.left()), whole(-area.top()), whole(area.right() - size.width()),
            whole(area.bottom() - size.height())};
}

void drawLayer(QPainter &painter, const Plate::Layer &layer, QSizeF size, qreal plateRadius, qreal density)
{
    const auto area = areaOf(layer, size);
    if (area.isEmpty())
        return; // the plate is too small for this layer
    // Subtracting the side keeps corners concentric: radius 12 gives 9 for a layer 3 further in.
    // The return above also keeps the upper bound from falling below 0.
    const qreal radius = qBound(0.0, plateRadius - layer.side.of(size.height()), qMin(area.width(), area.height()) / 2);
    const auto draw = [&](QPainter &target, const QRectF &where, const QBrush &brush) {
        target.setPen(Qt::NoPen);
        target.setBrush(brush);
        target.drawRoundedRect(where, radius, radius);
    };
    if (layer.soft > 0) {
        const auto shape = picture(area.size(), density,
                                   [&](QPainter &target) { draw(target, QRectF({}, area.size()), Qt::white); });
        // A soft layer uses only the colour of its first stop, so its fill must not be empty.
        painter.drawImage(area.topLeft() - QPointF(layer.soft, layer.soft),
                          softShadow(shape, layer.soft, layer.fill.first().second));
        return;
    }
    QLinearGradient fill(area.topLeft(), area.bottomLeft());
    fill.setStops(layer.fill);
    draw(painter, area, fill);
}

} // namespace

PlatePicture Paint::plate(const Plate &plate, QSizeF size, qreal density)
{
    const qreal radius = plate.radiusAt(size.height());
    const auto overhang = overhangOf(plate, size, density);
    qreal soft = 0;
    for (const auto &layer : plate.layers)
        soft = qMax(soft, qMax(layer.soft, layer.side.of(size.height())));

    PlatePicture result{.overhang = overhang};
    // A cap spans overhang, corner and the widest blur or inset, in whole pixels and at least one.
    const qreal cap = qMax(1.0, std::ceil((overhang.left() + radius + soft) * density)) / density;
    QSizeF painted = size;
    // Two caps and one pixel column: at density 1 with overhang 4, radius 12 and soft 6, the cap
    // is 22 and the plate 37, so the image is 45 wide. A plate no wider than that is painted whole
    // and its cap stays 0.
    if (const qreal narrow = 2 * (cap - overhang.left()) + 1 / density; size.width() > narrow) {
        painted.setWidth(narrow);
        result.cap = cap;
    }
    result.image = picture(painted.grownBy(overhang), density, [&](QPainter &painter) {
        painter.translate(overhang.left(), overhang.top());
        for (const auto &layer : plate.layers)
            drawLayer(painter, layer, painted, radius, density);
    });
    return result;
}
