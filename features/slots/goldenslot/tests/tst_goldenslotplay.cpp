#include "features/slots/goldenslot/goldenslot.h"
#include "tests/housetest.h"
#include "tests/support/road.h"

class GoldenSlotPlayTest : public QObject
{
    Q_OBJECT

private Q_SLOTS:
    void tileBesideAGame_tellsOfThatGame()
    {
        Road road;
        const auto &feature = road.get<GoldenSlot>();
        QString told;
        const QObject tile;
        connect(&feature, &GoldenSlot::updated, &tile, [&] { told = feature.playedGame(); });
        road.play(u"robo-riches"_s);
        road.waitUntil("it tells of the new game", [&] { return told == u"robo-riches"; });
    }
};

HOUSE_TEST(GoldenSlotPlayTest)
#include "tst_goldenslotplay.moc"
