#pragma once

#include <QFont>

/// The fonts that come with the client.
namespace Fonts {

/// Registers them, once a process. Families are called as in "Lilita One", "Nunito ExtraBold".
void load();
/// Loads a font that came with a package, once. For the main thread.
QString familyIn(const QString &file);

/// A font of that size in units, whose missing letters come from the text font.
QFont font(const QString &family, qreal size);

} // namespace Fonts
