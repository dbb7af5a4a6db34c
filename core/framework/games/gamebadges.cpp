#include "gamebadges.h"

#include "framework/features/featuresettings.h"

void GameBadges::add(const QString &name, const Source &source)
{
    const auto names = FeatureSettings::gameBadges();
    const auto known = names.indexOf(name);
    const auto order = known < 0 ? names.size() : known;
    const auto place = std::ranges::upper_bound(m_sources, order, {}, &Named::order);
    m_sources.insert(place, {order, source});
    Q_EMIT changed();
}

QList<GameBadge> GameBadges::badgesOf(const Game &game, const QString &category) const
{
    QList<GameBadge> badges;
    for (const auto &[order, source] : m_sources) {
        if (const auto badge = source.badge(game, category))
            badges += *badge;
    }
    return badges;
}

bool GameBadges::tap(const Game &game, const QString &category) const
{
    bool taken = false;
    for (const auto &[order, source] : QList(m_sources)) {
        const auto badge = source.badge(game, category);
        if (!badge || !source.tapped)
            continue;
        const bool takes = source.tapped(game, category);
        if (takes && badge->place == GameBadge::Place::Lock)
            return true;
        taken |= takes;
    }
    return taken;
}
