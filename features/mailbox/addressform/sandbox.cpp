#include "sandbox/server.h"

void Backend::Features::addressform(Server &server)
{
    server.switches.toggle("address.unsaved", "Storing the address fails", false);
    server.answerIf(
        "user/profile/personal/update", [&](const Json &) { return server.switches.isOn("address.unsaved"); },
        [](Player &, const Json &) -> Json { throw Refusal{500, "The address book is away", 500}; });
    server.page("privacy-statement", [](const Request &) -> Reply {
        return {"<h1>Privacy</h1><p>What you tell the sandbox stays on this machine.</p>"};
    });
}
