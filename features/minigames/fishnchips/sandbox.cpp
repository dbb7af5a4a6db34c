#include "sandbox/server.h"

using namespace Qt::StringLiterals;

namespace Backend::FishingPart {

constexpr auto channel = "_user_fish-n-chips";
constexpr int kinds = 10;
constexpr int zoneDepth = 10'000;
constexpr int hookPace = 300; // a second

struct RodOnOffer {
    int fish, jokers; // 0: not for sale
    int limit, limitRating, reward, defence, speed;
};
constexpr RodOnOffer rods[]
    = {{0, 0, 8, 1, 1, 1, 1}, {20, 15, 12, 2, 2, 2, 3}, {60, 35, 16, 4, 3, 4, 4}, {150, 80, 20, 5, 5, 5, 5}};

/// Fish of one kind that were caught with one bet.
struct Some {
    int kind = 1;
    int amount = 0;
    qint64 bet = 0;
    qint64 reward = 0;
    SAVED(kind, amount, bet, reward)
};

struct Angler {
    QString status = u"pending"_s;
    int rod = 1;
    int depth = 0;
    bool reelsIn = false;
    QList<Some> fish;
    int balance = 6;
    SAVED_AS("fishing", status, rod, depth, reelsIn, fish, balance)

    const RodOnOffer &ownRod() const { return rods[rod - 1]; }
    int caught() const
    {
        int caught = 0;
        for (const auto &some : fish)
            caught += some.amount;
        return caught;
    }
    int zone() const { return std::min(8, depth / zoneDepth); }
};

Json rodsOnOffer()
{
    QList<Json> offers;
    for (const auto &rod : rods) {
        Members offer{{"rodId", offers.size() + 1}};
        if (rod.fish > 0)
            offer += {{"priceFish", rod.fish}, {"priceJokers", rod.jokers}};
        offer.emplaceBack("options",
                          Json::object({{"fishLimit", rod.limit},
                                        {"fishLimitUI", rod.limitRating},
                                        {"higherReward", rod.reward},
                                        {"reducedEnemiesSuccess", rod.defence},
                                        {"speed", rod.speed}}));
        offers += Json::object(offer);
    }
    return Json::array(offers);
}

const char *rewardType(const Some &some)
{
    return some.kind == kinds ? "joker" : "chips";
}

Members catchOf(const Angler &angler)
{
    const auto fish = arrayOf(angler.fish, [](const Some &some) {
        return Json::object({{"ID", some.kind}, {"Amount", some.amount}, {"BetSum", Json::array({some.bet})}});
    });
    const auto rewards = arrayOf(angler.fish, [](const Some &some) {
        return Json::object({{"type", rewardType(some)}, {"amount", some.reward}});
    });
    return {{"fish", fish}, {"rewards", rewards}, {"fishRoundTotal", angler.caught()}};
}

Json stateOf(const Angler &angler)
{
    return inData(Members{{"status", angler.status},
                          {"rodId", angler.rod},
                          {"isReelIn", angler.reelsIn},
                          {"DirectionChanged", false},
                          {"rods", rodsOnOffer()},
                          {"fishAround", Json::array({})},
                          {"fishTotal", angler.balance},
                          {"progress", angler.depth},
                          {"spins", 0}}
                  + catchOf(angler));
}

/// The backend's side of the sea.
struct Sea {
    Server &server;

    void push(Player &player, const Members &news) const { server.push(player, channel, Json::object(news)); }
    void pushCatch(Player &player) const { push(player, catchOf(player.state<Angler>())); }

    /// False: the hook is full.
    bool bite(Player &player, int kind, qint64 bet) const
    {
        auto &angler = player.state<Angler>();
        if (angler.caught() >= angler.ownRod().limit)
            return false;
        const auto known
            = std::ranges::find_if(angler.fish, [&](const Some &some) { return some.kind == kind && some.bet == bet; });
        auto &some = known == angler.fish.end() ? angler.fish.emplaceBack(Some{.kind = kind, .bet = bet}) : *known;
        ++some.amount;
        some.reward += kind == kinds ? angler.rod : bet * kind * (3 + angler.rod) / 8;
        return true;
    }

    void shark(Player &player, int appetite) const
    {
        auto &fish = player.state<Angler>().fish;
        for (; appetite > 0 && !fish.isEmpty(); --appetite) {
            auto &some = fish[server.dice.between(0, fish.size() - 1)];
            some.reward -= some.reward / some.amount;
            if (--some.amount == 0)
                fish.removeAt(&some - fish.data());
        }
        pushCatch(player);
    }

