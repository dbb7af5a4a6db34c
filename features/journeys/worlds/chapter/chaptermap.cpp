#include "chaptermap.h"

#include "assets/content/dlcmanager.h"
#include "foundation/enums.h"
#include "journeyworlds.h"

using namespace Qt::StringLiterals;

/// What the map has drawn for a stop, by the names of the backend's types.
static Journey::NodeType drawnAs(const MapLayout &layout, int number)
{
    const auto kind = layout.stops[number]["type"].toText().toLatin1();
    return Journey::NodeType(std::max(0, QMetaEnum::fromType<Journey::NodeType>().keyToValue(kind)));
}

static QString linkIssue(const MapStop &stop, const ChapterNodeData &node)
{
    const auto connections = node.nextConnections();
    if (connections.isEmpty())
        return stop.next.isEmpty() ? QString() : u"Node %1 has connections, but the server doesn't!"_s.arg(node.index);
    if (connections.size() != stop.next.size())
        return u"Node %1 connections (%2) doesn't match server connections (%3)!"_s.arg(node.index)
            .arg(stop.next.size())
            .arg(connections.size());
    const auto wrong = std::ranges::find_if_not(
        stop.next, [&connections](const MapLink &link) { return connections.contains(link.to); });
    return wrong == stop.next.end()
        ? QString()
        : u"Node %1 is connected to %2, this doesn't match the server connection!"_s.arg(node.index).arg(wrong->to);
}

QStringList chapterIssues(const MapLayout &layout, const QList<ChapterNodeData> &nodes, int activeChapter)
{
    QStringList issues;
    const auto &stops = layout.graph.stops();
    if (stops.size() != nodes.size())
        issues += u"Node count mismatches with the ones provided by the server! (Chapter Map: %1 / Server: %2)"_s
                      .arg(stops.size())
                      .arg(nodes.size());
    if (const auto repeated = repeatedNumbers(layout.graph); !repeated.isEmpty())
        issues += repeated;
    const auto where = u"\nChapter: %1"_s.arg(activeChapter);
    for (const auto &stop : stops) {
        const auto node = std::ranges::find(nodes, stop.number, &ChapterNodeData::index);
        if (node == nodes.end()) {
            issues += u"Node %1 has no NodeData assigned."_s.arg(stop.number);
            continue;
        }
        if (node->type == Journey::NodeType::Undefined)
            issues += u"There is no matching NodeType for Node %1!"_s.arg(node->index) + where;
        else if (node->type != drawnAs(layout, stop.number))
            issues += u"Node %1 is not designed as a %2!"_s.arg(node->index).arg(Enums::name(node->type)) + where;
        if (const auto issue = linkIssue(stop, *node); !issue.isEmpty())
            issues += issue + where;
    }
    return issues;
}

QCoro::Task<std::shared_ptr<ChapterMap>> ChapterMap::load(App &app, QString world, ChapterData chapter,
                                                          QList<ChapterNodeData> nodes, bool followed)
{
    const auto address = u"journeyworlds/chapters/%1/%2"_s.arg(world).arg(chapter.index);
    const auto bundle = co_await app.get<DlcManager>().load(address);
    auto layout = bundle ? MapLayout::from(*bundle, u"map"_s) : std::nullopt;
    if (!layout)
        co_return std::shared_ptr<ChapterMap>();
    co_return std::shared_ptr<ChapterMap>(
        new ChapterMap(app, bundle, *std::move(layout), world, chapter, nodes, followed),
        [](ChapterMap *map) { map->deleteLater(); }); // after its view
}

ChapterMap::ChapterMap(App &app, BundleLease bundle, MapLayout layout, const QString &world, const ChapterData &chapter,
                       const QList<ChapterNodeData> &nodes, bool followed)
    : m_bundle(std::move(bundle)), m_layout(std::move(layout)), m_world(world), m_followed(followed),
      m_chapter(chapter), m_nodeCount(nodes.size())
{
    for (const auto &stop : m_layout.graph.stops()) {
        const auto node = std::ranges::find(nodes, stop.number, &ChapterNodeData::index);
        if (node != nodes.end())
            m_stops += {stop.number, stop.place, *node};
    }
    layPaths();
    m_marker.setGraph(m_layout.graph, [this](int from, int to) { return canWalk(from, to); });
    if (const auto active = activeNode(); active.type != Journey::NodeType::Undefined)
        m_marker.teleportToNode(active.index);
    if (!followed)
        return;
    auto &journey = app.get<JourneyWorlds>();
    // The player may go on to another chapter while this one is still in sight.
    const auto isHere = [this, &journey] {
        return journey.activeWorld().worldSlug == m_world && journey.activeChapter().index == m_chapter.index;
    };
    connect(&journey.status(), &JourneyStatus::chapterNodeChanged, this,
            [this, isHere](int number, const ChapterNodeData &node) {
                if (isHere())
                    change(number, node);
            });
    connect(&journey, &BaseFeature::updated, this, [this, &journey, isHere] {
        if (!isHere())
            return;
        m_chapter = journey.activeChapter();
        Q_EMIT chapterChanged();
        // No message tells of new prices and rewards, so all stops are compared.
        const auto newest = journey.activeChapterNodes();
        for (const auto &now : newest) {
            const auto known = node(now.index);
            if (known != now && known.isSameAs(now))
                change(now.index, now);
        }
    });
}

