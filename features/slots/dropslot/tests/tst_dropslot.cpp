#include "sandbox/server.h"
#include "tests/housetest.h"
#include "tests/support/road.h"

class DropSlotTest : public QObject
{
    Q_OBJECT

private Q_SLOTS:
    void bagThatFallsWhileTheLineIsDown_isThereWhenItStandsAgain()
    {
        Road road;
        road.inSandbox([](Backend::Server &server) {
            server.switches.turn("network.cut");
            server.switches.turn("drop-slot.drop", "one");
        });
        road.waitForScene("dropslot/scenes/dropslot");
    }
};

HOUSE_TEST(DropSlotTest)
#include "tst_dropslot.moc"
