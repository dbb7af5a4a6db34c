/*
 * Plays the backend's part in achievements: it turns rounds and deeds into counters, pushes news
 * when a counter reaches a stage, and answers the achievements/user requests. The counters live in
 * the player's Progress, beside the stages already paid, the points and the last day seen. Rounds
 * and most deeds raise them through count, which sends the news; collect later pays the stages
 * that are done but unpaid. Answers are built from standings worked out during the request, so
 * whatever should show a change must be built after it. Switches and buttons bring about refusals,
 * stages and ranks by hand.
 */
#include "achievementgoals.h"

using namespace Qt::StringLiterals;

namespace Backend::AchievementPart {

/// Turned by switches, for one request.
struct Moods {
    bool refuses = false;
};

// A lower bound: a smaller or unreadable number in the switch still gives this many games, as far
// as the catalogue has them.
constexpr qsizetype fewestGames = 36;

/// The games with achievements: some of the catalogue, and whatever the player has played.
QStringList gamesOf(const Server &server, Player &player)
{
    QStringList games;
    const auto count = std::max<qsizetype>(fewestGames, server.switches.value("achievements.games").toInt());
    // first() must not be asked for more than the list holds, hence the cap: a choice of 2000 with
    // a catalogue of 500 takes 500.
    for (const auto &game : Catalogue::get().games().first(std::min(count, Catalogue::get().games().size())))
        games += game.slug;
    for (const auto &counter : player.state<Progress>().counts.keys()) {
        // A key such as "rounds:moon-owl" names a game that was played, while plain "rounds" is
        // the sum over the games and is passed over. Games outside the catalogue's first ones go
        // to the front.
        if (const auto game = counter.section(u':', 1); counter.startsWith(u"rounds:") && !games.contains(game))
            games.prepend(game);
    }
    return games;
}

/// Without those of games that nobody has touched.
QList<Standing> allOf(Player &player)
{
    QList<Standing> all = standingsIn(player, u"general"_s) + standingsIn(player, u"games-general"_s)
        + standingsIn(player, u"features"_s);
    // The "rounds:" key appears with the first round of a game, so it serves as the mark of a game
    // that was touched.
    for (const auto &counter : player.state<Progress>().counts.keys()) {
        if (counter.startsWith(u"rounds:"))
            all += standingsIn(player, u"games-specific"_s, counter.section(u':', 1));
    }
    return all;
}

// Place 4 follows the places 1 to 3 that topCategory gives to the other top categories.
Json gamesCategory(const Server &server, Player &player)
{
    QList<Standing> standings;
    for (const auto &game : gamesOf(server, player))
        standings += standingsIn(player, u"games-specific"_s, game);
    return categoryOf(u"games-specific"_s, standings, 4);
}

Json gameCategory(Player &player, const QString &slug, int place)
{
    const auto *game = Catalogue::get().bySlug(slug);
    // A slug that the catalogue doesn't know still gets a category, with the slug standing in for
    // the title.
    return categoryOf(u"games-specific:"_s + slug, standingsIn(player, u"games-specific"_s, slug), place,
                      {{"GameSlug", slug}, {"GameName", game ? game->titleIn(player.locale) : slug}});
}

// The place is the position in the order plus one: "general" is 1 and "features" is 3. The
// specific games go their own way, since their standings have to be gathered game by game.
Json topCategory(const Server &server, Player &player, const QString &slug)
{
    static const QStringList order{u"general"_s, u"games-general"_s, u"features"_s};
    return slug == u"games-specific" ? gamesCategory(server, player)
                                     : categoryOf(slug, standingsIn(player, slug), int(order.indexOf(slug)) + 1);
}

// Keeps the order in which the goals first mention each category; answerCategory numbers them by
// it.
QStringList featureCategories()
{
    QStringList slugs;
    for (const auto &goal : goals()) {
        if (goal.category.startsWith(u"features:") && !slugs.contains(goal.category))
            slugs += goal.category;
    }
    return slugs;
}

Json achievementsOf(const Server &server, const QList<Standing> &standings)
{
    return arrayOf(standings, [&](const Standing &standing) { return standing.toJson(server); });
}

// A slug is read as a top category and, after the first colon, what lies below:
// "games-specific:moon-owl" gives "games-specific" and "moon-owl". Without a lower part the answer
// lists subcategories or, for the two general categories, achievements; with one it holds the
// achievements and the parent.
Json answerCategory(const Server &server, Player &player, const QString &slug)
{
    const auto top = slug.section(u':', 0, 0);
    const auto below = slug.section(u':', 1);
    if (!QStringList{u"general"_s, u"games-general"_s, u"features"_s, u"games-specific"_s}.contains(top))
        throw Refusal{44, "There is no such category"};
    Members answer{{"User", userOf(player, allOf(player))}};
    if (below.isEmpty()) {
        answer.emplaceBack("Category", topCategory(server, player, top));
        QList<Json> categories;
        if (top == u"features") {
            // The size before the append is the place, so subcategories count from 0.
            for (const auto &feature : featureCategories())
                categories += categoryOf(feature, standingsIn(player, feature), int(categories.size()));
        } else if (top == u"games-specific") {
            for (const auto &game : gamesOf(server, player))
                categories += gameCategory(player, game, int(categories.size()));
        } else {
            // These two have no subcategories, so their achievements come straight away.
            answer.emplaceBack("Achievements", achievementsOf(server, standingsIn(player, top)));
            return inData(answer);
        }
        answer.emplaceBack("Categories", Json::array(categories));
        return inData(answer);
    }
    // A feature's full slug is itself a category of goals. A game's is not: its goals are those of
    // "games-specific", looked at for that game.
    const bool ofGame = top == u"games-specific";
    answer += {
        {"Category", ofGame ? gameCategory(player, below, 0) : categoryOf(slug, standingsIn(player, slug), 0)},
        {"CategoryParent", topCategory(server, player, top)},
        {"Achievements", achievementsOf(server, ofGame ? standingsIn(player, top, below) : standingsIn(player, slug))}};
    return inData(answer);
}

Json answerOverview(const Server &server, Player &player)
{
    if (server.switches.isOn("achievements.none"))
        throw Refusal{403, "No achievements for this player"};
    QList<Standing> hot;
    // Each slug named here has to exist among the goals, because the result of the search is
    // dereferenced at once.
    for (const auto *slug :
         {"reel-runner", "high-flyer", "big-winner", "sharp-shooter", "wheel-of-fame", "globetrotter"})
        hot += Standing::of(player, *std::ranges::find(goals(), Name(slug), &Goal::slug));
    const QStringList tops{u"general"_s, u"games-general"_s, u"features"_s, u"games-specific"_s};
    return inData(
        {{"User", userOf(player, allOf(player))},
         {"Categories", arrayOf(tops, [&](const QString &slug) { return topCategory(server, player, slug); })},
         {"HotTopics", achievementsOf(server, hot)}});
}

// Pays the stages from the last paid one up to the last done one in a single go, then answers with
// the achievement and its categories as they stand afterwards.
Json collect(Server &server, Player &player, const Json &request)
{
    // The exchange clears the flag as it reads it, so one press of the button refuses one request
    // and the next goes through.
    if (std::exchange(server.shared<Moods>().refuses, false))
        throw Refusal{46, "Not now"};
    const auto game = request["gameSlug"].toText();
    const auto goal = std::ranges::find(goals(), request["achievementSlug"].toText(), &Goal::slug);
    // A goal of games needs a game slug and any other goal must come without one; a mismatch is
    // answered like an unknown achievement.
    if (goal == goals().end() || goal->isOfGames() != !game.isEmpty())
        throw Refusal{44, "There is no such achievement"};
    const auto before = Standing::of(player, *goal, game);
    if (before.paid == before.done)
        throw Refusal{45, "Nothing to collect"};
    auto &progress = player.state<Progress>();
    qint64 gems = 0;
    Rewards prizes;
    // Stages count from 0 here: with 1 paid and 3 done, the stages at 1 and 2 are paid out.
    for (int stage = before.paid; stage < before.done; ++stage) {
        gems += goal->gems(stage);
        progress.points += goal->points(stage);
        prizes += goal->prizes(stage);
    }
    // Holds a number of stages, not an amount, under a key that comes from the standing.
    progress.paid[before.key()] = before.done;
    server.grant(player, Rewards{{"achievement-gems", gems}} + prizes);

    // The category that the player sees: a goal of games is shown under its own game, so the slug
    // is put together here.
    const auto category = game.isEmpty() ? QString(goal->category) : u"games-specific:"_s + game;
    const auto top = category.section(u':', 0, 0);
    Members answer{{"User", userOf(player, allOf(player))},
                   {"Achievement", Standing::of(player, *goal, game).toJson(server)},
                   {"Category",
                    category == top      ? topCategory(server, player, top)
                        : game.isEmpty() ? categoryOf(category, standingsIn(player, category), 0)
                                         : gameCategory(player, game, 0)}};
    // A top category has no parent to send along.
    if (category != top)
        answer.emplaceBack("CategoryParent", topCategory(server, player, top));
    return inData(answer);
}

/// Tells of each achievement that reaches a stage by it.
void count(Server &server, Player &player, const QString &counter, qint64 amount, const QString &game = {})
{
    // Callers lean on this: a bool that is false or a win of 0 arrives as 0 and leaves no trace,
    // not even an empty counter.
    if (amount <= 0)
        return;
    // Sums and single games are kept apart by the key, such as "rounds" and "rounds:moon-owl".
    const auto key = game.isEmpty() ? counter : counter + u':' + game;
    auto &count = player.state<Progress>().counts[key];
    // Keeps the old value while storing the new one; the stages reached are the difference between
    // the two.
    const auto before = std::exchange(count, count + amount);
    for (const auto &goal : goals()) {
        if (goal.counter != counter || goal.isOfGames() != !game.isEmpty()
            || goal.stagesAt(before) == goal.stagesAt(count))
            continue;
        // Has to come after the counter was raised, so that the news carries the new standing.
        const auto standing = Standing::of(player, goal, game);
        server.push(player, "_user_achievements",
                    Json::object({{"achievement", standing.toJson(server)},
                                  {"event", standing.isWhole() ? "achievement-finished" : "stage-finished"}}));
        // An amount that passes two stages at once makes one push, but this deed carries 2.
        server.tell(player, "achievement stage", goal.stagesAt(count) - goal.stagesAt(before));
    }
}

void countRound(Server &server, Player &player, const Round &round)
{
    // With a bet of 5, a win of 100 is the smallest big one.
    const bool isBig = round.win >= 20 * round.bet;
    // Must come before the loop below, which creates this very key; afterwards no game would look
    // new.
    if (!player.state<Progress>().counts.contains(u"rounds:"_s + round.game))
        count(server, player, u"games"_s, 1);
    // The empty name stands for the sum over the games, so these three counters are raised twice
    // for a round.
    for (const auto &game : {QString(), round.game}) {
        count(server, player, u"rounds"_s, 1, game);
        count(server, player, u"won"_s, round.win, game);
        count(server, player, u"big wins"_s, isBig, game);
    }
    count(server, player, u"wins"_s, round.win > 0);
    count(server, player, u"bet"_s, round.bet);
    count(server, player, u"jackpots"_s, round.jackpot > 0);
}

/// The reel runner has the longest way, so there is nearly always something to finish.
void finish(Server &server, Player &player, bool whole)
{
    const auto &goal = *std::ranges::find(goals(), Name(whole ? "globetrotter" : "reel-runner"), &Goal::slug);
    const auto standing = Standing::of(player, goal);
    // The amount is just what is missing: at 45 with the next stage at 100, it counts 55. The
    // check for a whole achievement also keeps the index within the stages, since done is the
    // index of the next one.
    if (!standing.isWhole())
        count(server, player, goal.counter, (whole ? goal.stages.last() : goal.stages[standing.done]) - standing.count);
}

} // namespace Backend::AchievementPart

