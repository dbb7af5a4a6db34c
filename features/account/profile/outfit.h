#pragma once

#include "records/avatardata.h"

#include <QtQml/qqmlregistration.h>

/// At most one hat, one frame and one effect, in this order.
class Outfit
{
public:
    using Group = AvatarCosmeticData::GroupType;

    Outfit() = default;
    /// The first of each group.
    explicit Outfit(const QList<AvatarCosmeticData> &items);

    const QList<AvatarCosmeticData> &items() const { return m_items; }
    bool has(Group group) const;
    bool has(const AvatarCosmeticData &item) const { return m_items.contains(item); }
    Outfit with(const AvatarCosmeticData &item) const;
    Outfit without(Group group) const;
    /// Takes the item off if it is on, else puts it on.
    Outfit toggled(const AvatarCosmeticData &item) const { return has(item) ? without(item.group) : with(item); }

    QStringList slugs() const;
    /// Of what isn't owned yet, in jokers.
    int price() const;
    /// For an Avatar.
    QVariant wornBy(const QString &picture) const;

private:
    QList<AvatarCosmeticData> m_items;
};

/// What the dressing room shows.
struct AvatarFilter {
    bool mine = true;
    bool forSale = true;

    bool shows(bool owned) const { return owned ? mine : forSale; }
};

/// What the wardrobe shows. The groups have the values of the cosmetics' groups.
namespace CosmeticFilter {
Q_NAMESPACE
QML_ELEMENT

enum Flag { Bought = 1, Hats = 2, Frames = 4, Effects = 8 };
Q_ENUM_NS(Flag)

bool shows(int filter, const AvatarCosmeticData &item);

} // namespace CosmeticFilter

/// One thing to choose: a cosmetic, a picture, or nothing of a group.
struct RackItem {
    Q_GADGET
    QML_VALUE_TYPE(rackItem)
    Q_PROPERTY(QString key MEMBER key)
    Q_PROPERTY(QString kind MEMBER kind)
    Q_PROPERTY(int number MEMBER number)
    Q_PROPERTY(QString picture MEMBER picture)
    Q_PROPERTY(QString price MEMBER price)
    Q_PROPERTY(bool owned MEMBER owned)
    Q_PROPERTY(bool chosen MEMBER chosen)
public:
    QString key; // a slug or the id of a picture; empty for nothing
    QString kind; // "hat", "frame", "effect" or "picture"
    int number = 0; // among its kind: they have no names
    QString picture = {};
    QString price = {};
    bool owned = true;
    bool chosen = false;
    bool operator==(const RackItem &) const = default;

    static QString kindOf(Outfit::Group group);
    /// The items of a catalogue that are wanted, in its order.
    static QList<RackItem> of(const QList<AvatarCosmeticData> &catalog, const Outfit &chosen,
                              const std::function<bool(const AvatarCosmeticData &)> &isWanted);
};
