#include "production.h"

#include "foundation/numbers.h"

int Production::trophiesCollectable() const
{
    if (!runs() || elapsed <= 0)
        return 0;
    const float made = std::floor(float(elapsed) * rate);
    return made >= float(capacity) ? qMax(0, capacity) : Numbers::whole(made);
}

double Production::progressToNextTrophy() const
{
    if (!runs() || elapsed <= 0)
        return 0;
    const float period = 1 / rate;
    const double made = std::floor(float(elapsed) * rate);
    return qBound(0., float(std::floor(elapsed)) / period - made, 1.);
}

double Production::nextTrophyReadyIn() const
{
    if (!runs())
        return 0;
    const float period = 1 / rate;
    const double since = qMax(0., elapsed);
    return qMax(0., std::trunc(period * std::ceil(since / period)) - since);
}
