#include "features/status/loyalty/loyalty.h"
#include "framework/games/gamesmanager.h"
#include "sandbox/server.h"
#include "tests/support/road.h"

#include "tests/housetest.h"

using namespace Qt::StringLiterals;

class LoyaltyTest : public QObject
{
    Q_OBJECT

private Q_SLOTS:
    void newGem_opensTheGamesThatWaitedForIt()
    {
        Road road({.switches = {"loyalty.level=1"}});
        const auto &games = road.get<GamesManager>().games();
        const auto game = std::ranges::find_if(
            games, [](const Game &game) { return game.unlockGroup == 2 && game.unlockLevel <= 12; });
        QVERIFY(game != games.end());
        const auto isLocked = [&] {
            return std::ranges::any_of(road.get<GameBadges>().badgesOf(*game, {}),
                                       [](const GameBadge &badge) { return badge.place == GameBadge::Place::Lock; });
        };
        QVERIFY(isLocked());
        road.turn("loyalty.up");
        road.waitForScene("loyalty/scenes/loyaltylevelup");
        QVERIFY(!isLocked());
    }

    void heartbeatWithoutAnEntry_leavesThatPartAsItWas()
    {
        Road road;
        const auto &loyalty = road.get<Loyalty>();
        const auto before = loyalty.standing();
        QCOMPARE(loyalty.offers().size(), 1);
        road.inSandbox([](Backend::Server &server) {
            server.amend("heartbeat", [](Backend::Player &, const Json &, const Json &answer) {
                QList<Json::Member> kept;
                for (const auto &[name, value] : answer.members()) {
                    if (!name.startsWith(u"loyalty"_s))
                        kept.emplaceBack(name.toUtf8(), value);
                }
                return Json::object(kept);
            });
        });
        road.turn("loyalty.offer=none"); // and a heartbeat
        road.settle();
        QCOMPARE(loyalty.standing(), before);
        QCOMPARE(loyalty.offers().size(), 1);
    }
};

HOUSE_TEST(LoyaltyTest)
#include "tst_loyalty.moc"
