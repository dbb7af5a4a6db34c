#include "contents.h"

using namespace Qt::StringLiterals;

namespace Backend {

namespace {

Json withSetting(const Json &tree, const QStringList &path, const Json &value)
{
    if (path.isEmpty())
        return value;
    const QString name = path.first();
    return tree.with(name.toUtf8(), withSetting(tree[name], path.mid(1), value));
}

} // namespace

void Contents::set(const QString &path, const Json &value)
{
    m_settings = withSetting(m_settings, path.split(u'/'), value);
}

Json Contents::versions(const QString &edition) const
{
    Members versions;
    for (const auto &add : m_files)
        add(edition, versions);
    return Json::object(versions);
}

QString Contents::checksum(const QString &edition) const
{
    return u"%1-%2"_s.arg(edition).arg(revision);
}

} // namespace Backend
