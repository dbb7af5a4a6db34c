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

/// The rows of games that the backend puts together for the lobby.
class Clusters : public QObject
{
    Q_OBJECT
    APP_SINGLETON(Clusters)

public:
    explicit Clusters(App &app);

    /// Keeps what it has when the backend doesn't answer.
    QCoro::Task<> reload();
    /// Slugs, in the order of the backend.
    QStringList games(const QString &cluster) const { return m_clusters[cluster].toTexts(); }
    bool isGameInCluster(const QString &cluster, const QString &slug) const;
    QList<GamesCategory> categories() const { return m_categories; }
    /// Favourites, events or the level have changed.
    void update();

Q_SIGNALS:
    void categoriesChanged();

private:
    App &m_app;
    Json m_clusters;
    QList<GamesCategory> m_categories;
};
