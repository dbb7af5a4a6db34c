#include "sandbox/server.h"

using namespace std::chrono_literals;

namespace Backend::TearOffPart {

constexpr auto event = "tear-off-calendar";
constexpr auto channel = "_user_plus-calendar";
constexpr int days = 14;
constexpr int gift = days + 1;
constexpr int roundsADay = 30;

struct Leaf {
    int progress = 0; // in thousandths
    bool free = false; // collected
    bool plus = false;
    SAVED(progress, free, plus)
};

struct Leaves {
    QList<Leaf> all;
    bool pass = false;
    bool great = false; // the second of two passes
    int ahead = 0;
    SAVED_AS("tear-off calendar", all, pass, great, ahead)
};

struct TearOff {
    Server &server;

    Leaves &of(Player &player) const
    {
        auto &leaves = player.state<Leaves>();
        if (leaves.all.size() != gift) {
            leaves.all = QList<Leaf>(gift);
            if (server.options.lively)
                return leaves;
            for (int i = 0; i < 5; ++i)
                leaves.all[i] = {.progress = i == 3 ? 450 : 1000, .free = i < 3};
            leaves.all[5].progress = 520;
        }
        return leaves;
    }

    int today(Player &player) const
    {
        const auto start = server.events.run(event).start / Clock::secondsADay;
        return int(std::clamp<qint64>(server.clock.today() - start + 1 + of(player).ahead, 1, gift));
    }

