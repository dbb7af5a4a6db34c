#include "paymentsheet.h"

#include "foundation/preferences.h"

#include <QCryptographicHash>
#include <QLocale>
#include <QRegularExpression>
#include <QUuid>

using namespace Qt::StringLiterals;
using namespace std::chrono_literals;

static const auto purchasesKey = u"store-purchases"_s;
static constexpr int subscriptionTier = 499;
static constexpr qint64 missingPriceMicros = 19'990'000;

/// 299 in "offer_299_playstore" is a price of 2.99.
static StoreProduct offered(const IStore::Definition &definition)
{
    static const QRegularExpression number(u"[0-9]+"_s);
    const int tier = number.match(definition.id).captured().toInt();
    const int cents = tier > 0 ? tier : definition.isSubscription ? subscriptionTier : 0;
    return {.id = definition.id,
            .isSubscription = definition.isSubscription,
            .priceMicros = cents * 10'000LL,
            .currency = u"USD"_s,
            .priceText = QLocale(QLocale::English, QLocale::UnitedStates).toCurrencyString(cents / 100.0)};
}

/// Money that is only on its way is state 4. Each store's part of the backend finds the members that it looks for.
static QString receiptFor(const StoreProduct &product, bool isPaid)
{
    const auto purchase = Json::object(
        {{"orderId", product.transactionId}, {"productId", product.id}, {"purchaseState", isPaid ? 0 : 4}});
    const auto signature = QCryptographicHash::hash(purchase.toJson(), QCryptographicHash::Sha256).toHex();
    const auto payload = Json::object({{"json", QString::fromUtf8(purchase.toJson())},
                                       {"signature", QString::fromLatin1(signature)},
                                       {"receiptId", product.transactionId},
                                       {"isSandbox", true},
                                       {"userId", "sandbox"}});
    return QString::fromUtf8(Json::object({{"Payload", QString::fromUtf8(payload.toJson())}}).toJson());
}

PaymentSheet::PaymentSheet(OutsidePrompts &prompts)
    : m_prompts(prompts), m_unconfirmed(Preferences::get<QList<StoreProduct>>(purchasesKey))
{
}

void PaymentSheet::setCondition(Condition condition)
{
    if (std::exchange(m_condition, condition) == condition)
        return;
    m_products.clear();
    if (condition == Condition::Unreachable)
        Q_EMIT disconnected();
}

QCoro::Task<IStore::Error> PaymentSheet::connectStore(QList<Definition> products)
{
    const auto error = co_await fetch(std::move(products));
    if (error == Error::Unavailable)
        co_return error;
    for (auto &product : m_unconfirmed) {
        product.receipt = receiptFor(product, true); // money that was on its way has come
        QMetaObject::invokeMethod(this, [this, product] { Q_EMIT purchased(product); }, Qt::QueuedConnection);
    }
    co_return error;
}

QCoro::Task<IStore::Error> PaymentSheet::fetch(QList<Definition> products)
{
    if (m_condition == Condition::Slow)
        co_await m_scope.delay(3s);
    if (m_condition == Condition::Unreachable)
        co_return Error::Unavailable;
    auto error = Error::None;
    for (const auto &definition : products) {
        const auto product = offered(definition);
        if (product.priceMicros > 0
            && !(m_condition == Condition::ProductMissing && product.priceMicros == missingPriceMicros))
            m_products[product.id] = product;
        else
            error = Error::UnknownProduct;
    }
    co_return error;
}

std::optional<StoreProduct> PaymentSheet::product(const QString &id) const
{
    const auto bought = std::ranges::find(m_unconfirmed, id, &StoreProduct::id);
    if (bought != m_unconfirmed.end())
        return *bought;
    const auto known = m_products.constFind(id);
    return known == m_products.cend() ? std::nullopt : std::optional(*known);
}

void PaymentSheet::buy(const QString &id, const Json &order)
{
    start(askForMoney(product(id).value_or(StoreProduct{.id = id}), order), "payment");
}

QCoro::Task<> PaymentSheet::askForMoney(StoreProduct product, Json order)
{
    const auto answer = product.priceMicros > 0
        ? (co_await m_prompts.ask(u"payment"_s,
                                  {{u"price"_s, product.priceText},
                                   {u"subscription"_s, product.isSubscription ? product.id : QString()},
                                   {u"title"_s, order["title"].toText()},
                                   {u"goods"_s, order["goods"].toVariant()}}))
              .toString()
        : u"declined"_s;
    if (answer != u"paid" && answer != u"later") {
        Q_EMIT purchaseFailed(product, answer == u"declined" ? Refusal::Declined : Refusal::Cancelled);
        co_return;
    }
    product.transactionId = QUuid::createUuid().toString(QUuid::WithoutBraces);
    product.receipt = receiptFor(product, answer == u"paid");
    m_unconfirmed += product;
    Preferences::set(purchasesKey, m_unconfirmed);
    Q_EMIT purchased(product);
}

void PaymentSheet::confirm(const QString &transactionId)
{
    m_unconfirmed.removeIf([&](const StoreProduct &product) { return product.transactionId == transactionId; });
    Preferences::set(purchasesKey, m_unconfirmed);
}
