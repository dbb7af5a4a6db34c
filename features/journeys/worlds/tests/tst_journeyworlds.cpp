#include "../compass/compasscontroller.h"
#include "../journeyscenes.h"
#include "../journeytools.h"
#include "../journeyworlds.h"
#include "../timetask.h"
#include "../world/worldmap.h"
#include "assets/content/dlcmanager.h"
#include "framework/features/settle.h"
#include "framework/features/teaseractions.h"
#include "tests/hand.h"
#include "tests/housetest.h"
#include "tests/support/road.h"
#include "tests/support/sight.h"

using namespace Qt::StringLiterals;

class JourneyWorldsTest : public QObject
{
    Q_OBJECT

    static ChapterNodeData node(const char *json) { return Records::read<ChapterNodeData>(Json::parse(json)); }

private Q_SLOTS:
    void records_knowTheWordsOfTheWire()
    {
        const auto task = node(R"({"type":"Task","subType":"task-win-streak-minbet-count","stageProgress":150,
            "stageConfigs":[{"stageNumber":1,"goalAmount":1}]})");
        QCOMPARE(task.subType, Journey::NodeSubType::WinStreakMinBetCount);
        QCOMPARE(task.progress(), 1.0);
        QCOMPARE(task.stageKey(0), u"journey-worlds.task_stage_win-streak-minbet"_s);
        const auto event = node(R"({"type":"special","subType":"a-new-kind","status":"Inactive",
            "stageConfigs":[{"randomEventType":"next-change-multiplier"}]})");
        QCOMPARE(event.kind(), u"plain"_s);
        QCOMPARE(event.status, Journey::NodeStatus::Inactive);
        QCOMPARE(event.stageConfigs.first().randomEventType, Journey::RandomEventType::NextChangeDifficulty);
    }

    void timeTask_followsTheClock()
    {
        const auto now = QDateTime::fromSecsSinceEpoch(1000);
        const auto stateOf
            = [&](const char *json) { return Records::read<JourneyStageConfig>(Json::parse(json)).timeTask(now); };
        QCOMPARE(stateOf(R"({"timeOffset":120})"), Journey::TimeTask::NotStarted);
        QCOMPARE(stateOf(R"({"timeExpired":1001})"), Journey::TimeTask::Running);
        QCOMPARE(stateOf(R"({"timeExpired":1000})"), Journey::TimeTask::Lost);
        QCOMPARE(stateOf(R"({"timeExpired":900,"achieved":890})"), Journey::TimeTask::Won);
        QCOMPARE(stateOf(R"({"timeExpired":900,"achieved":890,"collected":950})"), Journey::TimeTask::Collected);
        QCOMPARE(TimeTask::marksOf(.7), 2);
    }

    void factory_booksOnTheNextHourToCome()
    {
        const auto at = [](qint64 seconds) { return QDateTime::fromSecsSinceEpoch(seconds); };
        PlusKeyFactory factory;
        factory.nextBooking = at(3600);
        QCOMPARE(factory.bookingAfter(at(0)), at(3600));
        QCOMPARE(factory.bookingAfter(at(3600 * 5 + 1)), at(3600 * 6));
        QCOMPARE(factory.bookingAfter(at(3600)), at(7200)); // a countdown ends at that very moment
        QCOMPARE(factory.bookingAfter(at(3600).addMSecs(1)), at(7200));
    }

    void change_tellsWhatToAnimate()
    {
        const auto hidden = node(R"({"type":"Task","status":"Hidden"})");
        const auto pending
            = node(R"({"type":"Task","status":"Pending","connections":[{"linkedTo":7,"visible":false}]})");
        const auto open = node(R"({"type":"Task","status":"Active","connections":[{"linkedTo":7,"visible":true}],
            "starAmountCollected":3})");
        QCOMPARE(NodeChange::between(hidden, pending), NodeChange{.appears = true});
        QCOMPARE(NodeChange::between(pending, open), (NodeChange{.unlocks = true, .starWon = true, .newPaths = {7}}));
        QCOMPARE(NodeChange::between(open, open), NodeChange());
    }

    void chests_areWorkedForOneByOne_data()
    {
        QTest::addColumn<int>("stars");
        QTest::addColumn<int>("next");
        QTest::newRow("none yet") << 9 << 0;
        QTest::newRow("iron earned") << 10 << 1;
        QTest::newRow("silver earned") << 25 << 2;
        QTest::newRow("all") << 30 << -1;
    }
    void chests_areWorkedForOneByOne()
    {
        QFETCH(int, stars);
        const auto end
            = node(R"({"type":"Endpoint","stageConfigs":[{"goalAmount":10},{"goalAmount":20},{"goalAmount":30}]})");
        QTEST(nextChest(end, stars).value_or(-1), "next");
    }

    void progress_isToldInWholeSteps()
    {
        const auto told = [](const QByteArray &percent) {
            const auto task = R"({"type":"Task","stageConfigs":[{"stageNumber":1,"goalAmount":3}],"stageProgress":)"
                + percent + '}';
            return JourneyTools::progressText(node(task.constData()), 0);
        };
        QCOMPARE(told("33"), u"1 / 3"_s);
        QCOMPARE(told("67"), u"2 / 3"_s);
    }

    void jokers_finishOneStageAfterTheOther()
    {
        const auto task = node(R"({"type":"Task","stageConfigs":[{"stageNumber":1,"achieved":5,"jokerUnlockPrice":3},
            {"stageNumber":2,"jokerUnlockPrice":5}]})");
        QCOMPARE(JourneyTools::jokersFor(task, 0), 0);
        QCOMPARE(JourneyTools::jokersFor(task, 1), 0); // the first isn't collected
    }

    void map_tellsWhatDoesNotFit()
    {
        MapGraph graph;
        graph.setStops({{1, {}, {}}, {2, {}, {}}, {2, {}, {}}});
        const auto chapters
            = Records::readList<ChapterData>(Json::parse(R"([{"chapterNumber":1},{"chapterNumber":3}])"));
        QCOMPARE(
            worldIssues(graph, chapters),
            QStringList({u"Node count mismatches with the ones provided by the server! (World Map: 3 / Server: 2)"_s,
                         u"Duplicate Nodes: 2"_s, u"Node 2 has no ChapterData assigned."_s,
                         u"Node 2 has no ChapterData assigned."_s}));
    }

    void pushes_changeWhatTheyName()
    {
        Road road({.switches = {"journey.tutorial=off", "account.setLevel=12"}});
        auto &journey = road.get<JourneyWorlds>();
        road.waitUntil("the journey is there", [&] { return journey.isActive(); });
        QList<int> changed;
        connect(&journey.status(), &JourneyStatus::chapterNodeChanged, this, [&](int number) { changed += number; });
        journey.applyStatus(Json()); // an answer may lack everything
        QCOMPARE(journey.activeChapter().index, 1);
        QVERIFY(changed.isEmpty());
        auto nodes = journey.activeChapterNodes();
        nodes[3].stagePercent = 50;
        journey.status().setPlace(journey.activeWorld(), journey.activeChapter(), nodes);
        QCOMPARE(changed, QList<int>{3});
    }

    void scenes_letGoOfTheirBundles()
    {
        Road road({.switches = {"journey.tutorial=off", "account.setLevel=12"}});
        road.tap("Events");
        road.tap("Journey Worlds*");
        for (int round = 0; round < 3; ++round) {
            road.tap("*, Palm Coast");
            road.tap("journey-worlds.chapter_play");
            road.waitForScene("journeyworlds/scenes/journeychapterscene");
            road.tap("Task 1");
            road.tap("journey-worlds.back");
            road.waitForScene("journeyworlds/scenes/journeyworldscene");
        }
        road.tap("div.close");
        road.waitForClosed("journeyworlds/scenes/journeyworldscene");
        for (const auto &address : {u"journeyworlds/worlds/world-palms"_s, u"journeyworlds/chapters/world-palms/1"_s}) {
            const auto bundle = QCoro::waitFor(road.get<DlcManager>().load(address));
            QVERIFY(bundle);
            road.waitUntil("nobody else holds it", [&] { return bundle.use_count() == 1; });
        }
    }

    void pageOfAPanelsTask_neverStaysAskew()
    {
        Road road({.switches = {"journey.tutorial=off", "account.setLevel=12"}});
        for (const char *step : {"Events", "Journey Worlds*", "*, Palm Coast", "journey-worlds.chapter_play", "Task 1",
                                 "Play", "Play for 500"})
            road.tap(step);
        road.waitForClosed("journeyworlds/scenes/journeychapterscene");
        const QQuickItem *pages = nullptr;
        road.waitUntil("the panel shows the task", [&] {
            for (const auto *list : Sight::lists(road.window()))
                pages = list->objectName() == u"stages" ? list : pages;
            return pages;
        });
        QVERIFY(pages);
        road.settle();
        for (const int steps : {10, 1}) { // slowly, and in one go
            const auto from = pages->mapToScene({150, 150}).toPoint();
            Hand::press(road.window(), from);
            for (int step = 1; step <= steps; ++step)
                Hand::move(road.window(), from - QPoint(60 * step / steps, 0), 16);
            Hand::release(road.window(), from - QPoint(60, 0));
            road.settle();
            const qreal page = pages->property("contentX").toReal() / pages->width();
            QVERIFY2(qAbs(page - std::round(page)) < .01, QByteArray::number(page));
        }
    }

    void intro_playsOnceADay()
    {
        Road road({.switches = {"journey.tutorial=off", "account.setLevel=12"}});
        const auto lastIntro = u"journey-worlds.lastIntro"_s;
        road.get<JourneyWorlds>().setFeatureStarted();
        Preferences::set(lastIntro, 40);
        road.tap("Events");
        road.tap("Journey Worlds*");
        road.waitUntil("it has begun", [&] { return Preferences::get(lastIntro, 0) != 40; });
        road.picture("short intro");
        road.see("journey-worlds.worlds");
        QCOMPARE(Preferences::get(lastIntro, 0), QDate::currentDate().day());
    }

    void link_showsItsWorldInTheLobby()
    {
        Road road({.switches = {"journey.tutorial=off", "account.setLevel=12"}});
        road.turn("journey.lobby=on");
        road.turn("decoration.season=halloween");
        road.restart();
        road.see("Chapter 1");
        road.picture("lobby");
        road.get<TeaserActions>().run(u"open_feature"_s, {u"journey4"_s, u"world-dunes"_s});
        road.see("journey-worlds.worlds");
        road.settle();
        road.picture("linked world");
    }

    void stars_areCountedOnTheCardThatIsInSight()
    {
        Road road({.switches = {"journey.tutorial=off", "account.setLevel=12"}});
        road.turn("journey.lobby=on");
        road.restart();
        road.see("Chapter 1");
        const auto &journey = road.get<JourneyWorlds>();
        const auto stars = [&journey] {
            const auto &chapter = journey.activeChapter();
            return u"%1/%2"_s.arg(chapter.starAmountCollected).arg(chapter.starAmountTotal);
        };
        road.see(stars());
        const auto before = stars();
        road.turn("journey.chest");
        road.waitUntil("stars have come", [&] { return stars() != before; });
        road.play("moon-owl");
        road.tap("Home");
        road.see(stars());
    }

    void refusedStatus_hidesTheBooth_andIsntAskedForAllTheTime()
    {
        Road road({.switches = {"account.setLevel=12"}});
        road.script("journey4/user/status", R"({"times":50,"answer":{"status":400,"Error":{"Code":30}}})");
        road.restart();
        road.tap("Events");
        road.see("Magic wheel");
        road.seeNo("Journey Worlds");
        const auto before = road.requests("journey4/user/status");
        QTest::qWait(700);
        QCOMPARE(road.requests("journey4/user/status"), before);
    }

    void chapterWithoutItsMap_saysSoAndLeadsBack()
    {
        Road road({.switches = {"journey.tutorial=off", "account.setLevel=12", "journey.bundle=on"}});
        road.tap("Events");
        road.tap("Journey Worlds*");
        road.tap("*, Palm Coast");
        road.tap("journey-worlds.chapter_play");
        const auto missing = [&road] { return !road.takeComplaints().isEmpty(); };
        road.waitUntil("the map is missing", missing);
        road.waitForClosed("journeyworlds/scenes/journeychapterscene");
        road.takeComplaints();
        road.waitForScene("journeyworlds/scenes/journeyworldscene");
        road.see("journey-worlds.worlds");
    }

    void island_comesWithTheNextTry()
    {
        Road road({.switches = {"journey.tutorial=off", "account.setLevel=12"}});
        road.script("app_production/dlc/1-0-0/Android/journeyworlds/worlds/world-palms", R"({"status":500})");
        road.tap("Events");
        road.tap("Journey Worlds*");
        road.waitUntil("the map is missing", [&road] { return !road.takeComplaints().isEmpty(); });
        road.tap("*, Palm Coast");
        road.see("Chapter 1");
    }

    void lateAnswer_leavesTheNewTaskAlone()
    {
        Road road({.switches = {"journey.tutorial=off", "account.setLevel=12"}});
        auto &journey = road.get<JourneyWorlds>();
        road.waitUntil("the journey is there", [&] { return journey.isActive(); });
        QVERIFY(isDone(QCoro::waitFor(journey.api().switchNode(1))));
        road.turn("journey.task");
        road.waitUntil("a stage is done", [&] { return journey.activeNode().stageConfigs[0].isAchieved(); });
        road.script("journey4/user/node/stage/collect", R"({"delayMs":500})");
        journey.collectStage(1, 1);
        QVERIFY(isDone(QCoro::waitFor(journey.api().switchNode(3))));
        road.waitUntil("it is collected", [&] { return !journey.acting().isBusy(); });
        QCOMPARE(journey.activeNode().index, 3);
        QVERIFY(journey.activeChapterNodes()[1].stageConfigs[0].isCollected());
    }

    void collect_isSentOnceAndFreesTheButtonWhenRefused()
    {
        Road road({.switches = {"journey.tutorial=off", "account.setLevel=12"}});
        auto &journey = road.get<JourneyWorlds>();
        road.waitUntil("the journey is there", [&] { return journey.isActive(); });
        journey.collectStage(1, 1); // nothing is achieved yet
        journey.collectStage(1, 1);
        road.see("div.action_failed");
        QCOMPARE(road.requests("journey4/user/node/stage/collect"), 1);
        auto *acting = journey.property("acting").value<Action *>();
        QVERIFY(!acting->isBusy());
    }
};

HOUSE_TEST(JourneyWorldsTest)
#include "tst_journeyworlds.moc"
