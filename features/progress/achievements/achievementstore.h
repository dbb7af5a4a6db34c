#pragma once

#include "achievementsapi.h"

/// The newest of each achievement and category that the backend has told of, and what stands in which list.
class AchievementStore
{
public:
    void set(const Achievement &achievement);
    void set(const AchievementCategory &category);
    /// Only when it is known already.
    void update(const Achievement &achievement);
    /// What stands for each of its records is optional.
    void takeList(const Json &answer);
    /// The achievement after a collect, and the categories above it.
    void takeChange(const Json &answer);

    /// Whether the list of a category is known; the next visit asks for all of them again.
    bool hasCards(const QString &slug) const { return m_cards.contains(slug); }
    bool hasTiles(const QString &slug) const { return m_tiles.contains(slug); }
    void forgetLists();

    /// In the order of the backend.
    QList<Achievement> cards(const QString &slug) const;
    QList<AchievementCategory> tiles(const QString &slug) const;
    AchievementCategory category(const QString &slug) const { return m_categories.value(slug); }
    /// The same ones as they stand now.
    QList<Achievement> renewed(QList<Achievement> achievements) const;

    /// Something waits to be collected.
    bool hasRewards() const;

private:
    QHash<QString, Achievement> m_achievements;
    QHash<QString, AchievementCategory> m_categories;
    QHash<QString, QStringList> m_cards;
    QHash<QString, QStringList> m_tiles;
};
