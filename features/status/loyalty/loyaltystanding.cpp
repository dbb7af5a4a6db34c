#include "loyaltystanding.h"

#include "app/player/format.h"
#include "framework/games/loyaltylevel.h"

using namespace Qt::StringLiterals;

static QString wayOf(qint64 points, qint64 goal)
{
    const auto done = Format::toChipString(points);
    return goal > 0 ? u"%1 / %2"_s.arg(done, Format::toChipString(goal)) : done;
}

static double shareOf(qint64 points, qint64 goal)
{
    return goal > 0 ? std::clamp(double(points) / double(goal), 0., 1.) : 0;
}

LoyaltyStanding LoyaltyStanding::of(int level, const LoyaltyResponseData &status,
                                    const QList<LoyaltyLevelDetails> &table)
{
    LoyaltyStanding standing{.level = qBound(0, level, LoyaltyRules::highestLevel),
                             .points = status.currentPoints,
                             .hasGoal = status.monthlyGoalShow,
                             .monthlyPoints = status.monthlyPoints,
                             .goalPoints = status.monthlyGoalPoints};
    standing.top = standing.level == LoyaltyRules::highestLevel || table.size() == standing.level + 1;
    if (!table.isEmpty())
        standing.nextPoints = table.value(standing.level + 1, table.last()).points;
    return standing;
}

QString LoyaltyStanding::gemOf(int level)
{
    return LoyaltyLevel::nameKey(level).section(u'.', 1);
}

QString LoyaltyStanding::pointsText() const
{
    return Format::toChipString(points);
}

QString LoyaltyStanding::wayText() const
{
    return top ? pointsText() : wayOf(points, nextPoints);
}

double LoyaltyStanding::progress() const
{
    return top ? 1 : shareOf(points, nextPoints);
}

QString LoyaltyStanding::missingText() const
{
    return nextPoints > 0 ? Format::toChipString(std::max<qint64>(0, nextPoints - points)) : QString();
}

QString LoyaltyStanding::goalText() const
{
    return Format::toChipString(goalPoints);
}

QString LoyaltyStanding::goalWayText() const
{
    return wayOf(monthlyPoints, goalPoints);
}

double LoyaltyStanding::goalProgress() const
{
    return shareOf(monthlyPoints, goalPoints);
}
