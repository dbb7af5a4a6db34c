#include "season.h"

using namespace std::chrono_literals;

namespace Backend::Seasons {

static const QList<Plan> &plans()
{
    static const QList<Plan> all{{"plus-calendar2-reef", "reef"},
                                 {"plus-calendar2-blossom", "blossom", false, 14},
                                 {"plus-calendar2-mountdoom", "volcano", true}};
    return all;
}

static const Plan &planOf(const Server &server, const Json &request)
{
    for (const auto &plan : plans()) {
        if (plan.slug == request["eventSlug"].toText() && server.events.isRunning(plan.slug))
            return plan;
    }
    throw Refusal{404, "There is no such season"};
}

static void forEach(Server &server, Player &player, const std::function<void(Run &)> &act)
{
    for (const auto &plan : plans()) {
        if (server.events.isRunning(plan.slug)) {
            Run run(server, player, plan);
            act(run);
        }
    }
}

/// Tiles of the backend's own that open the screens which nothing in the client leads to.
static Json moreTeasers(const Server &server)
{
    if (!server.switches.isOn("plus-season.teasers"))
        return Json::object({});
    QList<Json> tiles;
    for (const auto *scene : {"plusscene", "overchargescene", "seasonbonusscene", "helpscene"}) {
        tiles += Json::object({{"teaserTemplate", "RemoteImage"},
                               {"asset", QStringLiteral("events/pluscalendar2/reef/feature.png")},
                               {"action", "open_popup_scene"},
                               {"param1", QStringLiteral("pluscalendar2/scenes/") + QLatin1StringView(scene)}});
    }
    return Json::object({{"_featureteaser", Json::array(tiles)}});
}

static void addEvents(Server &server)
{
    constexpr int daysToCollect = 2; // once the last goal is over
    const std::chrono::seconds sinceMidnight(server.clock.now() % Clock::secondsADay); // a newcomer has missed no day
    for (const auto &plan : plans()) {
        const bool first = &plan == &plans().first();
        server.events.add(
            {.slug = plan.slug,
             .type = "plus-calendar2",
             .runs = std::chrono::days(plan.days + daysToCollect),
             .on = first,
             .age = server.options.lively ? sinceMidnight : 8 * 24h,
             .outputData =
                 [&server, &plan](Player &) {
                     return Json::object({{"variant", plan.theme},
                                          {"offerSlug", "season-deal"},
                                          {"showPlusOnStart", server.switches.isOn("plus-season.greet")}});
                 },
             .teasers = [&server, first](Player &) { return first ? moreTeasers(server) : Json::object({}); },
             .ended =
                 [&server, &plan](Player &player) {
                     if (player.state<Kept>().bySlug.contains(plan.slug))
                         Run(server, player, plan).sendRest();
                     player.state<Kept>().bySlug.remove(plan.slug);
                 }});
    }
}

static void sell(Server &server)
{
    const auto add = [&](const Plan &plan, const char *tiers, int tier, const char *title) {
        server.till.addItem({.slug = QStringLiteral("%1-%2").arg(plan.slug, QLatin1StringView(tiers)),
                             .tier = tier,
                             .goods = goodsOf(tiers),
                             .kind = "plus-season",
                             .data = Json::object({{"eventSlug", plan.slug}, {"tiers", tiers}}),
                             .title = title});
    };
    for (const auto &plan : plans()) {
        add(plan, "ultimate", 1999, "pluscalendar2.ultimate");
        if (!plan.hasPlus)
            continue;
        add(plan, "plus", 999, "pluscalendar2.tier_plus");
        add(plan, "complete", 2249, "pluscalendar2.both_tiers");
    }
    server.till.onBook("plus-season", [&](Player &player, Order &order) {
        for (const auto &plan : plans()) {
            if (plan.slug != order.data["eventSlug"].toText())
                continue;
            const auto &season = player.state<Kept>().bySlug[plan.slug];
            const auto tiers = order.data["tiers"].toText();
            Run(server, player, plan).own(season.plus || tiers != u"ultimate", season.ultimate || tiers != u"plus");
        }
    });
}

static void addSwitches(Server &server)
{
    const auto button = [&](const char *name, const char *title, void (*act)(Run &)) {
        server.button(name, title, [&server, act](Player &player) { forEach(server, player, act); });
    };
    button("plus-season.fill", "Fill today", [](Run &run) { run.fillToday(); });
    button("plus-season.chest", "Today is done, and the chest is full", [](Run &run) { run.fillChest(); });
    button("plus-season.lend", "Lend the chest for 60 seconds", [](Run &run) { run.lendChest(); });
    button("plus-season.last-day", "The last day is full", [](Run &run) { run.moveTo(28, true); });
    button("plus-season.over", "The season's end, with all days done", [](Run &run) { run.moveTo(29, false); });
    button("plus-season.over-missed", "The season's end, with missed days", [](Run &run) { run.moveTo(29, true); });
    button("plus-season.no-passes", "Take the passes away", [](Run &run) { run.own(false, false); });
    button("plus-season.passes", "Give all passes", [](Run &run) { run.own(true, true); });
    server.switches.toggle("plus-season.no-chest", "There is no chest", false);
    server.switches.toggle("plus-season.greet", "Offer the pass at the start", false);
    server.switches.toggle("plus-season.teasers", "Tiles for the screens without an opener", false);
    server.switches.toggle("plus-season.refuse", "Refuse the next collect", false);
}

static void refuseIfTold(Server &server)
{
    if (!server.switches.isOn("plus-season.refuse"))
        return;
    server.switches.turn("plus-season.refuse", "off");
    throw Refusal{59, "Not now"};
}

} // namespace Backend::Seasons

