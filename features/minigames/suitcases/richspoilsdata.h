#pragma once

#include "foundation/json.h"

#include <QMap>
#include <QObject>
#include <QtQml/qqmlregistration.h>

/// A line of the prize board.
struct SuitcasePrize {
    Q_GADGET
    QML_VALUE_TYPE(suitcasePrize)
    Q_PROPERTY(QString text MEMBER text CONSTANT)
    /// The amount lay in a suitcase that is open.
    Q_PROPERTY(bool struck MEMBER struck CONSTANT)
    /// 0 for the smallest ones, 2 for the greatest.
    Q_PROPERTY(int tone MEMBER tone CONSTANT)
public:
    QString text;
    bool struck = false;
    int tone = 0;
    bool operator==(const SuitcasePrize &) const = default;
};

/// The game as the backend tells it; every answer and every message holds all of it.
struct RichSpoilsData {
    Q_GADGET
    QML_VALUE_TYPE(richSpoilsData)
    Q_PROPERTY(Json offer MEMBER offer)
    Q_PROPERTY(RichSpoilsData::GameStatus status MEMBER status)
    Q_PROPERTY(QMap<QString, qint64> rewardMapping MEMBER rewardMapping)
    Q_PROPERTY(QMap<QString, int> values MEMBER values)
    Q_PROPERTY(QList<qint64> rewards MEMBER rewards)
    Q_PROPERTY(double progress MEMBER progress)
    Q_PROPERTY(bool finalOffer MEMBER finalOffer)
    Q_PROPERTY(int amount MEMBER amount)
    Q_PROPERTY(int needed MEMBER needed)
    Q_PROPERTY(int round MEMBER round)
    Q_PROPERTY(int max MEMBER max)
    Q_PROPERTY(qint64 chips MEMBER chips)
    Q_CLASSINFO("json tolerant", "status")

    /// The screen that belongs to it: "collect", "offer" or "claim"; empty while suitcases are still being collected.
    Q_PROPERTY(QString view READ view)
    Q_PROPERTY(bool running READ isRunning)
    Q_PROPERTY(bool complete READ isComplete)
    Q_PROPERTY(bool hasOffer READ hasOffer)
    Q_PROPERTY(double offerValue READ offerValue)
    Q_PROPERTY(double won READ won)
    /// The player's own suitcase; -1 before there is one.
    Q_PROPERTY(int locked READ locked)
    /// What it held, after the player has sold it; empty while nobody knows.
    Q_PROPERTY(QString ownPrize READ ownPrize)
    Q_PROPERTY(QList<SuitcasePrize> prizes READ prizes)
public:
    enum class GameStatus { Running, Collectable, Offer, Finished };
    Q_ENUM(GameStatus)
    enum SuitcaseStatus { Pickable, Picked, UserChoose };

    Json offer; // chips, or false when none stands
    GameStatus status = GameStatus::Running;
    QMap<QString, qint64> rewardMapping; // what the open suitcases held, by their index
    QMap<QString, int> values; // a SuitcaseStatus for each
    QList<qint64> rewards; // all prizes of the game, in the order of the board
    double progress = 0;
    bool finalOffer = false;
    int amount = 0;
    int needed = 0; // to open before the next offer
    int round = 0;
    int max = 0;
    qint64 chips = 0;
    bool operator==(const RichSpoilsData &) const = default;

    QString view() const;
    bool isRunning() const { return status == GameStatus::Running; }
    bool isComplete() const { return max > 0 && amount >= max; }
    bool hasOffer() const { return offer.type() != Json::Type::Bool && offer.toInteger(-1) >= 0; }
    double offerValue() const { return double(offer.toInteger()); }
    double won() const { return double(chips); }
    int locked() const;
    QString ownPrize() const;
    QList<SuitcasePrize> prizes() const;
    /// Still closed, and free to be chosen.
    Q_INVOKABLE bool isPickable(int index) const;
    /// What an open suitcase held; empty for a closed one.
    Q_INVOKABLE QString prizeIn(int index) const;
};
