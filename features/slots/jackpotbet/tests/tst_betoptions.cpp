#include "features/slots/jackpotbet/betoptions.h"
#include "tests/housetest.h"

using namespace Qt::StringLiterals;

class BetOptionsTest : public QObject
{
    Q_OBJECT

private Q_SLOTS:
    /// "500*" can win the jackpot, "500!" could at a higher level; the usual bet stands in brackets.
    void options_tellWhichBetsWinTheJackpot_data()
    {
        QTest::addColumn<QList<qint64>>("bets");
        QTest::addColumn<bool>("active");
        QTest::addColumn<int>("level");
        QTest::addColumn<QString>("options");
        const QList<qint64> bets{100, 500, 900};
        QTest::newRow("at the level") << bets << true << 20 << u"100 [500*] 900*"_s;
        QTest::newRow("below it") << bets << true << 19 << u"100 [500!] 900!"_s;
        QTest::newRow("resting jackpot") << bets << false << 19 << u"100 [500] 900"_s;
        QTest::newRow("one bet") << QList<qint64>{100} << true << 20 << u"100"_s;
        QTest::newRow("none") << QList<qint64>() << true << 20 << u""_s;
        QTest::newRow("too many") << QList<qint64>{1, 2, 3, 4, 5, 6, 7} << true << 20 << u"1 [2] 3 4 5 6"_s;
    }
    void options_tellWhichBetsWinTheJackpot()
    {
        QFETCH(QList<qint64>, bets);
        QFETCH(bool, active);
        QFETCH(int, level);
        const Jackpot jackpot{.active = active, .minBetAmount = 500, .minUserLevel = 20};
        QStringList texts;
        for (const auto &option : betOptions(bets, {jackpot}, level)) {
            const auto text = option.bet + (option.lockedUntil ? u"!"_s : option.jackpot ? u"*"_s : u""_s);
            texts += option.standard ? u'[' + text + u']' : text;
        }
        QTEST(texts.join(u' '), "options");
    }

    void ofSeveralJackpots_theLeastActiveOneCounts()
    {
        const QList<Jackpot> jackpots{{.active = true, .minBetAmount = 5000, .minUserLevel = 20},
                                      {.active = true, .minBetAmount = 500},
                                      {.active = false, .minBetAmount = 100}};
        QStringList winning;
        for (const auto &option : betOptions({100, 500, 5000}, jackpots, 19)) {
            QCOMPARE(option.jackpotFrom, 500);
            QCOMPARE(option.lockedUntil, 0);
            if (option.jackpot)
                winning += option.bet;
        }
        QCOMPARE(winning, (QStringList{u"500"_s, u"5000"_s}));
    }

    void ownBet_isChosenAgain_data()
    {
        QTest::addColumn<int>("last");
        QTest::addColumn<int>("chips");
        QTest::addColumn<int>("chosen");
        QTest::newRow("none yet") << 0 << 9000 << 500;
        QTest::newRow("his own") << 2000 << 9000 << 2000;
        QTest::newRow("no longer offered") << 1000 << 9000 << 500;
        QTest::newRow("higher than he has") << 2000 << 1999 << 500;
        QTest::newRow("below the level of its jackpot") << 5000 << 9000 << 2000;
        QTest::newRow("lower than all") << 100 << 9000 << 500;
        QTest::newRow("no chips for any") << 2000 << 10 << 200;
    }
    void ownBet_isChosenAgain()
    {
        QFETCH(int, last);
        QFETCH(int, chips);
        const Jackpot jackpot{.active = true, .minBetAmount = 5000, .minUserLevel = 20};
        const auto options = betOptions({200, 500, 2000, 5000}, {jackpot}, 19);
        QTEST(options[firstOption(options, last, chips)].bet.toInt(), "chosen");
    }

    void whoPlayedForTheJackpot_isOfferedABetThatCanWinIt()
    {
        const Jackpot jackpot{.active = true, .minBetAmount = 500};
        const auto options = betOptions({200, 1000, 10'000}, {jackpot}, 19);
        const auto chosen = [&](qint64 last, qint64 chips) { return options[firstOption(options, last, chips)].bet; };
        QCOMPARE(chosen(500, 9000), u"1000"_s);
        QCOMPARE(chosen(400, 9000), u"200"_s);
        QCOMPARE(chosen(500, 999), u"200"_s);
    }

    void lockedBets_areNeverChosen()
    {
        const Jackpot jackpot{.active = true, .minUserLevel = 20};
        QCOMPARE(firstOption(betOptions({200, 1000}, {jackpot}, 19), 200, 9000), -1);
    }
};

HOUSE_TEST(BetOptionsTest)
#include "tst_betoptions.moc"
