#pragma once

#include "sandbox/server.h"
#include "sandbox/texts.h"

namespace Backend::JackpotPart {

/// A chart in letters: G game, V video, M milestone, T treasure.
struct Chart {
    const char *slug;
    Title name;
    const char *look; // the name of its pictures
    const char *ports;
    int jokers = 0;
    int tier = 0;
    int difficulty = 1;
    int reward = 1;
    int tasks = 3; // of a game
    bool isNew = false;
    bool limited = false;
    bool blocked = false;
};
inline const Chart charts[] = {
    {.slug = "lagoon",
     .name = {"Quiet Lagoon", "Stille Lagune", "Cicha laguna"},
     .look = "lagoon",
     .ports = "GGVMGGGT",
     .difficulty = 1,
     .reward = 2},
    {.slug = "storm",
     .name = {"Cape of Storms", "Kap der Stürme", "Przylądek Burz"},
     .look = "storm",
     .ports = "GGVGMGGGT",
     .jokers = 12,
     .difficulty = 3,
     .reward = 3},
    {.slug = "coral",
     .name = {"Coral Crown", "Korallenkrone", "Koralowa korona"},
     .look = "coral",
     .ports = "GGGVMGGVGGT",
     .tier = 499,
     .difficulty = 3,
     .reward = 5,
     .isNew = true},
    {.slug = "volcano",
     .name = {"Fire Islands", "Feuerinseln", "Ogniste wyspy"},
     .look = "volcano",
     .ports = "GGGVGGMGGGGT",
     .difficulty = 5,
     .reward = 4,
     .tasks = 4,
     .limited = true},
    {.slug = "north",
     .name = {"Northern Passage", "Nordpassage", "Przejście Północne"},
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

const Chart &chartOf(const QString &slug);
BundleFiles bundleOf(const Chart &chart);

struct Goal {
    const char *wire;
    Title title;
    double amount;
};

/// One player's journey along a chart.
class Voyage
{
public:
    Voyage(Server &server, Player &player);

    Travel &travel() { return m_travel; }
    const Chart &chart() const { return chartOf(m_travel.map); }
    bool isUnderWay() const { return !m_travel.map.isEmpty() && !m_travel.finished; }
    char kind(int port) const { return chart().ports[port]; }
    QString gameOf(int port) const { return QString::fromLatin1(games[port % std::size(games)]); }
    const Goal &goal(int port, int task) const;

    int stars(int status) const;
    int total() const;
    /// A star of each port before it; the treasure wants all.
    int least(int port) const;
    /// locked, restricted, running, finished
    int status(int port) const;

    void begin(const QString &slug);

    Rewards rewardsOf(int port) const;
    Json tasks(int port) const;
    Json state() const;

    PortTask &task(const Json &request);
    int portIn(const Json &request) const;
    void tell(const char *event, int port, int task) const;
    void add(int port, int task, double amount);
    /// The first task that runs at a port that is open.
    void achieveNext();

private:
    static Json prices() { return Json::object({{"ExpireUnlock", 20}, {"TaskFinish", finishPrice}, {"MapBuy", 12}}); }

    Server &m_server;
    Player &m_player;
    Travel &m_travel;
};

} // namespace Backend::JackpotPart
