#include "paymentmanager.h"

#include "app/player/userdata.h"
#include "app/push/casinosocket.h"
#include "app/session/session.h"
#include "foundation/log.h"
#include "foundation/preferences.h"
#include "framework/features/settle.h"
#include "framework/games/clusters.h"
#include "framework/scenes/shopscenes.h"
#include "framework/start/startup.h"
#include "services/frameworkmanager.h"

using namespace Qt::StringLiterals;
using namespace std::chrono_literals;

static constexpr char paymentTag[] = "payment";
static const auto sentReceipts = u"receipts-sent"_s;

/// Where the last player is remembered who went to the till for a product.
static QString buyerOf(const QString &productId)
{
    return u"buyer of "_s + productId;
}

/// Without the texts that are empty.
static QList<Json::Member> filled(QList<Json::Member> members)
{
    members.removeIf([](const Json::Member &member) { return member.second.isEmpty(); });
    return members;
}

static Purchase endOf(const PurchaseRequest &request, Purchase::Outcome outcome, Purchase::Obstacle obstacle = {})
{
    return {.outcome = outcome,
            .obstacle = obstacle,
            .productId = request.productId,
            .itemSlug = request.itemSlug,
            .cartId = request.cartId};
}

PaymentManager::PaymentManager(App &app)
    : m_app(app), m_store(app.get<IStore>()), m_kpi(app.get<KpiManager>()),
      m_storeKind(PurchaseApi::storeNamed(app.get<FrameworkManager>().storeName())), m_catalogue(app)
{
    // Queued: a store may report while it is being connected, before the run is put together.
    connect(&m_store, &IStore::purchased, this, &PaymentManager::onPurchased, Qt::QueuedConnection);
    connect(&m_store, &IStore::purchaseFailed, this, &PaymentManager::onPurchaseFailed);
    connect(&m_store, &IStore::disconnected, this, [this] {
        if (m_attempt && m_attempt->isAtStore) // nobody knows whether it was paid
            giveUp(PurchaseOutcome::Pending, Purchase::Obstacle::NotPaidYet);
    });
    app.get<ScenesManager>().holdBack(u"bought goods are on their way"_s, [this] { return isFetchingGoods(); });
    start([](StoreCatalogue &catalogue) -> QCoro::Task<> { co_await catalogue.reach(); }(m_catalogue), paymentTag);
}

QCoro::Task<Purchase> PaymentManager::purchase(PurchaseRequest request)
{
    if (request.productId.isEmpty())
        request.productId = m_catalogue.names().productIdentifier({request.tier, request.isOffer});
    Log::breadcrumb(u"Purchase Product:"_s,
                    Json::object(filled({{"storeProductId", request.productId},
                                         {"shopItemSlug", request.itemSlug},
                                         {"shoppingCartId", request.cartId},
                                         {"isSubscription", request.isSubscription}})));
    if (m_attempt) {
        const auto second = endOf(request, PurchaseOutcome::Cancelled, Purchase::Obstacle::OtherPurchase);
        Q_EMIT failed(second);
        co_return second;
    }
    const Later<Purchase> end(m_app.scope());
    m_attempt = Attempt{request, end};
    start(open(*m_attempt), paymentTag);
    co_return co_await end;
}

