#include "till.h"

#include "server.h"

#include <QCryptographicHash>
#include <QRegularExpression>
#include <QUuid>

using namespace Qt::StringLiterals;
using namespace std::chrono_literals;

namespace Backend {

namespace {

constexpr auto tillPart = "till";
constexpr auto subscriptionsPart = "subscriptions";
constexpr qsizetype cartsKept = 200;
constexpr auto playClose = "purchase/playstore/close";
constexpr auto amazonClose = "purchase/amazon/close";

TillAccount tillAccountOf(const Player &player)
{
    return player.state(tillPart) ? player.state<TillAccount>(tillPart) : TillAccount();
}

/// 299 of "offer_299_playstore" and of "example.dravo.casino.299_amazon_appstore".
int tierOfProduct(const QString &productId)
{
    static const QRegularExpression tier(u"(?:^|[._])([0-9]+)(?:_|$)"_s);
    return tier.match(productId).captured(1).toInt();
}

/// Amounts are texts in the answer to a receipt.
Json listedGood(const Json &reward)
{
    return reward["amount"] ? reward.with("amount", reward["amount"].toText()) : reward;
}

Json subscriptionOf(const Order &order, qint64 now)
{
    constexpr qint64 day = 24 * 3600;
    return Json::object({{"shop_item", order.slug},
                         {"user_currency", "USD"},
                         {"user_price", QString::number(order.tier / 100.0, 'f', 2)},
                         {"pay_interval", "month"},
                         {"book_next", now + day},
                         {"book_expire", now + 30 * day},
                         {"booking_interval", "day"},
                         {"status", "active"},
                         {"type", order.subscription},
                         {"platform", "android"},
                         {"created", now}});
}

/// What the switch "purchase.close" does to a receipt before it is looked at.
void failOnPurpose(const QString &choice)
{
    if (choice == u"500")
        throw Breakdown{{.body = "<h1>Internal Server Error</h1>", .status = 500}};
    if (choice == u"bare HTTP 400")
        throw Breakdown{{.body = "<h1>Bad Request</h1>", .status = 400}};
    if (choice == u"421")
        throw Refusal{421, u"The store doesn't know this purchase"_s};
}

} // namespace

void Till::serve()
{
    auto &switches = m_server.switches;
    switches.choice(u"purchase.open"_s, u"An order"_s, {u"works"_s, u"refuses"_s});
    switches.choice(u"purchase.close"_s, u"A receipt"_s,
                    {u"works"_s, u"late"_s, u"books and never answers"_s, u"500"_s, u"421"_s, u"bare HTTP 400"_s},
                    [this](const QString &choice) {
                        const Journey way{.delay = choice == u"books and never answers" ? 1h : 0h,
                                          .arrival = choice == u"late" ? 10s : 0s};
                        for (const auto *path : {playClose, amazonClose})
                            m_server.journeys[QLatin1StringView(path)] = way;
                    });

    m_server.answer(u"purchase/playstore/open"_s,
                    [this](Player &player, const Json &request) { return open(player, request, 1); });
    m_server.answer(u"purchase/amazon/open"_s,
                    [this](Player &player, const Json &request) { return open(player, request, 100); });
    m_server.answer(QLatin1StringView(playClose), [this](Player &, const Json &request) {
        failOnPurpose(m_server.switches.value(u"purchase.close"_s));
        const auto text = request["receipt"].toText().toUtf8();
        const auto receipt = Json::parse(text);
        if (request["signature"].toText().toLatin1() != QCryptographicHash::hash(text, QCryptographicHash::Sha256).toHex())
            throw Refusal{422, u"The signature is wrong"_s};
        if (receipt["purchaseState"].toInteger() != 0)
            throw Refusal{437, u"The purchase isn't paid"_s};
        return close(receipt["productId"].toText(), receipt["orderId"].toText());
    });
    m_server.answer(QLatin1StringView(amazonClose), [this](Player &, const Json &request) {
        failOnPurpose(m_server.switches.value(u"purchase.close"_s));
        const auto receipt = Json::parse(request["receipt"].toText().toUtf8());
        if (request["amazon_user_id"].isEmpty() || receipt["receiptId"].isEmpty())
            throw Refusal{422, u"The receipt is wrong"_s};
        return close(receipt["sku"].toText(), receipt["receiptId"].toText());
    });
    m_server.addToHeartbeat(
        [this](Player &player, Members &heartbeat, Members &user) { addToHeartbeat(player, heartbeat, user); });
}

QString Till::cart(Player &player, Order content)
{
    auto account = tillAccountOf(player);
    content.cartId = QUuid::createUuid().toString(QUuid::Id128).left(24);
    account.carts += content;
    if (account.carts.size() > cartsKept)
        account.carts.removeFirst();
    player.setState(tillPart, account);
    return content.cartId;
}

QStringList Till::transactionsOf(const Player &player)
{
    QStringList ids;
    for (const auto &[id, answer] : player.state(tillPart)["answers"].members())
        ids += id;
    return ids;
}

Order Till::wanted(const Player &player, const Json &request) const
{
    const auto slug = request["shop_item_slug"].toText();
    if (!request["shopping_cart_id"]) {
        if (!m_items.contains(slug))
            throw Refusal{431, u"There is no such item"_s};
        return m_items[slug];
    }
    const auto carts = tillAccountOf(player).carts;
    const auto cart = std::ranges::find(carts, request["shopping_cart_id"].toText(), &Order::cartId);
    if (cart == carts.end())
        throw Refusal{432, u"The cart is unknown or used"_s};
    if (!slug.isEmpty() && slug != cart->slug)
        throw Refusal{431, u"That item isn't in the cart"_s};
    return *cart;
}

Json Till::open(Player &player, const Json &request, double centsPerUnit)
{
    if (m_server.switches.value(u"purchase.open"_s) == u"refuses")
        throw Refusal{430, u"Nothing is sold at the moment"_s};
    auto order = wanted(player, request);
    if (order.expires != 0 && order.expires <= m_server.clock.now())
        throw Refusal{433, u"The offer has ended"_s};
    if (const auto check = m_checks.value(order.kind))
        check(player, order);
    const auto productId = request["product_id"].toText();
    const bool fits = order.productId.isEmpty()
        ? tierOfProduct(productId) == order.tier && qRound(request["price"].toReal() * centsPerUnit) == order.tier
        : productId == order.productId;
    if (!fits)
        throw Refusal{434, u"That isn't the price of this order"_s};

    auto &common = m_server.players.common;
    order.productId = productId;
    order.number = common["orders"].toInteger() + 1;
    common = common.with("orders", order.number);
    auto account = tillAccountOf(player);
    account.orders.removeIf([&](const Order &older) { return older.productId == productId; });
    account.orders += order;
    player.setState(tillPart, account);
    return {};
}

/// A receipt names neither cart nor player, and another one may be signed in by now.
Json Till::close(const QString &productId, const QString &transactionId)
{
    Player *buyer = nullptr;
    Order newest;
    for (auto &player : m_server.players.all()) {
        const auto account = tillAccountOf(player);
        if (const auto answer = account.answers[transactionId])
            return answer;
        for (const auto &order : account.orders) {
            if (order.productId == productId && order.number > newest.number) {
                buyer = &player;
                newest = order;
            }
        }
    }
    if (!buyer)
        throw Refusal{436, u"Nothing was ordered with this receipt"_s};
    newest.transactionId = transactionId;
    return book(*buyer, newest);
}

Json Till::book(Player &player, Order order)
{
    if (const auto book = m_bookings.value(order.kind))
        book(player, order);
    else if (!order.kind.isEmpty() && !m_checks.contains(order.kind))
        qCritical("Nobody books purchases of the kind '%s'", qPrintable(order.kind));
    GRANT
    if (!order.subscription.isEmpty()) {
        player.setState(subscriptionsPart,
                        player.state(subscriptionsPart)
                            .with(order.subscription.toUtf8(), subscriptionOf(order, m_server.clock.now())));
        order.booked += Json::object(
            {{"type", order.subscription == u"dlb-joker" ? "dlbJokerSubscription" : "dlbChipsSubscription"}});
    }

    QList<Json> goods;
    for (const auto &good : order.goods)
        goods += listedGood(good);
    for (const auto &good : std::as_const(order.booked))
        goods += listedGood(good);
    Members added;
    for (const auto &purchased : std::as_const(m_purchased))
        purchased(player, order, added);
    auto answer = Json::object(
        {{"Errors", Json::array({})},
         {"User", Json::object({{"Wallet", Json::object({{"Chips", player.chips}, {"Real", 0}})}})},
         {"TransactionId", u"T-%1"_s.arg(order.number, 6, 10, QChar(u'0'))},
         {"Goods", Json::array(goods)},
         {"PaymentBar", Json::object({{"Enabled", false}})}});
    for (const auto &[name, value] : std::as_const(added))
        answer = answer.with(name, value);

    auto account = tillAccountOf(player); // only now: the others may have handed out carts
    account.orders.removeIf([&](const Order &open) { return open.number == order.number; });
    account.carts.removeIf([&](const Order &cart) { return cart.cartId == order.cartId; });
    account.answers = account.answers.with(order.transactionId.toUtf8(), answer);
    account.cents += order.tier;
    player.setState(tillPart, account);
    return answer;
}

void Till::addToHeartbeat(const Player &player, Members &heartbeat, Members &user) const
{
    const auto account = player.state(tillPart);
    const auto payments = account["answers"].size();
    user += {{"payments", payments}, {"paymentsSum", account["cents"].toReal() / 100}, {"isPayUser", payments > 0}};
    for (auto &[name, value] : heartbeat) {
        if (name == "advertisements")
            value = value.with("isPayUser", payments > 0);
    }
    if (const auto subscriptions = player.state(subscriptionsPart))
        heartbeat.emplaceBack("subscriptions", subscriptions);
}

} // namespace Backend
