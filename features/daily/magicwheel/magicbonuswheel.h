#pragma once

#include "framework/features/feature.h"
#include "magicprize.h"

/// Free chips every few hours, told by a wheel. A video doubles them, another shortens the wait.
class MagicBonusWheel : public BaseFeature
{
    Q_OBJECT
    APP_SINGLETON(MagicBonusWheel)
    Q_PROPERTY(bool collectAble READ isCollectAble NOTIFY updated)
    Q_PROPERTY(QDateTime nextCollectAble MEMBER m_nextCollectAble NOTIFY updated)
    Q_PROPERTY(bool reduceTimeEnabled MEMBER m_reduceTimeEnabled NOTIFY updated)
    /// The video was seen: the prize counts twice, however many tries it takes to collect it.
    Q_PROPERTY(bool doubled MEMBER m_doubled NOTIFY doubledChanged)
    Q_PROPERTY(Action *collecting MEMBER m_collecting CONSTANT)
    Q_PROPERTY(Action *reducing MEMBER m_reducing CONSTANT)

public:
    explicit MagicBonusWheel(App &app);

    bool isCollectAble() const { return m_prize && now() >= m_nextCollectAble; }
    std::chrono::seconds timeUntilCollect() const;
    void openMainScene(const QStringList &parameters = {}) override;

    /// As it is now: a spin keeps the one it began with.
    Q_INVOKABLE MagicPrize prize() const { return m_prize.value_or(MagicPrize()); }
    Q_INVOKABLE bool offersDoubling() const;
    Q_INVOKABLE void collect() { m_collecting->run(&MagicBonusWheel::collectPrize, this); }
    Q_INVOKABLE void duplicate() { m_collecting->run(&MagicBonusWheel::watchAndCollect, this); }
    Q_INVOKABLE void reduceTime() { m_reducing->run(&MagicBonusWheel::watchAndReduce, this); }
    Q_INVOKABLE void trackClick();
    Q_INVOKABLE void wheelClosed();

    static bool isFeedbackDue(int appStarts, int first, int each);

Q_SIGNALS:
    void doubledChanged();
    /// The screen has counted the doubled sum up, and the player has read it.
    void doubledSumRead();

protected:
    void onHeartbeat(const Heartbeat &heartbeat) override;
    QList<Teaser> teasers() const override;
    bool hasUserNotification() const override { return isCollectAble(); }

private:
    void setSecondsUntilNextCollect(qint64 seconds);
    void watch();
    void askForFeedback();
    QCoro::Task<Outcome> collectPrize();
    QCoro::Task<Outcome> watchAndCollect();
    QCoro::Task<Outcome> watchAndReduce();

    std::optional<MagicPrize> m_prize;
    QDateTime m_nextCollectAble;
    bool m_reduceTimeEnabled = false;
    bool m_doubled = false;
    QTimer m_alarm;
    Action *const m_collecting = newAction();
    Action *const m_reducing = newAction();
};
