#include "chaingrid.h"

#include <ranges>

QList<QPointF> ChainGrid::cells() const
{
    const bool fromLeft = startCorner == UpperLeft || startCorner == LowerLeft;
    const bool fromTop = startCorner == UpperLeft || startCorner == UpperRight;
    const double shift = columns % 2 == 0 ? cell.width() / 2 : 0;
    const auto place = [&](int column, int row, bool turned) {
        const int x = (fromLeft ? column : columns - 1 - column) - columns / 2;
        const int y = (fromTop != turned ? row : rows - 1 - row) - rows / 2;
        return QPointF(shift + (cell.width() + spacing.width()) * x, -(cell.height() + spacing.height()) * y);
    };
    QList<QPointF> way;
    for (int i = 0; i < columns * rows; ++i) {
        if (startAxis == Horizontal)
            way += place(i % columns, i / columns, false);
        else
            way += place(i / rows, i % rows, snaking && startCorner == UpperLeft && i / rows % 2 == 1);
    }
    return way;
}
