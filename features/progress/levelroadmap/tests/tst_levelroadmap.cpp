#include "features/progress/levelroadmap/levelroadmap.h"
#include "features/progress/levelroadmap/roadmapapi.h"
#include "foundation/records.h"
#include "tests/support/road.h"

#include "tests/hand.h"
#include "tests/housetest.h"

#include <QQuickWindow>

using namespace Qt::StringLiterals;
using namespace std::chrono_literals;

static LevelRoad road(const char *milestones)
{
    return LevelRoad(Records::readList<RoadmapMilestone>(Json::parse(milestones)));
}

class LevelRoadmapTest : public QObject
{
    Q_OBJECT

private Q_SLOTS:
    void milestonesThatNobodySees_arePlainLevels()
    {
        const auto levels
            = road(R"([{"level": 2, "items": [{"slug": "clubs"}]}, {"level": 3, "items": [{"slug": "idle-slot"}]},
            {"level": 4}, {"level": 6, "items": [{"slug": "symbols"}]}, {"level": 9, "items": [{"slug": "idle-slot"}]}])");
        QString marks;
        for (int level = 1; level <= levels.top(); ++level)
            marks += levels.isMilestone(level) ? u'M' : u'.';
        QCOMPARE(marks, u".M...M..."_s);
        QCOMPARE(levels.lastMilestone(), 6);
        QCOMPARE(road("[]").top(), 0);
        QCOMPARE(road("[]").lastMilestone(), 0);
    }

    void billboards_neverOverlap_andEveryPlaceHasItsLevel()
    {
        const auto levels
            = road(R"([{"level": 1, "items": [{}]}, {"level": 2, "items": [{}]}, {"level": 9, "items": [{}]}])");
        QVERIFY(levels.placeOf(2) - levels.placeOf(1) >= 4 * 81);
        for (int level = 1; level <= levels.top(); ++level)
            QCOMPARE(levels.levelFrom(levels.placeOf(level)), level);
        QCOMPARE(levels.milestoneFrom(levels.placeOf(2)), 1);
        QCOMPARE(levels.milestoneFrom(levels.placeOf(2) + 1), 2);
        QCOMPARE(levels.milestone(3).level, 0);
    }

    void marker_startsWhereItStood_butNeverAheadOfThePlayer()
    {
        QCOMPARE(LevelRoad::startOf(12, {}), 12);
        QCOMPARE(LevelRoad::startOf(12, 9), 9);
        QCOMPARE(LevelRoad::startOf(12, 40), 12);
    }

    void fetchedMilestones_areThoseOfTheRoad()
    {
        Road road({.switches = {"level-roadmap.long=on"}});
        auto &roadmap = road.get<LevelRoadmap>();
        QCOMPARE(QCoro::waitFor(roadmap.fetchMilestones()).last().level, 1000);
        road.settle();
        QCOMPARE(roadmap.property("road").value<LevelRoad>().top(), 1000);
    }

    void billboardThatFliesFromUnderAFinger_isFollowedByTheNext()
    {
        Road road({.switches = {"account.setLevel=40"}, .speed = 1});
        road.open("levelroadmap/scenes/levelroadmap");
        road.tap("levelroadmap.collect");
        road.see("levelroadmap.check_it_out");
        const QPoint button(road.window().width() / 2, road.window().height() * 400 / 720);
        road.tap("levelroadmap.to_reward");
        Hand::press(road.window(), button);
        road.runUntil([] { return false; }, 1200ms);
        Hand::release(road.window(), button);
        road.see("levelroadmap.collect");
    }

    void collected_orWithoutAReward_paysNothing()
    {
        auto levels = road(
            R"([{"level": 1, "items": [{"rewards": [{"type": "joker"}]}]}, {"level": 2, "items": [{"rewards": []}]}])");
        QVERIFY(levels.milestone(0).pays());
        QVERIFY(levels.waitingAt(2).level > 0 && levels.waitingAt(0).level == 0);
        levels.setCollected(1);
        QCOMPARE(levels.waitingAt(2).level, 0);
        QVERIFY(!levels.milestone(0).pays());
        QVERIFY(!levels.milestone(1).pays());
    }
};

HOUSE_TEST(LevelRoadmapTest)
#include "tst_levelroadmap.moc"
