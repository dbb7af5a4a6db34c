#include "tasks.h"

#include <numeric>

using namespace Qt::StringLiterals;
using namespace std::chrono_literals;

namespace Backend::JourneyPart {

namespace {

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
    produce();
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
        stars += std::min(starCount(stop.kind), state.nodes[stop.number].collected());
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

// What the player does

void Rules::switchWorld(const QString &slug)
{
    const auto &wanted = worldOf(slug);
    if (slug != QLatin1StringView(wanted.slug) || wanted.chapters.isEmpty()
        || worldJson(wanted)["status"].toText() == u"Locked")
        throw Refusal{41, "This world isn't open"};
    journey.world = slug;
    openChapters(); // a pass may have been bought in another one
}

/// One whose chests are all collected is done, also while the player is still in it.
int Rules::standingOf(int number)
{
    const auto &state = worldState().chapters[number - 1];
    if (state.status != ChapterActive || state.nodes.last().collected() < 3)
        return state.status;
    const bool plusLeft = std::ranges::any_of(world().chapters[number - 1].stops, [&](const Stop &one) {
        return one.kind == Kind::Plus && state.nodes[one.number].completed == 0;
    });
    return plusLeft ? ChapterFinished : ChapterCompleted;
}

void Rules::switchChapter(int number)
{
    if (number < 1 || number > world().chapters.size())
        throw Refusal{40, "There is no such chapter"};
    auto &wanted = worldState().chapters[number - 1];
    if (wanted.status < ChapterInactive)
        throw Refusal{41, "This chapter waits"};
    auto &left = chapterState();
    const int standing = standingOf(worldState().active);
    left.status = standing == ChapterActive ? ChapterInactive : standing;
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
        next.find = place == std::end(finds) ? (journey.finds + 1) % 6 : int(place - std::begin(finds));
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

/// A first chest opens what lies behind it. A vault also wants the whole treasure map, and plus chapters want a pass.
void Rules::openChapters()
{
    auto &states = worldState().chapters;
    for (const auto &from : world().chapters) {
        if (states[from.number - 1].status == ChapterLocked && !journey.passes.isEmpty())
            states[from.number - 1].status = ChapterPending;
    }
    for (const auto &from : world().chapters) {
        if (states[from.number - 1].nodes.last().collected() == 0)
            continue;
        for (const int next : from.next) {
            const bool isShut = world().chapters[next - 1].vault && journey.pieces < mapPieces;
            if (states[next - 1].status == ChapterPending && !isShut)
                states[next - 1].status = ChapterInactive;
        }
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
        openChapters();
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
                openChapters();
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
    if (from.collected() <= starCount(kind))
        m_server.tell(m_player, "stars won");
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

} // namespace Backend::JourneyPart
