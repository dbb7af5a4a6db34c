#pragma once

#include "achievementhall.h"
#include "framework/features/feature.h"
#include "framework/scenes/sceneparameter.h"
#include "gemshop.h"

/// What the player has achieved: stages that pay gems, points and prizes, a rank, and a shop for the gems.
class Achievements : public BaseFeature
{
    Q_OBJECT
    APP_SINGLETON(Achievements)
    Q_PROPERTY(AchievementUser user MEMBER m_user NOTIFY updated)
    /// The backend has told of the player.
    Q_PROPERTY(bool known MEMBER m_known NOTIFY updated)
    Q_PROPERTY(QList<Achievement> hotTopics READ hotTopics NOTIFY updated)
    Q_PROPERTY(QList<AchievementCategory> categories READ categories NOTIFY updated)
    /// The categories of the first level that have something to collect.
    Q_PROPERTY(QStringList calling READ calling NOTIFY updated)
    Q_PROPERTY(Loading *overview MEMBER m_overview CONSTANT)
    Q_PROPERTY(AchievementHall *hall MEMBER m_hall CONSTANT)
    Q_PROPERTY(GemShop *shop MEMBER m_shop CONSTANT)
    Q_PROPERTY(Action *collecting MEMBER m_collecting CONSTANT)

public:
    explicit Achievements(App &app);

    void openMainScene(const QStringList &parameters = {}) override;
    void handleReward(QString &key, SerializedReward &reward) const override;
    /// At the achievement's own category.
    Q_INVOKABLE void showOverlay(const QVariant &achievement);

    /// For the feature's own screens.
    Q_INVOKABLE void enterHall(const QVariant &achievement);
    Q_INVOKABLE void leaveHall() { m_hall->leave(); }
    Q_INVOKABLE void collect(const Achievement &achievement)
    {
        m_collecting->run(&Achievements::collectRewards, this, achievement);
    }
    /// What a scene was opened with; without a slug when that is no achievement.
    Q_INVOKABLE static Achievement achievementIn(const QVariant &parameter) { return recordIn<Achievement>(parameter); }
    /// The highest one that is drawn stands for all above it.
    Q_INVOKABLE static QString rankPicture(int rank);
    /// Its name, or where it has none the text with its number.
    Q_INVOKABLE QString rankKey(int rank) const;
    Q_INVOKABLE QString gameName(const QString &slug) const;
    /// The art address of its round picture; empty for a game that nobody knows.
    Q_INVOKABLE QString gamePicture(const QString &slug) const;

    QList<Achievement> hotTopics() const { return m_store.renewed(m_hotTopics); }
    QList<AchievementCategory> categories() const;
    QStringList calling() const;
    GemShop *shop() const { return m_shop; }

    /// No screen asks for these: the player's totals alone, and achievements by a part of their names.
    QCoro::Task<bool> loadSummary();
    QCoro::Task<QList<Achievement>> search(QString phrase);

Q_SIGNALS:
    void rewardsCollected(const QString &id);

protected:
    QCoro::Task<bool> initialize() override;
    QList<Teaser> teasers() const override;
    QList<PlacedView> views() const override;
    bool hasUserNotification() const override { return m_store.hasRewards(); }

private:
    QCoro::Task<bool> loadOverview();
    QCoro::Task<Outcome> collectRewards(Achievement achievement);
    QCoro::Task<bool> reloadCategoryOf(Achievement achievement);
    void takeUser(const Json &user);
    void parseFinished(const Json &payload);

    AchievementStore m_store;
    AchievementUser m_user;
    bool m_known = false;
    bool m_refused = false; // the player has no achievements
    QList<Achievement> m_hotTopics;
    QStringList m_topCategories;
    Loading *const m_overview = newLoading([this] { return m_topCategories.isEmpty() && m_hotTopics.isEmpty(); });
    AchievementHall *const m_hall = new AchievementHall(app(), m_store, this);
    GemShop *const m_shop = new GemShop(app(), this);
    Action *const m_collecting = newAction();
};
