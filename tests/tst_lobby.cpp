#include "features/lobby/favorites/favorites.h"
#include "features/lobby/gamelist/gametile.h"
#include "features/lobby/lobby/lobby.h"
#include "features/status/highroller/highroller.h"
#include "framework/scenes/stage.h"
#include "tests/hand.h"
#include "tests/inspection.h"
#include "tests/watchedclient.h"

/// The lobby as a player has it before them, with all its games.
class LobbyTest : public QObject
{
    Q_OBJECT

    std::unique_ptr<WatchedClient> m_client;

    void open(const Options &options = {})
    {
        m_client->open(options);
        QTRY_VERIFY(m_client->isStarted());
    }
    Scene *lobby() const { return m_client->get<ScenesManager>().scene(u"lobby/scenes/lobby"_s); }

    /// The first one that can be seen.
    static QQuickItem *find(QQuickItem *item, const std::function<bool(const QQuickItem &)> &fits)
    {
        if (!item || !item->isVisible())
            return nullptr;
        const auto middle = item->mapToScene(item->boundingRect().center()).toPoint();
        if (fits(*item) && QRect({}, item->window()->size()).contains(middle))
            return item;
        for (auto *child : item->childItems()) {
            if (auto *found = find(child, fits))
                return found;
        }
        return nullptr;
    }
    QQuickItem *tile(const QString &game, const QString &category = u"hot"_s) const
    {
        return find(lobby(), [&](const QQuickItem &item) {
            const auto *tile = qobject_cast<const GameTile *>(&item);
            return tile && tile->game() == game && tile->category() == category;
        });
    }
    static QQuickItem *withText(QQuickItem *within, const QString &text)
    {
        return find(within, [&](const QQuickItem &item) { return item.property("text").toString().contains(text); });
    }
    void tap(QQuickItem *item)
    {
        QVERIFY(item);
        Hand::tap(*item->window(), item->mapToScene(item->boundingRect().center()).toPoint());
    }

private Q_SLOTS:
    void init() { m_client = std::make_unique<WatchedClient>(); }
    void cleanup() { m_client.reset(); }

    void lobby_isFitForPlayers_data()
    {
        QTest::addColumn<QString>("layout");
        QTest::addColumn<QString>("skin");
        for (const auto &layout : {u"row"_s, u"grid"_s}) {
            for (const auto &skin : {u"dravo"_s, u"tovrin"_s})
                QTest::newRow(qPrintable(layout + u' ' + skin)) << layout << skin;
        }
    }
    void lobby_isFitForPlayers()
    {
        QFETCH(QString, layout);
        QFETCH(QString, skin);
        m_client->turn(u"lobby.layout"_s, layout);
        open({.skin = skin, .config = {.locale = u"de_DE"_s}});
        m_client->get<Favorites>().set(u"frost-fox"_s, true); // a locked one, alone under a long title
        QTRY_VERIFY(withText(lobby(), m_client->text(u"flashwin.title"_s))); // a feature above the games
        for (const QSize size : {QSize(1280, 720), QSize(844, 390), QSize(960, 720)}) {
            m_client->main->window().resize(size);
            QTRY_COMPARE(m_client->main->window().contentItem()->size(), size);
            QCOMPARE(Inspection::faultsOf(lobby()).join(u'\n'), QString());
        }
    }

    void closedCategory_opensWithATap_andHomeClosesIt()
    {
        open();
        QTRY_VERIFY(tile(u"dino-derby"_s));
        QVERIFY(!tile(u"robo-riches"_s));
        tap(withText(lobby(), u"+20"_s));
        QTRY_VERIFY(tile(u"robo-riches"_s));
        tap(withText(lobby(), m_client->text(u"lobby.home"_s)));
        QTRY_VERIFY(!tile(u"robo-riches"_s));
    }

    void favoritesButton_withoutFavorites_saysHowToGetOne()
    {
        open();
        const auto button = m_client->text(u"lobby.favorites"_s);
        const auto hint = m_client->text(u"lobby.favorites_hint"_s);
        QTRY_VERIFY(withText(lobby(), button));
        QVERIFY(!withText(lobby(), hint));
        tap(withText(lobby(), button));
        QTRY_VERIFY(withText(lobby(), hint));
        m_client->takePicture(u"favorites-hint"_s);
        QTRY_VERIFY(!withText(lobby(), hint));
    }

    void lounge_showsItsGamesToHighrollers()
    {
        m_client->sandbox.turnAtStart({u"highroller.status=on"_s});
        open();
        QTRY_VERIFY(withText(lobby(), m_client->text(u"highroller.highroller_lobby"_s)));
        tap(withText(lobby(), m_client->text(u"highroller.highroller_lobby"_s)));
        QTRY_VERIFY(tile(m_client->get<Highroller>().games().constFirst(), u"upper-floor"_s));
    }

    void gameWithoutArt_showsItsName_data()
    {
        QTest::addColumn<QByteArray>("answer");
        QTest::newRow("missing") << QByteArray(R"({"times":99,"status":404,"text":"gone"})");
        QTest::newRow("no picture") << QByteArray(R"({"times":99,"text":"<html>Welcome to our hotel</html>"})");
    }
    void gameWithoutArt_showsItsName()
    {
        QFETCH(QByteArray, answer);
        m_client->script("app_production/games-live/magic-owl/thumbnail.png", answer);
        m_client->script("app_production/games-live/dragon-gems/fg_tower.png", answer);
        m_client->script("games/lobbyClusters", R"({"times":99,"change":{"lobbyClusters":
            {"gone":null,"hot":["nobody-knows","magic-owl","dino-derby","magic-owl","dragon-gems"]}}})");
        open();
        QTRY_VERIFY(withText(tile(u"magic-owl"_s), u"OWL"_s));
        QTRY_VERIFY(withText(tile(u"dragon-gems"_s), u"GEMS"_s));
        QVERIFY(tile(u"dino-derby"_s));
        QVERIFY(!withText(tile(u"dino-derby"_s), u"DERBY"_s));
        m_client->takePicture(u"games-without-art"_s);
    }

    void lobbyWithoutRows_saysSo_andAsksAgain()
    {
        m_client->script("games/lobbyClusters", R"({"status":500,"text":"Oops"})");
        open();
        const auto tryAgain = [this] {
            return find(lobby(), [this](const QQuickItem &item) {
                return item.inherits("ButtonBase") && item.property("text") == m_client->text(u"play.try_again"_s);
            });
        };
        QTRY_VERIFY(tryAgain());
        QCOMPARE(Inspection::faultsOf(lobby()).join(u'\n'), QString());
        m_client->takePicture(u"lobby-without-rows"_s);
        tap(tryAgain());
        QTRY_VERIFY(tile(u"dino-derby"_s));
        QVERIFY(!tryAgain());
    }

    void slowBackend_getsTheLoadingScreen_andTheLobbyEndsIt()
    {
        m_client->script("init", R"({"delayMs":1500})");
        m_client->open();
        const auto &scenes = m_client->get<ScenesManager>();
        QTRY_VERIFY(scenes.isSceneOpen(u"common/scenes/loading"_s));
        QVERIFY(scenes.scene(u"common/scenes/loading"_s)->window()->isVisible());
        QTRY_VERIFY(lobby());
        QVERIFY(!scenes.isSceneOpen(u"common/scenes/loading"_s));
    }
};

HOUSE_TEST(LobbyTest)
#include "tst_lobby.moc"
