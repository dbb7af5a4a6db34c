#include "sandbox/server.h"

#include <QFile>
#include <QPointF>

#include <cmath>

using namespace Qt::StringLiterals;
using namespace std::chrono_literals;

namespace Backend::JackpotPart {

/// A chart in letters: G game, V video, M milestone, T treasure.
struct Chart {
    const char *slug;
    const char *name;
    const char *look; // the name of its pictures
    const char *ports;
    int jokers = 0;
    int tier = 0;
    int difficulty = 1;
    int reward = 1;
    bool isNew = false;
    bool limited = false;
    bool blocked = false;
};
constexpr Chart charts[] = {
    {.slug = "lagoon", .name = "Quiet Lagoon", .look = "lagoon", .ports = "GGVMGGGT", .difficulty = 1, .reward = 2},
    {.slug = "storm",
     .name = "Cape of Storms",
     .look = "storm",
     .ports = "GGVGMGGGT",
     .jokers = 12,
     .difficulty = 3,
     .reward = 3},
    {.slug = "coral",
     .name = "Coral Crown",
     .look = "coral",
     .ports = "GGGVMGGVGGT",
     .tier = 499,
     .difficulty = 3,
     .reward = 5,
     .isNew = true},
    {.slug = "volcano",
     .name = "Fire Islands",
     .look = "volcano",
     .ports = "GGGVGGMGGGGT",
     .difficulty = 5,
     .reward = 4,
     .limited = true},
    {.slug = "north",
     .name = "Northern Passage",
     .look = "north",
     .ports = "GGVMGGGT",
     .difficulty = 4,
     .reward = 4,
     .blocked = true},
};
constexpr int finishPrice = 5;
constexpr const char *games[] = {"moon-owl", "honey-heist", "dino-derby"};

struct PortTask {
    double amount = 0;
    int status = 0; // running, achieved, collected
    SAVED(amount, status)
};
struct Port {
    QList<PortTask> tasks;
    bool collected = false; // a reward
    SAVED(tasks, collected)
};
struct Travel {
    QString map;
    qint64 expired = 0;
    bool finished = false;
    QList<Port> ports;
    SAVED_AS("jackpot journey", map, expired, finished, ports)
};

const Chart &chartOf(const QString &slug)
{
    const auto found
        = std::ranges::find_if(charts, [&](const Chart &one) { return slug == QLatin1StringView(one.slug); });
    if (found == std::end(charts))
        throw Refusal{40, "There is no such chart"};
    return *found;
}

struct Goal {
    const char *wire;
    const char *title;
    double amount;
};
constexpr Goal goals[] = {{"spin-count", "Make 5 spins", 5},
                          {"bet-amount-sum", "Bet 5,000 chips", 5000},
                          {"win-amount-sum", "Win 5,000 chips", 5000}};
constexpr Goal film{"video-watch", "Watch it to the end", 1};

class Voyage
{
public:
    Voyage(Server &server, Player &player) : m_server(server), m_player(player), m_travel(player.state<Travel>())
    {
        if (m_travel.expired > 0 && m_travel.expired <= server.clock.now() && !m_travel.finished)
            m_travel = {};
    }

    Travel &travel() { return m_travel; }
    const Chart &chart() const { return chartOf(m_travel.map); }
    bool isUnderWay() const { return !m_travel.map.isEmpty() && !m_travel.finished; }
    char kind(int port) const { return chart().ports[port]; }
    QString gameOf(int port) const { return QString::fromLatin1(games[port % std::size(games)]); }
    const Goal &goal(int port, int task) const { return kind(port) == 'V' ? film : goals[task]; }

    int stars(int status) const
    {
        int sum = 0;
        for (const auto &port : m_travel.ports)
            sum += int(std::ranges::count(port.tasks, status, &PortTask::status));
        return sum;
    }
    int total() const
    {
        int sum = 0;
        for (const auto &port : m_travel.ports)
            sum += int(port.tasks.size());
        return sum;
    }
    /// A star of each port before it; the treasure wants all.
    int least(int port) const
    {
        int sum = 0;
        for (int i = 0; i < port; ++i)
            sum += std::min<int>(1, int(m_travel.ports[i].tasks.size()));
        return kind(port) == 'T' ? total() : sum;
    }
    /// locked, restricted, running, finished
    int status(int port) const
    {
        const auto &here = m_travel.ports[port];
        const bool isTask = !here.tasks.isEmpty();
        if (isTask ? std::ranges::all_of(here.tasks, [](const PortTask &task) { return task.status == 2; })
                   : here.collected)
            return 3;
        if (stars(2) >= least(port))
            return 2;
        return port > 0 && status(port - 1) < 2 ? 0 : 1;
    }

