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

/// As AssetManager::standIn().
using StandIn = std::function<QString(const QString &folder, const QString &name)>;

/// The address itself, or that of what stands in for an unknown name: another set, style or picture, and one and the
/// same pack and season.
QString known(const QString &address, const Exists &exists, const StandIn &standIn);

/// The season's look: the first one for seasons without art.
QString seasonOf(const QString &theme, const Exists &exists);

} // namespace StickerArt
