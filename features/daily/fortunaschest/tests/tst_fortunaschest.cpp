#include "../fortunaschest.h"
#include "app/player/userdata.h"
#include "framework/links/deeplinks.h"
#include "sandbox/server.h"
#include "tests/housetest.h"
#include "tests/support/road.h"

using namespace Qt::StringLiterals;

class FortunasChestTest : public QObject
{
    Q_OBJECT

    static constexpr auto mainScene = "fortunachest/scenes/fortunaschestmain";

    static ChestTaskNeeds needs(bool journeys = false)
    {
        return {.gameTitle = [](const QString &slug) { return slug == u"moon-owl" ? u"Moon Owl"_s : QString(); },
                .hasText = [](const QString &key) { return !key.contains(u"unheard"_s); },
                .hasImage = [](const QString &address) { return address.endsWith(u"golden-bell"_s); },
                .hasJourneys = journeys};
    }

private Q_SLOTS:
    void task_isToldByItsKindAndAmount_data()
    {
        QTest::addColumn<QByteArray>("task");
        QTest::addColumn<QString>("textKey");
        QTest::addColumn<QString>("amount"); // "name=value" among the replacements
        const auto row = [](const char *type, const char *options, const char *key, const char *amount) {
            QTest::addRow("%s %s", type, options)
                << Json::object({{"type", type}, {"options", Json::parse(options)}}).toJson()
                << QString::fromLatin1(key) << QString::fromLatin1(amount);
        };
        row("make-spins", R"({"amount":12,"gameSlug":"moon-owl","minBet":null})", "makespins1", "spinAmount=12");
        row("make-spins", R"({"amount":20,"gameSlug":"moon-owl","minBet":500})", "makespins2", "minbetAmount=500");
        row("win-chips", R"({"amount":5000,"gameSlug":"moon-owl"})", "winchips2", "slotname=Moon Owl");
        row("win-chips", R"({"amount":500,"gameSlug":"moon-owl","singleWin":true})", "winchips1", "chipAmount=500");
        row("watch-video", "null", "watchvideo", "watchAmount=1");
        row("watch-videos", R"({"amount":1})", "watchvideo", "watchAmount=1");
        row("watch-videos", R"({"amount":1200})", "watchvideos", "watchAmount=1200");
        row("collect-stars", R"({"amount":1})", "collectstars1", "starAmount=1");
        row("collect-stars", R"({"amount":0})", "collectstars2", "starAmount=0");
        row("level-up", "null", "levelup", "amount=0");
        row("play-bonus-game", R"({"amount":3,"gameSlug":"moon-owl"})", "play-bonus-game", "amount=3");
        row("unheard-of", R"({"amount":3})", "any", "amount=3");
        row("collect-symbols", R"({"amount":9,"gameSlug":"moon-owl","symbolName":"Golden Bell"})", "collectsymbols",
            "symbolType=");
        row("collect-symbols", R"({"amount":9,"gameSlug":"moon-owl","symbolName":"Old Boot"})", "collectsymbols",
            "symbolType=Old Boot");
        row("win-chips", R"({"amount":500,"gameSlug":"lost-game"})", "winchips2", "slotname=lost-game");
    }

    void task_isToldByItsKindAndAmount()
    {
        QFETCH(QByteArray, task);
        QFETCH(QString, textKey);
        QFETCH(QString, amount);
        const auto read = ChestTask::from(Json::parse(task), needs());
        QVERIFY(read);
        QCOMPARE(read->textKey, u"fortuna.task_"_s + textKey);
        QCOMPARE(read->replacements[amount.section(u'=', 0, 0)].toString(), amount.section(u'=', 1));
        QVERIFY(read->gameSlug.isEmpty() || read->gameSlug == u"moon-owl"); // no other can be played
    }

