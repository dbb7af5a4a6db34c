#pragma once

#include "communitydata.h"
#include "foundation/numbers.h"
#include "framework/features/feature.h"

/// A fair that all players build together: they pay the bonus calendar's currency towards one goal after the other,
/// and each earns bronze, silver or gold by his own share.
class CommunityEvent : public BaseEvent
{
    Q_OBJECT
    APP_SINGLETON(CommunityEvent)
    Q_PROPERTY(int goal READ goal NOTIFY updated)
    Q_PROPERTY(CommunityGoal previousGoal READ previousGoal NOTIFY updated)
    Q_PROPERTY(CommunityGoal runningGoal READ runningGoal NOTIFY updated)
    Q_PROPERTY(CommunityGoal nextGoal READ nextGoal NOTIFY updated)
    Q_PROPERTY(QString participants READ participants NOTIFY updated)
    Q_PROPERTY(QDateTime end READ end NOTIFY updated)
    /// The last goal is reached: nothing is left to pay into.
    Q_PROPERTY(bool complete READ isComplete NOTIFY updated)
    /// AvatarData; null where there is none.
    Q_PROPERTY(QVariant dayPlayer READ dayPlayer NOTIFY updated)
    Q_PROPERTY(bool dayIsToday READ dayIsToday NOTIFY updated)
    Q_PROPERTY(QVariant hourPlayer READ hourPlayer NOTIFY updated)
    /// Of the running goal: bronze, silver, gold.
    Q_PROPERTY(QList<CommunityStage> stages READ stages NOTIFY updated)
    Q_PROPERTY(int stage READ stage NOTIFY updated)
    /// What the player's share earns so far: none or one.
    Q_PROPERTY(QList<SerializedReward> expected READ expected NOTIFY updated)
    Q_PROPERTY(int paidIn READ paidIn NOTIFY updated)
    Q_PROPERTY(int payIn MEMBER m_payIn NOTIFY updated)
    Q_PROPERTY(QString balance READ balanceText NOTIFY updated)
    Q_PROPERTY(QString currencyPicture READ currencyPicture NOTIFY updated)
    Q_PROPERTY(QString currencyKey READ currencyKey NOTIFY updated)
    Q_PROPERTY(CommunityPrize prize READ prize NOTIFY updated)
    /// Of all players towards the running goal, in percent. It comes several times a second, so it comes alone.
    Q_PROPERTY(int progress READ progress NOTIFY progressChanged)
    Q_PROPERTY(Loading *loading MEMBER m_loading CONSTANT)
    Q_PROPERTY(Action *paying MEMBER m_paying CONSTANT)
    Q_PROPERTY(Action *collecting MEMBER m_collecting CONSTANT)

public:
    explicit CommunityEvent(App &app);

    int goal() const { return m_data.goal(); }
    CommunityGoal previousGoal() const { return m_data.goals()[0]; }
    CommunityGoal runningGoal() const { return m_data.goals()[1]; }
    CommunityGoal nextGoal() const { return m_data.goals()[2]; }
    QString participants() const;
    QDateTime end() const { return m_data.eventData.end; }
    bool isComplete() const { return m_data.isComplete(); }
    QVariant dayPlayer() const;
    bool dayIsToday() const;
    QVariant hourPlayer() const;
    QList<CommunityStage> stages() const;
    int stage() const { return m_data.eventData.userRewardStage; }
    QList<SerializedReward> expected() const;
    int paidIn() const { return m_data.paidIn(); }
    QString balanceText() const;
    QString currencyPicture() const;
    QString currencyKey() const;
    CommunityPrize prize() const { return m_data.collectableReward(); }
    int progress() const { return m_data.eventData.milestoneProgress; }

    void openMainScene(const QStringList &parameters = {}) override;
    Q_INVOKABLE void showMainView() { m_opening->open(&CommunityEvent::openFair, this); }
    /// For a screen that was opened before there were any data.
    Q_INVOKABLE void loadMissing();
    Q_INVOKABLE void raisePayIn();
    Q_INVOKABLE void lowerPayIn();
    Q_INVOKABLE void participate() { m_paying->run(&CommunityEvent::contribute, this); }
    Q_INVOKABLE void collect(int milestone) { m_collecting->run(&CommunityEvent::collectReward, this, milestone); }

    /// A number from the first to the last one: spreads the requests of all players over some seconds.
    std::function<int(int first, int last)> dice = Numbers::randomBetween;

Q_SIGNALS:
    void progressChanged();

protected:
    bool isEvent(const EventConfigResponseData &config) const override
    {
        return config.eventType == u"community-event";
    }
    QCoro::Task<bool> activate() override;
    void deactivate() override;
    QList<Teaser> teasers() const override;

private:
    void parseMessage(const Json &payload);
    QCoro::Task<bool> loadState();
    void take(CommunityData data);
    void offerPrize();
    qint64 balance() const;
    int step() const { return m_data.eventData.paySteps; }
    void setPayIn(int payIn);
    QCoro::Task<Outcome> openFair();
    QCoro::Task<Outcome> contribute();
    QCoro::Task<Outcome> collectReward(int milestone);

    CommunityData m_data;
    bool m_loaded = false;
    int m_missedPrize = 0; // the milestone of one that waited when the fair began
    int m_payIn = 0;
    Loading *const m_loading = newLoading();
    Action *const m_opening = newAction();
    Action *const m_paying = newAction();
    Action *const m_collecting = newAction();
};
