#include "sandbox/server.h"

using namespace Qt::StringLiterals;

namespace Backend::JackpotWheelPart {

/// A jackpot that fell in a round. What the wheel pays is drawn with it.
struct Wheel {
    QString type;
    QString game;
    QString jackpot;
    qint64 pot = 0;
    qint64 won = 0;
    qint64 bet = 0;
    QList<qint64> values;
    SAVED(type, game, jackpot, pot, won, bet, values)

    Json toJson() const
    {
        return Json::object({{"type", type},
                             {"jackpotStatus", "COLLECTABLE"},
                             {"amount", won},
                             {"wheelValues", arrayOf(values, [](qint64 value) { return Json(value); })},
                             {"jackpotAmount", pot},
                             {"gameSlug", game},
                             {"jackpotSlug", jackpot},
                             {"currency", "chips"},
                             {"rewardType", "chips"},
                             {"betAmount", bet}});
    }
};

struct Wheels {
    QList<Wheel> open;
    qint64 count = 0; // of all that fell in rounds
    SAVED_AS("jackpot wheels", open, count)
};

/// The whole pot on the first field, and percents of it on the others.
Wheel wheelFor(Server &server, const Game &game, qint64 pot)
{
    constexpr int shares[]{100, 10, 50, 5, 20, 15, 30, 10, 40, 5, 25, 15};
    Wheel wheel{.game = game.slug, .pot = pot};
    for (const int share : shares)
        wheel.values += pot * share / 100;
    wheel.won = server.dice.pick(wheel.values);
    const auto kind = game.jackpots.isEmpty() ? Jackpot::Kind::Normal : game.jackpots.first().kind;
    wheel.type = kind == Jackpot::Kind::Joker ? u"joker"_s : kind == Jackpot::Kind::Jumbo ? u"jumbo"_s : u"jackpot"_s;
    return wheel;
}

void tellOf(Server &server, const Player &player, const Wheel &wheel)
{
    server.push(player, "suite_user_jackpotWheel", Json::object({{"data", wheel.toJson()}}));
}

void giveWheel(Server &server, Player &player, const Wheel &wheel)
{
    player.state<Wheels>().open += wheel;
    tellOf(server, player, wheel);
}

Wheel sample(Server &server, Jackpot::Kind kind, int number = 0)
{
    for (const auto &game : Catalogue::get().games()) {
        if (game.jackpots.size() == 1 && game.jackpots.first().kind == kind && number-- == 0)
            return wheelFor(server, game, game.jackpots.first().amountAt(server.clock.now()));
    }
    return {};
}

void addSwitches(Server &server)
{
    using Kind = Jackpot::Kind;
    server.switches.toggle("jackpot-wheel.refuse", "Refuse to pay", false);
    server.choice(
        "jackpot-wheel.win", "Win a jackpot",
        {"normal", "joker", "jumbo", "two", "an amount on no field", "five fields"},
        [&](Player &player, const QString &what) {
            auto wheel = sample(server, what == u"joker" ? Kind::Joker : what == u"jumbo" ? Kind::Jumbo : Kind::Normal);
            if (what == u"an amount on no field")
                wheel.won = wheel.pot / 3;
            if (what == u"five fields") {
                wheel.values.resize(5);
                wheel.won = wheel.values.last();
            }
            giveWheel(server, player, wheel);
            if (what == u"two")
                giveWheel(server, player, sample(server, Kind::Normal, 1));
        });
}

} // namespace Backend::JackpotWheelPart

void Backend::Features::jackpotwheel(Server &server)
{
    using namespace JackpotWheelPart;
    server.onRound([&](Player &player, const Round &round) {
        const auto *game = Catalogue::get().bySlug(round.game);
        if (round.jackpot == 0 || !game)
            return;
        auto wheel = wheelFor(server, *game, round.jackpot);
        wheel.jackpot = round.jackpotSlug;
        wheel.bet = round.bet;
        auto &wheels = player.state<Wheels>();
        wheels.open += wheel;
        // The reels are still turning. Alarms of one second ring in the order of their names.
        server.setAlarm(player, u"jackpot wheel#%1"_s.arg(++wheels.count, 9, 10, QChar(u'0')),
                        server.clock.in(std::chrono::seconds(4)), wheel.toJson());
    });
    server.onAlarm("jackpot wheel", [&](Player &player, const Alarm &alarm) {
        for (const auto &wheel : player.state<Wheels>().open) {
            if (wheel.toJson() == alarm.data)
                tellOf(server, player, wheel);
        }
    });
    server.answer("jackpot-wheel/init", [](Player &player, const Json &) {
        const auto &open = player.state<Wheels>().open;
        return open.isEmpty() ? Json() : Json::object({{"jackpotv2", open.first().toJson()}});
    });
    server.answer("jackpot-wheel/collect", [&](Player &player, const Json &request) {
        auto &open = player.state<Wheels>().open;
        const auto *game = Catalogue::get().byId(request["gameId"].toText());
        const auto wheel = std::ranges::find(open, game ? game->slug : QString(), &Wheel::game);
        if (wheel == open.end() || server.switches.isOn("jackpot-wheel.refuse"))
            throw Refusal{40, "There is no jackpot to collect"};
        const auto won = *wheel;
        open.erase(wheel);
        server.grant(player, {{"chips", won.won}});
        server.tell(player, "jackpot won", won.won, Json::object({{"game", won.game}}));
        return Json();
    });
    addSwitches(server);
}