    bool sharkComes(const Angler &angler) const
    {
        return angler.zone() > 0 && !angler.fish.isEmpty() && server.dice.oneIn(7 + 3 * angler.rod);
    }

    void sink(Player &player, const Round &round) const
    {
        auto &angler = player.state<Angler>();
        if (angler.status != u"running" || angler.reelsIn)
            return;
        angler.depth += int(server.dice.between(400, 900)) * (9 + angler.ownRod().speed) / 10;
        push(player, {{"progress", angler.depth}});
        if (sharkComes(angler)) {
            shark(player, int(server.dice.between(1, 2)));
        } else if (server.dice.oneIn(3)) {
            bool bitten = false;
            for (int i = 0; i < server.ask(player, "booster", "fish-n-chips").toInteger(1); ++i) {
                const int kind = angler.zone() + int(server.dice.between(1, 3));
                bitten |= bite(player, std::min(kinds, kind), round.bet);
            }
            if (bitten)
                pushCatch(player);
        }
    }

    /// At the surface the hook has a second to come out of the water. Now and then it is up at once.
    void reelOn(Player &player) const
    {
        auto &angler = player.state<Angler>();
        if (!angler.reelsIn)
            return;
        if (angler.depth == 0) {
            angler.reelsIn = false;
            angler.status = angler.fish.isEmpty() ? u"closed"_s : u"collectable"_s;
            push(player, {{"status", angler.status}});
            return;
        }
        angler.depth = server.dice.oneIn(15) ? 0 : std::max(0, angler.depth - hookPace);
        push(player, {{"progress", angler.depth}});
        if (sharkComes(angler) && server.dice.oneIn(4))
            shark(player, 1);
    }

    Json cast(Player &player) const
    {
        auto &angler = player.state<Angler>();
        if (angler.status == u"running" || angler.status == u"collectable")
            throw Refusal{61, "The line is out already"};
        angler.status = u"running"_s;
        angler.depth = 0;
        angler.fish.clear();
        return stateOf(angler);
    }

    Json reelIn(Player &player) const
    {
        auto &angler = player.state<Angler>();
        if (angler.status != u"running" || angler.reelsIn)
            throw Refusal{62, "There is nothing to reel in"};
        angler.reelsIn = true;
        push(player, {{"isReelIn", true}});
        return Json::object({{"data", Json::array({})}});
    }

    Json collect(Player &player) const
    {
        auto &angler = player.state<Angler>();
        if (angler.status != u"collectable")
            throw Refusal{63, "There is nothing to collect"};
        Rewards rewards;
        for (const auto &some : std::as_const(angler.fish)) {
            if (some.reward > 0)
                rewards += Reward{rewardType(some), some.reward};
        }
        angler.balance += angler.caught();
        angler.fish.clear();
        angler.status = u"pending"_s;
        server.grant(player, rewards);
        return stateOf(angler);
    }

    Json upgrade(Player &player, const Json &request) const
    {
        auto &angler = player.state<Angler>();
        const bool forFish = request["upgradeType"].toText() == u"fish";
        if (angler.rod == std::size(rods))
            throw Refusal{64, "There is no better rod"};
        const auto &next = rods[angler.rod];
        if (request["upgradeCostAmount"].toInteger() != (forFish ? next.fish : next.jokers))
            throw Refusal{65, "That isn't the price of the next rod"};
        if (forFish && angler.balance < next.fish)
            throw Refusal{66, "Too few fish"};
        if (forFish)
            angler.balance -= next.fish;
        else
            server.spendJokers(player, next.jokers);
        ++angler.rod;
        return stateOf(angler);
    }

