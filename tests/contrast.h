#pragma once

#include <QColor>

#include <algorithm>
#include <cmath>

/// How well one colour can be read on another: from 1 to 21. Small texts need 4.5, large ones 3.
inline double contrast(const QColor &a, const QColor &b)
{
    const auto luminance = [](const QColor &color) {
        const auto linear
            = [](double part) { return part <= .04045 ? part / 12.92 : std::pow((part + .055) / 1.055, 2.4); };
        return .2126 * linear(color.redF()) + .7152 * linear(color.greenF()) + .0722 * linear(color.blueF());
    };
    const auto [dark, light] = std::minmax({luminance(a), luminance(b)});
    return (light + .05) / (dark + .05);
}
