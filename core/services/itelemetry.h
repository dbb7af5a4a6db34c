#pragma once

#include "foundation/json.h"

#include <QCoroTask>
#include <QObject>

/// One thing that an outside service is told about the player, his device or the client.
struct TelemetryRecord {
    Q_GADGET
public:
    enum Service { Analytics, Attribution, Engagement, CrashLog, CrashReporter };
    Q_ENUM(Service)

    Service service = Analytics;
    QString kind; // "event", "attribute", "error" and others that the service tells apart
    QString name;
    Json params = {};
};

/// The services that measure how players fare, and those that hear of errors.
class ITelemetry
{
public:
    virtual ~ITelemetry() = default;
    /// For every run: ends when analytics and the crash log are ready, which may be never. Until then what those two
    /// are sent is lost, but not whom it is about.
    virtual QCoro::Task<bool> start() = 0;
    /// Whom all further records are about.
    virtual void setUser(TelemetryRecord::Service service, const QString &id, const QString &name = {}) = 0;
    virtual void send(const TelemetryRecord &record) = 0;
};
