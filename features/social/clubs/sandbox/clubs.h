#pragma once

#include "sandbox/server.h"

namespace Backend::ClubsPart {

using namespace Qt::StringLiterals;
using namespace std::chrono_literals;

struct ClubRecord {
    QString id;
    QString name;
    QString logo;
    QString locale;
    QString description;
    bool isPrivate = false;
    int levelMin = 1;
    int places = 20;
    qint64 points = 0; // a thousand are a level
    SAVED(id, name, logo, locale, description, isPrivate, levelMin, places, points)

    int level() const { return 1 + int(points / 1000); }
    int rank() const { return level() < 2 ? 0 : std::min(10, (level() + 4) / 5); }
    QString uuid() const { return u"c1ub-"_s + id; }
};

/// For members, that a club gets with this rank. Some ranks bring something else.
constexpr int placesOf(int rank)
{
    return rank == 1 || rank == 4 || rank == 5 ? 2 : rank >= 7 ? 5 : 0;
}

struct MemberRecord {
    QString id;
    bool isLeader = false;
    bool asks = false; // to join
    qint64 maxBet = 0;
    qint64 lastActive = 0;
    QString game;
    SAVED(id, isLeader, asks, maxBet, lastActive, game)
};

struct MessageRecord {
    int id = 0;
    QString user;
    QString slug; // of news
    QString text;
    bool pinned = false;
    qint64 created = 0;
    Json data;
    Rewards rewards;
    QString reward; // its state
    qint64 expires = 0;
    qint64 blocked = 0;
    SAVED(id, user, slug, text, pinned, created, data, rewards, reward, expires, blocked)
};

struct TaskRecord {
    int id = 0;
    QString type;
    QString game;
    qint64 goal = 0;
    qint64 done = 0;
    QString status = u"locked"_s;
    qint64 minBet = 0;
    Rewards rewards;
    SAVED(id, type, game, goal, done, status, minBet, rewards)
};

struct ChallengeRecord {
    QString status;
    qint64 start = 0;
    qint64 expire = 0;
    qint64 close = 0;
    QList<TaskRecord> tasks;
    QString vault = u"locked"_s;
    QList<int> keys;
    qint64 prize = 0;
    QMap<QString, qint64> deeds; // what each member did
    SAVED(status, start, expire, close, tasks, vault, keys, prize, deeds)
};

struct PotRecord {
    QString game;
    qint64 blocked = 0;
    QMap<QString, qint64> bets; // of each member
    QString winner; // of what the player hasn't collected yet
    qint64 win = 0;
    Json last;
    qint64 lastWon = 0;
    int wins = 0;
    SAVED(game, blocked, bets, winner, win, last, lastWon, wins)
};

struct MyClub {
    QString status = u"pending"_s;
    qint64 bannedUntil = 0;
    ClubRecord club;
    QList<MemberRecord> members;
    QList<MessageRecord> messages;
    int lastMessage = 0;
    qint64 asked = 0; // when the player last looked
    qint64 seen = 0;
    ChallengeRecord challenge;
    PotRecord pot;
    bool isAnonymous = false;
    MemberRecord self; // what a club will see of the player
    SAVED_AS("clubs", status, bannedUntil, club, members, messages, lastMessage, asked, seen, challenge, pot,
             isAnonymous, self)

    bool isIn() const { return status == u"confirmed"; }
    /// Without those who ask to join.
    int size() const { return int(std::ranges::count(members, false, &MemberRecord::asks)); }
};

/// A club that was there before the player came.
struct HouseClub {
    ClubRecord record;
    QList<Person> members; // the leader first
};
const QList<HouseClub> &houseClubs();
/// The first thing that a rank brings.
Json rankUnlock(int rank);

/// The clubs of a player: what he sees of them is his alone.
struct ClubHouse {
    Server &server;

    explicit ClubHouse(Server &server) : server(server) { }

    void add();
    void addMembership();
    void addChat();
    void addChallenge();
    void addPot();
    void addSwitches();

    static MyClub &of(Player &player) { return player.state<MyClub>(); }
    /// The same for what only members may do.
    static MyClub &inside(Player &player);
    static MyClub &led(Player &player);

    void push(Player &player, const char *event, Members payload) const;
    Json world(Player &player) const;
    void pushWorld(Player &player, const char *event) const { push(player, event, {{"data", world(player)}}); }

    /// Somebody has come or gone.
    void pushClub(Player &player) const;
    void enter(Player &player, const HouseClub &club) const;
    void found(Player &player, const Json &wishes) const;
    static void take(const Player &player, ClubRecord &club, const Json &wishes);
    void earn(Player &player, qint64 points) const;
    MemberRecord memberOf(const Person &person) const;

    MessageRecord &say(Player &player, MessageRecord message) const;
    void showUp(Player &player, const QString &who) const;
    void tellAll(Player &player, const MessageRecord &message) const;
    void tellNews(Player &player, const QString &user, const QString &slug, const Members &data = {}) const;
    void shareGift(Player &player, const QString &user, const QString &slug, const QString &state) const;
    void writeHistory(Player &player) const;

    void beginChallenge(Player &player) const;
    void count(Player &player, const QString &user, const QString &game, qint64 bet, qint64 win) const;
    void finishTask(Player &player) const;
    void endChallenge(Player &player, const char *status) const;
    static void settleVault(ChallengeRecord &challenge);

    void openPot(Player &player) const;
    qint64 potAmount(Player &player) const;
    QMap<QString, qint64> potShares(Player &player) const;
    Json lastPot(Player &player) const;
    void crackPot(Player &player, const QString &winner) const;
    void pushPot(Player &player) const;

    Json toJson(const ClubRecord &club, int members) const;
    static Json toJson(const MemberRecord &member);
    Json toJson(const Player &player, const MessageRecord &message) const;
    /// A page of them, and the pinned one however old it is.
    Json latestMessages(const Player &player) const;
    Json toJson(const ChallengeRecord &challenge) const;
    static Json toJson(const TaskRecord &task);
    static Json vaultOf(const ChallengeRecord &challenge);
    Json potOf(Player &player) const;
};

} // namespace Backend::ClubsPart
