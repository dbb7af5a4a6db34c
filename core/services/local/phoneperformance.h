#pragma once

#include "foundation/nativebridge.h"
#include "services/performancemonitor.h"

/// Hands what is measured to the phone's own part of the app.
class PhonePerformance : public PerformanceMonitor
{
public:
    explicit PhonePerformance(bool isAllowed) : m_isAllowed(isAllowed) { }

    void startTrace(const QString &name) override;
    void stopTrace(const QString &name) override;
    void startMetric(const QString &id, const QString &url, const QString &method) override;
    void stopMetric(const QString &id, const NetworkResult &result) override;

private:
    const bool m_isAllowed;
    PerformanceNativeBridge m_phone;
};
