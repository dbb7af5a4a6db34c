#include "features/shop/offerchain/chaingrid.h"
#include "features/shop/offerchain/offerchain.h"
#include "tests/housetest.h"
#include "tests/support/road.h"

using namespace Qt::StringLiterals;

class OfferChainTest : public QObject
{
    Q_OBJECT

private Q_SLOTS:
    void cells_followTheWay_data()
    {
        QTest::addColumn<ChainGrid>("grid");
        QTest::addColumn<QString>("way");
        QTest::newRow("row by row") << ChainGrid{.columns = 3, .rows = 2}
                                    << u"-100,100 0,100 100,100 -100,0 0,0 100,0"_s;
        QTest::newRow("even columns stand beside the middle") << ChainGrid{.columns = 2, .rows = 1} << u"-50,0 50,0"_s;
        QTest::newRow("snaking") << ChainGrid{.columns = 2,
                                              .rows = 3,
                                              .startAxis = ChainGrid::Vertical,
                                              .snaking = true}
                                 << u"-50,100 -50,0 -50,-100 50,-100 50,0 50,100"_s;
        QTest::newRow("from the lower right")
            << ChainGrid{.columns = 2, .rows = 2, .startCorner = ChainGrid::LowerRight, .snaking = true}
            << u"50,0 -50,0 50,100 -50,100"_s;
    }
    void cells_followTheWay()
    {
        QFETCH(ChainGrid, grid);
        QStringList way;
        for (const auto &cell : grid.cells())
            way += u"%1,%2"_s.arg(cell.x()).arg(cell.y());
        QTEST(way.join(u' '), "way");
    }

    void paidStep_showsItsGoodsBeforeWhatComesWithThem()
    {
        const auto tile = Records::read<OfferChainTile>(Json::parse(R"({"rewards":[{"type":"goldenslot","amount":"1"},
            {"type":"progressbar","amount":"25"},{"type":"Offer","pricePoints":{"priceMobile":299,"type":"chips",
            "amount":6000,"extras":[{"type":"jackpotJoker","amount":5},{"type":"xp-booster","amount":1}]}}]})"));
        QStringList goods;
        for (const auto &good : tile.goods())
            goods += good.type;
        QCOMPARE(goods.join(u' '), u"chips jackpotJoker xp-booster goldenslot"_s);
        QCOMPARE(tile.points(), 25);
        QCOMPARE(tile.tier(), 299);
    }

    void chainsThatEndedOrAreNotListed_go()
    {
        const auto now = QDateTime::fromSecsSinceEpoch(1'700'000'000);
        OfferChainState state;
        state.updateAll({{.chainId = 1, .status = u"active"_s}, {.chainId = 2, .status = u"active"_s}}, now);
        state.updateAll({{.chainId = 3, .status = u"cooldown"_s}, {.chainId = 2, .end = now.addSecs(-1)}}, now);
        QCOMPARE(state.chains.size(), 1);
        QVERIFY(state.playable().isEmpty());
        QVERIFY(state.has(3));
        QVERIFY(!state.has(-1)); // what a message without a chain names
        QCOMPARE((OfferChainData{.theme = u"../secret"_s}.folder()), QString());
    }

    void restingChain_tellsForHowLong()
    {
        Road road;
        road.turn("offer-chain.rest");
        road.waitUntil("it rests", [&] {
            return road.get<OfferChain>().property("state").value<OfferChainState>().playable().isEmpty();
        });
        QVERIFY(!road.get<OfferChain>().hasNotification());
        road.get<OfferChain>().openFromBar();
        road.waitForScene("offerchain/scenes/chainselectionscene");
    }
};

HOUSE_TEST(OfferChainTest)
#include "tst_offerchain.moc"
