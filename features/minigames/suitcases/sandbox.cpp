#include "sandbox/server.h"

using namespace Qt::StringLiterals;
using namespace std::chrono_literals;

namespace Backend::SuitcasePart {

constexpr auto event = "suitcases";
constexpr int roundsPerSuitcase = 15;

const QList<qint64> prizes{1'000'000, 500'000, 250'000, 100'000, 50'000, 25'000, 10'000, 5'000, 2'500, 1'000};
const int count = int(prizes.size());

/// How many suitcases a round opens, and what part of a fair price is offered after it.
struct Stage {
    int opens;
    int percent;
};
const QList<Stage> stages{{3, 60}, {2, 70}, {2, 80}, {1, 95}};

struct CaseGame {
    QString status = u"running"_s;
    int collected = 7;
    int rounds = 0; // towards the next suitcase
    QList<qint64> contents; // told only of open suitcases
    QList<int> open;
    int locked = -1;
    int stage = 0;
    int needed = 0;
    qint64 offer = 0;
    qint64 chips = 0;
    SAVED_AS("suitcases", status, collected, rounds, contents, open, locked, stage, needed, offer, chips)
};

Json stateOf(const CaseGame &game)
{
    Members values, found;
    for (int i = 0; i < game.contents.size(); ++i) {
        const bool open = game.open.contains(i);
        values.emplaceBack(QByteArray::number(i), i == game.locked ? 2 : open ? 1 : 0);
        if (open)
            found.emplaceBack(QByteArray::number(i), game.contents[i]);
    }
    const auto mapOf
        = [](const Members &members) { return members.isEmpty() ? Json::array({}) : Json::object(members); };
    return Json::object(
        {{"status", game.status},
         {"offer", game.status == u"offer" ? Json(game.offer) : Json(false)},
         {"finalOffer", game.stage == stages.size() - 1},
         {"rewardMapping", mapOf(found)},
         {"values", mapOf(values)},
         {"rewards", arrayOf(prizes, [](qint64 chips) { return Json(chips); })},
         {"progress", double(game.collected * roundsPerSuitcase + game.rounds) / roundsPerSuitcase / count},
         {"amount", game.collected},
         {"needed", game.needed},
         {"round", game.stage + 1},
         {"max", count},
         {"chips", game.chips}});
}

Json answerOf(const CaseGame &game)
{
    return Json::object({{"cashcase", stateOf(game)}});
}

void collect(Dice &dice, CaseGame &game, int collected)
{
    if (game.status != u"running")
        return;
    game.collected = std::min(count, collected);
    game.rounds = 0;
    if (game.collected < count)
        return;
    game.status = u"collectable"_s;
    game.contents = dice.shuffled(prizes);
    game.needed = stages[0].opens;
}

/// Suitcases that may still be opened.
QList<int> closed(const CaseGame &game)
{
    QList<int> free;
    for (int i = 0; i < game.contents.size(); ++i) {
        if (i != game.locked && !game.open.contains(i))
            free += i;
    }
    return free;
}

void expect(const CaseGame &game, QStringView status)
{
    if (game.status != status)
        throw Refusal{40, "The game is at another point"};
}

void lock(CaseGame &game, int index)
{
    expect(game, u"collectable");
    if (game.locked >= 0)
        throw Refusal{41, "There is an own suitcase already"};
    if (index < 0 || index >= count)
        throw Refusal{42, "There is no such suitcase"};
    game.locked = index;
}

void pick(CaseGame &game, int index)
{
    expect(game, u"collectable");
    if (game.locked < 0)
        throw Refusal{43, "The own suitcase comes first"};
    if (!closed(game).contains(index))
        throw Refusal{44, "This suitcase can't be opened"};
    game.open += index;
    if (--game.needed > 0)
        return;
    qint64 sum = game.contents[game.locked];
    const auto left = closed(game);
    for (const int i : left)
        sum += game.contents[i];
    game.offer = sum / (left.size() + 1) * stages[game.stage].percent / 100;
    game.status = u"offer"_s;
}

void finish(CaseGame &game, qint64 chips)
{
    game.status = u"finished"_s;
    game.chips = chips;
    game.open += game.locked; // now everybody sees what was in it
}

void reject(CaseGame &game)
{
    expect(game, u"offer");
    if (game.stage + 1 >= stages.size()) {
        finish(game, game.contents[game.locked]);
        return;
    }
    ++game.stage;
    game.needed = stages[game.stage].opens;
    game.status = u"collectable"_s;
}

/// Plays on until the next offer, or to the end.
void jump(Dice &dice, CaseGame &game, bool toTheEnd)
{
    collect(dice, game, count);
    if (game.locked < 0)
        game.locked = 0;
    do {
        if (game.status == u"offer" && toTheEnd)
            reject(game);
        while (game.status == u"collectable")
            pick(game, closed(game).constFirst());
    } while (toTheEnd && game.status != u"finished");
}

int indexOf(const Json &request)
{
    return int(request["index"].toInteger(-1));
}

} // namespace Backend::SuitcasePart

void Backend::Features::suitcases(Server &server)
{
    using namespace SuitcasePart;
    server.events.addFeature("cashcase", 3, 6);
    // Who has all suitcases plays for them in the next round of the event.
    const auto end = [&server](Player &player) {
        auto &game = player.state<CaseGame>();
        if (game.status != u"running")
            return;
        game = {};
        if (server.options.lively)
            game.collected = 0;
    };
    server.onDeed("newcomer", [end](Player &player, const Deed &) { end(player); });
    server.events.add({.slug = event, .type = "CASHCASE", .age = 5h, .ended = end});

    const auto answer = [&](const Name &path, std::function<void(Player &, CaseGame &, const Json &)> change) {
        server.answer(path, [change](Player &player, const Json &request) {
            auto &game = player.state<CaseGame>();
            change(player, game, request);
            return answerOf(game);
        });
    };
    answer("cashcase/userInit", [](Player &, CaseGame &, const Json &) { });
    answer("cashcase/setLocked", [](Player &, CaseGame &game, const Json &request) { lock(game, indexOf(request)); });
    answer("cashcase/setPicked", [](Player &, CaseGame &game, const Json &request) { pick(game, indexOf(request)); });
    answer("cashcase/rejectOffer", [](Player &, CaseGame &game, const Json &) { reject(game); });
    answer("cashcase/takeOffer", [](Player &, CaseGame &game, const Json &) {
        expect(game, u"offer");
        finish(game, game.offer);
    });
    answer("cashcase/claim", [&](Player &player, CaseGame &game, const Json &) {
        expect(game, u"finished");
        const auto won = game.chips;
        game = {};
        game.collected = 0;
        server.pay(player, won);
    });

    const auto change = [&](Player &player, const std::function<void(CaseGame &)> &change) {
        auto &game = player.state<CaseGame>();
        change(game);
        server.push(player, "suite_user_cashcase", stateOf(game));
    };
    server.onRound([&, change](Player &player, const Round &) {
        if (player.state<CaseGame>().status != u"running" || !server.events.isRunning(event))
            return;
        change(player, [&](CaseGame &game) {
            if (++game.rounds >= roundsPerSuitcase)
                collect(server.dice, game, game.collected + 1);
        });
    });
    server.button("suitcases.one", "A suitcase", [&, change](Player &player) {
        change(player, [&](CaseGame &game) { collect(server.dice, game, game.collected + 1); });
    });
    server.button("suitcases.all", "All suitcases", [&, change](Player &player) {
        change(player, [&](CaseGame &game) { collect(server.dice, game, count); });
    });
    server.choice("suitcases.jump", "Jump to", {"offer", "end"}, [&, change](Player &player, const QString &where) {
        change(player, [&](CaseGame &game) { jump(server.dice, game, where == u"end"); });
    });
}
