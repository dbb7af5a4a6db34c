#include "inventory.h"

#include "foundation/log.h"

#include <algorithm>

using namespace Qt::StringLiterals;

void InventoryData::set(const Json &inventory)
{
    ++m_revision;
    m_active.clear();
    m_available.clear();
    fill(m_active, inventory["active"]);
    fill(m_available, inventory["available"]);
    Q_EMIT updated();
}

void InventoryData::fill(QList<InventoryItem> &items, const Json &map)
{
    for (const auto &[key, value] : map.members()) {
        if (!value.isArray()) {
            add(items, key, value);
            continue;
        }
        for (const auto &element : value) {
            if (element.isObject())
                add(items, key, element);
            else
                Log::warning(u"Inventory item %1 holds an odd element"_s.arg(key), "inventory");
        }
    }
}

void InventoryData::add(QList<InventoryItem> &items, const QString &key, const Json &element)
{
    auto category = u"value"_s;
    if (element.isObject()) {
        const auto sent = element["category"].toText();
        category = sent == u"plus"_s ? sent : u"unknown"_s;
        if (category != sent && sent != u"league2-leaderboard"_s)
            Log::print(u"Received Unknown inventory item type: %1 %2"_s.arg(key, element.toText()), "inventory");
    }
    items.append({key, element, category});
    Q_EMIT itemAdded(InventoryItem(items.last()));
}

Json InventoryData::find(const QList<InventoryItem> &items, const QString &slug)
{
    const auto found = std::ranges::find(items, slug, &InventoryItem::type);
    return found == items.end() ? Json() : found->value;
}
