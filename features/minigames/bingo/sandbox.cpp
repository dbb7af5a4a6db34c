#include "sandbox/server.h"

using namespace Qt::StringLiterals;
using namespace std::chrono_literals;

namespace Backend::BingoPart {

constexpr auto event = "bingo-nights";
constexpr int ballsMax = 30;
constexpr int roundsPerBall = 5;
constexpr int drawSeconds = 3;
constexpr int countingBalls = 4; // the last ones: their numbers can still be hit
constexpr qint64 hitChips = 2'000;
constexpr qint64 lineChips = 100'000;
constexpr qint64 upgradeCost = 30'000;

struct Field {
    int number = 0;
    bool clicked = false;
    SAVED(number, clicked)
};

struct Bingo {
    QString status = u"pending"_s;
    int balls = 0;
    int progress = 0; // rounds towards the next ball
    int round = 1;
    QList<Field> ticket; // row by row
    QList<int> draw; // all balls of the game, in their order
    int drawn = 0;
    bool upgraded = false;
    SAVED_AS("bingo", status, balls, progress, round, ticket, draw, drawn, upgraded)
};

/// The places of the twelve lines on a ticket.
const QList<QList<int>> &lines()
{
    static const auto all = [] {
        QList<QList<int>> lines{{}, {}};
        for (int i = 0; i < 5; ++i) {
            lines[0] += i * 6;
            lines[1] += 4 + i * 4;
            lines += {i * 5, i * 5 + 1, i * 5 + 2, i * 5 + 3, i * 5 + 4};
            lines += {i, i + 5, i + 10, i + 15, i + 20};
        }
        return lines;
    }();
    return all;
}

template <class Test>
bool hasLine(Test test)
{
    return std::ranges::any_of(lines(), [&](const auto &line) { return std::ranges::all_of(line, test); });
}

bool hasBingo(const Bingo &bingo)
{
    return bingo.ticket.size() == 25 && hasLine([&](int place) { return bingo.ticket[place].clicked; });
}

QList<Field> newTicket(Dice &dice)
{
    QList<Field> ticket(25);
    for (int column = 0; column < 5; ++column) {
        QList<int> numbers;
        for (int i = 1; i <= 15; ++i)
            numbers += column * 15 + i;
        numbers = dice.shuffled(numbers);
        for (int row = 0; row < 5; ++row)
            ticket[row * 5 + column].number = numbers[row];
    }
    return ticket;
}

/// All balls of a game, with a line on the ticket among them or without any.
QList<int> newDraw(Dice &dice, const QList<Field> &ticket, bool withLine)
{
    QList<int> all;
    for (int number = 1; number <= 75; ++number)
        all += number;
    const auto line = dice.pick(lines());
    while (true) {
        auto draw = dice.shuffled(all);
        if (withLine) {
            for (const int place : line) {
                draw.removeOne(ticket[place].number);
                draw.prepend(ticket[place].number);
            }
        }
        draw.resize(ballsMax);
        const bool found = hasLine([&](int place) { return draw.contains(ticket[place].number); });
        if (found == withLine)
            return dice.shuffled(draw);
    }
}

Json payout(qint64 chips)
{
    return Json::array({Json::object({{"type", "Chips"}, {"amount", chips}})});
}

Json ballOf(int number)
{
    return Json::object({{"number", number}, {"column", (number - 1) / 15 + 1}});
}

Json stateOf(const Bingo &bingo)
{
    const auto drawn = bingo.draw.first(std::min<qsizetype>(bingo.drawn, bingo.draw.size()));
    QList<Json> ticket;
    for (int place = 0; place < bingo.ticket.size(); ++place) {
        const auto &field = bingo.ticket[place];
        ticket += Json::object({{"number", field.number},
                                {"column", place % 5 + 1},
                                {"row", place / 5 + 1},
                                {"clicked", field.clicked},
                                {"drawn", drawn.contains(field.number)}});
    }
    return inData({{"status", bingo.status},
                   {"ballsMin", ballsMax},
                   {"ballsMax", ballsMax},
                   {"ballsCurrent", bingo.balls},
                   {"progress", bingo.progress * 100 / roundsPerBall},
                   {"round", bingo.round},
                   {"ballDrawOffset", drawSeconds},
                   {"ticketRows", 5},
                   {"ticketColumns", 5},
                   {"payoutField", payout(hitChips)},
                   {"payoutBingo", payout(bingo.upgraded ? 2 * lineChips : lineChips)},
                   {"ticketBalls", Json::array(ticket)},
                   {"drawing", arrayOf(drawn, ballOf)},
                   {"hasBingo", hasBingo(bingo)},
                   {"hasUpgraded", bingo.upgraded},
                   {"upgrade",
                    Json::object({{"upgradeCostType", "Chips"},
                                  {"upgradeCostAmount", upgradeCost},
                                  {"payoutField", payout(hitChips)},
                                  {"payoutBingo", payout(2 * lineChips)}})}});
}

void need(const Bingo &bingo, const QString &status)
{
    if (bingo.status != status)
        throw Refusal{40, u"The game is "_s + bingo.status};
}

void fill(Server &server, Player &player, int balls)
{
    auto &bingo = player.state<Bingo>();
    bingo.balls = std::min(ballsMax, bingo.balls + balls);
    if (bingo.balls == ballsMax) {
        bingo.status = u"playable"_s;
        bingo.progress = 0;
    }
    server.push(player, "_user_bingo2",
                Json::object({{"status", bingo.status},
                              {"ballsCurrent", bingo.balls},
                              {"progress", bingo.progress * 100 / roundsPerBall}}));
}

Json begin(Server &server, Player &player, bool upgraded = false)
{
    auto &bingo = player.state<Bingo>();
    const auto next = server.switches.value("bingo.next");
    bingo.ticket = newTicket(server.dice);
    bingo.draw = newDraw(server.dice, bingo.ticket, next == u"line" || (next == u"any" && server.dice.oneIn(3)));
    bingo.drawn = 0;
    bingo.upgraded = upgraded;
    bingo.status = u"started"_s;
    return stateOf(bingo);
}

Json click(Player &player, int number)
{
    auto &bingo = player.state<Bingo>();
    const auto last = bingo.draw.first(bingo.drawn).last(std::min(countingBalls, bingo.drawn));
    for (auto &field : bingo.ticket)
        field.clicked |= field.number == number && last.contains(number);
    return stateOf(bingo);
}

Json collect(Server &server, Player &player)
{
    auto &bingo = player.state<Bingo>();
    need(bingo, u"collectable"_s);
    const auto hits = std::ranges::count(bingo.ticket, true, &Field::clicked);
    const auto line = hasBingo(bingo) ? (bingo.upgraded ? 2 : 1) * lineChips : 0;
    Bingo next;
    next.status = u"running"_s;
    next.round = bingo.round + 1;
    bingo = next;
    server.pay(player, hits * hitChips + line);
    return stateOf(player.state<Bingo>());
}

} // namespace Backend::BingoPart

