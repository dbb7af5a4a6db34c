#include "purchasenotices.h"

#include "framework/payment/paymentmanager.h"
#include "framework/scenes/notifications.h"
#include "framework/scenes/shopscenes.h"
#include "framework/start/presenter.h"
#include "ui/audio/sounds.h"

using namespace Qt::StringLiterals;
using namespace std::chrono_literals;

static const QString fetchingKey = u"purchase.fetching"_s;
static const QString pendingIcon = u"purchase/hourglass"_s;

PurchaseNotices::PurchaseNotices(App &app) : m_app(app)
{
    auto &payment = app.get<PaymentManager>();
    m_patience.setSingleShot(true);
    m_patience.setInterval(250ms);
    connect(&m_patience, &QTimer::timeout, this, [this] { show(fetchingKey, u"purchase/receipt"_s, 1min); });
    connect(&payment, &PaymentManager::fetchingGoodsChanged, this,
            [this, &payment] { followFetching(payment.isFetchingGoods()); });
    connect(&payment, &PaymentManager::succeeded, this, [this](const Purchase &purchase) {
        m_app.get<Sounds>().playOneShot(u"sounds/sfx/till"_s);
        if (!purchase.answer) // what it brought was in an answer that was lost
            show(u"purchase.arrived"_s, u"purchase/receipt"_s, 6s);
        else if (auto &line = m_app.get<Notifications>(); line.data().value(u"icon"_s) == pendingIcon)
            line.close(); // it has come
    });
    connect(&payment, &PaymentManager::failed, this, &PurchaseNotices::tellOfFailure);
}

void PurchaseNotices::followFetching(bool isFetching)
{
    if (isFetching) {
        m_patience.start();
        return;
    }
    m_patience.stop();
    if (auto &notifications = m_app.get<Notifications>(); notifications.data().value(u"textKey"_s) == fetchingKey)
        notifications.close();
}

void PurchaseNotices::tellOfFailure(const Purchase &purchase)
{
    const auto notCharged = [this](const QString &key) { show(key, u"purchase/card"_s, 6s); };
    const auto pending = [this](const QString &key) { show(key, pendingIcon, 8s); };
    if (purchase.outcome == PurchaseOutcome::Recovered) {
        if (!m_app.get<ShopScenes>().isPurchaseResultOpen()) // it says so itself
            notCharged(u"purchase.recovered"_s);
        return;
    }
    switch (purchase.obstacle) {
    case Purchase::Obstacle::None:
        // an earlier purchase of the same price: until it ends the store sells no other
        if (purchase.outcome == PurchaseOutcome::Pending)
            pending(u"purchase.earlier_waits"_s);
        return;
    case Purchase::Obstacle::OtherPurchase:
        return pending(u"purchase.busy"_s);
    case Purchase::Obstacle::StoreUnreachable:
        return notCharged(u"purchase.store_unreachable"_s);
    case Purchase::Obstacle::NotSold:
    case Purchase::Obstacle::NotOpened:
        return notCharged(u"purchase.not_available"_s);
    case Purchase::Obstacle::Declined:
        return notCharged(u"purchase.declined"_s);
    case Purchase::Obstacle::NotPaidYet:
        return pending(u"purchase.not_paid_yet"_s);
    case Purchase::Obstacle::NotClosed:
        return pending(u"purchase.kept"_s);
    case Purchase::Obstacle::Refusal:
    case Purchase::Obstacle::Unclear:
        const bool isClear = purchase.obstacle == Purchase::Obstacle::Refusal;
        return start(
            m_app.get<Presenter>().show({.textKeys = {isClear ? u"purchase.refused"_s : u"purchase.unclear"_s},
                                         .code = u"%1 · %2"_s.arg(purchase.errorCode).arg(purchase.transactionId)}),
            "payment");
    }
}

void PurchaseNotices::show(const QString &textKey, const QString &icon, std::chrono::milliseconds time)
{
    m_app.get<Notifications>().showInstead(
        {.view = u"common/purchase"_s, .data = {{u"textKey"_s, textKey}, {u"icon"_s, icon}}, .time = time});
}
