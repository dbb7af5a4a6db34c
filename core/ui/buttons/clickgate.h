#pragma once

#include <chrono>
#include <utility>

/// Decides which taps on a button count as clicks.
class ClickGate
{
public:
    using Time = std::chrono::steady_clock::time_point;
    using Span = std::chrono::steady_clock::duration;

    /// The press became a gesture of its own: letting go is no click.
    void hold() { m_held = true; }
    /// The finger slid away, or comes anew.
    void forgetHold() { m_held = false; }

    bool isPausing(Time now) const { return now < m_next; }

    /// A tap also counts against the next ones when it is refused, unless it came too early itself.
    bool accepts(Time now, Span leastPause, bool isOpen)
    {
        if (leastPause > Span::zero()) {
            if (isPausing(now))
                return false;
            m_next = now + leastPause;
        }
        return !std::exchange(m_held, false) && isOpen;
    }

private:
    Time m_next;
    bool m_held = false;
};
