#include "features/mailbox/useractions/useractions.h"
#include "tests/housetest.h"
#include "tests/support/road.h"

using namespace Qt::StringLiterals;

class UserActionsTest : public QObject
{
    Q_OBJECT

private Q_SLOTS:
    void config_isReadFromTheSubTypeAndTheSettings()
    {
        const auto read = [](const char *type, const char *subType, const Json &settings) {
            return UserActionConfig::of(
                {.eventType = QLatin1StringView(type), .subType = QLatin1StringView(subType), .settings = settings});
        };
        const auto asText = read("user-actions", "address-layer-mid-pay", R"({"intervalDays":"3"})");
        QCOMPARE(asText.action, UserAction::AddressLayerMidPay);
        QCOMPARE(asText.intervalDays, 3);
        QCOMPARE(asText.showLayerInSec, 0);
        QCOMPARE(asText.lotteryResult(), LotteryResult::None);
        QCOMPARE(read("user-actions", "XMAS23", {}).action, UserAction::None);
        QCOMPARE(read("derby", "xmas23", {}).action, UserAction::None);
    }

    void lottery_asksItsStatus_paysTheChosenGroup_andEnds()
    {
        Road road({.switches = {"user-actions.action=lottery-lost", "event.jackpot-week=off"}});
        auto &actions = road.get<UserActions>();
        QCOMPARE(UserActionConfig::of(actions.config()).lotteryResult(), LotteryResult::Lose);
        road.tap("remoteteaser.title");
        road.waitUntil("the prizes are known", [&] { return actions.actionResponse().selectableRewards.size() == 3; });
        const auto performing = actions.sendPerformRequest(UserAction::Xmas23, 2);
        road.waitUntil("the event has ended", [&] { return !actions.isActive(); });
        QVERIFY(actions.actionResponse().userParticipated);
        QCOMPARE(actions.actionResponse().rewards.size(), 4);
    }
};

HOUSE_TEST(UserActionsTest)
#include "tst_useractions.moc"
