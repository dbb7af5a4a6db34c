#include "derby.h"
#include "gemchase.h"
#include "posters.h"
#include "slotrace.h"
#include "spincup.h"

namespace Backend::RacingPart {

using Circuits = QList<std::shared_ptr<Circuit>>;

/// The races that run on their own servers, side by side.
static void addEvent(Server &server, const Name &slug, const Name &subType, bool on, std::chrono::minutes age,
                     std::shared_ptr<Circuit> circuit, const std::function<QString()> &theme)
{
    server.events.add({.slug = slug,
                       .type = "competitions2",
                       .subType = subType,
                       .runs = std::chrono::hours(24 * 6),
                       .on = on,
                       .age = age,
                       .outputData = [circuit, theme](Player &) {
                           const auto url = circuit->url();
                           return Json::object({{"socket", url}, {"socket_dev", url}, {"theme", theme()}});
                       }});
}

static void addSwitches(Server &server, const Circuits &circuits)
{
    const auto all = [circuits](void (Circuit::*act)(Player &) const) {
        return [circuits, act](Player &player) {
            for (const auto &circuit : circuits)
                ((*circuit).*act)(player);
        };
    };
    server.switches.toggle("race.visible", "The races are shown", true);
    server.switches.choice("race.theme", "Theme", {"night", "ice"});
    server.switches.choice("race.cup_theme", "Theme of the spin cup", {"silver", "spincupextreme"});
    server.switches.choice("race.horses", "Horses in the derby", {"4", "3", "5"});
    server.switches.toggle("race.many_gifts", "Six gifts along the derby's way", false);
    server.switches.toggle("race.crowded", "A hundred in the spin cup, eight in the slot race", false);
    server.switches.choice("race.places", "Places in a race", {"each", "shared", "untold"});
    server.switches.toggle("race.rivals", "Others join and move", true);
    server.switches.toggle("race.late", "The result comes late", false);
    server.switches.toggle("race.no_reward", "A result without a reward", false);
    server.switches.toggle("race.huge_reward", "A reward of three billion", false);
    server.switches.toggle("race.endless", "Nobody tells when it ends", false);
    server.switches.toggle("race.at_once", "Who collects is in the next cup already", false);
    server.switches.toggle("race.busy", "Twenty messages a second", false);
    server.button("race.start", "It starts now", all(&Circuit::startNow));
    server.choice("race.finish", "It ends now, on place", {"1", "2", "3", "4"},
                  [circuits](Player &player, const QString &place) {
                      for (const auto &circuit : circuits)
                          circuit->finish(player, place.toInt());
                  });
    server.button("race.cancel", "It is called off", all(&Circuit::callOff));
    server.button("race.broken", "A broken message", [circuits](Player &player) {
        for (const auto &circuit : circuits)
            circuit->sendRubbish(player);
    });
    server.button("race.cut", "The line breaks", [circuits](Player &) {
        for (const auto &circuit : circuits)
            circuit->cut();
    });
}

} // namespace Backend::RacingPart

void Backend::Features::racing(Server &server)
{
    using namespace RacingPart;
    constexpr auto sinceYesterday = std::chrono::hours(30);
    const auto chosen = [&server](const Name &name) { return [&server, name] { return server.switches.value(name); }; };
    const auto slotRace = std::make_shared<SlotRaceCircuit>(server);
    // Its greeting would lie over a new player's first lobby.
    addEvent(server, "slot-race", "SLOT-RACE", true, -std::chrono::minutes(5), slotRace, chosen("race.theme"));
    addEvent(server, "gold-rush", "GOLD-RUSH", false, sinceYesterday, slotRace,
             [] { return QStringLiteral("canyon"); });
    const auto derby = std::make_shared<DerbyCircuit>(server);
    addEvent(server, "derby", "DERBY", true, sinceYesterday, derby, [] { return QString(); });
    const auto cup = std::make_shared<SpinCupCircuit>(server);
    addEvent(server, "spin-cup", "SPIN-CUP", false, sinceYesterday, cup, chosen("race.cup_theme"));
    const auto gems = std::make_shared<GemChaseCircuit>(server);
    addEvent(server, "gem-chase", "GEM-CHASE", false, sinceYesterday, gems, [] { return QString(); });
    for (const auto *feature : {"slotrace", "derby", "spincup", "gem-chase"})
        server.events.addFeature(feature, 5, 8);
    servePosters(server);

    server.answer("competitions2/initial", [&server, slotRace](Player &player, const Json &) {
        return Json::object({{"visible", server.switches.isOn("race.visible")},
                             {"config",
                              Json::object({{"rewards", slotRace->ladder(player)},
                                            {"additionalRewards", Json::array({})},
                                            {"trackedOnlyGui", false}})}});
    });
    server.button("race.ladder", "Two steps of the ladder are due",
                  [slotRace](Player &player) { slotRace->reachTwoSteps(player); });
    server.button("race.deaf", "The derby's next command gets lost", [derby](Player &) { derby->loseNextCommand(); });
    server.button("race.freeze", "A rival freezes", [gems](Player &player) { gems->freezeRival(player); });
    addSwitches(server, {slotRace, derby, cup, gems});
}
