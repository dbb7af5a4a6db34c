#include "spinbotapi.h"

#include "app/player/format.h"
#include "foundation/numbers.h"

#include <cmath>

QString SpinBotStats::wonText() const
{
    return Format::toChipString(won);
}

SpinBotStatus SpinBotStatus::after(const SpinBotNews &news) const
{
    auto next = *this;
    next.status = news.status;
    next.chipsWon = news.won;
    next.spins = news.spins;
    next.spinsRemaining = news.spinsRemaining.value_or(spinsRemaining);
    return next;
}

QString SpinBotStatus::betText() const
{
    return Format::toChipString(isActive() ? bet : 0);
}

QString SpinBotStatus::wonText() const
{
    return Format::toChipString(isActive() ? chipsWon : 0);
}

QList<qint64> SpinBotRules::walletStopLevels(qint64 balance)
{
    QList<qint64> levels;
    for (int i = 1; i <= 19; ++i)
        levels += Numbers::whole<qint64>(std::nearbyint(i * 0.05 * double(balance))); // halves go to the even neighbour
    return levels;
}
