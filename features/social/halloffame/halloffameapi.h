#pragma once

#include "records/reward.h"

#include <QDateTime>
#include <QtQml/qqmlregistration.h>

/// A place in a ranking, of a player or of a club.
struct RankingItem {
    Q_GADGET
    Q_PROPERTY(QString refType MEMBER refType)
    Q_PROPERTY(QString refId MEMBER refId)
    Q_PROPERTY(qint64 value MEMBER value)
    Q_PROPERTY(int position MEMBER position)
    Q_PROPERTY(QString gameSlug MEMBER gameSlug)
    Q_PROPERTY(QString clubId MEMBER clubId)
public:
    QString refType; // "user" or "club"
    QString refId;
    qint64 value = 0;
    int position = 0; // from 1; 0 for nobody
    QString gameSlug; // where it was won
    QString clubId; // of a player
    bool operator==(const RankingItem &) const = default;

    bool isUser() const { return refType == QLatin1StringView("user"); }
    QString club() const { return isUser() ? clubId : refId; }
};

/// One ranking over one period.
struct RankingPreview {
    Q_GADGET
    Q_PROPERTY(QString type MEMBER type)
    Q_PROPERTY(QString period MEMBER period)
    Q_PROPERTY(QDateTime timeEnd MEMBER timeEnd)
    Q_PROPERTY(bool hasRewards MEMBER hasRewards)
    Q_PROPERTY(QList<RankingItem> items MEMBER items)
    Q_CLASSINFO("json quiet", "timeEnd")
public:
    QString type;
    QString period;
    QDateTime timeEnd;
    bool hasRewards = false;
    QList<RankingItem> items;
    bool operator==(const RankingPreview &) const = default;
};

/// The best of the week, the month and the year.
struct RankingOverview {
    Q_GADGET
    Q_PROPERTY(RankingItem rewardItem MEMBER rewardItem)
    Q_PROPERTY(QList<RankingPreview> rankings MEMBER rankings)
public:
    RankingItem rewardItem; // the player's own place whose prize waits
    QList<RankingPreview> rankings;
    bool operator==(const RankingOverview &) const = default;
};

struct RankingRewardGroup {
    Q_GADGET
    Q_PROPERTY(int positionFrom MEMBER positionFrom)
    Q_PROPERTY(int positionTo MEMBER positionTo)
    Q_PROPERTY(QList<SerializedReward> rewardItems MEMBER rewardItems)
public:
    int positionFrom = 0;
    int positionTo = 0;
    QList<SerializedReward> rewardItems;
    bool operator==(const RankingRewardGroup &) const = default;
};

/// A whole ranking, as far as it has been asked for.
struct RankingDetail {
    Q_GADGET
    Q_PROPERTY(RankingPreview ranking MEMBER ranking)
    Q_PROPERTY(QList<RankingRewardGroup> rewardGroups MEMBER rewardGroups)
    Q_PROPERTY(RankingItem currentItem MEMBER currentItem)
public:
    RankingPreview ranking;
    QList<RankingRewardGroup> rewardGroups;
    RankingItem currentItem; // the player's own
    bool operator==(const RankingDetail &) const = default;
};

struct RankingStatus {
    Q_GADGET
    Q_PROPERTY(QString type MEMBER type)
    Q_PROPERTY(bool hasOpenReward MEMBER hasOpenReward)
public:
    QString type;
    bool hasOpenReward = false;
    bool operator==(const RankingStatus &) const = default;
};

/// A line of a ranking, ready to be shown: a place, or what the places below it bring.
struct HallRow {
    Q_GADGET
    QML_VALUE_TYPE(hallRow)
    Q_PROPERTY(QString key MEMBER key)
    Q_PROPERTY(int place MEMBER place)
    Q_PROPERTY(QString userId MEMBER userId)
    Q_PROPERTY(QString clubId MEMBER clubId)
    Q_PROPERTY(bool ofClub MEMBER ofClub)
    Q_PROPERTY(QString amount MEMBER amount)
    Q_PROPERTY(QString shortAmount MEMBER shortAmount)
    Q_PROPERTY(QString game MEMBER game)
    Q_PROPERTY(QString gameTitle MEMBER gameTitle)
    Q_PROPERTY(QString gamePublisher MEMBER gamePublisher)
    Q_PROPERTY(int from MEMBER from)
    Q_PROPERTY(int to MEMBER to)
    Q_PROPERTY(QList<SerializedReward> rewards MEMBER rewards)
public:
    QString key;
    int place = 0; // 0: what the places below it bring
    QString userId;
    QString clubId;
    bool ofClub = false; // the club itself has this place
    QString amount;
    QString shortAmount;
    QString game; // empty for one that the catalogue doesn't know
    QString gameTitle;
    QString gamePublisher;
    int from = 0;
    int to = 0;
    QList<SerializedReward> rewards;
    bool operator==(const HallRow &) const = default;
};

/// The rows with a header above the first place of each group of prizes.
QList<HallRow> withHeaders(const QList<HallRow> &places, const QList<RankingRewardGroup> &groups);
