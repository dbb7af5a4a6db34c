#pragma once

#include "app/app.h"
#include "features/account/profile/levelrewardline.h"
#include "ui/motion/numberticker.h"

/// What the popups of new levels know beyond their cards.
class LevelUp : public QObject
{
    Q_OBJECT
    APP_SINGLETON(LevelUp)

public:
    explicit LevelUp(App &app);

    /// The cards of a new level, as a popup was opened with them.
    Q_INVOKABLE static QList<LevelRewardLine> lines(const QVariant &rewards);
    /// The same ones as prizes.
    Q_INVOKABLE QVariantList prizes(const QVariant &rewards) const;
    /// Counts up to the level's chips; false when it brings none.
    Q_INVOKABLE static bool countChips(NumberTicker *ticker, const QVariant &rewards);
    /// "25%" more chips thanks to the player's status; empty without one.
    Q_INVOKABLE QString loyaltyBonus() const;
    /// The party is over: the road may follow, and the player's data is asked for again.
    Q_INVOKABLE void finish();

private:
    void reach(int level, const QList<LevelUpReward> &rewards);
    void celebrate();

    App &m_app;
    int m_level = 0; // reached and not celebrated yet; 0 when there is none
    int m_first = 0; // since the last party was over
    QList<LevelUpReward> m_rewards; // of all levels since the last party
    QString m_bonus; // that these have
};
