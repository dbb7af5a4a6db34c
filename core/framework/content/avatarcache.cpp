#include "avatarcache.h"

#include "app/player/cosmeticsapi.h"
#include "app/start/config.h"
#include "foundation/log.h"

using namespace Qt::StringLiterals;

QCoro::Task<AvatarCache::AvatarMap> AvatarCache::load(QStringList ids)
{
    auto unknown = ids;
    unknown.removeIf([this](const QString &id) { return m_known.contains(id); });
    co_await update(unknown);
    co_return known(ids);
}

QCoro::Task<AvatarCache::AvatarMap> AvatarCache::update(QStringList ids)
{
    QList<Later<>> requests;
    for (const auto &id : ids) {
        if (!id.isEmpty())
            requests += request(id);
    }
    for (const auto &request : requests)
        co_await request;
    co_return known(ids);
}

AvatarCache::AvatarMap AvatarCache::known(const QStringList &ids) const
{
    AvatarMap avatars;
    for (const auto &id : ids) {
        if (const auto *avatar = find(id))
            avatars[id] = *avatar;
    }
    return avatars;
}

Later<> AvatarCache::request(const QString &id)
{
    if (const auto underWay = m_loading.constFind(id); underWay != m_loading.cend())
        return *underWay;
    if (m_next.isEmpty()) {
        m_nextDone = Later<>(m_app.scope());
        QMetaObject::invokeMethod(this, [this] { start(sendRequest()); }, Qt::QueuedConnection);
    }
    m_next += id;
    m_loading.insert(id, m_nextDone);
    return m_nextDone;
}

QCoro::Task<> AvatarCache::sendRequest()
{
    const auto ids = std::exchange(m_next, {});
    const auto done = m_nextDone;
    const auto answer = co_await CosmeticsApi::getAvatarData(m_app, ids);
    if (!answer)
        Log::error(u"GetAvatarDataRequest() failed (%1 users)."_s.arg(ids.size()));
    for (const auto &id : ids) {
        m_loading.remove(id);
        auto avatar = answer->avatarData.value(id);
        avatar.id = id;
        if (answer)
            store(std::move(avatar));
    }
    Q_EMIT changed(ids);
    done.set();
}

const AvatarData *AvatarCache::find(const QString &id) const
{
    const auto known = m_known.constFind(id);
    return known == m_known.cend() ? nullptr : &*known;
}

void AvatarCache::addOrReplace(const AvatarData &avatar)
{
    if (avatar.id.isEmpty()) {
        Log::error(u"AddOrReplaceInternal id is not set"_s);
        return;
    }
    store(avatar);
    Q_EMIT changed({avatar.id});
}

void AvatarCache::store(AvatarData avatar)
{
    const auto &config = m_app.get<Config>();
    auto &url = avatar.avatarUrl;
    if (!url.isEmpty() && !url.contains(u"http"_s))
        url = config.webCdn() + (url.startsWith(u'/') ? url : u'/' + url);
    url = config.secured(url);
    m_known[avatar.id] = std::move(avatar);
}
