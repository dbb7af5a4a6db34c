#pragma once

#include "foundation/records.h"
#include "records/cosmetic.h"

#include <QtQml/qqmlregistration.h>

namespace Leagues {
Q_NAMESPACE

/// Where a player or a division went since the last season.
enum class Progression { Stagnant, Better, Worse };
Q_ENUM_NS(Progression)

/// Which reward a ranked player would get now.
enum class RankingStatus { Retaining, Promotion, Relegation, Champion };
Q_ENUM_NS(RankingStatus)

} // namespace Leagues

/// Where the player stands in a season. Division 1 is the highest, 11 the lowest, and 0 is none.
struct LeagueInfo {
    Q_GADGET
    Q_PROPERTY(int division MEMBER division)
    Q_PROPERTY(qint64 rank MEMBER rank)
    Q_PROPERTY(qint64 score MEMBER score)
    Q_PROPERTY(qint64 reward MEMBER reward)
    Q_PROPERTY(bool collected MEMBER collected)
public:
    int division = 0;
    qint64 rank = 0;
    qint64 score = 0;
    qint64 reward = 0; // of a season that has ended, as is the next
    bool collected = false;
    bool operator==(const LeagueInfo &) const = default;
};

struct LeagueSeason {
    Q_GADGET
    Q_PROPERTY(QDateTime started MEMBER started)
    Q_PROPERTY(QDateTime ended MEMBER ended)
public:
    QDateTime started;
    QDateTime ended;
    bool operator==(const LeagueSeason &) const = default;

    qint64 seconds() const { return started.secsTo(ended); }
};

/// "league2" of the heartbeat.
struct LeagueStandings {
    Q_GADGET
    Q_PROPERTY(LeagueInfo user MEMBER user)
    Q_PROPERTY(LeagueSeason seasonCurrent MEMBER seasonCurrent)
public:
    LeagueInfo user;
    LeagueSeason seasonCurrent;
    bool operator==(const LeagueStandings &) const = default;
};

struct LeagueRankedUser {
    Q_GADGET
    Q_PROPERTY(qint64 rank MEMBER rank)
    Q_PROPERTY(QString userId MEMBER userId)
    Q_PROPERTY(qint64 score MEMBER score)
    Q_PROPERTY(Leagues::RankingStatus status MEMBER status)
    Q_PROPERTY(QString name MEMBER name)
    Q_PROPERTY(QString avatarUrl MEMBER avatarUrl)
    Q_PROPERTY(QList<AvatarCosmeticData> cosmetics MEMBER cosmetics)
    Q_PROPERTY(int level MEMBER level)
    Q_CLASSINFO("json tolerant", "status")
public:
    qint64 rank = 0;
    QString userId;
    qint64 score = 0;
    Leagues::RankingStatus status = Leagues::RankingStatus::Retaining;
    QString name;
    QString avatarUrl;
    QList<AvatarCosmeticData> cosmetics;
    int level = 0;
    bool operator==(const LeagueRankedUser &) const = default;
};

/// Up to which place a division's players move up, and from which they move down.
struct LeagueZones {
    Q_GADGET
    Q_PROPERTY(std::optional<qint64> promotionRank MEMBER promotionRank)
    Q_PROPERTY(std::optional<qint64> promotionScore MEMBER promotionScore)
    Q_PROPERTY(std::optional<qint64> relegationRank MEMBER relegationRank)
public:
    std::optional<qint64> promotionRank;
    std::optional<qint64> promotionScore;
    std::optional<qint64> relegationRank;
    bool operator==(const LeagueZones &) const = default;
};

struct LeagueDivision {
    Q_GADGET
    Q_PROPERTY(int divisionId MEMBER divisionId)
    Q_PROPERTY(qint64 rewardPromotion MEMBER rewardPromotion)
    Q_PROPERTY(qint64 rewardRetaining MEMBER rewardRetaining)
    Q_PROPERTY(QList<LeagueRankedUser> rankingUsers MEMBER rankingUsers)
    Q_PROPERTY(Json rankingDetails MEMBER rankingDetails)
public:
    int divisionId = 0;
    qint64 rewardPromotion = 0;
    qint64 rewardRetaining = 0;
    QList<LeagueRankedUser> rankingUsers;
    Json rankingDetails; // LeagueZones, only where the ranking is shown
    bool operator==(const LeagueDivision &) const = default;
};
