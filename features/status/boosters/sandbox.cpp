#include "sandbox/server.h"

using namespace Qt::StringLiterals;
using namespace std::chrono_literals;

namespace Backend::BoostersPart {

constexpr auto channel = "suite_user_user-boosters";
constexpr qint64 cap = 500;
constexpr qint64 usualSpins = 50;
constexpr qint64 saleSpins = 80;

struct Kind {
    Name type;
    int id = 0;
    QList<int> multipliers = {2};
    bool enabled = true;
};

const QList<Kind> &kinds()
{
    static const QList<Kind> all{{"xp-booster", 1, {2, 3, 4, 5, 6, 8, 10}},
                                 {"jackpot-booster", 2, {2, 3, 5}},
                                 {"personal-jackpot-booster", 3, {2, 3, 5}},
                                 {"clubs-challenge-booster", 18},
                                 {"piggy-bank-booster", 24, {2, 3}},
                                 {"fish-n-chips-booster", 23},
                                 {"daily-bonus-calendar-booster", 22},
                                 {"symbols-booster", 21},
                                 {"clubs-level-booster", 20},
                                 {"spincup-booster", 19},
                                 {"bingo2-booster", 17},
                                 {"plus-calendar-booster", 16},
                                 {"plus-calendar2-booster", 15},
                                 {"card-worlds-booster", 14},
                                 {"spinomenal-booster", 13},
                                 {"gamomat-booster", 12},
                                 {"stadium-buddies-booster", 11, {2}, false}};
    return all;
}

struct Holding {
    QMap<QString, qint64> spins; // by multiplier
    QString active;
    SAVED(spins, active)
};

struct Held {
    QMap<QString, Holding> byType;
    bool freeWaiting = true;
    SAVED_AS("boosters", byType, freeWaiting)
};

/// One of them is set.
struct Price {
    qint64 chips = 0;
    int jokers = 0;
    int tier = 0;
};

Price priceOf(const Kind &kind, int multiplier)
{
    if (multiplier >= 5)
        return {.tier = multiplier >= 10 ? 799 : multiplier >= 8 ? 499 : 299};
    if (multiplier > 2)
        return {.jokers = multiplier * 4};
    return kind.id > 10 && kind.id % 2 ? Price{.jokers = 8} : Price{.chips = 175'000 + 25'000 * (kind.id % 5)};
}

QString itemSlug(const Kind &kind, int multiplier)
{
    return u"%1-x%2"_s.arg(kind.type).arg(multiplier);
}

Reward spinsOf(const Name &type, const QString &multiplier, qint64 spins)
{
    return Reward{type, spins}.with("multiplier", multiplier);
}

Rewards freeBoosters()
{
    return {spinsOf("xp-booster", u"2"_s, 30), spinsOf("piggy-bank-booster", u"2"_s, 20)};
}

const Kind &kindNamed(const QString &type)
{
    for (const auto &kind : kinds()) {
        if (kind.type == type)
            return kind;
    }
    throw Refusal{40, "There is no such booster"};
}

Holding &holdingOf(Player &player, const QString &type)
{
    return player.state<Held>().byType[type];
}

Members standingOf(const QString &type, const QString &multiplier, const Holding &holding)
{
    const auto spins = holding.spins.value(multiplier);
    const auto *owned = holding.active == multiplier ? "active" : "open";
    Members members{{"Type", type}, {"Multiplier", multiplier}, {"status", spins > 0 ? owned : "none"}};
    if (holding.spins.contains(multiplier))
        members.emplaceBack("SpinCount", spins);
    return members;
}

/// The backend's side of the boosters.
struct Workshop {
    Server &server;
    qint64 saleExpire = 0;

    bool saleRuns() const { return saleExpire > server.clock.now(); }
    qint64 spinsSold() const { return saleRuns() ? saleSpins : usualSpins; }

    Json offerOf(const Kind &kind, int multiplier) const
    {
        const auto price = priceOf(kind, multiplier);
        Members buy{{"Spins", spinsSold()}, {"SpinsWas", saleRuns() ? Json(usualSpins) : Json(nullptr)}};
        if (price.tier > 0) {
            buy.emplaceBack("ShopItem",
                            Json::object({{"PriceCents", price.tier},
                                          {"Price", price.tier / 100.0},
                                          {"CurrencyIso", "EUR"},
                                          {"Slug", itemSlug(kind, multiplier)}}));
        } else {
            buy += price.jokers > 0 ? Json::Member("Joker", price.jokers) : Json::Member("Chips", price.chips);
        }
        return Json::object(buy);
    }

