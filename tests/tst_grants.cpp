#include "assets/assetmanager.h"
#include "foundation/richtext.h"
#include "foundation/texticons.h"
#include "framework/rewards/rewards.h"
#include "tests/testclient.h"

namespace {

/// A kind of reward as the backend may write it.
struct Grant {
    const char *type;
    const char *subType;
    const char *key; // what the client calls it
    const char *keeper; // the feature that hears of it, or "wallet"; empty: another spelling, or nobody is told at once
};

const Grant grants[]{
    {"chips", "", "chips", "wallet"},
    {"Chips", "", "chips", ""},
    {"joker", "", "joker", "wallet"},
    {"jackpotJoker", "", "jackpotjoker", "wallet"},
    {"jackpot-joker", "", "jackpotjoker", ""},
    {"cosmeticItem", "hat-top", "cosmetic", ""},
    {"cosmetic-item", "hat-top", "cosmetic", ""},
    {"cosmetic", "hat-top", "cosmetic", "profile"},
    {"avatar", "", "avatar", ""},
    {"goldenslot", "moon-owl", "goldenslot", "golden-slot"},
    {"freespins", "moon-owl", "freespins", "special-spins"},
    {"special-spins", "moon-owl", "special-spins", "special-spins"},
    {"paymentbonus", "", "paymentbonus", ""},
    {"paymentBonus", "1-5", "paymentbonus", ""},
    {"paymentbonus50", "", "paymentbonus", ""},
    {"paymentBox", "3", "paymentbox_3", "payment-box"},
    {"paymentbox", "", "paymentbox_1", ""},

    {"InventoryXpBooster", "2", "xp-booster", ""},
    {"xpSpinBooster", "2", "xp-booster", ""},
    {"xpboost-spin", "2", "xp-booster", ""},
    {"xp-booster", "2", "xp-booster", "booster-inventory"},
    {"personalJackpotBooster", "2", "personal-jackpot-booster", ""},
    {"personalJackpotSpinBooster", "2", "personal-jackpot-booster", ""},
    {"personal-jackpotbooster", "2", "personal-jackpot-booster", ""},
    {"personal-jackpot-booster", "2", "personal-jackpot-booster", "booster-inventory"},
    {"pjpbooster2", "", "personal-jackpot-booster_x2", ""},
    {"pjpbooster3", "", "personal-jackpot-booster_x3", ""},
    {"pjpbooster5", "", "personal-jackpot-booster_x5", ""},
    {"pjpbooster10", "", "personal-jackpot-booster_x10", ""},
    {"spincupbooster", "2", "spincup-booster", ""},
    {"spincupspinbooster", "2", "spincup-booster", ""},
    {"spincup-booster", "2", "spincup-booster", "booster-inventory"},
    {"dailyBonusCalendarBooster", "2", "daily-bonus-calendar-booster-default", ""},
    {"dailyBonusCalendarSpinBooster", "2", "daily-bonus-calendar-booster-default", ""},
    {"daily-bonus-calendar-booster", "2", "daily-bonus-calendar-booster-default", "booster-inventory"},
    {"plusCalendarBooster", "2", "plus-calendar-booster", ""},
    {"plusCalendarSpinBooster", "2", "plus-calendar-booster", ""},
    {"plus-calendar-booster", "2", "plus-calendar-booster", "booster-inventory"},
    {"plusCalendar2Booster", "2", "plus-calendar2-booster", ""},
    {"plusCalendar2SpinBooster", "2", "plus-calendar2-booster", ""},
    {"plus-calendar2-booster", "2", "plus-calendar2-booster", "booster-inventory"},
    {"bingo2-booster", "2", "bingo2-booster", "booster-inventory"},
    {"stadium-buddies-booster", "2", "stadium-buddies-booster", "booster-inventory"},
    {"clubsChallengeSpinBooster", "2", "clubs-challenge-booster", ""},
    {"clubschallengebooster", "2", "clubs-challenge-booster", ""},
    {"clubschallenge-spinbooster", "2", "clubs-challenge-booster", ""},
    {"clubs-challenge-spin-booster", "2", "clubs-challenge-booster", ""},
    {"clubs-challenge-booster", "2", "clubs-challenge-booster", "booster-inventory"},
    {"clubsLevelSpinBooster", "2", "clubs-level-booster", ""},
    {"clubslevelbooster", "2", "clubs-level-booster", ""},
    {"clubslevel-spinbooster", "2", "clubs-level-booster", ""},
    {"clubs-level-spin-booster", "2", "clubs-level-booster", ""},
    {"clubs-level-booster", "2", "clubs-level-booster", "booster-inventory"},
    {"jackpotSpinBooster", "2", "jackpot-booster", ""},
    {"jackpot-spin-booster", "2", "jackpot-booster", ""},
    {"jackpotspin-booster", "2", "jackpot-booster", ""},
    {"jackpot-booster", "2", "jackpot-booster", "booster-inventory"},
    {"piggy-bank-spin-booster", "2", "piggy-bank-booster", ""},
    {"piggyBankSpinBooster", "2", "piggy-bank-booster", ""},
    {"piggybankbooster", "2", "piggy-bank-booster", ""},
    {"piggybank-booster", "2", "piggy-bank-booster", ""},
    {"piggybank-spin-booster", "2", "piggy-bank-booster", ""},
    {"piggy-bank-booster", "2", "piggy-bank-booster", "booster-inventory"},
    {"symbolsspinbooster", "2", "symbols-booster", ""},
    {"symbols-booster", "2", "symbols-booster", "booster-inventory"},
    {"spinomenal-booster", "2", "spinomenal-booster", "booster-inventory"},
    {"card-worlds-booster", "2", "card-worlds-booster", "booster-inventory"},
    {"gamomat-booster", "2", "gamomat-booster", "booster-inventory"},
    {"fish-n-chips-booster", "2", "fish-n-chips-booster", "booster-inventory"},

    {"symbolsBoosterPack", "", "symbolsboosterpack", "symbols"},
    {"booster-pack", "", "symbolsboosterpack", ""},
    {"symbolsBoosterPack", "x-mas2", "symbolsboosterpack-green", "symbols"},
    {"sticker-pack", "tier-1", "sticker-pack", "sticker-collection"},
    {"sticker-pack", "tier-5", "sticker-pack", "sticker-collection"},
    {"sticker-pack", "galaxy", "sticker-pack", "sticker-collection"},
    {"achievementpoints", "", "achievement-points", ""},
    {"achievement-points", "", "achievement-points", ""},
    {"achievement-gems", "", "achievement-gems", "premiumshop"},
    {"gem", "", "gems", ""},
    {"gems", "", "gems", "premiumshop"},
    {"loyaltypoints", "", "loyaltypoints", ""},
    {"leaguepoints", "", "leaguepoints", ""},
    {"premiumshopcurrency", "", "premiumshopcurrency", "premiumshop"},
    {"secondaryCurrency", "", "premiumshopcurrency", ""},
    {"clubsvaultsymbol", "", "clubsvaultsymbol", "clubs"},
    {"personaljackpot", "", "personal-jackpot", ""},

    {"token", "r1", "fortunas-wheel-token", "fortunas-wheel"},
    {"fortunaswheeltoken", "r7", "fortunas-wheel-token", ""},
    {"fortunas-wheel-token", "r2", "fortunas-wheel-token", "fortunas-wheel"},
    {"fortunas-wheel-token", "", "fortunas-wheel-token", ""},
    {"ticket", "r1", "fortunas-wheel-ticket", "fortunas-wheel"},
    {"fortunaswheelticket", "r7", "fortunas-wheel-ticket", ""},
    {"fortunas-wheel-ticket", "r2", "fortunas-wheel-ticket", "fortunas-wheel"},

    {"dbcurrency", "", "dbcurrency-default", "daily-bonus-calendar2"},
    {"Raffle", "", "raffle-default", ""},
    {"dbcmysterybox", "2", "dbcmysterybox", "wallet"},
    {"pluscalendar2chest", "", "pluscalendar2chest", ""},
    {"matchthree", "", "matchthree_blue", "match-three"},
    {"match_three", "", "matchthree_blue", ""},
    {"match_three_chips", "", "matchthree_blue", ""},
    {"matchthree_chips", "", "matchthree_blue", ""},
    {"matchthreechips", "", "matchthree_blue", ""},
    {"matchthreecard", "", "matchthree_blue", ""},
    {"match-three-card", "", "matchthree_blue", ""},

    {"journey4pluskeys", "", "journey4pluskeys", "journey4"},
    {"journey4pluspass", "journey4-plus-pass-1", "journey4pluspass", "journey4"},
    {"journey4pluskeyproduction", "", "journey4pluskeyproduction", ""},
    {"journey4pluskeysstorage", "", "journey4pluskeysstorage", ""},
    {"star", "", "star", ""},
};

} // namespace

