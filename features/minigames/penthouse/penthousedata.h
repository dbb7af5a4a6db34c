#pragma once

#include <QObject>
#include <QtQml/qqmlregistration.h>

/// What last changed the lift's data.
namespace PenthouseNews {
Q_NAMESPACE
QML_ELEMENT
enum class ModifiedBy { Init, Progress, LevelSuccess, LevelFailed, Proceed, Collect };
Q_ENUM_NS(ModifiedBy)
} // namespace PenthouseNews

/// A floor of the lift and how far the player has come on it. Each answer and each push message brings some of it.
struct PenthouseData {
    Q_GADGET
    QML_VALUE_TYPE(penthouseData)
    Q_PROPERTY(PenthouseNews::ModifiedBy modifiedBy MEMBER modifiedBy)
    Q_PROPERTY(QString status MEMBER status)
    Q_PROPERTY(int level MEMBER level)
    Q_PROPERTY(int failedAtLevel MEMBER failedAtLevel)
    Q_PROPERTY(int collectedAtLevel MEMBER collectedAtLevel)
    Q_PROPERTY(int maxAttempts MEMBER maxAttempts)
    Q_PROPERTY(int attempts MEMBER attempts)
    Q_PROPERTY(qint64 target MEMBER target)
    Q_PROPERTY(qint64 targetReward MEMBER targetReward)
    Q_PROPERTY(qint64 nextTargetReward MEMBER nextTargetReward)
    Q_PROPERTY(qint64 absoluteChipsWonOverAllAttempts MEMBER absoluteChipsWonOverAllAttempts)
    Q_PROPERTY(int relativeChipsWonOverAllAttempts MEMBER relativeChipsWonOverAllAttempts)
    Q_CLASSINFO("json:failedAtLevel", "failedLevel")
    Q_CLASSINFO("json:maxAttempts", "spinBase")
    Q_CLASSINFO("json:attempts", "spinCurrent")
    Q_CLASSINFO("json:target", "winTarget")
    Q_CLASSINFO("json:targetReward", "rewardChips")
    Q_CLASSINFO("json:nextTargetReward", "nextRewardChips")
    Q_CLASSINFO("json:absoluteChipsWonOverAllAttempts", "winCurrent")
    Q_CLASSINFO("json:relativeChipsWonOverAllAttempts", "progress")
    Q_CLASSINFO("json skip", "modifiedBy collectedAtLevel")
    Q_PROPERTY(bool won READ isWon)
    Q_PROPERTY(int spinsLeft READ spinsLeft)
    Q_PROPERTY(double share READ share)
    Q_PROPERTY(QString targetText READ targetText)
    Q_PROPERTY(QString rewardText READ rewardText)
    Q_PROPERTY(QString nextRewardText READ nextRewardText)
    Q_PROPERTY(QString wonText READ wonText)
    Q_PROPERTY(QString lostText READ lostText)
public:
    using ModifiedBy = PenthouseNews::ModifiedBy;

    ModifiedBy modifiedBy = ModifiedBy::Init;
    QString status = QStringLiteral("progress"); // of the floor, in the backend's words
    int level = 0; // counted from 1; 0: nothing is known yet
    int failedAtLevel = 0;
    int collectedAtLevel = 0;
    int maxAttempts = 0;
    int attempts = 0;
    qint64 target = 0;
    qint64 targetReward = 0;
    qint64 nextTargetReward = 0;
    qint64 absoluteChipsWonOverAllAttempts = 0;
    int relativeChipsWonOverAllAttempts = 0;
    qint64 atRisk = 0; // the prize that was left for this floor; 0 as well when the client has started since
    qint64 lost = 0; // with the last fall
    bool operator==(const PenthouseData &) const = default;

    /// The same floor after some news. Each kind brings its own part of the data; the rest stays.
    PenthouseData after(ModifiedBy news, const PenthouseData &told) const;

    /// The target is reached, and the player has not chosen yet.
    bool isWon() const;
    int spinsLeft() const { return std::max(0, maxAttempts - attempts); }
    double share() const { return relativeChipsWonOverAllAttempts / 100.; }
    QString targetText() const;
    QString rewardText() const;
    QString nextRewardText() const;
    QString wonText() const;
    /// Empty where that isn't known.
    QString lostText() const;

    /// The floor by which the lift is explained, at a step from 0 to 28.
    static PenthouseData demonstration(int step);
};
