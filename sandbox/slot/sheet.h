#pragma once

#include "sandbox/games/catalogue.h"

#include <QImage>

namespace Backend::Slot {

/// The hero first, which stands for all others, then what it brings along, precious things and letters; a coin last.
QList<QImage> symbolsOf(const Recipe &recipe);

/// The symbols of a game side by side, below them the same rushing by. A coin comes last.
QImage symbolSheet(const Recipe &recipe);

/// Headlines of great wins, such as "JACKPOT".
QImage headline(const QString &text);

} // namespace Backend::Slot
