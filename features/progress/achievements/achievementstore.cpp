#include "achievementstore.h"

#include "foundation/records.h"

void AchievementStore::set(const Achievement &achievement)
{
    m_achievements.insert(achievement.id(), achievement);
}

void AchievementStore::set(const AchievementCategory &category)
{
    if (!category.categorySlug.isEmpty())
        m_categories.insert(category.categorySlug, category);
}

void AchievementStore::update(const Achievement &achievement)
{
    if (m_achievements.contains(achievement.id()))
        set(achievement);
}

void AchievementStore::takeList(const Json &answer)
{
    QStringList cards;
    for (const auto &achievement : Records::readList<Achievement>(answer["achievements"])) {
        set(achievement);
        cards += achievement.id();
    }
    QStringList tiles;
    for (const auto &category : Records::readList<AchievementCategory>(answer["categories"])) {
        set(category);
        tiles += category.categorySlug;
    }
    const auto own = Records::read<AchievementCategory>(answer["category"]);
    set(own);
    set(Records::read<AchievementCategory>(answer["categoryParent"]));
    if (own.categorySlug.isEmpty())
        return;
    if (answer["achievements"].isArray())
        m_cards.insert(own.categorySlug, cards);
    if (answer["categories"].isArray())
        m_tiles.insert(own.categorySlug, tiles);
}

void AchievementStore::takeChange(const Json &answer)
{
    set(Records::read<AchievementCategory>(answer["category"]));
    set(Records::read<AchievementCategory>(answer["categoryParent"]));
    set(Records::read<Achievement>(answer["achievement"]));
}

void AchievementStore::forgetLists()
{
    m_cards.clear();
    m_tiles.clear();
}

QList<Achievement> AchievementStore::cards(const QString &slug) const
{
    QList<Achievement> cards;
    for (const auto &id : m_cards.value(slug))
        cards += m_achievements.value(id);
    return cards;
}

QList<AchievementCategory> AchievementStore::tiles(const QString &slug) const
{
    QList<AchievementCategory> tiles;
    for (const auto &id : m_tiles.value(slug))
        tiles += m_categories.value(id);
    return tiles;
}

QList<Achievement> AchievementStore::renewed(QList<Achievement> achievements) const
{
    for (auto &achievement : achievements)
        achievement = m_achievements.value(achievement.id(), achievement);
    return achievements;
}

bool AchievementStore::hasRewards() const
{
    return std::ranges::any_of(m_categories, &AchievementCategory::hasRewards)
        || std::ranges::any_of(m_achievements, &Achievement::hasRewards);
}
