#pragma once

#include "app/app.h"
#include "records/jackpot.h"

/// What wins a jackpot that usual spins don't: some that the player buys, with jokers or in the store.
struct SpinsOffer {
    Q_GADGET
    QML_VALUE_TYPE(spinsOffer)
    /// False when any spin will do, and while the player has bought ones.
    Q_PROPERTY(bool open MEMBER open)
    Q_PROPERTY(int spins MEMBER spins)
    /// Their price; 0 when the store sells them.
    Q_PROPERTY(int jokers MEMBER jokers)
    /// Of the store.
    Q_PROPERTY(int tier MEMBER tier)
public:
    bool open = false;
    int spins = 0;
    int jokers = 0;
    int tier = 0;
    QString itemSlug;
    bool operator==(const SpinsOffer &) const = default;
};

SpinsOffer spinsOffer(const Jackpot &jackpot);

/// Sells spins for joker and jumbo jackpots, and follows how many are left.
class JackpotSpins : public QObject
{
    Q_OBJECT
    APP_SINGLETON(JackpotSpins)
    Q_PROPERTY(bool buying READ isBuying NOTIFY buyingChanged)

public:
    explicit JackpotSpins(App &app);

    /// For the first jackpot of a game.
    Q_INVOKABLE SpinsOffer offer(const QString &game) const;
    Q_INVOKABLE void buy(const QString &game);
    bool isBuying() const { return m_buying; }

Q_SIGNALS:
    void buyingChanged();

private:
    QCoro::Task<> buySpins(QString game, SpinsOffer offer);
    void setBuying(bool buying);

    App &m_app;
    bool m_buying = false;
};
