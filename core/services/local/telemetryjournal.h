#pragma once

#include "foundation/scope.h"
#include "services/itelemetry.h"

#include <QSet>
#include <QStringList>

/// Writes down what those services would be told: a line of JSON each, in a file that doesn't grow for ever.
class TelemetryJournal : public QObject, public ITelemetry
{
    Q_OBJECT
public:
    /// For developers: when analytics gets ready, from the next run.
    enum class Condition { Ready, Late, Never };

    QCoro::Task<bool> start() override;
    void setUser(TelemetryRecord::Service service, const QString &id, const QString &name = {}) override;
    void send(const TelemetryRecord &record) override;

    /// The services that this build may not speak with.
    void leaveOut(const QSet<TelemetryRecord::Service> &services) { m_leftOut = services; }

    Condition condition() const { return m_condition; }
    void setCondition(Condition condition) { m_condition = condition; }

    /// The beginnings of the last lines, the newest first.
    QStringList recent() const { return m_recent; }

Q_SIGNALS:
    void written();

private:
    QSet<TelemetryRecord::Service> m_leftOut;
    QHash<TelemetryRecord::Service, QString> m_users;
    QStringList m_recent;
    QStringList m_logLines; // the crash log keeps them for its next report
    Condition m_condition = Condition::Ready;
    bool m_isReady = true;
    std::optional<Scope> m_starting;
};
