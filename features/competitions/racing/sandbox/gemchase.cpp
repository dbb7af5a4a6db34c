#include "gemchase.h"

namespace Backend::RacingPart {

constexpr qint64 isTakenFor = 8'000, isFrozenFor = 5'000, chipsPerGem = 4'000;

/// Percent of one round.
qint64 GemChaseCircuit::progressOf(const Run &, const Runner &runner) const
{
    return runner.progress % gemCount * 100 / gemCount;
}

void GemChaseCircuit::move(Run &run, int index, qint64 gems) const
{
    auto &runner = run.runners[index];
    const auto now = m_server.clock.nowMs();
    if (now < runner.frozenUntil)
        return;
    for (qint64 step = 1; step <= gems; ++step) {
        const auto place = (runner.progress + step) % gemCount;
        if (auto &gem = run.gems[place]; gem.until <= now) {
            gem = {.owner = index + 1, .until = now + isTakenFor};
            ++runner.coins;
        }
        for (int i = 0; i < run.runners.size(); ++i) {
            auto &other = run.runners[i];
            if (i == index || other.progress % gemCount != place || now < other.frozenUntil)
                continue;
            other.frozenBy = index + 1;
            other.frozenUntil = now + isFrozenFor;
            ++runner.overtaken;
        }
    }
    runner.progress += gems;
}

void GemChaseCircuit::spin(Player &, Run &run, const Round &round) const
{
    move(run, 0, round.win > 0 ? m_server.dice.between(4, 6) : m_server.dice.between(2, 3));
}

void GemChaseCircuit::moveRivals(Player &, Run &run) const
{
    for (int i = 1; i < run.runners.size(); ++i) {
        if (m_server.dice.oneIn(4))
            move(run, i, m_server.dice.between(2, 5));
    }
}

/// The player runs into the next one.
void GemChaseCircuit::freezeRival(Player &player) const
{
    auto &run = runOf(player);
    if (run.phase != Run::Running || run.runners.size() < 2)
        return;
    run.runners[1].progress = run.own().progress + 3;
    run.runners[1].frozenUntil = 0;
    sendGame(player, run, GameStatus::RUNNING);
    move(run, 0, 6);
    sendGame(player, run, GameStatus::RUNNING);
}

qint64 GemChaseCircuit::rewardAt(const Run &run, int) const
{
    return run.runners.isEmpty() ? 0 : run.own().coins * chipsPerGem;
}

Rewards GemChaseCircuit::prizeOf(const Run &run) const
{
    return run.reward > 0 ? Rewards{{"chips", run.reward}} : Rewards();
}

} // namespace Backend::RacingPart
