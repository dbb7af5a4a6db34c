#pragma once

#include "wire.h"

namespace Backend {

/// What the shop sells for a price when nothing is reduced: "chips" and "jackpotJoker", and none of anything else. All
/// that is sold for money is measured by it, or an offer could be worth less than the shop.
qint64 plainAmount(const QString &type, int tier);

/// The same, and so many percent on top.
Reward bought(const Name &type, int tier, int more = 0);

/// A price that has fallen by so many percent. The store has a product for each that ends in 49 or 99.
int dropped(int tier, qint64 percent);

} // namespace Backend
