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
                return values.isEmpty() ? u"<%1>"_s.arg(key) : u"<%1 %2>"_s.arg(key, values.first().toString());
            },
        .hasText = [](const QString &key) { return key != u"rewards.news"; },
        .hasImage
        = [](const QString &address) { return address != u"rewards/gems_x1.5" && address != u"rewards/news"; },
        .chips = [](qint64 amount, bool shortForm) { return QString::number(amount) + (shortForm ? u"s"_s : u""_s); },
        .handle =
            [](QString &key, SerializedReward &) {
                if (key == u"oldkey")
                    key = u"newkey"_s;
            },
        .views = [](const QString &key) { return RewardViews{.bigView = key == u"gems" ? u"gems/big"_s : QString()}; }};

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
        row("currency", R"({"type":"currency","currency":"gems","amount":"5"})",
            "gems | 5 | 5s | <rewards.gems> | rewards/gems");
        row("cosmetic", R"({"type":"cosmeticItem","slug":"hat-01","subType":"hat"})",
            "cosmetic | 1 | 1s | <rewards.cosmetic-frame> | rewards/cosmetic");
        row("numbered box", R"({"type":"paymentBox","subType":"3"})",
            "paymentbox_3 | 0 | 0s | <rewards.paymentbox_3> | rewards/paymentbox_3");
        row("named box", R"({"type":"paymentBox","subType":"gold"})",
            "paymentbox | 0 | 0s | <rewards.paymentbox> | rewards/paymentbox");
        row("a day", R"({"type":"goldenslot","amount":"1"})",
            "goldenslot | 1 <div.day> | 1 <div.day> | <rewards.goldenslot> | rewards/goldenslot");
        row("renamed by its feature", R"({"type":"oldKey","amount":"1"})",
            "newkey | 1 | 1s | <rewards.newkey> | rewards/newkey");
        row("no number", R"({"type":"xp-booster","multiplier":"lots"})",
            "xp-booster | <rewards.booster_spins 0> | 0s | <rewards.xp-booster> | rewards/xp-booster");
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

    void stickerPack_drawsTenStarsAtMost()
    {
        const auto record = Records::read<SerializedReward>(
            Json::parse(R"({"type":"sticker-pack","subType":"tier-99999999999","amount":"1"})"));
        QCOMPARE(presented(normalised(record, m_needs), m_needs).amountText.count(u"star"_s), 10);
    }

    void multipliedStickerPack_holdsNoSpins()
    {
        const auto shown = [&](const QByteArray &type) {
            const auto record = Records::read<SerializedReward>(
                Json::parse(R"({"type":")" + type + R"(","subType":"tier-3","amount":"1","multiplier":"2"})"));
            return presented(normalised(record, m_needs), m_needs).amountText;
        };
        QVERIFY(shown("xp-booster").contains(u"spins"_s));
        QVERIFY2(!shown("sticker-pack").contains(u"spins"_s), qUtf8Printable(shown("sticker-pack")));
    }
};

HOUSE_TEST(RewardsTest)
#include "tst_rewards.moc"
