#pragma once

#include "services/itelemetry.h"

#include <QSet>
#include <QStringList>

/// Writes down what those services would be told: a line of JSON each, in a file that doesn't grow for ever.
class TelemetryJournal : public QObject, public ITelemetry
{
    Q_OBJECT
public:
    QCoro::Task<bool> start() override;
    void setUser(TelemetryRecord::Service service, const QString &id, const QString &name = {}) override;
    void send(const TelemetryRecord &record) override;

    /// Those that this build may not speak with.
    void leaveOut(const QSet<TelemetryRecord::Service> &services) { m_leftOut = services; }

    /// The beginnings of the last lines, the newest first.
    QStringList recent() const { return m_recent; }

Q_SIGNALS:
    void written();

private:
    QSet<TelemetryRecord::Service> m_leftOut;
    QHash<TelemetryRecord::Service, QString> m_users;
    QStringList m_recent;
};
