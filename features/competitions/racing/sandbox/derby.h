#pragma once

#include "circuit.h"

namespace Backend::RacingPart {

/// One lap for a wager, which goes to the winner, or for the trophies along the way.
class DerbyCircuit : public Circuit
{
public:
    explicit DerbyCircuit(Server &server) : Circuit(server, "derby", 4) { }

protected:
    bool takes(const QString &command) const override { return command == u"bet"; }
    int players(const Player &) const override { return m_server.switches.value("race.horses").toInt(); }
    qint64 rewardAt(const Run &run, int place) const override;
    QList<Step> stepsOf(const Run &run) const override;
    Rewards prizeOf(const Run &run) const override;
    qint64 wagerOf(const Player &player, const Run &run) const override;
    bool resultComesFirst() const override { return true; }
};

} // namespace Backend::RacingPart
