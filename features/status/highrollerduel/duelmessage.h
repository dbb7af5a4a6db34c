#pragma once

#include <QDateTime>
#include <QList>
#include <QString>

#include <optional>
#include <variant>

/// What the duel's server tells, as plain records. Nothing but readMessage() knows the bytes that they come in.
namespace Duel {

enum class UserStatus { Unknown, Matching, Running, Pending, Paid, OptIn };
enum class GameStatus { None, Preparing, Running, Finished, Canceled };

/// The result of the player's own duel.
struct ClientReward {
    qint64 reward = 0;
    int place = 0;
    QString coins; // loyalty points, shown as they come
    bool operator==(const ClientReward &) const = default;
};

/// Where the player stands: choosing a stake, waiting, racing, or with a prize to collect.
struct ClientStatus {
    UserStatus status = UserStatus::Unknown;
    std::optional<ClientReward> reward;
    QList<qint64> amounts; // the stakes on offer, highest first
    bool operator==(const ClientStatus &) const = default;
};

struct ClientUser {
    QString userId;
    int place = 1;
    qint64 reward = 0;
    int progress = 0;
    int index = 0;
    bool operator==(const ClientUser &) const = default;
};

struct GameStepReward {
    double progress = 0;
    QString type;
    QString subType;
    QString amount;
    QString value;
    bool operator==(const GameStepReward &) const = default;
};

struct ClientGame {
    GameStatus status = GameStatus::None;
    QDateTime start;
    QDateTime end;
    QList<ClientUser> users; // of all teams
    QList<GameStepReward> additionalRewards;
    bool operator==(const ClientGame &) const = default;
};

/// A prize was paid out.
struct ClientClaim {
    bool operator==(const ClientClaim &) const = default;
};

/// Without a payload it only says that nothing is going on.
using ClientMessage = std::variant<std::monostate, ClientStatus, ClientGame, ClientClaim>;

/// Nothing for a buffer that is broken, or that tells something newer than this client.
std::optional<ClientMessage> readMessage(const QByteArray &buffer);

} // namespace Duel
