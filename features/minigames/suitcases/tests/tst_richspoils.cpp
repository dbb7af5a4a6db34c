#include "app/player/format.h"
#include "app/player/userdata.h"
#include "features/minigames/suitcases/richspoils.h"
#include "sandbox/server.h"
#include "tests/housetest.h"
#include "tests/support/road.h"

using namespace Qt::StringLiterals;

class RichSpoilsTest : public QObject
{
    Q_OBJECT

    static RichSpoilsData read(QByteArrayView json) { return Records::read<RichSpoilsData>(Json::parse(json)); }

private Q_SLOTS:
    void state_hasItsView_data()
    {
        QTest::addColumn<QByteArray>("json");
        QTest::addColumn<QString>("view");
        QTest::newRow("no data") << QByteArray("{}") << u""_s;
        QTest::newRow("running") << QByteArray(R"({"status":"running"})") << u""_s;
        QTest::newRow("unknown") << QByteArray(R"({"status":"paused"})") << u""_s;
        QTest::newRow("collectable") << QByteArray(R"({"status":"collectable"})") << u"collect"_s;
        QTest::newRow("offer") << QByteArray(R"({"status":"offer"})") << u"offer"_s;
        QTest::newRow("finished") << QByteArray(R"({"status":"finished"})") << u"claim"_s;
    }
    void state_hasItsView()
    {
        QFETCH(QByteArray, json);
        QTEST(read(json).view(), "view");
    }

    void equalPrizes_areStruckOneByOne()
    {
        const auto game = read(R"({"rewards":[500,100,500,50],"max":4,"rewardMapping":{"3":500,"1":50}})");
        QList<bool> struck;
        for (const auto &prize : game.prizes())
            struck += prize.struck;
        QCOMPARE(struck, QList({true, false, false, true}));
    }

    void suitcases_areKnownByTheirIndex()
    {
        const auto game
            = read(R"({"max":3,"offer":false,"values":{"0":1,"1":2,"2":0,"7":0},"rewardMapping":{"0":2500}})");
        QCOMPARE(game.locked(), 1);
        QVERIFY(game.isPickable(2) && !game.isPickable(0) && !game.isPickable(1) && !game.isPickable(7));
        QCOMPARE(game.prizeIn(0), Format::toChipString(2500));
        QVERIFY(game.prizeIn(2).isEmpty());
        QVERIFY(!game.hasOffer());
        QVERIFY(read(R"({"values":[],"rewardMapping":[],"offer":900})").hasOffer());
        QCOMPARE(read(R"({"offer":"900"})").offerValue(), 900);
        QVERIFY(read(R"({"offer":"900"})").hasOffer() && !read("{}").hasOffer());
    }

    void lostAnswer_isCaughtUp()
    {
        Road road({.switches = {"suitcases.all"}});
        road.open("richspoils/scenes/gamescene");
        road.tap("Suitcase 4");
        road.see("Open 3 more");
        // The backend knows already that it is open; the answer got lost.
        road.script("cashcase/setPicked", R"({"status":500})");
        road.tap("Suitcase 2");
        road.see("Open 2 more");
        road.seeNo("div.action_failed");
        // Nobody can tell what has become of this one: it can be tried again.
        road.script("cashcase/setPicked", R"({"status":500})");
        road.script("cashcase/userInit", R"({"status":500})");
        road.tap("Suitcase 3");
        road.see("div.no_answer");
        road.tap("Suitcase 3");
        road.see("Open 1 more");
        QCOMPARE(road.requests("cashcase/setPicked"), 3);
    }

    void offerWithoutAmount_isAskedForAgain()
    {
        Road road({.switches = {"suitcases.jump=offer"}});
        road.script("cashcase/userInit", R"({"times":2,"change":{"cashcase":{"offer":false}}})");
        road.get<RichSpoils>().openGameScene();
        road.tap("div.try_again");
        road.tap("richspoils.take");
        road.see("richspoils.claim");
    }

    void newDates_leaveTheCellarOpen()
    {
        Road road;
        road.play("moon-owl");
        road.scrollTo("richspoils.title");
        road.tap("richspoils.title");
        road.see("richspoils.collect_all");
        const auto &event = road.get<RichSpoils>();
        const auto end = event.endTime();
        road.inSandbox([](Backend::Server &server) { server.events.endIn("suitcases", std::chrono::hours(1)); });
        road.turn("suitcases.one");
        road.waitUntil("the event runs with its new dates", [&] { return event.isActive() && event.endTime() != end; });
        road.settle();
        road.see("richspoils.collect_all");
    }

    void win_isPaidOnce_whenTheAnswerIsLost()
    {
        Road road({.switches = {"suitcases.jump=end"}});
        const auto before = road.get<UserData>().walletChips();
        road.open("richspoils/scenes/gamescene");
        const auto won = road.get<RichSpoils>().data().chips;
        QVERIFY(won > 0);
        road.script("cashcase/claim", R"({"status":500})");
        road.tap("richspoils.claim");
        road.waitForClosed("richspoils/scenes/gamescene");
        road.seeNo("div.action_failed");
        QTRY_COMPARE(road.get<UserData>().walletChips(), before + won);
        QVERIFY(road.get<RichSpoils>().data().isRunning());
        QCOMPARE(road.get<RichSpoils>().data().amount, 0);
    }
};

HOUSE_TEST(RichSpoilsTest)
#include "tst_richspoils.moc"