/// Every kind of reward has its picture and its name, and whoever keeps it hears of it: one client for all.
class GrantsTest : public QObject
{
    Q_OBJECT

    TestClient m_client;
    QStringList m_heard;

private Q_SLOTS:
    void initTestCase()
    {
        m_client.start();
        for (auto *feature : m_client.get<FeatureList>().all())
            connect(feature, &BaseFeature::updated, this, [this, feature] { m_heard += feature->name(); });
        connect(&m_client.get<UserData>(), &UserData::updated, this, [this] { m_heard += u"wallet"_s; });
    }
    void cleanupTestCase() { m_client.stop(); }

    void everyKind_isKnownAndArrives_data()
    {
        QTest::addColumn<int>("grant");
        int number = 0;
        for (const auto &grant : grants)
            QTest::addRow("%s %s", grant.type, grant.subType) << number++;
    }
    void everyKind_isKnownAndArrives()
    {
        QFETCH(int, grant);
        const auto &[type, subType, key, keeper] = grants[grant];
        const auto given = Backend::Reward{type, 2, subType}.with("data", subType);
        const auto reward = m_client.get<RewardHelper>().toReward(
            Records::read<SerializedReward>(Json::parse(given.toJson().toText().toUtf8())));
        QStringList faults;
        if (reward.key != QLatin1StringView(key))
            faults += u"key "_s + reward.key;
        if (reward.name.isEmpty() || reward.name.contains(u'#'))
            faults += u"name "_s + reward.name;
        if (ScenesManager::viewAt(reward.extension).isEmpty()
            && !m_client.get<AssetManager>().doesAddressableExist(reward.image, Asset::Type::Picture))
            faults += u"picture "_s + reward.image;
        m_heard.clear();
        if (*keeper) {
            m_client.sandbox.run([&](Backend::Server &server) { server.grant(*server.players.latest(), {given}); });
            if (!QTest::qWaitFor([&] { return m_heard.contains(QLatin1StringView(keeper)); }, HouseTest::patience))
                faults += u"heard by "_s + m_heard.join(u' ');
        }
        QCOMPARE(faults.join(u", "_s), QString());
    }

