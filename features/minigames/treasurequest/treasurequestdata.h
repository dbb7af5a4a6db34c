#pragma once

#include "records/reward.h"

#include <QtQml/qqmlregistration.h>

/// A field that the piece jumps to.
struct FieldPosition {
    Q_GADGET
    Q_PROPERTY(int newFieldPosition MEMBER newFieldPosition)
public:
    int newFieldPosition = 0;
    bool operator==(const FieldPosition &) const = default;
};

struct DiceData {
    Q_GADGET
    Q_PROPERTY(int number MEMBER number)
    Q_PROPERTY(SerializedReward reward MEMBER reward)
public:
    int number = 0; // below 1 it shows its reward
    SerializedReward reward;
    bool operator==(const DiceData &) const = default;
};

struct RollDiceData {
    Q_GADGET
    Q_PROPERTY(DiceData dice1 MEMBER dice1)
    Q_PROPERTY(DiceData dice2 MEMBER dice2)
public:
    DiceData dice1;
    DiceData dice2;
    bool operator==(const RollDiceData &) const = default;
};

/// The game as the backend tells it with every answer.
struct TreasureQuestData {
    Q_GADGET
    QML_VALUE_TYPE(treasureQuestData)
    Q_PROPERTY(QString statusString MEMBER statusString)
    Q_CLASSINFO("json:statusString", "status")
    Q_PROPERTY(double progress MEMBER progress)
    Q_PROPERTY(int fieldPosition MEMBER fieldPosition)
    Q_PROPERTY(int amountThrows MEMBER amountThrows)
    Q_PROPERTY(int jokerThrowCosts MEMBER jokerThrowCosts)
    Q_PROPERTY(QList<FieldPosition> movement MEMBER movement)
    Q_PROPERTY(RollDiceData rolledDices MEMBER rolledDices)
    Q_PROPERTY(QString theme MEMBER theme)
    Q_PROPERTY(Json diceRewards MEMBER diceRewards)
    Q_PROPERTY(SerializedReward fieldReward MEMBER fieldReward)
    Q_PROPERTY(QList<SerializedReward> finalRewards MEMBER finalRewards)
    Q_PROPERTY(int storedStage MEMBER storedStage)
    Q_CLASSINFO("json:storedStage", "stage")

    Q_PROPERTY(bool running READ isRunning)
    Q_PROPERTY(bool collectable READ isCollectable)
    Q_PROPERTY(bool over READ isOver)
    /// From 1 to 3.
    Q_PROPERTY(int stage READ stage)
    /// The fields of the last move, in order.
    Q_PROPERTY(QList<int> way READ way)
    /// What the last throw shows; 0 is a reward.
    Q_PROPERTY(QList<int> faces READ faces)
    /// Won by the last move and not collected yet.
    Q_PROPERTY(QList<SerializedReward> waitingRewards READ waitingRewards)
    /// The treasure's chips.
    Q_PROPERTY(double mainPrize READ mainPrize)
    Q_PROPERTY(QList<SerializedReward> sideRewards READ sideRewards)
public:
    enum GameStatus { Closed, Pending, Collectable, Running, Expired };
    enum RewardType { None = 0, FieldReward = 1, DiceReward = 2, Both = 3 };

    QString statusString;
    double progress = 0; // percent of the next throw
    int fieldPosition = 0;
    int amountThrows = 0;
    int jokerThrowCosts = 0;
    QList<FieldPosition> movement;
    RollDiceData rolledDices;
    QString theme;
    Json diceRewards; // a list with null for a die that brought nothing
    SerializedReward fieldReward;
    QList<SerializedReward> finalRewards;
    int storedStage = 1;
    bool operator==(const TreasureQuestData &) const = default;

    GameStatus status() const;
    bool isRunning() const { return status() == Running; }
    bool isCollectable() const { return status() == Collectable; }
    bool isOver() const { return status() == Closed || status() == Expired; }
    int stage() const { return qBound(1, storedStage, 3); }
    QList<int> way() const;
    QList<int> faces() const { return {qMax(0, rolledDices.dice1.number), qMax(0, rolledDices.dice2.number)}; }
    QList<SerializedReward> wonByDice() const;
    RewardType rewardType() const;
    QList<SerializedReward> waitingRewards() const;
    double mainPrize() const;
    QList<SerializedReward> sideRewards() const;

    /// What a message tells: where things stand. All that belongs to the last move stays.
    void merge(const Json &message);
};

/// How the piece came to the field of that index in its way: "normal", "up" or "down".
QString jumpType(const QList<int> &way, int index);
