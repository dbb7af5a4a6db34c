#include "apptest.h"

#include "app/player/inventory.h"
#include "app/start/remoteconfig.h"
#include "app/start/splittests.h"

class PlayerDataTest : public QObject
{
    Q_OBJECT

    static Heartbeat heartbeat(const char *json)
    {
        return HeartbeatApi::read(Json::parse(json), QVersionNumber(2, 4, 9));
    }

private Q_SLOTS:
    void initTestCase() { forgetEverything(); }

    void heartbeat_withoutSomeRecords_changesOnlyWhatItBrings()
    {
        Sandbox sandbox({});
        TestRun run(sandbox);
        auto &data = run.get<DataManager>();
        auto &user = run.get<UserData>();
        QSignalSpy received(&data, &DataManager::heartbeatReceived);
        data.apply(heartbeat(R"({"user":{"id":"u-1","wallet":{"chips":500},"levelUp":{"cards":[{"slug":"chips"},
            {"rewardType":"Feature","slug":"booster","difference":"30"},{"slug":"chips"}]},"inventory":{"available":{"slot-race":4}},"purgeDate":5},
            "highroller":{"active":true},"dailyShopBonus":{"nextStepAmountOverall":70,"nextBook":60},
            "subscriptions":{"dlb-joker":{"shop_item":"x"}},"userCosmetics":[{"itemSlug":"hat"}]})"));
        data.apply(
            heartbeat(R"({"user":{"id":"u-1","name":"Ann"},"update":{"currentVersion":"odd"},"subscriptions":[]})"));

        QCOMPARE(received.size(), 2);
        QCOMPARE(user.userName(), u"Ann"_s);
        QCOMPARE(user.walletChips(), 500);
        QCOMPARE(user.levelRewardCards(),
                 (QList<LevelUpReward>{{LevelUpReward::Type::Feature, u"booster"_s, 0, 30, 0}}));
        QCOMPARE(user.isHighroller(), true);
        QCOMPARE(user.dailyShopChipsBonus().amount, 70);
        QCOMPARE(user.jokersSubscription().shopItem, u"x"_s);
        QCOMPARE(user.equippedCosmetics().size(), 1);
        QCOMPARE(run.get<InventoryData>().getAvailable(u"slot-race"_s).toInteger(), 4);
        QVERIFY(!user.purgeDate().isValid());
        QCOMPARE(heartbeat(R"({"user":{"name":"No id"}})"), nullptr);
    }

    void heartbeat_withBrokenParts_keepsTheOthers()
    {
        const auto beat = heartbeat(R"({"user":{"id":"u-1","level":"abc","splitTests":[],"wallet":{"chips":7}},
            "magicWheelBonus":17,"featureList":{"derby":{"enabled":true,"unlockLevel":5},"odd":3},
            "eventList":{"derby":{"enabled":false},"race":{"enabled":true}},"matchThree":{"active":true},
            "events":[
            {"slug":"a","event_type":"derby","sub_type":"cup","start":null,"end":"170","outputData":[],"settings":[],"mobileTeasers":{}},
            {"slug":"b","event_type":"derby","sub_type":"cup","start":1,"end":2,"settings":[],"mobileTeasers":{}},
            "odd",
            {"slug":"c","event_type":"x","sub_type":"y","start":1,"end":2,"outputData":{"minVersion":"2.5.0"},"settings":[],"mobileTeasers":{}},
            {"slug":"d","event_type":"x","sub_type":"y","start":1,"end":2,"outputData":{"minVersion":"new"},"settings":[],"mobileTeasers":{}},
            {"slug":"e","event_type":"x","sub_type":"y","start":1,"end":false,"outputData":{"maxVersion":"2.4.9"},"settings":[],"mobileTeasers":{}}]})");
        QVERIFY(beat);
        QCOMPARE(beat->user.level, 0);
        QCOMPARE(beat->user.wallet["chips"].toInteger(), 7);
        QCOMPARE(beat->events.size(), 2);
        QCOMPARE(beat->events[0].id(), u"derbycup"_s);
        QCOMPARE(beat->events[0].start, EventConfigResponseData::never);
        QCOMPARE(beat->events[0].end, 170);
        QCOMPARE(beat->events[1].slug, u"e"_s);
        QCOMPARE(beat->events[1].end, EventConfigResponseData::never);
        QCOMPARE(beat->featureUnlockConfig[u"derby"_s].unlockLevel, 5);
        QCOMPARE(beat->featureUnlockConfig[u"race"_s].enabled, true);
        QCOMPARE(beat->matchThree.inventory, true);
        auto renamed = beat->events[0];
        renamed.slug = u"z"_s;
        QCOMPARE(renamed, beat->events[0]);
        renamed.settings = Json::object({{"a", 1}});
        QVERIFY(renamed != beat->events[0]);
    }

    void updateReminder_comesForNewerAndForForcedVersions_data()
    {
        QTest::addColumn<QByteArray>("update");
        QTest::addColumn<QVariantList>("told");
        const auto row = [](const char *update, const QVariantList &told) {
            QTest::newRow(update) << R"({"user":{"id":"u"},"update":)" + QByteArray(update) + '}' << told;
        };
        row(R"({"currentVersion":"2_5_0","versionUpgrade":{"reward":{"chips":100}}})", {qint64(100), true});
        row(R"({"currentVersion":"2_4_9"})", {});
        row(R"({"currentVersion":"2_4_9","force":true})", {qint64(0), false});
        row("[]", {});
    }

    void updateReminder_comesForNewerAndForForcedVersions()
    {
        QFETCH(QByteArray, update);
        Sandbox sandbox({});
        TestRun run(sandbox);
        QSignalSpy reminder(&run.get<DataManager>(), &DataManager::updateReminder);
        run.get<DataManager>().apply(heartbeat(update));
        QTEST(reminder.value(0), "told");
    }

    void manyChanges_areToldOnce_andThoseOfAListenerToo()
    {
        Sandbox sandbox({});
        TestRun run(sandbox);
        auto &user = run.get<UserData>();
        QSignalSpy updated(&user, &UserData::updated);
        QSignalSpy wallet(&user, &UserData::walletChanged);
        user.setWalletChips(5);
        user.setWalletChips(5);
        user.setWalletJoker(3);
        connect(&user, &UserData::updated, this, [&] {
            if (user.walletJoker() == 3)
                user.setWalletJoker(4);
        });
        QTRY_COMPARE(updated.size(), 2);
        QCOMPARE(wallet.size(), 1);
        QTest::qWait(250);
        QCOMPARE(updated.size(), 2);
        QVERIFY(!user.tryJokerBailout(4));
        QVERIFY(user.tryJokerBailout(5));
    }

    void inventory_keepsOrderAndSkipsWhatIsOdd()
    {
        Sandbox sandbox({});
        TestRun run(sandbox);
        auto &inventory = run.get<InventoryData>();
        QStringList added;
        connect(&inventory, &InventoryData::itemAdded, this,
                [&](const InventoryItem &item) { added += item.type + u' ' + item.category; });
        inventory.set(
            Json::parse(R"({"active":{"z":3},"available":{"b":[{"id":17,"category":"plus"},5,{"id":2}],"a":"x"}})"));
        QCOMPARE(added, (QStringList{u"z value"_s, u"b plus"_s, u"b unknown"_s, u"a value"_s}));
        QCOMPARE(inventory.available().first().id(), 17);
        QVERIFY(!inventory.getAvailable(u"z"_s));
    }

    void slotThatOpensByItself_doesSoOnceEver()
    {
        Sandbox sandbox({});
        TestRun run(sandbox);
        auto &tests = run.get<SplitTests>();
        const auto groups = Json::object({{"directly-open-slot", "lucky"}, {"unknown", "a"}});
        tests.set(groups);
        QCOMPARE(tests.get(u"directly-open-slot"_s)->groupName, u"lucky"_s);
        QVERIFY(tests.get(u"directly-open-slot"_s)->active);
        tests.set(groups);
        QVERIFY(!tests.get(u"directly-open-slot"_s)->active);
        QVERIFY(!tests.get(u"unknown"_s));
    }

    void remoteSettings_ofAnotherKind_readAsTheDefault()
    {
        Sandbox sandbox({});
        TestRun run(sandbox);
        auto &remote = run.get<RemoteConfig>();
        QCOMPARE(remote.userDeleteTime(), std::chrono::days(7));
        QCOMPARE(remote.supportedLanguages(), QStringList());
        QCOMPARE(remote.tocLink(), u"https://www.dravo.example/"_s);
        QVERIFY(remote.magicWheelVideoDoubleFeatureEnabled());
        remote.set(3,
                   Json::parse(R"({"user-delete-time":"soon","languages":["en_GB"],"features":17,"lobby":{"scene":"x"},
            "feedback":{"show-first-after-appstarts":4},"cluster_sorting":{"top":"2"},"interstitials":{"block-interstitials":1}})"));
        QCOMPARE(remote.userDeleteTime(), std::chrono::days(7));
        QCOMPARE(remote.supportedLanguages(), QStringList{u"en_GB"_s});
        QCOMPARE(remote.notificationCoolDown(), 8min);
        QCOMPARE(remote.feedbackShowAfterEachAppStarts(), 4);
        QCOMPARE(remote.clusterSortIndex(u"top"_s), 2);
        QCOMPARE(remote.clusterSortIndex(u"none"_s), -1);
        QVERIFY(remote.interstitialsBlocked());
    }
};

HOUSE_TEST(PlayerDataTest)
#include "tst_playerdata.moc"
