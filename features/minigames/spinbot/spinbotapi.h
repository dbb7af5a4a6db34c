#pragma once

#include <QObject>
#include <QtQml/qqmlregistration.h>

#include <optional>

/// What the backend tells of the spin bot.

struct SpinBotConfig {
    Q_GADGET
    Q_PROPERTY(QList<qint64> bets MEMBER bets)
    Q_PROPERTY(qint64 defaultBet MEMBER defaultBet)
    Q_PROPERTY(QList<qint64> spins MEMBER spins)
    Q_PROPERTY(qint64 defaultSpin MEMBER defaultSpin)
public:
    QList<qint64> bets;
    qint64 defaultBet = 0;
    QList<qint64> spins;
    qint64 defaultSpin = 0;
    bool operator==(const SpinBotConfig &) const = default;
};

/// How many wins of each size a run has had.
struct SpinBotWins {
    Q_GADGET
    QML_VALUE_TYPE(spinBotWins)
    Q_PROPERTY(qint64 legendary MEMBER legendary)
    Q_PROPERTY(qint64 mega MEMBER mega)
    Q_PROPERTY(qint64 big MEMBER big)
    Q_PROPERTY(qint64 normal MEMBER normal)
public:
    qint64 legendary = 0;
    qint64 mega = 0;
    qint64 big = 0;
    qint64 normal = 0;
    bool operator==(const SpinBotWins &) const = default;
};

struct SpinBotStats {
    Q_GADGET
    QML_VALUE_TYPE(spinBotStats)
    Q_PROPERTY(qint64 won MEMBER won)
    Q_PROPERTY(int spins MEMBER spins)
    Q_PROPERTY(SpinBotWins wins MEMBER wins)
    Q_PROPERTY(QString wonText READ wonText)
public:
    qint64 won = 0;
    int spins = 0;
    SpinBotWins wins;
    bool operator==(const SpinBotStats &) const = default;

    QString wonText() const;
};

/// What is pushed while the bot plays.
struct SpinBotNews {
    Q_GADGET
    Q_PROPERTY(qint64 won MEMBER won)
    Q_PROPERTY(int spins MEMBER spins)
    Q_PROPERTY(QString status MEMBER status)
    Q_PROPERTY(std::optional<int> spinsRemaining MEMBER spinsRemaining)
public:
    qint64 won = 0;
    int spins = 0;
    QString status;
    std::optional<int> spinsRemaining;
};

/// A run of the bot.
struct SpinBotStatus {
    Q_GADGET
    QML_VALUE_TYPE(spinBotStatus)
    Q_PROPERTY(QString status MEMBER status)
    Q_PROPERTY(qint64 bet MEMBER bet)
    Q_PROPERTY(qint64 chipsWon MEMBER chipsWon)
    Q_PROPERTY(int spins MEMBER spins)
    Q_PROPERTY(int spinsRemaining MEMBER spinsRemaining)
    Q_PROPERTY(bool active READ isActive)
    Q_PROPERTY(QString betText READ betText)
    Q_PROPERTY(QString wonText READ wonText)
    Q_PROPERTY(double share READ share)
public:
    QString status; // empty: nobody knows yet
    qint64 bet = 0;
    qint64 chipsWon = 0;
    int spins = 0;
    int spinsRemaining = 0;
    bool operator==(const SpinBotStatus &) const = default;

    bool isActive() const { return status == u"active"; }
    SpinBotStatus after(const SpinBotNews &news) const;
    QString betText() const;
    QString wonText() const;
    double share() const { return spins > 0 ? double(spins) / double(spins + spinsRemaining) : 0; }
};

struct SpinBotState {
    Q_GADGET
    Q_PROPERTY(SpinBotStatus slot MEMBER slot)
    Q_PROPERTY(SpinBotStats stats MEMBER stats)
public:
    SpinBotStatus slot; // its defaults when there is no run
    SpinBotStats stats;
};

namespace SpinBotRules {
/// From 5 to 95 percent of the balance: the run stops when it has fallen so far.
QList<qint64> walletStopLevels(qint64 balance);
} // namespace SpinBotRules
