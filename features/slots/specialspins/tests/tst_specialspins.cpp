/*
 * Checks what a player notices of booked free spins: the badge on a game's icon, the lobby row, a
 * wallet that free rounds leave alone, and how a reward's text is read. The badge and reward tests
 * share one client that runs from the first test to the last, while the two that look at screens
 * drive a Road of their own.
 */
#include "features/slots/specialspins/specialspins.h"
#include "framework/games/clusters.h"
#include "framework/games/gamesmanager.h"
#include "framework/rewards/rewards.h"
#include "tests/support/road.h"
#include "tests/testclient.h"

class SpecialSpinsTest : public QObject
{
    Q_OBJECT

    TestClient m_client;

    QString badge() const
    {
        const auto *game = m_client.get<GamesManager>().game(u"moon-owl"_s);
        // An icon may carry badges in other places too, so the one at the side is picked. Its
        // picture "rewards/freespins" is cut to "freespins", which gives "10x freespins".
        for (const auto &badge : m_client.get<GameBadges>().badgesOf(*game, {})) {
            if (badge.place == GameBadge::Place::Side)
                return badge.text + u' ' + badge.picture.section(u'/', 1);
        }
        return {};
    }

private Q_SLOTS:
    void initTestCase() { m_client.start(); }
    void cleanupTestCase() { m_client.stop(); }

    void bookings_addUp_andSpecialOnesGoFirst()
    {
        m_client.turn(u"special-spins.free"_s);
        QTRY_COMPARE(badge(), u"10x freespins"_s);
        m_client.turn(u"special-spins.free"_s);
        QTRY_COMPARE(badge(), u"20x freespins"_s);
        // Ten special spins now hide the twenty free ones, because the kinds are not summed
        // together.
        m_client.turn(u"special-spins.special"_s);
        QTRY_COMPARE(badge(), u"10x special-spins"_s);
    }

    void bookingThatIsToldTwice_countsOnce()
    {
        // Both pushes carry the id b9, so the second overwrites the first and the sum stays 5.
        Road road;
        for (int i = 0; i < 2; ++i)
            road.push(R"({"s":"suite","target":"user","type":"freespins-booked","payload":{"b9":{"_id":"b9","variant":)"
                      R"("spins","type":"slot","value":"dino-derby","amount":5,"betAmount":500}}})");
        road.see("5x");
        road.seeNo("10x");
    }

    void spins_bringTheirGameARowAndSkipTheBet_untilTheyAreGone()
    {
        Road road;
        auto &clusters = road.get<Clusters>();
        road.turn("special-spins.free");
        road.waitUntil("the row has the game", [&] { return clusters.isGameInCluster(u"freespins"_s, u"moon-owl"_s); });
        clusters.showCategory(u"freespins"_s);
        road.see("lobby.category_freespins");
        road.see("10x");
        road.picture("row");
        road.tap("Moon Owl");
        road.waitForScene("play/scenes/play");
        // A lost round wins nothing, so an equal balance afterwards shows that no bet was taken.
        const auto chips = road.get<UserData>().walletChips();
        road.turn("play.round=loss");
        road.turn("play.rounds=10");
        road.settle();
        QCOMPARE(road.get<UserData>().walletChips(), chips);
        road.waitUntil("the row is gone", [&] { return clusters.games(u"freespins"_s).isEmpty(); });
        road.back();
        road.seeNo("10x");
    }

    void reward_takesItsGameAndKindFromItsText_data()
    {
        QTest::addColumn<QString>("data");
        QTest::addColumn<QString>("reward"); // key, game, bet
        QTest::newRow("special") << u"targetValue=moon-owl|variant=special-spins|betAmount=500"_s
                                 << u"special-spins moon-owl 500"_s;
        // The plain variant leaves the key alone, and the missing bet leaves a blank at the end.
        QTest::newRow("free") << u"targetValue=moon-owl|variant=spins"_s << u"freespins moon-owl "_s;
        QTest::newRow("none") << u""_s << u"freespins  "_s;
        // The part "=" has an empty name and is passed over; "variant" has no value, so the key
        // stays.
        QTest::newRow("rubbish") << u"||=|variant"_s << u"freespins  "_s;
    }
    void reward_takesItsGameAndKindFromItsText()
    {
        QFETCH(QString, data);
        SerializedReward sent;
        sent.type = u"freespins"_s;
        sent.data = data;
        const auto reward = m_client.get<RewardHelper>().toReward(sent);
        QTEST(QStringList({reward.key, reward.source.subType, reward.source.extra}).join(u' '), "reward");
    }
};

HOUSE_TEST(SpecialSpinsTest)
#include "tst_specialspins.moc"
