#include "features/lobby/gamelist/gamelistlayout.h"
#include "tests/housetest.h"

using namespace GameListLayout;
using namespace Qt::StringLiterals;

/// "a" to "z" have no jackpot, "2x" has two, "3x" three; "?" is unknown.
static std::optional<int> jackpots(const QString &slug)
{
    if (slug.startsWith(u'?'))
        return {};
    return slug.at(0).isDigit() ? slug.at(0).digitValue() : 0;
}

/// "hot: a b c" and "all: a", one behind the other.
static QList<GamesCategory> categories(const QString &text)
{
    QList<GamesCategory> categories;
    for (const auto &part : text.split(u", "_s)) {
        const auto games = part.section(u": "_s, 1).split(u' ', Qt::SkipEmptyParts);
        categories += {part.section(u':', 0, 0), games, {}};
    }
    return categories;
}

/// "# ab c" is a header with two columns, "T3x" a tower, "+" a toggle.
static QString drawn(const QList<Cell> &cells)
{
    QStringList drawn;
    for (const auto &cell : cells) {
        const auto games = cell.games.join(QString());
        drawn += cell.kind == Cell::Header ? u"#"_s
            : cell.kind == Cell::Toggle    ? u"+"_s
            : cell.kind == Cell::Tower     ? u"T"_s + games
                                           : games;
    }
    return drawn.join(u' ');
}

class GameListLayoutTest : public QObject
{
    Q_OBJECT
private Q_SLOTS:
    void blockWithoutATitle_hasItsToggleBelow()
    {
        const auto cells = layoutBlocks(categories(u"hot: a b c d e"_s), jackpots, {.perRow = 2, .title = 0}, {});
        QCOMPARE(drawn(cells), u"ab cd +"_s);
        QVERIFY(cells.last().size > 0);
    }

    void row_data()
    {
        QTest::addColumn<QString>("games");
        QTest::addColumn<QString>("closed");
        QTest::addColumn<QString>("open");
        const auto row = [](const char *name, const QString &games, const QString &closed, const QString &open = {}) {
            QTest::newRow(name) << games << closed << (open.isEmpty() ? closed : open);
        };
        row("four games are all there", u"x: a b c d"_s, u"# ab cd"_s);
        row("a fifth hides", u"x: a b c d e"_s, u"# ab cd +"_s, u"# ab cd e +"_s);
        row("a column across the limit hides whole", u"x: 2a b c d e f"_s, u"# 2a bc +"_s, u"# 2a bc de f +"_s);
        row("three jackpots make a tower", u"x: a 3b c"_s, u"# a T3b c"_s);
        row("the category of all is always open", u"all: a b c d e f"_s, u"# ab cd ef"_s);
        row("unknown games, and one named twice", u"x: a ?u b a c, y: ?u, z:"_s, u"# ab c"_s);
    }
    void row()
    {
        QFETCH(QString, games);
        QTEST(drawn(layoutRow(categories(games), jackpots, {}, {})), "closed");
        QTEST(drawn(layoutRow(categories(games), jackpots, {}, {u"x"_s})), "open");
    }

    void row_withOneGameAColumn()
    {
        QCOMPARE(drawn(layoutRow(categories(u"x: a b c"_s), jackpots, {.perColumn = 1}, {})), u"# a b c"_s);
    }

    void row_headersSpanTheirGames()
    {
        const RowStyle style{.icon = 100, .toggle = 50, .gap = 10, .group = 30};
        const auto cells = layoutRow(categories(u"x: a b c d e, y: a b"_s), jackpots, style, {});
        // Two columns and the toggle with two gaps, then the distance between groups
        QCOMPARE(cells[0].size, 100 + 10 + 100 + 10 + 50);
        QCOMPARE(cells[3].games, QStringList{u"e"_s});
        QCOMPARE(cells[4].kind, int(Cell::Header));
        QCOMPARE(cells[4].position, cells[0].end() + 30);
        QCOMPARE(cells[5].position, cells[4].position);
    }

    void blocks_data()
    {
        QTest::addColumn<QString>("games");
        QTest::addColumn<QString>("closed");
        QTest::addColumn<QString>("open");
        QTest::newRow("two full rows hide nothing") << u"x: a b c d e f"_s << u"# abc def"_s << u"# abc def"_s;
        QTest::newRow("the third row does") << u"x: a b c d e f g"_s << u"# + abc def"_s << u"# + abc def g +"_s;
        QTest::newRow("all") << u"all: a b c d e f g"_s << u"# abc def g"_s << u"# abc def g"_s;
        QTest::newRow("jackpots make no difference") << u"x: 3a 2b c"_s << u"# 3a2bc"_s << u"# 3a2bc"_s;
    }
    void blocks()
    {
        QFETCH(QString, games);
        QTEST(drawn(layoutBlocks(categories(games), jackpots, {.perRow = 3}, {})), "closed");
        QTEST(drawn(layoutBlocks(categories(games), jackpots, {.perRow = 3}, {u"x"_s})), "open");
    }

    void iconsPerRow_isOneAtLeast()
    {
        QCOMPARE(iconsPerRow(1232, 236, 12), 5);
        QCOMPARE(iconsPerRow(235, 236, 12), 1);
        QCOMPARE(iconsPerRow(0, 236, 12), 1);
    }
};

HOUSE_TEST(GameListLayoutTest)
#include "tst_gamelistlayout.moc"
