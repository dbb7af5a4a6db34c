#include "clubdatacache.h"

#include "app/backend/api.h"
#include "foundation/delayed.h"

using namespace Qt::StringLiterals;
using namespace std::chrono_literals;

static constexpr auto restAfterFailure = 20s;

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
    auto &app = App::of(qmlEngine(this));
    m_cache = &app.get<ClubDataCache>();
    connect(m_cache, &ClubDataCache::changed, this, [this](const QStringList &ids) {
        if (ids.contains(m_id) && m_cache->find(m_id))
            update();
        else if (ids.contains(m_id))
            delayAction(this, [this] { update(); }, restAfterFailure);
    });
    update();
}

void KnownClub::setClubId(const QString &id)
{
    if (std::exchange(m_id, id) == id)
        return;
    update();
}

void KnownClub::update()
{
    const auto *club = m_cache ? m_cache->find(m_id) : nullptr;
    if (m_cache && !club && !m_id.isEmpty())
        start(m_cache->load({m_id}));
    m_club = club ? *club : PublicClubData();
    Q_EMIT changed();
}
