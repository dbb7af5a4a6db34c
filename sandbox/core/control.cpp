#include "sandbox/server.h"

#include <QFile>

using namespace Qt::StringLiterals;

namespace Backend {

namespace {

constexpr auto controlType = "application/json; charset=utf-8";

Json overview(Server &server)
{
    QList<Json> players;
    for (const auto &player : server.players.all())
        players += Json::object({{"id", player.id},
                                 {"name", player.name},
                                 {"level", player.level},
                                 {"chips", player.chips},
                                 {"jokers", player.jokers},
                                 {"latest", &player == server.players.latest()}});
    return Json::object({{"players", Json::array(players)},
                         {"sockets", qint64(server.sockets.size())},
                         {"time", server.clock.now()},
                         {"switches", server.switches.toJson()},
                         {"requests", server.requests}});
}

void addNetworkSwitches(Server &server)
{
    server.switches.choice(u"network.speed"_s, u"Speed"_s, {u"full"_s, u"3G"_s, u"thin"_s}).disruptive = true;
    server.switches
        .choice(u"network.answers"_s, u"Answers"_s,
                {u"at once"_s, u"late"_s, u"out of order"_s, u"at any time"_s, u"none"_s, u"lost once"_s})
        .disruptive
        = true;
    server.switches.field("network.spoil", "Percent of all values that are spoiled", {"0", "1", "5", "20"}).disruptive
        = true;
    server.switches.toggle("network.full", "As much of everything as there may be", false).disruptive = true;
    server.switches
        .choice("network.hand", "The backend is written by", {"usual", "other"},
                [&server](const QString &hand) { server.hand.writes = hand == u"other"; })
        .disruptive
        = true;
    server.switches
        .toggle("network.deafLines", "Nobody answers on the lines of single events", false,
                [&server](bool on) {
                    if (on)
                        server.cutSockets();
                })
        .disruptive
        = true;
    server.switches
        .button(u"network.cut"_s, u"Cut the push connection"_s,
                [&server] {
                    for (const auto &socket : server.sockets)
                        socket->close();
                })
        .disruptive
        = true;
    server.switches
        .button(u"network.silence"_s, u"Let the push connection fall silent"_s,
                [&server] {
                    for (const auto &socket : server.sockets)
                        socket->fallSilent();
                })
        .disruptive
        = true;
}

} // namespace

void Core::control(Server &server)
{
    server.answerAnyone(u"sandbox/next"_s, [&server](const Json &request) {
        server.scripts.add(Script::from(request));
        return Json();
    });
    server.answerAnyone(u"sandbox/push"_s, [&server](const Json &request) {
        server.pushAsItIs(request);
        return Json();
    });
    server.answerAnyone(u"sandbox/switch"_s, [&server](const Json &request) {
        if (!server.switches.turn(request["name"].toText(), request["value"].toText()))
            throw Refusal{1, u"There is no such switch or choice"_s};
        return Json();
    });
    server.answerAnyone(u"sandbox/reset"_s, [&server](const Json &) {
        server.scripts.clear();
        server.requests.clear();
        server.bodies.clear();
        return Json();
    });
    server.page(u"sandbox/state"_s,
                [&server](const Request &) -> Reply { return {overview(server).toJson(), controlType}; });
    server.page(u""_s, [](const Request &) -> Reply {
        QFile page(u":/sandbox/control.html"_s);
        return page.open(QFile::ReadOnly) ? Reply{page.readAll()} : Reply::missing();
    });
    server.switches.button(u"time.hour"_s, u"An hour later"_s,
                           [&server] { server.clock.moveOn(std::chrono::hours(1)); });
    server.switches.button(u"time.day"_s, u"A day later"_s, [&server] { server.clock.moveOn(std::chrono::hours(24)); });
    server.switches.field("time.minutes", "Minutes later", {"1", "10", "10080"}, [&server](const QString &minutes) {
        server.clock.moveOn(std::chrono::minutes(std::max(0, minutes.toInt())));
    });
    server.switches
        .field("dice.seed", "Seed of all chance", {"1", "2", "3"},
               [&server](const QString &seed) { server.seed(seed.toULongLong()); })
        .value.clear();
    addNetworkSwitches(server);
}

} // namespace Backend
