#include "foundation/richtext.h"
#include "framework/rewards/rewards.h"
#include "tests/housetest.h"

using namespace Qt::StringLiterals;

class RewardsTest : public QObject
{
    Q_OBJECT

    const RewardNeeds m_needs{
        .text =
            [](const QString &key, const QVariantMap &values) {
                const auto amount = key == u"rewards.booster_spins" ? u' ' + values.first().toString() : QString();
                return u"<%1%2>"_s.arg(key, amount);
            },
        .hasText = [](const QString &key) { return key != u"rewards.news" && key != u"rewards.xp-booster_x3"; },
        .hasImage
        = [](const QString &address) { return address != u"rewards/gems_x1.5" && address != u"rewards/news"; },
        .chips = [](qint64 amount, bool shortForm) { return QString::number(amount) + (shortForm ? u"s"_s : u""_s); },
        .handle =
            [](QString &key, SerializedReward &) {
                if (key == u"oldkey")
                    key = u"newkey"_s;
            },
        .look =
            [](const SerializedReward &reward) {
                return reward.type == u"pack"
                    ? RewardLook{.amount = u"3 days"_s, .nameKey = u"pack.gold"_s, .image = u"pack/gold"_s}
                    : RewardLook();
            }};

private Q_SLOTS:
    void rewards_data()
    {
        QTest::addColumn<QByteArray>("json");
        QTest::addColumn<QString>("shown"); // key, amount text, short text, name, picture
        const auto row = [](const char *name, const char *json, const char *shown) {
            QTest::newRow(name) << QByteArray(json) << QString::fromUtf8(shown);
        };
        row("chips", R"({"type":"Chips","amount":"9007199254740993"})",
            "chips | 9007199254740993 | 9007199254740993s | <rewards.chips> | rewards/chips");
        row("a kind that came later", R"({"type":"news","amount":"2"})",
            "news | 2 | 2s | <rewards.inventory> | icons/gift");
        row("inventory wrapper", R"({"type":"InventoryXPBooster","amount":"1"})",
            "xp-booster | 1 | 1s | <rewards.xp-booster_x2> | rewards/xp-booster_x2");
        row("booster with spins", R"({"type":"xp-booster","amount":"1","subType":"x2","spins":50})",
            "xp-booster | <rewards.booster_spins 50> | 50s | <rewards.xp-booster_x2> | rewards/xp-booster_x2");
        row("multiplied by its display data", R"({"type":"gems","amount":"5","meta":{"multiplier":1.5}})",
            "gems | 5 | 5s | <rewards.gems_x1.5> | rewards/gems");
        row("inventory item", R"({"type":"inventory","inventoryItem":"spin-booster_3x_extra","amount":"2"})",
            "spin-booster_extra_x3 | 2 | 2s | <rewards.spin-booster_extra_x3> | rewards/spin-booster_extra_x3");
        row("known without its multiplier", R"({"type":"inventory","inventoryItem":"xp-booster_3x","amount":"1"})",
            "xp-booster_x3 | 1 | 1s | <rewards.xp-booster> | rewards/xp-booster_x3");
        row("currency", R"({"type":"currency","currency":"gems","amount":"5"})",
            "gems | 5 | 5s | <rewards.gems> | rewards/gems");
        row("with a look of its own", R"({"type":"pack","amount":"3"})",
            "pack | 3 days | 3s | <pack.gold> | pack/gold");
        row("with that, multiplied", R"({"type":"pack","amount":"3","multiplier":"2"})",
            "pack | 3 days | 3s | <rewards.pack_x2> | rewards/pack_x2");
        row("renamed by its feature", R"({"type":"oldKey","amount":"1"})",
            "newkey | 1 | 1s | <rewards.newkey> | rewards/newkey");
        row("renamed within its wrapper", R"({"type":"inventory","inventoryItem":"oldKey","amount":"1"})",
            "newkey | 1 | 1s | <rewards.newkey> | rewards/newkey");
        row("no number", R"({"type":"xp-booster","multiplier":"lots"})",
            "xp-booster |  |  | <rewards.xp-booster> | rewards/xp-booster");
    }
    void rewards()
    {
        QFETCH(QByteArray, json);
        const auto record = Records::read<SerializedReward>(Json::parse(json));
        const auto reward = presented(normalised(record, m_needs), m_needs);
        QTEST((QStringList{reward.key, RichText::asWritten(reward.amountText), RichText::asWritten(reward.amountShort),
                           reward.name, reward.image}
                   .join(u" | "_s)),
              "shown");
    }
};

HOUSE_TEST(RewardsTest)
#include "tst_rewards.moc"
