/*
 * Feeds small JSON snippets through the record reader into a GoalCalendar and asks it directly,
 * without a backend: what can be collected, which stage was missed, what is offered after the last
 * goal, when something changes next, which passes are owned and how many gifts were taken. Where
 * time matters it is handed in as a fixed second, so the cases can sit one second before or after
 * a deadline. The tests with a _data method run once for each of its rows.
 */
#include "../goalcalendar.h"
#include "tests/housetest.h"

using namespace Qt::StringLiterals;

class GoalCalendarTest : public QObject
{
    Q_OBJECT

    const QDateTime m_now = QDateTime::fromSecsSinceEpoch(1'800'000'000);

    static GoalCalendar calendar(const QByteArray &json) { return Records::read<GoalCalendar>(Json::parse(json)); }

private Q_SLOTS:
    void collectable_followsTheGoalAndThePass_data()
    {
        QTest::addColumn<QByteArray>("stage");
        QTest::addColumn<QString>("collectable"); // without the pass, and with it
        // A progress of 100 outweighs the explicit false that is sent along with it.
        QTest::newRow("full, whatever the backend says")
            << QByteArray(R"("progress":100,"collectable":false)") << u"yes yes"_s;
        QTest::newRow("half full") << QByteArray(R"("progress":50)") << u"no no"_s;
        QTest::newRow("told so") << QByteArray(R"("collectable":true)") << u"yes yes"_s;
        // Only the pass still has a gift to give, so the answer depends on it.
        QTest::newRow("free taken") << QByteArray(R"("progress":100,"collectedRewardsFree":true)") << u"no yes"_s;
        QTest::newRow("all taken") << QByteArray(R"("collectedRewardsFree":true,"collectedRewardsPlus":true)")
                                   << u"no no"_s;
    }
    void collectable_followsTheGoalAndThePass()
    {
        QFETCH(QByteArray, stage);
        // A row holds just the fields of one stage; the object and the list around them are added
        // here.
        const auto one = calendar("{\"stages\":[{" + stage + "}]}").stages.first();
        const auto word = [&](bool pass) { return one.isCollectable(pass) ? u"yes"_s : u"no"_s; };
        QTEST(word(false) + u' ' + word(true), "collectable");
    }

    void missedStage_needsThePassAndADayThatRuns()
    {
        // Stage 1 has given both gifts, stage 2 still holds the one of the pass, and stage 3 is
        // the day that runs. Statuses come as numbers and as words, and both have to be read.
        auto data = calendar(
            R"({"plusEnabled":true,"stages":[{"number":1,"status":4,"collectedRewardsFree":true,"collectedRewardsPlus":true},
            {"number":2,"status":"finished","collectedRewardsFree":true},{"number":3,"status":0}]})");
        QCOMPARE(data.missedStage()->number, 2);
        data.plusEnabled = false;
        QVERIFY(!data.missedStage());
        data.plusEnabled = true;
        // Without stage 3 no day runs, so stage 2 is no longer reported, although the pass is on
        // again.
        data.stages.removeLast();
        QVERIFY(!data.missedStage());
    }

    void footer_offersWhatIsLeftAfterTheLastGoal_data()
    {
        QTest::addColumn<QByteArray>("data");
        QTest::addColumn<QString>("offers");
        // Ends one second before m_now and stops in the middle of the stage: each row that uses it
        // adds the price and the closing brackets.
        const QByteArray over = R"("expireLastGoal":1799999999,"stages":[{"progress":100,"jokerPrice":)";
        QTest::newRow("before") << QByteArray(
            R"("expireLastGoal":1800000001,"stages":[{"progress":100,"jokerPrice":4}])")
                                << u""_s;
        // The price of 4 leads to "unlock" only with a running special reward; the next row has
        // the same price without one and just collects.
        QTest::newRow("priced") << over + R"(4,"type":"special-reward","status":"running"}])" << u"unlock"_s;
        QTest::newRow("no gift for sale") << over + "4}]" << u"collect"_s;
        QTest::newRow("free") << over + "0}]" << u"collect"_s;
        QTest::newRow("taken") << over + "0,\"collectedRewardsFree\":true}]" << u""_s;
    }
    void footer_offersWhatIsLeftAfterTheLastGoal()
    {
        QFETCH(QByteArray, data);
        const auto one = calendar('{' + data + '}');
        // Unlocking is asked first, so it wins when both would be possible.
        QTEST(one.unlocksAll(m_now) ? u"unlock"_s : one.collectsAll(m_now) ? u"collect"_s : u""_s, "offers");
    }

    void nextChange_isTheFirstThatIsStillToCome()
    {
        auto data = calendar(
            R"({"expireLastGoal":1800090000,"boosterExpireDiff":-5,"stages":[{"status":"running","expireDiff":3600}]})");
        // Turns the relative 3600 into m_now + 3600. The booster's -5 lies in the past and must
        // not be picked.
        data.resolveTimes(m_now);
        QCOMPARE(data.nextChange(m_now), m_now.addSecs(3600));
        // A change at the very moment asked about no longer counts. What follows is the last
        // goal's end: 1800090000 - 1800000000 = 90000 seconds after m_now.
        QCOMPARE(data.nextChange(m_now.addSecs(3600)), m_now.addSecs(90000));
        QVERIFY(!data.nextChange(m_now.addSecs(90000)).isValid());
    }

    void passes_tellWhichOneIsOwned_data()
    {
        QTest::addColumn<QByteArray>("data");
        QTest::addColumn<QString>("boxes");
        QTest::newRow("one, free to buy") << QByteArray(R"("plusShopItems":[{}])") << u"sold"_s;
        // A single pass counts as bought by plusEnabled alone; only with two does
        // plusChipsMultiplier decide which one it is, and the other is then disabled.
        QTest::newRow("one, owned by the other")
            << QByteArray(R"("plusEnabled":true,"plusChipsMultiplier":true,"plusShopItems":[{}])") << u"bought"_s;
        QTest::newRow("the first of two")
            << QByteArray(R"("plusEnabled":true,"plusShopItems":[{},{}])") << u"bought disabled"_s;
        QTest::newRow("the second") << QByteArray(
            R"("plusEnabled":true,"plusChipsMultiplier":true,"plusShopItems":[{},{}])")
                                    << u"disabled bought"_s;
        QTest::newRow("none") << QByteArray(R"("plusShopItems":[])") << u""_s;
    }
    void passes_tellWhichOneIsOwned()
    {
        QFETCH(QByteArray, data);
        const PassRules rules{.keyOf = &SerializedReward::type, .isLeftOut = [](const QString &) { return false; }};
        QStringList boxes;
        for (const auto &box : calendar('{' + data + '}').passes(rules))
            boxes += box.bought ? u"bought"_s : box.disabled ? u"disabled"_s : u"sold"_s;
        QTEST(boxes.join(u' '), "boxes");
    }

    void giftCount_neverExceedsTheDays()
    {
        // Both stages are collected, but with the special reward among them the count stays at 1.
        const auto data = calendar(
            R"({"stages":[{"collectedRewardsFree":true},{"collectedRewardsFree":true,"type":"special-reward"}]})");
        QCOMPARE(data.giftsDone(), 1);
        QCOMPARE(calendar("{}").giftsDone(), 0);
    }
};

HOUSE_TEST(GoalCalendarTest)
#include "tst_goalcalendar.moc"
