#pragma once

#include "dice.h"
#include "wire.h"

namespace Backend {

/// So many of the values in it, at any depth, become null, negative, huge, empty or of another type.
Json spoiled(const Json &content, double share, Dice &dice);
/// So many of all buffers are cut short or have a wrong byte.
QByteArray spoiled(QByteArray bytes, double share, Dice &dice);

} // namespace Backend
