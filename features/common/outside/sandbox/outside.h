#pragma once

#include "sandbox/server.h"

namespace Backend::OutsidePart {

void addVideos(Server &server);
void addSupport(Server &server);
/// Of the player who was seen last, for the phone knows no session.
int unreadMessages(Server &server);
void readMessages(Server &server);

} // namespace Backend::OutsidePart
