#pragma once

#include <QString>

#include <functional>

/// Where the art of the album lies.
namespace StickerArt {

inline const QString contentBaseAddress = QStringLiteral("stickercollection/content");
inline const QString styleLocation = contentBaseAddress + QStringLiteral("/styles");
inline const QString setLocation = contentBaseAddress + QStringLiteral("/sets");
inline const QString symbolLocation = contentBaseAddress + QStringLiteral("/symbols");

using Exists = std::function<bool(const QString &address)>;

/// The address itself, or that of the art which stands in for everything unknown of its kind.
QString known(const QString &address, const Exists &exists);

/// The season's look: the first one for seasons without art.
QString seasonOf(const QString &theme, const Exists &exists);

} // namespace StickerArt
