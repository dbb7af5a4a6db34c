#pragma once

#include "framework/features/feature.h"
#include "framework/features/settle.h"
#include "framework/scenes/sceneparameter.h"
#include "jackpotwin.h"

/// Lets the player win his jackpots on a wheel, one after the other, and tells of those that others win.
class JackpotWheel : public BaseFeature
{
    Q_OBJECT
    APP_SINGLETON(JackpotWheel)
    Q_PROPERTY(Action *collecting MEMBER m_collecting CONSTANT)

public:
    explicit JackpotWheel(App &app);

    /// For the scene, of its parameter.
    Q_INVOKABLE static JackpotWin winOf(const QVariant &data) { return recordIn<JackpotWin>(data); }
    /// What stands on the wheel. Each call draws the winning field anew.
    Q_INVOKABLE JackpotFields fieldsOf(const JackpotWin &win) const;
    Q_INVOKABLE void collect(const JackpotWin &win) { m_collecting->run(&JackpotWheel::collectWin, this, win); }

protected:
    QCoro::Task<bool> initialize() override;

private:
    QCoro::Task<bool> askForWheel();
    void play(JackpotWin win);
    QCoro::Task<Outcome> collectWin(JackpotWin win);
    void tellOf(const Json &news) const;

    QList<JackpotWin> m_wins; // open, waiting, or left by the player until the next start
    QList<JackpotWin> m_collected; // in this run
    PaymentProofs m_attempts;
    Action *const m_collecting = newAction();
};
