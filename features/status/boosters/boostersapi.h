#pragma once

#include "foundation/json.h"

#include <QObject>
#include <QtQml/qqmlregistration.h>

#include <optional>

namespace BoosterPurchaseTypes {
Q_NAMESPACE
QML_ELEMENT
enum class Type { None, RealMoney, Jokers, Chips };
Q_ENUM_NS(Type)
} // namespace BoosterPurchaseTypes

enum class BoosterStatus { None, Open, Active };

struct BoosterShopItem {
    Q_GADGET
    Q_PROPERTY(int priceCents MEMBER priceCents)
    Q_PROPERTY(QString slug MEMBER slug)
public:
    int priceCents = 0; // the store's tier
    QString slug;
    bool operator==(const BoosterShopItem &) const = default;
};

/// How more spins are bought.
struct BoosterBuy {
    Q_GADGET
    Q_PROPERTY(BoosterShopItem shopItem MEMBER shopItem)
    Q_PROPERTY(int spins MEMBER spins)
    Q_PROPERTY(int spinsWas MEMBER spinsWas)
    Q_PROPERTY(std::optional<int> joker MEMBER joker)
    Q_PROPERTY(std::optional<qint64> chips MEMBER chips)
    Q_PROPERTY(QString theme MEMBER theme)
public:
    BoosterShopItem shopItem;
    int spins = 0;
    int spinsWas = 0; // before the sale
    std::optional<int> joker;
    std::optional<qint64> chips;
    QString theme;
    bool operator==(const BoosterBuy &) const = default;
};

/// One multiplier of one kind, with the spins that the player has of it. Without a type there is no such booster.
struct BoosterData {
    Q_GADGET
    QML_VALUE_TYPE(boosterData)
    Q_PROPERTY(QString type MEMBER type)
    Q_PROPERTY(QString multiplier MEMBER multiplier)
    Q_PROPERTY(QString statusString MEMBER statusString)
    Q_PROPERTY(int spinCount MEMBER spinCount)
    Q_PROPERTY(int maxCap MEMBER maxCap)
    Q_PROPERTY(BoosterBuy buy MEMBER buy)
    Q_PROPERTY(bool exists READ exists)
    Q_PROPERTY(bool isActive READ isActive)
    Q_PROPERTY(bool isOpen READ isOpen)
    Q_PROPERTY(bool isFull READ isFull)
    Q_PROPERTY(bool isForSale READ isForSale)
    Q_PROPERTY(BoosterPurchaseTypes::Type purchaseType READ purchaseType)
    Q_PROPERTY(QString chipsPrice READ chipsPrice)
    Q_PROPERTY(QString jokerPrice READ jokerPrice)
    Q_PROPERTY(int tier READ tier)
    Q_PROPERTY(QString itemSlug READ itemSlug)
    Q_PROPERTY(int spinsToBuy READ spinsToBuy)
    Q_PROPERTY(int spinsBeforeSale READ spinsBeforeSale)
    Q_CLASSINFO("json:statusString", "status")
public:
    QString type;
    QString multiplier;
    QString statusString;
    int spinCount = 0;
    int maxCap = 0; // 0 or less: none
    BoosterBuy buy;
    bool operator==(const BoosterData &) const = default;

    bool exists() const { return !type.isEmpty() && !multiplier.isEmpty(); }
    BoosterStatus status() const;
    bool isActive() const { return status() == BoosterStatus::Active; }
    bool isOpen() const { return status() == BoosterStatus::Open; }
    bool isFull() const { return maxCap > 0 && spinCount >= maxCap; }
    bool isForSale() const { return buy != BoosterBuy(); }
    BoosterPurchaseTypes::Type purchaseType() const;
    QString chipsPrice() const;
    QString jokerPrice() const { return buy.joker ? QString::number(*buy.joker) : QString(); }
    int tier() const { return buy.shopItem.priceCents; }
    QString itemSlug() const { return buy.shopItem.slug; }
    int spinsToBuy() const { return buy.spins; }
    int spinsBeforeSale() const { return buy.spinsWas; }
};

/// All boosters of one kind.
struct BoosterCategory {
    Q_GADGET
    Q_PROPERTY(QList<BoosterData> boosters MEMBER boosters)
    Q_PROPERTY(bool enabled MEMBER enabled)
    Q_PROPERTY(int categoryId MEMBER categoryId)
public:
    QList<BoosterData> boosters; // never empty in an inventory
    bool enabled = false;
    int categoryId = 0;
    bool operator==(const BoosterCategory &) const = default;

    QString type() const { return boosters.value(0).type; }
};

/// A row of the inventory. It only names its boosters, so it stays the same while their spins run down.
struct BoosterRow {
    Q_GADGET
    QML_VALUE_TYPE(boosterRow)
    Q_PROPERTY(QString type MEMBER type)
    Q_PROPERTY(QVariantList tiles MEMBER tiles)
public:
    QString type; // empty for the row that the other kinds share
    QVariantList tiles; // {type, multiplier}
    bool operator==(const BoosterRow &) const = default;

    /// Its first tile of that kind; -1 when the kind doesn't stand here.
    Q_INVOKABLE int placeOf(const QString &boosterType) const;
};

/// What the player has and can buy.
struct BoosterInventory {
    Q_GADGET
    QML_VALUE_TYPE(boosterInventory)
    Q_PROPERTY(QList<BoosterData> activeBoosters READ activeBoosters)
public:
    QList<BoosterCategory> categories; // the highest id first
    qint64 saleExpire = 0; // Unix seconds
    bool operator==(const BoosterInventory &) const = default;

    /// From the "data" of an answer, or the payload of a message. What can't be read is left out.
    static BoosterInventory read(const Json &data);

    QList<BoosterData> allBoosters() const;
    QList<BoosterData> allBoostersByStatus(BoosterStatus status) const;
    QList<BoosterData> activeBoosters() const { return allBoostersByStatus(BoosterStatus::Active); }
    Q_INVOKABLE BoosterData booster(const QString &type, const QString &multiplier) const;
    /// Of all boosters of that kind together.
    Q_INVOKABLE int spinsOf(const QString &type) const;
    Q_INVOKABLE BoosterData activeBooster(const QString &type) const;
    Q_INVOKABLE bool isBoosterActive(const QString &type) const { return activeBooster(type).exists(); }
    /// The shared row, then the kinds with rows of their own.
    QList<BoosterRow> rows() const;

    /// Neither of these adds or removes a booster.
    void merge(const BoosterInventory &newer);
    void updateSpinsCount(const QList<BoosterData> &updates);

private:
    BoosterData *find(const BoosterData &named);
};

/// What the display in the top bar shows: one of these, or the place of an active booster.
namespace BoosterTurn {
Q_NAMESPACE
QML_ELEMENT
enum Turn { Idle = -1, Sale = -2 };
Q_ENUM_NS(Turn)

int after(int turn, int activeBoosters, bool saleRuns);
} // namespace BoosterTurn
