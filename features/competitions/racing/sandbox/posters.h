#pragma once

#include "sandbox/server.h"

namespace Backend::RacingPart {

/// The pictures of the slot race's teasers, which change with the season.
void servePosters(Server &server);

} // namespace Backend::RacingPart
