#include "season.h"

using namespace std::chrono_literals;

namespace Backend::BonusCalendarPart {

constexpr auto channel = "_user_daily-bonus-calendar2";

struct Offer {
    const char *slug;
    const char *variant;
    int tier;
    qint64 chips;
    qint64 plainChips;
};
constexpr std::array offers{Offer{"dbc-plus-first", "first", 499, 3'000'000, 1'000'000},
                            Offer{"dbc-plus-double", "double", 899, 8'000'000, 3'000'000},
                            Offer{"dbc-plus-single", "single", 499, 3'000'000, 1'000'000}};

Rewards contentsOf(const Offer &offer)
{
    const int times = offer.variant == std::string_view("double") ? 2 : 1;
    return {{"chips", offer.plainChips},
            {"dbcurrency", 250 * times},
            {"joker", 10 * times},
            {"Raffle", 2 * times},
            {"daily-bonus-calendar-booster", 50 * times}};
}

/// The calendar of one player at a time.
class Calendar
{
public:
    explicit Calendar(Server &server) : m_server(server) { }

    int today() const
    {
        const auto start = m_server.events.run(event).start;
        return std::clamp(int(m_server.clock.today() - start / Clock::secondsADay), 0, dayCount - 1);
    }
    /// The first door that isn't open, up to today; -1 without one.
    int nextDoor(const Season &season) const
    {
        for (int day = 0; day <= today(); ++day) {
            if (!season.opened.contains(day))
                return day;
        }
        return -1;
    }

    void pushCurrency(Player &player) const
    {
        m_server.push(player, channel, Json::object({{"collectables", collectables(player)}}));
    }
    Json collectables(const Player &player) const
    {
        const auto &season = player.state<Season>();
        return Json::object({{"amount", season.currency}, {"levelProgress", season.levelProgress}});
    }

    Json answer(Player &player)
    {
        auto &season = player.state<Season>();
        for (const auto &due : drawsOf(m_server, season)) {
            if (due.start <= m_server.clock.now())
                draw(player, due.slug); // its alarm may come a moment later
        }
        const auto factory = factoryOf(season, m_server.clock.now());
        const auto raffle = raffleOf(m_server, season);
        return Json::object(
            {{"daily-bonus-calendar",
              inData({{"secondary",
                       Json::object({{"storageMaxAmount", factory.capacity},
                                     {"storageExpansionAmount", 5},
                                     {"amountPerSecond", factory.rate},
                                     {"amountPerHour", std::round(factory.rate * 3600)},
                                     {"amount", factory.stored},
                                     {"progress", 0},
                                     {"collectionBaseAt", season.collectionBaseAt}})},
                      {"collectables", collectables(player)},
                      {"calendar", doors(season)},
                      {"plus", plus(season)},
                      {"jokerExchange", packs()},
                      {"boosters",
                       Json::array(
                           {Json::object({{"name", "daily-bonus-calendar-booster"}, {"jokers", 9}, {"spins", 50}})})},
                      {"talents", talentsOf(season, m_server.switches.isOn("bonus-calendar.broken-talents"))},
                      {"raffleConfig", raffle["raffleConfig"]},
                      {"broadcasts", raffle["broadcasts"]},
                      {"winners", raffle["winners"]},
                      {"raffles", raffle["raffles"]}})}});
    }

