#include "sandbox/server.h"

using namespace std::chrono_literals;

namespace Backend::LiveRtpPart {

/// Of each game, as last told.
struct Returns {
    QMap<QString, int> bySlug;
};

/// Without a value each game takes a small step of its own.
void broadcast(Server &server, std::optional<int> value = {})
{
    auto &returns = server.shared<Returns>().bySlug;
    Members entries;
    for (const auto &game : Catalogue::get().games()) {
        if (!game.categories.contains(u"live-rtp"))
            continue;
        const int step = int(server.dice.between(-3, 3));
        returns[game.slug] = value.value_or(std::clamp(returns.value(game.slug, 100) + step, 88, 112));
        entries.emplaceBack(game.slug.toUtf8(), Json::object({{"slug", game.slug}, {"rtp", returns[game.slug]}}));
    }
    server.push("suite_broadcast_live-rtp-update", Json::object(entries));
}

} // namespace Backend::LiveRtpPart

void Backend::Features::livertp(Server &server)
{
    using namespace LiveRtpPart;
    server.events.add({.slug = "live-rtp", .type = "live-rtp"});
    server.every(5s, [&] {
        if (server.events.isRunning("live-rtp"))
            broadcast(server);
    });
    server.switches.toggle("live-rtp.fast", "Five times a second", false);
    server.every(200ms, [&] {
        if (server.switches.isOn("live-rtp.fast"))
            broadcast(server);
    });
    server.choice("live-rtp.value", "All games pay back", {"94", "99", "100", "104", "0"},
                  [&](Player &, const QString &value) { broadcast(server, value.toInt()); });
}
