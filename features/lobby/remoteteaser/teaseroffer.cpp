#include "teaseroffer.h"

#include "framework/payment/paymentmanager.h"
#include "framework/scenes/notifications.h"
#include "remoteteasers.h"

using namespace Qt::StringLiterals;
using namespace std::chrono_literals;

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
    const auto known = App::of(qmlEngine(this)).get<RemoteTeasers>().offers.value(m_slug);
    if (known.freshUntil.hasExpired())
        lookUp();
    else
        take(known.offer);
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
    auto &app = App::of(qmlEngine(self));
    const auto slug = self->m_slug;
    const auto offer = co_await offerBySlug(app, slug);
    if (offer)
        app.get<RemoteTeasers>().offers.insert(slug, {*offer, QDeadlineTimer(1min)});
    else
        app.get<RemoteTeasers>().offers.remove(slug);
    if (self)
        self->take(offer);
}

void TeaserOffer::take(const std::optional<NativeOfferResponse> &offer)
{
    const auto point = offer ? offer->firstPoint() : PricePointData();
    m_tier = point.priceMobile;
    m_itemSlug = point.uniqueOfferId;
    m_cartId = point.shoppingCartId;
    m_open = point.priceMobile > 0;
    m_asking = false;
    if (std::exchange(m_wanted, false) && !m_open)
        App::of(qmlEngine(this)).get<Notifications>().showFailure(u"offers.not_available"_s);
    Q_EMIT changed();
}
