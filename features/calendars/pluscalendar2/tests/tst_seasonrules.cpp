#include "../seasoncalendar.h"
#include "../tiergift.h"
#include "tests/housetest.h"

using namespace Qt::StringLiterals;

class SeasonRulesTest : public QObject
{
    Q_OBJECT

    const QDateTime m_now = QDateTime::fromSecsSinceEpoch(1'800'000'000);

    static PlusCalendarData season(const char *json) { return PlusCalendarData::from(Json::parse(json)); }
    static QString name(auto value)
    {
        return QString::fromLatin1(QMetaEnum::fromType<decltype(value)>().valueToKey(int(value)));
    }

private Q_SLOTS:
    void status_isReadAsWordOrNumber_andListsMayBeMissing()
    {
        const auto data = season(R"({"stages":[{"number":1,"status":"FINISHED"},{"number":2,"status":1},
            {"number":3,"status":"Locked"}],"overchargeChest":[],"plusShopItems":null})");
        QCOMPARE(data.stages[0].status, PlusStageData::Status::Finished);
        QCOMPARE(data.runningStage()->number, 2);
        QVERIFY(data.isNextStage(data.stages[2]));
        QVERIFY(!data.isNextStage(data.stages[0]));
        QVERIFY(!data.overchargeChest);
    }

    void newerTheme_hasItsOwnWords_ifAny()
    {
        SeasonCalendar season(
            u"season"_s, [this] { return m_now; }, nullptr,
            [](const QString &key) { return key.endsWith(u"title_frost"); });
        season.setTheme(u"frost"_s);
        QCOMPARE(season.titleKey(), u"pluscalendar2.title_frost"_s);
        QCOMPARE(season.boosterKey(), u"pluscalendar2.booster"_s);
    }

    void day_looksAsItStands_data()
    {
        QTest::addColumn<QByteArray>("stage");
        QTest::addColumn<QString>("looks");
        QTest::newRow("a missed day with a price")
            << QByteArray(R"("status":"missed","jokerPrice":5)") << u"Finish Missed Missed"_s;
        QTest::newRow("a failed day looks missed")
            << QByteArray(R"("status":"failed","jokerPrice":0)") << u"None Missed Missed"_s;
        QTest::newRow("finished with jokers") << QByteArray(R"("status":"missed","hasCollectable":true,"jokerPrice":5)")
                                              << u"Collect Finished Collectable"_s;
        QTest::newRow("missed, but collected")
            << QByteArray(R"("status":"missed","collectedRewardsFree":true)") << u"None Finished Missed"_s;
        QTest::newRow("today") << QByteArray(R"("status":"running","progress":37)") << u"Play Running Running"_s;
        QTest::newRow("today is full") << QByteArray(R"("status":"running","progress":100,"hasCollectable":true)")
                                       << u"Collect Running Collectable"_s;
        QTest::newRow("later") << QByteArray(R"("status":"locked","jokerPrice":5)") << u"None Locked Inactive"_s;
        QTest::newRow("a status of tomorrow's backend")
            << QByteArray(R"("status":"frozen")") << u"None Locked Inactive"_s;
    }
    void day_looksAsItStands()
    {
        QFETCH(QByteArray, stage);
        const auto data = season("{\"stages\":[{\"number\":1," + stage + "}]}");
        const auto day = SeasonDays::of(data, data.stages.first(), m_now);
        QTEST(QStringList({name(day.act), name(day.tile), name(day.overview)}).join(u' '), "looks");
    }

    void endPhase_offersJokersOrTheRest_data()
    {
        QTest::addColumn<QByteArray>("stages");
        QTest::addColumn<QString>("offers");
        const QByteArray full = R"({"number":1,"status":"running","progress":100,"hasCollectable":true},)";
        QTest::newRow("priced") << full + R"({"number":2,"type":"special-reward","jokerPrice":50})" << u"unlock"_s;
        QTest::newRow("free") << full + R"({"number":2,"type":"special-reward"})" << u"collect"_s;
        QTest::newRow("not full yet") << QByteArray(
            R"({"number":1,"status":"running","progress":99},{"number":2,"type":"special-reward","jokerPrice":50})")
                                      << u""_s;
        QTest::newRow("the bonus runs") << QByteArray(
            R"({"number":1,"status":"missed"},{"number":2,"status":"running","type":"special-reward","jokerPrice":5})")
                                        << u"unlock"_s;
        QTest::newRow("nothing left") << QByteArray(R"({"number":2,"status":"running","type":"special-reward"})")
                                      << u""_s;
        QTest::newRow("no bonus") << full + R"({"number":2,"jokerPrice":50})" << u""_s;
        QTest::newRow("no stages") << QByteArray() << u""_s;
    }
    void endPhase_offersJokersOrTheRest()
    {
        QFETCH(QByteArray, stages);
        const auto data = season("{\"stages\":[" + stages + "]}");
        QTEST(data.isUnlockAllAndCollectButtonEnabled() ? u"unlock"_s
                  : data.isCollectAllButtonEnabled()    ? u"collect"_s
                                                        : u""_s,
              "offers");
    }

    void chest_isInOneOfFiveStates_data()
    {
        QTest::addColumn<QByteArray>("data");
        QTest::addColumn<QString>("state");
        QTest::newRow("not mine") << QByteArray(R"("overchargeChest":{"status":1})") << u"NoUltimate"_s;
        QTest::newRow("lent") << QByteArray(R"("overchargeChestExpiration":1800000002000)") << u"TemporaryChest"_s;
        QTest::newRow("given back") << QByteArray(R"("overchargeChestExpiration":1800000000900)") << u"NoUltimate"_s;
        QTest::newRow("full") << QByteArray(R"("ultimateEnabled":true,"overchargeChest":{"status":"Collectable"})")
                              << u"Collectable"_s;
        QTest::newRow("waits for today") << QByteArray(R"("ultimateEnabled":true,"stages":[{"status":1}])")
                                         << u"FirstTimeProgress"_s;
        QTest::newRow("charges") << QByteArray(
            R"("ultimateEnabled":true,"stages":[{"status":1,"collectedRewardsFree":true}])")
                                 << u"NormalProgress"_s;
    }
    void chest_isInOneOfFiveStates()
    {
        QFETCH(QByteArray, data);
        QTEST(name(SeasonCalendar::chestStateOf(season('{' + data + '}'), m_now)), "state");
    }

    void progress_isThatOfTheChestOnceItFills()
    {
        auto data = season(
            R"({"ultimateEnabled":true,"overchargeChest":{"progress":30},"stages":[{"status":1,"progress":80}]})");
        QCOMPARE(data.stageProgress(m_now), 0.8);
        data.stages[0].collectedRewardsFree = true;
        QCOMPARE(data.stageProgress(m_now), 0.3);
    }

    void gifts_tellWhatWasPaidJustNow()
    {
        const auto data = season(R"({"ultimateEnabled":true,"stages":[{"number":4,"rewardsFree":[{"type":"chips"}],
            "rewardsPlus":[{"type":"joker"}],"rewardsUltimate":[{"type":"chips"}]}]})");
        const auto paid
            = Records::read<PlusStageData>(Json::parse(R"({"number":4,"rewardsUltimate":[{"type":"freespins"}]})"));
        const auto gifts = TierGift::afterCollect(data, paid);
        QCOMPARE(gifts.size(), 3);
        QVERIFY(gifts[0].takenBefore && gifts[0].owned);
        QVERIFY(!gifts[1].takenBefore && gifts[1].owned);
        QCOMPARE(gifts[1].reward.type, u"freespins"_s);
        QVERIFY(!gifts[2].owned);
    }

    void discount_isRoundedHalfToEven()
    {
        QCOMPARE(SeasonCalendar::discountOf(0.75), 25);
        QCOMPARE(SeasonCalendar::discountOf(1), 0);
    }

    void messages_changeOnlyWhatTheyName()
    {
        SeasonCalendar calendar(u"a"_s, [this] { return m_now; }, nullptr);
        calendar.update(
            season(R"({"stages":[{"number":1,"status":1,"progress":5}],"overchargeChest":{"progress":3,"status":0}})"));
        QVERIFY(!calendar.setProgress(7, 50));
        QVERIFY(calendar.setProgress(1, 50));
        calendar.setChest(u"COLLECTABLE"_s, 100);
        calendar.setChest(u"unheard of"_s, 40);
        QCOMPARE(calendar.data().stages[0].progress, 50);
        QVERIFY(calendar.isChestFull());
        QCOMPARE(calendar.chestProgress(), 0.4);
    }
};

HOUSE_TEST(SeasonRulesTest)
#include "tst_seasonrules.moc"
