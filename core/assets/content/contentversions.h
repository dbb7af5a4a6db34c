#pragma once

#include "foundation/json.h"

#include <QHash>
#include <QUrl>

/// Which version of each file the content network holds. An address with its version names one content for ever, so
/// every cache on the way may keep it.
class ContentVersions
{
public:
    ContentVersions() = default;
    /// From an object that names files by their path; without one every file goes without a version.
    ContentVersions(QUrl base, const Json &paths);

    /// The folder of our files, such as https://cdn.example.org/app_production
    QUrl base() const { return m_base; }
    void setBase(const QUrl &base) { m_base = base; }
    bool isEmpty() const { return m_versions.isEmpty(); }
    /// Tells the copies of this server's lists from those of others.
    QString owner() const { return m_owner; }
    void setOwner(const QString &owner) { m_owner = owner; }
    /// A full address stays as it is, any other is a path below the base.
    QUrl resolved(const QString &address) const;
    /// Empty for files of other hosts and for files that aren't listed.
    QString versionOf(const QUrl &url) const;
    QUrl versioned(const QUrl &url) const;

private:
    QUrl m_base;
    QString m_owner;
    QHash<QString, QString> m_versions;
};
