#pragma once

#include "framework/features/action.h"

/// What small games that take and pay chips share.
namespace Stake {

/// True when the player has that many chips. Who has too few is told so, and led to the shop.
QCoro::Task<bool> canPay(App &app, qint64 chips);

/// No answer came, or none that can be used: the backend may have done it all the same.
bool isLost(const Reply &reply);
/// Says so, in the place of "That didn't work".
extern const QString noAnswer;
/// How something ended that was bought or collected.
Outcome outcomeOf(const Reply &reply);

} // namespace Stake
