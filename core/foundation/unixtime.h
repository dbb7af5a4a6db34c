#pragma once

#include <QDateTime>

#include <chrono>

/// Whole seconds since 1970 in UTC, as the backend sends them, and dates in the player's own time.
namespace UnixTime {

inline qint64 currentTime()
{
    return QDateTime::currentSecsSinceEpoch();
}

inline qint64 toTimestamp(const QDateTime &time)
{
    return time.toSecsSinceEpoch();
}

inline QDateTime toDateTime(qint64 timestamp)
{
    return QDateTime::fromSecsSinceEpoch(timestamp);
}

inline std::chrono::seconds difference(qint64 one, qint64 other)
{
    return std::chrono::seconds(std::abs(one - other));
}

/// Negative for a time to come.
inline std::chrono::seconds timePassedSince(qint64 timestamp)
{
    return std::chrono::seconds(currentTime() - timestamp);
}

constexpr qint64 fromMilliseconds(qint64 milliseconds)
{
    return milliseconds / 1000;
}

} // namespace UnixTime
