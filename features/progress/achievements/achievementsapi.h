#pragma once

#include "foundation/numbers.h"
#include "records/reward.h"

#include <QtQml/qqmlregistration.h>

#include <optional>

/// What a list can be narrowed to; each also has its word in the texts.
enum class AchievementFilter { NotStarted, InProgress, AvailableRewards, Unlocked };
enum class AchievementSort { Default, Alphabet, Progress, New };

/// One stage of an achievement.
struct AchievementStage {
    Q_GADGET
    Q_PROPERTY(int stage MEMBER stage)
    Q_PROPERTY(qint64 goal MEMBER goal)
    Q_PROPERTY(qint64 points MEMBER points)
    Q_PROPERTY(qint64 gems MEMBER gems)
    Q_PROPERTY(QList<SerializedReward> rewards MEMBER rewards)
public:
    int stage = 0; // from 1
    qint64 goal = 0;
    qint64 points = 0;
    qint64 gems = 0;
    QList<SerializedReward> rewards;
    bool operator==(const AchievementStage &) const = default;
};

/// How a stage stands for the player.
struct AchievementStep {
    Q_GADGET
    QML_VALUE_TYPE(achievementStep)
    Q_PROPERTY(int stage MEMBER stage)
    Q_PROPERTY(QString text MEMBER text)
    /// From 0 to 1.
    Q_PROPERTY(double progress MEMBER progress)
    Q_PROPERTY(bool done READ isDone)
    Q_PROPERTY(bool running READ isRunning)
public:
    enum class State { Done, Running, Wait };

    int stage = 0;
    State state = State::Wait;
    QString text; // "45 / 100"
    double progress = 0;
    bool operator==(const AchievementStep &) const = default;

    bool isDone() const { return state == State::Done; }
    bool isRunning() const { return state == State::Running; }
};

/// What a stage brings, or all stages together.
struct AchievementPrize {
    Q_GADGET
    QML_VALUE_TYPE(achievementPrize)
    Q_PROPERTY(int stage MEMBER stage)
    Q_PROPERTY(SerializedReward reward MEMBER reward)
public:
    int stage = 0; // 0: all
    SerializedReward reward;
    bool operator==(const AchievementPrize &) const = default;
};

/// A goal in several stages. The rewards of a finished stage wait until the player collects them.
struct Achievement {
    Q_GADGET
    QML_VALUE_TYPE(achievement)
    Q_PROPERTY(QString achievementSlug MEMBER achievementSlug)
    Q_PROPERTY(QString categorySlug MEMBER categorySlug)
    Q_PROPERTY(std::optional<QString> gameSlug MEMBER gameSlug)
    Q_PROPERTY(QList<AchievementStage> stages MEMBER stages)
    Q_PROPERTY(int stage MEMBER stage)
    Q_PROPERTY(qint64 goal MEMBER goal)
    Q_PROPERTY(int stagesAchieved MEMBER stagesAchieved)
    Q_PROPERTY(qint64 pointsTotal MEMBER pointsTotal)
    Q_PROPERTY(qint64 pointsAchieved MEMBER pointsAchieved)
    Q_PROPERTY(qint64 gemsTotal MEMBER gemsTotal)
    Q_PROPERTY(qint64 progress MEMBER progress)
    Q_PROPERTY(std::optional<int> finishingRate MEMBER finishingRate)
    Q_PROPERTY(int sortDefault MEMBER sortDefault)
    Q_PROPERTY(QList<int> openStages MEMBER openStages)
    Q_PROPERTY(qint64 created MEMBER created)
    Q_PROPERTY(QList<SerializedReward> openRewards MEMBER openRewards)

    Q_PROPERTY(QString id READ id)
    Q_PROPERTY(QString game READ game)
    /// "achievements.achievement_reel-runner": its texts end in "_name", "_desc" and "_stage".
    Q_PROPERTY(QString textKey READ textKey)
    Q_PROPERTY(QString icon READ icon)
    Q_PROPERTY(QString sideIcon READ sideIcon)
    /// "none", "bronze", "silver" or "gold".
    Q_PROPERTY(QString metal READ metal)
    /// Its ribbon, from 0 to 3.
    Q_PROPERTY(int ribbon READ ribbon)
    /// From 0 to 1.
    Q_PROPERTY(double share READ share)
    Q_PROPERTY(QString percentText READ percentText)
    Q_PROPERTY(bool complete READ isUnlocked)
    Q_PROPERTY(bool waits READ hasRewards)
    Q_PROPERTY(QList<SerializedReward> waitingRewards READ waitingRewards)
    Q_PROPERTY(QList<AchievementStep> steps READ steps)
    Q_PROPERTY(QList<AchievementPrize> prizes READ prizes)
    /// How many players have it; empty when nobody knows.
    Q_PROPERTY(QString finishers READ finishers)
    Q_PROPERTY(bool severalFinishers READ hasSeveralFinishers)
public:
    QString achievementSlug;
    QString categorySlug;
    std::optional<QString> gameSlug; // a missing one and an empty one differ for the backend
    QList<AchievementStage> stages;
    int stage = 0; // the current one
    qint64 goal = 0; // of the current stage, as is the progress
    int stagesAchieved = 0;
    qint64 pointsTotal = 0;
    qint64 pointsAchieved = 0;
    qint64 gemsTotal = 0;
    qint64 progress = 0;
    std::optional<int> finishingRate;
    int sortDefault = 0;
    QList<int> openStages; // finished, not collected
    qint64 created = 0;
    QList<SerializedReward> openRewards; // beside gems and points
    bool operator==(const Achievement &) const = default;

