#include "sandbox/server.h"

using namespace Qt::StringLiterals;

namespace Backend {

namespace {

constexpr auto part = "jackpot spins";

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
    const auto all = player.state(part);
    player.setState(part, (all ? all : Json::object({})).with(game.slug.toUtf8(), spins));
    const auto &jackpot = game.jackpots.first();
    const auto channel = jackpot.kind == Jackpot::Kind::Jumbo ? u"jumbo-jackpot"_s : u"jokerJackpot"_s;
    server.push(player, u"suite_user_"_s + channel, jackpot.ticket(game.slug, spins));
}

} // namespace

int jackpotSpinsOf(const Player &player, const Game &game)
{
    return int(player.state(part)[game.slug].toInteger());
}

void Core::jackpotSpins(Server &server)
{
    server.answer(u"playJokerJackpot"_s, [&server](Player &player, const Json &request) {
        const auto &game = gameWith(Jackpot::Kind::Joker, request["slug"]);
        if (player.jokers < Jackpot::jokersForSpins)
            throw Refusal{21, u"Not enough jokers"_s};
        player.jokers -= Jackpot::jokersForSpins;
        const auto balance = Json::object({{"jackpotJoker", player.jokers}});
        server.push(player, u"suite_user_payload"_s, Json::object({{"user", balance}}));
        const auto spins = jackpotSpinsOf(player, game) + Jackpot::spinsForJokers;
        setSpins(server, player, game, spins);
        return Json::object(
            {{"jokerJackpot", Json::object({{"data", game.jackpots.first().ticket(game.slug, spins)}})}});
    });
    // There is no store here: what lies in the cart is paid.
    server.answer(u"games/buyJumboJackpotSpins"_s, [&server](Player &player, const Json &request) {
        const auto &game = gameWith(Jackpot::Kind::Jumbo, request["gameSlug"]);
        setSpins(server, player, game, jackpotSpinsOf(player, game) + Jackpot::spinsInStore);
        return Json::object({{"data", Json::object({{"shoppingCartId", "cart-1"}})}});
    });
    server.onRound([&server](Player &player, const Round &round) {
        const auto *game = Catalogue::get().bySlug(round.game);
        if (const int spins = game ? jackpotSpinsOf(player, *game) : 0; spins > 0)
            setSpins(server, player, *game, spins - 1);
    });
}

} // namespace Backend
