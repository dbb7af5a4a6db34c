#include "pace.h"

#include <algorithm>

using namespace Qt::StringLiterals;

namespace Backend {

QString Pace::mostAsked() const
{
    QMap<QByteArray, int> times;
    for (const auto &sent : m_lately)
        ++times[sent.request.left(sent.request.indexOf(' '))];
    QList<std::pair<int, QByteArray>> paths;
    for (const auto &[path, count] : times.asKeyValueRange())
        paths.emplace_back(count, path);
    std::ranges::sort(paths, std::greater());
    QStringList named;
    for (const auto &[count, path] : paths.first(std::min<qsizetype>(paths.size(), 6)))
        named += u"%1 %2"_s.arg(count).arg(QString::fromUtf8(path));
    return named.join(u", "_s);
}

QString Pace::complaintOf(const Request &request, bool isPlayers)
{
    if (!request.post || !request.body.contains("\"deviceId\"")) // a page of a game, or a test
        return {};
    const auto now = m_clock.elapsed();
    const int lately = isPlayers ? 10 : 1; // s
    while (!m_lately.empty() && m_lately.front().time < now - lately * 1000)
        m_lately.pop_front();
    m_lately.push_back({now, request.path.toUtf8() + ' ' + request.body});
    const qsizetype mostOfOne = isPlayers ? 10 : 20;
    const qsizetype mostOfAll = isPlayers ? 200 : 300;
    const auto same = std::ranges::count(m_lately, m_lately.back().request, &Sent::request);
    QString complaint;
    if (same > mostOfOne && request.path != u"heartbeat")
        complaint = u"A client sends the same %1 more than %2 times in %3 seconds"_s.arg(request.path)
                        .arg(mostOfOne)
                        .arg(lately);
    else if (qsizetype(m_lately.size()) > mostOfAll)
        complaint = u"A client sends more than %1 requests in %2 seconds"_s.arg(mostOfAll).arg(lately);
    if (complaint.isEmpty() || m_said.contains(complaint))
        return {};
    m_said += complaint;
    return complaint + u" ("_s + mostAsked() + u')';
}

} // namespace Backend
