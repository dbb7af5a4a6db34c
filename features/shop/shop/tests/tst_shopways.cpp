#include "app/push/coreparsers.h"
#include "features/shop/shop/shopvisit.h"
#include "framework/scenes/scenesmanager.h"
#include "framework/scenes/shopscenes.h"
#include "tests/hand.h"
#include "tests/housetest.h"
#include "tests/support/road.h"

#include <QFileOpenEvent>
#include <QQuickWindow>
#include <QSignalSpy>

/// Ways into the shop and through it that a road file can't tell.
class ShopWaysTest : public QObject
{
    Q_OBJECT

private Q_SLOTS:
    void link_fillsInItsCoupon()
    {
        Road road;
        QFileOpenEvent link(QUrl(QStringLiteral("casino://open?app_cmd=coupon&app_cmd_param=WELCOME")));
        QCoreApplication::sendEvent(QCoreApplication::instance(), &link);
        road.waitForScene("shop/v2/scenes/redeemcoupon");
        road.tap("coupon.redeem");
        road.see("250 000");
    }

    void menu_followsTheHand()
    {
        Road road;
        road.tap("topbar.shop");
        road.tap("shop.side_nav_button_title_free_spins");
        const auto *shop = road.get<ScenesManager>().currentOverlay();
        const auto *visit = shop ? shop->findChild<ShopVisit *>() : nullptr;
        QVERIFY(visit);
        QCOMPARE(visit->property("section").toInt(), int(ShopCategory::Spins));
        const QSignalSpy pulled(visit, &ShopVisit::jumped);
        road.drag("Show more, *Daily jokers", {900, 0});
        road.waitUntil("another section", [&] { return visit->property("section").toInt() < ShopCategory::Spins; });
        QCOMPARE(pulled.size(), 0);
    }

    /// It comes into view from under the second tap.
    void cutCard_canBeTappedTwice()
    {
        Road road({.speed = 1});
        road.tap("topbar.shop");
        road.settle();
        const QPoint edge(road.window().width() - 2, road.window().height() / 2);
        Hand::tap(road.window(), edge);
        Hand::press(road.window(), edge);
        road.runUntil([] { return false; }, std::chrono::milliseconds(500));
        Hand::release(road.window(), edge);
    }

    /// The game plays by itself: the next round begins before the page has shown the last one.
    void thanksInAGame_waitForTheRoundUnderWay()
    {
        Road road;
        road.play("moon-owl");
        const auto play = [&parsers = road.get<CoreParsers>()] { Q_EMIT parsers.betReceived(1000); };
        QTimer rounds;
        connect(&rounds, &QTimer::timeout, &rounds, play);
        rounds.start(std::chrono::seconds(1));
        play();
        road.get<ShopScenes>().showShopPurchaseResult(Json::parse(R"({"goods": [{"type": "chips", "amount": 5}]})"));
        QVERIFY(!road.get<ScenesManager>().isPopUpVisible());
        road.waitForScene("shop/scenes/purchased/purchased");
    }
};

HOUSE_TEST(ShopWaysTest)
#include "tst_shopways.moc"
