#pragma once

#include "sandbox/server.h"

/// What players can achieve, and how far they have come.
namespace Backend::AchievementPart {

using namespace Qt::StringLiterals;

/// An achievement: something is counted, and each stage asks for more of it.
struct Goal {
    Name slug;
    Name category; // "general", "features:magic-wheel", or "games-specific" for one in each game
    Name counter;
    QList<qint64> stages;

    bool isOfGames() const { return category == u"games-specific"; }
    QString counterIn(const QString &game) const { return game.isEmpty() ? counter : counter + u':' + game; }
    int stagesAt(qint64 count) const;
    qint64 points(int stage) const { return 5LL << stage; }
    qint64 gems(int stage) const { return 2 + 3LL * stage * stage; }
    Rewards prizes(int stage) const;
};
const QList<Goal> &goals();

/// What a player has done so far, and which stages he has been paid for.
struct Progress {
    QMap<QString, qint64> counts{{u"rounds"_s, 40},
                                 {u"wins"_s, 112},
                                 {u"won"_s, 120'000},
                                 {u"bet"_s, 4'000},
                                 {u"games"_s, 2},
                                 {u"days"_s, 3},
                                 {u"jokers"_s, 30},
                                 {u"big wins"_s, 2},
                                 {u"rounds:moon-owl"_s, 162},
                                 {u"won:moon-owl"_s, 9'000},
                                 {u"rounds:honey-heist"_s, 12}};
    QMap<QString, int> paid{{u"reel-runner"_s, 1},   {u"sharp-shooter"_s, 5},       {u"big-winner"_s, 1},
                            {u"high-flyer"_s, 2},    {u"old-friend"_s, 1},          {u"thunderbolt"_s, 1},
                            {u"jokers-friend"_s, 2}, {u"game-rounds:moon-owl"_s, 1}};
    qint64 points = 210;
    qint64 lastDay = 0;
    SAVED_AS("achievements", counts, paid, points, lastDay)
};

/// One achievement of one player.
struct Standing {
    const Goal *goal = nullptr;
    QString game;
    qint64 count = 0;
    int done = 0; // stages
    int paid = 0;

    static Standing of(Player &player, const Goal &goal, const QString &game = {});
    bool isWhole() const { return done == goal->stages.size(); }
    /// Where it is remembered that stages were paid.
    QString key() const { return game.isEmpty() ? QString(goal->slug) : goal->slug + u':' + game; }
    Json toJson(const Server &server) const;
};

/// All of a category; of one game, or of a feature.
QList<Standing> standingsIn(Player &player, const QString &category, const QString &game = {});
/// Sums them up as the backend does for a category.
Json categoryOf(const QString &slug, const QList<Standing> &standings, int place, const Members &more = {});
int rankAt(qint64 points);
/// 0 at the highest.
qint64 pointsForRank(int rank);
Json userOf(Player &player, const QList<Standing> &all);

} // namespace Backend::AchievementPart
