#pragma once

#include "foundation/json.h"

/// The board: where its fields lie, what is seen and heard on each, and where climbs and slips lead.
inline const Json &treasureBoard()
{
    static const Json board = Json::parse(
#include "features/minigames/treasurequest/board.json.h"
    );
    return board;
}
