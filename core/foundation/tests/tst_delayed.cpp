#include "foundation/delayed.h"
#include "tests/housetest.h"

using namespace Qt::StringLiterals;
using namespace std::chrono_literals;

class DelayedTest : public QObject
{
    Q_OBJECT
private Q_SLOTS:
    void delayAction_runsAsOftenAsAsked_data()
    {
        QTest::addColumn<bool>("withId");
        QTest::addColumn<int>("loops");
        QTest::addColumn<bool>("instant");
        QTest::addColumn<int>("atOnce");
        QTest::addColumn<int>("inAll");
        QTest::newRow("once") << false << 1 << false << 0 << 1;
        QTest::newRow("three times") << false << 3 << false << 0 << 3;
        QTest::newRow("never") << false << 0 << false << 0 << 0;
        QTest::newRow("now only") << false << 0 << true << 1 << 1;
        QTest::newRow("now and later") << false << 1 << true << 1 << 2;
        QTest::newRow("id: now instead of later") << true << 1 << true << 1 << 1;
        QTest::newRow("id: now and twice") << true << 2 << true << 1 << 3;
    }
    void delayAction_runsAsOftenAsAsked()
    {
        QFETCH(bool, withId);
        QFETCH(int, loops);
        QFETCH(bool, instant);
        QObject owner;
        int runs = 0;
        if (withId)
            delayActionWithId(&owner, u"id"_s, [&] { ++runs; }, 20ms, loops, instant);
        else
            delayAction(&owner, [&] { ++runs; }, 20ms, loops, instant);
        QTEST(runs, "atOnce");
        QFETCH(int, inAll);
        QTRY_COMPARE(runs, inAll);
        QTest::qWait(50);
        QCOMPARE(runs, inAll);
        QCOMPARE(owner.children().size(), 0);
    }

    void endlessAction_runsUntilItsOwnerGoes()
    {
        int runs = 0;
        auto owner = std::make_unique<QObject>();
        const auto reference = std::make_shared<int>();
        delayAction(
            owner.get(),
            [&runs, &owner, reference] {
                if (++runs == 3)
                    owner.reset(); // in the middle of the action
                QVERIFY(reference.use_count() > 1);
            },
            0ms, endless);
        QTRY_COMPARE(runs, 3);
        QTest::qWait(50);
        QCOMPARE(runs, 3);
        QCOMPARE(reference.use_count(), 1);
    }

    void sameId_replacesOnItsOwnerOnly()
    {
        QObject a;
        QObject b;
        QStringList runs;
        delayActionWithId(&a, u"tick"_s, [&] { runs += u"old"_s; }, 20ms);
        delayActionWithId(&b, u"tick"_s, [&] { runs += u"other"_s; }, 20ms);
        delayActionWithId(&a, u"tick"_s, [&] { runs += u"new"_s; }, 20ms);
        QTRY_COMPARE(runs.size(), 2);
        QTest::qWait(40);
        QCOMPARE(runs, QStringList({u"other"_s, u"new"_s}));
    }

    void clear_afterTheFirstActionEnded_stopsTheLivingOne()
    {
        QObject owner;
        int runs = 0;
        delayActionWithId(&owner, u"tick"_s, [&] { ++runs; }, 16ms);
        QTRY_COMPARE(runs, 1);
        delayActionWithId(&owner, u"tick"_s, [&] { ++runs; }, 16ms, endless);
        clearDelayedActionWithId(&owner, u"tick"_s);
        const auto action = delayAction(&owner, [&] { ++runs; }, 16ms);
        clearDelayedAction(action);
        QTimer::singleShot(16, &owner, [&] { runs += 10; }); // timers of the owner's own go on
        delayActionByFrame(&owner, [&] { ++runs; }, 1);
        clearAllDelayedActions(&owner);
        QTRY_COMPARE(runs, 11);
        QTest::qWait(50);
        QCOMPARE(runs, 11);
    }

    void weightedSequence_makesEveryCallAtItsPace()
    {
        QObject owner;
        QElapsedTimer clock;
        clock.start();
        QList<qint64> times;
        const auto note = [&] { times += clock.elapsed(); };
        weightedCallbackSequence(&owner, 8, 400ms, QEasingCurve::InQuad, note);
        QTRY_COMPARE(times.size(), 8);
        QVERIFY2(times[0] > 110 && times[3] > 250, qPrintable(QString::number(times[0]))); // slow at first
        times.clear();
        weightedCallbackSequence(&owner, 500, 50ms, QEasingCurve::Linear, note); // more than there are frames
        QTRY_COMPARE(times.size(), 500);
        QCOMPARE(owner.children().size(), 0);
    }

    void waiter_finishesWhenAllHaveSucceeded()
    {
        ActionWaiter waiter;
        int finished = 0;
        int failed = 0;
        connect(&waiter, &ActionWaiter::finished, this, [&] { ++finished; });
        connect(&waiter, &ActionWaiter::failed, this, [&](int number) { failed = number; });
        const auto positive = [](int value) { return value > 0; };
        const auto first = waiter.waitFor<int>(positive);
        const auto second = waiter.waitFor<int>(positive);
        first(1);
        second(0);
        QCOMPARE(finished, 0);
        QCOMPARE(failed, 2);
        second(1);
        QCOMPARE(finished, 1);
    }
};

HOUSE_TEST(DelayedTest)
#include "tst_delayed.moc"
