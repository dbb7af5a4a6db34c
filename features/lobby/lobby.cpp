#include "lobby.h"

#include "app/remoteconfig.h"
#include "app/splittests.h"
#include "framework/games/clusters.h"
#include "services/kpimanager.h"

using namespace Qt::StringLiterals;

Lobby::Lobby(App &app) : m_app(app)
{
    connect(&app.get<Clusters>(), &Clusters::categoriesChanged, this, &Lobby::categoriesChanged);
}

QList<GamesCategory> Lobby::categories() const
{
    auto categories = m_app.get<Clusters>().categories();
    if (m_isGrid) {
        const auto hidden = m_app.get<RemoteConfig>().lobbyCategoryBlacklist();
        categories.removeIf([&hidden](const GamesCategory &category) { return hidden.contains(category.name); });
    }
    return categories;
}

void Lobby::refresh()
{
    m_app.get<Clusters>().update();
    m_app.get<KpiManager>().track(KpiManager::LobbyLoaded);
    const auto test = m_app.get<SplitTests>().get(u"lobby-layout-test"_s);
    const auto layout = test && test->active ? test->groupName : m_app.get<RemoteConfig>().lobbyLayout();
    const bool isGrid = layout == u"grid";
    if (std::exchange(m_isGrid, isGrid) == isGrid)
        return;
    Q_EMIT layoutChanged();
    Q_EMIT categoriesChanged();
}

void Lobby::noticeHome()
{
    m_app.get<KpiManager>().track(KpiManager::HomeButtonFirstClick);
}
