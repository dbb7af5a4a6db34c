#pragma once

#include <QRandomGenerator>

#include <algorithm>
#include <cmath>
#include <concepts>
#include <limits>

/// Small arithmetic that several features share.
namespace Numbers {

/// A number without its fraction. What is too large for the integer counts as the nearest that it can hold.
template <std::integral Integer = int>
constexpr Integer whole(double value)
{
    using Limits = std::numeric_limits<Integer>;
    if (std::isnan(value))
        return 0;
    return value >= double(Limits::max()) ? Limits::max()
        : value <= double(Limits::min())  ? Limits::min()
                                          : Integer(value);
}

/// 0 to 100 as a fraction; what lies beyond counts as the nearest end.
constexpr double toFloatPercent(int percent)
{
    return std::clamp(percent, 0, 100) / 100.0;
}

/// A fraction as 0 to 100.
constexpr double toPercent(double fraction)
{
    return std::isnan(fraction) ? 0 : std::clamp(fraction, 0.0, 1.0) * 100;
}

/// 0.29 * 100 is a hair less than 29.
inline int toPercentFloored(double fraction)
{
    return int(toPercent(fraction) + 0.00001);
}

/// Halves go to the even neighbour: 12.5 is 12, 37.5 is 38.
inline int toPercentRound(double fraction)
{
    return int(std::nearbyint(toPercent(fraction)));
}

template <class Number>
constexpr bool isWithin(Number value, Number minimum, Number maximum)
{
    return minimum <= value && value <= maximum;
}

/// The place in one range that a value has in another; beyond both when it is beyond one.
constexpr double remap(double value, double minIn, double maxIn, double minOut, double maxOut)
{
    return (value - minIn) / (maxIn - minIn) * (maxOut - minOut) + minOut;
}

/// Degrees from 0 up to 360.
inline double normalizeAngle(double degrees)
{
    const auto rest = std::fmod(degrees, 360);
    return rest < 0 ? rest + 360 : rest;
}

/// True that often in a hundred times.
inline bool randomBool(double percent)
{
    return QRandomGenerator::global()->bounded(100.0) < percent;
}

/// Any number from the first to the last one.
inline int randomBetween(int first, int last)
{
    return QRandomGenerator::global()->bounded(first, last + 1);
}

/// Any element with the same chance; the list mustn't be empty.
template <class List>
const auto &random(const List &list)
{
    return list[QRandomGenerator::global()->bounded(list.size())];
}

} // namespace Numbers
