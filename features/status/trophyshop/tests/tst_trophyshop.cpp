#include "features/status/trophyshop/trophyshop.h"
#include "framework/features/teaseractions.h"
#include "framework/links/appcommands.h"
#include "sandbox/server.h"
#include "tests/support/road.h"

#include "tests/housetest.h"

using namespace Qt::StringLiterals;

class TrophyShopTest : public QObject
{
    Q_OBJECT

private Q_SLOTS:
    void items_standOnTwoShelves_byPrice()
    {
        QList<Json> items;
        for (const int price : {30, 10, 20, 50, 10, 40, 20, 5}) {
            const auto rewards = Json::parse(price == 5 ? "[]" : R"([{"type": "chips"}])");
            items += Json::object({{"Id", items.size()}, {"Prize", price}, {"Rewards", rewards}});
        }
        QString order;
        for (const auto &shelf : TrophyAssortment::read(Json::object({{"items", Json::array(items)}})).shelves) {
            for (const auto &item : shelf)
                order += QString::number(item.id);
            order += u'/';
        }
        QCOMPARE(order, u"4260/153/"_s);
    }

    void balances_have64Bits_andAMessageWithoutGemsKeepsThem()
    {
        Road road;
        const auto &shop = road.get<TrophyShop>();
        road.inSandbox([](Backend::Server &server) {
            auto &player = *server.players.latest();
            server.grant(player, {{"achievement-gems", 5'000'000'000}});
            server.push(player, "_user_premiumshop", Json::parse(R"({"wallet": {"amount": 6000000000}})"));
        });
        road.waitUntil("the trophies", [&] { return shop.wallet() == 6'000'000'000; });
        QCOMPARE(shop.gemsWallet(), 5'000'000'120);
    }

    void refusal_isTold_andLeavesTheCardOnItsBuySide()
    {
        Road road;
        road.get<AppCommands>().run(u"open_premiumshop"_s, {});
        road.tap("5 Jokers,*");
        road.turn("time.minutes=4400");
        road.tap("premiumshop.buy");
        road.see("premiumshop.ended");
        road.settle();
        road.see("premiumshop.cancel");
        QCOMPARE(road.get<TrophyShop>().wallet(), 600);
    }

    void purchaseOnADeadLine_isSeenOnceItIsBack()
    {
        Road road;
        road.get<AppCommands>().run(u"open_premiumshop"_s, {});
        road.tap("5 Jokers,*");
        road.settle();
        road.turn("network.answers=none");
        road.tap("premiumshop.buy");
        road.tap("div.ok"); // "Please check your connection"
        road.see("div.no_answer");
        road.turn("network.answers=at once");
        road.see("Trophies 480");
        QCOMPARE(road.get<TrophyShop>().lowerShelf().first().amountLeft(), 2);
        QCOMPARE(road.requests("premiumshop/bookItem"), 1);
        road.takeComplaints();
    }

    void purchaseWithoutAWallet_asksForIt()
    {
        Road road;
        road.inSandbox([](Backend::Server &server) {
            server.amend("premiumshop/bookItem", [](Backend::Player &, const Json &, const Json &answer) {
                return answer.with("payload", answer["payload"].with("wallet", nullptr));
            });
        });
        road.get<TeaserActions>().run(u"open_trophyshop_goto"_s, {u"Joker"_s});
        road.tap("5 Jokers,*");
        road.tap("premiumshop.buy");
        road.see("Trophies 480");
        QCOMPARE(road.get<TrophyShop>().lowerShelf().first().amountLeft(), 2);
    }
};

HOUSE_TEST(TrophyShopTest)
#include "tst_trophyshop.moc"
