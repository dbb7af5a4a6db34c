#pragma once

#include "sandbox/server.h"

namespace Backend::BetRoulettePart {

struct Stake {
    QString userId;
    QString color;
    qint64 bet = 0;
    SAVED(userId, color, bet)
};

/// A player's pot, with others whom the sandbox makes up. Times are in seconds.
struct Pot {
    enum Phase { Open, Running, Finishing };
    Phase phase = Open;
    bool joined = false; // before that nothing happens
    bool paid = false;
    qint64 nextStep = 0;
    qint64 nextRival = 0;
    int colors = 0; // given out so far
    int viewers = 12;
    QString winner;
    double needle = 0;
    QList<Stake> bets;
    SAVED_AS("pot wheel", phase, joined, paid, nextStep, nextRival, colors, viewers, winner, needle, bets)

    qint64 sum() const;
    Stake *of(const QString &userId);
};

/// Takes bets, draws the winner by share and pays when the needle stands.
class PotWheel
{
public:
    explicit PotWheel(Server &server);

    Json address() const;
    void join(Player &player);
    void bet(Player &player, qint64 chips);
    void tick(Player &player);

    void beginCountdown(Player &player);
    void betHuge(Player &player);
    void fill(Player &player);
    void announce(const Person &winner, qint64 stake, qint64 won);
    void sendBroken(const Player &player);
    void sendSeveral(Player &player);
    void cut() { m_line.cut(); }

private:
    int bankPercent() const { return m_server.hand.either(10, 5); }
    void send(Player &player);
    Json stateOf(Player &player) const;
    Json winnerOf(Player &player) const;
    void add(Pot &pot, const QString &userId, qint64 chips);
    bool addRival(Player &player, qint64 chips);
    void draw(Player &player);
    void pay(Player &player);

    Server &m_server;
    Line &m_line;
};

} // namespace Backend::BetRoulettePart
