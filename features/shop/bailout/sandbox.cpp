#include "sandbox/server.h"

namespace Backend::BailoutPart {

constexpr qint64 smallestBet = 100;

struct Rescue {
    qint64 day = 0;
    int step = 0;
    bool open = false;
    SAVED_AS("bailout", day, step, open)
};

qint64 chipsOf(int step)
{
    return 10'000 + 5000 * step;
}

Json offerFor(Server &server, Player &player)
{
    constexpr int more = 150;
    const auto goods
        = server.till.asInShop(player, 299, {bought("chips", 299, more), {"jackpotJoker", 10}, {"goldenslot", 3}});
    const auto cart = server.till.cart(player, {.slug = "bailout-set", .tier = 299, .goods = goods});
    const auto point = Json::object({{"shoppingCartId", cart},
                                     {"uniqueOfferId", "bailout-set-1"},
                                     {"priceMobile", 299},
                                     {"price", 2.99},
                                     {"primary", Json::object({{"type", "Chips"}, {"amount", goods[0].amount}})},
                                     {"secondaries", toJson(goods.sliced(1))},
                                     {"multipliers", Json::object({{"total", more}, {"shop", 0}, {"sale", nullptr}})}});
    return Json::object({{"offerName", "bailout"},
                         {"uniqueOfferSetId", "bailout-set"},
                         {"templateSlug", nullptr},
                         {"pricePoints", Json::array({point})}});
}

void openStep(Server &server, Player &player, int step)
{
    player.state<Rescue>() = {.day = server.clock.today(), .step = step, .open = true};
    server.push(player, "suite_user_bailout2",
                Json::object({{"step", step},
                              {"chips", chipsOf(step)},
                              {"offer", step == 3 ? offerFor(server, player) : Json(nullptr)}}));
}

} // namespace Backend::BailoutPart

void Backend::Features::bailout(Server &server)
{
    using namespace BailoutPart;
    const auto help = [&](Player &player) {
        const auto last = player.state<Rescue>();
        if (player.chips >= smallestBet)
            return;
        const bool isToday = last.day == server.clock.today();
        openStep(server, player, !isToday ? 1 : last.open ? last.step : std::min(last.step + 1, 3));
    };
    server.onRound([help](Player &player, const Round &) { help(player); });
    // The last chips went elsewhere, or he left without the help.
    server.onDeed("short of chips", [help](Player &player, const Deed &) { help(player); });
    server.answer("bailout2/collect", [&](Player &player, const Json &) {
        auto &rescue = player.state<Rescue>();
        if (server.switches.isOn("bailout.refuses") || !std::exchange(rescue.open, false))
            throw Refusal{53, "There is no bailout"};
        server.grant(player, {{"chips", chipsOf(rescue.step)}});
        return Json();
    });
    server.choice("bailout.step", "A bailout", {"1", "2", "3"},
                  [&](Player &player, const QString &step) { openStep(server, player, step.toInt()); });
    server.switches.toggle("bailout.refuses", "Its chips can't be collected", false);
    server.button("bailout.lose", "Lose the last chips in a round", [&](Player &player) {
        server.pay(player, -player.chips);
        server.played(player, {.game = QStringLiteral("moon-owl"), .bet = smallestBet});
    });
}
