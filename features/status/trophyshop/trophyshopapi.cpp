#include "trophyshopapi.h"

#include "app/player/format.h"
#include "foundation/log.h"
#include "foundation/records.h"
#include "foundation/richtext.h"

using namespace Qt::StringLiterals;

QString TrophyItem::priceText() const
{
    return Format::toChipString(prize);
}

static bool isSound(const TrophyItem &item)
{
    const bool sound = item.prize >= 0 && !item.rewards.value(0).type.isEmpty();
    if (!sound)
        Log::warning(u"Item %1 of the trophy shop has no price or no reward"_s.arg(item.id), "premiumshop");
    return sound;
}

QList<TrophyItem> TrophyItem::readList(const Json &items)
{
    auto list = Records::readList<TrophyItem>(items);
    list.removeIf([](const TrophyItem &item) { return !isSound(item); });
    for (auto &item : list)
        item.description = RichText::plain(RichText::trusted(item.description));
    return list;
}

Json gemsIn(const Json &wallet)
{
    for (const auto &entry : wallet["currencies"]) {
        if (entry["currency"].toText() == u"achievement-gems")
            return entry["amount"];
    }
    return {};
}

TrophyAssortment TrophyAssortment::read(const Json &payload)
{
    TrophyAssortment assortment;
    assortment.end = QDateTime::fromSecsSinceEpoch(payload["compositionEnd"].toInteger() / 1000);
    size_t place = 0;
    for (const auto &json : payload["items"]) {
        auto &shelf = assortment.shelves.at(place++ % 2);
        if (const auto item = Records::read<TrophyItem>(json); isSound(item))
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
