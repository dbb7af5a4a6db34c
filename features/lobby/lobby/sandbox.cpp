#include "sandbox/server.h"

using namespace Qt::StringLiterals;

namespace Backend::Features {

void lobby(Server &server)
{
    server.switches.choice(u"lobby.layout"_s, u"Layout of the lobby"_s, {u"row"_s, u"grid"_s},
                           [&server](const QString &layout) { server.contents.set(u"lobby/layout"_s, layout); });
}

} // namespace Backend::Features
