#pragma once

#include "itelemetry.h"

/// Lets the outside services know of every error in the log, with what led to it.
class CrashReporter
{
public:
    /// From here on it fills Log::hooks().
    explicit CrashReporter(ITelemetry &telemetry);
    ~CrashReporter();

private:
    void report(TelemetryRecord::Service service, const QString &type, const QString &description);

    ITelemetry &m_telemetry;
    QStringList m_steps; // the last ones before an error
};
