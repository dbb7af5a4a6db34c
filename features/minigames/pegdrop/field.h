#pragma once

#include <array>

/// The measures of the peg field, for the screen that shows it and for the backend that drops the beetles.
///
/// Lengths are units of the screen, from the field's upper left corner to the right and down. The backend counts in
/// steps of its own grid.
namespace PegField {

constexpr double step = 0.775; // units of the screen for one step of the grid

constexpr double width = 648;
constexpr double height = 600;
constexpr double column = 72; // from one place to drop from to the next, and from slot to slot
constexpr int columns = 9;
constexpr double dropHeight = 32;

constexpr int rows = 7; // every second one has a peg less, and stands between
constexpr double firstRow = 103;
constexpr double rowHeight = 53;
constexpr double pegRadius = 9.5;
constexpr double bugRadius = 16;

constexpr double wallTop = 484; // between the slots
constexpr double wallRadius = 3;
constexpr double ground = 560; // where a beetle ends

constexpr int pegCount = (rows + 1) / 2 * columns + rows / 2 * (columns - 1);

struct Place {
    double x = 0;
    double y = 0;
};

/// The middle of a slot, and of the place to drop from above it.
constexpr double middle(int slot)
{
    return column * (slot + 0.5);
}

constexpr std::array<Place, pegCount> pegs()
{
    std::array<Place, pegCount> pegs;
    int next = 0;
    for (int row = 0; row < rows; ++row) {
        for (int i = 0; i < columns - row % 2; ++i)
            pegs[size_t(next++)] = {middle(i) + (row % 2 ? column / 2 : 0), firstRow + row * rowHeight};
    }
    return pegs;
}

} // namespace PegField
