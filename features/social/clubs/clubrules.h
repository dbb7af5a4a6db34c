#pragma once

#include "clubsapi.h"

#include <functional>

/// What follows from a club's records without asking anybody.
namespace ClubRules {

/// One entry a user: a newer record takes the place of the older one.
QList<ClubMember> merged(QList<ClubMember> members, const ClubMember &newer);

/// The leader, the best contributors, the others by their last sign of life, then those who ask to join.
QList<ClubMember> ordered(const QList<ClubMember> &members, const QStringList &bestContributors);

/// The winner first, then the greatest.
QList<ClubJackpotShare> ordered(QList<ClubJackpotShare> shares);

/// With the one below the first that the backend knows.
QList<ClubRank> path(const QList<ClubRank> &ranks);
/// Null when there is none.
const ClubRank *rankNumbered(const QList<ClubRank> &path, int rank);
const ClubRank *rankOfLevel(const QList<ClubRank> &path, int level);

/// What is wrong with a club that somebody founds or changes: key of a text, and its number.
struct Fault {
    QString textKey;
    int amount = 0;
    explicit operator bool() const { return !textKey.isEmpty(); }
};
Fault faultOf(const Club &club, const ClubOptions &options, int playerLevel);

/// Leaves whole characters.
QString shortened(const QString &text, int length);

/// What the words of a task need.
struct TaskNeeds {
    std::function<QString(const QString &key, const QVariantMap &replacements)> text;
    std::function<bool(const QString &key)> hasText;
    std::function<QString(const QString &slug)> gameName; // empty for an unknown one
    bool hasGoldenSlot = false;
};
QString describe(const ClubTask &task, const TaskNeeds &needs);

} // namespace ClubRules
