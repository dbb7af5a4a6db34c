#include "features/minigames/fishnchips/fishnchips.h"
#include "foundation/preferences.h"
#include "sandbox/server.h"
#include "tests/housetest.h"
#include "tests/support/road.h"

using namespace Qt::StringLiterals;

class FishNChipsTest : public QObject
{
    Q_OBJECT

    static FishingData dataIn(const QByteArray &json) { return FishingData::read(Json::parse(json)); }

    static void refuseOnce(Road &road, const char *path)
    {
        road.inSandbox([path](Backend::Server &server) {
            const auto first = [left = 1](const Json &) mutable { return left-- > 0; };
            server.answerIf(Backend::Name(path), first,
                            [](Backend::Player &, const Json &) -> Json { throw Backend::Refusal{99, "Not now"}; });
        });
    }

private Q_SLOTS:
    void fish_countFromOne_andKeepTheirReward()
    {
        const auto data = dataIn(R"({
            "fish": [{"ID": 11, "Amount": 1}, {"ID": 3, "Amount": 2}, {"ID": 1, "Amount": 0}, {"ID": 3, "Amount": 1},
                     {"ID": 0, "Amount": 4}, {"ID": 10, "Amount": 5000000000}],
            "rewards": [{"type": "chips", "amount": 7}, {"type": "chips", "amount": 100}, {"type": "joker", "amount": 9},
                        {"type": "chips", "amount": 50}]})");
        QCOMPARE(data.caught(), (Fishing::Catch{0, 0, 3, 0, 0, 0, 0, 0, 0, 99'999}));
        const auto cards = data.catchCards();
        QCOMPARE(cards.size(), 10);
        QCOMPARE(cards[2].rewards.size(), 1);
        QCOMPARE(cards[2].rewards[0].amount, u"150"_s);
        QVERIFY(cards[9].rewards.isEmpty());
    }

    void push_changesOnlyWhatItBrings()
    {
        auto data = dataIn(R"({"status": "running", "rodId": 2, "isReelIn": true, "progress": 900, "fishTotal": 5,
                               "fish": [{"ID": 1, "Amount": 1}]})");
        data.merge(dataIn(R"({"progress": 0, "rodId": 4, "rods": [{"rodId": 4}], "fishTotal": null})"));
        QCOMPARE(data.progress, 0);
        QCOMPARE(data.fishTotal, 5);
        QCOMPARE(data.rodId, 2);
        QVERIFY(data.rods.isEmpty() && data.isReelIn.value());
        QCOMPARE(Fishing::sizeOf(data.caught()), 1);
        data.merge(dataIn(R"({"fish": [], "isReelIn": false})"));
        QCOMPARE(Fishing::sizeOf(data.caught()), 0);
        QVERIFY(!data.isReelIn.value());
    }

    void buttons_followThePush_data()
    {
        QTest::addColumn<QByteArray>("stored");
        QTest::addColumn<QByteArray>("push");
        QTest::addColumn<int>("button");
        const auto row = [](const char *name, const char *stored, const char *push, FishingButton::Button button) {
            QTest::newRow(name) << QByteArray(stored) << QByteArray(push) << int(button);
        };
        row("old isReelIn", R"({"status":"running","isReelIn":true})", R"({"status":"collectable"})",
            FishingButton::Collect);
        row("reeling in", R"({"status":"running","isReelIn":false})", R"({"isReelIn":true})", FishingButton::None);
        row("running", R"({"status":"pending"})", R"({"status":"running","isReelIn":false})", FishingButton::ReelIn);
        row("closed", R"({"status":"running","isReelIn":true})", R"({"status":"closed"})", FishingButton::Cast);
        row("only depth", R"({"status":"running","isReelIn":true})", R"({"progress":5})", FishingButton::Again);
    }
    void buttons_followThePush()
    {
        QFETCH(QByteArray, stored);
        QFETCH(QByteArray, push);
        auto data = dataIn(stored);
        data.merge(dataIn(push));
        QTEST(int(data.buttonAfter(dataIn(push), FishingButton::Again)), "button");
    }

    void rods_standAsTheyCanBeBought()
    {
        auto data = dataIn(R"({"rodId": 2, "fishTotal": 60, "rods": [{"rodId": 1}, {"rodId": 2},
            {"rodId": 3, "priceFish": 61, "priceJokers": 5}, {"rodId": 4, "priceFish": 1}]})");
        const auto cards = data.rodCards();
        using enum RodStanding::Standing;
        for (int i = 0; i < 4; ++i)
            QCOMPARE(cards[i].standing, (QList{Owned, Current, Next, RodStanding::Later})[i]);
        QVERIFY(!cards[2].affordable && !cards[3].affordable);
        QVERIFY(!data.affordableRod());
        data.fishTotal = 61;
        QVERIFY(data.rodCards()[2].affordable);
        QCOMPARE(data.affordableRod(), 3);
        data.rodId = 4;
        QVERIFY(!data.affordableRod());
    }

    void everySpin_letsTheHookSink_alsoWhileThePanelIsClosed()
    {
        Road road;
        road.play("moon-owl");
        road.tap("fishnchips.title");
        road.tap("fishnchips.cast");
        road.see("fishnchips.reel_in");
        const auto &sea = *road.get<FishNChips>().property("sea").value<FishingSea *>();
        road.turn("play.rounds=1");
        road.waitUntil("the hook sinks", [&] { return sea.depth() >= 400; });
        road.tap("div.close");
        road.turn("play.rounds=4");
        road.tap("fishnchips.title");
        road.waitUntil("it is down there at once", [&] { return sea.depth() >= 2000; });
    }

    void refusedRequests_giveTheirButtonBack()
    {
        Road road;
        road.play("moon-owl");
        road.tap("fishnchips.title");
        refuseOnce(road, "fish-n-chips/game/run");
        road.tap("fishnchips.cast");
        road.see("div.action_failed");
        road.tap("fishnchips.cast");
        road.see("fishnchips.reel_in");
        refuseOnce(road, "fish-n-chips/game/reelIn");
        road.tap("fishnchips.reel_in");
        road.tap("fishnchips.reel_in");
        road.see("fishnchips.cast"); // nothing was caught
        QCOMPARE(road.requests("fish-n-chips/game/run"), 2);
        QCOMPARE(road.requests("fish-n-chips/game/reelIn"), 2);
    }

    void refusedCollect_keepsTheCatch_andALostAnswerDoesNot()
    {
        Road road({.switches = {"fishing.waiting"}});
        road.play("moon-owl");
        road.tap("fishnchips.title");
        road.tap("fishnchips.collect");
        road.tap("fishnchips.show_rewards");
        refuseOnce(road, "fish-n-chips/game/rewards/collect");
        road.tap("fishnchips.collect");
        road.see("div.action_failed");
        road.script("fish-n-chips/game/rewards/collect", R"({"status":500})"); // it is paid all the same
        road.tap("fishnchips.collect");
        road.see("fishnchips.back_to_sea");
    }

    void soundSwitch_isRemembered()
    {
        Road road;
        road.play("moon-owl");
        road.tap("fishnchips.title");
        road.tap("fishnchips.sound_off");
        QVERIFY(!Preferences::get(u"fishnchipsSndActive"_s, true));
        road.restart();
        road.play("moon-owl");
        road.tap("fishnchips.title");
        road.see("fishnchips.sound_on");
    }
};

HOUSE_TEST(FishNChipsTest)
#include "tst_fishnchips.moc"
