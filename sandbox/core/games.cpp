#include "sandbox/games/catalogue.h"
#include "sandbox/server.h"

using namespace Qt::StringLiterals;

namespace Backend {

namespace {

QStringList winners()
{
    return {u"Ann"_s, u"Mira"_s, u"Tom"_s, u"Jonas"_s, u"Ola"_s, u"Piotr"_s, u"Lena"_s, u"Max"_s, u"Ewa"_s, u"Sam"_s};
}

Json entryOf(const Server &server, const Game &game)
{
    return game.jackpots.isEmpty() ? game.entry : game.entry.with("jackpots", jackpotsOf(server, game));
}

/// Who won the game's jackpots: people of the house, and players of this sandbox.
Json scoresOf(const Server &server, const Game &game)
{
    QList<Json> scores;
    for (const auto &jackpot : game.jackpots) {
        for (const auto &[time, amount] : jackpot.winsUntil(server.clock.now(), 8)) {
            const auto who = int((time / 3600 + jackpot.perSecond) % winners().size());
            scores += Json::object({{"userName", winners()[who]},
                                    {"userPic", u"/dist/avatars/%1.png"_s.arg(who + 1)},
                                    {"winAmount", amount},
                                    {"date", time}});
        }
    }
    return Json::array(scores);
}

} // namespace

Json jackpotsOf(const Server &server, const Game &game, const Player *player)
{
    QList<Json> jackpots;
    const auto wins = server.players.common["jackpots"];
    for (const auto &jackpot : game.jackpots) {
        const auto amount = jackpot.amountAt(server.clock.now(), wins[jackpot.slug].toInteger());
        jackpots += jackpot.toJson(game.slug, amount, player ? jackpotSpinsOf(*player, game) : 0);
    }
    return Json::array(jackpots);
}

void Core::games(Server &server)
{
    server.answer(u"games/getAllGames"_s, [&server](Player &, const Json &) {
        QList<Json> games;
        for (const auto &game : Catalogue::get().games())
            games += entryOf(server, game);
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
    server.answer(u"jackpot/score"_s, [&server](Player &, const Json &request) {
        const auto *game = Catalogue::get().byId(request["gameId"].toText());
        const auto scores = game ? scoresOf(server, *game) : Json::array({});
        return Json::object({{"gameSession", Json::object({{"scores", scores}})}});
    });
}

} // namespace Backend
