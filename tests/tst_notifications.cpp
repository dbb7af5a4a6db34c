#include "framework/scenes/notifications.h"
#include "framework/scenes/stage.h"
#include "tests/hand.h"
#include "tests/watchedclient.h"
#include "ui/rewards/rewardflights.h"

/// Banners: which news are told, and what a banner leaves alone.
class NotificationsTest : public QObject
{
    Q_OBJECT

    WatchedClient m_client;

    /// What a push message of that payload leads to.
    QString heard(const char *payload)
    {
        QString type;
        auto &notifications = m_client.get<Notifications>();
        const auto connection = connect(&notifications, &Notifications::notificationReceived, this,
                                        [&](const QString &told) { type = told; });
        notifications.parse(Json::object({{"payload", Json::parse(payload)}}));
        disconnect(connection);
        return type;
    }

private Q_SLOTS:
    void initTestCase()
    {
        m_client.open({.lobby = false});
        QTRY_VERIFY(m_client.isStarted());
    }
    void cleanupTestCase() { m_client.main.reset(); }

    void newsOfOthers_comeOnceInAWhile()
    {
        QCOMPARE(heard(R"({"type":"jackpot","name":"Orion"})"), QString());
        QCOMPARE(heard(R"({"type":"club","name":"Orion"})"), u"club"_s);
        QCOMPARE(heard(R"({"type":"club","name":"Luna"})"), QString());
        QCOMPARE(heard(R"({"name":"Luna"})"), QString());
    }

    void newsOfThisPlayer_alwaysCome()
    {
        auto &user = m_client.get<UserData>();
        user.set(Records::read<UserResponseData>(Json::object({{"id", user.id()}, {"name", "a"}})));
        QCOMPARE(heard(R"({"type":"jackpot","avatar":{"name":"a"}})"), u"jackpot"_s);
        // Not everything with an "a" in it is about a player of that name.
        QCOMPARE(heard(R"({"type":"jackpot","avatar":{"name":"Luna"}})"), QString());
    }

    void banner_leavesPopupsAlone_andEndsByItself()
    {
        auto &notifications = m_client.get<Notifications>();
        auto &scenes = m_client.get<ScenesManager>();
        QSignalSpy activated(&scenes, &ScenesManager::sceneActivated);
        static int removed = 0;
        connect(&scenes, &ScenesManager::sceneRemoved, &notifications,
                [](const QString &address) { removed += address == u"notifications/scenes/notification"; });
        notifications.show({.view = u"common/badconnection"_s, .time = 900ms, .isNews = false});
        notifications.show({.view = u"common/badconnection"_s, .isNews = false});
        QCOMPARE(activated.size(), 1);
        QVERIFY(!scenes.isPopUpVisible());
        scenes.queuePopupScene(u"outside/chat"_s, Occasion::News);
        QTRY_VERIFY(scenes.isSceneOpen(u"outside/chat"_s));
        scenes.closeCurrentPopupScene();
        QVERIFY(!scenes.isSceneOpen(u"outside/chat"_s));
        QVERIFY(!notifications.view().isEmpty());
        m_client.takePicture(u"banner"_s);
        QTRY_COMPARE(removed, 1);
        QVERIFY(notifications.view().isEmpty());
    }

    void news_lieOverNoPopup_data()
    {
        QTest::addColumn<bool>("ofOthers");
        QTest::newRow("the player's own wait") << false;
        QTest::newRow("those of others don't") << true;
    }
    void news_lieOverNoPopup()
    {
        QFETCH(bool, ofOthers);
        auto &notifications = m_client.get<Notifications>();
        auto &scenes = m_client.get<ScenesManager>();
        const Notice news{.view = u"common/badconnection"_s, .time = 60s, .ofOthers = ofOthers};
        QVERIFY(scenes.showPopupScene(u"outside/chat"_s));
        notifications.show(news);
        QVERIFY(notifications.view().isEmpty());
        scenes.closeAllPopupScenes();
        QTRY_VERIFY(!scenes.isPopUpVisible());
        if (ofOthers)
            notifications.show(news);
        else
            QTRY_VERIFY(!notifications.view().isEmpty());
        QVERIFY(!notifications.view().isEmpty());
        QVERIFY(scenes.showPopupScene(u"outside/chat"_s));
        QVERIFY(notifications.isLeaving());
        QTRY_VERIFY(notifications.view().isEmpty());
        scenes.closeAllPopupScenes();
        if (!ofOthers)
            QTRY_VERIFY(!notifications.view().isEmpty());
        notifications.close();
        QTRY_VERIFY(notifications.view().isEmpty());
    }

    void newsThatHoldNoMore_areDroppedWhileTheyWait()
    {
        auto &notifications = m_client.get<Notifications>();
        auto &scenes = m_client.get<ScenesManager>();
        QVERIFY(scenes.showPopupScene(u"outside/chat"_s));
        notifications.show({.view = u"special-spins/notice"_s, .holds = [] { return false; }});
        notifications.show({.view = u"common/badconnection"_s, .holds = [] { return true; }});
        scenes.closeAllPopupScenes();
        QTRY_VERIFY(!notifications.view().isEmpty());
        QVERIFY(notifications.view().path().endsWith(u"/badconnection.qml"_s, Qt::CaseInsensitive));
        notifications.close();
        QTRY_VERIFY(notifications.view().isEmpty());
    }

    void tapThatComesTooLateForABanner_reachesNothingBelow()
    {
        struct Button : QQuickItem {
            using QQuickItem::QQuickItem;
            void mousePressEvent(QMouseEvent *) override { ++taps; }
            int taps = 0;
        };
        auto *stage = m_client.get<Stage>().item();
        Button button(stage);
        button.setZ(999); // above all scenes
        button.setSize(stage->size());
        button.setAcceptedMouseButtons(Qt::LeftButton);
        const auto tap = [stage] {
            const auto place = stage->mapToScene({stage->width() / 2 + 200, 120}).toPoint();
            Hand::tap(*stage->window(), place);
        };
        auto &notifications = m_client.get<Notifications>();
        notifications.showInstead({.view = u"special-spins/won"_s, .data = {{u"game"_s, u"moon-owl"_s}}, .time = 2s});
        QTRY_VERIFY(!notifications.view().isEmpty() && notifications.isLeaving());
        QTRY_VERIFY(notifications.view().isEmpty());
        tap();
        QCOMPARE(button.taps, 0);
        QTest::qWait(1000);
        tap();
        QCOMPARE(button.taps, 1);
    }

    /// Else the next prize would find its rewards in it.
    void purseThatIsSentAwayBeforeItCame_isGone()
    {
        auto *stage = m_client.get<Stage>().item();
        const auto purse = [stage] {
            const auto items = stage->childItems();
            const auto found = std::ranges::find_if(
                items, [](const QQuickItem *item) { return item->metaObject()->indexOfMethod("take(QVariant)") >= 0; });
            return QPointer(found == items.end() ? nullptr : *found);
        };
        m_client.get<RewardFlights>().send({QVariant::fromValue(Reward{.key = u"unheard-of"_s, .amount = 10})}, stage);
        const auto sent = purse();
        QVERIFY(sent);
        QMetaObject::invokeMethod(sent, "leave");
        QTRY_VERIFY(!sent);
    }
};

HOUSE_TEST(NotificationsTest)
#include "tst_notifications.moc"
