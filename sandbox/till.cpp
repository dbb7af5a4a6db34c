#include "till.h"

#include "server.h"
#include "texts.h"

#include <QCryptographicHash>
#include <QRegularExpression>
#include <QUuid>

using namespace Qt::StringLiterals;
using namespace std::chrono_literals;

namespace Backend {

namespace {

constexpr qsizetype cartsKept = 200;
constexpr auto playClose = "purchase/playstore/close";
constexpr auto amazonClose = "purchase/amazon/close";

struct TillCounter {
    qint64 orders = 0;
    SAVED_AS("till", orders)
};

/// 299 of "offer_299_playstore" and of "example.dravo.casino.299_amazon_appstore".
int tierOfProduct(const QString &productId)
{
    static const QRegularExpression tier(u"(?:^|[._])([0-9]+)(?:_|$)"_s);
    return tier.match(productId).captured(1).toInt();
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
                         {"created", QDateTime::fromSecsSinceEpoch(now, Qt::UTC).toString(Qt::ISODate)}});
}

/// What the switch "purchase.close" does to a receipt before it is looked at.
void failOnPurpose(const QString &choice)
{
    if (choice == u"500")
        throw Breakdown{{.body = "<h1>Internal Server Error</h1>", .status = 500}};
    if (choice == u"bare HTTP 400")
        throw Breakdown{{.body = "<h1>Bad Request</h1>", .status = 400}};
    if (choice == u"421")
        throw Refusal{421, "The store doesn't know this purchase"};
}

void addPayments(Player &player, Members &heartbeat, Members &user)
{
    const auto &account = player.state<TillAccount>();
    const auto payments = account.answers.size();
    user += {{"payments", payments}, {"paymentsSum", double(account.cents) / 100}, {"isPayUser", payments > 0}};
    for (auto &[name, value] : heartbeat) {
        if (name == "advertisements")
            value = value.with("isPayUser", payments > 0);
    }
    if (!account.subscriptions.isEmpty())
        heartbeat.emplaceBack("subscriptions", Saved::write(account.subscriptions));
}

} // namespace

void Till::serve()
{
    auto &switches = m_server.switches;
    switches.choice("purchase.open", "An order", {"works", "refuses"});
    switches
        .choice("purchase.close", "A receipt",
                {"works", "late", "books and never answers", "500", "421", "bare HTTP 400"},
                [this](const QString &choice) {
                    const Journey way{.delay = choice == u"books and never answers" ? 1h : 0h,
                                      .arrival = choice == u"late" ? 10s : 0s};
                    for (const auto *path : {playClose, amazonClose})
                        m_server.journeys[QLatin1StringView(path)] = way;
                })
        .disruptive
        = true;

    m_server.answer("purchase/playstore/open",
                    [this](Player &player, const Json &request) { return open(player, request, 1); });
    m_server.answer("purchase/amazon/open",
                    [this](Player &player, const Json &request) { return open(player, request, 100); });
    m_server.answer(playClose, [this](Player &, const Json &request) {
        failOnPurpose(m_server.switches.value("purchase.close"));
        const auto text = request["receipt"].toText().toUtf8();
        const auto receipt = Json::parse(text);
        if (request["signature"].toText().toLatin1()
            != QCryptographicHash::hash(text, QCryptographicHash::Sha256).toHex())
            throw Refusal{422, "The signature is wrong"};
        if (receipt["purchaseState"].toInteger() != 0)
            throw Refusal{437, "The purchase isn't paid"};
        return close(receipt["productId"].toText(), receipt["orderId"].toText());
    });
    m_server.answer(amazonClose, [this](Player &, const Json &request) {
        failOnPurpose(m_server.switches.value("purchase.close"));
        const auto receipt = Json::parse(request["receipt"].toText().toUtf8());
        if (request["amazon_user_id"].isEmpty() || receipt["receiptId"].isEmpty())
            throw Refusal{422, "The receipt is wrong"};
        return close(receipt["sku"].toText(), receipt["receiptId"].toText());
    });
    m_server.addToHeartbeat(addPayments);
}

Rewards Till::withBonuses(Player &player, Rewards goods) const
{
    const auto loyalty = m_server.ask(player, "loyalty share", "shop").toInteger();
    for (auto &good : goods) {
        const auto sale = m_server.ask(player, "shop sale", good.type).toInteger(1);
        good.amount *= sale;
        if (good.type == u"chips")
            good.amount += good.amount * loyalty / 100;
        if (const auto worth = good.more["extra"])
            good = good.with("extra", QString::number(worth.toInteger() * sale));
    }
    return goods;
}

Rewards Till::asInShop(Player &player, int tier, Rewards goods) const
{
    const auto percent = m_server.ask(player, "price drop").toInteger();
    const int before = int(tier * 100 / (100 - percent));
    for (auto &good : goods) {
        if (const auto plain = plainAmount(good.type, tier); plain > 0)
            good.amount = good.amount * plainAmount(good.type, before) / plain
                * m_server.ask(player, "shop sale", good.type).toInteger(1);
    }
    auto &main = goods.first();
    const auto inShop = withBonuses(player, {Reward{main.type, plainAmount(main.type, before)}}).first().amount;
    main.amount = std::max(main.amount, inShop);
    return goods;
}