    static Rewards freeOf(int number)
    {
        if (number == gift)
            return {{"chips", 6'000'000}, {"joker", 30}};
        const Rewards all{{"chips", 60'000}, {"joker", 1}, {"chips", 90'000}, {"joker", 2}, {"chips", 130'000}};
        return number % 5 == 0 ? Rewards{{"chips", 150'000}, {"joker", 3}} : Rewards{all[number % all.size()]};
    }

    static Rewards plusOf(int number)
    {
        if (number == gift)
            return {{"chips", 12'000'000}};
        return {{"chips", 200'000 + 50'000 * number},
                {"joker", 2 + number % 4},
                Reward{"xp-booster", 20}.with("multiplier", "2")};
    }

    int priceOf(Player &player, int number) const
    {
        const auto &leaves = of(player);
        if (number < gift)
            return number < today(player) && leaves.all[number - 1].progress < 1000 ? 4 : 0;
        int price = 0;
        if (today(player) == gift) {
            for (int i = 1; i < gift; ++i)
                price += priceOf(player, i);
        }
        return price;
    }

    bool isFull(Player &player, int number) const
    {
        const auto &all = of(player).all;
        return number < gift ? number <= today(player) && all[number - 1].progress >= 1000
                             : std::all_of(all.begin(), all.end() - 1, [](const Leaf &leaf) { return leaf.free; });
    }

    Json stage(Player &player, int number) const
    {
        const auto &leaf = of(player).all[number - 1];
        const int now = today(player);
        // Running, missed, failed, locked, finished: as words or as numbers from 0.
        const int status = number == now ? 0 : number > now ? 3 : leaf.progress >= 1000 ? 4 : 1;
        constexpr const char *words[] = {"running", "missed", "failed", "locked", "finished"};
        return Json::object({{"number", number},
                             {"status", number % 3 ? Json(words[status]) : Json(status)},
                             {"type", number == gift ? "special-reward" : "default"},
                             {"goal", "spins"},
                             {"progress", leaf.progress / 10},
                             {"collectable", isFull(player, number) && !leaf.free},
                             {"collectedRewardsFree", leaf.free},
                             {"collectedRewardsPlus", leaf.plus},
                             {"rewardsFree", toJson(freeOf(number))},
                             {"rewardsPlus", toJson(plusOf(number))},
                             {"expireDiff", server.clock.nextMidnight() - server.clock.now()},
                             {"jokerPrice", priceOf(player, number)}});
    }

    static Json pass(const char *slug, int tier, qint64 chips, qint64 others)
    {
        const Rewards details{{"chips", chips},
                              {"joker", 52},
                              Reward::cosmetic("frame-clover"),
                              Reward{"xp-booster", 60}.with("multiplier", "2")};
        return Json::object({{"slug", slug},
                             {"tier", 1},
                             {"mobileUsdPrice", tier},
                             {"priceWas", nullptr},
                             {"currency", "USD"},
                             {"details", toJson(details)},
                             {"chipsTotal", chips + others},
                             {"chipsOnlyTotal", chips}});
    }

    Json status(Player &player) const
    {
        const auto &leaves = of(player);
        const auto [start, end] = server.events.run(event);
        QList<Json> stages;
        for (int number = 1; number <= gift; ++number)
            stages += stage(player, number);
        QList<Json> passes{pass("tear-off-pass", 499, 5'000'000, 4'000'000)};
        if (server.switches.is("tear-off.offers", "2"))
            passes += pass("tear-off-pass-double", 999, 14'000'000, 8'000'000);
        const qint64 lastGoal = today(player) == gift ? server.clock.now() - 60 : start + days * Clock::secondsADay;
        return inData({{"expireLastGoal", lastGoal},
                       {"expireCalendar", end},
                       {"stageUnit", "day"},
                       {"stageAmount", 1},
                       {"plusEnabled", leaves.pass},
                       {"plusChipsMultiplier", leaves.great},
                       {"stages", Json::array(stages)},
                       {"plusShopItems", Json::array(passes)},
                       {"boosterExpireDiff", 0},
                       {"boosterJokerPrice", 8}});
    }

    int asked(const Json &request) const
    {
        const auto number = request["number"].toInteger();
        if (number < 1 || number > gift)
            throw Refusal{404, "There is no such day"};
        return int(number);
    }

    Json collect(Player &player, const Json &request) const
    {
        if (server.switches.isOn("tear-off.refuse")) {
            server.switches.turn("tear-off.refuse", "off");
            throw Refusal{59, "Not now"};
        }
        const int number = asked(request);
        auto &leaf = of(player).all[number - 1];
        if (leaf.free || !isFull(player, number))
            throw Refusal{50, "There is nothing to collect"};
        leaf.free = true;
        server.grant(player, freeOf(number));
        return inData({{"number", number}});
    }

    Json collectPlus(Player &player, const Json &request) const
    {
        const int number = asked(request);
        auto &leaf = of(player).all[number - 1];
        if (!of(player).pass || !leaf.free || leaf.plus)
            throw Refusal{50, "There is nothing to collect"};
        leaf.plus = true;
        server.grant(player, plusOf(number));
        return inData({{"number", number}});
    }

    Rewards takeAll(Player &player) const
    {
        Rewards all;
        for (int number = 1; number <= gift; ++number) {
            auto &leaf = of(player).all[number - 1];
            if (isFull(player, number) && !std::exchange(leaf.free, true))
                all += freeOf(number);
            else if (!isFull(player, number))
                continue;
            if (of(player).pass && !std::exchange(leaf.plus, true))
                all += plusOf(number);
        }
        return all;
    }

    Json collectAll(Player &player) const
    {
        const auto all = takeAll(player);
        if (all.isEmpty())
            throw Refusal{50, "There is nothing to collect"};
        server.grant(player, all);
        return inData({{"rewards", toJson(all)}});
    }

    Json unlock(Player &player, int number, qint64 price) const
    {
        if (price < 1 || price != priceOf(player, number))
            throw Refusal{51, "The price has changed"};
        server.spendJokers(player, price);
        for (int i = 1; i < gift; ++i) {
            if (i == number || (number == gift && i < today(player)))
                of(player).all[i - 1].progress = 1000;
        }
        return status(player);
    }

    void tell(Player &player, const char *what, const Members &more = {}) const
    {
        server.push(player, channel, Json::object(Members{{"event", what}} + more));
    }

    void add(Player &player, int thousandths) const
    {
        const int number = today(player);
        auto &progress = of(player).all[number - 1].progress;
        if (number == gift || progress >= 1000)
            return;
        progress = std::min(1000, progress + thousandths);
        tell(player, progress >= 1000 ? "stage-achieved" : "stage-progress",
             {{"number", number}, {"progress", progress / 10}});
    }

    void end(Player &player, bool withMissedDays) const
    {
        auto &leaves = of(player);
        leaves.ahead += gift - today(player);
        for (int i = 0; i < days; ++i)
            leaves.all[i] = {.progress = withMissedDays && i % 5 == 3 ? 400 : 1000, .free = i < days - 2 && i % 5 != 3};
        leaves.all.last() = {};
        tell(player, "plus-enabled");
    }

    /// What is finished when the calendar is gone comes by mail.
    void sendRest(Player &player) const
    {
        of(player).ahead = days; // the clock counts the days of the next calendar already
        server.tell(player, "prize left behind", 1, toJson(takeAll(player)));
    }

    void own(Player &player, bool pass, bool great) const
    {
        of(player).pass = pass;
        of(player).great = great;
        tell(player, "plus-enabled");
    }
};

void sell(Server &server, TearOff &part)
{
    server.till.addItem({.slug = "tear-off-pass",
                         .tier = 499,
                         .goods = {{"chips", 5'000'000}, {"joker", 40}, Reward::cosmetic("frame-clover")},
                         .kind = "tear-off-pass",
                         .data = false,
                         .title = "pluscalendar_default.pass_title"});
    server.till.addItem({.slug = "tear-off-pass-double",
                         .tier = 999,
                         .goods = {{"chips", 14'000'000}, {"joker", 40}, Reward::cosmetic("frame-clover")},
                         .kind = "tear-off-pass",
                         .data = true,
                         .title = "pluscalendar_default.pass_title"});
    server.till.onBook("tear-off-pass",
                       [&](Player &player, Order &order) { part.own(player, true, order.data.toBool()); });
}

void addSwitches(Server &server, TearOff &part)
{
    server.switches.choice("tear-off.offers", "Passes on offer", {"1", "2"});
    server.switches.choice("tear-off.theme", "Theme", {"default", "winter"});
    server.switches.toggle("tear-off.greet", "Offer the pass at the start", false);
    server.switches.toggle("tear-off.refuse", "Refuse the next collect", false);
    server.button("tear-off.fill", "Fill today", [&](Player &player) { part.add(player, 1000); });
    server.button("tear-off.over", "The calendar's end, with all days done",
                  [&](Player &player) { part.end(player, false); });
    server.button("tear-off.over-missed", "The calendar's end, with missed days",
                  [&](Player &player) { part.end(player, true); });
    server.button("tear-off.pass", "Give the pass", [&](Player &player) { part.own(player, true, false); });
    server.button("tear-off.no-pass", "Take the pass away", [&](Player &player) { part.own(player, false, false); });
}

} // namespace Backend::TearOffPart

void Backend::Features::pluscalendar(Server &server)
{
    using namespace TearOffPart;
    auto &part = server.shared<TearOff>();
    server.events.addFeature("plus-calendar", 5, 5);
    const std::chrono::seconds sinceMidnight(server.clock.now() % Clock::secondsADay); // a newcomer has missed no day
    server.events.add(
        {.slug = event,
         .type = "plus-calendar",
         .runs = (days + 2) * 24h,
         .on = false,
         .age = server.options.lively ? sinceMidnight : 5 * 24h,
         .outputData = [&](Player &) { return Json::object({{"variant", server.switches.value("tear-off.theme")}}); },
         .ended =
             [&](Player &player) {
                 if (!player.state<Leaves>().all.isEmpty())
                     part.sendRest(player);
                 player.state<Leaves>() = {};
             }});
    addSwitches(server, part);
    sell(server, part);
    server.answer("plus-calendar/calendar/get", [&](Player &player, const Json &) { return part.status(player); });
    server.answer("plus-calendar/calendar/reward/collect", std::bind_front(&TearOff::collect, &part));
    server.answer("plus-calendar/calendar/plus-reward/collect", std::bind_front(&TearOff::collectPlus, &part));
    server.answer("plus-calendar/calendar/rewards/collect",
                  [&](Player &player, const Json &) { return part.collectAll(player); });
    server.answer("plus-calendar/calendar/reward/buy", [&](Player &player, const Json &request) {
        return part.unlock(player, part.asked(request), request["price"].toInteger());
    });
    server.answer("plus-calendar/calendar/unlock-all/buy", [&](Player &player, const Json &request) {
        return part.unlock(player, gift, request["price"].toInteger());
    });
    server.onRound([&](Player &player, const Round &) {
        if (server.events.isRunning(event)) {
            const auto booster = server.ask(player, "booster", "plus-calendar-booster").toReal(1);
            part.add(player, int(1000.0 / roundsADay * std::max(1.0, booster)) + 1);
        }
    });
    server.provide("shop card plus-pass", [&](Player &, const Json &) { return server.events.isRunning(event); });
    server.addToHeartbeat([&](Player &, Members &heartbeat, Members &) {
        if (server.switches.isOn("tear-off.greet"))
            heartbeat.emplaceBack("eventPlusLayer",
                                  Json::object({{"showOnStart", true}, {"eventType", "plus-calendar"}}));
    });
}
