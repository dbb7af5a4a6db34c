#include "worldmap.h"

using namespace Qt::StringLiterals;

QStringList worldIssues(const MapGraph &graph, const QList<ChapterData> &chapters)
{
    QStringList issues;
    const auto &stops = graph.stops();
    if (stops.size() != chapters.size())
        issues += u"Node count mismatches with the ones provided by the server! (World Map: %1 / Server: %2)"_s
                      .arg(stops.size())
                      .arg(chapters.size());
    if (const auto repeated = repeatedNumbers(graph); !repeated.isEmpty())
        issues += repeated;
    for (const auto &stop : stops) {
        if (std::ranges::find(chapters, stop.number, &ChapterData::index) == chapters.end())
            issues += u"Node %1 has no ChapterData assigned."_s.arg(stop.number);
    }
    return issues;
}

std::unique_ptr<WorldMap> WorldMap::from(const BundleLease &bundle, const WorldData &world)
{
    auto layout = bundle ? MapLayout::from(*bundle, u"world-map"_s) : std::nullopt;
    return layout ? std::unique_ptr<WorldMap>(new WorldMap(bundle, world, *std::move(layout))) : nullptr;
}

WorldMap::WorldMap(BundleLease bundle, const WorldData &world, MapLayout layout)
    : m_bundle(std::move(bundle)), m_world(world), m_layout(std::move(layout))
{
    m_marker.setGraph(m_layout.graph, [this](int, int to) { return canWalk(to); });
}

void WorldMap::setWorld(const WorldData &world)
{
    if (std::exchange(m_world, world) != world)
        Q_EMIT worldChanged();
}

QRectF WorldMap::totem() const
{
    const auto totem = m_layout.more["totem"];
    return totem.isArray() ? QRectF(totem.at(0).toReal(), totem.at(1).toReal(), 84, 84) : QRectF();
}

QList<ChapterData> WorldMap::chaptersAfter(int number) const
{
    QList<ChapterData> next;
    for (const int to : m_layout.graph.next(number)) {
        if (const auto *data = chapter(to))
            next += *data;
    }
    return next;
}

const ChapterData *WorldMap::chapter(int number) const
{
    const auto found = std::ranges::find(m_chapters, number, &ChapterData::index);
    return found == m_chapters.end() ? nullptr : &*found;
}

bool WorldMap::canWalk(int to) const
{
    const auto *there = chapter(to);
    return !there || there->canBeEntered();
}

QPointF WorldMap::placeOf(int chapter) const
{
    const auto *stop = m_layout.graph.stop(chapter);
    return m_layout.place + (stop ? stop->place : QRectF({}, m_layout.size).center());
}

void WorldMap::setActive(bool active)
{
    if (std::exchange(m_active, active) != active)
        Q_EMIT activeChanged();
}

QStringList WorldMap::setup(const QList<ChapterData> &chapters)
{
    m_chapters = chapters;
    m_stops.clear();
    m_paths.clear();
    const auto isHidden = [this](int number) {
        const auto *there = chapter(number);
        return there && there->isHidden();
    };
    for (const auto &stop : m_layout.graph.stops()) {
        const auto *here = chapter(stop.number);
        const auto &more = m_layout.stops[stop.number];
        m_stops += {stop.number,
                    stop.place,
                    MapLayout::urlOf(*m_bundle, more["picture"].toText()),
                    MapLayout::urlOf(*m_bundle, more["waiting"].toText()),
                    here ? *here : ChapterData(),
                    here != nullptr};
        if (!here || here->isHidden())
            continue;
        for (const auto &link : stop.next) {
            if (isHidden(link.to))
                continue;
            auto path = MapPath::along(m_layout.graph, stop.number, link.to);
            path.done = here->canBeEntered() && canWalk(link.to);
            m_paths += path;
        }
    }
    const auto active = std::ranges::find_if(m_chapters, &ChapterData::isActive);
    if (active != m_chapters.end() && !m_marker.isMoving())
        m_marker.teleportToNode(active->index);
    Q_EMIT changed();
    return worldIssues(m_layout.graph, chapters);
}
