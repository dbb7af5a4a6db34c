#include "storeprice.h"

#include "services/paymentmanager.h"

using namespace std::chrono_literals;

static constexpr auto untilTheNextTry = 2s;

void StorePrice::componentComplete()
{
    m_app = &App::of(qmlEngine(this));
    if (m_tier > 0)
        start(ask(*m_app, this, m_tier), "payment");
}

void StorePrice::setTier(int tier)
{
    if (std::exchange(m_tier, tier) == tier)
        return;
    m_text.clear();
    Q_EMIT tierChanged();
    Q_EMIT textChanged();
    if (m_app && tier > 0)
        start(ask(*m_app, this, tier), "payment");
}

QCoro::Task<> StorePrice::ask(App &app, QPointer<StorePrice> self, int tier)
{
    auto price = co_await app.scope().wait(app.get<PaymentManager>().price(tier));
    while (price.isEmpty() && self && self->m_tier == tier) {
        co_await app.scope().delay(untilTheNextTry);
        price = co_await app.scope().wait(app.get<PaymentManager>().price(tier));
    }
    if (!self || self->m_tier != tier)
        co_return;
    self->m_text = price;
    Q_EMIT self->textChanged();
}
