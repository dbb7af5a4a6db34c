#pragma once

#include <QImage>

namespace Backend::RemoteTeaserPart {

/// The names of all pictures below "teasers/", without language and ending.
QStringList pictureNames();
/// "jackpot-week/poster" in "de"; null when there is none of that name.
QImage teaserPicture(const QString &name, const QString &language);

} // namespace Backend::RemoteTeaserPart
