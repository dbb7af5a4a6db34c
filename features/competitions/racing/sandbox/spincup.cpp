#include "spincup.h"

namespace Backend::RacingPart {

constexpr std::array<qint64, 10> trophiesByPlace{120, 80, 60, 40, 30, 25, 20, 15, 10, 5};

void SpinCupCircuit::spin(Player &player, Run &run, const Round &round) const
{
    run.own().progress += round.win * m_server.ask(player, "booster", "spincup").toInteger(1);
}

/// Rivals win about as much as the player does, some more often than others.
void SpinCupCircuit::moveRivals(Player &player, Run &run) const
{
    const auto usual = std::max<qint64>(20'000, run.own().progress / 12) + 5'000 * player.level / 10;
    for (int i = 1; i < run.runners.size(); ++i) {
        if (m_server.dice.oneIn(6 + i / 2))
            run.runners[i].progress += m_server.dice.between(usual / 4, usual * 2);
    }
}

qint64 SpinCupCircuit::rewardAt(const Run &, int place) const
{
    return place <= int(trophiesByPlace.size()) ? trophiesByPlace[size_t(place - 1)] : 0;
}

Rewards SpinCupCircuit::prizeOf(const Run &run) const
{
    return run.reward > 0 ? Rewards{{"SecondaryCurrency", run.reward}} : Rewards();
}

} // namespace Backend::RacingPart
