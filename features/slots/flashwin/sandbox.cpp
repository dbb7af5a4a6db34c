#include "sandbox/server.h"

using namespace Qt::StringLiterals;

namespace Backend {

namespace {

constexpr auto eventSlug = "flash-nights";
constexpr int dayCosts = 5;
constexpr int weekCosts = 20;
constexpr int bundleCosts = 50;

QStringList flashGames()
{
    for (const auto &[name, games] : Catalogue::get().clusters()) {
        if (name == u"flash"_s)
            return games;
    }
    return {};
}

Json stateOf(const Server &server, const Player &player)
{
    const auto price = [](int jokers) { return Json::object({{"joker", jokers}}); };
    Members available;
    QList<Json> unlocked;
    const auto bought = player.state("flash wins").toTexts();
    for (const auto &game : flashGames()) {
        available.emplaceBack(game.toUtf8(), Json::object({{"day", price(dayCosts)}, {"week", price(weekCosts)}}));
        if (bought.contains(game))
            unlocked += Json::object({{"slug", game}, {"unlockPeriod", "day"}});
    }
    const auto [start, end] = server.events.run(QLatin1StringView(eventSlug));
    return Json::object({{"data",
                          Json::object({{"status", "running"},
                                        {"availableSlots", Json::object(available)},
                                        {"unlockedSlots", Json::array(unlocked)},
                                        {"bundleCosts", price(bundleCosts)},
                                        {"started", start},
                                        {"expired", end}})}});
}

Json sell(Server &server, Player &player, const QStringList &games, int costs)
{
    if (player.jokers < costs)
        throw Refusal{41, u"Not enough jokers"_s};
    player.jokers -= costs;
    player.setState("flash wins", player.state("flash wins").toTexts() + games);
    const auto user = Json::object({{"jackpotJoker", player.jokers}});
    server.push(player, u"suite_user_payload"_s, Json::object({{"user", user}}));
    return stateOf(server, player);
}

} // namespace

void Features::flashwin(Server &server)
{
    server.events.addFeature(u"mega-flash-win"_s, 5, 5);
    server.events.add({.slug = QLatin1StringView(eventSlug), .type = u"mega-flash-win"_s});
    server.answer(u"flash-wins/event/get"_s,
                  [&server](Player &player, const Json &) { return stateOf(server, player); });
    server.answer(u"flash-wins/event/unlock/slot"_s, [&server](Player &player, const Json &request) {
        const auto costs = request["unlockPeriod"].toText() == u"week"_s ? weekCosts : dayCosts;
        return sell(server, player, {request["slug"].toText()}, costs);
    });
    server.answer(u"flash-wins/event/unlock/bundle"_s,
                  [&server](Player &player, const Json &) { return sell(server, player, flashGames(), bundleCosts); });
}

} // namespace Backend
