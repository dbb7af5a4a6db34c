#include "voyage.h"

using namespace Qt::StringLiterals;
using namespace std::chrono_literals;

namespace Backend::JackpotPart {

Json offerOf(const Voyage &journey, const Chart &chart, const QString &current, const QString &locale)
{
    const bool isCurrent = current == QLatin1StringView(chart.slug) && journey.isUnderWay();
    Members members{{"Status",
                     chart.blocked                       ? "Blocked"
                         : isCurrent                     ? "Current"
                         : chart.jokers + chart.tier > 0 ? "Buyable"
                                                         : "Playable"},
                    {"Slug", chart.slug},
                    {"Name", chart.name.in(locale)},
                    {"Duration", 72 * 3600},
                    {"JokerPrice", chart.jokers},
                    {"DifficultyLevel", chart.difficulty},
                    {"RewardLevel", chart.reward},
                    {"NewMap", chart.isNew},
                    {"TimeLimited", chart.limited}};
    if (chart.tier > 0)
        members.emplaceBack(
            "ShopItem",
            Json::object({{"Slug", "journey3-"_L1 + QLatin1StringView(chart.slug)}, {"MobileUsdPrice", chart.tier}}));
    return Json::object(members);
}

} // namespace Backend::JackpotPart

void Backend::Features::jackpotjourney(Server &server)
{
    using namespace JackpotPart;
    server.events.addFeature("journey3", 5, 5);
    server.answer("journey3/journey/get-v2",
                  [&](Player &player, const Json &) { return Voyage(server, player).state(); });
    server.answer("journey3/map-selector/get", [&](Player &player, const Json &) {
        Voyage journey(server, player);
        return inData({{"Maps", arrayOf(charts, [&](const Chart &chart) {
                            return offerOf(journey, chart, journey.travel().map, player.locale);
                        })}});
    });
    server.answer("journey3/map-selector/select", [&](Player &player, const Json &request) {
        const auto &chart = chartOf(request["map"].toText());
        if (chart.blocked || chart.tier > 0 || request["price"].toInteger(-1) != chart.jokers)
            throw Refusal{41, "This chart isn't to be had like that"};
        if (chart.jokers > 0)
            server.spendJokers(player, chart.jokers);
        Voyage(server, player).begin(request["map"].toText());
        return Json();
    });
    server.answer("journey3/map-selector/buy", [&](Player &player, const Json &request) {
        const auto &chart = chartOf(request["map"].toText());
        if (chart.tier == 0)
            throw Refusal{41, "This chart isn't sold"};
        return inData({{"ShoppingCartId",
                        server.till.cart(player,
                                         {.tier = chart.tier,
                                          .kind = "journey3 map",
                                          .data = Json(request["map"].toText()),
                                          .title = chart.name.in(player.locale)})}});
    });
    server.till.onBook("journey3 map",
                       [&](Player &player, Order &order) { Voyage(server, player).begin(order.data.toText()); });
    server.answer("journey3/node/tasks/get", [&](Player &player, const Json &request) {
        const Voyage journey(server, player);
        return journey.tasks(journey.portIn(request));
    });
    server.answer("journey3/node/task/finish", [&](Player &player, const Json &request) {
        Voyage journey(server, player);
        auto &task = journey.task(request);
        if (task.status != 0)
            throw Refusal{42, "This task is done"};
        server.spendJokers(player, finishPrice);
        task.status = 1;
        return journey.tasks(journey.portIn(request));
    });
    server.answer("journey3/node/task/collect", [&](Player &player, const Json &request) {
        Voyage journey(server, player);
        auto &task = journey.task(request);
        if (task.status != 1)
            throw Refusal{42, "There is nothing to collect"};
        task.status = 2;
        const int port = int(request["slug"].toInteger());
        if (journey.kind(port) == 'G')
            server.grant(player, {{"chips", 3000 * (request["taskId"].toInteger() - port * 10 + 1)}});
        server.tell(player, "stars won");
        return journey.state();
    });
    server.answer("journey3/node/reward/collect", [&](Player &player, const Json &request) {
        Voyage journey(server, player);
        const int port = journey.portIn(request);
        auto &here = journey.travel().ports[port];
        if (!here.tasks.isEmpty() || here.collected)
            throw Refusal{42, "There is nothing to collect"};
        here.collected = true;
        server.grant(player, journey.rewardsOf(port));
        journey.travel().finished = journey.kind(port) == 'T';
        return Json();
    });
    server.onRound([&](Player &player, const Round &round) {
        if (player.state<Travel>().map.isEmpty())
            return;
        Voyage journey(server, player);
        for (int port = 0; journey.isUnderWay() && port < journey.travel().ports.size(); ++port) {
            const bool isHere = journey.gameOf(port) == round.game;
            if (journey.kind(port) != 'G' || journey.status(port) != 2
                || !(isHere || server.ask(player, "is golden", round.game).toBool()))
                continue;
            if (isHere) {
                journey.add(port, 0, 1);
                journey.add(port, 1, double(round.bet));
                if (journey.travel().ports[port].tasks.size() > 3 && round.bet >= 1000)
                    journey.add(port, 3, round.win > 0);
            }
            journey.add(port, 2, double(round.win)); // the one that a golden game may do as well
            return;
        }
    });
    server.onDeed("video seen", [&](Player &player, const Deed &) {
        Voyage journey(server, player);
        for (int port = 0; journey.isUnderWay() && port < journey.travel().ports.size(); ++port) {
            if (journey.kind(port) == 'V' && journey.status(port) == 2) {
                journey.add(port, 0, 1);
                return;
            }
        }
    });
    server.choice("journey3.begin", "Begin a chart", {"lagoon", "storm", "coral", "volcano"},
                  [&](Player &player, const QString &chart) { Voyage(server, player).begin(chart); });
    server.button("journey3.task", "Achieve a task", [&](Player &player) { Voyage(server, player).achieveNext(); });
    server.button("journey3.stars", "All stars of the chart", [&](Player &player) {
        for (auto &port : Voyage(server, player).travel().ports) {
            for (auto &task : port.tasks)
                task.status = 2;
        }
    });
    server.button("journey3.end", "The chart runs out in 10 s",
                  [&](Player &player) { player.state<Travel>().expired = server.clock.in(10s); });
    for (const auto &chart : charts)
        server.addBundle(QString(u"jackpotjourney/"_s + QLatin1StringView(chart.slug)),
                         [&chart] { return bundleOf(chart); });
}
