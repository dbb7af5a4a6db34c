#include "calendar.h"

using namespace std::chrono_literals;

namespace Backend::BonusCalendarPart {

void addSwitches(Server &server, Calendar &calendar)
{
    server.switches.choice("bonus-calendar.theme", "Season", {"default", "xmas2022", "halloween", "carnival", "egypt"});
    server.switches.choice("bonus-calendar.offers", "Plus passes", {"two", "one"});
    server.switches.toggle("bonus-calendar.offer-at-start", "The offer opens at the start", false);
    server.switches.toggle("bonus-calendar.broken-talents", "Unreadable levels of talents", false).disruptive = true;
    server.switches.toggle("bonus-calendar.refuse", "Refuse the next request", false).disruptive = true;
    server.button("bonus-calendar.currency", "1,000 currency",
                  [&](Player &player) { calendar.addCurrency(player, 1000); });
    server.button("bonus-calendar.broke", "No currency",
                  [&](Player &player) { calendar.addCurrency(player, -player.state<Season>().currency); });
    server.button("bonus-calendar.fill", "Fill the storage", [&](Player &player) { calendar.fillStorage(player); });
    server.choice("bonus-calendar.draw", "Draw now", {"winner", "loser"}, [&](Player &player, const QString &choice) {
        calendar.drawNow(player, choice == QStringLiteral("winner"));
    });
    server.button("bonus-calendar.today", "Open all doors up to today", [&](Player &player) {
        for (int next = 0; (next = calendar.nextDoor(player.state<Season>())) >= 0;)
            player.state<Season>().opened += next;
    });
    server.choice("bonus-calendar.pass", "Plus pass", {"none", "first", "double", "single"},
                  [](Player &player, const QString &choice) {
                      player.state<Season>().pass = choice == QStringLiteral("none") ? QString() : choice;
                  });
    server.switches.button("bonus-calendar.last-week", "The last week", [&] { server.events.endIn(event, 6 * 24h); });
}

} // namespace Backend::BonusCalendarPart

void Backend::Features::bonuscalendar(Server &server)
{
    using namespace BonusCalendarPart;
    auto &calendar = server.shared<Calendar>();
    addSwitches(server, calendar);
    server.events.addFeature("daily-bonus-calendar2", 5, 5);
    const auto startAnew = [&server](Player &player) {
        player.state<Season>() = {};
        if (server.options.lively)
            player.state<Season>() = {.opened = {}, .currency = 0, .levelProgress = 0, .talents = {}, .tickets = {}};
    };
    server.onDeed("newcomer", [startAnew](Player &player, const Deed &) { startAnew(player); });
    server.events.add(
        {.slug = event,
         .type = "daily-bonus-calendar2",
         .runs = dayCount * 24h,
         .age = 8 * 24h,
         .outputData
         = [&](Player &) { return Json::object({{"variant", server.switches.value("bonus-calendar.theme")}}); },
         .started = [&](Player &player) { calendar.begin(player); },
         .ended =
             [&, startAnew](Player &player) {
                 calendar.sendRest(player);
                 startAnew(player);
             }});
    server.addToHeartbeat([&](Player &, Members &heartbeat, Members &) {
        if (server.switches.isOn("bonus-calendar.offer-at-start"))
            heartbeat.emplaceBack("eventPlusLayer",
                                  Json::object({{"showOnStart", true}, {"eventType", "daily-bonus-calendar2"}}));
    });

    using Act = std::function<Json(Player &, const Json &)>;
    const auto answer = [&](const Name &path, const Act &act) {
        server.answer(Name("daily-bonus-calendar2/user/") + path, [&server, act](Player &player, const Json &request) {
            if (server.switches.isOn("bonus-calendar.refuse")) {
                server.switches.turn("bonus-calendar.refuse", "off");
                throw Refusal{48, "Refused on purpose"};
            }
            return act(player, request);
        });
    };
    server.answer("daily-bonus-calendar2/user/initial",
                  [&](Player &player, const Json &) { return calendar.answer(player); });
    answer("day-reward/collect", [&](Player &player, const Json &request) {
        return calendar.openDoor(player, int(request["day"].toInteger(-1)));
    });
    answer("day-plus-reward/collect", [&](Player &player, const Json &request) {
        return calendar.takePlus(player, int(request["day"].toInteger(-1)));
    });
    answer("secondary/collect", [&](Player &player, const Json &) { return calendar.collectTrophies(player); });
    answer("joker/exchange", [&](Player &player, const Json &request) {
        return calendar.exchange(player, request["jokerAmount"].toInteger());
    });
    answer("booster/buy", [&](Player &player, const Json &) { return calendar.buyBooster(player); });
    answer("talent/buy/dbc-currency", [&](Player &player, const Json &request) {
        return calendar.buyTalent(player, request["talentName"].toText(), false);
    });
    answer("talent/buy/joker", [&](Player &player, const Json &request) {
        return calendar.buyTalent(player, request["talentName"].toText(), true);
    });
    answer("raffle/ticket/buy", [&](Player &player, const Json &request) {
        return calendar.buyTicket(player, request["broadcast"].toText());
    });

    server.book("dbcurrency",
                [&](Player &player, const Reward &reward) { calendar.addCurrency(player, reward.amount); });
    server.provide("pay dbcurrency", [&](Player &player, const Json &amount) {
        const bool enough = player.state<Season>().currency >= amount.toInteger();
        if (enough)
            calendar.addCurrency(player, -amount.toInteger());
        return Json(enough);
    });
    server.book("raffle", [&](Player &player, const Reward &reward) { calendar.bookTickets(player, reward.amount); });
    server.book("dbcmysterybox", [&](Player &player, const Reward &reward) {
        server.grant(player, {{"chips", 100'000 * reward.subType.toInt()}});
    });
    server.onAlarm("calendar draw",
                   [&](Player &player, const Alarm &alarm) { calendar.draw(player, alarm.data.toText()); });
    server.onAlarm("calendar storage", [&](Player &player, const Alarm &) { calendar.keepStorage(player); });
    server.onRound([&](Player &player, const Round &) { calendar.countRound(player); });
    server.provide("shop card plus-pass-dbc", [&](Player &player, const Json &) {
        return Json(server.events.isRunning(event) && player.state<Season>().pass.isEmpty());
    });

    for (const auto &offer : offers)
        server.till.addItem({.slug = offer.slug,
                             .tier = offer.tier,
                             .goods = contentsOf(offer),
                             .kind = "bonus calendar pass",
                             .data = Json(offer.variant),
                             .title = "dbc_default.plus_pass"});
    server.till.onBook("bonus calendar pass",
                       [](Player &player, Order &order) { player.state<Season>().pass = order.data.toText(); });
}
