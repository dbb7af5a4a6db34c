#pragma once

#include "foundation/delayed.h"
#include "framework/features/feature.h"
#include "leaderboardrows.h"

/// Who grows the jackpots most in this round. Goals on the way pay chips, a good place in the end pays league points.
class JackpotLeaderboard : public BaseEvent
{
    Q_OBJECT
    APP_SINGLETON(JackpotLeaderboard)
    /// The window around the player, and whether the list goes on below it.
    Q_PROPERTY(QList<LeaderboardRow> rows READ rows NOTIFY updated)
    Q_PROPERTY(bool goesOn READ goesOn NOTIFY updated)
    /// The player's own; 0 while he has none.
    Q_PROPERTY(int ownRank READ ownRank NOTIFY updated)
    Q_PROPERTY(QDateTime roundEnd READ roundEnd NOTIFY updated)
    /// What each place is paid, from the first down.
    Q_PROPERTY(QList<PlaceReward> places READ places NOTIFY placesChanged)
    Q_PROPERTY(Loading *overview MEMBER m_overview CONSTANT)

public:
    explicit JackpotLeaderboard(App &app);

    QList<LeaderboardRow> rows() const { return Leaderboard::windowOf(m_rows); }
    bool goesOn() const;
    int ownRank() const;
    QDateTime roundEnd() const { return m_roundEnd; }
    const QList<PlaceReward> &places() const { return m_places; }

    int activateLevel() const override;
    int unlockLevel() const override;
    Q_INVOKABLE void openMainScene(const QStringList &parameters = {}) override;

    /// Beside the game that is played, or beside the last one.
    Q_INVOKABLE void play();

    /// For the feature's own screens.
    Q_INVOKABLE void refresh() { start(loadBoard()); }
    /// The same for a tile, unless the next time is set already.
    Q_INVOKABLE void refreshUnasked()
    {
        if (m_nextLook)
            return;
        const Unasked unasked;
        refresh();
    }
    using BaseEvent::refresh;
    Q_INVOKABLE void showPlaces() { m_overview->run(&JackpotLeaderboard::loadPlaces, this); }
    Q_INVOKABLE static RoundReward roundIn(const QVariant &parameter);
    Q_INVOKABLE static BookingGoal goalIn(const QVariant &parameter);

Q_SIGNALS:
    void placesChanged();

protected:
    bool isEvent(const EventConfigResponseData &config) const override;
    QCoro::Task<bool> activate() override;
    void deactivate() override;
    QList<Teaser> teasers() const override;
    bool hasUserNotification() const override;

private:
    bool hasOpenGoalReward() const { return m_data && m_data->userRewardStatus == u"reward-open"; }
    void beginRound();
    BookingGoal *collectableGoal();
    bool isFinished(int level) const;
    void socketOnMessageReceived(const Json &message);
    void updateUsers(const QList<LeaderboardUser> &users);
    void updateRows();
    QCoro::Task<bool> loadBoard();
    void awaitNextRound(bool runs);
    QCoro::Task<bool> loadPlaces();
    void tryBookMilestoneReward();
    QCoro::Task<> bookGoals();
    QString untoldKey() const;
    void tellGoals();
    QCoro::Task<> payRound(RoundReward reward, bool justWon);

    std::optional<LeaderboardData> m_data;
    QDateTime m_roundEnd;
    std::chrono::seconds m_pause{1}; // each is twice the last
    DelayedAction m_nextLook;
    QList<LeaderboardRow> m_rows;
    QList<PlaceReward> m_places;
    Loading *const m_overview = newLoading([this] { return m_places.isEmpty(); });
    QMetaObject::Connection m_listening;
    QList<BookingGoal> m_untoldGoals; // that are paid
    std::optional<BookingGoal> m_lostGoal; // nobody knows yet whether it is
    int m_round = 0; // counts them
    QSet<int> m_booked; // levels of this round's goals: each is booked once, whatever late answers say
    bool m_booking = false;
    bool m_bookingFailed = false; // until the next load
    bool m_payingRound = false;
    std::optional<RoundReward> m_oldRound; // from while the player was away: it waits for the lobby
};