// Hooks the functions above into the server. The handlers hold the server by reference, so it has
// to outlive them.
void Backend::Features::achievements(Server &server)
{
    using namespace AchievementPart;
    server.events.addFeature("achievement", 5, 8);
    server.answer("achievements/user/summary",
                  [](Player &player, const Json &) { return inData({{"User", userOf(player, allOf(player))}}); });
    server.answer("achievements/user/overview",
                  [&](Player &player, const Json &) { return answerOverview(server, player); });
    server.answer("achievements/user/category", [&](Player &player, const Json &request) {
        return answerCategory(server, player, request["slug"].toText());
    });
    server.answer("achievements/user/stages/collect",
                  [&](Player &player, const Json &request) { return collect(server, player, request); });
    server.answer("achievements/user/search", [&](Player &player, const Json &request) {
        auto found = allOf(player);
        // Matches any part of the slug regardless of case, so "RUNNER" finds "reel-runner"; titles
        // are not searched.
        found.removeIf([phrase = request["phrase"].toText()](const Standing &standing) {
            return !standing.goal->slug.contains(phrase, Qt::CaseInsensitive);
        });
        return inData({{"Achievements", achievementsOf(server, found)}});
    });

    server.onRound([&](Player &player, const Round &round) { countRound(server, player, round); });
    server.onDeed("granted joker",
                  [&](Player &player, const Deed &deed) { count(server, player, u"jokers"_s, deed.amount); });
    const auto countDay = [&server](Player &player, const Deed &) {
        // Returning before lastDay is touched leaves the day to be counted once the player is
        // connected.
        if (!server.isConnected(player))
            return; // he would miss the news
        auto &progress = player.state<Progress>();
        const auto lastDay = std::exchange(progress.lastDay, server.clock.today());
        // A lastDay of 0 means that no day was noted yet, so the first visit just notes it. For a
        // newcomer that day is already in the counter, which starts at 1.
        if (lastDay != 0 && lastDay != progress.lastDay)
            count(server, player, u"days"_s, 1);
    };
    server.onDeed("connected", countDay);
    server.onDeed("heartbeat", countDay); // who plays past midnight has come on both days
    server.onDeed("newcomer", [](Player &player, const Deed &) {
        player.state<Progress>() = {.counts = {{u"days"_s, 1}}, .paid = {}, .points = 0};
    });
    // Counts the rise since the last known level: from 10 to 12 it adds 2. Without an earlier
    // value the difference is 0 and count does nothing.
    server.onDeed("round counted", [&](Player &player, const Deed &) {
        count(server, player, u"level"_s,
              player.level - player.state<Progress>().counts.value(u"level"_s, player.level));
    });
    // Written past count, so it sends no news. It also sets the starting value against which later
    // rounds are measured.
    server.onDeed("heartbeat",
                  [](Player &player, const Deed &) { player.state<Progress>().counts[u"level"_s] = player.level; });
    for (const auto &goal : goals()) {
        // The deed bears the counter's name, so the handler takes it from there and needs nothing
        // of the loop's goal.
        if (goal.category.startsWith(u"features:") || goal.counter == u"video seen")
            server.onDeed(goal.counter, [&](Player &player, const Deed &deed) { count(server, player, deed.name, 1); });
    }
    for (const auto *kind : {"achievement-points", "achievementpoints"})
        server.book(kind,
                    [](Player &player, const Reward &reward) { player.state<Progress>().points += reward.amount; });
    server.provide("achievement rank",
                   [](Player &player, const Json &) { return rankAt(player.state<Progress>().points); });

    server.button("achievements.stage", "Finish a stage", [&](Player &player) { finish(server, player, false); });
    server.button("achievements.whole", "Finish an achievement", [&](Player &player) { finish(server, player, true); });
    server.button("achievements.gems", "500 gems",
                  [&](Player &player) { server.grant(player, {{"achievement-gems", 500}}); });
    server.button("achievements.rank", "Next rank", [](Player &player) {
        auto &points = player.state<Progress>().points;
        // Lifts the points to the threshold of the next rank and never lowers them.
        points = std::max(points, pointsForRank(rankAt(points) + 1));
    });
    server.button("achievements.refuse", "Refuse the next collect",
                  [&](Player &) { server.shared<Moods>().refuses = true; });
    server.switches.toggle("achievements.none", "This player has no achievements", false);
    server.switches.choice("achievements.games", "Games with achievements", {"36", "2000"});
    server.switches.toggle("achievements.locked", "Locked until level 50", false);
    // Changes the answer from the inside out, as each with() yields a new value; the other
    // features in the list stay as they were.
    server.amend("heartbeat", [&](Player &, const Json &, const Json &answer) {
        if (!server.switches.isOn("achievements.locked"))
            return answer;
        const auto features = answer["featureList"];
        return answer.with("featureList", features.with("achievement", features["achievement"].with("flagLevel", 50)));
    });
}