QString Till::cart(Player &player, Order content)
{
    if (const auto main = content.goods.value(0); main.amount > 0)
        compare(content, withBonuses(player, {Reward{main.type, plainAmount(main.type, content.tier)}}).first());
    auto &carts = player.state<TillAccount>().carts;
    content.cartId = QUuid::createUuid().toString(QUuid::Id128).left(24);
    carts += content;
    if (carts.size() > cartsKept)
        carts.removeFirst();
    return content.cartId;
}

Order Till::wanted(const Player &player, const Json &request) const
{
    const auto slug = request["shop_item_slug"].toText();
    if (!request["shopping_cart_id"]) {
        if (!m_items.contains(slug))
            throw Refusal{431, "There is no such item"};
        return m_items[slug];
    }
    const auto &carts = player.state<TillAccount>().carts;
    const auto cart = std::ranges::find(carts, request["shopping_cart_id"].toText(), &Order::cartId);
    if (cart == carts.end())
        throw Refusal{432, "The cart is unknown or used"};
    if (!slug.isEmpty() && slug != cart->slug)
        throw Refusal{431, "That item isn't in the cart"};
    return *cart;
}

/// Nobody pays for less than the shop gives.
void Till::compare(const Order &order, const Reward &inShop) const
{
    const auto main = (order.goods + order.promised).value(0);
    if (order.subscription.isEmpty() && main.amount < inShop.amount)
        m_server.fault(u"%1 %2 for %3 cents: the shop itself sells more (%4)"_s.arg(main.amount)
                           .arg(main.type)
                           .arg(order.tier)
                           .arg(order.slug));
}

Json Till::open(Player &player, const Json &request, double centsPerUnit)
{
    if (m_server.switches.value("purchase.open") == u"refuses")
        throw Refusal{430, "Nothing is sold at the moment"};
    auto order = wanted(player, request);
    if (order.expires != 0 && order.expires <= m_server.clock.now())
        throw Refusal{433, "The offer has ended"};
    if (const auto check = m_checks.value(order.kind))
        check(player, order);
    const auto main = (order.goods + order.promised).value(0);
    compare(order, {main.type, plainAmount(main.type, order.tier)});
    const auto productId = request["product_id"].toText();
    const bool fits = order.productId.isEmpty()
        ? tierOfProduct(productId) == order.tier && qRound(request["price"].toReal() * centsPerUnit) == order.tier
        : productId == order.productId;
    if (!fits)
        throw Refusal{434, "That isn't the price of this order"};

    order.productId = productId;
    order.number = ++m_server.state<TillCounter>().orders;
    auto &orders = player.state<TillAccount>().orders;
    orders.removeIf([&](const Order &older) { return older.productId == productId; });
    orders += order;
    return Json::object({{"order",
                          Json::object({{"title", textOf(order.title, player.locale)},
                                        {"goods", toJson(order.goods + order.promised)}})}});
}

/// A receipt names neither cart nor player, and another one may be signed in by now.
Json Till::close(const QString &productId, const QString &transactionId)
{
    Player *buyer = nullptr;
    Order newest;
    for (auto &player : m_server.players.all()) {
        const auto &account = player.state<TillAccount>();
        if (const auto answer = account.answers.value(transactionId))
            return answer;
        for (const auto &order : account.orders) {
            if (order.productId == productId && order.number > newest.number) {
                buyer = &player;
                newest = order;
            }
        }
    }
    if (!buyer)
        throw Refusal{436, "Nothing was ordered with this receipt"};
    newest.transactionId = transactionId;
    return book(*buyer, newest);
}

Json Till::book(Player &player, Order order)
{
    if (const auto book = m_bookings.value(order.kind))
        book(player, order);
    else if (!order.kind.isEmpty() && !m_checks.contains(order.kind))
        m_server.fault(u"Nobody books purchases of the kind "_s + order.kind);
    m_server.grant(player, order.goods);

    auto &account = player.state<TillAccount>();
    account.orders.removeIf([&](const Order &open) { return open.number == order.number; });
    account.carts.removeIf([&](const Order &cart) { return cart.cartId == order.cartId; });
    account.cents += order.tier;
    if (!order.subscription.isEmpty()) {
        account.subscriptions[order.subscription] = subscriptionOf(order, m_server.clock.now());
        order.booked.append({order.subscription == u"dlb-joker" ? "dlbJokerSubscription" : "dlbChipsSubscription"});
    }
    Members added;
    for (const auto &purchased : std::as_const(m_purchased))
        purchased(player, order, added);
    m_server.tell(player, "purchase", order.tier, Json::object({{"slug", order.slug}, {"kind", order.kind}}));

    auto answer
        = Json::object({{"Errors", Json::array({})},
                        {"User", Json::object({{"Wallet", Json::object({{"Chips", player.chips}, {"Real", 0}})}})},
                        {"TransactionId", u"T-%1"_s.arg(order.number, 6, 10, QChar(u'0'))},
                        {"Goods", toJson(order.goods + order.booked)},
                        {"PaymentBar", Json::object({{"Enabled", false}})}});
    for (const auto &[name, value] : std::as_const(added))
        answer = answer.with(name, value);
    return account.answers[order.transactionId] = answer;
}

} // namespace Backend
