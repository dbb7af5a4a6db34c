#pragma once

#include "foundation/json.h"
#include "services/crashreporter.h"

/// Writes every error to a file, with the player and with what led to it: a line of JSON each.
class CrashJournal : public CrashReporter
{
public:
    CrashJournal();
    ~CrashJournal() override;

    void setUser(const QString &id, const QString &name) override;

private:
    void report(const QString &type, const QString &description);

    QString m_user;
    QStringList m_steps; // the last ones before an error
};
