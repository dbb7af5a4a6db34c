#pragma once

#include "app/app.h"
#include "framework/games/playsession.h"

/// A bet that the player can choose.
struct BetOption {
    Q_GADGET
    QML_VALUE_TYPE(betOption)
    Q_PROPERTY(QString text MEMBER text)
    /// As text: a number of QML's is too small for every bet.
    Q_PROPERTY(QString bet MEMBER bet)
    Q_PROPERTY(bool jackpot MEMBER jackpot)
    Q_PROPERTY(int lockedUntil MEMBER lockedUntil)
    Q_PROPERTY(bool standard MEMBER standard)
public:
    QString text;
    QString bet;
    bool jackpot = false; // high enough to win one
    int lockedUntil = 0; // the level that opens it, if the player hasn't reached that
    qint64 jackpotFrom = 0; // the least bet that can win one
    bool standard = false; // the usual one: the second that the backend suggests
    bool operator==(const BetOption &) const = default;
};

/// What the backend suggests. Where jackpots count, the bets that can win one of them are told apart.
QList<BetOption> betOptions(const QList<qint64> &bets, const QList<Jackpot> &jackpots, int playerLevel);

/// Bets rise with the level: one that isn't offered any more gives way to the next lower, and so does one that the
/// player can't pay. Who played for the jackpot isn't offered a bet that can't win it, as long as he can pay another.
/// -1 when all are locked.
int firstOption(const QList<BetOption> &options, qint64 lastBet, qint64 chips);

/// The same for QML.
class BetOptions : public QObject
{
    Q_OBJECT
    QML_ELEMENT
    QML_SINGLETON

public:
    explicit BetOptions(App &app) : m_app(app) { }
    static BetOptions *create(QQmlEngine *engine, QJSEngine *) { return new BetOptions(App::of(engine)); }

    Q_INVOKABLE QList<BetOption> of(const QVariant &session, bool withJackpot) const;
    Q_INVOKABLE QString gameTitle(const QString &game) const;
    /// The least bet that can win one of the session's jackpots, ready to be read. Empty where any can.
    Q_INVOKABLE QString jackpotBet(const QVariant &session) const;
    /// Nobody can win any of them just now.
    Q_INVOKABLE bool isResting(const QVariant &session) const;
    /// The place of the one that is chosen at first: the player's own bet in this game, or else the usual one.
    Q_INVOKABLE int first(const QList<BetOption> &options, const QString &game) const;
    Q_INVOKABLE void remember(const QString &game, const QString &bet);

private:
    App &m_app;
};