    Json::Member categoryOf(Player &player, const Kind &kind) const
    {
        const auto &holding = holdingOf(player, kind.type);
        auto multipliers = kind.multipliers;
        // The spin cup's two is agreed, and the sea gives some away.
        const bool isTwo = kind.type == u"spincup-booster"_s || kind.type == u"fish-n-chips-booster"_s;
        if (multipliers.size() == 1 && !isTwo)
            multipliers = {server.hand.either(2, 3)};
        if (server.switches.isOn("boosters.many"))
            multipliers += {2, 3, 5, 10};
        for (const auto &granted : holding.spins.keys())
            multipliers += granted.toInt();
        std::ranges::sort(multipliers);
        multipliers.erase(std::unique(multipliers.begin(), multipliers.end()), multipliers.end());
        const auto boosters = arrayOf(multipliers, [&](int multiplier) {
            return Json::object(
                standingOf(kind.type, QString::number(multiplier), holding)
                + Members{{"MaxCap", cap}, {"Meta", Json::array({})}, {"Buy", offerOf(kind, multiplier)}});
        });
        return {QByteArray::number(kind.id),
                Json::object(
                    {{"Type", kind.type}, {"CategoryId", kind.id}, {"Enabled", kind.enabled}, {"Boosters", boosters}})};
    }

    Json inventoryOf(Player &player) const
    {
        Members data;
        for (const auto &kind : kinds())
            data += categoryOf(player, kind);
        if (saleExpire > 0) {
            data.insert(
                2,
                {"sale",
                 Json::object({{"Type", "booster"}, {"Subtype", "spins"}, {"Value", 60}, {"Expire", saleExpire}})});
        }
        return inData(data);
    }

    void push(Player &player, const Kind &kind) const
    {
        server.push(player, channel, Json::object({categoryOf(player, kind)}));
    }

    /// Boosters of the plus calendars run as soon as there are any: their screens have no button for it.
    void add(Player &player, const Kind &kind, const QString &multiplier, qint64 spins) const
    {
        auto &holding = holdingOf(player, kind.type);
        holding.spins[multiplier] += spins;
        if (holding.active.isEmpty() && kind.type.startsWith(u"plus-calendar"))
            holding.active = multiplier;
    }

    void book(Player &player, const Kind &kind, const Reward &reward) const
    {
        const int multiplier = reward.more["multiplier"].toText(reward.subType).remove(u'x').toInt();
        add(player, kind, QString::number(std::max(2, multiplier)), reward.more["spins"].toInteger(reward.amount));
        push(player, kind);
    }

    Json activate(Player &player, const Json &request) const
    {
        const auto &kind = kindNamed(request["type"].toText());
        auto &holding = holdingOf(player, kind.type);
        if (holding.spins.value(request["multiplier"].toText()) <= 0)
            throw Refusal{41, "This booster isn't owned"};
        holding.active = request["multiplier"].toText();
        push(player, kind);
        return inData({categoryOf(player, kind)});
    }

    void refuseBeyondCap(Player &player, const Json &booster) const
    {
        const auto spins = holdingOf(player, booster["type"].toText()).spins.value(booster["multiplier"].toText());
        if (spins + spinsSold() > cap)
            throw Refusal{42, "This booster can't hold so many spins"};
    }

    Json buy(Player &player, const Json &request) const
    {
        const auto &kind = kindNamed(request["type"].toText());
        const auto multiplier = request["multiplier"].toText();
        const auto price = priceOf(kind, multiplier.toInt());
        if (price.tier > 0 || multiplier.toInt() < 2)
            throw Refusal{43, "This booster isn't sold for chips or jokers"};
        refuseBeyondCap(player, request);
        if (price.jokers > 0)
            server.spendJokers(player, price.jokers);
        else
            server.spendChips(player, price.chips);
        add(player, kind, multiplier, spinsSold());
        return inData({categoryOf(player, kind)});
    }

