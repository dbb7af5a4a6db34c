#include "app/player/format.h"
#include "features/account/notices/storelinks.h"
#include "features/account/notices/weblayer.h"
#include "framework/scenes/scenesmanager.h"
#include "tests/housetest.h"
#include "tests/support/road.h"

using namespace Qt::StringLiterals;

class UpdatesTest : public QObject
{
    Q_OBJECT

private Q_SLOTS:
    void storeLink_needsAPageAndAnEntry()
    {
        using enum Config::Platform;
        const Edition known{.name = u"DravoIos"_s, .bundleId = u"a.b"_s};
        QVERIFY(storeLink(StorePage::Update, IOS, Config::Store::Apple, known).path().endsWith(u"id900000002"));
        QVERIFY(storeLink(StorePage::Update, IOS, Config::Store::Apple, {}).isEmpty());
        QVERIFY(storeLink(StorePage::Review, IOS, Config::Store::Google, known).isEmpty());
        QVERIFY(storeLink(StorePage::Review, Android, Config::Store::Amazon, known).isEmpty());
        QCOMPARE(storeLink(StorePage::Review, Android, Config::Store::Google, known).query(), u"id=a.b"_s);
    }

    void update_leadsToTheStore_andStaysWhenForced_data()
    {
        QTest::addColumn<bool>("forced");
        QTest::newRow("optional") << false;
        QTest::newRow("forced") << true;
    }

    void update_leadsToTheStore_andStaysWhenForced()
    {
        QFETCH(bool, forced);
        const auto address = u"update-reminder/scenes/updatereminder"_s;
        QList<QUrl> opened;
        Road road;
        road.get<StoreLinks>().open = [&](const QUrl &link) { opened += link; };
        road.turn(forced ? "news.update=needed" : "news.update=offered");
        road.waitForScene(address);
        road.see(Format::toChipString(25'000));
        road.tap("update.now");
        QCOMPARE(opened.size(), 1);
        road.back();
        QCOMPARE(
            road.runUntil([&] { return !road.get<ScenesManager>().isSceneOpen(address); }, std::chrono::seconds(1)),
            !forced);
        if (forced)
            return;
        road.turn("news.update=needed");
        road.see("update.needed"); // although the player has just put it off
    }

    void fiveStars_leadToTheStore()
    {
        QList<QUrl> opened;
        Road road;
        road.get<StoreLinks>().open = [&](const QUrl &link) { opened += link; };
        road.open("feedback/scenes/feedback");
        road.tap("5 of 5 stars");
        road.tap("feedback.rate_now");
        road.waitForClosed("feedback/scenes/feedback");
        QCOMPARE(opened.size(), 1);
        QCOMPARE(road.requests("feedback"), 0);
    }

    void webLayer_loadsNoFile_andCanBeClosed()
    {
        Road road;
        road.get<WebLayer>().triggerWebOffer(u"file://localhost/etc/passwd"_s);
        road.see("div.not_loaded");
        road.tap("Close");
        road.waitForClosed("weblayer/weblayerscene");
    }
};

HOUSE_TEST(UpdatesTest)
#include "tst_updates.moc"