    void begin(const QString &slug)
    {
        const auto &chart = chartOf(slug);
        m_travel = {.map = slug, .expired = m_server.clock.in(72h)};
        for (const char *kind = chart.ports; *kind; ++kind)
            m_travel.ports += Port{QList<PortTask>(*kind == 'G' ? 3 : *kind == 'V' ? 1 : 0), false};
    }

    Rewards rewardsOf(int port) const
    {
        const qint64 worth = 40'000 * chart().reward;
        return kind(port) == 'T' ? Rewards{{"chips", worth * 10}, {"joker", 20}} : Rewards{{"chips", worth}};
    }
    Json tasks(int port) const
    {
        QList<Json> list;
        for (int i = 0; i < m_travel.ports[port].tasks.size(); ++i) {
            const auto &task = m_travel.ports[port].tasks[i];
            const auto &wanted = goal(port, i);
            list += Json::object(
                {{"id", port * 10 + i},
                 {"status", task.status}, // a number here, a name below
                 {"type", wanted.wire},
                 {"goal", qint64(wanted.amount)},
                 {"progress", int(std::min(100.0, task.amount * 100 / wanted.amount))},
                 {"conditions", Json::object({{"minWin", 0}, {"minBet", 0}, {"winType", ""}})},
                 {"rewards", kind(port) == 'V' ? Json::array({}) : toJson(Rewards{{"chips", 3000 * (i + 1)}})},
                 {"isGoldenSlotUsable", i == 2},
                 {"i18nTitle", wanted.title}});
        }
        return Json::object({{"data", Json::array(list)}});
    }
    Json state() const
    {
        if (m_travel.map.isEmpty())
            return inData(
                {{"Status", "Locked"}, {"Map", Json()}, {"Nodes", Json::array({})}, {"JokerPrices", prices()}});
        static constexpr const char *types[] = {"task-game", "task-video", "reward-milestone", "reward-final"};
        QList<Json> nodes;
        for (int i = 0; i < m_travel.ports.size(); ++i) {
            const auto &port = m_travel.ports[i];
            const auto count
                = [&port](int status) { return std::ranges::count(port.tasks, status, &PortTask::status); };
            const int type = QByteArrayView("GVMT").indexOf(kind(i));
            nodes += Json::object({{"slug", i},
                                   {"status", status(i)},
                                   {"type", types[type]},
                                   {"starsTotal", port.tasks.size()},
                                   {"starsAchieved", count(1)},
                                   {"starsCollected", count(2)},
                                   {"game", type == 0 ? Json(gameOf(i)) : Json()},
                                   {"rewards", type > 1 ? toJson(rewardsOf(i)) : Json::array({})},
                                   {"requirements", Json::object({{"starsMin", least(i)}})}});
        }
        return inData({{"Status", m_travel.finished ? "Finished" : "Running"},
                       {"Map", m_travel.map},
                       {"Duration", 72 * 3600},
                       {"StarsTotal", total()},
                       {"StarsAchieved", stars(1)},
                       {"StarsCollected", stars(2)},
                       {"Started", m_travel.expired - 72 * 3600},
                       {"Expired", m_travel.expired},
                       {"Nodes", Json::array(nodes)},
                       {"JokerPrices", prices()}});
    }

