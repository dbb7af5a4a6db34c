#include "sandbox/server.h"
#include "sandbox/texts.h"

using namespace Qt::StringLiterals;

namespace Backend {

namespace JackpotSpinsPart {

struct Spins {
    QMap<QString, int> byGame;
    SAVED_AS("jackpot spins", byGame)
};

int jackpotSpinsOf(const Player &player, const Game &game)
{
    return player.state<Spins>().byGame.value(game.slug);
}

/// The game of that name, if its jackpot is of that kind.
const Game &gameWith(Jackpot::Kind kind, const Json &slug)
{
    const auto *game = Catalogue::get().bySlug(slug.toText());
    if (!game || game->jackpots.isEmpty() || game->jackpots.first().kind != kind)
        throw Refusal{35, u"There is no such jackpot"_s};
    return *game;
}

void setSpins(Server &server, Player &player, const Game &game, int spins)
{
    player.state<Spins>().byGame[game.slug] = spins;
    const auto &jackpot = game.jackpots.first();
    const auto channel = jackpot.kind == Jackpot::Kind::Jumbo ? u"jumbo-jackpot"_s : u"jokerJackpot"_s;
    server.push(player, u"suite_user_"_s + channel, jackpot.ticket(game.slug, spins));
}

} // namespace JackpotSpinsPart

void Features::jackpotspins(Server &server)
{
    using namespace JackpotSpinsPart;
    server.provide("jackpot spins",
                   [](Player &player, const Json &game) { return player.state<Spins>().byGame.value(game.toText()); });
    server.answer(u"playJokerJackpot"_s, [&server](Player &player, const Json &request) {
        const auto &game = gameWith(Jackpot::Kind::Joker, request["slug"]);
        server.spendJokers(player, Jackpot::jokersForSpins);
        const auto spins = jackpotSpinsOf(player, game) + Jackpot::spinsForJokers;
        setSpins(server, player, game, spins);
        return Json::object(
            {{"jokerJackpot", Json::object({{"data", game.jackpots.first().ticket(game.slug, spins)}})}});
    });
    server.answer("games/buyJumboJackpotSpins", [&server](Player &player, const Json &request) {
        const auto &game = gameWith(Jackpot::Kind::Jumbo, request["gameSlug"]);
        const auto title = QStringLiteral("%1 x %2, %3")
                               .arg(Jackpot::spinsInStore)
                               .arg(textOf(u"jackpotspins.per_package"_s, player.locale), game.titleIn(player.locale));
        const auto cart = server.till.cart(
            player, {.slug = "jumbo-spins", .tier = 299, .kind = "jumbo spins", .data = game.slug, .title = title});
        return inData({{"shoppingCartId", cart}});
    });
    server.till.onBook("jumbo spins", [&server](Player &player, Order &order) {
        const auto &game = gameWith(Jackpot::Kind::Jumbo, order.data);
        setSpins(server, player, game, jackpotSpinsOf(player, game) + Jackpot::spinsInStore);
    });
    server.onRound([&server](Player &player, const Round &round) {
        const auto *game = Catalogue::get().bySlug(round.game);
        // Spins were paid for: a bet that is too low to win the jackpot leaves them.
        if (const int spins = game ? jackpotSpinsOf(player, *game) : 0;
            spins > 0 && round.bet >= game->jackpots.first().minBet)
            setSpins(server, player, *game, spins - 1);
    });
}

} // namespace Backend
