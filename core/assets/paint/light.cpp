#include "light.h"

#include <cmath>
#include <numbers>

namespace {

/// Fills a square picture with one colour whose strength follows from the place: x and y run from -1 to 1.
template <class Strength>
QImage lightField(const QColor &color, int pixels, Strength strength)
{
    QImage image(pixels, pixels, QImage::Format_ARGB32_Premultiplied);
    const float r = color.redF(), g = color.greenF(), b = color.blueF(), a = color.alphaF();
    for (int y = 0; y < pixels; ++y) {
        auto *line = reinterpret_cast<QRgb *>(image.scanLine(y));
        const float v = (y + .5f) * 2 / pixels - 1;
        for (int x = 0; x < pixels; ++x) {
            const float u = (x + .5f) * 2 / pixels - 1;
            const float power = 255 * a * std::clamp(strength(u, v), 0.f, 1.f);
            line[x] = qRgba(int(r * power + .5f), int(g * power + .5f), int(b * power + .5f), int(power + .5f));
        }
    }
    return image;
}

float smoothStep(float value)
{
    const float x = std::clamp(value, 0.f, 1.f);
    return x * x * (3 - 2 * x);
}

} // namespace

QImage Paint::glow(const QColor &color, int pixels)
{
    return lightField(color, pixels, [](float x, float y) {
        // The third value rounds off the tip in the middle.
        const float distance = std::hypot(x, y, .06f);
        return distance >= 1 ? 0 : std::pow(1 - distance, 1.55f);
    });
}

QImage Paint::rays(const Rays &rays, int pixels)
{
    constexpr float turn = 2 * std::numbers::pi_v<float>;
    const float floor = float(rays.sharpness);
    return lightField(rays.color, pixels, [&](float x, float y) {
        const float distance = std::hypot(x, y);
        if (distance >= 1)
            return 0.f;
        const float place = (std::atan2(y, x) / turn + 1.035f) * float(rays.beams);
        const float wave = .5f + .5f * std::cos((place - std::floor(place)) * turn);
        const float beam = smoothStep((wave - floor) / (1 - floor));
        const bool second = int(std::floor(place + .5f)) % 2;
        const float strength = beam * (second ? float(rays.weaker) : 1);
        // Near the middle the beams are too thin to draw and melt into one light.
        const float melted = std::lerp(.5f, strength, smoothStep(distance * float(rays.beams) / 1.6f));
        return float(rays.opacity) * melted * std::pow(1 - distance, 1.3f);
    });
}
