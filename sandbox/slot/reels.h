#pragma once

#include <QList>
#include <QRandomGenerator>

#include <array>

namespace Backend::Reels {

constexpr int reelCount = 5;
constexpr int rowCount = 3;
constexpr int symbolCount = 9; // the best first; the first one stands for all others
constexpr int lineCount = 10;

/// The strips as they turn, and where each line runs: a row for every reel.
const std::array<QList<int>, reelCount> &strips();
const std::array<std::array<int, reelCount>, lineCount> &lines();

/// What three, four and five equal symbols pay, as factors of the bet on a line.
const std::array<std::array<int, 3>, symbolCount> &pays();

struct LineWin {
    int line = 0;
    int count = 0; // equal symbols from the left
    int symbol = 0;
    int factor = 0; // of the bet on this line
};

/// What a line pays for the symbols on it, from the left.
LineWin lineWin(const std::array<int, reelCount> &symbols);

struct Result {
    std::array<int, reelCount> stops{}; // the strip's symbol in the upper row
    QList<LineWin> wins;
    int factor = 0; // of the bet on one line, all lines together

    int symbol(int reel, int row) const;
};
Result spin(QRandomGenerator &chance);

/// The share of all bets that comes back in the long run.
double returnToPlayer();

} // namespace Backend::Reels
