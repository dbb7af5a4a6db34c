#pragma once

#include <QEasingCurve>
#include <QList>
#include <QPointF>
#include <QRandomGenerator>
#include <QSizeF>

/// The ways of many small things that fly, from one moment to the next. Times are seconds, lengths units.
class Swarm
{
public:
    enum class Way {
        Path, // all along the same points
        Fountain, // up from the first point, and down to the lower edge
        Falling // from above the upper edge to below the lower one
    };

    struct Plan {
        Way way = Way::Path;
        QList<QPointF> points; // a line of two, or a curve that three or four points draw
        QSizeF area; // the room for fountains and for what falls
        QSizeF reach{400, 500}; // of a fountain: how far to both sides, and how high
        qreal spread = 0; // around the first point
        qreal noise = 0; // how far the middle of each way is moved
        qreal size = 48;
        int count = 10;
        qreal interval = 0; // between one and the next; 0: one a frame
        qreal shortest = .5;
        qreal longest = 1.5;
        bool stays = false; // where it has landed
        int leastFps = 15; // of a sheet
        int mostFps = 15;
        QEasingCurve easing;
        // Curves over the way, drawn by up to four numbers as the points draw theirs
        QList<qreal> scales; // none: their own size
        QList<qreal> opacities; // none: opaque
        QList<qreal> turns; // degrees; none: each tumbles in its own way
    };

    struct Particle {
        int number = 0; // in the order of their start
        QList<QPointF> way;
        qreal duration = 1;
        qreal elapsed = 0;
        qreal turn = 0; // degrees at the start, and a second
        qreal turning = 0;
        int fps = 15;
    };
    struct Pose {
        QPointF position;
        qreal turn = 0; // degrees
        qreal scale = 1;
        qreal facing = 1; // of its width, while it tumbles
        qreal opacity = 1;
    };
    Pose pose(const Particle &particle) const;

    void start(const Plan &plan);
    /// How many have arrived meanwhile.
    int advance(qreal seconds);
    void clear();
    /// All ways end there from now on, also of those under way.
    void moveGoal(QPointF by);

    const Plan &plan() const { return m_plan; }
    const QList<Particle> &particles() const { return m_particles; }
    /// Particles that stay where they have landed.
    const QList<Particle> &landed() const { return m_landed; }
    bool isDone() const { return m_released >= m_plan.count && m_particles.isEmpty(); }

private:
    Particle release();
    QList<QPointF> wayOfOne();
    qreal random(qreal from, qreal to) { return from + (to - from) * m_random.generateDouble(); }

    Plan m_plan;
    QList<Particle> m_particles;
    QList<Particle> m_landed;
    int m_released = 0;
    qreal m_wait = 0; // until the next one starts
    QRandomGenerator m_random{QRandomGenerator::securelySeeded()};
};
