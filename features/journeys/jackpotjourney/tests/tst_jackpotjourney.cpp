#include "features/journeys/jackpotjourney/jackpotdata.h"
#include "features/journeys/jackpotjourney/jackpotpanel.h"
#include "foundation/records.h"
#include "framework/scenes/scenesmanager.h"
#include "tests/housetest.h"
#include "tests/support/road.h"

#include <QQmlComponent>

using namespace Qt::StringLiterals;
using JackpotChart::JourneyStatus;

class JackpotJourneyTest : public QObject
{
    Q_OBJECT

    static JackpotState state(const char *json) { return Records::read<JackpotState>(Json::parse(json)); }

private Q_SLOTS:
    void status_data()
    {
        QTest::addColumn<QByteArray>("json");
        QTest::addColumn<JourneyStatus>("status");
        QTest::newRow("all stars") << R"({"Status":"Locked","StarsTotal":12,"StarsCollected":12})"_ba
                                   << JourneyStatus::Collectable;
        QTest::newRow("a number") << R"({"Status":2,"StarsTotal":12,"StarsCollected":3})"_ba << JourneyStatus::Running;
        QTest::newRow("finished") << R"({"Status":"finished","StarsTotal":12,"StarsCollected":12})"_ba
                                  << JourneyStatus::Finished;
        QTest::newRow("no map at all") << "{}"_ba << JourneyStatus::Failed;
    }
    void status()
    {
        QFETCH(QByteArray, json);
        QTEST(state(json.constData()).shownStatus(), "status");
    }

    void latestGame_isTheLastThatRuns_elseTheLast()
    {
        const auto running = state(R"({"Nodes":[
            {"slug":4,"type":"task-game","status":2,"game":"four","starsTotal":3,"starsCollected":1},
            {"slug":1,"type":"task-game","status":"Running","game":"one","starsTotal":3},
            {"slug":6,"type":"task-game","status":"Finished","game":"six","starsTotal":3,"starsCollected":3},
            {"slug":7,"type":"reward-final","status":0}]})");
        QCOMPARE(running.latestGameTask(), u"four"_s);
        const auto done = state(R"({"Nodes":[
            {"slug":6,"type":"task-game","status":3,"game":"six"},{"slug":2,"type":"task-game","status":3,"game":"two"}]})");
        QCOMPARE(done.latestGameTask(), u"six"_s);
        QCOMPARE(state(R"({"Nodes":[{"slug":1,"type":"task-video","status":2}]})").latestGameTask(), QString());
    }

    void panel_showsTheStopThatWasChosenLast()
    {
        Road road({.switches = {"feature.journey4=off", "account.setLevel=12", "journey3.begin=lagoon"}});
        QQmlComponent component(qmlEngine(road.get<ScenesManager>().scenes().first()));
        component.setData("import Casino.JackpotJourney\nJackpotPanel { }", {});
        const std::unique_ptr<QObject> object(component.create());
        auto *panel = qobject_cast<JackpotPanel *>(object.get());
        QVERIFY2(panel, qUtf8Printable(component.errorString()));
        road.turn("journey3.stars");
        road.script("journey3/node/tasks/get", R"({"delayMs":800})");
        panel->select(0);
        panel->select(1);
        road.waitUntil("the tasks are there", [&] { return panel->view() == JackpotPanel::View::TaskView; });
        road.settle();
        QCOMPARE(road.requests("journey3/node/tasks/get"), 2);
        QCOMPARE(panel->node().index, 1);
        panel->select(0);
        panel->showMap();
        road.settle();
        QCOMPARE(panel->view(), JackpotPanel::View::MapView);
    }
};

HOUSE_TEST(JackpotJourneyTest)
#include "tst_jackpotjourney.moc"
