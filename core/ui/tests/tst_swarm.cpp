#include "tests/housetest.h"
#include "ui/particles/swarm.h"

class SwarmTest : public QObject
{
    Q_OBJECT

private Q_SLOTS:
    void everyParticle_startsOnceAndArrivesOnItsGoal()
    {
        Swarm swarm;
        swarm.start({.points = {{0, 0}, {50, -80}, {100, 40}}, .noise = 30, .count = 12, .shortest = 1, .longest = 1});
        int arrived = 0;
        QPointF last;
        for (int frame = 0; frame < 200 && !swarm.isDone(); ++frame) {
            arrived += swarm.advance(.016);
            QVERIFY(swarm.particles().size() <= frame + 1); // one a frame
            if (!swarm.particles().isEmpty())
                last = swarm.pose(swarm.particles().first()).position;
        }
        QCOMPARE(arrived, 12);
        QVERIFY(swarm.isDone());
        QVERIFY(QLineF(last, {100, 40}).length() < 8);
    }

    void particlesThatStay_lieOnTheirGoal()
    {
        Swarm swarm;
        swarm.start({.points = {{0, 0}, {100, 40}}, .count = 3, .shortest = 1, .longest = 1, .stays = true});
        while (!swarm.isDone())
            swarm.advance(.3);
        QCOMPARE(swarm.landed().size(), 3);
        for (const auto &particle : swarm.landed())
            QCOMPARE(swarm.pose(particle).position, QPointF(100, 40));
    }

    void longFrame_releasesAllThatWereDue()
    {
        Swarm swarm;
        swarm.start({.points = {{0, 0}, {9, 9}}, .count = 10, .interval = .035, .shortest = 5, .longest = 5});
        swarm.advance(.01);
        QCOMPARE(swarm.particles().size(), 1);
        swarm.advance(.14);
        QCOMPARE(swarm.particles().size(), 5);
    }

    void particles_startGentlyAndFollowTheirCurves()
    {
        Swarm swarm;
        swarm.start({.scales = {1, 3}, .opacities = {1, 1, 0}, .turns = {0, 180}});
        const auto half = swarm.pose({.way = {{0, 0}, {100, 0}}, .duration = 2, .elapsed = 1});
        QCOMPARE(half.position.x(), 25.0);
        QCOMPARE(half.scale, 1.5);
        QCOMPARE(half.opacity, 1 - .25 * .25);
        QCOMPARE(half.turn, 45.0);
    }

    void fountainAndRain_leaveTheScreenAtItsLowerEdge()
    {
        for (const auto way : {Swarm::Way::Fountain, Swarm::Way::Falling}) {
            Swarm swarm;
            swarm.start({.way = way, .points = {{640, 600}}, .area = {1280, 720}, .size = 40, .count = 30});
            while (swarm.advance(.05), !swarm.isDone()) {
                for (const auto &particle : swarm.particles())
                    QVERIFY(particle.way.last().y() >= 760);
            }
        }
    }
};

HOUSE_TEST(SwarmTest)
#include "tst_swarm.moc"
