#include "sandbox/server.h"

void Backend::Features::megajackpot(Server &server)
{
    server.events.add({.slug = "mega-jackpot", .type = "mega-jackpot"});
}
