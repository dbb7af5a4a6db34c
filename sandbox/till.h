#pragma once

#include "player.h"
#include "prices.h"

#include <QHash>

namespace Backend {

class Server;

/// Something that is sold for money: an item, what lies in a cart, or either of them once it is ordered. All of it is
/// data, for it has to outlive the process between the payment and its receipt.
struct Order {
    Name slug; // of an item; a cart may have one that its purchase names as well
    int tier = 0; // 299 is 2.99
    Rewards goods; // they are granted
    Name kind; // names the booking function, if there is more to do than that
    Json data; // for that function
    qint64 expires = 0; // it can't be ordered from then on; 0: never
    Name subscription; // "dlb-chips" or "dlb-joker"
    Name productId; // given for a subscription; else the till notes what the client ordered
    // What the payment sheet says of it:
    Name title; // a text or its key; empty when the goods say it all
    Rewards promised; // goods that only the booking works out

    QString cartId;
    qint64 number = 0; // the orders of all players count up
    SAVED(slug, tier, goods, kind, data, expires, subscription, productId, title, promised, cartId, number)

    // While it is booked:
    QString transactionId;
    Rewards booked; // by the booking function itself: the answer lists them behind the goods
};

/// What the till keeps of one player.
struct TillAccount {
    QList<Order> carts; // not yet bought, the newest last
    QList<Order> orders; // open ones, one for each product
    QMap<QString, Json> answers; // by transaction
    qint64 cents = 0; // paid in all
    QMap<QString, Json> subscriptions; // as the heartbeat tells them
    SAVED_AS("till", carts, orders, answers, cents, subscriptions)
};

/// Where everything is paid: takes orders, checks receipts and books each transaction once. See docs/selling.md.
class Till
{
public:
    explicit Till(Server &server) : m_server(server) { }
    /// Adds its requests and switches.
    void serve();

    /// Bought by its slug, again and again. It takes the place of an item with the same slug.
    void addItem(const Order &item) { m_items.insert(item.slug, item); }
    QList<Order> items() const { return m_items.values(); }
    /// What the shop adds to its goods now: a sale, and the player's loyalty.
    Rewards withBonuses(Player &player, Rewards goods) const;
    /// For goods that are sold elsewhere, the main one first: a sale and fallen prices raise them as they do in the
    /// shop, and the main one is never less than the shop gives for that price.
    Rewards asInShop(Player &player, int tier, Rewards goods) const;
    /// The id of a new cart, which this player can buy once.
    QString cart(Player &player, Order content);

    using Step = std::function<void(Player &, Order &)>;
    /// Before money is taken for that kind: it may throw a Refusal, or change the order.
    void onOpen(const Name &kind, Step check) { m_checks[kind] = std::move(check); }
    /// When that kind is paid, before its goods are granted: it may change them.
    void onBook(const Name &kind, Step book) { m_bookings[kind] = std::move(book); }
    /// After every booking. Members that it adds to the answer take the place of those with the same name.
    using Purchased = std::function<void(Player &, const Order &, Members &answer)>;
    void onPurchase(Purchased purchased) { m_purchased += std::move(purchased); }

private:
    Json open(Player &player, const Json &request, double centsPerUnit);
    Order wanted(const Player &player, const Json &request) const;
    void compare(const Order &order, const Reward &inShop) const;
    Json close(const QString &productId, const QString &transactionId);
    Json book(Player &player, Order order);

    Server &m_server;
    QHash<QString, Order> m_items;
    QHash<QString, Step> m_checks;
    QHash<QString, Step> m_bookings;
    QList<Purchased> m_purchased;
};

} // namespace Backend
