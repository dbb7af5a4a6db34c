#pragma once

#include "json.h"

/// MessagePack, a compact form of JSON in which some of our servers push what they tell.
namespace MessagePack {

/// Missing when the bytes are broken, announce more than they hold or are nested deeper than 32 levels. Whole numbers
/// stay whole; what JSON doesn't know is null.
Json read(const QByteArray &bytes);
QByteArray write(const Json &value);

} // namespace MessagePack