    PortTask &task(const Json &request)
    {
        const int port = portIn(request), id = int(request["taskId"].toInteger(-1)) - port * 10;
        if (id < 0 || id >= m_travel.ports[port].tasks.size())
            throw Refusal{40, "There is no such task"};
        return m_travel.ports[port].tasks[id];
    }
    int portIn(const Json &request) const
    {
        const int port = int(request["slug"].toInteger(-1));
        if (!isUnderWay() || port < 0 || port >= m_travel.ports.size())
            throw Refusal{40, "There is no such port"};
        if (status(port) < 2)
            throw Refusal{41, "This port is closed"};
        return port;
    }
    void tell(const char *event, int port, int task) const
    {
        const auto one = Json::object(
            {{"id", port * 10 + task},
             {"progress",
              int(std::min(100.0, m_travel.ports[port].tasks[task].amount * 100 / goal(port, task).amount))}});
        m_server.push(
            m_player, "_user_journey3",
            Json::object({{"payload",
                           Json::object({{"event", event},
                                         {"nodes", Json::array({Json::object({{"tasks", Json::array({one})}})})}})}}));
    }
    void add(int port, int task, double amount)
    {
        auto &here = m_travel.ports[port].tasks[task];
        if (here.status > 0 || amount <= 0)
            return;
        here.amount += amount;
        if (here.amount >= goal(port, task).amount)
            here.status = 1;
        tell(here.status == 1 ? "task-achieved" : "task-progress", port, task);
    }
    /// The first task that runs at a port that is open.
    void achieveNext()
    {
        for (int port = 0; port < m_travel.ports.size(); ++port) {
            for (int task = 0; task < m_travel.ports[port].tasks.size(); ++task) {
                if (status(port) == 2 && m_travel.ports[port].tasks[task].status == 0) {
                    add(port, task, goal(port, task).amount);
                    return;
                }
            }
        }
    }

private:
    static Json prices() { return Json::object({{"ExpireUnlock", 20}, {"TaskFinish", finishPrice}, {"MapBuy", 12}}); }

    Server &m_server;
    Player &m_player;
    Travel &m_travel;
};

QByteArray picture(const Chart &chart, const char *name)
{
    QFile file(
        u":/drawings/jackpotjourney/bundles/%1/%2.webp"_s.arg(QLatin1StringView(chart.look), QLatin1StringView(name)));
    return file.open(QFile::ReadOnly) ? file.readAll() : QByteArray();
}

/// Three ports in a row, to and fro, from the bottom to the top.
QPointF placeOf(int port, int count)
{
    const int rows = (count + 2) / 3, row = port / 3, column = row % 2 ? 2 - port % 3 : port % 3;
    return {66.0 + column * 114, 500 - row * (430.0 / std::max(1, rows - 1)) + 16 * std::sin(port * 2.1)};
}

BundleFiles bundleOf(const Chart &chart)
{
    const int count = int(std::strlen(chart.ports));
    QList<Json> nodes;
    for (int i = 0; i < count; ++i) {
        const auto at = placeOf(i, count);
        QList<Json> next;
        if (i + 1 < count)
            next += Json::object({{"to", i + 1}});
        nodes += Json::object({{"number", i}, {"at", Json::array({at.x(), at.y()})}, {"next", Json::array(next)}});
    }
    const auto map = Json::object({{"width", 360}, {"height", 560}, {"nodes", Json::array(nodes)}});
    return {{u"thumbnail.webp"_s, picture(chart, "thumbnail")},
            {u"map.webp"_s, picture(chart, "map")},
            {u"bg.webp"_s, picture(chart, "bg")},
            {u"bundle.json"_s,
             Json::object({{"map_prefab", map}, {"thumbnail", "thumbnail.webp"}, {"map", "map.webp"}}).toJson()}};
}

Json offerOf(const Voyage &journey, const Chart &chart, const QString &current)
{
    const bool isCurrent = current == QLatin1StringView(chart.slug) && journey.isUnderWay();
    Members members{{"Status",
                     chart.blocked                       ? "Blocked"
                         : isCurrent                     ? "Current"
                         : chart.jokers + chart.tier > 0 ? "Buyable"
                                                         : "Playable"},
                    {"Slug", chart.slug},
                    {"Name", chart.name},
                    {"Duration", 72 * 3600},
                    {"JokerPrice", chart.jokers},
                    {"DifficultyLevel", chart.difficulty},
                    {"RewardLevel", chart.reward},
                    {"NewMap", chart.isNew},
                    {"TimeLimited", chart.limited}};
    if (chart.tier > 0)
        members.emplaceBack(
            "ShopItem",
            Json::object({{"Slug", "journey3-"_L1 + QLatin1StringView(chart.slug)}, {"MobileUsdPrice", chart.tier}}));
    return Json::object(members);
}

} // namespace Backend::JackpotPart

