#pragma once

#include "framework/features/feature.h"
#include "leaguerows.h"

/// Seasons in eleven divisions. The best of each move up, the last move down, and the end of a season pays chips.
class League : public BaseFeature
{
    Q_OBJECT
    APP_SINGLETON(League)
    /// From 1, the highest, to 11; 0 without one.
    Q_PROPERTY(int division READ division NOTIFY updated)
    Q_PROPERTY(int previousDivision READ previousDivision NOTIFY updated)
    Q_PROPERTY(QString rankText READ rankText NOTIFY updated)
    Q_PROPERTY(QString leaguePoints READ leaguePointsText NOTIFY updated)
    Q_PROPERTY(League::Progression divisionProgression READ divisionProgression NOTIFY updated)
    Q_PROPERTY(League::Progression rankingProgression READ rankingProgression NOTIFY updated)
    /// What the last season paid, and whether it did so already.
    Q_PROPERTY(double rankingReward READ rankingReward NOTIFY updated)
    Q_PROPERTY(bool rewardCollected READ isRewardCollected NOTIFY updated)
    Q_PROPERTY(QDateTime seasonEnd READ seasonEnd NOTIFY updated)
    /// How long a season is.
    Q_PROPERTY(int seasonSeconds READ seasonSeconds NOTIFY updated)
    /// There are leagues in this casino; below their level they say so.
    Q_PROPERTY(bool offered READ isEnabled NOTIFY updated)
    Q_PROPERTY(int openLevel READ activateLevel NOTIFY updated)
    /// All divisions with their rankings, as the backend orders them.
    Q_PROPERTY(QList<LeagueRow> rows READ rows NOTIFY rowsChanged)
    /// The player's own row in them; -1 while there is none.
    Q_PROPERTY(int ownRow READ ownRow NOTIFY rowsChanged)
    /// What the season would pay now; empty for nothing.
    Q_PROPERTY(QString ownReward READ ownReward NOTIFY rowsChanged)
    Q_PROPERTY(Loading *divisions MEMBER m_loading CONSTANT)
    Q_PROPERTY(Action *collecting MEMBER m_collecting CONSTANT)

public:
    enum Progression {
        Stagnant = int(Leagues::Progression::Stagnant),
        Better = int(Leagues::Progression::Better),
        Worse = int(Leagues::Progression::Worse)
    };
    Q_ENUM(Progression)

    explicit League(App &app);

    int division() const { return Leagues::nearestDivision(m_now.user.division); }
    int previousDivision() const { return Leagues::nearestDivision(m_previous.division); }
    QString rankText() const;
    QString leaguePointsText() const;
    Progression divisionProgression() const;
    Progression rankingProgression() const;
    double rankingReward() const { return double(m_previous.reward); }
    bool isRewardCollected() const { return m_previous.collected; }
    QDateTime seasonEnd() const { return m_now.seasonCurrent.ended; }
    int seasonSeconds() const { return int(m_now.seasonCurrent.seconds()); }
    const QList<LeagueRow> &rows() const { return m_rows; }
    int ownRow() const;
    QString ownReward() const { return m_rows.value(ownRow()).reward; }

    int activateLevel() const override;
    int unlockLevel() const override;

    /// For everyone: below its level it says from when on it is there.
    Q_INVOKABLE void openLeague();
    /// Back into the game, or into the last one.
    Q_INVOKABLE void play();
    void openMainScene(const QStringList &parameters) override;

    /// For the feature's own screens.
    Q_INVOKABLE void showDivisions() { m_loading->run(&League::loadDivisions, this); }
    Q_INVOKABLE void collect() { m_collecting->run(&League::collectReward, this); }

Q_SIGNALS:
    void rowsChanged();

protected:
    void started() override { showFinale(); }
    QList<Teaser> teasers() const override;
    QList<PlacedView> views() const override;

private:
    void setLeagueData(const Heartbeat &heartbeat);
    QString closedKey() const;
    bool isFinaleDue() const;
    void showFinale();
    QCoro::Task<bool> loadDivisions();
    QCoro::Task<Outcome> collectReward();

    LeagueStandings m_now;
    LeagueInfo m_previous{.collected = true};
    QList<LeagueRow> m_rows;
    Loading *const m_loading = newLoading([this] { return m_rows.isEmpty(); });
    Action *const m_collecting = newAction();
};
