#include "calendar.h"

namespace Backend::BonusCalendarPart {

constexpr auto channel = "_user_daily-bonus-calendar2";

Rewards contentsOf(const Offer &offer)
{
    const int times = offer.variant == std::string_view("double") ? 2 : 1;
    return {{"chips", offer.plainChips},
            {"dbcurrency", 250 * times},
            {"joker", 10 * times},
            {"Raffle", 2 * times},
            {"daily-bonus-calendar-booster", 50 * times}};
}

int Calendar::today() const
{
    const auto start = m_server.events.run(event).start;
    return std::clamp(int(m_server.clock.today() - start / Clock::secondsADay), 0, dayCount - 1);
}

int Calendar::nextDoor(const Season &season) const
{
    for (int day = 0; day <= today(); ++day) {
        if (!season.opened.contains(day))
            return day;
    }
    return -1;
}

void Calendar::pushCurrency(Player &player) const
{
    m_server.push(player, channel, Json::object({{"collectables", collectables(player)}}));
}

Json Calendar::collectables(const Player &player) const
{
    const auto &season = player.state<Season>();
    return Json::object({{"amount", season.currency}, {"levelProgress", season.levelProgress}});
}

Json Calendar::answer(Player &player)
{
    auto &season = player.state<Season>();
    for (const auto &due : drawsOf(m_server, season)) {
        if (due.start <= m_server.clock.now())
            draw(player, due.slug); // its alarm may come a moment later
    }
    const auto factory = factoryOf(season, m_server.clock.now());
    const auto raffle = raffleOf(m_server, season, player.locale);
    return Json::object(
        {{"daily-bonus-calendar",
          inData(
              {{"secondary",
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
                Json::array({Json::object({{"name", "daily-bonus-calendar-booster"}, {"jokers", 9}, {"spins", 50}})})},
               {"talents", talentsOf(season, m_server.switches.isOn("bonus-calendar.broken-talents"))},
               {"raffleConfig", raffle["raffleConfig"]},
               {"broadcasts", raffle["broadcasts"]},
               {"winners", raffle["winners"]},
               {"raffles", raffle["raffles"]}})}});
}

Json Calendar::openDoor(Player &player, int day)
{
    auto &season = player.state<Season>();
    if (day != nextDoor(season))
        throw Refusal{41, "This door can't be opened now"};
    spend(player, priceOf(day));
    season.opened += day;
    m_server.grant(player, behindDoor(day));
    return answer(player);
}

Json Calendar::takePlus(Player &player, int day)
{
    auto &season = player.state<Season>();
    if (season.pass.isEmpty() || !season.opened.contains(day) || season.plusTaken.contains(day))
        throw Refusal{42, "This gift can't be taken"};
    season.plusTaken += day;
    m_server.grant(player, plusBehindDoor(day));
    return answer(player);
}

Json Calendar::collectTrophies(Player &player)
{
    auto &season = player.state<Season>();
    const auto factory = factoryOf(season, m_server.clock.now());
    if (factory.stored == 0)
        throw Refusal{43, "The storage is empty"};
    empty(player, factory);
    return answer(player);
}

Json Calendar::exchange(Player &player, qint64 jokers)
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

Json Calendar::buyBooster(Player &player)
{
    m_server.spendJokers(player, 9);
    m_server.grant(player, {{"daily-bonus-calendar-booster", 50}});
    return answer(player);
}

Json Calendar::buyTalent(Player &player, const QString &name, bool forJokers)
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

Json Calendar::buyTicket(Player &player, const QString &slug)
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

void Calendar::bookTickets(Player &player, qint64 count)
{
    for (const auto &draw : drawsOf(m_server, player.state<Season>())) {
        if (draw.start <= m_server.clock.now())
            continue;
        for (qint64 i = 0; i < count; ++i)
            addTicket(player, draw.slug);
        return;
    }
}

void Calendar::addCurrency(Player &player, qint64 amount)
{
    player.state<Season>().currency += amount;
    pushCurrency(player);
}

void Calendar::countRound(Player &player)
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

void Calendar::draw(Player &player, const QString &slug, QString symbols)
{
    if (const auto chips = hold(player, slug, std::move(symbols)); chips > 0)
        m_server.grant(player, {{"chips", chips}});
}

qint64 Calendar::hold(Player &player, const QString &slug, QString symbols)
{
    auto &season = player.state<Season>();
    if (season.drawn.contains(slug))
        return 0;
    if (symbols.isEmpty())
        symbols = randomSymbols();
    season.drawn[slug] = symbols;
    qint64 chips = 0;
    for (const auto &ticket : season.tickets) {
        const int matches = ticket.draw == slug ? matchesOf(ticket.symbols, symbols) : 0;
        if (matches > 1)
            chips += 10'000 * qint64(std::pow(10, matches - 1));
    }
    return chips;
}

void Calendar::drawNow(Player &player, bool asWinner)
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

void Calendar::begin(Player &player)
{
    for (const auto &draw : drawsOf(m_server, player.state<Season>())) {
        if (draw.start > m_server.clock.now())
            m_server.setAlarm(player, Name("calendar draw#") + draw.slug, draw.start, Json(draw.slug));
    }
    watchStorage(player);
}

void Calendar::keepStorage(Player &player)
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

void Calendar::fillStorage(Player &player)
{
    auto &season = player.state<Season>();
    const auto factory = factoryOf(season, m_server.clock.now());
    season.collectionBaseAt = m_server.clock.now() - qint64(factory.capacity / factory.rate) - 5;
    keepStorage(player);
}

void Calendar::sendRest(Player &player)
{
    auto &season = player.state<Season>();
    Rewards rest;
    for (const auto &draw : drawsOf(m_server, season)) {
        if (const auto chips = hold(player, draw.slug); chips > 0)
            rest += {"chips", chips};
    }
    for (const int day : std::as_const(season.opened)) {
        if (!season.pass.isEmpty() && !season.plusTaken.contains(day))
            rest += plusBehindDoor(day);
    }
    const auto stored = factoryOf(season, m_server.clock.now()).stored;
    if (!season.opened.isEmpty() && stored > 0) // nobody is told of a calendar that he has never played
        rest += {"premiumshopcurrency", stored};
    m_server.tell(player, "prize left behind", 1, toJson(rest));
}

void Calendar::spend(Player &player, qint64 amount)
{
    auto &season = player.state<Season>();
    if (season.currency < amount)
        throw Refusal{47, "There is too little currency"};
    season.currency -= amount;
}

void Calendar::empty(Player &player, const Factory &factory)
{
    player.state<Season>().collectionBaseAt = m_server.clock.now();
    m_server.grant(player, {{"premiumshopcurrency", factory.stored}});
    watchStorage(player);
}

void Calendar::watchStorage(Player &player)
{
    auto &season = player.state<Season>();
    if (season.talents.contains(Name("storekeeper-1")))
        m_server.setAlarm(player, "calendar storage", factoryOf(season, m_server.clock.now()).fullAt + 1);
}

QString Calendar::randomSymbols()
{
    QString symbols;
    for (int i = 0; i < 4; ++i)
        symbols += QString::number(m_server.dice.between(0, 7));
    return symbols;
}

void Calendar::addTicket(Player &player, const QString &draw)
{
    player.state<Season>().tickets += RaffleTicket{draw, randomSymbols()};
}

Json Calendar::packs()
{
    const auto pack = [](int joker, int amount) { return Json::object({{"joker", joker}, {"amount", amount}}); };
    return Json::array({pack(5, 100), pack(12, 260), pack(25, 600)});
}

Json Calendar::plus(const Season &season) const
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

Json Calendar::doors(const Season &season) const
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

} // namespace Backend::BonusCalendarPart
