#include "app/player/userdata.h"
#include "features/minigames/pegdrop/fallpath.h"
#include "features/minigames/pegdrop/field.h"
#include "features/minigames/pegdrop/fieldanimator.h"
#include "features/minigames/pegdrop/pegdrop.h"
#include "features/minigames/pegdrop/riskbet.h"
#include "tests/housetest.h"
#include "tests/support/road.h"

using namespace Qt::StringLiterals;

/// Up to the button that drops them.
static void placeRisked(Road &road)
{
    road.open("zudezuziv/scenes/zudezuziv");
    road.tap("zudezuziv.risk_play");
    road.tap("zudezuziv.confirm_bet");
    for (const auto *place : {"Place 1", "Place 4", "Place 9"})
        road.tap(place);
}

class PegDropTest : public QObject
{
    Q_OBJECT

private Q_SLOTS:
    void stakes_areSharesOfTheWallet_data()
    {
        QTest::addColumn<qint64>("wallet");
        QTest::addColumn<QList<qint64>>("steps");
        QTest::newRow("round") << qint64(1'000'000) << QList<qint64>{100'000, 200'000, 300'000, 400'000, 500'000};
        QTest::newRow("odd") << qint64(123'456) << QList<qint64>{12'346, 24'691, 37'037, 49'382, 61'728};
        QTest::newRow("large, in single precision")
            << qint64(100'000'000) << QList<qint64>{10'000'000, 20'000'000, 30'000'001, 40'000'001, 50'000'000};
    }
    void stakes_areSharesOfTheWallet()
    {
        QFETCH(qint64, wallet);
        QFETCH(QList<qint64>, steps);
        QCOMPARE(RiskBet::steps(wallet), steps);
        for (int step = 0; step < 5; ++step)
            QCOMPARE(RiskBet::percentage(steps[step], wallet), (step + 1) * 10);
    }

    void highestWin_readsWell()
    {
        QCOMPARE(RiskBet::percentage(250'000, 1'000'000), 25);
        QCOMPARE(RiskBet::maxWin(100'000, 1'000'000), 1'000'000);
        QCOMPARE(RiskBet::maxWin(123'457, 1'234'570), 1'250'000);
        QCOMPARE(RiskBet::maxWin(0, 0), 0);
    }

    void beetles_arePlacedMovedAndTakenBack_data()
    {
        QTest::addColumn<QList<int>>("taps");
        QTest::addColumn<int>("placeable");
        QTest::addColumn<QList<int>>("placed");
        QTest::newRow("the last one moves") << QList{0, 4, 2, 5} << 3 << QList{0, 4, 5};
        QTest::newRow("taken back") << QList{0, 4, 0} << 3 << QList{4};
        QTest::newRow("only those that are held") << QList{1, 2, 3} << 2 << QList{1, 3};
        QTest::newRow("none is held") << QList{1} << 0 << QList<int>{};
    }
    void beetles_arePlacedMovedAndTakenBack()
    {
        QFETCH(QList<int>, taps);
        QFETCH(int, placeable);
        QList<int> placed;
        for (const int position : taps)
            placed = PegDrop::toggled(placed, position, placeable);
        QTEST(placed, "placed");
    }

    void paths_areRead()
    {
        const auto path = FallPath::read(uR"(\[\[\[2,0\],null,\[2,1\]\],\[\[6,0\]\]\])"_s, u"[[],[1]]"_s);
        QCOMPARE(path.frames(), 3);
        QCOMPARE(path.at(0, 1), QPointF(1.55, 0)); // it stays where it was
        QCOMPARE(path.at(0, 2), QPointF(1.55, .775));
        QCOMPARE(path.at(1, 2), QPointF(4.65, 0)); // it has ended
        QCOMPARE(path.collisions, QList({false, true}));
    }

    void brokenPaths_haveNoFrames_data()
    {
        QTest::addColumn<QString>("paths");
        for (const auto *paths : {"", "oops", "{}", "[]", "[[],[]]", "[1,2]", "\\", "\\u12", "[[[1,2]"})
            QTest::newRow(*paths ? paths : "nothing") << QString::fromLatin1(paths);
    }
    void brokenPaths_haveNoFrames()
    {
        QFETCH(QString, paths);
        QCOMPARE(FallPath::read(paths, paths).frames(), 0);
    }

    void secondDrop_beginsAtTheTop()
    {
        FieldAnimator animator;
        QQuickItem bug;
        const QVariantList bugs{QVariant::fromValue<QObject *>(&bug)};
        QVERIFY(animator.simulate(u"[[[0,0],[0,100]]]"_s, QString(), bugs));
        QTRY_VERIFY(!animator.isRunning());
        QVERIFY(bug.y() > 0);
        QVERIFY(animator.simulate(u"[[[0,0],[0,50],[0,100]]]"_s, QString(), bugs));
        QVERIFY(qFuzzyIsNull(bug.y()));
    }

    void riskGame_takesItsStakeOnce_andPaysOnce()
    {
        Road road({.switches = {"pegdrop.top=on"}});
        road.tap("Events");
        road.scrollTo("Beetle drop, *");
        road.tap("Beetle drop, *");
        road.tap("zudezuziv.risk_play");
        road.tap("zudezuziv.more");
        const auto before = road.get<UserData>().walletChips();
        const auto stake = road.get<PegDrop>().riskBetAmount();
        QCOMPARE(stake, RiskBet::steps(before)[1]);
        road.tap("zudezuziv.confirm_bet");
        for (const auto *place : {"Place 2", "Place 5", "Place 8"})
            road.tap(place);
        QCOMPARE(road.get<UserData>().walletChips(), before);
        road.tap("zudezuziv.drop");
        road.tap("zudezuziv.continue");
        road.see("zudezuziv.normal_game");
        QCOMPARE(road.requests("pegdrop/playRiskMode"), 1);
        const auto won = road.get<PegDrop>().play().prizeSum;
        QVERIFY(won > stake);
        QTRY_COMPARE(road.get<UserData>().walletChips(), before - stake + won);
    }

    void lostAnswer_leadsToTheMenu_withTheWinInTheWallet()
    {
        Road road({.switches = {"pegdrop.beetles=3"}});
        road.script("pegdrop/play", R"({"status":500})"); // the beetles have dropped
        road.open("zudezuziv/scenes/zudezuziv");
        const auto before = road.get<UserData>().walletChips();
        road.tap("zudezuziv.play_now");
        for (const auto *place : {"Place 1", "Place 4", "Place 9"})
            road.tap(place);
        road.tap("zudezuziv.drop");
        road.see("div.no_answer");
        road.see("3 beetles to go");
        QTRY_VERIFY(road.get<UserData>().walletChips() > before);
        road.takeComplaints();
    }

    void lostRisk_takesTheStakeOnce()
    {
        Road road;
        placeRisked(road);
        road.script("pegdrop/playRiskMode", R"({"status":500})"); // the beetles have dropped
        road.tap("zudezuziv.drop");
        road.see("zudezuziv.risk_line"); // the next one needs a stake of its own
        QCOMPARE(road.requests("pegdrop/playRiskMode"), 1);
        road.takeComplaints();
    }

    void refusedPlay_leavesTheBeetlesInPlace()
    {
        Road road;
        placeRisked(road);
        road.turn("account.poor"); // the stake can't be paid any more
        road.tap("zudezuziv.drop");
        road.see("div.action_failed");
        road.see("Place 4, with a beetle");
        road.turn("account.chips");
        road.tap("zudezuziv.drop");
        road.see("zudezuziv.continue");
        road.takeComplaints();
    }
};

HOUSE_TEST(PegDropTest)
#include "tst_pegdrop.moc"
