#include "features/slots/extrabets/extrabets.h"
#include "framework/games/clusters.h"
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

    void sizes_beginWithTheFirst_whenTheChosenOneIsUnknown()
    {
        QCOMPARE(betStep({100, 500, 1000}, 500), 1);
        QCOMPARE(betStep({100, 500, 1000}, 700), 0);
        QCOMPARE(betStep({}, 0), 0);
    }
};

HOUSE_TEST(ExtraBetsTest)
#include "tst_extrabets.moc"
