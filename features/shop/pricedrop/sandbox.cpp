#include "sandbox/server.h"

/// Who sells asks for "price drop": the percent by which prices are down now.
void Backend::Features::pricedrop(Server &server)
{
    server.switches.choice("pricedrop.percent", "Prices fall by", {"0", "25", "20"});
    const auto percent = [&] { return server.switches.value("pricedrop.percent").toInt(); };
    server.provide("price drop", [=](Player &, const Json &) { return percent(); });
    server.addToHeartbeat([&, percent](Player &, Members &heartbeat, Members &) {
        const auto events = std::ranges::find(heartbeat, QByteArray("events"), &Json::Member::first);
        if (percent() == 0 || events == heartbeat.end())
            return;
        QList<Json> running;
        for (const auto &event : events->second)
            running += event;
        constexpr qint64 day = 24 * 3600;
        running += Json::object({{"slug", "price-drop"},
                                 {"event_type", "price-reduction-sale"},
                                 {"sub_type", ""},
                                 {"outputData", Json::array({})},
                                 {"settings", Json::array({})},
                                 {"mobileTeasers", Json::array({})},
                                 {"start", server.clock.nextMidnight() - day},
                                 {"end", server.clock.nextMidnight() + day},
                                 {"multiplier", (100 - percent()) / 100.0}});
        events->second = Json::array(running);
    });
}