    /// One slug can stand in several categories.
    QString id() const { return achievementSlug + categorySlug + game(); }
    QString game() const { return gameSlug.value_or(QString()); }
    QString textKey() const;
    QString icon() const;
    QString sideIcon() const;
    QString metal() const;
    int ribbon() const;
    double share() const { return goal > 0 ? double(progress) / double(goal) : 0; }
    double progressPercent() const { return share() * 100; }
    QString percentText() const;
    QList<SerializedReward> waitingRewards() const;
    QList<AchievementStep> steps() const;
    QList<AchievementPrize> prizes() const;
    QString finishers() const { return finishingRate ? QString::number(*finishingRate) : QString(); }
    bool hasSeveralFinishers() const { return finishingRate.value_or(0) > 1; }

    bool hasRewards() const { return !waitingRewards().isEmpty(); }
    bool isInProgress() const { return progress != goal && progress != 0; }
    bool isNotStarted() const { return stage == 1 && goal > 0 && Numbers::whole(progressPercent()) == 0; }
    bool isUnlocked() const { return pointsTotal == pointsAchieved; }
};

/// What the player has of a category.
struct AchievementCategory {
    Q_GADGET
    QML_VALUE_TYPE(achievementCategory)
    Q_PROPERTY(QString categorySlug MEMBER categorySlug)
    Q_PROPERTY(qint64 totalAchievementStages MEMBER totalAchievementStages)
    Q_PROPERTY(qint64 totalAchievementPoints MEMBER totalAchievementPoints)
    Q_PROPERTY(qint64 userAchievementStages MEMBER userAchievementStages)
    Q_PROPERTY(qint64 userAchievementPoints MEMBER userAchievementPoints)
    Q_PROPERTY(qint64 userAchievementGems MEMBER userAchievementGems)
    Q_PROPERTY(bool hasUpdates MEMBER hasUpdates)
    Q_PROPERTY(int sortDefault MEMBER sortDefault)
    Q_PROPERTY(qint64 created MEMBER created)
    Q_PROPERTY(QString gameSlug MEMBER gameSlug)
    Q_PROPERTY(QString gameName MEMBER gameName)

    Q_PROPERTY(QString nameKey READ nameKey)
    /// In the place of a name that we don't have.
    Q_PROPERTY(QString word READ word)
    Q_PROPERTY(QString icon READ icon)
    Q_PROPERTY(QString pointsText READ pointsText)
    Q_PROPERTY(QString stagesText READ stagesText)
public:
    QString categorySlug;
    qint64 totalAchievementStages = 0;
    qint64 totalAchievementPoints = 0;
    qint64 userAchievementStages = 0;
    qint64 userAchievementPoints = 0;
    qint64 userAchievementGems = 0;
    bool hasUpdates = false; // rewards to collect
    int sortDefault = 0;
    qint64 created = 0;
    QString gameSlug;
    QString gameName; // empty for what is no game
    bool operator==(const AchievementCategory &) const = default;

    QString nameKey() const;
    QString word() const { return categorySlug.section(u':', -1); }
    QString icon() const;
    QString pointsText() const;
    QString stagesText() const;
    int progressPercent() const;

    bool hasRewards() const { return hasUpdates; }
    bool isInProgress() const;
    bool isNotStarted() const;
    bool isUnlocked() const { return totalAchievementStages == userAchievementStages; }
};

/// The player's totals and rank.
struct AchievementUser {
    Q_GADGET
    QML_VALUE_TYPE(achievementUser)
    Q_PROPERTY(qint64 achievementAmount MEMBER achievementAmount)
    Q_PROPERTY(qint64 achievementPoints MEMBER achievementPoints)
    Q_PROPERTY(int rank MEMBER rank)
    Q_PROPERTY(qint64 rankNextPoints MEMBER rankNextPoints)

    Q_PROPERTY(QString amountText READ amountText)
    Q_PROPERTY(bool hasOne READ hasOne)
    Q_PROPERTY(QString points READ pointsText)
    /// "1,240 / 1,500"; the points alone at the highest rank.
    Q_PROPERTY(QString way READ wayText)
    Q_PROPERTY(double progress READ progress)
public:
    qint64 achievementAmount = 0;
    qint64 achievementPoints = 0;
    int rank = 0;
    qint64 rankNextPoints = 0;
    bool operator==(const AchievementUser &) const = default;

    QString amountText() const;
    bool hasOne() const { return achievementAmount == 1; }
    QString pointsText() const;
    QString wayText() const;
    double progress() const;
};

namespace AchievementSlugs {

/// The category of the first level that a slug leads to: "main", "general", "games-general", "features" or
/// "games-specific". The backend also writes them in the singular.
QString top(const QString &slug);
/// What stands behind it: "moon-owl" in "game-specific:moon-owl".
QString below(const QString &slug);
/// The slug as lists are asked for by it: "games-specific:moon-owl".
QString whole(const QString &slug);

} // namespace AchievementSlugs
