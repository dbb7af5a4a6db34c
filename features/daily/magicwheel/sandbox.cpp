#include "sandbox/server.h"

using namespace std::chrono_literals;

namespace Backend::MagicWheelPart {

constexpr std::array<qint64, 20> fieldShares{120, 8,  25, 12, 60, 10, 30,  15, 500, 8,
                                             40,  20, 75, 10, 25, 12, 200, 15, 50,  20};

struct Spins {
    qint64 readyAt = 0;
    qint64 count = 0;
    qint64 lastEarned = 0;
    int level = 0; // at which the next prize was announced
    SAVED_AS("magic wheel", readyAt, count, lastEarned, level)
};

struct Prize {
    qint64 unit = 0;
    int field = 0;
    qint64 amount = 0;
    qint64 loyalty = 0;
    qint64 premium = 0;

    qint64 sum() const { return amount + loyalty + premium; }
};

Prize prizeOf(const Server &server, Player &player)
{
    auto &spins = player.state<Spins>();
    if (spins.level == 0)
        spins.level = player.level;
    Dice dice(player.id, spins.count);
    const auto one = size_t(dice.between(0, 19));
    const auto other = size_t(dice.between(0, 19));
    // The greatest fields have to be drawn twice.
    const auto field = fieldShares[one] < 100 ? one : other;
    const qint64 unit = 500 + 100 * qint64(spins.level);
    const qint64 amount = fieldShares[field] * unit;
    const bool onTop = server.switches.isOn("magic-wheel.bonuses");
    const auto loyalty = server.ask(player, "loyalty share", "chips").toInteger();
    return {unit, int(field), amount, onTop ? amount * loyalty / 100 : 0, onTop ? amount / 10 : 0};
}

qint64 secondsLeft(const Server &server, const Player &player)
{
    return qMax<qint64>(0, player.state<Spins>().readyAt - server.clock.now());
}

Json recordOf(const Server &server, Player &player)
{
    const auto prize = prizeOf(server, player);
    Members fields;
    for (const auto share : fieldShares)
        fields.emplaceBack(QByteArray::number(fields.size() + 1), share * prize.unit);
    return Json::object({{"detail",
                          Json::object({{"bonusMagicwheel_amount", double(prize.amount)},
                                        {"bonusMagicwheel_amount_loyalty", double(prize.loyalty)},
                                        {"bonusMagicwheel_amount_premium", prize.premium},
                                        {"bonusMagicwheel_amount_premium_bonus", prize.premium > 0 ? .1 : 0.}})},
                         {"amount", prize.sum()},
                         {"nextBook", secondsLeft(server, player)},
                         {"lastEarned", player.state<Spins>().lastEarned},
                         {"winnerField", prize.field + 1},
                         {"allFields", Json::object(fields)}});
}

Json collect(Server &server, Player &player, bool doubled)
{
    if (secondsLeft(server, player) > 0)
        throw Refusal{40, "The wheel isn't ready"};
    const auto won = prizeOf(server, player).sum() * (doubled ? 2 : 1);
    auto &spins = player.state<Spins>();
    spins = {.readyAt = server.clock.in(3h), .count = spins.count + 1, .lastEarned = won};
    server.grant(player, {{"chips", won}});
    server.tell(player, "wheel collected");
    if (doubled)
        server.tell(player, "video seen");
    return Json::object(
        {{"magicwheelBonus", Json::object({{"amount", won}, {"nextBook", secondsLeft(server, player)}})},
         {"user", Json::object({{"wallet", Json::object({{"chips", player.chips}})}})}});
}

} // namespace Backend::MagicWheelPart

void Backend::Features::magicwheel(Server &server)
{
    using namespace MagicWheelPart;
    server.events.addFeature("magic-wheel", 2, 2);
    server.addToHeartbeat([&](Player &player, Members &heartbeat, Members &) {
        player.state<Spins>().level = player.level;
        heartbeat.emplaceBack("magicwheelBonus", recordOf(server, player));
    });
    server.amend("heartbeat", [&](Player &, const Json &, const Json &answer) {
        const bool offered = server.switches.isOn("magic-wheel.video");
        return answer.with("advertisements", answer["advertisements"].with("magicWheelRefreshReduce", offered));
    });
    server.answerIf(
        "bonus", [](const Json &request) { return request["type"].toText() == u"magicwheel"; },
        [&](Player &player, const Json &request) { return collect(server, player, request["doubleReward"].toBool()); });
    server.answer("video/magicWheel", [&](Player &player, const Json &) {
        player.state<Spins>().readyAt -= std::chrono::seconds(1h).count();
        server.tell(player, "video seen");
        return Json::object({{"magicwheelBonus", recordOf(server, player)}});
    });

    server.switches.toggle("magic-wheel.bonuses", "Loyalty and premium bonus on top", true);
    server.switches.toggle("magic-wheel.video", "A video shortens the wait", true);
    const auto readyIn = [&server](const char *name, const char *title, std::chrono::seconds time) {
        server.button(name, title,
                      [&server, time](Player &player) { player.state<Spins>().readyAt = server.clock.in(time); });
    };
    readyIn("magic-wheel.ready", "The wheel is ready", 0s);
    readyIn("magic-wheel.soon", "The wheel is ready in 10 s", 10s);
    readyIn("magic-wheel.wait", "The wheel is ready in 3 hours", 3h);
}