void Backend::Features::pluscalendar2(Server &server)
{
    using namespace Seasons;
    server.events.addFeature("plus-calendar2", 5, 5);
    addEvents(server);
    addSwitches(server);
    sell(server);
    serveSeasonPictures(server);
    const auto answer = [&](const char *path, Json (*act)(Run &, const Json &)) {
        server.answer(path, [&server, act](Player &player, const Json &request) {
            Run run(server, player, planOf(server, request));
            return act(run, request);
        });
    };
    const auto collect = [&](const char *path, Json (*act)(Run &, const Json &)) {
        server.answer(path, [&server, act](Player &player, const Json &request) {
            refuseIfTold(server);
            Run run(server, player, planOf(server, request));
            return act(run, request);
        });
    };
    answer("plus-calendar2/status", [](Run &run, const Json &) { return run.status(); });
    collect("plus-calendar2/reward/collect",
            [](Run &run, const Json &request) { return run.collect(int(request["number"].toInteger())); });
    collect("plus-calendar2/rewards/collect", [](Run &run, const Json &) { return run.collectAll(); });
    answer("plus-calendar2/rewards/buy-collect",
           [](Run &run, const Json &request) { return run.finishAll(int(request["price"].toInteger())); });
    answer("plus-calendar2/reward/buy", [](Run &run, const Json &request) {
        run.buyDay(int(request["number"].toInteger()), int(request["price"].toInteger()));
        return run.status();
    });
    answer("plus-calendar2/booster/buy", [](Run &run, const Json &) {
        run.buyBooster();
        return inData({{"boosterExpireDiff", 3600}});
    });
    collect("plus-calendar2/overcharge-chest/collect", [](Run &run, const Json &) {
        run.collectChest();
        return Json::object({});
    });
    server.onRound([&](Player &player, const Round &) { forEach(server, player, [](Run &run) { run.play(); }); });
    server.provide("shop card plus-pass-pc2",
                   [&](Player &, const Json &) { return server.events.isRunning("plus-calendar2-reef"); });
    server.book("pluscalendar2chest", [](Player &, const Reward &) { }); // comes with the pass
}
