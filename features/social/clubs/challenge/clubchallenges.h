#pragma once

#include "features/social/clubs/clubs.h"

/// A task that bears a key, at its end of the bar.
struct ClubKeyMark {
    Q_GADGET
    QML_VALUE_TYPE(clubKeyMark)
    Q_PROPERTY(double place MEMBER place)
    Q_PROPERTY(QString state MEMBER state)
public:
    double place = 0; // from 0 to 1
    QString state; // "preview", "key" or "fail"
    bool operator==(const ClubKeyMark &) const = default;
};

/// The challenge as its screen shows it.
struct ClubChallengeView {
    Q_GADGET
    QML_VALUE_TYPE(clubChallengeView)
    Q_PROPERTY(bool exists MEMBER exists)
    Q_PROPERTY(QString titleKey MEMBER titleKey)
    Q_PROPERTY(QDateTime until MEMBER until)
    Q_PROPERTY(QDateTime next MEMBER next)
    Q_PROPERTY(double progress MEMBER progress)
    Q_PROPERTY(int finished MEMBER finished)
    Q_PROPERTY(int total MEMBER total)
    Q_PROPERTY(int failed MEMBER failed)
    Q_PROPERTY(QList<ClubKeyMark> marks MEMBER marks)
    Q_PROPERTY(int keys MEMBER keys)
    Q_PROPERTY(int totalKeys MEMBER totalKeys)
    Q_PROPERTY(int missingKeys MEMBER missingKeys)
    Q_PROPERTY(int keyPrice MEMBER keyPrice)
    Q_PROPERTY(int safe MEMBER safe)
    Q_PROPERTY(QString safePicture MEMBER safePicture)
    Q_PROPERTY(QString safeButton MEMBER safeButton)
    Q_PROPERTY(QString chips MEMBER chips)
    Q_PROPERTY(bool showsTask MEMBER showsTask)
    Q_PROPERTY(bool collectable MEMBER collectable)
    Q_PROPERTY(double taskProgress MEMBER taskProgress)
    Q_PROPERTY(QString game MEMBER game)
    Q_PROPERTY(bool golden MEMBER golden)
    Q_PROPERTY(QList<SerializedReward> rewards MEMBER rewards)
    Q_PROPERTY(QString bonus MEMBER bonus)
public:
    bool exists = false;
    QString titleKey;
    QDateTime until; // the end of this phase; none once the vault is empty
    QDateTime next; // challenge
    double progress = 0; // from 0 to 1
    int finished = 0; // tasks
    int total = 0;
    int failed = 0;
    QList<ClubKeyMark> marks;
    int keys = 0;
    int totalKeys = 0;
    int missingKeys = 0;
    int keyPrice = 0; // jokers for all of them
    int safe = 1; // it grows from 1 to 4
    QString safePicture;
    QString safeButton; // "open", "buy" or none
    QString chips; // in the vault
    bool showsTask = false; // else the summary
    bool collectable = false;
    double taskProgress = 0;
    QString game; // of the task, by its slug
    bool golden = false; // a golden game counts, and the player has one
    QList<SerializedReward> rewards;
    QString bonus; // that the members give each other; empty for none
    bool operator==(const ClubChallengeView &) const = default;

    static ClubChallengeView of(const ClubChallenge &challenge, bool hasGoldenSlot);
};

/// What the members play for together, and the player's vault.
class ClubChallenges : public QObject
{
    Q_OBJECT
    APP_SINGLETON(ClubChallenges)
    Q_PROPERTY(ClubChallengeView view MEMBER m_view NOTIFY changed)
    /// What the task is, in words.
    Q_PROPERTY(QString task MEMBER m_task NOTIFY changed)
    /// The best contributors who are still members.
    Q_PROPERTY(QList<ClubMemberCard> contributors MEMBER m_contributors NOTIFY changed)
    /// Spins that the challenge's booster still lasts; below 0 it is off.
    Q_PROPERTY(int boosterSpins READ boosterSpins NOTIFY changed)
    Q_PROPERTY(Action *collecting MEMBER m_collecting CONSTANT)
    Q_PROPERTY(Action *opening MEMBER m_opening CONSTANT)
    Q_PROPERTY(Action *buying MEMBER m_buying CONSTANT)

public:
    explicit ClubChallenges(App &app);

    int boosterSpins() const;
    ClubRules::TaskNeeds taskNeeds() const;
    Q_INVOKABLE void startTask() const;
    Q_INVOKABLE void activateBooster() const;
    Q_INVOKABLE void collectRewards() { m_collecting->run(&ClubChallenges::collectTask, this); }
    Q_INVOKABLE void openVault() { m_opening->run(&ClubChallenges::collectVault, this); }
    Q_INVOKABLE void buyKeys() { m_buying->run(&ClubChallenges::unlockVault, this); }

Q_SIGNALS:
    void changed();
    /// The backend has opened it.
    void vaultOpened();

private:
    void update();
    void tellProgress();
    QCoro::Task<Outcome> collectTask();
    QCoro::Task<Outcome> collectVault();
    QCoro::Task<Outcome> unlockVault();

    App &m_app;
    Clubs &m_clubs;
    ClubChallengeView m_view;
    QString m_task;
    int m_taskId = 0;
    int m_quarters = 0; // of the task that are done
    QList<ClubMemberCard> m_contributors;
    Action *const m_collecting;
    Action *const m_opening;
    Action *const m_buying;
};