    void kindsOfFeatures_haveWordsOfTheirOwn_data()
    {
        QTest::addColumn<QByteArray>("json");
        QTest::addColumn<QString>("shown"); // amount text, short text, name, picture
        const auto row = [](const char *json, const char *shown) {
            QTest::newRow(json) << QByteArray(json) << QString::fromUtf8(shown);
        };
        row(R"({"type":"goldenslot","amount":"1"})", "1 day | 1 day | Golden game | rewards/goldenslot");
        row(R"({"type":"freespins","amount":"5","data":"variant=spins|betAmount=1000"})",
            "5 | 5 | Free spins | rewards/freespins");
        row(R"({"type":"sticker-pack","amount":"1","subType":"tier-1","multiplier":"3"})",
            "3+ with <cspace=-.2em>*</cspace> | 3+ with 1-* | Sticker pack | rewards/sticker-pack-tier-1");
        row(R"({"type":"sticker-pack","amount":"1","subType":"tier-99"})",
            "1+ with <cspace=-.2em>**********</cspace> | 1+ with 10-* | Sticker pack | icons/gift");
        row(R"({"type":"journey4pluskeys","amount":"1"})", "1 | 1 | Key | rewards/journey4pluskeys");
        row(R"({"type":"journey4pluskeysstorage","amount":"5"})",
            "+5 Keys | +5 | Keys | rewards/journey4pluskeysstorage");
        row(R"({"type":"journey4pluskeyproduction","amount":"48"})",
            "Keys an hour: +2 | 2/h | Key production | rewards/journey4pluskeyproduction");
        row(R"({"type":"ticket","amount":"2","subType":"r3"})",
            "2 | 2 | Emerald tickets | rewards/fortunas-wheel-ticket-r3");
        row(R"({"type":"jackpot-booster","amount":"2","subType":"3"})",
            "2 | 2 | Jackpot booster | rewards/jackpot-booster_3");
        row(R"({"type":"plus-calendar2-booster","amount":"2","theme":"reef"})",
            "2 | 2 | Tide booster | rewards/plus-calendar2-booster");
        row(R"({"type":"cosmeticItem","slug":"hat-01","subType":"hat"})", "1 | 1 | Avatar extra | rewards/cosmetic");
        row(R"({"type":"dbcmysterybox","amount":"4"})", "1 | 1 | Mystery box | rewards/dbcmysterybox");
        row(R"({"type":"paymentBox","subType":"3"})", " |  | Emerald box | rewards/paymentbox_3");
        row(R"({"type":"paymentBox","subType":"gold"})", " |  | Iron box | rewards/paymentbox_1");
    }
    void kindsOfFeatures_haveWordsOfTheirOwn()
    {
        QFETCH(QByteArray, json);
        const auto reward = m_client.get<RewardHelper>().toReward(Records::read<SerializedReward>(Json::parse(json)));
        const QStringList shown{RichText::asWritten(reward.amountText), RichText::asWritten(reward.amountShort),
                                reward.name, reward.image};
        QTEST(shown.join(u" | "_s).replace(RichText::asWritten(TextIcons::star), u"*"_s), "shown");
    }

