#include "sandbox/server.h"

using namespace Qt::StringLiterals;

namespace Backend {

namespace {

void addJokers(Server &server, Player &player, qint64 jokers)
{
    player.jokers += int(jokers);
    if (jokers > 0)
        server.paid(u"joker"_s, jokers);
    server.push(player, "suite_user_payload",
                Json::object({{"user", Json::object({{"jackpotJoker", player.jokers}})}}));
}

void addItems(Server &server, Player &player, const QString &key, qint64 count)
{
    auto &inventory = player.state<Inventory>();
    inventory.available[key] = inventory.count(key) + count;
    server.pushInventory(player);
}

} // namespace

Json Inventory::toJson() const
{
    return Json::object({{"active", Saved::write(active)}, {"available", Saved::write(available)}});
}

/// The wire has several spellings for one kind, and wraps some: "InventoryXpBooster", a "currency" that names it.
QString Server::kindOf(const Reward &reward) const
{
    static const QHash<QString, Name> others{{u"jackpotjoker"_s, "joker"},
                                             {u"jackpot-joker"_s, "joker"},
                                             {u"cosmeticitem"_s, "cosmetic"},
                                             {u"cosmetic-item"_s, "cosmetic"}};
    auto kind = reward.type.toLower();
    if (kind == u"currency")
        kind = reward.more["currency"].toText().toLower();
    if (const auto item = reward.more["inventoryItem"].toText().toLower();
        kind == u"inventory" && m_kinds.contains(item))
        return item;
    if (!m_kinds.contains(kind))
        kind.remove(u"inventory"_s);
    return others.value(kind, kind);
}

void Server::book(const Name &kind, std::function<void(Player &, const Reward &)> book)
{
    m_kinds.insert(kind.toLower(), std::move(book));
}

void Server::grant(Player &player, const Rewards &rewards)
{
    // a copy, for booking may change the state that the list lies in
    for (const auto &reward : Rewards(rewards)) {
        const auto kind = kindOf(reward);
        if (const auto book = m_kinds.value(kind)) {
            ++m_bookings;
            book(player, reward);
            tell(player, u"granted "_s + kind, reward.amount, reward.toJson());
        } else {
            fault(u"Nobody books the reward "_s + reward.toJson().toText());
        }
    }
}

void Server::pay(Player &player, qint64 chips)
{
    player.chips += chips;
    if (chips > 0)
        paid(u"chips"_s, chips);
    const auto wallet = Json::object({{"chips", player.chips}, {"real", 0}});
    push(player, "suite_user_wallet", Json::object({{"user", Json::object({{"wallet", wallet}})}}));
}

void Server::spendChips(Player &player, qint64 chips)
{
    if (chips < 0 || chips > player.chips)
        throw Refusal{20, "Not enough chips"};
    ++m_bookings;
    pay(player, -chips);
}

void Server::spendJokers(Player &player, qint64 jokers)
{
    if (jokers < 0 || jokers > player.jokers)
        throw Refusal{21, "Not enough jokers"};
    ++m_bookings;
    addJokers(*this, player, -jokers);
}

void Server::pushInventory(const Player &player)
{
    push(player, "suite_user_user-inventory", player.state<Inventory>().toJson());
}

void Core::wallet(Server &server)
{
    server.book("chips", [&server](Player &player, const Reward &reward) { server.pay(player, reward.amount); });
    server.book("joker", [&server](Player &player, const Reward &reward) { addJokers(server, player, reward.amount); });
    server.book("inventory", [&server](Player &player, const Reward &reward) {
        addItems(server, player, reward.more["inventoryItem"].toText(), reward.amount);
    });
    server.button("account.chips", "A million chips", [&server](Player &player) { server.pay(player, 1'000'000); });
    server.button("account.poor", "Take all chips but ten",
                  [&server](Player &player) { server.pay(player, 10 - player.chips); });
    server
        .choice("account.jokers", "Jokers", {"20", "0", "500"},
                [&server](Player &player, const QString &jokers) {
                    addJokers(server, player, std::max(0, jokers.toInt()) - player.jokers);
                })
        .free
        = true;
}

} // namespace Backend