QCoro::Task<> PaymentManager::open(Attempt attempt)
{
    using enum Purchase::Obstacle;
    const auto &request = attempt.request;
    if (!co_await m_catalogue.reach()) {
        const auto text = u"Payment Controller is not initialized yet (Purchase)"_s;
        std::exchange(m_hasLoggedNoStore, true) ? Log::breadcrumb(text) : Log::error(text, paymentTag);
        co_return giveUp(PurchaseOutcome::Failed, StoreUnreachable);
    }
    if (request.productId.isEmpty()) {
        Log::error(u"Blocked Purchase with empty storeProductId"_s, paymentTag);
        co_return giveUp(PurchaseOutcome::Failed, NotSold);
    }
    const auto error = co_await m_catalogue.refresh({request.productId, request.isSubscription});
    const auto product = m_catalogue.product(request.productId);
    if (error != IStore::Error::None || !product) {
        const bool isAway = error == IStore::Error::Unavailable;
        Log::error(u"Product '%1' could not be fetched:%2"_s.arg(request.productId,
                                                                 isAway ? u"Unavailable"_s : u"UnknownProduct"_s),
                   paymentTag);
        co_return giveUp(PurchaseOutcome::Failed, isAway ? StoreUnreachable : NotSold);
    }
    const bool hasReceipt = !product->receipt.isEmpty();
    Log::breadcrumb(u"Purchase product fetched. Has Receipt: '%1' Id '%2' "_s.arg(hasReceipt ? u"True"_s : u"False"_s,
                                                                                  product->transactionId));
    if (hasReceipt && !product->transactionId.isEmpty()) {
        Log::breadcrumb(
            u"Product already purchased, consuming this and not purchasing new '%1'"_s.arg(product->transactionId));
        m_attempt.reset();
        m_inPlace += product->transactionId;
        auto earlier = co_await finishEarlier(*product);
        if (earlier.isBought()) // paid in an earlier attempt, and finished only now
            earlier.outcome = PurchaseOutcome::Recovered;
        earlier.itemSlug.clear();
        earlier.cartId.clear();
        attempt.end.set(earlier);
        Q_EMIT failed(endOf(request, earlier.outcome));
        co_return;
    }

    const auto fields = PurchaseApi::openFields(m_storeKind, *product, request.itemSlug, request.cartId);
    const auto opened = co_await m_app.get<ApiManager>().send({PurchaseApi::dialectOf(m_storeKind).openPath}, fields);
    if (!opened)
        co_return giveUp(PurchaseOutcome::Failed, NotOpened);
    m_kpi.track(KpiManager::PaymentOpenRequestSent,
                {.analytics = filled({{"store_product", product->id},
                                      {"shop_item_slug", request.itemSlug},
                                      {"shopping_cart_id", request.cartId},
                                      {"isSubscription", request.isSubscription ? "True" : "False"}})});
    m_attempt->isAtStore = true;
    Preferences::set(buyerOf(product->id), m_app.get<UserData>().id());
    m_store.buy(product->id, opened.json["order"]);
}

void PaymentManager::giveUp(Purchase::Outcome outcome, Purchase::Obstacle obstacle)
{
    const auto attempt = *std::exchange(m_attempt, {});
    const auto purchase = endOf(attempt.request, outcome, obstacle);
    attempt.end.set(purchase);
    Q_EMIT failed(purchase);
}

bool PaymentManager::isAtStore(const QString &productId) const
{
    return m_attempt && m_attempt->isAtStore && m_attempt->request.productId == productId;
}

void PaymentManager::onPurchaseFailed(const StoreProduct &product, IStore::Refusal reason)
{
    const bool isCancelled = reason == IStore::Refusal::Cancelled;
    if (isCancelled)
        Log::breadcrumb(u"OnPurchaseFailed: UserCancelled"_s);
    else
        Log::error(u"Purchase failed: PaymentDeclined"_s, paymentTag);
    const auto outcome = isCancelled ? PurchaseOutcome::Cancelled : PurchaseOutcome::Failed;
    const auto obstacle = isCancelled ? Purchase::Obstacle::None : Purchase::Obstacle::Declined;
    if (isAtStore(product.id))
        giveUp(outcome, obstacle);
    else
        Q_EMIT failed(endOf({.productId = product.id}, outcome, obstacle));
}

void PaymentManager::onPurchased(const StoreProduct &product)
{
    if (m_confirmed.contains(product.transactionId))
        return;
    if (!isAtStore(product.id)) {
        finishEarlier(product);
        return;
    }
    const auto attempt = *std::exchange(m_attempt, {});
    start(close(product, attempt.request, PurchaseOutcome::Bought, attempt.end), paymentTag);
}

Later<Purchase> PaymentManager::finishEarlier(const StoreProduct &product)
{
    if (const auto closing = m_closing.constFind(product.transactionId); closing != m_closing.cend())
        return *closing;
    const Later<Purchase> end(m_app.scope());
    start(close(product, {.productId = product.id, .isSubscription = product.isSubscription},
                PurchaseOutcome::Recovered, end),
          paymentTag);
    return end;
}

