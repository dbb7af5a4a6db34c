#include "sandbox/games/catalogue.h"
#include "sandbox/server.h"

using namespace Qt::StringLiterals;

namespace Backend {

namespace {

Json entryOf(const Server &server, const Game &game)
{
    return game.jackpots.isEmpty() ? game.entry : game.entry.with("jackpots", jackpotsOf(server, game));
}

} // namespace

int jackpotSpinsOf(const Server &server, Player &player, const Game &game)
{
    return int(server.ask(player, "jackpot spins", game.slug).toInteger());
}

Json jackpotsOf(const Server &server, const Game &game, Player *player)
{
    QList<Json> jackpots;
    const auto wins = server.players.common["jackpots"];
    for (const auto &jackpot : game.jackpots) {
        const auto amount = jackpot.amountAt(server.clock.now(), wins[jackpot.slug].toInteger());
        jackpots += jackpot.toJson(game.slug, amount, player ? jackpotSpinsOf(server, *player, game) : 0);
    }
    return Json::array(jackpots);
}

qint64 emptyJackpot(Server &server, const Jackpot &jackpot)
{
    const auto now = server.clock.now();
    const auto wins = server.players.common["jackpots"];
    const auto won = (wins ? wins : Json::object({})).with(jackpot.slug.toUtf8(), now);
    server.players.common = server.players.common.with("jackpots", won);
    return jackpot.amountAt(now, wins[jackpot.slug].toInteger());
}

void Core::games(Server &server)
{
    server.answer(u"games/getAllGames"_s, [&server](Player &player, const Json &) {
        QList<Json> games;
        for (const auto &game : Catalogue::get().games()) {
            games += entryOf(server, game).with("title", game.titleIn(player.locale));
        }
        return Json::object({{"getAllGames", Json::array(games)}});
    });
    const auto gone = std::make_shared<qsizetype>(0); // from the first group, to see the lobby change
    server.switches.button(u"play.groups"_s, u"Take a game from the lobby's first group"_s, [gone] { ++*gone; });
    server.answer(u"games/lobbyClusters"_s, [gone](Player &, const Json &) {
        Members clusters;
        for (const auto &[name, slugs] : Catalogue::get().clusters())
            clusters.emplaceBack(name.toUtf8(), clusters.isEmpty() ? slugs.mid(*gone) : slugs);
        return Json::object({{"lobbyClusters", Json::object(clusters)}});
    });
}

} // namespace Backend
