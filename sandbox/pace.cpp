#include "pace.h"

#include <algorithm>

using namespace Qt::StringLiterals;

namespace Backend {

namespace {

constexpr qint64 lately = 10'000; // ms
constexpr qsizetype mostOfOne = 10;
constexpr qsizetype mostOfAll = 300;

} // namespace

QString Pace::complaintOf(const Request &request)
{
    if (!request.post || !request.body.contains("\"deviceId\"")) // a page of a game, or a test
        return {};
    const auto now = m_clock.elapsed();
    while (!m_lately.empty() && m_lately.front().time < now - lately)
        m_lately.pop_front();
    m_lately.push_back({now, request.path.toUtf8() + ' ' + request.body});
    const auto same = std::ranges::count(m_lately, m_lately.back().request, &Sent::request);
    const bool isTooOften = same > mostOfOne && request.path != u"heartbeat";
    if (!isTooOften && qsizetype(m_lately.size()) <= mostOfAll)
        return {};
    const auto what = isTooOften ? u"the same request %1"_s.arg(request.path) : u"a request"_s;
    if (m_said.contains(what))
        return {};
    m_said += what;
    return u"A client has sent %1 %2 times in ten seconds"_s.arg(what).arg(isTooOften ? same : m_lately.size());
}

} // namespace Backend
