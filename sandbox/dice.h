#pragma once

#include <QList>

namespace Backend {

/// Chance that can be repeated: the same seed gives the same throws on every machine.
class Dice
{
public:
    explicit Dice(quint64 seed) : m_state(seed) { }
    /// For what must be the same whenever it is asked for: Dice(player.id, clock.today()).
    explicit Dice(const QString &seed, qint64 round = 0);

    quint64 next();
    /// Both ends can fall.
    qint64 between(qint64 least, qint64 most);
    /// From 0 to just below 1.
    double real();
    bool oneIn(qint64 times) { return between(1, times) == 1; }
    /// The index of one of the weights, the heavier the likelier.
    int weighted(const QList<double> &weights);

    template <class List>
    auto pick(const List &list)
    {
        return list[between(0, qint64(std::size(list)) - 1)];
    }
    template <class List>
    List shuffled(List list)
    {
        for (auto last = qint64(list.size()) - 1; last > 0; --last)
            std::swap(list[last], list[between(0, last)]);
        return list;
    }

private:
    quint64 m_state;
};

} // namespace Backend
