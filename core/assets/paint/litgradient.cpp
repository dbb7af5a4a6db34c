/*
 * Paints an opaque picture from a vertical gradient with elliptical lights over it. A row takes
 * its base tone from the stops, then each pixel mixes in the lights that reach it, in the order of
 * the list, and gets some noise before it is cut to whole numbers. Lights are placed in units, so
 * pixels are divided by the density to compare them.
 */
#include "scenery.h"

#include <cmath>

namespace {

struct Tone {
    float r, g, b;
};

Tone toneOf(const QColor &color)
{
    return {color.redF() * 255, color.greenF() * 255, color.blueF() * 255};
}

// Needs at least two stops, in rising order. Between stops at .3 and .7, the place .5 mixes both
// colours in halves; places outside the stops take the nearest colour.
Tone toneAt(const QGradientStops &stops, float place)
{
    size_t next = 1;
    while (next + 1 < size_t(stops.size()) && stops[qsizetype(next)].first < place)
        ++next;
    const auto &[fromPlace, from] = stops[qsizetype(next) - 1];
    const auto &[toPlace, to] = stops[qsizetype(next)];
    const float share = std::clamp((place - float(fromPlace)) / float(toPlace - fromPlace), 0.f, 1.f);
    const auto a = toneOf(from), b = toneOf(to);
    return {std::lerp(a.r, b.r, share), std::lerp(a.g, b.g, share), std::lerp(a.b, b.b, share)};
}

/// Spreads rounding errors evenly, so that slow gradients show no bands.
float grain(int x, int y)
{
    const float value = 52.9829189f * std::fmod(.06711056f * float(x) + .00583715f * float(y), 1.f);
    return value - std::floor(value);
}

} // namespace

QImage Paint::litGradient(QSizeF size, qreal density, const QGradientStops &stops, const QList<Light> &lights)
{
    QImage image((size * density).toSize().expandedTo({1, 1}), QImage::Format_RGB32);
    for (int y = 0; y < image.height(); ++y) {
        auto *line = reinterpret_cast<QRgb *>(image.scanLine(y));
        const auto base = toneAt(stops, (y + .5f) / float(image.height()));
        for (int x = 0; x < image.width(); ++x) {
            Tone tone = base;
            for (const auto &light : lights) {
                const float u = float((x / density - light.middle.x()) / light.radius.width());
                const float v = float((y / density - light.middle.y()) / light.radius.height());
                const float distance = u * u + v * v;
                if (distance >= 1)
                    continue;
                // Halfway to its rim a light has about a third of its opacity left.
                const float strength = light.color.alphaF() * std::pow(1 - std::sqrt(distance), 1.55f);
                const auto color = toneOf(light.color);
                tone = {std::lerp(tone.r, color.r, strength), std::lerp(tone.g, color.g, strength),
                        std::lerp(tone.b, color.b, strength)};
            }
            // int() cuts off, so the noise decides the rounding: 100.3 becomes 101 in about three
            // of ten pixels.
            const float noise = grain(x, y);
            line[x] = qRgb(int(tone.r + noise), int(tone.g + noise), int(tone.b + noise));
        }
    }
    image.setDevicePixelRatio(density);
    return image;
}
