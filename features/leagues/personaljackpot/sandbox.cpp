#include "sandbox/server.h"

using namespace Qt::StringLiterals;

namespace Backend::PersonalJackpotPart {

constexpr int fullSet = 6;
constexpr int highest = 49;
constexpr int drawn = 10;
constexpr int roundsForNumber = 40;
constexpr qint64 startSize = 250'000;
constexpr qint64 fullSize = 2'500'000; // where its bar is full
constexpr qint64 consolation = 5'000;
constexpr int shares[]{4, 8, 15, 40, 100}; // percent for two hits to six: the least is twice the consolation
constexpr int dailySeconds = 24 * 3600;

struct LuckyPot {
    qint64 size = startSize;
    QList<qint64> numbers{7, 23};
    int rounds = 0; // since the last number
    qint64 nextNumber = 0; // when the daily one comes
    int status = 0; // open, drawing, collectable
    QList<qint64> sequence; // what this draw will bring
    int spun = 0;
    SAVED_AS("personal jackpot", size, numbers, rounds, nextNumber, status, sequence, spun)
};

constexpr int channelProgress(qint64 size)
{
    return int(std::min<qint64>(100, size * 100 / fullSize));
}

void tell(Server &server, const Player &player, Members payload)
{
    server.push(player, "_user_personal-jackpots", Json::object(payload));
}

Json listOf(const QList<qint64> &numbers)
{
    return arrayOf(numbers, [](qint64 number) { return Json(number); });
}

void addNumber(Server &server, Player &player)
{
    auto &jackpot = player.state<LuckyPot>();
    if (jackpot.status != 0 || jackpot.numbers.size() >= fullSet)
        return;
    qint64 number = 0;
    do
        number = server.dice.between(0, highest);
    while (jackpot.numbers.contains(number));
    jackpot.numbers += number;
    tell(server, player, {{"event", "number-collected"}, {"numbersCollected", listOf(jackpot.numbers)}});
}

void expectNumber(Server &server, Player &player, int seconds)
{
    player.state<LuckyPot>().nextNumber = server.clock.now() + seconds;
    server.setAlarm(player, "lucky number", server.clock.now() + seconds);
}

Json stateOf(Server &server, Player &player)
{
    if (player.state<LuckyPot>().nextNumber == 0)
        expectNumber(server, player, dailySeconds / 2);
    const auto &jackpot = player.state<LuckyPot>();
    return inData({{"_id", player.id},
                   {"status", jackpot.status == 1 ? Json("closed") : Json(jackpot.status)},
                   {"progress", channelProgress(jackpot.size)},
                   {"numberProgress", jackpot.rounds * 100 / roundsForNumber},
                   {"numbersTotal", fullSet},
                   {"numbersCollected", listOf(jackpot.numbers)},
                   {"loyalty", Json::object({{"bonus", server.ask(player, "loyalty share", "jackpot").toInteger()}})},
                   {"amount", jackpot.size},
                   {"amountText", grouped(jackpot.size)},
                   {"nextDailyNumber", std::max<qint64>(0, jackpot.nextNumber - server.clock.now())}});
}

int hitsOf(const LuckyPot &jackpot)
{
    return int(std::ranges::count_if(jackpot.sequence.first(jackpot.spun),
                                     [&](qint64 number) { return jackpot.numbers.contains(number); }));
}

qint64 prizeOf(const LuckyPot &jackpot, int hits)
{
    return hits < 2 ? 0 : jackpot.size * shares[hits - 2] / 100;
}

Json drawOf(const LuckyPot &jackpot)
{
    const int hits = jackpot.status == 0 ? 0 : hitsOf(jackpot);
    QList<Json> prizes;
    for (int wanted = 2; wanted <= fullSet; ++wanted) {
        const auto chips = prizeOf(jackpot, wanted);
        prizes += Json::object({{"current", wanted == hits},
                                {"possible", wanted == std::max(2, hits + 1) && wanted <= jackpot.numbers.size()},
                                {"amountChips", chips},
                                {"amountText", grouped(chips)}});
    }
    Members draw{{"status", jackpot.status},
                 {"drawSpins", drawn - jackpot.spun},
                 {"drawNumbers", listOf(jackpot.sequence.first(jackpot.spun))},
                 {"drawPrizes", Json::array(prizes)},
                 {"solatium", Json::object({{"amountChips", consolation}, {"amountText", grouped(consolation)}})}};
    if (jackpot.status == 1 && jackpot.spun > 0)
        draw.emplaceBack("drawCurrentNumber", jackpot.sequence[jackpot.spun - 1]);
    if (jackpot.status == 2 && hits >= 2) {
        draw.emplaceBack("drawCurrentPrizeChips", prizeOf(jackpot, hits));
        draw.emplaceBack("drawCurrentPrizeChipsText", grouped(prizeOf(jackpot, hits)));
    }
    return inData(draw);
}

/// By chance, or as the switch wants it.
QList<qint64> sequenceFor(Server &server, const LuckyPot &jackpot)
{
    QList<qint64> others;
    for (qint64 number = 0; number <= highest; ++number) {
        if (!jackpot.numbers.contains(number))
            others += number;
    }
    const auto wish = server.switches.value("personaljackpot.draw");
    if (wish == u"chance")
        return server.dice.shuffled(others + jackpot.numbers).first(drawn);
    const auto hits = std::min<qsizetype>(wish == u"six hits"         ? 6
                                              : wish == u"three hits" ? 3
                                                                      : 0,
                                          jackpot.numbers.size());
    return server.dice.shuffled(jackpot.numbers.first(hits) + server.dice.shuffled(others).first(drawn - hits));
}

/// The answer that says collectable brings no number: the last one has come before it.
Json spin(Server &server, Player &player)
{
    auto &jackpot = player.state<LuckyPot>();
    if (jackpot.numbers.isEmpty() || jackpot.status == 2)
        throw Refusal{40, "There is nothing to draw"};
    if (jackpot.status == 0) {
        jackpot.sequence = sequenceFor(server, jackpot);
        jackpot.status = 1;
    }
    if (jackpot.spun < drawn)
        ++jackpot.spun;
    else
        jackpot.status = 2;
    return drawOf(jackpot);
}

Json payOut(Server &server, Player &player, bool solatium)
{
    auto &jackpot = player.state<LuckyPot>();
    const auto prize = jackpot.status == 2 ? prizeOf(jackpot, hitsOf(jackpot)) : 0;
    if (jackpot.status != 2 || solatium != (prize == 0))
        throw Refusal{40, "There is no such prize"};
    const auto next = jackpot.nextNumber;
    jackpot = {};
    jackpot.numbers.clear();
    jackpot.nextNumber = next;
    server.grant(player, {{"chips", solatium ? consolation : prize}});
    return Json();
}

void addSwitches(Server &server)
{
    server.switches.choice("personaljackpot.draw", "The next draw",
                           {"chance", "consolation", "three hits", "six hits"});
    server.choice(
        "personaljackpot.numbers", "Lucky numbers held", {"0", "3", "6"}, [&](Player &player, const QString &count) {
            auto &jackpot = player.state<LuckyPot>();
            jackpot.numbers = QList<qint64>{0, 8, 14, 27, 33, 40}.first(count.toInt());
            jackpot.status = jackpot.spun = 0;
            jackpot.sequence.clear();
            tell(server, player, {{"event", "number-collected"}, {"numbersCollected", listOf(jackpot.numbers)}});
        });
    server.button("personaljackpot.soon", "The next number in 10 s",
                  [&](Player &player) { expectNumber(server, player, 10); });
    server.button("personaljackpot.someoneWins", "Somebody wins their jackpot", [&](Player &) {
        server.push("suite_broadcast_notification",
                    Json::object({{"type", "personal-jackpot"},
                                  {"avatarData", avatarDataOf(people()[17])},
                                  {"numbersHit", 4},
                                  {"amountChips", 729'000}}));
    });
}

} // namespace Backend::PersonalJackpotPart

void Backend::Features::personaljackpot(Server &server)
{
    using namespace PersonalJackpotPart;
    server.events.addFeature("personaljackpot", 5, 5);
    server.onDeed("newcomer", [](Player &player, const Deed &) { player.state<LuckyPot>().numbers.clear(); });
    server.answer("personal-jackpot/jackpot/get",
                  [&](Player &player, const Json &) { return stateOf(server, player); });
    server.answer("personal-jackpot/jackpot/draw/init", [&](Player &player, const Json &) {
        if (player.state<LuckyPot>().numbers.isEmpty())
            throw Refusal{40, "There is no number to draw with"};
        return drawOf(player.state<LuckyPot>());
    });
    server.answer("personal-jackpot/jackpot/draw/spin",
                  [&](Player &player, const Json &) { return spin(server, player); });
    server.answer("personal-jackpot/payout/collectChips",
                  [&](Player &player, const Json &) { return payOut(server, player, false); });
    server.answer("personal-jackpot/payout/collectSolatium",
                  [&](Player &player, const Json &) { return payOut(server, player, true); });
    server.onAlarm("lucky number", [&](Player &player, const Alarm &) {
        addNumber(server, player);
        expectNumber(server, player, dailySeconds);
    });
    server.onRound([&](Player &player, const Round &round) {
        auto &jackpot = player.state<LuckyPot>();
        if (jackpot.status != 0)
            return;
        const auto booster = server.ask(player, "booster", "personal-jackpot-booster").toReal(1);
        const auto loyalty = 1 + server.ask(player, "loyalty share", "jackpot").toReal() / 100;
        jackpot.size += qint64(double(round.bet) / 100 * booster * loyalty);
        tell(server, player,
             {{"event", "jackpot-increased"},
              {"amount", jackpot.size},
              {"amountText", grouped(jackpot.size)},
              {"progress", channelProgress(jackpot.size)}});
        if (++jackpot.rounds < roundsForNumber)
            return;
        jackpot.rounds = 0;
        addNumber(server, player);
    });
    addSwitches(server);
}
