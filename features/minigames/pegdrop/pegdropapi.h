#pragma once

#include <QList>
#include <QObject>
#include <QtQml/qqmlregistration.h>

/// What the backend tells of the player's beetles, in answers and in messages.
struct PegDropData {
    Q_GADGET
    Q_PROPERTY(int ballsMin MEMBER ballsMin)
    Q_PROPERTY(int ballsMax MEMBER ballsMax)
    Q_PROPERTY(int ballsRiskMin MEMBER ballsRiskMin)
    Q_PROPERTY(int ballsRiskMax MEMBER ballsRiskMax)
    Q_PROPERTY(int ballsCollected MEMBER ballsCollected)
    Q_PROPERTY(QList<qint64> prizes MEMBER prizes)
    Q_PROPERTY(double ballProgress MEMBER ballProgress)
public:
    int ballsMin = 0;
    int ballsMax = 0;
    int ballsRiskMin = 0;
    int ballsRiskMax = 0;
    int ballsCollected = 0;
    QList<qint64> prizes; // by slot
    double ballProgress = 0; // percent of the next one
    bool operator==(const PegDropData &) const = default;
};

struct PegDropPlay {
    Q_GADGET
    QML_VALUE_TYPE(pegDropPlay)
    Q_PROPERTY(QString paths MEMBER paths)
    Q_PROPERTY(QString collisions MEMBER collisions)
    Q_PROPERTY(qint64 prizeSum MEMBER prizeSum)
    /// The same for QML.
    Q_PROPERTY(double won READ won)
public:
    QString paths; // JSON inside a text
    QString collisions;
    qint64 prizeSum = 0;
    bool operator==(const PegDropPlay &) const = default;

    double won() const { return double(prizeSum); }
};

/// What a slot pays.
struct PegPrize {
    Q_GADGET
    QML_VALUE_TYPE(pegPrize)
    Q_PROPERTY(QString text MEMBER text CONSTANT)
    /// Of the highest of its row, from 0 to 1.
    Q_PROPERTY(double share MEMBER share CONSTANT)
public:
    QString text;
    double share = 0;
    bool operator==(const PegPrize &) const = default;
};
