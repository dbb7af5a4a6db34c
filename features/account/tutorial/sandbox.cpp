#include "sandbox/server.h"

void Backend::Features::tutorial(Server &server)
{
    server.events.addFeature("tutorialstory", 1, 1);
    if (!server.options.lively) // tests and pictures meet the mascot only when they ask for it
        server.switches.turn("feature.tutorialstory", "off");
}
