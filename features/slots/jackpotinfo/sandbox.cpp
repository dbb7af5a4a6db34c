#include "sandbox/server.h"

namespace Backend::JackpotInfoPart {

Json winnersOf(const Server &server, const Game &game)
{
    QList<Json> scores;
    for (const auto &jackpot : game.jackpots) {
        for (const auto &[time, amount] : jackpot.winsUntil(server.clock.now(), 8)) {
            const auto winner = Dice(jackpot.slug, time).pick(people());
            scores += Json::object(
                {{"userName", winner.name}, {"userPic", winner.avatar}, {"winAmount", amount}, {"date", time}});
        }
    }
    return Json::array(scores);
}

} // namespace Backend::JackpotInfoPart

void Backend::Features::jackpotinfo(Server &server)
{
    server.answer("jackpot/score", [&](Player &, const Json &request) {
        const auto *game = Catalogue::get().byId(request["gameId"].toText());
        const auto scores = game ? JackpotInfoPart::winnersOf(server, *game) : Json::array({});
        return Json::object({{"gameSession", Json::object({{"scores", scores}})}});
    });
}
