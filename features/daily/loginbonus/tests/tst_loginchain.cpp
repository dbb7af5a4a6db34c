#include "../loginchain.h"
#include "tests/housetest.h"

using namespace Qt::StringLiterals;

class LoginChainTest : public QObject
{
    Q_OBJECT

private Q_SLOTS:
    void days_takeTheirStateFromTheirPlace()
    {
        const auto chain = Records::read<LoginChain>(Json::parse(R"({"currentDay":3,"dayMissed":true,
            "rewards":{"9":{"status":"collected"},"2":{"status":"Collectable"},"1":{"status":"collected"}},
            "subscriptionRewards":{"1":[{"type":"dlb-gems","amount":1}],"2":[{"type":"dlb-joker","amount":4}]}})"));
        QStringList states;
        for (const auto &day : chain.days())
            states += day.state;
        QCOMPARE(states.join(u' '), u"collected unlocked missed locked locked locked locked"_s);
        QVERIFY(!chain.hasCollectableReward());
        QVERIFY(chain.days()[0].extras.isEmpty());
        QCOMPARE(chain.days()[1].extras.value(0).type, u"joker"_s);
    }

    void longChain_showsTheWeekInWhichSomethingIsToBeDone()
    {
        const auto firstDay = [](const char *eighth) {
            QList<Json::Member> days;
            for (int day = 1; day <= 8; ++day)
                days.emplaceBack(QByteArray::number(day), Json::object({{"status", day < 8 ? "collected" : eighth}}));
            return Records::read<LoginChain>(Json::object({{"rewards", Json::object(days)}})).days().value(0).day;
        };
        QCOMPARE(firstDay("locked"), 1);
        QCOMPARE(firstDay("collectable"), 8);
        QCOMPARE(firstDay("collected"), 8);
    }
};

HOUSE_TEST(LoginChainTest)
#include "tst_loginchain.moc"