void Backend::Features::jackpotjourney(Server &server)
{
    using namespace JackpotPart;
    server.events.addFeature("journey3", 5, 5);
    server.answer("journey3/journey/get-v2",
                  [&](Player &player, const Json &) { return Voyage(server, player).state(); });
    server.answer("journey3/map-selector/get", [&](Player &player, const Json &) {
        Voyage journey(server, player);
        return inData({{"Maps", arrayOf(charts, [&](const Chart &chart) {
                            return offerOf(journey, chart, journey.travel().map);
                        })}});
    });
    server.answer("journey3/map-selector/select", [&](Player &player, const Json &request) {
        const auto &chart = chartOf(request["map"].toText());
        if (chart.blocked || chart.tier > 0 || request["price"].toInteger(-1) != chart.jokers)
            throw Refusal{41, "This chart isn't to be had like that"};
        if (chart.jokers > 0)
            server.spendJokers(player, chart.jokers);
        Voyage(server, player).begin(request["map"].toText());
        return Json();
    });
    server.answer("journey3/map-selector/buy", [&](Player &player, const Json &request) {
        const auto &chart = chartOf(request["map"].toText());
        if (chart.tier == 0)
            throw Refusal{41, "This chart isn't sold"};
        return inData(
            {{"ShoppingCartId",
              server.till.cart(player,
                               {.tier = chart.tier, .kind = "journey3 map", .data = Json(request["map"].toText())})}});
    });
    server.till.onBook("journey3 map",
                       [&](Player &player, Order &order) { Voyage(server, player).begin(order.data.toText()); });
    server.answer("journey3/node/tasks/get", [&](Player &player, const Json &request) {
        const Voyage journey(server, player);
        return journey.tasks(journey.portIn(request));
    });
    server.answer("journey3/node/task/finish", [&](Player &player, const Json &request) {
        Voyage journey(server, player);
        auto &task = journey.task(request);
        if (task.status != 0)
            throw Refusal{42, "This task is done"};
        server.spendJokers(player, finishPrice);
        task.status = 1;
        return journey.tasks(journey.portIn(request));
    });
    server.answer("journey3/node/task/collect", [&](Player &player, const Json &request) {
        Voyage journey(server, player);
        auto &task = journey.task(request);
        if (task.status != 1)
            throw Refusal{42, "There is nothing to collect"};
        task.status = 2;
        const int port = int(request["slug"].toInteger());
        if (journey.kind(port) == 'G')
            server.grant(player, {{"chips", 3000 * (request["taskId"].toInteger() - port * 10 + 1)}});
        server.tell(player, "stars won");
        return journey.state();
    });
    server.answer("journey3/node/reward/collect", [&](Player &player, const Json &request) {
        Voyage journey(server, player);
        const int port = journey.portIn(request);
        auto &here = journey.travel().ports[port];
        if (!here.tasks.isEmpty() || here.collected)
            throw Refusal{42, "There is nothing to collect"};
        here.collected = true;
        server.grant(player, journey.rewardsOf(port));
        journey.travel().finished = journey.kind(port) == 'T';
        return Json();
    });
    server.onRound([&](Player &player, const Round &round) {
        if (player.state<Travel>().map.isEmpty())
            return;
        Voyage journey(server, player);
        for (int port = 0; journey.isUnderWay() && port < journey.travel().ports.size(); ++port) {
            if (journey.kind(port) != 'G' || journey.status(port) != 2 || journey.gameOf(port) != round.game)
                continue;
            journey.add(port, 0, 1);
            journey.add(port, 1, double(round.bet));
            journey.add(port, 2, double(round.win));
            return;
        }
    });
    server.onDeed("video seen", [&](Player &player, const Deed &) {
        Voyage journey(server, player);
        for (int port = 0; journey.isUnderWay() && port < journey.travel().ports.size(); ++port) {
            if (journey.kind(port) == 'V' && journey.status(port) == 2) {
                journey.add(port, 0, 1);
                return;
            }
        }
    });
    server.choice("journey3.begin", "Begin a chart", {"lagoon", "storm", "coral", "volcano"},
                  [&](Player &player, const QString &chart) { Voyage(server, player).begin(chart); });
    server.button("journey3.task", "Achieve a task", [&](Player &player) { Voyage(server, player).achieveNext(); });
    server.button("journey3.stars", "All stars of the chart", [&](Player &player) {
        for (auto &port : Voyage(server, player).travel().ports) {
            for (auto &task : port.tasks)
                task.status = 2;
        }
    });
    server.button("journey3.end", "The chart runs out in 10 s",
                  [&](Player &player) { player.state<Travel>().expired = server.clock.in(10s); });
    for (const auto &chart : charts)
        server.addBundle(QString(u"jackpotjourney/"_s + QLatin1StringView(chart.slug)),
                         [&chart] { return bundleOf(chart); });
}
