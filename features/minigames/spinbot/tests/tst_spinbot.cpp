#include "features/minigames/spinbot/spinbot.h"
#include "foundation/preferences.h"
#include "tests/housetest.h"
#include "tests/support/road.h"

#include <QSignalSpy>

using namespace Qt::StringLiterals;

class SpinBotTest : public QObject
{
    Q_OBJECT

private Q_SLOTS:
    void walletLevels_areSharesOfTheBalance()
    {
        const auto levels = SpinBotRules::walletStopLevels(1'000'000);
        QCOMPARE(levels.size(), 19);
        QCOMPARE(levels[0], 50'000);
        QCOMPARE(levels[9], 500'000);
        QCOMPARE(levels[18], 950'000);
        const QList<qint64> halvesToTheEven{0, 1, 2, 2, 2, 3, 4, 4, 4, 5};
        QCOMPARE(SpinBotRules::walletStopLevels(10).first(10), halvesToTheEven);
    }

    void choice_staysWithinItsValues()
    {
        SpinBotChoice choice;
        QVERIFY(!choice.value());
        choice.init({10, 20, 30}, -1); // the default isn't among them
        choice.lower();
        QCOMPARE(choice.value(), 10);
        for (int i = 0; i < 5; ++i)
            choice.raise();
        QCOMPARE(choice.value(), 30);
        choice.setOn(false);
        choice.lower();
        QVERIFY(!choice.value());
        choice.setOn(true);
        QCOMPARE(choice.value(), 30);
    }

    void lostAnswers_stillStartAndStopTheRun()
    {
        Road road;
        const QSignalSpy failed(road.get<SpinBot>().property("switching").value<Action *>(), &Action::failed);
        road.open("spinbot/scenes/spinbotmainscene");
        road.tap("spinbot.start");
        road.script("idleslot/start", R"({"status": 500})");
        road.tap("spinbot.start");
        road.waitForClosed("spinbot/scenes/spinbotsettingsscene");
        road.script("idleslot/stop", R"({"status": 500})");
        road.tap("Stop*");
        road.waitForScene("spinbot/scenes/spinbotsummaryscene");
        QVERIFY(failed.isEmpty());
        road.takeComplaints();
    }

    void summaryFromAnEarlierVersion_waitsForWhoeverPlaysFirst()
    {
        Road road;
        Preferences::set(u"SpinBotShowSummary"_s, true);
        road.restart();
        road.open("spinbot/scenes/spinbotmainscene");
        road.waitForScene("spinbot/scenes/spinbotsummaryscene");
        QVERIFY(!Preferences::hasKey(u"SpinBotShowSummary"_s));
    }

    void win_isCountedFromWhatIsKnown()
    {
        Road road;
        road.open("spinbot/scenes/spinbotmainscene");
        road.tap("spinbot.start");
        road.tap("spinbot.start");
        road.see("spinbot.stop");
        road.turn("spinbot.end"); // the sandbox's own rounds would come in between
        road.waitForScene("spinbot/scenes/spinbotsummaryscene");
        road.tap("div.ok");
        road.waitForClosed("spinbot/scenes/spinbotsummaryscene");
        const auto push = [&](int spins, int won) {
            road.push(QStringLiteral(R"({"s":"","target":"user","type":"idle-slot","payload":{"event":"stats","data":)"
                                     R"({"status":"active","spins":%1,"won":%2,"spinsRemaining":20}}})")
                          .arg(spins)
                          .arg(won));
        };
        push(10, 7000);
        road.settle();
        road.back();
        road.waitForClosed("spinbot/scenes/spinbotmainscene");
        const QSignalSpy won(&road.get<SpinBot>(), &SpinBot::won);
        road.open("spinbot/scenes/spinbotmainscene");
        push(11, 7000);
        push(12, 12'000);
        road.waitUntil("the win", [&] { return !won.isEmpty(); });
        QCOMPARE(won.first().first().toString(), QStringLiteral("5000"));
    }

    void news_withoutSpinsLeft_keepThem()
    {
        SpinBotStatus status;
        status.spinsRemaining = 70;
        const auto next = status.after({.won = 5000, .spins = 30, .status = QStringLiteral("active")});
        QCOMPARE(next.spinsRemaining, 70);
        QCOMPARE(next.share(), 0.3);
        QCOMPARE(next.after({.spinsRemaining = 0}).spinsRemaining, 0);
    }
};

HOUSE_TEST(SpinBotTest)
#include "tst_spinbot.moc"
