#pragma once

#include <QString>

/// The request that has met the end of its session last. One that had been sent before may have been done at that time,
/// and have ended the session by itself.
struct SessionEnd {
    QString path;
    bool isRepeated = false;

    static inline SessionEnd &last()
    {
        static SessionEnd end;
        return end;
    }
};
