#pragma once

#include "circuit.h"

namespace Backend::RacingPart {

/// Round and round a maze of gems: those on the way are the mover's for a while, and whoever is passed is frozen.
class GemChaseCircuit : public Circuit
{
public:
    explicit GemChaseCircuit(Server &server) : Circuit(server, "gem-chase", 4) { }

    void freezeRival(Player &player) const;

protected:
    bool takes(const QString &) const override { return false; }
    int spinsToQualify() const override { return 3; }
    qint64 lasts() const override { return 90'000; }
    bool hasFinishLine() const override { return false; }
    int gems() const override { return gemCount; }
    void spin(Player &player, Run &run, const Round &round) const override;
    void moveRivals(Player &player, Run &run) const override;
    qint64 progressOf(const Run &run, const Runner &runner) const override;
    qint64 rewardAt(const Run &run, int place) const override;
    Rewards prizeOf(const Run &run) const override;

private:
    static constexpr int gemCount = 50;

    void move(Run &run, int runner, qint64 gems) const;
};

} // namespace Backend::RacingPart
