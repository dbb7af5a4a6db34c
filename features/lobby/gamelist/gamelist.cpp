#include "gamelist.h"

#include "app/start/config.h"
#include "framework/games/gamesmanager.h"

using namespace Qt::StringLiterals;
using namespace std::chrono_literals;
using GameListLayout::BlockStyle;
using GameListLayout::RowStyle;

/// Icons are wanted a little before they come into view.
static constexpr qreal ahead = 150;
/// Width by height of the upright and of the wide art.
static constexpr qreal uprightRatio = 156.0 / 186;
static constexpr qreal wideRatio = 256.0 / 140;
static constexpr qreal rowHeader = 40;
/// A view gets its size in steps. In a tiny one there would be room for hundreds of icons.
static constexpr qreal leastAcross = 200;

GameList::GameList(QObject *parent) : QObject(parent)
{
    connect(this, &GameList::arrangementChanged, this, &GameList::layOut);
    m_rest.setSingleShot(true);
    m_rest.setInterval(150ms);
    connect(&m_rest, &QTimer::timeout, this, [this] {
        if (std::exchange(m_moving, false))
            Q_EMIT movingChanged();
    });
}

void GameList::componentComplete()
{
    m_app = &App::of(qmlEngine(this));
    connect(&m_app->get<GamesManager>(), &GamesManager::gamesChanged, this, &GameList::layOut);
    layOut();
}

void GameList::setCategories(const QList<GamesCategory> &categories)
{
    if (m_categories == categories)
        return;
    const auto gamesOf
        = [](const GamesCategory &category) { return QSet<QString>(category.games.begin(), category.games.end()); };
    for (const auto &category : categories) {
        const auto before = std::ranges::find(m_categories, category.name, &GamesCategory::name);
        if (before != m_categories.end() && gamesOf(*before) == gamesOf(category))
            m_sorted += category.name;
    }
    m_categories = categories;
    layOut();
    m_sorted.clear();
    Q_EMIT categoriesChanged();
}

void GameList::setExtent(qreal extent)
{
    if (std::exchange(m_extent, extent) == extent)
        return;
    updateWindows();
    Q_EMIT viewChanged();
}

void GameList::setAcross(qreal across)
{
    if (std::exchange(m_across, across) == across)
        return;
    layOut();
    Q_EMIT viewChanged();
}

void GameList::setPosition(qreal position)
{
    if (std::exchange(m_position, position) == position)
        return;
    // One step alone is the view finding its place.
    const bool moves = m_rest.isActive();
    m_rest.start();
    if (std::exchange(m_moving, moves) != moves)
        Q_EMIT movingChanged();
    updateWindows();
    Q_EMIT viewChanged();
}

void GameList::setLeastIcon(qreal width)
{
    m_leastIcon = width;
    layOut();
    Q_EMIT viewChanged();
}

void GameList::setPerRow(int count)
{
    m_fixedPerRow = count;
    layOut();
}

void GameList::toggle(const QString &category)
{
    if (!m_open.remove(category))
        m_open += category;
    layOut();
}

void GameList::closeAll()
{
    m_open.clear();
    layOut();
}

qreal GameList::positionOf(const QString &category) const
{
    const auto cell = std::ranges::find(m_cells, category, &Cell::category);
    return cell == m_cells.end() ? qQNaN() : m_origin + cell->position;
}

QList<GameListLayout::Cell> GameList::cells()
{
    const auto jackpots = [&games = m_app->get<GamesManager>()](const QString &slug) -> std::optional<int> {
        const auto *game = games.game(slug);
        return game ? std::optional(int(game->jackpots.size())) : std::nullopt;
    };
    if (m_arrangement == Arrangement::Row) {
        const auto &edition = m_app->get<Config>();
        RowStyle style{.closes = m_closes};
        if (edition.hasTrait(u"single-games"_s))
            style.perColumn = 1;
        m_perRow = style.perColumn;
        m_wide = edition.hasTrait(u"wide-games"_s);
        const qreal height = (m_across - rowHeader - (m_perRow - 1) * style.gap) / m_perRow;
        m_icon = {height * (m_wide ? wideRatio : uprightRatio), height};
        // A tower is as high as two upright icons, however many stand in a column.
        style.tower *= (m_across - rowHeader - style.gap) / 2 * uprightRatio / style.icon;
        style.icon = m_icon.width();
        return GameListLayout::layoutRow(m_categories, jackpots, style, m_open);
    }
    BlockStyle style;
    m_perRow = m_fixedPerRow > 0 ? m_fixedPerRow : GameListLayout::iconsPerRow(m_across, m_leastIcon, style.gap);
    m_wide = true;
    const qreal width = (m_across - (m_perRow - 1) * style.gap) / m_perRow;
    m_icon = {width, width / wideRatio};
    style.perRow = m_perRow;
    style.icon = m_icon.height();
    style.closes = m_closes;
    if (!m_titles)
        style.title = 0;
    return GameListLayout::layoutBlocks(m_categories, jackpots, style, m_open);
}

void GameList::layOut()
{
    if (!m_app || m_across < leastAcross)
        return;
    const auto cells = this->cells();
    if (m_position > m_origin)
        m_origin -= shiftTo(cells).value_or(0);
    m_cells = cells;
    m_length = m_cells.isEmpty() ? 0 : m_cells.last().end();
    std::array<QList<Cell>, Cell::kinds> byKind;
    for (const auto &cell : m_cells)
        byKind[size_t(cell.kind)] += cell;
    for (size_t kind = 0; kind < byKind.size(); ++kind)
        m_windows[kind].setCells(byKind[kind]);
    updateWindows();
    Q_EMIT laidOut();
}

/// How far the first game in view moves away from the beginning; when it is gone, the next one that is still there. In
/// a category that was only sorted anew the games change places, and the category itself is what stays.
std::optional<qreal> GameList::shiftTo(const QList<Cell> &cells) const
{
    QHash<QPair<QString, QString>, qreal> places;
    for (const auto &cell : cells) {
        for (const auto &game : cell.games)
            places.insert({cell.category, game}, cell.position);
    }
    for (const auto &cell : m_cells) {
        if (cell.kind == Cell::Toggle || m_origin + cell.end() <= m_position)
            continue;
        if (m_sorted.contains(cell.category)) {
            const auto before = std::ranges::find(m_cells, cell.category, &Cell::category);
            const auto now = std::ranges::find(cells, cell.category, &Cell::category);
            if (now != cells.end())
                return now->position - before->position;
        }
        for (const auto &game : cell.games) {
            if (const auto place = places.constFind({cell.category, game}); place != places.constEnd())
                return *place - cell.position;
        }
    }
    return {};
}

/// What comes into view or leaves it may let the view settle, and that moves it in the middle of this.
void GameList::updateWindows()
{
    if (std::exchange(m_updating, true))
        return;
    qreal from;
    do {
        from = m_position - m_origin;
        for (auto &window : m_windows)
            window.setView(from - ahead, from + m_extent + ahead);
    } while (from != m_position - m_origin);
    m_updating = false;
}
