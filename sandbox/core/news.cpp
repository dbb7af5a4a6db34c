#include "sandbox/people.h"
#include "sandbox/server.h"

using namespace Qt::StringLiterals;
using namespace std::chrono_literals;

namespace Backend {

namespace {

constexpr qsizetype gamesTold = 16; // at a time; so many are famous

/// The famous ones first.
const QList<Game> &jackpotGames()
{
    static const auto games = [] {
        auto games = Catalogue::get().games();
        games.removeIf([](const Game &game) { return game.jackpots.isEmpty(); });
        return games;
    }();
    return games;
}

Json wonBySomeone(Server &server)
{
    const auto &games = jackpotGames();
    const auto now = server.clock.now();
    const auto &game = games[now / 60 % std::min(gamesTold, games.size())];
    const auto &person = people()[now / 7 % people().size()];
    return Json::object({{"type", "jackpot"},
                         {"gameSlug", game.slug},
                         {"amount", emptyJackpot(server, game.jackpots.first())},
                         {"avatarData", avatarDataOf(person)}});
}

/// Jackpots go up while people look at them, the famous ones always and the others in turn, and now and then somebody
/// wins one.
void addLife(Server &server)
{
    server.every(10s, [&server, turn = qsizetype(0)]() mutable {
        if (server.sockets.empty())
            return;
        const auto &games = jackpotGames();
        QList<Json> jackpots;
        const auto tell = [&](qsizetype from) {
            for (const auto &game : games.sliced(from, std::min(gamesTold, games.size() - from))) {
                for (const auto &jackpot : jackpotsOf(server, game))
                    jackpots += Json::object({{"slug", jackpot["slug"]}, {"amount", jackpot["amount"]}});
            }
        };
        tell(0);
        turn = turn + gamesTold < games.size() ? turn + gamesTold : 0;
        if (turn > 0)
            tell(turn);
        const auto data = Json::object({{"jackpots", Json::array(jackpots)}});
        server.push(u"suite_user_payload"_s, Json::object({{"user", Json::object({{"jackpotData", data}})}}));
    });
    server.every(3min, [&server] { server.push(u"suite_broadcast_notification"_s, wonBySomeone(server)); });
    server.button(u"news.jackpot"_s, u"Someone wins a jackpot"_s,
                  [&server](Player &) { server.push(u"suite_broadcast_notification"_s, wonBySomeone(server)); });
}

/// What a heartbeat can bring that opens a screen by itself.
void addReminders(Server &server)
{
    server.switches.toggle(u"news.signUp"_s, u"Reminder to sign up"_s, false);
    server.switches.choice(u"news.update"_s, u"A newer app"_s, {u"none"_s, u"offered"_s, u"needed"_s}).disruptive
        = true;
    server.addToHeartbeat([&server](Player &player, Members &heartbeat, Members &) {
        if (server.switches.isOn(u"news.signUp"_s) && player.email.isEmpty())
            heartbeat.emplaceBack("signUpReminder", Json::object({{"chips", 50'000}}));
        if (const auto update = server.switches.value(u"news.update"_s); update != u"none"_s) {
            const auto reward = Json::object({{"reward", Json::object({{"chips", 25'000}})}, {"upgraded", false}});
            heartbeat.emplaceBack(
                "update",
                Json::object(
                    {{"currentVersion", "99_0_0"}, {"force", update == u"needed"_s}, {"versionUpgrade", reward}}));
        }
    });
}

} // namespace

void Core::news(Server &server)
{
    addReminders(server);
    addLife(server);
}

} // namespace Backend
