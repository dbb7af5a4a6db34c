#include "checkout.h"

#include "foundation/log.h"
#include "framework/payment/paymentmanager.h"
#include "framework/rewards/rewards.h"
#include "framework/scenes/scene.h"

using namespace Qt::StringLiterals;

void Checkout::buy()
{
    const bool isSubscription = !m_subscriptionId.isEmpty();
    const auto product = isSubscription ? m_subscriptionId : shownProduct();
    if (product.isEmpty()) {
        Log::error(u"BuyButton - ActualClick() productIdentifier not set!"_s, "payment");
        return;
    }
    if (std::exchange(m_busy, true))
        return;
    Q_EMIT busyChanged();
    start(run(App::of(qmlEngine(this)), this,
              {.productId = product,
               .itemSlug = m_itemSlug,
               .cartId = m_cartId,
               .showSummary = m_showSummary,
               .isSubscription = isSubscription,
               .hasSellerLeft = [scene = QPointer(Scene::of(
                                     qobject_cast<QQuickItem *>(parent())))] { return !scene || scene->isClosing(); }}),
          "payment");
}

QCoro::Task<> Checkout::run(App &app, QPointer<Checkout> self, PurchaseRequest request)
{
    const auto purchase = co_await app.get<PaymentManager>().purchase(request);
    if (!self)
        co_return;
    self->m_busy = false;
    Q_EMIT self->busyChanged();
    if (purchase.isBought())
        self->tellBought(app, purchase);
    // An earlier one of the same price that still waits names nothing.
    const bool isOwn = purchase.itemSlug == request.itemSlug && purchase.cartId == request.cartId;
    if (self && purchase.outcome == PurchaseOutcome::Pending && isOwn && !purchase.transactionId.isEmpty())
        connect(&app.get<PaymentManager>(), &PaymentManager::succeeded, self.data(),
                [checkout = self.data(), &app, paid = purchase.transactionId](const Purchase &late) {
                    if (late.transactionId == paid)
                        checkout->tellBought(app, late);
                });
    if (self)
        Q_EMIT self->finished(purchase.outcome);
}

void Checkout::tellBought(App &app, const Purchase &purchase)
{
    auto goods = purchase.goods; // a subscription is listed among them, but has no picture to show
    goods.removeIf([](const SerializedReward &good) { return good.type.endsWith(u"Subscription"_s); });
    Q_EMIT bought(app.get<RewardHelper>().toRewards(goods));
}
