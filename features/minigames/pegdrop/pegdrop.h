#pragma once

#include "framework/features/feature.h"
#include "pegdropapi.h"

/// Spins bring beetles; the player drops them through a field of pegs, for free or for a share of the wallet.
class PegDrop : public BaseEvent
{
    Q_OBJECT
    APP_SINGLETON(PegDrop)
    Q_PROPERTY(int bugsCollected READ bugsCollected NOTIFY updated)
    /// Towards the next beetle, from 0 to 1.
    Q_PROPERTY(double bugProgress READ bugProgress NOTIFY updated)
    Q_PROPERTY(int minBugs READ minBugs NOTIFY updated)
    Q_PROPERTY(int maxBugs READ maxBugs NOTIFY updated)
    Q_PROPERTY(int minRiskBugs READ minRiskBugs NOTIFY updated)
    Q_PROPERTY(bool enoughBugsCollected READ hasEnoughBugs NOTIFY updated)
    /// What the slots pay, from left to right.
    Q_PROPERTY(QList<PegPrize> prizes READ prizes NOTIFY updated)
    Q_PROPERTY(QList<PegPrize> riskPrizes READ riskPrizes NOTIFY updated)

    /// The wallet is large enough for the risk game.
    Q_PROPERTY(bool canRisk READ canRisk NOTIFY walletChanged)
    Q_PROPERTY(QString minWalletText READ minWalletText CONSTANT)
    /// From 0 to 4.
    Q_PROPERTY(int riskBetStep READ riskBetStep WRITE setRiskBetStep NOTIFY walletChanged)
    Q_PROPERTY(QString riskBetText READ riskBetText NOTIFY walletChanged)
    Q_PROPERTY(QString maxWinText READ maxWinText NOTIFY walletChanged)
    /// What the next drop costs: it was confirmed.
    Q_PROPERTY(double stake MEMBER m_stake NOTIFY updated)
    /// The last drop was for a stake.
    Q_PROPERTY(bool playedRisk MEMBER m_playedRisk NOTIFY updated)

    /// The last drop.
    Q_PROPERTY(PegDropPlay play MEMBER m_play NOTIFY updated)
    Q_PROPERTY(Action *playing MEMBER m_playing CONSTANT)
    Q_PROPERTY(Action *betting MEMBER m_betting CONSTANT)
    Q_PROPERTY(Action *renewing MEMBER m_renewing CONSTANT)

public:
    explicit PegDrop(App &app);

    int bugsCollected() const { return qBound(0, m_data.ballsCollected, 3); }
    double bugProgress() const { return int(qBound(0., m_data.ballProgress, 100.)) / 100.; }
    int minBugs() const { return m_data.ballsMin; }
    int maxBugs() const { return m_data.ballsMax; }
    int minRiskBugs() const { return m_data.ballsRiskMin; }
    bool hasEnoughBugs() const { return minBugs() >= 1 && bugsCollected() >= minBugs(); }
    QList<PegPrize> prizes() const { return prizesOf(m_row.isEmpty() ? m_data.prizes : m_row); }
    QList<PegPrize> riskPrizes() const { return prizesOf(m_riskRow); }

    bool canRisk() const;
    QString minWalletText() const;
    int riskBetStep() const { return m_riskBetStep; }
    void setRiskBetStep(int step);
    qint64 riskBetAmount() const;
    QString riskBetText() const;
    QString maxWinText() const;

    /// Middles in the field; those of the slots lie below the places to drop from.
    Q_INVOKABLE static QList<QPointF> pegs();
    Q_INVOKABLE static QList<QPointF> dropPlaces();
    const PegDropPlay &play() const { return m_play; }
    /// After a tap on a place to drop from. Where no beetle is left to place, the last one moves.
    Q_INVOKABLE static QList<int> toggled(QList<int> placed, int position, int placeable);
    /// The places are counted from 0, in the order in which they were chosen.
    Q_INVOKABLE void playNormal(const QList<int> &placed) { m_playing->run(&PegDrop::drop, this, placed, false); }
    Q_INVOKABLE void playRisk(const QList<int> &placed) { m_playing->run(&PegDrop::drop, this, placed, true); }
    Q_INVOKABLE void confirmRiskBet() { m_betting->run(&PegDrop::sendRiskBet, this); }
    /// The player has seen what a drop has brought. What is left after it?
    Q_INVOKABLE void renew();

    Q_INVOKABLE void openGameScene();
    Q_INVOKABLE void openHelpPopup();

Q_SIGNALS:
    void walletChanged();
    /// The beetles may have dropped, but nobody knows how: their win is in the wallet.
    void droppedUnseen();

protected:
    bool isEvent(const EventConfigResponseData &config) const override { return config.eventType == u"peg-drop"; }
    QCoro::Task<bool> activate() override;
    /// He has a stake in it, or a drop of which he hasn't seen the end.
    bool isHeld() const override;
    QList<Teaser> teasers() const override;
    bool hasUserNotification() const override { return hasEnoughBugs(); }

private:
    static QList<PegPrize> prizesOf(const QList<qint64> &amounts);
    void parse(const Json &payload);
    void endDrop();
    QCoro::Task<Outcome> loadData();
    QCoro::Task<Outcome> drop(QList<int> placed, bool risk);
    QCoro::Task<Outcome> sendRiskBet();

    PegDropData m_data;
    PegDropPlay m_play;
    int m_riskBetStep = 0;
    bool m_playedRisk = false;
    double m_stake = 0; // of the risk game that is played; 0 after a restart
    // Messages may tell of other prizes before the beetles have landed.
    QList<qint64> m_riskRow; // for the stake that was accepted last
    QList<qint64> m_row; // of the normal drop that is under way; empty between two
    Action *const m_playing = newAction();
    Action *const m_betting = newAction();
    Action *const m_renewing = newAction();
};
