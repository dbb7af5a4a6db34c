#include "stickerrecords.h"

#include "app/player/format.h"
#include "stickerart.h"

#include <QHash>

#include <ranges>

using namespace Qt::StringLiterals;

QString StickerObject::backgroundAddress() const
{
    return StickerArt::setLocation + u'/' + setTheme + u"/sticker-bg"_s;
}

QString StickerObject::symbolAddress() const
{
    return StickerArt::symbolLocation + u'/' + stickerTheme;
}

QString SetMinimalObject::setIconAddress() const
{
    return StickerArt::setLocation + u'/' + setTheme + u"/set-icon"_s;
}

QString SetMinimalObject::infoBoxAddress() const
{
    return StickerArt::setLocation + u'/' + setTheme + u"/info-box-bg"_s;
}

void StickerPackObject::refresh(const SetObject &set)
{
    QHash<QString, int> after; // of a sticker that it holds twice, the first may be new
    for (auto &sticker : stickers | std::views::reverse) {
        const auto known = std::ranges::find(set.stickers, sticker.slug, &StickerObject::slug);
        if (known == set.stickers.end())
            continue;
        sticker = *known;
        sticker.duplicates = qMax(0, sticker.duplicates - after[sticker.slug]++);
        sticker.isNew = sticker.isNew && sticker.duplicates == 0;
    }
}

int CollectionObject::totalStickers() const
{
    int sum = 0;
    for (const auto &set : setOverviews)
        sum += set.stickersTotal();
    return sum;
}

int CollectionObject::totalStickersOwned() const
{
    int sum = 0;
    for (const auto &set : setOverviews)
        sum += set.stickersOwned();
    return sum;
}

QList<SetMinimalObject> CollectionObject::nearlyFullSets() const
{
    auto sets = setOverviews;
    sets.removeIf([](const SetMinimalObject &set) { return set.finished(); });
    std::ranges::stable_sort(sets, {}, [](const SetMinimalObject &set) { return set.total - set.owned; });
    return sets.mid(0, 3);
}

SetMinimalObject *CollectionObject::set(const QString &slug)
{
    const auto known = std::ranges::find(setOverviews, slug, &SetMinimalObject::slug);
    return known == setOverviews.end() ? nullptr : &*known;
}

int CollectionObject::indexOf(const QString &slug) const
{
    const auto known = std::ranges::find(setOverviews, slug, &SetMinimalObject::slug);
    return known == setOverviews.end() ? -1 : int(known - setOverviews.begin());
}

QString VaultObject::price() const
{
    return Format::toChipString(requiredStars);
}

QString VaultObject::boxAddress() const
{
    return u"stickercollection/graphics/star-shop/star-box-%1"_s.arg(qMax(1, int(vaultTheme)));
}

QString HistoryObject::sign() const
{
    static const QStringList signs{{}, u"icon-stickerpack"_s, u"icon-trade"_s, u"icon-present"_s};
    const auto sign = signs.value(int(source.type));
    return sign.isEmpty() ? sign : u"stickercollection/graphics/history/"_s + sign;
}

QString StickerDropRate::text() const
{
    return dropRate == 0 ? u"—"_s : Format::percent(dropRate);
}
