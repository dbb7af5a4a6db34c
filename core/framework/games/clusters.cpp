#include "clusters.h"

#include "app/api.h"
#include "app/remoteconfig.h"
#include "app/userdata.h"
#include "framework/featurelist.h"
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
    for (const auto &[name, games] : facts.clusters.members()) {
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
        rows += {{name, games.toTexts(), place.customView}, remote == -1 ? place.position : remote};
    }
    std::stable_sort(rows.begin(), rows.end(), [](const Row &a, const Row &b) { return a.position < b.position; });
    QList<GamesCategory> categories;
    if (!facts.favorites.isEmpty())
        categories += {u"favorite"_s, facts.favorites, {}};
    for (const auto &row : rows)
        categories += row.category;
    return categories;
}

Clusters::Clusters(App &app) : m_app(app) { }

QCoro::Task<> Clusters::reload()
{
    const auto answer = co_await m_app.get<ApiManager>().send({"games/lobbyClusters"});
    if (!answer || !answer.json["lobbyClusters"])
        co_return;
    m_clusters = answer.json["lobbyClusters"];
    update();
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
    const auto &features = m_app.get<FeatureList>().all();
    auto categories = lobbyCategories(
        {.clusters = m_clusters,
         .positions = positions,
         .remotePosition = [this](auto &name) { return m_app.get<RemoteConfig>().clusterSortIndex(name); },
         .isEventRunning =
             [&features](const QString &type) {
                 return std::ranges::any_of(features, [&type](const BaseFeature *feature) {
                     const auto *event = qobject_cast<const BaseEvent *>(feature);
                     return event && event->eventType() == type;
                 });
             },
         .favorites = m_app.get<GamesManager>().localFavorites()});
    if (categories == m_categories)
        return;
    m_categories = std::move(categories);
    Q_EMIT categoriesChanged();
}
