#pragma once

#include <QString>

#include <functional>

/// Told of each request that is refused because its session is over. Such a request never ends for who has sent it. One
/// that had been sent before may have been done at that time, and have ended the session by itself.
struct SessionEnd {
    static inline std::function<void(const QString &path, bool isRepeated)> listener;
};
