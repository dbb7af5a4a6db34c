#include "sandbox/server.h"

void Backend::Features::decoration(Server &server)
{
    server.events.addFeature("appdecoration", 1, 1);
    server.switches.choice("decoration.season", "The season, from the next start", {"none", "winter", "halloween"},
                           [&server](const QString &season) {
                               server.contents.set("features/appdecoration/theme",
                                                   season == u"none" ? QString() : season);
                           });
}
