#include "clubdatacache.h"

#include "app/backend/api.h"
#include "foundation/log.h"

using namespace Qt::StringLiterals;
using namespace std::chrono_literals;

static constexpr auto restAfterFailure = 20s;

ClubDataCache::ClubDataCache(App &app) : m_app(app)
{
    m_asking.setSingleShot(true);
    connect(&m_asking, &QTimer::timeout, this, [this] {
        const auto ids = std::exchange(m_wanted, {});
        start(load({ids.begin(), ids.end()}));
    });
}

void ClubDataCache::want(const QString &id)
{
    m_wanted.insert(id);
    if (!m_asking.isActive())
        m_asking.start(0ms);
}

QCoro::Task<ClubDataCache::ClubMap> ClubDataCache::load(QStringList ids)
{
    auto unknown = ids;
    unknown.removeIf([this](const QString &id) { return m_known.contains(id); });
    co_await update(unknown);
    ClubMap clubs;
    for (const auto &id : ids) {
        if (const auto *club = find(id))
            clubs[id] = *club;
    }
    co_return clubs;
}

QCoro::Task<ClubDataCache::ClubMap> ClubDataCache::update(QStringList ids)
{
    ids.removeAll(QString());
    ids.removeDuplicates();
    QStringList wanted;
    const Later<> done(m_app.scope());
    for (const auto &id : ids) {
        if (!m_loading.contains(id)) {
            wanted += id;
            m_loading.insert(id, done);
        }
    }
    QList<Later<>> waits;
    for (const auto &id : ids)
        waits += m_loading.value(id, done);
    if (!wanted.isEmpty())
        start(request(wanted, done));
    for (const auto &wait : waits)
        co_await wait;
    ClubMap clubs;
    for (const auto &id : ids) {
        if (const auto *club = find(id))
            clubs[id] = *club;
    }
    co_return clubs;
}

QCoro::Task<> ClubDataCache::request(QStringList ids, Later<> done)
{
    const auto answer
        = co_await m_app.get<ApiManager>().ask<QList<PublicClubData>>({"clubs/clubs/public/get"}, {{"clubIds", ids}});
    if (!answer) {
        Log::error(u"GetClubDataRequest() failed (%1 clubs)."_s.arg(ids.size()), "clubs");
        m_asking.start(restAfterFailure);
    }
    for (const auto &id : ids) {
        m_loading.remove(id);
        if (!answer)
            continue;
        const auto found = std::ranges::find(*answer, id, &PublicClubData::clubId);
        m_known[id] = found == answer->end() ? PublicClubData{.clubId = id} : *found;
    }
    Q_EMIT changed(ids);
    done.set();
}

const PublicClubData *ClubDataCache::find(const QString &id) const
{
    const auto known = m_known.constFind(id);
    return known == m_known.cend() ? nullptr : &*known;
}

void ClubDataCache::addOrReplace(const PublicClubData &club)
{
    m_known[club.clubId] = club;
    Q_EMIT changed({club.clubId});
}

void KnownClub::componentComplete()
{
    auto &app = App::of(qmlEngine(this));
    m_cache = &app.get<ClubDataCache>();
    connect(m_cache, &ClubDataCache::changed, this, [this](const QStringList &ids) {
        if (ids.contains(m_id))
            update();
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
        m_cache->want(m_id);
    m_club = club ? *club : PublicClubData();
    Q_EMIT changed();
}
