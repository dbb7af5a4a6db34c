#include "features/minigames/penthouse/penthouseparty.h"
#include "foundation/records.h"
#include "tests/housetest.h"
#include "tests/support/road.h"

#include <QSignalSpy>

using namespace Qt::StringLiterals;
using enum PenthouseNews::ModifiedBy;

class PenthouseTest : public QObject
{
    Q_OBJECT

private Q_SLOTS:
    void news_bringTheirPartOfTheFloor_data()
    {
        QTest::addColumn<PenthouseNews::ModifiedBy>("news");
        QTest::addColumn<QString>("told");
        QTest::addColumn<QString>("expected"); // level, failed, collected; spins, used; target, reward, next; won, %
        const auto progress
            = uR"({"status": "progress", "spinCurrent": 7, "winCurrent": 900, "progress": 9, "level": 8})"_s;
        const auto all = uR"({"level": 1, "failedLevel": 4, "spinBase": 20, "spinCurrent": 0, "winTarget": 10,
            "rewardChips": 2, "nextRewardChips": 3, "winCurrent": 0, "progress": 0})"_s;
        QTest::newRow("a spin") << Progress << progress << u"4 0 0 | 30 7 | 80 16 32 | 900 9"_s;
        QTest::newRow("the target is reached: the next prize is known, the floor stays")
            << LevelSuccess << uR"({"spinCurrent": 9, "nextRewardChips": 64, "winCurrent": 81, "progress": 100})"_s
            << u"4 0 0 | 30 9 | 80 16 64 | 81 100"_s;
        QTest::newRow("the spins ran out") << LevelFailed << all << u"1 4 0 | 20 0 | 10 2 3 | 0 0"_s;
        QTest::newRow("played on") << Proceed << all << u"1 0 0 | 20 0 | 10 2 3 | 0 0"_s;
        QTest::newRow("collected at the floor that was left") << Collect << all << u"1 0 4 | 20 0 | 10 2 32 | 0 0"_s;
    }
    void news_bringTheirPartOfTheFloor()
    {
        QFETCH(PenthouseNews::ModifiedBy, news);
        QFETCH(QString, told);
        PenthouseData floor;
        floor.level = 4;
        floor.maxAttempts = 30;
        floor.target = 80;
        floor.targetReward = 16;
        floor.nextTargetReward = 32;
        const auto next = floor.after(news, Records::read<PenthouseData>(Json::parse(told.toUtf8())));
        QCOMPARE(next.modifiedBy, news);
        QTEST(u"%1 %2 %3 | %4 %5 | %6 %7 %8 | %9 "_s.arg(next.level)
                      .arg(next.failedAtLevel)
                      .arg(next.collectedAtLevel)
                      .arg(next.maxAttempts)
                      .arg(next.attempts)
                      .arg(next.target)
                      .arg(next.targetReward)
                      .arg(next.nextTargetReward)
                      .arg(next.absoluteChipsWonOverAllAttempts)
                  + QString::number(next.relativeChipsWonOverAllAttempts),
              "expected");
    }

    void firstData_tellWhetherTheFloorIsWon_data()
    {
        QTest::addColumn<QString>("told");
        QTest::addColumn<bool>("won");
        QTest::newRow("running") << uR"({"status": "progress"})"_s << false;
        QTest::newRow("without a status") << u"{}"_s << false;
        QTest::newRow("won") << uR"({"status": "next-level-play-request"})"_s << true;
        QTest::newRow("failed: the next one runs") << uR"({"status": "level-failed"})"_s << false;
    }
    void firstData_tellWhetherTheFloorIsWon()
    {
        QFETCH(QString, told);
        const auto floor = PenthouseData().after(Init, Records::read<PenthouseData>(Json::parse(told.toUtf8())));
        QTEST(floor.isWon(), "won");
        QCOMPARE(floor.after(Progress, {}).isWon(), floor.isWon());
        QVERIFY(!floor.after(Proceed, {}).isWon());
    }

    void choice_counts_whenItsAnswerIsLostOrEmpty()
    {
        Road road;
        const QSignalSpy failed(road.get<PenthouseParty>().property("choosing").value<Action *>(), &Action::failed);
        road.play("moon-owl");
        road.tap("penthouseparty.title");
        road.see("20 spins to go");
        road.turn("penthouse.win");
        road.script("penthouse-party/playOn", R"({"status": 500})");
        road.tap("penthouseparty.play_on");
        road.see("Target 20 000");
        road.turn("penthouse.win");
        road.script("penthouse-party/collect", R"({"change": {"data": []}})");
        road.tap("penthouseparty.collect");
        road.see("Target 10 000");
        road.see("20 spins to go");
        QVERIFY(failed.isEmpty());
        road.takeComplaints();
    }

    void panel_offersAnotherTry_whenItOpensAgainWithoutData()
    {
        Road road;
        road.play("moon-owl");
        road.tap("penthouseparty.title");
        road.see("20 spins to go");
        road.tap("div.close");
        road.seeNo("20 spins to go");
        road.script("penthouse-party/userData", R"({"status": 500})");
        road.tap("penthouseparty.title");
        road.tap("div.try_again");
        road.see("20 spins to go");
        road.takeComplaints();
    }

    void demonstration_endsWithAFullBar()
    {
        QCOMPARE(PenthouseData::demonstration(17).wonText().size(), 9);
        QCOMPARE(PenthouseData::demonstration(5).relativeChipsWonOverAllAttempts, 19);
        QCOMPARE(PenthouseData::demonstration(28).share(), 1.);
        QCOMPARE(PenthouseData::demonstration(28).spinsLeft(), 72);
    }
};

HOUSE_TEST(PenthouseTest)
#include "tst_penthouse.moc"
