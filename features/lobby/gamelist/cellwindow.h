#pragma once

#include "gamelistlayout.h"

#include <QAbstractListModel>

/// The cells of one kind that are in view, in as many rows as that takes: scrolling fills rows anew and neither adds
/// nor removes any.
///
/// Row r shows the visible cell i with i mod rows = r, so a cell stays in its row as long as it is in view.
class CellWindow : public QAbstractListModel
{
    Q_OBJECT
    QML_ANONYMOUS

public:
    using Cell = GameListLayout::Cell;
    using QAbstractListModel::QAbstractListModel;

    /// In order, none reaching beyond the end of the next. They show with the next view.
    void setCells(QList<Cell> cells) { m_cells = std::move(cells); }
    void setView(qreal from, qreal to);

    int rowCount(const QModelIndex &parent = {}) const override { return parent.isValid() ? 0 : int(m_rows.size()); }
    QVariant data(const QModelIndex &index, int role) const override;
    QHash<int, QByteArray> roleNames() const override;

private:
    enum Role { CellRole = Qt::UserRole, ShownRole };
    struct Row {
        Cell content; // stays when the cell leaves: nothing changes until another one comes
        bool shown = false;
    };

    QList<Cell> m_cells;
    QList<Row> m_rows;
};
