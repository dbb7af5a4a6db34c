#include "tasks.h"

using namespace Qt::StringLiterals;
using namespace std::chrono_literals;

namespace Backend::JourneyPart {

Rewards Rules::rewardsOf(const Chapter &chapter, const Node &node, const Stop &stop, int stage) const
{
    const qint64 worth = 2000 * chapter.number * (1 + node.difficulty);
    switch (stop.kind) {
    case Kind::Task:
        return stage == 0 ? Rewards{{"Journey4NodeUnlock", 1}, {"Chips", worth}}
                          : Rewards{{"Chips", worth * (stage + 1)}};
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
                    {"starAmountCollected", std::min(starCount(stop.kind), node.collected())},
                    {"plusNode", stop.kind == Kind::Plus},
                    {"isGoldenSlotTask", node.golden && !node.game.isEmpty()},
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
        return differs && stop.number == 2 ? json.with("type", stop.kind == Kind::Prize ? "Task" : "Reward") : json;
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
    const auto next = std::ranges::find_if(chapter.next, [&](int to) { return !world().chapters[to - 1].hidden; });
    const auto isPrize = [](const Stop &stop) { return stop.kind == Kind::Prize; };
    const auto isSecret = [](const Stop &stop) { return stop.kind == Kind::Compass || stop.hidden; };
    return Json::object(
        {{"chapterNumber", number},
         {"assetSlug", chapter.landmark},
         {"status", chapterStandings[standingOf(number)]},
         {"plusChapter", chapter.plus},
         {"treasureMapChapter", chapter.vault},
         {"nodeAmountTotal", chapter.stops.size()},
         {"nodeAmountUnlock", count([&](const Stop &, const Node &node) {
              return state.status >= ChapterInactive && node.status >= Active && node.status != Locked;
          })},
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
         {"nextChapter", next == chapter.next.end() ? 0 : *next}});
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
                         {"worldName", world.name.in(m_player.locale)},
                         {"status",
                          waits                       ? "Locked"
                              : finished              ? "Finished"
                              : slug == journey.world ? "Active"
                                                      : "Inactive"},
                         {"starAmountTotal", total},
                         {"starAmountCollected", stars},
                         {"chapterAmountTotal", world.chapters.size()},
                         {"locked", world.locked},
                         {"expired", m_server.state<Season>().end - (world.event ? 24 * 3600 : 0)}});
}

Json chestJson(const Journey &journey)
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
    auto &season = m_server.state<Season>();
    if (season.follows && season.end <= m_server.clock.now())
        season = {season.number + 1, season.end - 1, m_server.clock.in(24h * 29)};
    return inData(
        {{"world", worldJson(world())},
         {"worldChapter", chapterJson(worldState().active)},
         {"chapterNodes", nodes(worldState().active)},
         {"plusKeyAmount", journey.keys},
         {"treasureMap", Json::object({{"pieceAmountTotal", mapPieces}, {"pieceAmountCollected", journey.pieces}})},
         {"plusKeyFactory", factoryJson()},
         {"overchargeChest", chestJson(journey)},
         {"journeyFinished", finishedJson().with("displaySeasonResetLayer", std::exchange(journey.renewed, false))},
         {"season", Json::object({{"seasonNumber", season.number}, {"start", season.start}, {"end", season.end}})},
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
                   {"replayBooster", std::min(50, 10 * journey.replays)},
                   {"replayBoosterMax", 50}});
}

void Rules::push(const char *event, Members members)
{
    members.prepend({"event", event});
    m_server.push(m_player, "_user_journey4", Json::object(members));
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

} // namespace Backend::JourneyPart
