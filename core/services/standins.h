#pragma once

#include "itelemetry.h"
#include "performancemonitor.h"
#include "signinprovider.h"

class App;

/// Outside services where there are none: each call is written to the log.
namespace StandIns {

class Performance : public PerformanceMonitor
{
public:
    explicit Performance(App &) { }
    void startTrace(const QString &name) override;
    void stopTrace(const QString &name) override;
    void startMetric(const QString &id, const QString &url, const QString &method) override;
    void stopMetric(const QString &id, const NetworkResult &result) override;
};

class Telemetry : public ITelemetry
{
public:
    explicit Telemetry(App &) { }
    QCoro::Task<bool> start() override { co_return true; }
    void setUser(TelemetryRecord::Service, const QString &, const QString &) override { }
    void send(const TelemetryRecord &) override { }
};

/// Every sign-in succeeds, as the same person each time.
class SignIn : public SignInProvider
{
public:
    explicit SignIn(App &) { }
    QCoro::Task<Result> signIn(Provider provider) override;
};

} // namespace StandIns
