#pragma once

#include "framework/features/action.h"

/// What small games that take and pay chips share.
namespace Stake {

/// True when the player has that many chips. Who has too few is told so, and led to the shop.
QCoro::Task<bool> canPay(App &app, qint64 chips);

} // namespace Stake
