#pragma once

#include "leaguerecords.h"

/// A row of the list of all divisions: their heads, their players, and the lines between those who move and who stay.
struct LeagueRow {
    Q_GADGET
    QML_VALUE_TYPE(leagueRow)
    /// Neither is a line, up or down.
    Q_PROPERTY(bool isHead READ isHead)
    Q_PROPERTY(bool isPlayer READ isPlayer)
    Q_PROPERTY(bool isPromotionLine READ isPromotionLine)
    Q_PROPERTY(QString key READ key)
    Q_PROPERTY(int division MEMBER division)
    /// Of a head: whether its ranking follows, and what it pays. Empty for a reward that there isn't.
    Q_PROPERTY(bool open MEMBER open)
    Q_PROPERTY(QString promotionReward MEMBER promotionReward)
    Q_PROPERTY(QString retainingReward MEMBER retainingReward)
    /// Of a head: the last place that moves up, the points it takes, and the first that moves down; 0 where nobody
    /// does.
    Q_PROPERTY(QString promotionRank MEMBER promotionRank)
    Q_PROPERTY(QString promotionScore MEMBER promotionScore)
    Q_PROPERTY(QString relegationRank MEMBER relegationRank)
    Q_PROPERTY(bool own MEMBER own)
    Q_PROPERTY(QString rank MEMBER rank)
    Q_PROPERTY(QVariant player READ player)
    Q_PROPERTY(QString name MEMBER name)
    Q_PROPERTY(int level MEMBER level)
    Q_PROPERTY(QString points MEMBER points)
    Q_PROPERTY(QString reward MEMBER reward)
public:
    enum class Kind { Head, PromotionLine, RelegationLine, Player };

    Kind kind = Kind::Head;
    int division = 0;
    bool open = false;
    QString promotionReward, retainingReward;
    QString promotionRank, promotionScore, relegationRank;
    bool own = false;
    QString userId;
    QString rank;
    QString name;
    QString avatarUrl;
    QList<AvatarCosmeticData> cosmetics;
    int level = 0;
    QString points;
    QString reward;
    bool operator==(const LeagueRow &) const = default;

    bool isHead() const { return kind == Kind::Head; }
    bool isPlayer() const { return kind == Kind::Player; }
    bool isPromotionLine() const { return kind == Kind::PromotionLine; }
    QString key() const;
    /// AvatarData.
    QVariant player() const;
};

namespace Leagues {

constexpr int lowestDivision = 11;
/// Of those that have a name; 0 is none.
constexpr int nearestDivision(int division)
{
    return std::clamp(division, 0, lowestDivision);
}

QList<LeagueRow> rowsOf(const QList<LeagueDivision> &divisions, const QString &userId);

/// A smaller number is a higher division.
Progression divisionProgression(int previousDivision, int division);
/// Within one division the ranks are compared.
Progression rankingProgression(const LeagueInfo &previous, const LeagueInfo &now);

} // namespace Leagues
