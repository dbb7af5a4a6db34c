#include "sandbox/server.h"

using namespace std::chrono_literals;

namespace Backend::PigPart {

constexpr int stages = 4;
constexpr int stampsOnCard = 6;
constexpr double perRound = 100 / 30.0;
constexpr int headStart = 10; // of the first stage, in percent

struct Pig {
    int stage = 1;
    double progress = headStart;
    int level = 1;
    int stamps = 0;
    int hammers = 0;
    bool free = false;
    int paidStage = 0; // cracked, and not yet collected
    qint64 paidChips = 0;
    bool stampEarned = false;
    qint64 saleEnd = 0;
    SAVED_AS("piggy bank", stage, progress, level, stamps, hammers, free, paidStage, paidChips, stampEarned, saleEnd)

    int highest() const { return stage == stages && progress >= 100 ? stages : stage - 1; }
};

constexpr int prices[] = {199, 399, 699, 1299};

qint64 chipsOf(const Pig &pig, int stage, int factor)
{
    constexpr qint64 chips[] = {2'000'000, 5'000'000, 12'000'000, 24'000'000};
    return chips[stage - 1] * (4 + pig.level) / 5 * factor;
}

Json toJson(Server &server, const Pig &pig)
{
    const auto sale = server.switches.value("piggy.sale");
    const bool runs = sale != u"none" && pig.saleEnd > server.clock.now();
    const int factor = !runs ? 1 : sale == u"triple" ? 3 : sale == u"double" ? 2 : 1;
    Members costs, rewards;
    for (int stage = 1; stage <= stages; ++stage) {
        const auto name = QByteArray::number(stage);
        const int price = prices[stage - 1];
        Members cost{{"price", QStringLiteral("$%1").arg(price / 100.0)}, {"priceCents", price}};
        if (runs && sale == u"discount") {
            cost.emplaceBack("priceWas", QStringLiteral("$%1").arg(price / 100.0 + 2));
            cost.emplaceBack("priceCentsWas", price + 200);
        }
        costs.emplaceBack(name, Json::object(cost));
        rewards.emplaceBack(name, stage == pig.paidStage ? pig.paidChips : chipsOf(pig, stage, factor));
    }
    // A cracked pig stands at the stage that was paid.
    const bool broken = pig.paidStage > 0;
    Members data{{"stage", broken ? std::min(pig.paidStage + 1, stages) : pig.stage},
                 {"progress", broken ? (pig.paidStage == stages ? 100.0 : 0.0) : pig.progress},
                 {"status", broken ? "collectable" : "running"},
                 {"free", pig.free},
                 {"freeUnlockItemAmount", pig.hammers},
                 {"user", Json::object({{"level", pig.level}, {"stamps", pig.stamps}})},
                 {"config",
                  Json::object({{"initialProgress", headStart},
                                {"theme", server.switches.value("piggy.theme")},
                                {"stageCosts", Json::object(costs)},
                                {"stageRewards", Json::object(rewards)}})}};
    if (runs) {
        data.emplaceBack("activeSale",
                         Json::object({{"type", sale == u"discount" ? "payment-sale" : "reward-sale"},
                                       {"multiplier", factor},
                                       {"expire", pig.saleEnd * 1000}}));
    }
    return inData(data);
}

void pushProgress(Server &server, Player &player)
{
    const auto &pig = player.state<Pig>();
    server.push(player, "_user_piggy-bank", inData({{"progress", pig.progress}, {"stage", pig.stage}}));
}

int wantedStage(const Pig &pig, const Json &request)
{
    const auto stage = request["stage"].toInteger();
    if (pig.paidStage > 0)
        throw Refusal{71, "The pig is broken already"};
    if (stage < 1 || stage > pig.highest())
        throw Refusal{72, "This stage isn't full"};
    return int(stage);
}

/// With what a sale adds.
qint64 toldChips(Server &server, const Pig &pig, int stage)
{
    return toJson(server, pig)["data"]["config"]["stageRewards"][QByteArray::number(stage).constData()].toInteger();
}

void breakPig(Server &server, Pig &pig, int stage, bool stamp)
{
    pig.paidChips = toldChips(server, pig, stage);
    pig.paidStage = stage;
    pig.stampEarned = stamp;
}

} // namespace Backend::PigPart

