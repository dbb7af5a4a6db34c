#include "knownplayer.h"

#include "framework/content/avatarcache.h"

void KnownPlayer::componentComplete()
{
    m_cache = &App::of(qmlEngine(this)).get<AvatarCache>();
    connect(m_cache, &AvatarCache::changed, this, [this](const QStringList &ids) {
        if (ids.contains(m_id))
            look();
    });
    look();
    if (!m_id.isEmpty() && !m_cache->find(m_id))
        start(m_cache->load({m_id}));
}

void KnownPlayer::setUserId(const QString &id)
{
    if (std::exchange(m_id, id) == id || !m_cache)
        return;
    look();
    if (!id.isEmpty() && !m_cache->find(id))
        start(m_cache->load({id}));
}

void KnownPlayer::look()
{
    const auto *known = m_cache->find(m_id);
    m_known = known ? *known : AvatarData();
    Q_EMIT changed();
}

QVariant KnownPlayer::player() const
{
    return m_known.id.isEmpty() ? QVariant::fromValue(nullptr) : QVariant::fromValue(m_known);
}
