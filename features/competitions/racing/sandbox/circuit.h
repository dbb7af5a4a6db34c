#pragma once

#include "features/competitions/racing/race.fbs.h"
#include "sandbox/server.h"

namespace Backend::RacingPart {

using namespace ::Race::Wire;

/// One of those who race. The first of a run is the player.
struct Runner {
    QString id;
    qint64 progress = 0; // percent, a score, or the gems that he has passed
    int coins = 0;
    int overtaken = 0;
    int frozenBy = 0; // the number of another one
    qint64 frozenUntil = 0;
    SAVED(id, progress, coins, overtaken, frozenBy, frozenUntil)
};

struct Gem {
    int owner = 0; // the number of a runner
    qint64 until = 0;
    SAVED(owner, until)
};

/// A player's race of one kind, from the first tap to the prize. All times are in milliseconds.
struct Run {
    enum Phase { Idle, Joined, Paid, Matching, Preparing, Running, Late, Pending };
    Phase phase = Idle;
    qint64 since = 0; // of this phase
    qint64 start = 0;
    qint64 end = 0;
    qint64 number = 0; // every one has other rivals
    qint64 wager = 0;
    qint64 reward = 0;
    int place = 0;
    int spins = 0; // towards taking part
    QList<Runner> runners;
    QList<Gem> gems;
    SAVED(phase, since, start, end, number, wager, reward, place, spins, runners, gems)

    Runner &own() { return runners.front(); }
    const Runner &own() const { return runners.front(); }
    /// 1 for whoever leads. Those who are level keep their order.
    int placeOf(qsizetype runner) const;
};

struct Runs {
    QMap<QString, Run> byKind;
    SAVED_AS("races", byKind)
};

struct Step {
    int progress = 0;
    Reward reward;
};

/// A race of one kind. It goes on without the client, and pays once.
class Circuit
{
public:
    Circuit(Server &server, const Name &name, int players);
    virtual ~Circuit() = default;

    Run &runOf(Player &player) const { return player.state<Runs>().byKind[m_name]; }
    QString url() const { return m_line.url(); }
    /// The present state, as somebody hears it who has just come.
    void tell(Player &player) const;
    void sendGame(const Player &player, const Run &run, GameStatus status) const;

    void begin(Player &player) const;
    void startNow(Player &player) const;
    void finish(Player &player, int wantedPlace = 0) const;
    void callOff(Player &player) const;
    void sendRubbish(const Player &player) const;
    void cut() const { m_line.cut(); }
    void loseNextCommand() { m_losesNext = true; }

    /// The way is over when somebody has gone it, or when the time is up.
    static constexpr int wholeWay = 100;

protected:
    virtual bool takes(const QString &command) const = 0;
    virtual int spinsToQualify() const { return 0; }
    virtual int players(const Player &) const { return m_players; }
    virtual qint64 lasts() const { return 300'000; }
    virtual bool hasFinishLine() const { return true; }
    /// Gems that lie there before the start.
    virtual int gems() const { return 0; }
    virtual void spin(Player &player, Run &run, const Round &round) const;
    virtual void moveRivals(Player &player, Run &run) const;
    virtual qint64 progressOf(const Run &, const Runner &runner) const { return runner.progress; }
    virtual qint64 rewardAt(const Run &run, int place) const = 0;
    virtual QList<Step> stepsOf(const Run &) const { return {}; }
    virtual Rewards prizeOf(const Run &run) const = 0;
    virtual qint64 wagerOf(const Player &, const Run &) const { return 0; }
    virtual bool resultComesFirst() const { return false; }
    virtual int dueSteps(Player &) const { return 0; }

    Server &m_server;

private:
    void obey(Player &player, const Json &command) const;
    void tick(Player &player) const;
    void count(Player &player, const Round &round) const;
    void enter(Player &player, Run::Phase phase) const;
    void lineUp(Player &player) const;
    void pend(Player &player) const;
    void giveBack(Player &player, Run &run) const;
    void sendStatus(Player &player, UserStatus status) const;
    void send(const Player &player, const QByteArray &bytes) const { m_line.sendBinary(player, "race", {bytes}); }

    const Name m_name;
    const int m_players;
    Line &m_line;
    mutable bool m_losesNext = false;
};

} // namespace Backend::RacingPart
