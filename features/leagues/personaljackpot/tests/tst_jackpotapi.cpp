#include "features/leagues/personaljackpot/jackpotapi.h"
#include "tests/housetest.h"

using namespace Qt::StringLiterals;

class JackpotApiTest : public QObject
{
    Q_OBJECT

private Q_SLOTS:
    void rewards_getOneNameAndTheirMultiplier_data()
    {
        QTest::addColumn<QString>("key");
        QTest::addColumn<QStringList>("sent"); // multiplier, sub type, data
        QTest::addColumn<QString>("expected");
        QTest::newRow("jackpot") << u"personaljackpot"_s << QStringList{u""_s, u"3"_s, u""_s} << u"personal-jackpot "_s;
        QTest::newRow("sub type") << u"personaljackpotbooster"_s << QStringList{u""_s, u"3"_s, u"5"_s}
                                  << u"personal-jackpot-booster 3"_s;
        QTest::newRow("data") << u"personal-jackpotbooster"_s << QStringList{u""_s, u""_s, u"5"_s}
                              << u"personal-jackpot-booster 5"_s;
        QTest::newRow("its own") << u"personaljackpotspinbooster"_s << QStringList{u"2"_s, u"3"_s, u""_s}
                                 << u"personal-jackpot-booster 2"_s;
        QTest::newRow("in the key") << u"pjpbooster10"_s << QStringList{u""_s, u"3"_s, u""_s}
                                    << u"personal-jackpot-booster_x10 "_s;
        QTest::newRow("another's") << u"chips"_s << QStringList{u""_s, u"3"_s, u""_s} << u"chips "_s;
    }
    void rewards_getOneNameAndTheirMultiplier()
    {
        QFETCH(QString, key);
        QFETCH(QStringList, sent);
        SerializedReward reward;
        reward.multiplier = sent[0];
        reward.subType = sent[1];
        reward.data = sent[2];
        PersonalJackpots::normaliseReward(key, reward);
        QTEST(u"%1 %2"_s.arg(key, reward.multiplier), "expected");
    }

    /// A lost draw has no prize at all, a won one may have 0; and 0 is a number.
    void draw_tellsNothingFromZero()
    {
        const auto read = [](const char *json) { return Records::read<LuckyDrawState>(Json::parse(json)); };
        QVERIFY(!read(R"({"status":2})").hasWon());
        QVERIFY(read(R"({"status":"collectable","drawCurrentPrizeChips":0})").hasWon());
        QCOMPARE(read(R"({"drawCurrentNumber":0})").drawCurrentNumber, std::optional<int>(0));
        QCOMPARE(read(R"({"drawPrizes":[{},{"current":true},{"possible":true}]})").possibleWinField(), 2);
        QVERIFY(!LuckyState().isComplete());
    }

    void prize_isReadAlsoWhereItsTextIsMissing()
    {
        const auto prize
            = [](const char *json) { return Records::read<LuckyDrawState>(Json::parse(json)).prizeText(); };
        QCOMPARE(prize(R"({"drawCurrentPrizeChips":500,"drawCurrentPrizeChipsText":"5 hundred"})"), u"5 hundred"_s);
        QCOMPARE(prize(R"({"drawCurrentPrizeChips":500,"drawCurrentPrizeChipsText":null})"), u"500"_s);
        QCOMPARE(prize(R"({"solatium":{"amountChips":70}})"), u"70"_s);
    }
};

HOUSE_TEST(JackpotApiTest)
#include "tst_jackpotapi.moc"
