#include "app/backend/serverclock.h"
#include "app/player/userdata.h"
#include "features/status/boosters/boosters.h"
#include "framework/links/appcommands.h"
#include "framework/rewards/rewards.h"
#include "sandbox/server.h"
#include "tests/support/road.h"

#include "tests/housetest.h"

using namespace Qt::StringLiterals;

class BoostersTest : public QObject
{
    Q_OBJECT

    static BoosterInventory sample()
    {
        return BoosterInventory::read(Json::parse(R"({
            "a": {"CategoryId": 1, "Enabled": true, "Boosters": [
                {"Type": "xp-booster", "Multiplier": "2", "status": "active", "SpinCount": 10, "MaxCap": 10,
                 "Buy": {"Spins": 80, "SpinsWas": 50, "Joker": 3, "ShopItem": {"PriceCents": 299, "Slug": "s"}}},
                {"Type": "xp-booster", "Multiplier": "2"}, {"Multiplier": "9"},
                {"Type": "xp-booster", "Multiplier": "3", "status": "Active", "Buy": {"Joker": 0, "Chips": 5}}]},
            "sale": {"Expire": 4000000000},
            "b": {"CategoryId": 5, "Enabled": true, "Boosters": [{"Type": "symbols-booster", "Multiplier": "2"}]},
            "c": {"CategoryId": 3, "Enabled": true, "Boosters": [{"Type": "jackpot-booster", "Multiplier": "2"}]},
            "d": {"CategoryId": 7, "Enabled": false, "Boosters": [{"Type": "bingo2-booster", "Multiplier": "2"}]},
            "e": {"CategoryId": 9, "Enabled": true}, "f": "rubbish"})"));
    }
    static void enter(Road &road)
    {
        road.tap("Boosters*");
        road.tap("boosterinventoryv2.lets_go");
    }

private Q_SLOTS:
    void read_keepsWhatCanBeRead_inTheOrderOfRows()
    {
        const auto inventory = sample();
        QCOMPARE(inventory.saleExpire, 4'000'000'000);
        QCOMPARE(inventory.allBoosters().first().type, BoosterTypes::bingo2Booster);
        QStringList rows;
        for (const auto &row : inventory.rows())
            rows += row.type + u':' + QString::number(row.tiles.size());
        QCOMPARE(rows.join(u' '), u":1 xp-booster:2 jackpot-booster:1"_s);

        const auto two = inventory.booster(BoosterTypes::xpBooster, u"2"_s);
        const auto three = inventory.booster(BoosterTypes::xpBooster, u"3"_s);
        QVERIFY(two.isActive() && two.isFull() && !three.isActive() && !three.isFull());
        QCOMPARE(two.purchaseType(), BoosterPurchaseTypes::Type::RealMoney);
        QCOMPARE(three.purchaseType(), BoosterPurchaseTypes::Type::Jokers);
    }

    void merges_changeOnlyWhatIsHeld()
    {
        auto inventory = sample();
        inventory.merge(BoosterInventory::read(Json::parse(R"({"event": "x", "a": {"Boosters": [
            {"Type": "xp-booster", "Multiplier": "2", "status": "open", "SpinCount": 4, "Buy": {"Spins": 9, "Chips": 1}},
            {"Type": "xp-booster", "Multiplier": "3", "status": "active", "SpinCount": 7},
            {"Type": "xp-booster", "Multiplier": "4", "status": "active"}]}})")));
        inventory.updateSpinsCount({{BoosterTypes::xpBooster, u"3"_s, u"active"_s, 6}, {u"other"_s, u"2"_s}});
        QCOMPARE(inventory.rows(), sample().rows());
        const auto two = inventory.booster(BoosterTypes::xpBooster, u"2"_s);
        QVERIFY(two.isOpen() && two.buy.spins == 9 && two.buy.spinsWas == 50);
        const auto active = inventory.activeBooster(BoosterTypes::xpBooster);
        QVERIFY(active.multiplier == u"3" && active.spinCount == 6 && active.buy.chips == 5);
    }

    void display_takesTurns()
    {
        using namespace BoosterTurn;
        const std::tuple<int, int, bool, int> cases[]{{Idle, 0, true, Idle}, {Idle, 2, true, 0}, {0, 2, true, 1},
                                                      {1, 2, false, 0},      {1, 2, true, Sale}, {Sale, 2, true, 0},
                                                      {3, 1, false, 0}};
        for (const auto &[turn, active, sale, next] : cases)
            QCOMPARE(after(turn, active, sale), next);
    }

    void failures_areTold_andTheRowsComeAnyway()
    {
        Road road({.switches = {"boosters.fill"}});
        road.script("user-boosters-v2/getV2", R"({"status":500})");
        road.tap("Boosters*");
        road.see("div.action_failed");
        road.script("user-boosters-v2/freeBoosters", R"({"status":500})");
        enter(road);
        road.tap("Level booster x2, 500 spins");
        road.see("Level booster x2, active");

        auto &boosters = road.get<Boosters>();
        const auto chips = road.get<UserData>().walletChips();
        boosters.buy(BoosterTypes::xpBooster, u"2"_s); // beyond its cap
        boosters.buy(BoosterTypes::xpBooster, u"2"_s);
        road.settle();
        QCOMPARE(road.requests("user-boosters-v2/buyV2"), 1);
        QCOMPARE(road.get<UserData>().walletChips(), chips);
        QCOMPARE(road.get<RewardHelper>().toReward(SerializedReward{.type = u"PiggyBankSpinBooster"_s}).key,
                 BoosterTypes::piggyBankBooster);
    }

