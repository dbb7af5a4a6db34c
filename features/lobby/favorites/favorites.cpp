#include "favorites.h"

#include "app/backend/serverclock.h"
#include "app/start/legacyimport.h"
#include "features/slots/goldenslot/goldenslot.h"
#include "foundation/nativebridge.h"
#include "foundation/preferences.h"
#include "framework/features/featurelist.h"
#include "framework/games/clusters.h"
#include "framework/games/gamesmanager.h"

using namespace Qt::StringLiterals;

static const QString favoritesKey = u"played_games_favorites"_s;
static const QString goldenSlot = u"golden-slot"_s;

Favorites::Favorites(App &app) : m_app(app)
{
    if (!Preferences::find<QStringList>(favoritesKey))
        importLegacyFavorites(NativeLibraryBridge().internalDataPath());
}

bool Favorites::contains(const QString &game) const
{
    return Preferences::get<QStringList>(favoritesKey).contains(game);
}

void Favorites::set(const QString &game, bool favorite)
{
    auto slugs = Preferences::get<QStringList>(favoritesKey);
    if (slugs.contains(game) == favorite)
        return;
    if (favorite)
        slugs.append(game);
    else
        slugs.removeAll(game);
    Preferences::set(favoritesKey, slugs);
    m_app.get<Clusters>().update();
}

bool Favorites::canBeGolden(const QString &game) const
{
    const auto *feature = m_app.find<GoldenSlot>();
    return feature && feature->canBeGolden(game);
}

bool Favorites::isGolden(const QString &game) const
{
    const auto *feature = m_app.find<GoldenSlot>();
    return feature && feature->goldenUntil(game) > m_app.get<ServerClock>().now();
}

void Favorites::makeGolden(const QString &game) const
{
    if (canBeGolden(game))
        m_app.get<FeatureList>().open(goldenSlot, {game});
}
