#include "../dailyloginbonusv2.h"
#include "foundation/richtext.h"
#include "tests/housetest.h"
#include "tests/support/road.h"

using namespace Qt::StringLiterals;

class LoginCalendarTest : public QObject
{
    Q_OBJECT

private Q_SLOTS:
    void days_keepTheirOrder_andTheLastCollectableIsToday()
    {
        const auto calendar = Records::read<LoginCalendar>(Json::parse(R"({"teaser":2,"rewards":{
            "9":{"status":"Collected"},"10":{"status":"collectable"},"6":{"status":0,"reward":{"type":"Joker"}},
            "1":{"status":"locked"}}})"));
        QCOMPARE(calendar.today(), 2);
        QCOMPARE(calendar.days()[calendar.next()].index, 1);
        QCOMPARE(calendar.days()[2].reward.type, u"jackpotjoker"_s);
        QCOMPARE(calendar.scrollTime(), 1500);
        QCOMPARE(calendar.teaserName(), u"preview"_s);
    }

    void header_followsTheMultiplier()
    {
        const auto header = [](int day, bool possible, int logins) {
            const LoginCalendar calendar{day, possible, logins, day > 21 ? 2.0 : 1.0};
            return RichText::plain(calendar.headerText([](const QString &key, const QVariantMap &values) {
                return key.section(u'.', 1) + values[u"amount"_s].toString();
            }));
        };
        QCOMPARE(header(1, false, 21), u"phase_info2_singular 1"_s);
        QCOMPARE(header(2, true, 1), u"status_info1_singular 1 status_info2_plural 2."_s);
        QCOMPARE(header(1, true, 21), u"status_info1_plural 21 status_info2_singular 1."_s);
        QCOMPARE(header(22, true, 21), u"grown status_info2_plural 22."_s);
    }

    void answerWithoutData_isAskedForAgain()
    {
        Road road;
        road.script("login-bonus/get", R"({"answer":{"data":[]}})");
        road.restart();
        road.settle();
        auto &bonus = road.get<DailyLoginBonusV2>();
        bonus.openMainScene();
        road.waitForScene("dailyloginbonusv2/scenes/mainscene");
        road.see("Come back for the gift of day 1");
        QVERIFY(bonus.timeUntilNextCollect().count() > 0);
        QVERIFY(road.requests("login-bonus/get") > 1);
    }

    void newDay_bringsItsGiftToWhoPlaysOn()
    {
        Road road;
        road.settle();
        auto &bonus = road.get<DailyLoginBonusV2>();
        QVERIFY(bonus.isInitialized() && !bonus.hasCollectableReward());
        road.turn("time.day");
        road.waitUntil("the gift waits", [&] { return bonus.hasCollectableReward(); });
    }
};

HOUSE_TEST(LoginCalendarTest)
#include "tst_logincalendar.moc"
