#include "contentversions.h"

using namespace Qt::StringLiterals;

ContentVersions::ContentVersions(QUrl base, const Json &paths) : m_base(std::move(base))
{
    m_versions.reserve(paths.size());
    for (const auto &[path, version] : paths.members())
        m_versions[path] = version.toText();
}

QUrl ContentVersions::resolved(const QString &address) const
{
    const QUrl url(address);
    if (!url.scheme().isEmpty())
        return url;
    auto resolved = m_base;
    resolved.setPath(m_base.path() + u'/' + (address.startsWith(u'/') ? address.mid(1) : address), QUrl::TolerantMode);
    return resolved;
}

QString ContentVersions::versionOf(const QUrl &url) const
{
    return url.host() == m_base.host() ? m_versions.value(url.path().mid(1)) : QString();
}

QUrl ContentVersions::versioned(const QUrl &url) const
{
    const auto version = versionOf(url);
    if (version.isEmpty())
        return url;
    auto versioned = url;
    versioned.setQuery(u"__cv="_s + QString::fromLatin1(QUrl::toPercentEncoding(version)));
    return versioned;
}
