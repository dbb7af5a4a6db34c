#include "gamelistlayout.h"

using namespace Qt::StringLiterals;

namespace GameListLayout {

namespace {

constexpr int shownWhenClosed = 4;
constexpr int shownOnToggle = 3;
constexpr int rowsWhenClosed = 2;

/// The games of a category that exist, each once.
QStringList knownGames(const GamesCategory &category, const JackpotCount &jackpots)
{
    QStringList games;
    QSet<QString> seen;
    for (const auto &slug : category.games) {
        if (jackpots(slug) && !seen.contains(slug)) {
            seen += slug;
            games += slug;
        }
    }
    return games;
}

/// Puts cells one behind the other.
class Placer
{
public:
    void begin(const GamesCategory &category, bool open)
    {
        m_template = {.category = category.name, .customView = category.customView, .open = open};
    }
    Cell &add(Cell::Kind kind, qreal size, const QStringList &games = {})
    {
        auto cell = m_template;
        cell.kind = kind;
        cell.position = m_end;
        cell.size = size;
        cell.games = games;
        m_end += size;
        return cells.emplaceBack(std::move(cell));
    }
    /// In the same place as the last one.
    Cell &addBeside(Cell::Kind kind)
    {
        const qreal size = cells.last().size;
        m_end -= size;
        return add(kind, size);
    }
    void skip(qreal distance) { m_end += distance; }
    qreal end() const { return m_end; }

    QList<Cell> cells;

private:
    Cell m_template;
    qreal m_end = 0;
};

/// Games that stand above each other, or alone when they have several jackpots.
QList<QStringList> columnsOf(const QStringList &games, const JackpotCount &jackpots, int perColumn)
{
    QList<QStringList> columns;
    bool hasRoom = false;
    for (const auto &slug : games) {
        const bool alone = jackpots(slug).value_or(0) > 1;
        if (hasRoom && !alone)
            columns.last() += slug;
        else
            columns += QStringList{slug};
        hasRoom = !alone && columns.last().size() < perColumn;
    }
    return columns;
}

} // namespace

QList<Cell> layoutRow(const QList<GamesCategory> &categories, const JackpotCount &jackpots, const RowStyle &style,
                      const QSet<QString> &open)
{
    Placer placer;
    for (const auto &category : categories) {
        const auto games = knownGames(category, jackpots);
        if (games.isEmpty())
            continue;
        const bool isOpen = open.contains(category.name);
        const bool canClose = style.closes && category.name != u"all" && games.size() > shownWhenClosed;
        if (!placer.cells.isEmpty())
            placer.skip(style.group);
        placer.begin(category, isOpen);
        const auto header = placer.cells.size();
        placer.add(Cell::Header, 0);
        qsizetype first = 0;
        int hidden = 0;
        for (const auto &column : columnsOf(games, jackpots, style.perColumn)) {
            const bool beyond = canClose && first + column.size() > shownWhenClosed;
            first += column.size();
            hidden += beyond ? int(column.size()) : 0;
            if (beyond && !isOpen)
                continue;
            if (column.first() != games.first())
                placer.skip(style.gap);
            const bool tower = jackpots(column.first()) == 3;
            placer.add(tower ? Cell::Tower : Cell::Icons, tower ? style.tower : style.icon, column);
        }
        if (hidden > 0) {
            placer.skip(style.gap);
            const auto next = isOpen ? QStringList() : games.mid(games.size() - hidden, shownOnToggle);
            placer.add(Cell::Toggle, style.toggle, next).more = hidden;
        }
        placer.cells[header].size = placer.end() - placer.cells[header].position;
    }
    return placer.cells;
}

int iconsPerRow(qreal width, qreal leastIcon, qreal gap)
{
    return qMax(1, int((width + gap) / (leastIcon + gap)));
}

QList<Cell> layoutBlocks(const QList<GamesCategory> &categories, const JackpotCount &jackpots, const BlockStyle &style,
                         const QSet<QString> &open)
{
    Placer placer;
    for (const auto &category : categories) {
        const auto games = knownGames(category, jackpots);
        if (games.isEmpty())
            continue;
        const auto most = qsizetype(rowsWhenClosed) * style.perRow;
        const bool canClose = style.closes && category.name != u"all" && games.size() > most;
        const bool isOpen = open.contains(category.name);
        if (!placer.cells.isEmpty())
            placer.skip(style.group);
        placer.begin(category, isOpen);
        if (style.title > 0)
            placer.add(Cell::Header, style.title);
        const int more = canClose ? int(games.size() - most) : 0;
        if (canClose && style.title > 0)
            placer.addBeside(Cell::Toggle).more = more;
        const auto shown = canClose && !isOpen ? most : games.size();
        for (qsizetype i = 0; i < shown; i += style.perRow) {
            if (i > 0)
                placer.skip(style.gap);
            placer.add(Cell::Icons, style.icon, games.mid(i, style.perRow));
        }
        if (canClose && (isOpen || style.title <= 0))
            placer.add(Cell::Toggle, style.toggle).more = more;
    }
    return placer.cells;
}

} // namespace GameListLayout
