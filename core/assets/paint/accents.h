#pragma once

#include <QByteArray>

namespace Fonts {

/// The TrueType font with those Latin letters with accents that it lacks, put together from its own letters and
/// signs. Headline fonts often end at western languages, and a thin letter of another font looks broken among theirs.
/// They get a wide gap for between thousands, too. What isn't such a font comes back as it is.
QByteArray withAccents(const QByteArray &font);

} // namespace Fonts
