#pragma once

#include <QList>
#include <QPointF>

/// The way through the maze: a closed line of gems, whose first half lies on the left and whose second on the right.
namespace GemMaze {

struct Spot {
    QPointF place;
    bool isEntry = false; // the end of the tunnel: one jumps there
};

/// In the order of the backend's coin slots.
const QList<Spot> &spots();
inline constexpr int firstOfRight = 25;

/// The gem for a share of the way. The whole way leads to the last one.
int indexAt(double progress);
/// The gems from one to another, both included. Behind one within the same half there is no way.
QList<int> path(int from, int to);

} // namespace GemMaze
