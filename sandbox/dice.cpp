#include "dice.h"

#include "games/jackpots.h"

#include <numeric>

namespace Backend {

Dice::Dice(const QString &seed, qint64 round) : m_state((quint64(seedOf(seed)) << 32) + quint64(round)) { }

/// SplitMix64: one word of state, and neighbouring seeds have nothing in common.
quint64 Dice::next()
{
    auto bits = m_state += 0x9E3779B97F4A7C15;
    bits = (bits ^ (bits >> 30)) * 0xBF58476D1CE4E5B9;
    bits = (bits ^ (bits >> 27)) * 0x94D049BB133111EB;
    return bits ^ (bits >> 31);
}

qint64 Dice::between(qint64 least, qint64 most)
{
    return most <= least ? least : least + qint64(next() % quint64(most - least + 1));
}

double Dice::real()
{
    return double(next() >> 11) * 0x1p-53;
}

int Dice::weighted(const QList<double> &weights)
{
    auto left = real() * std::accumulate(weights.begin(), weights.end(), 0.0);
    int index = 0;
    while (index + 1 < weights.size() && (left -= weights[index]) >= 0)
        ++index;
    return index;
}

} // namespace Backend
