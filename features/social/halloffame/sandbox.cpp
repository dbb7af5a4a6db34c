#include "sandbox/server.h"

using namespace Qt::StringLiterals;

namespace Backend::HallPart {

constexpr int pageSize = 20;
constexpr int rivals = 219;

struct Hall {
    QMap<QString, qint64> own; // what the player has of each ranking, by its type and period
    QMap<QString, QString> games; // that brought it
    QMap<QString, int> prizes; // his place, where a prize waits
    QMap<QString, qint64> counted; // the start of the period in which that was
    SAVED_AS("halloffame", own, games, prizes, counted)
};

const Names &periods()
{
    static const Names periods{"month", "week", "year"};
    return periods;
}

const Names &types()
{
    static const Names types{"winnings", "multipliers", "clubs", "club-members", "achievements"};
    return types;
}

struct Period {
    qint64 start;
    qint64 end;
    double share; // of a year's scores
};

Period periodOf(const Server &server, const QString &name)
{
    const bool isWeek = name == u"week", isMonth = name == u"month";
    const auto today = QDateTime::fromSecsSinceEpoch(server.clock.now(), Qt::UTC).date();
    const auto first
        = isWeek ? today.addDays(1 - today.dayOfWeek()) : QDate(today.year(), isMonth ? today.month() : 1, 1);
    const auto next = isWeek ? first.addDays(7) : isMonth ? first.addMonths(1) : first.addYears(1);
    return {first.startOfDay(Qt::UTC).toSecsSinceEpoch(), next.startOfDay(Qt::UTC).toSecsSinceEpoch(),
            isWeek        ? .05
                : isMonth ? .2
                          : 1};
}

/// No jackpot that somebody wins is higher.
qint64 greatestWin()
{
    static const qint64 greatest = [] {
        qint64 most = 0;
        for (const auto &game : Catalogue::get().games()) {
            for (const auto &jackpot : game.jackpots)
                most = std::max(most, jackpot.most());
        }
        return most + most / 50;
    }();
    return greatest;
}

qint64 bestOf(const QString &type, double share)
{
    if (type == u"winnings") // a single win, and a year has more luck than a week
        return qint64(double(greatestWin()) * (1 + share / 4));
    const double year = type == u"multipliers" ? 9'400 : type == u"achievements" ? 480 : 7'400'000'000;
    return std::max<qint64>(20, qint64(year * share));
}

Json itemOf(const char *kind, const QString &id, qint64 value, qsizetype position, const QString &game = {},
            const QString &club = {})
{
    return Json::object({{"refType", kind},
                         {"refId", id},
                         {"value", value},
                         {"position", position},
                         {"gameSlug", game},
                         {"clubId", club}});
}

struct Ranking {
    QList<Json> items;
    Json own = nullptr;
};

Ranking rankingOf(Server &server, Player &player, const QString &type, const QString &name)
{
    const auto period = periodOf(server, name);
    const auto best = bestOf(type, period.share);
    const auto house = server.ask(player, "clubs");
    Ranking ranking;
    if (server.switches.is("halloffame.empty", type))
        return ranking;
    if (type == u"clubs") {
        QHash<QString, qint64> shares; // what its members have won is the club's
        for (const auto &member : rankingOf(server, player, u"club-members"_s, name).items)
            shares[member["clubId"].toText()] += member["value"].toInteger();
        QList<std::pair<qint64, QString>> clubs;
        for (const auto &club : house["clubs"]) {
            const auto id = club["clubId"].toText();
            clubs.emplaceBack(shares[id] + best / 42'000 * club["points"].toInteger(), id);
        }
        std::ranges::sort(clubs, std::greater());
        for (const auto &[value, id] : clubs) {
            ranking.items += itemOf("club", id, value, ranking.items.size() + 1);
            if (id == house["own"].toText())
                ranking.own = ranking.items.last();
        }
        return ranking;
    }
    QHash<QString, QString> clubs;
    for (const auto &club : house["clubs"]) {
        for (const auto &member : club["members"].toTexts())
            clubs[member] = club["clubId"].toText();
    }
    clubs[player.id] = house["own"].toText();
    static const Names games{"moon-owl", "honey-heist", "wild-tiger", "robo-riches"};
    const bool hasGame = type == u"winnings" || type == u"multipliers";
    const auto score = player.state<Hall>().own.value(type + name);
    const auto gameOf = [&](const auto &rank) {
        return rank.own ? player.state<Hall>().games.value(type + name)
                        : QString(games[seedOf(rank.person.id) % games.size()]);
    };
    for (const auto &rank : server.ranking(
             player, score, {.seed = type + name + QString::number(period.start), .count = rivals, .best = best})) {
        ranking.items += itemOf("user", rank.person.id, rank.score, rank.place, hasGame ? gameOf(rank) : QString(),
                                clubs.value(rank.person.id));
        if (rank.own)
            ranking.own = ranking.items.last();
    }
    for (qsizetype i = 0; server.switches.isOn("halloffame.long") && ranking.items.size() < 1'000; ++i)
        ranking.items += ranking.items[i].with("position", ranking.items.size() + 1);
    return ranking;
}

Json previewOf(Server &server, const Ranking &ranking, const QString &type, const QString &name, qsizetype count)
{
    const auto period = periodOf(server, name);
    return Json::object({{"type", type},
                         {"period", name},
                         {"timeStart", period.start},
                         {"timeEnd", period.end},
                         {"hasRewards", name == u"week"},
                         {"items", Json::array(ranking.items.mid(0, count))}});
}

Json statusOf(const Player &player)
{
    return inData({{"rankingStatus", arrayOf(types(), [&](const QString &type) {
                        return Json::object(
                            {{"type", type}, {"hasOpenReward", player.state<Hall>().prizes.contains(type)}});
                    })}});
}

Rewards prizeFor(int place)
{
    const qint64 chips = place == 1 ? 1'000'000 : place == 2 ? 500'000 : place == 3 ? 300'000 : 100'000;
    return {{"chips", chips}, {"joker", place <= 3 ? 10 : 3}};
}

/// A new period begins with nothing. The first ten of the week that is over get something.
void closePeriods(Server &server, Player &player)
{
    auto &hall = player.state<Hall>();
    for (const auto &period : periods()) {
        const auto current = periodOf(server, period).start;
        for (const auto &type : types()) {
            const auto key = type + period;
            const auto counted = hall.counted.value(key, current);
            hall.counted[key] = current;
            if (counted == current)
                continue;
            const auto place
                = period == u"week" ? int(rankingOf(server, player, type, period).own[u"position"_s].toInteger()) : 0;
            if (place > 0 && place <= 10)
                hall.prizes[type] = place;
            hall.own.remove(key);
            hall.games.remove(key);
        }
    }
}

} // namespace Backend::HallPart

void Backend::Features::halloffame(Server &server)
{
    using namespace HallPart;
    server.events.addFeature("halloffame", 10, 10);
    server.answer("leaderboard2/ranking/status", [&](Player &player, const Json &) {
        closePeriods(server, player);
        return statusOf(player);
    });
    server.answer("leaderboard2/ranking/overview", [&](Player &player, const Json &request) {
        const auto type = request["type"].toText();
        const auto place = player.state<Hall>().prizes.value(type);
        const auto previews = arrayOf(periods(), [&](const QString &period) {
            return previewOf(server, rankingOf(server, player, type, period), type, period, 3);
        });
        return inData({{"rewardNextBooking", 0},
                       {"rewardItem", place > 0 ? itemOf("user", player.id, 0, place) : Json(nullptr)},
                       {"rankings", previews}});
    });
    server.answer("leaderboard2/ranking/detail", [&](Player &player, const Json &request) {
        const auto type = request["type"].toText(), period = request["period"].toText();
        const auto ranking = rankingOf(server, player, type, period);
        const auto group = [](int from, int to) {
            return Json::object({{"positionFrom", from}, {"positionTo", to}, {"rewardItems", toJson(prizeFor(from))}});
        };
        return inData({{"ranking", previewOf(server, ranking, type, period, pageSize)},
                       {"rewardGroups", Json::array({group(1, 1), group(2, 2), group(3, 3), group(4, 10)})},
                       {"currentItem", ranking.own}});
    });
    server.answer("leaderboard2/ranking/items/get", [&](Player &player, const Json &request) {
        const auto ranking = rankingOf(server, player, request["type"].toText(), request["period"].toText());
        return inData({{"items", Json::array(ranking.items.mid(request["skipAmount"].toInteger(), pageSize))}});
    });
    server.answer("leaderboard2/ranking/rewards/collect", [&](Player &player, const Json &request) {
        const int place = player.state<Hall>().prizes.take(request["type"].toText());
        if (place == 0)
            throw Refusal{80, "This prize has been collected"};
        server.grant(player, prizeFor(place));
        return statusOf(player);
    });
    server.onRound([&](Player &player, const Round &round) {
        closePeriods(server, player);
        auto &hall = player.state<Hall>();
        for (const auto &period : periods()) {
            const auto count = [&](const QString &type, qint64 value) {
                if (value <= hall.own.value(type + period))
                    return;
                hall.own[type + period] = value;
                hall.games[type + period] = round.game;
            };
            count(u"winnings"_s, round.win);
            count(u"multipliers"_s, round.win / std::max<qint64>(1, round.bet));
            hall.own[u"club-members"_s + period] += round.win;
        }
    });
    server.onDeed("achievement stage", [&](Player &player, const Deed &deed) {
        closePeriods(server, player);
        for (const auto &period : periods())
            player.state<Hall>().own[u"achievements"_s + period] += deed.amount;
    });
    server.choice("halloffame.prize", "A prize waits in", types(),
                  [](Player &player, const QString &type) { player.state<Hall>().prizes[type] = 3; });
    server.switches.toggle("halloffame.long", "Rankings have 1,000 places", false);
    server.switches.choice("halloffame.empty", "Nobody is in", Names{"none"} + types());
}
