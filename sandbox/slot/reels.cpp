#include "reels.h"

#include <cmath>

namespace Backend::Reels {

namespace {

/// How often each symbol stands on a reel, and what three, four and five of it pay. Together they give back 96 %.
constexpr std::array<std::array<int, symbolCount>, reelCount> counts{{
    {2, 2, 3, 3, 4, 4, 4, 5, 5},
    {2, 2, 3, 3, 4, 4, 4, 5, 5},
    {3, 2, 3, 3, 4, 4, 4, 5, 4},
    {2, 2, 3, 3, 4, 4, 5, 5, 4},
    {2, 2, 3, 3, 4, 4, 5, 5, 4},
}};
constexpr std::array<std::array<int, 3>, symbolCount> factors{{
    {50, 250, 2000},
    {30, 130, 500},
    {20, 80, 400},
    {15, 60, 250},
    {12, 40, 150},
    {10, 30, 120},
    {6, 20, 80},
    {5, 15, 60},
    {5, 15, 50},
}};

/// Spreads the symbols so that equal ones stand far apart.
QList<int> stripOf(const std::array<int, symbolCount> &counts, int reel)
{
    struct Place {
        double at;
        int symbol;
    };
    QList<Place> places;
    for (int symbol = 0; symbol < symbolCount; ++symbol) {
        for (int i = 0; i < counts[symbol]; ++i)
            places.append({(i + std::fmod(.37 * symbol + .61 * reel, 1.0)) / counts[symbol], symbol});
    }
    std::ranges::sort(places, {}, &Place::at);
    QList<int> strip;
    for (const auto &place : places)
        strip += place.symbol;
    return strip;
}

} // namespace

const std::array<QList<int>, reelCount> &strips()
{
    static const auto all = [] {
        std::array<QList<int>, reelCount> strips;
        for (int reel = 0; reel < reelCount; ++reel)
            strips[reel] = stripOf(counts[reel], reel);
        return strips;
    }();
    return all;
}

const std::array<std::array<int, reelCount>, lineCount> &lines()
{
    static constexpr std::array<std::array<int, reelCount>, lineCount> all{{
        {1, 1, 1, 1, 1},
        {0, 0, 0, 0, 0},
        {2, 2, 2, 2, 2},
        {0, 1, 2, 1, 0},
        {2, 1, 0, 1, 2},
        {1, 0, 1, 2, 1},
        {1, 2, 1, 0, 1},
        {0, 0, 1, 2, 2},
        {2, 2, 1, 0, 0},
        {1, 0, 0, 0, 1},
    }};
    return all;
}

const std::array<std::array<int, 3>, symbolCount> &pays()
{
    return factors;
}

LineWin lineWin(const std::array<int, reelCount> &symbols)
{
    const auto paid = [&](int symbol) -> LineWin {
        int count = 0;
        while (count < reelCount && (symbols[count] == symbol || symbols[count] == 0))
            ++count;
        return count < 3 ? LineWin{} : LineWin{0, count, symbol, factors[symbol][count - 3]};
    };
    const auto other = std::ranges::find_if(symbols, [](int symbol) { return symbol != 0; });
    const auto best = other == symbols.end() ? LineWin{} : paid(*other);
    // only the first symbol itself: it stands for none but itself then
    int first = 0;
    while (first < reelCount && symbols[first] == 0)
        ++first;
    const auto own = first < 3 ? LineWin{} : LineWin{0, first, 0, factors[0][first - 3]};
    return own.factor > best.factor ? own : best;
}

int Result::symbol(int reel, int row) const
{
    const auto &strip = strips()[reel];
    return strip[(stops[reel] + row) % strip.size()];
}

Result spin(QRandomGenerator &chance)
{
    Result result;
    for (int reel = 0; reel < reelCount; ++reel)
        result.stops[reel] = int(chance.bounded(quint32(strips()[reel].size())));
    for (int line = 0; line < lineCount; ++line) {
        std::array<int, reelCount> symbols;
        for (int reel = 0; reel < reelCount; ++reel)
            symbols[reel] = result.symbol(reel, lines()[line][reel]);
        if (auto win = lineWin(symbols); win.factor > 0) {
            win.line = line;
            result.factor += win.factor;
            result.wins += win;
        }
    }
    return result;
}

double returnToPlayer()
{
    double sum = 0;
    std::array<int, reelCount> symbols{};
    const auto add = [&](auto &self, int reel, double chance) -> void {
        if (reel == reelCount) {
            sum += chance * lineWin(symbols).factor;
            return;
        }
        for (int symbol = 0; symbol < symbolCount; ++symbol) {
            symbols[reel] = symbol;
            self(self, reel + 1, chance * counts[reel][symbol] / double(strips()[reel].size()));
        }
    };
    add(add, 0, 1);
    return sum;
}

} // namespace Backend::Reels
