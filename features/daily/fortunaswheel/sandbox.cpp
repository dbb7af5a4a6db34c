#include "sandbox/server.h"

using namespace Qt::StringLiterals;

namespace Backend::FortunaPart {

constexpr int maxUsage = 10;

struct Credit {
    QString type;
    int step = 1;

    QString rarity() const { return u"r%1"_s.arg(step); }
    QString key() const { return type + u'/' + rarity(); }
    Credit next() const { return {type, qMin(step + 1, type == u"token" ? 7 : 5)}; }
};

struct Purse {
    QMap<QString, qint64> amounts{{u"token/r1"_s, 3}, {u"ticket/r1"_s, 1}};
    QMap<QString, qint64> uses;
    QMap<QString, qint64> peeked; // the place of the next prize in its pool
    Rewards open;
    SAVED_AS("fortunas wheel", amounts, uses, peeked, open)
};

QList<Credit> allCredits()
{
    QList<Credit> all;
    for (int step = 1; step <= 7; ++step)
        all += {u"token"_s, step};
    for (int step = 1; step <= 5; ++step)
        all += {u"ticket"_s, step};
    return all;
}

Credit creditIn(const Json &request)
{
    for (const auto &credit : allCredits()) {
        if (credit.type == request["type"].toText() && credit.rarity() == request["rarity"].toText())
            return credit;
    }
    throw Refusal{40, "There is no such credit"};
}

/// The main prize comes first.
Rewards poolOf(const Credit &credit)
{
    constexpr std::array<qint64, 7> worth{1, 4, 15, 50, 100, 250, 600};
    const qint64 unit = worth[size_t(credit.step) - 1] * (credit.type == u"token" ? 10'000 : 5'000);
    return {{"chips", 100 * unit},
            {"chips", 20 * unit},
            {"chips", 5 * unit},
            {"chips", 2 * unit},
            {"joker", 3 * credit.step},
            {"joker", 10 * credit.step},
            Reward{"xp-booster", 15 * credit.step}.with("multiplier", "2"),
            {credit.type, 1, credit.next().rarity()}};
}

Reward nextPrize(Server &server, Player &player, const Credit &credit)
{
    auto &peeked = player.state<Purse>().peeked;
    if (!peeked.contains(credit.key()))
        peeked[credit.key()] = qint64(server.dice.weighted({2, 10, 22, 22, 18, 8, 12, 6}));
    return poolOf(credit)[peeked[credit.key()]];
}

Json statusOf(const Server &server, const Player &player, bool withConfig = false)
{
    const auto &purse = player.state<Purse>();
    const auto named
        = [](const Credit &credit) { return Json::object({{"type", credit.type}, {"rarity", credit.rarity()}}); };
    const auto item = [&](const Credit &credit) {
        return named(credit)
            .with("amount", purse.amounts.value(credit.key()))
            .with("usageCount", purse.uses.value(credit.key()));
    };
    const auto group = [&](const Credit &credit) {
        return named(credit)
            .with("offerSlug", credit.type == u"token" ? Json(u"fortuna-token-"_s + credit.rarity()) : Json(nullptr))
            .with("rewards", toJson(poolOf(credit)));
    };
    Members status{{"items", arrayOf(allCredits(), item)},
                   {"reward", purse.open.isEmpty() ? Json(nullptr) : purse.open.first().toJson()}};
    if (withConfig)
        status.emplaceBack("config",
                           Json::object({{"maxUsage", maxUsage}, {"rewardGroups", arrayOf(allCredits(), group)}}));
    return Json::object({{"data", Json::object(status)}});
}

void give(Server &server, Player &player, const QString &type, const QString &rarity, qint64 count)
{
    const auto amount = player.state<Purse>().amounts[type + u'/' + rarity] += count;
    const auto credit = Json::object({{"type", type}, {"rarity", rarity}, {"amount", amount}});
    server.push(player, "_user_fortunas-wheel", Json::object({{"event", "update"}, {"payload", credit}}));
}

void addAnswers(Server &server)
{
    server.answer("fortunas-wheel/status",
                  [&](Player &player, const Json &) { return statusOf(server, player, true); });
    server.answer("fortunas-wheel/peek", [&](Player &player, const Json &request) {
        return inData({{"nextReward", nextPrize(server, player, creditIn(request)).toJson()}});
    });
    server.answer("fortunas-wheel/use", [&](Player &player, const Json &request) {
        const auto credit = creditIn(request);
        auto &purse = player.state<Purse>();
        if (purse.amounts.value(credit.key()) < 1)
            throw Refusal{41, "No credit left"};
        if (!purse.open.isEmpty())
            throw Refusal{42, "A prize is still open"};
        purse.open = {nextPrize(server, player, credit)};
        purse.peeked.remove(credit.key());
        --purse.amounts[credit.key()];
        purse.uses[credit.key()] = qMin<qint64>(maxUsage, purse.uses.value(credit.key()) + 1);
        return statusOf(server, player);
    });
    server.answer("fortunas-wheel/collect", [&](Player &player, const Json &) {
        auto &purse = player.state<Purse>();
        if (purse.open.isEmpty())
            throw Refusal{43, "No prize is open"};
        server.grant(player, std::exchange(purse.open, {}));
        return statusOf(server, player);
    });
    server.answer("fortunas-wheel/claim-free-item", [&](Player &player, const Json &request) {
        const auto credit = creditIn(request);
        auto &purse = player.state<Purse>();
        if (purse.uses.value(credit.key()) < maxUsage)
            throw Refusal{44, "Too few uses"};
        purse.uses.remove(credit.key());
        ++purse.amounts[credit.next().key()];
        return statusOf(server, player);
    });
}

} // namespace Backend::FortunaPart

void Backend::Features::fortunaswheel(Server &server)
{
    using namespace FortunaPart;
    server.events.addFeature("fortunas-wheel", 4, 4);
    addAnswers(server);
    server.provide("fortunas top prize", [](Player &, const Json &about) -> Json {
        for (const auto &credit : allCredits()) {
            if (credit.type == u"token" && credit.rarity() == about.toText())
                return poolOf(credit).first().amount;
        }
        return {};
    });
    for (const auto &kind :
         {u"token"_s, u"fortunas-wheel-token"_s, u"ticket"_s, u"fortunas-wheel-ticket"_s, u"fortunaswheelticket"_s}) {
        server.book(kind, [&server, kind](Player &player, const Reward &reward) {
            const QString rarity = reward.subType;
            give(server, player, kind.endsWith(u"token") ? u"token"_s : u"ticket"_s,
                 rarity.isEmpty() ? u"r1"_s : rarity, reward.amount);
        });
    }

    server.button("fortunas-wheel.give", "Three of every credit", [&](Player &player) {
        for (const auto &credit : allCredits())
            give(server, player, credit.type, credit.rarity(), 3);
    });
    server.button("fortunas-wheel.nine-uses", "Every credit was used nine times", [](Player &player) {
        for (const auto &credit : allCredits())
            player.state<Purse>().uses[credit.key()] = maxUsage - 1;
    });
    server.button("fortunas-wheel.open-prize", "A prize was left open",
                  [](Player &player) { player.state<Purse>().open = {{"chips", 200'000}}; });
}
