#include "sandbox/server.h"

using namespace Qt::StringLiterals;
using namespace std::chrono_literals;

namespace Backend::FootballCupPart {

constexpr auto eventSlug = "world-cup";
constexpr int maxMultiplier = 3;
constexpr qint64 matchSeconds = 180; // a short one: nobody waits for two hours

const QMap<QString, QString> &teams()
{
    static const QMap<QString, QString> teams{
        {u"AR"_s, u"ARG"_s}, {u"BE"_s, u"BEL"_s}, {u"BR"_s, u"BRA"_s}, {u"DE"_s, u"GER"_s}, {u"DK"_s, u"DEN"_s},
        {u"ES"_s, u"ESP"_s}, {u"FR"_s, u"FRA"_s}, {u"GB"_s, u"ENG"_s}, {u"JP"_s, u"JPN"_s}, {u"NL"_s, u"NED"_s},
        {u"PL"_s, u"POL"_s}, {u"PT"_s, u"POR"_s}, {u"US"_s, u"USA"_s}};
    return teams;
}

struct Match {
    qint64 start = 0;
    QString country; // the player's
    QString rival;
    int own = 0; // goals
    int other = 0;
    QString status = u"open"_s;
    int id = 0;
    qint64 bought = 0; // chips
    QString result = u"open"_s;
    SAVED(start, country, rival, own, other, status, id, bought, result)

    int multiplier() const { return own > other ? std::min(own, maxMultiplier) : 0; }
};

struct Cup {
    QList<Match> matches; // the last one is the next
    int revision = 0;
    SAVED_AS("football cup", matches, revision)
};

class Tournament
{
public:
    explicit Tournament(Server &server) : m_server(server) { }

    /// Each day one at eight in the evening. Null for a country without a team.
    Match *next(Player &player)
    {
        const auto country = m_server.ask(player, "country").toText(u"DE"_s).toUpper();
        auto &matches = player.state<Cup>().matches;
        if (!matches.isEmpty() && matches.last().status == u"open" && matches.last().country != country)
            matches.removeLast();
        if (!teams().contains(country))
            return nullptr;
        if (matches.isEmpty() || matches.last().status == u"done") {
            auto rivals = teams().keys();
            rivals.removeOne(country);
            const auto evening = m_server.clock.nextMidnight() - 4h / 1s;
            const auto start = evening > m_server.clock.now() + 60 ? evening : evening + Clock::secondsADay;
            matches += {.start = start,
                        .country = country,
                        .rival = Dice(player.id, start).pick(rivals),
                        .id = matches.isEmpty() ? 1 : matches.last().id + 1};
            m_server.setAlarm(player, "football kick-off", start);
        }
        return &matches.last();
    }
    Json all(Player &player)
    {
        next(player);
        const auto &matches = player.state<Cup>().matches;
        Members codes;
        for (auto team = teams().begin(); team != teams().end(); ++team)
            codes.emplaceBack(team.key().toUtf8(), team.value());
        return inData({{"configs", arrayOf(matches, [](const Match &match) { return configOf(match); })},
                       {"worldCups", arrayOf(matches, [](const Match &match) { return recordOf(match); })},
                       {"countries", Json::object({})},
                       {"countriesIso3", Json::object(codes)},
                       {"maxMultiplier", maxMultiplier}});
    }
    Json results(Player &player)
    {
        QList<Match> over;
        for (const auto &match : player.state<Cup>().matches)
            if (match.result == u"collectable" || match.result == u"loose")
                over += match;
        return Json::object({{"data", arrayOf(over, [](const Match &match) { return recordOf(match); })}});
    }
    Json collect(Player &player, qint64 id)
    {
        for (auto &match : player.state<Cup>().matches) {
            if (match.id != id || (match.result != u"collectable" && match.result != u"loose"))
                continue;
            match.result = u"collected"_s;
            if (match.multiplier() > 0 && match.bought > 0)
                m_server.grant(player, {{"chips", match.bought * match.multiplier()}});
            return Json::object({{"data", recordOf(match)}});
        }
        throw Refusal{40, "There is nothing to collect"};
    }
    void buy(Player &player, qint64 chips)
    {
        auto *match = next(player);
        if (match && match->status == u"open")
            match->bought += chips;
    }
    void kickOff(Player &player)
    {
        auto &matches = player.state<Cup>().matches;
        if (matches.isEmpty() || matches.last().status != u"open")
            return;
        matches.last().status = u"running"_s;
        m_server.setAlarm(player, "football whistle", m_server.clock.now() + matchSeconds);
    }
    void whistle(Player &player, int own, int other, bool told = true)
    {
        auto *match = next(player);
        if (!match)
            return;
        m_server.cancelAlarm(player, "football kick-off");
        m_server.cancelAlarm(player, "football whistle");
        match->own = own;
        match->other = other;
        match->status = u"done"_s;
        match->result = match->bought == 0 ? u"no stake"_s : own > other ? u"collectable"_s : u"loose"_s;
        if (!told || match->bought == 0)
            return;
        const auto type = own > other ? u"win"_s : u"loose"_s;
        m_server.push(player, Name(u"suite_user_world-cup-"_s + type), Json::object({}));
    }
    void startIn(Player &player, std::chrono::seconds time)
    {
        if (auto *match = next(player); match && match->status == u"open") {
            match->start = m_server.clock.in(time);
            m_server.setAlarm(player, "football kick-off", match->start);
            ++player.state<Cup>().revision; // the client hears of it and asks anew
        }
    }

private:
    static Json configOf(const Match &match)
    {
        // The player's team is the first one at home, every other time.
        const bool home = match.id % 2 == 0;
        return Json::object({{"match_start", match.start},
                             {"team_1", home ? match.country : match.rival},
                             {"team_2", home ? match.rival : match.country},
                             {"points_team_1", home ? match.own : match.other},
                             {"points_team_2", home ? match.other : match.own},
                             {"status", match.status}});
    }
    static Json recordOf(const Match &match)
    {
        return Json::object({{"config", configOf(match)},
                             {"worldCup",
                              Json::object({{"id", match.id},
                                            {"multiplier", match.multiplier()},
                                            {"purchase_amount", match.bought},
                                            {"reward_amount", match.bought * match.multiplier()},
                                            {"reward_type", "chips"},
                                            {"status", match.result}})}});
    }

