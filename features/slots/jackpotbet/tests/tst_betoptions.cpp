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
        for (const auto &option : betOptions(bets, &jackpot, level)) {
            const auto text = option.bet + (option.lockedUntil ? u"!"_s : option.jackpot ? u"*"_s : u""_s);
            texts += option.standard ? u'[' + text + u']' : text;
        }
        QTEST(texts.join(u' '), "options");
    }
};

HOUSE_TEST(BetOptionsTest)
#include "tst_betoptions.moc"
