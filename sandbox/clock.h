#pragma once

#include "saved.h"

#include <chrono>

namespace Backend {

/// The backend's clock, in Unix seconds. It can be moved on to see an event end or a new day begin, and stays ahead
/// over a restart.
class Clock
{
public:
    static constexpr qint64 secondsADay = 24 * 3600;

    Clock(const Shelf &house, std::function<void()> jumped);

    qint64 now() const { return nowMs() / 1000; }
    qint64 nowMs() const;
    /// The moment that far from now.
    qint64 in(std::chrono::seconds time) const { return now() + time.count(); }
    /// Days turn at midnight UTC and count from 1970.
    qint64 today() const { return now() / secondsADay; }
    qint64 nextMidnight() const { return (today() + 1) * secondsADay; }

    /// All that waits for a moment in between happens before this returns.
    void moveOn(std::chrono::seconds by);

private:
    qint64 &m_ahead;
    std::function<void()> m_jumped;
};

/// A moment that a part waits for on behalf of a player.
struct Alarm {
    qint64 due = 0;
    Json data;
    SAVED(due, data)
};

} // namespace Backend
