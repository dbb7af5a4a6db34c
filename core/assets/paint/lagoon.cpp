#include "lagoon.h"

#include <QtMath>

#include <array>
#include <cmath>
#include <optional>
#include <vector>

namespace {

using Paint::Lagoon::Ground;

struct Triple {
    double a, b, c;
};

double linear(double share)
{
    return share <= .04045 ? share / 12.92 : std::pow((share + .055) / 1.055, 2.4);
}

double encoded(double light)
{
    const double share = qBound(0., light, 1.);
    return share <= .0031308 ? 12.92 * share : 1.055 * std::pow(share, 1 / 2.4) - .055;
}

/// Lightness and two axes of colour, as the eye tells them apart (OKLab).
Triple toLab(const Triple &rgb)
{
    const double r = linear(rgb.a), g = linear(rgb.b), b = linear(rgb.c);
    const double l = std::cbrt(.4122214708 * r + .5363325363 * g + .0514459929 * b);
    const double m = std::cbrt(.2119034982 * r + .6806995451 * g + .1073969566 * b);
    const double s = std::cbrt(.0883024619 * r + .2817188376 * g + .6299787005 * b);
    return {.2104542553 * l + .793617785 * m - .0040720468 * s, 1.9779984951 * l - 2.428592205 * m + .4505937099 * s,
            .0259040371 * l + .7827717662 * m - .808675766 * s};
}

Triple toRgb(const Triple &lab)
{
    const double l = std::pow(lab.a + .3963377774 * lab.b + .2158037573 * lab.c, 3);
    const double m = std::pow(lab.a - .1055613458 * lab.b - .0638541728 * lab.c, 3);
    const double s = std::pow(lab.a - .0894841775 * lab.b - 1.291485548 * lab.c, 3);
    return {encoded(4.0767416621 * l - 3.3077115913 * m + .2309699292 * s),
            encoded(-1.2684380046 * l + 2.6097574011 * m - .3413193965 * s),
            encoded(-.0041960863 * l - .7034186147 * m + 1.707614701 * s)};
}

double brightness(const Triple &rgb)
{
    return .2126 * linear(rgb.a) + .7152 * linear(rgb.b) + .0722 * linear(rgb.c);
}

/// From 0 to 1 between two hues, smoothly.
double rising(double from, double to, double hue)
{
    const double share = qBound(0., (hue - from) / (to - from), 1.);
    return share * share * (3 - 2 * share);
}

Triple turnedExactly(const Triple &rgb, Ground ground)
{
    const bool room = ground == Ground::Room;
    auto [light, a, b] = toLab(rgb);
    const double strength = std::hypot(a, b);
    const double angle = qRadiansToDegrees(std::atan2(b, a)), hue = angle < 0 ? angle + 360 : angle;
    const double violet = rising(room ? 240 : 254, room ? 262 : 269, hue) * (1 - rising(318, 345, hue));
    if (!room && violet == 0)
        return rgb;

    const auto pull = [&](double target, double newStrength, double share) {
        a += (std::cos(qDegreesToRadians(target)) * newStrength - a) * share;
        b += (std::sin(qDegreesToRadians(target)) * newStrength - b) * share;
    };
    const auto toLagoon = [&] {
        constexpr double lagoon = 208;
        // By day a night that was nearly black would be grey.
        const double least = room ? .08 * rising(.01, .035, strength) : 0;
        pull(lagoon, std::min({std::max(strength * .82, least), .25 * light, .5 * (1.05 - light)}), violet);
    };
    if (room) {
        // Evening skies and dark wood become peach and sand.
        constexpr double peach = 48;
        const double around = hue < 90 ? hue + 360 : hue;
        const double pink = rising(318, 345, around) * (1 - rising(368, 392, around));
        const double wood = rising(12, 30, hue) * (1 - rising(70, 95, hue));
        light = .27 + .73 * std::pow(light, .7);
        light += .34 * (1 - light) * std::max(pink, wood);
        toLagoon();
        pull(peach, strength * .72, pink);
        return toRgb({light, a * 1.25, b * 1.25});
    }
    toLagoon();
    const double before = brightness(rgb);
    const double wanted = before * (1 + violet * std::pow(std::max(0., 1 - before / .12), 2)); // only the night rises
    const double factor = std::cbrt(wanted / std::max(1e-4, brightness(toRgb({light, a, b}))));
    return toRgb({light * factor, a * factor, b * factor});
}

/// The rule at 33 steps of each colour: between them a pixel takes the mean.
class Table
{
public:
    explicit Table(Ground ground)
    {
        for (int i = 0; i < int(m_colors.size()); ++i) {
            constexpr double most = steps - 1;
            const auto [r, g, b]
                = turnedExactly({i / (steps * steps) / most, i / steps % steps / most, i % steps / most}, ground);
            m_colors[i] = {float(r * 255), float(g * 255), float(b * 255)};
        }
    }

