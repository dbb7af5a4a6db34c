#pragma once

#include "framework/features/feature.h"
#include "goalcalendar.h"

/// The older calendar: a goal a day beside the game, with a pass that adds a second gift.
class PlusCalendar : public BaseEvent
{
    Q_OBJECT
    APP_SINGLETON(PlusCalendar)
    Q_PROPERTY(QList<GoalLeaf> leaves READ leaves NOTIFY updated)
    Q_PROPERTY(GoalLeaf today READ today NOTIFY updated)
    Q_PROPERTY(int todayRow READ todayRow NOTIFY updated)
    Q_PROPERTY(bool boosted READ isBoosted NOTIFY updated)
    Q_PROPERTY(bool ownsPass READ ownsPass NOTIFY updated)
    Q_PROPERTY(QList<PassBox> passes READ passes NOTIFY updated)
    Q_PROPERTY(bool hasCollectable READ hasCollectable NOTIFY updated)
    Q_PROPERTY(bool lastGoalOver READ isLastGoalOver NOTIFY updated)
    Q_PROPERTY(QDateTime lastGoalEnd READ lastGoalEnd NOTIFY updated)
    Q_PROPERTY(bool unlocksAll READ unlocksAll NOTIFY updated)
    Q_PROPERTY(bool collectsAll READ collectsAll NOTIFY updated)
    Q_PROPERTY(int unlockAllPrice READ unlockAllPrice NOTIFY updated)
    Q_PROPERTY(QString giftCount READ giftCount NOTIFY updated)
    Q_PROPERTY(QString theme READ theme NOTIFY updated)
    Q_PROPERTY(Action *acting MEMBER m_acting CONSTANT)

public:
    explicit PlusCalendar(App &app);

    const GoalCalendar &data() const { return m_data; }
    QList<GoalLeaf> leaves() const { return m_data.leaves(); }
    GoalLeaf today() const;
    int todayRow() const;
    bool isBoosted() const { return m_data.boosterExpireAbsolute > now() || hasBoosterSpins(); }
    bool ownsPass() const { return m_data.plusEnabled; }
    QList<PassBox> passes() const;
    bool hasCollectable() const { return m_data.hasCollectable(); }
    bool isLastGoalOver() const { return m_loaded && m_data.isLastGoalOver(now()); }
    QDateTime lastGoalEnd() const { return QDateTime::fromSecsSinceEpoch(m_data.expireLastGoal); }
    bool unlocksAll() const { return m_data.unlocksAll(now()); }
    bool collectsAll() const { return m_data.collectsAll(now()); }
    int unlockAllPrice() const;
    QString giftCount() const;
    /// One of those that the client has pictures for.
    QString theme() const;
    static const QStringList &themes();

    /// The key of a text in the words of the theme.
    Q_INVOKABLE QString key(const QString &text) const;
    QString titleKey() const override { return key(QStringLiteral("title")); }
    Q_INVOKABLE GoalLeaf leaf(int number) const;

    /// "plus" leads to the pass, "help" to the help, all else into the last game.
    void openMainScene(const QStringList &parameters) override;
    Q_INVOKABLE void showPlusScene();
    Q_INVOKABLE void showHelpScene() { show(QStringLiteral("/scenes/HelpScene")); }
    Q_INVOKABLE void showUnlockAllScene();
    Q_INVOKABLE void showUnlockRewardScene(int number);
    Q_INVOKABLE void openBoosters();
    /// What a tap on a day's button does: asks with a popup, or takes what the pass has added.
    Q_INVOKABLE void collectLeaf(int number);
    Q_INVOKABLE void collectStage(int number, bool isMissedReward = false);
    Q_INVOKABLE void checkMissedPlusRewards(int startDelay = 0);

    Q_INVOKABLE void collectFree(int number) { m_acting->run(&PlusCalendar::take, this, number, false); }
    Q_INVOKABLE void collectPlus(int number) { m_acting->run(&PlusCalendar::take, this, number, true); }
    Q_INVOKABLE void collectAll() { m_acting->run(&PlusCalendar::takeAll, this); }
    Q_INVOKABLE void unlockStage(int number) { m_acting->run(&PlusCalendar::buyStage, this, number); }
    Q_INVOKABLE void unlockAll() { m_acting->run(&PlusCalendar::buyAll, this); }
    Q_INVOKABLE void requestData() { start(reload()); }

    /// While the pass is on offer, no other offer comes.
    Q_INVOKABLE void holdOffers(bool held);

    void handleReward(QString &key, SerializedReward &reward) const override;

Q_SIGNALS:
    /// A missed gift is being offered: a game within the game waits meanwhile.
    void pauseChanged(bool paused);
    void purchased();

protected:
    bool isEvent(const EventConfigResponseData &config) const override;
    QCoro::Task<bool> activate() override;
    void deactivate() override;
    /// A gift is open.
    bool isHeld() const override;
    void started() override;
    void onHeartbeat(const Heartbeat &) override { watchTime(); }
    QList<Teaser> teasers() const override;
    QList<PlacedView> views() const override;
    bool hasUserNotification() const override { return hasCollectable(); }

private:
    QString address(const QString &place) const { return QStringLiteral("pluscalendar") + theme() + place; }
    void show(const QString &scene, const QVariantMap &parameter = {});
    void parseMessage(const Json &payload);
    void setPaused(bool paused);
    bool hasBoosterSpins() const;
    bool sellsPass() const { return m_loaded && !m_data.plusEnabled && !m_data.plusShopItems.isEmpty(); }
    void greet();
    void watchTime();

    QCoro::Task<bool> reload();
    QCoro::Task<> reloadAfterPurchase();
    QCoro::Task<Outcome> take(int number, bool plus);
    QCoro::Task<Outcome> takeAll();
    QCoro::Task<Outcome> buyStage(int number);
    QCoro::Task<Outcome> buyAll();

    GoalCalendar m_data;
    QDateTime m_nextChange; // of the calendar, by itself
    bool m_loaded = false;
    bool m_plusLayerAutoStarted = false;
    bool m_offersMissed = false;
    bool m_waitsForPurchase = false;
    int m_lastCollectedStage = -1; // the one last offered as missed
    Action *const m_acting = newAction();
};
