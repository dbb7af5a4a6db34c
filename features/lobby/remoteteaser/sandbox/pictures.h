#pragma once

#include "sandbox/prices.h"

#include <QImage>

namespace Backend::RemoteTeaserPart {

/// What the chip deal sells, and writes on its tile.
inline Reward dealChips()
{
    return bought("chips", 499, 100);
}

/// The names of all pictures below "teasers/", without language and ending.
QStringList pictureNames();
/// "jackpot-week/poster" in "de"; null when there is none of that name.
QImage teaserPicture(const QString &name, const QString &language);

} // namespace Backend::RemoteTeaserPart
