#include "riskbet.h"

#include "foundation/numbers.h"

#include <cmath>

// Everything is rounded to the nearest whole number, halves to the even one, as nearbyint() does by default.

QList<qint64> RiskBet::steps(qint64 wallet)
{
    QList<qint64> steps;
    // The backend knows the shares in single precision, so large stakes are a chip or so above the exact share.
    for (const float share : {.1F, .2F, .3F, .4F, .5F})
        steps += Numbers::whole<qint64>(std::nearbyint(double(wallet) * double(share)));
    return steps;
}

int RiskBet::percentage(qint64 bet, qint64 wallet)
{
    return wallet > 0 ? Numbers::whole(std::nearbyint(float(double(bet) / double(wallet)) * 100.F)) : 0;
}

qint64 RiskBet::maxWin(qint64 bet, qint64 wallet)
{
    const double exact = double(bet) * percentage(bet, wallet);
    double power = 1;
    while (power <= exact)
        power *= 10;
    const double unit = std::nearbyint(power * .025);
    return Numbers::whole<qint64>(unit < 1 ? exact : unit * std::nearbyint(exact / unit));
}
