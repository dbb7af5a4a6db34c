#include "journeystatus.h"

#include "foundation/log.h"

#include <QRegularExpression>

using namespace Qt::StringLiterals;

static constexpr char statusTag[] = "journey-worlds";

void JourneyStatus::apply(const Json &data)
{
    // An answer may lack any part of the journey; what is known of it stays.
    if (data["season"].isObject())
        m_season = Records::read<JourneySeason>(data["season"]);
    if (data["world"].isObject())
        setWorld(Records::read<WorldData>(data["world"]));
    if (data["worldChapter"].isObject())
        setChapter(Records::read<ChapterData>(data["worldChapter"]));
    if (data["chapterNodes"].isArray())
        setNodes(Records::readList<ChapterNodeData>(data["chapterNodes"]));
    m_plusKeys = int(data["plusKeyAmount"].toInteger(m_plusKeys));
    if (data["treasureMap"].isObject())
        m_treasureMap = Records::read<TreasureMap>(data["treasureMap"]);
    if (data["plusPasses"].isArray())
        m_plusPasses = data["plusPasses"].toTexts();
    if (data["plusKeyFactory"].isObject())
        m_keyFactory = Records::read<PlusKeyFactory>(data["plusKeyFactory"]);
    if (data["overchargeChest"].isObject())
        setOverchargeChest(Records::read<JourneyOverchargeChest>(data["overchargeChest"]));
    if (data["journeyFinished"].isObject())
        setFinished(Records::read<JourneyFinished>(data["journeyFinished"]));
    Q_EMIT changed();
}

void JourneyStatus::setPlace(const WorldData &world, const ChapterData &chapter, const QList<ChapterNodeData> &nodes)
{
    setWorld(world);
    setChapter(chapter);
    setNodes(nodes);
}

void JourneyStatus::setWorld(const WorldData &world)
{
    const bool isNew = !std::exchange(m_world, world).isSameAs(world);
    Q_EMIT changed(); // its stars may have
    if (isNew)
        Q_EMIT activeWorldChanged(m_world);
}

void JourneyStatus::setChapter(const ChapterData &chapter)
{
    const bool isNew = !std::exchange(m_chapter, chapter).isSameAs(chapter);
    Q_EMIT changed();
    if (isNew)
        Q_EMIT activeChapterChanged(m_chapter);
}

void JourneyStatus::setNodes(const QList<ChapterNodeData> &nodes)
{
    const auto before = std::exchange(m_nodes, nodes);
    for (const auto &old : before) {
        const auto node = std::ranges::find(nodes, old.index, &ChapterNodeData::index);
        if (node == nodes.end() || node->isSameAs(old))
            continue;
        Log::print(u"ChapterNodeChanged: %1"_s.arg(old.index), statusTag);
        Q_EMIT chapterNodeChanged(old.index, *node);
    }
    Q_EMIT changed();
}

void JourneyStatus::setFinished(const JourneyFinished &finished)
{
    const bool replay = m_knownFinished && m_knownFinished->finished && !finished.finished;
    m_knownFinished = m_finished = finished;
    Q_EMIT changed();
    if (replay)
        Q_EMIT journeyReplay();
}

void JourneyStatus::setOverchargeChest(const JourneyOverchargeChest &chest)
{
    const bool progressed = chest.progress != m_overchargeChest.progress;
    m_overchargeChest = chest;
    Q_EMIT changed();
    if (progressed)
        Q_EMIT overchargeProgressed();
}

void JourneyStatus::updateNode(const Json &json)
{
    const auto node = Records::read<ChapterNodeData>(json);
    if (!json.isObject() || node.index < 0 || node.index >= m_nodes.size()) {
        Log::error(u"The chapter has no node %1"_s.arg(node.index), statusTag);
        return;
    }
    m_nodes[node.index] = node;
    Log::print(u"ChapterNodeChanged: %1"_s.arg(node.index), statusTag);
    Q_EMIT chapterNodeChanged(node.index, node);
    Q_EMIT changed();
}

void JourneyStatus::updateProgress(const Json &progress)
{
    const auto number = progress["nodeNumber"].toInteger(-1);
    if (number < 0 || number >= m_nodes.size()) {
        Log::error(u"The chapter has no node %1"_s.arg(number), statusTag);
        return;
    }
    auto &node = m_nodes[number];
    node.stagePercent = int(std::clamp<qint64>(progress["stageProgress"].toInteger(), 0, 100));
    Log::print(u"ChapterNodeChanged: %1"_s.arg(number), statusTag);
    Q_EMIT chapterNodeChanged(node.index, node);
    Q_EMIT changed();
}