QCoro::Task<> PaymentManager::close(StoreProduct product, PurchaseRequest request, Purchase::Outcome atBest,
                                    Later<Purchase> end)
{
    auto purchase = endOf(request, PurchaseOutcome::Pending, Purchase::Obstacle::NotClosed);
    purchase.transactionId = product.transactionId;
    m_closing.insert(product.transactionId, end);
    if (auto &startUp = m_app.get<StartUp>(); !startUp.isStarted())
        co_await m_app.scope().signal(&startUp, &StartUp::finished);

    const auto player = m_app.get<UserData>().id();
    purchase.isOfAnother = Preferences::get(buyerOf(product.id), player) != player;
    countReceipts(+1);
    if (PurchaseApi::isMoneyOnItsWay(product)) {
        m_kpi.track(KpiManager::PaymentPurchaseCloseStateFour);
        purchase.obstacle = Purchase::Obstacle::NotPaidYet;
    } else if (const auto proof = PurchaseApi::dialectOf(m_storeKind).proof(product); !proof) {
        Log::error(u"The receipt of '%1' can't be read"_s.arg(product.id), paymentTag);
    } else {
        const bool isAgain = rememberReceipt(product.transactionId);
        const auto reply = co_await sendReceipt(*proof);
        const auto refusal = reply ? std::nullopt : PurchaseApi::finalRefusal(reply);
        const bool mayBeBooked = refusal && (isAgain || reply.repeated);
        if (reply || (mayBeBooked && co_await isBookedAnyway(product.transactionId))) {
            purchase.outcome = atBest;
            purchase.obstacle = Purchase::Obstacle::None;
            if (reply)
                purchase.answer = reply.json;
            purchase.goods = Records::read<ClosePurchaseResponse>(purchase.answer, u"purchase"_s).goods;
        } else {
            purchase.errorCode = refusal.value_or(reply.error.code);
            reportCloseError(purchase, reply.error.message);
        }
        if (refusal && purchase.outcome != atBest) {
            purchase.outcome = PurchaseOutcome::Refused;
            purchase.obstacle = mayBeBooked ? Purchase::Obstacle::Unclear : Purchase::Obstacle::Refusal;
            confirm(product, mayBeBooked);
            m_app.get<Session>().reload(true);
            const Unasked unasked;
            start(m_app.get<Clusters>().reload(), paymentTag);
        }
    }
    m_closing.remove(product.transactionId);
    end.set(purchase);
    if (purchase.outcome == atBest)
        deliver(product, purchase, request);
    else
        Q_EMIT failed(purchase);
    countReceipts(-1);
}

void PaymentManager::countReceipts(int change)
{
    m_receiptsOut += change;
    if (!isFetchingGoods())
        m_app.get<ScenesManager>().showWhatWaits();
    Q_EMIT fetchingGoodsChanged();
}

QCoro::Task<Reply> PaymentManager::sendReceipt(PurchaseApi::Fields proof)
{
    // Goods come by push, and the push line may have died unnoticed while the store's sheet was open: so it is renewed,
    // unless another receipt still waits for its goods on it.
    auto &socket = m_app.get<CasinoSocket>();
    if (m_receiptsOut == 1 || socket.socketState() != SocketIo::State::Open)
        co_await socket.reconnectSocket(3s);
    co_return co_await m_app.get<ApiManager>().send({PurchaseApi::dialectOf(m_storeKind).closePath}, proof);
}

/// Keeps the receipt on the device until its end is known. True when it was kept already, because it has been sent
/// before.
bool PaymentManager::rememberReceipt(const QString &transactionId)
{
    auto sent = Preferences::get<QList<SentReceipt>>(sentReceipts);
    if (std::ranges::find(sent, transactionId, &SentReceipt::transactionId) != sent.end())
        return true;
    const auto &user = m_app.get<UserData>();
    const auto waiting = std::ranges::find(sent, user.id(), &SentReceipt::userId);
    // Receipts that wait at the same time start from the same count, for any of them may have raised it since.
    const int payments
        = waiting == sent.end() ? std::max(user.record().payments, m_paymentsCounted) : waiting->payments;
    sent += SentReceipt{transactionId, user.id(), payments};
    Preferences::set(sentReceipts, sent);
    return false;
}

QCoro::Task<bool> PaymentManager::isBookedAnyway(QString transactionId)
{
    if (!co_await reloadPlayer(m_app))
        co_return false;
    const auto &user = m_app.get<UserData>();
    const auto sent = Preferences::get<QList<SentReceipt>>(sentReceipts);
    const auto receipt = std::ranges::find(sent, transactionId, &SentReceipt::transactionId);
    co_return receipt != sent.end() && receipt->userId == user.id()
        && user.record().payments - receipt->payments >= std::ranges::count(sent, user.id(), &SentReceipt::userId);
}

