#pragma once

#include "app/app.h"

/// What a small game asks of the wallet before it sends anything.
namespace Stake {

/// True when the player has that many chips. Who has too few is told so, and led to the shop.
QCoro::Task<bool> canPay(App &app, qint64 chips);

} // namespace Stake
