#include "rules.h"

#include <numeric>

using namespace Qt::StringLiterals;
using namespace std::chrono_literals;

namespace Backend::JourneyPart {

namespace {

/// A kind of task, and what its three stages ask for on an easy stone.
struct Task {
    const char *wire;
    std::array<qint64, 3> goals;
    qint64 least = 0; // bet or win that counts
};
constexpr Task tasks[] = {
    {"task-spin-count", {3, 6, 10}},
    {"task-win-single-count", {2, 4, 6}, 2000},
    {"task-bet-sum", {10'000, 20'000, 40'000}},
    {"task-win-sum", {10'000, 25'000, 50'000}},
    {"task-spin-minbet-count", {4, 8, 12}, 1000},
    {"task-win-streak-count", {1, 2, 3}},
    {"task-win-special-count", {1, 1, 2}},
    {"task-win-streak-minbet-count", {1, 2, 3}, 1000},
};
constexpr const char *finds[]
    = {"treasure-map-piece", "reward", "next-change-subtype", "hidden-path", "next-change-multiplier", "hidden-nodes"};
constexpr const char *standings[] = {"Hidden", "Failed", "Pending", "Active", "Inactive", "Locked", "Completed"};
constexpr const char *chapterStandings[]
    = {"Pending", "Locked", "Hidden", "Inactive", "Active", "Finished", "Completed"};
constexpr const char *difficulties[] = {"Easy", "Medium", "Hard"};
constexpr int mapPieces = 6;
constexpr qint64 chestGoal = 50;
constexpr qint64 taskTime = 120;

int stageCount(Kind kind)
{
    return kind == Kind::Start ? 0 : kind == Kind::Task || kind == Kind::End ? 3 : 1;
}

int starCount(Kind kind)
{
    return kind == Kind::Task ? 3 : kind == Kind::Start || kind == Kind::End ? 0 : 1;
}

Json whenSet(qint64 time)
{
    return time > 0 ? Json(time) : Json();
}

QString gameFor(const Player &player, Dice &dice)
{
    static constexpr const char *games[] = {"moon-owl", "honey-heist", "dino-derby"};
    if (dice.oneIn(4))
        return {};
    if (dice.oneIn(3))
        return QString::fromLatin1(games[dice.between(0, 2)]);
    const auto &all = Catalogue::get().games();
    for (int i = 0; i < 40; ++i) {
        const auto &game = all[dice.between(0, 300)];
        if (game.unlockLevel <= std::max(5, player.level) && game.unlockGroup == 0)
            return game.slug;
    }
    return QString::fromLatin1(games[0]);
}

WorldState newWorld(const World &world, const Player &player)
{
    WorldState state;
    for (const auto &chapter : world.chapters) {
        Dice dice(quint64(chapter.number * 101 + chapter.width()));
        ChapterState fresh{chapter.plus              ? ChapterLocked
                               : chapter.hidden      ? ChapterHidden
                               : chapter.number == 1 ? ChapterActive
                                                     : ChapterPending,
                           {}};
        int tasksSoFar = 0;
        for (const auto &stop : chapter.stops) {
            Node node;
            node.status = stop.kind == Kind::Start ? Active : stop.hidden ? Hidden : Pending;
            node.difficulty = stop.difficulty;
            node.stages.resize(stageCount(stop.kind));
            if (stop.kind == Kind::Task || stop.kind == Kind::Plus) {
                const bool first = chapter.number == 1 && tasksSoFar++ == 0;
                node.task = first ? 0 : int(dice.between(0, std::size(tasks) - 1));
                node.game = first ? u"moon-owl"_s : gameFor(player, dice);
                node.golden = !first && dice.oneIn(9);
            }
            fresh.nodes += node;
        }
        // The first stops behind the start are open at once.
        for (const auto &way : chapter.stops[0].next) {
            if (!way.hidden)
                fresh.nodes[way.to].status = Inactive;
        }
        state.chapters += fresh;
    }
    return state;
}

} // namespace

Rules::Rules(Server &server, Player &player) : journey(player.state<Journey>()), m_server(server), m_player(player)
{
    for (const auto &world : worlds()) {
        const auto slug = QString::fromLatin1(world.slug);
        if (!world.chapters.isEmpty() && journey.worlds[slug].chapters.size() != world.chapters.size())
            journey.worlds[slug] = newWorld(world, player);
    }
}

Node &Rules::node(int number)
{
    auto &nodes = chapterState().nodes;
    if (number < 0 || number >= nodes.size())
        throw Refusal{40, "There is no such stop"};
    return nodes[number];
}

Node *Rules::activeNode()
{
    auto &nodes = chapterState().nodes;
    const auto active = std::ranges::find(nodes, int(Active), &Node::status);
    return active == nodes.end() ? nullptr : &*active;
}

int Rules::starsIn(const Chapter &chapter, const ChapterState &state) const
{
    int stars = 0;
    for (const auto &stop : chapter.stops)
        stars += stop.kind == Kind::End ? 0 : state.nodes[stop.number].collected();
    return stars;
}

int Rules::starsOf(int number)
{
    const auto &stops = world().chapters[number - 1].stops;
    return std::accumulate(stops.begin(), stops.end(), 0,
                           [](int sum, const Stop &stop) { return sum + starCount(stop.kind); });
}

int Rules::goalOf(int chest)
{
    static constexpr int percent[] = {40, 70, 100};
    return (starsOf(worldState().active) * percent[chest] + 99) / 100;
}

double Rules::goal(const Node &node, int stage) const
{
    return double(tasks[node.task].goals[size_t(std::min(stage, 2))]) * (1 + .5 * node.difficulty);
}

// What the client reads

Rewards Rules::rewardsOf(const Chapter &chapter, const Node &node, const Stop &stop, int stage) const
{
    const qint64 worth = 2000 * chapter.number * (1 + node.difficulty);
    switch (stop.kind) {
    case Kind::Task:
        return {{"chips", worth * (stage + 1)}};
    case Kind::Plus:
        return {{"chips", worth * 10}};
    case Kind::Prize:
        return stop.number % 2 ? Rewards{{"joker", 2 + node.difficulty}} : Rewards{{"chips", worth * 8}};
    case Kind::Multiplier:
        return {{"chips", worth * 5 * node.multiplier}};
    case Kind::Shortcut:
        return {{"chips", worth * 8}};
    case Kind::Compass:
        return node.find == 1 ? Rewards{{"chips", worth * 6}, {"joker", 3}} : Rewards{{"chips", worth}};
    case Kind::End:
        return {{"chips", 25'000 * chapter.number * (stage + 1) * (stage + 1)}};
    default:
        return {};
    }
}

int Rules::target(int number)
{
    for (const auto &way : stop(number).next) {
        if (stop(way.to).kind == Kind::Task && !way.hidden)
            return way.to;
    }
    return stop(number).next.isEmpty() ? number : stop(number).next.first().to;
}

Json Rules::stageJson(const Chapter &chapter, const Node &node, const Stop &stop, int stage) const
{
    const auto &state = node.stages[stage];
    Members members{{"stageNumber", stage + 1},
                    {"achieved", whenSet(state.achieved)},
                    {"collected", whenSet(state.collected)},
                    {"rewards", toJson(rewardsOf(chapter, node, stop, stage))}};
    if (stop.kind == Kind::Task || stop.kind == Kind::Plus) {
        const auto &task = tasks[node.task];
        const int shown = stop.kind == Kind::Plus ? 2 : stage;
        members += {{"goalAmount", qint64(goal(node, shown))},
                    {"minBetAmount", task.least},
                    {"singleWinAmount", task.least},
                    {"specialWinType", "Big Win"}};
        members.emplaceBack("jokerUnlockPrice", 3 * (stage + 1) + 2 * node.difficulty);
    }
    if (stop.kind == Kind::Multiplier || stop.kind == Kind::Shortcut) {
        members += {{"timeOffset", taskTime}, {"timeExpired", whenSet(node.deadline)}, {"walletOffset", 10'000}};
        if (node.goal > 0)
            members.emplaceBack("goalAmount", node.goal);
    }
    return Json::object(members);
}

Json Rules::nodeJson(const Chapter &chapter, const ChapterState &state, int number)
{
    static constexpr const char *types[]
        = {"StartPoint", "Task", "Task", "Reward", "Special", "Special", "Special", "Endpoint"};
    const auto &stop = chapter.stops[number];
    const auto &node = state.nodes[number];
    QList<Json> stages;
    for (int i = 0; i < node.stages.size(); ++i)
        stages += stageJson(chapter, node, stop, i);
    if (stop.kind == Kind::End) {
        static constexpr int percent[] = {40, 70, 100};
        const int total = starsOf(chapter.number);
        for (int i = 0; i < 3; ++i)
            stages[i] = stages[i].with("goalAmount", (total * percent[i] + 99) / 100);
    }
    if (stop.kind == Kind::Compass) {
        const int to = target(number);
        const auto &next = state.nodes[to];
        const auto changed = [&](int task) {
            auto other = next;
            other.task = task;
            return Json::object({{"subType", tasks[task].wire},
                                 {"gameSlug", next.game.isEmpty() ? Json() : Json(next.game)},
                                 {"stageConfigs", Json::array({stageJson(chapter, other, chapter.stops[to], 0)})}});
        };
        const int harder = (next.difficulty + 1) % 3;
        const bool isSubtype = node.find == 2;
        stages[0]
            = stages[0]
                  .with("randomEventType", finds[node.find])
                  .with("randomEventTargetNode", to)
                  .with("changeRevertPrice", 2)
                  .with("changeMultiplierOld", difficulties[next.difficulty])
                  .with("changeMultiplierNew", difficulties[harder])
                  .with("changeTaskOld", changed(next.task))
                  .with("changeTaskNew", changed(isSubtype ? (next.task + 1) % int(std::size(tasks)) : next.task));
    }
    const auto subType = stop.kind == Kind::Multiplier ? "special-timetask-multiplier"
        : stop.kind == Kind::Shortcut                  ? "special-timetask-shortcut"
        : stop.kind == Kind::Compass                   ? "special-random-event"
                                                       : tasks[node.task].wire;
    const int achieved = node.achieved();
    const double wanted = stop.kind == Kind::Task ? goal(node, achieved)
        : stop.kind == Kind::Plus                 ? goal(node, 2)
                                                  : double(std::max<qint64>(1, node.goal));
    Members members{{"nodeNumber", number},
                    {"status", standings[node.status]},
                    {"type", types[int(stop.kind)]},
                    {"subType", subType},
                    {"difficulty", difficulties[node.difficulty]},
                    {"stageProgress",
                     achieved >= node.stages.size() && stop.kind != Kind::Multiplier
                         ? 100
                         : qint64(std::min(100.0, node.amount * 100 / wanted))},
                    {"stageConfigs", Json::array(stages)},
                    {"stageAmountAchieved", achieved},
                    {"stageAmountCollected", node.collected()},
                    {"starAmountTotal", starCount(stop.kind)},
                    {"starAmountCollected", stop.kind == Kind::End ? 0 : node.collected()},
                    {"plusNode", stop.kind == Kind::Plus},
                    {"isGoldenSlotTask", node.golden},
                    {"started", whenSet(node.started)},
                    {"finished", whenSet(node.finished)},
                    {"completed", whenSet(node.completed)},
                    {"connections", arrayOf(stop.next, [&](const Way &way) {
                         const bool hidden = (way.hidden || state.nodes[way.to].status == Hidden) && !node.found;
                         return Json::object(
                             {{"linkedTo", way.to}, {"visible", !hidden && state.nodes[way.to].status != Hidden}});
                     })}};
    if (stop.kind == Kind::Plus)
        members.emplaceBack("plusKeyPrice", 3);
    if (!node.game.isEmpty())
        members.emplaceBack("gameSlug", node.game);
    return Json::object(members);
}

Json Rules::nodes(int number)
{
    const auto &chapter = world().chapters[number - 1];
    auto &state = worldState().chapters[number - 1];
    const bool differs = m_server.switches.isOn("journey.mismatch");
    return arrayOf(chapter.stops, [&](const Stop &stop) {
        auto json = nodeJson(chapter, state, stop.number);
        return differs && stop.number == 2 ? json.with("type", "Reward") : json;
    });
}

Json Rules::chapterJson(int number)
{
    const auto &chapter = world().chapters[number - 1];
    const auto &state = worldState().chapters[number - 1];
    const auto count = [&](auto isOne) {
        return std::ranges::count_if(chapter.stops,
                                     [&](const Stop &stop) { return isOne(stop, state.nodes[stop.number]); });
    };
    const auto &end = state.nodes.last();
    const bool waits = count([](const Stop &, const Node &node) { return node.achieved() > node.collected(); }) > 0;
    const auto isPrize = [](const Stop &stop) { return stop.kind == Kind::Prize; };
    const auto isSecret = [](const Stop &stop) { return stop.kind == Kind::Compass || stop.hidden; };
    return Json::object(
        {{"chapterNumber", number},
         {"assetSlug", chapter.landmark},
         {"status", chapterStandings[state.status]},
         {"plusChapter", chapter.plus},
         {"treasureMapChapter", chapter.vault},
         {"nodeAmountTotal", chapter.stops.size()},
         {"nodeAmountUnlock",
          count([](const Stop &, const Node &node) { return node.status >= Active && node.status != Locked; })},
         {"starAmountTotal", starsOf(number)},
         {"starAmountCollected", starsIn(chapter, state)},
         {"rewardAmountTotal", count([&](const Stop &stop, const Node &) { return isPrize(stop); })},
         {"rewardAmountCollected",
          count([&](const Stop &stop, const Node &node) { return isPrize(stop) && node.collected() > 0; })},
         {"secretAmountTotal", count([&](const Stop &stop, const Node &) { return isSecret(stop); })},
         {"secretAmountCollected",
          count([&](const Stop &stop, const Node &node) { return isSecret(stop) && node.collected() > 0; })},
         {"chapterProgress", end.achieved()},
         {"includedPlusBonus", 10 * count([](const Stop &stop, const Node &node) {
                                   return stop.kind == Kind::Plus && node.collected() > 0;
                               })},
         {"hasCollectables", waits},
         {"finished", whenSet(end.finished)},
         {"nextChapter", chapter.next.isEmpty() ? 0 : chapter.next.first()}});
}

Json Rules::chapters()
{
    return arrayOf(world().chapters, [&](const Chapter &chapter) { return chapterJson(chapter.number); });
}

Json Rules::worldJson(const World &world)
{
    const auto slug = QString::fromLatin1(world.slug);
    int stars = 0, total = 0;
    bool finished = !world.chapters.isEmpty();
    const auto &state = journey.worlds[slug];
    for (const auto &chapter : world.chapters) {
        const auto &chapterState = state.chapters[chapter.number - 1];
        stars += starsIn(chapter, chapterState);
        for (const auto &stop : chapter.stops)
            total += starCount(stop.kind);
        if (!chapter.plus && !chapter.vault && !chapter.hidden)
            finished = finished && chapterState.nodes.last().collected() > 0;
    }
    const bool waits = slug == u"world-dunes" && worldJson(worlds().first())["status"].toText() != u"Finished";
    return Json::object({{"worldSlug", slug},
                         {"worldName", world.name},
                         {"status",
                          waits                       ? "Locked"
                              : finished              ? "Finished"
                              : slug == journey.world ? "Active"
                                                      : "Inactive"},
                         {"starAmountTotal", total},
                         {"starAmountCollected", stars},
                         {"chapterAmountTotal", world.chapters.size()},
                         {"locked", world.locked},
                         {"expired", world.event ? Json(m_server.state<Season>().end) : Json()}});
}

Json Rules::factoryJson() const
{
    return Json::object({{"amount", journey.factory},
                         {"storage", 3},
                         {"productionPerDay", 24},
                         {"nextBooking", m_server.clock.now() / 3600 * 3600 + 3600}});
}

static Json chestJson(const Journey &journey)
{
    const bool full = journey.overcharge >= chestGoal;
    return Json::object({{"level", 1},
                         {"progress", double(journey.overcharge) / double(chestGoal)},
                         {"status", full ? "full" : "charging"},
                         {"goal", chestGoal},
                         {"points", journey.overcharge},
                         {"rewards", toJson(Rewards{{"chips", 150'000}, {"joker", 10}})}});
}

Json Rules::status()
{
    const auto &season = m_server.state<Season>();
    return inData(
        {{"world", worldJson(world())},
         {"worldChapter", chapterJson(worldState().active)},
         {"chapterNodes", nodes(worldState().active)},
         {"plusKeyAmount", journey.keys},
         {"treasureMap", Json::object({{"pieceAmountTotal", mapPieces}, {"pieceAmountCollected", journey.pieces}})},
         {"plusKeyFactory", factoryJson()},
         {"overchargeChest", chestJson(journey)},
         {"journeyFinished",
          Json::object({{"finished", journey.finished},
                        {"completedRegularChapters", journey.finished},
                        {"completedPlusChapters", false},
                        {"completedBonusChapters", false},
                        {"displaySeasonResetLayer", journey.renewed}})},
         {"season", Json::object({{"seasonNumber", 1}, {"start", season.start}, {"end", season.end}})},
         {"plusPasses", Json(journey.passes)}});
}

Json Rules::statistics()
{
    qint64 sums[8]{};
    static constexpr const char *names[]
        = {"starAmountCollected",   "starAmountTotal",   "nodeAmountUnlock",      "nodeAmountTotal",
           "rewardAmountCollected", "rewardAmountTotal", "secretAmountCollected", "secretAmountTotal"};
    for (const auto &chapter : chapters()) {
        for (int i = 0; i < 8; ++i)
            sums[i] += chapter[names[i]].toInteger();
    }
    return inData({{"starsCollected", sums[0]},
                   {"starsTotal", sums[1]},
                   {"nodesUnlocked", sums[2]},
                   {"nodesTotal", sums[3]},
                   {"rewardsCollected", sums[4]},
                   {"rewardsTotal", sums[5]},
                   {"secretsCollected", sums[6]},
                   {"secretsTotal", sums[7]},
                   {"replays", journey.replays},
                   {"replayBooster", .1 * journey.replays},
                   {"replayBoosterMax", .5}});
}

void Rules::push(const char *event, Members members)
{
    members.prepend({"event", event});
    m_server.push(m_player, "_user_journey4", Json::object({{"payload", Json::object(members)}}));
}

void Rules::pushStatus()
{
    push("journey-status-updated",
         {{"world", worldJson(world())},
          {"worldChapter", chapterJson(worldState().active)},
          {"chapterNodes", nodes(worldState().active)}});
}

void Rules::pushKeys()
{
    push("plus-keys-updated", {{"plusKeyAmount", journey.keys}});
}

// What the player does

void Rules::switchWorld(const QString &slug)
{
    const auto &wanted = worldOf(slug);
    if (slug != QLatin1StringView(wanted.slug) || wanted.chapters.isEmpty()
        || worldJson(wanted)["status"].toText() == u"Locked")
        throw Refusal{41, "This world isn't open"};
    journey.world = slug;
}

void Rules::switchChapter(int number)
{
    if (number < 1 || number > world().chapters.size())
        throw Refusal{40, "There is no such chapter"};
    auto &wanted = worldState().chapters[number - 1];
    if (wanted.status < ChapterInactive)
        throw Refusal{41, "This chapter waits"};
    auto &left = chapterState();
    left.status = left.nodes.last().collected() == 3 ? ChapterCompleted : ChapterInactive;
    wanted.status = ChapterActive;
    worldState().active = number;
}

void Rules::switchNode(int number)
{
    auto &wanted = node(number);
    if (wanted.status == Active)
        return;
    if (wanted.status != Inactive && wanted.status != Completed)
        throw Refusal{41, "This stop waits"};
    if (auto *left = activeNode()) {
        const bool isStart = left == &chapterState().nodes.first();
        left->status = isStart || left->completed > 0 ? Completed : Inactive;
        if (isStart)
            left->finished = left->completed = m_server.clock.now();
    }
    wanted.status = Active;
    if (wanted.started == 0)
        wanted.started = m_server.clock.now();
}

void Rules::open(int number)
{
    auto &next = node(number);
    if (next.status != Pending)
        return;
    const auto kind = stop(number).kind;
    if (kind == Kind::End)
        return;
    next.status = kind == Kind::Plus ? Locked : Inactive;
    if (kind == Kind::Prize || kind == Kind::Compass)
        next.stages[0].achieved = m_server.clock.now();
    if (kind == Kind::Compass) {
        const auto chosen = m_server.switches.value("journey.find");
        const auto place
            = std::ranges::find_if(finds, [&](const char *find) { return chosen == QLatin1StringView(find); });
        next.find = place == std::end(finds) ? journey.finds % 6 : int(place - std::begin(finds));
    }
}

void Rules::openNext(int number)
{
    for (const auto &way : stop(number).next) {
        if (!way.hidden || node(number).found)
            open(way.to);
    }
}

/// A stage is done: the next one begins, or the stop is complete.
void Rules::reach(int number)
{
    auto &reached = node(number);
    const int stage = reached.achieved();
    if (stage >= reached.stages.size())
        return;
    reached.stages[stage].achieved = m_server.clock.now();
    reached.amount = 0;
    if (stage + 1 == reached.stages.size())
        reached.completed = m_server.clock.now();
}

void Rules::countStars()
{
    const int end = int(chapterState().nodes.size()) - 1;
    const int stars = starsIn(chapter(), chapterState());
    while (node(end).achieved() < 3 && stars >= goalOf(node(end).achieved())) {
        reach(end);
        node(end).status = Inactive;
        if (node(end).finished == 0)
            node(end).finished = m_server.clock.now();
    }
}

Rewards Rules::collectStage(int number, int stage)
{
    auto &from = node(number);
    if (stage < 1 || stage > from.stages.size() || from.stages[stage - 1].achieved == 0)
        throw Refusal{42, "This stage isn't achieved"};
    if (from.stages[stage - 1].collected > 0)
        throw Refusal{43, "This stage is collected"};
    const auto now = m_server.clock.now();
    const auto rewards = rewardsOf(chapter(), from, stop(number), stage - 1);
    from.stages[stage - 1].collected = now;
    if (from.finished == 0)
        from.finished = now;
    const auto kind = stop(number).kind;
    if (kind == Kind::End) {
        if (stage == 1) {
            for (const int next : chapter().next) {
                auto &opened = worldState().chapters[next - 1];
                if (opened.status == ChapterPending
                    && (!world().chapters[next - 1].vault || journey.pieces >= mapPieces))
                    opened.status = ChapterInactive;
            }
        }
    } else {
        if (kind == Kind::Prize || kind == Kind::Compass)
            from.completed = now;
        if (from.status == Inactive && from.completed > 0)
            from.status = Completed;
        if (kind == Kind::Compass) {
            const int to = target(number);
            ++journey.finds;
            switch (from.find) {
            case 0:
                journey.pieces = std::min(mapPieces, journey.pieces + 1);
                break;
            case 2:
                node(to).task = (node(to).task + 1) % int(std::size(tasks));
                break;
            case 4:
                node(to).difficulty = (node(to).difficulty + 1) % 3;
                break;
            case 3:
            case 5: {
                from.found = true;
                auto &nodes = chapterState().nodes;
                for (const auto &one : chapter().stops) {
                    if (nodes[one.number].status == Hidden) {
                        nodes[one.number].status = Pending;
                        nodes[one.number].found = true;
                    }
                    if (std::ranges::any_of(one.next, &Way::hidden))
                        nodes[one.number].found = true;
                }
                for (const auto &one : chapter().stops) {
                    if (nodes[one.number].finished > 0)
                        openNext(one.number);
                }
                break;
            }
            default:
                break;
            }
        }
        openNext(number);
        countStars();
    }
    m_server.grant(m_player, rewards);
    return rewards;
}

Rewards Rules::collectables()
{
    Rewards all;
    for (const auto &one : chapter().stops) {
        const auto &from = node(one.number);
        for (int i = 0; i < from.stages.size(); ++i) {
            if (from.stages[i].achieved > 0 && from.stages[i].collected == 0)
                all += rewardsOf(chapter(), from, one, i);
        }
    }
    return all;
}

Rewards Rules::collectAll()
{
    Rewards all;
    for (const auto &one : chapter().stops) {
        for (int i = 0; i < node(one.number).stages.size(); ++i) {
            const auto &stage = node(one.number).stages[i];
            if (stage.achieved > 0 && stage.collected == 0 && one.kind != Kind::Compass)
                all += collectStage(one.number, i + 1);
        }
    }
    return all;
}

void Rules::finishWithJokers(int number, int stage)
{
    auto &wanted = node(number);
    const auto kind = stop(number).kind;
    if ((kind != Kind::Task && kind != Kind::Plus) || wanted.status < Active || wanted.status == Locked
        || stage != wanted.achieved() + 1 || stage > wanted.stages.size())
        throw Refusal{41, "Jokers can't finish this stage"};
    m_server.spendJokers(m_player, 3 * stage + 2 * wanted.difficulty);
    reach(number);
}

void Rules::unlockPlus(int number)
{
    if (node(number).status != Locked)
        throw Refusal{41, "This stop isn't locked"};
    if (journey.keys < 3)
        throw Refusal{44, "Too few keys"};
    journey.keys -= 3;
    node(number).status = Inactive;
}

void Rules::revert(int number, int stage)
{
    if (journey.keys < 2)
        throw Refusal{44, "Too few keys"};
    const int find = std::exchange(node(number).find, 1);
    try {
        collectStage(number, stage);
    } catch (const Refusal &) {
        node(number).find = find;
        throw;
    }
    node(number).find = find;
    journey.keys -= 2;
}

void Rules::startEvent(int number)
{
    auto &event = node(number);
    const auto kind = stop(number).kind;
    if (event.status != Active || event.deadline > 0 || (kind != Kind::Multiplier && kind != Kind::Shortcut))
        throw Refusal{41, "This task can't be started"};
    event.deadline = m_server.clock.now() + taskTime;
    event.goal = kind == Kind::Shortcut ? m_player.chips + 10'000 : 60'000;
    event.amount = 0;
    m_server.setAlarm(m_player, "journey time", event.deadline);
}

// What happens in the games

void Rules::played(const Round &round)
{
    auto *active = activeNode();
    if (!active)
        return;
    const int number = int(active - chapterState().nodes.data());
    const auto kind = stop(number).kind;
    if (active->completed > 0) {
        journey.overcharge = std::min(chestGoal, journey.overcharge + 1);
        push("overcharge-chest-progress-updates", {{"overchargeChest", chestJson(journey)}});
        return;
    }
    if (kind == Kind::Multiplier || kind == Kind::Shortcut) {
        if (active->deadline <= m_server.clock.now())
            return;
        active->amount = kind == Kind::Shortcut
            ? std::max(0.0, double(active->goal) - double(std::max<qint64>(0, active->goal - m_player.chips)))
            : active->amount + double(round.win);
        if (active->amount >= double(active->goal)) {
            endEvent(true);
            return;
        }
    } else if (kind == Kind::Task || kind == Kind::Plus) {
        const bool counts = active->golden
            ? m_server.ask(m_player, "is golden", round.game).toBool() || round.game == active->game
            : active->game.isEmpty() || round.game == active->game;
        if (!counts)
            return;
        const auto least = tasks[active->task].least;
        switch (active->task) {
        case 0:
            active->amount += 1;
            break;
        case 1:
            active->amount += round.win >= least ? 1 : 0;
            break;
        case 2:
            active->amount += double(round.bet);
            break;
        case 3:
            active->amount += double(round.win);
            break;
        case 4:
            active->amount += round.bet >= least ? 1 : 0;
            break;
        case 6:
            active->amount += round.win >= 10 * round.bet ? 1 : 0;
            break;
        default:
            active->amount = round.win > 0 && round.bet >= least ? active->amount + 1 : 0;
            break;
        }
        if (active->amount >= goal(*active, kind == Kind::Plus ? 2 : active->achieved())) {
            achieve(number);
            return;
        }
    } else {
        return;
    }
    push("node-progress-updates",
         {{"nodeProgress",
           Json::object({{"nodeNumber", number},
                         {"stageProgress", nodeJson(chapter(), chapterState(), number)["stageProgress"]}})}});
}

void Rules::achieve(int number)
{
    reach(number);
    push("node-stage-finished", {{"node", nodeJson(chapter(), chapterState(), number)}});
    pushStatus(); // the chapter has something to collect now
}

void Rules::endEvent(bool won)
{
    auto *active = activeNode();
    if (!active || active->deadline == 0 || active->achieved() > 0)
        return;
    const int number = int(active - chapterState().nodes.data());
    const double share = won ? 1 : active->amount / double(std::max<qint64>(1, active->goal));
    const bool multiplies = stop(number).kind == Kind::Multiplier;
    m_server.cancelAlarm(m_player, "journey time");
    if (won || (multiplies && share >= .3)) {
        active->multiplier = !multiplies || share >= .9 ? 3 : share >= .6 ? 2 : 1;
        const double reached = active->amount;
        reach(number);
        active->amount = won ? double(active->goal) : reached;
        push("node-stage-finished", {{"node", nodeJson(chapter(), chapterState(), number)}});
        pushStatus();
        return;
    }
    active->deadline = std::min(active->deadline, m_server.clock.now());
    active->status = Failed;
    active->finished = m_server.clock.now();
    push("node-stage-failed", {{"node", nodeJson(chapter(), chapterState(), number)}});
    // The way goes on all the same, from the last stop that can be stood on.
    openNext(number);
    for (const auto &way : stop(number).next) {
        if (node(way.to).status == Inactive) {
            switchNode(way.to);
            break;
        }
    }
    pushStatus();
}

void Rules::timeIsUp()
{
    endEvent(false);
}

/// Collects until the next chest is earned.
void Rules::fillChests(int chest)
{
    for (auto &hidden : chapterState().nodes) {
        hidden.found = hidden.found || chest > 3;
        if (chest > 3 && hidden.status == Hidden)
            hidden.status = Pending;
    }
    for (const auto &one : chapter().stops) {
        if (one.kind == Kind::End || one.kind == Kind::Start || node(one.number).status == Hidden
            || (one.kind != Kind::Task && one.kind != Kind::Prize && chest < 4))
            continue;
        auto &filled = node(one.number);
        for (int i = 0; i < filled.stages.size() && node(int(chapterState().nodes.size()) - 1).achieved() < chest;
             ++i) {
            if (filled.stages[i].achieved == 0)
                reach(one.number);
            if (filled.stages[i].collected == 0) {
                if (filled.status == Pending || filled.status == Locked)
                    filled.status = Inactive;
                collectStage(one.number, i + 1);
            }
        }
    }
    pushStatus();
}

/// The first chest of each chapter, which opens the next world.
void Rules::finishWorld()
{
    const int here = worldState().active;
    for (const auto &one : world().chapters) {
        if (one.plus || one.vault || one.hidden)
            continue;
        worldState().active = one.number;
        fillChests(1);
        if (chapterState().nodes.last().collected() == 0)
            collectStage(int(chapterState().nodes.size()) - 1, 1);
    }
    worldState().active = here;
    pushStatus();
}

} // namespace Backend::JourneyPart
