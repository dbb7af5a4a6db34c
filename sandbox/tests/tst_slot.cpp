#include "sandbox/slot/reels.h"
#include "sandboxtest.h"

using namespace Backend;

class SlotTest : public QObject
{
    Q_OBJECT
private Q_SLOTS:
    void reels_giveBack96Percent()
    {
        QVERIFY(std::abs(Reels::returnToPlayer() - .96) < .0005);

        QRandomGenerator chance(20);
        constexpr int rounds = 1'000'000;
        qint64 factors = 0;
        int won = 0;
        for (int i = 0; i < rounds; ++i) {
            const auto result = Reels::spin(chance);
            factors += result.factor;
            won += result.factor > 0;
        }
        const auto share = double(factors) / Reels::lineCount / rounds;
        QVERIFY2(std::abs(share - .96) < .015, qPrintable(QString::number(share)));
        QVERIFY2(won > rounds / 4 && won < rounds / 2, "a round in three wins something");
    }

    void line_paysForEqualSymbolsFromTheLeft_data()
    {
        QTest::addColumn<QList<int>>("symbols");
        QTest::addColumn<int>("count");
        QTest::addColumn<int>("symbol");
        QTest::newRow("three") << QList{4, 4, 4, 1, 4} << 3 << 4;
        QTest::newRow("two are too few") << QList{4, 4, 1, 4, 4} << 0 << 0;
        QTest::newRow("the first symbol stands in") << QList{0, 5, 0, 5, 2} << 4 << 5;
        QTest::newRow("its own win is worth more") << QList{0, 0, 0, 0, 8} << 4 << 0;
        QTest::newRow("the longer win is worth more") << QList{0, 0, 0, 1, 1} << 5 << 1;
        QTest::newRow("all of the best") << QList{0, 0, 0, 0, 0} << 5 << 0;
    }
    void line_paysForEqualSymbolsFromTheLeft()
    {
        QFETCH(QList<int>, symbols);
        std::array<int, Reels::reelCount> line;
        std::ranges::copy(symbols, line.begin());
        const auto win = Reels::lineWin(line);
        QTEST(win.count, "count");
        QTEST(win.symbol, "symbol");
    }

    void rounds_addUp_andAreBookedOnce()
    {
        Visitor visitor;
        auto chips = visitor.signIn()["user"]["wallet"]["chips"].toInteger();
        const auto session = visitor.post(u"play"_s, {{"gameId", "101"}})["gameSession"];
        const auto token = session["token"];
        for (int round = 1; round <= 50; ++round) {
            const auto answer = visitor.post(u"slot/spin"_s, {{"token", token}, {"bet", 100}, {"round", round}});
            chips += answer["win"].toInteger() - 100;
            QCOMPARE(answer["chips"].toInteger(), chips);
            if (round % 10 == 0) // the answer was lost, and the page asks again
                QCOMPARE(visitor.post(u"slot/spin"_s, {{"token", token}, {"bet", 100}, {"round", round}}), answer);
        }
        QCOMPARE(visitor.post(u"heartbeat"_s)["user"]["wallet"]["chips"].toInteger(), chips);
    }

    void freeSpins_ofTwoBets_areCountedOneAfterTheOther()
    {
        Visitor visitor;
        visitor.signIn();
        visitor.sandbox.run([&](Server &server) {
            for (const auto &[amount, bet] : {std::pair(2, 45'000), {5, 1'000}})
                server.grant(
                    *server.players.latest(),
                    {Reward{"freespins", amount}.with("data", u"targetValue=dino-derby|betAmount=%1"_s.arg(bet))});
        });
        const auto token = visitor.post(u"play"_s, {{"gameId", "101"}})["gameSession"]["token"];
        QStringList left;
        for (int round = 1; round <= 3; ++round) {
            const auto free = visitor.post(u"slot/spin"_s, {{"token", token}, {"bet", 100}})["free"];
            left += u"%1 x %2"_s.arg(free["left"].toInteger()).arg(free["bet"].toInteger());
        }
        QCOMPARE(left, QStringList({u"1 x 45000"_s, u"5 x 1000"_s, u"4 x 1000"_s}));
    }

    void round_thatCostsTooMuch_isRefused()
    {
        Visitor visitor;
        visitor.signIn();
        const auto token = visitor.post(u"play"_s, {{"gameId", "101"}})["gameSession"]["token"];
        for (const qint64 bet : {2'000'000, 0, -100, 777})
            QVERIFY(!visitor.post(u"slot/spin"_s, {{"token", token}, {"bet", bet}})["R"].toBool());
        QCOMPARE(visitor.post(u"heartbeat"_s)["user"]["wallet"]["chips"].toInteger(), 1'000'000);
    }
};

HOUSE_TEST(SlotTest)
#include "tst_slot.moc"
