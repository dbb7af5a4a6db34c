#include "sandbox/server.h"

/// The videos themselves and their prizes are booked where the adverts are.
void Backend::Features::videoads(Server &server)
{
    server.events.addFeature("videoads", 1, 1);
    server.switches.toggle("videoads.chances", "The chances come before the video, from the next start", false,
                           [&server](bool on) { server.contents.set("features/videoads/showRewardLayer", on); });
}
