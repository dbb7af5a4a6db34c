#include "leaguerows.h"

#include "app/player/format.h"
#include "records/avatardata.h"

using namespace Qt::StringLiterals;

QString LeagueRow::key() const
{
    return u"%1 %2 %3"_s.arg(int(kind)).arg(division).arg(userId);
}

QVariant LeagueRow::player() const
{
    if (kind != Kind::Player)
        return {};
    AvatarData player;
    player.id = userId;
    player.name = name;
    player.avatarUrl = avatarUrl;
    player.cosmetics = cosmetics;
    return QVariant::fromValue(player);
}

namespace Leagues {

static QString numberText(const std::optional<qint64> &number)
{
    return number ? Format::toChipString(*number) : QString();
}

static LeagueRow headOf(const LeagueDivision &division)
{
    LeagueRow row{.kind = LeagueRow::Kind::Head, .division = nearestDivision(division.divisionId)};
    row.promotionReward = Format::toChipString(division.rewardPromotion);
    // Nobody falls out of the lowest division, so staying there pays nothing.
    if (division.divisionId != lowestDivision)
        row.retainingReward = Format::toChipString(division.rewardRetaining);
    if (division.rankingDetails) {
        const auto zones = Records::read<LeagueZones>(division.rankingDetails);
        row.open = true;
        row.promotionRank = numberText(zones.promotionRank);
        row.promotionScore = numberText(zones.promotionScore);
        row.relegationRank = numberText(zones.relegationRank);
    }
    return row;
}

static LeagueRow playerRow(const LeagueRankedUser &user, const LeagueDivision &division)
{
    LeagueRow row{.kind = LeagueRow::Kind::Player, .division = nearestDivision(division.divisionId)};
    row.userId = user.userId;
    row.rank = QString::number(user.rank);
    row.name = user.name;
    row.avatarUrl = user.avatarUrl;
    row.cosmetics = user.cosmetics;
    row.level = user.level;
    row.points = Format::toChipString(user.score);
    // Nobody moves up from the highest division: there the champion gets that reward.
    const bool isBest = user.status == RankingStatus::Promotion || user.status == RankingStatus::Champion;
    const auto reward = isBest                    ? division.rewardPromotion
        : user.status == RankingStatus::Retaining ? division.rewardRetaining
                                                  : 0;
    if (reward > 0)
        row.reward = Format::toChipString(reward, Format::Short);
    return row;
}

QList<LeagueRow> rowsOf(const QList<LeagueDivision> &divisions, const QString &userId)
{
    using Kind = LeagueRow::Kind;
    QList<LeagueRow> rows;
    for (const auto &division : divisions) {
        rows += headOf(division);
        if (!division.rankingDetails)
            continue;
        const auto zones = Records::read<LeagueZones>(division.rankingDetails);
        const auto line = [&](Kind kind) {
            auto row = headOf(division);
            row.kind = kind;
            return row;
        };
        qint64 above = 0; // players can share a place, and places can be left out
        for (const auto &user : division.rankingUsers) {
            const auto begins
                = [&](qint64 rank) { return above < rank && (user.rank == rank || (above > 0 && user.rank > rank)); };
            if (zones.promotionRank && begins(*zones.promotionRank + 1))
                rows += line(Kind::PromotionLine);
            else if (zones.relegationRank && begins(*zones.relegationRank))
                rows += line(Kind::RelegationLine);
            above = user.rank;
            auto row = playerRow(user, division);
            row.own = !userId.isEmpty() && user.userId == userId;
            rows += row;
        }
    }
    return rows;
}

Progression divisionProgression(int previousDivision, int division)
{
    if (previousDivision == 0 || previousDivision == division)
        return Progression::Stagnant;
    return division < previousDivision ? Progression::Better : Progression::Worse;
}

Progression rankingProgression(const LeagueInfo &previous, const LeagueInfo &now)
{
    if (const auto change = divisionProgression(previous.division, now.division); change != Progression::Stagnant)
        return change;
    if (now.rank == previous.rank || previous.rank == 0) // his first season
        return Progression::Stagnant;
    return now.rank < previous.rank ? Progression::Better : Progression::Worse;
}

} // namespace Leagues
