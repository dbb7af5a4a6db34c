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

void Contents::set(const Name &path, const Json &value)
{
    m_settings = withSetting(m_settings, path.split(u'/'), value);
}

void Contents::FileList::add(QByteArrayView path, QByteArrayView version)
{
    if (m_hand.lacks(path.toByteArray()))
        return;
    // written as text at once: there are thousands, and the client waits for them when it starts
    m_lines += m_lines.isEmpty() ? "\"app_production/" : ",\"app_production/";
    m_lines += path;
    m_lines += "\":\"";
    m_lines += version;
    m_lines += '"';
}

Contents::FileList Contents::files(const QString &edition) const
{
    FileList files(edition, revision, m_hand);
    files.m_lines.reserve(1'000'000);
    for (const auto &add : m_files)
        add(files);
    return files;
}

QString Contents::checksum(const QString &edition) const
{
    return u"%1-%2"_s.arg(edition).arg(int(revision)) + (m_hand.writes ? u"-other"_s : QString());
}

} // namespace Backend