void PaymentManager::confirm(const StoreProduct &product, bool mayBeBooked)
{
    auto sent = Preferences::get<QList<SentReceipt>>(sentReceipts);
    const auto ended = std::ranges::find(sent, product.transactionId, &SentReceipt::transactionId);
    if (ended != sent.end()) {
        const auto receipt = *ended;
        sent.erase(ended);
        if (mayBeBooked) {
            if (receipt.userId == m_app.get<UserData>().id())
                m_paymentsCounted = receipt.payments + 1;
            for (auto &other : sent)
                other.payments += other.userId == receipt.userId;
        }
        Preferences::set(sentReceipts, sent);
    }
    m_confirmed += product.transactionId;
    m_store.confirm(product.transactionId);
}

void PaymentManager::deliver(const StoreProduct &product, const Purchase &purchase, const PurchaseRequest &request)
{
    m_app.get<Session>().reload(true);
    Log::breadcrumb(u"Purchase Product Done"_s,
                    Json::object(filled({{"productIdentifier", product.id},
                                         {"goods", purchase.answer["Goods"].toText()},
                                         {"transactionId", product.transactionId},
                                         {"shopItemSlug", request.itemSlug},
                                         {"shoppingCartId", request.cartId},
                                         {"show summery layer", request.showSummary},
                                         {"wasSubscription", request.isSubscription}})));
    // The goods belong to who has bought them. When another player is signed in now, the thanks wait for the buyer,
    // without what the answer says of the other one.
    auto &shop = m_app.get<ShopScenes>();
    const bool isSummedUp = request.showSummary || (request.hasSellerLeft && request.hasSellerLeft());
    if (isSummedUp && purchase.answer && purchase.isOfAnother)
        shop.keepPurchaseResult(Preferences::get<QString>(buyerOf(product.id)),
                                Json::object({{"goods", purchase.answer["goods"]}}), {}, product.transactionId);
    else if (isSummedUp && purchase.answer)
        shop.showShopPurchaseResult(purchase.answer,
                                    m_inPlace.contains(product.transactionId) ? u"purchase.recovered"_s : QString(),
                                    product.transactionId);
    else if (purchase.answer)
        start(trustSeller(purchase), paymentTag);
    confirm(product, true);
    Log::breadcrumb(u"Purchase Pre-Success"_s);
    try {
        const Unasked here;
        Q_EMIT succeeded(purchase);
    } catch (const std::exception &error) {
        Log::error(QString::fromUtf8(error.what()), paymentTag);
    }
    Log::breadcrumb(u"Purchase Post-Success"_s);
    {
        const Unasked unasked;
        start(m_app.get<Clusters>().reload(), paymentTag);
    }

    const auto analytics = filled({{"revenue", product.price()},
                                   {"currency", product.currency},
                                   {"store_product", product.id},
                                   {"shop_item_slug", request.itemSlug},
                                   {"shopping_cart_id", request.cartId}});
    m_kpi.track(KpiManager::Payment,
                {.analytics = analytics, .payment = TrackedPayment{product.price(), product.currency, product.id}});
    m_kpi.track(KpiManager::PaymentD14, {.analytics = analytics});
    if (!purchase.goods.isEmpty())
        Log::print(u"Found %1 rewards: %2"_s.arg(purchase.goods.size()).arg(purchase.answer["Goods"].toText()),
                   paymentTag);
}

/// The seller has switched the summary off, and tells the player himself what has come. If the client ends before that,
/// the summary shows at the next start.
QCoro::Task<> PaymentManager::trustSeller(Purchase purchase)
{
    auto &shop = m_app.get<ShopScenes>();
    shop.keepPurchaseResult(m_app.get<UserData>().id(), purchase.answer, {}, purchase.transactionId);
    co_await m_app.scope().delay(5s);
    shop.forgetPurchaseResult(purchase.transactionId);
}

void PaymentManager::reportCloseError(const Purchase &purchase, const QString &message)
{
    m_kpi.track(KpiManager::PaymentBackendCloseFailed,
                {.analytics = filled({{"error_code", purchase.errorCode},
                                      {"transactionId", purchase.transactionId},
                                      {"store_product", purchase.productId}})});
    Log::error(u"PurchaseFailed (Close Call): "_s + message, paymentTag);
    Log::trace(u"Payment Close Failed"_s, u"Error Code %1 - %2"_s.arg(purchase.errorCode).arg(message));
}
