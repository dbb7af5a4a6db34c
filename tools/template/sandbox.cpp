#include "sandbox/server.h"

namespace Backend::NewFeaturePart {

struct Gift {
    bool collected = false;
    SAVED_AS("new-feature", collected)
};

Rewards rewards()
{
    return {{"chips", 5000}, {"joker", 1}};
}

Json stateOf(const Gift &gift)
{
    return inData({{"rewards", toJson(rewards())}, {"collected", gift.collected}});
}

} // namespace Backend::NewFeaturePart

void Backend::Features::newfeature(Server &server)
{
    using namespace NewFeaturePart;
    server.events.addFeature("new-feature", 1, 1);
    server.answer("new-feature/get", [](Player &player, const Json &) { return stateOf(player.state<Gift>()); });
    server.answer("new-feature/collect", [&server](Player &player, const Json &) {
        auto &gift = player.state<Gift>();
        if (gift.collected)
            throw Refusal{40, "The gift was collected already"};
        gift.collected = true;
        server.grant(player, rewards());
        return stateOf(gift);
    });
    server.button("new-feature.again", "The gift waits again", [](Player &player) { player.state<Gift>() = {}; });
}
