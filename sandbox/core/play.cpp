#include "sandbox/server.h"
#include "sandbox/slot/reels.h"
#include "sandbox/slot/table.h"

#include <QUuid>

using namespace Qt::StringLiterals;
using namespace std::chrono_literals;

namespace Backend {

namespace {

constexpr qint64 bets[]{100,    200,    500,     1'000,   2'000,   5'000,     10'000,
                        20'000, 50'000, 100'000, 200'000, 500'000, 1'000'000, 2'000'000};
constexpr qsizetype betCount = std::size(bets);

constexpr auto ownBets = "bets"; // by game

/// What the player last played with in this game; 0 before the first time.
qint64 ownBet(const Player &player, const QString &game)
{
    return player.state(ownBets)[game].toInteger();
}

void setOwnBet(Player &player, const QString &game, qint64 bet)
{
    const auto held = player.state(ownBets);
    player.setState(ownBets, (held ? held : Json::object({})).with(game.toUtf8(), bet));
}

/// From small ones, which stay for whoever has become rich, up to a few thousandths of what the player has.
QList<Json> suggestedBets(const Player &player, const QString &game)
{
    constexpr qsizetype smallest = 1, count = 5;
    qsizetype highest = smallest + count - 1;
    while (highest + 1 < betCount && bets[highest - 1] * 1000 <= player.chips)
        ++highest;
    QList<Json> suggested;
    for (qsizetype i = 0; i < count; ++i)
        suggested += bets[smallest + (highest - smallest) * i / (count - 1)];
    // The bet that the player is used to takes the place of the next lower one. The usual one stays.
    const auto own = ownBet(player, game);
    for (qsizetype i = count - 1; i > 1 && own <= player.chips; --i) {
        if (suggested[i].toInteger() > own)
            continue;
        suggested[i] = own;
        break;
    }
    return suggested;
}

Json openTable(Server &server, Tables &tables, Player &player, const Json &request)
{
    const auto *game = Catalogue::get().byId(request["gameId"].toText());
    if (!game)
        throw Refusal{30, u"There is no such game"_s};
    if (player.level < game->unlockLevel)
        throw Refusal{31, u"This game opens at level %1"_s.arg(game->unlockLevel)};
    if (server.switches.value(u"play.request"_s) == u"refused"_s)
        throw Refusal{32, u"This game is having a rest"_s};
    const auto suggested = suggestedBets(player, game->slug);
    // Nobody's bet changes because free spins lead into the game without a question.
    const auto own = ownBet(player, game->slug);
    const auto bet = request["minBet"].toInteger(own > 0 && own <= player.chips ? own : suggested[1].toInteger());
    if (request["minBet"])
        setOwnBet(player, game->slug, bet);
    const auto token = QUuid::createUuid().toString(QUuid::Id128);
    tables.insert(token,
                  {.player = player.id,
                   .game = game->slug,
                   .edition = server.editions.value(request["deviceId"].toText(), u"dravo"_s),
                   .bet = bet});
    server.prepare(u"slot/sheets/%1.png"_s.arg(game->slug));
    return Json::object({{"gameSession",
                          Json::object({{"token", token},
                                        {"gameId", game->id},
                                        {"minBet", QString::number(bets[0])},
                                        {"url", u"%1/slot/%2?token=%3"_s.arg(server.url(), game->slug, token)},
                                        {"jackpots", jackpotsOf(server, *game, &player)},
                                        {"suggestedBetSizes", Json::array(suggested)}})}});
}

/// Turns until the result is of the kind that the switch asks for.
Reels::Result turnedReels(Server &server)
{
    const auto wanted = server.switches.value("play.round");
    QRandomGenerator chance(quint32(server.dice.next()));
    if (wanted == u"as it falls" || wanted == u"jackpot")
        return Reels::spin(chance);
    for (int i = 0; i < 200'000; ++i) {
        const auto result = Reels::spin(chance);
        const auto factor = double(result.factor) / Reels::lineCount;
        if (wanted == u"loss"_s ? factor == 0 : wanted == u"win"_s ? factor >= 1 && factor < 8 : factor >= 15)
            return result;
    }
    return Reels::spin(chance);
}

/// The jackpot falls by itself: the higher the bet, the sooner. It costs the house half a percent of all bets.
void drawJackpot(Server &server, Player &player, const Game &game, Round &round)
{
    const auto bet = round.bet;
    const auto wins = server.players.common["jackpots"];
    for (const auto &jackpot : game.jackpots) {
        if (bet < jackpot.minBet || (jackpot.needsSpins() && jackpotSpinsOf(server, player, game) == 0)
            || (jackpot.kind == Jackpot::Kind::Club && !server.ask(player, "in a club", {}).toBool()))
            continue;
        const auto amount = jackpot.amountAt(server.clock.now(), wins[jackpot.slug].toInteger());
        const bool forced = server.switches.value(u"play.round"_s) == u"jackpot"_s;
        if (!forced && server.dice.real() > .005 * double(bet) / double(amount))
            continue;
        round.jackpot = emptyJackpot(server, jackpot);
        round.jackpotSlug = jackpot.slug;
        return;
    }
}

Json toJson(const Reels::Result &result, qint64 bet)
{
    QList<Json> reels;
    for (int reel = 0; reel < Reels::reelCount; ++reel) {
        QList<Json> symbols;
        for (int row = 0; row < Reels::rowCount; ++row)
            symbols += result.symbol(reel, row);
        reels += Json::array(symbols);
    }
    QList<Json> wins;
    for (const auto &win : result.wins)
        wins += Json::object({{"line", win.line},
                              {"count", win.count},
                              {"symbol", win.symbol},
                              {"win", win.factor * bet / Reels::lineCount}});
    return Json::object({{"stops", Json::array(QList<Json>(result.stops.begin(), result.stops.end()))},
                         {"reels", Json::array(reels)},
                         {"lines", Json::array(wins)}});
}

/// Turns the reels, books what falls and tells all parts.
std::pair<Round, Reels::Result> bookRound(Server &server, Player &player, const Game &game, qint64 bet)
{
    const bool ownHand = !server.ask(player, "bot plays").toBool(); // the bot leaves the player's free spins alone
    // The bet of one that was just used up.
    const auto free = ownHand ? server.ask(player, "free spin", game.slug).toInteger() : 0;
    if (free > 0)
        bet = free;
    else if (bet > player.chips) {
        server.tell(player, "short of chips");
        throw Refusal{20, u"Not enough chips"_s};
    }
    if (free == 0)
        server.pay(player, -bet); // seen at once, whatever the round brings: that shows when the reels stand
    const auto result = turnedReels(server);
    Round round{.game = game.slug, .bet = bet, .win = result.factor * bet / Reels::lineCount};
    drawJackpot(server, player, game, round);
    player.chips += round.win;
    server.played(player, round);
    qint64 seen = 0;
    for (int reel = 0; reel < Reels::reelCount; ++reel) {
        for (int row = 0; row < Reels::rowCount; ++row)
            seen += result.symbol(reel, row) == 1;
    }
    server.tell(player, u"second symbol"_s, seen, game.slug);
    return {round, result};
}

Json playAtTable(Server &server, Table &table, qint64 round, qint64 bet)
{
    auto *player = server.players.byId(table.player);
    const auto *game = Catalogue::get().bySlug(table.game);
    if (!player || !game)
        throw Refusal{33, u"This game is over"_s};
    if (std::ranges::find(bets, bet) == std::end(bets))
        throw Refusal{34, u"This bet is not possible"_s};

    setOwnBet(*player, game->slug, bet);
    const auto [booked, reels] = bookRound(server, *player, *game, bet);
    table.round = round;
    table.answer = toJson(reels, booked.bet)
                       .with("win", booked.win)
                       .with("jackpot", booked.jackpot)
                       .with("free", server.ask(*player, "free spins", game->slug))
                       .with("chips", player->chips);
    return table.answer;
}

} // namespace

Round Server::playRound(Player &player, const Name &game, qint64 bet)
{
    const auto *known = Catalogue::get().bySlug(game);
    if (!known)
        throw Refusal{30, u"There is no such game"_s};
    return bookRound(*this, player, *known, bet).first;
}

QList<Json> possibleBets()
{
    return QList<Json>(std::begin(bets), std::end(bets));
}

void Core::play(Server &server)
{
    const auto tables = std::make_shared<Tables>();
    server.answer(u"play"_s, [&server, tables](Player &player, const Json &request) {
        return openTable(server, *tables, player, request);
    });
    server.answerAnyone(u"slot/spin"_s, [&server, tables](const Json &request) {
        const auto table = tables->find(request["token"].toText());
        if (table == tables->end())
            throw Refusal{33, u"This game is over"_s};
        // A page that asks again for a round has not heard the answer: the round is not played twice.
        const auto round = request["round"].toInteger(table->round + 1);
        return round == table->round ? table->answer : playAtTable(server, *table, round, request["bet"].toInteger());
    });
    server.answerAnyone(u"slot/free"_s, [&server, tables](const Json &request) {
        const auto table = tables->value(request["token"].toText());
        auto *player = server.players.byId(table.player);
        if (!player)
            throw Refusal{33, u"This game is over"_s};
        return Json::object({{"free", server.ask(*player, "free spins", table.game)}});
    });
    slotPage(server, tables);
    server.switches.choice(u"play.request"_s, u"Opening a game"_s,
                           {u"works"_s, u"slow"_s, u"refused"_s, u"no answer"_s}, [&server](const QString &value) {
                               server.journeys[u"play"_s]
                                   = {.delay = value == u"slow"_s ? 4000ms : 0ms, .lost = value == u"no answer"_s};
                           });
    server.switches.choice(u"play.round"_s, u"Rounds"_s,
                           {u"as it falls"_s, u"loss"_s, u"win"_s, u"great win"_s, u"jackpot"_s});
    server.switches.field("play.game", "The game that is played from here", {"moon-owl", "honey-heist"});
    server.switches.field("play.bet", "Its bet", {"1000", "100", "20000"});
    server
        .choice("play.rounds", "Play rounds", {"1", "10", "100"},
                [&server](Player &player, const QString &rounds) {
                    const auto bet = std::max(bets[0], server.switches.value("play.bet").toLongLong());
                    for (int left = rounds.toInt(); left > 0; --left)
                        server.playRound(player, server.switches.value("play.game"), bet);
                })
        .free
        = true;
}

} // namespace Backend