    Json openDoor(Player &player, int day)
    {
        auto &season = player.state<Season>();
        if (day != nextDoor(season))
            throw Refusal{41, "This door can't be opened now"};
        spend(player, priceOf(day));
        season.opened += day;
        m_server.grant(player, behindDoor(day));
        return answer(player);
    }
    Json takePlus(Player &player, int day)
    {
        auto &season = player.state<Season>();
        if (season.pass.isEmpty() || !season.opened.contains(day) || season.plusTaken.contains(day))
            throw Refusal{42, "This gift can't be taken"};
        season.plusTaken += day;
        m_server.grant(player, plusBehindDoor(day));
        return answer(player);
    }
    Json collectTrophies(Player &player)
    {
        auto &season = player.state<Season>();
        const auto factory = factoryOf(season, m_server.clock.now());
        if (factory.stored == 0)
            throw Refusal{43, "The storage is empty"};
        empty(player, factory);
        return answer(player);
    }
    Json exchange(Player &player, qint64 jokers)
    {
        for (const auto &pack : packs()) {
            if (pack["joker"].toInteger() != jokers)
                continue;
            m_server.spendJokers(player, jokers);
            m_server.grant(player, {{"dbcurrency", pack["amount"].toInteger()}});
            return answer(player);
        }
        throw Refusal{44, "There is no such pack"};
    }
    Json buyBooster(Player &player)
    {
        m_server.spendJokers(player, 9);
        m_server.grant(player, {{"daily-bonus-calendar-booster", 50}});
        return answer(player);
    }
    Json buyTalent(Player &player, const QString &name, bool forJokers)
    {
        auto &season = player.state<Season>();
        const auto &upgrade = upgradeNamed(name);
        const int level = season.talents.value(name);
        const bool locked = (upgrade.plus && season.pass.isEmpty()) || season.opened.size() < upgrade.days;
        if (level >= upgrade.levels || locked || forJokers != (upgrade.currency == std::string_view("joker")))
            throw Refusal{45, "This talent can't be bought now"};
        const auto price = upgrade.price * (level + 1);
        forJokers ? m_server.spendJokers(player, price) : spend(player, price);
        const auto before = factoryOf(season, m_server.clock.now());
        season.talents[name] = level + 1;
        // What has been made stays, however fast the machines run from now on.
        const auto after = factoryOf(season, m_server.clock.now());
        season.collectionBaseAt = m_server.clock.now() - qint64(std::ceil(double(before.stored) / after.rate));
        watchStorage(player);
        return Json::object({{"daily-bonus-calendar", Json::object({{"data", talentState(season, upgrade)}})}});
    }
    Json buyTicket(Player &player, const QString &slug)
    {
        for (const auto &draw : drawsOf(m_server, player.state<Season>())) {
            if (draw.slug != slug || draw.start <= m_server.clock.now())
                continue;
            spend(player, ticketPrice);
            addTicket(player, slug);
            return answer(player);
        }
        throw Refusal{46, "This draw has begun"};
    }

    void bookTickets(Player &player, qint64 count)
    {
        for (const auto &draw : drawsOf(m_server, player.state<Season>())) {
            if (draw.start <= m_server.clock.now())
                continue;
            for (qint64 i = 0; i < count; ++i)
                addTicket(player, draw.slug);
            return;
        }
    }
    void addCurrency(Player &player, qint64 amount)
    {
        player.state<Season>().currency += amount;
        pushCurrency(player);
    }
    void countRound(Player &player)
    {
        if (!m_server.events.isRunning(event))
            return;
        auto &season = player.state<Season>();
        double step = 0.2 * m_server.ask(player, "booster", "daily-bonus-calendar").toReal(1);
        for (const auto &upgrade : upgrades()) {
            if (upgrade.group == std::string_view("collection"))
                step *= 1 + (upgrade.multiplier - 1) * season.talents.value(Name(upgrade.name));
        }
        season.levelProgress += step;
        while (season.levelProgress >= 1) {
            season.levelProgress -= 1;
            season.currency += 35;
        }
        pushCurrency(player);
    }

