#include "sandbox/server.h"

namespace Backend::WelcomePart {

struct Welcome {
    bool greeted = false;
    bool paid = false;
    SAVED_AS("welcome", greeted, paid)
};

bool isAwaited(const Server &server, Player &player)
{
    return !server.switches.is("welcome.gifts", "off") && !player.state<Welcome>().greeted;
}

Rewards gifts(const Server &server)
{
    if (!server.switches.is("welcome.gifts", "on"))
        return {};
    // All that a newcomer has is named to him.
    return server.options.lively ? Rewards{{"chips", 1'500'000}, {"joker", 25}}
                                 : Rewards{{"chips", 500'000}, {"joker", 5}};
}

} // namespace Backend::WelcomePart

void Backend::Features::welcomelayer(Server &server)
{
    using namespace WelcomePart;
    server.switches.choice("welcome.gifts", "A player of the sister casino", {"off", "on", "empty"});
    if (server.options.lively)
        server.switches.turn("welcome.gifts", "on"); // every newcomer is greeted
    const auto pay = [&server](Player &player) {
        if (!std::exchange(player.state<Welcome>().paid, true))
            server.grant(player, gifts(server));
    };
    // They are all that he begins with.
    server.onDeed("newcomer", [&server, pay](Player &player, const Deed &) {
        if (gifts(server).isEmpty())
            return;
        player.chips = 0;
        player.jokers = 0;
        pay(player);
    });
    // Who was put into a game and has played with them isn't greeted with them any more.
    server.onRound([&server, pay](Player &player, const Round &) {
        if (!isAwaited(server, player))
            return;
        player.state<Welcome>().greeted = true;
        pay(player);
    });
    server.button("welcome.forget", "Greet him once more", [](Player &player) { player.state<Welcome>() = {}; });
    server.addToHeartbeat([&](Player &player, Members &heartbeat, Members &) {
        if (isAwaited(server, player))
            heartbeat.emplaceBack("welcomeMrl2", toJson(gifts(server)));
    });
    server.onDeed("user-actions/perform", [&server, pay](Player &player, const Deed &deed) {
        if (deed.details["action"].toText() != u"welcome-mrl2-layer" || !isAwaited(server, player))
            return;
        player.state<Welcome>().greeted = true;
        pay(player);
    });
}
