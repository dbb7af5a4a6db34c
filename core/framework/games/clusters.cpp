#include "clusters.h"

#include "app/backend/api.h"
#include "app/player/userdata.h"
#include "app/start/remoteconfig.h"
#include "foundation/log.h"
#include "framework/features/featurelist.h"
#include "framework/scenes/basescenes.h"
#include "gamesmanager.h"

using namespace Qt::StringLiterals;

QList<GamesCategory> lobbyCategories(const LobbyFacts &facts)
{
    // Shown only while their event runs
    static const QHash<QString, QString> events{
        {u"flash"_s, u"mega-flash-win"_s}, {u"mega-jackpot"_s, u"mega-jackpot"_s}, {u"live-rtp"_s, u"live-rtp"_s}};
    struct Row {
        GamesCategory category;
        int position;
    };
    QList<Row> rows;
    for (const auto &[name, slugs] : facts.clusters.members()) {
        auto games = slugs.toTexts();
        games.removeAll(QString());
        const auto event = events.constFind(name);
        if (name == u"favorite" || games.isEmpty() || (event != events.constEnd() && !facts.isEventRunning(*event)))
            continue;
        ClusterPosition place;
        const auto known = std::ranges::find(facts.positions, name, &ClusterPosition::cluster);
        if (known != facts.positions.end())
            place = *known;
        if (place.highrollerOnly)
            continue;
        const int remote = facts.remotePosition(name);
        rows += {{name, games, place.customView}, remote == -1 ? place.position : remote};
    }
    std::stable_sort(rows.begin(), rows.end(), [](const Row &a, const Row &b) { return a.position < b.position; });
    QList<GamesCategory> categories;
    if (!facts.favorites.isEmpty())
        categories += {u"favorite"_s, facts.favorites, {}};
    for (const auto &row : rows)
        categories += row.category;
    return categories;
}

bool haveOtherGames(const Json &clusters, const Json &others)
{
    const auto setOf = [](const Json &cluster) {
        const auto games = cluster.toTexts();
        return QSet<QString>(games.begin(), games.end());
    };
    if (clusters.size() != others.size())
        return true;
    for (const auto &[name, games] : clusters.members()) {
        if (!others.contains(name.toUtf8()) || setOf(games) != setOf(others[name]))
            return true;
    }
    return false;
}

Clusters::Clusters(App &app) : m_app(app)
{
    connect(&app.get<GamesManager>(), &GamesManager::gamesChanged, this, &Clusters::update);
    connect(&app.get<UserData>(), &UserData::levelChanged, this, [this] {
        const auto *base = m_app.find<BaseScenes>();
        if (base && base->hasLobby() && base->isLobbyActive())
            start(reload(), "lobby");
    });
}

QCoro::Task<> Clusters::reload()
{
    const auto answer = co_await m_app.get<ApiManager>().send({.path = "games/lobbyClusters", .latest = true});
    if (!answer || !answer.json["lobbyClusters"].isObject()) // an empty list says nothing
        co_return;
    follow();
    const auto old = std::exchange(m_clusters, answer.json["lobbyClusters"]);
    if (haveOtherGames(old, m_clusters))
        update();
}

/// Some rows are there only while an event runs.
void Clusters::follow()
{
    for (const auto *feature : m_app.get<FeatureList>().all()) {
        if (const auto *event = qobject_cast<const BaseEvent *>(feature)) {
            const bool ranksGames = event->name() == u"live-rtp"; // and ranks them anew while it runs
            connect(event, &BaseFeature::updated, this, ranksGames ? &Clusters::update : &Clusters::updateEvents,
                    Qt::UniqueConnection);
        }
    }
}

void Clusters::updateEvents()
{
    if (m_events != runningEvents())
        update();
}

QStringList Clusters::runningEvents() const
{
    QStringList types;
    for (const auto *feature : m_app.get<FeatureList>().all()) {
        const auto *event = qobject_cast<const BaseEvent *>(feature);
        if (event && event->isEnabled() && !event->eventType().isEmpty())
            types += event->eventType();
    }
    return types;
}

bool Clusters::isGameInCluster(const QString &cluster, const QString &slug) const
{
    return games(cluster).contains(slug);
}

void Clusters::update()
{
    const int level = m_app.get<UserData>().level();
    QList<ClusterPosition> positions;
    for (const auto &entry : FeatureSettings::lobbyCategories()) { // the highest level first
        if (entry["minLevel"].toInteger() > level)
            continue;
        for (const auto &place : entry["categories"])
            positions += {place["cluster"].toText(), int(place["position"].toInteger()), place["highroller"].toBool(),
                          place["view"].toText()};
        break;
    }
    m_events = runningEvents();
    auto categories = lobbyCategories(
        {.clusters = m_clusters,
         .positions = positions,
         .remotePosition = [this](auto &name) { return m_app.get<RemoteConfig>().clusterSortIndex(name); },
         .isEventRunning = [this](const QString &type) { return m_events.contains(type); },
         .favorites = m_app.get<GamesManager>().localFavorites()});
    const auto byReturn = std::ranges::find(categories, u"live-rtp"_s, &GamesCategory::name);
    if (byReturn != categories.end()) {
        std::ranges::stable_sort(byReturn->games, std::greater(), [this](const QString &slug) {
            const auto *game = m_app.get<GamesManager>().game(slug);
            return game ? game->rtp : 0;
        });
    }
    if (categories == m_categories)
        return;
    Log::breadcrumb(u"RebuildGameList()"_s);
    m_categories = std::move(categories);
    Q_EMIT categoriesChanged();
}
