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
    /// How much of a reward there is, in full words or in the shortest form. What is one of a kind has a name of its
    /// own there.
    Q_INVOKABLE QString amountOf(const QVariant &reward, bool full = false) const;
    Q_INVOKABLE bool isCounted(const QVariant &reward) const;
    /// What it is: spins are for one game.
    Q_INVOKABLE QString nameOf(const QVariant &reward) const;

private:
    App &m_app;
};
