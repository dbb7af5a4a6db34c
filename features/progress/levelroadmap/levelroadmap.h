#pragma once

#include "framework/features/feature.h"
#include "roadmapapi.h"

/// The road of levels: what each milestone opens and pays, and how far the player has come.
class LevelRoadmap : public BaseFeature
{
    Q_OBJECT
    APP_SINGLETON(LevelRoadmap)
    Q_PROPERTY(LevelRoad road MEMBER m_road NOTIFY updated)
    /// The player's, but never beyond the last milestone.
    Q_PROPERTY(int level READ level NOTIFY updated)
    /// What comes next; without a level at the end of the road.
    Q_PROPERTY(RoadmapMilestone next READ next NOTIFY updated)
    /// The first one that the player has reached and whose reward he hasn't collected; without a level when there is
    /// none.
    Q_PROPERTY(RoadmapMilestone waiting READ waiting NOTIFY updated)
    /// The moments at which features that have just been used open again, by the slugs of their milestones.
    Q_PROPERTY(QVariantMap opensAt READ opensAt NOTIFY updated)
    /// The milestones that lead nowhere now, by their slugs: with the level from which their feature is open, or 0 when
    /// it is off.
    Q_PROPERTY(QVariantMap closed READ closed NOTIFY updated)
    Q_PROPERTY(Loading *loading MEMBER m_loading CONSTANT)
    Q_PROPERTY(Action *collecting MEMBER m_collecting CONSTANT)

public:
    explicit LevelRoadmap(App &app);

    void openMainScene(const QStringList &parameters = {}) override;
    /// The levels from this one on were celebrated: the road follows when a milestone is among them.
    void onLevelUpCheck(int first);

    /// For the feature's own screens.
    Q_INVOKABLE void openFromTile();
    Q_INVOKABLE void enterRoad();
    Q_INVOKABLE void leaveRoad();
    /// The level at which the marker stands now. It walks from there to the player's, and stands there the next time.
    Q_INVOKABLE int takeStart();
    Q_INVOKABLE void openFeature(const QString &slug);
    Q_INVOKABLE void collect(int level) { m_collecting->run(&LevelRoadmap::collectMilestone, this, level); }

    int level() const;
    RoadmapMilestone next() const;
    RoadmapMilestone waiting() const { return m_road.waitingAt(level()); }
    QVariantMap opensAt() const;
    QVariantMap closed() const;

    /// No screen asks for it: the milestones without the player's part in them.
    QCoro::Task<QList<RoadmapMilestone>> fetchMilestones();

protected:
    QCoro::Task<bool> initialize() override;
    QList<Teaser> teasers() const override;
    bool hasUserNotification() const override { return waiting().level > 0; }

private:
    QCoro::Task<bool> loadRoad();
    QCoro::Task<Outcome> collectMilestone(int level);
    void showLobbyRow(const QString &name);

    LevelRoad m_road;
    int m_milestones = 0;
    Loading *const m_loading = newLoading([this] { return m_milestones <= 0 || m_road.top() == 0; });
    Action *const m_collecting = newAction();
};