    void chest_skipsWhatSaysNothing_andShowsThreeTasks()
    {
        const auto chest = FortunaChest::from(Json::parse(R"({"progress":99.9,"isUpgraded":9,"tasks":[
            {"type":"tea-party","options":null},{"type":"win-chips"},{"type":"level-up","state":1},
            {"type":"change-picture","progress":50},{"type":"verify-email"},{"type":"watch-video"}]})"),
                                              needs());
        QCOMPARE(chest.tasks.size(), 3);
        QCOMPARE(chest.progressInPercent, 99);
        QCOMPARE(chest.completedTasksOrdered(), QList<bool>({true, false, false}));
        QCOMPARE(chest.isUpgraded, FortunaChest::GoldChest);
        QVERIFY(!FortunaChest().isCompleted());
        QCOMPARE(FortunaChest::from(Json::parse(R"({"progress":1e300})"), needs()).progressInPercent, 100);
    }

    void taskThatNobodyCanTellOf_fillsTheChestToo()
    {
        for (const bool isDone : {false, true}) {
            const auto hidden = Json::object({{"type", "tea-party"}, {"state", int(isDone)}});
            const auto known = Json::parse(R"({"type":"level-up","state":1})");
            const auto chest
                = FortunaChest::from(Json::object({{"tasks", Json::array({hidden, known, known})}}), needs());
            QCOMPARE(chest.isCompleted(), isDone);
            QCOMPARE(chest.completedTasksOrdered(), QList<bool>({true, true, isDone}));
        }
    }

    void controls_followTheTasksAndTheLock()
    {
        const auto now = QDateTime::fromSecsSinceEpoch(1000);
        FortunaChest chest;
        QCOMPARE(ChestControls::of(chest, now), ChestControls());
        chest.tasks = {{.id = 1}};
        chest.lockedUntil = now;
        QCOMPARE(ChestControls::of(chest, now), ChestControls{.hint = true});
        chest.tasks[0].finished = true;
        QCOMPARE(ChestControls::of(chest, now), ChestControls{.free = true});
        QCOMPARE(ChestControls::of(chest, now.addSecs(-1)), (ChestControls{.timer = true, .joker = true}));
    }

    void link_opensTheChest()
    {
        Road road;
        road.get<DeepLinkManager>().open(u"casino://open?app_cmd=open_fortunachest"_s);
        road.waitForScene(mainScene);
    }

    void refusedClaim_saysSo_andCanBeTriedAgain()
    {
        Road road({.switches = {"fortuna.finish-all"}});
        road.inSandbox([](Backend::Server &server) {
            server.answerIf(
                "treasurehunt/claimChest", [tries = 0](const Json &) mutable { return ++tries == 1; },
                [](Backend::Player &, const Json &) -> Json { throw Backend::Refusal{40, "Not yet"}; });
        });
        road.open(mainScene);
        road.tap("div.got_it");
        road.tap("fortuna.open_chest");
        road.see("div.action_failed");
        const auto chips = road.get<UserData>().walletChips();
        road.tap("fortuna.open_chest");
        road.tap("fortuna.collect");
        QCOMPARE(road.requests("treasurehunt/claimChest"), 2);
        road.waitUntil("the chips are there", [&] { return road.get<UserData>().walletChips() > chips; });
    }

    void paidSwap_needsTheWholePrice()
    {
        Road road({.switches = {"fortuna.second", "account.jokers=1"}});
        auto &chest = road.get<FortunasChest>();
        road.waitUntil("the price is known", [&] { return chest.property("jokerPriceReRoll").toInt() == 2; });
        chest.swapTask(1, true);
        road.settle();
        QCOMPARE(road.requests("treasurehunt/rerollTask"), 0);
    }

    void goldenChest_isCelebratedOnlyWhenItWasBoughtNow()
    {
        Road road({.switches = {"fortuna.finish-one"}});
        auto &chest = road.get<FortunasChest>();
        const auto push = [&](int rank) {
            const auto tasks = Json::array({Json::object({{"type", "level-up"}})});
            const auto user = Json::object({{"chest", Json::object({{"isUpgraded", rank}, {"tasks", tasks}})}});
            const auto hunt = Json::object({{"treasureHunt", Json::object({{"user", user}})}});
            road.script("treasurehunt/tasks", QString::fromUtf8(Json::object({{"answer", hunt}}).toJson()));
            chest.askForTasks();
            road.waitUntil("the chest has come",
                           [&] { return chest.property("chest").value<FortunaChest>().isUpgraded == rank; });
        };
        push(1);
        QVERIFY(!chest.isUpgrade());
        push(2);
        QVERIFY(chest.isUpgrade());
        QVERIFY(!chest.isUpgrade());
    }
};

HOUSE_TEST(FortunasChestTest)
#include "tst_fortunaschest.moc"
