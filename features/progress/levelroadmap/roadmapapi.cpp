#include "roadmapapi.h"

#include <algorithm>

using namespace Qt::StringLiterals;

static constexpr int highestLevel = 10'000; // no backend makes us build a longer road
static constexpr double step = 81;
static constexpr double boardStep = 4 * step; // from one billboard to the next, at the least

QString RoadmapMilestone::slug() const
{
    const auto slug = item().slug;
    return slug == u"daily-login-bonus" ? u"dailyloginbonusv2"_s : slug; // it has taken the place of the first one
}

LevelRoad::LevelRoad(const QList<RoadmapMilestone> &milestones)
{
    for (const auto &milestone : milestones) {
        const bool seen = !milestone.items.isEmpty() && milestone.slug() != u"idle-slot";
        if (seen && milestone.level > 0 && milestone.level <= highestLevel && !isMilestone(milestone.level))
            m_milestones.insert(std::ranges::upper_bound(m_milestones, milestone.level, {}, &RoadmapMilestone::level),
                                milestone);
    }
    const int top = milestones.isEmpty() ? 0 : std::min(milestones.last().level, highestLevel);
    double board = -boardStep;
    for (int level = 1; level <= top; ++level) {
        auto place = m_places.isEmpty() ? 0 : m_places.last() + step;
        if (isMilestone(level))
            board = place = std::max(place, board + boardStep);
        m_places += place;
    }
}

bool LevelRoad::isMilestone(int level) const
{
    return std::ranges::binary_search(m_milestones, level, {}, &RoadmapMilestone::level);
}

RoadmapMilestone LevelRoad::waitingAt(int level) const
{
    const auto first = std::ranges::find_if(m_milestones, &RoadmapMilestone::pays);
    return first == m_milestones.end() || first->level > level ? RoadmapMilestone() : *first;
}

void LevelRoad::setCollected(int level)
{
    for (auto &milestone : m_milestones) {
        if (milestone.level == level)
            milestone.items.first().collected = true;
    }
}

int LevelRoad::levelFrom(double place) const
{
    return int(std::ranges::lower_bound(m_places, place) - m_places.begin()) + 1;
}

int LevelRoad::milestoneFrom(double place) const
{
    return int(std::ranges::lower_bound(m_milestones, levelFrom(place), {}, &RoadmapMilestone::level)
               - m_milestones.begin());
}
