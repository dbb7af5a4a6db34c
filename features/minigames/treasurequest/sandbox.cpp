#include "features/minigames/treasurequest/boardfields.h"
#include "sandbox/server.h"

using namespace Qt::StringLiterals;
using namespace std::chrono_literals;

namespace Backend::TreasurePart {

constexpr auto event = "treasure-quest";
constexpr int roundsPerThrow = 10;
constexpr int throwCosts = 3;

struct Quest {
    QString status = u"running"_s;
    int field = 0;
    int throws = 3;
    int rounds = 0; // towards the next throw
    int stage = 1;
    QList<int> way;
    int dice1 = 0;
    int dice2 = 0;
    Rewards diceRewards; // each belongs to a die that shows a gift
    Rewards fieldReward;
    SAVED_AS("treasure quest", status, field, throws, rounds, stage, way, dice1, dice2, diceRewards, fieldReward)
};

struct Roll {
    int dice1;
    int dice2;
};

int lastField()
{
    return int(treasureBoard()["fields"].size()) - 1;
}

/// Where a climb or a slip leads; the field itself where there is none.
int jumpFrom(int field)
{
    for (const auto *kind : {"climbs", "slips"}) {
        for (const auto &jump : treasureBoard()[kind]) {
            if (jump.at(0).toInteger() == field)
                return int(jump.at(1).toInteger());
        }
    }
    return field;
}

bool isGift(int field)
{
    for (const auto &gift : treasureBoard()["gifts"]) {
        if (gift.toInteger() == field)
            return true;
    }
    return false;
}

Rewards treasureOf(int stage)
{
    return {{"chips", 100'000 * stage * stage},
            {"joker", 2 * stage},
            {"sticker-pack", 1, u"tier-%1"_s.arg(stage)},
            Reward{"xp-booster", 10 * stage}.with("multiplier", "2")};
}

Json stateOf(const Server &server, const Quest &quest)
{
    auto waiting = quest.diceRewards;
    const auto die = [&](int number) {
        const bool gift = number < 1 && !waiting.isEmpty();
        return Json::object(
            {{"number", number}, {"reward", gift ? toJson(Rewards{waiting.takeFirst()}).at(0) : Json(nullptr)}});
    };
    const auto dice1 = die(quest.dice1), dice2 = die(quest.dice2);
    QList<Json> fromDice;
    for (const auto &reward : toJson(quest.diceRewards))
        fromDice += reward;
    if (fromDice.size() == 1)
        fromDice.insert(quest.dice1 < 1 ? 1 : 0, Json(nullptr)); // one for each die
    return Json::object(
        {{"status", quest.status},
         {"progress", quest.rounds * 100.0 / roundsPerThrow},
         {"fieldPosition", quest.field},
         {"amountThrows", quest.throws},
         {"jokerThrowCosts", throwCosts},
         {"movement", arrayOf(quest.way, [](int field) { return Json::object({{"newFieldPosition", field}}); })},
         {"rolledDices",
          quest.way.isEmpty() && quest.dice1 + quest.dice2 == 0 && quest.diceRewards.isEmpty()
              ? Json(nullptr)
              : Json::object({{"dice1", dice1}, {"dice2", dice2}})},
         {"theme", "default"},
         {"diceRewards", Json::array(fromDice)},
         {"fieldReward", quest.fieldReward.isEmpty() ? Json(nullptr) : toJson(quest.fieldReward).at(0)},
         {"finalRewards", toJson(treasureOf(quest.stage))},
         {"stage", quest.stage}});
}

/// What a message tells: the client merges it.
Json newsOf(const Quest &quest)
{
    return Json::object({{"status", quest.status},
                         {"progress", quest.rounds * 100.0 / roundsPerThrow},
                         {"fieldPosition", quest.field},
                         {"amountThrows", quest.throws}});
}

/// Field by field, then the climb or the slip at its end.
void walk(Quest &quest, int steps)
{
    quest.way.clear();
    const int goal = std::min(lastField(), quest.field + steps);
    while (quest.field < goal)
        quest.way += ++quest.field;
    if (const int end = jumpFrom(quest.field); end != quest.field) {
        quest.field = end;
        quest.way += end;
    }
}

/// The next throw that does what the switch asks for. The piece is put where that can happen.
std::optional<Roll> wanted(const QString &kind, Quest &quest)
{
    static const QMap<QString, std::tuple<int, int, int>> throws{
        {u"plain"_s, {9, 1, 2}},        {u"climb"_s, {4, 2, 3}},      {u"slip"_s, {13, 2, 3}},
        {u"reward face"_s, {10, 0, 2}}, {u"two faces"_s, {10, 0, 0}}, {u"reward field"_s, {10, 2, 3}},
        {u"both"_s, {11, 0, 4}},        {u"chest"_s, {34, 3, 5}},     {u"gift and chest"_s, {34, 0, 5}},
        {u"twelve"_s, {19, 6, 6}}};
    const auto found = throws.constFind(kind);
    if (found == throws.cend())
        return {};
    const auto [from, dice1, dice2] = *found;
    quest.field = from;
    return Roll{dice1, dice2};
}

void roll(Server &server, Quest &quest)
{
    if (quest.status != u"running")
        throw Refusal{40, "The game is at another point"};
    if (!quest.diceRewards.isEmpty() || !quest.fieldReward.isEmpty())
        throw Refusal{41, "Rewards are waiting"};
    if (quest.throws < 1)
        throw Refusal{42, "There is no throw left"};
    --quest.throws;
    const auto kind = server.switches.value("treasurequest.roll");
    const auto rolled
        = wanted(kind, quest).value_or(Roll{int(server.dice.between(0, 6)), int(server.dice.between(0, 6))});
    quest.dice1 = rolled.dice1;
    quest.dice2 = rolled.dice2;
    for (const int die : {rolled.dice1, rolled.dice2}) {
        if (die < 1)
            quest.diceRewards += server.dice.pick(Rewards{{"chips", 5'000}, {"chips", 10'000}, {"joker", 1}});
    }
    walk(quest, rolled.dice1 + rolled.dice2);
    if (!quest.way.isEmpty() && isGift(quest.field))
        quest.fieldReward = {{"chips", 15'000 * quest.stage}};
    if (quest.field >= lastField())
        quest.status = u"collectable"_s;
}

} // namespace Backend::TreasurePart

void Backend::Features::treasurequest(Server &server)
{
    using namespace TreasurePart;
    server.events.addFeature("board-game", 4, 8);
    server.events.add({.slug = event, .type = "board-game", .age = 7h, .ended = [](Player &player) {
                           auto &quest = player.state<Quest>();
                           const bool hasWon = quest.status == u"collectable" || !quest.fieldReward.isEmpty()
                               || !quest.diceRewards.isEmpty();
                           if (!hasWon) // it waits for him
                               quest = {};
                       }});
    server.switches.choice("treasurequest.roll", "The next throws",
                           {"as they fall", "plain", "climb", "slip", "reward face", "two faces", "reward field",
                            "both", "chest", "gift and chest", "twelve"});

    const auto answer = [&](const Name &path, std::function<void(Player &, Quest &)> change) {
        server.answer(path, [&, change](Player &player, const Json &) {
            auto &quest = player.state<Quest>();
            change(player, quest);
            return Json::object({{"data", stateOf(server, quest)}});
        });
    };
    // The dice and the way belong to a throw: who asks how things stand needn't hear of them.
    server.answer("board-game2/game/get", [&](Player &player, const Json &) {
        const auto state = stateOf(server, player.state<Quest>());
        const auto standing = state.with("movement", Json::array({})).with("rolledDices", Json(nullptr));
        return Json::object({{"data", server.hand.either(state, standing)}});
    });
    answer("board-game2/game/run", [](Player &, Quest &quest) {
        if (quest.status != u"pending")
            throw Refusal{43, "No game is waiting"};
        const auto old = std::exchange(quest, {});
        quest.throws = old.throws;
        quest.rounds = old.rounds;
        quest.stage = std::min(3, old.stage + 1);
    });
    answer("board-game2/game/dice/roll", [&](Player &, Quest &quest) { roll(server, quest); });
    answer("board-game2/game/dice/roll/buy", [&](Player &player, Quest &quest) {
        server.spendJokers(player, throwCosts);
        ++quest.throws;
    });
    const auto pay = [&](Player &player, Rewards &rewards) {
        if (rewards.isEmpty())
            throw Refusal{44, "There is nothing to collect"};
        server.grant(player, std::exchange(rewards, {}));
    };
    answer("board-game2/game/dice/rewards/collect",
           [pay](Player &player, Quest &quest) { pay(player, quest.diceRewards); });
    answer("board-game2/game/field/reward/collect",
           [pay](Player &player, Quest &quest) { pay(player, quest.fieldReward); });
    answer("board-game2/game/collect", [&](Player &player, Quest &quest) {
        if (quest.status != u"collectable")
            throw Refusal{45, "The treasure isn't reached"};
        quest.status = u"pending"_s;
        server.grant(player, treasureOf(quest.stage));
    });

    const auto change = [&](Player &player, const std::function<void(Quest &)> &change) {
        auto &quest = player.state<Quest>();
        change(quest);
        server.push(player, "_user_board-game2", newsOf(quest));
    };
    server.onRound([&, change](Player &player, const Round &) {
        if (!server.events.isRunning(event))
            return;
        change(player, [](Quest &quest) {
            if (++quest.rounds < roundsPerThrow)
                return;
            quest.rounds = 0;
            ++quest.throws;
        });
    });
    server.button("treasurequest.give", "Five throws",
                  [change](Player &player) { change(player, [](Quest &quest) { quest.throws += 5; }); });
    server.button("treasurequest.take", "No throws",
                  [change](Player &player) { change(player, [](Quest &quest) { quest.throws = 0; }); });
    server.choice("treasurequest.stage", "Stage", {"1", "2", "3"}, [change](Player &player, const QString &stage) {
        change(player, [&](Quest &quest) { quest.stage = stage.toInt(); });
    });
    server.button("treasurequest.over", "The quest is over",
                  [change](Player &player) { change(player, [](Quest &quest) { quest.status = u"expired"_s; }); });
    server.button("treasurequest.pending", "The next stage waits",
                  [change](Player &player) { change(player, [](Quest &quest) { quest.status = u"pending"_s; }); });
}
