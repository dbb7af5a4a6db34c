#include "sandbox/server.h"

using namespace Qt::StringLiterals;

namespace Backend {

/// What the gallery's shop page sells.
void Features::gallery(Server &server)
{
    for (const auto &[tier, chips] :
         {std::pair(7999, 60'000'000), {3999, 24'000'000}, {1999, 10'500'000}, {999, 4'800'000}, {499, 2'200'000}}) {
        server.till.addItem({.slug = u"gallery-chips-%1"_s.arg(tier), .tier = tier, .goods = {{"chips", chips}}});
    }
    server.till.addItem({.slug = "gallery-chest", .tier = 999, .goods = {{"chips", 25'000'000}, {"joker", 60}}});
    server.till.addItem({.slug = "gallery-subscription",
                         .tier = 499,
                         .goods = {{"chips", 800'000}},
                         .subscription = "dlb-chips",
                         .productId = "daily_login_bonus_chips_medium"});
}

} // namespace Backend
