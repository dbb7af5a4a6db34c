#include "app/player/userdata.h"
#include "features/minigames/scratchcards/threeluckysymbols.h"
#include "foundation/records.h"
#include "tests/housetest.h"
#include "tests/support/road.h"

using namespace Qt::StringLiterals;

class ScratchCardsTest : public QObject
{
    Q_OBJECT

private Q_SLOTS:
    void card_isReadAsItIsSent()
    {
        const auto card = Records::read<ScratchCardData>(Json::parse(R"({"status":"COLLECTABLE","type":"joker","key":[],
            "fields":[null,{"item":"symbol-joker","chips":"x","jokers":3},{"item":"watch","chips":500}],
            "revealed":[1,2],"firstPriceChips":50000})"));
        const auto tiles = card.tiles();
        QVERIFY(card.isOver());
        QCOMPARE(card.chips(), 50'500);
        QCOMPARE(card.jokers(), 3);
        QCOMPARE(tiles.size(), 9);
        QCOMPARE(tiles[0].amountText(), QString());
        QCOMPARE(tiles[1].amountText(), u"3"_s);
        QCOMPARE(tiles[2].picture(), u"prizetool/prizes/watch"_s);
        QVERIFY(card.bonusLines().isEmpty());
    }

    void type_choosesTheScreen()
    {
        QVERIFY(ThreeLuckySymbols::sceneOf(u"prize"_s).isEmpty());
        QVERIFY(ThreeLuckySymbols::sceneOf(u"deluxe-joker"_s).endsWith(u"deluxescenejoker"));
    }

    void reward_hasOneKey()
    {
        Road road;
        SerializedReward reward;
        for (QString key : {u"matchthreechips"_s, u"match_three_chips"_s, u"matchthreecard"_s, u"match_three"_s}) {
            road.get<ThreeLuckySymbols>().handleReward(key, reward);
            QCOMPARE(key, u"matchthree_blue"_s);
        }
    }

    void card_paysOnce_whatItsTilesShow()
    {
        Road road;
        const auto before = road.get<UserData>().walletChips();
        road.turn("scratchcards.give=triple");
        road.tap("threeluckysymbols.tuto_skip");
        for (const auto *tile : {"Tile 2, covered", "Tile 4, covered", "Tile 9, covered"})
            road.tap(tile);
        road.tap("threeluckysymbols.continue");
        const auto won = road.get<ThreeLuckySymbols>().data().chips();
        QVERIFY(won > 0);
        QTRY_COMPARE(road.get<UserData>().walletChips(), before + won);
        QCOMPARE(road.requests("match-three/collect"), 1);
    }

    void pausedFeature_fetchesOnce_whenItGoesOn()
    {
        Road road;
        auto &cards = road.get<ThreeLuckySymbols>();
        cards.setPaused(true);
        road.turn("scratchcards.give=chips");
        road.turn("scratchcards.give=chips");
        road.settle();
        QCOMPARE(road.requests("match-three/get"), 0);
        cards.setPaused(false);
        road.see("threeluckysymbols.tuto_skip");
        QCOMPARE(road.requests("match-three/get"), 1);
    }

    void lostAnswers_showTheTileAndTheWinAllTheSame()
    {
        Road road;
        road.script("match-three/reveal", R"({"status":500})"); // the tile is turned
        road.turn("scratchcards.give=chips");
        road.tap("threeluckysymbols.tuto_skip");
        road.tap("Tile 5, covered");
        road.see("Tile 5: ");
        road.script("match-three/collect", R"({"status":500})"); // it is paid
        road.tap("Tile 1, covered");
        road.tap("Tile 9, covered");
        road.see("threeluckysymbols.won");
        road.takeComplaints();
    }
};

HOUSE_TEST(ScratchCardsTest)
#include "tst_scratchcards.moc"
