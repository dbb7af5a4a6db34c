#pragma once

#include "app/app.h"
#include "tiergift.h"

/// What collecting has brought, as the screens of the seasons show it.
class SeasonGifts : public QObject
{
    Q_OBJECT
    APP_SINGLETON(SeasonGifts)

public:
    explicit SeasonGifts(App &app) : m_app(app) { }

    /// What comes up after a day's collect, tier by tier.
    Q_INVOKABLE QList<TierGift> giftsAfter(const QString &slug, const QVariant &response) const;
    Q_INVOKABLE QList<TierGift> giftsOfChest(const QString &slug) const;
    Q_INVOKABLE QVariantList allRewards(const QVariant &response) const;
    /// How much of a reward there is, in full words or in the shortest form.
    Q_INVOKABLE QString amountOf(const QVariant &reward, bool full = false) const;
    /// What it is: spins are for one game.
    Q_INVOKABLE QString nameOf(const QVariant &reward) const;

private:
    App &m_app;
};
