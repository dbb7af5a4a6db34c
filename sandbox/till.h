#pragma once

#include "contents.h"
#include "player.h"

namespace Backend {

class Server;

/// Something that is sold for money: an item, what lies in a cart, or either of them once it is ordered. All of it is
/// data, for it has to outlive the process between the payment and its receipt.
struct Order {
    Q_GADGET
    Q_PROPERTY(QString slug MEMBER slug)
    Q_PROPERTY(int tier MEMBER tier)
    Q_PROPERTY(Json goods MEMBER goods)
    Q_PROPERTY(QString kind MEMBER kind)
    Q_PROPERTY(Json data MEMBER data)
    Q_PROPERTY(qint64 expires MEMBER expires)
    Q_PROPERTY(QString subscription MEMBER subscription)
    Q_PROPERTY(QString productId MEMBER productId)
    Q_PROPERTY(QString cartId MEMBER cartId)
    Q_PROPERTY(qint64 number MEMBER number)

public:
    QString slug; // of an item; a cart may have one that its purchase names as well
    int tier = 0; // 299 is 2.99
    Json goods; // a list of rewards, which are granted
    QString kind; // names the booking function, if there is more to do than that
    Json data; // for that function
    qint64 expires = 0; // it can't be ordered from then on; 0: never
    QString subscription; // "dlb-chips" or "dlb-joker"
    QString productId; // given for a subscription; else the till notes what the client ordered

    // The till's:
    QString cartId;
    qint64 number = 0; // orders of all players count up
    QString transactionId;
    /// For a booking function: rewards that it has booked by itself. The answer lists them behind the goods.
    QList<Json> booked;

    bool operator==(const Order &) const = default;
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
    /// The id of a new cart, which this player can buy once.
    QString cart(Player &player, Order content);

    /// Before money is taken for that kind: it may throw a Refusal, or change the order.
    void onOpen(const QString &kind, std::function<void(Player &, Order &)> check) { m_checks[kind] = std::move(check); }
    /// When that kind is paid, before its goods are granted: it may change them.
    void onBook(const QString &kind, std::function<void(Player &, Order &)> book) { m_bookings[kind] = std::move(book); }
    /// After every booking. Members that it adds to the answer take the place of those with the same name.
    using Purchased = std::function<void(Player &, const Order &, Members &answer)>;
    void onPurchase(Purchased purchased) { m_purchased += std::move(purchased); }

    /// The ids of those that were booked for the player.
    static QStringList transactionsOf(const Player &player);

private:
    Json open(Player &player, const Json &request, double centsPerUnit);
    Order wanted(const Player &player, const Json &request) const;
    Json close(const QString &productId, const QString &transactionId);
    Json book(Player &player, Order order);
    void addToHeartbeat(const Player &player, Members &heartbeat, Members &user) const;

    Server &m_server;
    QHash<QString, Order> m_items;
    QHash<QString, std::function<void(Player &, Order &)>> m_checks;
    QHash<QString, std::function<void(Player &, Order &)>> m_bookings;
    QList<Purchased> m_purchased;
};

/// What the till keeps of one player.
struct TillAccount {
    Q_GADGET
    Q_PROPERTY(QList<Backend::Order> carts MEMBER carts)
    Q_PROPERTY(QList<Backend::Order> orders MEMBER orders)
    Q_PROPERTY(Json answers MEMBER answers)
    Q_PROPERTY(qint64 cents MEMBER cents)

public:
    QList<Order> carts; // not yet bought, the newest last
    QList<Order> orders; // open ones, one for each product
    Json answers = Json::object({}); // by transaction
    qint64 cents = 0; // paid in all
    bool operator==(const TillAccount &) const = default;
};

} // namespace Backend
