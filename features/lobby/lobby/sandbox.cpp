#include "sandbox/server.h"

using namespace Qt::StringLiterals;

namespace Backend::Features {

void lobby(Server &server)
{
    server.switches.choice(u"lobby.layout"_s, u"Layout of the lobby"_s, {u"row"_s, u"grid"_s},
                           [&server](const QString &layout) { server.contents.set(u"lobby/layout"_s, layout); });
    server.switches.choice(u"lobby.loyalty"_s, u"Loyalty level"_s, {u"0"_s, u"4"_s, u"8"_s});
    server.addToHeartbeat([&server](Player &, Members &heartbeat, Members &) {
        const auto level = server.switches.value(u"lobby.loyalty"_s).toInt();
        heartbeat += {{"loyalty", Json::object({{"level", level}})}};
    });
}

} // namespace Backend::Features
