#pragma once

#include <QObject>
#include <QtQml/qqmlregistration.h>

/// The sounds of a season, by what they tell. Where several stand, chance picks one.
struct BonusCues {
    QStringList intro;
    QStringList ambient;
    bool ambientLoops = false;
    double ambientAfter = 1; // in lengths of the intro
    double ambientPause = 0; // seconds
    QStringList dayClick; // a door's popup opens
    QStringList tap;
    QStringList showReward;
    QStringList openDay;
    QStringList newDoor;
    QStringList zoom;
    QStringList collect;
    bool operator==(const BonusCues &) const = default;
};

/// What a season changes. Its colours and pictures stand in the art table, under the same name.
struct BonusTheme {
    Q_GADGET
    QML_VALUE_TYPE(bonusTheme)
    Q_PROPERTY(QString name MEMBER name CONSTANT)
    /// Doors of rooms that are entered, in place of a street.
    Q_PROPERTY(bool rooms MEMBER rooms CONSTANT)
    /// How far its decorations stand elsewhere at each visit.
    Q_PROPERTY(int jitter MEMBER jitter CONSTANT)
public:
    QString name;
    bool rooms = false;
    int jitter = 0;
    BonusCues cues;
    bool operator==(const BonusTheme &) const = default;

    /// The default one for a season that this client doesn't have.
    static const BonusTheme &of(const QString &variant);
    static bool exists(const QString &variant);

    /// Of one of its screens or pictures.
    QString getAssetAddressVariant(const QString &address) const;
};
