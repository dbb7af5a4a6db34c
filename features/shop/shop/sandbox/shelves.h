#pragma once

#include "sandbox/server.h"

namespace Backend::ShopPart {

constexpr qint64 day = 24 * 3600;

/// "bonuses": the three gifts as they stand for this player.
Json giftsOf(const Server &server, Player &player);
/// The pack of the gift of "chips", "jokers" or "spins".
Json giftPack(const QString &goods);
/// Missing for a player who has that subscription.
Json subscriptionPack(Player &player, const Name &type);
Json paymentBarOf(Server &server, Player &player, qint64 justPaid = 0);

Reward freeSpins(qint64 count, const Name &game, qint64 bet);

void addCatalogue(Server &server);
void addGifts(Server &server);
void addPaymentBar(Server &server);
void addSales(Server &server);
void addSubscriptions(Server &server);
void addTiles(Server &server);

} // namespace Backend::ShopPart
