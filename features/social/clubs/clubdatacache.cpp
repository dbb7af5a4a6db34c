#include "clubdatacache.h"

#include "app/backend/api.h"

using namespace Qt::StringLiterals;

QCoro::Task<ClubDataCache::Map> ClubDataCache::fetch(QStringList ids)
{
    const auto answer
        = co_await app().get<ApiManager>().ask<QList<PublicClubData>>({"clubs/clubs/public/get"}, {{"clubIds", ids}});
    if (!answer)
        co_return {};
    Map clubs;
    for (const auto &id : ids) {
        const auto found = std::ranges::find(*answer, id, &PublicClubData::clubId);
        clubs[id] = found == answer->end() ? PublicClubData{.clubId = id} : *found;
    }
    co_return clubs;
}

void KnownClub::componentComplete()
{
    m_cache = &App::of(qmlEngine(this)).get<ClubDataCache>();
    m_cache->follow(this, [this] { return m_id; }, [this] { look(); });
    look();
}

void KnownClub::setClubId(const QString &id)
{
    if (std::exchange(m_id, id) != id && m_cache)
        look();
}

void KnownClub::look()
{
    const auto *club = m_cache->findOrLoad(m_id);
    m_club = club ? *club : PublicClubData();
    Q_EMIT changed();
}
