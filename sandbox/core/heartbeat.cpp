#include "sandbox/server.h"

#include <QUrl>

using namespace Qt::StringLiterals;

namespace Backend {

namespace {

bool hasKeyOf(const Player &player, const QString &provider)
{
    return std::ranges::any_of(player.keys, [&](const QString &key) { return key.startsWith(provider); });
}

void addPlayer(const Player &player, Members &user)
{
    const auto wallet = Json::object({{"chips", player.chips}, {"real", 0}});
    user += {
        {"id", player.id},
        {"name", player.name},
        {"email", player.email},
        {"status", player.status},
        {"locale", player.locale},
        {"created", player.created},
        {"avatar", player.avatar},
        {"newsletter", player.newsletter ? "1" : "0"},
        {"isFbUser", hasKeyOf(player, u"facebook-"_s)},
        {"isSsoUser", hasKeyOf(player, u"sso/"_s)},
        {"wallet", wallet},
        {"jackpotJoker", player.jokers},
        {"inventory", player.state<Inventory>().toJson()},
    };
    if (player.purgeDate > 0)
        user.emplaceBack("purgeDate", player.purgeDate);
}

Json socketAt(const QUrl &url)
{
    const auto socket = Json::object({{"ssl", false}, {"host", url.host()}, {"port", url.port()}});
    return Json::object({{"casinoSocket", socket}});
}

} // namespace

void Core::heartbeat(Server &server)
{
    server.answer(u"heartbeat"_s, [&server](Player &player, const Json &) { return server.heartbeat(player); });

    server.addToHeartbeat([&server](Player &player, Members &heartbeat, Members &user) {
        addPlayer(player, user);
        heartbeat
            += {{"socketConfigs", socketAt(QUrl(server.url()))},
                {"events", server.events.eventsFor(player)},
                {"featureList", server.events.features()},
                {"eventList", Json::object({})},
                {"userCosmetics", Json::array({})},
                {"advertisements", Json::object({{"interstitials", server.switches.isOn(u"account.adverts"_s)}})}};
    });
    server.addToHeartbeat([&server](Player &, Members &, Members &user) {
        // Everybody is in a group of each test; most are in the one that changes nothing.
        const auto layout = server.contents.settings()["lobby"]["layout"].toText(u"row"_s);
        const Members tests{{"lobby-layout-test", server.switches.isOn(u"account.gridTest"_s) ? u"grid"_s : layout},
                            {"directly-open-slot", server.switches.isOn(u"account.slotTest"_s) ? "moon-owl" : "none"}};
        user.emplaceBack("splitTests", Json::object(tests));
    });
    server.switches.toggle(u"account.gridTest"_s, u"Tests the lobby as a grid"_s, false);
    server.switches.toggle(u"account.slotTest"_s, u"Starts in a game the first time"_s, false);
    server.switches.toggle(u"account.adverts"_s, u"Sees an advert before the second game of a day"_s, false);
}

} // namespace Backend
