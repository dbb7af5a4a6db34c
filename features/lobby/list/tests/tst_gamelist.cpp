#include "features/lobby/list/gamelist.h"

#include "app/core.h"
#include "framework/games/gamesmanager.h"
#include "tests/housetest.h"

#include <QAbstractItemModelTester>
#include <QQmlComponent>
#include <QSignalSpy>

using namespace Qt::StringLiterals;
using Cell = GameListLayout::Cell;

static QList<Cell> row(int count, qreal size)
{
    QList<Cell> cells;
    for (int i = 0; i < count; ++i)
        cells += Cell{.kind = Cell::Icons, .position = i * size, .size = size, .games = {QString::number(i)}};
    return cells;
}

/// The games in view by the row that shows them, "-" for an idle row.
static QString shown(const CellWindow &window)
{
    const auto roles = window.roleNames();
    QStringList games;
    for (int i = 0; i < window.rowCount(); ++i) {
        const auto value = [&](const char *role) { return window.index(i).data(roles.key(role)); };
        games += value("shown").toBool() ? value("cell").value<Cell>().games.join(u'+') : u"-"_s;
    }
    return games.join(u' ');
}

class GameListTest : public QObject
{
    Q_OBJECT

    struct Client {
        QQmlEngine engine;
        App app;
        std::unique_ptr<GameList> list;

        Client()
        {
            app.serve(&engine);
            addCore(app, {.server = u"http://127.0.0.1:9"_s});
            QList<Game> games;
            for (char16_t letter = u'a'; letter <= u'z'; ++letter)
                games += {.slug = QString(letter)};
            app.add<GamesManager>().setGames(games);
            QQmlComponent component(&engine);
            component.setData("import Casino.GameList\nGameList { across: 700; extent: 600 }", {});
            list.reset(qobject_cast<GameList *>(component.create()));
        }
        /// "new: a b c"
        void show(const QStringList &categories) const
        {
            QList<GamesCategory> rows;
            for (const auto &category : categories)
                rows += {category.section(u':', 0, 0), category.section(u": "_s, 1).split(u' '), {}};
            list->setCategories(rows);
        }
    };

private Q_SLOTS:
    void window_reusesItsRows()
    {
        CellWindow window;
        const QAbstractItemModelTester tester(&window, QAbstractItemModelTester::FailureReportingMode::Fatal);
        QSignalSpy changes(&window, &CellWindow::dataChanged);
        window.setCells(row(2000, 100));
        window.setView(0, 300);
        QCOMPARE(shown(window), u"0 1 2"_s);
        window.setView(100, 400);
        QCOMPARE(shown(window), u"3 1 2"_s);
        changes.clear();
        window.setView(100, 400);
        QCOMPARE(changes.size(), 0);
        window.setView(150'000, 150'300);
        QCOMPARE(shown(window), u"1500 1501 1502"_s);
        window.setView(150'001, 150'301); // a fourth one peeps in
        QCOMPARE(shown(window), u"1500 1501 1502 1503"_s);
        window.setView(-500, 50);
        QCOMPARE(shown(window), u"0 - - -"_s);
        window.setCells({});
        window.setView(0, 300);
        QCOMPARE(shown(window), u"- - - -"_s);
    }

    void list_keepsItsPlaceWhenSomethingChangesBefore()
    {
        const Client client;
        auto &list = *client.list;
        client.show({u"new: a b c d"_s, u"old: e f g h"_s});
        const auto placeOf = [&](const QString &category) { return list.positionOf(category); };
        const auto before = placeOf(u"old"_s);
        list.setPosition(before + 5);

        client.show({u"favorite: x"_s, u"new: a b c d"_s, u"old: e f g h"_s});
        QCOMPARE(placeOf(u"old"_s), before);
        QVERIFY(placeOf(u"favorite"_s) < 0);
        client.show({u"new: a b c d"_s, u"old: f g h"_s}); // the first game in view is gone
        QVERIFY(qAbs(placeOf(u"old"_s) - before) <= list.icon().width() + 12);
    }

    void list_atTheStartShowsWhatComesFirst()
    {
        const Client client;
        client.show({u"new: a b c d"_s});
        client.list->setPosition(client.list->origin());
        client.show({u"favorite: x"_s, u"new: a b c d"_s});
        QCOMPARE(client.list->positionOf(u"favorite"_s), client.list->origin());
    }
};

HOUSE_TEST(GameListTest)
#include "tst_gamelist.moc"
