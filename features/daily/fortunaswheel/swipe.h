#pragma once

#include <QList>

/// The way of a finger over the drum. Its velocity is in degrees a thirtieth of a second, however often it was seen.
class Swipe
{
public:
    /// What the drum turns while the finger goes up by the whole screen: its front stays under the finger.
    static constexpr qreal degreesAScreen = 5000.0 / 30;

    /// Heights are shares of the screen, upwards.
    void add(qreal milliseconds, qreal height);
    /// The mean of the last five sixtieths of a second, since the finger last turned round and without its rests.
    qreal velocity() const;

private:
    struct Point {
        qreal time;
        qreal height;
    };

    qreal heightAt(qreal time) const;

    QList<Point> m_points;
};

/// How far and how long the drum turns after a swipe.
struct SpinPlan {
    enum class Kind { None, Free, Prize };
    static constexpr qreal minStartVelocity = 5;

    Kind kind = Kind::None;
    qreal rotation = 0;
    qreal seconds = 0;

    /// A prize spin ends at the target.
    static SpinPlan of(qreal velocity, qreal from, qreal target);
};