void Backend::Features::piggybank(Server &server)
{
    using namespace PigPart;
    server.events.addFeature("piggy-bank", 5, 5);
    server.switches.choice("piggy.theme", "The pig's theme",
                           {"default", "summer", "halloween", "xmas", "spring", "winter", "never-made"});
    server.choice("piggy.sale", "A sale of the pig", {"none", "double", "triple", "discount"},
                  [&](Player &player, const QString &) { player.state<Pig>().saleEnd = server.clock.in(2h); });
    server.button("piggy.sale-ends", "Its sale ends in 5 seconds",
                  [&](Player &player) { player.state<Pig>().saleEnd = server.clock.in(5s); });
    server.switches.toggle("piggy.popup", "Its sale is told at the start", false,
                           [&](bool on) { server.contents.set("features/piggybank/popupAutoStart", on); });
    server.choice("piggy.stage", "Full stages of the pig", {"0", "1", "2", "3", "4"},
                  [&](Player &player, const QString &full) {
                      auto &pig = player.state<Pig>();
                      pig.paidStage = 0;
                      pig.stage = std::min(full.toInt() + 1, stages);
                      pig.progress = full.toInt() == stages ? 100 : 40;
                      pushProgress(server, player);
                  });
    server.choice("piggy.hammers", "Hammers", {"0", "1", "5"},
                  [](Player &player, const QString &count) { player.state<Pig>().hammers = count.toInt(); });
    server.choice("piggy.stamps", "Stamps", {"0", "4", "5"},
                  [](Player &player, const QString &count) { player.state<Pig>().stamps = count.toInt(); });
    server.button("piggy.free", "A free crack", [](Player &player) { player.state<Pig>().free = true; });

    server.answer("piggy-bank/get", [&](Player &player, const Json &) { return toJson(server, player.state<Pig>()); });
    server.answer("piggy-bank/buy", [&](Player &player, const Json &request) {
        auto &pig = player.state<Pig>();
        const int stage = wantedStage(pig, request);
        if (pig.free) {
            breakPig(server, pig, stage, false);
            return Json::object({{"data", Json::array({})}});
        }
        const auto cart = server.till.cart(player, {.tier = prices[stage - 1], .kind = "piggy bank", .data = stage});
        return inData({{"shoppingCartId", cart}});
    });
    server.till.onOpen("piggy bank", [&](Player &player, Order &order) {
        const auto &pig = player.state<Pig>();
        const int stage = int(order.data.toInteger());
        if (pig.paidStage > 0 || stage > pig.highest())
            throw Refusal{72, "This stage isn't full"};
        order.promised = {{"chips", toldChips(server, pig, stage)}};
    });
    server.till.onBook("piggy bank", [&](Player &player, Order &order) {
        auto &pig = player.state<Pig>();
        if (pig.paidStage > 0) // two carts were paid at once: the second brings its chips directly
            order.goods += Reward{"chips", chipsOf(pig, int(order.data.toInteger()), 1)};
        else
            breakPig(server, pig, int(order.data.toInteger()), true);
    });
    server.answer("piggy-bank/useItem", [&](Player &player, const Json &request) {
        auto &pig = player.state<Pig>();
        const int stage = wantedStage(pig, request);
        if (pig.hammers == 0)
            throw Refusal{73, "There is no hammer"};
        --pig.hammers;
        breakPig(server, pig, stage, false);
        return Json::object({{"data", Json::array({})}});
    });
    server.answer("piggy-bank/crack", [&](Player &player, const Json &) {
        auto &pig = player.state<Pig>();
        if (pig.paidStage == 0)
            throw Refusal{74, "The pig is whole"};
        server.grant(player, {{"chips", pig.paidChips}});
        const bool stamp = pig.stampEarned;
        const int shown = pig.stamps + (stamp ? 1 : 0);
        const bool fullCard = shown >= stampsOnCard;
        // What is above the chosen stage stays in the next pig. One that was paid late belonged to an earlier pig.
        const int rest = pig.highest() - pig.paidStage;
        const bool goesOn = rest < 0 || (rest > 0 && pig.highest() < stages);
        pig = {.stage = rest < 0 ? pig.stage : rest + 1,
               .progress = goesOn ? pig.progress : headStart,
               .level = pig.level + (fullCard ? 1 : 0),
               .stamps = fullCard ? 0 : shown,
               .hammers = pig.hammers,
               .free = fullCard,
               .saleEnd = pig.saleEnd};
        pushProgress(server, player);
        return inData({{"stampChanged", stamp}, {"pig", Json::object({{"user", Json::object({{"stamps", shown}})}})}});
    });
    server.onRound([&](Player &player, const Round &) {
        auto &pig = player.state<Pig>();
        if (pig.paidStage > 0 || pig.highest() == stages)
            return;
        pig.progress += perRound * std::max(1.0, server.ask(player, "booster", "piggy-bank-booster").toReal(1));
        if (pig.progress >= 100)
            pig.progress = pig.stage == stages ? 100 : 0, pig.stage = std::min(pig.stage + 1, stages);
        pushProgress(server, player);
    });
}