    /// Draws at its time, with symbols that may be wished for, and pays.
    void draw(Player &player, const QString &slug, QString symbols = {})
    {
        auto &season = player.state<Season>();
        if (season.drawn.contains(slug))
            return;
        if (symbols.isEmpty())
            symbols = randomSymbols();
        season.drawn[slug] = symbols;
        qint64 chips = 0;
        for (const auto &ticket : season.tickets) {
            const int matches = ticket.draw == slug ? matchesOf(ticket.symbols, symbols) : 0;
            if (matches > 1)
                chips += 10'000 * qint64(std::pow(10, matches - 1));
        }
        if (chips > 0)
            m_server.grant(player, {{"chips", chips}});
    }
    void drawNow(Player &player, bool asWinner)
    {
        auto &season = player.state<Season>();
        for (const auto &next : drawsOf(m_server, season)) {
            if (next.start <= m_server.clock.now())
                continue;
            QString own;
            for (const auto &ticket : season.tickets) {
                if (ticket.draw == next.slug)
                    own = ticket.symbols;
            }
            season.started[next.slug] = m_server.clock.now() - 1;
            draw(player, next.slug, asWinner ? own : QStringLiteral("9999"));
            return;
        }
    }
    /// The alarms of this season: its draws, and the storekeeper's.
    void begin(Player &player)
    {
        for (const auto &draw : drawsOf(m_server, player.state<Season>())) {
            if (draw.start > m_server.clock.now())
                m_server.setAlarm(player, Name("calendar draw#") + draw.slug, draw.start, Json(draw.slug));
        }
        watchStorage(player);
    }
    void keepStorage(Player &player)
    {
        auto &season = player.state<Season>();
        const auto factory = factoryOf(season, m_server.clock.now());
        if (!season.talents.contains(Name("storekeeper-1")) || factory.stored < factory.capacity)
            return;
        empty(player, factory);
        m_server.push(player, channel,
                      Json::object({{"event", "secondary-auto-collected"},
                                    {"secondary", Json::object({{"amount", factory.stored}})}}));
    }
    void fillStorage(Player &player)
    {
        auto &season = player.state<Season>();
        const auto factory = factoryOf(season, m_server.clock.now());
        season.collectionBaseAt = m_server.clock.now() - qint64(factory.capacity / factory.rate) - 5;
        keepStorage(player);
    }

private:
    void spend(Player &player, qint64 amount)
    {
        auto &season = player.state<Season>();
        if (season.currency < amount)
            throw Refusal{47, "There is too little currency"};
        season.currency -= amount;
    }
    void empty(Player &player, const Factory &factory)
    {
        player.state<Season>().collectionBaseAt = m_server.clock.now();
        m_server.grant(player, {{"premiumshopcurrency", factory.stored}});
        watchStorage(player);
    }
    void watchStorage(Player &player)
    {
        auto &season = player.state<Season>();
        if (season.talents.contains(Name("storekeeper-1")))
            m_server.setAlarm(player, "calendar storage", factoryOf(season, m_server.clock.now()).fullAt + 1);
    }
    QString randomSymbols()
    {
        QString symbols;
        for (int i = 0; i < 4; ++i)
            symbols += QString::number(m_server.dice.between(0, 7));
        return symbols;
    }
    void addTicket(Player &player, const QString &draw)
    {
        player.state<Season>().tickets += RaffleTicket{draw, randomSymbols()};
    }

    static Json packs()
    {
        const auto pack = [](int joker, int amount) { return Json::object({{"joker", joker}, {"amount", amount}}); };
        return Json::array({pack(5, 100), pack(12, 260), pack(25, 600)});
    }
    Json plus(const Season &season) const
    {
        const bool one = m_server.switches.is("bonus-calendar.offers", "one");
        QList<Json> items;
        for (const auto &offer : offers) {
            if (one != (offer.variant == std::string_view("single")))
                continue;
            items += Json::object({{"slug", offer.slug},
                                   {"mobileUsdPrice", offer.tier},
                                   {"details", toJson(contentsOf(offer))},
                                   {"chipsOnlyTotal", offer.plainChips},
                                   {"chipsTotal", offer.chips}});
        }
        return Json::object(
            {{"bought", !season.pass.isEmpty()}, {"boughtVariant", season.pass}, {"shopItems", Json::array(items)}});
    }
    Json doors(const Season &season) const
    {
        const int next = nextDoor(season);
        QList<Json> rewards;
        for (int day = 0; day < dayCount; ++day) {
            const auto gifts = plusBehindDoor(day);
            auto gift = gifts.first().toJson();
            if (gifts.size() > 1)
                gift = gift.with("rewards", toJson(gifts));
            rewards += Json::object({{"day", day},
                                     {"active", day == next},
                                     {"bought", season.opened.contains(day)},
                                     {"reward", behindDoor(day).first().toJson()},
                                     {"plusReward",
                                      Json::object({{"active", !season.pass.isEmpty()},
                                                    {"bought", season.plusTaken.contains(day)},
                                                    {"reward", gift},
                                                    {"title", ""}})},
                                     {"milestone", multiplierOf(day) > 1},
                                     {"milestoneMultiplier", multiplierOf(day)},
                                     {"prize", priceOf(day)}});
        }
        return Json::object(
            {{"end", m_server.events.run(event).end}, {"currentDay", today()}, {"rewards", Json::array(rewards)}});
    }

    Server &m_server;
};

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
    server.events.add(
        {.slug = event,
         .type = "daily-bonus-calendar2",
         .runs = dayCount * 24h,
         .age = 8 * 24h,
         .outputData
         = [&](Player &) { return Json::object({{"variant", server.switches.value("bonus-calendar.theme")}}); },
         .started = [&](Player &player) { calendar.begin(player); },
         .ended = [](Player &player) { player.state<Season>() = {}; }});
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
                             .data = Json(offer.variant)});
    server.till.onBook("bonus calendar pass",
                       [](Player &player, Order &order) { player.state<Season>().pass = order.data.toText(); });
}
