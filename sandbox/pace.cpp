#include "pace.h"

#include <algorithm>

using namespace Qt::StringLiterals;

namespace Backend {

namespace {

constexpr qint64 lately = 10'000; // ms

} // namespace

QString Pace::complaintOf(const Request &request, bool isPlayers)
{
    if (!request.post || !request.body.contains("\"deviceId\"")) // a page of a game, or a test
        return {};
    const auto now = m_clock.elapsed();
    while (!m_lately.empty() && m_lately.front().time < now - lately)
        m_lately.pop_front();
    m_lately.push_back({now, request.path.toUtf8() + ' ' + request.body});
    const qsizetype mostOfOne = isPlayers ? 10 : 20;
    const qsizetype mostOfAll = isPlayers ? 200 : 300;
    const auto same = std::ranges::count(m_lately, m_lately.back().request, &Sent::request);
    QString complaint;
    if (same > mostOfOne && request.path != u"heartbeat")
        complaint = u"A client sends the same %1 more than %2 times in ten seconds"_s.arg(request.path).arg(mostOfOne);
    else if (qsizetype(m_lately.size()) > mostOfAll)
        complaint = u"A client sends more than %1 requests in ten seconds"_s.arg(mostOfAll);
    if (complaint.isEmpty() || m_said.contains(complaint))
        return {};
    m_said += complaint;
    return complaint;
}

} // namespace Backend
