/*
 * Checks how the app reads, filters, sorts and shows achievements. The first tests feed small
 * pieces of JSON or plain values to the types and lists and compare the results. The later ones
 * start a Road, which runs the app against the sandbox backend, and then push events, delay
 * answers or script them before looking at the screen, the feature's state or the number of
 * requests. There, waiting for the right moment matters as much as the check itself.
 */
#include "features/progress/achievements/achievementlists.h"
#include "features/progress/achievements/achievements.h"
#include "features/status/trophyshop/trophyshop.h"
#include "foundation/records.h"
#include "sandbox/server.h"
#include "tests/support/road.h"

#include "tests/housetest.h"

using namespace Qt::StringLiterals;

// Goes through Records, so the tests cover the reading of the JSON field names as well.
static Achievement achievement(const char *json)
{
    return Records::read<Achievement>(Json::parse(json));
}

class AchievementsTest : public QObject
{
    Q_OBJECT

private Q_SLOTS:
    void slugs_leadToTheirView()
    {
        // Singular and plural forms lead to the same view. Only the first colon divides, so "a:b"
        // stays whole; an unknown beginning leads to "main" but keeps what is below, while an
        // empty one loses it.
        const QList<std::array<QString, 3>> slugs{{u"games-specific:moon-owl"_s, u"games-specific"_s, u"moon-owl"_s},
                                                  {u"game-specific:a:b"_s, u"games-specific"_s, u"a:b"_s},
                                                  {u"feature:clubs"_s, u"features"_s, u"clubs"_s},
                                                  {u"game-general"_s, u"games-general"_s, QString()},
                                                  {u"other:x"_s, u"main"_s, u"x"_s},
                                                  {u":x"_s, u"main"_s, QString()},
                                                  {QString(), u"main"_s, QString()}};
        for (const auto &[slug, top, below] : slugs) {
            QCOMPARE(AchievementSlugs::top(slug), top);
            QCOMPARE(AchievementSlugs::below(slug), below);
        }
    }

