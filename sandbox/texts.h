#pragma once

#include <QString>

namespace Backend {

/// A text of the client in a language: what the backend writes into its own pages.
QString textOf(const QString &slug, const QString &locale);

/// English stands in the mapping; as a translation file it says every text again.
QByteArray englishTranslation();

} // namespace Backend
