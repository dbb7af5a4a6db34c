#include "outfit.h"

#include "app/player/format.h"

using namespace Qt::StringLiterals;

Outfit::Outfit(const QList<AvatarCosmeticData> &items)
{
    for (const auto group : {Group::Hat, Group::Frame, Group::Effect}) {
        if (const auto first = std::ranges::find(items, group, &AvatarCosmeticData::group); first != items.end())
            m_items += *first;
    }
}

bool Outfit::has(Group group) const
{
    return std::ranges::find(m_items, group, &AvatarCosmeticData::group) != m_items.end();
}

Outfit Outfit::with(const AvatarCosmeticData &item) const
{
    return Outfit(QList{item} + m_items);
}

Outfit Outfit::without(Group group) const
{
    auto rest = *this;
    rest.m_items.removeIf([group](const auto &item) { return item.group == group; });
    return rest;
}

QStringList Outfit::slugs() const
{
    QStringList slugs;
    for (const auto &item : m_items)
        slugs += item.itemSlug;
    return slugs;
}

int Outfit::price() const
{
    qint64 price = 0;
    for (const auto &item : m_items)
        price += std::max(0, item.jokerPrice());
    return int(std::min<qint64>(price, std::numeric_limits<int>::max()));
}

QVariant Outfit::wornBy(const QString &picture) const
{
    AvatarData player;
    player.avatarUrl = picture;
    player.cosmetics = m_items;
    return QVariant::fromValue(player);
}

bool CosmeticFilter::shows(int filter, const AvatarCosmeticData &item)
{
    return (filter & int(item.group)) && (!(filter & Bought) || item.isPurchased());
}

QString RackItem::kindOf(Outfit::Group group)
{
    using enum AvatarCosmeticData::GroupType;
    return group == Hat ? u"hat"_s : group == Frame ? u"frame"_s : group == Effect ? u"effect"_s : u"picture"_s;
}

QList<RackItem> RackItem::of(const QList<AvatarCosmeticData> &catalog, const Outfit &chosen,
                             const std::function<bool(const AvatarCosmeticData &)> &isWanted)
{
    QList<RackItem> items;
    QMap<Outfit::Group, int> counts;
    for (const auto &item : catalog) {
        const int number = ++counts[item.group];
        if (!isWanted(item))
            continue;
        items.append({.key = item.itemSlug,
                      .kind = kindOf(item.group),
                      .number = number,
                      .price = item.jokerPrice() > 0 ? Format::toChipString(item.jokerPrice()) : QString(),
                      .owned = item.isPurchased(),
                      .chosen = chosen.has(item)});
    }
    return items;
}
