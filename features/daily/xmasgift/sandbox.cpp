#include "sandbox/server.h"

using namespace std::chrono_literals;

namespace Backend::GiftPart {

constexpr char game[] = "moon-owl";

struct Gift {
    bool booked = false;
    SAVED_AS("christmas gift", booked)
};

} // namespace Backend::GiftPart

void Backend::Features::xmasgift(Server &server)
{
    using namespace GiftPart;
    server.events.add({.slug = "christmas-gift", .type = "XMAS-GIFT", .runs = 240h, .on = false});
    server.addToHeartbeat([&server](Player &player, Members &heartbeat, Members &) {
        if (server.events.isRunning("christmas-gift"))
            heartbeat.emplaceBack("xmasGift",
                                  Json::object({{"Booked", player.state<Gift>().booked},
                                                {"GoldenSlot", Json::object({{"GameSlug", game}})}}));
    });
    server.answer("xmas-gift/claim", [&server](Player &player, const Json &) {
        if (std::exchange(player.state<Gift>().booked, true))
            throw Refusal{40, "The gift was given already"};
        server.grant(player, {Reward{"goldenslot", 5}.with("slug", game)});
        return Json();
    });
    server.button("christmas-gift.anew", "The gift waits again", [](Player &player) { player.state<Gift>() = {}; });
}
