#include "sandbox/server.h"

using namespace std::chrono_literals;

namespace Backend::RafflePart {

struct Tickets {
    qint64 amount = 2;
    SAVED_AS("raffle", amount)
};

} // namespace Backend::RafflePart

void Backend::Features::xmaslottery(Server &server)
{
    using namespace RafflePart;
    server.events.add(
        {.slug = "christmas-raffle", .type = "raffle-item", .subType = "xmas23", .runs = 240h, .on = false});
    server.answer("raffle-item/get",
                  [](Player &player, const Json &) { return inData({{"amount", player.state<Tickets>().amount}}); });
    server.onDeed("purchase", [&server](Player &player, const Deed &) {
        if (server.events.isRunning("christmas-raffle"))
            ++player.state<Tickets>().amount;
    });
}
