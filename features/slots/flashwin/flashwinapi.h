#pragma once

#include "foundation/records.h"

#include <QDateTime>
#include <QtQml/qqmlregistration.h>

struct FlashWinPrice {
    Q_GADGET
    QML_VALUE_TYPE(flashWinPrice)
    Q_PROPERTY(int joker MEMBER joker)
public:
    int joker = 0;
    bool operator==(const FlashWinPrice &) const = default;
};

/// What one game costs for a day and for a week.
struct FlashWinOptions {
    Q_GADGET
    QML_VALUE_TYPE(flashWinOptions)
    Q_PROPERTY(FlashWinPrice day MEMBER day)
    Q_PROPERTY(FlashWinPrice week MEMBER week)
public:
    FlashWinPrice day;
    FlashWinPrice week;
    bool operator==(const FlashWinOptions &) const = default;
};

struct UnlockedSlot {
    Q_GADGET
    Q_PROPERTY(QString slug MEMBER slug)
    Q_PROPERTY(QString unlockPeriod MEMBER unlockPeriod)
public:
    QString slug;
    QString unlockPeriod;
    bool operator==(const UnlockedSlot &) const = default;
};

/// The games of the event and those that the player has unlocked.
struct FlashWinState {
    Q_GADGET
    QML_VALUE_TYPE(flashWinState)
    Q_PROPERTY(Json availableSlots MEMBER availableSlots)
    Q_PROPERTY(QList<UnlockedSlot> unlockedSlots MEMBER unlockedSlots)
    Q_PROPERTY(FlashWinPrice bundleCosts MEMBER bundleCosts)
    Q_PROPERTY(QDateTime expired MEMBER expired)
public:
    Json availableSlots; // options by slug, in the order of the backend
    QList<UnlockedSlot> unlockedSlots;
    FlashWinPrice bundleCosts;
    QDateTime expired;
    bool operator==(const FlashWinState &) const = default;

    Q_INVOKABLE FlashWinOptions optionsOf(const QString &game) const
    {
        return Records::read<FlashWinOptions>(availableSlots[game]);
    }
};
