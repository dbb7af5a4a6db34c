#include "app/player/userdata.h"
#include "features/slots/flashwin/flashwin.h"
#include "framework/games/clusters.h"
#include "framework/games/gamesmanager.h"
#include "framework/scenes/notifications.h"
#include "framework/scenes/scenesmanager.h"
#include "tests/testclient.h"

static const auto buyLayer = u"megaflashwin/scenes/buylayer"_s;

class FlashWinTest : public QObject
{
    Q_OBJECT

    TestClient m_client;

    /// What a tap on the game's icon opens.
    QString tapped(const QString &slug) const
    {
        auto &scenes = m_client.get<ScenesManager>();
        if (!m_client.get<GameBadges>().tap(*m_client.get<GamesManager>().game(slug), {}))
            return u"game"_s;
        const auto *popup = scenes.scene(buyLayer);
        const auto opened = popup ? popup->parameter().toMap()[u"game"_s].toString() : QString();
        scenes.closeScene(buyLayer);
        return u"offer of "_s + opened;
    }
    bool isInLobby() const
    {
        const auto rows = m_client.get<Clusters>().categories();
        return std::ranges::find(rows, u"flash"_s, &GamesCategory::name) != rows.end();
    }
    qsizetype tiles() const
    {
        return m_client.get<TeaserManager>().teaserFromFeature(Teaser::Type::Lobby, u"mega-flash-win"_s).size();
    }

private Q_SLOTS:
    void initTestCase() { m_client.start(); }
    void cleanupTestCase() { m_client.stop(); }

    void event_comesAndGoesWithTheHeartbeat()
    {
        m_client.turn(u"event.flash-nights"_s, u"off"_s);
        m_client.heartbeat();
        QCOMPARE(tiles(), 0);
        QTRY_VERIFY(!isInLobby());
        QCOMPARE(tapped(u"candy-king"_s), u"game"_s);
        m_client.turn(u"event.flash-nights"_s, u"on"_s);
        m_client.heartbeat();
        QTRY_COMPARE(tiles(), 1);
        QTRY_VERIFY(isInLobby());
        QCOMPARE(tapped(u"candy-king"_s), u"offer of candy-king"_s);
    }

    void disabledEvent_hasNoRowInTheLobby()
    {
        m_client.script("heartbeat", R"({"change":{"featureList":{"mega-flash-win":{"enabled":false}}}})");
        m_client.heartbeat();
        QTRY_VERIFY(!isInLobby());
        m_client.heartbeat();
        QTRY_VERIFY(isInLobby() && m_client.get<FlashWin>().isActive());
    }

    void refusedUnlock_isSentOnceSaysSoAndClosesTheOffer()
    {
        auto &scenes = m_client.get<ScenesManager>();
        scenes.showPopupScene(buyLayer, {{u"game"_s, u"moon-owl"_s}});
        m_client.get<FlashWin>().unlock(u"moon-owl"_s, u"day"_s);
        m_client.get<FlashWin>().unlock(u"moon-owl"_s, u"week"_s);
        QTRY_COMPARE(m_client.get<Notifications>().view(), ScenesManager::viewAt(u"common/failure"_s));
        QVERIFY(!m_client.get<Notifications>().view().isEmpty());
        QCOMPARE(m_client.requests(u"flash-wins/event/unlock/slot"_s), 1);
        QVERIFY(!scenes.isSceneOpen(buyLayer));
    }

    void heartbeatWithoutEvents_endsNone()
    {
        m_client.script("heartbeat", R"({"answer":{"status":200,"user":{"id":"u-1","level":50}}})");
        QVERIFY(!QCoro::waitFor(HeartbeatApi::send(m_client.main->app(), {})).heartbeat);
    }

    void unlockedGame_opensAtOnceAndStaysOpen()
    {
        const QSignalSpy started(&m_client.get<GamesManager>(), &GamesManager::startingGameChanged);
        const int jokers = m_client.get<UserData>().walletJoker();
        m_client.script("flash-wins/event/unlock/slot", R"({"status":500})"); // it is paid all the same
        m_client.get<FlashWin>().unlock(u"candy-king"_s, u"day"_s);
        QTRY_VERIFY(!started.isEmpty());
        QCOMPARE(tapped(u"candy-king"_s), u"game"_s);
        QCOMPARE(tapped(u"cobra-quest"_s), u"offer of cobra-quest"_s);
        QTRY_COMPARE(m_client.get<UserData>().walletJoker(), jokers - 5);
    }

    void playerWithTooFewJokers_isToldSoAndPaysNothing()
    {
        auto &scenes = m_client.get<ScenesManager>();
        scenes.showPopupScene(buyLayer, {{u"game"_s, u"cobra-quest"_s}});
        m_client.get<FlashWin>().unlock(u"cobra-quest"_s, u"bundle"_s);
        QTRY_VERIFY(scenes.isSceneOpen(u"confirmation/confirmation"_s));
        QCOMPARE(m_client.requests(u"flash-wins/event/unlock/bundle"_s), 0);
        scenes.scene(u"confirmation/confirmation"_s)->closeScene(3); // to the shop, which no popup may hide
        QTRY_VERIFY(scenes.isSceneOpen(u"shop/v2/scenes/shopv2"_s));
        QVERIFY(!scenes.isSceneOpen(buyLayer));
    }
};

HOUSE_TEST(FlashWinTest)
#include "tst_flashwin.moc"
