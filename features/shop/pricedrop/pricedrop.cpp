#include "pricedrop.h"

#include "foundation/delayed.h"

#include <cmath>

using namespace Qt::StringLiterals;
using namespace std::chrono_literals;

static const auto priceDropEnd = u"end"_s;

PriceDrop::PriceDrop(App &app) : BaseEvent(app, u"price-drop"_s) { }

QString PriceDrop::discountPercentage() const
{
    return discountActive() ? u"-%1%"_s.arg(m_percentage) : QString();
}

int PriceDrop::percentageOf(double factor)
{
    constexpr double floatError = 1e-4; // the backend's 0.8 may arrive as 0.800000012
    return factor > 0 && factor < 1 ? int(std::floor(100 * (1 - factor) + floatError)) : 0;
}

bool PriceDrop::isEvent(const EventConfigResponseData &config) const
{
    return config.eventType == u"price-reduction-sale";
}

QCoro::Task<bool> PriceDrop::activate()
{
    followClock();
    co_return true;
}

void PriceDrop::deactivate()
{
    clearDelayedActionWithId(this, priceDropEnd);
    m_percentage = 0;
    setDirty();
}

/// The heartbeat tells of the end up to a minute late.
void PriceDrop::followClock()
{
    const std::chrono::milliseconds left(now().msecsTo(endTime()));
    m_percentage = left > 0ms ? percentageOf(config().multiplier) : 0;
    setDirty();
    if (left > 0ms)
        delayActionWithId(this, priceDropEnd, [this] { followClock(); }, std::min<std::chrono::milliseconds>(left, 1h));
}
