#include "gaze.h"

using namespace std::chrono_literals;

static constexpr qreal near = 50; // as far a second tap may lie from the first
static constexpr std::array looks{350ms, 750ms, 750ms}; // for each risk
static constexpr std::array longestTapping{1200ms, 2000ms, 2500ms};

void Gaze::tap(QPointF place, Time now)
{
    const auto way = place - m_place;
    const bool isElsewhere = QPointF::dotProduct(way, way) > near * near;
    for (size_t i = 0; i < m_seen.size(); ++i) {
        if (isElsewhere)
            m_seen[i] = now;
        else if (now - m_last >= looks[i])
            m_seen[i] = now - looks[i];
    }
    m_place = place;
    m_last = now;
}

bool Gaze::hasSeen(Time coming, Risk risk) const
{
    return coming < m_seen[risk] || m_last - coming >= longestTapping[risk];
}