    Server &m_server;
};

} // namespace Backend::FootballCupPart

void Backend::Features::footballcup(Server &server)
{
    using namespace FootballCupPart;
    auto &tournament = server.shared<Tournament>();
    server.events.addFeature("worldcup", 5, 5);
    server.events.add(
        {.slug = eventSlug, .type = "world-cup", .runs = 14 * 24h, .on = false, .outputData = [](Player &player) {
             return Json::object({{"revision", player.state<Cup>().revision}});
         }});
    server.answer("world-cup/get/all", [&](Player &player, const Json &) { return tournament.all(player); });
    server.answer("world-cup/collectables/get",
                  [&](Player &player, const Json &) { return tournament.results(player); });
    server.answer("world-cup/collect", [&](Player &player, const Json &request) {
        return tournament.collect(player, request["worldCupId"].toInteger());
    });
    server.onAlarm("football kick-off", [&](Player &player, const Alarm &) { tournament.kickOff(player); });
    server.onAlarm("football whistle", [&](Player &player, const Alarm &) {
        tournament.whistle(player, int(server.dice.between(0, 4)), int(server.dice.between(0, 2)));
    });
    server.till.onPurchase([&](Player &player, const Order &order, Members &) {
        qint64 chips = 0;
        for (const auto &good : order.goods)
            chips += good.type == u"chips" ? good.amount : 0;
        if (chips > 0 && server.events.isRunning(eventSlug))
            tournament.buy(player, chips);
    });

    server.button("cup.kickOff", "Kick off in 10 s", [&](Player &player) { tournament.startIn(player, 10s); });
    server
        .choice("cup.result", "The match ends", {"1:0", "3:1", "0:2"},
                [&](Player &player, const QString &goals) {
                    if (const auto *match = tournament.next(player); match && match->bought == 0)
                        tournament.buy(player, 100'000);
                    tournament.whistle(player, goals.section(u':', 0, 0).toInt(), goals.section(u':', 1).toInt());
                })
        .free
        = true;
    server.button("cup.two", "Two results at once", [&](Player &player) {
        tournament.buy(player, 100'000);
        tournament.whistle(player, 1, 0, false);
        tournament.buy(player, 50'000);
        tournament.whistle(player, 0, 1);
    });
}
