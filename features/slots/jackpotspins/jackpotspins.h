#pragma once

#include "framework/features/action.h"
#include "records/jackpot.h"

/// What wins a jackpot that usual spins don't: some that the player buys, with jokers or in the store.
struct SpinsOffer {
    Q_GADGET
    QML_VALUE_TYPE(spinsOffer)
    Q_PROPERTY(QString game MEMBER game)
    /// False when any spin will do, and while the player has bought ones.
    Q_PROPERTY(bool open MEMBER open)
    /// Left of those that he has bought.
    Q_PROPERTY(int remaining MEMBER remaining)
    /// Such as "7/10"; empty when none is left.
    Q_PROPERTY(QString left READ left)
    /// In one package.
    Q_PROPERTY(int spins MEMBER spins)
    /// Else the store sells them.
    Q_PROPERTY(bool forJokers MEMBER forJokers)
    Q_PROPERTY(int jokers MEMBER jokers)
    /// Of the store.
    Q_PROPERTY(int tier MEMBER tier)
public:
    QString game;
    bool open = false;
    int remaining = 0;
    int total = 0; // that the remaining ones are counted against
    int spins = 0;
    bool forJokers = false;
    int jokers = 0;
    int tier = 0;
    QString itemSlug;
    bool operator==(const SpinsOffer &) const = default;

    QString left() const;
};

SpinsOffer spinsOffer(const QString &game, const Jackpot &jackpot);

/// Sells spins for joker and jumbo jackpots, and follows how many are left.
class JackpotSpins : public QObject
{
    Q_OBJECT
    APP_SINGLETON(JackpotSpins)
    Q_PROPERTY(Action *buying MEMBER m_buying CONSTANT)

public:
    explicit JackpotSpins(App &app);

    /// For the first jackpot of a game.
    Q_INVOKABLE SpinsOffer offer(const QString &game) const;
    /// Asks the player beside a game whether he wants more.
    Q_INVOKABLE void showOffer(const QString &game) const;
    Q_INVOKABLE void buy(const QString &game) { m_buying->run(&JackpotSpins::buySpins, this, game); }

private:
    /// For jokers, and nobody knows yet whether they are paid.
    struct Unheard {
        QString game;
        int jokers; // that would be left: another balance proves nothing, for they also pay for other things
        int told;
    };

    void noticeEnd(const QString &game, int before) const;
    QCoro::Task<Outcome> buySpins(QString game);
    QCoro::Task<Outcome> buyForJokers(SpinsOffer offer);
    QCoro::Task<bool> lookForSpins();
    QCoro::Task<Outcome> buyInStore(SpinsOffer offer);

    App &m_app;
    Action *const m_buying;
    int m_told = 0; // how often the backend has
    std::optional<Unheard> m_unheard;
    QString m_found; // the game whose spins turned out to be paid
};
