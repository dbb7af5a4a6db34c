#include "tasks.h"

using namespace Qt::StringLiterals;

namespace Backend::JourneyPart {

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
        const bool counts = active->game.isEmpty() || round.game == active->game
            || (active->golden && m_server.ask(m_player, "is golden", round.game).toBool());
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
    // The way goes on all the same. The player always stands somewhere: where it is shut, he goes back a stop.
    openNext(number);
    QList<int> near;
    for (const auto &way : stop(number).next)
        near += way.to;
    for (const auto &one : chapter().stops) {
        if (std::ranges::find(one.next, number, &Way::to) != one.next.end())
            near += one.number;
    }
    const auto next = std::ranges::find_if(near, [&](int to) {
        const int status = node(to).status;
        return (status == Inactive || status == Completed) && stop(to).kind != Kind::End;
    });
    if (next != near.end())
        switchNode(*next);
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
        hidden.found = hidden.found || chest > 2;
        if (chest > 2 && hidden.status == Hidden)
            hidden.status = Pending;
    }
    for (const auto &one : chapter().stops) {
        if (one.kind == Kind::End || one.kind == Kind::Start || node(one.number).status == Hidden
            || (one.kind == Kind::Plus && chest < 4)
            || (one.kind != Kind::Task && one.kind != Kind::Prize && chest < 2))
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
