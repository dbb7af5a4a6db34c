#include "sandbox/server.h"

using namespace Qt::StringLiterals;

namespace Backend::RoadmapPart {

struct Stop {
    int level;
    Name slug;
    Name name;
    Name description;
    Rewards rewards;
};

struct Collected {
    QList<int> levels{2, 4, 5, 8};
    SAVED_AS("level-roadmap", levels)
};

/// The last one is the great sign. One pays nothing, and one belongs to a feature that no client shows.
QList<Stop> stopsOf(const Server &server)
{
    if (server.switches.isOn("level-roadmap.none"))
        return {};
    QList<Stop> stops{
        {2, "magic-wheel", "Magic wheel", "Spin it every few hours for free chips.", {{"chips", 20'000}}},
        {4,
         "treasure-hunt",
         "Fortuna's chest",
         "Three tasks open it, and nobody knows what is inside.",
         {{"chips", 40'000}}},
        {5, "trophy-shop", "Trophy shop", "Your trophies buy boosters, jokers and more.", {{"joker", 2}}},
        {8, "achievement", "Achievements", "Medals, ranks, and gems for whatever you do.", {{"achievement-gems", 10}}},
        {12, "daily-login-bonus", "Daily calendar", "A gift for every day on which you come.", {{"chips", 60'000}}},
        {15, "joker-jackpot", "Joker jackpots", "Jokers bring you closer to the great pots.", {{"joker", 5}}},
        {20, "fortunas-wheel", "Fortuna's wheel", "Tokens set the drum of the goddess turning.", {}},
        {26, "idle-slot", "Spin bot", "", {{"chips", 1'000}}},
        {30, "clubs", "Clubs", "Play together, chat, and share a jackpot.", {{"chips", 250'000}}},
        {40, "piggy-bank", "Bigger piggy bank", "It holds twice as much.", {{"chips", 500'000}}},
        {55, "league2", "League", "Climb from division to division.", {{"joker", 15}}},
        {85, "personal-jackpots", "Your own jackpot", "It grows with every round that you play.", {{"joker", 25}}},
        {100, "fabulous-las-vegas", "City of lights", "Everything is open to you.", {{"chips", 10'000'000}}}};
    if (server.switches.isOn("level-roadmap.long")) {
        for (int level = 108; level <= 1000; level += 8)
            stops.insert(
                stops.size() - 1,
                {level, "golden-slot", "Golden slot", "A game of your choice shines in gold.", {{"joker", 3}}});
        stops.last().level = 1000;
    }
    return stops;
}

/// A player begins with the first milestones behind him, unless they still lie ahead.
QList<int> &collectedBy(Player &player)
{
    auto &levels = player.state<Collected>().levels;
    levels.removeIf([&](int level) { return level > player.level; });
    return levels;
}

Json milestoneOf(Player &player, const Stop &stop)
{
    Members item{{"Name", stop.name},
                 {"Slug", stop.slug},
                 {"Description", stop.description},
                 {"Collected", collectedBy(player).contains(stop.level)}};
    if (!stop.rewards.isEmpty())
        item.emplaceBack("Rewards", toJson(stop.rewards));
    return Json::object({{"Level", stop.level}, {"Items", Json::array({Json::object(item)})}});
}

bool isOpen(Player &player, const Stop &stop)
{
    return !stop.rewards.isEmpty() && stop.level <= player.level && !collectedBy(player).contains(stop.level);
}

Json roadOf(const Server &server, Player &player)
{
    const auto stops = stopsOf(server);
    return inData({{"Milestones", arrayOf(stops, [&](const Stop &stop) { return milestoneOf(player, stop); })},
                   {"CountMilestones", stops.size()},
                   {"OpenRewards", std::ranges::any_of(stops, [&](const Stop &stop) { return isOpen(player, stop); })},
                   {"UserLevel", player.level}});
}

Json collect(Server &server, Player &player, const Json &request)
{
    const auto stops = stopsOf(server);
    const auto stop = std::ranges::find(stops, request["milestoneLevel"].toInteger(), &Stop::level);
    if (stop == stops.end() || !isOpen(player, *stop))
        throw Refusal{40, "There is nothing to collect at this level"};
    collectedBy(player) += stop->level;
    server.grant(player, stop->rewards);
    return inData({{"Milestones", Json::array({milestoneOf(player, *stop)})}});
}

} // namespace Backend::RoadmapPart

void Backend::Features::levelroadmap(Server &server)
{
    using namespace RoadmapPart;
    server.events.addFeature("level-roadmap", 2, 2);
    server.addToHeartbeat([](Player &player, Members &, Members &) { collectedBy(player); });
    server.answer("road-to-vegas/get", [&](Player &player, const Json &) { return roadOf(server, player); });
    server.answer("road-to-vegas/fetch", [&](Player &player, const Json &) { return roadOf(server, player); });
    server.answer("road-to-vegas/collect",
                  [&](Player &player, const Json &request) { return collect(server, player, request); });

    server.switches.toggle("level-roadmap.none", "No milestones", false);
    server.switches.toggle("level-roadmap.long", "A road of 1,000 levels", false);
    server.button("level-roadmap.next", "Reach the next milestone", [&](Player &player) {
        for (const auto &stop : stopsOf(server)) {
            if (stop.level > player.level && stop.slug != u"idle-slot") {
                server.switches.turn("account.reachLevel", QString::number(stop.level));
                return;
            }
        }
    });
}
