/*
 * Runs a club's shared jackpot in the sandbox server: it opens the pot, counts bets, settles a win
 * and tells the client. The state lies in the player's pot, where the slug names the game and an
 * empty winner means that nothing waits to be collected. A round either adds a bet or goes to
 * crackPot, which files the result and sets the win that the collect request later pays out. The
 * amount isn't stored but read from the game's first jackpot when needed, so the shares are worked
 * out anew too.
 */
#include "features/social/clubs/sandbox/clubs.h"

namespace Backend::ClubsPart {

namespace {

/// The first game with a pot for clubs that the player can open.
const Game *potGame()
{
    // Searched once and kept for the whole run. The strict comparison keeps the earlier of two
    // games with the same level. Without a fitting game the result is null, which openPot checks
    // for.
    static const Game *best = [] {
        const Game *best = nullptr;
        for (const auto &game : Catalogue::get().games()) {
            const bool fits = !game.jackpots.isEmpty() && game.jackpots.first().kind == Jackpot::Kind::Club;
            if (fits && game.unlockGroup == 0 && (!best || game.unlockLevel < best->unlockLevel))
                best = &game;
        }
        return best;
    }();
    return best;
}

/// A fifth is the winner's bonus; the rest goes by the bets.
QMap<QString, qint64> sharesOf(qint64 pot, const QMap<QString, qint64> &bets)
{
    const auto all = std::accumulate(bets.begin(), bets.end(), qint64(0));
    QMap<QString, qint64> shares;
    // With 1,000,003 in the pot and bets of 30,000 and 10,000, the whole-number division leaves
    // 800,000 to share: 600,000 and 200,000. The floor of 1 avoids a division by zero when the
    // bets add up to nothing.
    for (const auto &[id, bet] : bets.asKeyValueRange())
        shares[id] = qint64(double(pot / 5 * 4) * double(bet) / double(std::max<qint64>(1, all)));
    return shares;
}

Json potWon(const QString &game, qint64 amount, QMap<QString, qint64> shares, const QString &winner)
{
    // A winner without a bet gets a new entry here that holds the bonus alone. The map is a copy,
    // so the caller's shares stay without the bonus.
    shares[winner] += amount / 5;
    QList<Json> told;
    for (const auto &[id, share] : shares.asKeyValueRange())
        told += Json::object({{"userId", id}, {"chipAmount", share}, {"winner", id == winner}});
    return Json::object({{"amount", amount},
                         {"game", game},
                         {"payout", Json::object({{"winnerBonus", amount / 5}, {"userShares", Json::array(told)}})}});
}

} // namespace

void ClubHouse::openPot(Player &player) const
{
    auto &mine = of(player);
    if (mine.club.rank() < 2 || !potGame())
        return;
    // Replaces the whole pot, so earlier bets and an open win go with it. The player's own bet is
    // left out below, as it comes from rounds.
    mine.pot = {.game = potGame()->slug, .wins = 1};
    Dice dice(mine.club.id);
    for (const auto &member : mine.members) {
        if (member.id != player.id && !dice.oneIn(4))
            mine.pot.bets[member.id] = dice.between(20, 400) * 1'000;
    }
}

/// What the lobby shows for the game.
qint64 ClubHouse::potAmount(Player &player) const
{
    const auto *game = Catalogue::get().bySlug(of(player).pot.game);
    return game ? jackpotsOf(server, *game).at(0)["amount"].toInteger() : 0;
}

QMap<QString, qint64> ClubHouse::potShares(Player &player) const
{
    return sharesOf(potAmount(player), of(player).pot.bets);
}

/// Also of what was won while the player was away: the pot begins anew then.
Json ClubHouse::lastPot(Player &player) const
{
    const auto &mine = of(player);
    const auto *game = Catalogue::get().bySlug(mine.pot.game);
    if (!game)
        return mine.pot.last;
    const auto won = game->jackpots.first().winsUntil(server.clock.now(), 1).first();
    // crackPot sets lastWon, so a win no later than that is already covered by the stored record.
    if (won.time <= mine.pot.lastWon)
        return mine.pot.last;
    // Nothing is saved here, so a later call makes the bets up again. The dice take the club's id
    // and the time of the win, which ties the bets to this one win.
    Dice dice(mine.club.id + QString::number(won.time));
    QMap<QString, qint64> bets;
    for (const auto &member : mine.members) {
        if (member.id != player.id && bets.size() < 5)
            bets[member.id] = dice.between(20, 400) * 1'000;
    }
    if (bets.isEmpty()) { // they have left since
        for (const auto &person : crowd(mine.club.id, 4))
            bets[person.id] = dice.between(20, 400) * 1'000;
    }
    // QMap sorts by key, so the lowest id is the winner. firstKey() needs at least one entry,
    // hence the crowd above.
    return potWon(mine.pot.game, won.amount, sharesOf(won.amount, bets), bets.firstKey());
}

Json ClubHouse::potOf(Player &player) const
{
    const auto &pot = of(player).pot;
    QList<Json> shares;
    for (const auto &[id, amount] : potShares(player).asKeyValueRange())
        shares += Json::object({{"userId", id}, {"chipAmount", amount}});
    Json openWin = nullptr;
    if (!pot.winner.isEmpty())
        openWin = Json::object({{"winner", pot.winner}, {"rewards", Backend::toJson(Rewards{{"Chips", pot.win}})}});
    return Json::object(
        {{"amount", potAmount(player)},
         {"minBetAmount", 1'000},
         {"game", pot.game},
         {"blockedUntil", pot.blocked > 0 ? Json(pot.blocked) : Json(nullptr)},
         {"payout", Json::object({{"winnerBonus", potAmount(player) / 5}, {"userShares", Json::array(shares)}})},
         {"openWin", openWin},
         {"historyLength", pot.wins},
         {"active", true}});
}

void ClubHouse::pushPot(Player &player) const
{
    push(player, "jackpot-updated", {{"jackpot", potOf(player)}});
}

void ClubHouse::crackPot(Player &player, const QString &winner) const
{
    auto &pot = inside(player).pot;
    // Amount and shares must be read before the bets are cleared below, or nobody would have a
    // share.
    const auto amount = potAmount(player);
    const auto shares = potShares(player);
    pot.last = potWon(pot.game, amount, shares, winner);
    pot.lastWon = server.clock.now();
    pot.winner = winner;
    // With 1,000,000 in the pot and a share of 10,000, the player gets 25,000 if another wins and
    // 225,000 as the winner. Without a bet the share counts as 0, which still gives 25,000.
    pot.win = std::max<qint64>(25'000, shares.value(player.id)) + (winner == player.id ? amount / 5 : 0);
    pot.bets.clear();
    ++pot.wins;
    // Sent after the changes, so that potOf shows the open win, the new count and no bets.
    push(player, "jackpot-started", {{"jackpot", potOf(player)}});
    tellNews(player, winner, u"jackpot-cracked"_s, {{"amount", amount}});
}

void ClubHouse::addPot()
{
    server.answer("clubs/user/jackpot/collect", [this](Player &player, const Json &) {
        auto &pot = inside(player).pot;
        // The winner marks an open win. Clearing it and emptying the sum with exchange pays a win
        // once; asking again is refused.
        if (pot.winner.isEmpty())
            throw Refusal{70, "This has been collected"};
        pot.winner.clear();
        server.grant(player, {{"chips", std::exchange(pot.win, 0)}});
        return inData({{"jackpot", potOf(player)}});
    });
    server.answer("clubs/club/jackpot/history/get",
                  [this](Player &player, const Json &) { return Json::object({{"data", lastPot(player)}}); });
    server.onRound([this](Player &player, const Round &round) {
        auto &mine = of(player);
        if (!mine.isIn() || mine.pot.game != round.game || mine.pot.blocked > server.clock.now())
            return;
        // A win is looked at first, so the bet of the winning round doesn't count towards the next
        // pot.
        if (round.jackpot > 0) {
            crackPot(player, player.id);
        } else if (round.bet >= 1'000) {
            // Bets add up over rounds: 1,000 and then 2,500 make 3,500, the weight that sharesOf
            // uses.
            mine.pot.bets[player.id] += round.bet;
            pushPot(player);
        }
    });
    server.every(5s, [this] {
        for (auto &player : server.players.all()) {
            if (of(player).isIn() && !of(player).pot.game.isEmpty() && server.isConnected(player))
                pushPot(player);
        }
    });
}

} // namespace Backend::ClubsPart
