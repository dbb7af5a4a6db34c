#pragma once

#include <QList>

/// What can be staked in the risk game, and what it can bring.
namespace RiskBet {

constexpr qint64 minWalletSize = 100'000;

/// Five stakes, from a tenth of the wallet to half of it.
QList<qint64> steps(qint64 wallet);
/// The stake as a share of the wallet, in whole percents.
int percentage(qint64 bet, qint64 wallet);
/// The most that it can win, rounded to what reads well.
qint64 maxWin(qint64 bet, qint64 wallet);

} // namespace RiskBet