void JourneyStatus::parse(const Json &payload)
{
    if (!payload.isObject())
        return;
    constexpr auto setChest = [](JourneyStatus &status, const Json &json) {
        if (json["overchargeChest"].isObject())
            status.setOverchargeChest(Records::read<JourneyOverchargeChest>(json["overchargeChest"]));
    };
    static const QHash<QString, void (*)(JourneyStatus &, const Json &)> events{
        {u"journey-status-updated"_s,
         [](JourneyStatus &status, const Json &json) {
             if (json["world"].isObject())
                 status.setWorld(Records::read<WorldData>(json["world"]));
             if (json["worldChapter"].isObject())
                 status.setChapter(Records::read<ChapterData>(json["worldChapter"]));
             if (json["chapterNodes"].isArray())
                 status.setNodes(Records::readList<ChapterNodeData>(json["chapterNodes"]));
         }},
        {u"node-stage-finished"_s, [](JourneyStatus &status, const Json &json) { status.updateNode(json["node"]); }},
        {u"node-stage-failed"_s, [](JourneyStatus &status, const Json &json) { status.updateNode(json["node"]); }},
        {u"node-progress-updates"_s,
         [](JourneyStatus &status, const Json &json) { status.updateProgress(json["nodeProgress"]); }},
        {u"plus-keys-updated"_s,
         [](JourneyStatus &status, const Json &json) {
             status.m_plusKeys = int(json["plusKeyAmount"].toInteger(status.m_plusKeys));
         }},
        {u"plus-key-factory-collect"_s,
         [](JourneyStatus &status, const Json &json) {
             if (json["plusKeyStorage"].isObject())
                 status.m_keyFactory = Records::read<PlusKeyFactory>(json["plusKeyStorage"]);
         }},
        {u"plus-pass-purchase"_s,
         [](JourneyStatus &status, const Json &json) {
             if (!json["plusPasses"].isArray()) {
                 Log::error(u"A purchase without the plus passes"_s, statusTag);
                 return;
             }
             status.m_plusPasses = json["plusPasses"].toTexts();
             Q_EMIT status.plusPassPurchased();
         }},
        {u"overcharge-chest-progress-updates"_s, setChest},
        {u"overcharge-chest-collect"_s, setChest},
        {u"journey-finished-updated"_s,
         [](JourneyStatus &status, const Json &json) {
             if (json["journeyFinished"].isObject())
                 status.setFinished(Records::read<JourneyFinished>(json["journeyFinished"]));
         }},
    };
    const auto event = payload["event"].toText();
    if (const auto apply = events.value(event)) {
        Log::print(u"Journey4 Socket: "_s + event, statusTag);
        apply(*this, payload);
        Q_EMIT changed();
    } else {
        Log::error(u"Journey4 Socket not parsed: "_s + event, statusTag);
    }
}

ChapterNodeData JourneyStatus::activeNode() const
{
    const auto node = std::ranges::find_if(m_nodes, &ChapterNodeData::isActive);
    return node == m_nodes.end() ? ChapterNodeData() : *node;
}

ChapterNodeData JourneyStatus::currentEndpoint() const
{
    const auto node = std::ranges::find(m_nodes, Journey::NodeType::Endpoint, &ChapterNodeData::type);
    return node == m_nodes.end() ? ChapterNodeData() : *node;
}

bool JourneyStatus::hasJourneyStarted() const
{
    return m_chapter.index != 1 || activeNode().type != Journey::NodeType::StartPoint;
}

bool JourneyStatus::isActiveChapterAllPlusNodesCompleted() const
{
    return std::ranges::all_of(m_nodes,
                               [](const ChapterNodeData &node) { return !node.plusNode || node.completed.isValid(); });
}

bool JourneyStatus::isHere(const WorldData &world, const ChapterData &chapter) const
{
    return world.worldSlug == m_world.worldSlug && chapter.index == m_chapter.index;
}

QList<int> JourneyStatus::userPlusPassNumbers() const
{
    QList<int> numbers;
    for (const auto &slug : m_plusPasses)
        numbers += plusPassNumber(slug);
    return numbers;
}

int JourneyStatus::plusPassNumber(const QString &slug)
{
    static const QRegularExpression number(u"pass(\\d+)"_s);
    return number.match(slug).captured(1).toInt();
}