    void amountWithAUnit_standsBehindItsName_data()
    {
        QTest::addColumn<QByteArray>("json");
        QTest::addColumn<QString>("phrase");
        const auto row = [](const char *json, const char *phrase) {
            QTest::newRow(phrase) << QByteArray(json) << QString::fromUtf8(phrase);
        };
        row(R"({"type":"goldenslot","amount":"1"})", "Golden game: 1 day");
        row(R"({"type":"xp-booster","subType":"2","amount":"50"})", "Level booster: 50 spins");
        row(R"({"type":"joker","amount":"3"})", "3 Jokers");
        row(R"({"type":"chips","amount":"25000000"})", "25\u00A0MIO Chips");
        row(R"({"type":"journey4pluskeysstorage","amount":"5"})", "+5 Keys");
        row(R"({"type":"sticker-pack","amount":"1","subType":"tier-3"})", "Sticker pack: 1+ with 3-*");
        row(R"({"type":"sticker-pack","amount":"1","subType":"galaxy"})",
            R"(Sticker pack: Min. 1 new <sprite="common" name="sticker">)");
        row(R"({"type":"paymentBox","subType":"3"})", "Emerald box");
        row(R"({"type":"freespins","amount":"10","data":"variant=spins|betAmount=50000"})", "10 Free spins");
        row(R"({"type":"inventory","inventoryItem":"match-three-card","amount":"3"})", "3 Scratch cards");
    }
    void amountWithAUnit_standsBehindItsName()
    {
        QFETCH(QByteArray, json);
        const auto reward = m_client.get<RewardHelper>().toReward(Records::read<SerializedReward>(Json::parse(json)));
        QTEST(RichText::asWritten(reward.phrase()).replace(RichText::asWritten(TextIcons::star), u"*"_s), "phrase");
    }

    void smallPlaces_tellNumbersAlone_andPicturesTheirFactor_data()
    {
        QTest::addColumn<QByteArray>("json");
        QTest::addColumn<QString>("told"); // amount without icons, the same beside a main thing, factor
        const auto row = [](const char *json, const char *told) { QTest::newRow(json) << QByteArray(json) << told; };
        row(R"({"type":"sticker-pack","amount":"3","subType":"tier-4","multiplier":"2"})", "3 | 2+ with 4-* | ");
        row(R"({"type":"journey4pluskeysstorage","amount":"20"})", "+20 | +20 | ");
        row(R"({"type":"leaguepoints","amount":"1274"})", "1274 | +1274 | ");
        row(R"({"type":"paymentbonus","amount":"1","multiplier":"3"})", "1 | +1 | x3");
        row(R"({"type":"jackpotSpinBooster","amount":"5","subType":"3"})", "5 | +5 | x3");
        row(R"({"type":"dailyBonusCalendarBooster","amount":"5","multiplier":"1.5"})", "5 spins | +5 spins | x1.5");
        row(R"({"type":"xp-booster","amount":"5","multiplier":"2"})", "5 spins | +5 spins | "); // on its picture
        row(R"({"type":"pjpbooster10","amount":"5"})", "5 | +5 | ");
    }
    void smallPlaces_tellNumbersAlone_andPicturesTheirFactor()
    {
        QFETCH(QByteArray, json);
        const auto reward = m_client.get<RewardHelper>().toReward(Records::read<SerializedReward>(Json::parse(json)));
        const QStringList told{reward.amountPlain(), RichText::asWritten(reward.amountAdded()), reward.factor()};
        QTEST(told.join(u" | "_s).replace(RichText::asWritten(TextIcons::star), u"*"_s), "told");
    }
};

HOUSE_TEST(GrantsTest)
#include "tst_grants.moc"
