#include "sandbox/server.h"

using namespace Qt::StringLiterals;

void Backend::Features::samples(Server &server)
{
    static const QStringList kinds{u"piggy"_s, u"gems"_s, u"race"_s,  u"dig"_s,
                                   u"club"_s,  u"gift"_s, u"wheel"_s, u"mail"_s};
    server.switches.toggle("samples", "Sample features in all places", false, [&](bool on) {
        for (const auto &kind : kinds)
            server.switches.turn(QString(u"event.sample-"_s + kind), on ? "on" : "off");
    });
    server.switches.toggle("samples.big", "One has a poster", false);
    server.switches.toggle("samples.many", "Forty booths", false);
    server.switches.toggle("samples.slow", "Panels download their art (slow with network.speed)", false);
    const auto wishes = [&](Player &) {
        return Json::object({{"big", server.switches.isOn("samples.big")},
                             {"booths", server.switches.isOn("samples.many") ? 5 : 1},
                             {"slow", server.switches.isOn("samples.slow")}});
    };
    for (const auto &kind : kinds) {
        const QString name = u"sample-"_s + kind;
        server.events.add({.slug = name, .type = name, .on = false, .trial = true, .outputData = wishes});
        // Before all real features, so that they are seen.
        server.contents.set(QString(u"features/"_s + name + u"/priority"_s), -100 + kinds.indexOf(kind));
    }
}