ChapterNodeData ChapterMap::node(int number) const
{
    const auto stop = std::ranges::find(m_stops, number, &ChapterStop::number);
    return stop == m_stops.end() ? ChapterNodeData() : stop->node;
}

QPointF ChapterMap::placeOf(int number) const
{
    const auto *stop = m_layout.graph.stop(number);
    return stop ? stop->place : QPointF();
}

ChapterNodeData ChapterMap::activeNode() const
{
    const auto stop = std::ranges::find_if(m_stops, [](const ChapterStop &one) { return one.node.isActive(); });
    return stop == m_stops.end() ? ChapterNodeData() : stop->node;
}

ChapterNodeData ChapterMap::endpoint() const
{
    const auto stop = std::ranges::find_if(
        m_stops, [](const ChapterStop &one) { return one.node.type == Journey::NodeType::Endpoint; });
    return stop == m_stops.end() ? ChapterNodeData() : stop->node;
}

ChapterNodeData ChapterMap::nextNode(int number) const
{
    std::optional<ChapterNodeData> other;
    for (const int next : m_layout.graph.next(number)) {
        const auto there = node(next);
        if (there.status != Journey::NodeStatus::Inactive)
            continue;
        if (there.type == Journey::NodeType::Task)
            return there;
        if (!other)
            other = there;
    }
    return other.value_or(ChapterNodeData());
}

QStringList ChapterMap::issues(int activeChapter) const
{
    QList<ChapterNodeData> nodes;
    for (const auto &stop : m_stops)
        nodes += stop.node;
    // Stops that the map has no place for are counted, so that the check names them.
    for (auto extra = nodes.size(); extra < m_nodeCount; ++extra)
        nodes += ChapterNodeData{.index = -1};
    return chapterIssues(m_layout, nodes, activeChapter);
}

/// The marker only walks on visible ways to open stops, and never onto the great chest.
bool ChapterMap::canWalk(int from, int to) const
{
    const auto here = node(from), there = node(to);
    return there.type != Journey::NodeType::Endpoint && !there.isClosed()
        && (here.visibleConnections().contains(to) || there.visibleConnections().contains(from));
}

void ChapterMap::change(int number, const ChapterNodeData &node)
{
    const auto stop = std::ranges::find(m_stops, number, &ChapterStop::number);
    if (stop == m_stops.end())
        return;
    const auto change = NodeChange::between(stop->node, node);
    const bool waysChange = stop->node.status != node.status || stop->node.isFinished() != node.isFinished()
        || !change.newPaths.isEmpty();
    stop->node = node;
    Q_EMIT stopsChanged();
    if (waysChange)
        layPaths(number, change.newPaths);
    if (change != NodeChange())
        Q_EMIT nodeChanged(number, change);
}

void ChapterMap::layPaths(int freshFrom, const QList<int> &freshTo)
{
    QHash<QString, MapPath> known;
    for (const auto &path : m_paths)
        known.insert(path.key(), path);
    m_paths.clear();
    for (const auto &stop : m_layout.graph.stops()) {
        const auto here = node(stop.number);
        const auto visible = here.visibleConnections();
        for (const auto &link : stop.next) {
            if (!visible.contains(link.to))
                continue;
            auto path = known.value(QStringLiteral("%1-%2").arg(stop.number).arg(link.to));
            if (path.points.isEmpty())
                path = MapPath::along(m_layout.graph, stop.number, link.to);
            path.fresh = path.fresh || (stop.number == freshFrom && freshTo.contains(link.to));
            const auto there = node(link.to);
            path.done = (here.isFinished() || here.isDone()) && !there.isClosed() && !there.isHidden();
            m_paths += path;
        }
    }
    Q_EMIT pathsChanged();
}
