#include "lobby.h"

#include "app/player/datamanager.h"
#include "app/player/userdata.h"
#include "app/start/remoteconfig.h"
#include "app/start/splittests.h"
#include "foundation/log.h"
#include "framework/features/featurelist.h"
#include "framework/games/clusters.h"
#include "framework/games/gamesmanager.h"
#include "framework/scenes/basescenes.h"
#include "framework/scenes/confirmation.h"
#include "framework/scenes/scenesmanager.h"
#include "services/kpimanager.h"

using namespace Qt::StringLiterals;

Lobby::Lobby(App &app) : m_app(app)
{
    connect(&app.get<Clusters>(), &Clusters::categoriesChanged, this, &Lobby::categoriesChanged);
    connect(&app.get<BaseScenes>(), &BaseScenes::lobbyWanted, this, [this](const QVariantMap &parameter) {
        setView(parameter[u"view"_s].toString());
        if (!m_hasOpened)
            m_isArriving = m_inLounge;
    });
    const auto &scenes = app.get<ScenesManager>();
    connect(&scenes, &ScenesManager::sceneActivated, this, [this, &scenes](const QString &address) {
        const auto *opened = scenes.scene(address);
        if (opened && opened->kind() != Scene::Kind::Base)
            goOn();
    });
    connect(this, &Lobby::viewChanged, this, &Lobby::goOn);
    connect(&app.get<DataManager>(), &DataManager::heartbeatReceived, this, &Lobby::lookForLounge);
}

void Lobby::lookForLounge()
{
    const auto *lounge = m_app.get<FeatureList>().find(u"highroller"_s);
    if (lounge) // it follows the lobby in a run
        connect(lounge, &BaseFeature::updated, this, &Lobby::lookForLounge, Qt::UniqueConnection);
    const bool hasLounge = lounge && lounge->isActive() && m_app.get<UserData>().isHighroller();
    if (std::exchange(m_hasLounge, hasLounge) == hasLounge)
        return;
    Q_EMIT loungeChanged();
    if (!hasLounge)
        setView(u"lobby"_s);
}

/// Any other name changes nothing.
void Lobby::setView(const QString &name)
{
    if (name != u"lobby" && name != u"highroller")
        return;
    const bool inLounge = name == u"highroller";
    if (std::exchange(m_inLounge, inLounge) != inLounge)
        Q_EMIT viewChanged();
}

void Lobby::goOn()
{
    if (!m_hasOpened || !std::exchange(m_isArriving, false))
        return;
    Q_EMIT hasArrived();
    QMetaObject::invokeMethod(&m_app.get<ScenesManager>(), &ScenesManager::showWhatWaits, Qt::QueuedConnection);
}

QList<GamesCategory> Lobby::categories() const
{
    return m_isGrid ? blocks() : m_app.get<Clusters>().categories();
}

QList<GamesCategory> Lobby::blocks() const
{
    auto categories = m_app.get<Clusters>().categories();
    const auto hidden = m_app.get<RemoteConfig>().lobbyCategoryBlacklist();
    categories.removeIf([&hidden](const GamesCategory &category) { return hidden.contains(category.name); });
    return categories;
}

bool Lobby::hasFavorites() const
{
    return !m_app.get<GamesManager>().localFavorites().isEmpty();
}

void Lobby::setHere(bool isHere)
{
    Log::print(isHere ? u"Activate Lobby Scene"_s : u"Deactivate Lobby Scene"_s, "overlay");
    m_hasOpened |= isHere;
    if (isHere)
        refresh();
    else
        goOn();
}

void Lobby::askAgain()
{
    start(m_app.get<Clusters>().reload(), "lobby");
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

void Lobby::goBack()
{
    if (std::exchange(m_inLounge, false))
        Q_EMIT viewChanged();
    else
        start(Confirmation::askToLeave(m_app), "lobby");
}

void Lobby::noticeHome()
{
    m_app.get<KpiManager>().track(KpiManager::HomeButtonFirstClick);
}
