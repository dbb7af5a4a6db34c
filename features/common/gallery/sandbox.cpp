#include "sandbox/server.h"

using namespace Qt::StringLiterals;

namespace Backend {

/// What the gallery's shop page sells.
void Features::gallery(Server &server)
{
    const auto good = [](const char *type, qint64 amount) { return Json::object({{"type", type}, {"amount", amount}}); };
    for (const auto &[tier, chips] : {std::pair(7999, 60'000'000), {3999, 24'000'000}, {1999, 10'500'000},
                                      {999, 4'800'000}, {499, 2'200'000}}) {
        server.till.addItem(
            {.slug = u"gallery-chips-%1"_s.arg(tier), .tier = tier, .goods = Json::array({good("chips", chips)})});
    }
    server.till.addItem({.slug = u"gallery-chest"_s,
                         .tier = 999,
                         .goods = Json::array({good("chips", 25'000'000), good("joker", 60)})});
    server.till.addItem({.slug = u"gallery-subscription"_s,
                         .tier = 499,
                         .goods = Json::array({good("chips", 800'000)}),
                         .subscription = u"dlb-chips"_s,
                         .productId = u"daily_login_bonus_chips_medium"_s});
}

} // namespace Backend
