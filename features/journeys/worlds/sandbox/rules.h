#pragma once

#include "maps.h"

namespace Backend::JourneyPart {

/// The words of the wire for how a stop stands.
enum Standing { Hidden, Failed, Pending, Active, Inactive, Locked, Completed };
enum ChapterStanding {
    ChapterPending,
    ChapterLocked,
    ChapterHidden,
    ChapterInactive,
    ChapterActive,
    ChapterFinished,
    ChapterCompleted
};

struct Stage {
    qint64 achieved = 0;
    qint64 collected = 0;
    SAVED(achieved, collected)
};

struct Node {
    int status = Pending;
    int task = 0; // a place in the table of tasks
    int difficulty = 0;
    QString game; // empty: any
    bool golden = false;
    QList<Stage> stages;
    double amount = 0; // of the running stage
    qint64 started = 0;
    qint64 finished = 0;
    qint64 completed = 0;
    qint64 deadline = 0;
    qint64 goal = 0; // of a time task
    int multiplier = 1;
    int find = 0; // of a compass
    bool found = false; // the hidden ways from here
    SAVED(status, task, difficulty, game, golden, stages, amount, started, finished, completed, deadline, goal,
          multiplier, find, found)

    int achieved() const
    {
        return int(std::ranges::count_if(stages, [](const Stage &one) { return one.achieved > 0; }));
    }
    int collected() const
    {
        return int(std::ranges::count_if(stages, [](const Stage &one) { return one.collected > 0; }));
    }
};

struct ChapterState {
    int status = ChapterPending;
    QList<Node> nodes;
    SAVED(status, nodes)
};

struct WorldState {
    int active = 1;
    QList<ChapterState> chapters;
    SAVED(active, chapters)
};

struct Journey {
    QString world = QStringLiteral("world-palms");
    QMap<QString, WorldState> worlds;
    qint64 keys = 0;
    int factory = 1; // keys that wait in it
    qint64 factoryHour = 0; // it has booked up to there
    int pieces = 0;
    qint64 overcharge = 0;
    int finds = 0; // so many compasses have found something
    int ending = 0; // by a switch: 1 finished, 2 complete
    bool renewed = false;
    QStringList passes;
    int replays = 0;
    SAVED_AS("journeys", world, worlds, keys, factory, factoryHour, pieces, overcharge, finds, ending, renewed, passes,
             replays)
};

struct Season {
    int number = 1;
    qint64 start = 0;
    qint64 end = 0;
    bool follows = false; // another, at once
    SAVED_AS("journey season", number, start, end, follows)
};

Json chestJson(const Journey &journey);
/// How many factories of the season's beginning a pass is worth.
constexpr int passSize(int number)
{
    return 1 << (number - 1);
}

/// The rules of the journey for one player.
class Rules
{
public:
    Rules(Server &server, Player &player);

    Journey &journey;

    const World &world() const { return worldOf(journey.world); }
    WorldState &worldState() { return journey.worlds[journey.world]; }
    const Chapter &chapter() { return world().chapters[worldState().active - 1]; }
    ChapterState &chapterState() { return worldState().chapters[worldState().active - 1]; }
    Node *activeNode();

    Json status();
    Json chapterJson(int number);
    Json worldJson(const World &world);
    Json nodes(int chapter);
    Json chapters();
    Json statistics();
    Json factoryJson() const;
    Json finishedJson();

    void switchWorld(const QString &slug);
    void switchChapter(int number);
    void switchNode(int number);
    Rewards collectStage(int number, int stage);
    Rewards collectAll();
    Rewards collectables();
    void finishWithJokers(int number, int stage);
    void unlockPlus(int number);
    void revert(int number, int stage);
    void startEvent(int number);
    void collectKeys();
    void fillFactory(bool full);
    void addPass(const QString &slug);
    /// From the first chapter on. What belongs to the season stays.
    void restart();
    void finish(int ending);

    void played(const Round &round);
    void timeIsUp();
    void achieve(int number);
    void endEvent(bool won);
    void fillChests(int chest);
    void finishWorld();
    void pushStatus();
    void pushKeys();

private:
    Node &node(int number);
    const Stop &stop(int number) { return chapter().stops[number]; }
    int standingOf(int chapter);
    int starsOf(int chapter);
    int starsIn(const Chapter &chapter, const ChapterState &state) const;
    int goalOf(int chest);
    void open(int number);
    void openNext(int number);
    void reach(int number);
    void countStars();
    void openChapters();
    Rewards rewardsOf(const Chapter &chapter, const Node &node, const Stop &stop, int stage) const;
    Json nodeJson(const Chapter &chapter, const ChapterState &state, int number);
    Json stageJson(const Chapter &chapter, const Node &node, const Stop &stop, int stage) const;
    double goal(const Node &node, int stage) const;
    void push(const char *event, Members members);
    void produce();
    /// Each pass adds to the factory what it says.
    int factorySize() const
    {
        int size = 1;
        for (const auto &pass : journey.passes)
            size += passSize(pass.last(1).toInt());
        return size;
    }
    int storage() const { return 3 * factorySize(); }
    int productionPerDay() const { return 24 * factorySize(); }
    int target(int number);

    Server &m_server;
    Player &m_player;
};

void sellPasses(Server &server);
void addSeasonSwitches(Server &server);

} // namespace Backend::JourneyPart
