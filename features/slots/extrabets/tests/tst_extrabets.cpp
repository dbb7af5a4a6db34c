#include "features/slots/extrabets/extrabets.h"
#include "framework/games/clusters.h"
#include "sandbox/server.h"
#include "tests/housetest.h"
#include "tests/support/road.h"

using namespace Qt::StringLiterals;

class ExtraBetsTest : public QObject
{
    Q_OBJECT

private Q_SLOTS:
    void quickTaps_endAsTheBackendHasIt()
    {
        Road road({.switches = {"account.setLevel=100"}});
        auto &bets = road.get<ExtraBets>();
        road.waitUntil("the games are known", [&] { return !road.get<Clusters>().games(u"extra-bet"_s).isEmpty(); });
        road.play(road.get<Clusters>().games(u"extra-bet"_s).first());
        road.waitUntil("the settings are there", [&] { return !bets.betSizeText().isEmpty(); });
        QCOMPARE(bets.betSize(), 100); // none was chosen yet

        for (int i = 0; i < 5; ++i)
            bets.increaseBetSize();
        bets.decreaseBetSize();
        bets.setBetActive(true);
        bets.setBetActive(false);
        bets.setBetActive(true);
        road.settle();
        QCOMPARE(bets.betSize(), 1000);
        QVERIFY(bets.isBetActive());

        road.script("extra-bets/event/settings/set", R"({"answer":{"status":400}})");
        bets.decreaseBetSize();
        QCOMPARE(bets.betSize(), 500);
        road.settle();
        QCOMPARE(bets.betSize(), 1000);
    }

    void panel_playsTheSideBet_andItsWinsAreListed()
    {
        Road road({.switches = {"account.setLevel=100"}});
        road.waitUntil("the games are known", [&] { return !road.get<Clusters>().games(u"extra-bet"_s).isEmpty(); });
        const auto game = road.get<Clusters>().games(u"extra-bet"_s).first();
        road.play(game);
        road.tap("extrabets.title");
        road.tap("extrabets.switch");
        road.tap("extrabets.more");
        road.see("500");
        road.settle();
        road.turn(u"play.game="_s + game);
        road.turn("extra-bets.next=loses");
        road.turn("play.rounds=1");
        road.see("extrabets.missed");
        road.picture("missed");
        road.turn("extra-bets.next=wins");
        road.turn("play.rounds=1");
        road.seeNo("extrabets.missed");
        road.settle();
        road.picture("won");
        road.tap("extrabets.history");
        road.waitForScene("extrabets/scenes/historylayer");
        road.see("500");
        road.picture("history");
        road.back();
        road.turn("account.poor");
        road.see("extrabets.no_chips");
        road.back();
        road.see("+500"); // it goes on without its panel
        road.play(u"moon-owl"_s);
        road.settle();
        road.seeNo("extrabets.title");
    }

    void newDates_leaveThePanelOpen()
    {
        Road road({.switches = {"account.setLevel=100"}});
        road.waitUntil("the games are known", [&] { return !road.get<Clusters>().games(u"extra-bet"_s).isEmpty(); });
        road.play(road.get<Clusters>().games(u"extra-bet"_s).first());
        road.tap("extrabets.title");
        road.see("extrabets.history");
        const auto &event = road.get<ExtraBets>();
        const auto end = event.endTime();
        road.inSandbox([](Backend::Server &server) { server.events.endIn("extra-bets", std::chrono::hours(1)); });
        road.turn("account.chips");
        road.waitUntil("the event runs with its new dates", [&] { return event.isActive() && event.endTime() != end; });
        road.settle();
        road.see("extrabets.history");
    }

    void sizes_beginWithTheFirst_whenTheChosenOneIsUnknown()
    {
        QCOMPARE(betStep({100, 500, 1000}, 500), 1);
        QCOMPARE(betStep({100, 500, 1000}, 700), 0);
        QCOMPARE(betStep({}, 0), 0);
    }
};

HOUSE_TEST(ExtraBetsTest)
#include "tst_extrabets.moc"
