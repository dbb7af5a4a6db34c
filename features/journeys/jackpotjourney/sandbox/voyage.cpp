#include "voyage.h"

using namespace std::chrono_literals;

namespace Backend::JackpotPart {

const Goal goals[]
    = {{"spin-count", {"Make 5 spins", "Mach 5 Spins", "Wykonaj 5 spinów"}, 5},
       {"bet-amount-sum", {"Bet 5,000 chips", "Setze 5.000 Chips", "Postaw 5000 żetonów"}, 5000},
       {"win-amount-sum", {"Win 5,000 chips", "Gewinne 5.000 Chips", "Wygraj 5000 żetonów"}, 5000},
       {"win-streak",
        {"Win 3 times in a row, with a bet of 1,000 at least", "Gewinne 3-mal in Folge, mit einem Einsatz ab 1.000",
         "Wygraj 3 razy z rzędu, przy stawce co najmniej 1000"},
        3}};
const Goal film{"video-watch", {"Watch it to the end", "Schau es bis zum Ende an", "Obejrzyj do końca"}, 1};

Voyage::Voyage(Server &server, Player &player) : m_server(server), m_player(player), m_travel(player.state<Travel>())
{
    if (m_travel.expired > 0 && m_travel.expired <= server.clock.now() && !m_travel.finished)
        m_travel = {};
}

const Goal &Voyage::goal(int port, int task) const
{
    return kind(port) == 'V' ? film : goals[task];
}

int Voyage::stars(int status) const
{
    int sum = 0;
    for (const auto &port : m_travel.ports)
        sum += int(std::ranges::count(port.tasks, status, &PortTask::status));
    return sum;
}

int Voyage::total() const
{
    int sum = 0;
    for (const auto &port : m_travel.ports)
        sum += int(port.tasks.size());
    return sum;
}

int Voyage::least(int port) const
{
    int sum = 0;
    for (int i = 0; i < port; ++i)
        sum += std::min<int>(1, int(m_travel.ports[i].tasks.size()));
    return kind(port) == 'T' ? total() : sum;
}

int Voyage::status(int port) const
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

void Voyage::begin(const QString &slug)
{
    const auto &chart = chartOf(slug);
    m_travel = {.map = slug, .expired = m_server.clock.in(72h)};
    for (const char *kind = chart.ports; *kind; ++kind)
        m_travel.ports += Port{QList<PortTask>(*kind == 'G' ? chart.tasks : *kind == 'V' ? 1 : 0), false};
}

Rewards Voyage::rewardsOf(int port) const
{
    const qint64 worth = 40'000 * chart().reward;
    return kind(port) == 'T' ? Rewards{{"chips", worth * 10}, {"joker", 20}} : Rewards{{"chips", worth}};
}

Json Voyage::tasks(int port) const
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
             {"i18nTitle", wanted.title.in(m_player.locale)}});
    }
    return Json::object({{"data", Json::array(list)}});
}

Json Voyage::state() const
{
    if (m_travel.map.isEmpty())
        return inData({{"Status", "Locked"}, {"Map", Json()}, {"Nodes", Json::array({})}, {"JokerPrices", prices()}});
    static constexpr const char *types[] = {"task-game", "task-video", "reward-milestone", "reward-final"};
    QList<Json> nodes;
    for (int i = 0; i < m_travel.ports.size(); ++i) {
        const auto &port = m_travel.ports[i];
        const auto count = [&port](int status) { return std::ranges::count(port.tasks, status, &PortTask::status); };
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

PortTask &Voyage::task(const Json &request)
{
    const int port = portIn(request), id = int(request["taskId"].toInteger(-1)) - port * 10;
    if (id < 0 || id >= m_travel.ports[port].tasks.size())
        throw Refusal{40, "There is no such task"};
    return m_travel.ports[port].tasks[id];
}

int Voyage::portIn(const Json &request) const
{
    const int port = int(request["slug"].toInteger(-1));
    if (!isUnderWay() || port < 0 || port >= m_travel.ports.size())
        throw Refusal{40, "There is no such port"};
    if (status(port) < 2)
        throw Refusal{41, "This port is closed"};
    return port;
}

void Voyage::tell(const char *event, int port, int task) const
{
    const auto one = Json::object(
        {{"id", port * 10 + task},
         {"progress", int(std::min(100.0, m_travel.ports[port].tasks[task].amount * 100 / goal(port, task).amount))}});
    m_server.push(
        m_player, "_user_journey3",
        Json::object({{"event", event}, {"nodes", Json::array({Json::object({{"tasks", Json::array({one})}})})}}));
}

void Voyage::add(int port, int task, double amount)
{
    auto &here = m_travel.ports[port].tasks[task];
    if (here.status > 0 || amount <= 0)
        return;
    here.amount += amount;
    if (here.amount >= goal(port, task).amount)
        here.status = 1;
    tell(here.status == 1 ? "task-achieved" : "task-progress", port, task);
}

void Voyage::achieveNext()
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

} // namespace Backend::JackpotPart
