#pragma once

#include "sandbox/server.h"

namespace Backend::DiggerPart {

/// A place of the field, and what lies in it.
struct Place {
    enum Status { Hidden, Dug, Open };
    Status status = Hidden;
    QString shape;
    int part = 0;
    QString digger;
    qint64 opensAt = 0;
    Rewards prize;
    bool scanned = false; // a scan's centre
    bool seen = false; // by a scan
    SAVED(status, shape, part, digger, opensAt, prize, scanned, seen)
};

/// A player's dig, with two rivals. All times are in seconds.
struct Dig {
    enum Status { Inactive, Pending, Playing, GameQuit, RewardOpen, RewardCollected };
    Status status = Inactive;
    bool begun = false; // before that nothing happens
    qint64 next = 0; // when this status ends by itself; 0 for never
    qint64 nextRival = 0;
    qint64 closes = 0;
    int stage = 1;
    QList<Place> places;
    int shovels = 1; // from spins
    int rounds = 0; // towards the next one
    int boughtShovels = 0;
    int detectors = 1;
    int dug = 0;
    int found = 0;
    int missed = 0;
    Rewards finds;
    bool hasResult = false;
    SAVED_AS("fossil dig", status, begun, next, nextRival, closes, stage, places, shovels, rounds, boughtShovels,
             detectors, dug, found, missed, finds, hasResult)
};

/// Runs the dig: waiting, three stages, and the finds to collect.
class DigSite
{
public:
    explicit DigSite(Server &server);

    Json address() const;
    void act(Player &player, const QString &tool, int x, int y);
    void sell(Player &player, const QString &id, qint64 price);
    void tick(Player &player);
    void countRound(Player &player);

    void enter(Player &player, Dig::Status status);
    void giveTools(Player &player, int shovels, int detectors);
    void hidePrize(Player &player);
    void digUpSkeleton(Player &player);
    void nextStage(Player &player);
    void closeSoon(Player &player);
    void sendBroken(const Player &player);
    void sendSeveral(Player &player);
    void cut() { m_line.cut(); }

private:
    void hear(Player &player, const Json &command);
    void send(Player &player);
    Json stateOf(const Player &player) const;
    Json gameOf(const Dig &dig) const;
    void bury(Dig &dig);
    void open(Player &player, Place &place);
    void digAsRival(Player &player);
    void finish(Player &player);

    Server &m_server;
    Line &m_line;
};

} // namespace Backend::DiggerPart
