#include "sandbox/server.h"

using namespace Qt::StringLiterals;
using namespace std::chrono_literals;

namespace Backend::LeaguePart {

constexpr int lowest = 11;
constexpr int moving = 5; // so many go up, and so many down
constexpr int members = 30;
constexpr auto seasonLength = std::chrono::days(7);

/// A season that has ended, until the next one has.
struct Past {
    int division = 0; // 0: there was none
    int rank = 0;
    qint64 score = 0;
    qint64 reward = 0;
    bool collected = true;
    SAVED(division, rank, score, reward, collected)
};

struct Standing {
    int division = 9;
    qint64 points = 200;
    qint64 started = 0;
    int season = 1;
    Past past;
    SAVED_AS("league", division, points, started, season, past)
};

qint64 promotionReward(int division)
{
    return 25'000 * (lowest + 1 - division) * (lowest + 2 - division);
}

qint64 retainingReward(int division)
{
    return division == lowest ? 0 : promotionReward(division) / 4;
}

qint64 endOf(const Standing &standing)
{
    return standing.started + std::chrono::seconds(seasonLength).count();
}

QList<Rank> ranks(const Server &server, Player &player, const Standing &standing, int count = members)
{
    const auto played
        = std::min(1., double(server.clock.now() - standing.started) / double(endOf(standing) - standing.started));
    return server.ranking(player, standing.points,
                          {.seed = u"league-%1-%2"_s.arg(standing.division).arg(standing.season),
                           .count = count - 1,
                           .best = 4000 + 3000 * (lowest - standing.division),
                           .progress = .1 + .9 * played});
}

int ownPlace(const QList<Rank> &ranks)
{
    return std::ranges::find(ranks, true, &Rank::own)->place;
}

bool movesUp(int division, int place)
{
    return division > 1 && place <= moving;
}

bool movesDown(int division, int place)
{
    return division < lowest && place > members - moving;
}

void endSeason(const Server &server, Standing &standing, int place, bool pays = true)
{
    const int division = standing.division;
    const auto reward = movesUp(division, place) || (division == 1 && place == 1) ? promotionReward(division)
        : movesDown(division, place)                                              ? 0
                                                                                  : retainingReward(division);
    standing.past = {.division = division,
                     .rank = place,
                     .score = standing.points,
                     .reward = pays ? reward : 0,
                     .collected = division == 0};
    if (division > 0)
        standing.division += movesUp(division, place) ? -1 : movesDown(division, place) ? 1 : 0;
    standing.points = 200;
    standing.started = server.clock.now();
    ++standing.season;
}

/// Seasons end by the clock, whenever somebody looks. Who was away for several gets the result of his last.
Standing &standingOf(const Server &server, Player &player)
{
    auto &standing = player.state<Standing>();
    if (standing.started == 0)
        standing.started = server.clock.now() - std::chrono::seconds(50h).count();
    if (const auto end = endOf(standing); server.clock.now() >= end) {
        endSeason(server, standing, standing.division ? ownPlace(ranks(server, player, standing)) : 0);
        standing.started -= (server.clock.now() - end) % std::chrono::seconds(seasonLength).count();
    }
    return standing;
}

Json heartbeatOf(const Server &server, Player &player)
{
    const auto &standing = standingOf(server, player);
    const auto place = standing.division ? ownPlace(ranks(server, player, standing)) : 0;
    const auto &past = standing.past;
    return Json::object(
        {{"user",
          Json::object(
              {{"division", standing.division}, {"rank", place}, {"score", standing.points}, {"status", "active"}})},
         {"seasonCurrent",
          Json::object({{"slug", u"season-%1"_s.arg(standing.season)},
                        {"started", standing.started},
                        {"ended", endOf(standing)}})},
         {"seasonPrevious",
          past.division == 0 ? Json::array({})
                             : Json::object({{"division", past.division},
                                             {"rank", past.rank},
                                             {"score", past.score},
                                             {"status", "ended"},
                                             {"reward", past.reward},
                                             {"collected", past.collected}})}});
}

Json ranked(const Rank &rank, int division)
{
    const auto &person = rank.person;
    const Json status = movesUp(division, rank.place) ? Json("promotion")
        : movesDown(division, rank.place)             ? Json(2)
        : division == 1 && rank.place == 1            ? Json("champion")
                                                      : Json("retaining");
    return Json::object({{"rank", rank.place},
                         {"userId", person.id},
                         {"_id", person.id},
                         {"score", rank.score},
                         {"status", status},
                         {"name", person.name},
                         {"avatarUrl", person.avatar},
                         {"cosmetics", person.cosmetics},
                         {"league", Json::object({{"division", division}})},
                         {"level", person.level}});
}

Json divisionOf(const Server &server, Player &player, int number)
{
    const auto &standing = standingOf(server, player);
    Members division{{"divisionId", number},
                     {"memberTotal", members},
                     {"rewardPromotion", promotionReward(number)},
                     {"rewardRetaining", retainingReward(number)}};
    const bool everywhere = server.switches.isOn("league.allRankings");
    if (number != standing.division && !everywhere)
        return Json::object(division);
    auto shown = standing;
    shown.division = number;
    auto list = ranks(server, player, shown, everywhere ? 100 : members);
    if (number != standing.division)
        list.removeIf([](const Rank &rank) { return rank.own; });
    Members zones;
    if (number > 1) {
        zones.emplaceBack("promotionRank", moving);
        zones.emplaceBack("promotionScore", list.value(moving - 1).score);
    }
    if (number < lowest)
        zones.emplaceBack("relegationRank", members - moving + 1);
    division.emplaceBack("rankingUsers", arrayOf(list, [&](const Rank &rank) { return ranked(rank, number); }));
    division.emplaceBack("rankingDetails", Json::object(zones));
    return Json::object(division);
}

void addSwitches(Server &server)
{
    server.switches.toggle("league.allRankings", "A ranking of a hundred in every division", false);
    server.choice("league.end", "End the season", {"promoted", "relegated", "held", "held without a reward"},
                  [&](Player &player, const QString &how) {
                      const int place = how == u"promoted" ? 2 : how == u"relegated" ? members - 1 : 12;
                      endSeason(server, standingOf(server, player), place, how != u"held without a reward");
                  });
    server.choice("league.division", "Division", {"0", "1", "9", "11"}, [&](Player &player, const QString &division) {
        standingOf(server, player).division = division.toInt();
    });
}

} // namespace Backend::LeaguePart

