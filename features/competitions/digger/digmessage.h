#pragma once

#include "foundation/records.h"
#include "records/reward.h"

#include <QtQml/qqmlregistration.h>

/// An offer of the dig's shop.
struct DigShopData {
    Q_GADGET
    QML_VALUE_TYPE(digShopData)
    Q_PROPERTY(QString id MEMBER id)
    Q_PROPERTY(QString type MEMBER type)
    Q_PROPERTY(int amount MEMBER amount)
    Q_PROPERTY(int price MEMBER price)
    Q_PROPERTY(bool shovels READ isShovels)
    Q_PROPERTY(QString icon READ icon)
public:
    QString id;
    QString type;
    int amount = 0;
    int price = 0; // jokers
    bool operator==(const DigShopData &) const = default;

    /// Else it is a pack of detectors.
    bool isShovels() const { return type == u"razo-digger-shovel"; }
    QString icon() const;
};

/// What the player has dug up in a game.
struct DigStats {
    Q_GADGET
    QML_VALUE_TYPE(digStats)
    Q_PROPERTY(int digUps MEMBER digUps)
    Q_PROPERTY(int digUpHits MEMBER digUpHits)
    Q_PROPERTY(int digUpFail MEMBER digUpFail)
public:
    int digUps = 0;
    int digUpHits = 0;
    int digUpFail = 0;
    bool operator==(const DigStats &) const = default;
};

/// What the dig's server tells, as it comes.
namespace Dig {

using ShopData = DigShopData;
using LastGameStatsData = DigStats;

enum class GameStatus { Inactive, Pending, Playing, GameQuit, RewardOpen, RewardCollected };

struct TileData {
    Q_GADGET
    Q_PROPERTY(Dig::TileData::TileStatus status MEMBER status)
    Q_PROPERTY(SerializedReward reward MEMBER reward)
    Q_PROPERTY(QString userId MEMBER userId)
    Q_PROPERTY(QString shape MEMBER shape)
    Q_PROPERTY(QString part MEMBER part)
    Q_PROPERTY(bool center MEMBER center)
    Q_PROPERTY(int x MEMBER x)
    Q_PROPERTY(int y MEMBER y)
public:
    enum class TileStatus { Hidden, Dig, Open };
    Q_ENUM(TileStatus)

    TileStatus status = TileStatus::Hidden;
    SerializedReward reward; // without a type for none
    QString userId; // who digs here, or dug
    QString shape; // of the skeleton; begins with the number of its bones
    QString part; // which of them lies here
    bool center = false; // of a scan
    int x = 0; // from 1 to 4
    int y = 0; // from 1 to 7
    bool operator==(const TileData &) const = default;

    /// Address of the picture of a skeleton's bone.
    static QString boneAt(const QString &shape, const QString &part);

    bool isEmpty() const { return shape.isEmpty() || part.isEmpty(); }
    int bonesCount() const { return shape.isEmpty() ? 0 : std::max(0, shape.front().digitValue()); }
    /// Address of the bone's picture; empty without one.
    QString bone() const;
};

struct AutoCloseData {
    Q_GADGET
    Q_PROPERTY(bool hint MEMBER hint)
    Q_PROPERTY(int offset MEMBER offset)
public:
    bool hint = false;
    int offset = 0; // seconds until the game closes
    bool operator==(const AutoCloseData &) const = default;
};

struct StageData {
    Q_GADGET
    Q_PROPERTY(int current MEMBER current)
    Q_PROPERTY(int total MEMBER total)
public:
    QList<TileData> map; // the server's lists of tiles, one after the other
    int current = 0; // from 1
    int total = 0;
    bool operator==(const StageData &) const = default;
};

struct GameData {
    Q_GADGET
    Q_PROPERTY(QList<DigShopData> shop MEMBER shop)
    Q_PROPERTY(Dig::AutoCloseData autoClose MEMBER autoClose)
    Q_PROPERTY(Dig::StageData stages MEMBER stages)
public:
    QList<ShopData> shop;
    AutoCloseData autoClose;
    StageData stages;
    bool operator==(const GameData &) const = default;
};

/// What the player has bought.
struct UserData {
    Q_GADGET
    Q_PROPERTY(int detectorAmount MEMBER detectorAmount)
    Q_PROPERTY(int shovelAmount MEMBER shovelAmount)
    Q_CLASSINFO("json:detectorAmount", "xRayAmount")
public:
    int detectorAmount = 0;
    int shovelAmount = 0;
    bool operator==(const UserData &) const = default;
};

/// The shovels that spins bring.
struct ShovelData {
    Q_GADGET
    Q_PROPERTY(int progress MEMBER progress)
    Q_PROPERTY(int amount MEMBER amount)
    Q_PROPERTY(int max MEMBER max)
public:
    int progress = 0; // percent of the next one
    int amount = 0;
    int max = 0;
    bool operator==(const ShovelData &) const = default;
};

/// What the player's scans have shown.
struct DetectorData {
    QList<TileData> tiles;
    std::optional<int> stage; // as the server counts them
    bool operator==(const DetectorData &) const = default;
};

struct LastGameData {
    Q_GADGET
    Q_PROPERTY(QList<SerializedReward> rewards MEMBER rewards)
    Q_PROPERTY(DigStats stats MEMBER stats)
public:
    QList<SerializedReward> rewards;
    LastGameStatsData stats;
    bool operator==(const LastGameData &) const = default;
};

/// Only what it names has changed.
struct Message {
    std::optional<GameStatus> status;
    std::optional<GameData> gameData;
    std::optional<LastGameData> lastGame;
    std::optional<UserData> userData;
    std::optional<DetectorData> detector;
    std::optional<ShovelData> shovel;
};

/// None for one that can't be trusted, such as one with a tile in an unknown state: it then changes nothing.
std::optional<Message> readMessage(const Json &json);

/// Everything that is known: each member is the last one that came.
struct EventData {
    GameStatus status = GameStatus::Inactive;
    std::optional<GameData> gameData;
    std::optional<LastGameData> lastGame;
    std::optional<UserData> userData;
    DetectorData detector;
    std::optional<ShovelData> shovel;

    void take(const Message &message);
    bool hasReward() const { return lastGame && !lastGame->rewards.isEmpty(); }
    int shovels() const { return (shovel ? shovel->amount : 0) + (userData ? userData->shovelAmount : 0); }
    int detectors() const { return userData ? userData->detectorAmount : 0; }
};

} // namespace Dig
