#include "downloadjob.h"

#include <numeric>

qint64 DownloadJob::totalBytes() const
{
    return std::accumulate(m_parts.begin(), m_parts.end(), qint64(0),
                           [](qint64 sum, const Part &part) { return sum + part.total; });
}

qint64 DownloadJob::receivedBytes() const
{
    return std::accumulate(m_parts.begin(), m_parts.end(), qint64(0),
                           [](qint64 sum, const Part &part) { return sum + part.received; });
}

bool DownloadJob::isDone() const
{
    return std::ranges::none_of(m_parts, [](const Part &part) { return part.state == State::UnderWay; });
}

bool DownloadJob::hasFailed() const
{
    return std::ranges::any_of(m_parts, [](const Part &part) { return part.state == State::Failed; });
}

bool DownloadJob::begin(const QString &name, qint64 bytes)
{
    if (isDone())
        m_parts.clear();
    if (m_parts.contains(name))
        return false;
    m_parts.insert(name, {.total = bytes});
    Q_EMIT progressed();
    return true;
}

void DownloadJob::receive(const QString &name, qint64 bytes)
{
    if (const auto part = m_parts.find(name); part != m_parts.end())
        part->received = qMin(bytes, part->total);
    Q_EMIT progressed();
}

void DownloadJob::end(const QString &name, bool complete)
{
    if (const auto part = m_parts.find(name); part != m_parts.end()) {
        part->state = complete ? State::Complete : State::Failed;
        part->received = complete ? part->total : 0;
    }
    Q_EMIT progressed();
}
