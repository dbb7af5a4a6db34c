#include "jackpotpanel.h"

#include "assets/content/dlcmanager.h"
#include "features/slots/play/playscene.h"
#include "foundation/log.h"
#include "framework/games/gamesmanager.h"
#include "framework/rewards/videoads.h"
#include "jackpotjourney.h"

using namespace Qt::StringLiterals;
using JackpotChart::NodeType;

static constexpr char panelTag[] = "JackpotJourney";

App &JackpotPanel::app() const
{
    return App::of(qmlEngine(this));
}

JackpotJourney &JackpotPanel::journey() const
{
    return app().get<JackpotJourney>();
}

void JackpotPanel::componentComplete()
{
    connect(&journey(), &BaseFeature::updated, this, &JackpotPanel::follow);
    connect(&journey(), &JackpotJourney::taskProgressed, this, &JackpotPanel::progress);
    connect(&journey(), &JackpotJourney::taskAchieved, this, [this](int id) {
        if (std::ranges::find(m_tasks, id, &JackpotTask::id) != m_tasks.end())
            start(openTasks(m_wanted), panelTag);
    });
    connect(&journey(), &JackpotJourney::tasksChanged, this, [this](int node, const QList<JackpotTask> &tasks) {
        if (m_view != View::TaskView || node != m_node.index)
            return;
        m_tasks = tasks;
        Q_EMIT changed();
    });
    follow();
}

void JackpotPanel::setView(View view)
{
    m_view = view;
    Q_EMIT changed();
}

void JackpotPanel::activate()
{
    follow();
    const auto &nodes = journey().nodes();
    if (!journey().isUnderWay() || journey().hasAllStars())
        return;
    const auto here = std::ranges::find_if(nodes, [game = app().get<PlayScene>().game()](const JackpotNode &node) {
        return node.gameSlug == game && node.isRunning(); // it may have stops that are done, too
    });
    if (here != nodes.end())
        select(here->index);
}

void JackpotPanel::follow()
{
    if (!journey().isUnderWay() || journey().nodes().isEmpty() || journey().currentMap().isEmpty()) {
        ++m_questions;
        m_node = {};
        m_tasks.clear();
        m_map.clear();
        m_stops.clear();
        m_paths.clear();
        setView(View::StartView);
        return;
    }
    const auto &nodes = journey().nodes();
    if (const auto node = std::ranges::find(nodes, m_node.index, &JackpotNode::index); node != nodes.end())
        m_node = *node;
    if (m_map != journey().currentMap())
        start(loadMap(journey().currentMap()), panelTag);
    else
        layOut();
    if (m_view == View::Unset || m_view == View::StartView)
        m_view = View::MapView;
    Q_EMIT changed();
}

/// One that can't be had leaves the map that is shown.
QCoro::Task<> JackpotPanel::loadMap(QString slug)
{
    m_map = slug;
    const auto bundle = co_await m_scope.wait(app().get<DlcManager>().load(u"jackpotjourney/"_s + slug));
    const auto layout = bundle ? MapLayout::from(*bundle, u"map_prefab"_s) : std::nullopt;
    if (m_map != slug)
        co_return;
    if (!layout) {
        m_map.clear(); // the next news of the journey asks for it again
        co_return;
    }
    m_bundle = bundle;
    m_layout = *layout;
    const auto stops = m_layout.graph.stops().size(), nodes = journey().nodes().size();
    if (stops != nodes)
        Log::error(u"Node count mismatch in Jackpot Journey Map!\nNodes in map: %1. Nodes from Server: %2.\n"
                   "Proceeding with the nodes that exist in the map prefab."_s.arg(stops)
                       .arg(nodes),
                   panelTag);
    Q_EMIT mapChanged();
    layOut();
}

void JackpotPanel::layOut()
{
    m_stops.clear();
    m_paths.clear();
    const auto &nodes = journey().nodes();
    for (const auto &stop : m_layout.graph.stops()) {
        const auto node = std::ranges::find(nodes, stop.number, &JackpotNode::index);
        if (node == nodes.end())
            continue;
        m_stops += {stop.number, stop.place, *node};
        for (const auto &link : stop.next) {
            auto path = MapPath::along(m_layout.graph, stop.number, link.to);
            path.done = node->isFinished();
            m_paths += path;
        }
    }
    Q_EMIT changed();
}

void JackpotPanel::select(int number)
{
    const auto &nodes = journey().nodes();
    const auto node = std::ranges::find(nodes, number, &JackpotNode::index);
    if (node == nodes.end())
        return;
    if (node->type == NodeType::RewardFinal) {
        Q_EMIT treasureWanted();
    } else if (node->type == NodeType::RewardMilestone) {
        ++m_questions;
        m_node = *node;
        setView(View::MilestoneView);
    } else if (node->type != NodeType::Undefined) {
        start(openTasks(number), panelTag);
    }
}

QCoro::Task<> JackpotPanel::openTasks(int number)
{
    m_wanted = number;
    const int question = ++m_questions;
    const auto tasks = co_await m_scope.wait(journey().tasksOf(number));
    const auto &nodes = journey().nodes();
    const auto node = std::ranges::find(nodes, number, &JackpotNode::index);
    if (!tasks || question != m_questions || node == nodes.end())
        co_return;
    m_node = *node;
    m_tasks = tasks.value;
    setView(View::TaskView);
}

void JackpotPanel::showMap()
{
    ++m_questions;
    m_tasks.clear();
    setView(journey().isUnderWay() ? View::MapView : View::StartView);
}

void JackpotPanel::progress(int task, int percent)
{
    const auto known = std::ranges::find(m_tasks, task, &JackpotTask::id);
    if (known == m_tasks.end())
        return;
    known->progress = percent;
    Q_EMIT changed();
}

bool JackpotPanel::isStartable() const
{
    const bool can = m_node.type == NodeType::Video ? app().get<VideoAds>().allowedOnPlatform()
                                                    : m_node.gameSlug != app().get<PlayScene>().game();
    return can && !m_node.tasksFinished();
}

void JackpotPanel::startTask()
{
    if (m_node.type == NodeType::Video)
        start(watchVideo(), panelTag);
    else
        app().get<GamesManager>().playGame(m_node.gameSlug, {{u"event"_s, journey().name()}});
}

QCoro::Task<> JackpotPanel::watchVideo()
{
    const auto result = co_await m_scope.wait(app().get<VideoAds>().watchVideo(VideoAds::Placement::Default));
    if (result == VideoAds::Result::Rewarded)
        co_await openTasks(m_node.index);
}
