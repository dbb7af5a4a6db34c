#pragma once

#include <QEasingCurve>
#include <QMap>

/// Curves from 0 to 1 for what moves or counts by itself. Usable in animations through
/// QEasingCurve::setCustomType(); times outside 0 to 1 are not clamped.
namespace Easing {

using Function = QEasingCurve::EasingFunction;

/// By name: "LinearEasing", and In, Out and InOut of Quad, Cubic, Quart, Quint, Sin, Circ, Expo, Elastic, Back and
/// Bounce, as in "InOutBackEasing".
const QMap<QString, Function> &all();

double inSine(double time);

/// The value on the way from start to target.
inline double calculate(Function easing, double start, double target, double time)
{
    return start + (target - start) * easing(time);
}

} // namespace Easing
