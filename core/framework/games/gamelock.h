#pragma once

#include "app/app.h"
#include "game.h"

/// What keeps a player out of a game: a higher level opens it, or else a loyalty status. It belongs to the game:
/// nothing is sold for one that he can't open.
struct GameLock {
    enum class Kind { Level, Loyalty };
    Kind kind = Kind::Level;
    int needed = 0;

    /// None for a game that is open to him.
    static std::optional<GameLock> of(const App &app, const Game &game);
    /// Tells him in a popup what opens it. False when he can play it.
    static bool explain(const App &app, const Game &game);
};
