#include "gemmaze.h"

#include <algorithm>
#include <cmath>

namespace GemMaze {

struct Turn {
    QPointF place;
    int gems; // on the way to it
};

/// The left half from its tunnel down. The right one is its mirror, upwards.
static const QList<Turn> turns{{{42, 160}, 0},  {{164, 160}, 3}, {{164, 266}, 2}, {{103, 266}, 1},
                               {{103, 213}, 1}, {{42, 213}, 1},  {{42, 372}, 4},  {{164, 372}, 3},
                               {{164, 476}, 2}, {{42, 476}, 3},  {{42, 580}, 2},  {{164, 580}, 3}};

static QList<Spot> makeSpots()
{
    QList<Spot> spots;
    for (qsizetype i = 1; i < turns.size(); ++i) {
        const auto &[to, gems] = turns[i];
        const auto from = turns[i - 1].place;
        for (int gem = 1; gem <= gems; ++gem)
            spots += {from + (to - from) * gem / gems};
    }
    for (auto i = spots.size() - 1; i >= 0; --i)
        spots += {QPointF(400 - spots[i].place.x(), spots[i].place.y())};
    spots.front().isEntry = true;
    return spots;
}

const QList<Spot> &spots()
{
    static const auto all = makeSpots();
    return all;
}

int indexAt(double progress)
{
    const auto count = float(spots().size());
    const float exact = float(progress) * 100 / (100 / count);
    return int(std::clamp(std::nearbyint(exact), 0.f, count - 1));
}

QList<int> path(int from, int to)
{
    const int last = int(spots().size()) - 1;
    from = std::clamp(from, 0, last);
    to = std::clamp(to, 0, last);
    QList<int> path;
    const auto add = [&](int first, int end) {
        for (int gem = first; gem <= end; ++gem)
            path += gem;
    };
    if (from >= firstOfRight && to < firstOfRight) {
        add(from, last);
        add(0, to);
    } else {
        add(from, to);
    }
    return path;
}

} // namespace GemMaze
