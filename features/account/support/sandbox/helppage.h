#pragma once

#include "sandbox/server.h"

namespace Backend::SupportPart {

/// How the casino works, in the player's language and in the colours of his edition.
Reply helpPage(Server &server, const Request &request);
/// The pictures on it.
Reply helpPicture(const Request &request);

} // namespace Backend::SupportPart
