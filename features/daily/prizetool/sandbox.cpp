#include "sandbox/server.h"

#include <QDate>

namespace Backend::PrizePart {

struct Prize {
    qint64 id = 0; // 0: none waits
    Name slug;
    Name title;
    qint64 chips = 0;
    SAVED_AS("real prize", id, slug, title, chips)

    Json toJson(const Server &server) const
    {
        if (id == 0)
            return nullptr;
        return Json::object(
            {{"Id", id}, {"PrizeSlug", slug}, {"WinDate", server.clock.now()}, {"AltChips", chips}, {"Title", title}});
    }
};

Prize &claimed(Player &player, const Json &request)
{
    auto &prize = player.state<Prize>();
    if (prize.id == 0 || request["id"].toInteger() != prize.id)
        throw Refusal{404, "There is no such prize"};
    return prize;
}

} // namespace Backend::PrizePart

void Backend::Features::prizetool(Server &server)
{
    using namespace PrizePart;
    server.events.addFeature("prizetool", 1, 1);
    server.answer("prizetool/open", [&server](Player &player, const Json &) {
        return Json::object({{"Open", player.state<Prize>().toJson(server)}});
    });
    server.answer("prizetool/update", [&server](Player &player, const Json &request) {
        auto &prize = claimed(player, request);
        if (server.switches.isOn("prize.refused"))
            return Json::object({{"status", 400},
                                 {"R", false},
                                 {"Error", Json::object({{"Code", 610}, {"Message", "The address isn't complete"}})},
                                 {"Missing", Json::array({"street", "postalCode"})}});
        const QDate birthday(int(request["birthYear"].toInteger()), int(request["birthMonth"].toInteger()),
                             int(request["birthDay"].toInteger()));
        const bool accepted = birthday.isValid() && !request["street"].isEmpty() && !request["email"].isEmpty();
        if (accepted)
            prize = {};
        return Json::object({{"update", accepted}, {"Missing", Json::array({})}});
    });
    server.answer("prizetool/chips", [&server](Player &player, const Json &request) {
        const auto chips = std::exchange(claimed(player, request), {}).chips;
        server.grant(player, {{"chips", chips}});
        return Json::object(
            {{"close", true}, {"User", Json::object({{"wallet", Json::object({{"chips", player.chips}})}})}});
    });

    const auto give = [&server](const char *name, const char *title, const Prize &prize) {
        server.button(name, title, [&server, prize](Player &player) {
            player.state<Prize>() = prize;
            server.push(player, "_user_show-prizetool", Json::object({{"event", "show"}}));
        });
    };
    give("prize.television", "A television was won", {7, "television", "Giant television", 25'000'000});
    give("prize.unknown", "Something was won that the client has no picture of",
         {8, "grand-piano", "Grand piano", 90'000'000});
    give("prize.chips", "A prize of chips was won", {9, "chips-5m", "Third place", 5'000'000});
    server.switches.toggle("prize.refused", "The address isn't accepted (610)", false);
}