void Backend::Features::league(Server &server)
{
    using namespace LeaguePart;
    server.events.addFeature("league", 5, 5);
    server.onDeed("newcomer",
                  [](Player &player, const Deed &) { player.state<Standing>() = {.division = lowest, .points = 0}; });
    // As it was last looked at: a season that ends is counted by asking for this.
    server.provide("division", [](Player &player, const Json &) { return Json(player.state<Standing>().division); });
    server.addToHeartbeat([&](Player &player, Members &heartbeat, Members &) {
        heartbeat.emplaceBack("league2", player.level < 5 ? Json::array({}) : heartbeatOf(server, player));
    });
    server.onRound(
        [&](Player &player, const Round &round) { standingOf(server, player).points += 1 + round.bet / 1000; });
    server.book("leaguepoints",
                [&](Player &player, const Reward &reward) { standingOf(server, player).points += reward.amount; });
    server.answer("league2/division/get/path", [&](Player &player, const Json &) {
        QList<Json> divisions;
        for (int number = 1; number <= lowest; ++number)
            divisions += divisionOf(server, player, number);
        return inData({{"divisions", Json::array(divisions)}});
    });
    server.answer("league2/season/reward/collect", [&](Player &player, const Json &) {
        auto &past = standingOf(server, player).past;
        if (past.collected || past.reward == 0)
            throw Refusal{40, "There is no reward to collect"};
        past.collected = true;
        server.grant(player, {{"chips", past.reward}});
        return inData({{"balance", player.chips}});
    });
    addSwitches(server);
}
