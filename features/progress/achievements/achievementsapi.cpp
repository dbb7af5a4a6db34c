#include "achievementsapi.h"

#include "app/player/format.h"

#include <cmath>

using namespace Qt::StringLiterals;

static QString contentSlug(QString categorySlug)
{
    return categorySlug.replace(u':', u'_').toLower();
}

static QString pairOf(qint64 part, qint64 whole, Format::ChipStyles style = {})
{
    return Format::toChipString(part, style) + u" / "_s + Format::toChipString(whole, style);
}

static QList<SerializedReward> gemsAndPoints(qint64 gems, qint64 points)
{
    QList<SerializedReward> rewards;
    if (gems != 0)
        rewards += SerializedReward::of(u"gems"_s, gems);
    if (points != 0)
        rewards += SerializedReward::of(u"achievement-points"_s, points);
    return rewards;
}

QString Achievement::textKey() const
{
    return u"achievements.achievement_"_s + achievementSlug.toLower();
}

QString Achievement::icon() const
{
    return u"achievements/images/icons/achievements/ico-"_s + achievementSlug.toLower();
}

QString Achievement::sideIcon() const
{
    return u"achievements/images/icons/categories/"_s + contentSlug(categorySlug);
}

QString Achievement::metal() const
{
    if (stagesAchieved == 0)
        return isNotStarted() ? u"none"_s : u"bronze"_s;
    return isUnlocked() || stagesAchieved > 3 ? u"gold"_s : stagesAchieved > 1 ? u"silver"_s : u"bronze"_s;
}

int Achievement::ribbon() const
{
    uint sum = 0;
    for (const auto letter : achievementSlug)
        sum = sum * 31 + letter.unicode();
    return int(sum % 4);
}

QString Achievement::percentText() const
{
    return QString::number(std::clamp(Numbers::whole(progressPercent()), 0, 100)) + u'%';
}

QList<SerializedReward> Achievement::waitingRewards() const
{
    qint64 gems = 0;
    qint64 points = 0;
    for (const int open : openStages) {
        for (const auto &candidate : stages) {
            if (candidate.stage == open) {
                gems += candidate.gems;
                points += candidate.points;
            }
        }
    }
    return gemsAndPoints(gems, points) + openRewards;
}

QList<AchievementStep> Achievement::steps() const
{
    using State = AchievementStep::State;
    QList<AchievementStep> steps;
    for (const auto &config : stages) {
        const auto state = isUnlocked() || config.stage < stage ? State::Done
            : config.stage == stage                             ? State::Running
                                                                : State::Wait;
        if (state == State::Wait)
            steps += {config.stage, state, Format::toChipString(config.goal, Format::Short), 0};
        else if (state == State::Running)
            steps += {config.stage, state, pairOf(progress, config.goal, Format::Short), share()};
        else
            steps += {config.stage, state, pairOf(config.goal, config.goal, Format::Short), 1};
    }
    return steps;
}

QList<AchievementPrize> Achievement::prizes() const
{
    QList<AchievementPrize> prizes;
    for (const auto &total : gemsAndPoints(gemsTotal, pointsTotal))
        prizes.prepend({0, total}); // points come first here
    for (const auto &config : stages) {
        for (const auto &reward : config.rewards)
            prizes += {config.stage, reward};
    }
    return prizes;
}

QString AchievementCategory::nameKey() const
{
    return u"achievements.category_"_s + contentSlug(categorySlug);
}

QString AchievementCategory::icon() const
{
    return u"achievements/images/icons/categories/"_s + contentSlug(categorySlug);
}

QString AchievementCategory::pointsText() const
{
    return pairOf(userAchievementPoints, totalAchievementPoints);
}

QString AchievementCategory::stagesText() const
{
    return pairOf(userAchievementStages, totalAchievementStages);
}

int AchievementCategory::progressPercent() const
{
    if (totalAchievementPoints == 0)
        return 0;
    const double percent = double(userAchievementPoints) / double(totalAchievementPoints) * 100;
    return qMax(0, Numbers::whole(std::nearbyint(percent))); // halves to even
}

bool AchievementCategory::isInProgress() const
{
    const bool whole
        = userAchievementPoints == totalAchievementPoints && userAchievementStages == totalAchievementStages;
    return (userAchievementPoints != 0 && !whole) || progressPercent() != 0;
}

bool AchievementCategory::isNotStarted() const
{
    return progressPercent() == 0 && userAchievementPoints == 0 && userAchievementGems == 0
        && userAchievementStages == 0 && !hasUpdates;
}

QString AchievementUser::amountText() const
{
    return Format::toChipString(achievementAmount);
}

QString AchievementUser::pointsText() const
{
    return Format::toChipString(achievementPoints);
}

QString AchievementUser::wayText() const
{
    return rankNextPoints > 0 ? pairOf(achievementPoints, rankNextPoints) : pointsText();
}

double AchievementUser::progress() const
{
    return rankNextPoints > 0 ? double(achievementPoints) / double(rankNextPoints) : 1;
}

QString AchievementSlugs::top(const QString &slug)
{
    static const QHash<QString, QString> names{{u"general"_s, u"general"_s},
                                               {u"games-general"_s, u"games-general"_s},
                                               {u"game-general"_s, u"games-general"_s},
                                               {u"features"_s, u"features"_s},
                                               {u"feature"_s, u"features"_s},
                                               {u"games-specific"_s, u"games-specific"_s},
                                               {u"game-specific"_s, u"games-specific"_s}};
    return names.value(slug.section(u':', 0, 0), u"main"_s);
}

QString AchievementSlugs::below(const QString &slug)
{
    return slug.startsWith(u':') ? QString() : slug.section(u':', 1);
}

QString AchievementSlugs::whole(const QString &slug)
{
    const auto rest = below(slug);
    return rest.isEmpty() ? top(slug) : top(slug) + u':' + rest;
}
