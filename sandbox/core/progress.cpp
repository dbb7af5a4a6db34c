#include "sandbox/server.h"

using namespace Qt::StringLiterals;

namespace Backend {

namespace {

constexpr int highestLevel = 200;

/// What has to be played for a level: about 60 rounds at the bets that people make there. From level 30 on those rise
/// faster, and so does this: even the highest bet shouldn't bring a level with every round.
qint64 neededAt(int level)
{
    return 400LL * level * level * std::max(1, level - 29);
}

/// Whoever bets high in his first games would get a party with every other round.
constexpr int leastRounds = 30;

/// The wire has two words for these: one for what the next level brings, one for what a new one has brought.
struct CardWords {
    const char *type;
    const char *difference;
};
constexpr CardWords announced{"rewardType", "difference"};
constexpr CardWords pushed{"type", "diffAbs"};

/// The chips have what the player's loyalty adds.
QList<Json> rewardsOf(const Server &server, Player &player, int level, const CardWords &words)
{
    const auto percent = 100 + server.ask(player, "loyalty share", "chips").toInteger();
    const auto reward = [&](const char *slug, qint64 amount, qint64 more) {
        return Json::object({{words.type, "reward"}, {"slug", slug}, {"amount", amount}, {words.difference, more}});
    };
    QList<Json> rewards{reward("chips", 50 * level * percent, 50 * percent)};
    if (level % 3 == 0)
        rewards += reward("joker", 1 + level / 30, 0);
    // As the parts of the sandbox open them.
    static const QMultiMap<int, const char *> opened{
        {2, "magic-wheel"}, {5, "premiumshop"}, {5, "league"}, {10, "golden-slot"}, {10, "clubs"}};
    for (const auto *feature : opened.values(level))
        rewards += Json::object({{words.type, "feature"}, {"slug", feature}});
    return rewards;
}

Members levelOf(const Player &player)
{
    return {{"level", player.level},
            {"levelProgress", double(player.experience) / double(neededAt(player.level))},
            {"maxLevel", player.level >= highestLevel}};
}

Json walletOf(const Player &player)
{
    return Json::object({{"chips", player.chips}, {"real", 0}});
}

/// Adds what another level brings to the cards of those before.
void addCards(QList<Json> &cards, const QList<Json> &more)
{
    for (const auto &card : more) {
        const auto same = std::ranges::find_if(cards, [&](const Json &one) { return one["slug"] == card["slug"]; });
        if (same == cards.end())
            cards += card;
        else if (card["amount"])
            *same = same->with("amount", (*same)["amount"].toInteger() + card["amount"].toInteger());
    }
}

/// Reaches the next levels that the experience is enough for. The cards of all of them, or none.
QList<Json> levelUps(const Server &server, Player &player)
{
    QList<Json> cards;
    while (player.level < highestLevel && player.experience >= neededAt(player.level)) {
        player.experience -= neededAt(player.level);
        ++player.level;
        const auto won = rewardsOf(server, player, player.level, pushed);
        addCards(cards, won);
        for (const auto &card : won) {
            const auto amount = card["amount"].toInteger();
            if (card["slug"].toText() == u"chips"_s) {
                player.chips += amount;
                server.paid(u"chips"_s, amount);
            } else if (card["type"].toText() == u"reward"_s) {
                player.jokers += int(amount);
                server.paid(u"joker"_s, amount);
            }
        }
    }
    return cards;
}

Members userAfter(const Server &server, Player &player)
{
    const auto cards = levelUps(server, player);
    auto user = levelOf(player);
    user += {{"wallet", walletOf(player)}, {"jackpotJoker", player.jokers}};
    if (!cards.isEmpty())
        user.emplaceBack(
            "levelUp",
            Json::object({{"newLevel", player.level}, {"cards", Json::object({{"newCards", Json::array(cards)}})}}));
    return user;
}

} // namespace

void Core::progress(Server &server)
{
    server.addToHeartbeat([&server](Player &player, Members &, Members &user) {
        const auto cards
            = Json::object({{"cards", Json::array(rewardsOf(server, player, player.level + 1, announced))}});
        user += levelOf(player);
        user += {{"nextLevel", player.level + 1}, {"levelUp", cards}};
    });

    server.onRound([&server](Player &player, const Round &round) {
        player.experience += std::min(round.bet, neededAt(player.level) / leastRounds)
            * server.ask(player, "booster", "xp").toInteger(1);
        auto user = userAfter(server, player);
        if (const auto *game = Catalogue::get().bySlug(round.game))
            user.emplaceBack("jackpotData", Json::object({{"jackpots", jackpotsOf(server, *game)}}));
        Members payload{{"user", Json::object(user)}};
        if (!server.ask(player, "bot plays").toBool()) // its rounds are none of the game that the player has open
            payload += {{"round", Json::object({{"betAmount", round.bet}})}, {"winAmount", round.win}};
        server.push(player, u"suite_user_payload"_s, Json::object(payload));
    });

    const auto pushLevel = [&server](Player &player) {
        server.push(player, "suite_user_payload", Json::object({{"user", Json::object(userAfter(server, player))}}));
    };
    server.button("account.level", "Next level", [pushLevel](Player &player) {
        player.experience = std::max(player.experience, neededAt(player.level));
        pushLevel(player);
    });
    server
        .choice("account.reachLevel", "Level up to", {"+3", "30", "200"},
                [pushLevel](Player &player, const QString &wanted) {
                    const int goal
                        = std::min(wanted.toInt() + (wanted.startsWith(u'+') ? player.level : 0), highestLevel);
                    if (goal <= player.level)
                        return;
                    player.experience = 0;
                    for (int level = player.level; level < goal; ++level)
                        player.experience += neededAt(level);
                    pushLevel(player);
                })
        .free
        = true;
    server
        .choice("account.setLevel", "Level", {"12", "1", "30", "100"},
                [pushLevel](Player &player, const QString &level) {
                    player.level = std::clamp(level.toInt(), 1, highestLevel);
                    player.experience = 0;
                    pushLevel(player);
                })
        .free
        = true;
}

} // namespace Backend
