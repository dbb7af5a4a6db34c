#include "boostersapi.h"

#include "app/player/format.h"
#include "boostertypes.h"
#include "foundation/log.h"
#include "foundation/records.h"

using namespace Qt::StringLiterals;

BoosterStatus BoosterData::status() const
{
    if (statusString == u"active")
        return BoosterStatus::Active;
    return statusString == u"open" ? BoosterStatus::Open : BoosterStatus::None;
}

BoosterPurchaseTypes::Type BoosterData::purchaseType() const
{
    using enum BoosterPurchaseTypes::Type;
    if (buy.shopItem != BoosterShopItem())
        return RealMoney;
    if (buy.joker)
        return Jokers;
    return buy.chips ? Chips : None;
}

QString BoosterData::chipsPrice() const
{
    return buy.chips ? Format::toChipString(*buy.chips, Format::Short) : QString();
}

int BoosterRow::placeOf(const QString &boosterType) const
{
    const auto tile = std::ranges::find(tiles, boosterType,
                                        [](const QVariant &tile) { return tile.toMap()[u"type"_s].toString(); });
    return tile == tiles.end() ? -1 : int(tile - tiles.begin());
}

BoosterInventory BoosterInventory::read(const Json &data)
{
    BoosterInventory inventory;
    for (const auto [key, value] : data.members()) {
        if (key == u"sale") {
            inventory.saleExpire = value["Expire"].toInteger();
            continue;
        }
        auto category = Records::read<BoosterCategory>(value, key);
        if (category.boosters.removeIf([](const BoosterData &booster) { return !booster.exists(); }) > 0)
            Log::warning(u"A booster of %1 has no type or no multiplier"_s.arg(key), "boosters");
        if (category.boosters.isEmpty())
            continue;
        if (std::ranges::count(inventory.categories, category.type(), &BoosterCategory::type) > 0)
            Log::warning(u"%1 is a second category of %2"_s.arg(key, category.type()), "boosters");
        else
            inventory.categories += category;
    }
    std::ranges::stable_sort(inventory.categories, std::greater(), &BoosterCategory::categoryId);
    return inventory;
}

QList<BoosterData> BoosterInventory::allBoosters() const
{
    QList<BoosterData> all;
    for (const auto &category : categories)
        all += category.boosters;
    return all;
}

QList<BoosterData> BoosterInventory::allBoostersByStatus(BoosterStatus status) const
{
    auto all = allBoosters();
    all.removeIf([status](const BoosterData &booster) { return booster.status() != status; });
    return all;
}

BoosterData BoosterInventory::booster(const QString &type, const QString &multiplier) const
{
    for (const auto &category : categories) {
        for (const auto &booster : category.boosters) {
            if (booster.type == type && booster.multiplier == multiplier)
                return booster;
        }
    }
    return {};
}

int BoosterInventory::spinsOf(const QString &type) const
{
    int spins = 0;
    for (const auto &booster : allBoosters())
        spins += booster.type == type ? booster.spinCount : 0;
    return spins;
}

BoosterData BoosterInventory::activeBooster(const QString &type) const
{
    const auto active = activeBoosters();
    const auto booster = std::ranges::find(active, type, &BoosterData::type);
    return booster == active.end() ? BoosterData() : *booster;
}

QList<BoosterRow> BoosterInventory::rows() const
{
    const QStringList withOwnRow{BoosterTypes::xpBooster, BoosterTypes::pjpBooster, BoosterTypes::jackpotBooster};
    QList<BoosterRow> rows;
    BoosterRow shared;
    for (const auto &category : categories) {
        if (!category.enabled)
            continue;
        QVariantList tiles;
        for (const auto &booster : category.boosters) {
            const QVariant tile = QVariantMap{{u"type"_s, booster.type}, {u"multiplier"_s, booster.multiplier}};
            if (!tiles.contains(tile))
                tiles += tile;
        }
        if (withOwnRow.contains(category.type()))
            rows.prepend({.type = category.type(), .tiles = tiles});
        else
            shared.tiles += tiles;
    }
    if (!shared.tiles.isEmpty())
        rows.prepend(shared);
    return rows;
}

BoosterData *BoosterInventory::find(const BoosterData &named)
{
    for (auto &category : categories) {
        for (auto &booster : category.boosters) {
            if (booster.type == named.type && booster.multiplier == named.multiplier)
                return &booster;
        }
    }
    return nullptr;
}

void BoosterInventory::merge(const BoosterInventory &newer)
{
    for (auto booster : newer.allBoosters()) {
        auto *held = find(booster);
        if (!held)
            continue;
        if (!booster.isForSale()) {
            booster.buy = held->buy;
        } else if (held->isForSale()) {
            booster.buy.spinsWas = held->buy.spinsWas;
            booster.buy.theme = held->buy.theme;
        }
        *held = booster;
    }
}

void BoosterInventory::updateSpinsCount(const QList<BoosterData> &updates)
{
    for (const auto &update : updates) {
        if (auto *held = find(update)) {
            held->spinCount = update.spinCount;
            held->statusString = update.statusString;
        } else if (std::ranges::count(categories, update.type, &BoosterCategory::type) > 0) {
            Log::error(u"Error while updating booster spins count [%1]-[x %2]"_s.arg(update.type, update.multiplier),
                       "boosters");
        }
    }
}

int BoosterTurn::after(int turn, int activeBoosters, bool saleRuns)
{
    if (activeBoosters == 0)
        return Idle;
    if (turn < 0)
        return 0;
    if (turn + 1 < activeBoosters)
        return turn + 1;
    return saleRuns ? int(Sale) : 0;
}
