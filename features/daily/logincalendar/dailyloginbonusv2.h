#pragma once

#include "framework/features/feature.h"
#include "logincalendar.h"

/// A calendar with a reward of any kind for every day on which the player comes.
class DailyLoginBonusV2 : public BaseFeature
{
    Q_OBJECT
    APP_SINGLETON(DailyLoginBonusV2)
    Q_PROPERTY(bool initialized READ isInitialized NOTIFY updated)
    Q_PROPERTY(bool hasCollectableReward READ hasCollectableReward NOTIFY updated)
    Q_PROPERTY(QDateTime nextCollect READ nextCollect NOTIFY updated)
    Q_PROPERTY(Action *collecting MEMBER m_collecting CONSTANT)

public:
    explicit DailyLoginBonusV2(App &app);

    bool isInitialized() const { return m_calendar.has_value(); }
    bool hasCollectableReward() const { return m_calendar && m_calendar->hasCollectableReward(); }
    QDateTime nextCollect() const { return calendar().nextLogin; }
    std::chrono::seconds timeUntilNextCollect() const;
    /// Asks for the calendar, unless it is there or on its way.
    Q_INVOKABLE void loadOnce();
    void openMainScene(const QStringList &parameters = {}) override
    {
        m_opening->open(&DailyLoginBonusV2::openCalendar, this);
    }

    /// As it is now: a screen keeps the one it was opened with.
    Q_INVOKABLE LoginCalendar calendar() const { return m_calendar.value_or(LoginCalendar()); }
    Q_INVOKABLE QString headerText() const;
    Q_INVOKABLE void collect() { m_collecting->run(&DailyLoginBonusV2::collectToday, this); }
    /// The next day has come while the calendar is open.
    Q_INVOKABLE void turnThePage() { start(showNewDay()); }

protected:
    QCoro::Task<bool> initialize() override;
    void onHeartbeat(const Heartbeat &) override;
    QList<Teaser> teasers() const override;
    bool hasUserNotification() const override { return hasCollectableReward(); }

private:
    /// The day that the calendar tells of.
    bool isOver() const { return !hasCollectableReward() && nextCollect() <= now(); }
    QCoro::Task<bool> fetch();
    bool take(const Answer<Json> &answer);
    QCoro::Task<> greet();
    QCoro::Task<Outcome> openCalendar();
    QCoro::Task<> showNewDay();
    QCoro::Task<Outcome> collectToday();

    std::optional<LoginCalendar> m_calendar;
    QDateTime m_asked;
    Action *const m_opening = newAction();
    Action *const m_collecting = newAction();
};
