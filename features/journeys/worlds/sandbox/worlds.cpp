#include "rules.h"

using namespace std::chrono_literals;

namespace Backend::JourneyPart {

int numberIn(const Json &request, const char *member)
{
    return int(request[member].toInteger(-1));
}

void answerJourney(Server &server)
{
    /// Requests that change something and are answered with all of the journey.
    const auto change = [&server](const char *path, auto act) {
        server.answer(path, [&server, act](Player &player, const Json &request) {
            Rules rules(server, player);
            act(rules, request);
            return rules.status();
        });
    };
    change("journey4/user/status", [](Rules &, const Json &) { });
    change("journey4/user/node/switch",
           [](Rules &rules, const Json &request) { rules.switchNode(numberIn(request, "nodeNumber")); });
    change("journey4/user/chapter/switch",
           [](Rules &rules, const Json &request) { rules.switchChapter(numberIn(request, "chapterNumber")); });
    change("journey4/user/node/stage/collect", [](Rules &rules, const Json &request) {
        rules.collectStage(numberIn(request, "nodeNumber"), numberIn(request, "stageNumber"));
    });
    change("journey4/user/node/stage/collect-all", [](Rules &rules, const Json &) { rules.collectAll(); });
    change("journey4/user/node/stage/finish/purchase", [](Rules &rules, const Json &request) {
        rules.finishWithJokers(numberIn(request, "nodeNumber"), numberIn(request, "stageNumber"));
    });
    change("journey4/user/node/plus/purchase",
           [](Rules &rules, const Json &request) { rules.unlockPlus(numberIn(request, "nodeNumber")); });
    change("journey4/user/node/change/revert-collect", [](Rules &rules, const Json &request) {
        rules.revert(numberIn(request, "nodeNumber"), numberIn(request, "stageNumber"));
    });
    change("journey4/user/node/event/start",
           [](Rules &rules, const Json &request) { rules.startEvent(numberIn(request, "nodeNumber")); });
    change("journey4/user/plus-key-factory/collect", [](Rules &rules, const Json &) { rules.collectKeys(); });
    server.answer("journey4/user/journey/restart", [&server](Player &player, const Json &) {
        Rules(server, player).restart();
        return Rules(server, player).status();
    });
}

void answerWorlds(Server &server)
{
    const auto place = [](Rules &rules) {
        return inData({{"worldDetail", rules.worldJson(rules.world())},
                       {"worldChapter", rules.chapterJson(rules.worldState().active)},
                       {"worldChapters", rules.chapters()},
                       {"chapterNodes", rules.nodes(rules.worldState().active)}});
    };
    server.answer("journey4/user/worlds/overview", [&server](Player &player, const Json &) {
        Rules rules(server, player);
        return inData({{"worlds", arrayOf(worlds(), [&](const World &world) { return rules.worldJson(world); })}});
    });
    server.answer("journey4/user/world/get", [&server, place](Player &player, const Json &) {
        Rules rules(server, player);
        return place(rules);
    });
    server.answer("journey4/user/world/switch", [&server, place](Player &player, const Json &request) {
        Rules rules(server, player);
        rules.switchWorld(request["worldSlug"].toText());
        return place(rules);
    });
    server.answer("journey4/user/chapter/overview/get", [&server](Player &player, const Json &request) {
        Rules rules(server, player);
        const int number = numberIn(request, "chapterNumber");
        if (number < 1 || number > rules.world().chapters.size())
            throw Refusal{40, "There is no such chapter"};
        return inData({{"world", rules.worldJson(rules.world())},
                       {"worldChapter", rules.chapterJson(number)},
                       {"chapterNodes", rules.nodes(number)}});
    });
    server.answer("journey4/user/chapter/rewards/collectable", [&server](Player &player, const Json &) {
        return Json::object({{"data", toJson(Rules(server, player).collectables())}});
    });
    server.answer("journey4/user/journey/stats/overview",
                  [&server](Player &player, const Json &) { return Rules(server, player).statistics(); });
    server.answer("journey4/user/journey/plus-keys/convert-info", [&server](Player &player, const Json &) {
        const auto keys = Rules(server, player).journey.keys;
        return inData({{"plusKeyAmount", keys}, {"chips", keys * 10'000}});
    });
    server.answer("journey4/user/journey/plus-keys/convert", [&server](Player &player, const Json &) {
        const auto keys = std::exchange(Rules(server, player).journey.keys, 0);
        if (keys > 0)
            server.grant(player, {{"chips", keys * 10'000}});
        return inData({{"conversionCompleted", keys > 0}});
    });
    server.answer("journey4/user/overcharge-chest/collect", [&server](Player &player, const Json &) {
        auto &journey = Rules(server, player).journey;
        if (journey.overcharge < 50)
            throw Refusal{42, "The chest isn't full"};
        journey.overcharge = 0;
        server.grant(player, {{"chips", 150'000}, {"joker", 10}});
        return Json();
    });
}

void addJourneySwitches(Server &server)
{
    const auto act = [&server](const char *name, const char *title, auto press) {
        server.button(name, title, [&server, press](Player &player) {
            Rules rules(server, player);
            press(rules);
        });
    };
    const auto active = [](Rules &rules) {
        auto *node = rules.activeNode();
        return node ? int(node - rules.chapterState().nodes.data()) : 0;
    };
    act("journey.stage", "Achieve the next stage", [active](Rules &rules) { rules.achieve(active(rules)); });
    act("journey.task", "Achieve the whole task", [active](Rules &rules) {
        const int number = active(rules);
        while (rules.activeNode() && rules.activeNode()->achieved() < rules.activeNode()->stages.size())
            rules.achieve(number);
    });
    act("journey.chest", "Stars for the next chest",
        [](Rules &rules) { rules.fillChests(rules.chapterState().nodes.last().achieved() + 1); });
    act("journey.chapter", "Complete the chapter and go on to the next", [](Rules &rules) {
        rules.fillChests(4);
        for (int chest = 1; chest <= 3; ++chest) {
            const int end = int(rules.chapterState().nodes.size()) - 1;
            const auto &stage = rules.chapterState().nodes.last().stages[chest - 1];
            if (stage.achieved > 0 && stage.collected == 0)
                rules.collectStage(end, chest);
        }
        const auto open = std::ranges::find_if(rules.chapter().next, [&](int next) {
            return rules.worldState().chapters[next - 1].status == ChapterInactive;
        });
        if (open != rules.chapter().next.end())
            rules.switchChapter(*open);
        rules.pushStatus();
    });
    server.switches.choice("journey.find", "What the next compass finds",
                           {"by turns", "treasure-map-piece", "reward", "next-change-subtype", "hidden-path",
                            "next-change-multiplier", "hidden-nodes"});
    act("journey.world", "Finish the world", [](Rules &rules) { rules.finishWorld(); });
    act("journey.win", "Win the time task", [](Rules &rules) { rules.endEvent(true); });
    act("journey.lose", "Lose the time task", [](Rules &rules) { rules.endEvent(false); });
    act("journey.keys", "Give ten keys", [](Rules &rules) {
        rules.journey.keys += 10;
        rules.pushKeys();
    });
    for (const auto &[name, title, points] : {std::tuple("journey.overcharge", "Fill the overcharge chest", 49),
                                              {"journey.overchargeHalf", "Fill half of the overcharge chest", 24}})
        act(name, title, [points](Rules &rules) {
            rules.journey.overcharge = points;
            if (auto *node = rules.activeNode(); node && node->completed == 0)
                node->completed = 1;
            rules.played({});
        });
    server.button("journey.anew", "Start the journey anew", [&server](Player &player) {
        player.state<Journey>() = {};
        Rules(server, player).pushStatus();
    });
    server.switches.choice(
        "journey.season", "The season",
        {"runs", "begins tomorrow", "begins in 10 s", "ends in 10 s", "is over", "another begins in 10 s"},
        [&server](const QString &phase) {
            const auto now = server.clock.now();
            auto &season = server.state<Season>();
            season = {season.number, server.clock.in(-24h), server.clock.in(24h * 29)};
            if (phase == QLatin1StringView("begins tomorrow"))
                season.start = server.clock.in(24h);
            else if (phase == QLatin1StringView("begins in 10 s"))
                season.start = now + 10;
            else if (phase == QLatin1StringView("ends in 10 s"))
                season.end = now + 10;
            else if (phase == QLatin1StringView("is over"))
                season.end = now - 10;
            season.follows = phase == QLatin1StringView("another begins in 10 s");
            if (season.follows)
                season.end = now + 10;
        });
    server.switches.toggle("journey.lobby", "The journey is the lobby, from the next start", false,
                           [&server](bool on) { server.contents.set("lobby/scene", on ? "journey-worlds" : ""); });
    server.switches.toggle("journey.beta", "Beta, from the next start", false,
                           [&server](bool on) { server.contents.set("features/journey4/beta", on); });
    server.switches.toggle("journey.mismatch", "A map that doesn't match", false).disruptive = true;
    server.switches
        .toggle("journey.bundle", "The first chapter has no map", false,
                [&server](bool missing) {
                    server.addBundle(
                        QStringLiteral("journeyworlds/chapters/world-palms/1"),
                        missing ? std::function<BundleFiles()>()
                                : [] { return chapterBundle(worlds().first(), worlds().first().chapters.first()); });
                })
        .disruptive
        = true;
}

} // namespace Backend::JourneyPart

void Backend::Features::worlds(Server &server)
{
    using namespace JourneyPart;
    server.events.addFeature("journey4", 5, 5);
    auto &season = server.state<Season>();
    if (season.end < server.clock.now())
        season = {season.number, server.clock.in(-24h), server.clock.in(24h * 29)};
    answerJourney(server);
    answerWorlds(server);
    server.onRound([&](Player &player, const Round &round) {
        if (player.level >= 5)
            Rules(server, player).played(round);
    });
    server.onAlarm("journey time", [&](Player &player, const Alarm &) { Rules(server, player).timeIsUp(); });
    sellPasses(server);
    server.events.add(
        {.slug = "journey-soon", .type = "journey-announcement", .runs = 48h, .on = false, .teasers = [&](Player &) {
             const auto start = server.clock.in(48h), end = server.clock.in(24h * 32);
             return Json::object({{"_featureteaser",
                                   Json::object({{"teaserTemplate", "Custom"},
                                                 {"teaserAddress", "journeyworlds/teaser/announcement"},
                                                 {"param1", "launch-trailer"},
                                                 {"param2", QString::number(start)},
                                                 {"param3", QString::number(end)}})}});
         }});
    addJourneySwitches(server);
    addSeasonSwitches(server);
    for (const auto &world : JourneyPart::worlds()) {
        server.addBundle(QStringLiteral("journeyworlds/worlds/") + QLatin1StringView(world.slug),
                         [&world] { return worldBundle(world); });
        for (const auto &chapter : world.chapters)
            server.addBundle(
                QStringLiteral("journeyworlds/chapters/%1/%2").arg(QLatin1StringView(world.slug)).arg(chapter.number),
                [&world, &chapter] { return chapterBundle(world, chapter); });
    }
}