    void waitingRewards_sumUpTheOpenStages()
    {
        // Stages 1 and 2 are open: their gems make 10 + 20 = 30, and the 5 points come from the
        // first alone. The joker is added from openRewards, and stage 3 stays out.
        const auto item = achievement(R"({"stages": [{"stage": 1, "gems": 10, "points": 5}, {"stage": 2, "gems": 20},
            {"stage": 3}], "openStages": [1, 2], "openRewards": [{"type": "joker", "amount": "3"}]})");
        QStringList rewards;
        for (const auto &reward : item.waitingRewards())
            rewards += reward.type + u' ' + reward.amount;
        QCOMPARE(rewards.join(u", "_s), u"gems 30, achievement-points 5, joker 3"_s);
        // An open stage that pays nothing doesn't count as a reward.
        QVERIFY(!achievement(R"({"stages": [{"stage": 3}], "openStages": [3]})").hasRewards());
    }

    /// Filters by their numbers; several may match.
    void filters_areThoseOfTheBackend()
    {
        // The digits are the filters that should match. 9 of 1000 is under one percent and matches
        // 0 as well as 1, a goal of 0 without progress matches none, an open reward adds 2, and
        // having all the points leaves just 3.
        const QList<std::pair<const char *, QString>> achievements{
            {R"({"stage": 1, "goal": 1000, "progress": 9, "pointsTotal": 1})", u"01"_s},
            {R"({"stage": 1, "goal": 100, "progress": 0, "pointsTotal": 1})", u"0"_s},
            {R"({"stage": 1, "goal": 0, "progress": 0, "pointsTotal": 1})", QString()},
            {R"({"stage": 1, "goal": 0, "progress": 2, "pointsTotal": 1})", u"1"_s},
            {R"({"stage": 2, "goal": 10, "progress": 5, "pointsTotal": 1, "openRewards": [{"type": "joker"}]})",
             u"12"_s},
            {R"({"stage": 2, "goal": 10, "progress": 10, "pointsTotal": 4, "pointsAchieved": 4})", u"3"_s}};
        for (const auto &[json, expected] : achievements) {
            // With a single entry in the list, a filter leaves either one or none, so the size
            // tells whether it matches.
            const QList all{achievement(json)};
            QString matching;
            for (int filter = 0; filter < 4; ++filter) {
                const auto left = AchievementLists::filtered(all, {filter}).size();
                // The numbers shown beside the filters must agree with what the filters let
                // through.
                QCOMPARE(left, AchievementLists::counts(all)[filter]);
                if (left > 0)
                    matching += QString::number(filter);
            }
            QCOMPARE(matching, expected);
        }
    }

    void categories_roundHalvesToEven_andCountAsStartedWhenWhole()
    {
        AchievementCategory category;
        QVERIFY(category.isNotStarted() && category.isUnlocked());
        // 1 of 8 is 12.5 and goes down to 12, 3 of 8 is 37.5 and goes up to 38: halves go to the
        // even neighbour. A total of 0 must give 0 percent. The first entry spells out its type
        // because the loop's is deduced from it.
        for (const auto &[own, total, percent] :
             {std::array{1, 3, 33}, {1, 8, 12}, {3, 8, 38}, {0, 0, 0}, {8, 8, 100}}) {
            category.userAchievementPoints = own;
            category.totalAchievementPoints = total;
            QCOMPARE(category.progressPercent(), percent);
            // Holds for 8 of 8 too: a finished category still counts as in progress.
            QCOMPARE(category.isInProgress(), own > 0);
        }
    }

    void equalEntries_keepTheirOrder()
    {
        QList<Achievement> all;
        // All four have the same goal and progress, so only the slug and the reward given to "d"
        // below can tell them apart. The capital B shows whether case matters.
        for (const auto *slug : {"c", "a", "B", "d"})
            all += achievement(
                qPrintable(uR"({"achievementSlug": "%1", "goal": 4, "progress": 1})"_s.arg(QLatin1StringView(slug))));
        all[3].openRewards = {SerializedReward()};
        const auto order = [&](AchievementSort sort) {
            QString slugs;
            for (const auto &one : AchievementLists::sorted(all, sort, QCollator(QLocale(u"en_GB"_s)),
                                                            [](const Achievement &one) { return one.achievementSlug; }))
                slugs += one.achievementSlug;
            return slugs;
        };
        // The open reward brings "d" to the front and the rest stay as they were added.
        QCOMPARE(order(AchievementSort::Default), u"dcaB"_s);
        // The collator puts "B" between "a" and "c"; by character codes it would come first.
        QCOMPARE(order(AchievementSort::Alphabet), u"aBcd"_s);
        // Nothing differs in progress, so the order is that of the list, and the reward has no
        // say.
        QCOMPARE(order(AchievementSort::Progress), u"caBd"_s);
        QCOMPARE(order(AchievementSort::New), u"caBd"_s);
    }

    void steps_followTheCurrentStage()
    {
        auto item = achievement(R"({"stage": 2, "goal": 100, "progress": 45, "pointsTotal": 9,
            "stages": [{"stage": 1, "goal": 10}, {"stage": 2, "goal": 100}, {"stage": 3, "goal": 500}]})");
        QStringList steps;
        for (const auto &step : item.steps())
            steps += u"%1 %2"_s.arg(step.text).arg(step.progress);
        // The stage behind shows 10 of 10 rather than 45, the current one 45 / 100 = 0.45, and the
        // one ahead just its goal.
        QCOMPARE(steps.join(u", "_s), u"10 / 10 1, 45 / 100 0.45, 500 0"_s);
        // Reaching pointsTotal makes each step done, although the progress is still 45 of 100.
        item.pointsAchieved = 9;
        QVERIFY(std::ranges::all_of(item.steps(), &AchievementStep::isDone));
    }

    void onlyKnownEvents_showABanner_andAllUpdateTheStore()
    {
        Road road;
        auto &achievements = road.get<Achievements>();
        road.settle();
        const auto push = [&](const char *payload) {
            road.inSandbox([&](Backend::Server &server) {
                server.push(*server.players.latest(), "_user_achievements", Json::parse(payload));
            });
        };
        push(R"({"event": "stage-finished"})");
        // An event of unknown name, but with an achievement and a reward: the store takes it in,
        // which the badge shows.
        push(R"({"event": "renamed", "achievement": {"achievementSlug": "reel-runner", "categorySlug": "general",
            "openRewards": [{"type": "joker", "amount": "1"}]}})");
        // Without this wait, the look for a missing banner could pass simply because the push
        // hadn't arrived.
        road.waitUntil("the badge", [&] { return achievements.hasNotification(); });
        road.seeNo("New stage: collect your reward");
        push(R"({"event": "achievement-finished", "achievement": {"achievementSlug": "reel-runner"}})");
        road.see("New stage: collect your reward");
    }

    void refusedPlayer_hasNoTile()
    {
        // With this switch the sandbox refuses the overview with 403. The feature is to stay
        // active and merely show no tile.
        Road road({.switches = {"achievements.none=on"}});
        road.settle();
        QVERIFY(road.get<Achievements>().isActive());
        QVERIFY(road.get<Achievements>().shownTeasers().isEmpty());
    }

    void lateAnswer_ofAListThatWasLeft_isNotShown()
    {
        Road road;
        road.open("achievements/scenes/achievementscene");
        road.settle();
        // Slowed down only after the scene has settled, so that the delay hits the lists tapped
        // below.
        road.inSandbox([](Backend::Server &server) {
            server.journeys[u"achievements/user/category"_s] = {.delay = std::chrono::milliseconds(700)};
        });
        // The second tap follows while the first answer is still under way.
        road.tap("Features");
        road.tap("General");
        road.settle();
        road.see("High flyer");
        road.seeNo("Magic wheel");
        // Proves that both lists were asked for, so the first answer was really dropped and not
        // just never requested.
        QCOMPARE(road.requests("achievements/user/category"), 2);
    }

    void goodsThatComeTooLate_areAskedForAgain_butNotAtOnce()
    {
        Road road;
        // An answer without goods whose end is long past, so the shop has a reason to ask again.
        road.script("premiumshop/items", R"({"answer":{"payload":{"items":[],"compositionEnd":1000}}})");
        road.open("achievements/scenes/shoppopupscene");
        road.waitUntil("the first answer",
                       [&] { return road.get<Achievements>().shop()->property("end").toDateTime().isValid(); });
        // The condition never holds, so this simply lets two seconds go by, in which no second
        // request may be sent.
        road.runUntil([] { return false; }, std::chrono::seconds(2));
        QCOMPARE(road.requests("premiumshop/items"), 1);
        road.waitUntil("goods", [&] { return !road.get<Achievements>().shop()->items().isEmpty(); });
        QCOMPARE(road.requests("premiumshop/items"), 2);
    }

    void summaryAndSearch_readTheirAnswers()
    {
        Road road;
        auto &achievements = road.get<Achievements>();
        // value(0) gives an empty achievement when nothing was found, so the comparison fails
        // instead of reading past the end.
        QCOMPARE(QCoro::waitFor(achievements.search(u"runner"_s)).value(0).achievementSlug, u"reel-runner"_s);
        QVERIFY(QCoro::waitFor(achievements.loadSummary()));
    }
};

HOUSE_TEST(AchievementsTest)
#include "tst_achievements.moc"
