#include "storeprice.h"

#include "foundation/log.h"
#include "framework/payment/paymentmanager.h"

#include <QQmlContext>

using namespace Qt::StringLiterals;
using namespace std::chrono_literals;

static constexpr auto productLoadRetryDelay = 2s;
static constexpr int productLoadRetries = 3;

/// The file of the screen that it stands in, whatever controls lie around it.
static QString screenOf(const QObject *price)
{
    const auto *context = qmlContext(price);
    while (context->parentContext() && !context->parentContext()->baseUrl().isEmpty())
        context = context->parentContext();
    return context->baseUrl().path();
}

void StorePrice::componentComplete()
{
    m_catalogue = &App::of(qmlEngine(this)).get<PaymentManager>().catalogue();
    connect(m_catalogue, &StoreCatalogue::productsLoaded, this, &StorePrice::takePrice);
    connect(this, &StorePrice::tierChanged, this, &StorePrice::follow);
    connect(this, &StorePrice::productIdChanged, this, &StorePrice::follow);
    follow();
}

void StorePrice::follow()
{
    const auto id
        = m_productId.isEmpty() && m_tier > 0 ? m_catalogue->names().productIdentifier({m_tier}) : m_productId;
    if (std::exchange(m_shown, id) == id)
        return;
    ++m_round;
    m_text.clear();
    m_waiting = !id.isEmpty();
    if (takePrice())
        return;
    Q_EMIT priceChanged();
    if (m_waiting)
        start(ask(App::of(qmlEngine(this)).scope(), this, m_round), "payment");
}

bool StorePrice::takePrice()
{
    const auto product = m_catalogue->product(m_shown);
    if (product && product->priceText != m_text) {
        m_text = product->priceText;
        m_waiting = false;
        Q_EMIT priceChanged();
    }
    return !m_text.isEmpty();
}

QCoro::Task<> StorePrice::ask(Scope &scope, QPointer<StorePrice> self, int round)
{
    const auto isWanted = [&] { return self && self->m_round == round && !self->takePrice(); };
    for (int retries = 0; isWanted(); ++retries) {
        co_await self->m_catalogue->loadProducts(QStringList{self->m_shown});
        if (!isWanted())
            co_return;
        if (retries == productLoadRetries) {
            Log::breadcrumb(u"Buybutton button maximum retry count"_s,
                            Json::object({{"priceTier", self->m_tier},
                                          {"productIdentifier", self->m_shown},
                                          {"scenePath", screenOf(self)}}));
            Log::error(u"Buybutton maximum retry count reached"_s, "payment");
            self->m_waiting = false;
            Q_EMIT self->priceChanged();
            co_return;
        }
        co_await scope.delay(productLoadRetryDelay);
    }
}
