#pragma once

#include "circuit.h"

namespace Backend::RacingPart {

/// Five laps for flags, which climb a ladder of rewards.
class SlotRaceCircuit : public Circuit
{
public:
    explicit SlotRaceCircuit(Server &server);

    Json ladder(Player &player) const;
    /// As many flags as the next two steps take.
    void reachTwoSteps(Player &player) const;

protected:
    bool takes(const QString &command) const override { return command == u"optin"; }
    int players(const Player &) const override { return m_server.switches.isOn("race.crowded") ? 8 : 6; }
    qint64 rewardAt(const Run &run, int place) const override;
    Rewards prizeOf(const Run &run) const override;
    int dueSteps(Player &player) const override;

private:
    Json book(Player &player, const Json &request) const;
};

} // namespace Backend::RacingPart
