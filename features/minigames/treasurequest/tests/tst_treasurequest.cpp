#include "app/player/userdata.h"
#include "features/minigames/treasurequest/treasurequest.h"
#include "tests/housetest.h"
#include "tests/support/road.h"

using namespace Qt::StringLiterals;

class TreasureQuestTest : public QObject
{
    Q_OBJECT

    static TreasureQuestData read(QByteArrayView json) { return Records::read<TreasureQuestData>(Json::parse(json)); }

private Q_SLOTS:
    void jumps_haveTheirKind_data()
    {
        QTest::addColumn<QList<int>>("way");
        QTest::addColumn<QStringList>("kinds");
        QTest::newRow("climb") << QList{4, 5, 9} << QStringList{u"normal"_s, u"normal"_s, u"up"_s};
        QTest::newRow("slip") << QList{7, 6, 2} << QStringList{u"normal"_s, u"down"_s, u"down"_s};
    }
    void jumps_haveTheirKind()
    {
        QFETCH(QList<int>, way);
        QStringList kinds;
        for (int i = 0; i < way.size(); ++i)
            kinds += jumpType(way, i);
        QTEST(kinds, "kinds");
    }

    void treasure_hasItsChips_andAllElseBesideThem()
    {
        const auto game = read(R"({"finalRewards":[{"type":"joker","amount":"5"},{"type":"Chips","amount":"1000"},
            {"type":"gem","amount":"3"},{"type":"chips","amount":"7"},{"type":"star","amount":"1"}]})");
        QCOMPARE(game.mainPrize(), 1000);
        QStringList others;
        for (const auto &reward : game.sideRewards())
            others += reward.type;
        QCOMPARE(others.join(u' '), u"joker gem chips"_s);
    }

    void message_isMerged()
    {
        auto game = read(R"({"status":"running","progress":40,"amountThrows":2,"fieldPosition":3,"stage":5,
            "movement":[{"newFieldPosition":3}],"rolledDices":{"dice1":{"number":2,"reward":null},"dice2":{"number":1}}})");
        QCOMPARE(game.stage(), 3);
        game.merge(Json::parse(
            R"({"status":"","progress":100,"fieldPosition":4,"amountThrows":0,"rolledDices":{"dice2":{"number":6}}})"));
        QVERIFY(game.isRunning());
        QCOMPARE(game.progress, 100);
        QCOMPARE(game.amountThrows, 0);
        QCOMPARE(game.way(), QList{3});
        QCOMPARE(game.faces(), QList({2, 6}));
    }

    void emptyRewards_areNone()
    {
        QCOMPARE(read(R"({"diceRewards":[null],"fieldReward":null})").rewardType(), TreasureQuestData::None);
        const auto both = read(
            R"({"diceRewards":[null,{"type":"chips","amount":"5"}],"fieldReward":{"type":"joker","amount":"1"}})");
        QCOMPARE(both.rewardType(), TreasureQuestData::Both);
        QCOMPARE(both.waitingRewards().size(), 2);
        QCOMPARE(both.waitingRewards().last().type, u"joker"_s);
    }

    void piece_reachesTheTreasureWhenTheGameIsWon_howeverLongTheTrailIs()
    {
        Road road;
        road.settle();
        const auto &quest = road.get<TreasureQuest>();
        const auto stand = [&](int field, const char *status) {
            road.push(QStringLiteral(R"({"s":"","target":"user","type":"board-game2",
                "payload":{"status":"%1","fieldPosition":%2}})")
                          .arg(QLatin1StringView(status))
                          .arg(field));
            road.waitUntil("the piece has moved", [&] { return quest.data().fieldPosition == field; });
            return quest.field(field).place;
        };
        const auto treasure = stand(25, "collectable");
        QCOMPARE(stand(60, "collectable"), treasure);
        QVERIFY(stand(61, "running") != treasure);
        QCOMPARE(quest.field(-1), quest.field(0));
    }

    void failedRoll_givesTheButtonBack()
    {
        Road road({.switches = {"treasurequest.roll=plain"}});
        road.open("treasurequest/scenes/gamescene");
        road.script("board-game2/game/dice/roll", R"({"status":500})");
        road.script("board-game2/game/get", R"({"status":500})");
        road.tap("treasurequest.roll");
        road.see("div.no_answer");
        road.see("Throws: 3");
        road.tap("treasurequest.roll");
        road.see("Throws: 2"); // the first one counted: it is played, and no other sent
        road.tap("treasurequest.roll");
        road.see("Throws: 1");
        QCOMPARE(road.requests("board-game2/game/dice/roll"), 2);
    }

    void lostRoll_isPlayed()
    {
        Road road({.switches = {"treasurequest.roll=plain"}});
        road.open("treasurequest/scenes/gamescene");
        road.script("board-game2/game/dice/roll", R"({"status":500})");
        road.tap("treasurequest.roll");
        road.see("Field 12");
        road.seeNo("div.action_failed");
        QCOMPARE(road.requests("board-game2/game/dice/roll"), 1);
    }

    /// A message comes before the throw's answer, and whoever is asked then no longer tells of the throw.
    void overtakenRoll_isPlayedAsItFell()
    {
        Road road({.switches = {"treasurequest.roll=twelve"}});
        road.open("treasurequest/scenes/gamescene");
        road.settle();
        road.script("board-game2/game/dice/roll", R"({"delayMs":1500})");
        road.script("board-game2/game/get", R"({"change":{"data":{"movement":[],"rolledDices":null}}})");
        road.tap("treasurequest.roll");
        road.turn("treasurequest.give");
        const auto &quest = road.get<TreasureQuest>().data();
        road.waitUntil("the throw is known", [&] { return quest.way().size() >= 12; });
        QCOMPARE(quest.faces(), QList({6, 6}));
    }

    void waitingRewards_areOfferedAgain_andPaidOnce()
    {
        Road road({.switches = {"treasurequest.roll=both"}});
        road.open("treasurequest/scenes/gamescene");
        road.tap("treasurequest.roll");
        road.waitForScene("treasurequest/scenes/rewardlayer");
        road.restart();
        const auto before = road.get<UserData>().walletChips();
        road.tap("Events");
        road.tap("Treasure Quest, *");
        road.script("board-game2/game/field/reward/collect", R"({"status":500})");
        road.tap("treasurequest.collect");
        road.waitForClosed("treasurequest/scenes/rewardlayer");
        road.seeNo("div.action_failed");
        QCOMPARE(road.requests("board-game2/game/dice/rewards/collect"), 1);
        QTRY_VERIFY(road.get<UserData>().walletChips() >= before + 15'000);
        QVERIFY(road.get<TreasureQuest>().data().waitingRewards().isEmpty());
    }

    void withoutJokers_nothingIsBought()
    {
        Road road({.switches = {"account.jokers=0"}});
        road.open("treasurequest/scenes/buydicelayer");
        road.tap("Buy a throw *");
        road.see("need more jokers");
        QCOMPARE(road.requests("board-game2/game/dice/roll/buy"), 0);
    }
};

HOUSE_TEST(TreasureQuestTest)
#include "tst_treasurequest.moc"
