#include "teaseroffer.h"

#include "features/shop/offerdata/offerdata.h"
#include "framework/payment/paymentmanager.h"
#include "framework/scenes/notifications.h"

using namespace Qt::StringLiterals;

void TeaserOffer::componentComplete()
{
    // Succeeded is also a purchase of an earlier run, which doesn't name its cart.
    auto &payment = App::of(qmlEngine(this)).get<PaymentManager>();
    connect(&payment, &PaymentManager::succeeded, this, &TeaserOffer::lookUp);
    connect(&payment, &PaymentManager::failed, this, [this](const Purchase &purchase) {
        if (purchase.obstacle == Purchase::Obstacle::NotOpened && purchase.cartId == m_cartId)
            lookUp(); // the cart may be out of date
    });
    connect(this, &TeaserOffer::slugChanged, this, &TeaserOffer::lookUp);
    lookUp();
}

void TeaserOffer::lookUp()
{
    const Unasked unasked;
    fetchAnew();
}

void TeaserOffer::ask()
{
    m_wanted = true;
    fetchAnew();
}

void TeaserOffer::fetchAnew()
{
    if (!m_slug.isEmpty() && !m_asking)
        start(fetch(this), "payment");
}

QCoro::Task<> TeaserOffer::fetch(QPointer<TeaserOffer> self)
{
    self->m_asking = true;
    self->m_open = false;
    Q_EMIT self->changed();
    const auto offer = co_await offerBySlug(App::of(qmlEngine(self)), self->m_slug);
    if (!self)
        co_return;
    const auto point = offer ? offer->firstPoint() : PricePointData();
    self->m_tier = point.priceMobile;
    self->m_itemSlug = point.uniqueOfferId;
    self->m_cartId = point.shoppingCartId;
    self->m_open = point.priceMobile > 0;
    self->m_asking = false;
    if (std::exchange(self->m_wanted, false) && !self->m_open)
        App::of(qmlEngine(self)).get<Notifications>().showFailure(u"offers.not_available"_s);
    Q_EMIT self->changed();
}
