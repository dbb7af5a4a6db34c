#include "features/lobby/gamelist/gamelist.h"

#include "app/core.h"
#include "framework/games/gamesmanager.h"
#include "framework/scenes/scenesmanager.h"
#include "tests/housetest.h"

#include <QAbstractItemModelTester>
#include <QQmlComponent>
#include <QRandomGenerator>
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
            app.add<ScenesManager>();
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

    /// Where the games of some windows begin on the screen, in their order, each as "category game".
    static QList<std::pair<qreal, QString>> places(const GameList &list, const QList<CellWindow *> &windows)
    {
        QList<std::pair<qreal, QString>> places;
        for (const auto *window : windows) {
            const auto roles = window->roleNames();
            for (int i = 0; i < window->rowCount(); ++i) {
                const auto cell = window->index(i).data(roles.key("cell")).value<Cell>();
                const qreal place = list.origin() + cell.position - list.property("position").toReal();
                if (!window->index(i).data(roles.key("shown")).toBool())
                    continue;
                for (const auto &game : cell.games)
                    places += {place, cell.category + u' ' + game};
            }
        }
        std::ranges::stable_sort(places, {}, &std::pair<qreal, QString>::first);
        return places;
    }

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

    void list_keepsItsPlaceWhenARowIsSortedAnew()
    {
        const Client client;
        auto &list = *client.list;
        client.show({u"new: a b c d"_s, u"best: e f g h i j k l"_s, u"old: m n"_s});
        const auto before = list.positionOf(u"best"_s);
        list.setPosition(before + 5);
        client.show({u"new: a b c d"_s, u"best: l k j i h g f e"_s, u"old: m n"_s});
        QCOMPARE(list.positionOf(u"best"_s), before);
    }

    /// Rows with games that nobody knows, games named twice, rows without games, and rows that come, go and move.
    void list_staysWholeAndWhereItWas_whateverTheBackendSends()
    {
        const Client client;
        auto &list = *client.list;
        QRandomGenerator random(7);
        const auto randomRows = [&random] {
            QList<GamesCategory> rows;
            for (char16_t name = u'A'; name <= u'L'; ++name) {
                if (random.bounded(4) == 0)
                    continue;
                GamesCategory row{QString(name), {}, {}};
                for (int i = random.bounded(14); i > 0; --i)
                    row.games += QString(char16_t(u'a' + random.bounded(30))); // the last four don't exist
                rows.insert(random.bounded(8) == 0 ? 0 : rows.size(), row);
            }
            return rows;
        };
        int stayed = 0;
        for (int round = 0; round < 500; ++round) {
            list.setProperty("position", list.origin() + random.bounded(qMax(1.0, list.length() - 600)));
            const bool isAtStart = list.property("position").toReal() <= list.origin();
            const auto before = places(list, {list.icons(), list.towers()});
            if (random.bounded(3) == 0 && !list.categories().isEmpty())
                list.toggle(list.categories().constFirst().name);
            else
                list.setCategories(randomRows());

            list.setExtent(1'000'000); // all of it
            const auto after = places(list, {list.icons(), list.towers(), list.toggles()});
            list.setExtent(600);
            for (const auto &[place, game] : before) {
                const auto same = std::ranges::find(after, game, &std::pair<qreal, QString>::second);
                if (place + list.icon().width() <= 0 || same == after.end() || isAtStart)
                    continue;
                QCOMPARE(same->first, place);
                ++stayed;
                break;
            }
            QSet<QString> games;
            for (const auto &[place, game] : after)
                games += game;
            QCOMPARE(games.size(), after.size()); // none is there twice
        }
        QVERIFY2(stayed > 100, qPrintable(QString::number(stayed)));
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