void Backend::Features::bingo(Server &server)
{
    using namespace BingoPart;
    server.events.addFeature("bingo2", 5, 6);
    server.events.add({.slug = event, .type = "bingo2", .age = 5h, .ended = [](Player &player) {
                           const auto &status = player.state<Bingo>().status;
                           if (status != u"started" && status != u"collectable") // what is paid or won waits for him
                               player.state<Bingo>() = {};
                       }});
    server.answer("bingo2/game/get", [](Player &player, const Json &) { return stateOf(player.state<Bingo>()); });
    server.answer("bingo2/game/run", [](Player &player, const Json &) {
        auto &bingo = player.state<Bingo>();
        need(bingo, u"pending"_s);
        bingo.status = u"running"_s;
        return stateOf(bingo);
    });
    server.answer("bingo2/game/start", [&](Player &player, const Json &) {
        need(player.state<Bingo>(), u"playable"_s);
        return begin(server, player, false);
    });
    server.answer("bingo2/game/upgrade", [&](Player &player, const Json &request) {
        need(player.state<Bingo>(), u"playable"_s);
        if (request["upgradeCostAmount"].toInteger() != upgradeCost)
            throw Refusal{41, "The upgrade has another price"};
        server.spendChips(player, upgradeCost);
        return begin(server, player, true);
    });
    server.answer("bingo2/game/ball/draw", [](Player &player, const Json &) {
        auto &bingo = player.state<Bingo>();
        need(bingo, u"started"_s);
        if (++bingo.drawn == bingo.draw.size())
            bingo.status = u"collectable"_s;
        return stateOf(bingo);
    });
    server.answer("bingo2/game/ball/click",
                  [](Player &player, const Json &request) { return click(player, int(request["ball"].toInteger())); });
    server.answer("bingo2/game/collect", [&](Player &player, const Json &) { return collect(server, player); });

    server.onRound([&](Player &player, const Round &) {
        auto &bingo = player.state<Bingo>();
        if (bingo.status != u"running" || !server.events.isRunning(event))
            return;
        bingo.progress += int(server.ask(player, "booster", "bingo2-booster").toReal(1));
        const int balls = bingo.progress / roundsPerBall;
        bingo.progress %= roundsPerBall;
        fill(server, player, balls);
    });
    server.button("bingo.fill", "All balls", [&](Player &player) {
        if (auto &bingo = player.state<Bingo>(); bingo.status == u"pending" || bingo.status == u"running")
            fill(server, player, ballsMax);
    });
    server.switches.choice("bingo.next", "The next ticket", {"any", "line", "none"});
    server.button("bingo.join", "Takes part, with seven balls", [&](Player &player) {
        player.state<Bingo>() = {.status = u"running"_s};
        fill(server, player, 7);
    });
    server.button("bingo.start", "A game begins", [&](Player &player) { begin(server, player); });
    const auto playOn = [&](Player &player, int drawn) {
        begin(server, player);
        auto &bingo = player.state<Bingo>();
        std::ranges::stable_partition(bingo.draw, [&](int number) { // so that its line is there early
            return std::ranges::find(bingo.ticket, number, &Field::number) != bingo.ticket.end();
        });
        bingo.drawn = drawn;
        for (auto &field : bingo.ticket)
            field.clicked = bingo.draw.first(drawn).contains(field.number);
        const bool lined = hasBingo(bingo);
        for (auto &field : bingo.ticket) { // some are missed, but none of a line
            const bool missed = field.clicked && field.number % 4 == 0;
            field.clicked &= !missed;
            field.clicked |= missed && hasBingo(bingo) != lined;
        }
        if (drawn == ballsMax)
            bingo.status = u"collectable"_s;
    };
    server.button("bingo.midgame", "A game with ten balls to go",
                  [playOn](Player &player) { playOn(player, ballsMax - 10); });
    server.button("bingo.finish", "A game that has been played",
                  [playOn](Player &player) { playOn(player, ballsMax); });
}
