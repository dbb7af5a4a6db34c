#include "avatarcache.h"

#include "app/player/cosmeticsapi.h"
#include "app/start/config.h"

using namespace Qt::StringLiterals;

QCoro::Task<AvatarCache::Map> AvatarCache::fetch(QStringList ids)
{
    const auto answer = co_await CosmeticsApi::getAvatarData(app(), ids);
    if (!answer)
        co_return {};
    Map avatars;
    for (const auto &id : ids) {
        auto avatar = answer->avatarData.value(id);
        avatar.id = id;
        avatars[id] = withFullAddress(avatar);
    }
    co_return avatars;
}

void AvatarCache::addOrReplace(const AvatarData &avatar)
{
    if (avatar.id.isEmpty())
        Log::error(u"AddOrReplaceInternal id is not set"_s);
    else
        store({{avatar.id, withFullAddress(avatar)}});
}

AvatarData AvatarCache::withFullAddress(AvatarData avatar) const
{
    const auto &config = app().get<Config>();
    auto &url = avatar.avatarUrl;
    if (!url.isEmpty() && !url.contains(u"http"_s))
        url = config.webCdn() + (url.startsWith(u'/') ? url : u'/' + url);
    url = config.secured(url);
    return avatar;
}
