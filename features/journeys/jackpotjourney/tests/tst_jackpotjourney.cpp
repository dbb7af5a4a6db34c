#include "features/journeys/jackpotjourney/jackpotdata.h"
#include "foundation/records.h"
#include "tests/housetest.h"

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
};

HOUSE_TEST(JackpotJourneyTest)
#include "tst_jackpotjourney.moc"
