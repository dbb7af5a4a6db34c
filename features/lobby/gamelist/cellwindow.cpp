#include "cellwindow.h"

QVariant CellWindow::data(const QModelIndex &index, int role) const
{
    if (!checkIndex(index, CheckIndexOption::IndexIsValid))
        return {};
    const auto &row = m_rows[index.row()];
    switch (role) {
    case CellRole:
        return QVariant::fromValue(row.content);
    case ShownRole:
        return row.shown;
    default:
        return {};
    }
}

QHash<int, QByteArray> CellWindow::roleNames() const
{
    return {{CellRole, "cell"}, {ShownRole, "shown"}};
}

void CellWindow::setView(qreal from, qreal to)
{
    const auto first = std::ranges::upper_bound(m_cells, from, {}, &Cell::end) - m_cells.begin();
    const auto end = std::ranges::lower_bound(m_cells, to, {}, &Cell::position) - m_cells.begin();
    const auto visible = qMax<qsizetype>(0, end - first);
    if (visible > m_rows.size()) {
        beginInsertRows({}, int(m_rows.size()), int(visible) - 1);
        m_rows.resize(visible);
        endInsertRows();
    }
    const auto rows = m_rows.size();
    for (qsizetype r = 0; r < rows; ++r) {
        auto &row = m_rows[r];
        const auto cell = first + ((r - first) % rows + rows) % rows;
        const bool shown = cell < end;
        const bool changed = shown && row.content != m_cells[cell];
        if (changed)
            row.content = m_cells[cell];
        QList<int> roles;
        if (changed)
            roles += CellRole;
        if (std::exchange(row.shown, shown) != shown)
            roles += ShownRole;
        if (!roles.isEmpty())
            Q_EMIT dataChanged(index(int(r)), index(int(r)), roles);
    }
}
