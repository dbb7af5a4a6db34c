#include "features/shop/paymentbox/paymentbox.h"
#include "framework/rewards/rewards.h"
#include "tests/housetest.h"
#include "tests/support/road.h"

using namespace Qt::StringLiterals;

class PaymentBoxTest : public QObject
{
    Q_OBJECT

private Q_SLOTS:
    void boxes_standInOrder_withoutTheUnknown()
    {
        const auto json = Json::parse(R"({"active":[{"order":4,"type":"paymentBox_2","status":"active"}],
            "open":[{"order":9,"type":"paymentBox_4","status":"open"},{"order":7,"type":"paymentBox_5","status":"open"},
                    {"order":8,"type":"paymentBox_x","status":"open"},{"order":1,"type":"nameless","status":"open"},
                    {"order":2,"type":"paymentBox_1","status":"melting"}]})");
        QStringList types;
        for (const auto &box : Records::read<PaymentBoxData>(json).sorted().boxes())
            types += box.type;
        QCOMPARE(types.join(u' '), u"paymentBox_2 paymentBox_5 paymentBox_x paymentBox_4"_s);
    }

    void infoLine_shortensOnlyChips()
    {
        const BoxData box{.info = Json::parse(R"([["2500000 Chips","x"],["Some Chips"],["20 Jokers"],[]])")};
        QCOMPARE(box.lines().mid(1), (QStringList{u"Some Chips"_s, u"20 Jokers"_s}));
        QVERIFY(!box.lines().first().contains(u"2500000"));
    }

    void rewardOfABox_namesItsType()
    {
        Road road;
        SerializedReward reward;
        reward.type = u"paymentBox"_s;
        reward.data = u"PaymentBox_3"_s;
        QCOMPARE(road.get<RewardHelper>().toReward(reward).image, u"rewards/paymentbox_3"_s);
    }

    void purchaseAnywhere_fillsTheBox()
    {
        Road road;
        road.turn("payment-box.full");
        road.waitUntil("the tiles say so", [&] { return road.get<PaymentBox>().hasNotification(); });
        QVERIFY(road.get<PaymentBox>().property("data").value<PaymentBoxData>().activeBox().isCollectable());
    }
};

HOUSE_TEST(PaymentBoxTest)
#include "tst_paymentbox.moc"
