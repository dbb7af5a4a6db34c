#include "sandbox/server.h"

using namespace Qt::StringLiterals;

namespace Backend {

void Core::play(Server &server)
{
    server.addToHeartbeat([](Player &player, Members &, Members &user) {
        user += {{"level", player.level}, {"levelProgress", 0.4}, {"maxLevel", false}};
    });
}

} // namespace Backend
