#include "features/lobby/gamelist/gametile.h"

#include "app/core.h"
#include "assets/assetmanager.h"
#include "assets/content/downloads.h"
#include "framework/content/remoteassets.h"
#include "framework/games/gamesmanager.h"
#include "framework/games/loyaltylevel.h"
#include "framework/scenes/scenesmanager.h"
#include "framework/scenes/stage.h"
#include "framework/texts/localization.h"
#include "tests/housetest.h"

#include <QQmlComponent>
#include <QQuickWindow>

using namespace Qt::StringLiterals;

/// The list as the player has it in hand.
class GameListViewTest : public QObject
{
    Q_OBJECT

    QQuickWindow m_window;
    App m_app;
    QQmlEngine m_engine;

    std::unique_ptr<QQuickItem> create(const QByteArray &arrangement)
    {
        QQmlComponent component(&m_engine);
        component.setData("import Casino.GameList\nGameListView { width: 1280; height: 500; arrangement: GameList."
                              + arrangement + " }",
                          {});
        if (component.isError())
            qFatal("%s", qPrintable(component.errorString()));
        std::unique_ptr<QQuickItem> view(qobject_cast<QQuickItem *>(
            component.createWithInitialProperties({{u"parent"_s, QVariant::fromValue(m_window.contentItem())}})));
        return view;
    }

    /// Ten rows of twelve games, without those that are left out.
    static void show(QQuickItem &view, const QStringList &leftOut = {})
    {
        QList<GamesCategory> rows;
        for (char16_t name = u'A'; name <= u'J'; ++name) {
            GamesCategory row{QString(name), {}, {}};
            for (int i = 0; i < 12; ++i)
                row.games += u"%1%2"_s.arg(QChar(name)).arg(i);
            if (!leftOut.contains(row.name))
                rows += row;
        }
        view.setProperty("categories", QVariant::fromValue(rows));
    }

    static void collect(const QQuickItem &item, QMap<QString, QPointF> &places)
    {
        if (!item.isVisible())
            return;
        const auto *tile = qobject_cast<const GameTile *>(&item);
        if (tile && tile->isEnabled() && QRectF(0, 0, 1280, 500).contains(tile->mapToScene(QPointF(1, 1))))
            places[tile->game()] = tile->mapToScene({});
        for (const auto *child : item.childItems())
            collect(*child, places);
    }
    /// The games on the screen.
    static QMap<QString, QPointF> games(const QQuickItem &view)
    {
        QMap<QString, QPointF> places;
        collect(view, places);
        return places;
    }

private Q_SLOTS:
    void initTestCase()
    {
        m_window.resize(1280, 720);
        m_window.show();
        m_app.serve(&m_engine);
        addCore(m_app, {.server = u"http://127.0.0.1:9"_s});
        m_app.add<Downloads>(m_app.scope());
        m_app.add<RemoteAssets>();
        m_app.add<AssetManager>();
        m_app.add<Stage>().showIn(m_window);
        m_app.add<ScenesManager>();
        m_app.add<LocalizationManager>();
        QList<Game> games;
        for (char16_t name = u'A'; name <= u'J'; ++name) {
            for (int i = 0; i < 12; ++i)
                games += {.slug = u"%1%2"_s.arg(QChar(name)).arg(i)};
        }
        m_app.add<GamesManager>().setGames(games);
        m_app.add<GameBadges>();
        m_app.add<LoyaltyLevel>();
        m_app.add<GameIcons>();
    }
    void cleanupTestCase() { m_app.scope().cancel(); }

    void games_stayInPlace_whenRowsBeforeThemComeAndGo_data()
    {
        QTest::addColumn<QByteArray>("arrangement");
        QTest::addColumn<bool>("moving");
        for (const QByteArray arrangement : {"Row", "Blocks"}) {
            QTest::newRow(arrangement + " at rest") << arrangement << false;
            QTest::newRow(arrangement + " under way") << arrangement << true;
        }
    }
    void games_stayInPlace_whenRowsBeforeThemComeAndGo()
    {
        QFETCH(QByteArray, arrangement);
        QFETCH(bool, moving);
        const bool sideways = arrangement == "Row";
        const auto view = create(arrangement);
        show(*view, {u"C"_s});
        const char *position = sideways ? "contentX" : "contentY";
        view->setProperty(position, 1500);
        if (moving) {
            QMetaObject::invokeMethod(view.get(), "flick", Q_ARG(qreal, sideways ? -900 : 0),
                                      Q_ARG(qreal, sideways ? 0 : -900));
            QTRY_VERIFY(view->property(position).toReal() > 1520);
        }
        const auto before = games(*view);
        QVERIFY(before.size() >= 8);
        for (const QStringList &leftOut : {QStringList{u"A"_s}, {u"A"_s, u"B"_s, u"C"_s}, {}}) {
            show(*view, leftOut);
            QCOMPARE(games(*view), before);
            if (!moving)
                QTest::qWait(50); // nothing pulls it away later
            QVERIFY(moving || games(*view) == before);
        }
    }

    void lastGames_areInView_whenTheListGetsShorterThanItWas()
    {
        const auto view = create("Row");
        show(*view);
        view->setProperty("contentX", view->property("contentWidth").toReal() - 1280);
        show(*view, {u"E"_s, u"F"_s, u"G"_s, u"H"_s, u"I"_s, u"J"_s});
        QTRY_VERIFY(games(*view).size() >= 4);
    }
};

HOUSE_TEST(GameListViewTest)
#include "tst_gamelistview.moc"
