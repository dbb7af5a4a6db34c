#include "sandbox/server.h"

using namespace Qt::StringLiterals;

namespace Backend {

namespace GoldenSlots {

constexpr int boughtDays = 7;
constexpr int givenDays = 3;

Json goldenTimes(const Server &server, int days)
{
    const auto now = server.clock.now();
    return Json::object({{"started", now}, {"expired", now + days * 24 * 3600}});
}

void makeGolden(const Server &server, Player &player, const QString &game, int days)
{
    const auto golden = player.state("golden-slots");
    player.setState("golden-slots",
                    (golden ? golden : Json::object({})).with(game.toUtf8(), goldenTimes(server, days)));
}

Json stillGolden(const Server &server, const Player &player)
{
    Members golden;
    for (const auto &[game, times] : player.state("golden-slots").members()) {
        if (times["expired"].toInteger() > server.clock.now())
            golden.emplaceBack(game.toUtf8(), times);
    }
    return Json::object(golden);
}

} // namespace GoldenSlots

void Features::goldenslot(Server &server)
{
    using namespace GoldenSlots;
    server.events.addFeature(u"golden-slot"_s, 5, 10);
    server.answer(u"golden-slots/get"_s, [&server](Player &player, const Json &) {
        const auto data = Json::object({{"slots", stillGolden(server, player)},
                                        {"amount", 1},
                                        {"unlockedDays", boughtDays},
                                        {"mobilePriceId", 299},
                                        {"freeUnlockItemAmount", player.state("golden-slot items").toInteger()},
                                        {"currentFreeUnlockItem", Json::object({{"durationDays", givenDays}})}});
        return Json::object({{"data", data}});
    });
    // There is no store here: what lies in the cart is paid.
    server.answer(u"golden-slots/buy"_s, [&server](Player &player, const Json &request) {
        makeGolden(server, player, request["slotSlug"].toText(), boughtDays);
        return Json::object({{"data", Json::object({{"shoppingCartId", "cart-1"}})}});
    });
    server.answer(u"golden-slots/useItem"_s, [&server](Player &player, const Json &request) {
        const auto items = player.state("golden-slot items").toInteger();
        if (items < 1)
            throw Refusal{40, u"There is no free item"_s};
        player.setState("golden-slot items", items - 1);
        makeGolden(server, player, request["slotSlug"].toText(), givenDays);
        return Json();
    });
    server.switches.button(u"golden-slot.item"_s, u"Give an item that makes a game golden"_s, [&server] {
        if (auto *player = server.players.latest())
            player->setState("golden-slot items", player->state("golden-slot items").toInteger() + 1);
    });
    server.switches.button(u"golden-slot.push"_s, u"Make Honey Heist golden at once"_s, [&server] {
        auto *player = server.players.latest();
        if (!player)
            return;
        makeGolden(server, *player, u"honey-heist"_s, givenDays);
        const auto booked = Json::object({{"honey-heist", goldenTimes(server, givenDays)}});
        server.push(*player, u"suite_user_user-golden-slots"_s, Json::object({{"booked", booked}}));
    });
}

} // namespace Backend
