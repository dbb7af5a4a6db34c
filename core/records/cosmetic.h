#pragma once

#include "foundation/json.h"

#include <QObject>

/// A hat, frame, effect or badge that decorates a player's avatar.
struct AvatarCosmeticData {
    Q_GADGET
    Q_PROPERTY(QString itemSlug MEMBER itemSlug)
    Q_PROPERTY(AvatarCosmeticData::GroupType group MEMBER group)
    Q_PROPERTY(QString status MEMBER status)
    Q_PROPERTY(Json shop MEMBER shop)
    Q_PROPERTY(bool equipped READ isEquipped)
    Q_PROPERTY(bool purchased READ isPurchased)
    Q_PROPERTY(int jokerPrice READ jokerPrice)
public:
    enum class GroupType { None = 0, Hat = 2, Frame = 4, Effect = 8, Tournament = 16, Profile = 32 };
    Q_ENUM(GroupType)

    QString itemSlug;
    GroupType group = GroupType::None;
    QString status;
    Json shop; // there while the item is for sale

    bool isEquipped() const { return status == QLatin1StringView("active"); }
    bool isPurchased() const { return !shop; }
    int jokerPrice() const { return int(shop["jokerPrice"].toInteger()); }

    /// Its slug alone says which item it is.
    bool operator==(const AvatarCosmeticData &other) const { return itemSlug == other.itemSlug; }
};
