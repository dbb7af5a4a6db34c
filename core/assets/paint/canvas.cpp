#include "canvas.h"

#include <QPainter>

#include <cmath>

QImage Paint::picture(QSizeF units, qreal density, const std::function<void(QPainter &)> &draw)
{
    const QSize pixels(qMax(1, qCeil(units.width() * density)), qMax(1, qCeil(units.height() * density)));
    QImage image(pixels, QImage::Format_ARGB32_Premultiplied);
    image.fill(Qt::transparent);
    image.setDevicePixelRatio(density);
    drawOn(image, draw);
    return image;
}

void Paint::drawOn(QImage &image, const std::function<void(QPainter &)> &draw)
{
    // A painter knows only densities above 1.
    const qreal density = image.devicePixelRatio();
    image.setDevicePixelRatio(1);
    {
        QPainter painter(&image);
        painter.setRenderHints(QPainter::Antialiasing | QPainter::SmoothPixmapTransform);
        painter.scale(density, density);
        draw(painter);
    }
    image.setDevicePixelRatio(density);
}

QImage Paint::silhouette(const QImage &picture, const QColor &color)
{
    QImage shape = picture.convertToFormat(QImage::Format_ARGB32_Premultiplied);
    shape.setDevicePixelRatio(1);
    {
        QPainter painter(&shape);
        painter.setCompositionMode(QPainter::CompositionMode_SourceIn);
        painter.fillRect(shape.rect(), color);
    }
    shape.setDevicePixelRatio(picture.devicePixelRatio());
    return shape;
}

namespace {

/// Each pixel, with its alpha multiplied in, through a function.
template <class Change>
QImage repainted(const QImage &picture, Change change)
{
    QImage image = picture.convertToFormat(QImage::Format_ARGB32_Premultiplied);
    for (int y = 0; y < image.height(); ++y) {
        auto *line = reinterpret_cast<QRgb *>(image.scanLine(y));
        std::transform(line, line + image.width(), line, change);
    }
    return image;
}

} // namespace

QImage Paint::tinted(const QImage &picture, const QColor &color)
{
    const auto [red, green, blue] = std::array{color.red(), color.green(), color.blue()};
    return repainted(picture, [=](QRgb pixel) {
        return qRgba(qRed(pixel) * red / 255, qGreen(pixel) * green / 255, qBlue(pixel) * blue / 255, qAlpha(pixel));
    });
}

QImage Paint::grey(const QImage &picture)
{
    return repainted(picture, [](QRgb pixel) {
        const int grey = qGray(pixel);
        return qRgba(grey, grey, grey, qAlpha(pixel));
    });
}

namespace {

/// One pass of a moving average over a line of bytes that lie a step apart.
void averageLine(const uchar *from, uchar *to, int count, qsizetype step, int radius)
{
    const int span = 2 * radius + 1;
    int sum = 0;
    for (int i = 0; i < qMin(radius, count); ++i)
        sum += from[i * step];
    for (int i = 0; i < count; ++i) {
        if (i + radius < count)
            sum += from[(i + radius) * step];
        to[i * step] = uchar((sum + span / 2) / span);
        if (i - radius >= 0)
            sum -= from[(i - radius) * step];
    }
}

/// Three moving averages come close to a bell curve.
void blurAlpha(QImage &alpha, int radius)
{
    QImage other(alpha.size(), alpha.format());
    const auto stride = alpha.bytesPerLine();
    for (int pass = 0; pass < 3; ++pass) {
        for (int y = 0; y < alpha.height(); ++y)
            averageLine(alpha.constScanLine(y), other.scanLine(y), alpha.width(), 1, radius);
        for (int x = 0; x < alpha.width(); ++x)
            averageLine(other.constBits() + x, alpha.bits() + x, alpha.height(), stride, radius);
    }
}

} // namespace

QImage Paint::softShadow(const QImage &picture, qreal softness, const QColor &color)
{
    const qreal density = picture.devicePixelRatio();
    const int margin = qMax(1, qRound(softness * density));
    QImage alpha(picture.width() + 2 * margin, picture.height() + 2 * margin, QImage::Format_Alpha8);
    alpha.fill(0);
    const QImage shape = picture.convertToFormat(QImage::Format_Alpha8);
    for (int y = 0; y < shape.height(); ++y)
        memcpy(alpha.scanLine(y + margin) + margin, shape.constScanLine(y), shape.width());
    blurAlpha(alpha, qMax(1, margin / 3));

    QImage shadow(alpha.size(), QImage::Format_ARGB32_Premultiplied);
    std::array<QRgb, 256> tones;
    for (int i = 0; i < 256; ++i)
        tones[i] = qPremultiply(faded(color, i / 255.0).rgba());
    for (int y = 0; y < alpha.height(); ++y) {
        const uchar *from = alpha.constScanLine(y);
        auto *to = reinterpret_cast<QRgb *>(shadow.scanLine(y));
        for (int x = 0; x < alpha.width(); ++x)
            to[x] = tones[from[x]];
    }
    shadow.setDevicePixelRatio(density);
    return shadow;
}

QColor Paint::mixed(const QColor &from, const QColor &to, qreal share)
{
    const auto between = [share](float a, float b) { return a + (b - a) * float(share); };
    return QColor::fromRgbF(between(from.redF(), to.redF()), between(from.greenF(), to.greenF()),
                            between(from.blueF(), to.blueF()), between(from.alphaF(), to.alphaF()));
}

QColor Paint::faded(const QColor &color, qreal opacity)
{
    QColor result = color;
    result.setAlphaF(float(qBound(0.0, color.alphaF() * opacity, 1.0)));
    return result;
}
