#include "knownplayer.h"

#include "framework/content/avatarcache.h"

void KnownPlayer::componentComplete()
{
    m_cache = &App::of(qmlEngine(this)).get<AvatarCache>();
    m_cache->follow(this, [this] { return m_id; }, [this] { look(); });
    look();
}

void KnownPlayer::setUserId(const QString &id)
{
    if (std::exchange(m_id, id) != id && m_cache)
        look();
}

void KnownPlayer::look()
{
    const auto *known = m_cache->findOrLoad(m_id);
    m_known = known ? *known : AvatarData();
    Q_EMIT changed();
}

QVariant KnownPlayer::player() const
{
    return m_known.id.isEmpty() ? QVariant::fromValue(nullptr) : QVariant::fromValue(m_known);
}
