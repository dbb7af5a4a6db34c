#pragma once

#include <QString>

/// Receives errors and what led to them. Whoever serves it fills Log::hooks() and tells who the player is.
class CrashReporter
{
public:
    virtual ~CrashReporter() = default;
    virtual void setUser(const QString &id, const QString &name) = 0;
};
