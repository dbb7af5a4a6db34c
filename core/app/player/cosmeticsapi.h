#pragma once

#include "app/backend/api.h"
#include "records/avatardata.h"

/// What the player wears, owns and could buy.
struct AvatarItemsResponse {
    Q_GADGET
    Q_PROPERTY(QList<AvatarCosmeticData> cosmeticsActive MEMBER cosmeticsActive)
    Q_PROPERTY(QList<AvatarCosmeticData> cosmeticsUser MEMBER cosmeticsUser)
    Q_PROPERTY(QList<AvatarCosmeticData> cosmeticsCatalog MEMBER cosmeticsCatalog)
public:
    QList<AvatarCosmeticData> cosmeticsActive;
    QList<AvatarCosmeticData> cosmeticsUser;
    QList<AvatarCosmeticData> cosmeticsCatalog;
    bool operator==(const AvatarItemsResponse &) const = default;
};

struct GetAvatarDataResponse {
    Q_GADGET
    Q_PROPERTY(QMap<QString, AvatarData> avatarData MEMBER avatarData)
public:
    QMap<QString, AvatarData> avatarData; // by the player's id
    bool operator==(const GetAvatarDataResponse &) const = default;
};

namespace CosmeticsApi {

QCoro::Task<Answer<AvatarItemsResponse>> getItems(App &app);
/// The player's avatar wears these when it returns.
QCoro::Task<Answer<AvatarItemsResponse>> activate(App &app, QStringList itemSlugs);
QCoro::Task<Answer<AvatarItemsResponse>> buy(App &app, QStringList itemSlugs);
QCoro::Task<Answer<GetAvatarDataResponse>> getAvatarData(App &app, QStringList userIds);

} // namespace CosmeticsApi
