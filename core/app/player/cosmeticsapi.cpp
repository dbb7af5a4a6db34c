#include "cosmeticsapi.h"

#include "userdata.h"

QCoro::Task<Answer<AvatarItemsResponse>> CosmeticsApi::getItems(App &app)
{
    return app.get<ApiManager>().ask<AvatarItemsResponse>({.path = "cosmetic-items/get", .at = ""});
}

QCoro::Task<Answer<AvatarItemsResponse>> CosmeticsApi::activate(App &app, QStringList itemSlugs)
{
    auto answer = co_await app.get<ApiManager>().ask<AvatarItemsResponse>({.path = "cosmetic-items/activate", .at = ""},
                                                                          {{"itemSlugs", itemSlugs}});
    if (answer)
        app.get<UserData>().setCosmetics(answer->cosmeticsActive);
    co_return answer;
}

QCoro::Task<Answer<AvatarItemsResponse>> CosmeticsApi::buy(App &app, QStringList itemSlugs)
{
    return app.get<ApiManager>().ask<AvatarItemsResponse>({.path = "cosmetic-items/buy", .at = ""},
                                                          {{"itemSlugs", itemSlugs}});
}

QCoro::Task<Answer<GetAvatarDataResponse>> CosmeticsApi::getAvatarData(App &app, QStringList userIds)
{
    return app.get<ApiManager>().ask<GetAvatarDataResponse>({.path = "users/avatar-data/get", .at = ""},
                                                            {{"userIds", userIds}});
}