    void takeSpin(Player &player) const
    {
        QList<Json> updates;
        for (auto [type, holding] : player.state<Held>().byType.asKeyValueRange()) {
            const auto multiplier = holding.active;
            if (multiplier.isEmpty())
                continue;
            if (--holding.spins[multiplier] <= 0)
                holding.active.clear();
            updates += Json::object(standingOf(type, multiplier, holding));
        }
        if (!updates.isEmpty())
            server.push(player, channel,
                        Json::object({{"event", "booster-spin-decrease"}, {"updates", Json::array(updates)}}));
    }
};

void serve(Server &server, Workshop &workshop)
{
    server.answer("user-boosters-v2/getV2", [&](Player &player, const Json &) { return workshop.inventoryOf(player); });
    server.answer("user-boosters-v2/activateV2", std::bind_front(&Workshop::activate, &workshop));
    server.answer("user-boosters-v2/buyV2", std::bind_front(&Workshop::buy, &workshop));
    server.answer("user-boosters-v2/freeBoosters", [](Player &player, const Json &) {
        const auto waiting = player.state<Held>().freeWaiting ? freeBoosters() : Rewards();
        return Json::object({{"data", arrayOf(waiting, [](const Reward &reward) {
                                  return Json::object({{"Type", reward.type},
                                                       {"Multiplier", reward.more["multiplier"]},
                                                       {"status", "open"},
                                                       {"SpinCount", reward.amount}});
                              })}});
    });
    server.answer("user-boosters-v2/bookFreeBoostersV2", [&](Player &player, const Json &) {
        if (std::exchange(player.state<Held>().freeWaiting, false))
            server.grant(player, freeBoosters());
        return workshop.inventoryOf(player);
    });
}

void sellForMoney(Server &server, Workshop &workshop)
{
    for (const auto &kind : kinds()) {
        for (const int multiplier : {5, 6, 8, 10}) {
            server.till.addItem(
                {.slug = itemSlug(kind, multiplier),
                 .tier = priceOf(kind, multiplier).tier,
                 .kind = "booster",
                 .data = Json::object({{"type", kind.type}, {"multiplier", QString::number(multiplier)}})});
        }
    }
    server.till.onOpen("booster", [&](Player &player, Order &order) {
        workshop.refuseBeyondCap(player, order.data);
        order.goods = {spinsOf(order.data["type"].toText(), order.data["multiplier"].toText(), workshop.spinsSold())};
    });
}

void addSwitches(Server &server, Workshop &workshop)
{
    server.choice("boosters.free", "Free boosters wait", {"on", "off"},
                  [](Player &player, const QString &choice) { player.state<Held>().freeWaiting = choice == u"on"; });
    server.switches.choice("boosters.sale", "A sale", {"off", "on", "ending"}, [&](const QString &choice) {
        workshop.saleExpire = choice == u"off" ? 0 : server.clock.in(choice == u"on" ? 5h + 13min : 20s);
    });
    server.switches.toggle("boosters.many", "Four multipliers of every kind", false);
    server.button("boosters.fill", "Fill the x2 experience booster to its cap", [&](Player &player) {
        holdingOf(player, u"xp-booster"_s).spins[u"2"_s] = cap;
        workshop.push(player, kinds().first());
    });
    server.button("boosters.stock", "Own some of all, five of them active", [&](Player &player) {
        for (const auto &kind : kinds()) {
            auto &holding = holdingOf(player, kind.type);
            if (kind.id < 4 || kind.id > 20)
                holding.spins = {{u"2"_s, 40 + 4 * kind.id}};
            if (kind.id < 4)
                holding.spins[u"5"_s] = 148;
            if (kind.id < 4 || kind.id == 22 || kind.id == 24)
                holding.active = holding.spins.lastKey();
            workshop.push(player, kind);
        }
    });
    server.button("boosters.last", "One spin left of the active ones", [&](Player &player) {
        for (const auto &kind : kinds()) {
            if (auto &holding = holdingOf(player, kind.type); !holding.active.isEmpty()) {
                holding.spins[holding.active] = 1;
                workshop.push(player, kind);
            }
        }
    });
}

} // namespace Backend::BoostersPart

void Backend::Features::boosters(Server &server)
{
    using namespace BoostersPart;
    auto &workshop = server.shared<Workshop>();
    server.events.addFeature("booster-inventory", 5, 5);
    serve(server, workshop);
    sellForMoney(server, workshop);
    addSwitches(server, workshop);

    for (const auto &kind : kinds()) {
        const auto book
            = [&workshop, &kind](Player &player, const Reward &reward) { workshop.book(player, kind, reward); };
        const auto joined = QString(kind.type).remove(u'-');
        for (const auto &spelling :
             {QString(kind.type), joined, QString(joined).replace(u"booster"_s, u"spinbooster"_s)})
            server.book(spelling, book);
    }
    const auto rest = [&server](Player &player) { return server.ask(player, "boosters rest").toBool(); };
    server.provide("booster", [rest](Player &player, const Json &kind) {
        if (rest(player))
            return Json(1);
        const auto type = kind.toText().remove(u"-booster"_s) + u"-booster"_s;
        return Json(std::max(1, player.state<Held>().byType.value(type).active.toInt()));
    });
    // After all parts have counted the round, else the last spin wouldn't be multiplied.
    server.onDeed("round counted", [&workshop, rest](Player &player, const Deed &) {
        if (!rest(player))
            workshop.takeSpin(player);
    });
}
