#pragma once

#include "foundation/records.h"

#include <QDateTime>
#include <QMap>
#include <QtQml/qqmlregistration.h>

/// How long a game is golden.
struct GoldenSlotData {
    Q_GADGET
    Q_PROPERTY(QDateTime started MEMBER started)
    Q_PROPERTY(QDateTime expired MEMBER expired)
public:
    QDateTime started;
    QDateTime expired;
    bool operator==(const GoldenSlotData &) const = default;
};

/// An item that makes a game golden for nothing.
struct GoldenSlotItem {
    Q_GADGET
    Q_PROPERTY(int durationDays MEMBER durationDays)
public:
    int durationDays = 0;
    bool operator==(const GoldenSlotItem &) const = default;
};

/// The player's golden games, and how another one becomes golden.
struct GoldenSlotState {
    Q_GADGET
    QML_VALUE_TYPE(goldenSlotState)
    Q_PROPERTY(QMap<QString, GoldenSlotData> games MEMBER games)
    Q_PROPERTY(int unlockedDays MEMBER unlockedDays)
    Q_PROPERTY(int mobilePriceId MEMBER mobilePriceId)
    Q_PROPERTY(int freeUnlockItemAmount MEMBER freeUnlockItemAmount)
    Q_PROPERTY(GoldenSlotItem currentFreeUnlockItem MEMBER currentFreeUnlockItem)
    Q_PROPERTY(bool isFree READ isFree)
    Q_PROPERTY(int days READ days)
    Q_CLASSINFO("json:games", "slots")
public:
    QMap<QString, GoldenSlotData> games; // by slug
    int unlockedDays = 0; // bought by one purchase
    int mobilePriceId = 0; // price tier of the store
    int freeUnlockItemAmount = 0;
    GoldenSlotItem currentFreeUnlockItem;
    bool operator==(const GoldenSlotState &) const = default;

    bool isFree() const { return freeUnlockItemAmount > 0 && currentFreeUnlockItem.durationDays > 0; }
    int days() const { return isFree() ? currentFreeUnlockItem.durationDays : unlockedDays; }
};

struct GoldenSlotCart {
    Q_GADGET
    Q_PROPERTY(QString shoppingCartId MEMBER shoppingCartId)
public:
    QString shoppingCartId;
    bool operator==(const GoldenSlotCart &) const = default;
};
