#include "sandbox/server.h"
#include "sandbox/texts.h"

namespace Backend::BoxPart {

struct Box {
    int number = 0; // counts up
    int index = 1; // of its type
    int progress = 0;
    SAVED(number, index, progress)
};

struct Boxes {
    QList<Box> queue{{1, 2, 0}, {2, 4, 0}}; // the first one fills
    int last = 2;
    SAVED_AS("payment boxes", queue, last)

    void add(int index) { queue += Box{++last, index, 0}; }
};

Rewards contents(const Server &server, const Box &box)
{
    const qint64 worth = std::min(box.index, 5);
    const Reward spins = Reward{"xp-booster", 25 * worth}.with("multiplier", "2");
    const auto rewards = Rewards{{"jackpotJoker", 10 * worth}, {"chips", 2'000'000 * worth + 500'000}, spins};
    if (server.switches.isOn("payment-box.rich"))
        return rewards
            + Rewards{{"goldenslot", 3}, {"loyaltyPoints", 2500}, {"sticker-pack", 1, "tier-3"}, {"chips", 750'000}};
    return server.switches.isOn("payment-box.two-rewards") ? rewards.first(2) : rewards;
}

Json toJson(const Server &server, const Player &player, const Box &box, bool fills)
{
    const auto name = QStringLiteral("rewards.paymentbox_%1").arg(std::clamp(box.index, 1, 5));
    const auto rewards = contents(server, box);
    QList<Json> info;
    for (const auto &reward : rewards) {
        static const QHash<QString, Title> names{
            {QStringLiteral("chips"), {"%1 Chips", "%1 Chips", "Żetony: %1"}},
            {QStringLiteral("jackpotJoker"), {"%1 Jokers", "%1 Joker", "Jokery: %1"}},
            {QStringLiteral("goldenslot"), {"%1 Golden days", "%1 goldene Tage", "Złote dni: %1"}},
            {QStringLiteral("loyaltyPoints"), {"%1 Loyalty points", "%1 Treuepunkte", "Punkty lojalności: %1"}},
            {QStringLiteral("sticker-pack"), {"%1 Sticker pack", "%1 Stickerpäckchen", "Paczka naklejek: %1"}}};
        const Title spins{"%1 Booster spins", "%1 Booster-Spins", "Spiny z boosterem: %1"};
        info += Json::array({Json(names.value(reward.type, spins).in(player.locale).arg(grouped(reward.amount)))});
    }
    return Json::object({{"order", box.number},
                         {"name", textOf(name, player.locale)},
                         {"type", QStringLiteral("paymentBox_%1").arg(box.index)},
                         {"progress", fills ? box.progress : 0},
                         {"rewards", toJson(rewards)},
                         {"info", Json::array(info)},
                         {"status",
                          !fills                    ? "open"
                              : box.progress >= 100 ? "collectable"
                                                    : "active"}});
}

Json stateOf(const Server &server, Player &player)
{
    const auto &boxes = player.state<Boxes>();
    QList<Json> active, open;
    for (const auto &box : boxes.queue)
        (active.isEmpty() ? active : open) += toJson(server, player, box, active.isEmpty());
    return inData({{"isFeatureEnabled", true}, {"active", Json::array(active)}, {"open", Json::array(open)}});
}

void fill(Server &server, Player &player, int percent)
{
    auto &boxes = player.state<Boxes>();
    for (qsizetype i = 0; percent > 0; ++i) { // what is too much for one goes into the next
        if (i == boxes.queue.size())
            boxes.add(boxes.last % 4 + 1);
        const int part = std::min(100 - boxes.queue[i].progress, percent);
        boxes.queue[i].progress += part;
        percent -= part;
    }
    if (boxes.queue.isEmpty())
        return;
    const auto &box = boxes.queue.first();
    server.push(player, "suite_user_payment-box",
                Json::object({{"progress", box.progress},
                              {"displaySidebar", true},
                              {"boxBought", false},
                              {"status", box.progress >= 100 ? "collectable" : "active"}}));
}

} // namespace Backend::BoxPart

void Backend::Features::paymentbox(Server &server)
{
    using namespace BoxPart;
    constexpr int fullFor = 2000; // cents
    server.events.addFeature("payment-box", 5, 5);
    server.provide("shop card payment-box", [](Player &, const Json &) { return true; });
    server.switches.toggle("payment-box.two-rewards", "Boxes hold only two rewards", false);
    server.switches.toggle("payment-box.rich", "Seven rewards a box", false);
    server.switches.toggle("payment-box.in-bar", "The box comes first in the bar", false,
                           [&](bool first) { server.contents.set("features/payment-box/priority", first ? -2 : -1); });
    server.answer("payment-box/get", [&](Player &player, const Json &) { return stateOf(server, player); });
    server.answer("payment-box/collect", [&](Player &player, const Json &) {
        auto &boxes = player.state<Boxes>();
        if (boxes.queue.isEmpty() || boxes.queue.first().progress < 100)
            throw Refusal{80, "No box is full"};
        server.grant(player, contents(server, boxes.queue.takeFirst()));
        return stateOf(server, player);
    });
    server.book("paymentbox", [&](Player &player, const Reward &reward) {
        const auto type = reward.more["data"].toText(reward.subType);
        player.state<Boxes>().add(std::clamp(type.section(u'_', -1).toInt(), 1, 6));
        fill(server, player, 0); // tells of it
    });
    server.till.onPurchase(
        [&](Player &player, const Order &order, Members &) { fill(server, player, order.tier * 100 / fullFor); });
    server.button("payment-box.full", "The box is full", [&](Player &player) {
        const auto &queue = player.state<Boxes>().queue;
        fill(server, player, queue.isEmpty() ? 100 : 100 - queue.first().progress);
    });
    server.choice("payment-box.count", "Boxes", {"0", "1", "2", "14"}, [](Player &player, const QString &count) {
        auto &boxes = player.state<Boxes>();
        boxes.queue.clear();
        for (int i = 0; i < count.toInt(); ++i)
            boxes.add(i % 4 + 1);
    });
    server.button("payment-box.christmas", "Christmas boxes", [](Player &player) {
        auto &boxes = player.state<Boxes>();
        boxes.queue.clear();
        boxes.add(5);
        boxes.add(2);
        boxes.add(6);
    });
}