    /// For the switches: a round runs at that depth.
    Angler &runAt(Player &player, int depth) const
    {
        auto &angler = player.state<Angler>();
        if (angler.status != u"running")
            angler.fish.clear();
        angler.status = u"running"_s;
        angler.reelsIn = false;
        angler.depth = depth;
        push(player, {{"status", "running"}, {"isReelIn", false}, {"progress", depth}});
        return angler;
    }
};

void addSwitches(Server &server, Sea &sea)
{
    constexpr qint64 bet = 1000;
    const auto hookOf = [](Player &player) { return std::max(500, player.state<Angler>().depth); };
    server.choice("fishing.bite", "A fish bites", {"1", "2", "3", "4", "5", "6", "7", "8", "9", "10"},
                  [&, hookOf](Player &player, const QString &kind) {
                      sea.runAt(player, hookOf(player));
                      sea.bite(player, kind.toInt(), bet);
                      sea.pushCatch(player);
                  });
    server.button("fishing.five", "Five bite at once", [&, hookOf](Player &player) {
        sea.runAt(player, hookOf(player));
        for (const int kind : {2, 3, 4, 5, 1})
            sea.bite(player, kind, bet);
        sea.pushCatch(player);
    });
    server.button("fishing.full", "The hook is full", [&, hookOf](Player &player) {
        sea.runAt(player, hookOf(player));
        for (int kind = 1; sea.bite(player, kind, bet); kind = kind % kinds + 1) { }
        sea.pushCatch(player);
    });
    server.button("fishing.shark", "A shark", [&](Player &player) { sea.shark(player, 1); });
    server.button("fishing.early_shark", "A shark while a fish is on its way", [&, hookOf](Player &player) {
        sea.runAt(player, hookOf(player));
        sea.bite(player, 2, bet);
        sea.pushCatch(player);
        sea.shark(player, 1);
    });
    server.button("fishing.swap", "One fish turns into another", [&](Player &player) {
        for (auto &some : player.state<Angler>().fish)
            some.kind = some.kind % kinds + 1;
        sea.pushCatch(player);
    });
    server.choice("fishing.zone", "The hook is in zone", {"0", "1", "2", "3", "4", "5", "6", "7", "8"},
                  [&](Player &player, const QString &zone) { sea.runAt(player, zone.toInt() * zoneDepth + 1500); });
    server.button("fishing.shallow", "The hook is just below the surface",
                  [&](Player &player) { sea.runAt(player, 200); });
    server.button("fishing.waiting", "A catch waits", [&](Player &player) {
        auto &angler = player.state<Angler>();
        angler.status = u"collectable"_s;
        angler.reelsIn = false;
        angler.depth = 0;
        if (angler.fish.isEmpty()) {
            for (const int kind : {1, 2, 2, 3, 5, 10})
                sea.bite(player, kind, bet);
            sea.bite(player, 2, 3 * bet);
        }
        sea.push(player, Members{{"status", "collectable"}, {"progress", 0}} + catchOf(angler));
    });
    server.button("fishing.closed", "The round is closed", [&](Player &player) {
        player.state<Angler>() = {.status = u"closed"_s, .rod = player.state<Angler>().rod};
        sea.push(player, Members{{"status", "closed"}, {"progress", 0}} + catchOf({}));
    });
    server.button("fishing.fish", "Fish for the next rod", [&](Player &player) {
        auto &angler = player.state<Angler>();
        angler.balance = rods[std::min<size_t>(angler.rod, std::size(rods) - 1)].fish;
        sea.push(player, {{"fishTotal", angler.balance}});
    });
    server.choice("fishing.rod", "The player's rod", {"1", "2", "3", "4"},
                  [](Player &player, const QString &rod) { player.state<Angler>().rod = rod.toInt(); });
    server.button("fishing.booster", "Twenty spins of the booster", [&](Player &player) {
        server.grant(player, {Reward{"fish-n-chips-booster", 20}.with("multiplier", "2")});
    });
}

} // namespace Backend::FishingPart

void Backend::Features::fishnchips(Server &server)
{
    using namespace FishingPart;
    auto &sea = server.shared<Sea>();
    server.events.addFeature("fishnchips", 5, 8);
    server.events.add({.slug = "fish-n-chips",
                       .type = "fish-n-chips",
                       .runs = std::chrono::hours(24 * 6),
                       .age = std::chrono::hours(50)});
    server.answer("fish-n-chips/game/get",
                  [](Player &player, const Json &) { return stateOf(player.state<Angler>()); });
    server.answer("fish-n-chips/game/run", [&](Player &player, const Json &) { return sea.cast(player); });
    server.answer("fish-n-chips/game/reelIn", [&](Player &player, const Json &) { return sea.reelIn(player); });
    server.answer("fish-n-chips/game/rewards/collect",
                  [&](Player &player, const Json &) { return sea.collect(player); });
    server.answer("fish-n-chips/user/rod/upgrade", std::bind_front(&Sea::upgrade, &sea));
    server.onRound([&](Player &player, const Round &round) { sea.sink(player, round); });
    server.everySecond([&](Player &player) { sea.reelOn(player); });
    addSwitches(server, sea);
}
