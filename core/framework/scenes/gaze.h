#pragma once

#include <QPointF>

#include <array>
#include <chrono>

/// Judges whether a tap was meant for what it hits. Who taps another place than before has looked. Who taps on at one
/// place has seen what was there while his hand was still, or what he has tapped on for long: nothing stays dead.
class Gaze
{
public:
    using Time = std::chrono::steady_clock::time_point;
    /// What can be lost by a tap: nothing, a round of a game, or more than that.
    enum Risk { Nothing, Round, Much, AllRisks };

    void tap(QPointF place, Time now);
    Time lastTap() const { return m_last; }
    /// Whether the last tap was meant for what came at that time. Where something can be lost, a glance isn't enough.
    bool hasSeen(Time coming, Risk risk) const;

private:
    QPointF m_place; // in units
    Time m_last;
    std::array<Time, AllRisks> m_seen; // until when he has looked
};
