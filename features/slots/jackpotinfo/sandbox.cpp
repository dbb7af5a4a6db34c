#include "sandbox/server.h"

namespace Backend::JackpotInfoPart {

/// Jackpots that players of this house have won.
struct Winners {
    struct Win {
        QString game;
        QString name;
        QString avatar;
        qint64 amount = 0;
        qint64 time = 0;
        SAVED(game, name, avatar, amount, time)
    };
    QList<Win> wins; // the newest first
    SAVED_AS("jackpot winners", wins)
};

Json winnersOf(Server &server, const Game &game)
{
    QList<Json> scores;
    for (const auto &win : server.state<Winners>().wins) {
        if (win.game == game.slug)
            scores += Json::object(
                {{"userName", win.name}, {"userPic", win.avatar}, {"winAmount", win.amount}, {"date", win.time}});
    }
    for (const auto &jackpot : game.jackpots) {
        if (jackpot.kind == Jackpot::Kind::Jumbo)
            continue; // they are new: nobody has won one before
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
    server.onDeed("jackpot won", [&](Player &player, const Deed &deed) {
        const auto winner = server.personOf(player);
        server.state<JackpotInfoPart::Winners>().wins.prepend(
            {deed.details["game"].toText(), winner.name, winner.avatar, deed.amount, server.clock.now()});
    });
    server.answer("jackpot/score", [&](Player &, const Json &request) {
        const auto *game = Catalogue::get().byId(request["gameId"].toText());
        const auto scores = game ? JackpotInfoPart::winnersOf(server, *game) : Json::array({});
        return Json::object({{"gameSession", Json::object({{"scores", scores}})}});
    });
}
