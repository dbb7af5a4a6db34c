#pragma once

#include "loyaltyapi.h"

/// Where the player stands among the gems, in the words of the screens.
struct LoyaltyStanding {
    Q_GADGET
    QML_VALUE_TYPE(loyaltyStanding)
    /// From 0, without a status, to 8.
    Q_PROPERTY(int level MEMBER level)
    /// "ruby", or "none": part of the addresses of its pictures.
    Q_PROPERTY(QString gem READ gem)
    Q_PROPERTY(QString nextGem READ nextGem)
    Q_PROPERTY(bool top MEMBER top)
    Q_PROPERTY(QString points READ pointsText)
    /// "36,400 / 50,000"; the points alone at the top, and while nobody knows what the next level takes.
    Q_PROPERTY(QString way READ wayText)
    Q_PROPERTY(double progress READ progress)
    /// To the next level; empty while nobody knows what that takes.
    Q_PROPERTY(QString missing READ missingText)
    Q_PROPERTY(bool hasGoal MEMBER hasGoal)
    Q_PROPERTY(QString goal READ goalText)
    Q_PROPERTY(QString goalWay READ goalWayText)
    Q_PROPERTY(double goalProgress READ goalProgress)
public:
    int level = 0;
    bool top = false;
    qint64 points = 0;
    qint64 nextPoints = 0; // of the next level; of the highest at the top; 0: not known
    bool hasGoal = false;
    qint64 monthlyPoints = 0;
    qint64 goalPoints = 0;
    bool operator==(const LoyaltyStanding &) const = default;

    static LoyaltyStanding of(int level, const LoyaltyResponseData &status, const QList<LoyaltyLevelDetails> &table);
    static QString gemOf(int level);

    QString gem() const { return gemOf(level); }
    QString nextGem() const { return gemOf(level + 1); }
    QString pointsText() const;
    QString wayText() const;
    double progress() const;
    QString missingText() const;
    QString goalText() const;
    QString goalWayText() const;
    double goalProgress() const;
};

/// A level in the table of all.
struct LoyaltyColumn {
    Q_GADGET
    QML_VALUE_TYPE(loyaltyColumn)
    Q_PROPERTY(int level MEMBER level)
    Q_PROPERTY(QString gem READ gem)
    /// What it brings, from the top down.
    Q_PROPERTY(QList<LoyaltyBenefit> cells MEMBER cells)
public:
    int level = 0;
    QList<LoyaltyBenefit> cells;
    bool operator==(const LoyaltyColumn &) const = default;

    QString gem() const { return LoyaltyStanding::gemOf(level); }
};
