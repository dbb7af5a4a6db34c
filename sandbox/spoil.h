#pragma once

#include "dice.h"
#include "wire.h"

namespace Backend {

/// That share of the values in it, at any depth, becomes null, negative, huge, empty or of another type.
Json spoiled(const Json &content, double share, Dice &dice);
/// That share of all buffers is cut short or has a wrong byte.
QByteArray spoiled(QByteArray bytes, double share, Dice &dice);

} // namespace Backend
