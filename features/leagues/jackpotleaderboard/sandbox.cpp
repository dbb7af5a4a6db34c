#include "sandbox/server.h"

using namespace Qt::StringLiterals;
using namespace std::chrono_literals;

namespace Backend::JackpotLeaderboardPart {

constexpr auto eventSlug = "personal-jackpots-leaderboard";
constexpr qint64 roundSeconds = 15 * 60;
const auto inventoryKey = u"league2-leaderboard-reward"_s;

struct Goal {
    int level;
    qint64 amount;
    qint64 chips;
};
constexpr Goal goals[]{{1, 200, 5'000}, {2, 1'000, 20'000}, {3, 4'000, 100'000}};

struct Band {
    int from;
    int to;
    qint64 points;
    qint64 chips;
};
constexpr Band bands[]{{4, 10, 50, 10'000}, {1, 1, 500, 200'000}, {3, 3, 150, 50'000}, {2, 2, 250, 100'000}};

struct Standing {
    qint64 round = 0; // counted from the epoch
    qint64 amount = 0; // what the player's bets have added to his jackpot
    QList<int> booked; // levels of goals that are paid
    QList<int> won; // the places of rounds that aren't paid yet, the oldest first
    SAVED_AS("jackpot leaderboard", round, amount, booked, won)
};

/// Seconds by which the rounds lag behind the quarters of the clock.
struct Delay {
    qint64 seconds = 0;
    SAVED_AS("jackpot leaderboard delay", seconds)
};

qint64 roundTime(Server &server)
{
    return server.clock.now() - server.state<Delay>().seconds;
}

Json chipsOf(qint64 chips)
{
    return Json::object({{"type", "chips"}, {"amount", QString::number(chips)}, {"amountText", grouped(chips)}});
}

Json pointsOf(qint64 points)
{
    return Json::object({{"type", "LeaguePoints"}, {"amount", QString::number(points)}});
}

const Band *bandOf(int place)
{
    const auto band
        = std::ranges::find_if(bands, [&](const Band &band) { return place >= band.from && place <= band.to; });
    return band == std::end(bands) ? nullptr : band;
}

QList<Rank> ranksOf(Server &server, Player &player)
{
    const auto &standing = player.state<Standing>();
    const auto now = roundTime(server);
    const bool runs = standing.round == now / roundSeconds; // a round that is over stands as it ended
    const auto played = runs ? double(now % roundSeconds) / double(roundSeconds) : 1;
    return server.ranking(
        player, standing.amount,
        {.seed = u"jackpot race %1"_s.arg(standing.round), .count = 20, .best = 6'000, .progress = .1 + .9 * played});
}

int placeOf(const QList<Rank> &ranks)
{
    return std::ranges::find(ranks, true, &Rank::own)->place;
}

Json usersOf(Server &server, Player &player)
{
    return arrayOf(ranksOf(server, player), [](const Rank &rank) {
        return Json::object({{"id", rank.person.id},
                             {"rank", rank.place},
                             {"level", rank.person.level},
                             {"amount", rank.score},
                             {"amountText", grouped(rank.score)},
                             {"avatarData", avatarDataOf(rank.person)}});
    });
}

bool isOpen(const Standing &standing, const Goal &goal)
{
    return standing.amount >= goal.amount && !standing.booked.contains(goal.level);
}

Json goalOf(const Standing &standing, const Goal &goal)
{
    return Json::object(
        {{"level", goal.level},
         {"goal",
          Json::object(
              {{"amount", goal.amount}, {"currency", "chips"}, {"symbol", ""}, {"amountText", grouped(goal.amount)}})},
         {"rewards", Json::array({chipsOf(goal.chips)})},
         {"state",
          standing.booked.contains(goal.level) ? "finished"
              : isOpen(standing, goal)         ? "collectable"
                                               : "open"},
         {"progress", std::min<qint64>(100, standing.amount * 100 / goal.amount)}});
}

Json roundRewardOf(int place)
{
    const auto *band = bandOf(place);
    return Json::object({{"rank", place}, {"items", Json::array({pointsOf(band->points), chipsOf(band->chips)})}});
}

void tell(Server &server, const Player &player, Members payload)
{
    server.push(player, "_user_league2", Json::object(payload));
}

/// Each round that waits lies in the inventory.
void showWaiting(Server &server, Player &player)
{
    auto &available = player.state<Inventory>().available;
    const auto &won = player.state<Standing>().won;
    if (won.isEmpty())
        available.remove(inventoryKey);
    else
        available[inventoryKey] = arrayOf(
            won, [](int place) { return Json::object({{"category", "league2-leaderboard"}, {"rank", place}}); });
    server.pushInventory(player);
}

void endRound(Server &server, Player &player, int place, bool told = true)
{
    auto &standing = player.state<Standing>();
    standing.amount = 0;
    standing.booked.clear();
    if (!bandOf(place))
        return;
    standing.won += place;
    showWaiting(server, player);
    if (told)
        tell(server, player, {{"event", "leaderboard-round-reward"}, {"roundReward", roundRewardOf(place)}});
}

/// Rounds follow the clock. Whoever didn't play has no place.
void follow(Server &server, Player &player)
{
    auto &standing = player.state<Standing>();
    const auto round = roundTime(server) / roundSeconds;
    if (standing.round == round)
        return;
    const int place = standing.amount > 0 ? placeOf(ranksOf(server, player)) : 0;
    standing.round = round;
    endRound(server, player, place);
}

/// What a round adds. Even for the highest bets the next goal is thirty rounds away from the last one.
qint64 gainOf(const Round &round, qint64 amount)
{
    qint64 last = 0;
    for (const auto &goal : goals) {
        if (amount < goal.amount)
            return std::min(round.bet / 100, (goal.amount - last) / 30);
        last = goal.amount;
    }
    return round.bet / 100;
}

void grow(Server &server, Player &player, qint64 amount)
{
    auto &standing = player.state<Standing>();
    const auto before = standing.amount;
    standing.amount = std::max<qint64>(0, standing.amount + amount);
    const auto next = std::ranges::find_if(goals, [&](const Goal &goal) { return goal.amount > before; });
    const auto &goal = next == std::end(goals) ? goals[2] : *next;
    tell(server, player,
         {{"event", "leaderboard-goal-increased"},
          {"bookingGoal", goalOf(standing, goal)},
          {"users", usersOf(server, player)}});
    if (before < goal.amount && standing.amount >= goal.amount)
        tell(server, player, {{"event", "leaderboard-goal-achieved"}});
}

Json stateOf(Server &server, Player &player)
{
    follow(server, player);
    const auto &standing = player.state<Standing>();
    const bool open = std::ranges::any_of(goals, [&](const Goal &goal) { return isOpen(standing, goal); });
    Members state{{"roundEnd", roundSeconds - roundTime(server) % roundSeconds},
                  {"nextRefresh", 60},
                  {"bookingGoals", arrayOf(goals, [&](const Goal &goal) { return goalOf(standing, goal); })},
                  {"users", usersOf(server, player)},
                  {"roundLast", Json::object({{"rank", nullptr}})},
                  {"userRewardStatus", open ? "reward-open" : "none"}};
    if (!standing.won.isEmpty())
        state.emplaceBack("roundReward", roundRewardOf(standing.won.last()));
    return inData(state);
}

void addSwitches(Server &server)
{
    server.switches.toggle("jackpotleague.fresh", "A round begins now", false, [&](bool on) {
        server.state<Delay>().seconds = on ? server.clock.now() % roundSeconds : 0;
    });
    server.choice("jackpotleague.overtake", "Overtake", {"a rival", "be overtaken"},
                  [&](Player &player, const QString &how) {
                      const auto ranks = ranksOf(server, player);
                      const int own = placeOf(ranks) - 1;
                      const int other = how == u"a rival" ? own - 1 : own + 1;
                      if (other >= 0 && other < ranks.size())
                          grow(server, player, ranks[other].score - ranks[own].score + (other < own ? 1 : -1));
                  });
    server.button("jackpotleague.goals", "Reach two goals at once", [&](Player &player) {
        player.state<Standing>().booked.clear();
        grow(server, player, goals[1].amount - player.state<Standing>().amount);
        tell(server, player, {{"event", "leaderboard-goal-achieved"}});
    });
    server.choice("jackpotleague.end", "End the round at place", {"1", "3", "7"},
                  [&](Player &player, const QString &place) { endRound(server, player, place.toInt()); });
    server.button("jackpotleague.waiting", "Three rounds wait to be paid", [&](Player &player) {
        for (const int place : {8, 3, 2})
            endRound(server, player, place, false);
    });
}

} // namespace Backend::JackpotLeaderboardPart

void Backend::Features::jackpotleaderboard(Server &server)
{
    using namespace JackpotLeaderboardPart;
    server.events.addFeature("personaljackpotleague", 5, 5);
    server.events.add({.slug = eventSlug, .type = "personal-jackpots-leaderboard", .runs = 7 * 24h});
    server.answer("league2/leaderboard/user/get",
                  [&](Player &player, const Json &) { return stateOf(server, player); });
    server.answer("league2/leaderboard/milestone/collect", [&](Player &player, const Json &) {
        auto &standing = player.state<Standing>();
        for (const auto &goal : {goals[2], goals[1], goals[0]}) {
            if (!isOpen(standing, goal))
                continue;
            standing.booked += goal.level;
            server.grant(player, {{"chips", goal.chips}});
            return Json();
        }
        throw Refusal{40, "No goal is reached"};
    });
    server.answer("league2/leaderboard/reward/collect", [&](Player &player, const Json &) {
        auto &won = player.state<Standing>().won;
        if (won.isEmpty())
            throw Refusal{40, "No round is won"};
        const auto *band = bandOf(won.takeFirst());
        showWaiting(server, player);
        server.grant(player, Rewards{{"LeaguePoints", band->points}, {"chips", band->chips}});
        return Json();
    });
    server.answer("league2/leaderboard/reward/overview", [](Player &, const Json &) {
        return Json::object({{"data", arrayOf(bands, [](const Band &band) {
                                  return Json::object(
                                      {{"from", band.from},
                                       {"to", band.to == band.from ? Json() : Json(band.to)},
                                       {"rewards", Json::array({pointsOf(band.points), chipsOf(band.chips)})}});
                              })}});
    });
    server.onRound([&](Player &player, const Round &round) {
        if (!server.events.isRunning(eventSlug))
            return;
        follow(server, player);
        grow(server, player, gainOf(round, player.state<Standing>().amount));
    });
    addSwitches(server);
}
