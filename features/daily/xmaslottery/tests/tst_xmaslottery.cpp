#include "tests/housetest.h"
#include "tests/standinbrowser.h"
#include "tests/support/road.h"

using namespace Qt::StringLiterals;

class XmasLotteryTest : public QObject
{
    Q_OBJECT

private Q_SLOTS:
    void conditions_openInTheBrowser()
    {
        Road road({.switches = {"event.christmas-raffle=on"}});
        road.open("xmaslottery/scenes/mainscene");
        road.tap("div.help");
        StandInBrowser::takeOpened();
        road.tap("xmaslottery.conditions");
        const auto opened = StandInBrowser::takeOpened();
        QCOMPARE(opened.size(), 1);
        QCOMPARE(opened[0].path(), u"/terms-and-conditions/suitcase-raffle"_s);
    }
};

HOUSE_TEST(XmasLotteryTest)
#include "tst_xmaslottery.moc"