    QRgb turned(QRgb pixel) const
    {
        struct Place {
            int index;
            float rest;
        };
        const auto placeOf = [](int value) {
            const int index = std::min(value >> 3, steps - 2);
            return Place{index, (float(value) * (steps - 1) / 255 - float(index))};
        };
        const auto r = placeOf(qRed(pixel)), g = placeOf(qGreen(pixel)), b = placeOf(qBlue(pixel));
        std::array<float, 3> sum{.5F, .5F, .5F};
        for (int corner = 0; corner < 8; ++corner) {
            const int dr = corner >> 2, dg = corner >> 1 & 1, db = corner & 1;
            const float share = (dr ? r.rest : 1 - r.rest) * (dg ? g.rest : 1 - g.rest) * (db ? b.rest : 1 - b.rest);
            const auto &color = m_colors[((r.index + dr) * steps + g.index + dg) * steps + b.index + db];
            for (int i = 0; i < 3; ++i)
                sum[i] += color[i] * share;
        }
        const auto byte = [](float value) { return qBound(0, int(value), 255); };
        return qRgba(byte(sum[0]), byte(sum[1]), byte(sum[2]), qAlpha(pixel));
    }

private:
    static constexpr int steps = 33;
    std::array<std::array<float, 3>, std::size_t(steps) * steps * steps> m_colors;
};

/// The colour of a picture without its light, in soft passages. Files keep colour in blocks and steps that nobody sees
/// until the turn from violet to rose becomes one from lagoon to peach.
class SoftColor
{
public:
    explicit SoftColor(const QImage &picture)
        : m_width(picture.width() / step + 2), m_height(picture.height() / step + 2)
    {
        const auto small = picture.scaled(m_width, m_height, Qt::IgnoreAspectRatio, Qt::SmoothTransformation);
        std::vector<Tint> tints(std::size_t(m_width) * m_height);
        for (int y = 0; y < m_height; ++y) {
            const auto *line = reinterpret_cast<const QRgb *>(small.constScanLine(y));
            std::transform(line, line + m_width, tints.begin() + std::ptrdiff_t(y) * m_width, tintOf);
        }
        m_tints = softened(tints);
        m_line.resize(m_width);
        m_scale = {float(m_width) / float(picture.width()), float(m_height) / float(picture.height())};
    }

    /// Line by line.
    void apply(QRgb *line, int y, int width)
    {
        const auto [row, below] = placeOf(y, m_scale[1], m_height);
        for (int i = 0; i < m_width; ++i) {
            const auto &above = m_tints[std::size_t(row) * m_width + i],
                       &next = m_tints[std::size_t(row + 1) * m_width + i];
            m_line[i] = {std::lerp(above[0], next[0], below), std::lerp(above[1], next[1], below)};
        }
        for (int x = 0; x < width; ++x) {
            if (qAlpha(line[x]) < 255)
                continue;
            const auto [column, right] = placeOf(x, m_scale[0], m_width);
            const auto own = tintOf(line[x]);
            const auto &one = m_line[column], &next = m_line[column + 1];
            const Tint soft{one[0] + (next[0] - one[0]) * right, one[1] + (next[1] - one[1]) * right};
            // Where something begins, the pixel keeps its own.
            const float share = std::min(1.F, 2 * likeness(own, soft));
            const float red = (soft[0] - own[0]) * share, blue = (soft[1] - own[1]) * share;
            const float green = -(redLight * red + blueLight * blue) / greenLight;
            const auto byte = [](int value, float more) { return qBound(0, int(float(value) + more + .5F), 255); };
            line[x] = qRgb(byte(qRed(line[x]), red), byte(qGreen(line[x]), green), byte(qBlue(line[x]), blue));
        }
    }

private:
    using Tint = std::array<float, 2>; // how much more red and blue there is than light

