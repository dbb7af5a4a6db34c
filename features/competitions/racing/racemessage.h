#pragma once

#include "records/reward.h"

#include <QDateTime>
#include <QtQml/qqmlregistration.h>

#include <optional>
#include <variant>

/// Somebody who races.
struct RacePlayer {
    Q_GADGET
    QML_VALUE_TYPE(racePlayer)
    Q_PROPERTY(QString userId MEMBER userId)
    Q_PROPERTY(int place MEMBER place)
    /// The same as a number that is as good as any for a bar or a path: from 0 to 1.
    Q_PROPERTY(double share READ share)
    Q_PROPERTY(QString scoreText READ scoreText)
    Q_PROPERTY(QString rewardText READ rewardText)
    Q_PROPERTY(int coins MEMBER coins)
    Q_PROPERTY(bool own MEMBER own)
public:
    QString userId;
    int place = 1;
    qint64 progress = 0; // percent of the way, or the score
    qint64 reward = 0; // for the present place
    int index = 0; // coins and the frozen name each other by it
    int coins = 0;
    int overtaken = 0;
    int stolenCoins = 0;
    int frozenBy = 0;
    QString oneRound;
    qint64 endTime = 0; // Unix milliseconds
    bool own = false;
    bool operator==(const RacePlayer &) const = default;

    double share() const { return double(progress) * 0.01; }
    QString scoreText() const;
    QString rewardText() const;
};

/// What is given at a point of the way.
struct RaceStep {
    Q_GADGET
    QML_VALUE_TYPE(raceStep)
    Q_PROPERTY(QString progress MEMBER progress)
    Q_PROPERTY(double share READ share)
    Q_PROPERTY(SerializedReward reward MEMBER reward)
    Q_PROPERTY(bool gives READ gives)
public:
    QString progress; // as it was sent: it names the step
    double percent = 0;
    SerializedReward reward;
    bool operator==(const RaceStep &) const = default;

    double share() const { return percent * 0.01; }
    bool gives() const { return !reward.type.isEmpty(); }
};

/// How the player's own race ended.
struct RaceResult {
    Q_GADGET
    QML_VALUE_TYPE(raceResult)
    Q_PROPERTY(int place MEMBER place)
    Q_PROPERTY(int coins MEMBER coins)
    Q_PROPERTY(int overtaken MEMBER overtaken)
    Q_PROPERTY(QString rewardText READ rewardText)
    Q_PROPERTY(bool rewarded READ isRewarded)
public:
    qint64 reward = 0;
    int place = 0;
    qint64 progress = 0;
    int coins = 0;
    int overtaken = 0;
    bool operator==(const RaceResult &) const = default;

    bool isRewarded() const { return reward > 0; }
    QString rewardText() const;
};

/// The server's messages as plain records. Nothing but readMessage() knows the bytes that they come in.
namespace Race {

enum class UserStatus { Unknown, Matching, Running, Pending, Paid, OptIn };
enum class GameStatus { None, Preparing, Running, Finished, Canceled };

/// Where the player stands. One that is newer than this client has no status.
struct Status {
    std::optional<UserStatus> status;
    std::optional<RaceResult> result;
    QList<RaceStep> steps;
    qint64 wager = 0;
    bool operator==(const Status &) const = default;
};

struct Coin {
    QString userIndex;
    qint64 endTime = 0; // Unix milliseconds
    bool operator==(const Coin &) const = default;
};

struct Game {
    QString id;
    GameStatus status = GameStatus::None;
    QDateTime start;
    QDateTime end;
    QList<RacePlayer> players; // of all teams
    QList<RaceStep> steps; // by their progress
    QList<Coin> coins;
    bool operator==(const Game &) const = default;
};

/// The result was paid.
struct Claim {
    bool operator==(const Claim &) const = default;
};

/// Without a payload it says that nothing is going on.
using Message = std::variant<std::monostate, Status, Game, Claim>;

/// Nothing for a buffer that is broken, or that tells something newer than this client.
std::optional<Message> readMessage(const QByteArray &buffer);

} // namespace Race
