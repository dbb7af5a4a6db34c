#include "derby.h"

namespace Backend::RacingPart {

constexpr qint64 stake = 50'000;
constexpr auto trophies = "SecondaryCurrency";

/// Before the race it is what it costs.
qint64 DerbyCircuit::wagerOf(const Player &, const Run &run) const
{
    return run.phase == Run::Idle ? stake : run.wager;
}

qint64 DerbyCircuit::rewardAt(const Run &run, int place) const
{
    return place == 1 ? run.wager * std::max<qsizetype>(1, run.runners.size()) : 0;
}

QList<Step> DerbyCircuit::stepsOf(const Run &run) const
{
    if (run.wager > 0)
        return {{25, {trophies, 10}}, {50, {"joker", 2}}, {75, {trophies, 50}}};
    if (m_server.switches.isOn("race.many_gifts"))
        return {{15, {trophies, 5}},  {30, {trophies, 10}}, {45, {"joker", 2}},
                {60, {trophies, 15}}, {75, {"joker", 5}},   {90, {trophies, 50}}};
    return {{25, {trophies, 10}}, {50, {trophies, 20}}, {75, {trophies, 30}}};
}

Rewards DerbyCircuit::prizeOf(const Run &run) const
{
    Rewards prize;
    if (run.reward > 0)
        prize += {"chips", run.reward};
    for (const auto &[progress, reward] : stepsOf(run)) {
        if (progress <= run.own().progress)
            prize += reward;
    }
    return prize;
}

} // namespace Backend::RacingPart