    void openingDuringAReload_waitsForIt_andTheLightMoves()
    {
        Road road({.switches = {"boosters.free=off", "boosters.stock"}});
        auto &boosters = road.get<Boosters>();
        start(boosters.reload());
        road.get<AppCommands>().run(u"open_booster_shop"_s, {});
        road.tap("boosterinventoryv2.lets_go");
        road.tap("Level booster x2, 44 spins");
        road.see("Level booster x5, 148 spins");
        road.tap("Fishing booster x2, 132 spins");
        road.see("Fishing booster x2, active");
        road.see("Piggy bank booster x2, active");
    }

    void spinDuringAReload_counts()
    {
        Road road({.switches = {"boosters.free=off", "boosters.stock", "network.answers=late"}});
        road.settle();
        auto &boosters = road.get<Boosters>();
        const auto spins = [&] { return boosters.inventory().activeBooster(BoosterTypes::xpBooster).spinCount; };
        const int before = spins();
        const int asked = road.requests("user-boosters-v2/getV2");
        start(boosters.reload());
        road.waitUntil("the question", [&] { return road.requests("user-boosters-v2/getV2") > asked; });
        road.inSandbox([](Backend::Server &server) { server.playRound(*server.players.latest(), "moon-owl", 1000); });
        road.settle();
        QCOMPARE(spins(), before - 1);
    }

    void spinBot_leavesThemAlone_unlessItMayUseThem()
    {
        Road road({.switches = {"boosters.free=off", "boosters.stock"}});
        road.settle();
        const auto spins
            = [&] { return road.get<Boosters>().inventory().activeBooster(BoosterTypes::xpBooster).spinCount; };
        for (const bool used : {false, true}) {
            const int before = spins();
            road.open("spinbot/scenes/spinbotmainscene");
            road.tap("spinbot.start");
            if (used)
                road.tap("spinbot.use_boosters");
            road.tap("spinbot.start");
            road.see("spinbot.stop");
            road.turn("spinbot.win");
            road.settle();
            QCOMPARE(spins() < before, used);
            road.turn("spinbot.end");
            road.waitForScene("spinbot/scenes/spinbotsummaryscene");
            road.back();
            road.back();
            road.waitForClosed("spinbot/scenes/spinbotmainscene");
        }
    }

    void sale_endsOnTheBackendsClock()
    {
        Road road({.switches = {"boosters.free=off"}});
        auto &boosters = road.get<Boosters>();
        road.turn("boosters.sale=on");
        start(boosters.reload());
        road.waitUntil("the sale", [&] { return boosters.hasSaleBooster(); });
        enter(road);
        road.see("boosterinventoryv2.sale_line");
        road.setPatience(std::chrono::seconds(10));
        road.get<ServerClock>().set(boosters.inventory().saleExpire + 1); // as after the device has slept
        road.seeNo("boosterinventoryv2.sale_line");
    }

    void replacedBooster_staysOff_whenOnlySpinsArePushed()
    {
        Road road({.switches = {"boosters.stock"}});
        auto &boosters = road.get<Boosters>();
        road.settle();
        road.inSandbox([](Backend::Server &server) { // a backend that answers, and pushes no category
            server.answerIf(
                "user-boosters-v2/activateV2", [](const Json &) { return true; },
                [](Backend::Player &, const Json &) {
                    return Json::parse(R"({"data": {"1": {"Boosters": [
                    {"Type": "xp-booster", "Multiplier": "2", "status": "active", "SpinCount": 44},
                    {"Type": "xp-booster", "Multiplier": "5", "status": "open", "SpinCount": 148}]}}})");
                });
        });
        const auto shown = [&] { return boosters.property("shown").value<BoosterInventory>(); };
        boosters.activate(BoosterTypes::xpBooster, u"2"_s);
        road.waitUntil("the answer", [&] { return shown().activeBooster(BoosterTypes::xpBooster).spinCount == 44; });
        road.inSandbox([](Backend::Server &server) {
            server.push(*server.players.latest(), "suite_user_user-boosters",
                        Json::parse(R"({"event": "booster-spin-decrease", "updates": [
                            {"Type": "xp-booster", "Multiplier": "2", "status": "active", "SpinCount": 43}]})"));
        });
        road.waitUntil("the spin", [&] { return shown().activeBooster(BoosterTypes::xpBooster).spinCount == 43; });
        QVERIFY(shown().booster(BoosterTypes::xpBooster, u"5"_s).isOpen());
    }

    void lastSpin_stillMultipliesExperience()
    {
        Road road({.switches = {"boosters.stock", "boosters.last"}});
        QList<qint64> gains;
        road.inSandbox([&](Backend::Server &server) {
            auto &player = *server.players.latest();
            for (int round = 0; round < 2; ++round) {
                const auto before = player.experience;
                server.playRound(player, "moon-owl", 1000);
                gains += player.experience - before;
            }
        });
        QCOMPARE(gains, (QList<qint64>{5000, 1000}));
        road.waitUntil("none is active", [&] { return road.get<Boosters>().inventory().activeBoosters().isEmpty(); });
    }
};

HOUSE_TEST(BoostersTest)
#include "tst_boosters.moc"
