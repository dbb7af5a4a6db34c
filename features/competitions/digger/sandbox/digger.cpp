#include "dig.h"

void Backend::Features::digger(Server &server)
{
    using namespace DiggerPart;
    const auto site = std::make_shared<DigSite>(server);
    server.events.addFeature("dinodigger", 5, 8);
    server.events.add({.slug = "fossil-dig",
                       .type = "competitions3",
                       .subType = "razo-digger",
                       .runs = std::chrono::hours(24 * 6),
                       .age = std::chrono::hours(20)});
    server.answer("competitions3/initData", [site](Player &, const Json &) { return site->address(); });
    server.answer("competitions3/triggerGameAction", [site](Player &player, const Json &request) {
        const auto place = request["data"];
        site->act(player, request["type"].toText(), int(place["x"].toInteger()), int(place["y"].toInteger()));
        return Json();
    });
    server.answer("competitions3/buyGameItem", [site](Player &player, const Json &request) {
        site->sell(player, request["type"].toText(), request["price"].toInteger());
        return Json();
    });
    server.onRound([site](Player &player, const Round &) { site->countRound(player); });
    server.everySecond([site](Player &player) { site->tick(player); });

    server.switches.toggle("dig.rivals", "Others dig", true);
    server.switches.toggle("dig.no_finds", "A result without finds", false);
    server.switches.toggle("dig.silent", "The dig's server says nothing", false);
    server.switches.toggle("dig.sold_out", "Nothing is on sale", false);
    server.switches.toggle("dig.data_first", "A game is told before it begins", false);
    server.switches.toggle("dig.busy", "A message every second", false);
    const Names statuses{"inactive", "pending", "playing", "game-quit", "reward-open", "reward-collected"};
    server.choice("dig.status", "The dig is", statuses, [site, statuses](Player &player, const QString &status) {
        site->enter(player, Dig::Status(std::ranges::find(statuses, status) - statuses.begin()));
    });
    server.button("dig.shovels", "Ten shovels and scanners",
                  [site](Player &player) { site->giveTools(player, 10, 10); });
    server.button("dig.no_tools", "No tools", [site](Player &player) {
        auto &dig = player.state<Dig>();
        dig.shovels = dig.boughtShovels = dig.detectors = 0;
        site->giveTools(player, 0, 0);
    });
    server.button("dig.prize", "Prizes wherever nothing lies", [site](Player &player) { site->hidePrize(player); });
    server.button("dig.skeleton", "A whole skeleton is dug up",
                  [site](Player &player) { site->digUpSkeleton(player); });
    server.button("dig.stage", "The next stage", [site](Player &player) { site->nextStage(player); });
    server.button("dig.closing", "It closes in ten seconds", [site](Player &player) { site->closeSoon(player); });
    server.button("dig.broken", "Broken messages", [site](Player &player) { site->sendBroken(player); });
    server.button("dig.several", "Several attachments", [site](Player &player) { site->sendSeveral(player); });
    server.button("dig.cut", "The line breaks", [site](Player &) { site->cut(); });
}
