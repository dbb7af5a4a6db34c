#include "foundation/preferences.h"
#include "framework/scenes/scenesmanager.h"
#include "framework/scenes/shopscenes.h"
#include "tests/housetest.h"

#include <QQuickWindow>
#include <QSignalSpy>

using namespace Qt::StringLiterals;

class ShopScenesTest : public QObject
{
    Q_OBJECT

private Q_SLOTS:
    void purchase_showsWhatItBrought_data()
    {
        QTest::addColumn<QString>("goods");
        QTest::addColumn<QString>("address");
        QTest::addColumn<QString>("told");
        QTest::newRow("chips") << u"chips"_s << u"shop/scenes/purchased/purchased"_s << u"purchase"_s;
        QTest::newRow("nothing") << QString() << u"shop/scenes/purchased/purchased"_s << u"purchase"_s;
        QTest::newRow("a subscription for jokers")
            << u"chips dlbJokerSubscription"_s << u"shop/scenes/subscription/jokers dbl purchased"_s
            << u"subscription"_s;
        QTest::newRow("one that has no screen yet") << u"dlbChipsSubscription"_s << QString() << QString();
    }
    void purchase_showsWhatItBrought()
    {
        QFETCH(QString, goods);
        QFETCH(QString, address);
        QQmlEngine engine;
        QQuickWindow window;
        App app;
        app.serve(&engine);
        auto &scenes = app.add<ScenesManager>();
        scenes.setStage(&engine, window.contentItem());
        auto &shop = app.add<ShopScenes>();
        QString told;
        connect(&shop, &ShopScenes::purchasedLayerDisplayed, this, [&] { told += u"purchase"_s; });
        connect(&shop, &ShopScenes::subscriptionPurchasedLayerDisplayed, this, [&] { told += u"subscription"_s; });

        QStringList items;
        for (const auto &type : goods.split(u' ', Qt::SkipEmptyParts))
            items += u"{\"type\": \"%1\"}"_s.arg(type);
        const auto response = Json::parse(u"{\"goods\": [%1]}"_s.arg(items.join(u',')).toUtf8());
        shop.showShopPurchaseResult(response);
        QCOMPARE(scenes.scenes().isEmpty() ? QString() : scenes.scenes().first()->address(), address);
        QTEST(told, "told");
    }
    /// The client had ended after it kept the thanks, and before the store heard that all is done.
    void purchaseReportedAgain_isToldOnce()
    {
        Preferences::removeAll();
        QQmlEngine engine;
        QQuickWindow window;
        App app;
        app.serve(&engine);
        app.add<ScenesManager>().setStage(&engine, window.contentItem());
        const auto response = Json::parse(R"({"goods": [{"type": "chips"}]})");
        app.add<ShopScenes>().keepPurchaseResult({}, response, {}, u"t1"_s);
        QSignalSpy told(&app.get<ShopScenes>(), &ShopScenes::purchasedLayerDisplayed);
        app.get<ShopScenes>().showUnreadPurchaseResults();
        app.get<ShopScenes>().showShopPurchaseResult(response, {}, u"t1"_s);
        QCOMPARE(told.size(), 1);
    }
    void readThanks_leaveThoseThatASellerHasYetToTell()
    {
        Preferences::removeAll();
        QQmlEngine engine;
        QQuickWindow window;
        App app;
        app.serve(&engine);
        app.add<ScenesManager>().setStage(&engine, window.contentItem());
        auto &shop = app.add<ShopScenes>();
        shop.keepPurchaseResult({}, {}, {}, u"seller's"_s);
        shop.showShopPurchaseResult({}, {}, u"read"_s);
        QSignalSpy read(&shop, &ShopScenes::purchaseResultRead);
        app.get<ScenesManager>().closeCurrentPopupScene();
        QTRY_COMPARE(read.size(), 1);
        shop.forgetPurchaseResult(u"seller's"_s);
        App next;
        next.serve(&engine);
        next.add<ScenesManager>().setStage(&engine, window.contentItem());
        QSignalSpy toldAgain(&next.add<ShopScenes>(), &ShopScenes::purchasedLayerDisplayed);
        next.get<ShopScenes>().showUnreadPurchaseResults();
        QCOMPARE(toldAgain.size(), 0);
    }
};

HOUSE_TEST(ShopScenesTest)
#include "tst_shopscenes.moc"
