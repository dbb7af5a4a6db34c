#include "features/minigames/fishnchips/fishingsea.h"
#include "tests/housetest.h"

#include <QAbstractItemModelTester>

class FishingSeaTest : public QObject
{
    Q_OBJECT

    static void wait(FishingSea &sea, int seconds, int fps = 60)
    {
        for (int frame = 0; frame < seconds * fps; ++frame)
            sea.advance(1. / fps);
    }

private Q_SLOTS:
    void whateverHappens_hookEndsAsTheBackendSays()
    {
        for (quint32 seed = 1; seed <= 60; ++seed) {
            QRandomGenerator dice(seed);
            FishingSea sea{QRandomGenerator(seed)};
            const QAbstractItemModelTester swimming(sea.fish()), hooked(sea.hooked());
            sea.begin(dice.bounded(20'000), {2, 0, 1});
            Fishing::Catch caught{};
            double depth = 0;
            for (int push = 0; push < 12; ++push) {
                if (dice.bounded(8) == 0) {
                    caught = {};
                    sea.release();
                } else {
                    caught[dice.bounded(Fishing::kinds)] = dice.bounded(4);
                    caught[dice.bounded(Fishing::kinds)] = dice.bounded(4);
                    sea.hold(caught);
                }
                depth = dice.bounded(3) ? dice.bounded(2'000) : 0;
                sea.moveHook(depth);
                wait(sea, dice.bounded(4));
            }
            wait(sea, 90);
            QVERIFY2(sea.isSettled(), qPrintable(QString::number(seed)));
            QCOMPARE(sea.shown(), caught);
            QCOMPARE(sea.hooked()->rowCount(), Fishing::sizeOf(caught));
            QCOMPARE(sea.depth(), depth);
        }
    }

    void frameRate_changesNothing()
    {
        FishingSea slow{QRandomGenerator(7)}, quick{QRandomGenerator(7)};
        for (auto *sea : {&slow, &quick}) {
            sea->begin(0, {});
            sea->moveHook(1'000);
            sea->hold({3, 1});
        }
        wait(slow, 5, 30);
        wait(quick, 5, 120);
        QCOMPARE(slow.depth(), quick.depth());
        QCOMPARE(slow.hookX(), quick.hookX());
        QCOMPARE(slow.shown(), quick.shown());
        QCOMPARE(slow.fish()->all().first()->place, quick.fish()->all().first()->place);
    }

    void hook_sinksThreeHundredASecond_andSurfacesOnce()
    {
        FishingSea sea{QRandomGenerator(1)};
        QSignalSpy surfaced(&sea, &FishingSea::surfaced), reeledIn(&sea, &FishingSea::reeledIn);
        sea.begin(0, {});
        sea.moveHook(450);
        wait(sea, 1);
        QCOMPARE(sea.depth(), 300);
        wait(sea, 1);
        QCOMPARE(sea.depth(), 450);
        sea.moveHook(0);
        wait(sea, 6);
        QCOMPARE(sea.depth(), 0);
        QCOMPARE(surfaced.size(), 1);
        QCOMPARE(reeledIn.size(), 1);
    }

    void cast_beginsAtTheSurface()
    {
        FishingSea sea{QRandomGenerator(2)};
        sea.begin(30'000, {1});
        sea.cast();
        sea.moveHook(600);
        wait(sea, 3);
        QCOMPARE(sea.depth(), 600);
        QCOMPARE(sea.property("zone").toInt(), 0);
    }

    void newFish_setOffOneByOne_andNoneIsSentAway()
    {
        FishingSea sea{QRandomGenerator(4)};
        QSignalSpy bitten(&sea, &FishingSea::bitten), attacked(&sea, &FishingSea::sharkChanged);
        sea.begin(500, {});
        sea.hold({1, 1, 1, 1, 1, 0, 0, 0, 0, 1});
        wait(sea, 20);
        QCOMPARE(bitten.size(), 6);
        QCOMPARE(attacked.size(), 0);
        QSet<int> places;
        for (const auto *fish : sea.hooked()->all())
            places += fish->slot;
        QCOMPARE(places, (QSet{0, 1, 2, 3, 4, 5}));
    }

    void shark_takesWhatIsLost_andLeavesTheRest()
    {
        FishingSea sea{QRandomGenerator(3)};
        QSignalSpy eaten(&sea, &FishingSea::eaten);
        sea.begin(12'000, {0, 0, 2, 0, 0, 1});
        sea.hold({0, 0, 1, 0, 0, 1});
        wait(sea, 1);
        QVERIFY(sea.isAttacked());
        wait(sea, 10);
        QVERIFY(!sea.isAttacked());
        QCOMPARE(eaten.size(), 1);
        QCOMPARE(sea.counts(), (QList{0, 0, 1, 0, 0, 1, 0, 0, 0, 0}));
    }

    void absurdCatch_isCountedButNotDrawn()
    {
        FishingSea sea{QRandomGenerator(5)};
        sea.begin(500, {99'999, 3, 99'999});
        QCOMPARE(sea.hooked()->rowCount(), 60);
        QCOMPARE(sea.caught(), 2 * 99'999 + 3);
    }

    void hint_comesAfterHalfAMinute_andGoesWithTheFirstMove()
    {
        FishingSea sea{QRandomGenerator(2)};
        sea.begin(100, {});
        wait(sea, 29);
        QVERIFY(!sea.isIdle());
        wait(sea, 2);
        QVERIFY(sea.isIdle());
        sea.moveHook(200);
        sea.advance(1. / 60);
        QVERIFY(!sea.isIdle());
    }
};

HOUSE_TEST(FishingSeaTest)
#include "tst_fishingsea.moc"
