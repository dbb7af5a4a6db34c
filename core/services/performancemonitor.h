#pragma once

#include <QString>

/// Measures how long named spans and network requests take on players' devices.
class PerformanceMonitor
{
public:
    struct NetworkResult {
        int httpStatus = -1;
        QString contentType;
        qint64 requestBytes = 0;
        qint64 answerBytes = 0;
    };

    virtual ~PerformanceMonitor() = default;
    virtual void startTrace(const QString &name) = 0;
    virtual void stopTrace(const QString &name) = 0;
    virtual void startMetric(const QString &id, const QString &url, const QString &method) = 0;
    /// Without an answer the result keeps its defaults.
    virtual void stopMetric(const QString &id, const NetworkResult &result) = 0;
};
