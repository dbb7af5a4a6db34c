#include "sandbox/server.h"

using namespace Qt::StringLiterals;

namespace Backend {

/// What the gallery's shop page sells.
void Features::gallery(Server &server)
{
    for (const int tier : {7999, 3999, 1999, 999, 499})
        server.till.addItem({.slug = u"gallery-chips-%1"_s.arg(tier), .tier = tier, .goods = {bought("chips", tier)}});
    server.till.addItem({.slug = "gallery-chest", .tier = 999, .goods = {bought("chips", 999, 200), {"joker", 60}}});
    server.till.addItem({.slug = "gallery-subscription",
                         .tier = 499,
                         .goods = {{"chips", 800'000}},
                         .subscription = "dlb-chips",
                         .productId = "daily_login_bonus_chips_medium"});
}

} // namespace Backend
