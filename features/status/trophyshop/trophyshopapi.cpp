#include "trophyshopapi.h"

#include "app/player/format.h"
#include "foundation/log.h"
#include "foundation/records.h"

using namespace Qt::StringLiterals;

QString TrophyItem::priceText() const
{
    return Format::toChipString(prize);
}

TrophyAssortment TrophyAssortment::read(const Json &payload)
{
    TrophyAssortment assortment;
    assortment.end = QDateTime::fromSecsSinceEpoch(payload["compositionEnd"].toInteger() / 1000);
    size_t place = 0;
    for (const auto &json : payload["items"]) {
        auto &shelf = assortment.shelves.at(place++ % 2);
        const auto item = Records::read<TrophyItem>(json);
        if (item.prize < 0 || item.rewards.value(0).type.isEmpty())
            Log::warning(u"Item %1 of the trophy shop has no price or no reward"_s.arg(item.id), "premiumshop");
        else
            shelf += item;
    }
    for (auto &shelf : assortment.shelves)
        std::ranges::stable_sort(shelf, {}, &TrophyItem::prize);
    return assortment;
}

TrophyItem *TrophyAssortment::find(int id)
{
    for (auto &shelf : shelves) {
        if (const auto item = std::ranges::find(shelf, id, &TrophyItem::id); item != shelf.end())
            return &*item;
    }
    return nullptr;
}