    struct Place {
        int index;
        float rest;
    };

    static constexpr int step = 5, reach = 5;
    static constexpr float redLight = .299F, greenLight = .587F, blueLight = .114F;

    static Place placeOf(int pixel, float scale, int count)
    {
        const float place = std::max(0.F, (float(pixel) + .5F) * scale - .5F);
        const int index = std::min(int(place), count - 2);
        return {index, std::min(1.F, place - float(index))};
    }

    static Tint tintOf(QRgb pixel)
    {
        const float light
            = redLight * float(qRed(pixel)) + greenLight * float(qGreen(pixel)) + blueLight * float(qBlue(pixel));
        return {float(qRed(pixel)) - light, float(qBlue(pixel)) - light};
    }
    static float likeness(const Tint &one, const Tint &other)
    {
        constexpr float strange = 30;
        return std::max(0.F, 1 - (std::abs(one[0] - other[0]) + std::abs(one[1] - other[1])) / strange);
    }
    /// The mean of what is alike around each place.
    std::vector<Tint> softened(const std::vector<Tint> &tints) const
    {
        std::vector<Tint> result(tints.size());
        for (int y = 0; y < m_height; ++y) {
            for (int x = 0; x < m_width; ++x) {
                const auto &own = tints[std::size_t(y) * m_width + x];
                float red = 0, blue = 0, sum = 0;
                for (int row = std::max(0, y - reach); row <= std::min(m_height - 1, y + reach); ++row) {
                    for (int column = std::max(0, x - reach); column <= std::min(m_width - 1, x + reach); ++column) {
                        const int away = (row - y) * (row - y) + (column - x) * (column - x);
                        const auto &tint = tints[std::size_t(row) * m_width + column];
                        const float share = likeness(own, tint) * float(std::max(0, reach * reach + 1 - away));
                        red += tint[0] * share;
                        blue += tint[1] * share;
                        sum += share;
                    }
                }
                result[std::size_t(y) * m_width + x] = {red / sum, blue / sum};
            }
        }
        return result;
    }

    int m_width, m_height;
    std::array<float, 2> m_scale{};
    std::vector<Tint> m_tints, m_line;
};

} // namespace

QColor Paint::Lagoon::turned(const QColor &color, Ground ground)
{
    const auto [r, g, b] = turnedExactly({color.redF(), color.greenF(), color.blueF()}, ground);
    return QColor::fromRgbF(float(r), float(g), float(b), color.alphaF());
}

QImage Paint::Lagoon::turned(const QImage &picture, Ground ground)
{
    static const Table things(Ground::Thing), rooms(Ground::Room);
    const auto &table = ground == Ground::Room ? rooms : things;
    auto image = picture.convertToFormat(QImage::Format_ARGB32);
    auto soft = ground == Ground::Room ? std::make_optional<SoftColor>(image) : std::nullopt;
    for (int y = 0; y < image.height(); ++y) {
        auto *line = reinterpret_cast<QRgb *>(image.scanLine(y));
        if (soft)
            soft->apply(line, y, image.width());
        QRgb last = 0, lastTurned = 0; // neighbours are often alike
        for (int x = 0; x < image.width(); ++x) {
            if (line[x] != last) {
                last = line[x];
                lastTurned = qAlpha(last) == 0 ? last : table.turned(last);
            }
            line[x] = lastTurned;
        }
    }
    return image.convertToFormat(picture.format());
}
