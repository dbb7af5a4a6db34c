#pragma once

#include "framework/features/feature.h"
#include "jackpotdata.h"

/// A journey over one sea chart: its stops are games and videos with tasks, whose stars open the treasure at the end.
/// Does nothing while the worlds (journeys/worlds) are on, unless the player is still on a chart.
class JackpotJourney : public BaseFeature
{
    Q_OBJECT
    APP_SINGLETON(JackpotJourney)
    Q_PROPERTY(QString currentMap READ currentMap NOTIFY updated)
    Q_PROPERTY(int starsTotal READ starsTotal NOTIFY updated)
    Q_PROPERTY(int starsCollected READ starsCollected NOTIFY updated)
    Q_PROPERTY(QString stars READ stars NOTIFY updated)
    Q_PROPERTY(int finishTaskPrice READ finishTaskPrice NOTIFY updated)
    Q_PROPERTY(QDateTime end READ end NOTIFY updated)
    Q_PROPERTY(bool underWay READ isUnderWay NOTIFY updated)
    Q_PROPERTY(bool collectable READ isCollectable NOTIFY updated)
    Q_PROPERTY(bool allStars READ hasAllStars NOTIFY updated)
    Q_PROPERTY(bool treasureOpen READ isTreasureOpen NOTIFY updated)
    Q_PROPERTY(bool hasGoldenSlot READ hasGoldenSlot NOTIFY updated)
    Q_PROPERTY(JackpotNode finalNode READ finalNode NOTIFY updated)
    Q_PROPERTY(QList<JackpotMapOffer> maps READ maps NOTIFY mapsChanged)
    /// Counts blocked maps too, for they may open while the player looks at them.
    Q_PROPERTY(bool manyMaps MEMBER m_manyMaps NOTIFY mapsChanged)
    Q_PROPERTY(Loading *choosing MEMBER m_choosing CONSTANT)
    Q_PROPERTY(Action *starting MEMBER m_starting CONSTANT)
    Q_PROPERTY(Action *acting MEMBER m_acting CONSTANT)

public:
    explicit JackpotJourney(App &app);

    /// The tasks of a stop.
    QCoro::Task<Answer<QList<JackpotTask>>> tasksOf(int node);

    void openMainScene(const QStringList &parameters) override;
    /// Goes on with the only chart, or lets the player choose one.
    Q_INVOKABLE void openJourneyMap();
    Q_INVOKABLE void showMapSelection();
    Q_INVOKABLE void continueJourney();
    /// What a scene was opened with.
    Q_INVOKABLE static JackpotMapOffer offerIn(const QVariant &parameter);
    Q_INVOKABLE void loadMaps() { m_choosing->replace(&JackpotJourney::prepareMaps, this); }

    /// For jokers, or for nothing.
    Q_INVOKABLE void activateMap(const QString &slug, int jokers)
    {
        m_starting->run(&JackpotJourney::activate, this, slug, jokers);
    }
    Q_INVOKABLE void purchaseMap(const JackpotMapOffer &map) { m_starting->run(&JackpotJourney::purchase, this, map); }
    Q_INVOKABLE void collectNode(int node) { m_acting->run(&JackpotJourney::collectReward, this, node); }
    Q_INVOKABLE void collectFinalReward() { collectNode(finalNode().index); }
    Q_INVOKABLE void collectTask(int node, int task) { m_acting->run(&JackpotJourney::collectStar, this, node, task); }
    Q_INVOKABLE void skipTask(int node, int task) { m_acting->run(&JackpotJourney::finishTask, this, node, task); }

    const JackpotState &state() const { return m_state; }
    QString currentMap() const { return m_state.map; }
    const QList<JackpotNode> &nodes() const { return m_state.nodes; }
    int starsTotal() const { return m_state.starsTotal; }
    int starsCollected() const { return m_state.starsCollected; }
    QString stars() const { return QStringLiteral("%1/%2").arg(starsCollected()).arg(starsTotal()); }
    int finishTaskPrice() const { return m_state.jokerPrices.taskFinish; }
    QDateTime end() const { return m_state.expired; }
    bool isUnderWay() const { return m_state.isUnderWay(); }
    bool isCollectable() const { return m_state.shownStatus() == JackpotChart::JourneyStatus::Collectable; }
    bool hasAllStars() const { return m_state.hasAllStars(); }
    JackpotNode nodeAt(int index) const;
    JackpotNode finalNode() const;
    /// The backend may open it before the last star.
    bool isTreasureOpen() const { return isCollectable() || finalNode().isRunning(); }
    bool hasGoldenSlot() const;
    /// Of a game.
    Q_INVOKABLE QString pictureOf(const QString &game) const;
    Q_INVOKABLE QString nameOf(const QString &game) const;
    /// The maps that can be travelled, the current one first.
    const QList<JackpotMapOffer> &maps() const { return m_maps; }
    Q_INVOKABLE JackpotMapOffer mapOf(const QString &slug) const;
    /// The worlds are on, and no chart is under way.
    bool journeyWorldsTransition() const { return areWorldsOn() && !isUnderWay(); }

Q_SIGNALS:
    void mapsChanged();
    void taskAchieved(int task);
    void taskProgressed(int task, int progress);
    /// The tasks of a stop, as an answer told them.
    void tasksChanged(int node, const QList<JackpotTask> &tasks);

protected:
    QCoro::Task<bool> initialize() override;
    QList<Teaser> teasers() const override;
    bool hasUserNotification() const override { return isUnderWay() && m_state.starsAchieved > 0; }

private:
    bool areWorldsOn() const;
    void followWorlds();
    void parse(const Json &payload);
    QCoro::Task<bool> refreshJourney();
    void apply(const Json &data);
    void watchEnd();
    QCoro::Task<bool> askForMaps();
    QCoro::Task<bool> prepareMaps();
    QCoro::Task<> chooseMap();
    void beginMap();
    /// Opens the first game of the new chart. A player who has gone elsewhere is only told that it is ready.
    void openMap(const PlayersPlace &askedAt);
    QCoro::Task<Outcome> activate(QString slug, int jokers);
    QCoro::Task<Outcome> purchase(JackpotMapOffer map);
    QCoro::Task<Outcome> collectReward(int node);
    QCoro::Task<Outcome> collectStar(int node, int task);
    QCoro::Task<Outcome> finishTask(int node, int task);

    JackpotState m_state;
    QList<JackpotMapOffer> m_offers; // with the blocked ones
    QList<JackpotMapOffer> m_maps;
    bool m_manyMaps = false;
    bool m_justAsked = false;
    bool m_worldsWereOn = false;
    Loading *const m_choosing = newLoading([this] { return m_maps.isEmpty(); });
    Action *const m_starting = newAction();
    Action *const m_acting = newAction();
};
