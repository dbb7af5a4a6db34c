#pragma once

#include "chest.h"
#include "framework/features/feature.h"

/// The dearest chest, which the store sells.
struct ChestUpgrade {
    Q_GADGET
    QML_VALUE_TYPE(chestUpgrade)
    Q_PROPERTY(int priceCents MEMBER priceCents)
    Q_PROPERTY(QString shopItem MEMBER shopItem)
public:
    int priceCents = 0; // 0: there is no offer
    QString shopItem;
    bool operator==(const ChestUpgrade &) const = default;
};

/// Three tasks fill a chest. Fortuna opens it when its lock has run out, or at once for jokers.
class FortunasChest : public BaseFeature
{
    Q_OBJECT
    APP_SINGLETON(FortunasChest)
    Q_PROPERTY(FortunaChest chest MEMBER m_chest NOTIFY updated)
    Q_PROPERTY(ChestControls controls READ controls NOTIFY updated)
    Q_PROPERTY(ChestUpgrade upgradeChestData MEMBER m_upgradeChestData NOTIFY updated)
    Q_PROPERTY(int jokerPriceReRoll MEMBER m_jokerPriceReRoll NOTIFY updated)
    Q_PROPERTY(int jokerPriceClaim MEMBER m_jokerPriceClaim NOTIFY updated)
    Q_PROPERTY(int jokerPriceIncrease READ jokerPriceIncrease CONSTANT)
    /// Until then no task can be swapped.
    Q_PROPERTY(bool tutorialFinished MEMBER m_tutorialFinished NOTIFY updated)
    /// The player's level opens the journey, where stars are collected.
    Q_PROPERTY(bool canTravel MEMBER m_canTravel NOTIFY updated)
    /// What the last chest held; empty when its answer was lost, and the player has them all the same.
    Q_PROPERTY(QList<SerializedReward> rewards MEMBER m_rewards NOTIFY updated)
    Q_PROPERTY(Loading *loading MEMBER m_loading CONSTANT)
    Q_PROPERTY(Action *opening MEMBER m_opening CONSTANT)
    Q_PROPERTY(Action *swapping MEMBER m_swapping CONSTANT)
    Q_PROPERTY(Action *upgrading MEMBER m_upgrading CONSTANT)

public:
    explicit FortunasChest(App &app);

    ChestControls controls() const { return m_isEmptied ? ChestControls() : ChestControls::of(m_chest, now()); }
    static int jokerPriceIncrease() { return 1; }

    void openMainScene(const QStringList &parameters = {}) override;
    /// With {"goto": "open"} a chest that is ready opens at once.
    Q_INVOKABLE void openMainLayer(const QVariantMap &parameters = {});
    /// The screen, or beside a game the panel.
    Q_INVOKABLE void openFromTile();
    Q_INVOKABLE void openJokerShop() const;

    /// Asks for the tasks, also while an older question is still under way.
    Q_INVOKABLE void askForTasks();
    Q_INVOKABLE void openChest(bool useJoker) { m_opening->run(&FortunasChest::claimChest, this, useJoker); }
    Q_INVOKABLE void swapTask(int id, bool useJoker)
    {
        m_swapping->run(&FortunasChest::rerollTask, this, id, useJoker);
    }
    /// Makes the chest a red one.
    Q_INVOKABLE void increaseRewards() { m_upgrading->run(&FortunasChest::buyRedChest, this); }
    /// Starts the task's game, the wheel or a video.
    Q_INVOKABLE void startTask(const ChestTask &task);
    Q_INVOKABLE bool isPlaying(const QString &game) const;
    /// The place of the open task that the game on the screen counts for, or else of the first one.
    Q_INVOKABLE int taskHere() const;

    /// Whether the chest has become a better one since the last call.
    Q_INVOKABLE bool isUpgrade() { return std::exchange(m_isUpgrade, false); }
    /// The number of the tutorial that is due, which then counts as seen; 0 when there is none.
    Q_INVOKABLE int nextTutorial() const;

protected:
    QCoro::Task<bool> initialize() override;
    QList<Teaser> teasers() const override;
    bool hasUserNotification() const override
    {
        return !m_isEmptied && m_chest.completedTasksCount() == FortunaChest::taskCount;
    }

private:
    bool setChest(const Json &chest);
    void waitForLock();
    ChestTaskNeeds taskNeeds() const;
    void askAgainLater();
    QCoro::Task<bool> requestTasks();
    QCoro::Task<Outcome> claimChest(bool useJoker);
    QCoro::Task<Outcome> rerollTask(int id, bool useJoker);
    QCoro::Task<bool> lookForRedChest();
    QCoro::Task<Outcome> buyRedChest();

    FortunaChest m_chest;
    bool m_isEmptied = false; // until the next one is here
    bool m_isKnown = false; // a chest has come in this run
    bool m_isUpgrade = false;
    ChestUpgrade m_upgradeChestData;
    int m_jokerPriceReRoll = 0;
    int m_jokerPriceClaim = 0;
    bool m_tutorialFinished = false;
    bool m_canTravel = false;
    QList<SerializedReward> m_rewards;
    int m_emptyAnswers = 0;
    QTimer m_lock;
    QTimer m_levelUp;
    Loading *const m_loading = newLoading([this] { return m_chest.tasks.isEmpty(); });
    Action *const m_opening = newAction();
    Action *const m_swapping = newAction();
    Action *const m_upgrading = newAction();
};
