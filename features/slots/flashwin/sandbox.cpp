#include "sandbox/server.h"

namespace Backend::FlashWinPart {

constexpr auto event = "flash-nights";
constexpr int dayCosts = 5;
constexpr int weekCosts = 12;
constexpr int bundleCosts = 50;

struct Unlock {
    QString period;
    qint64 started = 0;
    qint64 expired = 0;
    SAVED(period, started, expired)
};

struct Unlocked {
    QMap<QString, Unlock> games;
    SAVED_AS("flash wins", games)
};

QStringList flashGames()
{
    return Catalogue::get().cluster("flash");
}

Json stateOf(const Server &server, const Player &player)
{
    const auto price = [](int jokers) { return Json::object({{"joker", jokers}}); };
    Members available;
    for (const auto &game : flashGames())
        available.emplaceBack(game.toUtf8(), Json::object({{"day", price(dayCosts)}, {"week", price(weekCosts)}}));
    QList<Json> unlocked;
    for (const auto &[game, unlock] : player.state<Unlocked>().games.asKeyValueRange()) {
        if (unlock.expired > server.clock.now())
            unlocked += Json::object({{"slug", game},
                                      {"unlockPeriod", unlock.period},
                                      {"started", unlock.started * 1000},
                                      {"expired", unlock.expired * 1000}});
    }
    const auto [start, end] = server.events.run(event);
    return inData({{"status", "running"},
                   {"availableSlots", Json::object(available)},
                   {"unlockedSlots", Json::array(unlocked)},
                   {"bundleCosts", price(bundleCosts)},
                   {"started", start},
                   {"expired", end}});
}

Json sell(Server &server, Player &player, const QStringList &games, const Name &period, int costs)
{
    if (!flashGames().contains(games.first()))
        throw Refusal{40, "This game isn't locked"};
    server.spendJokers(player, costs);
    const auto end
        = std::min(server.clock.in(std::chrono::days(period == u"day" ? 1 : 7)), server.events.run(event).end);
    for (const auto &game : games)
        player.state<Unlocked>().games[game] = {period, server.clock.now(), end};
    return stateOf(server, player);
}

} // namespace Backend::FlashWinPart

void Backend::Features::flashwin(Server &server)
{
    using namespace FlashWinPart;
    server.events.addFeature("mega-flash-win", 5, 5);
    server.events.add(
        {.slug = event, .type = "mega-flash-win", .ended = [](Player &player) { player.state<Unlocked>() = {}; }});
    server.answer("flash-wins/event/get", [&](Player &player, const Json &) { return stateOf(server, player); });
    server.answer("flash-wins/event/unlock/slot", [&](Player &player, const Json &request) {
        const auto period = request["unlockPeriod"].toText();
        return sell(server, player, {request["slug"].toText()}, period, period == u"week" ? weekCosts : dayCosts);
    });
    server.answer("flash-wins/event/unlock/bundle", [&](Player &player, const Json &) {
        return sell(server, player, flashGames(), "week", bundleCosts);
    });
}
