#pragma once

#include "itelemetry.h"

/// Lets the outside services know of every error in the log, with what led to it.
class CrashReporter : public QObject
{
public:
    /// From here on it fills Log::hooks().
    explicit CrashReporter(ITelemetry &telemetry);
    ~CrashReporter() override;

    /// Only our own editions have a crash reporter; the traces of the others go to the crash log.
    void setReporting(bool reporting) { m_isReporting = reporting; }
    /// How the run stands at the moment of a report. None between two runs.
    void setStatus(std::function<Json()> status) { m_status = std::move(status); }

private:
    void logException(const QString &type, const QString &description);
    void trace(const QString &type, const QString &description);
    void leaveBreadcrumb(const QString &step, const Json &details);

    ITelemetry &m_telemetry;
    bool m_isReporting = true;
    std::function<Json()> m_status;
    QStringList m_steps; // the last ones before an error
};
