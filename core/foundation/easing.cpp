#include "easing.h"

#include <cmath>
#include <numbers>

using namespace Qt::StringLiterals;

namespace {

constexpr double pi = std::numbers::pi;

double linear(double t)
{
    return t;
}

template <int Power>
double power(double t)
{
    double result = 1;
    for (int i = 0; i < Power; ++i)
        result *= t;
    return result;
}

double circle(double t)
{
    return 1 - std::sqrt(1 - t * t);
}

double exponential(double t)
{
    return t == 0 ? 0 : std::exp2(10 * (t - 1));
}

double elastic(double t)
{
    return std::sin(13 * pi / 2 * t) * std::exp2(10 * (t - 1));
}

double back(double t)
{
    return t * t * t - t * std::sin(t * pi);
}

/// A ball that falls, jumps up three times, each time lower, and lies still.
double bounceToRest(double t)
{
    if (t < 4 / 11.0)
        return 121 / 16.0 * t * t;
    if (t < 8 / 11.0)
        return 363 / 40.0 * t * t - 99 / 10.0 * t + 17 / 5.0;
    if (t < 9 / 10.0)
        return 4356 / 361.0 * t * t - 35442 / 1805.0 * t + 16061 / 1805.0;
    return 54 / 5.0 * t * t - 513 / 25.0 * t + 268 / 25.0;
}

double bounce(double t)
{
    return 1 - bounceToRest(1 - t);
}

/// The same curve seen from its end, and both halves after each other.
template <Easing::Function In>
double out(double t)
{
    return 1 - In(1 - t);
}
template <Easing::Function In>
double inOut(double t)
{
    return t < 0.5 ? In(2 * t) / 2 : 1 - In(2 - 2 * t) / 2;
}

template <Easing::Function In>
void addFamily(QMap<QString, Easing::Function> &curves, const QString &name)
{
    curves[u"In%1Easing"_s.arg(name)] = In;
    curves[u"Out%1Easing"_s.arg(name)] = out<In>;
    curves[u"InOut%1Easing"_s.arg(name)] = inOut<In>;
}

} // namespace

double Easing::inSine(double time)
{
    return 1 - std::cos(time * pi / 2);
}

const QMap<QString, Easing::Function> &Easing::all()
{
    static const auto curves = [] {
        QMap<QString, Function> curves{{u"LinearEasing"_s, linear}};
        addFamily<power<2>>(curves, u"Quad"_s);
        addFamily<power<3>>(curves, u"Cubic"_s);
        addFamily<power<4>>(curves, u"Quart"_s);
        addFamily<power<5>>(curves, u"Quint"_s);
        addFamily<inSine>(curves, u"Sin"_s);
        addFamily<circle>(curves, u"Circ"_s);
        addFamily<exponential>(curves, u"Expo"_s);
        addFamily<elastic>(curves, u"Elastic"_s);
        addFamily<back>(curves, u"Back"_s);
        addFamily<bounce>(curves, u"Bounce"_s);
        return curves;
    }();
    return curves;
}
