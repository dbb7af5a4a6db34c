#pragma once

#include "circuit.h"

namespace Backend::RacingPart {

/// Two minutes in which wins are the score.
class SpinCupCircuit : public Circuit
{
public:
    explicit SpinCupCircuit(Server &server) : Circuit(server, "spin-cup", 20) { }

protected:
    bool takes(const QString &) const override { return false; }
    int spinsToQualify() const override { return 3; }
    int players(const Player &) const override { return m_server.switches.isOn("race.crowded") ? 100 : 20; }
    qint64 lasts() const override { return 120'000; }
    bool hasFinishLine() const override { return false; }
    void spin(Player &player, Run &run, const Round &round) const override;
    void moveRivals(Player &player, Run &run) const override;
    qint64 rewardAt(const Run &run, int place) const override;
    Rewards prizeOf(const Run &run) const override;
};

} // namespace Backend::RacingPart
