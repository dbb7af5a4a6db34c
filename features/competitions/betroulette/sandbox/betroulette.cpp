#include "potwheel.h"

static constexpr auto potEvent = "pot-wheel";

void Backend::Features::betroulette(Server &server)
{
    using namespace BetRoulettePart;
    const auto wheel = std::make_shared<PotWheel>(server);
    server.events.addFeature("bet-roulette", 5, 8);
    server.events.add({.slug = potEvent,
                       .type = "competitions4",
                       .subType = "bet-roulette",
                       .runs = std::chrono::hours(24 * 6),
                       .age = -std::chrono::minutes(12), // its greeting would lie over a new player's first lobby
                       .teasers = [&server](Player &) {
                           if (!server.switches.isOn("potwheel.tile"))
                               return Json();
                           return Json::object({{"_lobbyteaser",
                                                 Json::object({{"teaserTemplate", "Custom"},
                                                               {"teaserAddress", "betroulette/teaser/lobby teaser"},
                                                               {"action", "start_last_game_with_event"},
                                                               {"param1", "bet-roulette"},
                                                               {"priority", 1}})}});
                       }});
    server.answer("competitions4/initData", [wheel](Player &, const Json &) { return wheel->address(); });
    server.answer("competitions4/joinGame", [wheel](Player &player, const Json &) {
        wheel->join(player);
        return Json();
    });
    server.answer("competitions4/triggerGameAction", [wheel](Player &player, const Json &request) {
        if (request["type"].toText() != u"place-bet")
            throw Refusal{43, "There is no such action"};
        wheel->bet(player, request["data"]["bet"].toInteger());
        return Json();
    });
    server.everySecond([wheel](Player &player) { wheel->tick(player); });

    server.switches.toggle("potwheel.alone", "Nobody else bets", false);
    server.switches.toggle("potwheel.apart", "A second stake is a slice of its own", false);
    server.switches.toggle("potwheel.tile", "A tile in the lobby", true);
    server.switches.choice("potwheel.draw", "The next draw is", {"fair", "won", "lost"});
    server.button("potwheel.countdown", "The draw comes now",
                  [wheel](Player &player) { wheel->beginCountdown(player); });
    server.button("potwheel.huge", "A huge bet", [wheel](Player &player) { wheel->betHuge(player); });
    server.button("potwheel.full", "The pot is full", [wheel](Player &player) { wheel->fill(player); });
    server.button("potwheel.ending", "The event is nearly over",
                  [&server](Player &) { server.events.endIn(potEvent, std::chrono::seconds(50)); });
    server.button("potwheel.banner", "Somebody has won",
                  [&server, wheel](Player &) { wheel->announce(server.dice.pick(people()), 200'000, 1'700'000); });
    server.button("potwheel.broken", "Broken messages", [wheel](Player &player) { wheel->sendBroken(player); });
    server.button("potwheel.several", "Several attachments", [wheel](Player &player) { wheel->sendSeveral(player); });
    server.button("potwheel.cut", "The line breaks", [wheel](Player &) { wheel->cut(); });
}
