#include "sandbox/server.h"

#include <QDateTime>

namespace Backend::LoginChainPart {

constexpr int unlockCosts = 3;
constexpr std::array<qint64, 7> chipsOfDay{10'000, 20'000, 35'000, 50'000, 75'000, 100'000, 250'000};

struct Chain {
    int day = 0; // the current one; 0 before the first login
    qint64 date = 0; // on which it became the current one
    bool collected = false;
    bool missed = false;
    bool broken = false;
    SAVED_AS("login chain", day, date, collected, missed, broken)
};

void logIn(const Server &server, Chain &chain)
{
    const auto today = server.clock.today();
    const auto away = today - chain.date - 1;
    if (chain.day == 0) {
        chain = {.day = 1, .date = today, .collected = !server.options.lively};
    } else if (away > 1) {
        chain = {.day = 1, .date = today, .broken = true};
    } else if (away >= 0) {
        const int day = chain.collected ? chain.day % int(chipsOfDay.size()) + 1 : chain.day;
        chain = {.day = day, .date = today, .missed = day > 1 && (away == 1 || chain.missed)};
    }
}

Rewards extrasOf(const Server &server, int day)
{
    const auto &switches = server.switches;
    const auto has = [&](const char *kind) {
        return switches.is("login-chain.subscriber", kind) || switches.is("login-chain.subscriber", "both");
    };
    Rewards extras;
    if (has("chips"))
        extras += Reward{"chips", chipsOfDay[size_t(day) - 1] * 2};
    if (has("jokers"))
        extras += Reward{"joker", 2};
    return extras;
}

Json stateOf(const Server &server, Player &player)
{
    const auto &chain = player.state<Chain>();
    Members days;
    QList<Json> loggedIn;
    for (int day = 1; day <= chain.day; ++day) {
        const auto *status = day < chain.day || chain.collected ? "collected" : chain.missed ? "missed" : "collectable";
        const auto reward = Json::object({{"amount", chipsOfDay[size_t(day) - 1]}, {"type", "chips"}});
        days.emplaceBack(QByteArray::number(day), Json::object({{"reward", reward}, {"status", status}}));
        loggedIn += day;
    }
    const auto extras = arrayOf(extrasOf(server, chain.day), [](const Reward &extra) {
        return Json::object({{"type", QStringLiteral("dlb-") + extra.type}, {"amount", extra.amount}});
    });
    const auto next = server.clock.nextMidnight();
    return inData(
        {{"daysLoggedIn", Json::array(loggedIn)},
         {"currentDay", chain.day},
         {"nextLogin", QDateTime::fromSecsSinceEpoch(next, Qt::UTC).toString(Qt::ISODate)},
         {"nextLoginTimestamp", next},
         {"rewards", Json::object(days)},
         {"subscriptionRewards", extras.isEmpty() ? extras : Json::object({{QByteArray::number(chain.day), extras}})},
         {"jokerUnlockCosts", chain.missed ? Json(unlockCosts) : Json(nullptr)},
         {"firstLogin", false},
         {"dayMissed", chain.missed},
         {"brokenChain", chain.broken},
         {"firstDLB", false},
         {"subscription", nullptr}});
}

Chain &missedChain(Player &player)
{
    auto &chain = player.state<Chain>();
    if (!chain.missed)
        throw Refusal{41, "No day was missed"};
    return chain;
}

void addSwitches(Server &server)
{
    server.switches.toggle("login-chain.forbid", "A missed day can't be unlocked", false);
    server.switches.choice("login-chain.subscriber", "Subscriber's extras", {"none", "chips", "jokers", "both"});
    const auto goAway = [&server](const char *name, const char *title, int days) {
        server.button(name, title, [&server, days](Player &player) {
            auto &chain = player.state<Chain>();
            chain = {.day = chain.day > 0 ? chain.day : 3, .date = server.clock.today() - days, .collected = true};
        });
    };
    goAway("login-chain.next-day", "The next day has come", 1);
    goAway("login-chain.miss", "Miss a day", 2);
    goAway("login-chain.break", "Break the chain", 3);
}

} // namespace Backend::LoginChainPart

void Backend::Features::loginbonus(Server &server)
{
    using namespace LoginChainPart;
    server.events.addFeature("daily-login-bonus", 1, 1);
    server.switches.turn("feature.daily-login-bonus", "off"); // the calendar has taken its place
    addSwitches(server);
    server.answer("daily-login-bonus/userLogin", [&](Player &player, const Json &) {
        logIn(server, player.state<Chain>());
        return stateOf(server, player);
    });
    server.answer("daily-login-bonus/collectReward", [&](Player &player, const Json &) {
        auto &chain = player.state<Chain>();
        if (chain.day == 0 || chain.collected || chain.missed)
            throw Refusal{40, "There is nothing to collect"};
        chain.collected = true;
        chain.broken = false;
        server.grant(player, Rewards{{"chips", chipsOfDay[size_t(chain.day) - 1]}} + extrasOf(server, chain.day));
        return stateOf(server, player);
    });
    server.answer("daily-login-bonus/canUnlockDay", [&](Player &player, const Json &) {
        return inData({{"canUnlockDay", player.state<Chain>().missed && !server.switches.isOn("login-chain.forbid")}});
    });
    server.answer("daily-login-bonus/unlockDay", [&](Player &player, const Json &) {
        auto &chain = missedChain(player);
        if (server.switches.isOn("login-chain.forbid"))
            throw Refusal{42, "This day can't be unlocked"};
        server.spendJokers(player, unlockCosts);
        chain.missed = false;
        return stateOf(server, player);
    });
    server.answer("daily-login-bonus/refuseUnlock", [&](Player &player, const Json &) {
        missedChain(player) = {.day = 1, .date = server.clock.today()};
        return stateOf(server, player);
    });
}
