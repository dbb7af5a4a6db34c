#pragma once

#include "app/app.h"
#include "game.h"

/// Where a row of games stands for players of a level.
struct ClusterPosition {
    QString cluster;
    int position = 999;
    bool highrollerOnly = false;
    QString customView;
};

/// What decides which rows the lobby has, and in which order.
struct LobbyFacts {
    Json clusters; // lists of slugs by name, in the order of the backend
    QList<ClusterPosition> positions;
    std::function<int(const QString &cluster)> remotePosition; // -1: none
    std::function<bool(const QString &eventType)> isEventRunning;
    QStringList favorites;
};
QList<GamesCategory> lobbyCategories(const LobbyFacts &facts);
/// Whether a game or a cluster came or went. Another order is no such change.
bool haveOtherGames(const Json &clusters, const Json &others);

/// The rows of games that the backend puts together for the lobby.
class Clusters : public QObject
{
    Q_OBJECT
    APP_SINGLETON(Clusters)

public:
    explicit Clusters(App &app);

    /// Keeps what it has when the backend doesn't answer. Games that only changed their order stay where the player
    /// sees them until the lobby is shown again.
    QCoro::Task<> reload();
    /// Slugs, in the order of the backend.
    QStringList games(const QString &cluster) const { return m_clusters[cluster].toTexts(); }
    bool isGameInCluster(const QString &cluster, const QString &slug) const;
    QList<GamesCategory> categories() const { return m_categories; }
    /// Favourites, events or the level have changed, or the lobby is shown again.
    void update();
    /// Brings a row of the lobby into view.
    void showCategory(const QString &name) { Q_EMIT categoryWanted(name); }

Q_SIGNALS:
    void categoriesChanged();
    void categoryWanted(const QString &name);

private:
    void follow();
    void updateEvents();
    QStringList runningEvents() const;

    App &m_app;
    Json m_clusters;
    QStringList m_events;
    QList<GamesCategory> m_categories;
};
