#include "season.h"

using namespace std::chrono_literals;

namespace Backend::Seasons {

constexpr int roundsADay = 30;
constexpr int boosterPrice = 8;

static Reward spins(qint64 amount, int bet = 500)
{
    return Reward::freeSpins(amount, "moon-owl", bet);
}

Rewards goodsOf(QByteArrayView tiers)
{
    if (tiers == "plus")
        return {{"chips", 9'000'000}, {"jackpotjoker", 50}, spins(80, 5000)};
    if (tiers == "ultimate")
        return {{"chips", 28'000'000}, {"jackpotjoker", 120}, spins(200, 5000), exclusiveFrame()};
    return {{"chips", 37'000'000}, {"jackpotjoker", 170}, spins(280, 5000), exclusiveFrame()};
}

Rewards Run::freeRewards(int number)
{
    // What was missed is finished for jokers: it has to be worth them.
    static const Rewards all{{"chips", 80'000},  {"joker", 8},       {"chips", 120'000}, spins(10),
                             {"chips", 150'000}, {"chips", 180'000}, {"joker", 10}};
    return {all[(number + 1) % all.size()]};
}

Rewards Run::paidRewards(const char *tier, int number)
{
    static const Rewards ultimate{{"joker", 10}, {"chips", 900'000},   spins(30), {"chips", 1'500'000},
                                  {"joker", 25}, {"chips", 1'800'000}, spins(50)};
    static const Rewards plus{{"chips", 300'000}, spins(15), {"joker", 6}, {"chips", 400'000}};
    return {QByteArrayView(tier) == "ultimate" ? ultimate[(number + 1) % ultimate.size()] : plus[number % plus.size()]};
}

static Rewards bonusOf(const char *tier)
{
    const QByteArrayView name(tier);
    return name == "ultimate" ? Rewards{{"chips", 25'000'000}}
        : name == "plus"      ? Rewards{{"joker", 60}}
                              : Rewards{{"chips", 5'000'000}};
}

/// Tests and pictures want somebody who has collected for a while.
static QList<Day> firstDays(const Server &server, const Plan &plan)
{
    QList<Day> days(plan.days + 1);
    if (server.options.lively)
        return days;
    for (int i = 0; i < 8; ++i)
        days[i] = {.progress = i == 6 ? 410 : 1000, .free = i < 6};
    days[8].progress = 680;
    return days;
}

Run::Run(Server &server, Player &player, const Plan &plan)
    : m_server(server), m_player(player), m_plan(plan), m_season(player.state<Kept>().bySlug[plan.slug])
{
    if (m_season.days.size() != plan.days + 1)
        m_season.days = firstDays(server, plan);
}

int Run::today() const
{
    const auto start = m_server.events.run(m_plan.slug).start / Clock::secondsADay;
    return int(std::clamp<qint64>(m_server.clock.today() - start + 1 + m_season.ahead, 1, m_plan.days + 1));
}

bool Run::isReady(int number) const
{
    if (!isBonus(number))
        return number <= today() && m_season.days[number - 1].isFull();
    return std::all_of(m_season.days.begin(), m_season.days.end() - 1, [](const Day &day) { return day.free; });
}

bool Run::hasCollectable(int number) const
{
    const auto &day = m_season.days[number - 1];
    return isReady(number)
        && (!day.free || (m_season.ultimate && !day.ultimate) || (m_plan.hasPlus && m_season.plus && !day.plus));
}

int Run::priceOf(int number) const
{
    if (isBonus(number))
        return priceOfAll();
    return number < today() && !m_season.days[number - 1].isFull() ? 5 : 0;
}

int Run::priceOfAll() const
{
    int price = 0;
    for (int number = 1; number < std::min(today(), m_plan.days + 1); ++number)
        price += priceOf(number);
    return price;
}

Json Run::stage(int number) const
{
    const auto &day = m_season.days[number - 1];
    const bool bonus = isBonus(number), collectable = hasCollectable(number);
    const auto *status = number == today() ? "running"
        : number > today()                 ? "locked"
        : day.isFull() || bonus            ? "finished"
                                           : "missed";
    Members members{{"number", number},
                    {"status", number % 2 ? Json(status) : Json(QString::fromLatin1(status).toUpper())},
                    {"type", bonus ? "special-reward" : "default"},
                    {"progress", day.progress / 10},
                    {"collectable", collectable},
                    {"hasCollectable", collectable},
                    {"collectedRewardsFree", day.free},
                    {"collectedRewardsPlus", day.plus},
                    {"collectedRewardsUltimate", day.ultimate},
                    {"rewardsFree", toJson(bonus ? bonusOf("free") : freeRewards(number))},
                    {"rewardsUltimate", toJson(bonus ? bonusOf("ultimate") : paidRewards("ultimate", number))},
                    {"expireDiff", m_server.clock.nextMidnight() - m_server.clock.now()},
                    {"jokerPrice", priceOf(number)}};
    if (m_plan.hasPlus)
        members.emplaceBack("rewardsPlus", toJson(bonus ? bonusOf("plus") : paidRewards("plus", number)));
    return Json::object(members);
}

static Json itemOf(const Plan &plan, const char *tiers, int tier, int number)
{
    const auto goods = goodsOf(tiers);
    const bool hasChest = QByteArrayView(tiers) != "plus";
    return Json::array(
        {Json::object({{"slug", QStringLiteral("%1-%2").arg(plan.slug, QLatin1StringView(tiers))},
                       {"price", tier / 100.0},
                       {"priceWas", nullptr},
                       {"mobileUsdPrice", tier},
                       {"tier", number},
                       {"details", toJson(hasChest ? goods + Rewards{{"pluscalendar2chest", 1}} : goods)},
                       {"chipsTotal", goods.first().amount}})});
}

Json Run::status() const
{
    const auto [start, end] = m_server.events.run(m_plan.slug);
    QList<Json> stages;
    bool isOpen = !m_season.days.last().free;
    for (int number = 1; number <= m_plan.days + 1; ++number) {
        stages += stage(number);
        isOpen |= hasCollectable(number);
    }
    const bool over = today() > m_plan.days;
    Members data{{"plusEnabled", m_season.plus},
                 {"ultimateEnabled", m_season.ultimate},
                 {"hasOpenStages", isOpen},
                 {"isPlusEnabled", m_plan.hasPlus},
                 {"isUltimateEnabled", true},
                 {"expireCalendar", end},
                 {"expireLastGoal", start + m_plan.days * Clock::secondsADay},
                 {"stages", Json::array(stages)},
                 {"plusShopItems", m_plan.hasPlus ? itemOf(m_plan, "plus", 999, 2) : Json::array({})},
                 {"ultimateShopItems", itemOf(m_plan, "ultimate", 1999, 3)},
                 {"completeShopItems", m_plan.hasPlus ? itemOf(m_plan, "complete", 2249, 4) : Json::array({})},
                 {"discountRate", 0.75},
                 {"boosterExpireDiff", 0},
                 {"boosterJokerPrice", boosterPrice},
                 {"collectableStatus", over}};
    if (hasChest()) {
        data.emplaceBack("overchargeChest",
                         Json::object({{"progress", m_season.chest / 10},
                                       {"status", m_season.chest >= 1000 ? 1 : 0},
                                       {"rewards", Json::array({})}}));
    }
    if (m_season.lentUntil > 0)
        data.emplaceBack("overchargeChestExpiration", m_season.lentUntil * 1000);
    return inData(data);
}

/// Pays each tier that is owned and wasn't paid yet.
Rewards Run::take(int number, Members *told)
{
    auto &day = m_season.days[number - 1];
    const bool bonus = isBonus(number);
    Rewards all;
    const auto pay = [&](bool owned, bool &taken, const char *member, const Rewards &rewards) {
        if (!owned || std::exchange(taken, true))
            return;
        all += rewards;
        if (told)
            told->emplaceBack(member, toJson(rewards));
    };
    pay(true, day.free, "rewardsFree", bonus ? bonusOf("free") : freeRewards(number));
    pay(m_season.ultimate, day.ultimate, "rewardsUltimate",
        bonus ? bonusOf("ultimate") : paidRewards("ultimate", number));
    pay(m_plan.hasPlus && m_season.plus, day.plus, "rewardsPlus",
        bonus ? bonusOf("plus") : paidRewards("plus", number));
    return all;
}

Json Run::collect(int number)
{
    if (number < 1 || number > m_plan.days + 1 || !hasCollectable(number))
        throw Refusal{50, "There is nothing to collect"};
    Members told{{"number", number}, {"status", "finished"}};
    m_server.grant(m_player, take(number, &told));
    return inData(
        {{"plusEnabled", m_season.plus}, {"ultimateEnabled", m_season.ultimate}, {"stage", Json::object(told)}});
}

Rewards Run::takeAll()
{
    Rewards all;
    for (int number = 1; number <= m_plan.days + 1; ++number) {
        if (hasCollectable(number))
            all += take(number);
    }
    return all;
}

void Run::sendRest()
{
    m_season.ahead = m_plan.days; // the clock counts the days of the next season already
    m_server.tell(m_player, "prize left behind", 1, toJson(takeAll()));
}

Json Run::collectAll()
{
    const auto all = takeAll();
    if (all.isEmpty())
        throw Refusal{50, "There is nothing to collect"};
    m_server.grant(m_player, all);
    return Json::object({{"data", toJson(all)}});
}

Json Run::finishAll(int price)
{
    if (price < 1 || price != priceOfAll())
        throw Refusal{51, "The price has changed"};
    m_server.spendJokers(m_player, price);
    for (int i = 0; i < std::min(today(), m_plan.days); ++i)
        m_season.days[i].progress = 1000;
    return collectAll();
}

void Run::buyDay(int number, int price)
{
    if (number < 1 || number > m_plan.days || price < 1 || price != priceOf(number))
        throw Refusal{51, "The price has changed"};
    m_server.spendJokers(m_player, price);
    m_season.days[number - 1].progress = 1000;
}

void Run::buyBooster()
{
    m_server.spendJokers(m_player, boosterPrice);
    m_server.grant(m_player, {Reward{"plus-calendar2-booster", 50}.with("multiplier", "2")});
}

void Run::collectChest()
{
    const int number = today();
    if (!isChestOpen() || m_season.chest < 1000 || isBonus(number))
        throw Refusal{52, "The chest isn't full"};
    m_season.chest = 0;
    auto rewards = freeRewards(number);
    if (m_season.ultimate)
        rewards += paidRewards("ultimate", number);
    if (m_plan.hasPlus && m_season.plus)
        rewards += paidRewards("plus", number);
    m_server.grant(m_player, rewards);
}

void Run::advance(int &thousandths) const
{
    const auto booster = m_server.ask(m_player, "booster", "plus-calendar2-booster").toReal(1);
    thousandths = std::min(1000, thousandths + int(1000.0 / roundsADay * std::max(1.0, booster)) + 1);
}

void Run::play()
{
    const int number = today();
    if (isBonus(number))
        return;
    auto &day = m_season.days[number - 1];
    if (!day.isFull()) {
        advance(day.progress);
        tell(day.isFull() ? "stage-achieved" : "stage-progress", {{"number", number}, {"progress", day.progress / 10}});
    } else if (day.free && isChestOpen() && m_season.chest < 1000) {
        advance(m_season.chest);
        tellOfChest();
    }
}

void Run::tellOfChest() const
{
    tell("overcharge-chest-progress-updates",
         {{"collectables",
           Json::object(
               {{"progress", m_season.chest / 10}, {"status", m_season.chest >= 1000 ? "COLLECTABLE" : "active"}})}});
}

void Run::tell(const char *event, const Members &more) const
{
    m_server.push(m_player, "_user_plus-calendar2",
                  Json::object(Members{{"event", event}, {"eventSlug", m_plan.slug}} + more));
}

void Run::fillToday()
{
    const int number = std::min(today(), m_plan.days);
    m_season.days[number - 1].progress = 1000;
    tell("stage-achieved", {{"number", number}, {"progress", 100}});
}

void Run::fillChest()
{
    const int number = std::min(today(), m_plan.days);
    m_season.days[number - 1] = {.progress = 1000, .free = true, .plus = m_season.plus, .ultimate = m_season.ultimate};
    m_season.chest = 1000;
    tell("overcharge-chest-collect");
}

void Run::lendChest()
{
    m_season.lentUntil = m_server.clock.in(60s);
    tell("overcharge-chest-collect");
}

void Run::moveTo(int day, bool withMissedDays)
{
    m_season.ahead += day - today();
    for (int i = 0; i < m_plan.days; ++i) {
        const bool missed = withMissedDays && i % 9 == 6;
        m_season.days[i] = {.progress = missed ? 300 : 1000, .free = !missed && i < m_plan.days - 2};
    }
    m_season.days.last() = {};
    tell("overcharge-chest-collect");
}

void Run::own(bool plus, bool ultimate)
{
    m_season.plus = plus;
    m_season.ultimate = ultimate;
    if (!plus && !ultimate) {
        for (auto &day : m_season.days)
            day.plus = day.ultimate = false;
    }
    tell("plus-enabled");
}

} // namespace Backend::Seasons
