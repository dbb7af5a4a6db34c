#pragma once

#include "framework/features/feature.h"
#include "piggydata.h"

/// A pig that fills with chips while the player plays, and is cracked for them.
class PiggyBank : public BaseFeature
{
    Q_OBJECT
    APP_SINGLETON(PiggyBank)
    Q_PROPERTY(PiggyData pig MEMBER m_pig NOTIFY updated)
    Q_PROPERTY(Phase phase MEMBER m_phase NOTIFY phaseChanged)
    /// The stage that the player has cracked.
    Q_PROPERTY(int crackedStage MEMBER m_crackedStage NOTIFY phaseChanged)
    /// How full the stage is, in percent. For the tiles, which follow every round.
    Q_PROPERTY(double featureTeaserProgress MEMBER m_teaserProgress NOTIFY updated)
    Q_PROPERTY(int featureTeaserStage MEMBER m_teaserStage NOTIFY updated)
    Q_PROPERTY(int boosterSpins READ boosterSpins NOTIFY updated)
    /// Spins of a booster that the player owns and hasn't switched on.
    Q_PROPERTY(int waitingSpins READ waitingSpins NOTIFY updated)
    Q_PROPERTY(Loading *loading MEMBER m_loading CONSTANT)
    Q_PROPERTY(Action *paying MEMBER m_paying CONSTANT)
    Q_PROPERTY(Action *collecting MEMBER m_collecting CONSTANT)

public:
    /// What its room shows.
    enum class Phase { Choosing, Cracking, Reward, Stamp, Done };
    Q_ENUM(Phase)

    explicit PiggyBank(App &app);

    void openMainScene(const QStringList &parameters = {}) override;
    /// In the room of the current theme.
    void openMainLayer(const QVariantMap &parameters = {});

    /// Its room asks for the pig when it opens, and again when it has closed.
    Q_INVOKABLE void beginVisit();
    Q_INVOKABLE void endVisit();
    /// Free, with a hammer, or for the price of that stage.
    Q_INVOKABLE void crack(int stage) { m_paying->run(&PiggyBank::payFor, this, stage); }
    Q_INVOKABLE void showReward();
    Q_INVOKABLE void collect() { m_collecting->run(&PiggyBank::collectBoughtReward, this); }
    Q_INVOKABLE void playNow();
    /// Switches on a booster that the player owns, or leads to those on sale.
    Q_INVOKABLE void useBooster();
    /// The theme of the room at this address, such as "halloween".
    Q_INVOKABLE QString themeAt(const QString &address) const;

Q_SIGNALS:
    void phaseChanged();

protected:
    QCoro::Task<bool> initialize() override;
    QList<Teaser> teasers() const override;
    bool hasUserNotification() const override;

private:
    QCoro::Task<bool> requestInitData();
    QCoro::Task<bool> loadVisit();
    QCoro::Task<Outcome> payFor(int stage);
    QCoro::Task<Outcome> collectBoughtReward();
    void showIfBroken();
    QCoro::Task<> followPayment();
    void openIfBroken(Occasion occasion);
    void leadToRoom(Occasion occasion);
    void setPhase(Phase phase);
    int boosterSpins() const;
    int waitingSpins() const;
    void followSale();
    void endSale();
    void showSaleOnce();

    PiggyData m_pig;
    Phase m_phase = Phase::Choosing;
    int m_crackedStage = 0;
    int m_collected = 0; // pigs, in this run
    double m_teaserProgress = 0;
    int m_teaserStage = 0;
    qint64 m_endedSale = 0; // the backend may still name this one for a while
    bool m_hasShownSale = false;
    Loading *const m_loading = newLoading();
    Action *const m_paying = newAction();
    Action *const m_collecting = newAction();
};
