#include "framework/games/clusters.h"
#include "tests/housetest.h"
#include "tests/support/road.h"

using namespace Qt::StringLiterals;

class LiveRtpTest : public QObject
{
    Q_OBJECT

private Q_SLOTS:
    void sign_followsTheBroadcast_whileTheEventRuns()
    {
        Road road({.switches = {"event.live-rtp=on", "account.setLevel=100"}});
        road.play(road.get<Clusters>().games(u"live-rtp"_s).value(0));
        road.see("Live return");
        road.turn("live-rtp.value=104");
        road.see("104%");
        road.picture("sign");
        road.turn("live-rtp.value=0");
        road.seeNo("Live return");
        road.turn("live-rtp.value=99");
        road.see("99%");
        road.turn("event.live-rtp=off");
        road.seeNo("Live return");
    }
};

HOUSE_TEST(LiveRtpTest)
#include "tst_livertp.moc"
