#include "achievementgoals.h"

using namespace Qt::StringLiterals;

namespace Backend::AchievementPart {

constexpr std::array<qint64, 10> ranks{0, 50, 120, 200, 320, 500, 800, 1300, 2000, 3200};

const QList<Goal> &goals()
{
    static const QList<Goal> all{
        {"high-flyer", "general", "level", {5, 10, 25, 50, 100}},
        {"big-winner", "general", "won", {10'000, 100'000, 1'000'000, 10'000'000}},
        {"old-friend", "general", "days", {1, 3, 7, 30}},
        {"jokers-friend", "general", "jokers", {5, 25, 100}},
        {"film-buff", "general", "video seen", {3, 10, 50}},
        {"reel-runner", "games-general", "rounds", {25, 100, 500, 2'000, 10'000}},
        {"sharp-shooter", "games-general", "wins", {5, 10, 25, 50, 100}},
        {"thunderbolt", "games-general", "big wins", {1, 10, 50, 200}},
        {"globetrotter", "games-general", "games", {5, 20, 50, 100}},
        {"treasure-hunter", "games-general", "jackpots", {3, 10, 20}},
        {"brave-heart", "games-general", "bet", {100'000, 1'000'000, 10'000'000}},
        {"wheel-of-fame", "features:magic-wheel", "bonus", {3, 10, 50}},
        {"fast-forward", "features:magic-wheel", "video/magicWheel", {3, 10, 25}},
        {"early-bird", "features:dailyloginbonusv2", "login-bonus/collect", {3, 10, 28}},
        {"midas-touch", "features:golden-slot", "golden-slots/useItem", {3, 10, 20}},
        {"cup-collector", "features:premiumshop", "premiumshop/bookItem", {3, 10, 20}},
        {"fortunas-favourite", "features:fortunas-wheel", "fortunas-wheel/collect", {3, 10, 50}},
        {"whirlwind", "features:fortunas-wheel", "fortunas-wheel/use", {3, 10, 100}},
        {"full-throttle", "features:booster-inventory", "user-boosters-v2/activateV2", {3, 10, 50}},
        {"new-look", "features:profile", "cosmetic-items/activate", {3, 10, 20}},
        {"mail-master", "features:mailbox", "mailbox/read", {3, 10, 50}},
        {"gift-getter", "features:shopv2", "bonuses/v2/triggerDailyShopBonus", {3, 10, 30}},
        {"good-customer", "features:shopv2", "purchase", {3, 10, 25}},
        {"quick-flash", "features:mega-flash-win", "flash-wins/event/unlock/slot", {3, 10, 20}},
        {"game-rounds", "games-specific", "rounds", {25, 100, 500}},
        {"game-big-wins", "games-specific", "big wins", {3, 10, 20}},
        {"game-chips", "games-specific", "won", {100'000, 2'000'000, 50'000'000}}};
    return all;
}

int Goal::stagesAt(qint64 count) const
{
    return int(std::ranges::count_if(stages, [&](qint64 goal) { return goal <= count; }));
}

Rewards Goal::prizes(int stage) const
{
    if (stage + 1 == stages.size() && !isOfGames())
        return {Reward::cosmetic(category == u"general" ? "hat-blossom" : "frame-stars")
                    .with("path", category == u"general" ? "hat" : "frame")};
    return stage == 2 ? Rewards{{"joker", 3}} : Rewards();
}

Standing Standing::of(Player &player, const Goal &goal, const QString &game)
{
    const auto &progress = player.state<Progress>();
    Standing standing{&goal, game};
    standing.count = goal.counter == u"level" ? player.level : progress.counts.value(goal.counterIn(game));
    standing.done = goal.stagesAt(standing.count);
    standing.paid = std::min(standing.done, progress.paid.value(standing.key()));
    return standing;
}

Json Standing::toJson(const Server &server) const
{
    QList<Json> stages;
    QList<Json> open;
    Rewards openRewards;
    qint64 points = 0;
    qint64 gems = 0;
    qint64 earned = 0;
    for (int i = 0; i < goal->stages.size(); ++i) {
        const auto prizes = goal->prizes(i);
        Members stage{{"Stage", i + 1},
                      {"Goal", goal->stages[i]},
                      {"Points", goal->points(i)},
                      {"Gems", goal->gems(i)},
                      {"Rewards", Backend::toJson(prizes)}};
        points += goal->points(i);
        gems += goal->gems(i);
        if (i < done) {
            stage.emplaceBack("Finished", server.clock.now());
            earned += goal->points(i);
        }
        if (i >= paid && i < done) {
            open += Json(i + 1);
            openRewards += prizes;
        }
        stages += Json::object(stage);
    }
    const int current = std::min(done, int(goal->stages.size()) - 1);
    const int place = int(goal - goals().constData());
    Members members{{"AchievementSlug", goal->slug},
                    {"CategorySlug", game.isEmpty() ? QString(goal->category) : u"game-specific:"_s + game},
                    {"Stages", Json::array(stages)},
                    {"Stage", current + 1},
                    {"Goal", goal->stages[current]},
                    {"Progress", std::min(count, goal->stages[current])},
                    {"StagesTotal", goal->stages.size()},
                    {"StagesAchieved", done},
                    {"PointsTotal", points},
                    {"PointsAchieved", earned},
                    {"GemsTotal", gems},
                    {"SortDefault", place},
                    {"OpenStages", Json::array(open)},
                    {"Created", 1'700'000'000 + place * 7 % 13 * 86'400},
                    {"openRewards", Backend::toJson(openRewards)}};
    if (!game.isEmpty())
        members.emplaceBack("GameSlug", game);
    if (place % 5 != 4)
        members.emplaceBack("FinishingRate", 1 + place * 977 % 4'000);
    return Json::object(members);
}

QList<Standing> standingsIn(Player &player, const QString &category, const QString &game)
{
    QList<Standing> standings;
    for (const auto &goal : goals()) {
        if (goal.category == category || (category == u"features" && goal.category.startsWith(u"features:")))
            standings += Standing::of(player, goal, game);
    }
    return standings;
}

Json categoryOf(const QString &slug, const QList<Standing> &standings, int place, const Members &more)
{
    qint64 stages = 0, points = 0, gems = 0, ownStages = 0, ownPoints = 0, ownGems = 0, whole = 0;
    bool waits = false;
    for (const auto &standing : standings) {
        for (int i = 0; i < standing.goal->stages.size(); ++i) {
            const bool own = i < standing.done;
            const bool paid = i < standing.paid; // points and gems come when they are collected
            stages += 1;
            points += standing.goal->points(i);
            gems += standing.goal->gems(i);
            ownStages += own;
            ownPoints += paid * standing.goal->points(i);
            ownGems += paid * standing.goal->gems(i);
        }
        whole += standing.isWhole();
        waits |= standing.done > standing.paid;
    }
    return Json::object(Members{{"CategorySlug", slug},
                                {"TopLevel", !slug.contains(u':')},
                                {"TotalAchievementStages", stages},
                                {"TotalAchievementAmount", standings.size()},
                                {"TotalAchievementPoints", points},
                                {"TotalAchievementGems", gems},
                                {"UserAchievementStages", ownStages},
                                {"UserAchievementAmount", whole},
                                {"UserAchievementPoints", ownPoints},
                                {"UserAchievementGems", ownGems},
                                {"hasUpdates", waits},
                                {"SortDefault", place},
                                {"Created", 1'700'000'000 + place * 5 % 17 * 86'400}}
                        + more);
}

int rankAt(qint64 points)
{
    return int(std::ranges::upper_bound(ranks, points) - ranks.begin()) - 1;
}

qint64 pointsForRank(int rank)
{
    return rank < int(ranks.size()) ? ranks.at(size_t(rank)) : 0;
}

Json userOf(Player &player, const QList<Standing> &all)
{
    const auto points = player.state<Progress>().points;
    const int rank = rankAt(points);
    return Json::object(
        {{"UserId", player.id},
         {"AchievementAmount", std::ranges::count_if(all, &Standing::isWhole)},
         {"AchievementPoints", points},
         {"HasUpdates", std::ranges::any_of(all, [](const Standing &one) { return one.done > one.paid; })},
         {"Rank", rank},
         {"RankNext", std::min(rank + 1, int(ranks.size()) - 1)},
         {"RankNextPoints", pointsForRank(rank + 1)}});
}

} // namespace Backend::AchievementPart
