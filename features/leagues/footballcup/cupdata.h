#pragma once

#include "foundation/records.h"

#include <QDateTime>
#include <QSet>
#include <QtQml/qqmlregistration.h>

/// Teams are known by the two capital letters of their country.
struct CupMatch {
    Q_GADGET
    Q_PROPERTY(QDateTime start MEMBER start)
    Q_PROPERTY(QString firstTeam MEMBER firstTeam)
    Q_PROPERTY(QString secondTeam MEMBER secondTeam)
    Q_PROPERTY(int firstGoals MEMBER firstGoals)
    Q_PROPERTY(int secondGoals MEMBER secondGoals)
    Q_PROPERTY(QString status MEMBER status)
    Q_CLASSINFO("json:start", "match_start")
    Q_CLASSINFO("json:firstTeam", "team_1")
    Q_CLASSINFO("json:secondTeam", "team_2")
    Q_CLASSINFO("json:firstGoals", "points_team_1")
    Q_CLASSINFO("json:secondGoals", "points_team_2")
public:
    QDateTime start;
    QString firstTeam;
    QString secondTeam;
    int firstGoals = 0;
    int secondGoals = 0;
    QString status; // "open" until the kick-off
    bool operator==(const CupMatch &) const = default;
};

/// What the player has bought before a match, and what came of it.
struct CupStake {
    Q_GADGET
    Q_PROPERTY(int id MEMBER id)
    Q_PROPERTY(int multiplier MEMBER multiplier)
    Q_PROPERTY(qint64 purchaseAmount MEMBER purchaseAmount)
    Q_PROPERTY(qint64 rewardAmount MEMBER rewardAmount)
    Q_PROPERTY(QString status MEMBER status)
    Q_CLASSINFO("json:purchaseAmount", "purchase_amount")
    Q_CLASSINFO("json:rewardAmount", "reward_amount")
public:
    int id = 0;
    int multiplier = 0;
    qint64 purchaseAmount = 0;
    qint64 rewardAmount = 0;
    QString status; // "collectable" when it is won, "loose" when it is lost
    bool operator==(const CupStake &) const = default;

    bool hasResult() const { return status == u"collectable" || status == u"loose"; }
};

struct CupRecord {
    Q_GADGET
    Q_PROPERTY(CupMatch match MEMBER match)
    Q_PROPERTY(CupStake stake MEMBER stake)
    Q_CLASSINFO("json:match", "config")
    Q_CLASSINFO("json:stake", "worldCup")
public:
    CupMatch match;
    CupStake stake;
    bool operator==(const CupRecord &) const = default;

    bool isWhole() const { return match != CupMatch() && stake != CupStake(); }
};

struct CupData {
    Q_GADGET
    Q_PROPERTY(QList<CupMatch> matches MEMBER matches)
    Q_PROPERTY(QList<CupRecord> records MEMBER records)
    Q_PROPERTY(QMap<QString, QString> countriesIso3 MEMBER countriesIso3)
    Q_PROPERTY(int maxMultiplier MEMBER maxMultiplier)
    Q_CLASSINFO("json:matches", "configs")
    Q_CLASSINFO("json:records", "worldCups")
public:
    QList<CupMatch> matches;
    QList<CupRecord> records;
    QMap<QString, QString> countriesIso3; // "DE": "GER"
    int maxMultiplier = 0;
    bool operator==(const CupData &) const = default;
};

/// A team as screens show it.
struct CupTeam {
    Q_GADGET
    QML_VALUE_TYPE(cupTeam)
    Q_PROPERTY(QString code MEMBER code)
    Q_PROPERTY(QString caption MEMBER caption)
    Q_PROPERTY(int goals MEMBER goals)
    /// Key of the country's name.
    Q_PROPERTY(QString country READ country)
    /// Address of its flag.
    Q_PROPERTY(QString flag READ flag)
public:
    QString code;
    QString caption; // its three letters
    int goals = 0;
    bool operator==(const CupTeam &) const = default;

    QString country() const
    {
        return QStringLiteral("country.") + (code.isEmpty() ? QStringLiteral("ww") : code.toLower());
    }
    QString flag() const { return QStringLiteral("worldcup/images/flags/") + code; }
};

/// A match with the player's own team on the left, and what he has bought before it.
struct CupView {
    Q_GADGET
    QML_VALUE_TYPE(cupView)
    Q_PROPERTY(QDateTime start MEMBER start)
    Q_PROPERTY(CupTeam left MEMBER left)
    Q_PROPERTY(CupTeam right MEMBER right)
    Q_PROPERTY(int id READ id)
    Q_PROPERTY(bool won READ isWon)
    Q_PROPERTY(bool lost READ isLost)
    /// In percent.
    Q_PROPERTY(int bonus READ bonus)
    Q_PROPERTY(QString stakeText READ stakeText)
    Q_PROPERTY(QString winText READ winText)
public:
    QDateTime start;
    CupTeam left;
    CupTeam right;
    CupStake stake;
    bool operator==(const CupView &) const = default;

    int id() const { return stake.id; }
    bool isWon() const { return stake.status == u"collectable"; }
    bool isLost() const { return stake.status == u"loose"; }
    int bonus() const { return stake.multiplier * 100; }
    QString stakeText() const;
    QString winText() const;
};

namespace FootballRules {

/// The next match of the country's team; null when there is none.
const CupMatch *openMatch(const CupData &data, const QString &country);
/// Keeps the order in which they first came. One without a match or a stake is no record.
void store(QList<CupRecord> &records, const CupRecord &record);
/// The first one whose result can be shown, but for those ids; null when there is none.
const CupRecord *nextResult(const QList<CupRecord> &records, const QSet<int> &seen = {});
CupView viewOf(const CupMatch &match, const CupStake &stake, const QString &country, const CupData &data);

} // namespace FootballRules
