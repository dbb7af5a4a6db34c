#pragma once

#include "chipladder.h"
#include "framework/features/feature.h"

/// A ladder of wins. The backend lifts the player and lets him slip; here he hears of it beside the slot, collects
/// what a step pays, and sees where he stands.
class ChipOlymp : public BaseEvent
{
    Q_OBJECT
    APP_SINGLETON(ChipOlymp)
    /// The steps that are shown, the top one first.
    Q_PROPERTY(QList<LadderStep> steps READ steps NOTIFY updated)
    Q_PROPERTY(int stepCount READ stepCount NOTIFY updated)
    Q_PROPERTY(int current READ current NOTIFY updated)
    /// The player's own; above the last one there is none.
    Q_PROPERTY(LadderStep step READ step NOTIFY updated)
    Q_PROPERTY(bool atTop READ isAtTop NOTIFY updated)
    /// The number beside the slot: the win to beat, and after a step up or at the top the one reached.
    Q_PROPERTY(QString amount READ amount NOTIFY updated)
    Q_PROPERTY(bool justReached READ isJustReached NOTIFY updated)
    /// How near the slip is, from 0 to 1.
    Q_PROPERTY(double slip MEMBER m_slip NOTIFY updated)
    /// The last move, until the ladder has shown it.
    Q_PROPERTY(ChipOlymp::Move move MEMBER m_move NOTIFY updated)
    /// The player has read of the move in a layer over the game, so the ladder doesn't tell it again.
    Q_PROPERTY(bool moveTold MEMBER m_moveTold NOTIFY updated)
    Q_PROPERTY(StageUp lastStageUp MEMBER m_lastStageUp NOTIFY updated)
    Q_PROPERTY(Loading *ladder MEMBER m_ladder CONSTANT)

public:
    enum class Move { None, StageUp, StageDown };
    Q_ENUM(Move)

    explicit ChipOlymp(App &app);

    QList<LadderStep> steps() const { return ChipLadder::sectionOf(m_steps, 10); }
    int stepCount() const { return int(m_steps.size()); }
    int current() const { return ChipLadder::activeIndex(steps()); }
    LadderStep step() const { return m_steps.value(ChipLadder::activeIndex(m_steps)); }
    bool isAtTop() const { return !m_steps.isEmpty() && step().state != LadderStep::State::Active; }
    QString amount() const;
    bool isJustReached() const { return m_reached > 0; }

    Q_INVOKABLE void showLadder() { m_ladder->replace(&ChipOlymp::loadLadder, this); }
    Q_INVOKABLE void showLeaderboardPopup();
    Q_INVOKABLE void showInfoLayer();
    Q_INVOKABLE void moveShown();
    /// The player hears of his steps only while the panel beside the slot is open.
    Q_INVOKABLE void panelOpened(QObject *panel);
    Q_INVOKABLE void panelClosed(QObject *panel);
    Q_INVOKABLE static StageUp stageUpIn(const QVariant &parameter);

Q_SIGNALS:
    /// A step up or down, as it happens.
    void moved();
    void ladderLoaded();

protected:
    bool isEvent(const EventConfigResponseData &config) const override
    {
        return config.eventType == u"biggest-winner2";
    }
    QCoro::Task<bool> activate() override;
    void deactivate() override;
    QList<Teaser> teasers() const override;
    bool hasUserNotification() const override { return !m_unclaimed.isEmpty(); }

private:
    QString unclaimedKey() const;
    /// Under which a step is kept while its claim has no answer.
    QString claimedKey() const;
    void setUnclaimed(const QList<StageUp> &steps);
    QCoro::Task<Outcome> claim(StageUp step, bool once = false);
    QCoro::Task<> claimUnseen();
    void stageUp(const StageUp &news);
    void stageDown(const Json &payload);
    QCoro::Task<bool> loadLadder();
    QCoro::Task<> announceLevelUps();
    QCoro::Task<> showLevelUps(bool wanted);
    void showLevelDown();
    void closeLadder();

    QList<LadderStep> m_steps;
    qint64 m_target = 0;
    qint64 m_reached = 0; // shown until the panel opens anew, a step is lost or the event ends
    double m_slip = 0;
    Move m_move = Move::None;
    bool m_moveTold = false;
    StageUp m_lastStageUp;
    bool m_hasSlipped = false; // since the last step up: so the same step may come again
    bool m_remembers = false; // what the device has kept was read
    QList<StageUp> m_unclaimed; // kept on the device until each is shown and paid, the oldest first
    StageUp m_failed; // the last that was claimed in vain
    bool m_failedUnheard = false; // without an answer, or refused only at the repetition: it may be paid
    QPointer<QObject> m_panel;
    bool m_announcing = false; // waits until nobody is disturbed
    bool m_showing = false;
    Loading *const m_ladder = newLoading([this] { return m_steps.isEmpty(); });
};
