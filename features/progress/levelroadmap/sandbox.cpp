#include "sandbox/server.h"
#include "sandbox/texts.h"

using namespace Qt::StringLiterals;

namespace Backend::RoadmapPart {

struct Stop {
    int level;
    Name slug;
    Title name;
    Title description;
    Rewards rewards;
};

struct Collected {
    QList<int> levels{2, 4, 5, 8};
    SAVED_AS("level-roadmap", levels)
};

/// From level 12 on all features are open. What still comes are games with joker jackpots, each at its level.
void addNewGames(QList<Stop> &stops)
{
    int count = 0;
    for (const auto &slug : Catalogue::get().cluster("joker-jackpot")) {
        const auto &game = *Catalogue::get().bySlug(slug);
        if (game.unlockLevel < 2)
            continue;
        const auto place = std::ranges::find_if(stops, [&](const Stop &stop) { return stop.level > game.unlockLevel; });
        stops.insert(
            place,
            {game.unlockLevel,
             count % 2 == 0 ? u"joker-jackpot"_s : u"extra-jackpots"_s,
             {game.titleIn(u"en"_s), game.titleIn(u"de"_s), game.titleIn(u"pl"_s)},
             {"A new game opens, with a joker jackpot of its own.",
              "Ein neues Spiel mit eigenem Joker-Jackpot öffnet sich.",
              "Otwiera się nowa gra z własnym jackpotem jokera."},
             count % 2 == 0 ? Rewards{{"joker", 5 * (count + 1)}} : Rewards{{"chips", 125'000 * (count + 1)}}});
        ++count;
    }
}

/// The last one is the great sign. One pays nothing, and one belongs to a feature that no client shows.
QList<Stop> stopsOf(const Server &server)
{
    if (server.switches.isOn("level-roadmap.none"))
        return {};
    QList<Stop> stops{
        {2,
         "magic-wheel",
         {"Magic wheel", "Zauberrad", "Magiczne koło"},
         {"Spin it every few hours for free chips.", "Dreh es alle paar Stunden für Gratis-Chips.",
          "Zakręć nim co kilka godzin po darmowe żetony."},
         {{"chips", 20'000}}},
        {4,
         "treasure-hunt",
         {"Fortuna's chest", "Fortunas Truhe", "Skrzynia Fortuny"},
         {"Three tasks open it, and nobody knows what is inside.",
          "Drei Aufgaben öffnen sie, und niemand weiß, was darin ist.",
          "Otwierają ją trzy zadania, a nikt nie wie, co jest w środku."},
         {{"chips", 40'000}}},
        {5,
         "trophy-shop",
         {"Trophy shop", "Trophäenshop", "Wymiana trofeów"},
         {"Your trophies buy boosters, jokers and more.", "Für Trophäen gibt es Booster, Joker und mehr.",
          "Za trofea kupisz boostery, jokery i nie tylko."},
         {{"joker", 2}}},
        {8,
         "achievement",
         {"Achievements", "Erfolge", "Osiągnięcia"},
         {"Medals, ranks, and gems for whatever you do.", "Medaillen, Ränge und Edelsteine für alles, was du tust.",
          "Medale, rangi i klejnoty za wszystko, co robisz."},
         {{"achievement-gems", 10}}},
        {10,
         "clubs",
         {"Clubs", "Clubs", "Kluby"},
         {"Play together, chat, and share a jackpot.", "Spielt zusammen, chattet und teilt einen Jackpot.",
          "Grajcie razem, rozmawiajcie i dzielcie jackpot."},
         {}},
        {12,
         "daily-login-bonus",
         {"Daily calendar", "Täglicher Kalender", "Bonus dzienny"},
         {"A gift for every day on which you come.", "Ein Geschenk für jeden Tag, an dem du kommst.",
          "Prezent za każdy dzień, w którym tu zajrzysz."},
         {{"chips", 60'000}}},
        {26, "idle-slot", {"Spin bot", "Spin-Bot", "Spin-bot"}, {}, {{"chips", 1'000}}},
        {100,
         "fabulous-las-vegas",
         {"City of lights", "Stadt der Lichter", "Miasto świateł"},
         {"Everything is open to you.", "Dir steht alles offen.", "Wszystko stoi przed tobą otworem."},
         {{"chips", 10'000'000}}}};
    addNewGames(stops);
    if (server.switches.isOn("level-roadmap.long")) {
        for (int level = 108; level <= 1000; level += 8)
            stops.insert(stops.size() - 1,
                         {level,
                          "golden-slot",
                          {"Golden game", "Goldenes Spiel", "Złota gra"},
                          {"A game of your choice shines in gold.", "Ein Spiel deiner Wahl glänzt golden.",
                           "Wybrana przez ciebie gra lśni złotem."},
                          {{"joker", 3}}});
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
    Members item{{"Name", stop.name.in(player.locale)},
                 {"Slug", stop.slug},
                 {"Description", stop.description.in(player.locale)},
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
    server.onDeed("newcomer", [](Player &player, const Deed &) { player.state<Collected>().levels.clear(); });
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
