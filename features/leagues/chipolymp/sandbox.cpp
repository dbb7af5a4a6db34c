#include "sandbox/server.h"

using namespace Qt::StringLiterals;
using namespace std::chrono_literals;

namespace Backend::ChipOlympPart {

constexpr auto eventSlug = "biggest-winner2";
constexpr qint64 targets[]{5'000, 10'000, 20'000, 40'000, 80'000, 160'000, 320'000, 640'000, 1'250'000, 2'500'000};
constexpr int stepCount = int(std::size(targets));
constexpr int slipAtRound = 2;

constexpr qint64 rewardOf(int step)
{
    return targets[step] / 5;
}

struct Climber {
    int step = 0; // counted from the lowest; above the last one there is none
    int climbDown = 0; // in percent
    QList<int> unpaid; // steps that were reached and aren't claimed
    SAVED_AS("chip ladder", step, climbDown, unpaid)
};

Json ladderOf(const Climber &climber)
{
    QList<int> fromTop;
    for (int step = stepCount; step-- > 0;)
        fromTop += step;
    const auto steps = arrayOf(fromTop, [&](int step) {
        return Json::object({{"step", step + 1},
                             {"win", targets[step]},
                             {"reward", rewardOf(step)},
                             {"status",
                              step < climber.step        ? "won"
                                  : step == climber.step ? "active"
                                                         : "next"}});
    });
    return Json::object(
        {{"biggestWinnerData", Json::object({{"steps", steps}, {"climbProgress", climber.climbDown}})}});
}

void stepUp(Server &server, Player &player)
{
    auto &climber = player.state<Climber>();
    if (climber.step >= stepCount)
        return;
    const int reached = climber.step++;
    climber.climbDown = 0;
    climber.unpaid += reached;
    server.push(player, "suite_user_newBiggestWin2",
                Json::object({{"winAmount", targets[reached]},
                              {"nextWinAmount", climber.step < stepCount ? targets[climber.step] : 0},
                              {"rewardAmount", rewardOf(reached)}}));
}

void tellClimbDown(Server &server, const Player &player, const char *type, int percent)
{
    server.push(player, "suite_user_biggest-winner-climb-down", Json::object({{"type", type}, {"climbDown", percent}}));
}

void stepDown(Server &server, Player &player)
{
    auto &climber = player.state<Climber>();
    climber.climbDown = 0;
    if (climber.step == 0)
        return;
    --climber.step;
    tellClimbDown(server, player, "step-down", 0);
}

/// Nobody slips from the lowest step, so there the gauge rests.
void missed(Server &server, Player &player, int percent)
{
    auto &climber = player.state<Climber>();
    if (climber.step == 0)
        return;
    climber.climbDown += percent;
    if (climber.climbDown >= 100)
        stepDown(server, player);
    else
        tellClimbDown(server, player, "progress", climber.climbDown);
}

} // namespace Backend::ChipOlympPart

void Backend::Features::chipolymp(Server &server)
{
    using namespace ChipOlympPart;
    server.events.addFeature("chipolymp", 5, 5);
    server.events.add({.slug = eventSlug, .type = "biggest-winner2", .runs = 5 * 24h, .ended = [](Player &player) {
                           player.state<Climber>() = {.unpaid = player.state<Climber>().unpaid};
                       }});
    server.answer("events/biggestWinner2Data",
                  [](Player &player, const Json &) { return ladderOf(player.state<Climber>()); });
    server.answer("events/claimBiggestWin2", [&](Player &player, const Json &request) {
        auto &unpaid = player.state<Climber>().unpaid;
        const auto amount = request["rewardAmount"].toInteger();
        const auto step = std::ranges::find_if(unpaid, [&](int step) { return rewardOf(step) == amount; });
        if (step == unpaid.end())
            throw Refusal{40, "No such reward is open"};
        unpaid.erase(step);
        server.grant(player, {{"chips", amount}});
        return Json();
    });
    server.onRound([&](Player &player, const Round &round) {
        if (!server.events.isRunning(eventSlug))
            return;
        const int step = player.state<Climber>().step;
        if (step < stepCount && round.win >= targets[step])
            stepUp(server, player);
        else
            missed(server, player, slipAtRound);
    });
    server.button("ladder.up", "One step up", [&](Player &player) { stepUp(server, player); });
    server.button("ladder.gauge", "Fill the gauge: the next spin slips", [&](Player &player) {
        auto &climber = player.state<Climber>();
        climber.step = std::max(1, climber.step);
        missed(server, player, 98 - climber.climbDown);
    });
    server.button("ladder.down", "One step down", [&](Player &player) { stepDown(server, player); });
    server
        .choice("ladder.stand", "Stand on step", {"1", "5", "10"},
                [](Player &player, const QString &step) {
                    player.state<Climber>().step = std::clamp(step.toInt() - 1, 0, stepCount);
                })
        .free
        = true;
}
